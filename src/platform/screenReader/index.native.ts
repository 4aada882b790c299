import { AccessibilityInfo, type HostInstance, Platform } from "react-native";

/** Says what has just appeared. Android does so by itself, for texts that are live regions. */
export function announce(text: string) {
	if (Platform.OS === "ios")
		// After the name of the button just pressed, which would cut it off.
		AccessibilityInfo.announceForAccessibilityWithOptions(text, {
			queue: true,
		});
}

/** Goes on reading from the heading of what has opened, or from its start if it has none. */
export function readFrom(opened: HostInstance | null, heading?: HostInstance) {
	const start = heading ?? opened;
	if (start) AccessibilityInfo.sendAccessibilityEvent(start, "focus");
}

let pressed: HostInstance | undefined;

/**
 * For the root view. No phone tells where its screen reader is, but it was at the
 * control pressed last. TalkBack clicks on that; VoiceOver touches whatever lies in
 * its middle, which is no place to return to, so there the phone finds its own.
 */
export const pressWatch: object = {
	onClickCapture: ({ target }: { target: HostInstance }) => {
		pressed = target;
	},
};

export const placeNow = () => pressed;

export function returnTo(place?: HostInstance) {
	if (place) AccessibilityInfo.sendAccessibilityEvent(place, "focus");
}
