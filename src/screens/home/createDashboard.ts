import { reaction } from "mobx";
import { device } from "../../platform/device";
import { firebase } from "../../platform/firebase";
import { changeIcon } from "../../platform/liveActivity";
import { storage } from "../../platform/storage";
import type { Stores } from "../../stores";
import { ServicesType } from "../../utility/enums";
import { homePrompts } from "./homePrompts";
import { homeRefresh } from "./homeRefresh";
import { createHomeState } from "./homeState";
import { referralTaps } from "./referralTaps";
import { type HomeNavigation, serviceTaps } from "./serviceTaps";

interface DashboardNavigation extends HomeNavigation {
	/** Puts new tabs in the place of these. */
	replaceTabs: () => void;
}

/** The home as its screen sees it: what it shows, and all that it can do. */
export function createDashboard(
	stores: Stores,
	navigation: DashboardNavigation,
) {
	const { authentication, bookings, common, notification } = stores;
	const home = createHomeState(stores);
	const taps = serviceTaps(home, stores, navigation);
	const referrals = referralTaps(home, stores, navigation, taps);
	const refresh = homeRefresh(home, stores, navigation, taps);
	const prompts = homePrompts(home, stores, navigation);

	let paysElsewhere = false;

	/** A web page that signed someone in has started the app again, and says where to go on. */
	async function followRedirect() {
		const goto = await storage.get("goto");
		if (goto === "Payment") {
			const url = await storage.get("paymentURL");
			await Promise.all([storage.remove("goto"), storage.remove("paymentURL")]);
			paysElsewhere = true;
			navigation.open({ to: "Payment", params: { url } });
		} else if (goto === "AppointmentScreen") {
			await storage.remove("goto");
			common.navigationScreen = "AppointmentScreen";
			navigation.replaceTabs();
		}
	}

	return Object.assign(home, taps, referrals, refresh, prompts, {
		/** Begins the life of the screen; what it returns ends it. */
		mount(): () => void {
			notification.notificationClear();
			prompts.versionCheck();
			firebase.allowInAppMessages(true).catch(() => undefined);
			prompts.permissionValidation();
			followRedirect();
			const icon = authentication.masterData.ios_iconnme;
			const timers = [
				setTimeout(() => common.setNationalityBanner(false), 1200),
				setTimeout(() => {
					if (icon && device.os === "ios")
						changeIcon(icon).catch(() => undefined);
				}, 1000),
			];
			// However a session ends, the next person must not see what waited for the last one.
			const stopWatching = reaction(
				() => authentication.loggedIn && !authentication.sessionExpired,
				(signedIn) => {
					if (!signedIn) home.referalList = [];
				},
			);
			return () => {
				stopWatching();
				timers.forEach(clearTimeout);
				prompts.stopPrompts();
			};
		},

		/** Each time the tab is shown. */
		async focus(opensLink: boolean) {
			if (common.navigationScreen === "kidstoweb") {
				common.navigationScreen = "";
				return taps.newScreen();
			}
			// Back from paying, however that ended: nothing may cover the home any longer.
			if (paysElsewhere)
				Object.assign(common, { reLoaderFromPayment: false, isPayment: false });
			common.deepLinkDoctorMethod(false);
			common.appointmentMethod(0);
			if (opensLink) {
				common.homeScreen = true;
				common.navigationScreen = "";
			}
			if (home.checkForVideoFlow) {
				home.checkForVideoFlow = false;
				bookings.setKind(ServicesType.HOME_VISIT_CONSULTATION);
			}
			// A dialog that is up has lowered the store's flag itself.
			if (common.showWelcomeDialog) home.modalEnabled = true;
			refresh.setDashboardData();
			if (
				authentication.newregisterUser &&
				(await authentication.validateToken)
			)
				home.enableUserGuid = true;
		},

		/** After a catalogue that did not come. */
		async tryAgain() {
			home.transparentLoader = true;
			await refresh.setDashboardData();
			home.transparentLoader = false;
		},
		hideNotificationBar() {
			home.showSnackBar = false;
		},
	});
}

export type DashboardModel = ReturnType<typeof createDashboard>;
