import { type Medicine, medicines } from "./medicines.ts";
import type { Words } from "./providers.ts";

/** What a doctor on video finds, and what helps against it. */
interface Finding {
	words: Words;
	lines: { medicine: Medicine; quantity: number }[];
}

const [paracetamol, antibiotic, vitaminD, , , , spray, stomach] = medicines;
const one = (medicine: Medicine) => ({ medicine, quantity: 1 });

export const headache: Finding = {
	words: [
		"Tension headache. No further tests are needed.",
		"صداع توتري لا يستدعي فحوصات إضافية.",
	],
	lines: [one(paracetamol), one(stomach)],
};

const infection: Finding = {
	words: [
		"An infection that needs an antibiotic. Call us again if there is still a fever after two days.",
		"التهاب يحتاج إلى مضاد حيوي. تواصلوا معنا مجدداً إذا استمرت الحرارة بعد يومين.",
	],
	lines: [one(antibiotic), one(spray)],
};

const nothingSerious: Finding = {
	words: [
		"Nothing serious. Rest, and call us again if it is not better in three days.",
		"لا يوجد ما يدعو للقلق، والراحة كافية. تواصلوا معنا مجدداً إذا لم تتحسن الحالة خلال ثلاثة أيام.",
	],
	lines: [one(paracetamol), one(vitaminD)],
};

/** It has to fit whoever was seen, and what they came with. */
export const findingOf = (reason: string, isChild: boolean) =>
	isChild
		? infection
		: /headache|صداع/i.test(reason)
			? headache
			: nothingSerious;
