import { beforeAll, beforeEach, expect, test } from "vitest";
import { connect, signIn } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import { stores } from "..";

const { bookings } = stores;

beforeAll(async () => {
	await connect();
	await signIn();
});
beforeEach(() => bookings.resetBookingContext());

const sent = () => sandbox.controls.requests.at(-1)?.body;

test("who may not give blood is told so, and nothing has failed", async () => {
	bookings.setError("From before");
	sandbox.controls.next("verifyBloodQuestion", {
		status: 1001,
		data: { title: "Not this time" },
	});
	expect(await bookings.saveBloodQuestionnaire({ 12: true })).toMatchObject({
		error: false,
		status: 1001,
		response: { title: "Not this time" },
	});
	expect(bookings).toMatchObject({ error: false, loading: false });
});

test("a refused voucher brings no data", async () => {
	sandbox.controls.next("verifyVoucher", {
		status: 1001,
		message: "Expired",
		data: { voucher: { code: "OLD" } },
	});
	expect(await bookings.preEmpVerifyVoucher({ code: "OLD" })).toEqual({
		error: true,
		status: 1001,
		message: "Expired",
		response: {},
	});
});

test.each([
	["the lab visit of a chronic condition", { newLabFollowup: true }, "700001"],
	["an earlier lab visit", { labAppId: "700002" }, "700002"],
	["the visit that is followed up", { labAppId: "70" }, "700003"],
])("patients may join who were at %s", async (_, context, apnt_id) => {
	Object.assign(bookings, {
		chronicReq: { cdm_lab_parent_id: "700001" },
		followupreq: { id: "700003" },
		...context,
	});
	sandbox.controls.next("labPatientList", { status: 1000, data: [] });
	expect(await bookings.getLabPatientList()).toMatchObject({ response: [] });
	expect(sent()).toEqual({ apnt_id });
});

test("times for a refill are asked for the chosen day, and their source goes back with the booking", async () => {
	bookings.gender = "M";
	bookings.setSearchDate("2030-04-05");
	const source = { id: "7" };
	bookings.trackingIdSource = source;
	sandbox.controls.next("getMedicalRefilSlots", { status: 1001 });
	await bookings.getMedicalRefilSlots();
	expect(bookings.trackingIdSource).toEqual(source);
	expect(sent()).toEqual({ gnd: "M", date: "2030-04-05" });
	sandbox.controls.next("getMedicalRefilSlots", {
		raw: JSON.stringify({ status: 1000, data: [], source: { id: "8" } }),
	});
	expect(await bookings.getMedicalRefilSlots()).toMatchObject({ error: false });
	expect(bookings.trackingIdSource).toEqual({ id: "8" });
});
