import { contains } from "../../src/utility/typedText.ts";
import type { Call, Handler, Handlers } from "../call.ts";
import { longDay, plusDays, today } from "../care/days.ts";
import {
	covidPackages,
	labPackages,
	labTests,
	packageTags,
	testCategories,
} from "../care/labWork.ts";
import { type Item, nurseTasks, picture } from "../care/products.ts";
import type { Words } from "../care/providers.ts";
import { byHalfDay } from "../care/slots.ts";
import { careOf, refusal, whenOf } from "../care/visits.ts";
import { ok } from "../reply.ts";
import { direct, missing } from "./bookings.ts";
import { catalogue, currency } from "./catalogue.ts";
import { labPackageOf, labTestOf } from "./labItems.ts";
import { team } from "./search.ts";

/** Codes that employers have given out, with the one hospital that some are for. */
export const vouchers: Record<string, { eid?: string }> = {
	"TLV-2026": {},
	"TLV-HOSPITAL": { eid: "24" },
};
/** Those that have paid for a check. */
const spent = ({ world }: Call) =>
	world.keep("spentVouchers", () => new Set<string>());

const [checkUp] = labPackages;

const employmentLabs = team("lab", undefined, (call, provider) => ({
	price: 0,
	fields: {
		hp: { eid: provider.facility.eid },
		discounted_price: undefined,
		visit_fee_txt: undefined,
		results_in: call.text("within two days", "خلال يومين"),
		services: {
			service: call.text("Pre-employment check", "فحص ما قبل التوظيف"),
			tests: checkUp.includes.map((name) => call.text(...name)),
			tat_text: call.text(
				"Results within two days, to you and your employer",
				"النتائج خلال يومين، لك ولجهة عملك",
			),
			instructions: checkUp.prepare.map((words) => call.text(...words)),
		},
	},
}));

/** A lab by its id, as a list for a visit at it shows it. */
function facilityOf(call: Call, eid: unknown) {
	const provider = careOf(call.world).providers.find(
		({ kind, facility }) => kind === "lab" && facility.eid === String(eid),
	);
	return (
		provider && {
			hsp_img: picture(call, provider.facility.img),
			hsp_name: call.text(...provider.facility.name),
			service_type: call.text("Home visit", "زيارة منزلية"),
			service_name: call.text("Lab tests", "تحاليل مخبرية"),
		}
	);
}

const chip = (call: Call, id: string, name: Words, sign?: string) => ({
	id,
	name: call.text(...name),
	img: sign ? picture(call, sign) : "",
});

/** Nothing is offered so far in the south. */
const outOfReach = ({ body }: Call) => {
	const lat = Number(body?.lat);
	return lat > 0 && lat < 18;
};
const notThere = (call: Call) =>
	refusal(
		call,
		1001,
		"No lab comes to this place yet",
		"لا تصل المختبرات إلى هذا الموقع بعد",
		{
			desc: call.text(
				"No lab comes to this place yet",
				"لا تصل المختبرات إلى هذا الموقع بعد",
			),
		},
	);

const forCovid = (call: Call) => call.body?.prd_id === "ST041";

/** What several people can have of a lab product; `is_pkg` asks for one half of it. */
function labWork(call: Call) {
	if (outOfReach(call)) return notThere(call);
	const { is_pkg, eid } = call.body ?? {};
	const covid = forCovid(call);
	return ok(
		{
			...(is_pkg !== false && {
				packages: (covid ? covidPackages : labPackages).map((item) =>
					labPackageOf(call, item),
				),
				tags: covid
					? []
					: [
							...Object.entries(packageTags).map(([id, name]) =>
								chip(call, id, name),
							),
							chip(call, "sport", ["Sport", "رياضة"]),
						],
			}),
			...(is_pkg !== true && {
				testList: covid ? [] : labTests.map((item) => labTestOf(call, item)),
				categories: testCategories.map(({ id, name }) => chip(call, id, name)),
			}),
			hp: facilityOf(call, eid) ?? {},
		},
		{
			title: covid
				? call.text("COVID test", "فحص كورونا")
				: call.text("Lab tests", "التحاليل المخبرية"),
			search_place_holder: call.text("Search for a package", "ابحث عن باقة"),
		},
	);
}

const organs: Record<string, string> = {
	71: "service-blood",
	72: "service-vitamins",
	73: "dept-woman",
	74: "dept-heart",
	75: "service-dialysis",
	76: "dept-skin",
};

/** What people call a test that its name and its description do not say. */
const alsoCalled: Record<string, string> = {
	701: "CBC anaemia أنيميا فقر",
	702: "25-OH",
	704: "HbA1c A1C diabetes السكري",
	705: "lipids كولسترول",
	706: "anaemia أنيميا فقر الدم",
	708: "INR PT تجلط",
	714: "hCG",
	715: "glucose FBS diabetes السكري جلوكوز",
	716: "renal كلية",
	718: "ALT AST",
};
const testFits = ({ id, name, desc }: Item, typed: string) =>
	contains(
		[...name, ...desc, alsoCalled[id] ?? "", "test تحليل فحص"].join(" "),
		typed,
	);

const radiologyImage = (call: Call, id: string) =>
	id === "912" ? "" : picture(call, "tile-service-radiology");

export const lab: Handlers = {
	multiPatienList: labWork,
	apptFollowupMultiPatienList: (call) =>
		nurseTasks[call.body?.prd_id]
			? (catalogue.apptFollowupMultiPatienList as Handler)(call)
			: labWork(call),

	labTechPackagesAndSearchFilter(call) {
		if (outOfReach(call)) return notThere(call);
		const { searchby = "", filter = "", eid } = call.body ?? {};
		const [group] = testCategories.filter(({ id }) => id === String(filter));
		const inGroup = ({ name }: Item) =>
			!group || group.tests.some((test) => test.name === name);
		const packages = labPackages.filter(
			(item) =>
				(contains([...item.name, ...item.desc].join(" "), searchby) ||
					labTests.some(
						(test) =>
							item.includes.includes(test.name) && testFits(test, searchby),
					)) &&
				(!group ||
					item.includes.some((name) =>
						group.tests.some((test) => test.name === name),
					)),
		);
		const tests = labTests.filter(
			(item) => testFits(item, searchby) && inGroup(item),
		);
		if (!packages.length && !tests.length)
			return refusal(call, 1001, "Nothing found", "لا توجد نتائج", {
				desc: call.text("Nothing found", "لا توجد نتائج"),
			});
		return ok({
			packages: packages.map((item) => labPackageOf(call, item)),
			testList: tests.map((item) => labTestOf(call, item)),
			bodyFunc: testCategories.map(({ id, name }) =>
				chip(call, id, name, organs[id]),
			),
			...(eid && { hp: facilityOf(call, eid) }),
		});
	},

	radioLogyServiceList: (call) =>
		ok(
			outOfReach(call)
				? []
				: nurseTasks.ST031.map((item) => ({
						tsk_id: item.id,
						tsk_nm: call.text(...item.name),
						tsk_img: radiologyImage(call, item.id),
						desc: call.text(...item.desc),
						// The price of one is told by the provider alone.
						...(item.id !== "912" && {
							priceObj: { fee: item.price },
							price: `${item.price} ${currency(call)}`,
						}),
					})),
			{
				title: call.text(
					"Which examination do you need?",
					"ما الفحص الذي تحتاجه؟",
				),
			},
		),

	getRadioLogyDetails(call) {
		const item = nurseTasks.ST031.find(
			({ id }) => id === String(call.body?.tsk_id),
		);
		if (!item)
			return refusal(
				call,
				1001,
				"This service is no longer offered",
				"هذه الخدمة لم تعد متاحة",
			);
		return ok({
			id: item.id,
			name: call.text(...item.name),
			img: radiologyImage(call, item.id),
			priceObj: { fee: item.price },
			price: `${item.price} ${currency(call)}`,
			desc: {
				title: call.text("What it is", "نبذة عن الفحص"),
				description: call.text(...item.desc),
			},
			incs: {
				title: call.text("Included", "يشمل"),
				description: [
					call.text("A technician with the device", "فني مع الجهاز"),
					call.text("A radiologist’s report", "تقرير طبيب الأشعة"),
					...item.prepare.map((words) => call.text(...words)),
				],
			},
			share_link: `${call.origin}/?prd_id=ST031&tsk_id=${item.id}`,
		});
	},

	verifyVoucher(call) {
		const { fn, ln, fn_ar, ln_ar, ph } = call.account.personal;
		const { code } = call.body ?? {};
		const text = call.text.bind(call);
		if (code === "TLV-2025")
			return refusal(
				call,
				1001,
				"This voucher has expired. Ask your employer for a new one.",
				"انتهت صلاحية هذه القسيمة. اطلب قسيمة جديدة من جهة عملك.",
			);
		if (spent(call).has(code))
			return refusal(
				call,
				1001,
				"This voucher has been used already",
				"تم استخدام هذه القسيمة من قبل",
			);
		if (!vouchers[code])
			return refusal(
				call,
				1001,
				"This voucher is not valid",
				"هذه القسيمة غير صالحة",
			);
		return ok({
			voucher: {
				code,
				srvc_id: "91",
				first_name: text(fn ?? "", fn_ar ?? fn ?? ""),
				last_name: text(ln ?? "", ln_ar ?? ln ?? ""),
				fn_ar,
				ln_ar,
				phone_code: "+966",
				phone_no: ph,
				comp_name: text("Najd Trading", "نجد التجارية"),
				comp_addr: text("Olaya Street, Riyadh", "شارع العليا، الرياض"),
				logo: "",
				tat_text: text(
					"Results within two days, to you and your employer",
					"النتائج خلال يومين، لك ولجهة عملك",
				),
				voucher_expiry: longDay(plusDays(today(), 40), call.arabic),
			},
			services: [
				{
					name: text("Pre-employment check", "فحص ما قبل التوظيف"),
					desc: "",
					incl: checkUp.includes.map((name) => text(...name)),
					inst: checkUp.prepare.map((words) => text(...words)),
				},
			],
		});
	},

	async preEmpSlots(call) {
		const { voucher_code, gndr } = call.body ?? {};
		const voucher = vouchers[voucher_code];
		if (!voucher)
			return refusal(
				call,
				1001,
				"This voucher is not valid",
				"هذه القسيمة غير صالحة",
			);
		call.body.gnd = gndr;
		const answer = await employmentLabs(call);
		if (!voucher.eid || !Array.isArray(answer.data)) return answer;
		const [row] = answer.data;
		const [morning, evening] = byHalfDay(row?.slots ?? []);
		return {
			...answer,
			source: { ...(answer.source as object), isSpecificHosp: true },
			data: row && [
				{
					...row,
					nextday_slots: [],
					slots: [
						{ label: call.text("Morning", "صباحاً"), value: morning },
						{
							label: call.text("Afternoon and evening", "مساءً"),
							value: evening,
						},
					].filter(({ value }) => value.length),
				},
			],
		};
	},

	async preEmpBook(call) {
		const { voucher_code, st_tm, enty_id, locality, lon, lat } =
			call.body ?? {};
		if (!vouchers[voucher_code] || spent(call).has(voucher_code))
			return missing(call, "voucher_code");
		Object.assign(call.body, {
			strt_tym: st_tm,
			eid: enty_id,
			add: locality,
			pid: call.body.pid ?? "0",
		});
		const answer = await direct({
			needs: ["lat", "lon", "add", "eid"],
			by: "eid",
			prd_id: "ST042",
			free: true,
		})(call);
		if (answer.status !== 1008) return answer;
		const { bookingid } = answer.data as { bookingid: string };
		const visit = careOf(call.world).held(bookingid);
		if (!visit) return missing(call, "slt_id");
		const { facility } = visit.provider;
		spent(call).add(voucher_code);
		const { fn, ln, ar_name } = call.account.personal;
		return ok({
			title: call.text("We come to your home", "سنزورك في منزلك"),
			slot: whenOf(visit, call.arabic),
			apnt_id: visit.apnt_id,
			hspDet: {
				img: picture(call, facility.img),
				name: call.text(...facility.name),
				srvc_name: call.text("Pre-employment check", "فحص ما قبل التوظيف"),
			},
			patientDet: { name: call.text(`${fn} ${ln}`, ar_name ?? `${fn} ${ln}`) },
			location: { addr: locality, lat, lon },
		});
	},
};
