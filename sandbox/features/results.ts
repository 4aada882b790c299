import type {
	LabHistoryPoint,
	LabIndicator,
	LabParameterHistory,
	SmartLabReport,
} from "../../src/services/appointments";
import type { LabResultRecord } from "../../src/services/family";
import type { Call, Handlers } from "../call.ts";
import { clockTime, longDay, plusDays, today } from "../care/days.ts";
import { patientOf } from "../care/people.ts";
import { picture } from "../care/products.ts";
import type { Words } from "../care/providers.ts";
import { careOf, refusal, Status, type Visit } from "../care/visits.ts";
import { ok } from "../reply.ts";
import { bookedItems } from "./search.ts";

interface Marker {
	id: string;
	name: Words;
	about: Words;
	unit: string;
	range: string;
	/** From the first to the last. */
	values: (number | string)[];
	low?: number;
	high?: number;
}

const markers: Marker[] = [
	{
		id: "P1",
		name: ["Vitamin D", "فيتامين د"],
		about: [
			"Vitamin D keeps bones strong. Little sun and little fish lower it.",
			"يحافظ فيتامين د على قوة العظام، وينخفض مع قلة التعرض للشمس وقلة تناول الأسماك.",
		],
		unit: "ng/mL",
		range: "30 - 100",
		values: [14, 19, 27, 34, 31, 26, 22],
		low: 30,
	},
	{
		id: "P2",
		name: ["Total cholesterol", "الكوليسترول الكلي"],
		about: [
			"A fat in the blood. Too much of it narrows the vessels over the years.",
			"دهون في الدم، وزيادتها تضيّق الأوعية الدموية مع السنين.",
		],
		unit: "mg/dL",
		range: "< 200",
		values: [188, 214, 231],
		high: 200,
	},
	{
		id: "P3",
		name: ["Haemoglobin", "الهيموغلوبين"],
		about: ["It carries oxygen in the blood.", "ينقل الأكسجين في الدم."],
		unit: "g/dL",
		range: "12.0 - 15.5",
		values: [13.1, 13.1],
		low: 12,
		high: 15.5,
	},
	{
		id: "P4",
		name: ["Potassium", "البوتاسيوم"],
		about: [
			"A salt that muscles and the heart need.",
			"ملح تحتاجه العضلات والقلب.",
		],
		unit: "mmol/L",
		range: "3.5 - 5.1",
		values: [4.2],
		low: 3.5,
		high: 5.1,
	},
	{
		id: "P5",
		name: ["Ferritin", "مخزون الحديد"],
		about: [
			"How much iron the body has in store.",
			"كمية الحديد المخزّنة في الجسم.",
		],
		unit: "ng/mL",
		range: "15 - 150",
		values: [22, 48, ">100", 96],
		low: 15,
		high: 150,
	},
];

const numberOf = (value: number | string) =>
	Number(String(value).replace(/^[<>]/, ""));
const isOff = (
	{ low = 0, high = Number.POSITIVE_INFINITY }: Marker,
	value: number | string,
) => numberOf(value) < low || numberOf(value) > high;
const status = (call: Call, marker: Marker, value: number | string) =>
	!isOff(marker, value)
		? call.text("Normal", "طبيعي")
		: numberOf(value) < (marker.low ?? 0)
			? call.text("Low", "منخفض")
			: call.text("High", "مرتفع");

function indicator(call: Call, marker: Marker): LabIndicator {
	const value = marker.values.at(-1) ?? "";
	return {
		PARAM_ID: marker.id,
		tst_name: call.text(...marker.name),
		result_range: `${value} ${marker.unit}`,
		status: status(call, marker, value),
		range_val: `${marker.range} ${marker.unit}`,
		abnormalResult: isOff(marker, value),
	};
}

const QUARTER = 91;
const paper = (call: Call, name: string) => `${call.origin}/papers/${name}.pdf`;

function report(call: Call): SmartLabReport {
	return {
		med_reports: [{ url: paper(call, "lab-report") }],
		report_url: paper(call, "whole-lab-report"),
		indicator: { testsList: markers.map((one) => indicator(call, one)) },
		urlsAnalysis: [
			{
				test_date: longDay(plusDays(today(), -9), call.arabic),
				analysis: [
					{
						value: call.text(
							"## In short\nMost of your results are **normal**. Two need attention:\n- **Vitamin D** is low\n- **Cholesterol** is above 200 mg/dL\n\nTalk to your doctor before you take anything.",
							"## باختصار\nمعظم نتائجك **طبيعية**، واثنتان تحتاجان إلى متابعة:\n- **فيتامين د** منخفض\n- **الكوليسترول** أعلى من 200 mg/dL\n\nاستشر طبيبك قبل تناول أي دواء.",
						),
					},
				],
			},
		],
	};
}

function history(call: Call, marker: Marker): LabParameterHistory {
	const { values, unit } = marker;
	const last = values.at(-1) ?? "";
	const dayOf = (at: number) =>
		plusDays(today(), -9 - (values.length - 1 - at) * QUARTER);
	const dated = (at: number) =>
		`${longDay(dayOf(at), call.arabic)} ${dayOf(at).slice(0, 4)}`;
	return {
		testName: call.text(...marker.name),
		testDescription: call.text(...marker.about),
		testDate: dated(values.length - 1),
		testValue: `${last} ${unit}`,
		testStatus: status(call, marker, last),
		range_val: `${marker.range} ${unit}`,
		reports: values.map(
			(value, at): LabHistoryPoint => ({
				date: `${dayOf(at)}T07:00:00`,
				value,
				abnormalResult: isOff(marker, value),
			}),
		),
		prevTest: values
			.slice(0, -1)
			.map((value, at) => ({
				date: dated(at),
				value: `${value} ${unit}`,
			}))
			.reverse(),
	};
}

interface Kept {
	id: string;
	days: number;
	/** In the morning, unless said. */
	time?: string;
	lab: string;
	prd_id: string;
	items: Words[];
	files: number;
	more?: (call: Call) => Partial<LabResultRecord>;
}

const kept: Record<string, Kept[]> = {
	"0": [
		{
			id: "690021",
			days: 20,
			lab: "2422",
			prd_id: "ST04",
			items: [
				["Vitamins and iron", "الفيتامينات والحديد"],
				["Cholesterol", "الكوليسترول"],
			],
			files: 1,
			more: () => ({ is_lab_ai: true }),
		},
		{
			id: "690022",
			days: 48,
			lab: "2421",
			prd_id: "ST04",
			items: [["Thyroid function", "وظائف الغدة الدرقية"]],
			files: 2,
			more: () => ({
				read_result: { stid: "ST1", clid: "12", prd_id: "ST11" },
			}),
		},
		{
			id: "690023",
			days: 1,
			lab: "2422",
			prd_id: "ST04",
			items: [["Food allergies", "حساسية الطعام"]],
			files: -1,
		},
		{
			id: "690024",
			days: 120,
			lab: "2421",
			prd_id: "ST033",
			items: [["Flu vaccine", "لقاح الإنفلونزا"]],
			files: 1,
		},
	],
	"101": [
		{
			id: "690031",
			days: 12,
			lab: "2421",
			prd_id: "ST04",
			items: [["Vitamin D", "فيتامين د"]],
			files: 1,
		},
		{
			id: "690032",
			days: 40,
			lab: "2421",
			prd_id: "ST04",
			items: [["Blood count", "صورة الدم الكاملة"]],
			files: 0,
		},
	],
};

/** What a visit has tested of one patient. */
function testedOf({ people, rel_id, items }: Visit, patient: string): Words[] {
	if (!people) return rel_id === patient ? items : [];
	return people
		.filter((one) => String(one.rel_id) === patient)
		.flatMap(bookedItems)
		.map(({ name }) => name);
}

/** Everything that labs have found about one patient, the latest first. */
export function labResultsOf(call: Call, rel_id: string): LabResultRecord[] {
	const seeded = call.account.personal.uid === "1001";
	const visits = careOf(call.world)
		.of(call.account)
		.filter(
			(visit) =>
				visit.status === Status.completed &&
				visit.provider.kind === "lab" &&
				testedOf(visit, rel_id).length > 0,
		)
		.map(
			(visit): Kept => ({
				id: visit.apnt_id,
				time: visit.slt_tym,
				days: Math.round(
					(Date.parse(today()) - Date.parse(visit.date)) / 86_400_000,
				),
				lab: visit.provider.id,
				prd_id: visit.prd_id,
				items: testedOf(visit, rel_id),
				files: 1,
				more: () => ({
					is_lab_ai: true,
					// Only what comes from a visit can be followed up.
					is_follow_up: true,
					follow_up_lbl: call.text("Free follow-up", "متابعة مجانية"),
					resultwithdoctor: true,
					rd_rslt_lbl: call.text("Read with a doctor", "اقرأ النتيجة مع طبيب"),
				}),
			}),
		);
	return [...visits, ...(seeded ? (kept[rel_id] ?? []) : [])]
		.sort((one, other) => one.days - other.days)
		.map((one) => record(call, rel_id, one, visits.includes(one)));
}

function record(
	call: Call,
	rel_id: string,
	{ id, days, time: hour = "07:00", lab, prd_id, items, files, more }: Kept,
	fromVisit: boolean,
): LabResultRecord {
	const patient = patientOf(call, call.account, rel_id);
	const provider = careOf(call.world).find(lab);
	const date = longDay(plusDays(today(), -days), call.arabic);
	const time = clockTime(hour, call.arabic);
	const count = call.text(
		items.length === 1 ? "1 test" : `${items.length} tests`,
		items.length === 1
			? "تحليل واحد"
			: items.length === 2
				? "تحليلان"
				: `${items.length} ${items.length > 10 ? "تحليلاً" : "تحاليل"}`,
	);
	const urls = Array.from({ length: Math.max(0, files) }, (_, at) =>
		paper(call, `result-${id}-${at + 1}`),
	);
	return {
		apnt_id: id,
		prd_id,
		hp_name: call.text(...(provider?.name ?? ["Laboratory", "المختبر"])),
		hp_img: provider ? picture(call, provider.img) : "",
		date,
		strt_tym: time,
		apnt_info: [
			{
				icon_name: "newpatienticon",
				key: call.text("Patient", "المريض"),
				value: patient.name,
			},
			{
				icon_name: "sessionCalendarIcon",
				key: call.text("Day and time", "اليوم والوقت"),
				value: date,
				tm_value: time,
			},
			prd_id === "ST033"
				? {
						icon_name: "testIcon",
						key: call.text("Vaccine", "اللقاح"),
						value: items.map((words) => call.text(...words)).join(", "),
					}
				: {
						icon_name: "testIcon",
						key: call.text("Tests and packages", "التحاليل والباقات"),
						tst_pkg_count: count,
					},
		],
		tst_pkg_info: {
			tst_count: count,
			...(!fromVisit && {
				pkg_count: call.text("1 package", "باقة واحدة"),
				pkg_incl: [
					{
						id: `${id}-1`,
						icn: "packageIcon",
						ttl: call.text("Basic check", "الفحص الأساسي"),
						tst_incl_ttl: call.text("Tests included", "التحاليل المشمولة"),
						tst_incl_count: "3",
						incl: markers.slice(1, 4).map(({ name }) => ({
							icn: "testIcon",
							tst_nme: call.text(...name),
						})),
					},
				],
			}),
			tst_incl: items.map((words) => ({
				icn: "testIcon",
				ttl: call.text(...words),
			})),
		},
		patientList: [patient],
		...(files < 0
			? {
					tat: {
						watch_icon: "stopWatchBlueIKON",
						est_label: call.text("Results expected", "النتائج متوقعة"),
						est_value: call.text("tomorrow", "غداً"),
					},
				}
			: {
					results: {
						url: urls,
						rel_id,
						report_title: call.text("Lab report", "تقرير المختبر"),
						pat_name: patient.name,
						rel_label: call.text("Number in the family", "الرقم ضمن العائلة"),
						results_header: call.text("Results", "النتائج"),
						count: urls.length,
						att: urls.map((link, at) => ({
							filename: call.text(`Result ${at + 1}`, `النتيجة ${at + 1}`),
							link,
							...(fromVisit && {
								web_url: `${call.origin}/pages/result?lang=${call.text("en", "ar")}`,
							}),
						})),
					},
				}),
		...more?.(call),
	};
}

const unknown = (call: Call) =>
	refusal(
		call,
		1001,
		"These results were not found",
		"لم يتم العثور على هذه النتائج",
	);

const isOwn = (call: Call, rel_id: unknown) => {
	const { personal, relatives = [] } = call.account;
	return [personal, ...relatives].some(
		(one) => String(one.rel_id) === String(rel_id),
	);
};

export const results: Handlers = {
	getLabResults(call) {
		const { rel_id, prd_id } = call.body ?? {};
		if (!isOwn(call, rel_id)) return unknown(call);
		const all = labResultsOf(call, String(rel_id));
		return ok(prd_id ? all.filter((one) => one.prd_id === prd_id) : all);
	},
	getLabAiList: (call) =>
		isOwn(call, call.body?.rel_id) ? ok(report(call)) : unknown(call),
	getLabApiGraph(call) {
		const { param_id, rel_id } = call.body ?? {};
		const marker = markers.find(({ id }) => id === param_id);
		return marker && isOwn(call, rel_id)
			? ok(history(call, marker))
			: unknown(call);
	},
};
