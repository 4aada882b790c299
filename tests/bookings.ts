import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { readTexts } from "../sandbox/texts.ts";
import { visitApp } from "./browser.ts";
import { times } from "./times.ts";

export const app = visitApp();
const table = readTexts();
export const text = (key: string) => table[key].en;

export type Name = string | RegExp;
interface InPage {
	stores: typeof import("../src/stores").stores;
}

export async function visitor() {
	const page = await app.open({
		language: "en",
		phone: "500000001",
		located: true,
	});
	await page.getByRole("tab").first().waitFor();
	/** The pages below stay in the document: what is meant lies on top, the last that is not chosen yet. */
	const press = async (name: Name) => {
		await page
			.getByRole("button", { name })
			.or(page.getByRole("radio", { name, checked: false }))
			.or(page.getByRole("checkbox", { name }))
			.last()
			.click();
		await page.waitForTimeout(600);
	};
	return { page, press };
}

export const past = (provider: string) =>
	careOf(app.sandbox.world).visits.find(
		(visit) => visit.provider.id === provider,
	)?.apnt_id ?? "";

export const tapVisit = (apnt_id: string) =>
	app.sandbox.push("opened", {
		data: { type: "in_app", apnt_id, status: "4" },
	});

/** What the page in front has chosen so far, and where someone shall come to. */
const chosen = (page: Page) =>
	page.evaluate(() => {
		const { bookings, talvo } = (globalThis as never as InPage).stores;
		return JSON.parse(JSON.stringify([bookings.current, talvo.getLocation]));
	});

/** A notification opens a past visit, whose doctor is booked again, for another house, as far as the times. */
async function beginAnother({
	page,
	press,
}: Awaited<ReturnType<typeof visitor>>) {
	const below = app.screens().at(-1) ?? "";
	const before = await chosen(page);
	tapVisit(past("2109"));
	await app.arrivesAt("CompletedScreen");
	await press(text("close"));
	await press(text("rebook_doctor"));
	await app.arrivesAt("SearchResults");
	await times(page).last().waitFor();
	await page.evaluate(() =>
		(globalThis as never as InPage).stores.talvo.saveLocation({
			addressLabel: "Mother’s house",
			currLocationDetails: "Al Yasmin, Riyadh",
			geoLat: 24.83,
			geoLng: 46.64,
		}),
	);
	await app.backTo(page, "CompletedScreen");
	await app.backTo(page, below);
	expect(await chosen(page)).toEqual(before);
}

/** By service: what is pressed before another booking comes over the page, and what after it. */
export const testUndisturbed = (ways: [string, Name[], Name[]][]) =>
	test.each(ways)(
		"%s: another booking that comes over its page changes nothing",
		async (service, first, then) => {
			async function ask(disturbed: boolean) {
				app.sandbox.reset();
				const visit = await visitor();
				await visit.press(service);
				if (service !== "Video consultation")
					await visit.press("Confirm location");
				for (const name of first) await visit.press(name);
				if (disturbed) await beginAnother(visit);
				for (const name of then) await visit.press(name);
				await visit.page.waitForTimeout(1500);
				// What is asked without saying anything, as for the family, tells nothing of the booking.
				const said = app.sandbox.controls.requests.filter(({ body }) => body);
				return {
					key: said.at(-1)?.key,
					body: said.at(-1)?.body,
					screen: app.screens().at(-1),
					people: await visit.page.getByRole("radio").count(),
				};
			}
			const undisturbed = await ask(false);
			expect(await ask(true)).toEqual(undisturbed);
		},
	);
