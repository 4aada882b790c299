import { StyleSheet, View } from "react-native";
import { FoldLink } from "../../../components/FoldLink";
import { ReportsListView } from "../../../components/files/ReportsListView";
import { VoiceNote } from "../../../components/voice/VoiceNote";
import type {
	AppointmentPatient,
	AppointmentRecord,
} from "../../../services/appointments";
import { PRODUCT_ID, USER_TYPE } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { MultiLabtechPatientDetailList } from "./MultiLabtechPatientDetailList";
import { PatientLocation, PatientTasks, TextNoteView } from "./pieces";

const CANCELLED = 2;

interface DetailsViewProps {
	listData: AppointmentRecord;
	/** Shows everything that was chosen. */
	appointmentTask?: () => void;
	/** The same for one of several patients. */
	viewDetails?: (patient: AppointmentPatient) => void;
}

/** What a patient has said of a visit, where it was, and what was done for each. */
export function DetailsView({
	listData: record,
	appointmentTask,
	viewDetails,
}: DetailsViewProps) {
	const { utid, ismulti } = record;
	const isCovidTest = record.prd_id === PRODUCT_ID.COVID_TEST;
	const perPatient = isCovidTest || ismulti;
	return (
		<View style={styles.details}>
			<TextNoteView reason={record.reason} />
			<ReportsListView
				drugHistory={record.durg_history ?? []}
				utid={utid}
				appointmentStatus={record.status}
			/>
			<VoiceNote voice_note={record.voice_note} />
			<PatientLocation addr={record.addr} />
			{!perPatient && (
				<PatientTasks record={record} appointmentTask={appointmentTask} />
			)}
			{perPatient && record.status === CANCELLED && (
				<MultiLabtechPatientDetailList
					patientList={record.patientDetails}
					isCovidTest={isCovidTest}
					isForVaccine={utid === USER_TYPE.NURSE}
					isMulti={ismulti}
					isCancelledAppointment
					viewDetailsPress={viewDetails}
				/>
			)}
		</View>
	);
}

interface CompletedViewProps extends DetailsViewProps {
	/** Whether the details are open. */
	viewTab: boolean;
	toggleDetails: () => void;
}

/** The details, folded until they are asked for. */
export const CompletedView = ({
	viewTab,
	toggleDetails,
	...details
}: CompletedViewProps) =>
	viewTab ? (
		<HideView {...details} toggleDetails={toggleDetails} />
	) : (
		<FoldLink
			title={getString("view_more")}
			open={false}
			onPress={toggleDetails}
		/>
	);

export const HideView = ({
	toggleDetails,
	...details
}: Omit<CompletedViewProps, "viewTab">) => (
	<View>
		<DetailsView {...details} />
		<FoldLink title={getString("hide_details")} open onPress={toggleDetails} />
	</View>
);

const styles = StyleSheet.create({ details: { gap: 14 } });
