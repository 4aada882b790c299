import { StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { ReportsListView } from "../../../components/files/ReportsListView";
import { NewRecorderAudio } from "../../../components/voice/NewRecorderAudio";
import type {
	AppointmentRecord,
	AttachmentEntry,
} from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { PRODUCT_ID } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { cards } from "./styles";

interface PatientNoteCardProps {
	appointmentInfo: AppointmentRecord;
	reportAttachmentData?: AttachmentEntry[];
	/** Files can still be added and removed. */
	upcoming?: boolean;
	uploadReport?: () => void;
	uploadFromTalvo?: () => void;
	deleteAttachment?: (entry: AttachmentEntry, fromMedicalFile: boolean) => void;
	relationId?: unknown;
	medicalreportList?: AttachmentEntry[];
}

/** What someone has told of their visit beforehand, and the files that belong to it. */
export function PatientNoteCard({
	appointmentInfo: { ismulti, prd_id, reason, voice_note, utid, status },
	reportAttachmentData = [],
	upcoming,
	...files
}: PatientNoteCardProps) {
	const forSeveral = ismulti || prd_id === PRODUCT_ID.COVID_TEST;
	if (forSeveral && !reason && !voice_note) return null;
	const told = reason && voice_note;
	if (!ismulti && !upcoming && !reportAttachmentData.length && !told)
		return null;
	const label = `${getString("describe_issue") || "Describe your issue"} ${getString("optional")}`;
	return (
		<View style={[cards.card, styles.card]}>
			<CText accessibilityRole="header" style={cards.title}>
				{getString("patient_note") || "Patient Note"}
			</CText>
			{reason ? (
				<View style={styles.part}>
					<CText style={cards.label}>{label}</CText>
					<View style={styles.box}>
						<CText style={cards.value}>{reason}</CText>
					</View>
				</View>
			) : null}
			{voice_note ? <NewRecorderAudio path={voice_note} /> : null}
			{(!forSeveral || prd_id === PRODUCT_ID.BLOOD_DONATION) && (
				<ReportsListView
					{...files}
					drugHistory={reportAttachmentData}
					attachmentLabel
					utid={utid}
					appointmentStatus={status}
					upcoming={upcoming}
					isForBloodDonation
				/>
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	card: { gap: 14 },
	part: { gap: 6 },
	box: {
		padding: 14,
		borderRadius: 12,
		backgroundColor: theme.colors.lightGreyBlue,
	},
});
