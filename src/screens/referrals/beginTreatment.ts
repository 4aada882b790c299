import type { ProductRecord } from "../../services/account";
import type { TreatmentReferralRecord } from "../../services/appointments";
import type { BookingPatient } from "../../services/bookings";
import type { Stores } from "../../stores";
import { SERVICE_TYPE_ID, ServicesType, USER_TYPE } from "../../utility/enums";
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

	const choose = (service: number, own = true) =>
		bookings.setServiceInfo({
			service,
			serviceId: own ? stid : SERVICE_TYPE_ID.HOME,
			empTypeId: own ? product.utid : utid,
		});
	switch (utid) {
		case USER_TYPE.PHYSIO:
			bookings.setTreatments(referral.trtmnt_id);
			if (multisession_flow)
				choose(ServicesType.PHYSIOTHERAPIST_SESSION, false);
			else choose(ServicesType.PHYSIOTHERAPIST);
			break;
		case USER_TYPE.NURSE:
			if (multisession_flow && !singleSession_flow)
				choose(ServicesType.NURSE_SESSION, false);
			else choose(ServicesType.NURSE);
			bookings.setTasks(referral.task_ids);
			break;
		case USER_TYPE.LAB:
			bookings.isreferalTravelNeeded = Boolean(referral.travel_cert);
			choose(ServicesType.MULTI_LAB, false);
			bookings.setMultiLabResultReq(
				referral.packages_obj ?? {},
				referral.tests_obj ?? {},
				1,
			);
			break;
	}
	bookings.selectedPatientData(patient ?? {});
}
