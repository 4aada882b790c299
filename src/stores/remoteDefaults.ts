/*
 * Supplies the built-in texts as one plain constant, without any logic. Each section except the
 * `clinics` switch is keyed by `en` and `ar`, so a reader picks the section first and the language
 * second. The banner address is read from `settings` once, when the module loads; a later change
 * there does not reach these objects. Line breaks inside the descriptions are part of the text.
 */
import { settings } from "../settings";

/**
 * Both language keys of `insuranceNotes` below point to this same object. An edit here changes
 * what either language shows, and writing to one of them at run time would change the other too.
 * Separate wording for a language needs an object of its own with the same three keys.
 */
const insuranceNotes = {
	vat: {
		title: "Vat benefit",
		desc: "The Identity is not recognized as Saudi citizen and the VAT value will be applicable",
	},
	insurance: {
		title: "Insurance not Linked",
		desc: "Identity information or date of birth does not match your medical field with the insurance company. Do you want to continue linking?",
	},
	insurance_eligibity: {
		title: "Insurance Eligibility",
		desc: "Your information is not recognized in Medgulf insurance records",
	},
};

/** Page texts and one switch, until the remote configuration brings newer ones. The member names are its own. */
export const remoteDefaults = {
	profileIdentities: {
		en: [
			{ id: "iqama", name: "Iqama" },
			{ id: "national_id", name: "National Id" },
		],
		ar: [
			{ id: "iqama", name: "الإقامة" },
			{ id: "national_id", name: "الهوية الوطنية" },
		],
	},
	myHealthPageData: {
		en: {
			title: "My Talvo",
			description:
				"All your health-related information is here.\n Your test results, summary of previous appointments,\n and medical reports. You can review the summaries of \n yours and your dependents.",
			banner_img_url: settings.DEFAULT_BANNER,
		},
		ar: {
			title: "ماي تالفو",
			description:
				"جميع بياناتك الصحية هنا..\n نتائج تحاليلك وملخص مواعيدك السابقة والتقارير الطبية\n بإمكانك الاطلاع والرجوع إليها متى شئت لك وللمرضى التابعين لحسابك",
			banner_img_url: settings.DEFAULT_BANNER,
		},
	},
	rateUs: {
		en: {
			featured_img: "",
			title: "Enjoying Talvo?",
			desctiption:
				"Would you like to share your review with us? This will help and motivate us alot.",
			no_button_text: "No Thanks!",
			ok_button_text: "Sure",
		},
		ar: {
			featured_img: "",
			title: "هل اعجبك تطبيق تالفو؟",
			desctiption:
				"هل ترغب في مشاركة رأيك معنا؟ رأيك سوف يكون حافزاً لنا و يساعدنا على تطوير خدماتنا",
			no_button_text: "لا ، شكراً",
			ok_button_text: "بالتأكيد",
		},
	},
	clinics: false,
	insuranceNotes: { en: insuranceNotes, ar: insuranceNotes },
	masterConfig: {
		en: {
			video_service_title: "Do You want to consult a doctor?",
			video_service_subtitle: "Choose from our top doctors available",
			dashboard_service_grid_text: "Home Services available in your area",
		},
		ar: {
			video_service_title: "هل ترغب في استشارة طبيب؟",
			video_service_subtitle: "يمكنك الإختيار من قائمة تضم أفضل الأطباء",
			dashboard_service_grid_text: "خدمات الزيارة المنزلية متوفرة في منطقتك",
		},
	},
};
