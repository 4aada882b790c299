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
