import { device } from "../../platform/device";
import { isRTL } from "../../platform/direction";
import { push } from "../../platform/push";
import { storage } from "../../platform/storage";
import type { Stores } from "../../stores";
import { retirePushToken } from "../../stores/authentication/pushToken";
import { confirmInterrupted } from "../../stores/confirmBooking";
import { endSession } from "../../stores/endSession";
import { UNANSWERED } from "../../stores/forms";
import { takeGuestCart } from "../../stores/guestCart";
import { webEngageInit } from "../../utility/analytics";
import { EndPoint, TabMenu } from "../../utility/constants";
import { FIRRemoteConfigParameters as Parameter } from "../../utility/enums";
import { getString } from "../../utility/language";
import { checkNotificatioPermission } from "../../utility/permissions";
import { TOAST_REF } from "../../utility/toastRef";

/** Where the start ends: with everything loaded, or early. */
export type StartResult = "ready" | "expired" | "failed";

type Registration = "saved" | "refused" | "unanswered";

/** The marketing service and the operator learn where to send push messages. */
export async function registerDevice({
	authentication,
	common,
}: Stores): Promise<Registration> {
	await retirePushToken();
	const fcmToken = await push.token();
	const { uid, fn, ln, email, dob, gnd, blood_type, natio_name } =
		authentication.personalData ?? {};
	webEngageInit({
		uid,
		firstName: fn,
		lastName: ln,
		dob,
		gender: gnd,
		bloodGroup: blood_type,
		nationality: natio_name,
		fcmToken,
		...(email ? { email } : {}),
	});
	const saved = await common.updateFCMToken({
		app_type: "app",
		did: await device.uniqueId(),
		fcmt: fcmToken,
	});
	const answer = saved.response as { status?: number } | undefined;
	if (!saved.error || answer?.status === 1000) return "saved";
	return answer ? "refused" : "unanswered";
}

/**
 * What begins with every session: the live connection and the registration for
 * push messages. Neither may keep anyone waiting; answers how the latter went.
 */
export async function startWithSession(
	stores: Stores,
	mayNotify: Promise<boolean>,
): Promise<Registration> {
	await stores.socket
		.initiateSocketConnection(stores.authentication.personalData?.uid)
		.catch(() => undefined);
	if (!(await mayNotify)) return "saved";
	return registerDevice(stores).catch(() => "unanswered" as const);
}

/** "F", the translated word, or either language's: everything else counts as male. */
function normalGender(gender = ""): "F" | "M" {
	const words = ["F", "Female", "أنثى", getString("female")].filter(Boolean);
	return words.includes(gender) ? "F" : "M";
}

/** A signed-in person gets a fresh token, their profile, and the live services. */
async function resumeSession(
	stores: Stores,
	mayNotify: Promise<boolean>,
): Promise<StartResult> {
	const { authentication } = stores;
	const renewed = await authentication.getRefreshToken();
	if (renewed.error) {
		if (authentication.sessionExpired) return "expired";
		// What was kept for its owner goes with a token that was refused.
		const { status } = renewed.response as { status?: number };
		if (status !== UNANSWERED) await endSession(stores, { quiet: true });
		return "failed";
	}
	if ((await authentication.getProfile()).error)
		return authentication.sessionExpired ? "expired" : "failed";

	authentication.setLoggedIn(true);
	authentication.setProfileLabel(TabMenu.profile?.[isRTL ? "ar" : "en"] ?? "");
	const personal = authentication.personalData;
	if (personal?.gnd) personal.gnd = normalGender(personal.gnd);

	startWithSession(stores, mayNotify).then((registration) => {
		if (registration === "refused")
			TOAST_REF.ShowToastFunction("Error in saving token", 2000);
	});
	finishBookings(stores);
	return "ready";
}

/** What was paid for, and never confirmed, is told as booked. */
export function finishBookings(stores: Stores) {
	confirmInterrupted(stores)
		.then((confirmed) => {
			if (confirmed?.pay_notes)
				TOAST_REF.ShowToastFunction(confirmed.pay_notes, 4000, "bottom", true);
		})
		.catch(() => undefined);
}

/** Brings the app into a usable state. */
export async function start(stores: Stores): Promise<StartResult> {
	const { authentication, common, firebaseStore, talvo } = stores;
	const mayNotify = checkNotificatioPermission().catch(() => false);

	const toPayment = (await storage.get("goto")) === "Payment";
	common.reLoaderFromPayment = toPayment;
	common.isPayment = toPayment;
	takeGuestCart().catch(() => undefined);
	retirePushToken();

	await talvo.setup();
	if ((await authentication.getMasterData()).error) return "failed";

	talvo.locationSetup(authentication.geocodeProvider).catch(() => undefined);
	for (const parameter of [
		Parameter.MY_TALVO_PAGE_DATA,
		Parameter.PROFILE_IDENTITY,
		Parameter.CLINICS,
		Parameter.INSURANCE_NOTES,
		Parameter.MASTER_CONFIG,
	]) {
		firebaseStore.getFIRConfigData(parameter).catch(() => undefined);
	}

	if (EndPoint.webviewEnabled || !(await authentication.validateToken))
		return "ready";
	return resumeSession(stores, mayNotify);
}
