import { setStringAsync } from "expo-clipboard";

/** False when the system does not let the app near its clipboard. */
export const copy = (text: string): Promise<boolean> =>
	setStringAsync(text).catch(() => false);
