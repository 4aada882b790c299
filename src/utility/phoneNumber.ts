import parsePhoneNumber from "libphonenumber-js/max";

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

/** Whether the digits are someone's number under a calling code; several countries may share one. */
export const validatePhoneNumber = (
	callingCode?: string | number,
	number?: string | number,
): boolean => read(callingCode, number)?.isValid() ?? false;

/** As the servers know it: without the zero or the calling code that people write in front. */
export const nationalNumber = (callingCode: string, number: string): string =>
	read(callingCode, number)?.nationalNumber ?? number;
