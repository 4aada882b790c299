import type {
	AssignDoctorProposal,
	ChronicLabAppointmentRecord,
	ChronicMapRecord,
	ChronicMedicationRecord,
	ChronicPageRecord,
	DoctorChangeReason,
} from "../../src/services/chronicCare";
import type { Call, Handlers } from "../call.ts";
import { programmeOf } from "../care/chronicProgramme.ts";
import { clockTime, longDay } from "../care/days.ts";
import { daysInWords, findMedicine } from "../care/medicines.ts";
import { picture } from "../care/products.ts";
import { type Provider, specialities, type Words } from "../care/providers.ts";
import {
	careOf,
	noVisit,
	ownVisit,
	refusal,
	Status,
	type Visit,
} from "../care/visits.ts";
import { ok } from "../reply.ts";
import { listedOf } from "./appointments.ts";

interface Condition {
	id: string;
	name: Words;
	question: Words;
	types: [id: string, ...Words][];
	/** Departments that treat it. */
	clinics: string[];
	medicines: string[];
	/** Who looks after people with it from the start. */
	doctor?: string;
	note: Words;
}

const conditions: Condition[] = [
	{
		id: "1",
		name: ["Diabetes", "السكري"],
		question: ["Which type of diabetes?", "ما نوع السكري؟"],
		types: [
			["11", "Type 1", "النوع الأول"],
			["12", "Type 2", "النوع الثاني"],
			["13", "In pregnancy", "سكري الحمل"],
		],
		clinics: ["20", "12", "11", "17"],
		medicines: ["1002208", "1007310", "1006127"],
		doctor: "2113",
		note: [
			"Your next HbA1c test is due this month. Keep measuring your sugar before breakfast.",
			"موعد تحليل السكر التراكمي القادم هذا الشهر. استمر في قياس السكر قبل الإفطار.",
		],
	},
	{
		id: "2",
		name: ["High blood pressure", "ارتفاع ضغط الدم"],
		question: [
			"How is your blood pressure treated?",
			"كيف يُعالج ضغط الدم لديك؟",
		],
		types: [
			["21", "With medicines", "بالأدوية"],
			["22", "With diet and exercise", "بالحمية والرياضة"],
		],
		clinics: ["17", "12", "11"],
		medicines: ["1006127", "1007310", "1002208"],
		note: [
			"Measure your blood pressure twice a week, always at the same hour.",
			"قِس ضغط الدم مرتين أسبوعياً في الوقت نفسه.",
		],
	},
	{
		id: "3",
		name: ["Asthma", "الربو"],
		question: [
			"How often do you need your inhaler?",
			"كم مرة تحتاج إلى البخاخ؟",
		],
		types: [
			["31", "Every day", "يومياً"],
			["32", "Now and then", "أحياناً"],
		],
		clinics: ["11", "19"],
		medicines: ["1009054", "1003345", "1007310"],
		note: ["", ""],
	},
];

const conditionOf = (id: unknown) =>
	conditions.find((one) => one.id === String(id));

const unknown = (call: Call) =>
	refusal(
		call,
		1001,
		"Please answer the questions again",
		"يرجى الإجابة عن الأسئلة مرة أخرى",
	);

/** The prescription that the medicines of the programme belong to. */
const OWN = "CDM";

function medication(
	call: Call,
	register: string,
	at: number,
): ChronicMedicationRecord[] {
	const medicine = findMedicine(register);
	if (!medicine) return [];
	const { reminders, refills } = programmeOf(call);
	const reminder = reminders[register];
	const refill = refills[register];
	const fact = (title: Words, value: string) => ({
		title: call.text(...title),
		value,
	});
	return [
		{
			name: call.text(...medicine.name),
			med_id: register,
			presc_id: OWN,
			type: 1,
			times: 2,
			reminder_id: `${OWN}-${register}`,
			info: fact(["Dose", "الجرعة"], call.text(...medicine.dose)),
			...(reminder && {
				sub_details: [
					fact(
						["Reminder", "التذكير"],
						reminder.times
							.map((time) => clockTime(time, call.arabic))
							.join(call.text(", ", "، ")),
					),
				],
				edit_details: { options: true },
				isActive: reminder.active,
				web_url: `${call.origin}/pages/reminder?med=${register}&lang=${call.text("en", "ar")}`,
			}),
			details: [
				fact(["Dose", "الجرعة"], call.text(...medicine.dose)),
				fact(["For", "المدة"], call.text(...daysInWords(medicine.days))),
				...(medicine.advice
					? [fact(["Please note", "تعليمات"], call.text(...medicine.advice))]
					: []),
			],
			// Of the last one, which is taken when needed, nobody counts the pills.
			...(at < 2 && {
				isRefill: refill !== undefined,
				pills_left: refill?.left ?? 0,
				notify_pills: refill?.at ?? 0,
			}),
		},
	];
}

/** Whom a reminder of the programme is for, when it is one; the times are checked by the caller. */
export function setProgrammeReminder(
	call: Call,
	presc_id: unknown,
	register: string,
	times: string[],
) {
	if (presc_id !== OWN || !findMedicine(register)) return false;
	programmeOf(call).reminders[register] = { times, active: true };
	return true;
}

const rowOf = (call: Call, { provider, date, slt_tym }: Visit) => ({
	image: picture(call, provider.img),
	date: [longDay(date, call.arabic), clockTime(slt_tym, call.arabic)].join(
		call.text(", ", "، "),
	),
});

function labVisit(
	call: Call,
	visit: Visit,
	at: number,
): ChronicLabAppointmentRecord {
	const { apnt_id, status, provider, rel_id } = visit;
	const done = status === Status.completed;
	const { prd_id, is_lab_ai, patientDetails, medication, providerInfo } =
		listedOf(call, visit);
	return {
		...rowOf(call, visit),
		hsp_nm: call.text(...provider.name),
		apnt_id,
		status,
		rel_id,
		prd_id,
		is_lab_ai,
		patientDetails,
		medication,
		providerInfo,
		results_avlb: done,
		resultwithdoctor: done && at < 2,
		is_follow_up: done && at < 2,
	};
}

const doctorOf = (call: Call, id?: string): Provider | undefined =>
	id ? careOf(call.world).find(id) : undefined;

function pageOf(call: Call, condition: Condition): ChronicPageRecord {
	const { account } = call;
	const doctor = doctorOf(call, programmeOf(call).doctor);
	const visits = careOf(call.world)
		.of(account)
		.filter(({ rel_id }) => rel_id === String(account.personal.rel_id));
	const { name } = condition;
	return {
		note: call.text(...condition.note),
		cnd_nm: call.text(...name),
		patient_obj: account.personal,
		ass_doctor: doctor && {
			emp_id: doctor.id,
			img: picture(call, doctor.img),
			dr_name: call.text(...doctor.name),
			sub_title: call.text(...doctor.title),
		},
		eclinics_resp: specialities
			.filter(({ dept_id }) => condition.clinics.includes(dept_id))
			.map(({ dept_id, name: clinic, img }) => ({
				clinicId: dept_id,
				name: call.text(...clinic),
				image: picture(call, img),
			})),
		My_cansaltation: visits
			.filter(
				({ provider, video }) =>
					video && condition.clinics.includes(provider.dept),
			)
			.slice(0, 5)
			.map((visit) => ({
				...rowOf(call, visit),
				name: call.text(...visit.provider.name),
				apnt_id: visit.apnt_id,
				status: visit.status,
			})),
		labAppointment: visits
			.filter(({ provider }) => provider.kind === "lab")
			.map((visit, at) => labVisit(call, visit, at)),
		my_medication_refills: condition.medicines.flatMap((register, at) =>
			medication(call, register, at),
		),
		hide_medication_reminder: false,
	};
}

const reasons: [id: string, ...Words][] = [
	["RES1", "The times do not suit me", "المواعيد لا تناسبني"],
	["RES2", "I would like a second opinion", "أرغب في رأي طبي آخر"],
	["RES3", "We do not speak the same language", "لا نتحدث اللغة نفسها"],
	["RES0", "Something else", "سبب آخر"],
];

export const chronicCare: Handlers = {
	getChronicQuestions(call) {
		const { is_chronic, cnd_id, cnd_type_id } = call.account.personal;
		return ok({
			cronic_flag: Boolean(is_chronic),
			cnd_id,
			cnd_type_id,
			cronic_type: conditions.map(({ id, name, question, types }) => ({
				condition_id: id,
				condition: call.text(...name),
				question: call.text(...question),
				types: types.map(([type, ...words]) => ({
					id: type,
					type: call.text(...words),
				})),
			})),
		} satisfies ChronicMapRecord);
	},
	disableChronicQuestions(call) {
		const { personal } = call.account;
		const { rel_id, chronic_id, chronic_type_id } = call.body ?? {};
		const condition = conditionOf(chronic_id);
		const type = condition?.types.find(
			([id]) => id === String(chronic_type_id),
		);
		if (!condition || !type || String(rel_id) !== String(personal.rel_id))
			return unknown(call);
		Object.assign(personal, {
			is_chronic: true,
			cnd_id: condition.id,
			cnd_type_id: type[0],
		});
		const programme = programmeOf(call);
		programme.doctor = condition.doctor;
		const [first = ""] = condition.medicines;
		programme.reminders[first] = { times: ["08:00", "20:00"], active: true };
		programme.refills[first] = { left: 24, at: 6 };
		return ok({}, { message: call.text("Welcome to the program", "أهلاً بك") });
	},
	getChronicClinics(call) {
		const { con_id } = call.body ?? {};
		const condition = conditionOf(con_id);
		return condition && call.account.personal.is_chronic
			? ok(pageOf(call, condition))
			: unknown(call);
	},

	getDoctorReasons: (call) =>
		ok(
			reasons.map(
				([ID, ...words]): DoctorChangeReason => ({
					ID,
					reason: call.text(...words),
				}),
			),
		),
	changeDoctor(call) {
		const { emp_id, reason, comment } = call.body ?? {};
		const programme = programmeOf(call);
		const known =
			Array.isArray(reason) &&
			reason.length > 0 &&
			reason.every((one) => reasons.some(([id]) => id === one));
		if (!known || String(emp_id) !== programme.doctor) return unknown(call);
		if (reason.includes("RES0") && !String(comment ?? "").trim())
			return refusal(call, 1001, "Please tell us why", "يرجى كتابة السبب");
		programme.reasons.push(call.body);
		return ok();
	},
	getAssignDoctor(call) {
		const visit = ownVisit(call);
		const { personal } = call.account;
		const condition = conditionOf(personal.cnd_id);
		if (!visit || !condition) return noVisit(call);
		const { provider } = visit;
		programmeOf(call).asked[visit.apnt_id] = true;
		return ok({
			img: picture(call, provider.img),
			dr_name: call.text(...provider.name),
			general_special: call.text(...provider.title),
			monitor_text: call.text(
				`Would you like this doctor to look after your ${condition.name[0].toLowerCase()} from now on?`,
				`هل ترغب في أن يتابع هذا الطبيب حالتك (${condition.name[1]}) من الآن؟`,
			),
			benefit_text: call.text(
				"They know your results and medicines, and you see them first when something changes.",
				"يعرف نتائجك وأدويتك، وتراجعه أولاً عند أي تغيير.",
			),
			eclinics: condition.clinics,
			patient_obj: personal,
			con_id: personal.cnd_id,
			con_type_id: personal.cnd_type_id,
		} satisfies AssignDoctorProposal);
	},
	assignDoctor(call) {
		const { emp_id, apnt_id } = call.body ?? {};
		const doctor = apnt_id
			? ownVisit(call)?.provider
			: doctorOf(call, emp_id && String(emp_id));
		if (doctor?.kind !== "doctor")
			return refusal(
				call,
				1001,
				"This doctor was not found",
				"لم يتم العثور على هذا الطبيب",
			);
		programmeOf(call).doctor = doctor.id;
		return ok(
			{},
			{ message: call.text("Your doctor is chosen", "تم اختيار طبيبك") },
		);
	},

	reminderActDeac(call) {
		const register = String(call.body?.rem_id).replace(`${OWN}-`, "");
		const reminder = programmeOf(call).reminders[register];
		if (!reminder) return unknown(call);
		reminder.active = !call.body.is_Active;
		return ok(
			{},
			{
				message: reminder.active
					? call.text("The reminder is on", "تم تفعيل التذكير")
					: call.text("The reminder is off", "تم إيقاف التذكير"),
			},
		);
	},
	refillReminder(call) {
		const { rem_id, is_refill, current_pills, notify_pills } = call.body ?? {};
		const register = String(rem_id).replace(`${OWN}-`, "");
		const counts = [current_pills, notify_pills];
		if (
			!findMedicine(register) ||
			!counts.every(Number.isInteger) ||
			(is_refill && notify_pills >= current_pills)
		)
			return refusal(
				call,
				1001,
				"Please check the numbers",
				"يرجى التحقق من الأعداد",
			);
		programmeOf(call).refills[register] = is_refill
			? { left: current_pills, at: notify_pills }
			: undefined;
		return ok(
			{},
			{
				message: is_refill
					? call.text("We will remind you in time", "سنذكّرك في الوقت المحدد")
					: call.text(
							"The refill reminder is off",
							"تم إيقاف تذكير إعادة الصرف",
						),
			},
		);
	},
};
