import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { signIn, visitApp, wordsOf } from "./browser.ts";
import { chosen, day, ofDay, pick, times } from "./times.ts";

const app = visitApp();
type InPage = {
	stores: typeof import("../src/stores").stores;
	navigate: (name: string, params?: object) => void;
};

const { sent } = app;

async function visitor(language: "ar" | "en") {
	const page = await app.open({ language, phone: "500000001", located: true });
	const { text, button } = wordsOf(page, language);
	return {
		page,
		text,
		button,
		/** What the bar below says is chosen. */
		total: (count: number) =>
			button(
				new RegExp(
					`^${count} ?${text(count < 2 ? "selected_item" : "selected_items")}`,
				),
			),
	};
}

async function openLab({
	page,
	button,
	text,
}: Awaited<ReturnType<typeof visitor>>) {
	await button(/^(تحاليل مخبرية|Lab tests)$/).click();
	await button(text("location_confirm")).click();
	await page.getByText(text("test_for_key")).waitFor();
}

/** One package, on the lab home in English. */
async function choosePackage({
	button,
	text,
	total,
}: Awaited<ReturnType<typeof visitor>>) {
	await button("Diabetes check").click();
	await button(text("select")).click();
	await total(1).waitFor();
}

const settled = (page: Page) => page.waitForTimeout(700);

test("a package for two and a test for one: one number on every page, in the search and in the booking", async () => {
	// Who pays VAT sees it in every sum.
	app.sandbox.world.accounts[0].personal.natio = "EG";
	const visit = await visitor("ar");
	const { page, button, text, total } = visit;
	const go = button(text("continue"));
	await openLab(visit);
	expect(await go.isDisabled()).toBe(true);
	await app.look(page, "lab-home");
	await button("الفحص الشامل").click();
	await settled(page);
	await page.getByRole("button", { name: /^\+/ }).click();
	await button(text("select")).click();
	await total(2).waitFor();

	await page.getByText(text("view_all_tests")).click();
	await page.getByText(text("search"), { exact: true }).last().click();
	await page.getByRole("textbox").last().fill("فيتامين د");
	await button(text("select")).click();
	await settled(page);
	await button(text("select")).click();
	await total(3).click();
	await app.look(page, "lab-review");
	await page.getByRole("button", { name: /^-/ }).last().click();
	await button(text("no")).click();
	await settled(page);
	await go.click();

	// As the lab prices it: the sum is the one on its card.
	const price = 2 * 299 + 95;
	const onCard = await page
		.getByText(/^\d{3,4}\.\d+$/)
		.first()
		.innerText();
	expect(Number(onCard)).toBeGreaterThan(price * 1.15);
	await page
		.getByRole("button", { name: text("view_selected_details") })
		.first()
		.click();
	await settled(page);
	await app.look(page, "lab-selected-details");
	await page.getByText(Number(onCard).toFixed(2)).last().waitFor();
	await page.keyboard.press("Escape");
	expect(sent("multiLabResults")).toMatchObject([
		{ packages_obj: { 751: 2 }, tests_obj: { 702: 1 }, prd_id: "ST04" },
	]);

	// Two steps back nothing is lost.
	await settled(page);
	await page.keyboard.press("Escape");
	await settled(page);
	await page.keyboard.press("Escape");
	await total(3).waitFor();
	await go.click();

	await times(page).first().click();
	const chip = (name: string, item: number) =>
		page.getByRole("checkbox", { name }).nth(item);
	await chip("سارة", 0).click();
	await chip("سارة", 1).click();
	await chip("ليان", 1).click();
	await go.click();
	await expect.poll(() => sent("multiPatientPreBook").length).toBe(1);
	const booked = sent("multiPatientPreBook")[0].multi_pkg_tst as {
		rel_id: string;
	}[];
	expect(
		booked.sort((one, other) => Number(one.rel_id) - Number(other.rel_id)),
	).toMatchObject([
		{ rel_id: "0", tests: ["702"], packages: ["751"] },
		{ rel_id: "102", packages: ["751"] },
	]);
	expect(careOf(app.sandbox.world).visits.at(-1)?.provider.kind).toBe("lab");
	await page.frameLocator("iframe").last().getByRole("button").first().click();
	await app.arrivesAt("NewConfirmation");
	await settled(page);
	await page.getByText("سارة الحربي، ليان العتيبي").waitFor();
	await app.look(page, "lab-confirmation");
});

test("fewer people at the last step, then the time is taken: the labs are asked for the new number", async () => {
	const visit = await visitor("en");
	const { page, button, text, total } = visit;
	await openLab(visit);
	await button("Full check-up").click();
	await settled(page);
	await page.getByRole("button", { name: /^\+/ }).click();
	await button(text("select")).click();
	await total(2).waitFor();
	await button(text("continue")).click();
	await times(page).first().click();
	await page.getByText(text("choose_patient")).waitFor();
	await page.getByRole("button", { name: /^-/ }).click();
	await page.getByRole("checkbox", { name: "Layan" }).click();
	app.sandbox.controls.next("multiPatientPreBook", { status: 1003 });
	await button(text("continue")).click();
	await expect
		.poll(() => sent("multiLabResults").map((body) => body.packages_obj))
		.toEqual([{ 751: 2 }, { 751: 1 }]);
	// Whoever it is for need not be chosen again with the new time.
	await times(page).first().click();
	await page.getByRole("checkbox", { name: "Layan", checked: true }).waitFor();
	await settled(page);
	await page.keyboard.press("Escape");
	await times(page).first().waitFor();
	await settled(page);
	await page.keyboard.press("Escape");
	await total(1).waitFor();
});

test("a session that has ended when a lab's time is chosen takes nothing of the choice", async () => {
	const visit = await visitor("en");
	const { page, button, text } = visit;
	await openLab(visit);
	await choosePackage(visit);
	await button(text("continue")).click();
	await times(page).first().waitFor();
	await settled(page);
	app.sandbox.world.sessions.clear();
	await times(page).first().click();
	await button("Login").click();
	await signIn(page);

	await app.arrivesAt("CommonPatientDetails");
	await page.getByRole("checkbox", { name: "Layan" }).click();
	await button(text("continue")).click();
	await expect
		.poll(() => sent("multiPatientPreBook"))
		.toMatchObject([{ multi_pkg_tst: [{ rel_id: "102" }] }]);
});

test("a word that finds a thousand tests draws those on view", async () => {
	const visit = await visitor("en");
	const { page, button, text } = visit;
	await openLab(visit);
	await button(text("srch_pkg_tst")).click();
	app.sandbox.controls.next("labTechPackagesAndSearchFilter", {
		status: 1000,
		data: {
			testList: Array.from({ length: 1000 }, (_, index) => ({
				tst_id: String(index),
				tst_nm: `Panel ${index}`,
			})),
		},
	});
	await page.getByRole("textbox").fill("panel");
	await button(text("more_tests")).click();
	await button("Panel 5").waitFor();
	expect(await page.getByText(/^Panel/).count()).toBeLessThan(100);
});

test("advice from a doctor in between changes nothing about the lab work", async () => {
	const visit = await visitor("en");
	const { page, button, text, total } = visit;
	await openLab(visit);
	await choosePackage(visit);
	await page.getByText(text("need_guidance")).click();
	await button(text("book_consultation")).click();
	// As far as a time, which is given up again.
	await button("Paediatrics").click();
	await times(page).first().click();
	await button("Continue without insurance").click();
	await app.arrivesAt("CommonPatientDetails");
	for (const below of ["SearchResults", "SelectClinic", "LabTest"]) {
		await settled(page);
		await page.keyboard.press("Escape");
		await app.arrivesAt(below);
	}
	await total(1).waitFor();
	await page.getByText(text("view_all_packages")).click();
	await total(1).waitFor();
	await button(text("continue")).click();
	await times(page).first().waitFor();
	expect(sent("multiPatienList")).toMatchObject([{ prd_id: "ST04" }]);
	expect(sent("multiLabResults")).toMatchObject([
		{ prd_id: "ST04", packages_obj: { 753: 1 } },
	]);
});

test("a refusal that comes late takes nothing from a choice that has gone on without it", async () => {
	const visit = await visitor("en");
	const { page, button, text } = visit;
	await openLab(visit);
	await choosePackage(visit);
	const refusal = { status: 1001, message: "Not now" };
	let refuse = app.hold("multiPatienList", refusal);
	await page.getByText(text("view_all_packages")).click();
	await button(text("continue")).click();
	await times(page).first().waitFor();
	refuse();
	await settled(page);
	await pick(page, 1);
	await expect
		.poll(() => sent("multiLabResults").map((body) => body.packages_obj))
		.toEqual([{ 753: 1 }, { 753: 1 }]);

	// The place was changed once more before the first answer.
	await page.reload();
	await button("COVID test").click();
	await button(text("location_confirm")).click();
	await button("PCR at home").waitFor();
	refuse = app.hold("multiPatienList", refusal);
	for (let change = 0; change < 2; change += 1) {
		await page.getByText(text("selected_location")).click();
		await button(text("location_confirm")).click();
		await settled(page);
	}
	await button("PCR at home").click();
	await button(text("select")).click();
	refuse();
	await settled(page);
	await button(text("continue")).click();
	await expect
		.poll(() => sent("multiLabResults").at(-1)?.packages_obj)
		.toEqual({ 771: 1 });
});

test("the search asks once for what was typed, never shows an answer to another text, and can be tried again", async () => {
	const visit = await visitor("en");
	const { page, button, text } = visit;
	await openLab(visit);
	const asked = () =>
		sent("labTechPackagesAndSearchFilter").map(({ searchby }) => searchby);
	await button(text("srch_pkg_tst")).click();
	const field = page.getByRole("textbox");
	await field.pressSequentially("vit");
	await button("Energy and vitamins").waitFor();
	expect(asked()).toEqual(["", "vit"]);
	await app.look(page, "lab-search");

	// Cleared while the answer is on its way.
	app.sandbox.controls.next("labTechPackagesAndSearchFilter", { delay: 1500 });
	await field.fill("iron");
	await expect.poll(() => asked().length).toBe(3);
	await field.fill("");
	await page.waitForTimeout(2000);
	expect(await button(/Iron/).count()).toBe(0);

	await field.fill("xyz");
	await page.getByText(text("no_result")).waitFor();
	app.sandbox.controls.next("labTechPackagesAndSearchFilter", { drop: true });
	await field.fill("thyroid");
	await button(text("retry")).click();
	await button(/^Thyroid/).click();
	await page.getByText("TSH and free T4.").waitFor();
});

test("what is added to a visit is for that visit alone, and comes from its lab", async () => {
	const visit = await visitor("en");
	const { page, button, text, total } = visit;
	await openLab(visit);
	await choosePackage(visit);
	// As the card of a visit does it, over the page that is still open.
	await page.evaluate(() => {
		const { stores, navigate } = globalThis as never as InPage;
		const { bookings } = stores;
		bookings.resetBookingContext();
		bookings.previousAppointentId = "7";
		bookings.productId = "ST04";
		bookings.serviceUsed = { booking_steps: 3 };
		bookings.setSelectedLabtechPatientList([
			{ rel_id: "0", packagesIds: ["751"], testsIds: [] } as never,
		]);
		bookings.refreshPage = true;
		navigate("LabTest", { isFromAppointment: true, eid: "321" });
	});
	await page.getByText("Miqyas Laboratories").waitFor();
	await total(0).waitFor();
	expect(await page.getByText(text("selected_location")).count()).toBe(0);
	await button("Full check-up").click();
	await button(text("select")).click();
	await button(text("continue")).click();
	await page.getByRole("checkbox", { name: "Sara" }).click();
	await page.getByText(text("already_selected_err_pkg")).waitFor();
	await page.getByRole("checkbox", { name: "Layan" }).click();
	// The list names neither VAT nor every price.
	await page.getByText(text("price_before_paying")).waitFor();
	app.sandbox.controls.next("addMoreTestsPackage", {
		times: 2,
		status: 1000,
		data: {
			ref_id: "7",
			paymentLink: `${app.sandbox.url}/pages/payment?ref=7&amount=299.00`,
		},
	});
	await button(text("continue")).click();
	await expect
		.poll(() => sent("addMoreTestsPackage"))
		.toMatchObject([{ multi_pkg_tst: [{ rel_id: "102", packages: ["751"] }] }]);

	// It comes when the visit does: there is no other time to choose.
	await page.frameLocator("iframe").last().getByText("another time").click();
	await page.getByRole("checkbox", { name: "Layan", checked: true }).waitFor();

	// Whoever pays for nothing more keeps the visit itself.
	await page.waitForTimeout(2000);
	await button(text("continue")).click();
	await page.frameLocator("iframe").last().locator("#pay").waitFor();
	await button(text("back")).click();
	await button("Leave").click();
	await page.locator("iframe").waitFor({ state: "detached" });
	expect(sent("unblockPrebookSlot")).toEqual([]);
});

test("where no lab comes the place can be changed, and what was chosen there is gone", async () => {
	const visit = await visitor("en");
	const { page, button, text, total } = visit;
	await openLab(visit);
	await choosePackage(visit);
	const far = "No lab comes to this place yet";
	app.sandbox.controls.next("labTechPackagesAndSearchFilter", {
		status: 1001,
		message: far,
	});
	const place = page.getByText(text("selected_location"));
	await place.click();
	await button(text("location_confirm")).click();
	await page.getByText(far).waitFor();
	await total(0).waitFor();
	await app.look(page, "lab-out-of-reach");
	await button(text("select_location")).click();
	await button(text("location_confirm")).click();
	await button("Diabetes check").waitFor();
});

test("the older design: a chip, the tabs and the cart share one choice, and a new place begins anew", async () => {
	await app.steer("product", { prd_id: "ST04", enableNewDesign: false });
	const visit = await visitor("ar");
	const { page, button, text, total } = visit;
	await button("تحاليل مخبرية").click();
	await button(text("location_confirm")).click();
	await page.getByRole("radio", { name: "أمراض مزمنة" }).click();
	await button("متابعة السكري").click();
	await button(text("select")).click();
	await page.getByRole("tab", { name: text("individual_tests") }).click();
	await button(text("select")).waitFor();
	await page
		.getByRole("button", { name: text("select") })
		.first()
		.click();
	await app.look(page, "lab-older");
	await total(2).click();
	await settled(page);
	await page.getByRole("button", { name: /^-/ }).first().click();
	await button(text("yes")).click();
	await settled(page);
	await button(text("addmore")).click();
	await total(1).waitFor();

	await page.getByText(text("selected_location")).click();
	await button(text("location_confirm")).click();
	await total(0).waitFor();
	expect(await button(text("continue")).isDisabled()).toBe(true);
});

test("a voucher's check: the times of the day tapped last, and a time that was taken leads back to fresh ones", async () => {
	const visit = await visitor("en");
	const { page, button, text } = visit;
	await button("Lab tests").waitFor();
	await page.evaluate(() => {
		const { stores, navigate } = globalThis as never as InPage;
		const { bookings } = stores;
		bookings.resetBookingContext();
		bookings.preEmpUserDetail = { code: "TLV-2026" };
		bookings.productId = "ST042";
		bookings.serviceUsed = { booking_steps: 4 };
		bookings.setStepIndex(1);
		bookings.setServiceInfo({ service: 9, serviceId: "ST0", empTypeId: "4" });
		navigate("SelectLab");
	});
	const links = page.getByRole("button", { name: text("view_incldetails") });
	await links.first().click();
	await page.getByText("Iron stores").waitFor();
	await page.keyboard.press("Escape");
	await settled(page);

	app.sandbox.controls.next("preEmpSlots", { delay: 1500 });
	await pick(page, 1);
	await pick(page, 2);
	await times(page).first().waitFor();
	await page.waitForTimeout(1600);
	await page.getByText(text("search"), { exact: true }).last().click();
	await page.getByRole("textbox").last().fill("miqyas");
	await expect.poll(() => links.count()).toBe(1);
	await times(page).first().click();
	expect(await chosen(page)).toMatchObject({
		day: day(2).date,
		id: ofDay(day(2).date),
	});

	const before = sent("preEmpSlots").length;
	await page.evaluate(() => {
		const { bookings } = (globalThis as never as InPage).stores;
		bookings.refreshPage = true;
		bookings.paymentFailed = true;
	});
	await settled(page);
	await page.keyboard.press("Escape");
	await expect.poll(() => sent("preEmpSlots").length).toBe(before + 1);
	expect(sent("preEmpSlots").at(-1)).toMatchObject({ date: day(2).date });
});
