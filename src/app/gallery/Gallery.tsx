import { useEffect, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { isRTL } from "../../platform/direction";
import { restart } from "../../platform/restart";
import { start } from "../../screens/start/startSequence";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { setLanguage } from "../../utility/deviceSettings";
import { Language } from "../../utility/enums";
import { loadTranslations } from "../../utility/language";
import { sections } from "./sections";

const titles = Object.keys(sections);
/** "/gallery#Dates" opens on one section. */
const named = () =>
	decodeURIComponent(globalThis.location?.hash.slice(1) ?? "");

/** Every piece of the kit in its states. Development builds only. */
export function Gallery() {
	const stores = useStores();
	const [ready, setReady] = useState(false);
	const [only, setOnly] = useState(named);

	useEffect(() => {
		Promise.all([start(stores), loadTranslations()]).finally(() => {
			// In a fresh browser its page, a piece of the kit as well, would cover everything.
			stores.talvo.isFirstLaunch = false;
			setReady(true);
		});
	}, [stores]);
	if (!ready) return null;

	const chip = (title: string, selected: boolean, onPress: () => void) => (
		<Pressable
			key={title}
			accessibilityRole="button"
			onPress={onPress}
			style={[styles.chip, selected && styles.selected]}
		>
			<CText style={[styles.chipText, selected && styles.selectedText]}>
				{title}
			</CText>
		</Pressable>
	);
	const shown = titles.includes(only) ? [only] : titles;
	return (
		<View style={styles.page}>
			<ScrollView
				keyboardShouldPersistTaps="handled"
				contentContainerStyle={styles.content}
			>
				{shown.map((title) => (
					<View key={title} style={styles.section}>
						<CText accessibilityRole="header" style={styles.title}>
							{title}
						</CText>
						{sections[title]?.()}
					</View>
				))}
			</ScrollView>
			<View style={styles.bar}>
				<ScrollView horizontal showsHorizontalScrollIndicator={false}>
					{chip(isRTL ? "English" : "العربية", false, async () => {
						await setLanguage(isRTL ? Language.English : Language.Arabic);
						await restart();
					})}
					{titles.map((title) =>
						chip(title, title === only, () =>
							setOnly(title === only ? "" : title),
						),
					)}
				</ScrollView>
			</View>
		</View>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	bar: { padding: 10, borderTopWidth: 1, borderColor: theme.colors.border },
	chip: {
		minHeight: 40,
		justifyContent: "center",
		marginEnd: 8,
		paddingHorizontal: 14,
		borderRadius: 20,
		backgroundColor: theme.colors.searchBarColor,
	},
	selected: { backgroundColor: theme.colors.primary },
	chipText: { fontSize: 14, color: theme.colors.titleBlue },
	selectedText: { color: theme.colors.white },
	content: { padding: 20, gap: 36 },
	section: { gap: 14 },
	title: {
		fontSize: 13,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.labelTxtGrey,
	},
});
