import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { careOf, type Visit } from "../sandbox/care/visits.ts";
import { button, signIn, visitApp } from "./browser.ts";
import { times } from "./times.ts";

const app = visitApp();
const SARA = "500000001";

/** The first visit of Sara's that fits. */
function visitOf(fits: (visit: Visit) => boolean) {
	const { world } = app.sandbox;
	const sara = world.accounts.find(({ personal }) => personal.ph === SARA);
	const visit = sara && careOf(world).of(sara).find(fits);
	if (!visit) throw new Error("Sara has no such visit");
	return visit;
}
const sent = (key: string) =>
	app.sandbox.controls.requests.filter((request) => request.key === key);

async function show(page: Page, screen: string, { apnt_id }: Visit) {
	await page.evaluate(
		([name, id]) =>
			(
				globalThis as unknown as {
					navigate: (name: string, params: object) => void;
				}
			).navigate(name, { apnt_id: id }),
		[screen, apnt_id],
	);
	await page.getByText(apnt_id).waitFor();
}
/** The page of a visit, over the home. */
async function open(
	screen: string,
	visit: Visit,
	language: "ar" | "en" = "en",
) {
	const page = await app.open({ language, phone: SARA });
	await app.arrivesAt("Dashboard");
	await show(page, screen, visit);
	return page;
}
const closeRating = (page: Page) =>
	page.getByRole("dialog").getByRole("button").first().click();

test("a visit is cancelled once the server says so, and tells what comes back", async () => {
	const visit = visitOf(({ prd_id }) => prd_id === "ST02");
	const page = await open("UpcomingScreen", visit);
	await button(page, "Cancel appointment").click();
	await page.getByRole("radio", { name: "Another reason" }).click();
	await button(page, "Confirm").click();
	await page.getByText("Please tell us the reason").waitFor();
	await app.look(page, "cancel-reason");
	await page.getByRole("textbox").last().fill("I am travelling");
	await page.waitForTimeout(2000);
	await button(page, "Confirm").click();
	await page.getByRole("radio", { name: /Your card/ }).click();
	await button(page, /policy/).click();
	await page.getByText("Half until one hour before").waitFor();
	await button(page, "Close").click();
	await app.look(page, "cancel-refund");

	app.sandbox.controls.next("cancelReq", { status: 1001, message: "Not now" });
	await button(page, "Confirm").click();
	await page.getByText("Not now").waitFor();
	expect(visit.status).toBe(0);

	// What was chosen and written is still there.
	await page.waitForTimeout(2100);
	const answer = app.hold("cancelReq");
	await button(page, "Confirm").click();
	// Nobody closes it over an answer that is still to come.
	await page.keyboard.press("Escape");
	await page.mouse.click(200, 20);
	answer();
	await page.getByText("Your appointment has been cancelled").waitFor();
	await app.look(page, "cancel-summary");
	expect(sent("cancelReq").at(-1)?.body).toMatchObject({
		rsn_id: "MCR11",
		reason: "I am travelling",
		payment_type: "card",
	});
	await button(page, "Done").click();
	await app.arrivesAt("CancelledScreen");
	await page.getByText(/to your card/).waitFor();
	await app.look(page, "cancelled");
	await button(page, "Back").click();
	await page.getByRole("tab", { selected: true }).waitFor();
});

test("a cancellation whose answer is lost is found out", async () => {
	const visit = visitOf(({ prd_id }) => prd_id === "ST02");
	const page = await open("UpcomingScreen", visit, "ar");
	await button(page, "إلغاء الموعد").click();
	await page.getByRole("radio").first().click();
	await button(page, "تأكيد").click();
	await page.getByRole("radio").first().click();
	app.sandbox.controls.next("cancelReq", { drop: true });
	visit.status = 2;
	await button(page, "تأكيد").click();
	await app.arrivesAt("CancelledScreen");
	await page.getByText("ملغى").waitFor();
});

test("a visit of two people shows both their reports, and is rated once", async () => {
	const visit = visitOf(
		({ people, status }) => Boolean(people) && status === 1,
	);
	const page = await open("CompletedScreen", visit);

	await button(page, "2 of 5 stars").click();
	await button(page, "Send").click();
	await page.getByText("Please tell us what went wrong").waitFor();
	expect(sent("addRatingDetails")).toHaveLength(0);
	await page.getByRole("textbox").last().fill("They came late");
	await page.getByRole("checkbox", { name: "Punctuality" }).click();
	await page.waitForTimeout(2000);
	await button(page, "Send").click();
	await page.getByText("Thank you", { exact: true }).waitFor();
	await app.look(page, "completed-thanks");
	expect(sent("addRatingDetails")[0].body).toMatchObject({
		rating: "2",
		review: "They came late",
		review_id: [{ id: "1" }],
		apnt_id: visit.apnt_id,
	});
	await button(page, "Continue").click();
	await page.getByRole("img", { name: "2 of 5 stars" }).waitFor();
	expect(await page.getByRole("dialog").count()).toBe(0);

	await button(page, /^View,/).click();
	await page.getByText("Blood tests").waitFor();
	await app.look(page, "completed-reports");
	await page.getByLabel("Vitamins.pdf").click();
	await app.arrivesAt("AttachmentViewFile");
	await button(page, "Back").click();
	expect(await page.getByRole("dialog").count()).toBe(0);
	await page.getByText("Results and reports").waitFor();
});

test("results are explained, and told from those that are still awaited", async () => {
	const explained = visitOf(
		({ prd_id, people, status }) =>
			prd_id === "ST04" && !people && status === 1,
	);
	const page = await open("CompletedScreen", explained);
	await closeRating(page);
	await button(page, /^View,/).click();
	const result = page.frameLocator("iframe");
	await result.getByText("Your vitamin D is low").waitFor();
	await result.getByRole("button", { name: "Done" }).click();
	await page.getByText("Results and reports").waitFor();

	const partly = visitOf(({ plainReports, prd_id }) =>
		Boolean(plainReports && prd_id === "ST044"),
	);
	Object.assign(partly, { partly: true, status: 0 });
	await page.reload();
	await app.arrivesAt("Dashboard");
	await show(page, "UpcomingScreen", partly);
	await button(page, "View results").click();
	await page.getByText("Blood tests").waitFor();
	await page.getByText("Still awaited").waitFor();
	await app.look(page, "results-awaited");
});

test("a rating that has not arrived is not shown as given, and can be sent again as it was", async () => {
	const visit = visitOf(({ advised }) => advised === true);
	const page = await open("CompletedScreen", visit, "ar");
	await button(page, "2 من 5 نجوم").click();
	await page.getByRole("textbox").last().fill("لم يسمعني الطبيب");
	app.sandbox.controls.next("addRatingDetails", {
		status: 1001,
		message: "لا يمكن التقييم الآن",
	});
	await button(page, "إرسال").click();
	await page.getByText("لا يمكن التقييم الآن").waitFor();
	await page.waitForTimeout(2100);
	expect(visit.rating).toBe(0);

	app.sandbox.world.sessions.clear();
	await button(page, "إرسال").click();
	await button(page, "تسجيل الدخول").click();
	await signIn(page);
	await page.getByText("تم تسجيل دخولك بنجاح").waitFor();
	await button(page, "متابعة").click();

	await show(page, "CompletedScreen", visit);
	await button(page, "إرسال").click();
	await page.getByText("شكراً لك").waitFor();
	expect(sent("addRatingDetails").at(-1)?.body).toMatchObject({
		rating: "2",
		review: "لم يسمعني الطبيب",
	});
});

test("a problem is reported once, and only when the server has it", async () => {
	const visit = visitOf(({ advised }) => advised === true);
	const page = await open("CompletedScreen", visit);
	await closeRating(page);
	await page.getByRole("button", { name: /Report a problem/ }).click();
	await button(page, "Send report").click();
	await page.getByText("Please enter a subject").waitFor();
	await page.getByText("Please describe it").waitFor();
	await page.getByRole("textbox", { name: "Subject" }).fill("Sound");
	await page
		.getByRole("textbox", { name: "Description" })
		.fill("I heard nothing");
	app.sandbox.controls.next("reportProblem", {
		status: 1001,
		message: "Please try later",
	});
	await page.waitForTimeout(2000);
	await button(page, "Send report").click();
	await page.getByText("Please try later").waitFor();
	expect(await page.getByRole("dialog").count()).toBe(0);
	await page.waitForTimeout(2000);
	await button(page, "Send report").dblclick();
	await page.getByText("Your report was sent").waitFor();
	await app.look(page, "report-sent");
	expect(sent("reportProblem")).toHaveLength(3);
	await button(page, "Your appointment").click();
	await page.getByText(visit.apnt_id).waitFor();
});

test("papers of earlier visits are shared one by one, and taken back", async () => {
	const visit = visitOf(({ prd_id }) => prd_id === "ST02");
	const page = await open("UpcomingScreen", visit);
	await button(page, "Choose from my medical file").click();
	await page.getByText("Lab reports").waitFor();
	const papers = page.getByRole("checkbox");
	await papers.nth(0).click();
	await papers.nth(1).click();
	expect(await page.getByRole("checkbox", { checked: true }).count()).toBe(2);
	await app.look(page, "picker");
	await button(page, "Select").click();
	await expect.poll(() => visit.reports.length).toBe(2);
	expect(visit.reports.every(({ url }) => url)).toBe(true);

	await page
		.getByRole("button", { name: /^Delete/ })
		.first()
		.click();
	await page.getByText("The file has been removed").waitFor();
	expect(visit.reports).toHaveLength(1);
	expect(await page.getByRole("button", { name: /^Delete/ }).count()).toBe(1);
});

test("what a doctor has recommended is booked for whom it was meant", async () => {
	const visit = visitOf(({ advised }) => advised === true);
	const page = await open("CompletedScreen", visit);
	await closeRating(page);
	await button(page, /View details/).click();
	await page.getByText("Tension headache", { exact: false }).waitFor();
	await app.look(page, "case-report");
	await page.keyboard.press("Escape");
	await page.getByRole("button", { name: "Book now" }).first().click();
	await app.arrivesAt("SearchResults");
	await times(page).first().click();
	await button(page, "Choose from my medical file").click();
	// A report that has only a `link`.
	await page
		.getByRole("checkbox", { name: /Vitamins/ })
		.first()
		.click();
	await button(page, "Select").click();
	await page.getByLabel("Vitamins.pdf", { exact: true }).waitFor();
	await button(page, "Continue").click();
	await page.frameLocator("iframe").locator("#pay").click();
	await page.getByText("Your appointment is booked").waitFor();
	const booked = visitOf(
		({ request }) => request?.referral_apnt_id === visit.apnt_id,
	);
	expect(booked).toMatchObject({
		provider: { id: "2113" },
		rel_id: "0",
		reports: [{ url: expect.stringContaining("vitamins") }],
	});
});
