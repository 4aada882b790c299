import { Platform } from "react-native";
import { KochavaTracker } from "react-native-kochava-tracker";

const tracker = KochavaTracker.instance;

export const attribution = {
	start(ids: { android: string; ios: string }) {
		// Without an id of its own the build counts for no one, and asks for no consent.
		if (!(Platform.OS === "ios" ? ids.ios : ids.android)) return;
		if (Platform.OS === "ios") {
			tracker.enableIosAtt();
			tracker.setIosAttAuthorizationWaitTime(90);
			tracker.registerIosAppGuid(ids.ios);
		} else {
			tracker.registerAndroidAppGuid(ids.android);
		}
		tracker.start();
	},
	track: (name: string, fields: Record<string, unknown>) =>
		tracker.sendEventWithDictionary(name, fields),
};
