import type { Call, Handlers } from "../call.ts";
import { utidOf } from "../care/confirmation.ts";
import { clockTime, longDay, seriesGoesOn } from "../care/days.ts";
import { instantCard } from "../care/instant.ts";
import { patientOf } from "../care/people.ts";
import { closed } from "../care/pharmacy.ts";
import { findProduct, picture } from "../care/products.ts";
import { isBooked, referralOf } from "../care/referrals.ts";
import { trackingOf } from "../care/tracking.ts";
import {
	careOf,
	lengthOf,
	refusal,
	Status,
	type Visit,
} from "../care/visits.ts";
import { ok } from "../reply.ts";
import { minutesTo, recordOf } from "./appointments.ts";
import { recentOrders } from "./pharmacy.ts";

const DAY = 24 * 60;
const CHAT = 60;

/** A card of the home's deck. Video visits show on their day, home visits from the day before. */
function cardOf(call: Call, visit: Visit) {
	const { provider, apnt_id, date, slt_tym } = visit;
	const text = (words: [string, string]) => call.text(...words);
	const product = findProduct(visit.prd_id);
	const shared = {
		activity_id: apnt_id,
		apnt_id,
		product_icon: picture(call, product.img),
	};
	if (visit.video)
		return {
			...shared,
			type_of_booking: "TELEMEDICINE",
			service_name: text(product.name),
			dr_name: text(provider.name),
			name: text(provider.name),
			uid: provider.id,
			stid: "ST1",
			status: visit.status,
			isReschedule: false,
			date,
			slt_tym,
			slt_dur: lengthOf(visit),
			timezone: "Asia/Riyadh",
			chat_label: call.text("Join the consultation", "انضم إلى الاستشارة"),
		};
	return {
		...shared,
		type_of_booking: "NORMAL",
		url: "",
		e_info: { prod_name: text(product.name), nme: text(provider.name) },
		...(visit.stage
			? trackingOf(call, visit)
			: {
					trackingData: [],
					tracking_status: "",
					noTrackingData: {
						title: call.text("Your visit", "زيارتك"),
						date: longDay(date, call.arabic),
						time: clockTime(slt_tym, call.arabic),
					},
				}),
	};
}

/** Sessions still to be planned and a referral to be booked: nobody's doing but the server's. */
function reminders(call: Call) {
	const patient = patientOf(call, call.account, "0");
	const therapist = careOf(call.world).find("2201");
	const doctor = careOf(call.world).find("2113");
	if (!therapist || !doctor) return [];
	const care = careOf(call.world);
	const waits =
		call.account.personal.uid === "1001" &&
		referralOf(call, "5501") &&
		!isBooked(call, "5501");
	const referral = {
		type_of_booking: "InsuranceReferal",
		activity_id: "ref-5501",
		referral_id: "5501",
		ref_id: "5501",
		title: call.text("Referral from your doctor", "إحالة من طبيبك"),
		desc: call.text(...doctor.title),
		insuranceLabel: call.text("Insurance", "التأمين"),
		icon: "insuranceblueIcon",
		labelicon: "",
		insuranceStatusLabel: call.text("Approved", "تمت الموافقة"),
		insStatusCode: 3,
		is_insurance: true,
		referalArray: [
			{
				label: call.text("Doctor", "الطبيب"),
				value: call.text(...doctor.name),
			},
			{ label: call.text("Patient", "المريض"), value: patient.name },
		],
		insuranceDetails: {
			label: call.text("Insurance", "التأمين"),
			icon: "",
			value: call.text("Approved", "تمت الموافقة"),
		},
		approvalNumber: {
			label: call.text("Approval number", "رقم الموافقة"),
			value: "88213",
		},
		service_type: "ST1",
		utid: "1",
		prd_id: "ST11",
		prod_id: "ST11",
		type: "doctor",
		emp_id: doctor.id,
		dept_id: doctor.dept,
		lat: String(doctor.facility.lat),
		lon: String(doctor.facility.lon),
		pat_data: patient,
		url: "",
		providerFlow: false,
	};
	return [
		...(waits ? [referral] : []),
		...care.openFor(call.account).map(([sub_id, id]) => {
			const provider = care.find(id) ?? therapist;
			const nurse = provider.kind === "nurse";
			const product = call.text(...findProduct(nurse ? "ST034" : "ST02").name);
			const left = care.visitsLeft[sub_id];
			const name = call.text(...provider.name);
			return {
				type_of_booking: "SESSION",
				activity_id: `ses-${sub_id}`,
				product_img: picture(
					call,
					nurse ? "service-dialysis" : "service-physio",
				),
				product_name: product,
				sessn_txt: left
					? call.text(`${left} to plan`, `زيارات دون موعد: ${left}`)
					: call.text("Session 2 of 5", "الجلسة 2 من 5"),
				provider_name: name,
				text: call.text("Plan your next session", "حدد موعد جلستك القادمة"),
				sub_id,
				utid: nurse ? "3" : "2",
				eid: provider.facility.eid,
				gnd: "A",
				emp_id: provider.id,
				name,
				img: picture(call, provider.img),
				dsgn: call.text(...provider.title),
				prod_name: product,
				con_date: seriesGoesOn(),
			};
		}),
	];
}

const radians = (degrees: unknown) => (Number(degrees) * Math.PI) / 180;

/** Kilometres between two points of the same region. */
function distance(
	from: { lat?: unknown; lon?: unknown },
	to: { lat?: unknown; lon?: unknown },
) {
	const middle = (radians(from.lat) + radians(to.lat)) / 2;
	const x = (radians(to.lon) - radians(from.lon)) * Math.cos(middle);
	return Math.hypot(x, radians(to.lat) - radians(from.lat)) * 6371;
}
const REACH = 60;

export const home: Handlers = {
	multiPatientMyAppointments(call) {
		const upcoming = careOf(call.world)
			.of(call.account)
			.filter(({ status }) => status === Status.upcoming);
		const soon = upcoming.filter((visit) => {
			const minutes = minutesTo(visit);
			return minutes > -CHAT && minutes < (visit.video ? DAY : 2 * DAY);
		});
		const visits = upcoming.map((visit) => ({
			...recordOf(call, visit),
			type_of_booking: "appointment",
			utid: utidOf(visit),
			url: "",
			date_string: `${longDay(visit.date, call.arabic)} ${clockTime(visit.slt_tym, call.arabic)}`,
		}));
		const orders = recentOrders(call).filter(
			({ status = "" }) => !closed.includes(status),
		);
		return ok([...orders, ...visits], {
			ongoingOrders: [
				// The strip of recent orders has them as well.
				...orders,
				...instantCard(call),
				...soon.map((visit) => cardOf(call, visit)),
				...reminders(call),
			],
		});
	},

	referalList(call) {
		const doctor = careOf(call.world).find("2105");
		if (!doctor || call.account.personal.uid !== "1001") return ok([]);
		return ok([
			{
				title: call.text("Your doctor has referred you", "أحالك طبيبك"),
				desc: call.text(...doctor.title),
				button_text: call.text("Book now", "احجز الآن"),
				img: picture(call, doctor.img),
				prescription_id: "",
				apnt_id: "700001",
				utid: "1",
				prod_id: "ST11",
				prd_id: "ST11",
				service_type: "ST1",
				type: "doctor",
				uid: doctor.id,
				eid: doctor.facility.eid,
				lat: String(doctor.facility.lat),
				lon: String(doctor.facility.lon),
				dept_id: doctor.dept,
				pat_data: patientOf(call, call.account, "0"),
				url: "",
			},
		]);
	},

	checkTheDistence(call) {
		const { origin, dest } = call.body ?? {};
		// A link to a doctor without a place is always within reach.
		if (!dest?.lat || !dest?.lon) return ok();
		return distance(origin ?? {}, dest) <= REACH
			? ok()
			: refusal(
					call,
					1001,
					"This provider does not come to your location",
					"مقدم الرعاية لا يصل إلى موقعك",
				);
	},
};
