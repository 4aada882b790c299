import { beforeAll, beforeEach, expect, test } from "vitest";
import { connect, signIn } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import { stores } from "../../stores";
import { ServicesType as Service } from "../../utility/enums";
import { createCheckout } from "./createCheckout";

const { bookings, talvo } = stores;
const layan = { rel_id: "102", fn: "Layan", identity: "1156789012" };
const yousef = { rel_id: "101", fn: "Yousef", identity: "1145678901" };

beforeAll(connect);

beforeEach(async () => {
	bookings.resetBookingContext();
	await signIn();
	talvo.saveLocation({
		currLocationDetails: "Al Olaya, Riyadh",
		geoLat: 24.69,
		geoLng: 46.685,
	});
});

/** The checkout of a booking, and the pages that it opens. */
function open(service: number, choices: object = {}) {
	Object.assign(bookings, { _service: service }, choices);
	const opened: unknown[] = [];
	const checkout = createCheckout(stores, {
		params: {},
		show() {},
		later: (_, step) => step(),
		navigation: {
			navigate: (...page: unknown[]) => opened.push(page),
			dispatch: (action: { payload?: { routes?: unknown } }) =>
				opened.push(action.payload?.routes),
			canGoBack: () => true,
			goBack() {},
			isFocused: () => true,
		} as never,
	});
	return { checkout, opened };
}

const ids = { bookingid: "7", ref_id: "R7" };
const toPay = (bookingid: string) => ["Payment", { bookingid }];

test.each<[string, number, object, string, unknown]>([
	["tests for several", Service.MULTI_LAB, {}, "multiPatientPreBook", "R7"],
	["vaccines", Service.COVID_VACCINE, {}, "multiVaccinePreBook", "R7"],
	[
		"a doctor right now",
		Service.VIDEO_CONSULTATION,
		{ instuntconsultation_prd_id: "ST11" },
		"instunt",
		"7",
	],
	[
		"a follow-up",
		Service.VIDEO_CONSULTATION,
		{ followupreq: { id: "700101" } },
		"followUp",
		[{ name: "NewConfirmation" }],
	],
	[
		"a caregiver",
		Service.CAREGIVER,
		{},
		"careGiverPatientDetails",
		["CaregiverConfirmation"],
	],
])(
	"%s with nothing left to pay is booked, and goes on",
	async (_, service, choices, key, next) => {
		const { checkout, opened } = open(service, choices);
		checkout.single.acceptPatient(layan);
		sandbox.controls.next(key, {
			status: 1008,
			message: "Nothing to pay",
			data: ids,
		});
		await checkout.onContinuePressed();
		// The payment page leads on by itself where it has no address.
		expect(opened).toMatchObject([
			typeof next === "string" ? toPay(next) : next,
		]);
		expect(
			sandbox.controls.requests.filter((request) => request.key === key),
		).toHaveLength(1);
	},
);

test("what comes late belongs to the booking that waited for it, not to the one in front", () => {
	const { checkout } = open(Service.VIDEO_CONSULTATION);
	const own = bookings.current;
	checkout.single.onPatientSelected(layan);
	// A notification has led to another visit.
	bookings.resetBookingContext();
	const inFront = JSON.stringify(bookings.current);

	const report = { file_nme: "Report.pdf", url: "https://f.example" };
	checkout.state.attachmentList = [report];
	checkout.insurance.insuranceNotApplied(layan);
	expect(JSON.stringify(bookings.current)).toBe(inFront);
	expect(own.selectedPatientDetails).toMatchObject({
		rel_id: "102",
		reportAttachments: [report],
	});
});

test("a nurse comes to the address that was chosen for the visit, whichever another booking has chosen since", async () => {
	const { checkout } = open(Service.NURSE);
	const own = bookings.current;
	await bookings.getSearchResults(talvo.coordinates);
	checkout.single.acceptPatient(layan);
	bookings.resetBookingContext();
	talvo.saveLocation({
		currLocationDetails: "Al Hamra, Jeddah",
		geoLat: 21.5,
		geoLng: 39.2,
	});
	const addressOf = () => talvo.getLocation.currLocationDetails;
	expect(bookings.inBooking(own, addressOf)).toBe("Al Olaya, Riyadh");
	expect(addressOf()).toBe("Al Hamra, Jeddah");
	bookings.goOnWith(own);
	sandbox.controls.next("prebookAppointment", { status: 1000, data: ids });
	await checkout.onContinuePressed();
	expect(
		sandbox.controls.requests.findLast(
			({ key }) => key === "prebookAppointment",
		),
	).toMatchObject({ body: { lat: "24.69", add: "Al Olaya, Riyadh" } });
});

test("a prescription that was uploaded before its patient was chosen stays, until it is another patient", () => {
	const prescription = {
		file_nme: "Prescription.pdf",
		url: "https://f.example",
	};
	const files = () => bookings.selectedPatientDetails.reportAttachments;
	const asked = { medicalPresc: { title: "Add the prescription" } };
	const { checkout } = open(Service.NURSE, asked);
	checkout.state.attachmentList = [prescription];
	checkout.single.acceptPatient(layan);
	expect(files()).toEqual([prescription]);

	// Another time was chosen on the way: the page is a new one.
	checkout.single.setPatientAside();
	const again = open(Service.NURSE, asked).checkout;
	again.single.acceptPatient(layan);
	expect(files()).toEqual([prescription]);
	again.single.acceptPatient(yousef);
	expect(files()).toEqual([]);

	// It was nobody's turn as another time was chosen.
	again.state.attachmentList = [prescription];
	again.single.onPatientSelected({ rel_id: "104", identity: "" });
	again.single.setPatientAside();
	open(Service.NURSE, asked).checkout.single.acceptPatient(layan);
	expect(files()).toEqual([]);
});

test("papers that were chosen for one person do not go along for another who is added", async () => {
	const { checkout } = open(Service.VIDEO_CONSULTATION);
	checkout.single.acceptPatient(layan);
	bookings.medicalReportList = [{ id: "7" } as never];
	checkout.single.acceptPatient(layan);
	expect(bookings.medicalReportList).toHaveLength(1);
	await checkout.single.takeNewest();
	expect(checkout.state.patientsList.length).toBeGreaterThan(1);
	expect(bookings.medicalReportList).toEqual([]);
});

test("papers and passports are still there after another time was chosen", () => {
	const first = open(Service.VIDEO_CONSULTATION).checkout;
	first.single.acceptPatient(layan);
	bookings.medicalReportList = [{ apnt_id: "7" }];
	first.travel.back([{ ...layan, passportnumber: "A1234567" }]);

	// The payment page leads to the times without a word to this one.
	const close = open(Service.VIDEO_CONSULTATION).checkout.open();
	expect(bookings.medicalReportList).toEqual([]);
	close();
	const { single, state } = open(Service.VIDEO_CONSULTATION).checkout;
	single.acceptPatient(layan);
	expect(bookings.medicalReportList).toMatchObject([{ apnt_id: "7" }]);
	expect(state.travellers).toMatchObject([{ passportnumber: "A1234567" }]);
});

test.each([
	["asks for none they pay in full", true, 1],
	["asks for one nothing is sent", false, 0],
])(
	"vaccinations of a child without insurance: where the server %s",
	async (_, insuranceOptional, sent) => {
		const { checkout, opened } = open(Service.KIDS_VACCINATION, {
			insuranceOptional,
		});
		checkout.single.onPatientSelected(layan);
		checkout.single.acceptPatient(layan);
		sandbox.controls.next("kvsPreBook", { status: 1000, data: ids });
		await checkout.onContinuePressed();
		expect(opened).toHaveLength(sent);
		expect(
			sandbox.controls.requests.filter(({ key }) => key === "kvsPreBook"),
		).toMatchObject(sent ? [{ body: { insured: false, rel_id: "102" } }] : []);
	},
);
