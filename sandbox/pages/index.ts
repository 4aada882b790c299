/*
 * Collects the operator's web pages in one table, from a page's name to the function that writes
 * its HTML out of the query and the sandbox's world. The welcome page and the plain text pages are
 * built here, the others come from their own modules, and the shared `page` frame gives those
 * built here their style and the `bridge` function. One page can stand under two names, as the
 * reminder does.
 */
import { logo } from "../../src/components/icons/logo.ts";
import type { World } from "../world.ts";
import { wholeApp } from "./app.ts";
import { bridge } from "./bridge.ts";
import { asset, page } from "./frame.ts";
import { booking, notice, payment, paymentEnd } from "./payment.ts";
import { reminder } from "./reminder.ts";
import { result } from "./result.ts";
import { shop } from "./shop.ts";

type Page = (query: URLSearchParams, world: World) => string;

const { viewBox, svg } = logo.talvoIcon;
/**
 * The logo is put together once on loading, whereas `family` is a function, so its image file is
 * read only when the page is asked for.
 */
const mark = `<svg viewBox="${viewBox}" width="72" aria-hidden="true">${svg}</svg>`;
const family = () =>
	`<img src="${asset("images/getstarted_backgroundImg.png", "image/png")}" alt="" style="display:block;width:100%;max-width:340px;margin:auto">`;

const onboarding: Page = (query) => {
	const language = query.get("lang");
	const arabic = language !== "en";
	const t = (en: string, ar: string) => (arabic ? ar : en);
	// The second button offers the other language: an Arabic page shows "English" and sends "en",
	// an English one the reverse. The `onclick` attributes use single quotes because the script
	// inside them holds double ones.
	return page(
		language,
		"Talvo",
		`${mark}<main>${family()}
<h1>${t("Care, wherever you are", "رعايتك الصحية أينما كنت")}</h1>
<p>${t("See a doctor on video, or have one come to your home.", "استشر طبيباً عبر الفيديو، أو اطلب زيارته في منزلك.")}</p>
<p>${t("Lab tests, medicines and records for the whole family, in one place.", "التحاليل والأدوية والملفات الطبية لكل العائلة في مكان واحد.")}</p>
</main>
<button onclick='bridge({ type: "skip" })'>${t("Start", "ابدأ")}</button>
<button class="quiet" onclick='bridge({ type: "lang", payload: { lang: "${arabic ? "en" : "ar"}" } })'>${t("العربية", "English")}</button>`,
	);
};

/**
 * Takes the two titles and returns the page function, so that the table can define such a page in
 * one line.
 */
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
	terms: legal("Terms", "الشروط"),
	review: legal("Rate Talvo", "قيّم تالفو"),
	"deletion-terms": legal("Terms of account deletion", "شروط حذف الحساب"),
	payment,
	"payment-end": paymentEnd,
	booking,
	doctor: notice("Doctor’s page", "صفحة الطبيب"),
	notification: notice("Notifications", "الإشعارات"),
	order: notice("Your order", "طلبك"),
	/** Where a payment ends that a web page has handed over. */
	home: notice("Back to Talvo", "العودة إلى تالفو"),
	app: wholeApp,
	bridge,
	offer: notice("This week’s offer", "عرض الأسبوع"),
	lab: notice("Lab tests at home", "التحاليل في المنزل"),
	pharmacy: shop,
	result,
	reminder,
	"medicine-reminder": reminder,
	store: notice("Talvo in the app store", "تالفو في متجر التطبيقات"),
};
