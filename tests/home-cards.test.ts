import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { visitApp } from "./browser.ts";

const app = visitApp();

const texts = {
	ar: {
		seen: /^تمت المشاهدة/,
		nurse: /^تمريض\s*سكينة/,
		onTheWay: "في الطريق إليك",
		instant: "استشارة فورية",
		all: "اطلعت على كل المستجدات",
		go: "متابعة",
		done: "تم تسجيل دخولك بنجاح",
		begin: "أصبح حسابك جاهزاً",
		step: "من 5",
	},
	en: {
		seen: /^Mark as seen/,
		nurse: /^Nurse\s*Sakinah/,
		onTheWay: "On the way",
		instant: "Instant consultation",
		all: "You have seen everything",
		go: "Continue",
		done: "You have signed in successfully",
		begin: "Your account is ready",
		step: "of 5",
	},
} as const;
type Language = keyof typeof texts;

interface InPage {
	stores: typeof import("../src/stores").stores;
}

const { steer } = app;

/** The badge of the front card, which says how many are left. */
const badge = (page: Page, language: Language) =>
	page.getByRole("button", { name: texts[language].seen });
const left = async (page: Page, language: Language) =>
	(await badge(page, language).innerText()).match(/\d+/)?.[0];

/** Drags the front card as a finger would; from the left with a positive distance. */
async function drag(page: Page, distance: number) {
	await page.mouse.move(195, 290);
	await page.mouse.down();
	await page.mouse.move(195 + distance, 292, { steps: 8 });
	await page.mouse.up();
}

test.each(["ar", "en"] as const)(
	"the cards of the home follow what is going on, in %s",
	async (language) => {
		const words = texts[language];
		const page = await app.open({ language, phone: "500000001" });
		const onward = language === "ar" ? 170 : -170;
		await expect.poll(() => left(page, language)).toBe("5");
		await drag(page, -onward);
		expect(await left(page, language)).toBe("5");

		// The nurse's card is in front, whatever comes and goes around it.
		for (const count of ["4", "3"]) {
			await drag(page, onward);
			await expect.poll(() => left(page, language)).toBe(count);
		}
		const front = page.getByRole("button", { name: words.nurse });
		await front.waitFor();
		await steer("instant", { status: "waiting" });
		const known = () =>
			page.evaluate(
				() =>
					(globalThis as unknown as InPage).stores.pharmacy.ongoingOrders
						.length,
			);
		await expect.poll(known).toBe(6);
		expect(await left(page, language)).toBe("3");

		const visit = careOf(app.sandbox.world).visits.find(
			({ provider }) => provider.id === "2311",
		);
		await steer("track", { apnt_id: visit?.apnt_id, stage: 1 });
		await page.getByText(words.onTheWay).waitFor();
		await app.look(page, `deck-${language}`);
		await steer("track", { apnt_id: visit?.apnt_id, stage: 3 });
		await front.waitFor({ state: "detached" });
		await expect.poll(() => left(page, language)).toBe("2");
	},
);

test("the services stay where they are while the cards are on their way", async () => {
	// What was asked for behind the splash is refused: the home asks once more.
	app.sandbox.controls.next("multiPatientMyAppointments", { status: 1001 });
	const answer = app.hold("multiPatientMyAppointments");
	const page = await app.open({ language: "en", phone: "500000001" });
	const service = page.getByText("Physiotherapy", { exact: true });
	await service.waitFor();
	const before = await service.boundingBox();
	expect(await badge(page, "en").count()).toBe(0);
	answer();
	await badge(page, "en").waitFor();
	expect(await service.boundingBox()).toEqual(before);
});

test("cards that were ticked off stay away until something new is going on", async () => {
	app.sandbox.controls.next("referalList", { http: 500 });
	const page = await app.open({ language: "en", phone: "500000001" });
	for (const count of ["5", "4", "3", "2", "1"]) {
		await expect.poll(() => left(page, "en")).toBe(count);
		await badge(page, "en").click();
		// The doctor of the first card is waiting: that one only goes with a swipe.
		if (count !== "5") continue;
		await page.waitForTimeout(1200);
		expect(await left(page, "en")).toBe("5");
		await drag(page, -170);
		// What a screen reader turns the cards with tells which one is in front.
		await page.getByRole("slider", { name: "Card 2 of 5" }).waitFor();
	}
	// The doctor still waits. Once that visit is over, one right now is asked for.
	await expect.poll(() => left(page, "en")).toBe("1");
	const begun = careOf(app.sandbox.world).visits.find(
		({ provider }) => provider.id === "2104",
	);
	Object.assign(begun ?? {}, { status: 1 });
	await steer("instant", { status: "waiting" });
	await page.getByText("We are finding you a doctor").waitFor();
	await badge(page, "en").click();
	await page.getByText(texts.en.all).waitFor();
	// The next consultation begins without any news of it.
	await page.clock.install();
	app.sandbox.controls.ahead = 31 * 60_000;
	await page.clock.fastForward(app.sandbox.controls.ahead);
	await page.getByRole("button", { name: "Join the consultation" }).waitFor();
	expect(await left(page, "en")).toBe("1");
	await steer("instant", { status: "confirmed" });
	await page.getByText("Your doctor is ready").waitFor();
	await badge(page, "en").click();
	await page.waitForTimeout(1200);
	expect(await left(page, "en")).toBe("2");
});

test("a session that was booked is not offered again, though its answer was lost", async () => {
	const page = await app.open({ language: "en", phone: "500000001" });
	await badge(page, "en").waitFor();
	// A finger moves nothing while the cards come.
	await page.waitForTimeout(700);
	for (const count of ["4", "3", "2", "1"]) {
		await drag(page, -170);
		await expect.poll(() => left(page, "en")).toBe(count);
	}
	const plan = page.getByRole("button", { name: "Pick a time" });
	await plan.click();
	await page
		.getByRole("dialog")
		.getByRole("button", { name: /^\d\d:\d\d/, disabled: false })
		.first()
		.click();
	app.sandbox.controls.next("modalSessionSel", { lost: true });
	await page.getByRole("button", { name: "Confirm" }).click();
	await page.getByRole("dialog").waitFor({ state: "detached" });
	await app.arrivesAt("UpcomingScreen");
	await page.keyboard.press("Escape");
	await badge(page, "en").waitFor();
	await plan.waitFor({ state: "detached" });
	expect(
		careOf(app.sandbox.world).visits.filter(({ request }) => request?.sub_id),
	).toHaveLength(1);
});

test.each(["ar", "en"] as const)(
	"whoever has just registered is greeted once and shown around, in %s",
	async (language) => {
		const words = texts[language];
		const page = await app.open({ language, phone: "500000002" });
		const tabs = page.getByRole("tab");
		const current = () =>
			page
				.getByRole("tab", { selected: true, includeHidden: true })
				.evaluate((tab) =>
					[
						...(tab.parentElement?.querySelectorAll("[role=tab]") ?? []),
					].indexOf(tab),
				);
		await tabs.first().waitFor();
		await tabs.nth(1).click();
		await page.evaluate(() => {
			const { common } = (globalThis as unknown as InPage).stores;
			Object.assign(common, { isFromSignUp: true, showWelcomeDialog: true });
		});
		await tabs.first().click();

		const next = page.getByRole("button", { name: words.go, exact: true });
		await page.getByText(words.done).waitFor();
		await app.look(page, `welcome-${language}`);
		await next.click();
		await page.getByText(words.begin).waitFor();
		await page.waitForTimeout(300);
		await app.look(page, `tour-${language}`);
		await next.click();
		const places: number[] = [];
		for (const step of [1, 2, 3, 4, 5]) {
			await page.getByText(`${step} ${words.step}`, { exact: true }).waitFor();
			places.push(await current());
			await page.waitForTimeout(300);
			await app.look(page, `tour-${step}-${language}`);
			await next.click();
		}
		expect(places).toEqual([0, 0, 0, 1, 2]);
		await page.getByRole("dialog").waitFor({ state: "detached" });
		expect(await current()).toBe(0);

		await tabs.nth(1).click();
		await tabs.first().click();
		await page.waitForTimeout(500);
		expect(await page.getByRole("dialog").count()).toBe(0);
	},
);

test("the search keeps to what stands in the field, and tries again after a failure", async () => {
	const page = await app.open({ language: "en" });
	await page.getByRole("button", { name: "Search", exact: true }).click();
	const field = page.getByRole("textbox");
	const sent = () =>
		app.sandbox.controls.requests
			.filter(({ key }) => key === "homeSearch")
			.map(({ body }) => (body as { query: string }).query);

	app.sandbox.controls.next("homeSearch", { delay: 1500 });
	await field.pressSequentially("nurse", { delay: 40 });
	await expect.poll(sent).toEqual(["nurse"]);
	await field.fill("headache");
	const symptom = page.getByRole("button", { name: "Headache" });
	await symptom.waitFor();
	await page.waitForTimeout(1500);
	expect(await page.getByRole("button", { name: "Nurse" }).count()).toBe(0);

	await page.getByRole("button", { name: "Clear" }).click();
	expect(await field.inputValue()).toBe("");
	await page.keyboard.press("Escape");
	await field.waitFor({ state: "detached" });
	await page.getByRole("button", { name: "Search", exact: true }).click();

	app.sandbox.controls.next("homeSearch", { drop: true });
	await field.fill("khalid");
	await page.getByRole("button", { name: "Try again" }).click();
	await page.getByRole("button", { name: /Khalid/ }).click();
	await page.getByText("Choose a doctor").waitFor();
});
