import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { readTexts } from "../sandbox/texts.ts";
import { type Visit, visitApp } from "./browser.ts";
import { times } from "./times.ts";

const app = visitApp();
const table = readTexts();

const visits = () => careOf(app.sandbox.world).visits;

async function visitor({ language = "ar", phone = "500000001" }: Visit = {}) {
	const page = await app.open({ language, phone });
	page.setDefaultTimeout(8000);
	await page.context().grantPermissions(["geolocation"]);
	await page
		.context()
		.setGeolocation({ latitude: 24.7136, longitude: 46.6753 });
	const text = (key: string) => table[key][language];
	return {
		page,
		text,
		button: (name: string | RegExp) =>
			page.getByRole("button", { name, exact: true }).last(),
		settled: () => page.waitForTimeout(700),
	};
}

test("blood is given only by someone who was asked and may, with the package and the time of the page", async () => {
	const { page, text, button, settled } = await visitor();
	const step = () =>
		page.evaluate(
			() =>
				(
					globalThis as never as {
						stores: typeof import("../src/stores").stores;
					}
				).stores.bookings.getStepIndex,
		);
	await button("التبرع بالدم").click();
	await button(text("location_confirm")).click();
	await button(text("whole_donation")).click();
	await button(text("donate_now")).waitFor();
	await app.look(page, "donation-details");
	expect(await step()).toBe(2);
	await button(text("donate_now")).dblclick();

	const answer = async (key: "yes" | "no") => {
		const options = page.getByRole("radio", { name: text(key), exact: true });
		await options.first().waitFor();
		for (const option of await options.all()) await option.click();
		await button(text("done")).click();
		await button(text("ok")).click();
		await settled();
	};
	await page.getByRole("radio", { name: "ليان" }).click();
	await answer("yes");
	await button(text("continue")).click();
	await settled();
	expect(app.screens()).not.toContain("BloodEnroll");

	await page.getByRole("radio", { name: "سارة" }).first().click();
	await answer("no");
	expect(await step()).toBe(3);
	await button(text("continue")).click();
	await page.getByRole("radio", { name: /^مرتان/ }).click();
	await app.look(page, "donation-programs");
	await button(text("enroll_now")).click();
	await times(page).first().waitFor();
	await app.look(page, "donation-times");
	await times(page).first().click();
	await app.arrivesAt("Payment");
	await settled();
	const [booked] = visits().filter(({ heldUntil }) => heldUntil);
	expect(booked).toMatchObject({ rel_id: "0", prd_id: "ST044", price: 165 });
	await page.frameLocator("iframe").locator("#pay").click();
	await app.arrivesAt("NewConfirmation");
	await button(text("my_booking")).waitFor();
	expect(booked.paid).toBe(true);
	await app.look(page, "donation-booked");
});
