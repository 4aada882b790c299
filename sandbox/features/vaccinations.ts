import type {
	VaccinationHistoryData,
	VaccinationHistoryEntry,
	VaccinationProduct,
	VaccineCertificate,
} from "../../src/services/vaccination";
import type { Call, Handlers } from "../call.ts";
import {
	ageOf,
	bookedFor,
	childOf,
	stateOf,
	type Vaccine,
	type VaccineState,
	vaccines,
} from "../care/childVaccines.ts";
import { longDay, plusDays, today } from "../care/days.ts";
import type { Words } from "../care/providers.ts";
import { careOf, refusal } from "../care/visits.ts";
import { ok } from "../reply.ts";
import type { Relative } from "../world.ts";

/** What parents have entered, by child and vaccine. */
const entered = (call: Call) =>
	call.world.keep("vaccinations", () => ({
		certificates: {} as Record<string, VaccineCertificate>,
		reminders: {} as Record<string, boolean>,
	}));

function entry(
	call: Call,
	person: Relative,
	vaccine: Vaccine,
): VaccinationHistoryEntry {
	const { id, name, age } = vaccine;
	const child = person.rel_id;
	const own = entered(call).certificates[`${child} ${id}`];
	const visit = bookedFor(call, child, id);
	const status = own
		? "completed"
		: visit
			? "scheduled"
			: stateOf(person, vaccine);
	const labels: Partial<Record<string, Words>> = {
		completed: ["Completed", "مكتمل"],
		unmarked: ["Not recorded", "غير مسجل"],
		upcoming: ["Due now", "مستحق الآن"],
	};
	const notes: Record<VaccineState, Words> = {
		completed: ["Certificate", "الشهادة"],
		unmarked: ["Given already? Add its certificate", "هل أُعطي؟ أضف شهادته"],
		upcoming: ["At home, by a nurse", "في المنزل مع ممرضة"],
		scheduled: ["Booked for", "محجوز يوم"],
		future: ["Not due yet", "لم يحن موعده"],
	};
	const given = longDay(plusDays(today(), -700), call.arabic);
	const centre = call.text("Al Olaya Health Centre", "مركز العليا الصحي");
	return {
		vacc_id: id,
		title: call.text(...name),
		status,
		status_label: call.text(...(labels[status] ?? ["", ""])),
		txt: call.text(...age),
		txtColr: status === "upcoming" ? "#0A7CB0" : "#5A7184",
		suTxt: call.text(...notes[status]),
		sub_title: call.text(...name),
		date: visit ? longDay(visit.date, call.arabic) : "",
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

const historyOf = (call: Call, child: Relative) =>
	vaccines.map((one) => entry(call, child, one));
const isGiven = ({ status }: VaccinationHistoryEntry) => status === "completed";

/** How many vaccines of a child's schedule are on record. */
export function vaccinesGiven(call: Call, rel_id: string) {
	const child = childOf(call, rel_id);
	return child ? historyOf(call, child).filter(isGiven).length : 0;
}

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
		if (!child)
			return ok({
				vaccination_hstry: [],
				timeline: [],
			} satisfies VaccinationHistoryData);
		const list = historyOf(call, child);
		const given = list.filter(isGiven).length;
		const years = ageOf(child);
		return ok({
			patient: {
				name: call.text(
					`${child.fn} ${child.ln}`,
					`${child.fn_ar ?? child.fn} ${child.ln_ar ?? child.ln}`,
				),
				age: call.text(
					`${years} years`,
					`${years} ${years < 3 || years > 10 ? "سنة" : "سنوات"}`,
				),
				count_label: call.text(
					`${given} of ${list.length} vaccines recorded`,
					`سُجل ${given} من ${list.length} لقاحات`,
				),
				view_log: call.text("View record", "عرض السجل"),
			},
			enable_insurance: careOf(call.world).insuredChildrenOnly,
			url: `${call.origin}/papers/vaccinations-${child.rel_id}.pdf`,
			vaccination_hstry: list,
			timeline: vaccines.map(({ age }, at) => ({
				status: list[at]?.status,
				available: list[at]?.status === "completed",
				tmln: call.text(...age),
			})),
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
					? call.text("We will remind you in time", "سنذكّرك في الوقت المحدد")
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
