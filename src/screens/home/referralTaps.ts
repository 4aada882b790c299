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
import { tokenPart, withQuery } from "../../utility/webAddress";
import type { OngoingActivity } from "./deck/deckState";
import type { HomeState } from "./homeState";
import { doctorService, insuredReferral, isVideo } from "./insuredReferral";
import { beginBooking } from "./productRouter";
import type { HomeNavigation, ServiceTaps } from "./serviceTaps";

/** Sheets and dialogs are gone before the next screen comes. */
const AFTER_DIALOG = 500;

/** What the home does with its pending work: referrals, visits and sessions that are tapped. */
export function referralTaps(
	home: HomeState,
	stores: Stores,
	{ isFocused, open }: HomeNavigation,
	{ later, askForLocation, newScreen }: ServiceTaps,
) {
	const { authentication, bookings } = stores;
	const { productOf, openResults, checkDistance, ...referrals } =
		insuredReferral(stores, {
			isFocused,
			open,
			later: (step) => later(AFTER_DIALOG, step),
			askForLocation,
			setLooking: (looking) =>
				runInAction(() => (home.transparentLoader = looking)),
		});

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

	const closing =
		(action: (referral: OngoingActivity) => void) =>
		(referral: OngoingActivity) => {
			home.referralModal = false;
			action(referral);
		};

	return {
		onReferralViewDetailsClick,
		navigateReferralDetails: closing(referrals.showReferral),
		bookReferral: closing(referrals.bookReferral),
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
