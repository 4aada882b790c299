import { makeAutoObservable, runInAction } from "mobx";
import { device } from "../platform/device";
import {
	AddLocationList,
	type AddressBody,
	DeleteLocationFromList,
	type EditedAddress,
	EditLocationFromList,
	GetLocationList,
	type SavedLocation,
} from "../services/addresses";
import { setDefaultTimeout } from "../services/client";
import {
	fetchLocation,
	getCurrentPosition,
	type LocationRecord,
} from "../services/geocoding";
import { setHeaders, setSingleHeader } from "../services/shared";
import { after } from "../utility/after";
import * as deviceSettings from "../utility/deviceSettings";
import { GEOCODE_PROVIDER, Language } from "../utility/enums";
import { localityOf } from "./bookings/requests";
import { flowFlags } from "./flow";
import { judged } from "./forms";

/** A booking as far as its place goes. */
export interface Placed {
	place?: LocationRecord;
	/** The booking on whose page this one was begun, as its next step: both are for the same place. */
	partOf?: Placed;
}

/** Stands in until a place is chosen or found. */
const defaultLocation: LocationRecord = {
	currLocationDetails: "",
	geoLat: 23.105450794468553,
	geoLng: 44.65310294166096,
	city: "Ar-Riyad",
	country_name: "Saudi Arabia",
	postal_code: "12244",
	state: "Riyadh Province",
	provider: "",
	zipcode: "",
};

const languageHeader = (code: string | null) =>
	code === Language.English ? 0 : 1;

/** Tells the servers where the device is now; the answer may take a while and no one waits for it. */
async function sendPosition() {
	const position = await getCurrentPosition();
	if (position.error) return;
	setHeaders([
		{ key: "curr-geolat", value: position.response.geoLat },
		{ key: "curr-geolng", value: position.response.geoLng },
	]);
}

/** A header whose value the record lacks keeps the one it had. */
function nameToServers(record: LocationRecord) {
	setSingleHeader("ud", encodeURIComponent(JSON.stringify(record)));
	if (record.geoLat) setSingleHeader("geolat", record.geoLat);
	if (record.geoLng) setSingleHeader("geolng", record.geoLng);
	if (record.zipcode) setSingleHeader("zipcode", record.zipcode);
}

/** What the app knows of the device and the user's setting before anything else happens. */
export const talvo = makeAutoObservable({
	...flowFlags(),
	isFirstLaunch: false,
	_country: "SA",
	_language: Language.Arabic as string,
	_location: defaultLocation,
	/** The one in front: each keeps the place that was chosen for it. */
	booking: {} as Placed,
	/** Somebody has chosen the place; until then it is where the device is, or nowhere. */
	placeIsChosen: false,
	allSet: false,
	permissions: { currentLocation: { status: false, message: "" } },
	geocodeProvider: GEOCODE_PROVIDER.MAPBOX as string,
	showLocationPermissionModal: false,
	/** Where a guest's pin stood as they went to sign in; the next map begins there. */
	leftPin: undefined as LocationRecord | undefined,
	/** While the form for a new address is open over the map. */
	handleSaveLocationInput: false,
	addressList: [] as SavedLocation[],
	/** The row that is ticked in the list of saved addresses. */
	selectAddressRadioButton: {} as Partial<SavedLocation>,
	/** Shown in place of the region's name once a saved address was picked. */
	addressLabelFromList: "",
	addressFromList: {} as Partial<SavedLocation>,

	get isGettingStarted(): boolean {
		return this.isFirstLaunch;
	},
	get getLocation(): LocationRecord {
		return this.booking.place ?? this._location;
	},
	/** As searches take it. */
	get coordinates(): { lat: string | number; lng: string | number } {
		const { geoLat, geoLng } = this.getLocation;
		return {
			lat: geoLat ? String(geoLat) : 0,
			lng: geoLng ? String(geoLng) : 0,
		};
	},
	/** As a series of visits is booked. */
	get seriesPlace(): { lat: string; lon: string; locality: string | number } {
		if (!this.hasChosenLocation) return { lat: "0.0", lon: "0.0", locality: 0 };
		const { geoLat, geoLng, currLocationDetails } = this.getLocation;
		return {
			lat: String(geoLat || "0.0"),
			lon: String(geoLng || "0.0"),
			locality: localityOf(currLocationDetails),
		};
	},
	/** The record that stands in until then has coordinates, too: those of the middle of the country. */
	get hasChosenLocation(): boolean {
		const { currLocationDetails, addressLabel } = this.getLocation;
		return Boolean(currLocationDetails || addressLabel);
	},
	get getSaveLocationInput(): boolean {
		return this.handleSaveLocationInput;
	},
	get getRadioButtonAddress(): Partial<SavedLocation> {
		return this.selectAddressRadioButton;
	},
	get getAddressLabelFromList(): string {
		return this.addressLabelFromList;
	},
	get getLanguage(): string {
		return this._language;
	},
	get getCountry(): string {
		return this._country;
	},

	/** Reads the device's settings and sets the headers that every request carries. */
	async setup() {
		const [country, language, done, did] = await Promise.all([
			deviceSettings.getCountry(),
			deviceSettings.getAppLanguage(),
			deviceSettings.getInitialLaunchSetupStatus(),
			// The start waits for it, and servers can do without.
			Promise.race([device.uniqueId(), after(2000, "")]).catch(() => ""),
		]);
		setDefaultTimeout();
		runInAction(() => {
			if (country) this._country = country;
			this._language = language ?? Language.Arabic;
			this.isFirstLaunch = done !== true;
			this.allSet = true;
		});
		setHeaders([
			{ key: "hybrid", value: true },
			{ key: "lang", value: languageHeader(language) },
			{
				key: "sales-channel",
				value: device.brand.toLowerCase() === "huawei" ? "huawei" : device.os,
			},
			{ key: "country", value: country ?? "SA" },
			{ key: "build-version", value: device.version },
			{ key: "timezone", value: device.timeZone() || "Asia/Riyadh" },
			{ key: "did", value: did },
			{ key: "app-type", value: "talvoapp" },
		]);
	},

	/** Finds the place to start with: the stored one, else where the device is. */
	async locationSetup(provider?: string) {
		this.geocodeProvider = provider || GEOCODE_PROVIDER.MAPBOX;
		const before = this._location;
		const stored = await deviceSettings.getStoredLocation<LocationRecord>();
		if (stored) {
			if (before === this._location) this.saveLocation(stored);
			return;
		}
		const found = await fetchLocation(this.geocodeProvider);
		// A place may have been chosen meanwhile.
		if (before !== this._location) return;
		if (found.status) {
			runInAction(() => {
				this.permissions.currentLocation = {
					status: true,
					message: found.message,
				};
			});
			this.takePlace(found.response);
			return;
		}
		if (found.response === "permission") {
			setSingleHeader("ud", encodeURIComponent("{}"));
			runInAction(() => {
				this.permissions.currentLocation = {
					status: false,
					message: found.message,
				};
			});
		}
		sendPosition();
	},

	/** The chosen place is there again when the app next starts. */
	async saveLocation(record: LocationRecord) {
		this.takePlace(record);
		this.placeIsChosen = true;
		deviceSettings.setLocation(record).catch(() => undefined);
	},
	takePlace(record: LocationRecord) {
		this.setLocation(record);
		nameToServers(record);
		sendPosition();
	},
	setLocation(record: LocationRecord) {
		this._location = record;
		for (let one: Placed | undefined = this.booking; one; one = one.partOf)
			one.place = record;
	},
	/** From here on its place is the chosen one, for the servers as well. */
	putInFront(booking: Placed) {
		if (booking.place && booking.place !== this.getLocation)
			nameToServers(booking.place);
		this.booking = booking;
	},

	async setLanguage(code: string) {
		this._language = code;
		await deviceSettings.setLanguage(code);
		setSingleHeader("lang", languageHeader(code));
	},
	async setCountry(code: string) {
		this._country = code;
		setSingleHeader("country", code);
		deviceSettings.setCountry(code);
	},
	async onGettingStartedConfirm() {
		await deviceSettings.setInitialSetup();
		runInAction(() => (this.isFirstLaunch = false));
	},
	updateLocationPermissionModal(shown: boolean) {
		this.showLocationPermissionModal = shown;
	},
	saveLocationInput(open: boolean) {
		this.handleSaveLocationInput = open;
	},
	saveAddressList(addresses: SavedLocation[]) {
		this.addressList = addresses;
	},
	saveRadioButtonAddress(address: Partial<SavedLocation>) {
		this.selectAddressRadioButton = address;
	},
	saveAddressLabelFromList(label: string) {
		this.addressLabelFromList = label;
	},
	updateAddressFromList(address: Partial<SavedLocation>) {
		this.addressFromList = address;
	},

	/** Saved addresses and the chosen place are the person's own. Answers the place, if one was chosen. */
	forgetPlaces(): LocationRecord | undefined {
		this.addressList = [];
		this.selectAddressRadioButton = {};
		this.addressLabelFromList = "";
		this.addressFromList = {};
		this.leftPin = undefined;
		if (!this.placeIsChosen) return undefined;
		const place = this.getLocation;
		this.placeIsChosen = false;
		this._location = defaultLocation;
		this.booking.place = undefined;
		setSingleHeader("ud", encodeURIComponent("{}"));
		for (const name of ["geolat", "geolng", "zipcode"]) setSingleHeader(name);
		deviceSettings
			.clearLocation()
			.then(() => this.locationSetup(this.geocodeProvider))
			.catch(() => undefined);
		return place;
	},

	getLocationList() {
		return judged(this, () => GetLocationList());
	},
	addLocation(address: AddressBody) {
		return judged(this, () => AddLocationList(address));
	},
	editLocation(address: EditedAddress) {
		return judged(this, () => EditLocationFromList(address));
	},
	deleteLocation(address: { loc_id: string }) {
		return judged(this, () => DeleteLocationFromList(address));
	},
});
