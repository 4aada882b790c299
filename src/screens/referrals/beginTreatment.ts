import type { ProductRecord } from "../../services/account";
import type { TreatmentReferralRecord } from "../../services/appointments";
import type { BookingPatient } from "../../services/bookings";
import type { Stores } from "../../stores";
import { ServicesType, USER_TYPE } from "../../utility/enums";
import { beginBooking } from "../home/productRouter";

interface Treatment {
	req: { apnt_id?: string; utid?: string; prod_id?: string };
	referral: TreatmentReferralRecord;
	patient?: BookingPatient;
	product: ProductRecord;
}

/** Hands what a doctor has prescribed over to a booking: the service, the items, and for whom. */
export function beginTreatment(
	stores: Stores,
	{ req, referral, patient, product }: Treatment,
) {
	const { bookings } = stores;
	const { stid, multisession_flow, singleSession_flow } = product;
	const utid = req.utid;
	beginBooking(stores, {
		productId: req.prod_id,
		name: product.name,
		stid,
		utid: product.utid,
		serviceUsed: product,
	});
	bookings.setStepIndex(1);
	bookings.setReferalAppId(req.apnt_id ?? "");
	bookings.setLabNewDesign(Boolean(product.enableNewDesign));
	bookings.setQuestion(product.questionnaires === true);

	const choose = (service: ServicesType) =>
		bookings.setServiceInfo({
			service,
			serviceId: stid,
			empTypeId: product.utid,
		});
	switch (utid) {
		case USER_TYPE.PHYSIO:
			bookings.setTreatments(referral.trtmnt_id);
			if (multisession_flow)
				bookings.setKind(ServicesType.PHYSIOTHERAPIST_SESSION);
			else choose(ServicesType.PHYSIOTHERAPIST);
			break;
		case USER_TYPE.NURSE:
			if (multisession_flow && !singleSession_flow)
				bookings.setKind(ServicesType.NURSE_SESSION);
			else choose(ServicesType.NURSE);
			bookings.setTasks(referral.task_ids);
			break;
		case USER_TYPE.LAB:
			bookings.isreferalTravelNeeded = Boolean(referral.travel_cert);
			bookings.setKind(ServicesType.MULTI_LAB);
			bookings.setMultiLabResultReq(
				referral.packages_obj ?? {},
				referral.tests_obj ?? {},
				1,
			);
			break;
	}
	bookings.selectedPatientData(patient ?? {});
}
