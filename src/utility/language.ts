import { isRTL } from "../platform/direction";
import { storage } from "../platform/storage";
import { arSa, enUs } from "./builtInTexts";
import { Language } from "./enums";
import ownTexts from "./ownTexts.json";

export type Texts = Record<string, string>;
type Loader = () => Promise<{ error: boolean; response?: Texts }>;

const Locales = { ENGLISH_US: "en-US", ARABIC: "ar-SA" } as const;
type Locale = (typeof Locales)[keyof typeof Locales];

/** Asks the server for the texts; the store registry sets it. */
let loadTexts: Loader = async () => ({ error: true });
export function setTextLoader(loader: Loader) {
	loadTexts = loader;
}

export class I18N {
	static Locales = Locales;

	stringMethods?: { tables: Record<Locale, Texts>; locale: Locale };

	/** Settles once the texts are in place: the server's, or the built-in ones. */
	async initializeI18N(): Promise<void> {
		const answer = await loadTexts();
		if (answer.error || !answer.response) this.handleString(enUs, arSa);
		else this.handleString(answer.response, answer.response);
		await this.setLocale();
	}

	handleString(english: Texts, arabic: Texts) {
		this.stringMethods = {
			tables: { [Locales.ENGLISH_US]: english, [Locales.ARABIC]: arabic },
			locale: Locales.ARABIC,
		};
	}

	/** The language is the one that the device keeps, whatever the caller names. */
	async setLocale(_locale?: string): Promise<void> {
		if (!this.stringMethods) return;
		const stored = await storage.get("lang");
		this.stringMethods.locale =
			stored === Language.English ? Locales.ENGLISH_US : Locales.ARABIC;
	}

	getString(key: string, language?: string): string {
		const { tables, locale } = this.stringMethods ?? {};
		const chosen = language ?? locale;
		const table = tables?.[chosen as Locale];
		if (table && Object.hasOwn(table, key)) return String(table[key] ?? "");
		const own: Partial<Record<string, { en: string; ar: string }>> = ownTexts;
		const arabic = chosen ? chosen === Locales.ARABIC : isRTL;
		return own[key]?.[arabic ? "ar" : "en"] ?? "";
	}
}

const shared = new I18N();
let loading: Promise<void> | undefined;

/** Loads the texts once per run; the splash waits for it, so that no screen is drawn blank. */
export function loadTranslations(): Promise<void> {
	loading ??= shared.initializeI18N();
	return loading;
}

/**
 * The text of a key: the operator's, or else the app's own. The empty text for unknown keys, and
 * for the operator's while nothing is loaded.
 */
export function getString(key: string, language?: string): string {
	return shared.getString(key, language);
}

export function setLocale(locale: string) {
	if (shared.stringMethods) shared.stringMethods.locale = locale as Locale;
}
