import { setDirection } from "../platform/direction";
import { AppLocalStorage } from "../platform/keyStore";
import { storage } from "../platform/storage";
import { AppIconName, Language } from "./enums";

export const INITIAL_SETUP = "initial_setup";

export const getAppLanguage = () => storage.get("lang");

/** Takes effect when the app next starts; the callers restart it. */
export async function setLanguage(code: string) {
	const english = code === Language.English;
	const language = english ? Language.English : Language.Arabic;
	AppLocalStorage.saveKey("lang", language);
	await storage.set("lang", language);
	setDirection(!english);
}

export const getCountry = () => storage.get("country");
export const setCountry = (code: string) => storage.set("country", code);

export const getInitialLaunchSetupStatus = () =>
	storage.readJson<boolean>(INITIAL_SETUP);
export const setInitialSetup = () => storage.setJson(INITIAL_SETUP, true);

export const getStoredLocation = <T>() => storage.readJson<T>("location");
export const setLocation = (record: unknown) =>
	storage.setJson("location", record);

export const getAppIcon = async () =>
	(await storage.get("AppIcon")) ?? AppIconName.PrimaryIcon;
export const setAppIcon = (name: string) => storage.set("AppIcon", name);
