import AsyncStorage from "@react-native-async-storage/async-storage";

export { secure } from "./secure";

/** The device's key-value store. A key that was never written reads as null. */
export const storage = {
	get: (key: string) => AsyncStorage.getItem(key),
	set: (key: string, value: string) => AsyncStorage.setItem(key, value),
	remove: (key: string) => AsyncStorage.removeItem(key),
	/** A text that is not JSON counts as nothing stored. */
	async readJson<T>(key: string): Promise<T | null> {
		try {
			return JSON.parse((await AsyncStorage.getItem(key)) ?? "null");
		} catch {
			return null;
		}
	},
	setJson: (key: string, value: unknown) =>
		AsyncStorage.setItem(key, JSON.stringify(value)),
};
