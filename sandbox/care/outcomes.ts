import type {
	AppointmentPatient,
	AppointmentRecord,
	AwaitedResult,
} from "../../src/services/appointments";
import type { Call } from "../call.ts";
import type { World } from "../world.ts";
import { longDay, plusDays, reversed, today } from "./days.ts";
import { findingOf, headache } from "./findings.ts";
import { daysInWords } from "./medicines.ts";
import { isChild, patientOf } from "./people.ts";
import { pharmacyOf } from "./pharmacy.ts";
import { findProduct, picture } from "./products.ts";
import type { Words } from "./providers.ts";
import { stages, trackingOf } from "./tracking.ts";
import { careOf, Status, type Visit } from "./visits.ts";

const paper = (call: Call, name: string) => `${call.origin}/papers/${name}`;
const done = ({ status }: Visit) => status === Status.completed;

/** A doctor has seen the patient, and leaves behind what helps. */
export function conclude(world: World, visit: Visit) {
	if (done(visit)) return;
	Object.assign(visit, {
		status: Status.completed,
		atOnce: false,
		advised: true,
		changed: Date.now(),
	});
	const { account, rel_id, provider, apnt_id } = visit;
	const holder = world.accounts.find(
		({ personal }) => personal.uid === account,
	);
	pharmacyOf(world).prescribe(0, 0, {
		uid: account,
		rel_id,
		apnt_id,
		doctor: provider.id,
		lines: findingOf(
			visit.reason,
			holder !== undefined && isChild(holder, rel_id),
		).lines,
	});
}

/** The reports of one patient of a lab's visit. */
export function resultsOf(
	call: Call,
	visit: Visit,
	rel_id: string,
): AppointmentPatient {
	const some = done(visit) || visit.partly;
	if (!some || visit.provider.kind !== "lab") return { attch: [] };
	const file = (name: string, words: Words) => ({
		filename: `${call.text(...words)}.pdf`,
		link: paper(call, `${name}-${visit.apnt_id}-${rel_id}.pdf`),
	});
	const files = [
		file("blood-count", ["Blood count", "صورة الدم"]),
		file("vitamins", ["Vitamins", "الفيتامينات"]),
	];
	return {
		attch: [
			{
				title: call.text("Blood tests", "تحاليل الدم"),
				files: visit.plainReports
					? files
					: [
							{
								...files[0],
								web_url: `${call.origin}/pages/result?lang=${call.text("en", "ar")}`,
							},
						],
			},
		],
		dwnld_urls: files.map(({ link }) => link),
	};
}

const findingFor = (call: Call, { reason, rel_id }: Visit) =>
	findingOf(reason, isChild(call.account, rel_id));

/** To whom the doctor of a visit has sent its patient; what is booked since then is marked. */
function referralsFrom(call: Call, visit: Visit) {
	const care = careOf(call.world);
	const text = (words: Words) => call.text(...words);
	const booked = (prd_id: string) =>
		care
			.of(call.account)
			.some(
				(other) =>
					other.request?.referral_apnt_id === visit.apnt_id &&
					other.prd_id === prd_id,
			);
	const toDoctor = (id: string, prd_id: string) => {
		const doctor = care.find(id);
		return {
			type: "doctor",
			title: text(findProduct(prd_id).name),
			name: doctor && text(doctor.name),
			img: doctor && picture(call, doctor.img),
			utid: "1",
			prod_id: prd_id,
			service_type: String(findProduct(prd_id).stid),
			uid: id,
			eid: doctor?.facility.eid,
			lat: String(doctor?.facility.lat ?? ""),
			lon: String(doctor?.facility.lon ?? ""),
			booked: booked(prd_id),
		};
	};
	const toService = (prd_id: string, utid: string, why: Words) => ({
		type: "service",
		title: text(findProduct(prd_id).name),
		name: text(why),
		utid,
		prod_id: prd_id,
		service_type: "ST0",
		booked: booked(prd_id),
	});
	const finding = findingFor(call, visit);
	if (finding !== headache)
		return [
			isChild(call.account, visit.rel_id)
				? toDoctor("2114", "ST11")
				: toService("ST04", "4", ["Blood tests", "تحاليل الدم"]),
		];
	return [
		toDoctor("2113", "ST11"),
		toDoctor("2103", "ST01"),
		{
			type: "service",
			title: text(findProduct("ST02").name),
			name: call.text("Back and neck pain", "آلام الظهر والرقبة"),
			count: 6,
			dis: call.text(" sessions", " جلسات"),
			utid: "2",
			prod_id: "ST02",
			service_type: "ST0",
			booked: care
				.of(call.account)
				.some(({ prd_id, date }) => prd_id === "ST02" && date > visit.date),
		},
		toService("ST03", "3", ["Vital signs", "العلامات الحيوية"]),
		toService("ST04", "4", ["Blood tests", "تحاليل الدم"]),
	];
}

const prescribedAt = (call: Call, { apnt_id, provider, rel_id, date }: Visit) =>
	pharmacyOf(call.world)
		.of(call.account)
		.find((one) =>
			one.apnt_id
				? one.apnt_id === apnt_id
				: one.doctor === provider.id &&
					one.rel_id === rel_id &&
					one.day === date,
		);

/** What its doctor has prescribed at a visit. */
export function prescriptionOf(call: Call, visit: Visit) {
	const found = prescribedAt(call, visit);
	return (
		found && {
			prescription_id: found.id,
			drugs: found.lines
				.map(({ medicine }) => call.text(...medicine.name))
				.join(call.text(", ", "، ")),
		}
	);
}

/** What a doctor leaves behind for whoever was seen. */
export function recommendationsOf(
	call: Call,
	visit: Visit,
): AppointmentPatient {
	if (!done(visit) || !visit.advised) return {};
	const next = careOf(call.world)
		.of(call.account)
		.find(
			({ status, video, rel_id }) =>
				status === Status.upcoming && video && rel_id === visit.rel_id,
		);
	const document = (name: string) =>
		paper(call, `${name}-${visit.apnt_id}.pdf`);
	return {
		prescription_count: prescribedAt(call, visit)?.lines.length,
		prescription_url: document("prescription"),
		prescriptionDetails: prescriptionOf(call, visit),
		sick_leave_url: document("sick-leave"),
		medicineDetails: {
			drugs: isChild(call.account, visit.rel_id)
				? call.text("For the school", "للمدرسة")
				: call.text("For your employer", "لجهة العمل"),
			med_report: document("medical-report"),
		},
		referel: referralsFrom(call, visit),
		followup_slot: next && {
			date: reversed(next.date),
			time: next.slt_tym,
			days: (Date.parse(next.date) - Date.parse(today())) / 86_400_000,
			f_apnt_id: next.apnt_id,
		},
		attachments:
			findingFor(call, visit) === headache
				? [
						{
							filename: call.text("Exercises.pdf", "تمارين.pdf"),
							link: document("exercises"),
						},
					]
				: [],
	};
}

const medication = (call: Call, visit: Visit) => [
	{
		title: call.text("What was found", "التشخيص"),
		desc: call.text(...findingFor(call, visit).words),
	},
	{
		title: call.text("Medicines", "الأدوية"),
		desc: (prescribedAt(call, visit)?.lines ?? []).map(({ medicine }) => ({
			title: call.text(...medicine.name),
			value: [
				call.text(...medicine.dose),
				call.text(...daysInWords(medicine.days)),
			],
		})),
	},
];

/** What is told of a visit once it is over, or no longer takes place. */
export function afterwards(call: Call, visit: Visit): AppointmentRecord {
	const { status, provider, apnt_id, prd_id, price } = visit;
	if (status === Status.upcoming) return {};
	const isOver = done(visit);
	const text = (words: Words) => call.text(...words);
	const donated = isOver && prd_id === "ST044";
	return {
		showBookagain: isOver || status === Status.cancelled,
		rpt_ttl: call.text("Results and reports", "النتائج والتقارير"),
		show_history: visit.video,
		em: { uid: provider.id, nme: text(provider.name) },
		Showfeedback: isOver,
		Showreportaproblem: isOver,
		medication: isOver && visit.advised ? medication(call, visit) : [],
		providerInfo:
			isOver && provider.kind === "lab"
				? {
						title: text(provider.name),
						desc: call.text(
							"All values were measured twice",
							"تم قياس جميع القيم مرتين",
						),
						img: picture(call, provider.img),
					}
				: undefined,
		invoice_url:
			visit.paid && price
				? [
						{
							label: call.text("Visit", "الزيارة"),
							url: paper(call, `invoice-${apnt_id}.pdf`),
						},
						...(visit.video
							? []
							: [
									{
										label: call.text("Travel", "التنقل"),
										url: paper(call, `invoice-travel-${apnt_id}.pdf`),
									},
								]),
					]
				: [],
		...(isOver &&
			!visit.video && {
				...trackingOf(call, { ...visit, stage: stages.length - 1 }),
				trackingProvider: undefined,
			}),
		blood_case_report: donated
			? {
					rpt_details: [
						{ label: call.text("Blood type", "فصيلة الدم"), value: "O+" },
						{ label: call.text("Haemoglobin", "الهيموغلوبين"), value: "13.8" },
						{
							label: call.text("Given", "الكمية"),
							value: call.text("450 ml", "450 مل"),
						},
					],
					addnl_dtl: {
						label: call.text("You can give blood again", "يمكنك التبرع مجدداً"),
						sub_label: call.text("Every three months", "كل ثلاثة أشهر"),
						value: longDay(plusDays(visit.date, 90), call.arabic),
					},
					donor_card_link: paper(call, `donor-card-${apnt_id}.pdf`),
				}
			: undefined,
	};
}

/** Where the first results of a visit are there, and others are not. */
export const awaitedOf = (call: Call, visit: Visit): AwaitedResult[] =>
	visit.partly
		? [
				{
					...patientOf(call, call.account, visit.rel_id),
					bkd_id: visit.apnt_id,
					referenceid: call.text("Booking", "رقم الحجز"),
					title: call.text("Allergies", "الحساسية"),
					resultby: call.text("Expected by", "متوقعة بحلول"),
					date_time: longDay(plusDays(today(), 2), call.arabic),
				},
			]
		: [];

/** What earlier visits of one person have brought, to be shared with the next provider. */
export function papersOf(call: Call, rel_id: string) {
	const over = careOf(call.world).of(call.account).filter(done);
	const mine = (visit: Visit) =>
		(visit.people ?? [visit]).some((one) => String(one.rel_id) === rel_id);
	const about = ({ apnt_id, provider, date }: Visit) => ({
		apnt_id,
		name: call.text(...provider.name),
		date: longDay(date, call.arabic),
	});
	return {
		appointments: over
			.filter((visit) => visit.advised && mine(visit))
			.map((visit) => ({
				...about(visit),
				file_nme: "prescription.pdf",
				url: paper(call, `prescription-${visit.apnt_id}.pdf`),
			})),
		lab_reports: over.filter(mine).flatMap((visit) =>
			(resultsOf(call, visit, rel_id).attch ?? []).flatMap(({ files = [] }) =>
				files.map(({ filename, link }) => ({
					...about(visit),
					name: filename,
					file_nme: filename,
					link,
				})),
			),
		),
	};
}
