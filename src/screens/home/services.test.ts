/*
 * Checks which screen each kind of service opens, when the place is asked for, what address an
 * operator's page gets, and how the stored catalogue is reused. Dashboards are created on the
 * shared stores, with `opened` collecting destinations and `focused` standing for whether the home
 * is on view. Catalogue, master data, place and token are reset before each test, so those that
 * need others set them themselves. A second dashboard on the same stores shows what outlives the
 * first. The closing table covers the comparison of versions.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { connect } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import type { ProductRecord } from "../../services/account";
import { stores } from "../../stores";
import { removeToken, storeToken } from "../../utility/tokenUtil";
import { createDashboard } from "./createDashboard";
import { isNewer } from "./homePrompts";
import type { Destination } from "./productRouter";

const { authentication, bookings, common, talvo } = stores;
let opened: Destination[];
/**
 * Read at each check, so a test can leave the home while something is still running.
 */
let focused: boolean;

const home = () =>
	createDashboard(stores, {
		isFocused: () => focused,
		open: (destination) => opened.push(destination),
		replaceTabs: () => opened.push({ to: "TabNavigator" }),
	});

beforeAll(connect);

beforeEach(async () => {
	opened = [];
	focused = true;
	authentication.setServiceData({});
	authentication.masterData = { cache_version: "1" };
	common.navigationScreen = "";
	// The label holds a space, "&" and "#" on purpose: the address of a page must carry the last
	// two as %26 and %23 or its query would be cut or split.
	talvo.setLocation({
		geoLat: 24.7,
		geoLng: 46.6,
		addressLabel: "Home & office #2",
		currLocationDetails: "Al Olaya",
	} as never);
	await removeToken();
});

/**
 * The plainest product of each profession; the rows below add the flags that change the screen.
 */
const doctor = { stid: "ST0", utid: "1", prd_id: "ST01" };
const physio = { stid: "ST0", utid: "2", prd_id: "ST02" };
const nurse = { stid: "ST0", utid: "3", prd_id: "ST03" };
const lab = { stid: "ST0", utid: "4", prd_id: "ST04" };

// Each row gives a name, a product, the screen expected and the part of the booking state that
// matters for it. An empty object means that only the shared checks apply.
test.each<[string, ProductRecord, Destination["to"], Record<string, unknown>]>([
	["a doctor", doctor, "SearchResults", { stepIndex: 0, service: 1 }],
	["therapy", physio, "TreatmentTypeScreen", { stepIndex: 1 }],
	[
		"therapy for a known complaint",
		{ ...physio, treatments: ["801"] },
		"SearchResults",
		{ stepIndex: 0, _treatments: ["801"] },
	],
	[
		"therapy in sessions",
		{ ...physio, multisession_flow: true, treatments: ["801"] },
		"SearchResults",
		{ service: 13, _treatments: ["801"] },
	],
	[
		"a nurse with a known task",
		{ ...nurse, tasks: ["901"] },
		"SearchResults",
		{ stepIndex: 0, _tasks: ["901"] },
	],
	["a nurse's tasks", nurse, "RadioLogyService", { stepIndex: 1 }],
	[
		"a nurse for several",
		{ ...nurse, enableMultiPatient: true },
		"CovidVaccineScreen",
		{},
	],
	[
		"a nurse for several, each their own",
		{ ...nurse, enableMultiPatient: true, enableNewDesign: true },
		"NurseMultiPatient",
		{ newLabDesign: true },
	],
	[
		"nursing in sessions",
		{ ...nurse, multisession_flow: true },
		"SessionTask",
		{ service: 12 },
	],
	[
		"nursing in one session",
		{ ...nurse, multisession_flow: true, singleSession_flow: true },
		"SessionTask",
		{ service: 3 },
	],
	["lab tests", lab, "TestTypes", { stepIndex: 1 }],
	[
		"lab tests for several",
		{ ...lab, enableMultiPatient: true },
		"MultiLabTech",
		{},
	],
	[
		"lab tests for several, each their own",
		{ ...lab, enableMultiPatient: true, enableNewDesign: true },
		"LabTest",
		{},
	],
	[
		"another lab product",
		{ ...lab, prd_id: "ST041" },
		"NewTestOrPackageScreen",
		{},
	],
	[
		"a child's vaccines",
		{ ...lab, prd_id: "ST043" },
		"KidsVidizad",
		{ service: 15 },
	],
	[
		"a check that needs an account",
		{ ...lab, prd_id: "ST042" },
		"AuthFlow",
		{},
	],
	[
		"blood donation",
		{ ...lab, prd_id: "ST044" },
		"BloodDonation",
		{ stepIndex: 1 },
	],
	[
		"a plain page",
		{ ...nurse, url: sandbox.url, prct: false },
		"CommonWebFile",
		{},
	],
])(
	"%s asks for the place, then opens its booking",
	async (_, product, to, booking) => {
		const screen = home();
		// Patients left over from an earlier booking. Both lists have to be empty once the new
		// service is open.
		bookings.setselectedPateintList([{ rel_id: "7" }]);
		bookings.selectedLabtechPatientList = [{ rel_id: "7" }];
		await screen.serviceOnpress({ name: "A service", ...product });
		expect(screen.isLocation).toBe(true);
		expect(opened).toEqual([]);

		await screen.onLocationConfirm();
		// onLocationConfirm does not wait for newScreen, hence the polling. Comparing the whole
		// list of names also fails on a second screen.
		await vi.waitFor(() =>
			expect(opened.map((place) => place.to)).toEqual([to]),
		);
		expect(screen.isLocation).toBe(false);
		expect(bookings).toMatchObject({
			productName: "A service",
			productId: product.prd_id,
			selectedPatientList: [],
			selectedLabtechPatientList: [],
			...booking,
		});
	},
);

test("where the server says so, nurses and labs are chosen before the place", async () => {
	// With this setting the plain lab product opens without a request for the place.
	authentication.masterData = { serviceMapSelection: true };
	const screen = home();
	await screen.serviceOnpress(lab);
	await vi.waitFor(() => expect(opened).toHaveLength(1));
	// The exceptions: a nurse with the new design, product ST044 and a doctor still ask for the
	// place first.
	for (const product of [
		{ ...nurse, enableNewDesign: true },
		{ ...lab, prd_id: "ST044" },
		doctor,
	]) {
		// Closes the request of the previous round, so that a true isLocation can only come from
		// the press that follows.
		screen.onLocationBack();
		await screen.serviceOnpress(product);
		expect(screen.isLocation).toBe(true);
	}
	// Still the one screen opened by the lab product; none of the three has added another.
	expect(opened).toHaveLength(1);
});

test("the operator's page learns who comes from where, and for what", async () => {
	const token = sandbox.signIn("500000001");
	await storeToken(token);
	const url = `${sandbox.url}/pages/booking?v=1`;
	// urlParams lands at the very end of the address, after lang, and booking_steps appears as 4.
	// The second product has neither, so its booking_steps stays empty.
	const product = { ...doctor, url, booking_steps: 4, urlParams: "&a=b" };
	await home().serviceOnpress(product);
	await vi.waitFor(() => expect(opened).toHaveLength(1));
	expect(opened[0]).toMatchObject({
		to: "WebPage",
		params: {
			token,
			url: `${url}?&gnd=Any&token=${token}&lat=24.7&long=46.6&addr=Home %26 office %232&prd_id=ST01&booking_steps=4&lang=ar&a=b`,
		},
	});

	opened = [];
	// As a video visit the page opens within the awaited press, so no polling is needed, and its
	// address has no gnd.
	await home().serviceOnpress({ prd_id: "ST11", url }, true);
	expect((opened[0].params as { url: string }).url).toBe(
		`${url}?&token=${token}&lat=24.7&long=46.6&addr=Home %26 office %232&prd_id=ST11&booking_steps=&lang=ar`,
	);
});

test("a stored catalogue is used until the app, the server's list, the language or the country is another", async () => {
	// A running total of catalogue requests: a reload adds one to the last expected number, and
	// reuse leaves it as it was.
	const asked = () =>
		sandbox.controls.requests.filter(({ key }) => key === "serviceApi").length;
	const screen = home();
	await screen.setDashboardData();
	expect(screen.loader).toBe(false);
	expect(asked()).toBe(1);

	// Empties the catalogue in memory only. The next dashboard has to fill it from storage,
	// without a request.
	authentication.setServiceData({});
	await home().setDashboardData();
	expect(asked()).toBe(1);
	expect(authentication.serviceData.services_active?.length).toBeGreaterThan(5);

	authentication.masterData = { cache_version: "2" };
	await home().setDashboardData();
	expect(asked()).toBe(2);
	// A stored catalogue that cannot be parsed must lead to a new request, not to an error.
	localStorage.setItem("serviceData", "{broken");
	await home().setDashboardData();
	expect(asked()).toBe(3);

	// Its names are in one language, its services those of one country.
	const { getLanguage } = talvo;
	// getLanguage was read before the switch, so it still holds the first language and can be used
	// to restore it below.
	await talvo.setLanguage(getLanguage === "en" ? "ar" : "en");
	await home().setDashboardData();
	expect(asked()).toBe(4);
	await talvo.setCountry("AE");
	await home().setDashboardData();
	expect(asked()).toBe(5);
	// The stores are shared, so language and country are put back for the tests that follow.
	await talvo.setLanguage(getLanguage);
	await talvo.setCountry("SA");
});

test("a slow catalogue does not empty what was chosen meanwhile", async () => {
	const screen = home();
	// Not awaited yet: the user leaves and chooses a lab test while the catalogue is loading, and
	// the count of 1 has to survive its arrival.
	const loading = screen.setDashboardData();
	focused = false;
	bookings.setMultiLabResultReq({ 751: 1 }, {}, 1);
	await loading;
	expect(bookings.totalCount).toBe(1);
});

test("someone who signed in to save an address goes on where they were", async () => {
	const screen = home();
	// The catalogue has to be loaded, or the second dashboard could not find the product by its
	// id.
	await screen.setDashboardData();
	await screen.serviceOnpress(doctor);
	screen.saveLocationNavigation();
	expect(opened).toEqual([{ to: "AuthFlow" }]);

	// It has its own HomeState, so it can learn of the doctor only through the stores. The empty
	// navigationScreen at the end shows that the marker is used up and will not reopen the
	// request.
	const next = home();
	await next.setDashboardData();
	expect(next.isLocation).toBe(true);
	expect(next.newProd.prd_id).toBe("ST01");
	expect(common.navigationScreen).toBe("");
});

// Parts are compared as numbers, so 1.10.0 is newer than 1.9.3, which a comparison as text would
// deny. A missing part counts as 0, making 1.9 and 1.9.0 equal, and an unreadable, empty or
// missing version is never newer.
test.each([
	["1.10.0", "1.9.3", true],
	["2", "1.9", true],
	[2, "1.9", true],
	["1.9", "1.9.0", false],
	["1.8.9", "1.9", false],
	["soon", "1.9", false],
	["", "1.9", false],
	[undefined, "1.9", false],
])("version %s for %s: newer is %s", (offered, installed, newer) => {
	expect(isNewer(offered, installed)).toBe(newer);
});
