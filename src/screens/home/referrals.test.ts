/*
 * Drives the referral handlers of a whole dashboard on the shared stores and checks two results:
 * the destinations collected in `opened` and the state left in `bookings`. The catalogue is loaded
 * once for the file, while the token, the location and some leftover booking values are set anew
 * before each test. Home visits are tested in two stages, first the request for a place and then
 * what follows its confirmation. The last table checks pharmacy orders through orderView and
 * openOrder, without a dashboard.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { connect, signIn } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import { stores } from "../../stores";
import { openOrder, orderView } from "../../stores/pharmacyOrder";
import { removeToken } from "../../utility/tokenUtil";
import { createDashboard } from "./createDashboard";
import type { OngoingActivity } from "./deck/deckState";
import type { Destination } from "./productRouter";

const { authentication, bookings, pharmacy, talvo } = stores;
/**
 * Replaced before each test. The `open` callback reads the variable when it is called, so
 * destinations land in the current test's array.
 */
let opened: Destination[];

const home = () =>
	createDashboard(stores, {
		// Always focused, so that delayed steps are not dropped by the check in `later`.
		isFocused: () => true,
		open: (destination) => opened.push(destination),
		replaceTabs: () => {},
	});

beforeAll(async () => {
	await connect();
	await authentication.getServiceApi();
});
beforeEach(async () => {
	opened = [];
	await removeToken();
	// The place distances are measured from: `riyadh` below is 0.01 degrees of latitude away,
	// about one kilometre, while `jeddah` is hundreds of kilometres off.
	talvo.setLocation({ geoLat: 24.7, geoLng: 46.68 } as never);
	// Left over from a booking that was given up.
	Object.assign(bookings, {
		selectedLabtechPatientList: [{ rel_id: "1" }],
		refferalId: "1",
	});
});

const riyadh = { lat: "24.69", lon: "46.68" };
const jeddah = { lat: "21.54", lon: "39.17" };
const patient = { rel_id: "2" };
const named = { utid: "1", type: "doctor", uid: "2105", eid: "31" };

test("a referral to a doctor by video lists that doctor's times for the patient it names", () => {
	// Kept as text, because a reference would change along with the catalogue. Booking adds
	// booking_steps to a copy of the product, and the last line proves that the original did not
	// get it.
	const catalogue = JSON.stringify(authentication.serviceData);
	home().onReferralViewDetailsClick({
		...named,
		service_type: "ST1",
		prod_id: "ST11",
		apnt_id: "700001",
		pat_data: patient,
	});
	expect(opened).toEqual([{ to: "SearchResults", params: { searchType: 1 } }]);
	// The patient list and refferalId left by beforeEach must be gone. booking_steps is 3 because
	// the referral is to a doctor and the home passes no stepsOf.
	expect(bookings).toMatchObject({
		service: 0,
		_employeeId: "2105",
		_referalAppId: "700001",
		selectedPatientInfo: patient,
		selectedLabtechPatientList: [],
		refferalId: "",
		serviceUsed: { prd_id: "ST11", booking_steps: 3 },
	});
	expect(JSON.stringify(authentication.serviceData)).toBe(catalogue);
});

test.each([
	["near", riyadh, [{ to: "SearchResults", params: { searchType: 1 } }]],
	["too far away", jeddah, []],
])("a doctor who comes to the home is %s", async (_, place, destinations) => {
	const dashboard = home();
	dashboard.onReferralViewDetailsClick({
		...named,
		...place,
		service_type: "ST0",
		prd_id: "ST01",
	});
	// Asking for the place must not open anything yet.
	expect([dashboard.isLocation, opened]).toEqual([true, []]);
	await dashboard.onLocationConfirm();
	// onLocationConfirm does not await the step it starts. Without this wait, the empty list
	// expected for the far doctor could be seen before the check had finished.
	await vi.waitFor(() => expect(dashboard.transparentLoader).toBe(false));
	expect(opened).toEqual(destinations);
});

test("a referral to a department at home keeps the department through the choice of the place", async () => {
	const dashboard = home();
	dashboard.onReferralViewDetailsClick({
		utid: "1",
		type: "department",
		dept_id: "13",
		service_type: "ST0",
		prod_id: "ST01",
		pat_data: patient,
	});
	await dashboard.onLocationConfirm();
	await vi.waitFor(() =>
		expect(opened).toMatchObject([{ to: "SearchResults" }]),
	);
	// The department and the patient are set before the place is asked for, and must survive
	// newScreen, which runs after it.
	expect(bookings).toMatchObject({
		service: 1,
		_deptId: "13",
		selectedPatientInfo: patient,
	});
});

test("a referral whose service is gone opens nothing", () => {
	// ST99 is not in the catalogue, so bookService shows its toast and returns before a booking
	// begins.
	home().onReferralViewDetailsClick({
		utid: "3",
		service_type: "ST0",
		prod_id: "ST99",
	});
	expect(opened).toEqual([]);
});

/**
 * The approved case, which the tests below vary by spreading it. Its emp_id reappears as uid=2113
 * in the address of the booking page.
 */
const insured: OngoingActivity = {
	referral_id: "5501",
	insStatusCode: 3,
	service_type: "ST1",
	utid: "1",
	prd_id: "ST11",
	type: "doctor",
	emp_id: "2113",
};

test.each<[string, OngoingActivity, object]>([
	["by video", insured, { to: "SearchResults", params: { searchType: 1 } }],
	[
		"that is approved in part",
		{ ...insured, insStatusCode: 2 },
		{ to: "ReferralDetailsScreen", params: { referral_id: "5501" } },
	],
	[
		"with a page of its own",
		{ ...insured, url: "PAGE?ref=1", dept_id: "4" },
		{
			to: "WebPage",
			params: {
				url: expect.stringMatching(
					/\?ref=1&lang=ar&prd_id=ST11&current_step=1&total_steps=3&dept_id=4&uid=2113&token=\w+$/,
				),
				// By it the page's choice goes on as a doctor's visit, not as lab work.
				serviceData: { utid: "1" },
			},
		},
	],
])("an insured referral %s", async (_, referral, destination) => {
	// The expected page address ends in a token, so someone has to be signed in.
	await signIn();
	// A row without a url stays undefined; the other gets the sandbox's booking page and keeps its
	// `?ref=1`.
	const url = referral.url?.replace("PAGE", `${sandbox.url}/pages/booking`);
	home().bookReferral({ ...referral, url });
	// Matching against an array of one also fails if a second screen is opened.
	await vi.waitFor(() => expect(opened).toMatchObject([destination]));
});

test("an insured referral to a nurse asks for the place and stays a referral", async () => {
	const dashboard = home();
	dashboard.bookReferral({
		...insured,
		service_type: "ST0",
		utid: "3",
		prd_id: "ST03",
		type: "service",
		providerFlow: true,
	});
	await vi.waitFor(() => expect(dashboard.isLocation).toBe(true));
	await dashboard.onLocationConfirm();
	expect(opened).toMatchObject([{ to: "SearchResults" }]);
	// Service 17 together with the kept referral id shows that the booking was not turned into an
	// ordinary nurse's visit.
	expect(bookings).toMatchObject({
		service: 17,
		isForInsuranceReferal: true,
		refferalId: "5501",
	});
});

// The columns are status, icon, screen and expected parameters. An unknown status must behave just
// like NOPHARM, with the same icon and screen.
test.each([
	["NOPHARM", "MedicineIcon", "PharmacyPrescriptionDetails", { pres_id: "44" }],
	[
		"AWAITING_FOR_DELIVERY_PARTNER",
		"StopWatch",
		"TrackingScreen",
		{ order_id: "9" },
	],
	[
		"ACCEPTED",
		"BookingDoneCheckIcon",
		"Payment",
		{ paymentUrl: "pay", bookingid: "9" },
	],
	[
		"AWAITING_FOR_PAYMENT",
		"BookingDoneCheckIcon",
		"Payment",
		{ paymentUrl: "pay", bookingid: "9" },
	],
	["EXPIRED", "ExpiredIcon", "ViewPrescriptionDetails", { pres_id: "44" }],
	[
		"something new",
		"MedicineIcon",
		"PharmacyPrescriptionDetails",
		{ pres_id: "44" },
	],
])("a pharmacy order that is %s", (status, icon, to, params) => {
	const order = {
		status,
		order_id: "9",
		prescription_id: "44",
		payment_url: "pay",
	};
	expect(orderView(status).icon).toBe(icon);
	const open = vi.fn();
	openOrder(order, { fromDashboard: true, open });
	// Only the listed parameters are compared; openOrder may pass more.
	expect(open).toHaveBeenCalledWith(
		to,
		params && expect.objectContaining(params),
	);
	expect(bookings.service).toBe(7);
	expect(pharmacy).toMatchObject({ orderId: "9", isFromDashboard: true });
});
