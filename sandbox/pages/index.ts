import { page } from "./frame.ts";
import { booking, notice, payment, paymentEnd } from "./payment.ts";

type Page = (query: URLSearchParams) => string;

const mark = `<svg viewBox="0 0 64 62" width="96" aria-hidden="true"><defs><linearGradient id="m" x1="0" y1="1" x2="1" y2="0"><stop stop-color="#4FE765"/><stop offset="1" stop-color="#26A9E0"/></linearGradient></defs><path fill="url(#m)" d="M32 59C11 44 4 31 4 20 4 10 11.5 3 20 3c5.5 0 9.5 2.5 12 7 2.5-4.5 6.5-7 12-7 8.5 0 16 7 16 17 0 11-7 24-28 39z"/></svg>`;

const onboarding: Page = (query) => {
	const language = query.get("lang");
	const arabic = language !== "en";
	const t = (en: string, ar: string) => (arabic ? ar : en);
	return page(
		language,
		"Talvo",
		`<main>${mark}
<h1>${t("Care, wherever you are", "رعايتك الصحية أينما كنت")}</h1>
<p>${t("See a doctor on video, or have one come to your home.", "استشر طبيباً عبر الفيديو، أو اطلب زيارته في منزلك.")}</p>
<p>${t("Lab tests, medicines and records for the whole family, in one place.", "التحاليل والأدوية والملفات الطبية لكل العائلة في مكان واحد.")}</p>
</main>
<button onclick='bridge({ type: "skip" })'>${t("Start", "ابدأ")}</button>
<button class="quiet" onclick='bridge({ type: "lang", payload: { lang: "${arabic ? "en" : "ar"}" } })'>${t("العربية", "English")}</button>`,
	);
};

const legal =
	(en: string, ar: string): Page =>
	(query) => {
		const title = query.get("lang") === "en" ? en : ar;
		const text =
			query.get("lang") === "en"
				? "This text stands in for the operator’s own."
				: "هذا النص بديل عن نص المشغل.";
		return page(
			query.get("lang"),
			title,
			`<main><h1>${title}</h1><p>${text}</p></main>`,
		);
	};

/** The operator's web pages, by their name under `/pages/`. */
export const pages: Record<string, Page> = {
	onboarding,
	about: legal("About Talvo", "عن تالفو"),
	privacy: legal("Privacy policy", "سياسة الخصوصية"),
	terms: legal("Terms and conditions", "الشروط والأحكام"),
	"deletion-terms": legal("Terms of account deletion", "شروط حذف الحساب"),
	payment,
	"payment-end": paymentEnd,
	booking,
	doctor: notice("Doctor’s page", "صفحة الطبيب"),
	notification: notice("Notifications", "الإشعارات"),
	order: notice("Your order", "طلبك"),
};
