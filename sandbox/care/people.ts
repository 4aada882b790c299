import type { Call } from "../call.ts";
import type { Account } from "../world.ts";

interface Person {
	rel_id?: string;
	fn?: string;
	ln?: string;
	fn_ar?: string;
	ln_ar?: string;
	rel_name?: string;
}

/** The account holder, or someone of the family; a stranger shows as the number that was sent. */
export function patientOf(call: Call, account: Account, rel_id: string) {
	const { personal, relatives = [] } = account as Account & {
		relatives?: Person[];
	};
	const holder = String(personal.rel_id) === rel_id;
	const person: Person | undefined = holder
		? personal
		: relatives.find((relative) => String(relative.rel_id) === rel_id);
	const name = (first = "", last = "") => `${first} ${last}`.trim();
	return {
		rel_id,
		fn: person?.fn,
		ln: person?.ln,
		name: person
			? call.text(
					name(person.fn, person.ln),
					name(person.fn_ar || person.fn, person.ln_ar || person.ln),
				)
			: rel_id,
		relation: holder ? call.text("Myself", "أنا") : (person?.rel_name ?? ""),
	};
}
