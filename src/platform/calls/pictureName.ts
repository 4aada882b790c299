export type Offered = string | { filename?: string; url?: string };

const lastPart = (path = "") => path.split(/[?#]/)[0].split("/").at(-1);

/** Where the operator keeps the picture of that name. */
export function addressOf(name: string, offered: Offered[] = []) {
	const found = offered
		.map((entry) =>
			typeof entry === "string" ? { filename: entry, url: entry } : entry,
		)
		.find(({ filename }) => lastPart(filename) === lastPart(name));
	return found?.url;
}
