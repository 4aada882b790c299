/*
 * Turns a referral into a booking and opens the screen that goes on with it. The product is looked
 * up first, then the booking is begun and filled with the patient and the visit, and only then
 * does the way divide: other professions go to ReferalFlow, a department or a named doctor to the
 * search results. Home visits to a doctor or department ask for the place before they go on. The
 * lookup, the results and the distance check come from insuredReferral, so both kinds of referral
 * share them.
 */
import type { ProductRecord } from "../../services/account";
import type { ReferralReminder } from "../../services/bookings";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";
import { SERVICE_TYPE_ID, SearchType, USER_TYPE } from "../../utility/enums";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import {
	doctorService,
	type insuredReferral,
	isVideo,
	type ReferralRoad,
} from "./insuredReferral";
import { beginBooking } from "./productRouter";

interface Place {
	/** What is reported when a referral is pressed there. */
	event: string;
	/** How many steps the booking has, where that is not the doctor's three or the others' four. */
	stepsOf?: (product: ProductRecord) => number | undefined;
	/** A department's doctors come home, and the place is known now. */
	toDepartmentAtHome: (product: ProductRecord) => void;
}

/** Books the service to which a doctor has sent someone: a colleague, a department, or a treatment. */
export function serviceReferral(
	stores: Stores,
	{ open, askForLocation }: ReferralRoad,
	{
		productOf,
		openResults,
		checkDistance,
	}: Pick<
		ReturnType<typeof insuredReferral>,
		"productOf" | "openResults" | "checkDistance"
	>,
	{ event, stepsOf, toDepartmentAtHome }: Place,
) {
	const { authentication, bookings } = stores;

	function toDepartment(
		{ dept_id, service_type }: ReferralReminder,
		product: ProductRecord,
	) {
		const { dept } = authentication.serviceData;
		// If an id occurs twice, the last department wins. Without a dept_id, specialitySelected
		// is not touched here.
		if (dept_id)
			bookings.specialitySelected = dept?.findLast((department) =>
				sameId(department.dept_id, dept_id),
			);
		bookings.setServiceInfo({
			service: doctorService(service_type),
			serviceId: product.stid,
			empTypeId: product.utid,
		});
		bookings.setDeptId(dept_id);
		if (service_type !== SERVICE_TYPE_ID.HOME)
			return openResults(SearchType.NORMAL);
		askForLocation(() => toDepartmentAtHome(product));
	}

	return function bookService(referral: ReferralReminder) {
		const { apnt_id, utid, service_type, prod_id, prd_id } = referral;
		LOG_EVENT(event, { apnt_id, utid, prod_id });
		// A referral may carry its product id in either field; where one id is needed below,
		// prod_id goes before prd_id.
		const product = productOf(service_type, prod_id, prd_id);
		const toDoctor = utid === USER_TYPE.DOCTOR;
		// A doctor's referral with any type but "doctor", even none, counts as one to a
		// department.
		const isDepartment = toDoctor && referral.type !== "doctor";
		// Refusal comes before beginBooking, so a booking already under way keeps its state. For a
		// department, services_active only has to exist; an empty list passes.
		if (
			!product ||
			(isDepartment && !authentication.serviceData.services_active)
		)
			return TOAST_REF.ShowToastFunction(getString("no_active_service"), 3000);

		const booking_steps = stepsOf?.(product) ?? (toDoctor ? 3 : 4);
		beginBooking(stores, {
			productId: prod_id ?? prd_id,
			name: product.name,
			stid: service_type,
			utid,
			video: isVideo(service_type),
			serviceUsed: { ...product, booking_steps },
		});
		// These follow beginBooking, which sets up the new booking. The empty fallbacks overwrite
		// the patient and visit of an earlier referral.
		bookings.selectedPatientData(referral.pat_data ?? {});
		bookings.setReferalAppId(apnt_id ?? "");
		bookings.setQuestion(product.questionnaires === true);

		if (!toDoctor) {
			bookings.setStepIndex(1);
			return open({
				to: "ReferalFlow",
				params: {
					req: { apnt_id, utid, prod_id: prod_id ?? prd_id },
					patientdata: referral.pat_data,
					url: referral.url ?? "",
				},
			});
		}
		if (isDepartment) return toDepartment(referral, product);
		bookings.setBookAgainInfo({
			service: doctorService(service_type),
			serviceId: service_type,
			empTypeId: USER_TYPE.DOCTOR,
			employeeId: referral.uid,
			eid: referral.eid,
		});
		if (service_type !== SERVICE_TYPE_ID.HOME)
			return openResults(SearchType.BOOK_AGAIN);
		// Nothing opens until the place is confirmed; the distance to this doctor can only be
		// checked then.
		askForLocation(() => checkDistance(referral));
	};
}
