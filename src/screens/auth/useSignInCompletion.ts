/*
 * Finishes a sign-in or a sign-up once the account is confirmed. Each of the two returned
 * functions does its own bookkeeping and analytics, then awaits `setUpSession` and after it
 * `navigateScreen`, so the session is marked as logged in before the screen changes. Where to go
 * is read from `common.navigationScreen`. The socket, the device registration and the remote
 * configuration are not awaited and swallow their failures, so they neither delay nor break the
 * way back.
 */
import { useNavigation, useRoute } from "@react-navigation/native";
import dayjs from "dayjs";
import utc from "dayjs/plugin/utc";
import type { RouteName } from "../../navigation/names";
import {
	backToTabs,
	leaveSignInRoad,
	loginSuccessNavigate,
	navigate,
	navigationRef,
	replaceRoute,
} from "../../navigation/service";
import { device } from "../../platform/device";
import { permissions } from "../../platform/permissions";
import type { Profile } from "../../services/account";
import { useStores } from "../../stores/context";
import { after } from "../../utility/after";
import { LOG_EVENT } from "../../utility/analytics";
import {
	ANALYTICS_EVENT,
	FIRRemoteConfigParameters as Parameter,
} from "../../utility/enums";
import { checkNotificatioPermission } from "../../utility/permissions";
import { finishBookings, registerDevice } from "../start/startSequence";

// Adds `dayjs.utc`, which `dayOf` calls; without the plugin that call would throw.
dayjs.extend(utc);

/** What asked for the sign-in, where that is one of the tabs or something that a tab takes up. */
const tabs: Record<string, string> = {
	AppointmentListV3: "AppointmentListV3",
	AppointmentListV4: "AppointmentListV3",
	AppointmentScreen: "AppointmentListV3",
	PatientRecord: "PatientRecord",
	PharmacyV2: "PharmacyV2",
	Profile: "Profile",
	isFromMap: "Dashboard",
	dashboard: "Dashboard",
};

/** A day without a time, as the analytics services take it. */
const dayOf = (day?: string) => dayjs.utc(day, "YYYY-MM-DD").toDate();

/** Turns a confirmed account into a running session, and goes back to whatever asked for it. */
export function useSignInCompletion() {
	const stores = useStores();
	const {
		authentication,
		common,
		firebaseStore,
		notification,
		pharmacy,
		socket,
	} = stores;
	const navigation = useNavigation();
	// Identifies the route this hook runs in, so that `navigateScreen` can replace exactly that
	// one.
	const { key } = useRoute();

	// A failed connection ends here, which lets callers start it without awaiting or catching.
	const connect = (uid?: string) =>
		socket.initiateSocketConnection(uid).catch(() => undefined);

	async function setUpSession() {
		notification.setFirebaseNotification();
		// A check that fails counts as no permission, and the device is then not registered here.
		if (await checkNotificatioPermission().catch(() => false))
			registerDevice(stores).catch(() => undefined);
		// Android asks for notifications at run time from version 13 on. The login flag below
		// waits for the answer, but a failing request does not stop the session.
		if (device.os === "android" && device.systemVersion >= 13)
			await permissions.request("notifications").catch(() => undefined);
		authentication.setLoggedIn(true);
		firebaseStore
			.getFIRConfigData(Parameter.PROFILE_IDENTITY)
			.catch(() => undefined);
	}

	/** Opens what asked for the sign-in. */
	async function navigateScreen() {
		const target = common.navigationScreen;
		const profile = authentication.getProfileData;
		authentication.setLoggedIn(true);
		authentication.askForCode();

		// Someone who has closed the code screen meanwhile has other screens on top, which must stay.
		const inFront = navigation.isFocused();
		// `inFront` is taken once and steers both this choice and the chronic branch below, where
		// replacing the route is only right while it is the one on show.
		const resume = inFront ? loginSuccessNavigate : navigate;
		if (!target) {
			// The keyboard goes first.
			await after(600);
			backToTabs();
		} else if (tabs[target]) {
			// For example, "AppointmentListV4" leads to the "AppointmentListV3" tab and
			// "isFromMap" to "Dashboard".
			backToTabs(tabs[target]);
		} else if (target === "kidstoweb") {
			leaveSignInRoad(2);
		} else if (target === "chronic" && !profile?.is_chronic) {
			// Only a profile already marked chronic goes on to the appointments; a missing profile
			// also ends up at the questionnaire.
			resume("ChronicQuessionarieScreen", { personalDetails: profile });
		} else if (target === "chronic") {
			const condition = {
				condition: profile?.cnd_id,
				Type: profile?.cnd_type_id,
			};
			if (inFront) replaceRoute(key, "ChronicAppointments", condition);
			else navigate("ChronicAppointments", condition);
		} else if (
			target === "CommonPatientDetails" ||
			target === "DoctorListScreen" ||
			target === "InsuranceEligibility" ||
			target === "PrescriptionOrders" ||
			target === "VaccinationDetails" ||
			target === "VaccineReport"
		) {
			resume(target);
		} else {
			// Names not handled above open only if the root navigator has such a route, which is
			// what justifies the cast. While there is no root state yet, `known` is undefined and
			// the tabs open instead.
			const known = navigationRef.getRootState()?.routeNames.includes(target);
			if (known) navigate(target as RouteName);
			else backToTabs();
		}
	}

	async function completeLogin() {
		authentication.setisReverify(false);
		common.isFromSignUp = false;
		common.showWelcomeDialog = true;
		// A login finds its user in the store, whereas `completeSignUp` takes it from the profile
		// it is handed.
		const uid = authentication.personalData?.uid;
		connect(uid);
		LOG_EVENT(
			"Login",
			{ status: true, user_id: uid },
			undefined,
			ANALYTICS_EVENT.CLEVERTAP,
		);
		LOG_EVENT("event_login_success", { uid });
		finishBookings(stores);
		// The home asks for itself. Elsewhere, what stands must not be taken for what is booked next.
		if (common.navigationScreen)
			pharmacy.getRecentOrdersList({ upcomming: true });
		await setUpSession();
		await navigateScreen();
	}

	async function completeSignUp({ personal, insurance }: Profile) {
		const { uid, fn, ln } = personal;
		common.setpersonalData({ fn, ln, img: "" });
		// Insurance data is stored only on "SUCCESS"; a success without data stores an empty
		// object.
		if (insurance?.status === "SUCCESS")
			authentication.setInsuranceData(insurance.data ?? {});

		// Both dates become midnight UTC of a calendar day. At 01:00 on 2 March in a zone three
		// hours ahead, UTC still has 1 March, but formatting the local day first keeps the
		// registration on 2 March.
		const person = {
			user_id: personal.user_id,
			name: `${fn} ${ln}`,
			gender: personal.gnd === "F" ? "Female" : "Male",
			nationality: personal.natio_name,
			date_of_birth: dayOf(personal.dob),
			registeration_date: dayOf(dayjs().format("YYYY-MM-DD")),
			yakeen: true,
		};
		LOG_EVENT("event_register_otp_Success", { uid });
		for (const event of ["Sign_Up", "New_patient"])
			LOG_EVENT(event, person, undefined, ANALYTICS_EVENT.CLEVERTAP);

		connect(uid);
		// Set before navigating, so the screens that open next already find it; `completeLogin`
		// clears the same flag.
		common.isFromSignUp = true;
		await setUpSession();
		common.showWelcomeDialog = true;
		await navigateScreen();
	}

	return { completeLogin, completeSignUp };
}
