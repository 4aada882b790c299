import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { connect, signIn } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import { readLine } from "../../services/directions";
import { stores } from "../../stores";
import { convertMinsToTime, secondsToTime } from "../../utility/travelTime";
import { deliveryAddress, orderLines, priceOf } from "./order";
import { createOrders } from "./orders/createOrders";
import { toggleReason } from "./rating/reasons";
import { standingOrder } from "./standingOrder";
import { concerned } from "./support/refund";
import { legsOf } from "./tracking/legs";
import { pointOf } from "./tracking/places";

beforeAll(connect);
beforeEach(() => signIn());

const pages = () =>
	sandbox.controls.requests
		.filter(({ key }) => key === "GetPrescritpionOrderList")
		.map(({ body }) => (body as { page: number }).page);

test("a page of orders that did not come is the next one again", async () => {
	const orders = createOrders(stores);
	orders.show("previous");
	await vi.waitFor(() => expect(orders.rows).toHaveLength(10));
	sandbox.controls.next("GetPrescritpionOrderList", { http: 500 });
	orders.more();
	orders.more();
	await vi.waitFor(() => expect(orders.loadingMore).toBe(false));
	expect(orders).toMatchObject({ failed: false });
	for (const length of [20, 23]) {
		orders.more();
		await vi.waitFor(() => expect(orders.rows).toHaveLength(length));
	}
	orders.more();
	expect(pages()).toEqual([1, 2, 2, 3]);
	expect(new Set(orders.rows.map((row) => row.prescription_id)).size).toBe(23);

	// Once one of them has changed, whoever has read so far is still there.
	const { rows } = orders;
	orders.update();
	await vi.waitFor(() => expect(orders.rows).not.toBe(rows));
	expect(orders.rows).toEqual(rows);
	sandbox.controls.next("GetPrescritpionOrderList", { http: 500 });
	expect(await orders.update()).toBe(false);
	expect(orders).toMatchObject({ rows, failed: false });
});

test("a later page that does not say how many there are ends no search for an order", async () => {
	const row = { prescription_id: "P9", order_id: "O9", status: "ACCEPTED" };
	for (const data of [
		{ data: [], metaData: { total_pages: 3 } },
		{ data: [] },
		{ data: [row] },
	])
		sandbox.controls.next("GetPrescritpionOrderList", { status: 1000, data });
	expect(await standingOrder(stores, "P9")).toMatchObject(row);
});

test("an answer for the other tab comes too late", async () => {
	const orders = createOrders(stores);
	sandbox.controls.next("GetPrescritpionOrderList", { delay: 80 });
	orders.renew();
	orders.show("previous");
	await vi.waitFor(() => expect(orders.loading).toBe(false));
	const [first] = orders.rows;
	await new Promise((done) => setTimeout(done, 120));
	expect(orders.rows[0]).toBe(first);
	expect(first.status).toBe("COMPLETED");
});

test("an order whose answer was lost is found", async () => {
	expect(await standingOrder(stores, "61001")).toBeUndefined();
	const { response } = await stores.pharmacy.creatOrder({
		prescription: "61001",
		products: [{ register_number: "1001234", quantity: 1 }],
		address: { coordinates: [46.7, 24.7] },
		mode_of_delivery: "DELIVERY",
	});
	expect(await standingOrder(stores, "61001")).toMatchObject({
		order_id: response?.order_id,
	});
	sandbox.controls.next("GetPrescritpionOrderList", { drop: true });
	await expect(standingOrder(stores, "61001")).rejects.toThrow();
});

test("what is ordered, and where it goes", () => {
	const drugs = [
		{ register_number: "1", price: 12.5, count: 3 },
		{ register_number: "2", price: "4", count: 0 },
	];
	expect(drugs.map(priceOf)).toEqual(["37.50", "0.00"]);
	expect(orderLines(drugs)).toEqual([{ register_number: "1", quantity: 3 }]);
	expect(deliveryAddress({ currLocationDetails: "Somewhere" })).toBeUndefined();
	expect(
		deliveryAddress({ geoLat: "24.7", geoLng: 46.7, city: "Riyadh" }),
	).toMatchObject({ coordinates: [46.7, 24.7], city: "Riyadh" });
});

test("the first reason stands for all the others", () => {
	const taps = (count: number, ...places: number[]) =>
		places
			.reduce(toggleReason, Array<boolean>(count).fill(false))
			.flatMap((chosen, at) => (chosen ? [at] : []));
	expect(taps(3, 0)).toEqual([0, 1, 2]);
	expect(taps(3, 0, 1)).toEqual([2]);
	expect(taps(3, 0, 1, 1)).toEqual([0, 1, 2]);
	expect(taps(2, 1)).toEqual([0, 1]);
	expect(taps(1, 0)).toEqual([0]);
	expect(taps(1, 0, 0)).toEqual([]);
});

test("a request names the medicines it is about", () => {
	const drugs = [
		{ registerNumber: "1", ordered: 3 },
		{ registerNumber: "1", ordered: 2 },
		{ registerNumber: "3", ordered: 1 },
	];
	expect(concerned(drugs, [2, 0, 0], 4)).toEqual([
		{ missed: 2, reg_id: "1", ordered: 3 },
	]);
	expect(concerned(drugs, [0, 1, 1], 2)).toEqual(["1", "3"]);
});

test("roads go from the pharmacy by the courier to the address", () => {
	const at = (latitude: number) => ({ latitude, longitude: 46 });
	const places = { pharmacy: at(1), address: at(2), directed: false };
	const legs = (more: object) =>
		legsOf({ ...places, pickup: false, ...more }).map(({ id }) => id);
	expect(legs({})).toEqual(["planned"]);
	expect(legs({ driver: at(3) })).toEqual(["behind", "ahead"]);
	expect(legs({ driver: at(3), address: undefined })).toEqual(["behind"]);
	expect(legs({ pickup: true, own: at(4) })).toEqual([]);
	expect(legs({ pickup: true, own: at(4), directed: true })).toEqual([
		"pickup",
	]);
});

test("places and durations as the map services give them", () => {
	expect(pointOf([46.7, 24.7])).toEqual({ longitude: 46.7, latitude: 24.7 });
	for (const none of [undefined, null, [], [46.7], ["46", "24"]])
		expect(pointOf(none)).toBeUndefined();
	expect([0, 59, 754, 3725].map((s) => secondsToTime(s).time)).toEqual([
		"00",
		"00",
		"12",
		"01:02",
	]);
	expect([0, 59.7, 75, 119.7].map((m) => convertMinsToTime(m).time)).toEqual([
		"0",
		"60",
		"1:15",
		"2:0",
	]);
	// The service's own example of its notation.
	expect(readLine("_p~iF~ps|U_ulLnnqC_mqNvxq`@")).toEqual([
		{ latitude: 38.5, longitude: -120.2 },
		{ latitude: 40.7, longitude: -120.95 },
		{ latitude: 43.252, longitude: -126.453 },
	]);
});
