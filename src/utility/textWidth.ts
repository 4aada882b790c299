/** Widths of letters as parts of the font size, measured once. */
const widths: [width: number, letters: string][] = [
	[0.190625, "'"],
	[0.221875, "il"],
	[0.240625, "j"],
	[0.259375, "|"],
	[0.2765625, "!,.:;I[]ft"],
	[0.2796875, " "],
	[0.3015625, "/"],
	[0.3328125, "()-r`"],
	[0.353125, "}"],
	[0.3546875, '"\\{'],
	[0.3890625, "*"],
	[0.4765625, "^"],
	[0.5, "Jcksvxyz"],
	[0.5546875, "#$0123456789?L_abdeghnopqu"],
	[0.5828125, "+="],
	[0.584375, "<>"],
	[0.5890625, "~"],
	[0.609375, "FTZ"],
	[0.665625, "&ABEKPSVXY"],
	[0.721875, "CDHNRUw"],
	[0.7765625, "GOQ"],
	[0.8328125, "Mm"],
	[0.8890625, "%"],
	[0.94375, "W"],
	[1.0140625, "@"],
];
const otherLetter = 0.5279276315789471;

/** About how wide a text draws at a font size. */
export function textWidth(text: string, fontSize: number): number {
	let sum = 0;
	for (const letter of text) {
		if (letter < " ") continue;
		sum +=
			widths.find(([, letters]) => letters.includes(letter))?.[0] ??
			otherLetter;
	}
	return sum * fontSize;
}
