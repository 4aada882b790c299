import { contains } from "../../utility/typedText";

/** What a search reads of an entry of a list of countries or nationalities. */
export interface CountryNames {
	name?: string;
	a_name?: string;
	/** Digits only; an entry without one is never found by its calling code. */
	dial_code?: string;
}

const LONGEST = 40;

/**
 * The one search rule of all country lists: digits look for calling codes, with
 * or without the plus sign that the fields show; Arabic letters for Arabic
 * names; anything else for English names, in capitals or not.
 */
export function searchCountries<T extends CountryNames>(
	list: T[],
	text: string,
): T[] {
	const wanted = text.trim().replace(/^\+/, "").slice(0, LONGEST);
	if (!wanted) return list;
	const field = /^\d/.test(wanted)
		? "dial_code"
		: /[\u0600-\u06ff]/.test(wanted)
			? "a_name"
			: "name";
	return list.filter((entry) => contains(entry[field], wanted));
}
