import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { textStart } from "../platform/direction";
import type { RelativeRecord } from "../services/account";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CText } from "./CText";
import { PatientChips } from "./person/PatientChips";
import { PatientHeading } from "./person/PatientHeading";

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
	const reason = isforChronic
		? getString("chronic_note") || "Chronic Patient Note"
		: getString("booking_note");
	const note = `${getString("note")} ${reason}`;
	const inset = Boolean(PatientContainer) && styles.inset;

	return (
		<View style={PatientContainer}>
			<PatientHeading
				onAdd={showNote ? undefined : onPress}
				style={[styles.heading, inset]}
			/>
			<PatientChips
				patients={relationData}
				isSelected={(patient, index) =>
					index === selectedIndex &&
					selectedPatient === `${patient.fn} ${patient.ln}`
				}
				onPress={selectedValue}
				toNewest={isFromAddPatient}
				style={inset}
			/>
			{showNote && <CText style={[styles.note, inset]}>{note}</CText>}
		</View>
	);
}

export default SelectPatientComponent;

const styles = StyleSheet.create({
	inset: { paddingHorizontal: 20 },
	heading: { marginBottom: 8 },
	note: {
		marginTop: 10,
		fontSize: theme.fonts.font10_5,
		lineHeight: theme.fontFamily.lineHt20,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
