import { Asset } from "expo-asset";
import { fontTable } from "../../theme/fonts";

const files: Record<string, number> = {
	[fontTable.light]: require("@expo-google-fonts/ibm-plex-sans-arabic/300Light/IBMPlexSansArabic_300Light.ttf"),
	[fontTable.regular]: require("@expo-google-fonts/ibm-plex-sans-arabic/400Regular/IBMPlexSansArabic_400Regular.ttf"),
	[fontTable.medium]: require("@expo-google-fonts/ibm-plex-sans-arabic/500Medium/IBMPlexSansArabic_500Medium.ttf"),
	[fontTable.semiBold]: require("@expo-google-fonts/ibm-plex-sans-arabic/600SemiBold/IBMPlexSansArabic_600SemiBold.ttf"),
	[fontTable.bold]: require("@expo-google-fonts/ibm-plex-sans-arabic/700Bold/IBMPlexSansArabic_700Bold.ttf"),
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
