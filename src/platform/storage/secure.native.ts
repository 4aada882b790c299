import AsyncStorage from "@react-native-async-storage/async-storage";
import * as SecureStore from "expo-secure-store";

/** A message can start the app while the phone is locked, and the session must be readable then. */
const options: SecureStore.SecureStoreOptions = {
	keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

const mark = (key: string) => `${key}.kept`;

/**
 * For the session token: the device's keychain or keystore. An iPhone's
 * outlives the app, so what an earlier installation left there does not count.
 */
export const secure = {
	async get(key: string): Promise<string | null> {
		const [value, ours] = await Promise.all([
			// A key that the phone has lost opens nothing: the app goes on as for a guest.
			SecureStore.getItemAsync(key).catch(() => null),
			AsyncStorage.getItem(mark(key)),
		]);
		if (value === null || ours) return value;
		await SecureStore.deleteItemAsync(key);
		return null;
	},
	async set(key: string, value: string): Promise<void> {
		await AsyncStorage.setItem(mark(key), "true");
		await SecureStore.setItemAsync(key, value, options);
	},
	remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
