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

/** The account holder, or someone of the family. */
export function patientOf(call: Call, account: Account, rel_id: string) {
	const family =
		(account as Account & { relatives?: Person[] }).relatives ?? [];
	const person: Person =
		family.find((relative) => String(relative.rel_id) === rel_id) ??
		account.personal;
	const holder = person === account.personal;
	return {
		rel_id,
		fn: person.fn,
		ln: person.ln,
		name: call.text(
			`${person.fn} ${person.ln}`,
			`${person.fn_ar || person.fn} ${person.ln_ar || person.ln}`,
		),
		relation: holder ? call.text("Myself", "أنا") : (person.rel_name ?? ""),
	};
}
