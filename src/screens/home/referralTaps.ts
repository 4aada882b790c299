/*
 * Connects taps on referrals, visits and sessions to the flows that book them or to the sheets
 * that show them. One `road` of navigation helpers is built per call and shared by insuredReferral
 * and serviceReferral, so both open screens, ask for a place and show the loader in the same way.
 * The handlers either open a destination or write to HomeState, which holds the data and the
 * visible flag of each sheet.
 */
import { runInAction } from "mobx";
import type { ReferralReminder } from "../../services/bookings";
import type { Stores } from "../../stores";
import { ServicesType } from "../../utility/enums";
import { withSession } from "../../utility/webAddress";
import type { OngoingActivity } from "./deck/deckState";
import type { HomeState } from "./homeState";
import { insuredReferral, type ReferralRoad } from "./insuredReferral";
import { serviceReferral } from "./serviceReferral";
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
	const { bookings } = stores;
	const road: ReferralRoad = {
		isFocused,
		open,
		// A step within 500 ms of another replaces it, because `later` keeps a single timer.
		later: (step) => later(AFTER_DIALOG, step),
		askForLocation,
		setLooking: (looking) =>
			runInAction(() => (home.transparentLoader = looking)),
	};
	const referrals = insuredReferral(stores, road);
	const bookService = serviceReferral(stores, road, referrals, {
		event: "event_appointment_dashboard_Referal",
		// newScreen reads its product from home.newProd, so the assignment has to come first. The
		// spread makes a copy, which leaves the catalogue's record with its url.
		toDepartmentAtHome(product) {
			// The referral has chosen already what the product's own page would ask.
			home.newProd = { ...product, url: undefined };
			newScreen();
		},
	});

	function onReferralViewDetailsClick(referral: ReferralReminder) {
		const { prescription_id } = referral;
		if (prescription_id) {
			// The reset comes before setService, so that it cannot undo the service chosen here.
			bookings.resetBookingContext();
			bookings.setService(ServicesType.PHARMACY);
			return open({
				to: "PharmacyPrescriptionDetails",
				params: { pres_id: prescription_id },
			});
		}
		bookService(referral);
	}

	const closing =
		(action: (referral: OngoingActivity) => void) =>
		(referral: OngoingActivity) => {
			// The flag is lowered before the action runs; the action gets the referral as an
			// argument and does not depend on the sheet's state.
			home.referralModal = false;
			action(referral);
		};

	return {
		onReferralViewDetailsClick,
		navigateReferralDetails: closing(referrals.showReferral),
		bookReferral: closing(referrals.bookReferral),
		showReferral(referral: OngoingActivity) {
			// Data first, then the flag, so the sheet never shows with the previous referral.
			home.referralData = referral;
			home.referralModal = true;
		},
		closeReferral() {
			home.referralModal = false;
		},

		async onAppointmentClicked({ apnt_id = "", url = "" }: OngoingActivity) {
			bookings.serviceUsed = {};
			// A missing url becomes "" and counts as no page, as does a single character such as
			// "-"; both lead to UpcomingScreen.
			if (url.length < 2)
				return open({
					to: "UpcomingScreen",
					params: { apnt_id, key: "Upcoming" },
				});
			open({
				to: "CommonWebFile",
				params: { url: await withSession(url) },
			});
		},

		onscheduleClicked(session: OngoingActivity) {
			// Any other type, a missing one included, is treated as a blood donation programme.
			if (session.type_of_booking !== "SESSION")
				return open({
					to: "BloodDonationProgramDetail",
					params: { subId: session.sub_id, showqs: true },
				});
			home.sessionData = session;
			home.sessionModal = true;
		},
		closeSession() {
			home.sessionModal = false;
		},
	};
}
