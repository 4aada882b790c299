import { makeAutoObservable, observableRef } from "mobx";
import { isRTL } from "../platform/direction";
import { firebase } from "../platform/firebase";
import { asDeclared } from "../services/declared";
import { setTableSource } from "../utility/constants";
import { FIRRemoteConfigParameters as Parameter } from "../utility/enums";
import type { RouterConfig } from "../utility/routerConfig";
import { remoteDefaults } from "./remoteDefaults";

const fields: Record<string, keyof typeof remoteDefaults> = {
	[Parameter.PROFILE_IDENTITY]: "profileIdentities",
	[Parameter.MY_TALVO_PAGE_DATA]: "myHealthPageData",
	[Parameter.RATE_US]: "rateUs",
	[Parameter.CLINICS]: "clinics",
	[Parameter.INSURANCE_NOTES]: "insuranceNotes",
	[Parameter.MASTER_CONFIG]: "masterConfig",
};

/** Any part of a value may be missing. */
type Remote = {
	[Field in keyof typeof remoteDefaults]?: Partial<
		(typeof remoteDefaults)[Field]
	>;
};

const side = isRTL ? "ar" : "en";

/** The record's part for the layout's language; the built-in one where the remote record lacks it. */
function inLanguage<
	K extends "profileIdentities" | "myHealthPageData" | "masterConfig",
>(
	store: { [Field in K]: (typeof remoteDefaults)[Field] },
	field: K,
): (typeof remoteDefaults)[K]["en"] {
	return store[field]?.[side] ?? remoteDefaults[field][side];
}

export const firebaseStore = makeAutoObservable(
	{
		...remoteDefaults,
		apiConfig: {} as RouterConfig,

		get getAPIConfig(): RouterConfig {
			return this.apiConfig;
		},
		get identities(): { id: string; name: string }[] {
			return [...inLanguage(this, "profileIdentities")];
		},
		get myHealthPageTitle(): string {
			return inLanguage(this, "myHealthPageData").title;
		},
		get myHealthPageDesc(): string {
			return inLanguage(this, "myHealthPageData").description;
		},
		get myTalvoBannerImage(): string {
			return inLanguage(this, "myHealthPageData").banner_img_url;
		},
		get isClinicView(): boolean {
			return this.clinics;
		},
		get videoServiceTitle(): string {
			return inLanguage(this, "masterConfig").video_service_title;
		},
		get videoServiceSubtitle(): string {
			return inLanguage(this, "masterConfig").video_service_subtitle;
		},
		get dashboardServiceGridText(): string {
			return inLanguage(this, "masterConfig").dashboard_service_grid_text;
		},

		setRouterConfig(config: RouterConfig) {
			this.apiConfig = asDeclared<RouterConfig>("config", config);
			setTableSource(this.apiConfig);
		},

		/** Rejects when the remote text is not JSON; a service that cannot be reached changes nothing. */
		async getFIRConfigData(parameter: string) {
			const text = await firebase.remoteValue(parameter).catch(() => "");
			if (text) this.keepRemote(parameter, JSON.parse(text));
		},
		keepRemote(parameter: string, value: unknown) {
			const field = fields[parameter];
			if (field)
				Object.assign(this, asDeclared<Remote>("remote", { [field]: value }));
		},
	},
	{
		apiConfig: observableRef,
		profileIdentities: observableRef,
		myHealthPageData: observableRef,
		insuranceNotes: observableRef,
		masterConfig: observableRef,
	},
);
