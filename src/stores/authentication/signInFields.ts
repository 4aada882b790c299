import type { PersonalData } from "../../services/account";
import type { CaptchaAnswer, VerifiedIdentity } from "../../services/signIn";

/** What a sign-in or a registration has gathered so far; the number comes first. */
export type AuthDetails = PersonalData & VerifiedIdentity & CaptchaAnswer;

/** What someone new types about themselves. */
export const emptyRegistration = (number = "") => ({
	/** Whose it is: calling code and phone number. */
	number,
	/** Two letters. */
	country: "SA",
	identity: "",
	/** "DD/MM/YYYY" */
	dob: "",
	gender: "" as "M" | "F" | "",
	fn: "",
	sn: "",
	ln: "",
	email: "",
});

/** What the sign-in and registration screens keep between their steps. */
export const signInFields = () => ({
	authDetails: {} as AuthDetails,

	/** Whoever comes back with the same number finds it again; gone with the sign-in. */
	registrationDraft: emptyRegistration(),

	// What the shared code screen confirms.
	isFromLogin: false,
	IsFromYakeenNewUser: false,
	isFromNewRegisterUser: false,
	isForupdateNumber: false,

	/** Whose password is being reset. */
	uid: undefined as string | undefined,
	/** The home screen shows its guide once to someone who has just registered. */
	newregisterUser: false,
	/** A captcha has been solved: the screen that asked for it opens its code sheet again. */
	isReverify: false,
	/** A new code is on its way: the code screen counts down anew. */
	resetTimer: false,

	get getautheData(): AuthDetails {
		return this.authDetails;
	},
	get getisReverify(): boolean {
		return this.isReverify;
	},
	get getResetTimer(): boolean {
		return this.resetTimer;
	},
	setAuthDetails(details: AuthDetails) {
		this.authDetails = details;
	},
	/** The code screen stays in a road that was left open: each new one says what its code is for. None is for leaving another's account. */
	askForCode(
		reason?:
			| "isFromLogin"
			| "IsFromYakeenNewUser"
			| "isFromNewRegisterUser"
			| "isForupdateNumber",
	) {
		this.isFromLogin = false;
		this.IsFromYakeenNewUser = false;
		this.isFromNewRegisterUser = false;
		this.isForupdateNumber = false;
		if (reason) this[reason] = true;
	},
	setisReverify(solved: boolean) {
		this.isReverify = solved;
	},
	setResetTimer(reset: boolean) {
		this.resetTimer = reset;
	},
});
