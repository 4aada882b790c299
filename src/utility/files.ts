import { files } from "../platform/files";
import { links } from "../platform/links";
import { queryPairs } from "./queryPairs";

/** "pdf" where the address does not say. */
function extensionOf(url: string): string {
	const [file = ""] = url.split(/[?#]/);
	return file.match(/\/[^/]*\.(\w+)$/)?.[1] ?? "pdf";
}

const given = new Set<string>();

/** Files that begin in the same second are told apart by a number. */
function unused(name: string, extension: string, copy = 1): string {
	const whole = `${name}${copy > 1 ? ` ${copy}` : ""}.${extension}`;
	if (given.has(whole)) return unused(name, extension, copy + 1);
	given.add(whole);
	return whole;
}

/** `folder` and `name` begin with "/"; the time keeps two downloads of one report apart. */
export function downloadMedicalReport(
	url: string,
	folder: string,
	name: string,
	description: string,
): Promise<string> {
	const now = new Date();
	const time = [now.getHours(), now.getMinutes(), now.getSeconds()].join(":");
	return files.download({
		url,
		folder,
		name: unused(`${name.replace(/^\//, "")} ${time}`, extensionOf(url)),
		description,
	});
}

/** Leaves the screen a moment to close before another app comes to the front. */
export function webviewMethod(url: string) {
	setTimeout(() => links.open(url), 1000);
}

export const getURLParams = async (link: string) => queryPairs(link);
