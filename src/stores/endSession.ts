import { device } from "../platform/device";
import { after } from "../utility/after";
import { webEngageUserLogOut } from "../utility/analytics";
import type { Stores } from ".";
import { forgetUnconfirmedOf } from "./confirmBooking";

export interface SessionEnd {
	/** Someone leaves on purpose: no campaign may reach them here. */
	leaving?: boolean;
	/** The operator knows already. */
	quiet?: boolean;
}

let ending: Promise<void> | undefined;

/**
 * The one way out of an account, whatever the reason. Afterwards nobody is
 * signed in on this device; where to go then is the caller's to say. A second
 * call joins the one that runs: coming late it would end the next session.
 */
export function endSession(stores: Stores, how: SessionEnd = {}) {
	ending ??= end(stores, how).finally(() => {
		ending = undefined;
	});
	return ending;
}

async function end(stores: Stores, { leaving, quiet }: SessionEnd) {
	const {
		authentication,
		bookings,
		patients,
		socket,
		talvo,
		videoConsultation,
	} = stores;
	bookings.setAppointmentListStatus(true);
	patients.setRefreshPatientStatus(true);
	await patients.resetPatientList();

	if (leaving) {
		webEngageUserLogOut();
		talvo.forgetPlaces();
		await forgetUnconfirmedOf(authentication.personalData?.uid).catch(
			() => undefined,
		);
		// Whoever holds the phone next is neither heard nor seen.
		videoConsultation.giveUp();
		videoConsultation.endCall();
	}
	if (quiet) await authentication.clearLogout();
	else {
		const did = await Promise.race([device.uniqueId(), after(2000, "")]).catch(
			() => "",
		);
		await authentication.logout({ did, type: "app" });
	}
	// Their calls would ring for whoever holds the phone next.
	socket.socket?.disconnect();
	// One may ring already.
	videoConsultation.resetCallState();

	// The sign-out itself may have been answered as coming from an ended session.
	authentication.resetSession();
	authentication.setLoggedIn(false);
	authentication.clearProfileImage();
	authentication.setPersonalData(undefined);
}
