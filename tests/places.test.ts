import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import type { SeenRequest } from "../sandbox/controls.ts";
import { geocode } from "../sandbox/geocoding.ts";
import { signIn, visitApp } from "./browser.ts";

const app = visitApp();

/** Presses that follow sooner count as one. */
const TAP = 350;
/** The map is on its way to a new place. */
const FLIGHT = 600;

/** The browser's stand-in for what a phone's menu or a link does. */
const navigate = (page: Page, route: string) =>
	page.evaluate(
		(name) =>
			(globalThis as unknown as { navigate(name: string): void }).navigate(
				name,
			),
		route,
	);

async function drag(page: Page, x: number, y: number) {
	await page.mouse.move(200, 330);
	await page.mouse.down();
	await page.mouse.move(200 + x, 330 + y, { steps: 5 });
	await page.mouse.up();
}

const placeIn = (request?: SeenRequest) =>
	JSON.parse(decodeURIComponent(String(request?.headers.ud)));

/** The chosen place as the servers are told of it. */
async function sentPlace(page: Page) {
	const before = requests("locationList").length;
	await navigate(page, "AddressList");
	await expect
		.poll(() => requests("locationList").length)
		.toBeGreaterThan(before);
	return placeIn(requests("locationList").at(-1));
}

const requests = (key: string) =>
	app.sandbox.controls.requests.filter((seen) => seen.key === key);

function addressAt(latitude: number, longitude: number): string {
	const answer = geocode(
		`/geo/mapbox.places/${longitude},${latitude}.json`,
		new URLSearchParams({ language: "ar" }),
	) as { features: { place_name: string }[] };
	return answer.features[0].place_name;
}

/** With the devices allowed, whatever else is asked for is refused. */
const unlocated = { phone: "500000001", devices: true };

async function allowLocation(page: Page) {
	const context = page.context();
	await context.setGeolocation({ latitude: 24.6921, longitude: 46.6853 });
	await context.grantPermissions(["geolocation"]);
}

test("from a missing permission to a house on the map: the house shown is the house sent", async () => {
	const page = await app.open(unlocated);
	await page.getByText("اختر الموقع").click();
	const confirm = page.getByRole("button", { name: "تأكيد الموقع" });
	await page.waitForTimeout(2600);
	await confirm.click();
	await page.getByText("ابحث عن مكان أو استخدم موقعك الحالي").nth(1).waitFor();
	await page.getByRole("button", { name: "موقعي الحالي" }).click();
	await page.getByText("اسمح لتالفو بمعرفة موقعك").waitFor();
	await app.look(page, "place-permission");
	await page.getByRole("button", { name: "فتح الإعدادات" }).click();
	await allowLocation(page);
	await page.evaluate(() =>
		document.dispatchEvent(new Event("visibilitychange")),
	);
	const address = page.getByTestId("pin-address");
	const here = addressAt(24.6921, 46.6853);
	await address.getByText(here).waitFor();
	await page.waitForTimeout(FLIGHT);

	app.sandbox.controls.next("geo", { delay: 1500 });
	await drag(page, -90, 40);
	await page.waitForTimeout(700);
	await drag(page, 150, -120);
	await address.waitFor();
	const shown = await address.innerText();
	await app.look(page, "place-ar");
	expect(shown).not.toContain(here);

	await drag(page, 60, 90);
	await page.waitForTimeout(TAP);
	await confirm.click();
	await page.getByTestId("map").waitFor({ state: "detached" });
	const sent = await sentPlace(page);
	expect(sent.currLocationDetails).toBe(addressAt(sent.geoLat, sent.geoLng));
	expect(shown).not.toContain(sent.currLocationDetails);
	await page.getByText(sent.currLocationDetails).first().waitFor();
});

test("whoever does not allow the location goes on without it, and is asked again at the next start", async () => {
	app.sandbox.controls.configuration.PERMISSION_PROMPT = true;
	const page = await app.open({ ...unlocated, language: "en" });
	const prompt = page
		.getByRole("dialog")
		.getByText("Where should care come to?");
	await prompt.waitFor();
	await page.locator("body").click({ position: { x: 200, y: 150 } });
	await prompt.waitFor({ state: "detached" });
	await page.evaluate(() =>
		document.dispatchEvent(new Event("visibilitychange")),
	);
	await page.waitForTimeout(1500);
	expect(await prompt.count()).toBe(0);
	await page.getByRole("tab", { name: "Appointments" }).click();
	await app.arrivesAt("AppointmentListV3");
	await page.reload();
	await prompt.waitFor();
});

test("a searched place is saved as home, chosen, renamed and deleted", async () => {
	const page = await app.open({ phone: "500000001", language: "en" });
	await page.getByText("Choose a place").click();
	await page.waitForTimeout(2600);
	await page.getByRole("textbox", { name: "Search" }).fill("museum");
	await page.getByText("National Museum").click();
	await page.getByTestId("pin-address").getByText("National Museum").waitFor();
	await page.getByRole("button", { name: "Save", exact: true }).click();
	const save = page.getByRole("button", { name: "Save", exact: true });
	await save.click();
	await page.getByText("Enter a name for this address.").waitFor();
	expect(requests("addAddress")).toHaveLength(0);
	await page.getByPlaceholder("Home, for example").fill("Home");
	await page.waitForTimeout(TAP);
	app.sandbox.controls.next("addAddress", { lost: true });
	await save.dblclick();

	await page.getByLabel("Home", { exact: true }).first().click();
	expect(requests("addAddress").map(({ body }) => body)).toEqual([
		{
			label: "Home",
			cty: "Al Murabba",
			country: "Saudi Arabia",
			add: "National Museum, Al Murabba, Riyadh, Saudi Arabia",
			lat: "24.6475",
			lon: "46.7105",
			map_provider: "mapbox",
			geocode_provider: "mapbox",
		},
	]);
	await app.look(page, "place-saved-en");
	await page.getByRole("button", { name: "Confirm location" }).click();
	await page.getByTestId("map").waitFor({ state: "detached" });
	expect(await sentPlace(page)).toMatchObject({ addressLabel: "Home" });

	await page.getByRole("button", { name: "Edit Home" }).click();
	const name = page.getByPlaceholder("Home, for example");
	await name.fill("Office");
	await page.getByRole("button", { name: "Save", exact: true }).click();
	await page.getByRole("button", { name: "Edit Office" }).waitFor();
	await app.look(page, "saved-addresses-en");
	expect(requests("editLocation")[0].body).toMatchObject({
		label: "Office",
		add: "National Museum, Al Murabba, Riyadh, Saudi Arabia",
		lat: "24.6475",
	});
	await page.getByRole("button", { name: "Delete Office" }).click();
	await page
		.getByRole("button", { name: "Edit Office" })
		.waitFor({ state: "detached" });
	await page.getByRole("button", { name: "Edit Mother's house" }).waitFor();
	expect(placeIn(requests("deleteLocation")[0]).addressLabel).toBe("Office");
	expect(placeIn(requests("locationList").at(-1)).addressLabel).toBe("");
});

test("a house whose address cannot be read is not taken for the last one", async () => {
	const page = await app.open({ language: "en" });
	await page.getByText("Choose a place").click();
	await allowLocation(page);
	await page.getByRole("button", { name: "Use my location" }).click();
	const address = page.getByTestId("pin-address");
	await address.waitFor();
	await page.waitForTimeout(2600);
	const before = await address.innerText();

	app.sandbox.controls.next("geo", { http: 500, times: 2 });
	await drag(page, 120, 80);
	await page.getByText("We could not find the address here").waitFor();
	await app.look(page, "place-unreadable-en");
	const confirm = page.getByRole("button", { name: "Confirm location" });
	await confirm.click();
	await page.getByText("We could not find the address here").waitFor();
	await page.getByRole("button", { name: "Try again" }).click();
	await address.waitFor();
	expect(await address.innerText()).not.toBe(before);
	await page.waitForTimeout(TAP);
	await confirm.click();
	await page.getByTestId("map").waitFor({ state: "detached" });
});

test("a place that a guest wants to save is there again after the sign-in", async () => {
	const page = await app.open();
	await page.getByText("اختر الموقع").click();
	await page.waitForTimeout(2600);
	await page.getByRole("textbox", { name: "بحث" }).fill("النرجس");
	await page.getByText("الرياض، السعودية", { exact: false }).first().click();
	await page.getByText("حفظ الموقع").click();
	await signIn(page, "500000002");
	await page.getByTestId("map").waitFor();
	await page.getByTestId("pin-address").getByText("النرجس").waitFor();
});
