import { page } from "./frame.ts";

const values: [en: string, ar: string, value: string, range: string][] = [
	["Haemoglobin", "الهيموغلوبين", "13.1 g/dL", "12 – 16"],
	["Vitamin D", "فيتامين د", "18 ng/mL", "30 – 100"],
	["Iron", "الحديد", "74 µg/dL", "60 – 170"],
];

/** What a lab has found, in words that a patient understands. */
export const result = (query: URLSearchParams) => {
	const language = query.get("lang");
	const t = (en: string, ar: string) => (language === "en" ? en : ar);
	return page(
		language,
		t("Your results", "نتائجك"),
		`<main><h1>${t("Your results", "نتائجك")}</h1>
<p>${t("Your vitamin D is low. Everything else is as it should be.", "فيتامين د لديك منخفض، وبقية النتائج ضمن الطبيعي.")}</p>
${values
	.map(
		([en, ar, value, range]) =>
			`<p style="padding:14px;border-radius:12px;background:#f1f9ff"><b style="color:#02204b">${t(en, ar)}</b><br><bdi dir="ltr">${value}</bdi><br><small>${t("Normal", "الطبيعي")}: <bdi dir="ltr">${range}</bdi></small></p>`,
	)
	.join("")}</main>
<button onclick='bridge({ action: "home" })'>${t("Done", "تم")}</button>`,
	);
};
