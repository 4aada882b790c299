import type { AppointmentRecord } from "../../../services/appointments";
import { AppointmentDetailRows } from "./AppointmentDetailRows";

/** The head of an appointment's card. */
export const AppointmentStatusCard = ({
	apnt_detail,
}: {
	apnt_detail: AppointmentRecord;
}) => <AppointmentDetailRows apnt_detail={apnt_detail} />;
