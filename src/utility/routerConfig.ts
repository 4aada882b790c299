export interface Bilingual {
	en?: string;
	ar?: string;
}

/** Hubs of the operator's servers: absolute addresses without a trailing "/". */
export type Hub =
	| "patientHub"
	| "authHub"
	| "userHub"
	| "tmsHub"
	| "apsHub"
	| "nvsHub"
	| "ptsHub"
	| "hvdHub"
	| "kvsHub"
	| "lvsHub"
	| "itcHub"
	| "bdpHub"
	| "ehsHub"
	| "fdHub"
	| "caregiverHub"
	| "wellnessHub"
	| "notiHub"
	| "communicationHub"
	| "operationHub"
	| "pharmacyHub"
	| "pharmacyV2"
	| "pharmacyDispense"
	| "uploadUrl"
	| "socket";

/** The configuration document that the app reads at every start. */
export interface RouterConfig extends Partial<Record<Hub, string>> {
	dcHub?: string;
	DC_KEY?: string;
	/** Already carries a query. */
	webviewUrl?: string;
	webviewEnabled?: boolean;
	onboardingPage?: string;
	pharmacyWebURI?: string;
	pharmacyTab?: boolean;
	/** Ends so that "lang=ar" can follow directly. */
	aboutus?: string;
	privacy?: string;
	terms?: string;
	/** Already carries a query. */
	delete_terms?: string;
	whatsapp?: string;
	mail?: string;
	twitter?: string;
	linkedin?: string;
	instagram?: string;
	facebook?: string;
	youtube?: string;
	usrCall?: boolean;
	defaultBg?: boolean;
	PERMISSION_PROMPT?: boolean;
	REVIEW_LINK_ANDROID?: string;
	REVIEW_LINK_IOS?: string;
	NATIONAL_DAY?: boolean;
	tabMenu?: Partial<
		Record<
			"home" | "appointment" | "medical_file" | "pharmacy" | "more" | "profile",
			Bilingual
		>
	>;
}
