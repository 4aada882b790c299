import type {
	CaseReportRecord,
	MedicalRecordTile,
	ReportHead,
} from "../../src/services/family";
import type { Call, Handlers } from "../call.ts";
import { utidOf } from "../care/confirmation.ts";
import { clockTime, longDay } from "../care/days.ts";
import { patientOf } from "../care/people.ts";
import { pharmacyOf } from "../care/pharmacy.ts";
import { findProduct, picture } from "../care/products.ts";
import { careOf, Status, type Visit } from "../care/visits.ts";
import { reportCategories } from "../choices.ts";
import { ok } from "../reply.ts";
import { bodyMass, personOf, recordsFor } from "./account.ts";
import { labResultsOf } from "./results.ts";
import { vaccinationProducts, vaccinesGiven } from "./vaccinations.ts";

/** What has taken place for one person, the latest first. */
export const pastVisits = (call: Call, rel_id: unknown) =>
	careOf(call.world)
		.of(call.account)
		.filter(
			(visit) =>
				visit.status === Status.completed &&
				String(visit.rel_id) === String(rel_id),
		);

const withDoctor = (call: Call) =>
	pastVisits(call, personOf(call).rel_id).filter(
		(visit) => utidOf(visit) === "1",
	);

/** Of a document that a visit has brought. */
export const headOf = (call: Call, visit: Visit): ReportHead => ({
	img: picture(call, visit.provider.img),
	name: call.text(...visit.provider.name),
	apnt_info: [
		{
			icon_name: "voucherIkon",
			key: call.text("Appointment number", "رقم الموعد"),
			value: visit.apnt_id,
		},
		{
			icon: picture(call, findProduct(visit.prd_id).img),
			key: call.text("Service", "الخدمة"),
			value: call.text(...findProduct(visit.prd_id).name),
		},
	],
	label_date: longDay(visit.date, call.arabic),
	time: clockTime(visit.slt_tym, call.arabic),
});

const paper = (call: Call, name: string) => `${call.origin}/papers/${name}`;

const caseReports = (call: Call): CaseReportRecord[] =>
	withDoctor(call).map((visit, index) => ({
		...headOf(call, visit),
		url: [
			paper(call, `case-report-${visit.apnt_id}.pdf`),
			...(index === 1 ? [paper(call, `findings-${visit.apnt_id}.jpg`)] : []),
		],
		chat_his: visit.video,
		apnt_id: visit.apnt_id,
		uid: visit.provider.id,
	}));

/** A doctor seldom writes someone off work. */
const sickLeaves = (call: Call) =>
	withDoctor(call)
		.filter((_, index) => index % 4 === 0)
		.map((visit, index) => ({
			...headOf(call, visit),
			url: [
				paper(call, `sick-leave-${visit.apnt_id}.pdf`),
				...(index === 0
					? [paper(call, `sick-leave-english-${visit.apnt_id}.pdf`)]
					: []),
			],
		}));

function tiles(call: Call): MedicalRecordTile[] {
	const rel_id = String(personOf(call).rel_id);
	const tile = (
		id: string,
		icon: string,
		en: string,
		ar: string,
		count?: number,
	) => ({
		id,
		icon: picture(call, `menu-${icon}`),
		text: call.text(en, ar),
		count,
	});
	const labs = labResultsOf(call, rel_id);
	const products = vaccinationProducts(call);
	const ofChildhood = vaccinesGiven(call, rel_id);
	const prescriptions = pharmacyOf(call.world)
		.of(call.account)
		.filter((one) => one.rel_id === rel_id);
	return [
		tile("REC1", "lab", "Lab results", "نتائج المختبر", labs.length),
		tile(
			"REC3",
			"prescriptions",
			"Prescriptions",
			"الوصفات الطبية",
			prescriptions.length,
		),
		{
			...tile(
				"REC4",
				"vaccine",
				"Vaccinations",
				"التطعيمات",
				ofChildhood +
					labs.filter((one) =>
						products.some(({ prd_id }) => prd_id === one.prd_id),
					).length,
			),
			// The page opens on the first, which a grown-up has nothing in.
			vacc_reps: ofChildhood ? products : products.toReversed(),
		},
		tile(
			"REC5",
			"case-reports",
			"Case reports",
			"تقارير الحالة",
			caseReports(call).length,
		),
		tile(
			"REC6",
			"sick-leaves",
			"Sick leaves",
			"الإجازات المرضية",
			sickLeaves(call).length,
		),
		tile(
			"REC8",
			"reports",
			"Medical reports",
			"التقارير الطبية",
			recordsFor(call, rel_id).length,
		),
		tile("REC9", "health", "Health profile", "الملف الصحي"),
		tile("REC10", "lifestyle", "Lifestyle", "نمط الحياة"),
		tile("REC11", "insurance", "Insurance approvals", "موافقات التأمين"),
		tile("REC7", "blood", "My programs", "برامجي"),
		tile("REC12", "reminder", "Medicine reminder", "تذكير الأدوية"),
	];
}

/** An appointment with its papers, as the list of all reports has it. */
const reportsOf = (call: Call, visit: Visit, index: number) => ({
	stid: visit.video ? "ST1" : visit.prd_id,
	status: visit.video ? "4" : "2",
	e_info: { name: call.text(...visit.provider.name) },
	apnt_id: visit.apnt_id,
	date_time:
		`${longDay(visit.date, call.arabic)}، ${clockTime(visit.slt_tym, call.arabic)}`.replace(
			"،",
			call.text(",", "،"),
		),
	em: { uid: visit.provider.id, nme: call.text(...visit.provider.name) },
	p_details: [
		{
			name: patientOf(call, call.account, String(visit.rel_id)).name,
			med_report:
				utidOf(visit) === "1"
					? paper(call, `medical-report-${visit.apnt_id}.pdf`)
					: "",
			attachments: [
				...(index === 1
					? [
							{
								title: call.text("Travel Certificate", "شهادة سفر"),
								files: [
									{
										link: paper(call, `travel-${visit.apnt_id}.pdf`),
										filename: "travel.pdf",
									},
								],
							},
						]
					: []),
				...(utidOf(visit) === "4"
					? [
							{
								title: call.text("Lab reports", "تقارير المختبر"),
								files: [
									{
										link: paper(call, `blood-${visit.apnt_id}.jpg`),
										filename: "blood.jpg",
									},
									{
										link: paper(call, `urine-${visit.apnt_id}.pdf`),
										filename: "urine.pdf",
									},
								],
							},
						]
					: []),
			],
		},
	],
});

/** A page of them, or those that a text is found in. */
function myRecords(call: Call) {
	const { page = 1, limit = 10, searchby = "" } = call.body ?? {};
	const wanted = String(searchby).trim().toLowerCase();
	const all = careOf(call.world)
		.of(call.account)
		.filter(({ status }) => status === Status.completed)
		.map((visit, index) => reportsOf(call, visit, index));
	return ok(
		wanted
			? all.filter((record) =>
					`${record.e_info.name} ${record.apnt_id} ${record.p_details[0].name}`
						.toLowerCase()
						.includes(wanted),
				)
			: all.slice((page - 1) * limit, page * limit),
	);
}

/** What is kept of each patient: how much of it, and the papers themselves. */
export const medicalFile: Handlers = {
	getMedicalRecords: (call) => ok(tiles(call)),
	getCaseReport: (call) => ok(caseReports(call)),
	getSickLeave: (call) => ok(sickLeaves(call)),

	getMedicalReport(call) {
		const records = recordsFor(call, personOf(call).rel_id);
		return ok({
			total_rep_count: records.length,
			f_reports: reportCategories.map(([id, en, ar]) => ({
				grp_name: call.text(en, ar),
				reports: records
					.filter(({ category_id }) => category_id === id)
					.map((record) => ({ ...record, icon: id })),
			})),
		});
	},

	getHealthReport: (call) => ok(bodyMass(call)),

	myrecords: myRecords,
	searchrecords: myRecords,
};
