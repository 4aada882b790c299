import { runInAction } from "mobx";
import { device } from "../../platform/device";
import { storage } from "../../platform/storage";
import type { ServiceCatalogue } from "../../services/account";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";
import { ANALYTICS_EVENT } from "../../utility/enums";
import { checkAppNotification } from "../../utility/permissions";
import { TOAST_REF } from "../../utility/toastRef";
import { getstoreNav } from "../../utility/tokenUtil";
import type { HomeState } from "./homeState";
import type { HomeNavigation, ServiceTaps } from "./serviceTaps";

const CATALOGUE = "serviceData";
/** Whether anything was going on when the home was last loaded. */
const HAD_DECK = "hadOngoing";

/** What the home loads each time it is shown. */
export function homeRefresh(
	home: HomeState,
	stores: Stores,
	{ isFocused, open }: HomeNavigation,
	{ askForLocation, loadBookAgain }: ServiceTaps,
) {
	const { authentication, bookings, common, notification, pharmacy } = stores;

	async function getReferalList() {
		const { error, response } = await bookings.getReferalList();
		if (!error) runInAction(() => (home.referalList = response ?? []));
	}

	async function recentOrderTransactions() {
		if (!pharmacy.ongoingOrders.length) {
			const had = await storage.get(HAD_DECK);
			runInAction(() => (home.awaitsDeck = had !== "no"));
		}
		const { error, message } = await pharmacy.getRecentOrdersList({
			upcomming: true,
		});
		runInAction(() => (home.awaitsDeck = false));
		if (error) TOAST_REF.ShowToastFunction(message, 2000);
		else storage.set(HAD_DECK, pharmacy.ongoingOrders.length ? "yes" : "no");
	}

	/** Serves only the version of the app, and of the server's list, that it was stored for. */
	async function storedCatalogue(): Promise<ServiceCatalogue | undefined> {
		const stored = await storage.readJson<ServiceCatalogue>(CATALOGUE);
		const { cache_version } = authentication.masterData;
		return stored?.build_version === device.version &&
			String(stored.cache_version) === String(cache_version)
			? stored
			: undefined;
	}

	/** Answers whether there is a catalogue to show. */
	async function loadCatalogue(): Promise<boolean> {
		const stored = await storedCatalogue();
		if (stored) {
			// Drawing the same services anew on every visit would be waste.
			if (!authentication.serviceData.services_active)
				authentication.setServiceData(stored);
			return true;
		}
		const { error, message, response } = await authentication.getServiceApi();
		if (error) {
			runInAction(() => (home.loader = false));
			TOAST_REF.ShowToastFunction(message, 2000);
			return false;
		}
		await storage.setJson(CATALOGUE, response);
		return true;
	}

	/** A link that came while the app was starting or on another screen. */
	async function gettingStoreValue() {
		if (!(await getstoreNav()) && !authentication.dynamicLink) return;
		// A stored link takes the place of the one that launched the app.
		if (await getstoreNav()) authentication.setDynamicLink("");
		open({ to: "DynamicHandler" });
	}

	async function offerNotifications(signedIn: boolean) {
		const quiet = signedIn && !(await checkAppNotification());
		runInAction(() => (home.showSnackBar = quiet));
	}

	async function updateValues() {
		const signedIn = await authentication.validateToken;
		gettingStoreValue();
		if (signedIn) authentication.setLoggedIn(true);
		runInAction(() =>
			Object.assign(home, { isLoggedin: signedIn, loader: false }),
		);
		offerNotifications(signedIn).catch(() => undefined);
		LOG_EVENT(
			"Home_Screen_View",
			{ logged_in: signedIn },
			undefined,
			ANALYTICS_EVENT.CLEVERTAP,
		);
		// The user may have gone on and chosen something meanwhile.
		if (isFocused()) resume();
	}

	/** Ends what an earlier flow left behind, or goes on with it. */
	function resume() {
		bookings.resetData();
		common.setAudioData([]);
		common.setAudioPath("");
		if (bookings.showBookAgainFlow) {
			bookings.showBookAgainFlow = false;
			loadBookAgain();
		}
		if (common.navigationScreen === "isFromMap") {
			common.navigationScreen = "";
			if (bookings.productId) loadBookAgain();
			else askForLocation();
		}
	}

	return {
		async setDashboardData() {
			const { referralsInTop, referralsInBottom } = authentication.masterData;
			if (await authentication.validateToken) {
				if (referralsInTop || referralsInBottom) {
					getReferalList();
					notification.getNotificationCount();
				}
				if (bookings.getrefreshRecentList) recentOrderTransactions();
			} else {
				// The next person must not see them.
				runInAction(() => (home.referalList = []));
			}
			if (await loadCatalogue()) await updateValues();
		},
	};
}
