import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { careOf, Status, type Visit } from "../sandbox/care/visits.ts";
import { minutesTo } from "../sandbox/features/appointments.ts";
import { readTexts } from "../sandbox/texts.ts";
import { signIn, visitApp } from "./browser.ts";
import { setClock } from "./morning.ts";

const app = visitApp();
const table = readTexts();

interface InPage {
	navigate(route: string): void;
	stores: typeof import("../src/stores").stores;
}

const sent = (key: string) =>
	app.sandbox.controls.requests.filter((request) => request.key === key);
const visitOf = (provider: string) =>
	careOf(app.sandbox.world).visits.find(
		(visit) => visit.provider.id === provider,
	);

/** Someone who has opened the tab. Texts go by their keys: their wording may change. */
async function visitor(language: "ar" | "en" = "en", phone?: string) {
	const page = await app.open({ language, phone });
	const text = (key: string) => table[key][language];
	const tab = page.getByRole("tab").nth(1);
	await tab.click();
	return {
		page,
		text,
		tab,
		button: (key: string) =>
			page.getByRole("button", { name: text(key), exact: true }),
		inSheet: (key: string) =>
			page
				.getByRole("dialog")
				.getByRole("button", { name: text(key), exact: true }),
		card: (name: string) =>
			page.getByRole("button").filter({ hasText: name }).first(),
	};
}

async function scroll(page: Page, times: number) {
	await page.mouse.move(200, 500);
	for (let turn = 0; turn < times; turn += 1) {
		await page.mouse.wheel(0, 600);
		await page.waitForTimeout(60);
	}
}

test.each(["ar", "en"] as const)(
	"a visit is moved and then cancelled, once however often one presses, in %s",
	async (language) => {
		const { page, text, button, inSheet } = await visitor(
			language,
			"500000001",
		);
		await button("re_shedule").first().click();
		await inSheet("re_shedule").click();
		await inSheet("yes").dblclick();
		await button("next_day").click();
		await expect.poll(() => sent("slotAvailble").length).toBe(2);
		const time = page
			.getByRole("button", { name: / (AM|PM|ص|م)$/, disabled: false })
			.last();
		await time.click();
		await app.look(page, `reschedule-${language}`);
		await button("confirm").dblclick();
		// The list stands below all the while: only the page's end tells that the server has answered.
		await button("confirm").waitFor({ state: "detached" });

		const visit = visitOf("2311");
		const [{ body: moved }, ...again] = sent("updateSchedule");
		expect(again).toEqual([]);
		expect(visit).toMatchObject({ date: (moved as { date: string }).date });
		expect(moved).toMatchObject({ strt_tym: visit?.slt_tym });

		await button("re_shedule").first().click();
		await inSheet("cancel").click();
		await app.look(page, `cancel-${language}`);
		await inSheet("yes").dblclick();
		await page.getByRole("dialog").waitFor({ state: "detached" });
		const [{ body }, ...more] = sent("cancelAppointment");
		expect(more).toEqual([]);
		const { apnt_id } = body as { apnt_id: string };
		expect(careOf(app.sandbox.world).held(apnt_id)?.status).toBe(
			Status.cancelled,
		);
		await scroll(page, 4);
		await page.getByText(text("visit_cancelled")).first().waitFor();
		await app.look(page, `appointments-${language}`);
	},
);

test("whoever cancels knows before and after what comes back", async () => {
	const { page, button, inSheet } = await visitor("en", "500000001");
	await button("re_shedule").first().click();
	await inSheet("cancel").click();
	// Tomorrow's nurse costs 165; less than a day before, half of it is kept.
	const visit = visitOf("2311");
	const soon = minutesTo(visit as Visit) <= 1440;
	const refund = soon ? "82.50" : "165.00";
	await page
		.getByRole("dialog")
		.getByText(`${refund} SAR of 165.00 SAR`)
		.waitFor();
	await app.look(page, "cancel-costs");
	await inSheet("yes").click();
	await page.getByText(`cancelled. You get back ${refund} SAR`).waitFor();
	await app.look(page, "cancelled-partly");
	expect(visit).toMatchObject({ status: Status.cancelled });
});

test("a visit cannot be moved to a day that is taken, and the page leads on", async () => {
	const { page, button, inSheet, text } = await visitor("en", "500000001");
	await button("re_shedule").first().click();
	await inSheet("re_shedule").click();
	await inSheet("yes").click();
	await button("next_day").click();
	await button("next_day").click();
	await page.getByText(text("no_slots_available")).waitFor();
	await app.look(page, "reschedule-taken-day");
	expect(await page.getByRole("button", { name: /^\d\d:/ }).count()).toBe(0);
	await button("check_next_availablitity").click();
	await page
		.getByRole("button", { name: /^\d\d:/ })
		.first()
		.waitFor();
});

test("a guest can leave the sign-in, ask again, and comes back to the list", async () => {
	const { page, tab, text } = await visitor();
	const number = page.getByRole("textbox");
	await number.waitFor();
	await page.evaluate(() =>
		(globalThis as unknown as InPage).navigate("TabNavigator"),
	);
	await number.waitFor({ state: "detached" });
	expect(sent("getAppointmentsList")).toEqual([]);

	await tab.click();
	await signIn(page);
	await page.getByText(text("next_visit"), { exact: true }).waitFor();
});

test("the list shows whom and what was asked for last, and each appointment once", async () => {
	const { page, button, card, text } = await visitor("en", "500000001");
	await card("Khalid").waitFor();
	app.sandbox.controls.next("getAppointmentsList", { delay: 1200 });
	await button("select_patient").click();
	await page.getByRole("radio").nth(1).click();
	// Before that answer is there, everyone's is wanted again.
	await page.getByRole("button", { name: "Yousef" }).click();
	await page.getByRole("radio").last().click();
	await card("Khalid").waitFor();
	await page.waitForTimeout(1300);
	expect(await card("Khalid").count()).toBe(1);

	await button("filter_service").click();
	await page.getByRole("checkbox", { name: "Nurse" }).click();
	await button("apply").click();
	await card("Khalid").waitFor({ state: "detached" });
	await card("Sakinah").waitFor();
	expect(sent("getAppointmentsList").at(-1)?.body).toMatchObject({
		prod_ids: ["ST03"],
	});

	await button("filter_service").click();
	await button("reset").click();
	await card("Khalid").waitFor();
	const seen = new Set<string>();
	const rows = page.getByText(/^\w+ \d+ \w+$/);
	for (let turn = 0; turn < 14; turn += 1) {
		for (const day of await rows.allInnerTexts()) seen.add(day);
		await scroll(page, 1);
	}
	const dates = careOf(app.sandbox.world).visits.map(({ date }) => date);
	expect(seen.size).toBe(new Set(dates).size);
	expect(await page.getByText(text("past_visits")).count()).toBeLessThan(2);

	// Whoever rates a visit far down comes back to where it stands.
	const far = page
		.getByRole("button")
		.filter({ has: page.getByText(await rows.last().innerText()) })
		.last();
	await far.click();
	const asked = sent("getAppointmentsList").length;
	await page
		.getByRole("dialog")
		.getByRole("button", { name: text("submit") })
		.click();
	await page
		.getByRole("dialog")
		.getByRole("button", { name: text("continue") })
		.click();
	await page.getByRole("button", { name: "Back", exact: true }).click();
	await expect
		.poll(() => sent("getAppointmentsList").length)
		.toBeGreaterThan(asked);
	await page.waitForTimeout(500);
	await far.click({ trial: true });
	await app.look(page, "appointments-far");
});

test("a consultation is counted down to, and joined while it is open", async () => {
	const page = await app.open({ language: "en", phone: "500000001" });
	await page.clock.install();
	await page.getByRole("tab").nth(1).click();
	const join = page.getByRole("button", { name: "Join the consultation" });
	const timer = page.getByRole("timer");
	/** For the servers, too: the times of visits are theirs. */
	async function pass() {
		app.sandbox.controls.ahead += 31 * 60_000;
		await page.clock.fastForward(31 * 60_000);
	}
	await timer.waitFor();
	expect(await join.count()).toBe(1);

	await pass();
	await timer.waitFor({ state: "detached" });
	expect(await join.count()).toBe(2);
	// The first one is over an hour after it began.
	await pass();
	await expect.poll(() => join.count()).toBe(1);
	await join.dblclick();
	await join.waitFor({ state: "hidden" });
});

test("whoever has a slow phone joins in time all the same", async () => {
	const page = await app.open({ language: "en", phone: "500000001" });
	await page.addInitScript(setClock, -40 * 60_000);
	await page.reload();
	await page.getByRole("tab").nth(1).click();
	await page.getByRole("button", { name: "Join the consultation" }).click();
	await app.arrivesAt("Chat");
});

test("the same doctor is booked again, at home only as far as they come", async () => {
	const { page, card, tab } = await visitor("en", "500000001");
	await page.context().grantPermissions(["geolocation"]);
	await page.context().setGeolocation({ latitude: 21.5, longitude: 39.2 });
	await page.reload();
	await tab.click();
	await card("Khalid").waitFor();
	const again = (name: string) =>
		card(name)
			.locator("xpath=following-sibling::div")
			.getByRole("button", { name: table.re_book.en });

	await scroll(page, 8);
	await again("Yousef Al-Ghamdi").dblclick();
	await page.getByText("Jeddah").first().waitFor();
	await page.getByRole("button", { name: "Confirm location" }).click();
	await page.getByText("This provider does not come").waitFor();
	expect(sent("getFollowSlots")).toEqual([]);

	await again("Maha Al-Harthi").dblclick();
	await expect.poll(() => sent("getFollowSlots").length).toBe(1);
	const visit = visitOf("2109");
	expect(sent("getFollowSlots")[0].body).toMatchObject({
		uid: "2109",
		rebook_appid: visit?.apnt_id,
	});
});

test("a server that refuses or is gone takes nothing away for good", async () => {
	app.sandbox.controls.next("getAppointmentsList", {
		status: 1001,
		message: "We are repairing this",
	});
	const { page, button, card, inSheet, text } = await visitor(
		"en",
		"500000001",
	);
	await page.getByText("We are repairing this").waitFor();
	app.sandbox.controls.next("getAppointmentsList", { drop: true });
	await button("retry").click();
	// Only where no server was reached can the connection be why.
	const hint = page.getByText(/check your internet/);
	await hint.first().waitFor();
	// The page goes on saying so when the toast has gone.
	await page.waitForTimeout(3000);
	await hint.waitFor();
	app.sandbox.controls.next("getAppointmentsList", { http: 500 });
	await button("retry").click();
	await hint.waitFor({ state: "detached" });
	await page.getByText(text("smethngwrng"), { exact: true }).last().waitFor();
	await button("retry").click();
	await card("Khalid").waitFor();

	// What one appointment costs to cancel never stands under another.
	app.sandbox.controls.next("cancelPolicy", {
		status: 1000,
		data: [{ label: "Only the nurse", policy: "Nothing" }],
		delay: 900,
	});
	await button("re_shedule").first().click();
	await inSheet("cancel").click();
	await inSheet("no").click();
	await page.getByRole("dialog").waitFor({ state: "detached" });
	await button("re_shedule").nth(1).click();
	await inSheet("cancel").click();
	await inSheet("cancel_ref").click();
	await page.waitForTimeout(1000);
	await page.getByText("Everything is refunded").waitFor();
	expect(await page.getByText("Only the nurse").count()).toBe(0);

	await inSheet("close").click();
	app.sandbox.controls.next("cancelAppointment", { drop: true });
	await inSheet("yes").click();
	await page.getByRole("dialog").waitFor({ state: "detached" });
	expect(visitOf("2103")?.status).toBe(Status.upcoming);
	expect(await page.getByText(text("visit_cancelled")).count()).toBe(0);

	// The next time only the answer is lost, and the visit is cancelled.
	await button("re_shedule").nth(1).click();
	await inSheet("cancel").click();
	const hangUp = app.hold("cancelAppointment", { drop: true });
	await inSheet("yes").click();
	await inSheet("no").click();
	await page.waitForTimeout(200);
	expect(await inSheet("no").isVisible()).toBe(true);
	Object.assign(visitOf("2103") as Visit, { status: Status.cancelled });
	hangUp();
	await page.getByRole("dialog").waitFor({ state: "detached" });
	await scroll(page, 4);
	await page.getByText(text("visit_cancelled")).first().waitFor();
});

test("visits that belong together stand in one box, and none is missing at the end", async () => {
	const { page, card, text } = await visitor("en", "500000001");
	await card("Khalid").waitFor();
	careOf(app.sandbox.world).fill({ appointments: 60 });
	await page.evaluate(() => {
		const { authentication } = (globalThis as never as InPage).stores;
		authentication.masterData = {
			...authentication.masterData,
			appointment_grouping: true,
		};
	});
	await page.getByText("Sakinah").nth(1).waitFor();
	const seen = new Set<string>();
	const days = page.getByText(/^\w+ \d+ \w+$/);
	const dates = careOf(app.sandbox.world).visits.map(({ date }) => date);
	await expect
		.poll(async () => {
			for (const day of await days.allInnerTexts()) seen.add(day);
			await scroll(page, 1);
			return seen.size;
		})
		.toBe(new Set(dates).size);
	expect(await page.getByText(text("past_visits")).count()).toBe(0);
	expect(sent("newAppointmentsList").length).toBeGreaterThan(6);
});
