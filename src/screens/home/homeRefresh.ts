import { runInAction } from "mobx";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";
import { ANALYTICS_EVENT } from "../../utility/enums";
import { checkAppNotification } from "../../utility/permissions";
import { TOAST_REF } from "../../utility/toastRef";
import { getstoreNav } from "../../utility/tokenUtil";
import { hadDeck, keepHadDeck, loadCatalogue } from "./catalogue";
import { withCards } from "./deck/activities";
import type { HomeState } from "./homeState";
import type { HomeNavigation, ServiceTaps } from "./serviceTaps";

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
		if (!withCards(pharmacy.ongoingOrders).length) {
			const had = await hadDeck();
			runInAction(() => (home.awaitsDeck = had));
		}
		const { error, message } = await pharmacy.loadOngoing();
		runInAction(() => (home.awaitsDeck = false));
		if (error) TOAST_REF.ShowToastFunction(message, 2000);
		else keepHadDeck(withCards(pharmacy.ongoingOrders).length > 0);
	}

	/** Answers whether there is a catalogue to show. */
	async function hasCatalogue(): Promise<boolean> {
		const { error, message } = await loadCatalogue(stores);
		if (!error) return true;
		runInAction(() => (home.loader = false));
		TOAST_REF.ShowToastFunction(message, 2000);
		return false;
	}

	/** A link that came while the app was starting or on another screen. */
	async function gettingStoreValue() {
		// It waits until nothing lies over the home: an update, a payment, a visit.
		if (!isFocused()) return;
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
		recentOrderTransactions,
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
			if (await hasCatalogue()) await updateValues();
		},
	};
}
