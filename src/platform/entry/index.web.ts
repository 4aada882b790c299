import { Asset } from "expo-asset";
import { fontTable } from "../../assets/fonts";
import { animateStyles } from "./motion";

const files: [face: string, file: () => number][] = [
	[
		fontTable.light,
		() => require("../../assets/fonts/IBMPlexSansArabic_300Light.woff2"),
	],
	[
		fontTable.regular,
		() => require("../../assets/fonts/IBMPlexSansArabic_400Regular.woff2"),
	],
	[
		fontTable.medium,
		() => require("../../assets/fonts/IBMPlexSansArabic_500Medium.woff2"),
	],
	[
		fontTable.semiBold,
		() => require("../../assets/fonts/IBMPlexSansArabic_600SemiBold.woff2"),
	],
	[
		fontTable.bold,
		() => require("../../assets/fonts/IBMPlexSansArabic_700Bold.woff2"),
	],
];

/**
 * A phone has the faces installed with the app. A browser fetches them while the
 * first page shows, so that letters don't change under the reader's eye.
 */
function loadFonts() {
	const sheet = document.createElement("style");
	const named = files.map(([face, file]) => ({
		name: face.split(",")[0],
		address: Asset.fromModule(file()).uri,
	}));
	sheet.textContent = named
		.map(
			({ name, address }) =>
				`@font-face{font-family:${name};src:url(${address});font-display:swap}`,
		)
		.join("");
	document.head.append(sheet);
	for (const { name } of named)
		document.fonts.load(`1em ${name}`, "ابت").catch(() => undefined);
}

/**
 * Starts the app outside the bundle's own body: whatever runs there makes the
 * browser read the whole bundle a second time, so nothing in this file may.
 */
export const begin = (start: () => void) =>
	setTimeout(() => {
		animateStyles();
		loadFonts();
		start();
	});
