import { isRTL } from "../../platform/direction";
import type { ChatPartner } from "../../services/chat";

/** "Dr. Layla", in the app's language. */
export function partnerName({ title, name = "" }: ChatPartner): string {
	const shown = typeof title === "object" ? title[isRTL ? "ar" : "en"] : title;
	return shown ? `${shown} ${name}` : name;
}
