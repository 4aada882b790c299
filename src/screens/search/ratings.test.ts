import { expect, test } from "vitest";
import { ServicesType as Service } from "../../utility/enums";
import { ratingsOf } from "./AddRatingsAndReviews";

const row = { em: { uid: "2103" }, hp: { eid: "303" } };

test.each([
	[
		"a doctor at home",
		row,
		Service.HOME_VISIT_CONSULTATION,
		{ uid: "2103", utid: "1" },
	],
	[
		"the lab behind a row",
		row,
		Service.LAB_TECHNICIAN,
		{ eid: "303", utid: "4" },
	],
	[
		"a service without a kind of its own",
		row,
		Service.BLOOD_DONATION,
		{ eid: "303" },
	],
	[
		"a doctor alone, whatever is booked",
		{ em: row.em },
		Service.NURSE,
		{ uid: "2103", utid: "3" },
	],
	[
		"a doctor before anything is booked",
		{ em: row.em },
		undefined,
		{ uid: "2103", utid: "1" },
	],
])("the ratings of %s are asked for", (_, provider, service, body) => {
	expect(JSON.parse(JSON.stringify(ratingsOf(provider, service)))).toEqual(
		body,
	);
});
