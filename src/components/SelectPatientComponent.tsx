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
import { isRTL, textStart } from "../platform/direction";
import { toOffset } from "../platform/direction/scroll";
import { useWindow } from "../platform/window";
import type { RelativeRecord } from "../services/account";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CardPlaceholder } from "./CardPlaceholder";
import { CText } from "./CText";
import { IKON } from "./icons";

export interface SelectPatientComponentProps {
	/** Placeholders stand there until the patients are known. */
	relationData?: readonly RelativeRecord[];
	/** First and last name of the chosen patient; two may share them, so the position counts, too. */
	selectedPatient?: string;
	selectedIndex?: number;
	selectedValue: (patient: RelativeRecord, index: number) => void;
	/** The button that adds someone. */
	onPress?: () => void;
	/** The last patient is new and scrolls into view. */
	isFromAddPatient?: boolean;
	/** A note in place of the button. */
	showNote?: boolean;
	isforChronic?: boolean;
	PatientContainer?: StyleProp<ViewStyle>;
}

function nameLines({ fn, ln, fn_ar = "", ln_ar, is_yakeen }: RelativeRecord) {
	const arabic = isRTL && is_yakeen && fn_ar.length > 1;
	const names = arabic ? [fn_ar, ln_ar] : [fn, ln];
	return names.filter(Boolean).join("\n");
}

/** Who a booking or a record is for: one chip for each of the account's patients. */
export function SelectPatientComponent({
	relationData = [],
	selectedPatient,
	selectedIndex,
	selectedValue,
	onPress,
	isFromAddPatient,
	showNote,
	isforChronic,
	PatientContainer,
}: SelectPatientComponentProps) {
	const chipWidth = useWindow().width / 4;
	const row = useRef<ScrollView>(null);
	const [rowWidth, setRowWidth] = useState(0);
	const reason = isforChronic
		? getString("chronic_note") || "Chronic Patient Note"
		: getString("booking_note");
	const note = `${getString("note")} ${reason}`;
	const inset = Boolean(PatientContainer) && styles.inset;

	function settle(contentWidth: number) {
		const hidden = Math.max(0, contentWidth - rowWidth);
		const toEnd = isFromAddPatient && relationData.length > 2;
		row.current?.scrollTo({
			x: toOffset(toEnd ? hidden : 0, hidden),
			animated: false,
		});
	}

	return (
		<View style={PatientContainer}>
			<View style={[styles.header, inset]}>
				<View style={styles.heading}>
					<CText accessibilityRole="header" style={styles.title}>
						{getString("select_patient")}
					</CText>
				</View>
				{!showNote && (
					<Pressable
						accessibilityRole="button"
						hitSlop={6}
						onPress={onPress}
						style={({ pressed }) => [styles.add, pressed && styles.pressed]}
					>
						<IKON name="addButtonIconWhite" width={20} height={20} />
						<Text allowFontScaling={false} style={styles.addText}>
							{getString("add_patient")}
						</Text>
					</Pressable>
				)}
			</View>
			<ScrollView
				ref={row}
				horizontal
				showsHorizontalScrollIndicator={false}
				keyboardShouldPersistTaps="handled"
				onLayout={({ nativeEvent }) => setRowWidth(nativeEvent.layout.width)}
				onContentSizeChange={settle}
				contentContainerStyle={[styles.chips, inset]}
			>
				{relationData.length === 0 && (
					<CardPlaceholder isforpatient placeholderCount={4} />
				)}
				{relationData.map((patient, index) => {
					const selected =
						index === selectedIndex &&
						selectedPatient === `${patient.fn} ${patient.ln}`;
					return (
						<Pressable
							key={String(patient.rel_id ?? index)}
							accessibilityRole="radio"
							accessibilityState={{ checked: selected }}
							aria-checked={selected}
							onPress={() => selectedValue(patient, index)}
							style={[
								styles.chip,
								{ width: chipWidth },
								selected && styles.selected,
							]}
						>
							<Text
								allowFontScaling={false}
								numberOfLines={2}
								ellipsizeMode="tail"
								style={[styles.name, selected && styles.selectedName]}
							>
								{nameLines(patient)}
							</Text>
							{selected && (
								<IKON name="checkedIconWhite" width={14} height={14} />
							)}
						</Pressable>
					);
				})}
			</ScrollView>
			{showNote && <CText style={[styles.note, inset]}>{note}</CText>}
		</View>
	);
}

export default SelectPatientComponent;

const styles = StyleSheet.create({
	inset: { paddingHorizontal: 20 },
	header: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		gap: 12,
		minHeight: 44,
		marginBottom: 8,
	},
	heading: { flexShrink: 1 },
	title: {
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	add: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		minHeight: 36,
		paddingStart: 8,
		paddingEnd: 12,
		borderRadius: 18,
		backgroundColor: theme.colors.primary,
	},
	pressed: { opacity: 0.75 },
	addText: {
		fontSize: theme.fonts.font10_5,
		lineHeight: theme.fontFamily.lineHt18,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.white,
	},
	chips: { flexGrow: 1, gap: 10 },
	chip: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		gap: 4,
		height: 54,
		paddingHorizontal: 10,
		borderRadius: 10,
		backgroundColor: theme.colors.newSkyColor,
	},
	selected: { backgroundColor: "#4EE765" },
	name: {
		flex: 1,
		fontSize: theme.fonts.font10_5,
		lineHeight: theme.fontFamily.lineHt18,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	selectedName: { color: theme.colors.white },
	note: {
		marginTop: 10,
		fontSize: theme.fonts.font10_5,
		lineHeight: theme.fontFamily.lineHt20,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
