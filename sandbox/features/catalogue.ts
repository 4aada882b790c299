import packageJson from "../../package.json" with { type: "json" };
import { contains } from "../../src/utility/typedText.ts";
import type { Call, Handlers } from "../call.ts";
import {
	type LabPackage,
	labPackages,
	labTests,
	packageTags,
	testCategories,
} from "../care/labWork.ts";
import { otherWords } from "../care/otherWords.ts";
import {
	changes,
	findProduct,
	type Item,
	nurseTasks,
	picture,
	productOf,
	catalogue as products,
	treatments,
} from "../care/products.ts";
import { type Provider, specialities, type Words } from "../care/providers.ts";
import { careOf, refusal } from "../care/visits.ts";
import { ok } from "../reply.ts";
import { CACHE_VERSION } from "./start.ts";

export const currency = (call: Call) => call.text("SAR", "ر.س");

/** What a task's picture shows. */
const signs: Record<string, string> = {
	901: "service-vaccine",
	902: "dept-general",
	903: "service-dialysis",
	904: "service-chronic",
	981: "service-baby",
	982: "service-kids",
	983: "dept-woman",
};

export const taskOf = (call: Call, item: Item) => ({
	tsk_id: item.id,
	tsk_nm: call.text(...item.name),
	fee: { val: item.price, tst_price: currency(call) },
	starting_price: `${item.price} ${currency(call)}`,
	currency: currency(call),
	desc: call.text(...item.desc),
	tsk_img: picture(call, `tile-${signs[item.id] ?? "service-nurse"}`),
	inclusions: item.includes.map((name) => call.text(...name)),
	tst_inst: item.prepare.map((name) => call.text(...name)),
});

const testOf = (call: Call, item: Item) => ({
	tst_id: item.id,
	tst_nm: call.text(...item.name),
	fee: { val: item.price, tst_price: currency(call) },
	price: item.price,
	desc: call.text(...item.desc),
	tst_inst: item.prepare.map((name) => call.text(...name)),
	tat_text: call.text("Results within a day", "النتائج خلال يوم"),
	sample_obj: { img: "", name: call.text("Blood", "دم") },
	ctgry: ["1"],
});

export const packageOf = (call: Call, item: LabPackage) => {
	const names = item.includes.map((name) => call.text(...name));
	return {
		pkg_id: item.id,
		pkg_nm: call.text(...item.name),
		pck_img: item.sign ? picture(call, `banner-${item.sign}`) : "",
		tag_nm: item.tags.map((tag) => call.text(...packageTags[tag])),
		tst_nm: names,
		tst_count: names.length,
		add_inc_test: (item.extra ?? []).map((name) => call.text(...name)),
		fee: { val: item.price, tst_price: currency(call) },
		price: item.price,
		desc: call.text(...item.desc),
		tst_inst: item.prepare.map((name) => call.text(...name)),
		tat_text: call.text("Results within a day", "النتائج خلال يوم"),
		tags: ["1"],
		is_travel_cert: item.travel === true,
	};
};

export const steeredProduct = (call: Call, prd_id: string) => ({
	...findProduct(prd_id),
	...changes(call.world)[prd_id],
});

/** Treatments, nurse tasks and lab work share an address. */
function allDetails(call: Call) {
	const { utid, prd_id = "" } = call.body ?? {};
	switch (String(utid)) {
		case "2":
			return ok(
				treatments.map(({ id, name }) => ({
					trtmnt_id: id,
					trtmnt_nm: call.text(...name),
				})),
			);
		case "3": {
			const product = steeredProduct(call, prd_id);
			const wide = Boolean(
				product.enableMultiPatient && !product.enableNewDesign,
			);
			return ok(
				(nurseTasks[prd_id] ?? nurseTasks.ST03).map((task) => ({
					...taskOf(call, task),
					...(wide && { tsk_img: picture(call, `banner-${product.img}`) }),
				})),
				{
					title: call.text(...product.name),
					search_place_holder: call.text(
						"Search for a service",
						"ابحث عن خدمة",
					),
					// The home has asked where.
					noMap: Boolean(product.enableMultiPatient),
				},
			);
		}
		case "4":
			return ok(
				{
					packages: labPackages.map((item) => packageOf(call, item)),
					package_tags: Object.values(packageTags).map((tag) =>
						call.text(...tag),
					),
					tests: testCategories.map(({ id, name, tests }) => ({
						catgoryid: id,
						catgoryname: call.text(...name),
						testdetails: tests.map((test) => ({
							tst_id: test.id,
							tst_nm: call.text(...test.name),
						})),
					})),
					testList: labTests.map((item) => testOf(call, item)),
					bodyFunc: [],
					hp: {},
				},
				{
					title: call.text("Lab tests", "التحاليل المخبرية"),
					search_place_holder: call.text("Search for a test", "ابحث عن تحليل"),
				},
			);
		default:
			return refusal(call, 1001, "Choose a service first", "اختر الخدمة أولاً");
	}
}

const clinics = (call: Call) =>
	specialities
		.filter(({ video }) => video)
		.map(({ dept_id, name, desc, img }) => ({
			id: dept_id,
			name: call.text(...name),
			des: call.text(...desc),
			img: picture(call, img),
			// One is booked on the operator's own page.
			url:
				dept_id === "20"
					? `${call.origin}/pages/booking?clinic=20&lang=${call.text("en", "ar")}`
					: "",
			is_consult_now: false,
			multi_slot: false,
		}));

/** What stands above the clinics. */
const beforeClinics = (call: Call) => ({
	columns: 2,
	instant: {
		id: "10",
		name: call.text("See a doctor now", "تحدث مع طبيب الآن"),
		des: call.text(
			"The next free general doctor, within minutes",
			"أول طبيب عام متاح خلال دقائق",
		),
		img: picture(call, "service-video"),
		is_consult_now: true,
	},
	symptom: {
		is_symptom: true,
		id: "0",
		name: call.text("Symptoms", "الأعراض"),
		ttl: call.text("Not sure which clinic?", "لا تعرف العيادة المناسبة؟"),
		desc: call.text(
			"Tell us what you feel, and we find the right doctors.",
			"أخبرنا بما تشعر به، وسنجد لك الأطباء المناسبين.",
		),
	},
});

const doctorHit = (call: Call, provider: Provider) => ({
	dr_name: call.text(...provider.name),
	classification: call.text(...provider.title),
	clinic: call.text(...provider.facility.name),
	img: picture(call, provider.img),
	emp_id: provider.id,
	clc_id: provider.dept,
	prd_id: "ST11",
	ut_id: "1",
	st_id: "ST1",
	type: "doctor",
	booking_steps: 3,
	total_steps: 3,
});

/** Places in the app that the home search finds. */
const places: { type: string; id?: string; name: Words; img: string }[] = [
	{ type: "symptoms", id: "61", name: ["Headache", "صداع"], img: "dept-mind" },
	{ type: "symptoms", id: "62", name: ["Cough", "سعال"], img: "dept-general" },
	{
		type: "Appointment",
		name: ["My appointments", "مواعيدي"],
		img: "service-employment",
	},
	{
		type: "medicalFolder",
		name: ["Medical file", "الملف الطبي"],
		img: "service-radiology",
	},
	{
		type: "medical-file",
		id: "REC1",
		name: ["Lab results", "نتائج المختبر"],
		img: "service-lab",
	},
	{ type: "pharmacy", name: ["Pharmacy", "الصيدلية"], img: "service-vitamins" },
];

/** Finds by both languages and by the other words that people use; `of` says whose. */
const matches = (query: string, names: Words, ...of: string[]) =>
	contains([...names, ...of.map((id) => otherWords[id])].join(" "), query);

const doctorsFor = (call: Call, query: string) =>
	careOf(call.world).providers.filter(
		({ video, name, title, dept }) =>
			video && matches(query, [name.join(" "), title.join(" ")], dept),
	);

const nothingFound = (call: Call) =>
	refusal(call, 1001, "No matches found", "لا توجد نتائج مطابقة");

export const catalogue: Handlers = {
	serviceApi: (call) =>
		ok({
			build_version: call.headers["build-version"] ?? packageJson.version,
			cache_version: CACHE_VERSION,
			videoConsultation: {
				...productOf(call, products.videoConsultation),
				video_service_subtitle: call.text(
					"The next free doctor, or a time that suits you",
					"أقرب طبيب متاح، أو الوقت الذي يناسبك",
				),
			},
			corporateWellness: {
				...productOf(call, products.wellness),
				title: call.text("For companies", "للشركات"),
			},
			dept: specialities.map((speciality) => ({
				dept_id: speciality.dept_id,
				dept_name: call.text(...speciality.name),
				desc: call.text(...speciality.desc),
				img: picture(call, speciality.img),
				video: speciality.video,
				homevisit: speciality.homevisit,
			})),
			healthcare_service: {
				services: products.active.map((product) => productOf(call, product)),
				insurance_note: call.text(
					"Your insurance may cover this service",
					"قد يغطي تأمينك هذه الخدمة",
				),
			},
			services_active: products.active.map((product) =>
				productOf(call, product),
			),
		}),

	getNurseTaskList: allDetails,
	getTaskList: allDetails,
	multiPatienList: allDetails,
	apptFollowupMultiPatienList(call) {
		const list = nurseTasks[call.body?.prd_id];
		const product = steeredProduct(call, call.body?.prd_id);
		return list
			? ok(
					{
						tasksList: list.map((task) => ({
							...taskOf(call, task),
							...(!product.enableNewDesign && {
								tsk_img: picture(call, `banner-${product.img}`),
							}),
						})),
						hp: {},
						noMap: true,
					},
					{ title: call.text(...product.name) },
				)
			: allDetails(call);
	},

	getEclinicList: (call) => ok(clinics(call), beforeClinics(call)),

	predictivesearch(call) {
		const query = String(call.body?.query ?? "").trim();
		const doctors = doctorsFor(call, query);
		const found = specialities.filter(
			({ video, name, dept_id }) => video && matches(query, name, dept_id),
		);
		const hits = [
			...doctors.map((provider) => doctorHit(call, provider)),
			...found.map(({ dept_id, name, img }) => ({
				clinic: call.text(...name),
				clc_id: dept_id,
				img: picture(call, img),
			})),
		];
		return query && hits.length ? ok(hits) : nothingFound(call);
	},

	homeSearch(call) {
		const query = String(call.body?.query ?? "").trim();
		if (!query) return nothingFound(call);
		const doctors = doctorsFor(call, query);
		const found = specialities.filter(({ name, dept_id }) =>
			matches(query, name, dept_id),
		);
		const services = [
			products.videoConsultation,
			products.wellness,
			...products.active.flatMap((product) => product.subProducts ?? [product]),
		].filter(({ name, prd_id }) => matches(query, name, prd_id));
		const hits = [
			...services.map((product) => {
				const { name, img, url, booking_steps, stid, utid, prd_id } = productOf(
					call,
					product,
				);
				return {
					name,
					img,
					url,
					prd_id,
					booking_steps,
					total_steps: booking_steps,
					st_id: stid,
					ut_id: utid,
				};
			}),
			...places
				.filter(({ name }) => matches(query, name))
				.map(({ name, img, ...place }) => ({
					...place,
					name: call.text(...name),
					img: picture(call, img),
				})),
			...found.map(({ dept_id, name, desc, img }) => ({
				name: call.text(...name),
				sub_text: call.text(...desc),
				img: picture(call, img),
				clc_id: dept_id,
				st_id: "ST1",
				ut_id: "1",
				booking_steps: 3,
				total_steps: 3,
			})),
			...doctors.map((provider) => doctorHit(call, provider)),
		];
		return hits.length ? ok(hits.slice(0, 30)) : nothingFound(call);
	},
};
