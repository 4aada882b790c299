import parsePhoneNumber from "libphonenumber-js/max";

/** Whether the digits are someone's number under a calling code; several countries may share one. */
export function validatePhoneNumber(
	callingCode?: string | number,
	number?: string | number,
): boolean {
	const digits = String(number ?? "");
	const defaultCallingCode = String(callingCode ?? "").replace(/^\+/, "");
	if (!/^\d+$/.test(digits) || !/^\d{1,3}$/.test(defaultCallingCode))
		return false;
	try {
		return parsePhoneNumber(digits, { defaultCallingCode })?.isValid() ?? false;
	} catch {
		return false;
	}
}
