import { beforeAll, beforeEach, expect, test } from "vitest";
import { connect } from "../../../../tests/connect";
import { sandbox } from "../../../../tests/sandbox";
import type { SearchHit } from "../../../services/search";
import { stores } from "../../../stores";
import { removeToken } from "../../../utility/tokenUtil";
import { createDashboard } from "../createDashboard";
import { filterDoctors } from "./DoctorPredictiveSearch";
import { cutAtMatches } from "./matches";
import { openHit } from "./openHit";

const { authentication, bookings, common } = stores;

beforeAll(async () => {
	await connect();
	await authentication.getServiceApi();
});
beforeEach(async () => {
	await removeToken();
	authentication.masterData = { serviceMapSelection: true };
});

/** A found result, up to the page that it opens or the place that it asks for. */
async function follow(hit: SearchHit) {
	const found = await openHit(stores, hit, 3);
	if (!found || !("choice" in found)) return found;
	const { product, hit: part } = found.choice;
	const opened = Promise.withResolvers<object>();
	const home = createDashboard(stores, {
		isFocused: () => true,
		open: opened.resolve,
		replaceTabs: () => {},
	});
	await home.serviceOnpress(product, false, part);
	return home.isLocation ? { asks: { product } } : opened.promise;
}

const page = () => `${sandbox.url}/pages/booking`;
const video = { service: 0, serviceId: "ST1", empTypeId: "1" };
const labHit = { prd_id: "ST04", ut_id: "4", st_id: "ST0" };

test.each<[string, () => SearchHit, object, object]>([
	[
		"a doctor, whose clinic does not matter",
		() => ({ emp_id: "2101", clc_id: "13", prd_id: "ST11" }),
		{ to: "SearchResults", params: { searchType: 3 } },
		{ ...video, _employeeId: "2101", stepIndex: 0, _clinicId: "" },
	],
	[
		"a clinic",
		() => ({ clc_id: "13", clinic: "Skin" }),
		{ to: "SearchResults", params: { searchType: 0 } },
		{ ...video, _clinicId: "13", clinicName: "Skin", stepIndex: 0 },
	],
	[
		"consultations, not one clinic of them",
		() => ({ prd_id: "ST11", clc_id: "13" }),
		{ to: "SelectClinic" },
		{ stepIndex: 1, _clinicId: "" },
	],
	[
		"a symptom",
		() => ({ type: "symptoms", id: "61" }),
		{ to: "SymptomDetails", params: { id: "61", isFromHomeSearch: true } },
		{ symptomStore: { showAnimatedLoader: true } },
	],
	[
		"a company's package",
		() => ({ prd_id: "ST045", id: "7" }),
		{ to: "WellnessDetails", params: { pkg_id: "7" } },
		{ serviceUsed: { booking_steps: 2 } },
	],
	[
		"the appointments",
		() => ({ type: "Appointment" }),
		{ keepsTabs: true },
		{},
	],
	[
		"the medical file",
		() => ({ type: "medicalFolder" }),
		{ tab: "PatientRecord" },
		{},
	],
	["the pharmacy", () => ({ type: "pharmacy" }), { tab: "PharmacyV2" }, {}],
	[
		"a lab product, whose steps are its own",
		() => labHit,
		{ to: "LabTest" },
		{ service: 4, serviceUsed: { prd_id: "ST04" } },
	],
	[
		"a product that comes to the home",
		() => ({ prd_id: "ST02", ut_id: "2", st_id: "ST0" }),
		{ asks: { product: { prd_id: "ST02" } } },
		{ service: 2 },
	],
	[
		"a lab package with a page of its own",
		() => ({ ...labHit, id: "751", url: `${page()}?pkg_id=751` }),
		{
			to: "WebPage",
			params: {
				url: expect.stringMatching(
					/\?pkg_id=751&gnd=Any&.*&prd_id=ST04&booking_steps=\d&lang=ar&home_search=true&is_instant=true$/,
				),
			},
		},
		{ stepIndex: 1 },
	],
	[
		"a doctor with a page of their own",
		() => ({
			emp_id: "2101",
			prd_id: "ST11",
			url: `${page()}?uid=2101`,
			total_steps: 3,
		}),
		{
			to: "WebPage",
			params: {
				url: `${page()}?uid=2101&lang=ar&prd_id=ST11&booking_steps=3`,
			},
		},
		{},
	],
])("a found result opens %s", async (_, hit, opened, booking) => {
	// Left over from a booking that was given up.
	Object.assign(bookings, {
		rebookAppId: "700001",
		selectedLabtechPatientList: [{ rel_id: "1" }],
	});
	expect(await follow(hit())).toMatchObject(opened);
	expect(bookings).toMatchObject({
		rebookAppId: "",
		selectedLabtechPatientList: [],
		...booking,
	});
});

test("a record of the medical file is opened once its tab is there", async () => {
	const found = await openHit(stores, { type: "medical-file", id: "REC1" }, 3);
	expect(found).toEqual({ tab: "PatientRecord" });
	expect(common).toMatchObject({ medicalID: "REC1", isFromHomeSearch: true });
});

test("a product that is offered no more opens nothing and asks for no place", async () => {
	expect(await openHit(stores, { prd_id: "ST99", ut_id: "2" }, 3)).toBe(
		undefined,
	);
});

test.each([
	["اطفال", "طب الأطفال"],
	["طبيب أطفال", "طب الأطفال"],
	["تحليل", "تحاليل مخبرية"],
	["ممرضة", "تمريض"],
	["حمى", "الطب العام"],
	["حرارة", "طب الأطفال"],
])("a search for %s finds %s", async (query, name) => {
	const { response } = await common.getHomePredictivesearch({ query });
	expect(response).toContainEqual(expect.objectContaining({ name }));
});

/** Matches stand in brackets. */
const marked = (pieces: string[]) =>
	pieces.map((piece, index) => (index % 2 ? `[${piece}]` : piece)).join("");

test.each([
	["Medical Care", "ca", "anywhere", false, "Medical [Ca]re"],
	["Medical Care", "ca", "anywhere", true, "Medi[ca]l [Ca]re"],
	["Medical Care", "ca", "wordStart", true, "Medical [Ca]re"],
	["Test a+b", "a+b", "anywhere", false, "Test [a+b]"],
	["صحة الشركات", "الشر", "wordStart", true, "صحة [الشر]كات"],
	["طب الأطفال", "اطفال", "anywhere", true, "طب ال[أطفال]"],
	["Care", "", "anywhere", false, "Care"],
] as const)(
	"%s, searched for %s (%s, from the right: %s)",
	(text, query, rule, rightToLeft, expected) => {
		expect(marked(cutAtMatches(text, query, rule, rightToLeft))).toBe(expected);
	},
);

test.each([
	["fam med", ["Family Medicine"]],
	["med", ["Family Medicine", "Internal Medicine"]],
	["  ", ["Family Medicine", "Internal Medicine", "Biomedical Lab"]],
	["xyz", []],
])('"%s" finds doctors by the beginnings of words', (query, found) => {
	const doctors = [
		{ nme: "Sami", classification: "Family Medicine" },
		{ nme: "Huda", classification: "Internal Medicine" },
		{ classification: "Biomedical Lab" },
	];
	expect(
		filterDoctors(doctors, query).map(({ classification }) => classification),
	).toEqual(found);
});
