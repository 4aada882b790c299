const WIDTH = 595;
const HEIGHT = 842;

/** A sheet of paper with a heading and lines of writing. */
async function sheet(name: string): Promise<Buffer> {
	const { default: sharp } = await import("sharp");
	const title = name.replace(/[^\w -]/g, "").replace(/[-_]/g, " ");
	const lines = Array.from(
		{ length: 22 },
		(_, row) =>
			`<rect x="60" y="${210 + row * 24}" width="${[470, 440, 460, 300][row % 4]}" height="7" rx="3.5" fill="#D5DEE8"/>`,
	).join("");
	const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="${WIDTH * 2}" height="${HEIGHT * 2}">
<rect width="100%" height="100%" fill="#fff"/><rect width="100%" height="12" fill="#26A9E0"/>
<text x="60" y="100" font-family="sans-serif" font-size="30" font-weight="700" fill="#02204B">Talvo</text>
<text x="60" y="160" font-family="sans-serif" font-size="22" fill="#02204B">${title}</text>${lines}
<circle cx="480" cy="770" r="34" fill="none" stroke="#26A9E0" stroke-width="4"/></svg>`;
	return sharp(Buffer.from(svg)).jpeg().toBuffer();
}

/** One page that holds a picture. */
function pdf(picture: Buffer): Buffer {
	const page = `q ${WIDTH} 0 0 ${HEIGHT} 0 0 cm /P Do Q`;
	const objects: (string | Buffer)[][] = [
		["<</Type/Catalog/Pages 2 0 R>>"],
		["<</Type/Pages/Kids[3 0 R]/Count 1>>"],
		[
			`<</Type/Page/Parent 2 0 R/MediaBox[0 0 ${WIDTH} ${HEIGHT}]/Contents 4 0 R/Resources<</XObject<</P 5 0 R>>>>>>`,
		],
		[`<</Length ${page.length}>>stream\n${page}\nendstream`],
		[
			`<</Type/XObject/Subtype/Image/Width ${WIDTH * 2}/Height ${HEIGHT * 2}/ColorSpace/DeviceRGB/BitsPerComponent 8/Filter/DCTDecode/Length ${picture.length}>>stream\n`,
			picture,
			"\nendstream",
		],
	];
	let whole = Buffer.from("%PDF-1.4\n");
	const places = objects.map((parts, index) => {
		const { length } = whole;
		whole = Buffer.concat(
			[whole, `${index + 1} 0 obj\n`, ...parts, "\nendobj\n"].map((part) =>
				Buffer.from(part as string),
			),
		);
		return `${String(length).padStart(10, "0")} 00000 n \n`;
	});
	const end = `xref\n0 ${places.length + 1}\n0000000000 65535 f \n${places.join("")}trailer<</Size ${places.length + 1}/Root 1 0 R>>\nstartxref\n${whole.length}\n%%EOF`;
	return Buffer.concat([whole, Buffer.from(end)]);
}

const types: Record<string, string> = {
	pdf: "application/pdf",
	jpg: "image/jpeg",
	png: "image/png",
	gif: "image/gif",
};

/** Papers of the operator's file server, by whatever name: "sick-leave.pdf", "scan.PNG". */
export async function paper(name: string) {
	const [, title = "", extension = ""] = name.match(/^(.*)\.(\w+)$/) ?? [];
	const type = types[extension.toLowerCase()];
	if (!type) return undefined;
	const picture = await sheet(title);
	if (type === "application/pdf") return { type, content: pdf(picture) };
	if (type === "image/jpeg") return { type, content: picture };
	const { default: sharp } = await import("sharp");
	const format = type === "image/png" ? "png" : "gif";
	return { type, content: await sharp(picture).toFormat(format).toBuffer() };
}
