import { useState } from "react";
import type {
	AppointmentRecord,
	MovedAppointment,
} from "../../../services/appointments";
import { dayFirstToIso } from "../../../utility/dates";
import { SERVICE_TYPE_ID } from "../../../utility/enums";
import { SessionScheduleModal } from "../../sessions/SessionScheduleModal";
import { RescheduleSuccessModal } from "./RescheduleSuccessModal";

const UPCOMING = 0;

interface MoveInCalendarProps {
	record: AppointmentRecord;
	isOpen: boolean;
	/** The next visit of the series gets its time, and this one keeps its own. */
	isNext?: boolean;
	onClose: () => void;
	/** The new time has been told, and read. */
	onMoved: () => void;
}

/** Gives a visit of a series another day and time. */
export function MoveInCalendar({
	record: { apnt_id, status, stid, utid, session_obj, reschedule_Date },
	isOpen,
	isNext = false,
	onClose,
	onMoved,
}: MoveInCalendarProps) {
	const [moved, setMoved] = useState<MovedAppointment>();
	/** A visit that is over is planned anew, from when its series may go on. */
	const from = status === UPCOMING ? reschedule_Date : session_obj?.con_date;
	return (
		<>
			{isOpen && (
				<SessionScheduleModal
					isVisible
					isReschedule={!isNext}
					isfortele={stid === SERVICE_TYPE_ID.TELEMEDICINE}
					empDetail={session_obj}
					utid={utid}
					appId={apnt_id}
					bookFromDate={from && dayFirstToIso(from)}
					onclose={onClose}
					rescheduleData={(told) => setMoved(told as MovedAppointment)}
				/>
			)}
			<RescheduleSuccessModal
				modalVisible={Boolean(moved)}
				rescheduleResponse={moved}
				closeModel={onMoved}
			/>
		</>
	);
}
