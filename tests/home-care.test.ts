import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { changes } from "../sandbox/care/products.ts";
import { careOf } from "../sandbox/care/visits.ts";
import { caregiverRequests } from "../sandbox/features/caregivers.ts";
import { signIn, visitApp, wordsOf } from "./browser.ts";
import { pick, times } from "./times.ts";

const app = visitApp();
const PHONE = "500000001";

const { sent } = app;

async function visitor(language: "ar" | "en", phone?: string) {
	const page = await app.open({ language, phone, located: true });
	const { text, button } = wordsOf(page, language);
	return {
		page,
		text,
		button,
		async open(service: string) {
			await button(service).click();
			await button(text("location_confirm")).click();
		},
	};
}

/** Five visits, whose times are all to be chosen now. */
async function planSeries() {
	const visit = await visitor("en", PHONE);
	const { page, text, button, open } = visit;
	await open("Haemodialysis");
	await page.getByRole("radio").first().click();
	await button(text("continue")).click();
	await times(page).first().click();
	await page.getByRole("radio", { name: /^5 sessions/ }).click();
	await button(text("confirm_visit")).click();
	await page.getByRole("switch").click();
	return visit;
}

test("a guest asks for a caregiver, once, and what is booked afterwards is something else", async () => {
	const { page, text, button, open } = await visitor("ar");
	await open("مرافق صحي");
	await button(/^رعاية كبار السن/).click();
	await button(/^أسبوعان/).click();
	await signIn(page);
	await page.getByText(text("welcome_msg")).waitFor();
	await page.getByRole("dialog").getByRole("button").click();
	await page.getByRole("radio").first().click();
	await page.getByText("2,926").last().waitFor();
	await app.look(page, "caregiver-patient");
	await button(text("send_req")).dblclick();
	await page.getByText(text("talvo_contact")).waitFor();
	expect(caregiverRequests(app.sandbox.world)).toEqual([
		expect.objectContaining({
			account: "1001",
			pkg_code: "CG-ELDER",
			price_index: 1,
			pack_price: 2926,
		}),
	]);

	await button(text("home")).click();
	await open("غسيل الكلى");
	await page.getByRole("radio").first().click();
	await button(text("continue")).click();
	await times(page).first().waitFor();
	const [search] = sent("nurseSessionResult");
	expect(search).toMatchObject({ tasks: ["941"] });
});

test("a visit of a series that someone else takes is named; the other times stay and are booked", async () => {
	const { page, text, button } = await planSeries();
	for (const visit of [2, 3, 4, 5]) {
		await button(`${text("select_slot")}, Visit ${visit}`).click();
		await times(page).first().click();
		await button(text("close")).click();
	}
	await button(text("continue")).click();
	await page.getByRole("radio").first().click();
	await page.getByText("5 sessions").last().waitFor();

	const planned = (await page.evaluate(
		() =>
			(globalThis as never as { stores: typeof import("../src/stores").stores })
				.stores.bookings.sessionRequest,
	)) as { eid: string; sessions: { date: string; strt_tym: string }[] };
	const care = careOf(app.sandbox.world);
	const provider = care.providers.find(
		({ kind, facility }) => kind === "nurse" && facility.eid === planned.eid,
	);
	const { date, strt_tym } = planned.sessions[2];
	const slot =
		provider &&
		care.slots(provider, date).find((one) => one.strt_tym === strt_tym);
	if (!slot) throw new Error("the third time is not offered");
	care.hold({
		...care.of({ personal: { uid: "1001" } } as never)[0],
		account: "1002",
		provider,
		date,
		slt_tym: strt_tym,
		slt_id: String(slot.slt_id),
		status: 0,
	});

	await button(text("continue")).click();
	await page.getByText(/^Visit 3 \(.*has just been taken/).waitFor();
	await button(`${text("select_slot")}, Visit 3`).click();
	await page.getByText(text("session_taken")).waitFor();
	await times(page).first().click();
	await page.waitForTimeout(2000);
	await button(text("continue")).click();
	await page.getByText("5 sessions").last().waitFor();
	await page.waitForTimeout(2000);
	await button(text("continue")).click();
	await expect.poll(() => sent("nurseSubscrbSlot").length).toBe(2);
	const [first, second] = sent("nurseSubscrbSlot") as (typeof planned)[];
	const others = ({ sessions }: typeof planned) => sessions.toSpliced(2, 1);
	expect(others(second)).toEqual(others(first));
	expect(second.sessions[2]).not.toEqual(first.sessions[2]);
});

test("times are chosen for the day that is marked: it is in sight, and one that does not load is not booked as another", async () => {
	const { page, text, button } = await planSeries();
	await button(`${text("select_slot")}, Visit 5`).click();
	const marked = page.locator("[aria-selected=true]").last();
	await expect
		.poll(async () => {
			const { x = -1, width = 0 } = (await marked.boundingBox()) ?? {};
			return x >= 0 && x + width <= 390;
		})
		.toBe(true);
	await app.look(page, "series-later-visit");
	app.sandbox.controls.next("dateSelect", { status: 1002, message: "Not now" });
	await pick(page, 12);
	await button(text("retry")).waitFor();
	// Without the later visits nothing waits for that day.
	await page.getByRole("switch").click();
	await button(text("retry")).waitFor({ state: "detached" });
	expect(await button(text("continue")).isEnabled()).toBe(true);

	await button(`${text("edit")}, Visit 1`).click();
	app.sandbox.controls.next("dateSelect", { status: 1002, message: "Not now" });
	await pick(page, 3);
	await button(text("retry")).waitFor();
	expect(await button(text("continue")).isDisabled()).toBe(true);
	// Closed, the visit shows the day that it had, and that one is booked.
	await button(text("close")).click();
	// No finger is as fast from one button to the next, which has only just been enabled.
	await page.waitForTimeout(200);
	await button(text("continue")).click();
	await page.getByText("5 sessions").last().waitFor();
	const planned = () =>
		page.evaluate(
			() =>
				(
					globalThis as never as {
						stores: typeof import("../src/stores").stores;
					}
				).stores.bookings.sessionRequest,
		);
	const [{ date, strt_tym }] = sent("sessionDetail");
	// The page before names the sessions as well.
	await expect.poll(planned).toMatchObject({ sessions: [{ date, strt_tym }] });
});

test("the later visits of a series are for whoever it was booked for; a day that is being asked for is waited for", async () => {
	changes(app.sandbox.world).ST02 = {
		multisession_flow: true,
		treatments: ["801"],
	};
	const { page, text, button, open } = await visitor("ar", PHONE);
	await open("علاج طبيعي");
	await times(page).first().click();
	await page.getByRole("radio", { name: /^5 / }).click();
	await button(text("book_now")).click();
	await button(/^تعديل.*الزيارة 1$/).click();
	const answer = app.hold("physiodate");
	await button(/^الثلاثاء/).click();
	expect(await button(text("continue")).isDisabled()).toBe(true);
	await button(/^اليوم/).click();
	answer();
	await times(page).first().click();
	await button(text("continue")).click();
	await page.getByRole("radio", { name: /^يوسف/ }).click();
	await button(text("continue")).click();
	await page.frameLocator("iframe").getByText("ادفع الآن").click();
	await button(text("home")).click();

	// The visits without a time stand on the last card.
	for (let card = 1; card < 7; card += 1) {
		await page.getByRole("slider", { name: `البطاقة ${card} من 7` }).waitFor();
		await page.mouse.move(195, 290);
		await page.mouse.down();
		await page.mouse.move(365, 292, { steps: 8 });
		await page.mouse.up();
	}
	await page.getByText(/زيارات دون موعد: 4/).waitFor();
	await button(text("schedule_now")).click();
	await times(page).first().click();
	await button(text("confirm")).click();
	await page.getByText("يوسف العتيبي").waitFor();
	const [first, next] = careOf(app.sandbox.world)
		.visits.filter(({ request }) => request?.sess_id || request?.sub_id)
		.map(({ rel_id, addr }) => ({ rel_id, addr }));
	expect(next).toEqual(first);
});

/** A notification of an order is tapped: what it opens begins a booking of its own. */
async function otherBooking(page: Page) {
	const below = app.screens().at(-1) ?? "";
	app.sandbox.push("opened", {
		data: { type: "in_app", order_id: "1", status: "CANCELLED" },
	});
	await app.arrivesAt("Cancelled");
	await page.waitForTimeout(700);
	await page.keyboard.press("Escape");
	await app.arrivesAt(below);
}

test("a series goes on as it was after another booking has come over each of its pages", async () => {
	const { page, text, button, open } = await visitor("en", PHONE);
	await open("Haemodialysis");
	await page.getByRole("radio").first().click();
	await otherBooking(page);
	await button(text("continue")).click();
	await times(page).first().waitFor();
	await otherBooking(page);
	await times(page).first().click();
	await page.getByRole("radio", { name: /^5 sessions/ }).click();
	await button(text("confirm_visit")).click();
	await page.getByRole("switch").waitFor();
	await otherBooking(page);
	await button(text("continue")).click();
	await page.getByRole("radio").first().click();
	await page.getByText("5 sessions").last().waitFor();
	await otherBooking(page);
	await button(text("continue")).click();
	await expect.poll(() => sent("nurseSubscrbSlot").length).toBe(1);
	expect(sent("nurseSubscrbSlot")[0]).toMatchObject({
		eid: expect.any(String),
		tasks: ["941"],
		sess_num: expect.anything(),
	});
});

test("so does the request for a caregiver", async () => {
	const { page, text, button, open } = await visitor("ar", PHONE);
	const earlier = caregiverRequests(app.sandbox.world).length;
	await open("مرافق صحي");
	await button(/^رعاية كبار السن/).click();
	await button(/^أسبوعان/).waitFor();
	await otherBooking(page);
	await button(/^أسبوعان/).click();
	await page.getByRole("radio").first().click();
	await otherBooking(page);
	await button(text("send_req")).click();
	await page.getByText(text("talvo_contact")).waitFor();
	expect(caregiverRequests(app.sandbox.world).slice(earlier)).toEqual([
		expect.objectContaining({ pkg_code: "CG-ELDER", pack_price: 2926 }),
	]);

	// Whoever gives up what came over it finds that it was sent, not a page to send it again.
	app.sandbox.push("opened", { data: { type: "kids", rel_id: "102" } });
	for (const key of ["book_now", "no", "i_undestand"])
		await button(text(key)).click();
	await app.arrivesAt("CaregiverConfirmation");
});

test("how many get a drip is kept on the way back, and a new list begins with none", async () => {
	changes(app.sandbox.world).ST032 = { enableNewDesign: false };
	const { page, text, button, open } = await visitor("en", PHONE);
	await open("Vitamin drips");
	for (const drip of [/^Energy drip/, /^Immunity drip/]) {
		await button(drip).click();
		await button(text("select")).click();
	}
	await page.waitForTimeout(700);
	await button(text("continue")).click();
	await times(page).first().waitFor();
	expect(sent("covidVaccineList").at(-1)).toMatchObject({
		tasks_obj: { 921: 1, 922: 1 },
		is_multi_patient: true,
	});
	const total = () =>
		page.evaluate(
			() =>
				(
					globalThis as never as {
						stores: typeof import("../src/stores").stores;
					}
				).stores.bookings.getTotalSelectedCount,
		);
	await button(text("back")).click();
	await button(/^Energy drip/).waitFor();
	expect(await total()).toBe(2);
	await button(text("back")).click();
	await open("Vitamin drips");
	await button(/^Energy drip/).waitFor();
	expect(await total()).toBe(0);
});
