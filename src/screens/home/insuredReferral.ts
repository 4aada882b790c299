import type { ProductRecord } from "../../services/account";
import type { AppointmentRecord } from "../../services/appointments";
import type { Stores } from "../../stores";
import {
	SERVICE_TYPE_ID,
	SearchType,
	ServicesType,
	USER_TYPE,
} from "../../utility/enums";
import {
	languagePart,
	locationPart,
	tokenPart,
	withQuery,
} from "../../utility/webAddress";
import { isWithinReach } from "../search/reach";
import {
	beginBooking,
	type Destination,
	findCatalogueProduct,
} from "./productRouter";

const PARTLY_APPROVED = 2;

export const isVideo = (serviceType: unknown) =>
	serviceType === SERVICE_TYPE_ID.TELEMEDICINE;
export const doctorService = (serviceType: unknown) =>
	isVideo(serviceType)
		? ServicesType.VIDEO_CONSULTATION
		: ServicesType.HOME_VISIT_CONSULTATION;

/** What the page on which a referral is pressed does for its booking. */
export interface ReferralRoad {
	isFocused: () => boolean;
	open: (destination: Destination) => void;
	/** Takes a step once the page is ready for another one over it. */
	later: (step: () => void) => void;
	/** The place is the app's chosen location when `then` runs. */
	askForLocation: (then: () => void) => void;
	/** The server looks whether a doctor comes as far as the place. */
	setLooking: (looking: boolean) => void;
}

/** What was decided on the page of a referral, which knows more of it than a list does. */
interface Seen {
	/** What is booked of it; nothing in particular is all of it. */
	items: unknown[];
}

/** Books what a doctor has referred someone to and the insurance pays for. */
export function insuredReferral(stores: Stores, road: ReferralRoad) {
	const { authentication, bookings, talvo } = stores;
	const { open, later } = road;

	const productOf = (serviceType: unknown, ...ids: (string | undefined)[]) =>
		isVideo(serviceType)
			? authentication.serviceData.videoConsultation
			: findCatalogueProduct(stores, ids.find(Boolean));

	function openResults(searchType?: number) {
		bookings.setStepIndex(0);
		open({
			to: "SearchResults",
			params: searchType === undefined ? undefined : { searchType },
		});
	}

	async function checkDistance(
		place: Parameters<typeof isWithinReach>[1],
		next = () => openResults(SearchType.BOOK_AGAIN),
	) {
		road.setLooking(true);
		const near = await isWithinReach(stores, place);
		road.setLooking(false);
		if (near && road.isFocused()) next();
	}

	function book(referral: AppointmentRecord, seen?: Seen) {
		const { service_type, utid, apnt_id, prd_id, prod_id, url } = referral;
		const video = isVideo(service_type);
		const named = referral.type === "doctor";
		beginBooking(stores, {
			productId: prd_id ?? prod_id,
			stid: service_type,
			utid,
			video,
			serviceUsed: {
				...productOf(service_type, prd_id, prod_id),
				booking_steps: video ? 3 : 2,
			},
		});
		bookings.setStepIndex(0);
		bookings.setIsFORInsurnceReferal(!video);
		bookings.setRefferalId(referral.referral_id ?? "");
		bookings.setselectedReferalList(seen?.items ?? []);

		if (!video && (!named || service_type === SERVICE_TYPE_ID.HOME))
			return later(() => road.askForLocation(() => bookAtHome(referral, seen)));
		if (video) {
			bookings.selectedPatientData((referral.pat_data as object) ?? {});
			bookings.setReferalAppId(apnt_id ?? "");
		}
		if (named) chooseDoctor(referral);
		else bookings.setDeptId(referral.dept_id);
		later(() => {
			if (url) openOwnPage(referral);
			else openResults(named ? SearchType.BOOK_AGAIN : undefined);
		});
	}

	const chooseDoctor = ({ service_type, emp_id, utid }: AppointmentRecord) =>
		bookings.setBookAgainInfo({
			service: doctorService(service_type),
			serviceId: service_type,
			empTypeId: USER_TYPE.DOCTOR,
			employeeId: emp_id,
			eid: utid,
		});

	/** The place is known now. */
	function bookAtHome(referral: AppointmentRecord, seen?: Seen) {
		if (referral.type === "doctor") {
			chooseDoctor(referral);
			return checkDistance(
				referral,
				seen && referral.url ? () => openOwnPage(referral) : undefined,
			);
		}
		// Lists differ in their name for it.
		if (referral.providerFlow || referral.drNewFlow)
			bookings.setServiceInfo({
				service: ServicesType.HOME_VISIT_PROVIDER,
				serviceId: referral.service_type,
				empTypeId: referral.utid,
			});
		openResults();
	}

	/** The operator's own page books the referral. */
	async function openOwnPage(referral: AppointmentRecord) {
		const { url = "", dept_id, emp_id, service_type } = referral;
		const prd_id = referral.prod_id ?? referral.prd_id ?? "";
		bookings.productId = prd_id;
		const address = [
			withQuery(url),
			languagePart(talvo.getLanguage),
			`&prd_id=${prd_id}&current_step=1&total_steps=3`,
			dept_id ? `&dept_id=${dept_id}` : "",
			referral.type === "doctor" ? `&uid=${emp_id ?? ""}` : "",
			service_type === SERVICE_TYPE_ID.HOME
				? locationPart(talvo.getLocation)
				: "",
			await tokenPart(url),
		].join("");
		open({
			to: "WebPage",
			params: {
				url: address,
				serviceData: {
					stid: service_type,
					utid: USER_TYPE.DOCTOR,
					prd_id,
					booking_steps: 3,
				} satisfies ProductRecord,
			},
		});
	}

	function showReferral(referral: AppointmentRecord) {
		bookings.setQuestion(false);
		open({
			to: "ReferralDetailsScreen",
			params: { referral_id: referral.referral_id, data: referral },
		});
	}

	return {
		productOf,
		openResults,
		checkDistance,
		showReferral,
		bookSeen: book as (referral: AppointmentRecord, seen: Seen) => void,
		/** What is approved only in part is looked at first. */
		bookReferral(referral: AppointmentRecord) {
			if (referral.insStatusCode === PARTLY_APPROVED) showReferral(referral);
			else book(referral);
		},
	};
}
