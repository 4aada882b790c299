import { categoriesOf, type ProviderRecord } from "../../services/search";
import type { Stores } from "../../stores";
import { amountOf } from "../../utility/amounts";
import { convertDateFormat, convertTimeFormat } from "../../utility/dates";
import { ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { comma } from "../search/providerView";
import type { CheckoutState } from "./state";

interface ChosenTime {
	day?: string;
	strt_tym?: string;
	end_tym?: string;
}

const weekDays = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"];

/** "Wed, 23 Dec 2026" */
const dayText = (day: string) =>
	getString(weekDays[new Date(`${day}T00:00:00Z`).getUTCDay()]) +
	comma +
	convertDateFormat(day);

/** What was chosen before the search: tasks, tests, packages. Several patients have a list of their own. */
function itemNames(row: ProviderRecord, treatments: string[]): string {
	return [
		...treatments,
		...(row.testDetails ?? []).map(({ tsk_nm }) => tsk_nm),
		...categoriesOf(row).flatMap(({ catgoryname, testdetails }) =>
			testdetails?.length
				? testdetails.map(({ tst_nm }) => tst_nm)
				: catgoryname,
		),
	]
		.filter(Boolean)
		.join(comma);
}

/** Chosen where no list of providers was: the request alone knows the time, and of a refill only the search knows its day. */
const slotOfRequest = ({
	getSessionReq: { date, ...slot },
	getforPharamacy,
	searchForDate,
}: Stores["bookings"]): ChosenTime => ({
	...slot,
	day: getforPharamacy ? searchForDate : (date as string),
});

/** When, what for and how much, as the booking will be sent. */
export function visitOf(
	{ bookings }: Stores,
	{ insured, pricedForGuest, isfromAppointment }: Partial<CheckoutState> = {},
) {
	const { doctorBio, doctorsBioData, service } = bookings;
	/** Donors choose who comes, and when, after this step, and a doctor right now is whoever is free: what is there is from an earlier try. */
	const open =
		service === Service.BLOOD_DONATION ||
		Boolean(bookings.instuntconsultation_prd_id);
	const provider = open ? undefined : doctorBio;
	const row = provider ?? {};
	const { day, strt_tym, end_tym }: ChosenTime = open
		? {}
		: bookings.getNewDoctorFlow
			? slotOfRequest(bookings)
			: (doctorsBioData.Slot ?? {});
	const followUp =
		bookings.getfollowupreq.id && !bookings.getSlectedPatienList.length;
	/** A list may show what an insured patient pays; whoever pays themselves pays all of it. */
	const listed = row.covered ? row.em?.fee : row.discounted_price?.fee;
	const full = pricedForGuest ? undefined : listed;
	const plan =
		service === Service.NURSE_SESSION ||
		service === Service.PHYSIOTHERAPIST_SESSION ||
		service === Service.CAREGIVER
			? bookings.sessionPlan
			: undefined;
	/** All visits of a series together. */
	const fee = plan?.ttl_prc ?? (followUp ? 0 : (insured?.pay_amount ?? full));
	const price = amountOf(fee);
	return {
		provider,
		day: day && dayText(day),
		time:
			strt_tym &&
			[strt_tym, end_tym]
				.flatMap((time) => (time ? convertTimeFormat(time) : []))
				.join(" – "),
		items: itemNames(
			row,
			service === Service.PHYSIOTHERAPIST
				? bookings.treatmentNames
				: [plan?.title ?? ""],
		),
		/** Over the phone nobody comes to a place. */
		atHome: service !== Service.VIDEO_CONSULTATION,
		price,
		currency: row.discounted_price?.currency,
		/** An amount that nobody can reckon with: as the server words it. */
		sum: price === undefined && fee ? String(fee) : undefined,
		/** Where no list of providers was, or a guest's, the servers tell the price with the payment. */
		pricedLater:
			Boolean(
				bookings.instuntconsultation_prd_id ||
					bookings.getNewDoctorFlow ||
					pricedForGuest ||
					isfromAppointment,
			) && !bookings.getSlectedPatienList.length,
	};
}
