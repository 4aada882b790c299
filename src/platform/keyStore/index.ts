import { NativeModules } from "react-native";

/**
 * Tells the language to native code that a build may add. The app's own start
 * code needs none of it: the toolkit keeps the direction.
 */
export const AppLocalStorage = {
	saveKey(key: string, value: string) {
		NativeModules.AppLocalStorage?.saveKey(key, value);
	},
};
