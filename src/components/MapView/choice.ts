import { makeAutoObservable, runInAction, when } from "mobx";
import type { Point } from "../../platform/maps";
import type { SavedLocation } from "../../services/addresses";
import {
	fetchLocation,
	type LocationAnswer,
	type LocationRecord,
} from "../../services/geocoding";
import type { Selection } from "../../services/places";
import { after } from "../../utility/after";

/** A drag that pauses is not over yet. */
const SETTLED = 600;
const PATIENCE = 15_000;
/** How long a chosen place may wait for the details that only a geocoder knows. */
const DETAILS = 2000;

const failed: LocationAnswer = {
	status: false,
	message: "",
	response: "error",
};

/** A tenth of a metre is close enough, and reads better. */
const round = (degrees: number) => Number(degrees.toFixed(6));

export const pointOf = ({
	geoLat,
	geoLng,
}: Pick<LocationRecord, "geoLat" | "geoLng">): Point => ({
	latitude: Number(geoLat),
	longitude: Number(geoLng),
});

const samePoint = (a: Point, b: Point) =>
	Math.abs(a.latitude - b.latitude) < 1e-5 &&
	Math.abs(a.longitude - b.longitude) < 1e-5;

export const regionOf = (place: LocationRecord = {}): string =>
	[place.locality, place.state, place.region, place.place].find(
		(text): text is string => typeof text === "string" && text !== "",
	) ?? "";

export const selectionOf = (saved: SavedLocation): Selection => ({
	geoLat: saved.lat,
	geoLng: saved.lon,
	currLocationDetails: saved.add,
	locationDescription: saved.add,
	addressLabel: saved.label,
	loc_id: saved.loc_id,
	cty: saved.cty,
	con: saved.con,
	geocode_provider: saved.geocode_provider,
	map_provider: saved.map_provider,
});

export interface ChoiceOptions {
	/** The place to open with, if one is known. */
	place?: LocationRecord;
	geocoder: () => string;
	/** A chosen place takes everything but its text and name from the geocoder, not only what it lacks. */
	geocoderLeads: boolean;
	moveMap: (to: Point) => void;
}

/**
 * The place under the pin. Whatever changes it ends every earlier search for
 * an address, so that an answer that comes late never names another house.
 */
export function choosePlace(options: ChoiceOptions) {
	/** Only the newest search may write. */
	let newest = 0;
	/** Counts what the user did to the pin. */
	let changes = 0;
	let pause: ReturnType<typeof setTimeout> | undefined;
	let details: Promise<unknown> = Promise.resolve();

	const ask = (at?: Point) =>
		Promise.race([
			fetchLocation(options.geocoder(), at),
			after(at ? PATIENCE : 2 * PATIENCE, failed),
		]);

	return makeAutoObservable({
		place: options.place,
		/** The pin is moving, or its address is being looked up. */
		looking: false,
		/** Where the pin stands while no address is known for it. */
		strayed: undefined as Point | undefined,
		/** Something was typed in the search box, and no place taken since. */
		typing: false,

		/** What may be said of the pin: nothing while its address is not known. */
		get address(): string {
			const known = !this.looking && !this.strayed;
			return (known && this.place?.currLocationDetails) || "";
		},
		get lost(): boolean {
			return Boolean(this.strayed) && !this.looking;
		},

		setTyping(typing: boolean) {
			this.typing = typing;
		},

		/** The user's hand moves the map; without a known place there is no pin to move. */
		lifted() {
			if (!this.place) return;
			clearTimeout(pause);
			newest += 1;
			changes += 1;
			this.looking = true;
			this.typing = false;
		},
		dropped(at: Point) {
			if (!this.place) return;
			const point = {
				latitude: round(at.latitude),
				longitude: round(at.longitude),
			};
			if (!this.strayed && samePoint(point, pointOf(this.place))) {
				this.looking = false;
				return;
			}
			this.strayed = point;
			clearTimeout(pause);
			pause = setTimeout(() => this.readAddress(), SETTLED);
		},
		async readAddress() {
			if (!this.strayed) return;
			newest += 1;
			const mine = newest;
			this.looking = true;
			const answer = await ask(this.strayed);
			if (mine !== newest) return;
			runInAction(() => {
				this.looking = false;
				if (!answer.status) return;
				this.place = answer.response;
				this.strayed = undefined;
			});
		},

		/** Goes to where the device is; answers what stood in the way. */
		async goToDevice(): Promise<"permission" | "error" | undefined> {
			clearTimeout(pause);
			newest += 1;
			changes += 1;
			const mine = newest;
			this.looking = true;
			const answer = await ask();
			if (mine !== newest) return undefined;
			if (!answer.status) {
				runInAction(() => (this.looking = false));
				this.readAddress();
				return answer.response;
			}
			runInAction(() => {
				const text = answer.response.currLocationDetails ?? "";
				// A position of the device goes out with a blank at the end of its text.
				this.settle({ ...answer.response, currLocationDetails: `${text} ` });
			});
			return undefined;
		},

		/** Takes a place that was searched, pasted or saved. */
		take(selection: Selection) {
			clearTimeout(pause);
			newest += 1;
			changes += 1;
			const mine = newest;
			const { locationDescription, currLocationDetails, ...rest } = selection;
			const text = locationDescription || currLocationDetails;
			const chosen = { ...rest, currLocationDetails: text };
			this.settle(chosen);
			details = ask(pointOf(chosen)).then((answer) => {
				if (mine !== newest || !answer.status) return;
				const place = options.geocoderLeads
					? withText(answer.response, chosen)
					: withDetails(chosen, answer.response);
				runInAction(() => (this.place = place));
			});
		},
		settle(place: LocationRecord) {
			this.place = place;
			this.looking = false;
			this.strayed = undefined;
			this.typing = false;
			options.moveMap(pointOf(place));
		},

		/** The place to go on with, once it is known; nothing when there is none, or the pin was moved meanwhile. */
		async settled(): Promise<LocationRecord | undefined> {
			const before = changes;
			await when(() => !this.looking);
			await Promise.race([details, after(DETAILS, undefined)]);
			const unsure = this.strayed || this.typing;
			return before !== changes || unsure ? undefined : this.place;
		},
		/** Nobody looks any more: what is still on its way comes to nothing. */
		close() {
			clearTimeout(pause);
			newest += 1;
			changes += 1;
			this.looking = false;
		},
	});
}

export type PlaceChoice = ReturnType<typeof choosePlace>;

const withText = (found: LocationRecord, chosen: LocationRecord) => ({
	...found,
	currLocationDetails: chosen.currLocationDetails,
	addressLabel: chosen.addressLabel,
	loc_id: chosen.loc_id,
});

function withDetails(
	chosen: LocationRecord,
	found: LocationRecord,
): LocationRecord {
	return {
		...chosen,
		zipcode: chosen.zipcode || found.zipcode,
		cty: chosen.cty || regionOf(found),
		areaName: found.areaName,
		con: chosen.con || found.country_name || found.country,
		map_provider: chosen.map_provider || found.provider,
		geocode_provider: chosen.geocode_provider || found.provider,
	};
}

const text = (...values: unknown[]) =>
	String(values.find((value) => value !== undefined && value !== "") ?? "");

/** What the account keeps of a place; all of it as text. */
export function addressOf(place: LocationRecord, label: string) {
	return {
		label,
		cty: text(regionOf(place), place.cty),
		country: text(place.country_name, place.con, place.country),
		add: text(place.currLocationDetails),
		lat: text(place.geoLat),
		lon: text(place.geoLng),
		map_provider: text(place.provider, place.map_provider, "googlemap"),
		geocode_provider: text(place.provider, place.geocode_provider, "googlemap"),
	};
}
