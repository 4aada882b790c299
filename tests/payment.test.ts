import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { signIn, visitApp } from "./browser.ts";
import { times } from "./times.ts";

const app = visitApp();
const PHONE = "500000001";

interface App {
	stores: typeof import("../src/stores").stores;
	navigate: (name: string, params?: object) => void;
}

async function start(language: "ar" | "en", phone = PHONE) {
	const page = await app.open({ language, phone });
	await page.getByRole("tab").first().waitFor();
	return page;
}

/** A time with a doctor on video, held for whoever is signed in and waiting for its payment. */
async function checkout(page: Page, overList = false): Promise<string> {
	return page.evaluate(async (fromList) => {
		const { stores, navigate } = globalThis as never as App;
		const { bookings } = stores;
		bookings.resetBookingContext();
		bookings.setServiceInfo({ service: 0, serviceId: "ST1", empTypeId: "1" });
		bookings.productId = "ST11";
		bookings.setDeptId("13");
		if (fromList) {
			navigate("SearchResults");
			await new Promise((done) => setTimeout(done, 1500));
		}
		const day = new Date(Date.now() + 27 * 3_600_000)
			.toISOString()
			.slice(0, 10);
		bookings.setSearchDate(day);
		const { data = [] } = await bookings.getSearchResults({});
		for (const row of data) {
			const slot = row.slots?.find(({ available }) => available);
			if (!slot || !row.discounted_price?.fee) continue;
			bookings.chooseSlot(row, slot, day);
			break;
		}
		bookings.selectedPatientDetails = { patientData: { rel_id: "0" } };
		const { paymentLink, ref_id } = await bookings.preBookAppointment({});
		navigate("Payment", { paymentUrl: paymentLink, bookingid: ref_id, ref_id });
		return ref_id ?? "";
	}, overList);
}

const visit = (ref: string) => careOf(app.sandbox.world).held(ref);
const hosted = (page: Page) => page.frameLocator("iframe");
const payNow = (page: Page) => hosted(page).locator("#pay");
/** The phone's own press; keys that a frame has taken do not reach the app. */
const back = async (page: Page) => {
	await page.evaluate(() => (document.activeElement as HTMLElement)?.blur());
	await page.keyboard.press("Escape");
};
const button = (page: Page, name: string) =>
	page.getByRole("button", { name, exact: true });
const seen = (key: string) =>
	app.sandbox.controls.requests.filter((request) => request.key === key);

test.each([
	["ar", "تم حجز موعدك", "أضف إلى التقويم", "مواعيدي", "المواعيد"],
	[
		"en",
		"Your appointment is booked",
		"Add to calendar",
		"View details",
		"Appointments",
	],
] as const)(
	"in %s a paid booking is confirmed, goes into the calendar and stands among the appointments",
	async (language, booked, calendar, onwards, tab) => {
		const page = await start(language);
		const ref = await checkout(page);
		await payNow(page).waitFor();
		await app.look(page, `payment-${language}`);
		await payNow(page).dblclick();
		await page.getByText(booked).waitFor();
		await app.look(page, `confirmation-${language}`);
		expect(visit(ref)).toMatchObject({ paid: true, charges: 1 });
		expect(seen("videopostbook")).toHaveLength(1);

		await back(page);
		await button(page, calendar).click();
		const { date, slt_tym, apnt_id = "" } = visit(ref) ?? {};
		await expect
			.poll(() => app.sandbox.controls.recorded.calendar)
			.toEqual([
				expect.objectContaining({
					start: new Date(`${date}T${slt_tym}:00+03:00`).toISOString(),
				}),
			]);

		await page.getByText(booked).waitFor();
		await button(page, onwards).click();
		if (language === "en") {
			await expect
				.poll(() => seen("multiPatientappointmentHistory").length)
				.toBe(2);
			await page.getByRole("tab").first().waitFor({ state: "detached" });
			await page.getByText("Dr. ").first().waitFor();
			await app.look(page, "confirmation-visit");
			await back(page);
		}
		await page.getByRole("tab", { name: tab, selected: true }).waitFor();
		const listed = await page.evaluate(async () => {
			const { appointments } = (globalThis as never as App).stores;
			const { response } = await appointments.getAppointmentsList({ page: 1 });
			return JSON.stringify(response);
		});
		expect(listed).toContain(apnt_id);
	},
);

test("a payment that goes through while its cancelling is in question wins", async () => {
	const page = await start("en");
	const ref = await checkout(page);
	await payNow(page).waitFor();
	const pay = app.hold("/payment/pay");
	await payNow(page).click();
	await back(page);
	await button(page, "Leave").waitFor();
	await app.look(page, "payment-leave");
	pay();
	await page.getByText("Your appointment is booked").waitFor();
	expect(await button(page, "Leave").count()).toBe(0);
	expect(seen("unblockPrebookSlot")).toEqual([]);
	expect(visit(ref)?.paid).toBe(true);
});

test("what was paid for while a notification was read is confirmed on the way back", async () => {
	const page = await start("en");
	const ref = await checkout(page);
	await payNow(page).waitFor();
	app.sandbox.controls.next("/payment/pay", { delay: 1500 });
	await payNow(page).click();
	const past = careOf(app.sandbox.world).visits.find(
		({ provider }) => provider.id === "2109",
	);
	app.sandbox.push("opened", {
		data: { type: "in_app", apnt_id: past?.apnt_id ?? "", status: "4" },
	});
	await button(page, "Close").click();
	await expect.poll(() => seen("page:payment-end").length).toBe(1);
	await page.waitForTimeout(500);
	await back(page);
	await page.getByText("Your appointment is booked").waitFor();
	expect(visit(ref)?.paid).toBe(true);
});

test("a booking that was paid in the moment it was given up is shown, not lost", async () => {
	const page = await start("en");
	const ref = await checkout(page);
	await payNow(page).waitFor();
	await back(page);
	// The card was charged, and the page has not come to tell.
	await fetch(`${app.sandbox.url}/payment/pay`, {
		method: "POST",
		headers: { "content-type": "application/json" },
		body: JSON.stringify({ ref }),
	});
	await button(page, "Leave").click();
	await page.getByText("Your appointment is booked").waitFor();
	expect(visit(ref)).toMatchObject({ paid: true, charges: 1 });
});

test("leaving without paying gives the time back, once, and ends at home", async () => {
	const page = await start("en");
	const ref = await checkout(page);
	await payNow(page).waitFor();
	await hosted(page).getByRole("link", { name: "Terms" }).click();
	await hosted(page).getByText("This text stands in").waitFor();
	await back(page);
	await payNow(page).waitFor();
	await back(page);
	await button(page, "Stay").click();
	await payNow(page).waitFor();
	await back(page);
	await button(page, "Leave").dblclick();
	await page.getByRole("tab", { name: "Home", selected: true }).waitFor();
	expect(seen("unblockPrebookSlot")).toHaveLength(1);
	expect(visit(ref)).toBeUndefined();
});

test("someone who wants another time is back at the list, on its own step", async () => {
	const page = await start("en");
	await checkout(page, true);
	await hosted(page).getByRole("button", { name: "another time" }).click();
	await page.locator("iframe").waitFor({ state: "detached" });
	await times(page).first().waitFor();
	expect(
		await page.evaluate(
			() => (globalThis as never as App).stores.bookings.getStepIndex,
		),
	).toBe(1);
	expect(seen("videopostbook")).toEqual([]);
});

test("a declined card books nothing and says so", async () => {
	const page = await start("ar");
	const ref = await checkout(page);
	await hosted(page)
		.getByRole("button", { name: "الدفع ببطاقة مرفوضة" })
		.click();
	await page.getByText("لم تتم عملية الدفع").waitFor();
	await app.look(page, "payment-failed");
	expect(visit(ref)?.paid).toBe(false);
	// The hub might confirm what nobody has paid for.
	expect(seen("videopostbook")).toEqual([]);
	await button(page, "العودة إلى الرئيسية").click();
	await page.getByRole("tab", { name: "الرئيسية", selected: true }).waitFor();
});

test("a confirmation that is refused claims nothing, and comes when it is asked for again", async () => {
	const page = await start("en");
	const ref = await checkout(page);
	app.sandbox.controls.next("videopostbook", {
		status: 1001,
		message: "Busy, please wait",
	});
	await payNow(page).click();
	await page.getByText("Busy, please wait").waitFor();
	await page.getByText("We could not confirm your booking yet").waitFor();
	expect(await page.getByText("is booked").count()).toBe(0);
	await back(page);
	await app.look(page, "confirmation-refused");
	await button(page, "Try again").click();
	await page.getByText("Your appointment is booked").waitFor();
	expect(visit(ref)?.charges).toBe(1);
});

test("a connection lost between the payment and its confirmation brings it when it is back", async () => {
	const page = await start("en");
	const ref = await checkout(page);
	await payNow(page).waitFor();
	app.sandbox.controls.next("videopostbook", { delay: 600, drop: true });
	await payNow(page).click();
	await expect.poll(() => seen("videopostbook").length).toBe(1);
	await page.context().setOffline(true);
	await page.getByText("No Connection").waitFor();
	await page.waitForTimeout(800);
	await page.context().setOffline(false);
	await page.getByText("Your appointment is booked").waitFor();
	expect(visit(ref)?.charges).toBe(1);
});

test("paid as the app was closed: the next start confirms it and says so", async () => {
	const page = await start("en");
	const ref = await checkout(page);
	await payNow(page).waitFor();
	await fetch(`${app.sandbox.url}/payment/pay`, {
		method: "POST",
		body: JSON.stringify({ ref }),
	});
	await page.reload();
	await page.getByText("Your appointment is booked").waitFor();
	expect(seen("videopostbook").map(({ body }) => body)).toEqual([
		{ ref_id: ref },
	]);
});

test("a payment handed over by a web page opens after the restart, and leads home", async () => {
	const page = await start("en");
	const ref = await checkout(page);
	await page.evaluate((url) => {
		localStorage.setItem("goto", "Payment");
		localStorage.setItem("paymentURL", url);
	}, `${app.sandbox.url}/pages/payment?ref=${ref}&amount=90&web=1&lang=en`);
	await page.reload();
	await payNow(page).click();
	await page.getByRole("tab", { name: "Home", selected: true }).waitFor();
	expect(visit(ref)).toMatchObject({ paid: true, charges: 1 });
	await page.reload();
	await page.getByRole("tab", { name: "Home", selected: true }).waitFor();
	expect(await page.locator("iframe").count()).toBe(0);
});

test.each([
	["WebPage", "payment"],
	["CommonWebFile", "action payment"],
])(
	"what %s has booked under a notification is paid on the way back",
	async (route, label) => {
		const page = await start("en");
		await page.evaluate(
			([name, url]) => (globalThis as never as App).navigate(name, { url }),
			[route, `${app.sandbox.url}/pages/bridge?lang=en`],
		);
		const ask = hosted(page).getByRole("button", { name: label, exact: true });
		await ask.waitFor();
		await page.getByRole("progressbar").waitFor({ state: "detached" });
		// The page's own server takes a while.
		await ask.evaluate((pressed: HTMLElement) =>
			setTimeout(() => pressed.click(), 2500),
		);
		app.sandbox.push("opened", {
			data: { type: "in_app", apnt_id: "700101", status: "3" },
		});
		await page.getByText("Your appointment", { exact: true }).waitFor();
		await page.waitForTimeout(3000);
		expect(app.screens().at(-1)).toBe("UpcomingScreen");
		await back(page);
		await app.arrivesAt("Payment");
	},
);

test("the session goes to the operator's own pages, and comes only from them", async () => {
	const page = await start("en");
	const token = await page.evaluate(() => localStorage.getItem("token") ?? "");
	const open = (route: string, host: string) =>
		page.evaluate(
			([name, url]) => (globalThis as never as App).navigate(name, { url }),
			[route, `${host}/pages/bridge?lang=en`],
		);
	const foreign = app.sandbox.url.replace("localhost", "127.0.0.1");
	const heard = hosted(page).locator("#log");

	await open("WebPage", app.sandbox.url);
	await heard.getByText(token).waitFor();
	await app.look(page, "web-page");
	await hosted(page).getByRole("button", { name: "home", exact: true }).click();
	await page.locator("iframe").waitFor({ state: "detached" });

	await open("WebPage", foreign);
	await hosted(page).getByRole("button", { name: "browse" }).click();
	expect(await page.locator("iframe").getAttribute("allow")).not.toMatch(
		/camera|microphone|geolocation/,
	);
	await page.waitForTimeout(2000);
	expect(await heard.innerText()).toBe("");
	await back(page);
	await page.locator("iframe").waitFor({ state: "detached" });

	await open("CommonWebFile", foreign);
	await hosted(page).getByRole("button", { name: "token" }).click();
	await page.locator("iframe").waitFor({ state: "detached" });
	expect(await page.evaluate(() => localStorage.getItem("token"))).toBe(token);
});

test("a guest who signs in for a page comes back to it, and it learns who they are", async () => {
	const page = await start("en", "");
	await page.evaluate(
		(url) =>
			(globalThis as never as App).navigate("WebPage", {
				url,
				serviceData: { utid: "3", stid: "ST0", prd_id: "ST03" },
			}),
		`${app.sandbox.url}/pages/bridge?lang=en`,
	);
	const say = (name: string) =>
		hosted(page).getByRole("button", { name, exact: true }).click();
	await hosted(page).locator("#log").waitFor({ state: "attached" });
	await page.getByRole("progressbar").waitFor({ state: "detached" });
	await say("login");
	await signIn(page);
	await hosted(page).locator("#log").getByText('"token"').waitFor();
	await app.look(page, "web-page-signed-in");
});
