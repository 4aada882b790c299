const types: Record<string, string> = {
	pdf: "application/pdf",
	jpg: "image/jpeg",
	jpeg: "image/jpeg",
	png: "image/png",
};

/** What the app can show by itself; empty for everything else. A query after the ending counts as a part of it. */
export const shownType = (url: string) =>
	types[url.slice(url.lastIndexOf(".") + 1).toLowerCase()] ?? "";

/** Cameras and scanners write the ending in capitals. */
export const isPdf = (url = "") => /\.pdf/i.test(url);

const ends = (stem: string) =>
	stem.length > 8 ? `${stem.slice(0, 3)}...${stem.slice(-5)}` : stem;

/** A file's name, cut to what a small tile has room for, and its kind. */
export function shortName(name = ""): { caption: string; type: string } {
	if (!name) return { caption: "", type: "" };
	const dot = name.lastIndexOf(".");
	return dot < 0
		? { caption: ends(`${name}.`), type: "unknown" }
		: { caption: ends(name.slice(0, dot + 1)), type: name.slice(dot + 1) };
}
