import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { visitApp } from "./browser.ts";

const app = visitApp();
const PHONE = "500000001";

interface InPage {
	navigate(route: string, params?: object): void;
}

const go = (page: Page, route: string) =>
	page.evaluate(
		(name) => (globalThis as unknown as InPage).navigate(name),
		route,
	);
const button = (page: Page, name: string) =>
	page.getByRole("button", { name, exact: true });
const back = (page: Page) => page.keyboard.press("Escape");

async function doctorsProfile() {
	const page = await app.open({ language: "en", phone: PHONE });
	await button(page, "Video consultation").first().click();
	await page.getByRole("button", { name: /Paediatrics$/ }).click();
	await page.getByText("Profile").first().click();
	const profile = button(page, "Close");
	await profile.waitFor();
	return { page, profile };
}

test("a sheet gives way to the page that a notification opens, and is there again on the way back", async () => {
	const { page, profile } = await doctorsProfile();
	app.sandbox.push("opened", {
		data: { type: "appointment", status: "0", id: "7" },
	});
	await app.arrivesAt("UpcomingScreen");
	await profile.waitFor({ state: "hidden" });
	// The press is this page's, not the sheet's.
	await back(page);
	await app.arrivesAt("SearchResults");
	await profile.waitFor();
	await back(page);
	await profile.waitFor({ state: "detached" });
	expect(app.screens().at(-1)).toBe("SearchResults");
});

test("a sheet goes with the session, which no back press gets around", async () => {
	const { page } = await doctorsProfile();
	app.sandbox.world.sessions.clear();
	await go(page, "NotificationV2");
	const login = button(page, "Login");
	await login.waitFor();
	await back(page);
	await page.waitForTimeout(500);
	expect(app.screens().at(-1)).toBe("NotificationV2");
	await login.click();
	await page.getByRole("textbox").last().fill("500000002");
	expect(await page.locator("[role=dialog]").count()).toBe(0);
});

test("the second tap of a double tap falls on nothing", async () => {
	const page = await app.open({ language: "en", phone: PHONE });
	await page.getByRole("tab").nth(1).click();
	await button(page, "Filter by service").click();
	await page.getByRole("dialog").getByRole("checkbox").first().click();
	const apply = page.getByRole("dialog").getByRole("button", { name: "Apply" });
	const box = await apply.boundingBox();
	if (!box) throw new Error("Nothing to apply");
	const at = [box.x + box.width * 0.7, box.y + box.height / 2] as const;
	await page.waitForTimeout(500);
	await page.mouse.click(...at);
	await page.waitForTimeout(250);
	await page.mouse.click(...at);
	await page.waitForTimeout(500);
	expect(app.screens().at(-1)).toBe("AppointmentListV3");
	// The same place, a moment later.
	await page.mouse.click(...at);
	await expect
		.poll(() => page.getByRole("tab", { selected: true }).textContent())
		.not.toBe("Appointments");
});

test.each([
	["an allergy", "HealthReport"],
	["a saved address", "AddressList"],
])("a double tap removes %s, and not the next one", async (_, screen) => {
	const names = ["Penicillin", "Nuts", "Dust"];
	app.sandbox.world.keep("addresses-1001", () => ({
		rows: names.map((name) => ({
			loc_id: name,
			label: name,
			add: name,
			lat: "24.7",
			lon: "46.7",
		})),
	}));
	const page = await app.open({ language: "en", phone: PHONE });
	await app.arrivesAt("Dashboard");
	await go(page, screen);
	if (screen === "HealthReport") {
		await page
			.getByRole("radiogroup", { name: /allerg/i })
			.getByRole("radio", { name: "Yes" })
			.click();
		await button(page, "Add").last().click();
		const sheet = page.getByRole("dialog");
		for (const name of names)
			await sheet.getByRole("checkbox", { name }).click();
		await sheet.getByRole("button", { name: "Save" }).click();
	}
	const removers = page.getByRole("button", { name: /^Delete/ });
	await expect.poll(() => removers.count()).toBe(3);
	await page.waitForTimeout(500);
	const box = await removers.first().boundingBox();
	if (!box) throw new Error("Nothing to remove");
	const at = [box.x + box.width / 2, box.y + box.height / 2] as const;
	await page.mouse.click(...at);
	await page.waitForTimeout(250);
	await page.mouse.click(...at);
	await page.waitForTimeout(800);
	expect(await removers.count()).toBe(2);
});
