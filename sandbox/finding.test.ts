/*
 * Checks two searches: that a district is found however fully it is typed, and that search results
 * come in the order of their first free time.
 */
import { expect, test } from "vitest";
import { findPlaces } from "../src/services/places";
import { stores } from "../src/stores";
import { connect } from "../tests/connect";
import { today } from "./care/days";

test.each(["الياسمين", "حي الياسمين", "حي الياسمين الرياض"])(
	"%s is found on the map",
	async (typed) => {
		expect(JSON.stringify(await findPlaces(typed))).toContain("الياسمين");
	},
);

test("whoever is free first is listed first", async () => {
	const { bookings } = stores;
	await connect();
	bookings.setServiceInfo({ service: 0, serviceId: "ST1", empTypeId: "1" });
	bookings.setSearchDate(today());
	const { data = [] } = await bookings.getSearchResults({});
	// Takes today's first available slot, or else the first one of the next date.
	const free = data.map(({ slots = [], nextday_slots = [], next_date }) => {
		const slot = slots.find(({ available }) => available);
		return slot
			? `${today()} ${slot.strt_tym}`
			: `${next_date} ${nextday_slots[0]?.strt_tym}`;
	});
	// An empty list would count as sorted.
	expect(free.length).toBeGreaterThan(10);
	expect(free).toEqual(free.toSorted());
});
