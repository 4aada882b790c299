// Cuts the type family down to the letters that the app's languages use, for the browser,
// which downloads each face. Run it again when the family changes: node scripts/fonts.ts
import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import subsetFont from "subset-font";

const faces = ["300Light", "400Regular", "500Medium", "600SemiBold", "700Bold"];

const blocks = [
	[0x20, 0x7e],
	[0xa0, 0x17f], // names in European languages
	[0x600, 0x6ff], // Arabic, with the letters of Urdu and Persian
	[0x750, 0x77f],
	[0x2000, 0x206f], // dashes, quotation marks, direction marks
	[0x20a0, 0x20c1], // currencies
	[0x2190, 0x2199],
	[0x2200, 0x2265],
	[0xfd3e, 0xfdff], // Arabic ligatures that have a character of their own
];
const letters = blocks
	.flatMap(([first, last]) =>
		Array.from({ length: last - first + 1 }, (_, i) =>
			String.fromCodePoint(first + i),
		),
	)
	.join("");

const root = new URL("..", import.meta.url);
mkdirSync(new URL("src/assets/fonts", root), { recursive: true });
for (const face of faces) {
	const name = `IBMPlexSansArabic_${face}`;
	const whole = readFileSync(
		new URL(
			`node_modules/@expo-google-fonts/ibm-plex-sans-arabic/${face}/${name}.ttf`,
			root,
		),
	);
	const cut = await subsetFont(whole, letters, { targetFormat: "woff2" });
	writeFileSync(new URL(`src/assets/fonts/${name}.woff2`, root), cut);
	console.log(name, whole.length, "→", cut.length);
}
