import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { visitApp } from "./browser.ts";
import { back, chosen, day, ofDay, pick, times } from "./times.ts";

const app = visitApp();
const PHONE = "500000001";

const services = {
	video: { service: 0, serviceId: "ST1", empTypeId: "1" },
	doctor: { service: 1, serviceId: "ST0", empTypeId: "1" },
	physiotherapist: { service: 2, serviceId: "ST0", empTypeId: "2" },
	nurse: { service: 3, serviceId: "ST0", empTypeId: "3" },
	lab: { service: 4, serviceId: "ST0", empTypeId: "4" },
} as const;
const choices = {
	_treatments: ["802"],
	_tasks: ["902"],
	_packages: ["751"],
	isPackage: true,
};

/** Opens the list as every way into a booking does: the choice first, then the page. */
async function list(
	page: Page,
	service: keyof typeof services = "video",
	speciality?: string,
) {
	await page.getByRole("tab").first().waitFor();
	await page.evaluate(
		([info, chosen]) => {
			const { stores, navigate } = globalThis as never as {
				stores: typeof import("../src/stores").stores;
				navigate: (name: string) => void;
			};
			stores.bookings.resetBookingContext();
			stores.bookings.setServiceInfo(info);
			Object.assign(stores.bookings, chosen);
			navigate("SearchResults");
		},
		[services[service], { ...choices, _deptId: speciality }] as const,
	);
}

test.each([
	["video", "ar", "doctorDetails"],
	["doctor", "en", "doctorVisitResults"],
	["physiotherapist", "ar", "physioResults"],
	["nurse", "en", "nurseResults"],
	["lab", "ar", "labResults"],
] as const)(
	"%s: providers are listed, and a tapped time goes on with its own day",
	async (service, language, key) => {
		const page = await app.open({ language, phone: PHONE });
		await list(page, service);
		await times(page).first().waitFor();
		await app.look(page, `search-${service}`);
		await times(page).first().click();
		await expect.poll(async () => (await chosen(page)).day).toBeTruthy();
		const { day: date = "", id } = await chosen(page);
		expect(id).toEqual(ofDay(date));
		expect(app.sandbox.controls.requests.map((seen) => seen.key)).toContain(
			key,
		);
	},
);

test("a day that is taken offers the next free one, and the list's own day comes back", async () => {
	const page = await app.open({ language: "en", phone: PHONE });
	await list(page);
	await times(page).first().waitFor();
	await pick(page, 3);
	await page.getByText("No free times on this day").first().waitFor();
	await app.look(page, "search-taken-day");
	await times(page).first().click();
	await expect.poll(() => chosen(page)).toMatchObject({ day: day(4).date });

	await back(page);
	await pick(page, 2);
	await expect
		.poll(async () => {
			await times(page)
				.first()
				.click({ timeout: 500 })
				.catch(() => undefined);
			return chosen(page);
		})
		.toMatchObject({ day: day(2).date, id: ofDay(day(2).date) });
});

test("of two days tapped in a hurry the last one is shown, however late the first answers", async () => {
	const page = await app.open({ language: "en", phone: PHONE });
	await list(page);
	await times(page).first().waitFor();
	app.sandbox.controls.next("doctorDetails", { delay: 1000 });
	await pick(page, 1);
	await pick(page, 2);
	await page.waitForTimeout(1300);
	await times(page).first().click();
	await expect
		.poll(() => chosen(page))
		.toMatchObject({ day: day(2).date, id: ofDay(day(2).date) });
});

test("two quick taps choose the first time only; a guest signs in on the way", async () => {
	const page = await app.open({ language: "en" });
	await list(page);
	await times(page).first().waitFor();
	await pick(page, 1);
	await times(page).nth(3).waitFor();
	const wanted = await times(page).first().innerText();
	await page.evaluate(() => {
		const free = [...document.querySelectorAll("[role=button]")].filter(
			(chip) =>
				/^\d\d:\d\d/.test(chip.textContent ?? "") &&
				chip.getAttribute("aria-disabled") !== "true",
		) as HTMLElement[];
		free[0].click();
		free[1].click();
	});
	await expect
		.poll(() => chosen(page))
		.toMatchObject({ afterSignIn: "CommonPatientDetails" });
	const { id } = await chosen(page);
	const [hour, minute] = [id.slice(-4, -2), id.slice(-2)];
	expect(wanted).toContain(
		`${String(Number(hour) % 12 || 12).padStart(2, "0")}:${minute}`,
	);
});

test("a day without anyone leads on to the next free one", async () => {
	const page = await app.open({ language: "en" });
	await list(page);
	await times(page).first().waitFor();
	await pick(page, 5);
	await page
		.getByRole("button", { name: "See the next available date" })
		.click();
	await times(page).first().click();
	await expect.poll(() => chosen(page)).toMatchObject({ day: day(6).date });
});

test("a refusal says why, and a server that is away can be asked again", async () => {
	const page = await app.open({ language: "en" });
	await list(page);
	await times(page).first().waitFor();
	app.sandbox.controls.next("doctorDetails", {
		status: 1001,
		message: "The clinic is closed",
	});
	await pick(page, 1);
	await page.getByText("The clinic is closed").first().waitFor();
	// What may have caused it can still be changed.
	await page.getByRole("button", { name: "Filter by" }).waitFor();

	app.sandbox.controls.next("doctorDetails", { drop: true });
	await pick(page, 2);
	const again = page.getByRole("button", { name: "Try again" });
	await again.waitFor();
	await app.look(page, "search-no-server");
	await again.click();
	await times(page).first().waitFor();
});

test("the filter narrows the list, also on another day, until it is reset", async () => {
	const page = await app.open({ language: "en" });
	const woman = page.getByText("Dr. Layla Al-Qahtani");
	const man = page.getByText("Dr. Omar Al-Shehri");
	const filter = page.getByRole("button", { name: "Filter by" });
	await list(page, "video", "11");
	await man.waitFor();
	await filter.click();
	await page.getByRole("radio", { name: "Female" }).click();
	await app.look(page, "search-filter");
	await page.getByRole("button", { name: "Apply" }).click();
	await woman.waitFor();
	expect(await man.count()).toBe(0);
	await pick(page, 1);
	await times(page).first().waitFor();
	expect(await man.count()).toBe(0);
	await filter.click();
	await page.getByRole("button", { name: "Reset" }).click();
	await man.waitFor();
});

test("a list that is open at midnight moves to the new day", async () => {
	const page = await app.open({ language: "en" });
	await page.clock.install({ time: new Date(`${day(0).date}T23:59:50+03:00`) });
	await page.reload();
	await list(page);
	await page
		.getByRole("button", { name: `Today ${day(0).date.slice(-2)}` })
		.waitFor();
	await page.clock.runFor(15_000);
	await page
		.getByRole("button", { name: `Today ${day(1).date.slice(-2)}` })
		.waitFor();
	await expect
		.poll(() => app.sandbox.controls.requests.at(-1)?.body)
		.toMatchObject({ date: day(1).date });
});

test("five hundred providers are drawn as they come into sight", async () => {
	const page = await app.open({ language: "en" });
	await app.steer("fill", { providers: 500 });
	await list(page);
	const names = page.getByText(/^Dr\. /);
	await names.first().waitFor();
	const last = await names.last().innerText();
	await page.mouse.move(200, 600);
	for (let turn = 0; turn < 20; turn += 1) {
		await page.mouse.wheel(0, 1500);
		await page.waitForTimeout(30);
	}
	await expect.poll(() => names.last().innerText()).not.toBe(last);
	expect(await names.count()).toBeLessThan(40);
});

test("for more people the list is searched anew, and closes when nobody is left", async () => {
	const page = await app.open({ language: "en", phone: PHONE });
	await page.getByRole("tab").first().waitFor();
	await page.evaluate(() => {
		const { stores, navigate } = globalThis as never as {
			stores: typeof import("../src/stores").stores;
			navigate: (name: string) => void;
		};
		const { bookings } = stores;
		bookings.resetBookingContext();
		bookings.setServiceInfo({ service: 6, serviceId: "ST0", empTypeId: "3" });
		bookings.setCovidVaccineList([{ tsk_id: "931", count: 1 }]);
		navigate("SearchResults");
	});
	await times(page).first().waitFor();
	await pick(page, 1);
	await times(page).first().click();
	await page.getByRole("button", { name: /^\+/ }).click();
	await page.keyboard.press("Escape");
	await expect
		.poll(() => app.sandbox.controls.requests.at(-1)?.body)
		.toMatchObject({ tasks_obj: { 931: 2 }, date: day(1).date });

	await times(page).first().click();
	const fewer = page.getByRole("button", { name: /^-/ });
	await fewer.click();
	await fewer.click();
	await page.getByRole("button", { name: "Yes" }).click();
	await page.getByRole("tab").first().waitFor();
});

test("a link to chosen lab work opens what was chosen, at the first lab's prices", async () => {
	const page = await app.open({ language: "en", phone: PHONE });
	const query = new URLSearchParams({
		service_type_id: "4",
		product_id: "ST04",
		lat: "24.7",
		lon: "46.68",
		packages_obj: '{"751":2}',
		tests_obj: "{}",
	});
	await page.goto(`${app.sandbox.url}/?${query}`);
	await page.getByText(/^2 x Full check-up$/).waitFor();
});

test("a link's own page leads to the tabs, and those above it lead back to it", async () => {
	const page = await app.open({ language: "en", phone: PHONE });
	await page.goto(`${app.sandbox.url}/?service_type_id=0`);
	await page.getByRole("button", { name: "Dermatology" }).click();
	await times(page).first().waitFor();
	await page.keyboard.press("Escape");
	await app.arrivesAt("DepartmentsScreen");
	await page.keyboard.press("Escape");
	await page.getByRole("tab").first().waitFor();
});
