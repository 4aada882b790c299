import { expect, test } from "vitest";
import { visitApp } from "./browser.ts";

const app = visitApp();

const services = (page: Awaited<ReturnType<typeof app.open>>, name: string) =>
	page.getByRole("button", { name, exact: true });

test.each([
	["ar", undefined, "مرحباً، ضيفنا", "رعاية كبار السن", "تأكيد الموقع"],
	["en", "500000001", "Hi, Sara", "Elderly care", "Confirm location"],
] as const)(
	"a service is chosen, given a place and booked (%s)",
	async (language, phone, greeting, service, confirm) => {
		const page = await app.open({ language, phone });
		await page.context().grantPermissions(["geolocation"]);
		await page
			.context()
			.setGeolocation({ latitude: 24.7136, longitude: 46.6753 });
		await page.reload();
		await page.getByText(greeting).waitFor();
		await app.look(page, `home-${language}`);

		await services(page, service).click();
		await page.getByRole("button", { name: confirm }).click();
		// The service goes on in a page of the operator's, which is told all it needs.
		await page.frameLocator("iframe").getByRole("button").first().waitFor();
		const { searchParams: told } = new URL(
			page
				.frames()
				.find((frame) => frame.url().includes("ST052"))
				?.url() ?? "",
		);
		expect([...told.values()].join()).toContain("24.7136");
		expect(Boolean(told.get("token"))).toBe(Boolean(phone));
	},
);

test.each([
	["Chronic care", "ChronicQuessionarieScreen"],
	["Seasonal vaccine", "SearchResults"],
])("the search opens %s as its tile does", async (service, screen) => {
	const page = await app.open({
		language: "en",
		phone: "500000002",
		located: true,
	});
	await page.getByRole("button", { name: "Search", exact: true }).click();
	await page.getByRole("textbox").fill(service);
	await services(page, service).click();
	if (service === "Seasonal vaccine") {
		const persons = page.getByRole("dialog").getByRole("button");
		await persons.last().waitFor();
		await page.waitForTimeout(1000);
		await app.look(page, "search-vaccine");
		await persons.last().click();
		await page.getByRole("button", { name: "Confirm location" }).click();
	}
	await app.arrivesAt(screen);
});

test("the stored services show without the server; a first visit can ask again", async () => {
	app.sandbox.controls.next("serviceApi", { http: 500, times: 2 });
	const page = await app.open({ language: "en" });
	await page.getByRole("button", { name: "Try again" }).waitFor();
	await app.look(page, "home-no-services");
	await page.getByRole("button", { name: "Try again" }).click();
	await services(page, "Nurse").waitFor();

	app.sandbox.controls.next("serviceApi", { drop: true, times: 0 });
	await page.reload();
	await services(page, "Nurse").waitFor();
});

test("back closes the map and nothing else", async () => {
	const page = await app.open({ language: "en" });
	await services(page, "Nurse").click();
	const confirm = page.getByRole("button", { name: "Confirm location" });
	await confirm.waitFor();
	await page.keyboard.press("Escape");
	await confirm.waitFor({ state: "detached" });
	expect(await services(page, "Nurse").isVisible()).toBe(true);
});

test("a web page that signed someone in has the app open on the appointments, once", async () => {
	const page = await app.open({ language: "en", phone: "500000001" });
	await services(page, "Nurse").waitFor();
	await page.evaluate(() => localStorage.setItem("goto", "AppointmentScreen"));
	await page.reload();
	const current = page.getByRole("tab", { selected: true });
	await expect.poll(() => current.last().innerText()).toBe("Appointments");
	await page.reload();
	await services(page, "Nurse").waitFor();
	expect(await current.innerText()).toBe("Home");
});
