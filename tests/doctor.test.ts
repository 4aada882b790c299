import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { freeSlots } from "../sandbox/care/slots.ts";
import { careOf } from "../sandbox/care/visits.ts";
import { readTexts } from "../sandbox/texts.ts";
import { type Visit, visitApp } from "./browser.ts";
import { back, chosen, day, ofDay, pick, times } from "./times.ts";

const app = visitApp();
const PHONE = "500000001";

const requests = (key: string) =>
	app.sandbox.controls.requests
		.filter((seen) => seen.key === key)
		.map(({ body }) => body);

const button = (page: Page, name: string | RegExp) =>
	page.getByRole("button", { name, exact: true });
const profile = (page: Page) => page.getByRole("dialog");

/** From the home to the doctors of a speciality. */
async function doctors(visit: Visit = {}, speciality = "Paediatrics") {
	const page = await app.open({ language: "en", ...visit });
	await button(page, "Video consultation").first().click();
	await button(page, new RegExp(`${speciality}$`)).click();
	await page.getByText("Profile").first().waitFor();
	return page;
}
/** Her place in the list depends on who is free first; the home below may name her, too. */
const openHuda = (page: Page) =>
	page
		.getByText("Dr. Huda Al-Zahrani", { exact: true })
		.last()
		.locator("..")
		.getByText("Profile")
		.click();
/** Whatever was opened above the list, its times are those of its own rows and day. */
async function bookFromList(page: Page) {
	await times(page).first().click();
	await expect.poll(async () => (await chosen(page)).day).toBeTruthy();
	const { id, day: date = "", provider } = await chosen(page);
	expect(id).toEqual(ofDay(date));
	expect(id).toMatch(`${provider}-`);
}
async function ready(page: Page) {
	await profile(page).getByRole("button", { name: "Close" }).waitFor();
	await profile(page)
		.getByRole("progressbar")
		.first()
		.waitFor({ state: "detached" });
}

test("a speciality is found by its name, and its doctors are asked for", async () => {
	// Where there are no clinics to choose from.
	await app.steer("product", { prd_id: "ST11", is_clinic: false });
	const page = await app.open({ language: "ar" });
	await button(page, "استشارة فيديو").first().click();
	const box = page.getByRole("textbox", { name: "ابحث عن تخصص" });
	await box.fill("طب الأط");
	await page.getByText("الطب العام").waitFor({ state: "detached" });
	await app.look(page, "specialities");
	await box.fill("xyz");
	await page.getByText("لا يوجد ما يُعرض هنا").waitFor();
	await box.fill("");
	await page.getByText("طب الأطفال").click();
	await page.getByText("الملف الشخصي").first().waitFor();
	expect(requests("doctorDetails").at(-1)).toMatchObject({ dept_id: "13" });
});

test("on a doctor's page a time of a later day is chosen once; the list has followed when the guest comes back", async () => {
	const page = await doctors();
	await openHuda(page);
	await ready(page);
	await profile(page)
		.getByRole("button", { name: day(2).name })
		.first()
		.click();
	await ready(page);
	await app.look(page, "doctor");
	await times(page).last().waitFor();
	const wanted = await profile(page).evaluate((sheet) => {
		const free = [
			...sheet.querySelectorAll<HTMLElement>("[role=button]"),
		].filter(
			(chip) =>
				/^\d\d:\d\d/.test(chip.textContent ?? "") &&
				chip.getAttribute("aria-disabled") !== "true",
		);
		free[1].click();
		free[2].click();
		return free[1].textContent;
	});
	await expect
		.poll(() => chosen(page))
		.toMatchObject({
			day: day(2).date,
			id: ofDay(day(2).date),
			provider: "2103",
			afterSignIn: "CommonPatientDetails",
		});
	const time = (await chosen(page)).id.slice(-4);
	expect(wanted).toContain(time.slice(-2));
	await page.getByRole("dialog").waitFor({ state: "detached" });

	await back(page);
	await expect
		.poll(() => requests("doctorDetails").at(-1))
		.toMatchObject({ date: day(2).date });
});

test("what patients say: on the doctor's page, and all of it", async () => {
	const page = await doctors();
	await openHuda(page);
	await ready(page);
	await page.getByRole("tab", { name: "Reviews" }).click();
	expect(await profile(page).getByText("Noura").count()).toBe(1);
	await app.look(page, "doctor-reviews");
	await button(page, "View all").click();
	await page.getByText("86 ratings and reviews").waitFor();
	await app.look(page, "reviews");
	expect(requests("getRatingDetails")).toEqual([{ uid: "2103", utid: "1" }]);
	await button(page, "Back").last().click();
	await page.getByText("86 ratings and reviews").waitFor({ state: "detached" });
	await openHuda(page);
	await ready(page);
});

test("ratings that do not come can be asked for again", async () => {
	const page = await doctors();
	app.sandbox.controls.next("getRatingDetails", { drop: true });
	await button(page, "4.6 of 5 stars").click();
	await button(page, "Try again").click();
	await page.getByText("86 ratings and reviews").waitFor();
});

test("the heart stays as the server has it", async () => {
	const page = await doctors({ phone: PHONE });
	const heart = (selected: boolean) =>
		page.locator(`[aria-label="Favourite"][aria-selected="${selected}"]`);
	await openHuda(page);
	await ready(page);
	await heart(false).click();
	await page.getByText("Added to your doctors.").waitFor();
	await button(page, "Close").click();
	await profile(page).waitFor({ state: "detached" });
	await openHuda(page);
	await ready(page);

	app.sandbox.controls.next("favDoc", { status: 1001, message: "Not now" });
	await heart(true).click();
	await page.getByText("Not now.").waitFor();
	await heart(true).waitFor();
});

test.each([
	[
		"refuses",
		{ status: 1001, message: "On leave until March" },
		/On leave until March/,
	],
	["knows no such doctor", { status: 1000, data: [] }, /No free times/],
	["is away", { drop: true }, /internet connection/],
])(
	"a server that %s closes the doctor's page, and the list still books its own day",
	async (_, answer, told) => {
		const page = await doctors({ phone: PHONE });
		app.sandbox.controls.next("getFollowSlots", answer);
		await openHuda(page);
		await profile(page).waitFor({ state: "detached" });
		await page.getByText(told).first().waitFor();
		await bookFromList(page);
	},
);

test("a doctor's page that does not come can be left", async () => {
	const page = await doctors({ phone: PHONE });
	const answer = app.hold("getFollowSlots");
	await openHuda(page);
	await button(page, "Close").click();
	await profile(page).waitFor({ state: "detached" });

	// Its answer comes late, and changes nothing.
	answer();
	await page.waitForTimeout(500);
	expect(await profile(page).count()).toBe(0);
	await bookFromList(page);
});

test("a clinic leads to its doctors, to its own page, or to a doctor right now", async () => {
	const page = await app.open({ language: "en", phone: PHONE });
	app.sandbox.controls.next("getEclinicList", { drop: true });
	await button(page, "Video consultation").first().click();
	await button(page, "Try again").click();
	await button(page, "Paediatrics").waitFor();
	await app.look(page, "clinics");

	const now = () =>
		page.evaluate(
			() =>
				(
					globalThis as never as {
						stores: typeof import("../src/stores").stores;
					}
				).stores.bookings.instuntconsultation_prd_id,
		);
	await button(page, /^See a doctor now/).click();
	await expect.poll(now).toBe("ST11");
	await page.evaluate(() =>
		(globalThis as never as { navigate(name: string): void }).navigate(
			"SelectClinic",
		),
	);

	await button(page, "Paediatrics").click();
	await page.getByText("Profile").first().waitFor();
	expect(await now()).toBeNull();
	expect(requests("doctorDetails").at(-1)).toMatchObject({ cli_id: "13" });
	await page.keyboard.press("Escape");

	await button(page, "Diabetes and hormones").click();
	await expect
		.poll(
			() =>
				app.sandbox.controls.requests.find(({ key }) => key === "page:booking")
					?.path,
		)
		.toMatch(/clinic=20&lang=en&prd_id=ST11&booking_steps=4&token=/);
});

test("a doctor who is searched for comes at the tapped time, whatever was looked at in the clinics before", async () => {
	const page = await app.open({ language: "en", phone: PHONE });
	await button(page, "Video consultation").first().click();
	await button(page, "Paediatrics").click();
	await times(page).first().waitFor();
	await page.keyboard.press("Escape");
	await app.arrivesAt("SelectClinic");
	await button(page, /^See a doctor now/).click();
	await app.arrivesAt("CommonPatientDetails");
	await page.keyboard.press("Escape");
	await app.arrivesAt("SelectClinic");

	const find = async (typed: string, hit: string | RegExp) => {
		await button(page, "Search").click();
		await page.getByRole("textbox").last().fill(typed);
		await button(page, hit).last().click();
		await times(page).first().waitFor();
	};
	await find("Derm", "Dermatology");
	await page.getByRole("heading", { name: "Dermatology" }).waitFor();
	await page.keyboard.press("Escape");
	await app.arrivesAt("PredictiveSearch");
	await page.keyboard.press("Escape");
	await app.arrivesAt("SelectClinic");

	await find("Layla", /Layla/);
	await times(page).first().click();
	await page.getByRole("radio", { name: "Layan" }).click();
	await button(page, "Continue").last().click();
	await app.arrivesAt("Payment");
	const [booked] = app.sent("videoprebook");
	expect(booked).toMatchObject({ emp_id: "2101" });
	expect(booked).not.toHaveProperty("cli_id");
});

test("a time from a clinic's own page gives way to one that is tapped in another clinic's list", async () => {
	const page = await app.open({ language: "en", phone: PHONE });
	await button(page, "Video consultation").first().click();
	await button(page, "Diabetes and hormones").click();
	const care = careOf(app.sandbox.world);
	const [layla] = care.providers;
	const date = day(1).date;
	const [handed] = freeSlots(care.slots(layla, date));
	const say = (type: string, payload: object) =>
		page
			.frameLocator("iframe")
			.getByRole("heading")
			.evaluate(
				(_, message) => parent.postMessage(message, "*"),
				JSON.stringify({ type, payload }),
			);
	await say("patientSelection", {
		...handed,
		emp_id: layla.id,
		date,
		steps_count: 4,
	});
	await app.arrivesAt("CommonPatientDetails");
	await page.keyboard.press("Escape");
	await app.arrivesAt("WebPage");
	await say("home", {});
	await app.arrivesAt("SelectClinic");

	// Whoever is free comes right now, not at that time.
	await button(page, /^See a doctor now/).click();
	await app.arrivesAt("CommonPatientDetails");
	expect(await page.getByText(/\d\d:\d\d [AP]M/).count()).toBe(0);
	await page.getByRole("radio", { name: "Huda" }).click();
	await page.getByText("Your insurance covers this").waitFor();
	await button(page, "Close").last().click();
	await page.keyboard.press("Escape");
	await app.arrivesAt("SelectClinic");

	await button(page, "Paediatrics").click();
	await times(page).first().click();
	const { id, provider } = await chosen(page);
	await page.getByRole("radio", { name: "Layan" }).click();
	await button(page, "Continue").last().click();
	await app.arrivesAt("Payment");
	expect(care.visits.filter(({ heldUntil }) => heldUntil)).toMatchObject([
		{ slt_id: id, provider: { id: provider, dept: "13" } },
	]);
});

test("other doctors than the one of the visit are booked at their price; on another day the follow-up goes on", async () => {
	const text = (key: string) => readTexts()[key].en;
	const page = await app.open({ language: "en", phone: PHONE });
	await page.getByRole("tab").first().waitFor();
	const care = careOf(app.sandbox.world);
	const maha = () => care.visits.find(({ provider }) => provider.id === "2109");
	await expect.poll(maha).toBeTruthy();
	const past = maha();
	app.sandbox.push("opened", {
		data: { type: "in_app", apnt_id: past?.apnt_id ?? "", status: "4" },
	});
	await app.arrivesAt("CompletedScreen");
	await button(page, text("close")).last().click();
	app.sandbox.controls.next("getFollowSlots", {
		raw: JSON.stringify({
			status: 1000,
			data: [],
			doctor_obj: {
				name: "Dr. Maha",
				dept_id: "13",
				btn_title: "Find other doctors",
			},
		}),
	});
	await button(page, "Free follow-up").last().click();
	await button(page, "Find other doctors").click();
	await times(page).first().click();
	const free = page.getByText("Free", { exact: true });
	await page.getByRole("radio", { name: "Layan" }).click();
	expect(await free.count()).toBe(0);
	await button(page, "Continue").last().click();
	await app.arrivesAt("Payment");
	expect(requests("followUp")).toEqual([]);
	expect(care.visits.at(-1)).toMatchObject({
		rel_id: "102",
		price: care.visits.at(-1)?.provider.fee,
		provider: { dept: "13" },
	});

	await page
		.frameLocator("iframe")
		.last()
		.getByRole("button", { name: "another time" })
		.click();
	await times(page).first().waitFor();
	// What narrows the others says nothing of the doctor who was asked for first.
	await button(page, text("Filter_by")).last().click();
	await page.getByRole("radio", { name: text("male"), exact: true }).click();
	await button(page, text("apply")).click();
	await times(page).first().waitFor();
	await pick(page, 1);
	await expect
		.poll(() => requests("getFollowSlots").at(-1))
		.toMatchObject({ date: day(1).date, parent_apnt_id: past?.apnt_id });
	await times(page).first().click();
	await page.getByRole("radio", { name: "Sara" }).click();
	await free.waitFor();
	await button(page, "Continue").last().click();
	await page.getByText("Your appointment is booked").waitFor();
	expect(requests("followUp")).toMatchObject([
		{ parent_apnt_id: past?.apnt_id },
	]);
});
