import type { ConfirmationRecord } from "../../src/services/bookings";
import type { Call } from "../call.ts";
import { currency } from "../features/catalogue.ts";
import { longDay } from "./days.ts";
import { namesOf } from "./people.ts";
import { findProduct } from "./products.ts";
import { titleOf } from "./providers.ts";
import { addressOf, spanOf, type Visit } from "./visits.ts";

export const utidOf = ({ provider }: Visit) =>
	({ doctor: "1", physio: "2", nurse: "3", lab: "4" })[provider.kind];

/** What several people get is named once, with their number. */
const countedNames = (names: string[]) =>
	[...new Set(names)].map((name) => {
		const count = names.filter((other) => other === name).length;
		return count > 1 ? `${name} × ${count}` : name;
	});

/** What the patient reads once a visit stands. */
export function confirmationOf(call: Call, visit: Visit): ConfirmationRecord {
	const { provider, price, date, apnt_id } = visit;
	const text = (words: [string, string]) => call.text(...words);
	const service = text(findProduct(visit.prd_id).name);
	const amount = price.toFixed(2);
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
			{ label: call.text("Day", "اليوم"), value: longDay(date, call.arabic) },
			{
				label: call.text("Time", "الوقت"),
				value: spanOf(visit, call.arabic),
			},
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
			{
				label: call.text("Appointment number", "رقم الموعد"),
				value: apnt_id,
				copyIconname: "copyIcon",
			},
		],
		priceObj: [
			{ name: service, value: amount },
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
