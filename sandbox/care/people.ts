import { ageOn, relativeOf } from "../accounts/people.ts";
import type { Call } from "../call.ts";
import type { Account } from "../world.ts";
import type { Visit } from "./visits.ts";

/** Whoever is no child any more goes to work. */
export function isChild({ personal, relatives = [] }: Account, rel_id: string) {
	const person = [personal, ...relatives].find(
		(one) => String(one.rel_id) === rel_id,
	);
	return ageOn(person?.dob) < 15 && person?.dob !== undefined;
}

/** The account holder, or someone of the family; a stranger shows as the number that was sent. */
export function patientOf(call: Call, account: Account, rel_id: string) {
	const { personal, relatives = [] } = account;
	const holder = String(personal.rel_id) === rel_id;
	const relative = relatives.find((one) => one.rel_id === rel_id);
	const person = holder ? personal : relative;
	const name = (first = "", last = "") => `${first} ${last}`.trim();
	return {
		rel_id,
		fn: person?.fn,
		ln: person?.ln,
		fn_ar: person?.fn_ar,
		ln_ar: person?.ln_ar,
		is_yakeen: person?.is_yakeen,
		name: person
			? call.text(
					name(person.fn, person.ln),
					name(person.fn_ar || person.fn, person.ln_ar || person.ln),
				)
			: rel_id,
		relation: holder
			? call.text("Myself", "أنا")
			: relative
				? relativeOf(call, relative).rel_name
				: "",
	};
}

/** Everyone whom a visit is for. */
export const namesOf = (call: Call, visit: Visit) =>
	(visit.people ?? [visit])
		.map(({ rel_id }) => patientOf(call, call.account, String(rel_id)).name)
		.join(call.text(", ", "، "));
