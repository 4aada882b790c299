import { hide, preventAutoHideAsync } from "expo-splash-screen";

/** The picture that a phone shows while the app loads; a browser has none. */
export const splash = {
	/** Without this it goes with the first thing drawn, be it an empty page. */
	keep: () => void preventAutoHideAsync().catch(() => undefined),
	hide,
};
