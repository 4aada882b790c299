import type { Hub, RouterConfig } from "../src/utility/routerConfig";

const hubs: Hub[] = [
	"patientHub",
	"authHub",
	"userHub",
	"tmsHub",
	"apsHub",
	"nvsHub",
	"ptsHub",
	"hvdHub",
	"kvsHub",
	"lvsHub",
	"itcHub",
	"bdpHub",
	"ehsHub",
	"fdHub",
	"caregiverHub",
	"wellnessHub",
	"notiHub",
	"communicationHub",
	"operationHub",
	"pharmacyHub",
	"pharmacyV2",
	"pharmacyDispense",
	"uploadUrl",
];

/** The document that the app reads at every start. Each hub has a path of its own; the socket cannot. */
export function routerConfiguration(origin: string): RouterConfig {
	return {
		...Object.fromEntries(hubs.map((hub) => [hub, `${origin}/${hub}`])),
		socket: origin,
		dcHub: `${origin}/dcHub`,
		DC_KEY: "sandbox-components",
		webviewUrl: `${origin}/pages/app?v=2`,
		webviewEnabled: false,
		onboardingPage: `${origin}/pages/onboarding`,
		pharmacyWebURI: `${origin}/pages/pharmacy`,
		pharmacyTab: true,
		aboutus: `${origin}/pages/about?`,
		privacy: `${origin}/pages/privacy`,
		terms: `${origin}/pages/terms`,
		delete_terms: `${origin}/pages/deletion-terms?v=1`,
		whatsapp: "966500000000",
		mail: "care@talvo.example",
		usrCall: true,
		defaultBg: false,
		PERMISSION_PROMPT: false,
		REVIEW_LINK_ANDROID: `${origin}/pages/review`,
		REVIEW_LINK_IOS: `${origin}/pages/review`,
		NATIONAL_DAY: false,
		tabMenu: {
			home: { en: "Home", ar: "الرئيسية" },
			appointment: { en: "Appointments", ar: "المواعيد" },
			medical_file: { en: "Medical file", ar: "الملف الطبي" },
			pharmacy: { en: "Pharmacy", ar: "الصيدلية" },
			more: { en: "More", ar: "المزيد" },
			profile: { en: "My Profile", ar: "الملف الشخصي" },
		},
	};
}

/** Remote configuration: every value is a JSON text; one that is not here reads as the empty text. */
export const remoteConfiguration: Record<string, string> = {
	clinics: "true",
};
