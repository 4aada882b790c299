/*
 * Checks that the text and the point of a chosen place belong together, however drags, saved
 * addresses and late answers overlap. The tests drive the choice directly, with a mock for moving
 * the map and a sandbox geocoder whose next answer can be delayed or made to fail. Expected texts
 * come from the same geocoder function. Real timers are used, so the pauses depend on the 600 ms
 * that a dropped pin rests before its lookup.
 */
import { expect, test, vi } from "vitest";
import { geocode } from "../../../sandbox/geocoding";
import { sandbox } from "../../../tests/sandbox";
import type { Point } from "../../platform/maps";
import { choosePlace, type PlaceChoice, pointOf } from "./choice";

const start = {
	currLocationDetails: "Where it began",
	geoLat: 24.69,
	geoLng: 46.685,
};
const east = { latitude: 24.7012, longitude: 46.7123 };
const north = { latitude: 24.8051, longitude: 46.6412 };
const saved = {
	geoLat: "24.6671",
	geoLng: "46.7312",
	currLocationDetails: "Block 4, second door",
	addressLabel: "Home",
	loc_id: "loc-1",
	cty: "Al Malaz",
};

const pause = (milliseconds: number) =>
	new Promise((done) => setTimeout(done, milliseconds));
const slowly = (delay: number) => sandbox.controls.next("geo", { delay });

/** What the geocoder calls a point. */
function addressOf({ latitude, longitude }: Point): string {
	// The path puts longitude before latitude, the reverse of the order in Point.
	const path = `/geo/mapbox/mapbox.places/${longitude},${latitude}.json`;
	const answer = geocode(path, new URLSearchParams({ language: "ar" })) as {
		features: { place_name: string }[];
	};
	return answer.features[0].place_name;
}

function open(geocoderLeads = false) {
	const moveMap = vi.fn();
	const choice = choosePlace({
		place: start,
		geocoder: () => "mapbox",
		geocoderLeads,
		moveMap,
	});
	return { choice, moveMap };
}

/**
 * Lifting comes first, as on the map: it cancels the wait of an earlier drop and outdates its
 * lookup.
 */
const drag = (choice: PlaceChoice, to: Point) => {
	choice.lifted();
	choice.dropped(to);
};

test.each<[string, (choice: PlaceChoice) => Promise<void> | void, Point]>([
	["a drag", (choice) => drag(choice, east), east],
	[
		"two quick drags",
		(choice) => {
			drag(choice, east);
			drag(choice, north);
		},
		north,
	],
	[
		"two drags of which the first is answered last",
		async (choice) => {
			// The first lookup starts at 600 ms and is held for 1200, so it answers at about 1800.
			// The second drag at 750 starts its own at 1350 and can be answered before it.
			slowly(1200);
			drag(choice, east);
			await pause(750);
			drag(choice, north);
		},
		north,
	],
	[
		"a drag over a saved address whose details are on their way",
		(choice) => {
			// Taking the saved address asks for its details at once; the drag must keep that late
			// answer from putting the saved place back.
			slowly(1000);
			choice.take(saved);
			drag(choice, east);
		},
		east,
	],
])("after %s, text and point are of one place", async (_, move, at) => {
	const { choice } = open();
	await move(choice);
	// Checked right after the move, while the new address is unknown: the former text must already
	// be gone.
	expect(choice.address).toBe("");
	const place = await choice.settled();
	expect(place && pointOf(place)).toEqual(at);
	expect(place?.currLocationDetails).toBe(addressOf(at));
	// What people read is Arabic, what servers compare is not.
	expect(place?.country).toBe("Saudi Arabia");
	expect(place?.addressLabel).toBeUndefined();
	// Long enough for the delayed first answer to arrive as well; it must not change the place any
	// more.
	await pause(600);
	expect(choice.place?.currLocationDetails).toBe(addressOf(at));
});

test.each([
	["", false],
	[", also where the geocoder leads", true],
])(
	"a saved address keeps its own words over a late answer%s",
	async (_, geocoderLeads) => {
		const { choice, moveMap } = open(geocoderLeads);
		slowly(500);
		drag(choice, east);
		// At 650 ms the drag's lookup is 50 ms under way, so its answer comes after the saved
		// address has been taken.
		await pause(650);
		choice.take(saved);
		const place = await choice.settled();
		// The saved record has no zipcode, so that value shows that the geocoder's details were
		// merged in without replacing the words, label or id.
		expect(place).toMatchObject({
			currLocationDetails: "Block 4, second door",
			addressLabel: "Home",
			loc_id: "loc-1",
			zipcode: "12831",
		});
		expect(place && pointOf(place)).toEqual(pointOf(saved));
		// A drag never moves the map by itself; the single call comes from taking the saved
		// address.
		expect(moveMap).toHaveBeenCalledExactlyOnceWith(pointOf(saved));
	},
);

test("a place is not given away when the pin moves on, or the map closes, while it is awaited", async () => {
	const { choice } = open();
	drag(choice, east);
	const first = choice.settled();
	drag(choice, north);
	expect(await first).toBeUndefined();
	drag(choice, east);
	const second = choice.settled();
	// Closing ends the wait at once, and the raised count of changes turns its result into
	// undefined.
	choice.close();
	expect(await second).toBeUndefined();
});

test("without an address there is no place, until it is asked for again", async () => {
	const { choice } = open();
	sandbox.controls.next("geo", { http: 500 });
	drag(choice, east);
	expect(await choice.settled()).toBeUndefined();
	expect(choice.lost).toBe(true);
	// The failed point is still remembered, so the lookup is repeated without another drag.
	choice.readAddress();
	expect((await choice.settled())?.currLocationDetails).toBe(addressOf(east));
});
