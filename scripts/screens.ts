// Draws the README's picture of the app from the app itself, as built in dist: node scripts/screens.ts
import { fileURLToPath } from "node:url";
import { chromium, type Page } from "playwright-core";
import sharp from "sharp";
import { careOf } from "../sandbox/care/visits.ts";
import { createSandbox } from "../sandbox/server.ts";
import { later, setClock } from "../tests/morning.ts";
import { findBrowser } from "./browser.ts";

const file = (name: string) => fileURLToPath(new URL(name, import.meta.url));

const sandbox = await createSandbox({ app: file("../dist") });
const browser = await chromium.launch({ executablePath: findBrowser() });
const button = (page: Page, name: string | RegExp) =>
	page.getByRole("button", { name, exact: true });

/** A nurse who has just set out. */
async function followNurse(page: Page) {
	const [sara] = sandbox.world.accounts;
	const visit = careOf(sandbox.world)
		.of(sara)
		.find(({ prd_id }) => prd_id === "ST03");
	const { apnt_id } = visit ?? {};
	await fetch(`${sandbox.url}/sandbox/track`, {
		method: "POST",
		body: JSON.stringify({ apnt_id, stage: 1 }),
	});
	await open(page, "UpcomingScreen", { apnt_id });
	await button(page, "تابع على الخريطة").click();
	await page.getByTestId("marker-driver").waitFor();
}

const open = (page: Page, route: string, params = {}) =>
	page.evaluate(
		([name, given]) =>
			(globalThis as never as { navigate(...to: unknown[]): void }).navigate(
				name,
				given,
			),
		[route, params] as const,
	);

type Way = [language: "ar" | "en", go: (page: Page) => Promise<void>];
const ways: Way[] = [
	["ar", async () => undefined],
	[
		"en",
		async (page) => {
			await button(page, "Video consultation").last().click();
			await page.getByRole("button", { name: /Paediatrics$/ }).click();
			await page.getByText("Dr. Huda Al-Zahrani").last().waitFor();
		},
	],
	["ar", followNurse],
	[
		"en",
		async (page) => {
			await open(page, "LabResults");
			await button(page, /^View,/)
				.nth(1)
				.click();
			await page.getByRole("button", { name: /^Vitamin D/ }).click();
			await page.locator("svg circle").last().waitFor();
		},
	],
];

async function screen([language, go]: Way) {
	const context = await browser.newContext({
		viewport: { width: 390, height: 844 },
		deviceScaleFactor: 2,
		timezoneId: "Asia/Riyadh",
		permissions: ["geolocation"],
		geolocation: { latitude: 24.7136, longitude: 46.6753 },
	});
	await context.addInitScript(setClock, later);
	await context.addInitScript((kept) => Object.assign(localStorage, kept), {
		lang: language,
		token: sandbox.signIn("500000001"),
		initial_setup: "true",
	});
	const page = await context.newPage();
	await page.goto(sandbox.url);
	await page.getByRole("tab").first().waitFor();
	await go(page);
	// Whatever still moves or loads comes to rest.
	await page.waitForTimeout(2000);
	const image = await page.screenshot();
	await context.close();
	return image.toString("base64");
}

const screens: string[] = [];
for (const way of ways) screens.push(await screen(way));

const page = await browser.newPage({
	viewport: { width: 1280, height: 660 },
	deviceScaleFactor: 1.5,
});
await page.setContent(`
	<style>
		body { margin: 0 }
		main { height: 660px; display: flex; justify-content: center; align-items: center; gap: 36px; border-radius: 28px; background: linear-gradient(120deg, #D5EEFB, #EDF8FF 45%, #DDF7EA) }
		img { width: 270px; border-radius: 30px; border: 5px solid #00315E; box-shadow: 0 14px 34px #00315E33 }
	</style>
	<main>${screens.map((image) => `<img src="data:image/png;base64,${image}">`).join("")}</main>`);
await sharp(await page.screenshot({ omitBackground: true }))
	.webp({ quality: 80 })
	.toFile(file("screens.webp"));
await browser.close();
await sandbox.close();
