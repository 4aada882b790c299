import type { Call } from "../call.ts";
import type { Item } from "./products.ts";
import { careOf, type Visit } from "./visits.ts";

interface Donations extends Item {
	perYear: number;
	time: [en: string, ar: string];
}

const donations = (
	id: string,
	perYear: number,
	price: number,
	time: Donations["time"],
): Donations => ({
	id,
	perYear,
	price,
	time,
	name: ["Blood donation", "التبرع بالدم"],
	desc: ["Whole blood", "دم كامل"],
	includes: [],
	prepare: [],
});

/** How often someone can give blood in a year, and what a visit costs. */
export const bloodPackages = [
	donations("81", 1, 90, ["Once a year", "مرة في السنة"]),
	donations("82", 2, 75, ["Twice a year", "مرتان في السنة"]),
	donations("83", 4, 60, ["Four times a year", "أربع مرات في السنة"]),
];

/** Whoever has been told that they may give blood; it holds for one booking. */
export const mayDonate = ({ world }: Call) =>
	world.keep("mayDonate", () => new Set<string>());

/** Programmes of donations by their subscription, with how many of them are paid for. */
export const programs: Record<string, { perYear: number; open: boolean }> = {
	"8801": { perYear: 4, open: true },
	"8802": { perYear: 2, open: false },
};

/** The visits that were booked for a subscription. */
export const visitsOf = (call: Call, sub_id: string): Visit[] =>
	careOf(call.world)
		.of(call.account)
		.filter(({ request }) => String(request?.sub_id) === sub_id);
