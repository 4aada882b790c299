/*
 * Leads a tapped service to the screen that books it. serviceOnpress stores the product in
 * home.newProd and begins the booking, then either opens a screen or asks for the place, leaving
 * the next step in home.afterLocation. onLocationConfirm takes that step out and runs it; usually
 * it is newScreen, which reads home.newProd again. Going back drops the step, and leaving to sign
 * in keeps only the product's id in the bookings store.
 */
import { runInAction } from "mobx";
import type { ProductRecord } from "../../services/account";
import type { SearchHit } from "../../services/search";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";
import { PRODUCT_ID, ServicesType } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import type { HomeState } from "./homeState";
import {
	beginBooking,
	type Destination,
	findCatalogueProduct,
	logSelected,
	logService,
	needsLocation,
	productPage,
	productRoute,
	withAccount,
} from "./productRouter";

/** What a screen of the home can do with the navigator. */
export interface HomeNavigation {
	isFocused: () => boolean;
	open: (destination: Destination) => void;
}

/** A service of the home, from the tap to the screen that books it. */
export function serviceTaps(
	home: HomeState,
	stores: Stores,
	{ isFocused, open }: HomeNavigation,
) {
	const { authentication, bookings, common, talvo } = stores;
	// One timer for all delayed steps, so at most one is waiting.
	let pending: ReturnType<typeof setTimeout> | undefined;

	/** Opens something a moment after a press, unless the user has gone on or pressed again. */
	function later(delay: number, action: () => void) {
		// With a delay of 500, a press at 0 ms and another at 300 ms give one action, at 800 ms.
		// Focus is checked when the timer fires, not at the press.
		clearTimeout(pending);
		pending = setTimeout(() => {
			if (isFocused()) action();
		}, delay);
	}

	// Each call replaces the waiting step. A call without an argument clears it, so that
	// confirming the place then leads nowhere further.
	function askForLocation(then?: () => unknown) {
		runInAction(() => {
			home.isLocation = true;
			home.afterLocation = then;
		});
	}

	// Hands the waiting step back without running it, and forgets it, so it can run once at most.
	// The caller decides whether to run or drop it.
	function closeLocation() {
		const then = home.afterLocation;
		runInAction(() => {
			home.isLocation = false;
			home.afterLocation = undefined;
		});
		return then;
	}

	async function serviceOnpress(
		product: ProductRecord,
		video = false,
		hit?: SearchHit,
	) {
		const { prd_id, prod_id, stid, utid, url } = product;
		// Set before anything else, because newScreen takes the product from here and not from an
		// argument.
		home.newProd = product;
		logSelected(product);
		beginBooking(stores, {
			productId: (prod_id as string | undefined) ?? prd_id,
			name: hit?.name ?? product.name,
			stid,
			utid,
			video,
			serviceUsed: product,
		});
		home.checkForVideoFlow = video;
		logService(stores, product);

		// Video visits return in this branch or the next, so they never ask for a place.
		if (video && url)
			return open(await productPage(stores, { product }, { url, video }));
		if (video) {
			bookings.setStepIndex(1);
			return open({
				to: product.is_clinic ? "SelectClinic" : "DepartmentsScreen",
			});
		}
		if (prd_id === PRODUCT_ID.CORPORATE_WELLNESS) {
			bookings.setStepIndex(1);
			return open({ to: "DCCorporateWellness" });
		}
		if (prd_id === PRODUCT_ID.CHRONIC_CARE) return openChronicCare(product);
		// There are three outcomes: a truthy answer asks for the place, false goes on at once, and
		// anything else, such as undefined, opens nothing here.
		const asks = needsLocation(stores, product);
		if (asks) askForLocation(() => newScreen(false, hit));
		else if (asks === false) newScreen(false, hit);
	}

	async function openChronicCare({ stid, utid }: ProductRecord) {
		const profile = authentication.getProfileData;
		const destination = await withAccount(
			stores,
			profile?.is_chronic
				? {
						to: "ChronicAppointments",
						params: { condition: profile.cnd_id, Type: profile.cnd_type_id },
					}
				: {
						to: "ChronicQuessionarieScreen",
						params: { personalDetails: profile },
					},
			"chronic",
		);
		// If sign-in comes first, the booking is not yet marked as chronic care; the sign-in
		// screen is opened all the same.
		if (destination.to !== "AuthFlow") {
			bookings.setisForchronicDisease(true);
			bookings.setServiceInfo({
				service: ServicesType.VIDEO_CONSULTATION,
				serviceId: stid,
				empTypeId: utid ?? "4",
			});
		}
		open(destination);
	}

	/** Opens what books the product last chosen. */
	async function newScreen(vaccineChosen = false, hit?: SearchHit) {
		// Read when the step runs, so a change to home.newProd made while the place was being
		// chosen counts.
		const product = home.newProd;
		const route = await productRoute(stores, { product, hit, vaccineChosen });
		// The route is "vaccine" for the dialog, a destination to open, or empty, in which case
		// nothing opens.
		if (route === "vaccine")
			runInAction(() => (home.enableVaccineModal = true));
		else if (route) open(route);
		if (!product.is_grouped || product.url) logService(stores, product);
	}

	return {
		later,
		askForLocation,
		serviceOnpress,
		newScreen,

		loadBookAgain() {
			// Starts again from the id kept in the bookings store, since a new home has no chosen
			// product of its own.
			const product = findCatalogueProduct(stores, bookings.productId);
			if (product) serviceOnpress(product);
			else TOAST_REF.ShowToastFunction(getString("no_active_service"), 3000);
		},

		closeVaccine() {
			home.enableVaccineModal = false;
		},
		/** The dialog has asked who is vaccinated; now it matters where. */
		onVaccineChosen() {
			home.enableVaccineModal = false;
			askForLocation(() => newScreen(true));
		},

		/** The place of the home itself, whatever is booked next. */
		enableLocation() {
			bookings.productId = "";
			home.modalEnabled = false;
			// Drops a step still waiting from an earlier product. After 300 ms the place is asked
			// for with no step, as `later` calls its action without arguments.
			closeLocation();
			later(300, askForLocation);
		},
		async onLocationConfirm() {
			const isLogin = await authentication.validateToken;
			const place = talvo.getLocation.currLocationDetails || "";
			LOG_EVENT("event_dashboard_location", {
				old_location: place,
				new_location: place,
				isLogin,
			});
			// The request is cleared before its step runs, so a step that asks for a place again
			// is not undone. The step is not awaited.
			closeLocation()?.();
		},
		/** Saved addresses need an account; after the sign-in the home goes on here. */
		saveLocationNavigation() {
			common.navigationScreen = "isFromMap";
			// The id is kept only if a product was waiting for the place; otherwise productId
			// stays as it was.
			if (closeLocation()) bookings.productId = home.newProd.prd_id ?? "";
			open({ to: "AuthFlow" });
		},
		onLocationBack() {
			closeLocation();
		},
	};
}

export type ServiceTaps = ReturnType<typeof serviceTaps>;
