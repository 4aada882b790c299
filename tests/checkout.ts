import type { Page } from "playwright-core";
import { expect } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { readTexts } from "../sandbox/texts.ts";
import { type Visit, visitApp, wordsOf } from "./browser.ts";
import { times } from "./times.ts";

export const app = visitApp();

export const PHONE = "500000001";

export const table = readTexts();

export type Language = "ar" | "en";

export const care = () => careOf(app.sandbox.world);

/** What the servers keep for someone until it is paid for. */
export const held = () => care().visits.filter(({ heldUntil }) => heldUntil);

export const { sent } = app;

export async function visitor({ language = "en", phone = PHONE }: Visit = {}) {
	const page = await app.open({ language, phone });
	await page.getByRole("tab").first().waitFor();
	const { text, button } = wordsOf(page, language);
	return {
		page,
		text,
		button,
		person: (name: string) => page.getByRole("radio", { name }),
		note: page.getByRole("textbox", { name: text("describe_your_case") }),
		go: button(text("continue")),
		time: (at = 0) => times(page).nth(at),
	};
}

export type Visitor = Awaited<ReturnType<typeof visitor>>;

/** From the home to the providers' times, by the service's name. */
export async function choose({ page, button, text }: Visitor, service: string) {
	await page.context().grantPermissions(["geolocation"]);
	await page
		.context()
		.setGeolocation({ latitude: 24.7136, longitude: 46.6753 });
	await page.reload();
	await button(service).click();
	const confirm = button(text("location_confirm"));
	const clinic = button(/(General medicine|الطب العام)$/);
	await confirm.or(clinic).first().click();
	await times(page).first().waitFor();
	if (await page.getByText(text("select_consultation_duration")).count())
		await onlyLayla(page);
}

/** Who is free first changes from day to day, and one of the doctors costs nothing. */
export async function onlyLayla(page: Page) {
	await page.evaluate(() => {
		const { navigate } = globalThis as never as InPage;
		const name = localStorage.getItem("lang") === "en" ? "Layla" : "ليلى";
		navigate("SearchResults", { returnedData: name });
	});
	await expect.poll(() => page.getByText(/Wafa|وفاء/).count()).toBe(0);
	await times(page).first().waitFor();
}

/** A notification opens a past visit over the booking; its doctor is booked once more. */
export async function bookAgain({ button, text, time }: Visitor) {
	const past = care().visits.find(({ provider }) => provider.id === "2109");
	app.sandbox.push("opened", {
		data: { type: "in_app", apnt_id: past?.apnt_id ?? "", status: "4" },
	});
	await app.arrivesAt("CompletedScreen");
	await button(text("close")).click();
	await button(text("rebook_doctor")).click();
	await app.arrivesAt("SearchResults");
	await time().click();
}

/** A time of the servers as the page writes it. */
export function clock(time: string, { text }: Visitor) {
	const [hour, minute] = time.split(":");
	const half = text(Number(hour) < 12 ? "am" : "pm");
	return `${String(Number(hour) % 12 || 12).padStart(2, "0")}:${minute} ${half}`;
}

export interface InPage {
	stores: typeof import("../src/stores").stores;
	navigate(name: string, params?: object): void;
}

export const video = { _service: 0, _serviceId: "ST1", _empTypeId: "1" };

export const lab = {
	_service: 4,
	_serviceId: "ST0",
	_empTypeId: "4",
	productId: "ST04",
};

/** To the times without the pages before them. */
export async function list({ page }: Visitor, choices: object) {
	await page.evaluate((chosen) => {
		const { stores, navigate } = globalThis as never as InPage;
		stores.bookings.resetBookingContext();
		Object.assign(stores.bookings, chosen);
		stores.talvo.saveLocation({
			currLocationDetails: "Al Olaya, Riyadh",
			geoLat: 24.69,
			geoLng: 46.685,
		});
		navigate("SearchResults");
	}, choices);
	await times(page).first().waitFor();
	if (choices === video) await onlyLayla(page);
}

export const slotIn = (page: Page) =>
	page.evaluate(() => {
		const { bookings } = (globalThis as never as InPage).stores;
		return String(bookings.doctorsBioData.Slot?.slt_id);
	});

export const hosted = (page: Page) => page.frameLocator("iframe");

/** A relative whose identity was never given, unless it is said here. */
export const addNoura = (known: { natio?: string; identity?: string } = {}) =>
	app.sandbox.world.accounts[0].relatives?.push({
		rel_id: "104",
		id: "2",
		fn: "Noura",
		ln: "Al-Otaibi",
		gnd: "F",
		natio: "",
		identity: "",
		...known,
	});
