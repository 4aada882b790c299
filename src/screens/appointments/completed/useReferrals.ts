import { useMemo } from "react";
import type {
	AppointmentRecord,
	ServiceReferral,
} from "../../../services/appointments";
import type { ReferralReminder } from "../../../services/bookings";
import { useStores } from "../../../stores/context";
import { SearchType } from "../../../utility/enums";
import { insuredReferral, type ReferralRoad } from "../../home/insuredReferral";
import { serviceReferral } from "../../home/serviceReferral";

/** Books what the doctor of a visit has referred its patient to. */
export function useReferrals(road: ReferralRoad) {
	const stores = useStores();
	return useMemo(() => {
		const referrals = insuredReferral(stores, road);
		const bookService = serviceReferral(stores, road, referrals, {
			event: "event_appointment_Referal",
			stepsOf: ({ multisession_flow, singleSession_flow }) =>
				multisession_flow ? (singleSession_flow ? 4 : 5) : undefined,
			toDepartmentAtHome: () => referrals.openResults(SearchType.NORMAL),
		});
		return (record: AppointmentRecord, referral: ServiceReferral) => {
			const [patient] = record.patientDetails ?? [];
			bookService({
				...(referral as ReferralReminder),
				apnt_id: record.apnt_id,
				pat_data: patient?.details,
			});
			stores.bookings.setLabNewDesign(record.enableNewDesign === true);
		};
	}, [stores, road]);
}
