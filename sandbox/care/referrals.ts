import type { AppointmentRecord } from "../../src/services/appointments";
import type { ReferralItem } from "../../src/services/search";
import type { Call } from "../call.ts";
import { patientOf } from "./people.ts";
import { findProduct, type Item, picture } from "./products.ts";
import type { Words } from "./providers.ts";
import { careOf, Status } from "./visits.ts";

/** One thing that a referral asks for. */
interface Asked extends Item {
	covered: boolean;
	available: boolean;
}

interface Referral {
	referral_id: string;
	provider: string;
	prd_id: string;
	/** Of the insurer: 0 waits, 1 rejected, 2 partly approved, 3 approved, 4 in progress, 5 closed. */
	insStatusCode: number;
	tasks?: string[];
	asked?: Asked[];
	/** Only the insurance's own lists tell of it. */
	apart?: boolean;
	/** The operator's own page books it. */
	byPage?: boolean;
}

const asked = (
	id: string,
	name: Words,
	price: number,
	covered: boolean,
	available = true,
): Asked => ({
	...{ id, name, price, covered, available },
	desc: name,
	includes: [],
	prepare: [["Wear loose clothes", "ارتدِ ملابس مريحة"]],
});

/** What doctors have referred people to and nobody has booked yet. */
const waiting: Referral[] = [
	{ referral_id: "5501", provider: "2113", prd_id: "ST11", insStatusCode: 3 },
	{
		referral_id: "5502",
		provider: "2311",
		prd_id: "ST03",
		insStatusCode: 3,
		tasks: ["902"],
	},
	{
		referral_id: "5503",
		provider: "2201",
		prd_id: "ST02",
		insStatusCode: 2,
		asked: [
			asked("61", ["Back exercises", "تمارين الظهر"], 150, true),
			asked("62", ["Neck massage", "تدليك الرقبة"], 120, true),
			asked("63", ["Electrotherapy", "العلاج الكهربائي"], 90, false),
			asked("64", ["Water therapy", "العلاج المائي"], 200, false, false),
		],
	},
	{
		referral_id: "5504",
		provider: "2311",
		prd_id: "ST03",
		insStatusCode: 1,
		tasks: ["904"],
		apart: true,
	},
	{
		referral_id: "5505",
		provider: "2103",
		prd_id: "ST01",
		insStatusCode: 0,
		apart: true,
	},
	{
		referral_id: "5506",
		provider: "2113",
		prd_id: "ST11",
		insStatusCode: 4,
		apart: true,
		byPage: true,
	},
	{
		referral_id: "5507",
		provider: "2201",
		prd_id: "ST02",
		insStatusCode: 5,
		apart: true,
	},
];
const PATIENT = "0";

/** What people have done with their referrals, by account and referral. */
const done = (call: Call) =>
	call.world.keep(
		"referrals",
		() => new Map<string, "cancelled" | "asked again">(),
	);
const keyOf = (call: Call, id: string) => `${call.account.personal.uid} ${id}`;

export const turnReferral = (
	call: Call,
	id: string,
	turn: "cancelled" | "asked again",
) => done(call).set(keyOf(call, id), turn);

/** The referral that a request names, as long as it stands. */
export function referralOf(call: Call, id: unknown) {
	const found = waiting.find(({ referral_id }) => referral_id === String(id));
	const turn = found && done(call).get(keyOf(call, found.referral_id));
	if (!found || turn === "cancelled") return undefined;
	return {
		...found,
		insStatusCode: turn === "asked again" ? 0 : found.insStatusCode,
		rel_id: PATIENT,
	};
}

/** The insurer's answers by their code: a sign, and the words. */
export const approvalStates: [icon: string, ...Words][] = [
	["pendingIcon", "Waiting", "قيد الانتظار"],
	["rejectedIcon", "Rejected", "مرفوضة"],
	["partiallyApprovedIcon", "Partly approved", "موافقة جزئية"],
	["confirmationCircleIcon", "Approved", "تمت الموافقة"],
	["processingIcon", "In progress", "قيد المعالجة"],
	["pendingIcon", "Closed", "مغلقة"],
];

/** The two lists from which someone chooses what to book. */
export function askedOf(
	call: Call,
	{ asked = [] }: Pick<Referral, "asked">,
	selected: unknown[] = [],
) {
	const listed = (wanted: boolean): ReferralItem[] =>
		asked
			.filter(({ covered }) => covered === wanted)
			.map(({ id, name, price, available, prepare }) => ({
				id,
				name: call.text(...name),
				// What is left to pay. Both forms come from the servers.
				price: wanted ? 0 : price.toFixed(2),
				available,
				isSelected: selected.map(String).includes(id),
				insts: prepare.map((words) => call.text(...words)),
			}));
	return {
		insCovered: listed(true),
		uncovered: listed(false),
		currency: call.text("SAR", "ر.س"),
	};
}

/** What is booked of a referral: all of it, unless some was chosen. */
export function chosenOf(
	{ asked = [] }: Pick<Referral, "asked">,
	selected?: unknown[],
) {
	const ids = selected?.map(String);
	const chosen = asked.filter(({ id, available, covered }) =>
		ids ? available && ids.includes(id) : covered,
	);
	return {
		covered: chosen.filter(({ covered }) => covered),
		own: chosen.filter(({ covered }) => !covered),
	};
}

/** In lists of appointments it has a number as if it were one. */
const pendingId = (id: string) => `ref-${id}`;

/** On video the booking names the referral by its place in the list. */
export const isBooked = (call: Call, id: string) =>
	careOf(call.world)
		.of(call.account)
		.some(
			({ request, status }) =>
				status !== Status.cancelled &&
				(request?.referral_id === id ||
					request?.referral_apnt_id === pendingId(id)),
		);

/** Those that lists of appointments show. */
export const referralsOf = (call: Call): AppointmentRecord[] =>
	call.account.personal.uid === "1001"
		? waiting.flatMap(({ referral_id, apart }) =>
				apart ? [] : listedReferral(call, referral_id),
			)
		: [];

/** All of one person's, by the state in which the insurer has them. */
export const approvalsOf = (call: Call, rel_id: unknown) =>
	(String(rel_id) === PATIENT && call.account.personal.uid === "1001"
		? waiting
		: []
	)
		.flatMap(({ referral_id }) => listedReferral(call, referral_id))
		.sort((one, other) => one.insStatusCode - other.insStatusCode);

/** A referral as lists know it; none once it is booked or cancelled. */
function listedReferral(call: Call, referral_id: string) {
	const pat_data = patientOf(call, call.account, PATIENT);
	return [referralOf(call, referral_id) ?? []].flat().flatMap((found) => {
		const { provider: id, prd_id, insStatusCode } = found;
		const referral = { referral_id, insStatusCode };
		const provider = careOf(call.world).find(id);
		if (!provider || isBooked(call, referral_id)) return [];
		const product = findProduct(prd_id);
		const approved = referral.insStatusCode === 3;
		return {
			...referral,
			apnt_id: pendingId(referral.referral_id),
			status: 3,
			name: call.text(...provider.name),
			img: picture(call, provider.img),
			subType: call.text("Referral from your doctor", "إحالة من طبيبك"),
			stid: String(product.stid),
			service_type: String(product.stid),
			utid: String(product.utid),
			prd_id,
			prod_id: prd_id,
			prod_name: call.text(...product.name),
			type: provider.kind === "doctor" ? "doctor" : "service",
			emp_id: provider.id,
			uid: provider.id,
			eid: provider.facility.eid,
			dept_id: provider.dept,
			lat: provider.facility.lat,
			lon: provider.facility.lon,
			pat_data,
			...(found.byPage && {
				url: `${call.origin}/pages/booking?service=video`,
			}),
			apnt_info: [
				{
					label: call.text("Patient: ", "المريض: "),
					value: pat_data.name,
					colour: "#706E7C",
				},
			],
			insurance_details: {
				icon_name: "insuranceblueIcon",
				key: call.text("Insurance: ", "التأمين: "),
				value: approved
					? call.text("Approved", "تمت الموافقة")
					: call.text("Partly approved", "موافقة جزئية"),
			},
			book_now: true,
			pay_incash: false,
			drNewFlow: false,
			providerFlow: false,
		};
	});
}
