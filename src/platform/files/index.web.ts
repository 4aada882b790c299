/*
 * Puts files into forms and saves downloads in a browser; both first read the whole content into
 * memory, and a refused answer rejects before anything is appended or saved.
 */
import type { DeviceFile, Download } from "./file";

export type { DeviceFile, Download };

async function read(address: string, type?: string): Promise<Blob> {
	const answer = await fetch(address);
	if (!answer.ok)
		throw new Error(`The file's server answered ${answer.status}`);
	// A type given by the caller wins over the one in the answer's header.
	return new Blob([await answer.arrayBuffer()], {
		type: type ?? answer.headers.get("content-type") ?? "",
	});
}

export const files = {
	async add(
		form: FormData,
		field: string,
		{ uri, type, name }: DeviceFile,
	): Promise<void> {
		form.append(field, await read(uri, type), name);
	},

	async download({ url, name }: Download): Promise<string> {
		const link = document.createElement("a");
		link.href = URL.createObjectURL(await read(url));
		link.download = name;
		link.click();
		// The browser reads the address after the click has returned.
		setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
		return name;
	},
};
