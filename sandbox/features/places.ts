import type { AddressBody, SavedLocation } from "../../src/services/addresses";
import type { Call, Handlers } from "../call.ts";
import type { Words } from "../care/providers.ts";
import { ok, refuse } from "../reply.ts";

/** A name is kept as it was typed; those that come with the sandbox have both languages. */
interface Row extends Omit<SavedLocation, "label" | "add"> {
	label: string | Words;
	add: string | Words;
}

interface Book {
	rows: Row[];
	next: number;
}

const mothersHouse: Row = {
	loc_id: "loc-700",
	label: ["Mother's house", "بيت الوالدة"],
	cty: "Al Malaz",
	con: "Saudi Arabia",
	add: [
		"5473 Al Bayan Street, Al Malaz, Riyadh 12831, Saudi Arabia",
		"5473 شارع البيان، الملز، الرياض 12831، السعودية",
	],
	lat: "24.6671",
	lon: "46.7312",
	map_provider: "mapbox",
	geocode_provider: "mapbox",
};

/** Every account has its own addresses. */
function bookOf(call: Call): Book {
	const { uid } = call.account.personal;
	return call.world.keep(`addresses-${uid}`, () => ({
		rows: uid === "1001" ? [mothersHouse] : [],
		next: 701,
	}));
}

const fields = ["label", "add", "lat", "lon"] as const;

function rowOf(call: Call, loc_id: string): Row | undefined {
	const body = (call.body ?? {}) as Partial<AddressBody>;
	const whole = fields.every((field) => String(body[field] ?? "") !== "");
	const placed = Number.isFinite(Number(body.lat) + Number(body.lon));
	if (!whole || !placed) return undefined;
	const { country, ...rest } = body as AddressBody;
	return { ...rest, con: country, loc_id };
}

const incomplete = (call: Call) =>
	refuse(1003, call.text("The address is not complete", "العنوان غير مكتمل"));
const unknown = (call: Call) =>
	refuse(
		1002,
		call.text("This address is no longer saved", "لم يعد هذا العنوان محفوظاً"),
	);

/** The addresses that an account keeps. */
export const places: Handlers = {
	locationList(call) {
		const { rows } = bookOf(call);
		return rows.length
			? ok(
					rows.map(({ label, add, ...row }) => ({
						...row,
						label: Array.isArray(label) ? call.text(...label) : label,
						add: Array.isArray(add) ? call.text(...add) : add,
					})),
				)
			: refuse(
					1001,
					call.text("You have no saved addresses", "ليس لديك عناوين محفوظة"),
				);
	},
	addAddress(call) {
		const book = bookOf(call);
		const row = rowOf(call, `loc-${book.next}`);
		if (!row) return incomplete(call);
		book.next += 1;
		book.rows.push(row);
		return ok(
			{},
			{ message: call.text("Your address is saved", "تم حفظ عنوانك") },
		);
	},
	editLocation(call) {
		const { rows } = bookOf(call);
		const at = rows.findIndex(({ loc_id }) => loc_id === call.body?.loc_id);
		if (at < 0) return unknown(call);
		const row = rowOf(call, rows[at].loc_id);
		if (!row) return incomplete(call);
		rows[at] = row;
		return ok(
			{},
			{ message: call.text("Your address is changed", "تم تعديل عنوانك") },
		);
	},
	deleteLocation(call) {
		const book = bookOf(call);
		const left = book.rows.filter(({ loc_id }) => loc_id !== call.body?.loc_id);
		if (left.length === book.rows.length) return unknown(call);
		book.rows = left;
		return ok(
			{},
			{ message: call.text("The address is deleted", "تم حذف العنوان") },
		);
	},
};
