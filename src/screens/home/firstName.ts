import { isRTL } from "../../platform/direction";
import type { PersonalData } from "../../services/account";

/** How the home greets someone. Only a name that was verified is known in Arabic letters. */
export function firstName({ fn = "", fn_ar, is_yakeen }: PersonalData): string {
	const name = (isRTL && is_yakeen && fn_ar) || fn;
	return name.length > 15 ? `${name.slice(0, 15)}...` : name;
}
