import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { readTexts } from "../sandbox/texts.ts";
import { visitApp } from "./browser.ts";

const app = visitApp();
const table = readTexts();

const { sent } = app;
const refuse = (key: string) =>
	app.sandbox.controls.next(key, { status: 1001, message: "Not now" });

async function visitor(language: "ar" | "en") {
	const page = await app.open({ language, phone: "500000001" });
	await page.getByRole("tab").first().waitFor();
	const text = (key: string) => table[key][language];
	return {
		page,
		text,
		button: (key: string) =>
			page.getByRole("button", { name: text(key), exact: true }).last(),
	};
}

async function enrol(page: Page, language: "ar" | "en") {
	await page.evaluate(() =>
		(globalThis as never as { navigate(route: string): void }).navigate(
			"ChronicQuessionarieScreen",
		),
	);
	const answers = {
		ar: ["نعم", "السكري", "النوع الثاني"],
		en: ["Yes, I do", "Diabetes", "Type 2"],
	}[language];
	for (const name of answers) await page.getByRole("radio", { name }).click();
}

test("the last answer can be given again after a refusal; the way back leads past the questions", async () => {
	const { page, text } = await visitor("en");
	refuse("disableChronicQuestions");
	await enrol(page, "en");
	await page.getByText("Not now").waitFor();
	await page.getByRole("radio", { name: "Type 2" }).click();
	await page.getByText("Dr. Dana Al-Tamimi").last().waitFor();
	expect(sent("disableChronicQuestions")).toHaveLength(2);
	await app.look(page, "chronic-care");
	await page
		.getByRole("button", { name: text("back") })
		.last()
		.click();
	await app.arrivesAt("Dashboard");
});

test("another doctor is looked for among all but the old one, with the reason that was written", async () => {
	const { page, text, button } = await visitor("en");
	await enrol(page, "en");
	await button("change_doc").click();
	await page.getByRole("menuitem").click();
	await page.getByRole("checkbox", { name: "Something else" }).click();
	await page.getByLabel(text("reason_here")).fill("We are moving");
	refuse("changeDoctor");
	await button("Next").click();
	await page.getByText("Not now").waitFor();
	await page.waitForTimeout(600);
	await button("Next").click();
	await page.getByText("Profile").last().waitFor();
	expect(sent("changeDoctor").at(-1)).toEqual({
		emp_id: "2113",
		reason: ["RES0"],
		comment: "We are moving",
	});
	expect(sent("doctorDetails").at(-1)).toMatchObject({
		cli_ids: ["11", "12", "17", "20"],
		emp_id: "2113",
	});
	await page.getByText("Profile").last().click();
	// Whoever was chosen must not look like the old one, even when the page cannot be loaded anew.
	refuse("getChronicClinics");
	await page.getByText(text("assign_as_doc")).click();
	await app.arrivesAt("ChronicAppointments");
	await button("retry").waitFor();
	await page
		.getByText("Dr. Dana Al-Tamimi")
		.last()
		.waitFor({ state: "hidden" });
	await button("retry").click();
	await button("change_doc").waitFor();
	expect(await page.getByText("Dr. Dana Al-Tamimi").count()).toBe(0);
});

test("nothing of someone's condition stays on the screen once their session has ended", async () => {
	const { page, button } = await visitor("en");
	await enrol(page, "en");
	const doctor = page.getByText("Dr. Dana Al-Tamimi").last();
	await doctor.waitFor();
	app.sandbox.world.sessions.clear();
	await button("change_doc").click();
	await page.getByRole("menuitem").click();
	await app.arrivesAt("ChangeDoctorScreen");
	await page.waitForTimeout(700);
	await page.keyboard.press("Escape");
	await page.getByText("Session Expired", { exact: true }).waitFor();
	await doctor.waitFor({ state: "detached" });
});

test("a medicine that only tells when it is taken has no reminder yet, and gets one", async () => {
	const { page, text, button } = await visitor("en");
	const medicine = { name: "Metformin", med_id: "7", type: 1, times: 1 };
	const sub_details = [{ title: "Taken", value: "Twice a day" }];
	app.sandbox.controls.next("getChronicClinics", {
		status: 1000,
		data: { my_medication_refills: [{ ...medicine, sub_details }] },
		times: 0,
	});
	await enrol(page, "en");
	await page.getByRole("button", { name: medicine.name }).click();
	await page.getByRole("menuitem", { name: text("set_reminder_time") }).click();
	await button("set").click();
	await button("set").click();
	await button("done").click();
	await expect
		.poll(() => sent("PrescribedSetReminder"))
		.toMatchObject([{ med_id: "7" }]);
});

test("Arabic digits set a refill reminder of one medicine; a refusal leaves it on", async () => {
	const { page, text, button } = await visitor("ar");
	await enrol(page, "ar");
	await page.getByRole("button", { name: "ميتفورمين" }).click();
	await page
		.getByRole("menuitem", { name: text("prescription_details") })
		.click();
	await page.getByRole("button", { name: text("Notify when") }).click();
	const [stock, remind] = ["curnt_stock", "remind_me_i_have"].map((key) =>
		page.getByLabel(text(key), { exact: true }),
	);
	await stock.fill("١٠");
	await remind.fill("١٠");
	await button("set").click();
	await page.getByText(text("Remind_pills_less_than_current")).waitFor();
	await remind.fill("٩");
	await page.waitForTimeout(600);
	await button("set").click();
	await page.getByRole("button", { name: "10 حبة" }).waitFor();
	expect(sent("refillReminder")).toEqual([
		{
			rem_id: "CDM-1002208",
			is_refill: true,
			current_pills: 10,
			notify_pills: 9,
		},
	]);
	refuse("refillReminder");
	await page.getByRole("switch").click();
	await page.getByText("Not now").waitFor();
	expect(await page.getByRole("switch").getAttribute("aria-checked")).toBe(
		"true",
	);
	await page.getByRole("button", { name: "10 حبة" }).waitFor();

	await page.keyboard.press("Escape");
	await page.getByRole("dialog").waitFor({ state: "detached" });
	await page.getByRole("button", { name: "ميتفورمين" }).click();
	await page
		.getByRole("menuitem", { name: text("deactivate_reminder") })
		.click();
	await page.getByText(text("reminder_is_off")).waitFor();
	await app.look(page, "chronic-care-reminder-off");
});
