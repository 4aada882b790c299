import { useState } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	View,
	type ViewStyle,
} from "react-native";
import { useWindow } from "../platform/window";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { IKON } from "./icons";

export interface LabTechGenderTabViewProps {
	/** The one marked at first; "A" is anyone. */
	selectedGenderValue?: string;
	/** They have words of their own. */
	nurses?: boolean;
	disable?: boolean;
	updateGenderValue?: (gender: string) => void;
	containerStyle?: StyleProp<ViewStyle>;
}

/** Each with its texts for nurses and for others, and its icons: chosen, not chosen, how wide. */
const tabs: [string, string, string, string, string, number][] = [
	[
		"A",
		"any_gender",
		"any_gender",
		"anyGenderIconWhite",
		"unslctgenderIcon",
		15,
	],
	["M", "nurse_male", "lab_male", "maleGenderIconWhite", "unslctmaleIcon", 12],
	[
		"F",
		"nurse_female",
		"lab_famale",
		"femaleGenderIconWhite",
		"unslctfemaleIcon",
		12,
	],
];

/** Here the words need the room of their pictures. */
const NARROW = 350;

/** Who should come: a man, a woman, or whoever is free first. */
export function LabTechGenderTabView({
	selectedGenderValue = "A",
	nurses,
	disable = false,
	updateGenderValue,
	containerStyle,
}: LabTechGenderTabViewProps) {
	const [chosen, setChosen] = useState(selectedGenderValue);
	const pictured = useWindow().width >= NARROW;
	return (
		<View
			accessibilityRole="radiogroup"
			pointerEvents={disable ? "none" : "auto"}
			style={[styles.row, containerStyle]}
		>
			{tabs.map(([gender, nurse, other, white, blue, width]) => {
				const selected = gender === chosen;
				return (
					<Pressable
						key={gender}
						accessibilityRole="radio"
						aria-checked={selected}
						onPress={() => {
							setChosen(gender);
							updateGenderValue?.(gender);
						}}
						style={[
							styles.tab,
							!pictured && styles.narrow,
							selected && styles.selected,
						]}
					>
						{pictured && (
							<IKON name={selected ? white : blue} width={width} height={20} />
						)}
						<Text
							allowFontScaling={false}
							numberOfLines={1}
							style={[styles.text, selected && styles.selectedText]}
						>
							{getString(nurses ? nurse : other)}
						</Text>
					</Pressable>
				);
			})}
		</View>
	);
}

const styles = StyleSheet.create({
	row: { flexDirection: "row", gap: 8, marginHorizontal: 15 },
	tab: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 6,
		height: 42,
		paddingHorizontal: 6,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: "#F1F9FF",
		backgroundColor: "#F1F9FF",
	},
	narrow: { paddingHorizontal: 1 },
	selected: {
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.primary,
	},
	text: {
		flexShrink: 1,
		fontSize: 13,
		lineHeight: 21,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
	selectedText: { color: theme.colors.white },
});
