import { mkdirSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { type BrowserContext, chromium, type Page } from "playwright-core";
import { afterAll, afterEach, beforeAll, expect } from "vitest";
import type { NextAnswer } from "../sandbox/controls.ts";
import { createSandbox, type Sandbox } from "../sandbox/server.ts";
import { readTexts } from "../sandbox/texts.ts";
import { findBrowser } from "../scripts/browser.ts";
import { later, setClock } from "./morning.ts";

const folder = (name: string) =>
	fileURLToPath(new URL(`../${name}`, import.meta.url));

export interface Visit {
	language?: "ar" | "en";
	/** Phone number of whoever is signed in. */
	phone?: string;
	/** The very first start, which begins with the onboarding page. */
	firstLaunch?: boolean;
	/** The browser's pretended camera and microphone. */
	devices?: boolean;
	/** From now on the phone may tell that it is in Riyadh. */
	located?: boolean;
	/** The test answers itself whether a patient is insured; otherwise nobody is. */
	insured?: boolean;
}

const table = readTexts();

/** The pages below stay in the document: what is meant lies on top. */
export const button = (page: Page, name: string | RegExp) =>
	page.getByRole("button", { name, exact: true }).last();

/** What someone who reads this language sees and presses. */
export const wordsOf = (page: Page, language: "ar" | "en") => ({
	text: (key: string) => table[key][language],
	button: (name: string | RegExp) => button(page, name),
});

/** The code that a phone is sent, once its first box takes the keys. */
export async function typeCode(page: Page, code = "1234") {
	await page.waitForFunction(
		() => (document.activeElement as HTMLInputElement)?.type === "password",
	);
	await page.keyboard.type(code);
}

/** Where the app has asked someone to. */
export async function signIn(page: Page, phone = "500000001") {
	const number = page.getByPlaceholder("5XXXXXXXX").last();
	await number.fill(phone);
	await number.press("Enter");
	await typeCode(page);
}

/**
 * One browser and one sandbox for the tests of a file. `open` starts the app as
 * a phone of its own would; `look` keeps a picture of it.
 */
export function visitApp() {
	const app = {
		sent: (key) =>
			app.sandbox.controls.requests
				.filter((request) => request.key === key)
				.map(({ body }) => body as Record<string, unknown>),
		hold(key, answer) {
			const { promise, resolve } = Promise.withResolvers<void>();
			app.sandbox.controls.next(key, { ...answer, until: promise });
			return resolve;
		},
		steer: (control, body) =>
			fetch(`${app.sandbox.url}/sandbox/${control}`, {
				method: "POST",
				body: JSON.stringify(body),
			}),
	} as {
		sandbox: Sandbox;
		/** What the servers were asked at an endpoint, the oldest first. */
		sent(key: string): Record<string, unknown>[];
		/** Keeps back the next answer of an endpoint until what comes from here is called. */
		hold(key: string, answer?: NextAnswer): () => void;
		/** What `sandbox/server.ts` lists: a doctor calls, a provider sets out. */
		steer(control: string, body: object): Promise<Response>;
		open(visit?: Visit): Promise<Page>;
		look(page: Page, name: string): Promise<void>;
		/** The screens that were shown, by the names of their routes. */
		screens(): (string | undefined)[];
		arrivesAt(screen: string): Promise<void>;
		/** By the phone's own way, one page after the other. */
		backTo(page: Page, screen: string): Promise<void>;
	};
	const contexts: BrowserContext[] = [];

	beforeAll(async () => {
		const browser = await chromium.launch({
			executablePath: findBrowser(),
			args: [
				"--use-fake-device-for-media-stream",
				"--use-fake-ui-for-media-stream",
			],
		});
		app.sandbox = await createSandbox({
			app: process.env.APP ?? folder("dist"),
		});
		app.open = async ({
			language = "ar",
			phone,
			firstLaunch,
			devices,
			located,
			insured,
		} = {}) => {
			const context = await browser.newContext({
				viewport: { width: 390, height: 844 },
				// The sandbox's days begin there, too.
				timezoneId: "Asia/Riyadh",
				permissions: devices ? ["camera", "microphone"] : undefined,
			});
			contexts.push(context);
			await context.addInitScript(setClock, later);
			// Without a window a browser says that it is offline, but not that its connection has changed.
			await context.addInitScript(() => {
				for (const event of ["online", "offline"])
					addEventListener(event, () => {
						const { connection } = navigator as { connection?: EventTarget };
						connection?.dispatchEvent(new Event("change"));
					});
			});
			context.setDefaultTimeout(60_000);
			const page = await context.newPage();
			// The browser's driver waits by itself until a press arrives, but not with hosted pages.
			await page.addLocatorHandler(
				page.getByTestId("touch-pause"),
				async () => undefined,
			);
			// Such a page stays covered for a moment after it has loaded.
			const cover = page.locator("iframe ~ * [role=progressbar]");
			await page.addLocatorHandler(
				cover,
				() =>
					cover
						.waitFor({ state: "hidden", timeout: 1500 })
						.catch(() => undefined),
				{ noWaitAfter: true },
			);
			if (!insured)
				await page.addLocatorHandler(
					page.getByText(/^(Is this patient insured|هل لدى المريض تأمين)/),
					() =>
						page
							.getByRole("button", { name: /^(No|لا)$/ })
							.last()
							.click(),
				);
			const token = phone ? app.sandbox.signIn(phone) : "";
			await page.addInitScript(
				([lang, session, setUp]) => {
					if (localStorage.getItem("begun")) return;
					localStorage.setItem("begun", "true");
					localStorage.setItem("lang", lang);
					if (session) localStorage.setItem("token", session);
					if (setUp) localStorage.setItem("initial_setup", "true");
				},
				[language, token, firstLaunch ? "" : "yes"],
			);
			await page.goto(app.sandbox.url);
			if (located) {
				await context.setGeolocation({ latitude: 24.7136, longitude: 46.6753 });
				await context.grantPermissions(["geolocation"]);
			}
			return page;
		};
		app.look = async (page, name) => {
			mkdirSync(folder("screenshots"), { recursive: true });
			await page.screenshot({ path: `${folder("screenshots")}/${name}.png` });
		};
		app.screens = () =>
			(
				(app.sandbox.controls.recorded.analytics ?? []) as {
					name: string;
					fields: { screen_name?: string };
				}[]
			)
				.filter(({ name }) => name === "screen_view")
				.map(({ fields }) => fields.screen_name);
		app.arrivesAt = (screen) =>
			expect.poll(() => app.screens().at(-1)).toBe(screen);
		app.backTo = (page, screen) =>
			expect
				.poll(async () => {
					const { length } = app.screens();
					await page.keyboard.press("Escape");
					// One that falls into a change of pages does nothing.
					await expect
						.poll(() => app.screens().length, { timeout: 5000 })
						.not.toBe(length)
						.catch(() => undefined);
					return app.screens().at(-1);
				})
				.toBe(screen);
		afterAll(async () => {
			await browser.close();
			await app.sandbox.close();
		});
	});
	afterEach(async () => {
		for (const context of contexts.splice(0)) await context.close();
		const { complaints } = app.sandbox.examiner;
		app.sandbox.reset();
		expect(complaints, "what no patient can have meant").toEqual([]);
	});
	return app;
}
