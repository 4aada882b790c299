/** A browser may be offline before it has fetched a face. */
const fallback = process.env.EXPO_OS === "web" ? ", system-ui, sans-serif" : "";

/**
 * One family with Arabic and Latin letters serves every role; it ships with the
 * app. An iPhone knows a face by its own name, the others by its file's.
 */
const face = (name: string) =>
	process.env.EXPO_OS === "ios"
		? `IBMPlexSansArabic-${name.slice(3)}`
		: `IBMPlexSansArabic_${name}${fallback}`;

export const fontTable = {
	light: face("300Light"),
	regular: face("400Regular"),
	medium: face("500Medium"),
	semiBold: face("600SemiBold"),
	bold: face("700Bold"),
	regularLTStd: face("400Regular"),
	romanLTStd: face("500Medium"),
	bookLStd: face("300Light"),
};
