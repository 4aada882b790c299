import { I18nManager } from "react-native";
import { restart } from "../restart";
import { storage } from "../storage";

/** Fixed when the app starts: a change of language takes effect after a restart. */
export const isRTL = I18nManager.getConstants().isRTL;

/** The text aligns with its line start; the phone's toolkit mirrors "left" by itself. */
export const textStart = "left" as const;
export const textEnd = "right" as const;

/** The same for what is typed: in text fields the toolkit mirrors nothing. */
export const fieldStart = isRTL ? "right" : "left";

export function setDirection(rtl: boolean) {
	I18nManager.allowRTL(rtl);
	I18nManager.forceRTL(rtl);
}

const TURNED = "direction.turned";

/**
 * The phone's start code begins in Arabic and with the chosen language's
 * direction. Where the two still differ, the app turns before anything is
 * drawn. Answers whether it is about to start again.
 */
export async function settleDirection(): Promise<boolean> {
	const rtl = (await storage.get("lang")) !== "en";
	if (rtl === isRTL) return false;
	// A phone that will not turn must not start over for ever.
	if (await storage.get(TURNED)) {
		await storage.remove(TURNED);
		return false;
	}
	await storage.set(TURNED, "true");
	setDirection(rtl);
	await restart();
	return true;
}
