import type {
	AppointmentPatient,
	AppointmentRecord,
} from "../../../services/appointments";
import {
	NurseLabtechAppointmentModal,
	ViewPackageOrTestDetails,
} from "./BookedItems";

/** What is done at a visit; for one of several patients, what is done for them. */
export const TasksSheet = ({
	record: { utid, prd_id, ismulti, patientDetails = [] },
	patient,
	onClose,
}: {
	record: AppointmentRecord;
	patient?: AppointmentPatient;
	onClose: () => void;
}) =>
	patient ? (
		<ViewPackageOrTestDetails modalItem={patient} closeModal={onClose} />
	) : (
		<NurseLabtechAppointmentModal
			utid={utid}
			prd_id={prd_id}
			ismulti={ismulti}
			patientdetail={patientDetails[0]}
			closeModal={onClose}
		/>
	);
