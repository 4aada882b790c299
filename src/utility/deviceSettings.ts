import { setDirection } from "../platform/direction";
import { AppLocalStorage } from "../platform/keyStore";
import { storage } from "../platform/storage";
import { AppIconName, Language } from "./enums";

export const INITIAL_SETUP = "initial_setup";

/** What can be switched during a call. */
export const MIC = "MIC";
export const AUDIO = "AUDIO";
export const VIDEO = "VIDEO";
export const CAMERA_SWITCH = "CAMERA_SWITCH";
export const PARTICIPANT_SWITCH = "PARTICIPANT_SWITCH";

export const getAppLanguage = () => storage.get("lang");

/** Takes effect when the app next starts; the callers restart it. */
export async function setLanguage(code: string) {
	const english = code === Language.English;
	const language = english ? Language.English : Language.Arabic;
	AppLocalStorage.saveKey("lang", language);
	await storage.set("lang", language);
	setDirection(!english);
}

export const setEnglishLanguage = () => setLanguage(Language.English);
export const setArabicLanguage = () => setLanguage(Language.Arabic);

export const getCountry = () => storage.get("country");
export const setCountry = (code: string) => storage.set("country", code);
export const clearCountry = () => storage.remove("country");

export const getInitialLaunchSetupStatus = () =>
	storage.readJson<boolean>(INITIAL_SETUP);
export const setInitialSetup = () => storage.setJson(INITIAL_SETUP, true);

export const getStoredLocation = <T>() => storage.readJson<T>("location");
export const setLocation = (record: unknown) =>
	storage.setJson("location", record);
export const clearLocation = () => storage.remove("location");
/** As the text that is stored. */
export const getLocationDetails = () => storage.get("location");

/** Older names of the same settings. */
export {
	getCountry as getSelectedCountry,
	setCountry as setselectedcountry,
	setLocation as setLocationDetails,
};

export const getAppIcon = async () =>
	(await storage.get("AppIcon")) ?? AppIconName.PrimaryIcon;
export const setAppIcon = (name: string) => storage.set("AppIcon", name);
