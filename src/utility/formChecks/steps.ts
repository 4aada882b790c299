import { getString } from "../language";
import { patterns } from "../patterns";
import { validatePhoneNumber } from "../phoneNumber";
import { fits, isEmpty, isOdd, messageOnly, type Step } from "./check";

/** Steps that several forms share. */

const missing = {
	first: ["fN_letterCount_validation"],
	middle: [
		"mN_letterCount_validation",
		"Middle Name must contain atleast 1 chars",
	],
	last: ["lN_letterCount_validation"],
} as const;

export const personName = <Key extends string>(
	key: Key,
	which: keyof typeof missing,
	name: unknown,
): Step<Key>[] => [
	[key, isEmpty(name), ...missing[which]],
	[key, isOdd(name, patterns.name), "please_enter_valid_Pname"],
];

/** A name of any length, in forms that show the message alone. */
export const plainName = <Key extends string>(
	key: Key,
	name: unknown,
	emptyMessage: string,
	fallback?: string,
): Step<Key>[] => [
	[key, isEmpty(name), emptyMessage, fallback, messageOnly],
	[
		key,
		isOdd(name, patterns.letters),
		"please_remove_alPhaNum",
		"Please remove alphanumeric characters",
		messageOnly,
	],
];

/** Asked for once the kind of document has been chosen. */
export const documentNumber = <Key extends string>(
	key: Key,
	kind: unknown,
	number: unknown,
): Step<Key> => [
	key,
	!isEmpty(kind) && !fits(number, patterns.identity),
	"please_select_number",
	undefined,
	messageOnly,
];

export const isNobodys = (callingCode: unknown, number: unknown) =>
	!validatePhoneNumber(callingCode as string, number as string);

/** What is wrong with a number that must be given, if anything; for fields outside a whole form. */
export function phoneFault(
	callingCode: unknown,
	number: unknown,
): string | undefined {
	if (isEmpty(number))
		return getString("please_enter_ph_num") || "Please enter phone number";
	return isNobodys(callingCode, number) ? getString("invalidPh") : undefined;
}
