import type { RelativeRecord } from "../../services/account";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";
import { ANALYTICS_EVENT, ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";

/** Whom something is booked for; the first of several has an event of its own. */
export function recordPatientSelectevent(
	{ authentication }: Stores,
	patient: RelativeRecord | undefined,
	index: number,
) {
	if (!patient) return;
	const { gnd, dob, c_date } = patient;
	LOG_EVENT(
		index ? "Patient_Selected_additional" : "Patient_Selected",
		{
			user_id: authentication.personalData?.uid,
			patient_id: patient.rel_id,
			patient_relationship_to_user: patient.rel_name_en,
			patient_name: `${patient.fn} ${patient.ln}`,
			patient_gender:
				gnd === "M" || gnd === getString("male") ? "Male" : "Female",
			patient_nationality: patient.natio_name_en,
			patient_health_insurance: patient.provider_name || "None",
			patient_date_of_birth: dob ? new Date(dob) : new Date(),
			patient_registeration_date: c_date ? new Date(c_date) : undefined,
		},
		undefined,
		ANALYTICS_EVENT.CLEVERTAP,
	);
}

const byDoctor: (number | undefined)[] = [
	Service.VIDEO_CONSULTATION,
	Service.HOME_VISIT_CONSULTATION,
	Service.PHYSIOTHERAPIST,
];

export function logPatientDetails(
	{ bookings }: Stores,
	insurance_applied: boolean,
) {
	const { service, doctorBio } = bookings;
	if (service === Service.BLOOD_DONATION) return;
	LOG_EVENT("event_patient_details", {
		service_type_id: bookings.serviceId,
		emp_type_id: bookings.empTypeId,
		hospital_id: doctorBio?.hp?.eid ?? "",
		...(byDoctor.includes(service) && { doctor_id: doctorBio?.em?.uid ?? "" }),
		insurance_applied,
		insuranceReferal: false,
	});
}
