import { Asset } from "expo-asset";
import { fontTable } from "../../assets/fonts";

const files: Record<string, number> = {
	[fontTable.light]: require("../../assets/fonts/IBMPlexSansArabic_300Light.woff2"),
	[fontTable.regular]: require("../../assets/fonts/IBMPlexSansArabic_400Regular.woff2"),
	[fontTable.medium]: require("../../assets/fonts/IBMPlexSansArabic_500Medium.woff2"),
	[fontTable.semiBold]: require("../../assets/fonts/IBMPlexSansArabic_600SemiBold.woff2"),
	[fontTable.bold]: require("../../assets/fonts/IBMPlexSansArabic_700Bold.woff2"),
};

// A phone has the faces installed with the app. A browser fetches one when a
// text first needs it, and draws with its own until then.
const sheet = document.createElement("style");
sheet.textContent = Object.entries(files)
	.map(
		([name, file]) =>
			`@font-face{font-family:${name.split(",")[0]};src:url(${Asset.fromModule(file).uri});font-display:swap}`,
	)
	.join("");
document.head.append(sheet);
