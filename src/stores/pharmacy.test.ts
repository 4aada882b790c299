/*
 * Exercises the order state that the pharmacy store keeps from two sources: answers to requests
 * and events pushed over the live connection. `answers` prepares what the sandbox replies to
 * `GetOrderStatus`, while `event` builds a pushed message for `setOrderStatus`. The cases play the
 * two against each other, with delays where the order of arrival matters. The last two turn to the
 * home's lists and to the page that `openOrder` picks.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { connect, signIn } from "../../tests/connect";
import { sandbox } from "../../tests/sandbox";
import { stores } from ".";
import { openOrder } from "./pharmacyOrder";

const { bookings, pharmacy } = stores;

beforeAll(connect);
beforeEach(async () => {
	// The store outlives a single test, so the followed order and both lists are emptied before
	// each one.
	pharmacy.forgetOrders();
	await signIn();
});

const event = (order_id: string, status: string, more = {}) => ({
	body: { status, payload: { order_id, ...more } },
});

/** What the server says next of an order's state. */
const answers = (data: object, more = {}) =>
	sandbox.controls.next("GetOrderStatus", { status: 1000, data, ...more });

test("nothing of one order is left when another one is followed", async () => {
	pharmacy.setOrderId("A");
	answers({ status: "ACCEPTED", expireTime: 90, payment_url: "pay-A" });
	await pharmacy.getOrderStatus("A");
	// An ACCEPTED event writes its own address, or an empty one if it brings none, so the address
	// is repeated here. The 90 seconds come from the answer alone; events leave them as they are.
	pharmacy.setOrderStatus(
		event("A", "ACCEPTED", { payment_url: "pay-A", driver_location: [46, 24] }),
	);
	expect(pharmacy).toMatchObject({ paymentUrl: "pay-A", expireTime: 90 });

	pharmacy.setOrderId("B");
	// An answer without an address does not clear the one that is known. Without the reset in
	// `setOrderId`, "pay-A" would still stand under order B.
	answers({ status: "ACCEPTED" });
	await pharmacy.getOrderStatus("B");
	expect(pharmacy).toMatchObject({
		orderStatus: "ACCEPTED",
		paymentUrl: "",
		expiresAt: undefined,
		driverLocation: undefined,
	});
});

test("an answer for an order that is no longer followed changes nothing", async () => {
	pharmacy.setOrderId("A");
	answers({ status: "ACCEPTED", payment_url: "pay-A" }, { delay: 50 });
	const late = pharmacy.getOrderStatus("A");
	pharmacy.setOrderId("B");
	// The answer for A arrives after 50 ms, finds B followed and is returned without being stored.
	await late;
	expect(pharmacy).toMatchObject({ orderStatus: "", paymentUrl: "" });
});

test("news that came while the server was asked is not undone by its answer", async () => {
	pharmacy.setOrderId("7");
	// The slow first answer is outdated by the event sent meanwhile. `getOrderStatus` notices that
	// the count of news has moved and asks again, which uses up the second answer.
	answers({ status: "REQUESTED", expireTime: 1 }, { delay: 50 });
	answers({ status: "ACCEPTED", payment_url: "pay-7" });
	const asked = pharmacy.getOrderStatus("7");
	pharmacy.setOrderStatus(event("7", "ACCEPTED", { payment_url: "pay-7" }));
	await asked;
	expect(pharmacy).toMatchObject({
		orderStatus: "ACCEPTED",
		paymentUrl: "pay-7",
	});
});

test.each([
	["another order", event("8", "CANCELLED"), { orderStatus: "REQUESTED" }],
	[
		"accepted without an address",
		event("7", "ACCEPTED"),
		{ orderStatus: "ACCEPTED", paymentUrl: "" },
	],
	[
		"on its way",
		event("7", "PACKED", { driver_location: [46.7, 24.7] }),
		{ paymentUrl: "pay", driverLocation: [46.7, 24.7] },
	],
	["nothing", undefined, { orderStatus: "REQUESTED", paymentUrl: "pay" }],
])("news of %s", (_, news, known) => {
	pharmacy.setOrderId("7");
	// This must come after `setOrderId`: following a new order wipes its news, and the starting
	// values with it.
	Object.assign(pharmacy, { orderStatus: "REQUESTED", paymentUrl: "pay" });
	pharmacy.setOrderStatus(news);
	expect(pharmacy).toMatchObject(known);
});

test("the home learns what has become of its orders and visits", async () => {
	const reloads = () =>
		sandbox.controls.requests.filter(
			({ key }) => key === "multiPatientMyAppointments",
		).length;
	Object.assign(pharmacy, {
		recentOrders: [{ order_id: "9" }],
		ongoingOrders: [
			{ apnt_id: "1", tracking_status: "then" },
			{ apnt_id: "2", tracking_status: "then" },
		],
	});
	// News without a `tracking_status` keeps the old text, and only `completed` takes the visit
	// off the list.
	pharmacy.setTrackingStatus({ apnt_id: "1" });
	expect(pharmacy.ongoingOrders[0].tracking_status).toBe("then");
	pharmacy.setTrackingStatus({ apnt_id: "1", completed: true });
	expect(pharmacy.ongoingOrders.map(({ apnt_id }) => apnt_id)).toEqual(["2"]);

	// Order 10 is in neither list and causes no reload; order 9 is among the recent ones and
	// causes one. The reload is not awaited by `setOrderStatus`, hence the polling below.
	pharmacy.setOrderStatus(event("10", "DELIVERED"));
	pharmacy.setOrderStatus(event("9", "DELIVERED"));
	await vi.waitFor(() => expect(reloads()).toBe(1));
});

test("an accepted order without an address to pay at waits for it", () => {
	const open = vi.fn();
	const order = { status: "ACCEPTED", order_id: "5" };
	openOrder(order, { fromDashboard: false, open });
	openOrder({ ...order, payment_url: "pay" }, { fromDashboard: false, open });
	expect(open.mock.calls).toEqual([
		["PharmacyCommonComponent", { order_id: "5" }],
		[
			"Payment",
			expect.objectContaining({
				paymentUrl: "pay",
				bookingid: "5",
				isOrder: true,
			}),
		],
	]);
	expect(bookings.service).toBe(7);
});
