import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { signIn, type Visit, visitApp, wordsOf } from "./browser.ts";
import { times } from "./times.ts";

const app = visitApp();
const PHONE = "500000001";

const { sent } = app;

async function visitor({ language = "en", phone }: Visit = {}) {
	const page = await app.open({ language, phone, located: true });
	const { text, button } = wordsOf(page, language);
	return {
		page,
		text,
		button,
		box: (name: string) => page.getByRole("checkbox", { name, exact: true }),
		/** Back, as the phone's own button does it. */
		async back() {
			await times(page).first().waitFor();
			await page.keyboard.press("Escape");
			await times(page).first().waitFor({ state: "detached" });
		},
	};
}
type Visitor = Awaited<ReturnType<typeof visitor>>;

async function enter({ page, text }: Visitor) {
	await signIn(page);
	await page.getByText(text("welcome_msg")).waitFor();
	await page.getByRole("dialog").getByRole("button").click();
}

/** From the free times to the confirmation; every page on the way names what was chosen. */
async function book(visit: Visitor, chosen: string, guest = false) {
	const { page, text, button } = visit;
	await times(page).nth(1).click();
	if (guest) await enter(visit);
	await page.getByRole("radio").first().click();
	await page.getByText(chosen, { exact: true }).last().waitFor();
	await button(text("continue")).click();
	await page.frameLocator("iframe").last().getByRole("button").first().click();
	await app.arrivesAt("NewConfirmation");
	await page.getByText(chosen, { exact: true }).last().waitFor();
	const { visits } = careOf(app.sandbox.world);
	return visits.at(-1)?.items.map(([name]) => name);
}

const logged = (event: string) =>
	(app.sandbox.controls.recorded.analytics as { name: string }[]).filter(
		({ name }) => name === event,
	);

test("a nurse: the tasks are chosen, then the place, and a guest books them", async () => {
	const visit = await visitor({ language: "ar" });
	const { page, text, button, box } = visit;
	await button("تمريض").waitFor();
	await page.evaluate(() => {
		const { stores } = globalThis as never as {
			stores: typeof import("../src/stores").stores;
		};
		stores.authentication.masterData.serviceMapSelection = true;
	});
	app.sandbox.controls.next("getNurseTaskList", { drop: true });
	await button("تمريض").click();
	await button(/^تمريض الحقن/).click();
	await button(text("retry")).click();

	// Ticked in another order than listed, and one of them hidden by the search.
	await box("العناية بالجروح").click();
	await box("حقنة").click();
	await box("قسطرة بولية").click();
	await box("قسطرة بولية").click();
	await app.look(page, "choices-nurse");
	await page.getByText(text("search"), { exact: true }).last().click();
	const search = page.getByRole("textbox", { name: "ابحث عن خدمة" });
	await search.fill("أسنان");
	await page.getByText(text("no_result")).waitFor();
	await search.fill("حقن");
	expect(await box("العناية بالجروح").count()).toBe(0);

	await button(text("continue")).click();
	const confirm = button(text("location_confirm"));
	await confirm.waitFor();
	await page.keyboard.press("Escape");
	await confirm.waitFor({ state: "detached" });
	await page.waitForTimeout(2000);
	await button(text("continue")).dblclick();
	await confirm.click();
	await visit.back();
	expect(await box("العناية بالجروح").isChecked()).toBe(true);
	await button(text("continue")).click();
	await confirm.click();

	expect(await book(visit, "حقنة، العناية بالجروح", true)).toEqual([
		"Injection",
		"Wound care",
	]);
	expect(sent("nurseResults").at(-1)).toMatchObject({ tasks: ["901", "902"] });
	expect(logged("event_nurse_task")).toHaveLength(2);
});

test("a physiotherapist: what was ticked is booked, also after another thought", async () => {
	const visit = await visitor({ phone: PHONE });
	const { text, button, box } = visit;
	app.sandbox.controls.next("getTaskList", { status: 1001, message: "Closed" });
	await button("Physiotherapy").click();
	await button(text("location_confirm")).click();
	await visit.page.getByText("Closed").waitFor();
	const go = button(text("search_physio"));
	expect(await go.isDisabled()).toBe(true);
	await button(text("retry")).click();
	await box("After a stroke").click();
	await box("Back and neck pain").click();
	await app.look(visit.page, "choices-physio");
	await go.dblclick();
	await visit.back();
	await box("After a stroke").click();
	await box("Sports injuries").click();
	await go.click();

	expect(await book(visit, "Back and neck pain, Sports injuries")).toEqual([
		"Back and neck pain",
		"Sports injuries",
	]);
	expect(sent("physioResults").map(({ treatments }) => treatments)).toEqual([
		["801", "804"],
		["801", "802"],
	]);
});

test("whoever is on the way comes to the place that was chosen last, also when a notification came while its address was looked up", async () => {
	const visit = await visitor({ phone: PHONE });
	const { page, text, button, box } = visit;
	await button("Physiotherapy").click();
	const confirm = button(text("location_confirm"));
	await confirm.click();
	await box("After a stroke").click();
	await button(text("search_physio")).click();
	await times(page).first().waitFor();
	await page.getByText(text("selected_location")).last().click();
	await confirm.waitFor();
	await page.waitForTimeout(1000);
	app.sandbox.controls.next("geo", { delay: 3000 });
	await page.mouse.move(200, 330);
	await page.mouse.down();
	await page.mouse.move(90, 450, { steps: 5 });
	await page.mouse.up();
	await page.waitForTimeout(400);
	await confirm.click();
	const [{ apnt_id }] = careOf(app.sandbox.world).visits;
	app.sandbox.push("opened", {
		data: { type: "in_app", apnt_id, status: "3" },
	});
	await app.arrivesAt("UpcomingScreen");
	await page.waitForTimeout(3500);
	await page.keyboard.press("Escape");
	await confirm.waitFor({ state: "detached" });
	await times(page).first().waitFor();
	const [before, after] = sent("physioResults");
	expect(after.lat).not.toBe(before.lat);
});

test("lab tests: a package first, then single tests in its place", async () => {
	await app.steer("product", {
		prd_id: "ST04",
		enableMultiPatient: false,
		enableNewDesign: false,
	});
	const visit = await visitor({ phone: PHONE });
	const { page, text, button, box } = visit;
	await button("Lab tests").click();
	await button(text("location_confirm")).click();
	await button("Full check-up").waitFor();
	await page.getByRole("radio", { name: "Family" }).click();
	await app.look(page, "choices-packages");
	expect(await button("Full check-up").count()).toBe(0);
	await button("Growing children").click();
	await button(text("selectPackage")).dblclick();
	await page.getByText(text("viewpackdetails")).first().click();
	await page.getByRole("dialog").getByText("Growing children").waitFor();
	await app.look(page, "choices-package-price");
	await page.keyboard.press("Escape");
	await page.getByRole("dialog").waitFor({ state: "detached" });
	await visit.back();
	expect(sent("labResults")).toMatchObject([
		{ tests: ["757"], ispackage: true },
	]);
	expect(await button("Full check-up").count()).toBe(0);

	const tests = page.getByRole("tab", { name: text("tests") });
	const go = button(text("continue"));
	await tests.click();
	await box("Hormones").click();
	// The tab starts anew, also when it is the one that shows.
	await tests.click();
	expect(await go.isDisabled()).toBe(true);
	expect(await box("Thyroid").isChecked()).toBe(false);

	await box("Thyroid").click();
	const search = page.getByRole("textbox", { name: text("search_test") });
	await search.fill("amin");
	await page.getByText(text("no_result")).waitFor();
	await search.fill("vit");
	await box("Vitamins and minerals").click();
	await box("Calcium").click();
	await box("Magnesium").click();
	await app.look(page, "choices-tests");
	await go.dblclick();

	const chosen = ["Vitamin D", "Vitamin B12", "Thyroid"];
	expect(await book(visit, chosen.join(", "))).toEqual(
		expect.arrayContaining(chosen),
	);
	expect(sent("prebookAppointment")).toMatchObject([
		{
			has_packages: false,
			tests: [
				{ CATEGORY: "72", TESTS: ["702", "709"] },
				{ CATEGORY: "73", TESTS: ["703"] },
			],
		},
	]);
});

test("a drip for two and one for one: providers are asked for just that, and whoever comes back chooses anew", async () => {
	const visit = await visitor({ phone: PHONE });
	const { page, text, button, back } = visit;
	await button("Vitamin drips").click();
	await button(text("location_confirm")).click();
	const choose = page.getByRole("button", {
		name: new RegExp(`^${text("select")} `),
	});
	await choose.first().waitFor();
	expect(await button(text("continue")).isDisabled()).toBe(true);
	await choose.first().click();
	// "+" appears under the second tap.
	await choose.first().dblclick();
	await page.waitForTimeout(400);
	await page.getByRole("button", { name: /^\+/ }).first().click();
	await button(text("continue")).click();
	await times(page).first().waitFor();
	expect(sent("covidVaccineList").at(-1)).toMatchObject({
		tasks_obj: { 921: 2, 922: 1 },
	});
	await back();
	await expect.poll(() => choose.count()).toBe(2);
	expect(await button(text("continue")).isDisabled()).toBe(true);
});
