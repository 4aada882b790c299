import { page } from "./frame.ts";

const medicines: [en: string, ar: string, at: string, arabicAt: string][] = [
	["Vitamin D, 1 capsule", "فيتامين د، كبسولة", "8:00 AM", "8:00 صباحاً"],
	["Iron, 1 tablet", "الحديد، قرص", "9:00 PM", "9:00 مساءً"],
];

/** When which medicine is to be taken. */
export const reminder = (query: URLSearchParams) => {
	const language = query.get("lang");
	const t = (en: string, ar: string) => (language === "en" ? en : ar);
	return page(
		language,
		t("Your medicines", "أدويتك"),
		`<main><h1>${t("Your medicines", "أدويتك")}</h1>
<p>${t("We remind you when it is time.", "نذكّرك عندما يحين الوقت.")}</p>
${medicines
	.map(
		([en, ar, at, arabicAt]) =>
			`<p style="padding:14px;border-radius:12px;background:#f1f9ff"><b style="color:#02204b">${t(en, ar)}</b><br>${t(at, arabicAt)}</p>`,
	)
	.join("")}</main>
<button onclick='bridge({ type: "home", action: "home" })'>${t("Done", "تم")}</button>`,
	);
};
