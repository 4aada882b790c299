import type {
	VaccinationHistoryData,
	VaccinationHistoryEntry,
	VaccinationProduct,
	VaccineCertificate,
} from "../../src/services/bookings";
import type { Call, Handlers } from "../call.ts";
import { longDay, plusDays, today } from "../care/days.ts";
import type { Words } from "../care/providers.ts";
import { refusal } from "../care/visits.ts";
import { ok } from "../reply.ts";

interface Vaccine {
	id: string;
	name: Words;
	/** The age at which it is due. */
	age: Words;
	status: "completed" | "unmarked" | "upcoming" | "scheduled" | "future";
}

const vaccines: Vaccine[] = [
	{
		id: "KV01",
		name: ["Hepatitis B", "التهاب الكبد ب"],
		age: ["At birth", "عند الولادة"],
		status: "completed",
	},
	{
		id: "KV02",
		name: ["Six in one, first dose", "السداسي، الجرعة الأولى"],
		age: ["2 months", "شهران"],
		status: "unmarked",
	},
	{
		id: "KV03",
		name: ["Measles, mumps, rubella", "الحصبة والنكاف والحصبة الألمانية"],
		age: ["1 year", "سنة"],
		status: "completed",
	},
	{
		id: "KV04",
		name: ["Flu", "الإنفلونزا"],
		age: ["This winter", "هذا الشتاء"],
		status: "upcoming",
	},
	{
		id: "KV05",
		name: ["Chickenpox, second dose", "الجدري المائي، الجرعة الثانية"],
		age: ["Before school", "قبل المدرسة"],
		status: "scheduled",
	},
	{
		id: "KV06",
		name: ["Tetanus booster", "الجرعة المنشطة للكزاز"],
		age: ["11 years", "11 سنة"],
		status: "future",
	},
];

/** What parents have entered, by child and vaccine. */
const entered = (call: Call) =>
	call.world.keep("vaccinations", () => ({
		certificates: {} as Record<string, VaccineCertificate>,
		reminders: {} as Record<string, boolean>,
	}));

/** Children of this account; nobody else has a timeline. */
const childOf = (call: Call, rel_id: unknown) =>
	call.account.relatives?.find(
		(one) =>
			one.rel_id === String(rel_id) && ["101", "102"].includes(one.rel_id),
	);

function entry(
	call: Call,
	child: string,
	{ id, name, age, status: first }: Vaccine,
): VaccinationHistoryEntry {
	const own = entered(call).certificates[`${child} ${id}`];
	const status = own ? "completed" : first;
	const labels: Partial<Record<string, Words>> = {
		completed: ["Completed", "مكتمل"],
		unmarked: ["Not recorded", "غير مسجل"],
		upcoming: ["Due now", "مستحق الآن"],
	};
	const notes: Record<Vaccine["status"], Words> = {
		completed: ["Certificate", "الشهادة"],
		unmarked: ["Given already? Add its certificate", "هل أُعطي؟ أضف شهادته"],
		upcoming: ["At home, by a nurse", "في المنزل مع ممرضة"],
		scheduled: ["Booked for", "محجوز يوم"],
		future: ["Not due yet", "لم يحن موعده"],
	};
	const given = longDay(plusDays(today(), -700), call.arabic);
	const centre = call.text("Al Olaya Health Centre", "مركز صحي العليا");
	return {
		vacc_id: id,
		title: call.text(...name),
		status,
		status_label: call.text(...(labels[status] ?? ["", ""])),
		txt: call.text(...age),
		suTxt: call.text(...notes[status]),
		sub_title: call.text(...name),
		date:
			status === "scheduled" ? longDay(plusDays(today(), 12), call.arabic) : "",
		rmd_me: call.text("Remind me", "ذكّرني"),
		rmd_status: entered(call).reminders[`${child} ${id}`] ?? false,
		isEditFrmTalvo: own !== undefined,
		certificateDetails: [
			{
				id: "vccn_nme",
				key: call.text("Vaccine", "اللقاح"),
				value: call.text(...name),
			},
			{
				id: "vccn_dt",
				key: call.text("Date", "التاريخ"),
				value: own?.date ?? (status === "completed" ? given : ""),
			},
			{
				id: "vccn_center",
				key: call.text("Vaccination centre", "مركز التطعيم"),
				value: own?.vac_center ?? (status === "completed" ? centre : ""),
			},
		],
		desc: own?.desc ?? "",
		attachments: own
			? own.certificate?.map(({ url, file_nme, date_time }) => ({
					link: url,
					filename: file_nme,
					date_time,
				}))
			: status === "completed"
				? [
						{
							link: `${call.origin}/papers/certificate-${id}.pdf`,
							filename: `certificate-${id}.pdf`,
							date_time: "2024-01-10 09:30",
						},
					]
				: [],
	};
}

/** The kinds of vaccination that a medical file has a page for. */
export const vaccinationProducts = (call: Call): VaccinationProduct[] => [
	{ prd_id: "ST043", nme: call.text("Children", "تطعيمات الأطفال") },
	{ prd_id: "ST033", nme: call.text("Flu and travel", "الإنفلونزا والسفر") },
];

const noChild = (call: Call) =>
	refusal(
		call,
		1001,
		"This child was not found",
		"لم يتم العثور على هذا الطفل",
	);

export const vaccinations: Handlers = {
	vaccinationHistory(call) {
		const child = childOf(call, call.body?.rel_id);
		const list = child
			? vaccines.map((one) => entry(call, child.rel_id, one))
			: [];
		return ok({
			enable_insurance: false,
			vaccination_hstry: list,
			timeline: child
				? vaccines.map(({ age }, at) => ({
						status: list[at]?.status,
						tmln: call.text(...age),
					}))
				: [],
		} satisfies VaccinationHistoryData);
	},
	remindKidsVacc(call) {
		const { rel_id, vacc_id, active } = call.body ?? {};
		const child = childOf(call, rel_id);
		if (!child || !vaccines.some(({ id }) => id === vacc_id))
			return noChild(call);
		entered(call).reminders[`${child.rel_id} ${vacc_id}`] = active === true;
		return ok(
			{},
			{
				message: active
					? call.text("We will remind you in time", "سنذكرك في الوقت المحدد")
					: call.text("The reminder is off", "تم إيقاف التذكير"),
			},
		);
	},
	addVaccineCertificate(call) {
		const certificate: VaccineCertificate = call.body ?? {};
		const {
			rel_id,
			vac_id,
			date,
			vac_center,
			certificate: files,
		} = certificate;
		const child = childOf(call, rel_id);
		const vaccine = vaccines.find(({ id }) => id === vac_id);
		if (!child || !vaccine) return noChild(call);
		if (!date || !vac_center || !files?.length)
			return refusal(
				call,
				1001,
				"The certificate needs a date, a centre and a file",
				"تحتاج الشهادة إلى تاريخ ومركز وملف",
			);
		entered(call).certificates[`${child.rel_id} ${vaccine.id}`] = certificate;
		return ok(
			{},
			{ message: call.text("Certificate saved", "تم حفظ الشهادة") },
		);
	},
};
