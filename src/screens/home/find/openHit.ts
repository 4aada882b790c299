import type { OtherTab } from "../../../navigation/params";
import type { ProductRecord } from "../../../services/account";
import type { SearchHit } from "../../../services/search";
import type { Stores } from "../../../stores";
import { infoOf } from "../../../stores/bookings/kinds";
import {
	PRODUCT_ID,
	SERVICE_TYPE_ID,
	SearchType,
	ServicesType,
	USER_TYPE,
} from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";
import { languagePart, tokenPart } from "../../../utility/webAddress";
import {
	beginBooking,
	type Choice,
	type Destination,
	findCatalogueProduct,
} from "../productRouter";

const video = infoOf(ServicesType.VIDEO_CONSULTATION);

/** The operator's own page on which a found doctor or clinic is booked. */
export async function bookingPage(
	{ talvo }: Stores,
	{ url = "", prd_id = "" }: SearchHit,
	{ total, steps = total }: { total?: number; steps?: number },
): Promise<Destination> {
	const address = [
		url,
		languagePart(talvo.getLanguage),
		`&prd_id=${prd_id}&booking_steps=${total ?? ""}`,
		await tokenPart(url),
	].join("");
	return {
		to: "WebPage",
		params: {
			url: address,
			serviceData: {
				stid: SERVICE_TYPE_ID.TELEMEDICINE,
				utid: USER_TYPE.DOCTOR,
				prd_id,
				booking_steps: steps,
			} satisfies ProductRecord,
		},
	};
}

/** The list of clinics may have led to another one before, or to a doctor right now. */
function chooseOnly({ bookings, socket }: Stores, clinicId = "", name = "") {
	socket.instuntConsultation = {};
	bookings.setInstuntconsultation_prd_id(null);
	bookings.setClinicId(clinicId);
	bookings.setClinicName(name);
}

/** The free times of one doctor, for a consultation by video. */
export function doctorTimes(
	stores: Stores,
	{ emp_id }: SearchHit,
	stepIndex: number,
): Destination {
	const { bookings } = stores;
	chooseOnly(stores);
	bookings.setBookAgainInfo({ ...video, employeeId: emp_id });
	bookings.setStepIndex(stepIndex);
	return {
		to: "SearchResults",
		params: { searchType: SearchType.FAVOURIT_DOCTOR },
	};
}

/** The doctors of one clinic, for a consultation by video. */
export function clinicDoctors(
	stores: Stores,
	{ clc_id, clinic, name }: SearchHit,
	stepIndex: number,
): Destination {
	const { bookings } = stores;
	chooseOnly(stores, clc_id, clinic || name);
	bookings.refreshPage = false;
	bookings.setStepIndex(stepIndex);
	return { to: "SearchResults", params: { searchType: SearchType.NORMAL } };
}

/** A tab of the home, in place of the search or of everything. */
export interface TabDestination {
	tab: OtherTab;
	keepsTabs?: boolean;
}

/**
 * Begins what a result of the home search stands for. `steps` is the length of a
 * consultation, as the search found it when it opened.
 */
export async function openHit(
	stores: Stores,
	hit: SearchHit,
	steps: number | undefined,
): Promise<Destination | TabDestination | { choice: Choice } | undefined> {
	const { authentication, bookings, common } = stores;
	const { prd_id, type, id = "" } = hit;
	const consultation = (booking_steps: number) => ({
		...authentication.serviceData.videoConsultation,
		booking_steps,
	});
	const isVideo = prd_id === PRODUCT_ID.VIDEO_CONSULTATION;
	const leadsToDoctors = hit.emp_id || hit.clc_id || type === "symptoms";
	beginBooking(stores, {
		productId:
			prd_id || (leadsToDoctors ? PRODUCT_ID.VIDEO_CONSULTATION : undefined),
		name: hit.name,
		stid: hit.st_id,
		utid: hit.ut_id,
		video: isVideo,
	});

	if (hit.emp_id) {
		if (hit.url)
			return bookingPage(stores, hit, {
				total: hit.total_steps,
				steps: hit.booking_steps,
			});
		bookings.serviceUsed = consultation(3);
		return doctorTimes(stores, hit, 0);
	}
	if (type === "symptoms") {
		bookings.setServiceInfo(video);
		bookings.serviceUsed = consultation(4);
		bookings.setStepIndex(1);
		bookings.setClinicName(getString("doctors_for_you") || "Doctors For You");
		bookings.setSymptomStore({ showAnimatedLoader: true });
		return { to: "SymptomDetails", params: { id, isFromHomeSearch: true } };
	}
	if (isVideo) {
		bookings.serviceUsed = { ...authentication.serviceData.videoConsultation };
		bookings.setStepIndex(1);
		return { to: "SelectClinic" };
	}
	if (hit.clc_id) {
		if (hit.url) {
			const clinic = { ...hit, prd_id: PRODUCT_ID.VIDEO_CONSULTATION };
			return bookingPage(stores, clinic, { total: steps });
		}
		bookings.serviceUsed = consultation(3);
		bookings.setServiceInfo(video);
		return clinicDoctors(stores, hit, 0);
	}
	if (prd_id === PRODUCT_ID.CORPORATE_WELLNESS) {
		bookings.serviceUsed = consultation(2);
		if (id) return { to: "WellnessDetails", params: { pkg_id: id } };
		bookings.setStepIndex(1);
		return { to: "DCCorporateWellness" };
	}
	switch (type) {
		case "Appointment":
			return { tab: "AppointmentScreen", keepsTabs: true };
		case "medical-file":
			common.medicalID = id;
			common.vacc_reps = hit.vacc_reps ?? [{}];
			common.isFromHomeSearch = true;
			return { tab: "PatientRecord" };
		case "medicalFolder":
			common.isFromHomeSearch = false;
			return { tab: "PatientRecord" };
		case "pharmacy":
			return { tab: "PharmacyV2" };
	}
	const product = findCatalogueProduct(stores, prd_id);
	if (product) return { choice: { product, hit: id ? hit : undefined } };
	TOAST_REF.ShowToastFunction(getString("no_active_service"), 3000);
	return undefined;
}
