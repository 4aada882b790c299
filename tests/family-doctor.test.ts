import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { readTexts } from "../sandbox/texts.ts";
import { button, visitApp } from "./browser.ts";
import { day, times } from "./times.ts";

const app = visitApp();
const table = readTexts();
const text = (key: string) => table[key].en;

const { sent } = app;
const hosted = (page: Page) => page.frameLocator("iframe").last();

test("a plan is paid once, whatever was tried before, and its doctor sees the family", async () => {
	const page = await app.open({ language: "en", phone: "500000001" });
	await page.getByRole("tab").first().waitFor();
	await page.evaluate(() =>
		(globalThis as never as { navigate(route: string): void }).navigate(
			"InsuranceEligibility",
		),
	);
	await page.getByText(text("view_all_packages")).click();
	await button(page, text("select")).click();
	await page.getByLabel(text("search_doctor")).fill("khalid al");
	await expect
		.poll(() => sent("familyDoctorList").at(-1))
		.toMatchObject({ search_by_name: "khalid al", page: 1 });
	await button(page, text("select")).click();

	// Neither another choice nor a declined card leads out of the subscription.
	await hosted(page).getByText("Choose another time").click();
	await page.locator("iframe").waitFor({ state: "detached" });
	await page.waitForTimeout(2000);
	await button(page, text("select")).click();
	await hosted(page).getByText("Pay with a declined card").click();
	await button(page, text("try_again")).click();
	await page.waitForTimeout(2000);
	await button(page, text("select")).click();
	await hosted(page).getByText("Pay now").click();
	await button(page, text("booknow")).click();
	await page.getByText(text("for_family_doc")).waitFor();
	expect(sent("packagePostBook")).toEqual([{ sub_id: "FD7003" }]);

	// A time that someone else has taken meanwhile: the same doctor, another time.
	await page
		.getByRole("button", { name: day(1).name })
		.first()
		.click();
	await expect.poll(() => sent("familyDoctorSlots").length).toBeGreaterThan(1);
	await times(page).first().waitFor();
	await app.look(page, "family-doctor");
	const loads = sent("familyDoctorSlots").length;
	await times(page).first().click();
	await page.getByText("Sara").last().click();
	app.sandbox.controls.next("videoprebook", {
		status: 1003,
		message: "This time has just been taken",
	});
	await button(page, text("continue")).click();
	await app.arrivesAt("FamilyDoctor");
	await expect
		.poll(() => sent("familyDoctorSlots").length)
		.toBeGreaterThan(loads);
	await times(page).first().waitFor();
	await times(page).last().click();
	await button(page, text("continue")).click();
	await app.arrivesAt("NewConfirmation");
	expect(sent("videoprebook").at(-1)).toMatchObject({ date: day(1).date });
});

test("a plan that an insurance pays for is confirmed without a payment", async () => {
	const page = await app.open({ language: "en", phone: "500000003" });
	await page.getByRole("tab").first().waitFor();
	await page.evaluate(() =>
		(globalThis as never as { navigate(route: string): void }).navigate(
			"SubscribeDoctor",
		),
	);
	await button(page, text("set_doctor")).click();
	await button(page, text("select")).click();
	await page.getByText("You have a family doctor now").waitFor();
	expect(sent("packagePostBook")).toEqual([{ sub_id: "FD7001" }]);
	await button(page, text("booknow")).click();
	await page.getByText(text("for_family_doc")).waitFor();
});

test("a plan that an insurance pays for is booked once, also when the answer was lost", async () => {
	const page = await app.open({ language: "en", phone: "500000003" });
	await page.getByRole("tab").first().waitFor();
	await page.evaluate(() =>
		(
			globalThis as never as { navigate(route: string, params: object): void }
		).navigate("DoctorListScreen", { selectedPackage: { package_id: "FP2" } }),
	);
	app.sandbox.controls.next("bookPackage", { lost: true });
	await button(page, text("select")).click();
	await page.getByText(text("for_family_doc")).waitFor();
	expect(sent("bookPackage")).toHaveLength(1);
});

test("a plan that was booked while a notification was read is paid on the way back", async () => {
	const page = await app.open({ language: "en", phone: "500000001" });
	await page.getByRole("tab").first().waitFor();
	await page.evaluate(() =>
		(
			globalThis as never as { navigate(route: string, params: object): void }
		).navigate("DoctorListScreen", { selectedPackage: { package_id: "FP2" } }),
	);
	app.sandbox.controls.next("bookPackage", { delay: 2000 });
	await button(page, text("select")).click();
	const [visit] = careOf(app.sandbox.world).visits.filter(
		({ provider }) => provider.id === "2109",
	);
	app.sandbox.push("opened", {
		data: { type: "in_app", apnt_id: visit.apnt_id, status: "4" },
	});
	await app.arrivesAt("CompletedScreen");
	await page.waitForTimeout(2000);
	await button(page, text("close")).click();
	await page.keyboard.press("Escape");
	await hosted(page).getByText("Pay now").waitFor();
	expect(sent("bookPackage")).toHaveLength(1);
});
