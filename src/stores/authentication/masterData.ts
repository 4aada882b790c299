/*
 * Loads what concerns the app as a whole into the shared `state`: master data with its map keys,
 * service data, and the outcome of fetching the interface texts. It also picks the legal page that
 * the web view shows. A success without the needed content is thrown as a `RequestFailure`.
 */
import { runInAction } from "mobx";
import { isRTL } from "../../platform/direction";
import { LanguageApi, serviceApi, staticDATA } from "../../services/account";
import { RequestFailure } from "../../services/client";
import { setMapKeys } from "../../services/geocoding";
import { settings } from "../../settings";
import { TalvoLinks } from "../../utility/constants";
import { decipher } from "../../utility/decipher";
import { getAppLanguage } from "../../utility/deviceSettings";
import { Language } from "../../utility/enums";
import { serverFlow } from "../flow";
import { UNANSWERED } from "../forms";
import type { AuthState } from "./state";

/**
 * A missing key stays undefined instead of being deciphered.
 */
const inClear = (key?: string) =>
	key ? decipher(key, settings.MAP_KEY_PASSPHRASE) : undefined;

/** What the server says about the app as a whole: choices, switches, products, texts. */
export function masterData(state: AuthState) {
	return {
		getMasterData: () =>
			serverFlow(state, () => staticDATA(), {
				envelopeOnly: true,
				success({ data }) {
					// Read before anything is kept: every screen relies on what is there.
					const keys = {
						googleMapKey: inClear(data.gmk),
						mapBoxKey: inClear(data.mbk),
					};
					setMapKeys(keys);
					// The deciphered keys are added beside the server's own `gmk` and `mbk`, which
					// stay as they came.
					state.masterData = { ...data, ...keys };
					state.timestamp = data.chat_extratime;
					return { response: state.masterData };
				},
			}),

		getServiceApi: () =>
			serverFlow(state, () => serviceApi(), {
				envelopeOnly: true,
				success({ data }) {
					// Thrown before the assignment, so earlier `serviceData` survives an empty
					// answer.
					if (!data) throw new RequestFailure("http");
					state.serviceData = data;
					return { response: data, serviceData: data };
				},
				refusal: (body) => ({ message: body.desc, response: body as never }),
				failure: { response: { status: UNANSWERED } as never },
			}),

		async LanguageSetup() {
			// Any language other than English asks for 1.
			const english = (await getAppLanguage()) === Language.English;
			const result = await serverFlow(
				state,
				() => LanguageApi(english ? 0 : 1),
				{
					quiet: true,
					success({ data }) {
						// Without words there is nothing to show.
						if (!Object.keys(data ?? {}).length)
							throw new RequestFailure("http");
						return { response: data };
					},
					refusal: ({ message }) => ({
						message: message || "Something went wrong",
					}),
				},
			);
			// Code after an `await` is outside the MobX action, hence the wrapper. A success also
			// resets an earlier error to false.
			runInAction(() => (state.languageError = result.error));
			return result;
		},

		/** Chooses a legal page; callers then open `WebViewFile`, which shows it. */
		weblinkMethod(page: string) {
			const language = `lang=${isRTL ? "ar" : "en"}`;
			/** Without an address there is no page, and the screen says so. */
			const at = (address: string | undefined, joint: "" | "?" | "&") =>
				address ? address + joint + language : "";
			// The joint depends on how each address ends: `&` extends an existing query, so
			// `page?id=1` becomes `page?id=1&lang=en`, while `?` starts one.
			const pages: Record<string, [title: string, address: string]> = {
				AboutUs: ["about_Us", at(TalvoLinks.aboutusLink, "")],
				PrivacyPolicy: ["privacy_Policy", at(TalvoLinks.privacyLink, "?")],
				TermsAndConditions: [
					"terms_and_conditions",
					at(TalvoLinks.termsAndConditions, "?"),
				],
				delete: ["terms_and_conditions", at(TalvoLinks.delete, "&")],
			};
			const chosen = pages[page];
			// An unknown name leaves the earlier choice in place.
			if (!chosen) return;
			// Title and address change in one action, so no observer sees one page's title with
			// another's address.
			runInAction(() => {
				[state.webLinkHeader, state.webLink] = chosen;
			});
		},
	};
}
