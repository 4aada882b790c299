import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { button, visitApp } from "./browser.ts";
import { times } from "./times.ts";

const app = visitApp();
const SARA = "500000001";

function accountOfSara() {
	const { accounts } = app.sandbox.world;
	const account = accounts.find(({ personal }) => personal.ph === SARA);
	if (!account) throw new Error("Sara has no account");
	return account;
}
/** The first visit ahead of Sara's that fits. */
function visitOf(fits: (visit: Visit) => boolean) {
	const visit = careOf(app.sandbox.world).of(accountOfSara()).find(fits);
	if (!visit) throw new Error("Sara has no such visit");
	return visit;
}
type Visit = ReturnType<ReturnType<typeof careOf>["of"]>[number];

const { steer } = app;
const asked = () =>
	app.sandbox.controls.requests.filter(
		({ key }) => key === "multiPatientappointmentHistory",
	).length;

/** A notification that is tapped. */
const notify = (apnt_id: string) =>
	app.sandbox.push("opened", {
		data: { type: "in_app", apnt_id, status: "3" },
	});
async function openVisit(apnt_id: string) {
	await app.arrivesAt("Dashboard");
	// The app listens a moment after the home is there.
	await expect
		.poll(
			() => {
				if (app.screens().at(-1) !== "Dashboard") return true;
				notify(apnt_id);
				return false;
			},
			{ interval: 500 },
		)
		.toBe(true);
}
/** Its card in the list, which also names the patient. */
const card = (page: Page, { provider }: Visit) =>
	page
		.getByRole("button", { name: new RegExp(`${provider.name[0]}.*Patient`) })
		.first();

test.each([
	["ar", "تفاصيل الموعد", "تبدأ خلال", "انضم إلى الاستشارة"],
	["en", "Your appointment", "Starts in", "Join the consultation"],
] as const)(
	"a consultation is counted down to and joined at its minute (%s)",
	async (language, title, counting, join) => {
		const page = await app.open({ language, phone: SARA });
		await page.clock.install();
		await page.reload();
		const { apnt_id } = visitOf(
			({ video, reason }) => video && Boolean(reason),
		);
		await openVisit(apnt_id);
		await page.getByText(title).waitFor();
		await page.getByText(counting).last().waitFor();
		await app.look(page, `appointment-countdown-${language}`);
		expect(await button(page, join).count()).toBe(0);

		app.sandbox.controls.ahead = 30 * 60_000;
		await page.clock.fastForward("30:00");
		await button(page, join).click();
		await app.arrivesAt("Chat");
	},
);

test("a nurse is followed to the door by the visit's own news alone", async () => {
	const page = await app.open({ language: "en", phone: SARA });
	const { apnt_id } = visitOf(({ prd_id }) => prd_id === "ST03");
	const other = visitOf(({ prd_id }) => prd_id === "ST01");
	await openVisit(apnt_id);
	await page.getByText("Follow them to your door").waitFor();

	await steer("track", { apnt_id, stage: 1 });
	await page.getByText("Your visit is on its way").waitFor();
	// Nobody turns back who has set out.
	expect(await button(page, "Reschedule").count()).toBe(0);
	await app.look(page, "appointment-on-the-way");

	const before = asked();
	await steer("track", { apnt_id: other.apnt_id, stage: 1 });
	// Servers send the number as a text or as it is.
	await steer("socket", {
		event: "TRACKING_EVENT",
		payload: { apnt_id: Number(apnt_id) },
	});
	await expect.poll(asked).toBe(before + 1);

	// Without a connection the page keeps what it knows.
	app.sandbox.controls.next("multiPatientappointmentHistory", { drop: true });
	await steer("track", { apnt_id, stage: 2 });
	await expect.poll(asked).toBe(before + 2);
	await page.getByText("Your visit is on its way").waitFor();
	// What happened meanwhile is there once the connection is back.
	for (const { conn } of app.sandbox.io.sockets.sockets.values()) conn.close();
	await page.getByText("Please open the door").waitFor();

	await button(page, "Back").click();
	await page.getByRole("tab", { selected: true }).waitFor();
	await steer("track", { apnt_id, stage: 3 });
	await page.waitForTimeout(300);
	expect(asked()).toBe(before + 3);
});

test("a visit is moved from its page", async () => {
	const page = await app.open({ language: "en", phone: SARA });
	const moved = visitOf(({ prd_id }) => prd_id === "ST01");
	const before = `${moved.date} ${moved.slt_tym}`;

	await page.getByRole("tab", { name: "Appointments" }).click();
	await card(page, moved).click();
	await button(page, "Reschedule").click();
	await button(page, "Yes").click();
	await page
		.getByRole("button", { name: /^\d\d:\d\d/, disabled: false })
		.first()
		.click();
	const answer = app.hold("updateSchedule");
	await button(page, "Confirm").click();
	await page.waitForTimeout(500);
	// The page below tells the old time, to which nobody may go back now.
	await page.keyboard.press("Escape");
	answer();
	await page.getByText("Your appointment has been moved").waitFor();
	expect(`${moved.date} ${moved.slt_tym}`).not.toBe(before);
	await app.arrivesAt("AppointmentListV3");
});

/** "05:30 PM", as pages tell when a visit begins. */
const clock = ({ slt_tym }: Visit) =>
	new Date(`2026-01-01T${slt_tym}Z`).toLocaleTimeString("en-US", {
		hour: "2-digit",
		minute: "2-digit",
		timeZone: "UTC",
	});

/** The server moves the visit, but the phone hears neither that nor, for some time, how it stands. */
async function moveUnheard(deaf: number) {
	const page = await app.open({ language: "en", phone: SARA });
	const moved = visitOf(({ prd_id }) => prd_id === "ST01");
	await page.getByRole("tab", { name: "Appointments" }).click();
	await card(page, moved).click();
	const before = clock(moved);
	await page.getByText(before).last().waitFor();
	await button(page, "Reschedule").click();
	await button(page, "Yes").click();
	await page
		.getByRole("button", { name: /^\d\d:\d\d/, disabled: false })
		.last()
		.click();
	app.sandbox.controls.next("updateSchedule", { lost: true });
	app.sandbox.controls.next("multiPatientappointmentHistory", {
		drop: true,
		times: deaf,
	});
	await button(page, "Confirm").click();
	await page.getByText("Please check your internet connection").waitFor();
	return { page, moved, before };
}

test("whoever confirms once more reads that the visit was moved", async () => {
	const { page, moved, before } = await moveUnheard(1);
	// A press right after another is taken for the same one.
	await page.getByText("Please check").waitFor({ state: "hidden" });
	await button(page, "Confirm").click();
	await page.getByText("Your appointment has been moved").waitFor();
	expect(clock(moved)).not.toBe(before);
	expect(app.sent("updateSchedule")).toHaveLength(1);
});

test("a time that is chosen after a lost answer is the one that the visit gets", async () => {
	const { page, moved } = await moveUnheard(1);
	const unheard = clock(moved);
	await page.getByText("Please check").waitFor({ state: "hidden" });
	await page
		.getByRole("button", { name: /^\d\d:\d\d/, disabled: false })
		.first()
		.click();
	await button(page, "Confirm").click();
	await page.getByText("Your appointment has been moved").waitFor();
	expect(clock(moved)).not.toBe(unheard);
});

test("a visit that was moved without an answer stands at its new time, or at none", async () => {
	const { page, moved, before } = await moveUnheard(2);
	await button(page, "Back").click();
	await button(page, "Try again").click();
	await page.getByText(clock(moved)).waitFor();
	expect(clock(moved)).not.toBe(before);
});

test("a visit of a series that was moved is told as moved, though the answer was lost", async () => {
	const page = await app.open({ language: "ar", phone: SARA });
	const moved = visitOf(
		({ provider, status }) => provider.kind === "physio" && status === 0,
	);
	const before = `${moved.date} ${moved.slt_tym}`;
	await openVisit(moved.apnt_id);
	await button(page, "تغيير الموعد").click();
	const sheet = page.getByRole("dialog");
	await sheet
		.getByRole("button", { name: /^\d\d:\d\d/ })
		.last()
		.click();
	app.sandbox.controls.next("rescheduleBook", { lost: true });
	await button(page, "تأكيد").click();
	await page.getByText("تم تغيير موعدك").waitFor();
	await sheet.getByText("تم", { exact: true }).click({ trial: true });
	await app.look(page, "appointment-moved-unanswered");
	expect(`${moved.date} ${moved.slt_tym}`).not.toBe(before);
	await sheet.getByRole("button").last().click();
	await sheet.waitFor({ state: "detached" });
	expect(app.sent("rescheduleBook")).toHaveLength(1);
});

test("a page says why there is no visit, tries again, and gives way to another visit", async () => {
	const page = await app.open({ language: "en", phone: SARA });
	await openVisit("999999");
	await page.getByText("This appointment was not found").waitFor();
	await app.look(page, "appointment-gone");

	app.sandbox.controls.next("multiPatientappointmentHistory", { http: 500 });
	const visit = visitOf(({ prd_id }) => prd_id === "ST01");
	const [relative] = accountOfSara().relatives ?? [];
	visit.rel_id = relative.rel_id;
	notify(visit.apnt_id);
	await page.getByText("Something went wrong").waitFor();
	await button(page, "Try again").click();
	await page.getByText(visit.apnt_id).waitFor();
	await page.getByText(`${relative.fn} ${relative.ln}`).waitFor();
	await app.look(page, "appointment-of-a-relative");

	// Whoever signs in next may be someone else.
	await steer("expire", {});
	await steer("track", { apnt_id: visit.apnt_id, stage: 1 });
	await page.getByText("Session Expired", { exact: true }).waitFor();
	await page.getByText(visit.apnt_id).waitFor({ state: "detached" });
});

test("a paper goes to its own visit, whichever is looked at by then", async () => {
	const page = await app.open({ language: "en", phone: SARA });
	const visit = visitOf(({ prd_id }) => prd_id === "ST02");
	await openVisit(visit.apnt_id);
	await button(page, "Choose from my medical file").click();
	await page
		.getByRole("checkbox", { name: /Vitamins/ })
		.first()
		.click();
	app.sandbox.controls.next("addrepotsInapoointment", { delay: 3000 });
	const answered = page.waitForResponse(async (answer) =>
		(await answer.text()).includes("vitamins"),
	);
	await button(page, "Select").click();
	const other = visitOf(({ prd_id }) => prd_id === "ST01");
	notify(other.apnt_id);
	await page.getByText(other.apnt_id).waitFor();
	await answered;
	await page.waitForTimeout(500);
	const papers = page.getByRole("button", { name: /^Delete/ });
	expect(await papers.count()).toBe(0);
	await page.keyboard.press("Escape");
	await papers.waitFor();
});

test("what is added to a visit stays with it when a notification is read meanwhile", async () => {
	// Nor does the phone know any place: what is added comes with the visit.
	const page = await app.open({ language: "en", phone: SARA });
	const visit = visitOf(
		({ provider, status }) => provider.kind === "nurse" && status === 0,
	);
	// A vaccine asks first for how many people.
	visit.prd_id = "ST037";
	await openVisit(visit.apnt_id);
	await button(page, "Add a service").click();
	await button(page, "Select").waitFor();
	const other = visitOf(({ prd_id }) => prd_id === "ST01");
	notify(other.apnt_id);
	await page.getByText(other.apnt_id).waitFor();
	await page.keyboard.press("Escape");
	await button(page, "Select").click();
	await page.getByRole("checkbox").first().click();
	await button(page, "Continue").click();
	await expect
		.poll(
			() =>
				app.sandbox.controls.requests.find(({ key }) => key === "addMoreTasks")
					?.body,
		)
		.toMatchObject({ apnt_id: visit.apnt_id });

	// Nothing more was paid for, and nobody hears later that it was booked.
	await page.frameLocator("iframe").locator("#pay").waitFor();
	await page.keyboard.press("Escape");
	await button(page, "Leave").click();
	await page.locator("iframe").waitFor({ state: "detached" });
	await page.reload();
	await expect.poll(() => app.sent("vaccinePostBook").length).toBe(1);
	await page.waitForTimeout(1000);
	expect(await page.getByText("is booked").count()).toBe(0);
});

/** From the card of the nurse's referral to her times. */
async function openReferral(overMap?: (page: Page) => Promise<unknown>) {
	const page = await app.open({ language: "ar", phone: SARA });
	await page.context().grantPermissions(["geolocation"]);
	await page
		.context()
		.setGeolocation({ latitude: 24.7136, longitude: 46.6753 });
	await page.getByRole("tab", { name: "المواعيد" }).click();
	await page.getByRole("button", { name: "احجز الآن" }).nth(1).click();
	await button(page, "تأكيد الموقع").waitFor();
	await overMap?.(page);
	await button(page, "تأكيد الموقع").click();
	await app.arrivesAt("SearchResults");
	return page;
}

test("a referral is booked from its card to its confirmation, once the place is known", async () => {
	const page = await openReferral();
	await times(page).first().click();
	const search = app.sandbox.controls.requests.findLast(({ body }) =>
		JSON.stringify(body ?? "").includes("referral_id"),
	);
	expect(search?.body).toMatchObject({ referral_id: "5502" });
	await page.frameLocator("iframe").locator("#pay").click();
	await page.getByText("تم حجز موعدك").waitFor();
	const booked = visitOf(({ request }) => request?.referral_id === "5502");
	expect(booked).toMatchObject({ paid: true, rel_id: "0" });
	await page.getByText(booked.apnt_id).waitFor();
});

test("a referral stays one when a notification was read over its map", async () => {
	const { apnt_id } = visitOf(({ prd_id }) => prd_id === "ST01");
	const page = await openReferral(async (page) => {
		notify(apnt_id);
		await page.getByText(apnt_id).waitFor();
		await page.keyboard.press("Escape");
	});
	await times(page).first().waitFor();
	const search = app.sandbox.controls.requests.findLast(({ body }) =>
		JSON.stringify(body ?? "").includes("date"),
	);
	expect(search?.body).toMatchObject({ referral_id: "5502" });
});

test("a referral that the insurance pays in full is booked with the tap on its time", async () => {
	const page = await openReferral();
	const { apnt_id, ref_id } = visitOf(({ paid }) => paid);
	app.sandbox.controls.next("referalNursepreBook", {
		status: 1008,
		message: "Nothing to pay",
		data: { bookingid: apnt_id, ref_id },
	});
	await times(page).first().click();
	await page.getByText("تم حجز موعدك").waitFor();
	await page.getByText(apnt_id).waitFor();
});

test("a second notice of a doctor who cannot come is about its own visit", async () => {
	const page = await app.open({ language: "en", phone: SARA });
	await app.arrivesAt("Dashboard");
	for (const apnt_id of ["700101", "700103"])
		await page.evaluate(
			(params) =>
				(
					globalThis as never as {
						navigate: (name: string, params: object) => void;
					}
				).navigate("ChangeAppointmentStatus", params),
			{ apnt_id, slot_time: `Visit ${apnt_id}`, cancel: "1" },
		);
	await page.getByText("Visit 700103").waitFor();
	expect(await page.getByText("Visit 700101").count()).toBe(0);
});
