import * as SecureStore from "expo-secure-store";

/** For the session token: the device's keychain or keystore. */
export const secure = {
	get: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
	set: (key: string, value: string): Promise<void> =>
		SecureStore.setItemAsync(key, value),
	remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
