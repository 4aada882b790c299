import type { AppointmentRecord } from "../../src/services/appointments";
import type { Call } from "../call.ts";
import { patientOf } from "./people.ts";
import { findProduct, picture } from "./products.ts";
import { careOf, Status } from "./visits.ts";

/** What doctors have referred the first account to and nobody has booked yet. */
const waiting = [
	{ referral_id: "5501", provider: "2113", prd_id: "ST11", insStatusCode: 3 },
	{
		referral_id: "5502",
		provider: "2311",
		prd_id: "ST03",
		insStatusCode: 3,
		tasks: ["902"],
	},
	{ referral_id: "5503", provider: "2201", prd_id: "ST02", insStatusCode: 2 },
];
const PATIENT = "0";

/** The referral that a booking names, if it is theirs. */
export function referralOf(call: Call, id: unknown) {
	const found =
		call.account.personal.uid === "1001" &&
		waiting.find(({ referral_id }) => referral_id === String(id));
	return found ? { ...found, rel_id: PATIENT } : undefined;
}

/** In lists of appointments it has a number as if it were one. */
const pendingId = (id: string) => `ref-${id}`;

/** On video the booking names the referral by its place in the list. */
const isBooked = (call: Call, id: string) =>
	careOf(call.world)
		.of(call.account)
		.some(
			({ request, status }) =>
				status !== Status.cancelled &&
				(request?.referral_id === id ||
					request?.referral_apnt_id === pendingId(id)),
		);

export function referralsOf(call: Call): AppointmentRecord[] {
	if (call.account.personal.uid !== "1001") return [];
	const pat_data = patientOf(call, call.account, PATIENT);
	return waiting.flatMap(({ provider: id, prd_id, tasks: _, ...referral }) => {
		const provider = careOf(call.world).find(id);
		if (!provider || isBooked(call, referral.referral_id)) return [];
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
