import type { Frame, Page } from "playwright-core";
import { expect, test } from "vitest";
import { freeSlots } from "../sandbox/care/slots.ts";
import { careOf } from "../sandbox/care/visits.ts";
import { readTexts } from "../sandbox/texts.ts";
import { button, visitApp } from "./browser.ts";
import { day, times } from "./times.ts";

const app = visitApp();
const table = readTexts();

interface App {
	stores: typeof import("../src/stores").stores;
	navigate(name: string, params: object): void;
}

interface PageWindow {
	say(message: object): void;
}

/** The operator's page of a product. */
async function openPage(page: Page, serviceData: object) {
	await page.getByRole("tab").first().waitFor();
	await page.evaluate(
		([url, product]) => {
			const { navigate, stores } = globalThis as never as App;
			stores.talvo.saveLocation({
				currLocationDetails: "Al Olaya, Riyadh",
				geoLat: 24.69,
				geoLng: 46.685,
			});
			navigate("WebPage", { url, serviceData: product });
		},
		[`${app.sandbox.url}/pages/bridge?lang=en`, serviceData] as const,
	);
	await page.frameLocator("iframe").locator("#log").waitFor({
		state: "attached",
	});
	await page.getByRole("progressbar").waitFor({ state: "detached" });
}

/** Something is chosen there, and the app goes on with it. */
async function choose(page: Page, payload: unknown) {
	const frame = page.frames().at(-1) as Frame;
	await frame.evaluate(
		(message) => (globalThis as never as PageWindow).say(message),
		{ type: "browse", payload },
	);
	const confirm = page.getByRole("button", {
		name: /Confirm location|تأكيد الموقع/,
	});
	await confirm.or(times(page).first()).first().waitFor();
	if (await confirm.count()) await confirm.click();
	await times(page).first().waitFor();
}

const home = { stid: "ST0", questionnaires: false };
const carts = {
	nurse: {
		language: "en",
		product: { ...home, utid: "3", prd_id: "ST03" },
		payload: ["902", "904"],
		link: "viewtaskdetails",
		search: "nurseResults",
		asked: { tasks: ["904"] },
		returned: ["904"],
		kept: ["902"] as unknown[],
	},
	vaccines: {
		language: "ar",
		product: { ...home, utid: "3", prd_id: "ST037", enableMultiPatient: true },
		payload: [
			{ tsk_id: "931", count: 2 },
			{ tsk_id: "932", count: 1 },
		],
		link: "view_selected_details",
		search: "covidVaccineList",
		asked: { tasks_obj: { 932: 2 } },
		returned: [expect.objectContaining({ tsk_id: "932", count: 2 })],
		kept: [
			expect.objectContaining({ tsk_id: "931", count: 2 }),
			expect.objectContaining({ tsk_id: "932", count: 0 }),
		],
	},
	lab: {
		language: "ar",
		product: { ...home, utid: "4", prd_id: "ST04" },
		payload: [
			{ tst_id: "701", count: 1 },
			{ pkg_id: "751", count: 1 },
		],
		link: "view_selected_details",
		search: "multiLabResults",
		asked: { tests_obj: {}, packages_obj: { 751: 2 } },
		returned: [expect.objectContaining({ pkg_id: "751", count: 2 })],
		kept: [
			expect.objectContaining({ tst_id: "701", count: 1 }),
			expect.objectContaining({ pkg_id: "751", count: 0 }),
		],
	},
};

/** What the operator's page was told, by the kind of message. */
const heard = (page: Page, type: string) =>
	page
		.frames()
		.at(-1)
		?.locator("#log p")
		.allInnerTexts()
		.then((lines) =>
			lines
				.map((line) => JSON.parse(line))
				.filter((message) => message.type === type)
				.map(({ payload, data }) => payload?.data ?? data),
		);

test.each(Object.keys(carts) as (keyof typeof carts)[])(
	"%s: what is changed in the cart is searched for, and the page it was chosen on learns of it",
	async (name) => {
		const { product, payload, link, search, asked, returned, kept } =
			carts[name];
		const language = carts[name].language as "ar" | "en";
		const text = (key: string) => table[key][language];
		const page = await app.open({ language, phone: "500000001" });
		const lastSearch = () =>
			app.sandbox.controls.requests.findLast(({ key }) => key === search)?.body;
		const removal = page.getByRole("button", {
			name: new RegExp(`^${text("remove_item")} `),
		});
		const openCart = async () => {
			await page
				.getByRole("button", { name: text(link) })
				.first()
				.click();
			await removal.first().waitFor();
		};

		await openPage(page, product);
		await choose(page, payload);
		await app.look(page, `cart-rows-${name}`);
		await openCart();
		await page.getByText(text("amount_pay")).click();
		await page.waitForTimeout(600);
		await app.look(page, `cart-${name}`);
		await removal.first().click();
		const more = page.getByRole("button", { name: /^\+/ });
		if (name !== "nurse") await more.first().click();
		await page
			.getByRole("button", { name: text("continue"), exact: true })
			.click();
		await expect.poll(lastSearch).toMatchObject(asked);
		await times(page).first().waitFor();

		await page.keyboard.press("Escape");
		await expect.poll(() => heard(page, "mutate")).toEqual([returned]);

		// More is chosen where the rest was, which learns what has gone.
		await choose(page, payload);
		await openCart();
		await removal.last().click();
		await page
			.getByRole("button", {
				name: text(name === "nurse" ? "add_more_tasks" : "add_more_items"),
				exact: true,
			})
			.click();
		await expect.poll(() => heard(page, "mutate")).toEqual([returned, kept]);

		await choose(page, payload);
		await openCart();
		while (await removal.count()) await removal.first().click();
		await expect
			.poll(() => heard(page, "mutate"))
			.toEqual([returned, kept, []]);
	},
);

test("two children and an adult: what the cart came to after its changes is what is booked and paid", async () => {
	const page = await app.open({ language: "en", phone: "500000001" });
	const press = (name: string) => button(page, name).click();
	await openPage(page, carts.vaccines.product);
	await choose(page, [
		{ tsk_id: "931", count: 1 },
		{ tsk_id: "932", count: 1 },
	]);
	const link = table.view_selected_details.en;
	await page.getByRole("button", { name: link }).first().click();
	await page.getByRole("button", { name: /^\+/ }).first().click();
	const total = await page
		.getByRole("button", { name: table.amount_pay.en })
		.innerText();
	const due = Number(/[\d.]+/.exec(total)?.[0]);
	expect(due).toBeGreaterThan(0);
	await press("Continue");
	await expect
		.poll(
			() =>
				app.sandbox.controls.requests.findLast(
					({ key }) => key === "covidVaccineList",
				)?.body,
		)
		.toMatchObject({ tasks_obj: { 931: 2, 932: 1 } });
	await page.getByText(String(due)).first().waitFor();
	await times(page).first().click();

	const person = (name: string, item: number) =>
		page.getByRole("checkbox", { name }).nth(item).click();
	await person("Yousef", 0);
	await person("Layan", 0);
	await person("Sara", 1);
	await app.look(page, "cart-three-people");
	await page.getByText(String(due)).last().waitFor();
	await press("Continue");
	const booked = () =>
		careOf(app.sandbox.world).visits.filter(({ heldUntil }) => heldUntil);
	await expect.poll(booked).toMatchObject([
		{
			price: due,
			request: {
				multi_tasks: [
					{ rel_id: "101", tasks: ["931"] },
					{ rel_id: "102", tasks: ["931"] },
					{ rel_id: "0", tasks: ["932"] },
				],
			},
		},
	]);
	await page
		.locator("iframe")
		.last()
		.contentFrame()
		.getByText(String(due))
		.waitFor();
	await page.frameLocator("iframe").last().locator("#pay").click();
	await page.getByText(/Yousef.*, Layan.*, Sara/).waitFor();
});

test("who pays VAT pays it on everyone who is added at the last step", async () => {
	const [{ personal }] = app.sandbox.world.accounts;
	personal.natio = "EG";
	const page = await app.open({ language: "en", phone: "500000001" });
	await openPage(page, carts.vaccines.product);
	await choose(page, [{ tsk_id: "931", count: 1 }]);
	await times(page).first().click();
	await page.getByRole("button", { name: /^\+/ }).click();
	for (const name of ["Yousef", "Layan"])
		await page.getByRole("checkbox", { name }).click();
	const shown = await page.locator("body").innerText();
	await page.getByRole("button", { name: "Continue", exact: true }).click();
	const booked = () =>
		careOf(app.sandbox.world).visits.filter(({ heldUntil }) => heldUntil);
	await expect.poll(() => booked().length).toBe(1);
	const [{ price, provider }] = booked();
	expect(price).toBeCloseTo((provider.fee + 2 * 120) * 1.15);
	expect(shown).toContain(String(price));
});

test.each([
	["a physiotherapist", "2", "2201", "physioPrebook", "physio-from-page"],
	["a doctor", "1", "2103", "doctorSessionbook", "doctor-from-page"],
])(
	"%s whose time was chosen on the operator's page comes to the address, also after a declined card",
	async (_, utid, id, key, picture) => {
		const page = await app.open({ language: "en", phone: "500000001" });
		await openPage(page, { ...home, utid, prd_id: "" });
		const care = careOf(app.sandbox.world);
		const provider = care.providers.find((one) => one.id === id);
		if (!provider) throw new Error("nobody of that name");
		const [free] = [2, 3, 4].flatMap((ahead) =>
			freeSlots(care.slots(provider, day(ahead).date)).map((slot) => ({
				...slot,
				date: day(ahead).date,
			})),
		);
		app.sandbox.examiner.offer(String(free.slt_id), {
			lat: "24.69",
			lon: "46.685",
		});
		await page
			.frames()
			.at(-1)
			?.evaluate(
				(message) => (globalThis as never as PageWindow).say(message),
				{
					type: "patientSelection",
					payload: { ...free, emp_id: id, steps_count: 4 },
				},
			);
		await page.getByRole("radio", { name: "Layan" }).click();
		await page.getByText("You will see the price before you pay").waitFor();
		await app.look(page, picture);
		const go = page.getByRole("button", { name: "Continue" }).last();
		await go.click();
		const paying = page.frameLocator("iframe >> nth=-1");
		await paying.getByRole("button", { name: "declined card" }).click();
		await page.getByRole("button", { name: "Try again" }).click();
		await app.arrivesAt("CommonPatientDetails");
		await page.waitForTimeout(2000);
		await go.click();
		await paying.getByRole("button", { name: "Pay now" }).click();
		await page.getByText("Your appointment is booked").waitFor();
		const [first, second] = app.sent(key);
		expect(first).toMatchObject({ add: "Al Olaya, Riyadh", pid: "102" });
		expect(second).toEqual(first);
	},
);
