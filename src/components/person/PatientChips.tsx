import { useRef, useState } from "react";
import {
	Pressable,
	ScrollView,
	type StyleProp,
	StyleSheet,
	Text,
	View,
	type ViewStyle,
} from "react-native";
import { isRTL, textStart } from "../../platform/direction";
import { toOffset } from "../../platform/direction/scroll";
import { useWindow } from "../../platform/window";
import type { RelativeRecord } from "../../services/account";
import { theme } from "../../theme/theme";
import { CardPlaceholder } from "../CardPlaceholder";
import { IKON } from "../icons";

export interface PatientChipsProps {
	/** Placeholders stand there until the patients are known. */
	patients: readonly RelativeRecord[];
	isSelected: (patient: RelativeRecord, index: number) => boolean;
	onPress: (patient: RelativeRecord, index: number) => void;
	/** Several may be chosen. */
	several?: boolean;
	/** The last patient is new and scrolls into view. */
	toNewest?: boolean;
	style?: StyleProp<ViewStyle>;
}

/** What tells brothers apart may be the second name: it begins a line of its own. */
function linesOf({ fn, ln, fn_ar = "", ln_ar, is_yakeen }: RelativeRecord) {
	const arabic = isRTL && is_yakeen && fn_ar.length > 1;
	const names = arabic ? [fn_ar, ln_ar] : [fn, ln];
	const [first, ...rest] = names.filter(Boolean).join(" ").trim().split(/\s+/);
	return [first, rest.join(" ")];
}

/** The room between chips at which the last one in sight is cut, so that the others are looked for. */
function gapOf(row: number, chip: number) {
	const seen = (gap: number) => row % (chip + gap);
	return (
		[10, 5, 14, 18].find((gap) => seen(gap) >= 10 && seen(gap) <= chip - 14) ??
		10
	);
}

/** The account's patients in a row, to be chosen from. */
export function PatientChips({
	patients,
	isSelected,
	onPress,
	several,
	toNewest,
	style,
}: PatientChipsProps) {
	const { width } = useWindow();
	const chipWidth = width / 4;
	const row = useRef<ScrollView>(null);
	const [rowWidth, setRowWidth] = useState(0);

	function settle(contentWidth: number) {
		const hidden = Math.max(0, contentWidth - rowWidth);
		const toEnd = toNewest && patients.length > 2;
		row.current?.scrollTo({
			x: toOffset(toEnd ? hidden : 0, hidden),
			animated: false,
		});
	}

	return (
		<ScrollView
			ref={row}
			horizontal
			showsHorizontalScrollIndicator={false}
			keyboardShouldPersistTaps="handled"
			onLayout={({ nativeEvent }) => setRowWidth(nativeEvent.layout.width)}
			onContentSizeChange={settle}
			contentContainerStyle={[
				styles.chips,
				{ gap: gapOf(rowWidth, chipWidth) },
				style,
			]}
		>
			{patients.length === 0 && (
				<CardPlaceholder isforpatient placeholderCount={4} />
			)}
			{patients.map((patient, index) => {
				const selected = isSelected(patient, index);
				const [first, rest] = linesOf(patient);
				const name = [styles.name, selected && styles.selectedName];
				return (
					<Pressable
						key={String(patient.rel_id ?? index)}
						accessibilityRole={several ? "checkbox" : "radio"}
						accessibilityState={{ checked: selected }}
						aria-checked={selected}
						onPress={() => onPress(patient, index)}
						style={[
							styles.chip,
							{ width: chipWidth },
							selected && styles.selected,
						]}
					>
						<Text allowFontScaling={false} numberOfLines={1} style={name}>
							{first}
						</Text>
						<View style={styles.below}>
							<Text
								allowFontScaling={false}
								numberOfLines={1}
								style={[name, styles.rest]}
							>
								{rest}
							</Text>
							{selected && (
								<IKON name="checkedIconWhite" width={14} height={14} />
							)}
						</View>
					</Pressable>
				);
			})}
		</ScrollView>
	);
}

const styles = StyleSheet.create({
	chips: { flexGrow: 1 },
	chip: {
		justifyContent: "center",
		height: 54,
		// Leaves "Abdulrahman" whole, and "Al-Qahtani" beside the tick.
		paddingHorizontal: 6,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.border,
		backgroundColor: theme.colors.white,
	},
	/** The brand's green is too light for a white name. */
	selected: {
		borderColor: theme.colors.goodNews,
		backgroundColor: theme.colors.goodNews,
	},
	/** As high as a name, also without one. */
	below: {
		flexDirection: "row",
		alignItems: "center",
		gap: 2,
		height: theme.fontFamily.lineHt18,
	},
	rest: { flex: 1 },
	name: {
		fontSize: theme.fonts.font10_5,
		lineHeight: theme.fontFamily.lineHt18,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	selectedName: { color: theme.colors.white },
});
