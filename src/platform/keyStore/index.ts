import { NativeModules } from "react-native";

/** The native part's own store, which its start code can read before any script runs. */
export const AppLocalStorage = {
	saveKey(key: string, value: string) {
		NativeModules.AppLocalStorage?.saveKey(key, value);
	},
};
