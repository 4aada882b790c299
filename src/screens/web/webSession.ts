import type { InsuranceDetails, PersonalData } from "../../services/account";
import { setToken } from "../../services/client";
import { asDeclared } from "../../services/declared";
import type { Stores } from "../../stores";
import { endSession } from "../../stores/endSession";
import { checkNotificatioPermission } from "../../utility/permissions";
import { TOAST_REF } from "../../utility/toastRef";
import { decodedToken, storeToken } from "../../utility/tokenUtil";
import { startWithSession } from "../start/startSequence";

export const LOGOUT = "LOGOUT_APP_WEB";

interface UserRecord {
	personal: PersonalData;
	insurance?: { status?: string; data?: InsuranceDetails };
}

/** The parts may come one after the other. */
interface SignIn {
	token?: string;
	personalData?: UserRecord;
}

function readMessage(message: string): unknown {
	try {
		return JSON.parse(message);
	} catch {
		return undefined;
	}
}

/**
 * While the app is one web page, the page signs people in and out by messages.
 * They are taken one after the other: a sign-out that comes during a sign-in
 * must not be lost.
 */
export function webSession(stores: Stores, tellPageToSignOut: () => void) {
	const { authentication, notification } = stores;
	let token = "";
	let user: UserRecord | undefined;
	let awaitingLogin = true;
	let timer: ReturnType<typeof setTimeout>;
	let work: Promise<unknown> = Promise.resolve();
	const next = (step: () => Promise<unknown>) => {
		work = work.then(step).catch(() => undefined);
		return work;
	};

	async function signOut() {
		token = "";
		user = undefined;
		awaitingLogin = true;
		clearTimeout(timer);
		await endSession(stores, { leaving: true, quiet: true });
	}

	async function signIn({ personal, insurance }: UserRecord) {
		const received = token;
		setToken(decodedToken(received));
		authentication.setPersonalData(personal);
		if (insurance?.status === "SUCCESS" && insurance.data)
			authentication.setInsuranceData(insurance.data);
		await storeToken(decodedToken(received));
		authentication.setLoggedIn(true);

		startWithSession(stores, checkNotificatioPermission()).then(
			(registration) => {
				if (registration === "saved") return;
				TOAST_REF.ShowToastFunction(
					"Something went wrong. Please try again.",
					2000,
				);
				next(signOut).then(tellPageToSignOut);
			},
		);
		timer = setTimeout(() => notification.setFirebaseNotification(), 2000);
		awaitingLogin = false;
		token = "";
		user = undefined;
	}

	return {
		receive(text: string) {
			const read = readMessage(text);
			const message =
				typeof read === "string"
					? read
					: asDeclared<SignIn | undefined>("session", read);
			if (!message) return;
			next(async () => {
				if (message === LOGOUT) return signOut();
				if (typeof message === "string") return;
				if (message.token) token = message.token;
				if (message.personalData?.personal?.uid) user = message.personalData;
				if (token && user && awaitingLogin) await signIn(user);
			});
		},
		end: () => clearTimeout(timer),
	};
}
