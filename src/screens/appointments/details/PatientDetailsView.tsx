import { StyleSheet, Text, View } from "react-native";
import { ReportsListView } from "../../../components/files/ReportsListView";
import { VoiceNote } from "../../../components/voice/VoiceNote";
import type {
	AppointmentRecord,
	AttachmentEntry,
} from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { PRODUCT_ID } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import {
	AppointmentText,
	PatientLocation,
	PatientTasks,
	TextNoteView,
} from "./pieces";
import { cards } from "./styles";

interface PatientDetailsViewProps {
	appointmentInfo: AppointmentRecord;
	/** Shows everything that was chosen. */
	appointmentTask?: () => void;
	reportAttachmentData?: AttachmentEntry[];
	uploadReport?: () => void;
	upcoming?: boolean;
	deleteAttachment?: (file: AttachmentEntry) => void;
}

/** For whom a visit is, and everything that they have said and sent. */
export function PatientDetailsView({
	appointmentInfo: record,
	appointmentTask,
	reportAttachmentData = [],
	uploadReport,
	upcoming,
	deleteAttachment,
}: PatientDetailsViewProps) {
	const { prd_id, utid, patientDetails = [] } = record;
	const alone = !record.ismulti && prd_id !== PRODUCT_ID.COVID_TEST;
	return (
		<View style={[cards.card, styles.panel]}>
			{alone && (
				<View>
					<Text
						accessibilityRole="header"
						allowFontScaling={false}
						style={[cards.title, styles.title]}
					>
						{getString("patient_details")}
					</Text>
					{patientDetails.map(({ name = "", relation }, index) => (
						<AppointmentText
							// biome-ignore lint/suspicious/noArrayIndexKey: the patients of a visit keep their places
							key={index}
							lable={name}
							textValue={relation ? ` (${relation})` : ""}
							textStyle={styles.title}
						/>
					))}
				</View>
			)}
			<VoiceNote voice_note={record.voice_note} />
			<TextNoteView reason={record.reason} />
			{!upcoming && <PatientLocation addr={record.addr} />}
			{(alone || prd_id === PRODUCT_ID.BLOOD_DONATION) && (
				<ReportsListView
					isForBloodDonation
					drugHistory={reportAttachmentData}
					utid={utid}
					appointmentStatus={record.status}
					uploadReport={uploadReport}
					upcoming={upcoming}
					deleteAttachment={(file) => deleteAttachment?.(file)}
				/>
			)}
			{alone && (
				<PatientTasks record={record} appointmentTask={appointmentTask} />
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	panel: { gap: 14 },
	title: { color: theme.colors.blueText },
});
