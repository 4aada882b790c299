import type { HostInstance } from "react-native";

/** A browser says by itself what appears in a live region. */
export function announce(_text: string) {}

/** The keyboard, and whoever listens, go on inside what has opened; its heading is its name. */
export function readFrom(opened: HostInstance | null, heading?: HostInstance) {
	const dialog = opened as unknown as HTMLElement | null;
	const name = (heading as unknown as HTMLElement | undefined)?.textContent;
	if (!dialog) return;
	if (name) dialog.setAttribute("aria-label", name);
	dialog.style.outline = "none";
	if (!dialog.contains(document.activeElement))
		dialog.focus({ preventScroll: true });
}

/** The browser knows by itself. */
export const pressWatch = {};

export function placeNow(): HostInstance | undefined {
	const place = document.activeElement;
	return place && place !== document.body
		? (place as unknown as HostInstance)
		: undefined;
}

/** Unless something else has the focus already. */
export function returnTo(place?: HostInstance) {
	if (!placeNow())
		(place as unknown as HTMLElement)?.focus({ preventScroll: true });
}
