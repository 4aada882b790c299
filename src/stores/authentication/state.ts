/*
 * Creates the one observable object that the authentication actions read and write. It joins the
 * sign-in fields, the account fields and the session's own fields, so that their getters and
 * setters share one `this`. A sign-in or profile answer comes in through `updateAuthData`; the
 * getters then derive what screens show, with defaults for what the server has not supplied.
 */
import { makeAutoObservable, observableRef } from "mobx";
import type { ImageSourcePropType } from "react-native";
import { ImageAssets } from "../../assets/images";
import { isRTL } from "../../platform/direction";
import type {
	InsuranceDetails,
	MasterData,
	PersonalData,
	Profile,
	ServiceCatalogue,
} from "../../services/account";
import { GEOCODE_PROVIDER, MAP_PROVIDER } from "../../utility/enums";
import { validateToken } from "../../utility/tokenUtil";
import { flowFlags } from "../flow";
import { accountFields } from "./accountFields";
import { signInFields } from "./signInFields";

export const guestLabel = () => (isRTL ? "المزيد" : "More");
export const profileLabel = () => (isRTL ? "الملف الشخصي" : "My Profile");

/** One object of several; unlike a spread, it keeps their getters. */
const joined = <A extends object, B extends object, C extends object>(
	...[first, second, third]: [A, B, C]
): A & B & C =>
	Object.defineProperties(
		{},
		{
			...Object.getOwnPropertyDescriptors(first),
			...Object.getOwnPropertyDescriptors(second),
			...Object.getOwnPropertyDescriptors(third),
		},
	) as A & B & C;

/** What the app knows of the signed-in person and of the server's static configuration. */
export function createAuthState() {
	// The getters must still be getters when they arrive here: MobX turns them into computed
	// values, whereas a value copied once would never follow its field.
	return makeAutoObservable(
		joined(signInFields(), accountFields(), {
			...flowFlags(),
			loggedIn: false,
			sessionExpired: false,
			isUserLogout: false,
			personalData: undefined as PersonalData | undefined,
			profileImage: "",
			profileLabel: guestLabel(),
			insuranceDetails: {} as InsuranceDetails,
			VATError: undefined as Profile["VATError"],
			userProfile: undefined as Profile | undefined,
			/** Address of the link that launched the app, until the dashboard has handed it on. */
			dynamicLink: "",

			masterData: {} as MasterData,
			timestamp: undefined as number | undefined,
			serviceData: {} as ServiceCatalogue,
			productId: undefined as string | undefined,
			languageError: false,
			webLink: "",
			webLinkHeader: "",

			/** Whether someone is signed in: await it. Asks the device at every read. */
			get validateToken(): Promise<boolean> {
				// The bare name is the imported function; the getter itself is reached only
				// through `this`, so this does not call itself.
				return validateToken();
			},
			get getProfileData(): PersonalData | undefined {
				return this.personalData;
			},
			get getUserImage(): ImageSourcePropType {
				// An empty address counts as no picture and gives the bundled one.
				return this.profileImage
					? { uri: this.profileImage }
					: ImageAssets.DefaultUserImg;
			},
			get getinsuranceDetails(): InsuranceDetails {
				return this.insuranceDetails;
			},
			get mapProvider(): string {
				// `masterData` starts as an empty object, so the default holds until a
				// configuration naming a provider replaces it.
				return this.masterData.mapProvider ?? MAP_PROVIDER.MAPBOX;
			},
			get geocodeProvider(): string {
				return this.masterData.geocodeProvider ?? GEOCODE_PROVIDER.MAPBOX;
			},
			get onDragGeoProvider(): string {
				// Falls back to another provider than `geocodeProvider` does.
				return this.masterData.onDragGeoProvider ?? GEOCODE_PROVIDER.GOOGLEMAP;
			},
			/** Display name of the product `productId`. */
			get serviceName(): string | undefined {
				const { services_active, videoConsultation } = this.serviceData;
				// An empty string means that no catalogue is there yet; an unknown product gives
				// undefined instead.
				if (!services_active) return "";
				// Video consultation lies outside `services_active`, so it is compared separately.
				if (videoConsultation?.prd_id === this.productId)
					return videoConsultation?.name;
				// A group is replaced by its sub-products: with group A holding B and C, the ids
				// of B and C are found but not that of A.
				return services_active
					.flatMap((product) =>
						product.is_grouped ? (product.subProducts ?? []) : [product],
					)
					.find((product) => product.prd_id === this.productId)?.name;
			},

			setSessionExpired() {
				this.sessionExpired = true;
			},
			resetSession() {
				this.sessionExpired = false;
			},
			setLoggedIn(loggedIn: boolean) {
				this.loggedIn = loggedIn;
			},
			setProfileLabel(label: string) {
				this.profileLabel = label;
			},
			setDynamicLink(address: string) {
				this.dynamicLink = address;
			},
			clearProfileImage() {
				this.profileImage = "";
			},
			setPersonalData(record?: PersonalData) {
				this.personalData = record;
			},
			setInsuranceData(record: InsuranceDetails) {
				this.insuranceDetails = record;
			},
			setServiceData(catalogue: ServiceCatalogue) {
				this.serviceData = catalogue;
			},
			setProductId(productId?: string) {
				this.productId = productId;
			},
			/** Takes over the `data` of a sign-in or profile answer. */
			updateAuthData(data: Profile) {
				this.personalData = data.personal;
				// A profile without a picture clears the one shown before.
				this.profileImage = data.personal.img ?? "";
				// Anything but a "SUCCESS" with data ends as an empty object, so details of an
				// earlier answer do not remain.
				this.insuranceDetails =
					(data.insurance?.status === "SUCCESS" && data.insurance.data) || {};
				this.VATError = data.VATError;
			},
		}),
		{
			validateToken: false,
			userProfile: false,
			// Only ever replaced whole.
			masterData: observableRef,
			serviceData: observableRef,
		},
	);
}

/**
 * Derived from the factory, so a field added there is known to the actions without a second
 * declaration.
 */
export type AuthState = ReturnType<typeof createAuthState>;
