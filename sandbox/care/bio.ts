/*
 * Writes the sections of a doctor's page in the language of the call. Everything comes from the
 * provider's record, and school and licence number are computed from the id, so the same doctor
 * reads the same on every request without anything being stored.
 */
import type { ProviderPerson } from "../../src/services/search";
import type { Call } from "../call.ts";
import type { Provider, Words } from "./providers.ts";

/**
 * The position decides who studied where, so adding or reordering entries moves doctors to other
 * schools.
 */
const schools: Words[] = [
	["College of Medicine, Riyadh", "كلية الطب، الرياض"],
	["College of Medicine, Jeddah", "كلية الطب، جدة"],
	["College of Medicine, Dammam", "كلية الطب، الدمام"],
];

/** What a doctor's page tells of them, section by section. */
export function bioOf(
	call: Call,
	{ id, name, title, facility, languages, years }: Provider,
): ProviderPerson["c2"] {
	// Takes one pair, so it can be handed straight to map below.
	const text = (words: Words) => call.text(...words);
	// The id must be numeric: 7 % 3 is 1, which gives Jeddah.
	const school = schools[Number(id) % schools.length];
	return [
		{
			label: call.text("About", "نبذة"),
			content: [
				call.text(
					`${name[0]} works at ${facility.name[0]} and has cared for patients for ${years} years. Consultations take the time they need: first your questions, then a plan that you can follow at home.`,
					`خبرة ${years} ${years > 10 ? "سنة" : "سنوات"} في رعاية المرضى، والعمل حالياً في ${facility.name[1]}. تبدأ الاستشارة بالإجابة عن أسئلتك، ثم خطة علاج واضحة يمكنك اتباعها في المنزل.`,
				),
			],
		},
		{
			label: call.text("Education", "المؤهلات"),
			content: [
				call.text(
					`Bachelor of Medicine and Surgery, ${school[0]}`,
					`بكالوريوس الطب والجراحة، ${school[1]}`,
				),
				call.text(`Saudi Board: ${title[0]}`, `البورد السعودي: ${title[1]}`),
			],
		},
		{
			label: call.text("Languages", "اللغات"),
			imageType: "spokenLanguage",
			content: [languages.map(text).join(call.text(", ", "، "))],
		},
		{
			label: call.text("Medical licence number", "رقم الترخيص الطبي"),
			content: [`10-R-${Number(id) * 37}`],
		},
	];
}
