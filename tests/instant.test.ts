import type { Page } from "playwright-core";
import { expect, onTestFinished, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { signIn, visitApp } from "./browser.ts";

const app = visitApp();

const { steer } = app;
const button = (page: Page, name: string | RegExp) =>
	page.getByRole("button", { name, exact: true });
const asked = (key: string) =>
	app.sandbox.controls.requests.filter((request) => request.key === key);

/** From the clinics to the payment page. */
async function choose(window: number, devices = false) {
	await steer("instant-manners", { accepts: 0, window });
	const page = await app.open({
		language: "en",
		phone: "500000001",
		devices,
	});
	await button(page, "Video consultation").first().click();
	await button(page, /^See a doctor now/).click();
	await page.getByText("Sara", { exact: false }).last().click();
	await button(page, "Continue").click();
	return page;
}

const pay = (page: Page) =>
	page.frameLocator("iframe").getByRole("button", { name: "Pay now" }).click();
const waiting = (page: Page) =>
	page.getByText("We are asking the doctors who are free now").waitFor();

/** To the waiting page, with the money paid. */
async function ask(window: number, devices = false) {
	const page = await choose(window, devices);
	await pay(page);
	await waiting(page);
	return page;
}

test("whoever gives up paying for a doctor right now chooses no time, and can ask for one again", async () => {
	await steer("product", { prd_id: "ST11", is_clinic: true });
	const page = await app.open({ language: "en", phone: "500000001" });
	await button(page, "Video consultation").first().click();
	await button(page, /^See a doctor now/).click();
	await page.getByRole("radio", { name: "Sara" }).click();
	await page.getByText("You will see the price before you pay").waitFor();
	await app.look(page, "instant-patient");
	await button(page, "Continue").click();
	const payment = page.frameLocator("iframe");
	await payment.getByRole("button", { name: "Cancel" }).click();
	await app.arrivesAt("CommonPatientDetails");
	await page.waitForTimeout(2000);
	await button(page, "Continue").click();
	await pay(page);
	await waiting(page);
	const [first, second] = app.sent("instunt");
	expect(second).toEqual(first);
});

test("whoever was charged for a doctor right now, though the payment page says that it failed, is led to them, not charged again", async () => {
	const page = await choose(120);
	app.sandbox.controls.next("/payment/pay", { lost: true });
	await pay(page);
	// Nor when the session has ended, and the first try with it.
	app.sandbox.world.sessions.clear();
	await button(page, "Try again").click();
	await page.waitForTimeout(2000);
	await button(page, "Continue").click();
	await button(page, "Login").click();
	await signIn(page);
	await button(page, "Continue").last().click();
	await waiting(page);
	expect(
		careOf(app.sandbox.world).visits.filter(({ charges }) => charges),
	).toHaveLength(1);
});

test("a doctor who explains lab results right now is asked once, also when the answer was lost", async () => {
	const page = await app.open({ language: "en", phone: "500000001" });
	await page.getByRole("tab").first().waitFor();
	const visits = () => careOf(app.sandbox.world).visits;
	await expect.poll(() => visits().length).toBeGreaterThan(0);
	const past = visits().find(({ provider }) => provider.kind === "lab");
	// As the card of such a visit does it.
	await page.evaluate((id) => {
		const { stores, navigate } = globalThis as never as {
			stores: typeof import("../src/stores").stores;
			navigate(name: string): void;
		};
		const { bookings } = stores;
		bookings.resetBookingContext();
		bookings.setFollowUp({ id });
		bookings.setselectedPateintList([{ rel_id: "0", fn: "Sara" }]);
		bookings.setServiceInfo({ service: 14, empTypeId: "1" });
		bookings.setInstuntconsultation_prd_id("ST11");
		navigate("CommonPatientDetails");
	}, past?.apnt_id);
	await page.getByRole("radio", { name: "Sara" }).waitFor();
	app.sandbox.controls.next("instLabfollowUp", { lost: true });
	await button(page, "Continue").click();
	await app.arrivesAt("WaitingToAccept");
	expect(app.sent("instLabfollowUp")).toHaveLength(1);
});

test("a doctor accepts while a note is typed, and nothing that comes later moves the patient", async () => {
	const page = await ask(120);
	await button(page, "Show details").click();
	const note = page.getByRole("textbox").last();
	await note.fill("Headache since this morning");
	const read = asked("waiting").length;
	await steer("socket", {
		event: "ITC_EVENT",
		payload: { status: "waiting", apnt_id: "1" },
	});
	await expect.poll(() => asked("waiting").length).toBeGreaterThan(read);
	expect(await note.inputValue()).toBe("Headache since this morning");
	// What could not be stored is still to be sent, and says so.
	app.sandbox.controls.next("addrepotsInapoointment", { http: 500 });
	await page.getByRole("heading", { name: "Patient details" }).click();
	const again = button(page, "Not sent. Tap to try again");
	await again.click();
	await again.waitFor({ state: "detached" });
	await expect
		.poll(() => asked("addrepotsInapoointment").map(({ body }) => body))
		.toMatchObject(
			[1, 2].map(() => ({ reason: "Headache since this morning" })),
		);

	// The phone was cut off as the doctor accepted: no event tells of it.
	const { tell } = app.sandbox.world;
	onTestFinished(() => {
		app.sandbox.world.tell = tell;
	});
	app.sandbox.world.tell = () => {};
	await steer("instant", { status: "confirmed" });
	for (const socket of app.sandbox.io.sockets.sockets.values())
		socket.conn.close();
	await page.getByText("Your consultation is confirmed").waitFor();
	await page.getByRole("heading", { name: "Dr. Layla Al-Qahtani" }).waitFor();

	app.sandbox.controls.next("waiting", { status: 1001, times: 0 });
	await steer("socket", {
		event: "ITC_EVENT",
		payload: { status: "cancel", apnt_id: "1" },
	});
	await page.waitForTimeout(2500);

	// Whoever comes back from the chat is told that a doctor waits only while one does.
	await button(page, "Start the consultation").click();
	await app.arrivesAt("Chat");
	await button(page, "Back").click();
	await page.waitForTimeout(2000);
	await button(page, "Start the consultation").click();
	await app.arrivesAt("Chat");
	await steer("instant", { status: "completed" });
	await button(page, "Back").click();
	await app.arrivesAt("CompletedScreen");
	await page.getByText("Rate your visit").waitFor();
});

test("what could not be stored for the doctor is still there, and says so, once one has accepted", async () => {
	const page = await ask(120, true);
	const unsent = button(page, "Not sent. Tap to try again").last();
	await button(page, "Show details").click();
	await page.getByRole("textbox").last().fill("Allergic to penicillin");
	app.sandbox.controls.next("addrepotsInapoointment", { http: 500 });
	await page.getByRole("heading", { name: "Patient details" }).click();
	await unsent.waitFor();
	app.sandbox.controls.next("imageUpload", { http: 500 });
	await button(page, "Record a voice note").hover();
	await page.mouse.down();
	await page.getByText(/^-00:[12]/).waitFor();
	await page.mouse.up();
	await expect.poll(() => asked("imageUpload").length).toBe(1);

	await steer("instant", { status: "confirmed" });
	await app.arrivesAt("InstantConfirmation");
	await page.getByText("Your consultation is confirmed").waitFor();
	expect(await page.getByRole("textbox").last().inputValue()).toBe(
		"Allergic to penicillin",
	);
	await button(page, "Play").last().waitFor();
	await app.look(page, "instant-unsent");
	await unsent.click();
	const stored = () =>
		asked("addrepotsInapoointment")
			.slice(1)
			.map(({ body }) => body);
	await expect
		.poll(stored)
		.toMatchObject([
			{ reason: "Allergic to penicillin" },
			{ reason_att: expect.stringMatching(/aac$/) },
		]);
	await unsent.waitFor({ state: "detached" });
	expect(asked("imageUpload")).toHaveLength(2);
});

test("what is being written for the doctor when the session ends is there after the sign-in, and still to be sent", async () => {
	const page = await ask(300);
	// A consultation that has begun would lie over the card that leads back.
	for (const visit of careOf(app.sandbox.world).visits)
		if (visit.video && !visit.atOnce) visit.status = 1;
	await button(page, "Show details").click();
	await page.getByRole("textbox").last().fill("Allergic to penicillin");
	app.sandbox.world.sessions.clear();
	await steer("socket", {
		event: "ITC_EVENT",
		payload: { status: "waiting", apnt_id: "1" },
	});
	await button(page, "Login").click();
	await signIn(page);
	await page.getByText("You have signed in successfully").waitFor();
	await button(page, "Continue").click();

	await button(page, "View").first().click();
	await app.arrivesAt("WaitingToAccept");
	const note = page.getByRole("textbox").last();
	await expect.poll(() => note.inputValue()).toBe("Allergic to penicillin");
	const again = button(page, "Not sent. Tap to try again");
	await again.click();
	await again.waitFor({ state: "detached" });
	expect(asked("addrepotsInapoointment").at(-1)?.body).toMatchObject({
		reason: "Allergic to penicillin",
	});
});

test("nobody is free: the page says so by itself, another try begins anew, and a cancelled request ends", async () => {
	const page = await ask(4);
	await page.getByText(/All doctors are busy right now\. Try/).waitFor();
	// Doctors are asked again, though the answer that says so is lost.
	app.sandbox.controls.next("retryInstant", { lost: true });
	await button(page, "Try again").click();
	await button(page, "Try again").waitFor({ state: "detached" });
	await button(page, "Try again").waitFor();
	app.sandbox.controls.next("cancellInstant", { status: 1001, message: "No" });
	await button(page, "Cancel").click();
	await page.getByText("No", { exact: true }).waitFor();
	await page.waitForTimeout(2000);
	await button(page, "Cancel").click();
	await app.arrivesAt("CancelledScreen");
});
