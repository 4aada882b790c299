/** Set from the stored language while the page loads (public/index.html). */
export const isRTL = document.documentElement.dir !== "ltr";

export const textStart = (isRTL ? "right" : "left") as "left" | "right";
export const textEnd = (isRTL ? "left" : "right") as "left" | "right";

/** For text fields, which phones align otherwise. */
export const fieldStart = textStart;

/** The page reads the stored language when it next loads. */
export function setDirection(_rtl: boolean) {}

export async function settleDirection(): Promise<boolean> {
	return false;
}
