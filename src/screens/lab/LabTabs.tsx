import { Pressable, StyleSheet, Text, View } from "react-native";
import { IKON } from "../../components/icons";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface LabTabsProps {
	/** True for the packages, which show first. */
	selectedOption: boolean;
	/** Keys of the texts: for packages, and for tests. */
	titles: [packages: string, tests: string];
	/** Told of every press, on the current one, too. */
	choose: (option: boolean) => void;
}

/** Packages or single tests. */
export function LabTabs({ selectedOption, titles, choose }: LabTabsProps) {
	const tab = (option: boolean, title: string, icon: string) => {
		const current = option === selectedOption;
		const colour = current ? theme.colors.blueText : theme.colors.newgray;
		return (
			<Pressable
				accessibilityRole="tab"
				aria-selected={current}
				onPress={() => choose(option)}
				style={[styles.tab, current && styles.current]}
			>
				<IKON name={icon} width={24} height={24} stroke={colour} />
				<Text
					allowFontScaling={false}
					style={[styles.title, { color: colour }]}
				>
					{getString(title)}
				</Text>
			</Pressable>
		);
	};
	return (
		<View accessibilityRole="tablist" style={styles.tabs}>
			{tab(true, titles[0], "packageIcon")}
			{tab(false, titles[1], "testIcon")}
		</View>
	);
}

const styles = StyleSheet.create({
	tabs: {
		flexDirection: "row",
		marginHorizontal: 15,
		marginVertical: 10,
		padding: 4,
		borderRadius: 14,
		backgroundColor: theme.colors.aliceBlue,
	},
	tab: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		height: 44,
		borderRadius: 11,
	},
	current: { backgroundColor: theme.colors.white },
	title: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
	},
});
