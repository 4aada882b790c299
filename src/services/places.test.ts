import { expect, test } from "vitest";
import "../../tests/sandbox";
import { getShortURLLocation } from "./places";

const towers = {
	currLocationDetails: expect.stringContaining("أبراج العليا"),
	geoLat: 24.7113,
	geoLng: 46.6745,
};

test.each([
	["with coordinates", "https://maps.example/towers", towers],
	["to a shared position", "https://maps.example/shared", towers],
	[
		"with a name, pasted without its scheme",
		"maps.example/museum",
		{
			currLocationDetails: "National Museum",
			geoLat: 24.6475,
			countryCode: "SA",
		},
	],
	["that shows no place", "https://news.example/today", undefined],
	["that is none", "", undefined],
])("a map link %s", async (_, link, place) => {
	const answer = await getShortURLLocation(link);
	if (place) expect(answer).toMatchObject({ status: true, data: place });
	else expect(answer).toEqual({ status: false, data: null });
});
