import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { connect, signIn } from "../../tests/connect";
import { sandbox } from "../../tests/sandbox";
import { ServicesType as Service } from "../utility/enums";
import { stores } from ".";
import {
	confirmBooking,
	confirmInterrupted,
	keepUnconfirmed,
} from "./confirmBooking";
import { endSession } from "./endSession";

const { authentication, bookings, familyDoctor } = stores;
const source = { search: "7" };

beforeAll(connect);

beforeEach(async () => {
	bookings.resetBookingContext();
	bookings.bookingId = "R7";
	bookings.trackingIdSource = source;
	familyDoctor.setFamilyDocBookingStatus(false);
	await signIn();
});

const slotFirst = { newDoctorFlow: true };
const refill = { ...slotFirst, forPharamacy: true };
const referral = { isForInsuranceReferal: true };
const byId = { bookingid: "R7", source };
const withSource = { ref_id: "R7", source };
const byReference = { ref_id: "R7" };

test.each([
	["VIDEO_CONSULTATION", {}, "videopostbook", byReference],
	["VIDEO_CONSULTATION", slotFirst, "doctorSessionConfirm", byReference],
	["VIDEO_CONSULTATION", refill, "videopostbook", byReference],
	["VIDEO_CONSULTATION", referral, "postbookAppointment", byId],
	["HOME_VISIT_CONSULTATION", {}, "postbookAppointment", byId],
	["HOME_VISIT_CONSULTATION", slotFirst, "doctorSessionConfirm", byReference],
	["PHYSIOTHERAPIST", {}, "postbookAppointment", byId],
	["PHYSIOTHERAPIST", slotFirst, "postBookPhysio", byReference],
	["NURSE", {}, "postbookAppointment", byId],
	["NURSE", slotFirst, "postBookNurse", byReference],
	["LAB_TECHNICIAN", {}, "postbookAppointment", byId],
	["LAB_TECHNICIAN", referral, "multiPostBook", byReference],
	["MULTI_LAB", slotFirst, "multiPostBook", withSource],
	["HOME_VISIT_PROVIDER", {}, "homeVisitSlotConfirm", withSource],
	["HOME_VISIT_PROVIDER", referral, "homeVisitSlotConfirm", withSource],
	["COVID_VACCINE", {}, "vaccinePostBook", withSource],
	["BLOOD_DONATION", {}, "postbookBdp", byReference],
	["KIDS_VACCINATION", {}, "kvsPostBookAppointment", byReference],
	["CAREGIVER", {}, "careGiverConfirmation", byReference],
	["PHYSIOTHERAPIST_SESSION", {}, "postBookPhysio", byReference],
	["NURSE_SESSION", {}, "postBookNurse", byReference],
] as const)(
	"%s with %o is confirmed by the hub that has booked it",
	async (service, context, key, body) => {
		const record = { pay_notes: "Booked", appointmentID: "7" };
		sandbox.controls.next(key, { status: 1000, data: record });
		Object.assign(bookings, context, { _service: Service[service] });
		const { error } = await confirmBooking(stores);
		expect(error).toBe(false);
		expect(sandbox.controls.requests.at(-1)).toMatchObject({ key, body });
	},
);

test("a subscription to a family doctor is confirmed, whatever was booked before or over it", async () => {
	bookings.setService(Service.NURSE);
	authentication.setPersonalData({ uid: "1001" });
	familyDoctor.setFamilyDocBookingStatus(true);
	familyDoctor.setSubscriptionId("S1");
	await keepUnconfirmed(stores);
	const own = bookings.current;
	bookings.resetBookingContext();
	expect(familyDoctor.getFamilyDocBookingStatus).toBe(false);
	bookings.goOnWith(own);
	const data = { pay_notes: "Subscribed" };
	sandbox.controls.next("packagePostBook", { status: 1000, data });
	expect(await confirmBooking(stores)).toMatchObject({
		error: false,
		record: data,
	});
	expect(sandbox.controls.requests.at(-1)?.body).toEqual({ sub_id: "S1" });

	// The next start has nothing left to ask for.
	const { length } = sandbox.controls.requests;
	await confirmInterrupted(stores);
	expect(sandbox.controls.requests).toHaveLength(length);
});

test("an order of the shop that nobody answers for does not read as refused", async () => {
	bookings.setService(Service.PHARMA_ECOMMERCE);
	sandbox.controls.next("/pharmacyV2/v1/payment/details", { drop: true });
	expect(await confirmBooking(stores)).toMatchObject({
		error: true,
		status: 3000,
	});
});

test("what was paid as the app ended is confirmed once at the next start, and never for someone else", async () => {
	const sent = () =>
		sandbox.controls.requests.filter(({ key }) => key === "multiPostBook");
	const nextStart = (uid: string) => {
		bookings.resetBookingContext();
		bookings.setService(Service.NURSE);
		authentication.setPersonalData({ uid });
		return confirmInterrupted(stores);
	};
	const pay = (id = "R8") => {
		authentication.setPersonalData({ uid: "1001" });
		Object.assign(bookings, referral, { _service: Service.LAB_TECHNICIAN });
		return keepUnconfirmed(stores, id);
	};

	await pay();
	sandbox.controls.next("multiPostBook", { drop: true });
	expect(await nextStart("1001")).toBeUndefined();
	const record = { pay_notes: "Booked" };
	sandbox.controls.next("multiPostBook", { status: 1000, data: record });
	expect(await nextStart("1001")).toEqual(record);
	expect(sent().at(-1)?.body).toEqual({ ref_id: "R8" });
	await nextStart("1001");
	expect(sent()).toHaveLength(2);

	// Two were paid for, and the session ended before either was confirmed.
	await pay("R9");
	await pay();
	await endSession(stores, { quiet: true });
	await nextStart("1002");
	expect(sent()).toHaveLength(2);
	await nextStart("1001");
	expect(sent().map(({ body }) => body)).toMatchObject([
		{ ref_id: "R8" },
		{ ref_id: "R8" },
		{ ref_id: "R9" },
		{ ref_id: "R8" },
	]);
});

test("a subscription that was paid waits for a start at which the servers answer", async () => {
	const asked = () =>
		sandbox.controls.requests.filter(({ body }) =>
			JSON.stringify(body)?.includes('"S8"'),
		).length;
	const nextStart = () => {
		familyDoctor.setSubscriptionId("");
		return confirmInterrupted(stores);
	};
	const pay = () => {
		authentication.setPersonalData({ uid: "1001" });
		familyDoctor.setSubscriptionId("S8");
		return keepUnconfirmed(stores);
	};

	await pay();
	sandbox.controls.next("packagePostBook", { drop: true });
	expect(await nextStart()).toBeUndefined();
	const data = { pay_notes: "Subscribed" };
	sandbox.controls.next("packagePostBook", { status: 1000, data });
	expect(await nextStart()).toEqual(data);
	await nextStart();
	expect(asked()).toBe(2);

	// A bank may still be at it: only an hour later a refusal is the last word.
	await pay();
	sandbox.controls.next("packagePostBook", { status: 1001, times: 2 });
	await nextStart();
	const later = Date.now() + 3_700_000;
	vi.spyOn(Date, "now").mockReturnValue(later);
	await nextStart();
	await nextStart();
	vi.restoreAllMocks();
	expect(asked()).toBe(4);
});
