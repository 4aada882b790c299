import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import {
	app,
	past,
	tapVisit,
	testUndisturbed,
	text,
	visitor,
} from "./bookings.ts";
import { times } from "./times.ts";

testUndisturbed([
	["Video consultation", [], ["Paediatrics"]],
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
			"No",
			"Done",
			"OK",
			"Continue",
			"Join now",
		],
	],
	["Weight loss", ["How it works"], ["Book a doctor", /^1\d:/]],
]);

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
	await app.backTo(page, "CommonPatientDetails");
	expect(await note.inputValue()).toBe("Chest pain since yesterday");
	await press(text("continue"));
	await app.arrivesAt("Payment");
	expect(app.sent("videoprebook")).toMatchObject([
		{ reason: "Chest pain since yesterday", rebook_appid: visit },
	]);
});

test("a nurse is booked again over a booking that somebody is at, and leads back to it", async () => {
	const { page, press } = await visitor();
	await press("Doctor’s home visit");
	await press("Confirm location");
	await times(page).first().click();
	await page.getByRole("radio", { name: "Sara" }).click();
	const note = page.getByRole("textbox", { name: text("describe_your_case") });
	await note.fill("Chest pain since yesterday");

	const nurse = careOf(app.sandbox.world).visits.find(
		({ provider }) => provider.id === "2311",
	);
	Object.assign(nurse ?? {}, { status: 1 });
	tapVisit(nurse?.apnt_id ?? "");
	await app.arrivesAt("CompletedScreen");
	await press(text("close"));
	await press(text("re_book"));
	await press("Confirm location");
	await app.arrivesAt("SelectNurseTask");
	await app.backTo(page, "CompletedScreen");
	await app.backTo(page, "CommonPatientDetails");
	expect(await note.inputValue()).toBe("Chest pain since yesterday");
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
	expect(await page.locator("iframe").getAttribute("src")).toContain(
		"&rel_id=101",
	);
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
	await app.backTo(page, "CompletedScreen");
	await app.backTo(page, "CommonPatientDetails");
	await press(text("continue"));
	await app.arrivesAt("Payment");
	expect(app.sent("videoprebook")).toMatchObject([
		{ pid: "102", steps_count: expect.any(Number) },
	]);
});
