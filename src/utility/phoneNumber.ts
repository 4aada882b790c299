import parsePhoneNumber from "libphonenumber-js/max";
import { plainDigits } from "./digits";

function read(callingCode?: string | number, number?: string | number) {
	const digits = String(number ?? "");
	const defaultCallingCode = String(callingCode ?? "").replace(/^\+/, "");
	if (!/^\d+$/.test(digits) || !/^\d{1,3}$/.test(defaultCallingCode))
		return undefined;
	try {
		return parsePhoneNumber(digits, { defaultCallingCode });
	} catch {
		return undefined;
	}
}

/** A number as a field keeps it: pasted, or suggested by a phone, it is +966 50 …, 00966 50 … or 050-…. */
export const typedNumber = (text: string) =>
	plainDigits(text).replace(/\D/g, "").replace(/^00/, "");

/** Whether the digits are someone's number under a calling code; several countries may share one. */
export const validatePhoneNumber = (
	callingCode?: string | number,
	number?: string | number,
): boolean => read(callingCode, number)?.isValid() ?? false;

/** As the servers know it: without the zero or the calling code that people write in front. */
export const nationalNumber = (callingCode: string, number: string): string =>
	read(callingCode, number)?.nationalNumber ?? number;
