import type { ReferralDetailsRecord } from "../../src/services/bookings";
import type { Call, Handler, Handlers } from "../call.ts";
import { longDay, plusDays, today } from "../care/days.ts";
import { labPackages, labTests } from "../care/labWork.ts";
import { patientOf } from "../care/people.ts";
import { findProduct, nurseTasks, picture } from "../care/products.ts";
import type { Words } from "../care/providers.ts";
import {
	approvalStates,
	askedOf,
	isBooked,
	referralOf,
	turnReferral,
} from "../care/referrals.ts";
import { careOf, refusal } from "../care/visits.ts";
import { ok } from "../reply.ts";
import { missing } from "./bookings.ts";
import { itemsOf } from "./search.ts";

const [WAITING, REJECTED, PARTLY, APPROVED] = [0, 1, 2, 3];

/** The state of the insurer's answer: the pill's ground and ink. */
const colours: [ground: string, ink: string][] = [
	["#FFF9ED", "#8A6100"],
	["#FFEBEB", "#D01F1F"],
	["#EEFFEC", "#1E7D2C"],
	["#E5F8F4", "#00765F"],
	["#EEF4FF", "#2B5FC4"],
	["#F7F7F7", "#706E7C"],
];

type Found = NonNullable<ReturnType<typeof referralOf>>;

function detailsOf(call: Call, referral: Found): ReferralDetailsRecord {
	const text = (...words: Words) => call.text(...words);
	const { referral_id, insStatusCode, prd_id, rel_id, tasks } = referral;
	const [status_icon, ...words] = approvalStates[insStatusCode];
	const [bgColor, textColor] = colours[insStatusCode];
	const provider = careOf(call.world).find(referral.provider);
	const doctor = provider?.kind === "doctor" ? provider : undefined;
	const patient = patientOf(call, call.account, rel_id);
	const product = findProduct(prd_id);
	const items = itemsOf(Object.values(nurseTasks).flat(), tasks);
	const lists = askedOf(call, referral);
	const all = [...lists.insCovered, ...lists.uncovered];
	const approved = insStatusCode === PARTLY || insStatusCode === APPROVED;
	return {
		statuslabel: text(...words),
		bgColor,
		textColor,
		apnt_info: [
			{
				icon_name: "medicalReportIcon",
				key: text("Referral number", "رقم الإحالة"),
				value: referral_id,
				copy_icon: "copyIcon",
			},
			{
				icon_name: "calenderIcon",
				key: text("Referred on", "تاريخ الإحالة"),
				value: longDay(plusDays(today(), -2), call.arabic),
			},
		],
		...(insStatusCode === REJECTED && {
			insuranceNote: {
				approval_status: text("Not approved", "لم تتم الموافقة"),
				status_icon,
				status: text(
					"Your insurance does not pay for it",
					"التأمين لا يغطي هذه الخدمة",
				),
				dismisstxt: text("Dismiss", "تجاهل"),
			},
		}),
		book_now: approved || Boolean(referral.byPage),
		requestAgain: insStatusCode === REJECTED,
		pay_incash: insStatusCode === REJECTED,
		try_again: insStatusCode === WAITING,
		showModel: all.length > 0,
		covered: lists.insCovered,
		uncovered: lists.uncovered,
		currency: lists.currency,
		cancel_referal: approvalStates[insStatusCode][1] !== "Closed",
		cancel_desc: text(
			"You can ask your doctor for a new one at any time.",
			"يمكنك طلب إحالة جديدة من طبيبك في أي وقت.",
		),
		pat_data: patient,
		apnt_id: `ref-${referral_id}`,
		dept_id: provider?.dept,
		insStatusCode,
		rqst_items: [
			{
				icon_name: "treatmentReferalIcon",
				label: text(...product.name),
				statuslabel: doctor && text("Doctor", "طبيب"),
				type: doctor ? "doctor" : "service",
				values: [...items.map(({ name }) => text(...name))].concat(
					all.map(({ name = "" }) => name),
				),
				...(doctor && {
					doc_img: picture(call, doctor.img),
					doc_name: text(...doctor.name),
					dept_name: text(...doctor.title),
				}),
			},
		],
		treatmentplan_details: [
			{
				icon_name: "treatmentIcon",
				label: text("Treatment plan", "الخطة العلاجية"),
				plan_details: [
					text("Once a week, for six weeks", "مرة أسبوعياً لمدة ستة أسابيع"),
				],
			},
		],
		patientDetails: [
			{
				icon_name: "patientIcon",
				label: text("Patient", "المريض"),
				value: patient.name,
			},
		],
		insuranceDetail: [
			{
				icon_name: "insuranceblueIcon",
				label: text("Insurance approval", "موافقة التأمين"),
				status_icon,
				statuslabel: text(...words),
				statusTxt: approved
					? text("Valid for this referral only", "سارية لهذه الإحالة فقط")
					: "",
				services: all.map(({ id, name }) => ({
					test_name: name,
					test_status: lists.insCovered.some((item) => item.id === id)
						? text("Covered", "مغطى")
						: text("Not covered", "غير مغطى"),
				})),
			},
		],
		insuranceNumber: [
			{
				icon_name: "insuranceApprovalStatus",
				label: text("Approval number", "رقم الموافقة"),
				value: approved ? `88${referral_id}` : "",
			},
		],
		insuranceDuration: [
			{
				icon_name: "calenderIcon",
				label: text("Valid until", "صالحة حتى"),
				value: approved ? longDay(plusDays(today(), 28), call.arabic) : "",
			},
		],
	};
}

const standing =
	(answer: (call: Call, referral: Found) => ReturnType<Handler>): Handler =>
	(call) => {
		const referral = referralOf(call, call.body?.ref_id);
		return referral && !isBooked(call, referral.referral_id)
			? answer(call, referral)
			: refusal(
					call,
					1001,
					"This referral is no longer open",
					"لم تعد هذه الإحالة قائمة",
				);
	};

/** What the doctor of a visit wants a therapist, a nurse or a lab to do. */
const treatments: Record<string, (call: Call) => object> = {
	2: (call) => ({
		count: call.text("2 treatments", "علاجان"),
		trtmnt_name: [
			call.text("Back pain", "آلام الظهر"),
			call.text("Neck pain", "آلام الرقبة"),
		],
		trtmnt_id: ["801", "802"],
	}),
	3(call) {
		const items = nurseTasks.ST03.slice(3);
		return {
			count: call.text("1 service", "خدمة واحدة"),
			tasks_details: items.map(({ name, desc, includes }) => ({
				img: picture(call, "service-nurse"),
				name: call.text(...name),
				desc: call.text(...desc),
				inclusions: includes.map((words) => call.text(...words)),
			})),
			task_ids: items.map(({ id }) => id),
			instructions: [
				call.text(
					"Rest for ten minutes before the visit",
					"استرح عشر دقائق قبل الزيارة",
				),
			],
		};
	},
	4(call) {
		const [pack] = labPackages;
		// Nobody pays for a test that the package has already.
		const tests = labTests
			.filter(({ name }) => !pack.includes.some(([en]) => en === name[0]))
			.slice(0, 2);
		return {
			title: call.text("Blood tests", "تحاليل الدم"),
			package_details: [
				{
					pkg_img: picture(call, pack.sign ?? "service-employment"),
					pkg_name: call.text(...pack.name),
					desc: call.text(...pack.desc),
					test_include: pack.includes.map((words) => call.text(...words)),
				},
			],
			test_names: tests.map(({ name }) => call.text(...name)),
			inst: pack.prepare.map((words) => call.text(...words)),
			packages_obj: { [pack.id]: 1 },
			tests_obj: Object.fromEntries(tests.map(({ id }) => [id, 1])),
		};
	},
};

export const referrals: Handlers = {
	getPendingRefferalDetails: standing((call, referral) =>
		ok(detailsOf(call, referral)),
	),
	referralStatus: standing((call, { referral_id }) => {
		turnReferral(call, referral_id, "asked again");
		return ok();
	}),
	cancelReferral: standing((call, { referral_id }) => {
		if (typeof call.body.rejected !== "boolean")
			return missing(call, "rejected");
		turnReferral(call, referral_id, "cancelled");
		const message = call.text(
			"Your referral has been cancelled",
			"تم إلغاء إحالتك",
		);
		return { ...ok(), message };
	}),
	treatmentReferel(call) {
		const { apnt_id, utid, prod_id } = call.body ?? {};
		const lacking = !apnt_id ? "apnt_id" : !prod_id && "prod_id";
		if (lacking) return missing(call, lacking);
		return treatments[utid]
			? ok(treatments[utid](call))
			: missing(call, "utid");
	},
};
