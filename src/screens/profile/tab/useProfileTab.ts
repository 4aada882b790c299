import { useCallback, useRef, useState } from "react";
import type { RouteName } from "../../../navigation/names";
import { navigate, navigationRef } from "../../../navigation/service";
import { device } from "../../../platform/device";
import { links } from "../../../platform/links";
import { storage } from "../../../platform/storage";
import type { RelativeRecord } from "../../../services/account";
import type { ProfileMenu, ProfileMenuEntry } from "../../../services/profile";
import type { SocialLink } from "../../../services/shared";
import { useStores } from "../../../stores/context";
import { endSession } from "../../../stores/endSession";
import { turns } from "../../../stores/flow";
import { restartApp } from "../../../stores/restartApp";
import { LOG_EVENT } from "../../../utility/analytics";
import { TalvoConfig } from "../../../utility/constants";
import { getCountry } from "../../../utility/deviceSettings";
import { Language } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";

const tabs = ["Dashboard", "AppointmentListV3", "PatientRecord", "PharmacyV2"];

const say = (text?: string) => TOAST_REF.ShowToastFunction(text, 2000);

interface Shown {
	menu: ProfileMenu;
	/** Whose it is; nothing for a guest. */
	owner?: string;
}

/** What the profile tab offers: loaded at each visit, and every way that it opens. */
export function useProfileTab() {
	const stores = useStores();
	const { authentication, bookings, common, patients, talvo } = stores;
	const uid = authentication.personalData?.uid;
	const asked = useRef(turns()).current;
	const [loaded, setLoaded] = useState<Shown>();
	const [failed, setFailed] = useState(false);
	const [sheet, setSheet] = useState<"blood" | "country" | "logout">();
	const [leaving, setLeaving] = useState(false);
	const [removed, setRemoved] = useState<RelativeRecord>();
	const [busy, setBusy] = useState(false);
	const [welcome, setWelcome] = useState(common.showWelcomeDialog);

	// Nobody sees the family of whoever held the phone before.
	const shown = loaded?.owner === uid ? loaded : undefined;

	const loadProfileTab = useCallback(async () => {
		const isNewest = asked();
		const signedIn = await authentication.validateToken;
		bookings.setPreEmpUserDetail({});
		bookings.setService(1);
		if (!(await getCountry().catch(() => "SA"))) {
			talvo.setCountry("SA");
			common.selectedCountry = "SA";
		}
		const owner = signedIn ? authentication.personalData?.uid : undefined;
		if (signedIn)
			authentication.getProfile().then(({ error, message }) => {
				if (error) say(message);
			});
		const { error, response } = await authentication.getMoreSectionMenu();
		if (!isNewest()) return;
		setFailed(error);
		// A menu that is there stays: the way out of the account is in it.
		if (!error) setLoaded({ menu: response ?? {}, owner });
		if (common.showWelcomeDialog) setWelcome(true);
	}, [asked, authentication, bookings, common, talvo]);

	/** Leaves nothing of an earlier booking to the next one. */
	const visit = useCallback(() => {
		bookings.setLabAppId("");
		bookings.setRebookAppId("");
		bookings.setNewLabFollowup(false);
		bookings.setisForchronicDisease(false);
		talvo.saveLocationInput(false);
		common.appointmentMethod(2);
		loadProfileTab();
	}, [bookings, common, talvo, loadProfileTab]);

	function navigateLogin() {
		common.navigationScreen = "Profile";
		navigate("AuthFlow");
	}

	async function rateApp() {
		// A long call may ask for a rating once more.
		await storage.remove("isRatingPrompted").catch(() => undefined);
		const { review_Ios_Link, review_Android_Link } = TalvoConfig;
		const page = device.os === "ios" ? review_Ios_Link : review_Android_Link;
		if (page) await links.open(page);
	}

	function openInsurance() {
		const holder = authentication.personalData;
		if (!holder) return navigateLogin();
		authentication.setModifydetails(holder);
		navigate(
			holder.isInsurance
				? "InsuranceTranscationDetails"
				: "InsuranceSelectionPage",
		);
	}

	/** By name: the server may offer a screen that this version does not have. */
	function openScreen(route: string) {
		if (navigationRef.getRootState()?.routeNames.includes(route)) {
			// Pages of an insurance are about whoever was edited last.
			if (route.includes("Insurance") && authentication.personalData)
				authentication.setModifydetails(authentication.personalData);
			navigate(route as RouteName);
		} else if (tabs.includes(route))
			navigate("TabNavigator", { screen: route });
		else say(getString("smethngwrng"));
	}

	function navigateOnClickListItem({ route, web }: ProfileMenuEntry) {
		authentication.setAuthDetails({});
		switch (route) {
			case undefined:
			case "":
			case "lang":
				return;
			case "country":
				return setSheet("country");
			case "AboutUs":
			case "PrivacyPolicy":
			case "TermsAndConditions":
				authentication.weblinkMethod(route);
				return navigate("WebViewFile");
		}
		if (web) return navigate("CommonWebFile", { url: route });
		switch (route) {
			case "newPatient":
				return navigate("AddNewpatientScreen");
			case "bloodGrp":
				return uid ? setSheet("blood") : navigateLogin();
			case "RateApp":
				return void rateApp();
			case "insurnace":
				return openInsurance();
			case "Logout":
				return setSheet("logout");
			case "manageAccounts":
				return navigate("ManageAccounts");
			default:
				openScreen(route);
		}
	}

	async function removeFamilyMember() {
		if (!removed) return;
		const { rel_id } = removed;
		setBusy(true);
		LOG_EVENT("event_remove_patient", { relation_id: rel_id });
		const { error, message, data, desc } = await patients.removePatient({
			rel_id,
		});
		setBusy(false);
		setRemoved(undefined);
		if (error) say(desc || message);
		else {
			patients.forgetPatient(rel_id);
			TOAST_REF.ShowToastFunction(data?.desc, 2000, "bottom", true);
			setLoaded(undefined);
		}
		// Also after a failure: perhaps only the answer was lost.
		loadProfileTab();
	}

	async function logoutUser() {
		if (leaving) return;
		setLeaving(true);
		try {
			await endSession(stores, { leaving: true });
		} finally {
			setLeaving(false);
			setSheet(undefined);
			setLoaded(undefined);
			navigateLogin();
		}
	}

	/** The app starts anew in the other direction. */
	async function switchLanguage(english: boolean) {
		setBusy(true);
		await Promise.allSettled([
			storage.set("is_restart", "language"),
			talvo.setLanguage(english ? Language.English : Language.Arabic),
			storage.remove("serviceData"),
		]);
		setTimeout(restartApp, 600);
	}

	async function onCountrySave(code: string) {
		setSheet(undefined);
		await storage.remove("serviceData").catch(() => undefined);
		talvo.setCountry(code);
	}

	return {
		menu: shown?.menu,
		isLogin: Boolean(uid),
		failed,
		visit,
		fetchDataAgain() {
			setFailed(false);
			loadProfileTab();
		},
		navigateOnClickListItem,
		navigateLogin,
		async navigatesocialItem({ link }: SocialLink) {
			if (link) await links.open(link);
		},
		switchLanguage,
		/** Something runs that everything else waits for. */
		busy: busy && !removed,

		sheet,
		close: () => setSheet(undefined),
		leaving,
		logoutUser,
		onCountrySave,
		removal: {
			member: removed,
			ask: setRemoved,
			busy,
			close: () => busy || setRemoved(undefined),
			confirm: removeFamilyMember,
		},
		welcome,
		dismissWelcomeModal: () => setWelcome(false),
	};
}
