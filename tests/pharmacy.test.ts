import type { Page } from "playwright-core";
import { beforeEach, expect, test } from "vitest";
import { plusDays } from "../sandbox/care/days.ts";
import {
	type Order,
	type Pharmacy,
	pharmacyOf,
} from "../sandbox/care/pharmacy.ts";
import { careOf } from "../sandbox/care/visits.ts";
import { button, signIn, visitApp } from "./browser.ts";
import { setClock } from "./morning.ts";

const app = visitApp();

const pharmacy = () => pharmacyOf(app.sandbox.world);
/** What a person has ordered during the test. */
const ordered = () => pharmacy().orders.filter(({ expiresAt }) => expiresAt);
/** Something happens to an order; the app hears of it. */
const now = (order: Order, change: Parameters<Pharmacy["change"]>[1]) =>
	pharmacy().change(order, change);

beforeEach(() => {
	// The tests say what happens, and when.
	pharmacy().manners.alone = false;
});

async function start(phone = "500000001") {
	const page = await app.open({ phone, language: "en" });
	await page.context().grantPermissions(["geolocation"]);
	await page.context().setGeolocation({ latitude: 24.72, longitude: 46.67 });
	await page.getByRole("tab").first().waitFor();
	return page;
}
const open = (page: Page, name: string, params?: object) =>
	page.evaluate(
		([route, given]) =>
			(
				globalThis as unknown as { navigate: (...to: unknown[]) => void }
			).navigate(route, given),
		[name, params],
	);
const paying = (page: Page) => page.frameLocator("iframe").last();

/** From the shop's page. */
const toWishes = (page: Page) =>
	paying(page).getByRole("button", { name: "My wish list" }).click();

async function order(page: Page, prescription = "61001") {
	await open(page, "PharmacyPrescriptionDetails", { pres_id: prescription });
	await button(page, "Delivery").click();
	await button(page, "Confirm location").click();
	await app.arrivesAt("PharmacyCommonComponent");
	const [made] = ordered().slice(-1);
	return made;
}

test("from a prescription to the door, and a rating", async () => {
	const page = await start();
	await page.getByRole("tab", { name: "Pharmacy" }).click();
	await button(page, "Prescriptions and orders").click();
	await page.getByRole("button", { name: "Order now" }).first().click();
	// One box less of the first medicine, and none of the last.
	await page.getByRole("button", { name: /^-/ }).first().click();
	await page.getByRole("button", { name: /^-/ }).last().click();
	await button(page, "Yes").click();
	await button(page, "Delivery").click();
	await button(page, "Confirm location").dblclick();
	await page.getByText(/^- 0[23]:/).waitFor();
	expect(ordered()).toHaveLength(1);
	const [made] = ordered();
	expect(made.lines.map(({ quantity }) => quantity)).toEqual([1, 3]);

	now(made, { status: "ACCEPTED", priced: true });
	await page.getByText("A pharmacy has accepted it").waitFor();
	await paying(page).locator("#pay").click();
	await page.getByText("was successful").waitFor();
	expect(made.charges).toBe(1);

	await app.arrivesAt("TrackingScreen");
	now(made, { status: "COURIER_ASSIGNED", driver: [46.68, 24.705] });
	const courier = page.getByTestId("marker-driver");
	await courier.waitFor();
	const before = await courier.boundingBox();
	now(made, { status: "COURIER_INTRANSIST", driver: [46.69, 24.71] });
	await expect
		.poll(async () => (await courier.boundingBox())?.x)
		.not.toBe(before?.x);
	await app.look(page, "order-on-its-way");
	now(made, { status: "COMPLETED" });
	await app.arrivesAt("Completed");

	await page.getByText("Rate this service").click();
	await button(page, "2 of 5 stars").click();
	await page.getByText("Poorly packed").click();
	// A refusal keeps the sheet; of a lost answer nobody notices anything.
	app.sandbox.controls.next("createReview", {
		status: 1001,
		message: "Not just now",
	});
	await button(page, "Send").click();
	await page.getByText("Not just now").waitFor();
	app.sandbox.controls.next("createReview", { lost: true });
	await page.waitForTimeout(2000);
	await button(page, "Send").dblclick();
	await page.getByText("for your feedback").waitFor();
	await button(page, "Continue").click();
	await page.getByRole("img", { name: "2 of 5 stars" }).waitFor();
	expect(made.rating).toEqual({
		rating: 2,
		reasons: ["Poorly packed"],
		comment: "",
	});
});

test("an order that is cancelled while a pharmacy accepts is not paid for", async () => {
	const page = await start();
	await open(page, "PrescriptionOrders");
	const made = await order(page);
	app.sandbox.controls.next("CancelOrder", { delay: 1500 });
	await button(page, "Cancel the order").click();
	now(made, { status: "ACCEPTED", priced: true });
	await page.getByText("Your order is cancelled").waitFor();
	expect(await page.getByText("No pharmacy could take").count()).toBe(0);
	await app.arrivesAt("PrescriptionOrders");
	await page.waitForTimeout(3500);
	expect(app.screens()).not.toContain("Payment");
	expect(made).toMatchObject({ status: "CANCELLED", charges: 0 });
	await page.getByRole("tab", { name: "Previous" }).click();
	await page.getByText("Cancelled").first().waitFor();
});

test("a lost connection leads back to where the order really is", async () => {
	const page = await start();
	// The order arrives, its answer does not.
	app.sandbox.controls.next("GetOrderStatus", { drop: true });
	const made = await order(page);
	await button(page, "Try again").click();
	await page.getByText(/^- 0[23]:/).waitFor();

	// Paid on another device meanwhile, without a word.
	now(made, { status: "CONFIRMED", charges: 1, quiet: true });
	await open(page, "PharmacyPrescriptionDetails", { pres_id: "61002" });
	await page.getByText("Vitamin D3 1000 IU").waitFor();
	await open(page, "PharmacyCommonComponent", { order_id: made.id });
	await app.arrivesAt("TrackingScreen");
	expect(ordered()).toHaveLength(1);
});

test("a page keeps its own order when a notification brings another", async () => {
	const page = await start();
	const [first] = pharmacy().orders;
	const other = pharmacy().orders.find(
		({ status, id }) => status === "COMPLETED" && id !== first.id,
	) as Order;
	const visit = (of: Order) => open(page, "Completed", { order_id: of.id });
	await visit(first);
	await page.getByText("Help", { exact: true }).click();
	await page.getByText("Boxes are missing").click();
	await page.getByText("Select", { exact: true }).first().click();
	await page.getByRole("textbox").last().fill("Only one came");

	await visit(other);
	await page.getByText(other.id).waitFor();
	await page.getByRole("button", { name: "Back" }).last().click();
	await expect
		.poll(() => page.getByRole("textbox").last().inputValue())
		.toBe("Only one came");
	await button(page, "Send request").dblclick();
	await page.getByText("We have received your request").waitFor();
	expect(other.tickets).toEqual([]);
	expect(first.tickets).toEqual([
		{
			comment: "Only one came",
			type: 4,
			ticket_obj: [
				{
					missed: 1,
					reg_id: first.lines[0].medicine.register,
					ordered: first.lines[0].quantity,
				},
			],
		},
	]);
});

test("a guest who wants to see prescriptions signs in first, and is back in the pharmacy after them", async () => {
	const page = await start("");
	await page.getByRole("tab", { name: "Pharmacy" }).click();
	await button(page, "Prescriptions and orders").click();
	await signIn(page);
	await page.getByRole("button", { name: "Order now" }).first().waitFor();
	await button(page, "Back").click();
	await button(page, "Shop").waitFor();
	expect(app.screens().at(-1)).toBe("PharmacyV2");
});

test("a guest signs in for the wish list, puts a product into the cart, and is back in the shop", async () => {
	const page = await start("");
	await page.getByRole("tab", { name: "Pharmacy" }).click();
	await button(page, "Shop").click();
	await toWishes(page);
	await signIn(page);
	await page.getByText("Products (3)").waitFor();
	await page.getByRole("dialog").getByRole("button").last().click();
	await page.getByRole("button", { name: "Remove" }).first().click();
	await page.getByText("Products (2)").waitFor();
	await button(page, "Continue shopping").click();

	await toWishes(page);
	await page.getByText("Products (2)").waitFor();
	await button(page, "Add to cart").dblclick();
	await paying(page).getByText("Your cart").waitFor();
	const shop = pharmacy().shop(app.sandbox.world.accounts[0]);
	expect(shop).toEqual({
		wishes: ["P-302", "P-303"],
		cart: [{ prd_id: "P-302", qnty: 1 }],
	});
	const carts = app.sandbox.controls.requests.filter(
		({ path }) => path.includes("is_cart") && path.startsWith("/pages"),
	);
	expect(carts.length).toBeGreaterThan(0);
	for (const { path } of carts) expect(path).not.toContain("token");
});

test("an order of the shop is placed once it is paid for, and whoever gives that up is back at the cart", async () => {
	const page = await start();
	await open(page, "Wishlist");
	await button(page, "Add to cart").click();
	const inFrame = (name: string) =>
		paying(page).getByRole("button", { name, exact: true });
	const pay = async () => {
		await paying(page).getByText("Total").waitFor();
		await inFrame("Pay").click();
		await app.arrivesAt("Payment");
	};
	await pay();
	await inFrame("Cancel").click();
	await app.arrivesAt("WebPage");

	await pay();
	await inFrame("Pay now").waitFor();
	await button(page, "Back").click();
	await button(page, "Leave").click();
	await app.arrivesAt("WebPage");

	await pay();
	await inFrame("Pay now").click();
	await page.getByText("Order placed").waitFor();
	await app.look(page, "shop-order");
	expect(pharmacy().shopOrders.map(({ paid }) => paid)).toEqual([
		false,
		false,
		true,
	]);
});

test("a wish list leads back to where it was opened, however often its cart was looked at", async () => {
	const page = await start();
	await open(page, "PrescriptionOrders");
	await page.getByText("Order now").first().waitFor();
	await open(page, "Wishlist");
	await button(page, "Add to cart").click();
	await toWishes(page);
	await page.getByText("Products (3)").waitFor();
	await button(page, "Remove").click();
	await page.getByText("Products (2)").waitFor();
	await button(page, "Continue shopping").click();
	await app.arrivesAt("PrescriptionOrders");
});

test("a session that ends under a request for a refund leaves what was typed", async () => {
	const page = await start();
	const [order] = pharmacy().orders;
	async function ask() {
		await open(page, "Completed", { order_id: order.id });
		await page.getByText("Help", { exact: true }).click();
		await page.getByText("Boxes are missing").click();
	}
	await ask();
	await page.getByText("Select", { exact: true }).first().click();
	await page.getByRole("textbox").last().fill("Only one came");
	app.sandbox.world.sessions.clear();
	await button(page, "Send request").click();
	await page.getByText("Session Expired", { exact: true }).waitFor();
	await button(page, "Login").click();
	await signIn(page);
	await page.getByText("You have signed in successfully").waitFor();
	await button(page, "Continue").click();

	await ask();
	await expect
		.poll(() => page.getByRole("textbox").last().inputValue())
		.toBe("Only one came");
	await button(page, "Send request").click();
	await page.getByText("We have received your request").waitFor();
	expect(order.tickets).toMatchObject([
		{ comment: "Only one came", ticket_obj: [{ missed: 1 }] },
	]);
});

test("a day of refills is full only when all of its parts are", async () => {
	const page = await start();
	const free = { slt_id: "1", strt_tym: "19:30", end_tym: "19:45" };
	const day = (value: object[]) => ({
		status: 1000,
		data: {
			slotsArr: [
				[
					{ label: "Morning", value: [] },
					{ label: "Afternoon", value: [] },
					{ label: "Evening", value },
				],
			],
		},
	});
	app.sandbox.controls.next("getMedicalRefilSlots", day([free]));
	app.sandbox.controls.next("getMedicalRefilSlots", day([]));
	await open(page, "PharmacyBrowse");
	await button(page, "07:30 PM").waitFor();
	const full = page.getByText("No free times on this day");
	expect(await full.count()).toBe(0);
	await page.getByRole("button", { name: /^Next day/ }).click();
	await full.waitFor();
});

test("a refill whose time was taken leads back to the same day, until that has passed", async () => {
	const page = await start();
	await open(page, "MedicationRefill");
	await page.getByText("Choose a time").last().click();
	const next = page.getByRole("button", { name: /^Next day/ });
	await next.click();
	await expect.poll(() => days().length).toBe(2);
	await page.getByRole("button", { name: "02:30 PM" }).dblclick();
	await page.getByRole("radio", { name: "Sara" }).click();
	app.sandbox.controls.next("pharmcyslotBook", {
		status: 1003,
		message: "Someone was faster",
	});
	await button(page, "Continue").click();
	await page.getByText("Someone was faster").waitFor();
	await next.waitFor();
	expect(days()[2]).toBe(days()[1]);

	// The phone wakes up again after that day.
	await page.evaluate(setClock, 2 * 86_400_000);
	await page.evaluate(() =>
		document.dispatchEvent(new Event("visibilitychange")),
	);
	await expect.poll(() => days().length).toBe(4);
	expect(days()[3]).toBe(plusDays(days()[1], 1));
});

test("a refill that an insurance pays for is booked once, though its answer was lost", async () => {
	const page = await start();
	await open(page, "MedicationRefill");
	await page.getByText("Choose a time").last().click();
	await page.getByRole("button", { name: /^Next day/ }).click();
	await page.getByRole("button", { name: "02:30 PM" }).click();
	await page.getByRole("radio", { name: "Sara" }).click();
	app.sandbox.controls.next("pharmcyslotBook", { lost: true });
	app.sandbox.controls.next("multiPatientMyAppointments", { drop: true });
	await button(page, "Continue").click();
	await page.getByText("Please check your internet connection").waitFor();
	for (const visit of careOf(app.sandbox.world).visits)
		if (visit.heldUntil)
			Object.assign(visit, { heldUntil: undefined, paid: true });
	await page.waitForTimeout(2100);
	await button(page, "Continue").click();
	await app.arrivesAt("UpcomingScreen");
});

const days = () =>
	app.sandbox.controls.requests
		.filter(({ key }) => key === "getMedicalRefilSlots")
		.map(({ body }) => (body as { date: string }).date);

test("an order whose payment was given up can be paid from its card", async () => {
	const page = await start();
	const cards = page.getByRole("slider", { name: /^Card 1 of / });
	const others = await cards.getAttribute("aria-valuemax");
	const made = await order(page);
	now(made, { status: "ACCEPTED", priced: true });
	await paying(page).getByRole("button", { name: "Cancel" }).click();
	await page.getByRole("tab").first().waitFor();
	// It stands among the orders further down, not as a card without a word.
	await page.getByText("Waiting for payment").first().waitFor();
	expect(await cards.getAttribute("aria-valuemax")).toBe(others);
	expect(made).toMatchObject({ status: "AWAITING_FOR_PAYMENT", charges: 0 });
	expect(
		app.sandbox.controls.requests.filter(
			({ key }) => key === "unblockPrebookSlot",
		),
	).toEqual([]);

	await open(page, "PrescriptionOrders");
	await page.getByRole("button", { name: "Open", exact: true }).first().click();
	await paying(page).locator("#pay").waitFor();

	// Nothing below a notification's payment leads back to it.
	await open(page, "NotificationV2");
	await page.getByText("Your medicines").first().click();
	await paying(page)
		.getByRole("button", { name: "Pay with a declined card" })
		.click();
	await button(page, "Try again").click();
	await paying(page).locator("#pay").click();
	await page.getByText("was successful").waitFor();
	expect(made.charges).toBe(1);
});

test("a next page that is refused is not asked for again until someone pulls", async () => {
	const page = await start();
	await open(page, "PrescriptionOrders");
	await page.getByRole("tab", { name: "Previous" }).click();
	await page.getByRole("button", { name: "View order" }).first().waitFor();
	const asked = () =>
		app.sandbox.controls.requests.filter(
			({ key }) => key === "GetPrescritpionOrderList",
		).length;
	const before = asked();
	app.sandbox.controls.next("GetPrescritpionOrderList", {
		status: 1001,
		delay: 300,
		times: 50,
	});
	await page.mouse.move(200, 500);
	await page.mouse.wheel(0, 5000);
	await expect.poll(asked).toBeGreaterThan(before);
	await page.waitForTimeout(2000);
	expect(asked()).toBe(before + 1);
});
