import type { HealthProfile } from "../../services/family";
import {
	emptyHistory,
	type Group,
	groups,
	idsIn,
	type MedicalHistoryRecord,
	textsIn,
} from "../../utility/medicalHistory";
import { sameId } from "../../utility/sameId";

/** Has a card of its own besides its question: both show the same answers. */
export const chronic = groups.find(
	({ answer }) => answer === "have_chronic_disease",
) as Group;

export interface Health {
	record: MedicalHistoryRecord;
	body: NonNullable<HealthProfile["profileSec"]>;
	/** Diseases in the person's own words that no longer hold, to be ticked again. */
	unticked: string[];
}

const isEmpty = (part?: object | null) => !part || !Object.keys(part).length;

export function readHealth({ profileSec, medical }: HealthProfile): Health {
	const body = profileSec ?? {};
	return isEmpty(medical)
		? {
				record: emptyHistory(),
				body: { ...body, hgt: "", wgt: "", bmi: "" },
				unticked: [],
			}
		: { record: { ...medical }, body, unticked: [] };
}

export const hasChronic = (record: MedicalHistoryRecord) =>
	idsIn(record, chronic).length > 0 || textsIn(record, chronic).length > 0;

/** Whoever has a disease has answered the question. */
export const keptChronic = (record: MedicalHistoryRecord) =>
	hasChronic(record) ? { ...record, [chronic.answer]: true } : record;

/** What the server is told. A height that is not known here must not take away the one it has. */
export function healthBody(
	{ record, body: { hgt, wgt } }: Health,
	rel_id: string | undefined,
	diseases: { id: string }[],
) {
	const chosen = idsIn(record, chronic);
	const offered = diseases.filter(({ id }) =>
		chosen.some((one) => sameId(one, id)),
	);
	return {
		...keptChronic(record),
		[chronic.chosen]: [
			...offered.map(({ id }) => id),
			...chosen.filter((one) => !diseases.some(({ id }) => sameId(id, one))),
		],
		rel_id,
		type: "medical" as const,
		...(hgt && { hgt }),
		...(wgt && { wgt }),
	};
}

/** The server reckons anew from what it was told. */
export function savedHealth(
	before: Health,
	saved: (HealthProfile["profileSec"] & MedicalHistoryRecord) | undefined,
): Health {
	if (!saved) return before;
	const { hgt, wgt, bmi, bmi_unit, ht_unit, wgt_unit, bmi_text } = saved;
	return {
		...before,
		body: { hgt, wgt, bmi, bmi_unit, ht_unit, wgt_unit, bmi_text },
		unticked: textsIn(saved, chronic).length ? before.unticked : [],
	};
}
