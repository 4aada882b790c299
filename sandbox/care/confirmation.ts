/*
 * Turns a booked visit into the record that the patient reads afterwards: what, who, when, where,
 * how to prepare and what it costs. The helpers each supply one part, and confirmationOf merges
 * the visit with its additions first, then assembles the parts in display order. Texts follow the
 * language of the call, and parts with nothing to say are left out.
 */
import type { ConfirmationRecord } from "../../src/services/bookings";
import type { Call } from "../call.ts";
import { currency } from "../features/catalogue.ts";
import { allTasks, instructions } from "../features/search.ts";
import { longDay } from "./days.ts";
import { allPackages, labTests } from "./labWork.ts";
import { namesOf } from "./people.ts";
import { findProduct } from "./products.ts";
import { titleOf } from "./providers.ts";
import { addressOf, spanOf, type Visit, whenOf } from "./visits.ts";

/**
 * Chosen by the provider's kind, so a nurse's visit gives "3". A new kind needs its own entry
 * here.
 */
export const utidOf = ({ provider }: Visit) =>
	({ doctor: "1", physio: "2", nurse: "3", lab: "4" })[provider.kind];

/** What several people get is named once, with their number. */
const countedNames = (names: string[]) =>
	[...new Set(names)].map((name) => {
		// Counts in the full list while the loop runs over the distinct names, which keep the
		// order of first appearance: Flu, Measles, Flu becomes "Flu × 2", "Measles".
		const count = names.filter((other) => other === name).length;
		return count > 1 ? `${name} × ${count}` : name;
	});

/** How to get ready for what is booked, each thing once. */
export const preparationOf = (call: Call, items: Visit["items"]) => [
	...new Set(
		instructions(
			call,
			[...allPackages, ...labTests, ...allTasks].filter(({ name }) =>
				items.some(([en]) => en === name[0]),
			),
		),
	),
];

/** When it is; a series names each of its visits, and how many have no time yet. */
function times(call: Call, visit: Visit) {
	// The series holds the visits after this one; later is only a number, since those visits have
	// no date.
	const { series = [], later } = visit;
	if (!series.length && !later)
		return [
			{
				label: call.text("Day", "اليوم"),
				value: longDay(visit.date, call.arabic),
			},
			{ label: call.text("Time", "الوقت"), value: spanOf(visit, call.arabic) },
		];
	// This visit goes first so that the numbering starts with it: two in the series and later 3
	// give Visit 1 to Visit 3, then a row with "3".
	return [
		...[visit, ...series].map((one, index) => ({
			label: call.text(`Visit ${index + 1}`, `الزيارة ${index + 1}`),
			value: whenOf(one, call.arabic),
		})),
		...(later
			? [
					{
						label: call.text("Still to be planned", "زيارات دون موعد"),
						value: String(later),
					},
				]
			: []),
	];
}

/** What the patient reads once a visit stands. */
export function confirmationOf(call: Call, booked: Visit): ConfirmationRecord {
	// Fields in added win over those of the booking, and the booking itself stays unchanged. Read
	// from visit below, not from booked, or the additions are lost.
	const visit = { ...booked, ...booked.added };
	const { provider, price, apnt_id, series = [], later = 0 } = visit;
	// The 1 is this visit: two more in the series and 3 without a time make 6.
	const visits = 1 + series.length + later;
	const text = (words: [string, string]) => call.text(...words);
	const service = text(findProduct(visit.prd_id).name);
	// The price is per visit, and visits still to be planned are charged too: 150 for 6 visits
	// gives "900.00".
	const amount = (price * visits).toFixed(2);
	// Items are matched to the catalogue by their exact English name, so one that is worded
	// differently there adds no instructions.
	const before = preparationOf(call, visit.items);
	// Optional rows are spread from an empty array when absent, which leaves no gap in the list.
	// The VAT sentence depends on the account holder's natio, not the patient's, and does not
	// alter the amount.
	return {
		pay_notes: call.text("Your appointment is booked", "تم حجز موعدك"),
		appointmentID: apnt_id,
		utid: utidOf(visit),
		service_title: service,
		live_tracking: !visit.video,
		currency: currency(call),
		eventObj: [],
		details: [
			{ label: call.text("Service", "الخدمة"), value: service, showbold: true },
			{
				label: call.text("Provider", "مقدم الرعاية"),
				value: text(provider.name),
				desc: text(titleOf(provider, visit.prd_id)),
			},
			{
				label: call.text("Patient", "المريض"),
				value: namesOf(call, visit),
			},
			...times(call, visit),
			...(visit.items.length
				? [
						{
							label: call.text("Booked", "المحجوز"),
							value: countedNames(visit.items.map(text)).join(
								call.text(", ", "، "),
							),
						},
					]
				: []),
			...(visit.addr
				? [
						{
							label: call.text("Address", "العنوان"),
							value: addressOf(call, visit),
						},
					]
				: []),
			...(before.length
				? [
						{
							label: call.text("Before the visit", "قبل الزيارة"),
							value: before.join(call.text(". ", "، ")),
						},
					]
				: []),
			{
				label: call.text("Appointment number", "رقم الموعد"),
				value: apnt_id,
				copyIconname: "copyIcon",
			},
		],
		priceObj: [
			{
				name: visits > 1 ? `${service} × ${visits}` : service,
				value: amount,
			},
			{ name: call.text("Total", "الإجمالي"), value: amount },
		],
		priceTerms:
			call.account.personal.natio === "SA"
				? call.text("You pay no VAT", "لا تدفع ضريبة القيمة المضافة")
				: call.text(
						"The price includes VAT",
						"السعر شامل ضريبة القيمة المضافة",
					),
	};
}
