/*
 * Runs the real stores against the sandbox server and checks bookings from the search to the
 * confirmed, moved or cancelled visit. The helpers build on one another: `begin` sets up a
 * service, `list` searches a day, and `choose` picks a provider, a time and a patient. Tests then
 * call the store's actions and compare their results with the requests the sandbox recorded or
 * with its state. The stores and the sandbox are shared by the tests, so the booking is reset and
 * the default account signed in before each one.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { minutesOf, plusDays, today } from "../../../sandbox/care/days.ts";
import { careOf } from "../../../sandbox/care/visits.ts";
import { connect, signIn } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import type { ProviderRecord, Slot } from "../../services/search";
import { ServicesType } from "../../utility/enums";
import { stores } from "..";
import { localityOf } from "./requests";

const { appointments, bookings } = stores;

/**
 * A function, so that the day is worked out at each use.
 */
const tomorrow = () => plusDays(today(), 1);
/**
 * The request names `lng` differently: it goes out as `lon`.
 */
const place = {
	lat: "24.7",
	lng: "46.68",
	currLocationDetails: "Al Olaya, Riyadh 12214",
};
const visit = { locality: "Al Olaya", add: place.currLocationDetails };

test("a locality is the first part of an address in either script", () => {
	// The Arabic comma must divide an address just as the Latin one does.
	expect(localityOf("5315 شارع حائل، الورود، الرياض")).toBe("5315 شارع حائل");
	expect(localityOf(place.currLocationDetails)).toBe("Al Olaya");
});

beforeAll(connect);

beforeEach(async () => {
	bookings.resetBookingContext();
	await signIn();
});

/**
 * The latest request counts, as the same key may have been sent before. Without one this is
 * undefined despite the cast.
 */
const sent = (key: string) =>
	sandbox.controls.requests.findLast((seen) => seen.key === key)
		?.body as Record<string, unknown>;

const free = (slots: Slot[] = []) => slots.filter(({ available }) => available);

/**
 * The ids that a service is booked under; `choose` adds what only that service needs, such as
 * tasks or treatments.
 */
interface Choice {
	service: ServicesType;
	stid: string;
	utid: string;
	prd_id: string;
	choose?: () => void;
}

const choices: Record<string, Choice> = {
	"a video consultation": {
		service: ServicesType.VIDEO_CONSULTATION,
		stid: "ST1",
		utid: "1",
		prd_id: "ST11",
		choose: () => bookings.setDeptId("13"),
	},
	"a doctor at home": {
		service: ServicesType.HOME_VISIT_CONSULTATION,
		stid: "ST0",
		utid: "1",
		prd_id: "ST01",
	},
	"a physiotherapist": {
		service: ServicesType.PHYSIOTHERAPIST,
		stid: "ST0",
		utid: "2",
		prd_id: "ST02",
		choose: () => bookings.setTreatments(["802"]),
	},
	"a nurse": {
		service: ServicesType.NURSE,
		stid: "ST0",
		utid: "3",
		prd_id: "ST03",
		choose: () => bookings.setTasks(["902", "904"]),
	},
	"a lab technician": {
		service: ServicesType.LAB_TECHNICIAN,
		stid: "ST0",
		utid: "4",
		prd_id: "ST04",
		choose() {
			bookings.isPackage = true;
			bookings.setPackages(["751"]);
		},
	},
};

/**
 * The reset comes first, or it would wipe what is set here. `choose` runs last, on a booking that
 * already knows its service. The three `booking_steps` are expected again as `steps_count` in the
 * request.
 */
function begin({ service, stid, utid, prd_id, choose }: Choice) {
	bookings.resetBookingContext();
	bookings.setServiceInfo({ service, serviceId: stid, empTypeId: utid });
	bookings.productId = prd_id;
	bookings.serviceUsed = { prd_id, booking_steps: 3 };
	choose?.();
}

async function list(day = tomorrow()) {
	// The search takes its day from the store, so it has to be set before the call.
	bookings.setSearchDate(day);
	const { data = [] } = await bookings.getSearchResults(place);
	return data;
}

/** The first time of the second provider: not what a mix-up would give. */
async function choose(choice: Choice, day = tomorrow()) {
	begin(choice);
	// Providers without a free time are dropped before the second is taken. With fewer than two
	// left, `row` is undefined and the next line throws, so a poor set of data cannot pass
	// unnoticed.
	const row = (await list(day)).filter(({ slots }) => free(slots).length)[1];
	const [slot] = free(row.slots);
	bookings.chooseSlot(row, slot, day);
	bookings.selectedPatientDetails = {
		relation: "Myself",
		patientData: { rel_id: "0" },
		symptomReason: "It hurts",
		reportAttachments: [],
	};
	return { row, slot };
}

/**
 * Some rows name a facility but no person; their `emp_id` is null.
 */
const theirs = (row: ProviderRecord) => ({
	emp_id: row.em?.uid ?? null,
	eid: row.hp?.eid,
});

// The last column holds what the request has beyond the common fields. The visits at home add the
// address and its locality; the video consultation adds nothing.
test.each([
	["a video consultation", "videoprebook", {}],
	["a doctor at home", "prebookAppointment", visit],
	[
		"a physiotherapist",
		"prebookAppointment",
		{ ...visit, treatments: ["802"] },
	],
	["a nurse", "prebookAppointment", { ...visit, tasks: ["902", "904"] }],
	["a lab technician", "prebookAppointment", { ...visit, packages: ["751"] }],
])(
	"%s is booked, paid and confirmed as it was chosen",
	async (name, key, own) => {
		const choice = choices[name];
		const { row, slot } = await choose(choice);
		// The list behind the booking moves on; the booking must not.
		await list(today());

		const held = await bookings.preBookAppointment(place);
		expect(held).toMatchObject({ status: true, dataStatus: 1000 });
		// When `emp_id` is null, the spread below adds no key, so the comparison makes no demand
		// on that field.
		const { emp_id, eid } = theirs(row);
		expect(sent(key)).toMatchObject({
			date: tomorrow(),
			slt_id: slot.slt_id,
			strt_tym: slot.strt_tym,
			end_tym: slot.end_tym,
			eid,
			stid: choice.stid,
			emp_type_id: choice.utid,
			...(emp_id && { emp_id }),
			pid: "0",
			relative: false,
			reason: "It hurts",
			lat: place.lat,
			lon: place.lng,
			steps_count: 3,
			...own,
		});

		// For everyone else: whoever holds it may choose it once more.
		await signIn("500000002");
		// The provider is found again by facility and person together, since either alone may
		// match several rows. If the row or the slot were missing, the result would be undefined
		// and not false, and the check would fail.
		const again = (await list()).find(
			(other) => other.hp?.eid === eid && other.em?.uid === row.em?.uid,
		);
		expect(
			again?.slots?.find(({ slt_id }) => slt_id === slot.slt_id)?.available,
		).toBe(false);
		// Back to the account that holds the time, which now has to confirm and pay.
		await signIn();

		const video = choice.service === ServicesType.VIDEO_CONSULTATION;
		// A function because it is called twice: before payment it must be refused with 1001,
		// afterwards the same call must succeed with 1000. Video consultations are confirmed by
		// `ref_id`, the others by `bookingid`.
		const confirm = () =>
			video
				? bookings.videopostBookAppointment({ ref_id: held.ref_id })
				: bookings.postBookAppointment({ bookingid: held.bookingid });
		expect(await confirm()).toMatchObject({ error: true, status: 1001 });
		await pay(held.ref_id);
		const confirmed = await confirm();
		expect(confirmed).toMatchObject({ error: false, status: 1000 });
		// The held booking keeps its id when it becomes an appointment, so the list below can be
		// searched for it.
		expect(confirmed.data?.appointmentID).toBe(held.bookingid);

		const { response } = await appointments.getAppointmentsList({ page: 1 });
		expect(response).toContainEqual(
			expect.objectContaining({
				apnt_id: held.bookingid,
				status: 0,
				prd_id: choice.prd_id,
				date: tomorrow(),
				slt_tym: slot.strt_tym,
			}),
		);
	},
);

/**
 * Pays at the sandbox directly, as no store action does this. Being a constant, it is usable above
 * only because test bodies run after the whole module has been evaluated.
 */
const pay = (ref?: string) =>
	fetch(`${sandbox.url}/payment/pay`, {
		method: "POST",
		headers: { "content-type": "application/json" },
		body: JSON.stringify({ ref }),
	}).then((answer) => answer.json());

test("a time that someone else has taken is refused, and given back when they leave or let it lapse", async () => {
	const choice = choices["a nurse"];
	const { row, slot } = await choose(choice);
	const first = await bookings.preBookAppointment(place);

	await signIn("500000002");
	// The choice is still in the store, so the second account asks for the very same time.
	const refused = await bookings.preBookAppointment(place);
	expect(refused).toMatchObject({ status: false, dataStatus: 1003 });
	expect(refused.message).toMatch(/./);

	await signIn();
	// First way to free a time: the holder gives it back, and it can be held anew.
	await bookings.UnblockPrebookBookingSlot({ ref_id: first.ref_id });
	bookings.chooseSlot(row, slot, tomorrow());
	const second = await bookings.preBookAppointment(place);
	expect(second.status).toBe(true);

	// Second way: the clock stands 11 minutes ahead, 660,000 ms, and the hold has lapsed. The
	// other account then gets the time, and paying for the lapsed hold is refused with 1003.
	vi.spyOn(Date, "now").mockReturnValue(Date.now() + 11 * 60_000);
	await signIn("500000002");
	expect((await bookings.preBookAppointment(place)).status).toBe(true);
	expect(await pay(second.ref_id)).toMatchObject({ status: "1003" });
	// Later tests need the real clock again.
	vi.restoreAllMocks();
});

test("a time of another day than the one it was listed under is not booked", async () => {
	const { row, slot } = await choose(choices["a nurse"]);
	// The slot was listed for tomorrow but is sent with the day after, so its id and date
	// disagree.
	bookings.chooseSlot(row, slot, plusDays(today(), 2));
	expect((await bookings.preBookAppointment(place)).dataStatus).toBe(1003);
});

test("a time offered for the next day is booked on that day", async () => {
	begin({
		...choices["a video consultation"],
		choose: () => bookings.setDeptId("14"),
	});
	// Looks for a provider with nothing on the searched day, whose times stand under
	// `nextday_slots` with their date in `next_date`.
	const row = (await list()).find(({ slots }) => !slots?.length) ?? {};
	const [slot] = row.nextday_slots ?? [];
	const day = row.next_date ?? "";
	// Dates are written year first, so comparing the strings compares the days. A missing date is
	// "" and fails here.
	expect(day > tomorrow()).toBe(true);
	// The day handed over is the one the slot belongs to, not the one searched for.
	bookings.chooseSlot(row, slot, day);
	bookings.selectedPatientDetails = { patientData: { rel_id: "0" } };
	expect((await bookings.preBookAppointment(place)).status).toBe(true);
	expect(sent("videoprebook").date).toBe(day);
});

test("an hour is offered only where an hour is free, on the day itself and on the next one", async () => {
	begin(choices["a video consultation"]);
	// Set after `begin`, whose reset would undo it.
	bookings._duration = 60;
	const taken = plusDays(today(), 3);
	const rows = [...(await list()), ...(await list(taken))];
	const offered = rows.flatMap(({ slots = [], nextday_slots = [] }) => [
		...slots,
		...nextday_slots,
	]);
	// Without this, an empty list would pass the loop unchecked.
	expect(offered.length).toBeGreaterThan(0);
	// Adding 1440 and taking the remainder covers a time across midnight: from 23:30 to 00:30 is
	// 30 - 1410 = -1380, plus 1440 gives 60.
	for (const { strt_tym, end_tym } of offered)
		expect((minutesOf(end_tym) - minutesOf(strt_tym) + 1440) % 1440).toBe(60);
});

test("the voucher of one hospital: its times can be booked, those without a start are not among them", async () => {
	begin({
		service: ServicesType.PRE_EMPLOYMENT,
		stid: "ST0",
		utid: "4",
		prd_id: "ST042",
	});
	bookings.preEmpUserDetail = { code: "TLV-HOSPITAL" };
	// These times come in groups, with the slots of a group in its `value`.
	const [{ grouped_slots = [] }] = await list();
	const times = grouped_slots.flatMap(({ value }) => value);
	// Has to be checked as well, because `every` is true for an empty list.
	expect(free(times).length).toBeGreaterThan(0);
	expect(times.every(({ strt_tym }) => strt_tym)).toBe(true);
});

test("the answer to an older search changes nothing", async () => {
	begin(choices["a nurse"]);
	bookings.setSearchDate(tomorrow());
	// Holds back the first search by 150 ms so that the second, sent later, is answered first.
	sandbox.controls.next("nurseResults", { delay: 150 });
	const older = bookings.getSearchResults(place);
	bookings.setSearchDate(plusDays(today(), 2));
	const newer = await bookings.getSearchResults(place);
	// Read after the newer answer and before the older one is awaited; if the late answer wrote to
	// the store, the last comparison would show it.
	const { trackingIdSource } = bookings;
	expect(newer.data?.length).toBeGreaterThan(0);
	expect(await older).toEqual({ error: true, outdated: true });
	expect(bookings.trackingIdSource).toEqual(trackingIdSource);
});

test("a refused search tells the server's reason, a failed one is the screen's to catch", async () => {
	begin(choices["a video consultation"]);
	// A refusal resolves with the server's words, while the dropped connection below rejects. A
	// service that the search does not know rejects too, with an error that mentions the service.
	sandbox.controls.next("doctorDetails", { status: 1001, message: "Closed" });
	expect(await bookings.getSearchResults()).toEqual({
		error: true,
		message: "Closed",
	});
	sandbox.controls.next("doctorDetails", { drop: true });
	await expect(bookings.getSearchResults()).rejects.toThrow();
	bookings.setService(ServicesType.CAREGIVER);
	await expect(bookings.getSearchResults()).rejects.toThrow(/service/);
});

test.each(Object.keys(choices))(
	"nothing of an earlier booking reaches %s",
	async (name) => {
		begin(choices[name]);
		// What a fresh booking would send is the measure. The round trip through JSON leaves out
		// undefined fields, as sending would.
		const untouched = await bodies();
		// Fills the store with traces of other kinds of booking. One that outlives the reset in
		// `begin` and gets into a request makes the two bodies differ.
		Object.assign(bookings, {
			isForInsuranceReferal: true,
			refferalId: "77",
			selectedReferalList: [1],
			isForchronicDisease: true,
			newLabFollowup: true,
			chronicReq: { condition_id: "9" },
			symptomStore: { cli_ids: ["9"] },
			rebookAppId: "700009",
			labAppId: "700008",
			_referalAppId: "700007",
			weightLoss: true,
			consultDoctor: true,
			consultPatient: { rel_id: "5", isInsurance: true },
			showInsurnacePopup: true,
			categoryid: "4",
			_clinicId: "11",
			_deptId: "11",
			_duration: 15,
			gender: "M",
			doctorBio: { em: { uid: "5" } },
			trackingIdSource: { id: "5" },
			doctorsBioData: { Slot: { slt_id: "5", day: "2020-01-01" } },
			medicalReportList: [{ apnt_id: "1", url: "x" }],
			selectedPatientDetails: { patientData: { rel_id: "5" }, audioUrl: "x" },
		});
		begin(choices[name]);
		expect(await bodies()).toEqual(untouched);
	},
);

/** As they would be sent. */
const bodies = async () =>
	JSON.parse(
		JSON.stringify([
			bookings.getBookingRequest("1", "2"),
			await bookings.bookingRequestBody("1", "2", "A, B", false, false),
		]),
	);

test("a booking that costs nothing stands without payment", async () => {
	begin({
		...choices["a video consultation"],
		choose: () => bookings.setDeptId("11"),
	});
	// The fee is a string, so free of charge is "0".
	const row = (await list()).find(
		({ discounted_price }) => discounted_price?.fee === "0",
	);
	if (!row) throw new Error("Nobody works for free");
	bookings.chooseSlot(row, free(row.slots)[0], tomorrow());
	bookings.selectedPatientDetails = { patientData: { rel_id: "0" } };
	const booked = await bookings.preBookAppointment(place);
	// A status of false is no failure here: 1008 tells that nothing is to be paid, and the
	// confirmation succeeds without `pay`.
	expect(booked).toMatchObject({ status: false, dataStatus: 1008 });
	expect(
		await bookings.videopostBookAppointment({ ref_id: booked.ref_id }),
	).toMatchObject({ error: false });
});

test("a visit that is moved takes its new time and frees the old one; a cancelled one frees it too", async () => {
	await choose(choices["a video consultation"]);
	const { bookingid = "", ref_id } = await bookings.preBookAppointment(place);
	await pay(ref_id);
	// Looks into the sandbox's own records, so the test sees which slots are taken without relying
	// on another search.
	const care = careOf(sandbox.world);
	const visit = care.held(bookingid);
	// Noted before the move, because afterwards the visit has another slot.
	const first = visit?.slt_id ?? "";

	const day = plusDays(today(), 2);
	const { response: slots } = await bookings.selectDate(
		{ date: day, apnt_id: bookingid },
		"1",
		true,
		true,
	);
	const [slot] = free(slots);
	const moved = await bookings.rescheduleBook(
		{ apnt_id: bookingid, date: day, ...slot },
		"1",
		true,
	);
	expect(moved).toMatchObject({ status: true });
	// `taken()` is called again for each check to get the present state. The old time must be free
	// and the new one occupied, or the move would have lost or doubled a slot.
	expect(care.taken()(first)).toBe(false);
	expect(care.taken()(String(slot.slt_id))).toBe(true);

	expect(await appointments.cancelAppointment(bookingid, true)).toMatchObject({
		error: false,
		message: expect.stringMatching(/./),
	});
	expect(care.taken()(String(slot.slt_id))).toBe(false);
	const { responce } = await appointments.multiPatientAppointmentHistory({
		value: bookingid,
	});
	expect(responce?.data).toMatchObject({ status: 2, date: day });
	// A visit can be cancelled once; the second attempt is an error.
	expect(await appointments.cancelAppointment(bookingid, true)).toMatchObject({
		error: true,
	});
});

test("a day without a free time is an answer, with words to show", async () => {
	// Status 1001 comes with `error: false`: a full day is a normal answer, and both texts must
	// have at least one character.
	expect(
		await bookings.selectDate(
			{ date: plusDays(today(), 5), emp_id: "2101" },
			1,
		),
	).toMatchObject({
		status: 1001,
		error: false,
		message: expect.stringMatching(/./),
		messageBold: expect.stringMatching(/./),
	});
});

test("the next session of a series is booked, and no longer waits on the home", async () => {
	const { pharmacy } = stores;
	// Fetches the orders anew at each call, so the second one shows what the booking changed.
	const waiting = async () => {
		await pharmacy.getRecentOrdersList({ upcomming: true });
		return pharmacy.ongoingOrders.find(
			({ type_of_booking }) => type_of_booking === "SESSION",
		);
	};
	const session = await waiting();
	const { sub_id, emp_id } = session ?? {};
	const date = tomorrow();
	const { response } = await bookings.selectDate({ date, emp_id, sub_id }, 2);
	const [{ strt_tym, end_tym }] = free(response);
	expect(
		await bookings.bookSlots({ date, strt_tym, end_tym, sub_id }, 2),
	).toMatchObject({ status: true, response: { apnt_id: expect.any(String) } });
	expect(await waiting()).toBeUndefined();
});

test("chosen items and their counts", () => {
	bookings.setSelectedMultiLabList([
		{ pkg_id: "P1", count: 2 },
		{ tst_id: "T1", count: 1 },
		{ tst_id: "T2", count: 0 },
	]);
	// The total is 2 + 1 + 0 = 3, and T2 with a count of 0 appears neither in the request nor
	// among the selected ids.
	expect(bookings.getMultiBrowseReq).toEqual({
		pacakgeReq: { P1: 2 },
		testReq: { T1: 1 },
		totalCount: 3,
	});
	expect(bookings.getSelectedIDs).toEqual([
		{ pkg_id: "P1", count: 2 },
		{ tst_id: "T1", count: 1 },
	]);

	const shown = [{ tsk_id: "V1", count: 3, name: "Dose" }];
	bookings.setCovidVaccineList(shown);
	expect(bookings.getCovidVaccineReq).toEqual({
		tasksReq: { V1: 3 },
		totalCount: 3,
	});
	bookings.resetList();
	expect(bookings.getSelectedIDs).toMatchObject([{ name: "Dose", count: 0 }]);
	// Resetting sets the store's count to 0 but must leave the caller's own list at 3, so the two
	// may not share their items.
	expect(shown[0].count).toBe(3);
});
