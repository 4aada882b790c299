import { runInAction } from "mobx";
import type { ReferralReminder } from "../../services/bookings";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";
import {
	SERVICE_TYPE_ID,
	SearchType,
	ServicesType,
	USER_TYPE,
} from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { languagePart, tokenPart, withQuery } from "../../utility/webAddress";
import { isWithinReach } from "../search/reach";
import type { OngoingActivity } from "./deck/deckState";
import type { HomeState } from "./homeState";
import { beginBooking, findCatalogueProduct } from "./productRouter";
import type { HomeNavigation, ServiceTaps } from "./serviceTaps";

/** Sheets and dialogs are gone before the next screen comes. */
const AFTER_DIALOG = 500;
const PARTLY_APPROVED = 2;

const isVideo = (serviceType: unknown) =>
	serviceType === SERVICE_TYPE_ID.TELEMEDICINE;
const doctorService = (serviceType: unknown) =>
	isVideo(serviceType)
		? ServicesType.VIDEO_CONSULTATION
		: ServicesType.HOME_VISIT_CONSULTATION;

/** What the home does with its pending work: referrals, visits and sessions that are tapped. */
export function referralTaps(
	home: HomeState,
	stores: Stores,
	{ isFocused, open }: HomeNavigation,
	{ later, askForLocation, newScreen }: ServiceTaps,
) {
	const { authentication, bookings, talvo } = stores;

	const productOf = (serviceType: unknown, ...ids: (string | undefined)[]) =>
		isVideo(serviceType)
			? authentication.serviceData.videoConsultation
			: findCatalogueProduct(stores, ids.find(Boolean));

	const openResults = (searchType?: number) => {
		bookings.setStepIndex(0);
		open({
			to: "SearchResults",
			params: searchType === undefined ? undefined : { searchType },
		});
	};

	async function checkDistance(place: Parameters<typeof isWithinReach>[1]) {
		home.transparentLoader = true;
		const near = await isWithinReach(stores, place);
		runInAction(() => (home.transparentLoader = false));
		if (near && isFocused()) openResults(SearchType.BOOK_AGAIN);
	}

	function onReferralViewDetailsClick(referral: ReferralReminder) {
		const { prescription_id, apnt_id, service_type, prod_id, prd_id } =
			referral;
		if (prescription_id) {
			bookings.resetBookingContext();
			bookings.setService(ServicesType.PHARMACY);
			return open({
				to: "PharmacyPrescriptionDetails",
				params: { pres_id: prescription_id },
			});
		}
		LOG_EVENT("event_appointment_dashboard_Referal", {
			apnt_id,
			utid: referral.utid,
			prod_id,
		});
		const product = productOf(service_type, prod_id, prd_id);
		if (!product)
			return TOAST_REF.ShowToastFunction(
				getString("no_active_service") || "No active service",
				3000,
			);

		const toDoctor = String(referral.utid) === USER_TYPE.DOCTOR;
		beginBooking(stores, {
			productId: prod_id ?? prd_id,
			name: product.name,
			stid: service_type,
			utid: referral.utid,
			video: isVideo(service_type),
			serviceUsed: { ...product, booking_steps: toDoctor ? 3 : 4 },
		});
		bookings.selectedPatientData(referral.pat_data ?? {});
		bookings.setReferalAppId(apnt_id ?? "");
		bookings.setQuestion(product.questionnaires === true);

		if (!toDoctor) {
			bookings.setStepIndex(1);
			return open({
				to: "ReferalFlow",
				params: {
					req: { apnt_id, utid: referral.utid, prod_id: prod_id ?? prd_id },
					patientdata: referral.pat_data,
					url: referral.url ?? "",
				},
			});
		}
		if (referral.type === "doctor") {
			bookings.setBookAgainInfo({
				service: doctorService(service_type),
				serviceId: service_type,
				empTypeId: USER_TYPE.DOCTOR,
				employeeId: referral.uid,
				eid: referral.eid,
			});
			if (service_type !== SERVICE_TYPE_ID.HOME)
				return openResults(SearchType.BOOK_AGAIN);
			return askForLocation(() => checkDistance(referral));
		}
		toDepartment(referral, product);
	}

	function toDepartment(
		{ dept_id, service_type }: ReferralReminder,
		product: NonNullable<ReturnType<typeof productOf>>,
	) {
		const { dept, services_active } = authentication.serviceData;
		if (!services_active) return;
		if (dept_id)
			bookings.specialitySelected = dept?.findLast(
				(department) => department.dept_id === dept_id,
			);
		bookings.setServiceInfo({
			service: doctorService(service_type),
			serviceId: product.stid,
			empTypeId: String(product.utid),
		});
		bookings.setDeptId(dept_id);
		if (service_type !== SERVICE_TYPE_ID.HOME)
			return openResults(SearchType.NORMAL);
		// The referral has chosen already what the product's own page would ask.
		home.newProd = { ...product, url: undefined };
		askForLocation(() => newScreen());
	}

	/** The insurance pays for it, and has approved it. */
	function showMapView(referral: OngoingActivity) {
		const { service_type, utid, apnt_id, prd_id, prod_id, url } = referral;
		const video = isVideo(service_type);
		const named = referral.type === "doctor";
		const service = video
			? ServicesType.VIDEO_CONSULTATION
			: Number.parseInt(String(utid), 10);
		beginBooking(stores, {
			productId: prd_id ?? prod_id,
			stid: service_type as string,
			utid,
			video,
			serviceUsed: {
				...productOf(service_type, prd_id, prod_id),
				booking_steps: video ? 3 : 2,
			},
		});
		bookings.setStepIndex(0);
		bookings.setServiceInfo({
			service,
			serviceId: service_type as string,
			empTypeId: utid,
		});
		bookings.setIsFORInsurnceReferal(!video);
		bookings.setRefferalId(referral.referral_id ?? "");
		home.referralModal = false;

		if (video) {
			bookings.selectedPatientData((referral.pat_data as object) ?? {});
			bookings.setReferalAppId(apnt_id ?? "");
			if (named) chooseDoctor(referral);
			else bookings.setDeptId(referral.dept_id);
			later(AFTER_DIALOG, () => {
				if (url) navigateTowebpage(referral);
				else openResults(named ? SearchType.BOOK_AGAIN : undefined);
			});
		} else if (!named || service_type === SERVICE_TYPE_ID.HOME) {
			later(AFTER_DIALOG, () =>
				askForLocation(() => navigateinsurancereferral(referral)),
			);
		} else {
			chooseDoctor(referral);
			later(AFTER_DIALOG, () => {
				if (url) navigateTowebpage(referral);
				else openResults(SearchType.BOOK_AGAIN);
			});
		}
	}

	const chooseDoctor = ({ service_type, emp_id, utid }: OngoingActivity) =>
		bookings.setBookAgainInfo({
			service: doctorService(service_type),
			serviceId: service_type as string,
			empTypeId: USER_TYPE.DOCTOR,
			employeeId: emp_id,
			eid: utid,
		});

	/** The place is known now. */
	function navigateinsurancereferral(referral: OngoingActivity) {
		if (referral.type === "doctor") {
			chooseDoctor(referral);
			return checkDistance(referral);
		}
		if (referral.providerFlow)
			bookings.setServiceInfo({
				service: ServicesType.HOME_VISIT_PROVIDER,
				serviceId: referral.service_type as string,
				empTypeId: referral.utid,
			});
		openResults();
	}

	/** The operator's own page books the referral. */
	async function navigateTowebpage(referral: OngoingActivity) {
		const { url = "", dept_id, emp_id, service_type } = referral;
		const prd_id = referral.prod_id ?? referral.prd_id ?? "";
		bookings.productId = prd_id;
		const address = [
			withQuery(url),
			languagePart(talvo.getLanguage),
			`&prd_id=${prd_id}&current_step=1&total_steps=3`,
			dept_id ? `&dept_id=${dept_id}` : "",
			referral.type === "doctor" ? `&uid=${emp_id ?? ""}` : "",
			await tokenPart(url),
		].join("");
		open({
			to: "WebPage",
			params: {
				url: address,
				serviceData: { stid: service_type, utid: 1, prd_id, booking_steps: 3 },
			},
		});
	}

	function navigateReferralDetails(referral: OngoingActivity) {
		bookings.setQuestion(false);
		home.referralModal = false;
		open({
			to: "ReferralDetailsScreen",
			params: { referral_id: referral.referral_id, data: referral },
		});
	}

	return {
		onReferralViewDetailsClick,
		navigateReferralDetails,

		/** What is approved only in part is looked at first. */
		bookReferral(referral: OngoingActivity) {
			if (Number(referral.insStatusCode) === PARTLY_APPROVED)
				navigateReferralDetails(referral);
			else showMapView(referral);
		},
		showReferral(referral: OngoingActivity) {
			home.referralData = referral;
			home.referralModal = true;
		},
		closeReferral() {
			home.referralModal = false;
		},

		async onAppointmentClicked({ apnt_id = "", url = "" }: OngoingActivity) {
			bookings.serviceUsed = {};
			if (url.length < 2)
				return open({
					to: "UpcomingScreen",
					params: { apnt_id, key: "Upcoming" },
				});
			open({
				to: "CommonWebFile",
				params: { url: withQuery(url) + (await tokenPart(url)) },
			});
		},

		onscheduleClicked(session: OngoingActivity) {
			home.sessionData = session;
			home.sessionModal = true;
		},
		closeSession() {
			home.sessionModal = false;
		},
	};
}

export type ReferralTaps = ReturnType<typeof referralTaps>;
