import type { RelativeRecord } from "../../services/account";
import type { Stores } from "../../stores";
import { PRODUCT_ID, ServicesType } from "../../utility/enums";

/**
 * A child's vaccination, as the search for its centres takes it: who, which
 * packages or single vaccines, and whether the insurance was applied for them.
 * Nothing of an earlier booking reaches it.
 */
export function beginVaccination(
	{ bookings }: Pick<Stores, "bookings">,
	patient: RelativeRecord | undefined,
	packages: (string | undefined)[],
	insured = false,
) {
	bookings.resetBookingContext();
	bookings.productId = PRODUCT_ID.KIDS_VACCINATION;
	bookings.setPackages(packages);
	bookings.setKind(ServicesType.KIDS_VACCINATION);
	bookings.setisInsurance(insured);
	bookings.selectedPatientDetails = {
		...bookings.selectedPatientDetails,
		patientData: patient,
		rel_id: patient?.rel_id,
	};
}
