import type { DrugLine, TicketRequest } from "../../../services/pharmacy";

/** Boxes are missing: how many, of each medicine. Every other reason only names the medicines. */
export const MISSING = 4;

/** What a request says of the medicines, of which so many are concerned. */
export const concerned = (
	drugs: DrugLine[],
	counts: number[],
	reason: number,
): NonNullable<TicketRequest["ticket_obj"]> =>
	reason === MISSING
		? drugs.flatMap(({ registerNumber, ordered }, at) =>
				counts[at]
					? [{ missed: counts[at], reg_id: registerNumber, ordered }]
					: [],
			)
		: drugs.filter((_, at) => counts[at]).map((drug) => drug.registerNumber);
