import type { PrescriptionRecord } from "../../src/services/family";
import type {
	PrescribedDrug,
	PrescriptionDetailRecord,
} from "../../src/services/pharmacy";
import { insuredPerson } from "../accounts/memberships.ts";
import type { Call, Handlers } from "../call.ts";
import { programmeOf } from "../care/chronicProgramme.ts";
import { clockTime, longDay, plusDays } from "../care/days.ts";
import { daysInWords, findMedicine, type Medicine } from "../care/medicines.ts";
import { patientOf } from "../care/people.ts";
import {
	isExpired,
	type Prescription,
	pharmacyOf,
	VALID_DAYS,
	visitOf,
} from "../care/pharmacy.ts";
import { picture } from "../care/products.ts";
import type { Words } from "../care/providers.ts";
import { careOf, ownVisit, refusal } from "../care/visits.ts";
import { ok } from "../reply.ts";
import { setProgrammeReminder } from "./chronicCare.ts";
import { doctorOf, noPrescription } from "./pharmacy.ts";

/** The pharmacies that take prescriptions from the app; one does not answer at the moment. */
export const partners: {
	id: string;
	logo: string;
	name: Words;
	closed?: boolean;
}[] = [
	{ id: "9001", logo: "301", name: ["Al Wurud Pharmacy", "صيدلية الورود"] },
	{
		id: "9002",
		logo: "302",
		name: ["Pharmacy of the Quarter", "صيدلية الحي"],
	},
	{
		id: "9003",
		logo: "303",
		name: ["Night Pharmacy", "صيدلية الليل"],
		closed: true,
	},
];

interface Asked {
	title: Words;
	where: Words;
	id: string;
}

/** What has been asked for, by prescription; reminders by prescription and medicine. */
const asked = (call: Call) =>
	call.world.keep("prescribed", () => ({
		requests: {} as Record<string, Asked>,
		reminders: {} as Record<string, { times: string[]; body: unknown }>,
		last: 93_000,
	}));

const reference = ({ id }: Prescription) => `PR-${id}`;

/** Repeated every day, on days of the week, or on dates. */
const repeats = (at: number) => [1, 1, 3, 4][at % 4] ?? 1;
const keyOf = ({ id }: Prescription, { register }: Medicine) =>
	`${id} ${register}`;

const timesOf = (call: Call, times: string[]) =>
	times.map((time) => clockTime(time, call.arabic)).join(call.text(", ", "، "));

/** Everything that someone is reminded of, and when. */
export function remindersOf(call: Call) {
	const { reminders } = asked(call);
	const prescribed = pharmacyOf(call.world)
		.of(call.account)
		.flatMap((one) =>
			one.lines.map(({ medicine: { register } }) => ({
				register,
				times: reminders[`${one.id} ${register}`]?.times,
			})),
		);
	const programme = Object.entries(programmeOf(call).reminders).map(
		([register, { active, times }]) => ({
			register,
			times: active ? times : undefined,
		}),
	);
	return [...programme, ...prescribed].flatMap(({ register, times }) => {
		const found = findMedicine(register);
		return found && times
			? [{ name: call.text(...found.name), at: timesOf(call, times) }]
			: [];
	});
}

function medicine(
	call: Call,
	prescription: Prescription,
	one: Medicine,
	at: number,
): PrescribedDrug {
	const set = asked(call).reminders[keyOf(prescription, one)];
	const fact = (en: string, ar: string, value: string) => ({
		label: call.text(en, ar),
		value,
	});
	return {
		scientific_name: call.text(...one.name),
		register_number: one.register,
		presc_id: prescription.id,
		type: repeats(at),
		times: 2,
		is_medicine: true,
		is_reminder: set !== undefined,
		...(set && {
			rem_lbl: call.text("Reminder", "التذكير"),
			rem_val: timesOf(call, set.times),
		}),
		drug_details: [
			fact("Dose", "الجرعة", call.text(...one.dose)),
			fact("For", "المدة", call.text(...daysInWords(one.days))),
			...(one.advice
				? [fact("Please note", "تعليمات", call.text(...one.advice))]
				: []),
		],
	};
}

function details(
	call: Call,
	prescription: Prescription,
): PrescriptionDetailRecord {
	const expired = isExpired(prescription);
	const request = asked(call).requests[prescription.id];
	const patient = patientOf(call, call.account, prescription.rel_id);
	const last = Number(prescription.id) % 3;
	return {
		apnt_id: visitOf(prescription),
		is_expired: expired,
		detailsArray: [
			{
				label: call.text("Doctor", "الطبيب"),
				value: doctorOf(call, prescription),
				img: picture(
					call,
					careOf(call.world).find(prescription.doctor)?.img ?? "",
				),
			},
			{
				icon_name: "voucherIkon",
				label: call.text("Prescription number", "رقم الوصفة"),
				value: prescription.id,
				copy_icon: "copyIcon",
				statuslabel: expired
					? call.text("Expired", "منتهية")
					: call.text("Valid", "سارية"),
			},
			{
				icon_name: "sessionCalendarIcon",
				label: call.text("Valid until", "صالحة حتى"),
				value: longDay(plusDays(prescription.day, VALID_DAYS), call.arabic),
			},
		],
		pat_obj: { label: call.text("Patient", "المريض"), value: patient.name },
		...(request && {
			req_obj: {
				req_ttl: call.text("Request to the pharmacy", "الطلب من الصيدلية"),
				req_txt: call.text(...request.where),
				order_id: request.id,
				sent_txt: call.text("Sent", "تم الإرسال"),
				req_status: call.text(...request.title),
			},
		}),
		drugs: prescription.lines.map(({ medicine: one }, at) =>
			medicine(call, prescription, one, at),
		),
		show_report_problem: !expired,
		...(!expired &&
			last !== 2 && {
				pharam_desc: {
					icon: "insuranceIcon",
					desc: call.text(
						"Your insurance is checked by the pharmacy",
						"تتحقق الصيدلية من تغطية تأمينك",
					),
				},
			}),
		list:
			last === 2 || request
				? []
				: partners.map(({ id, logo }) => ({
						img: picture(call, `facility-${logo}`),
						apnt_id: visitOf(prescription),
						ref_id: reference(prescription),
						pharm_id: id,
					})),
		order_label: call.text("Order the medicines", "اطلب الأدوية"),
		delivery_options:
			last === 0
				? [
						{
							id: 0,
							icon: "medIcon",
							title: call.text("Pick up", "استلام من الصيدلية"),
						},
						{
							id: 1,
							icon: "newLocMapIcon",
							title: call.text("Delivery", "توصيل إلى المنزل"),
						},
					]
				: [],
		drugsInfo: [
			{
				med_ttl: call.text("Medicines", "الأدوية"),
				ins_cvrd_ttl: insuredPerson(call, prescription.rel_id)
					? call.text("Covered by your insurance", "يغطيها تأمينك")
					: call.text("Not covered by insurance", "لا يغطيها التأمين"),
				med_count_lbl: call.text(
					`${prescription.lines.length} in all`,
					`العدد ${prescription.lines.length}`,
				),
				pres_url: `${call.origin}/papers/prescription-${prescription.id}.pdf`,
			},
		],
	};
}

/** What an appointment's doctor has prescribed; some pages know no more than the appointment. */
const prescribedAt = (call: Call, apnt_id: unknown) =>
	pharmacyOf(call.world)
		.of(call.account)
		.find((one) => visitOf(one) === String(apnt_id));

/** Keeps what was asked of a pharmacy; the prescription's page shows it from then on. */
function request(
	call: Call,
	prescription: Prescription | undefined,
	where: Words,
) {
	pharmacyOf(call.world).requests.push(call.body);
	const kept = asked(call);
	kept.last += 1;
	const title: Words = ["With the pharmacy", "لدى الصيدلية"];
	if (prescription) {
		kept.requests[prescription.id] = { id: String(kept.last), title, where };
		prescription.sent = true;
	}
	return {
		title: call.text("Your prescription was sent", "تم إرسال وصفتك"),
		desc: call.text(
			"The pharmacy will call you to confirm the order",
			"ستتصل بك الصيدلية لتأكيد الطلب",
		),
		order_id: String(kept.last),
	};
}

export const prescribed: Handlers = {
	getPrescriptionDetailsV1(call) {
		const found = pharmacyOf(call.world).prescriptionOf(call.account, call.id);
		return found ? ok(details(call, found)) : noPrescription(call);
	},
	createPharmaOrder(call) {
		const { apnt_id, ref_id, pharm_id } = call.body ?? {};
		const found = prescribedAt(call, apnt_id);
		const partner = partners.find(({ id }) => id === String(pharm_id));
		const known = found
			? reference(found) === ref_id && !isExpired(found)
			: ownVisit(call);
		if (!known || !partner) return noPrescription(call);
		if (partner.closed)
			return refusal(
				call,
				1001,
				"This pharmacy takes no orders right now. Please choose another one.",
				"هذه الصيدلية لا تستقبل الطلبات حالياً، يرجى اختيار صيدلية أخرى.",
			);
		return ok(request(call, found, partner.name));
	},
	submitPharmacyRequest(call) {
		const { apnt_id, del_mode, lat, lon, addr = "" } = call.body ?? {};
		const found = prescribedAt(call, apnt_id);
		if (!(found || ownVisit(call)) || ![0, 1].includes(del_mode))
			return noPrescription(call);
		if (!Number(lat) || !Number(lon))
			return refusal(
				call,
				1001,
				"Please choose a place on the map",
				"يرجى اختيار موقع على الخريطة",
			);
		const { title, desc } = request(call, found, [addr, addr]);
		return ok({ title, desc });
	},
	PrescribedSetReminder(call) {
		const { presc_id, med_id, start_date, med_schedule = {} } = call.body ?? {};
		const found = pharmacyOf(call.world).prescriptionOf(call.account, presc_id);
		const line = found?.lines.find(
			({ medicine: one }) => one.register === String(med_id),
		);
		const times = Object.values(
			med_schedule as Record<string, string[]>,
		).flat();
		if (
			!/^\d{4}-\d\d-\d\d$/.test(start_date) ||
			!times.length ||
			!times.every((time) => /^\d\d:\d\d$/.test(time))
		)
			return refusal(
				call,
				1001,
				"Please choose the times again",
				"يرجى اختيار الأوقات مرة أخرى",
			);
		if (found && line)
			asked(call).reminders[keyOf(found, line.medicine)] = {
				times,
				body: call.body,
			};
		else if (!setProgrammeReminder(call, presc_id, String(med_id), times))
			return noPrescription(call);
		return ok(
			{},
			{
				message: call.text(
					"We will remind you in time",
					"سنذكّرك في الوقت المحدد",
				),
			},
		);
	},
	myprescription: (call) =>
		ok(
			pharmacyOf(call.world)
				.of(call.account)
				.slice(0, 9)
				.map((one, at): PrescriptionRecord => {
					const address = `${call.origin}/papers/prescription-${one.id}.pdf`;
					return {
						name: doctorOf(call, one),
						apnt_id: visitOf(one),
						service: at % 3 ? "Video consultation" : "Home visit",
						date: longDay(one.day, call.arabic),
						start_time: clockTime("17:30", call.arabic),
						p_name: patientOf(call, call.account, one.rel_id).name,
						medicine_count: one.lines.length,
						prescription_url: address,
						// The paper of one has never been stored.
						...(at !== 2 && { downLnk: address }),
					};
				}),
		),
};
