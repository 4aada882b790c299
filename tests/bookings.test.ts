import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { readTexts } from "../sandbox/texts.ts";
import { visitApp } from "./browser.ts";
import { times } from "./times.ts";

const app = visitApp();
const table = readTexts();
const text = (key: string) => table[key].en;

type Name = string | RegExp;

async function visitor() {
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

const past = (provider: string) =>
	careOf(app.sandbox.world).visits.find(
		(visit) => visit.provider.id === provider,
	)?.apnt_id ?? "";

const tapVisit = (apnt_id: string) =>
	app.sandbox.push("opened", {
		data: { type: "in_app", apnt_id, status: "4" },
	});

/** Back to a page, by the phone's own way. */
async function backTo(page: Page, screen: string) {
	await expect
		.poll(
			async () => {
				await page.keyboard.press("Escape");
				await page.waitForTimeout(600);
				return app.screens().at(-1);
			},
			{ interval: 300, timeout: 15_000 },
		)
		.toBe(screen);
}

/** A notification opens a past visit, whose doctor is booked again as far as the times. */
async function beginAnother({
	page,
	press,
}: Awaited<ReturnType<typeof visitor>>) {
	const below = app.screens().at(-1) ?? "";
	tapVisit(past("2109"));
	await app.arrivesAt("CompletedScreen");
	await press(text("close"));
	await press(text("rebook_doctor"));
	await app.arrivesAt("SearchResults");
	await times(page).last().waitFor();
	await backTo(page, "CompletedScreen");
	await backTo(page, below);
}

test.each([
	["Video consultation", [], ["Paediatrics"]],
	["Physiotherapy", [], ["Sports injuries", "Find a physiotherapist"]],
	["Radiology at home", ["Chest X-ray"], ["Select", "Confirm location"]],
	["Vitamin drips", ["Select Energy drip"], ["Continue"]],
	["Haemodialysis", [], [/^Haemodialysis session$/, "Continue"]],
	[
		"Caregiver",
		["Care for the elderly"],
		[/^One week/, "Sara", "Send request"],
	],
	[
		"Blood donation",
		["Whole blood donation"],
		[
			"Donate now",
			"Sara",
			"No",
			"No",
			"No",
			"Done",
			"OK",
			"Continue",
			"Join now",
		],
	],
	["Weight loss", ["How it works"], ["Book a doctor", /^1\d:/]],
] as [string, Name[], Name[]][])(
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

test("what was typed stays under a notification about a page that is open below it", async () => {
	const { page, press } = await visitor();
	const visit = past("2109");
	tapVisit(visit);
	await app.arrivesAt("CompletedScreen");
	await press(text("close"));
	await press(text("rebook_doctor"));
	await times(page).first().click();
	await page.getByRole("radio", { name: "Sara" }).click();
	const note = page.getByRole("textbox", { name: text("describe_your_case") });
	await note.fill("Chest pain since yesterday");

	tapVisit(visit);
	await app.arrivesAt("CompletedScreen");
	// The one in front is told again, not opened twice.
	tapVisit(visit);
	await page.waitForTimeout(1000);
	await backTo(page, "CommonPatientDetails");
	expect(await note.inputValue()).toBe("Chest pain since yesterday");
	await press(text("continue"));
	await app.arrivesAt("Payment");
	expect(app.sent("videoprebook")).toMatchObject([
		{ reason: "Chest pain since yesterday", rebook_appid: visit },
	]);
});

test("a payment that a notification asks for and nobody makes leads back to what lies below", async () => {
	const { page, press } = await visitor();
	await press("Video consultation");
	await press("Paediatrics");
	await times(page).first().click();
	await page.getByRole("radio", { name: "Layan" }).click();
	const note = page.getByRole("textbox", { name: text("describe_your_case") });
	await note.fill("Fever");
	app.sandbox.push("opened", {
		data: {
			type: "in_app",
			url_type: "payment",
			uc_url: `${app.sandbox.url}/payment/later`,
			apnt_id: "99",
			utid: "4",
		},
	});
	await app.arrivesAt("Payment");
	await page.keyboard.press("Escape");
	await press(text("leave"));
	await app.arrivesAt("CommonPatientDetails");
	await press(text("continue"));
	await app.arrivesAt("Payment");
	expect(app.sent("videoprebook")).toMatchObject([
		{ reason: "Fever", pid: "102" },
	]);
});

test("a doctor is asked for right now, also after a reminder of a medicine was read", async () => {
	await app.steer("product", { prd_id: "ST11", is_clinic: true });
	const { page, press } = await visitor();
	await press("Video consultation");
	await press(/^See a doctor now/);
	await page.getByRole("radio", { name: "Sara" }).click();
	app.sandbox.push("opened", {
		data: {
			type: "medicine_reminder",
			url: `${app.sandbox.url}/pages/pharmacy/medicine-reminder`,
			rel_id: "101",
		},
	});
	await app.arrivesAt("WebPage");
	await page
		.frameLocator("iframe")
		.getByRole("button", { name: /Done|تم/ })
		.click();
	await app.arrivesAt("CommonPatientDetails");
	await press(text("continue"));
	await app.arrivesAt("Payment");
	expect(app.sent("instunt")).toHaveLength(1);
});

test("what is reported of an earlier visit leaves the booking below its page as it was", async () => {
	const { page, press } = await visitor();
	await press("Video consultation");
	await press("Paediatrics");
	await times(page).first().click();
	await page.getByRole("radio", { name: "Layan" }).click();
	tapVisit(past("2109"));
	await app.arrivesAt("CompletedScreen");
	await press(text("close"));
	await press(/Report a problem/);
	await app.arrivesAt("ReportFeedbackScreen");
	await backTo(page, "CompletedScreen");
	await backTo(page, "CommonPatientDetails");
	await press(text("continue"));
	await app.arrivesAt("Payment");
	expect(app.sent("videoprebook")).toMatchObject([
		{ pid: "102", steps_count: expect.any(Number) },
	]);
});
