import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { minutesOf, timeOf } from "../sandbox/care/days.ts";
import { changes } from "../sandbox/care/products.ts";
import { careOf } from "../sandbox/care/visits.ts";
import { readTexts } from "../sandbox/texts.ts";
import { type Visit, visitApp } from "./browser.ts";
import { pick, times } from "./times.ts";

const app = visitApp();
const PHONE = "500000001";
const table = readTexts();
type Language = "ar" | "en";

const care = () => careOf(app.sandbox.world);
/** What the servers keep for someone until it is paid for. */
const held = () => care().visits.filter(({ heldUntil }) => heldUntil);
const { sent } = app;

async function visitor({ language = "en", phone = PHONE }: Visit = {}) {
	const page = await app.open({ language, phone });
	await page.getByRole("tab").first().waitFor();
	const text = (key: string) => table[key][language as Language];
	const button = (name: string | RegExp) =>
		page.getByRole("button", { name, exact: true }).last();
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
type Visitor = Awaited<ReturnType<typeof visitor>>;

/** From the home to the providers' times, by the service's name. */
async function choose({ page, button, text }: Visitor, service: string) {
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
async function onlyLayla(page: Page) {
	await page.evaluate(() => {
		const { navigate } = globalThis as never as InPage;
		const name = localStorage.getItem("lang") === "en" ? "Layla" : "ليلى";
		navigate("SearchResults", { returnedData: name });
	});
	await expect.poll(() => page.getByText(/Wafa|وفاء/).count()).toBe(0);
	await times(page).first().waitFor();
}

/** A notification opens a past visit over the booking; its doctor is booked once more. */
async function bookAgain({ button, text, time }: Visitor) {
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
function clock(time: string, { text }: Visitor) {
	const [hour, minute] = time.split(":");
	const half = text(Number(hour) < 12 ? "am" : "pm");
	return `${String(Number(hour) % 12 || 12).padStart(2, "0")}:${minute} ${half}`;
}

test.each([
	["en", "Video consultation", "ST11"],
	["ar", "زيارة طبيب منزلية", "ST01"],
	["en", "Nurse", "ST03"],
	["ar", "علاج طبيعي", "ST02"],
] as const)(
	"%s, %s: what is booked is what the page says, once",
	async (language, service, prd_id) => {
		// What a nurse or therapist comes for is known: no page asks for it.
		Object.assign(changes(app.sandbox.world), {
			ST030: { prd_id: "ST03", is_grouped: false, tasks: ["902"] },
			ST02: { treatments: ["802"] },
		});
		const visit = await visitor({ language });
		await choose(visit, service);
		await visit.time(1).click();
		await visit.person(language === "ar" ? "ليان" : "Layan").click();
		await visit.note.fill("Fever, 39°");
		const page = await visit.page.locator("body").innerText();
		await app.look(visit.page, `checkout-${prd_id}`);
		await visit.go.dblclick();
		await expect.poll(() => held().length).toBe(1);
		await visit.page.waitForTimeout(300);

		const [{ provider, slt_tym, date, price, addr, ...booked }] = held();
		expect(held()).toHaveLength(1);
		expect(booked).toMatchObject({
			rel_id: "102",
			reason: "Fever, 39°",
			prd_id,
		});
		const { name } = prd_id === "ST03" ? provider.facility : provider;
		expect(page).toContain(name[language === "ar" ? 1 : 0]);
		expect(page).toContain(clock(slt_tym, visit));
		expect(page).toMatch(
			new RegExp(`${date.slice(-2)} \\S+ ${date.slice(0, 4)}`),
		);
		expect(page).toContain(String(price));
		expect(page).toContain(addr);
		expect(addr === "").toBe(prd_id === "ST11");
	},
);

test("a reason in words and a voice note go along as they stand on the page, also after a way back", async () => {
	const visit = await visitor();
	const { page, text, button, go, note, person } = visit;
	await page.context().grantPermissions(["microphone"]);
	await list(visit, video);
	await visit.time().click();
	await person("Layan").click();
	const record = button(text("record_voice_note"));
	const talk = async (seconds: number, aside = 0) => {
		const { x, y } = (await record.boundingBox()) ?? { x: 0, y: 0 };
		await page.mouse.move(x + 20, y + 20);
		await page.mouse.down();
		await page.waitForTimeout(1000 + seconds * 1000);
		await page.mouse.move(x + 20 - aside, y + 20, { steps: 4 });
		await page.mouse.up();
	};
	await talk(1.3, 95);
	await record.waitFor();
	await talk(1.5);
	await button(text("play")).waitFor();
	await note.fill("Fever since Monday");

	await button(text("back")).click();
	await visit.time().click();
	await person("Layan").click();
	await button(text("play")).waitFor();
	await note.press("End");
	await page.keyboard.type(", 39°");
	// Nobody is booked without what they have said.
	app.sandbox.controls.next("imageUpload", { drop: true });
	await go.click();
	await page.getByText(text("audio_upload_failed")).waitFor();
	await page.waitForTimeout(2000);
	expect(held()).toEqual([]);
	await go.click();
	await expect
		.poll(() => held())
		.toMatchObject([
			{
				reason: "Fever since Monday, 39°",
				voice_note: expect.stringMatching(/^http.+aac$/),
			},
		]);
	expect(sent("imageUpload")).toHaveLength(2);
});

interface InPage {
	stores: typeof import("../src/stores").stores;
	navigate(name: string, params?: object): void;
}

const video = { _service: 0, _serviceId: "ST1", _empTypeId: "1" };
const lab = { _service: 4, _serviceId: "ST0", _empTypeId: "4" };

/** To the times without the pages before them. */
async function list({ page }: Visitor, choices: object) {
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

async function signIn({ page, text, button }: Visitor) {
	const code = page.getByLabel(new RegExp(`^${text("code_digit")} \\d$`));
	await page
		.getByRole("textbox", { name: text("enter_your_phone_number") })
		.fill(PHONE);
	await button(text("continue")).click();
	await code.first().waitFor();
	await page.waitForTimeout(700);
	await page.keyboard.type("1234");
}

const slotIn = (page: Page) =>
	page.evaluate(() => {
		const { bookings } = (globalThis as never as InPage).stores;
		return String(bookings.doctorsBioData.Slot?.slt_id);
	});

test("a guest signs in on the way and goes on with the time that was tapped", async () => {
	const visit = await visitor({ language: "ar", phone: "" });
	const { page, person, text } = visit;
	await list(visit, { ...lab, _packages: ["751"], isPackage: true });
	await visit.time(1).click();
	await signIn(visit);
	await page.getByText(text("welcome_msg")).waitFor();
	await page.getByRole("dialog").getByRole("button").click();
	await person("هدى").click();
	const slot = await slotIn(page);
	await visit.go.click();
	await expect
		.poll(() => held())
		.toMatchObject([{ rel_id: "103", slt_id: slot }]);
	expect(sent("prebookAppointment")).toMatchObject([
		{ packages: ["751"], pid: "103", relative: true, lat: "24.69" },
	]);
	await page.frameLocator("iframe").locator("#pay").click();
	await page.getByText("تم حجز موعدك").waitFor();
	await page.getByText(/هدى/).waitFor();
});

test("a doctor booked again from a notification gets pages of their own; below, the first booking waits", async () => {
	const visit = await visitor();
	const { page, button, go, note, person, time } = visit;
	await choose(visit, "Video consultation");
	await time(1).click();
	await person("Layan").click();
	await note.fill("Fever since Monday");

	await bookAgain(visit);
	await app.arrivesAt("CommonPatientDetails");
	expect(await note.last().inputValue()).toBe("");
	// The session ends over both; each is still itself after the sign-in.
	await person("Sara").last().click();
	await page.waitForTimeout(1000);
	app.sandbox.world.sessions.clear();
	await go.click();
	await button("Login").click();
	await signIn(visit);
	await app.arrivesAt("CommonPatientDetails");
	await page.getByRole("heading", { name: "Maha" }).last().waitFor();
	const backOne = async () => {
		await page.keyboard.press("Escape");
		return app.screens().at(-1);
	};
	for (const below of ["CompletedScreen", "CommonPatientDetails"])
		await expect.poll(backOne, { interval: 1200, timeout: 15_000 }).toBe(below);
	expect(await note.inputValue()).toBe("Fever since Monday");
	await go.click();
	await expect.poll(() => held().length).toBe(1);
	const [{ provider, ...booked }] = held();
	expect(booked).toMatchObject({ rel_id: "102", reason: "Fever since Monday" });
	expect(provider.name[0]).toContain("Layla");
});

test("a free follow-up is free, for the patient of the visit", async () => {
	const visit = await visitor();
	const { page, go, person, time, button, text } = visit;
	const past = care().visits.find(({ provider }) => provider.id === "2109");
	app.sandbox.push("opened", {
		data: { type: "in_app", apnt_id: past?.apnt_id ?? "", status: "4" },
	});
	await app.arrivesAt("CompletedScreen");
	await button(text("close")).click();
	await button("Free follow-up").click();
	await time().click();
	await person("Sara").click();
	await page.getByText("Free", { exact: true }).waitFor();
	await go.click();
	await page.getByText("Your appointment is booked").waitFor();
	expect(sent("followUp")).toMatchObject([{ parent_apnt_id: past?.apnt_id }]);
	expect(care().visits.at(-1)).toMatchObject({ price: 0, rel_id: "0" });
});

test("a booking made over the payment of another has a payment of its own; below, the first can still be paid", async () => {
	const visit = await visitor();
	const { page, button, go, note, person, time } = visit;
	await list(visit, { ...lab, _packages: ["751"], isPackage: true });
	await time(1).click();
	await person("Layan").click();
	await go.click();
	await hosted(page).locator("#pay").waitFor();

	await bookAgain(visit);
	await person("Sara").last().click();
	await note.last().fill("Headache");
	await page.waitForTimeout(2000);
	await go.click();
	await app.arrivesAt("Payment");
	const paying = page.frameLocator("iframe >> nth=-1");
	await paying.getByRole("button", { name: "declined card" }).click();
	await button("Try again").click();
	await app.arrivesAt("CommonPatientDetails");
	expect(await note.last().inputValue()).toBe("Headache");

	for (const below of ["SearchResults", "CompletedScreen", "Payment"]) {
		await page.waitForTimeout(700);
		await page.keyboard.press("Escape");
		await app.arrivesAt(below);
	}
	await hosted(page).locator("#pay").click();
	await page.getByText("Your appointment is booked").waitFor();
	expect(care().visits.filter(({ charges }) => charges)).toMatchObject([
		{ rel_id: "102", prd_id: "ST04", paid: true },
	]);
});

test("a time that someone else took leads back to the others; what was typed is still there", async () => {
	const visit = await visitor();
	const { page, note, person, go } = visit;
	await list(visit, video);
	// At the first one Sara has a visit of her own.
	await visit.time(1).click();
	await person("Sara").click();
	await note.fill("Headache");
	const [other] = care().visits;
	const slt_id = await slotIn(page);
	care().hold({ ...other, account: "1002", slt_id, status: 0 });
	await go.click();
	await page.getByText(/Someone has just booked this time/).waitFor();
	await app.look(page, "checkout-taken");
	// Back in the list, which no longer has it.
	await note.waitFor({ state: "detached" });
	await visit.time().click();
	expect(await note.inputValue()).toBe("Headache");
	await page.getByRole("radio", { name: "Sara", checked: true }).waitFor();
	await go.click();
	await expect.poll(() => held().length).toBe(2);
	expect(held()[1]).toMatchObject({ rel_id: "0", reason: "Headache" });
	expect(held()[1].slt_id).not.toBe(slt_id);
});

const hosted = (page: Page) => page.frameLocator("iframe");

test("an hour on video is quoted, held, paid, confirmed and moved as an hour", async () => {
	const visit = await visitor();
	const { page, person, go } = visit;
	await list(visit, video);
	const hour = page.getByRole("radio", { name: "60 minutes" });
	await hour.click();
	await times(page).first().waitFor();
	// Another day is no reason for a shorter consultation.
	await pick(page, 2);
	await page
		.getByRole("radio", { name: "60 minutes", checked: true })
		.waitFor();
	await onlyLayla(page);
	await times(page).first().click();
	await person("Layan").click();
	const told = await page.locator("body").innerText();
	await go.click();
	await expect.poll(() => held().length).toBe(1);
	const [booked] = held();
	const { provider, date, slt_tym } = booked;
	const end = timeOf(minutesOf(slt_tym) + 60);
	const span = `${clock(slt_tym, visit)} – ${clock(end, visit)}`;
	const price = String(provider.fee * 2);
	expect(told).toContain(span);
	expect(told).toContain(price);
	expect(booked.price).toBe(provider.fee * 2);
	const half = timeOf(minutesOf(slt_tym) + 30);
	const free = (time: string) =>
		care()
			.slots(provider, date)
			.find(({ strt_tym }) => strt_tym === time)?.available;
	expect([free(slt_tym), free(half)]).toEqual([false, false]);

	await hosted(page).getByText(price).waitFor();
	await hosted(page).locator("#pay").click();
	await page.getByText("Your appointment is booked").waitFor();
	await page.getByText(span).waitFor();
	await page.getByText(price).first().waitFor();
	await app.look(page, "confirmation-hour");

	await page.evaluate(async (id) => {
		const { stores, navigate } = globalThis as never as InPage;
		const { responce } =
			await stores.appointments.multiPatientAppointmentHistory({ value: id });
		stores.appointments.appointmentDocDetails = responce?.data ?? {};
		stores.bookings.setSearchDate(responce?.data?.tz_date ?? "");
		navigate("FollowupSelectSlot");
	}, booked.apnt_id);
	await times(page).first().waitFor();
	await app.look(page, "reschedule-hour");
	await times(page).last().click();
	await page.getByRole("button", { name: "Confirm" }).click();
	await expect.poll(() => booked.slt_tym).not.toBe(slt_tym);
	expect(sent("updateSchedule")).toMatchObject([
		{ end_tym: timeOf(minutesOf(booked.slt_tym) + 60) },
	]);
	expect([free(half), free(booked.slt_tym)]).toEqual([true, false]);
	expect(free(timeOf(minutesOf(booked.slt_tym) + 30))).toBe(false);
});

test.each([
	["a declined card", "declined card"],
	["a cancelled payment", "Cancel"],
])(
	"%s leads back to the booking, and its time can be had again",
	async (_, way) => {
		const visit = await visitor();
		const { page, note, person, go, button } = visit;
		await list(visit, video);
		await visit.time().click();
		await person("Layan").click();
		await note.fill("Fever");
		const slot = await slotIn(page);
		await go.click();
		await hosted(page).getByRole("button", { name: way }).click();
		if (way === "Cancel") {
			await note.waitFor({ state: "detached" });
			await visit.time().click();
		} else {
			await page.getByText("The payment did not go through").waitFor();
			await app.look(page, "payment-declined");
			await button("Try again").click();
		}
		await page.getByRole("radio", { name: "Layan", checked: true }).waitFor();
		expect(await note.inputValue()).toBe("Fever");
		expect(await slotIn(page)).toBe(slot);
		// The button takes no second press right after the first.
		await page.waitForTimeout(2000);
		await go.click();
		await hosted(page).locator("#pay").click();
		await page.getByText("Your appointment is booked").waitFor();
		expect(care().visits.filter(({ slt_id }) => slt_id === slot)).toMatchObject(
			[{ paid: true, charges: 1, rel_id: "102", reason: "Fever" }],
		);
	},
);

test("a booking that comes without a payment page is looked up, not taken for paid or lost", async () => {
	const visit = await visitor();
	const { page, person, go } = visit;
	await list(visit, video);
	await visit.time().click();
	await person("Sara").click();
	app.sandbox.controls.next("videoprebook", {
		status: 1000,
		data: { bookingid: "1", ref_id: "R1" },
	});
	await go.click();
	await page.getByText("We could not confirm your booking yet").waitFor();
	expect(sent("videopostbook")).toMatchObject([{ ref_id: "R1" }]);
});

/** A relative whose identity was never given. */
const addNoura = () =>
	app.sandbox.world.accounts[0].relatives?.push({
		rel_id: "104",
		id: "2",
		fn: "Noura",
		ln: "Al-Otaibi",
		gnd: "F",
		natio: "",
		identity: "",
	});

test("nobody is booked without an identity, nor whoever was chosen before", async () => {
	addNoura();
	const visit = await visitor();
	const { page, person, go, button, text } = visit;
	await list(visit, video);
	await visit.time().click();
	await person("Sara").click();
	await person("Noura").click();
	const sheet = page.getByRole("dialog");
	await sheet.getByText("Complete the patient’s details").waitFor();
	await page.waitForTimeout(500);
	await app.look(page, "checkout-identity");
	await page.keyboard.press("Escape");
	await sheet.waitFor({ state: "detached" });
	await go.click();
	await page.getByText("Choose who this is for, or add a patient").waitFor();
	expect(held()).toEqual([]);

	await person("Noura").click();
	const number = sheet.getByRole("textbox", { name: text("identity_number") });
	await number.fill("10-2");
	await button(text("submit")).click();
	await sheet.getByText(text("please_select_identity")).waitFor();
	await sheet.getByText(text("select"), { exact: true }).click();
	await page.getByText("Saudi Arabia").last().click();
	await button(text("submit")).click();
	await sheet.getByText(text("please_select_number")).waitFor();
	await number.fill("1029384756");
	await button(text("submit")).click();
	await sheet.waitFor({ state: "detached" });
	expect(sent("personalDetails").concat(sent("updatePersonalDetails"))).toEqual(
		[
			{
				email: "",
				type: "personal",
				identity: "1029384756",
				natio: "SA",
				rel_id: "104",
			},
		],
	);
	await go.click();
	await expect.poll(() => held()).toMatchObject([{ rel_id: "104" }]);
});

test("whoever has just given their identity is still asked about their health", async () => {
	addNoura();
	const visit = await visitor();
	const { page, button, text } = visit;
	await list(visit, { ...video, showQuestions: true });
	await visit.time().click();
	await visit.person("Noura").click();
	const sheet = page.getByRole("dialog");
	await sheet
		.getByRole("textbox", { name: text("identity_number") })
		.fill("1029384756");
	await sheet.getByText(text("select"), { exact: true }).click();
	await page.getByText("Saudi Arabia").last().click();
	await button(text("submit")).click();
	await page
		.getByRole("radio", { name: text("no"), exact: true })
		.first()
		.waitFor();
});

test("a session that ends under the page comes back to it, with everything in place", async () => {
	const visit = await visitor();
	const { page, note, person, go, button } = visit;
	await list(visit, video);
	await visit.time(1).click();
	await person("Yousef").click();
	await note.fill("Cough since Monday");
	// Any address that can be read stands for a recording.
	await page.evaluate(() =>
		(globalThis as never as InPage).stores.common.setAudioPath(location.href),
	);
	app.sandbox.world.sessions.clear();
	await go.click();
	await button("Login").click();
	await signIn(visit);
	await person("Yousef").waitFor();
	expect(await note.inputValue()).toBe("Cough since Monday");
	await button("Play").waitFor();
	await expect
		.poll(() => person("Yousef").getAttribute("aria-checked"))
		.toBe("true");
	await page.waitForTimeout(500);
	await app.look(page, "checkout-resumed");
	const dialog = page.getByRole("dialog").getByRole("button");
	if (await dialog.count()) await dialog.click();
	await go.click();
	await expect
		.poll(() => held())
		.toMatchObject([{ rel_id: "101", reason: "Cough since Monday" }]);
	const [first, second] = sent("videoprebook");
	expect(second).toEqual({
		...first,
		reason_att: expect.stringMatching(/^http.+aac$/),
	});
});

test("a server that refuses or is away costs nothing but another press", async () => {
	const visit = await visitor();
	const { page, note, person, go } = visit;
	const { next } = app.sandbox.controls;
	next.call(app.sandbox.controls, "patientsDetails", { drop: true });
	await list(visit, video);
	// At the first one Sara has a visit with this doctor already.
	await visit.time(1).click();
	await page.getByRole("button", { name: "Try again" }).click();
	await person("Sara").click();
	await note.fill("Sore throat");
	next.call(app.sandbox.controls, "videoprebook", {
		status: 1001,
		message: "The clinic is closed",
	});
	next.call(app.sandbox.controls, "videoprebook", { drop: true });
	await go.click();
	await page.getByText("The clinic is closed").waitFor();
	await page.waitForTimeout(2100);
	await go.click();
	await expect.poll(() => sent("videoprebook").length).toBe(2);
	await page.waitForTimeout(2100);
	await go.click();
	await expect
		.poll(() => held())
		.toMatchObject([{ rel_id: "0", reason: "Sore throat" }]);
});

test("what costs nothing is booked at once", async () => {
	const visit = await visitor({ language: "ar" });
	const { page, person, go } = visit;
	await list(visit, video);
	await page.evaluate(() =>
		(globalThis as never as InPage).navigate("SearchResults", {
			returnedData: "وفاء",
		}),
	);
	await page.getByText("د. وفاء العمري").waitFor();
	await visit.time().click();
	await page.getByText("مجاناً").last().waitFor();
	await person("سارة").click();
	await go.click();
	const ids = () =>
		page.evaluate(
			() => (globalThis as never as InPage).stores.bookings.bookingId,
		);
	await expect.poll(ids).toMatch(/^R/);
	expect(care().held(await ids())).toMatchObject({
		paid: true,
		provider: { name: ["Dr. Wafa Al-Amri", "د. وفاء العمري"] },
	});
});

test("whoever was booked without an answer is shown their visit at the next try, not that someone took its time", async () => {
	const visit = await visitor();
	const { page, person, go } = visit;
	await list(visit, video);
	await page.evaluate(() =>
		(globalThis as never as InPage).navigate("SearchResults", {
			returnedData: "Wafa",
		}),
	);
	await page.getByText("Dr. Wafa Al-Amri").waitFor();
	await visit.time().click();
	await person("Sara").click();
	app.sandbox.controls.next("videoprebook", { lost: true });
	await go.click();
	await page.getByText("Please check your internet connection").waitFor();
	await page.waitForTimeout(2100);
	await go.click();
	await page.getByText("Appointment number").waitFor();
	await page.getByText("Dr. Wafa Al-Amri").waitFor();
	expect(sent("videoprebook")).toHaveLength(1);
});

test("several tests for several people are one booking, with one entry for each of them", async () => {
	const visit = await visitor();
	const { page, go } = visit;
	await list(visit, {
		...lab,
		_service: 5,
		testReq: { 701: 1 },
		pacakgeReq: { 751: 2 },
		totalCount: 3,
	});
	await visit.time().click();
	const chip = (name: string, item: number) =>
		page.getByRole("checkbox", { name }).nth(item);
	await chip("Sara", 0).click();
	await chip("Layan", 0).click();
	await page.getByText("Raise the number of people").waitFor();
	await chip("Sara", 1).click();
	await go.click();
	await page.getByText("Choose a patient for each test").waitFor();
	await chip("Layan", 1).click();
	// Any address that can be read stands for a recording.
	await page.evaluate(() => {
		const { common } = (globalThis as never as InPage).stores;
		common.setAudioPath(location.href);
	});
	await go.click();
	await expect.poll(() => sent("multiPatientPreBook").length).toBe(1);
	expect(sent("multiPatientPreBook")[0]).toMatchObject({
		multi_pkg_tst: [
			{ rel_id: "0", tests: ["701"], packages: ["751"] },
			{ rel_id: "102", packages: ["751"] },
		],
		reason_att: expect.stringMatching(/^http.+aac$/),
		lat: "24.69",
		add: "Al Olaya, Riyadh",
	});
	await expect
		.poll(() => held())
		.toMatchObject([{ provider: { kind: "lab" } }]);
});

test.each(["ar", "en"] as const)(
	"%s: whoever is chosen answers the health questions first, and what they say is kept",
	async (language) => {
		const visit = await visitor({ language });
		const { page, text, button } = visit;
		const patient = visit.person(language === "ar" ? "ليان" : "Layan");
		await list(visit, { ...video, showQuestions: true });
		await visit.time().click();
		await patient.click();

		const sheet = page.getByRole("dialog").last();
		const choose = (answer: string) =>
			sheet.getByRole("radio", { name: text(answer), exact: true });
		await choose("no").first().waitFor();
		await page.waitForTimeout(500);
		await app.look(page, `questions-${language}`);
		const [height, weight] = await sheet.getByRole("textbox").all();
		await height.fill("١٤٢");
		await weight.fill(".");
		expect(await button(text("save")).isDisabled()).toBe(true);
		for (const no of await choose("no").all()) await no.click();
		await choose("yes").nth(1).click();
		await button(text("save")).click();
		await sheet.getByText(text("crct_weight")).waitFor();
		await weight.fill("38.5");
		// Closed before they are saved, the answers stand as well.
		await sheet.getByRole("button", { name: text("close") }).click();
		await sheet.waitFor({ state: "detached" });
		await patient.click();
		await height.click();
		expect(await height.inputValue()).toBe("142");
		app.sandbox.controls.next("saveQuestionnaires", {
			status: 1001,
			message: "Not now",
		});
		await button(text("save")).click();
		await page.getByText("Not now").waitFor();
		expect(await weight.inputValue()).toBe("38.5");
		await button(text("save")).click();
		await button(text("edit")).waitFor();
		await app.look(page, `questions-saved-${language}`);

		// Closed, nobody is chosen; asked again, the answers are there.
		await sheet.getByRole("button", { name: text("close") }).click();
		await sheet.waitFor({ state: "detached" });
		expect(await patient.getAttribute("aria-checked")).not.toBe("true");
		await patient.click();
		await button(text("save")).click();
		await button(text("edit")).waitFor();
		await button(text("continue")).click();
		await page.getByRole("radio", { checked: true }).waitFor();
		const [{ relatives = [] }] = app.sandbox.world.accounts;
		expect(relatives.find(({ rel_id }) => rel_id === "102")).toMatchObject({
			hgt: "142",
			wgt: "38.5",
			questionnaires: { q1: false, q2: true, q3: false },
		});
		await visit.go.click();
		await expect.poll(() => held()).toMatchObject([{ rel_id: "102" }]);
	},
);

test("a donor who was chosen before the page is asked as well", async () => {
	const visit = await visitor();
	const { page, text, button } = visit;
	await page.evaluate(() => {
		const { stores, navigate } = globalThis as never as InPage;
		stores.talvo.saveLocation({
			currLocationDetails: "Al Olaya, Riyadh",
			geoLat: 24.69,
			geoLng: 46.685,
		});
		Object.assign(stores.bookings, {
			_service: 11,
			productId: "ST044",
			selectedPatientInfo: { rel_id: "102", fn: "Layan", ln: "Harbi" },
		});
		navigate("CommonPatientDetails");
	});
	await visit.go.click();
	const no = page.getByRole("radio", { name: text("no"), exact: true });
	await no.first().waitFor();
	expect(app.screens()).not.toContain("BloodEnroll");
	for (const option of await no.all()) await option.click();
	await button(text("done")).click();
	await button(text("ok")).click();
	await app.arrivesAt("BloodEnroll");
});

test.each(["ar", "en"] as const)(
	"%s: files go along, whatever happens on the way; the booking waits for the last one",
	async (language) => {
		const visit = await visitor({ language });
		const { page, text, button } = visit;
		const attach = async (name: string, mimeType: string) => {
			await button(text("upload_from")).click();
			const choosing = page.waitForEvent("filechooser");
			await button(text("documnt")).click();
			const buffer = Buffer.from("a file");
			await (await choosing).setFiles({ name, mimeType, buffer });
		};
		const file = (name: string) => page.getByLabel(name, { exact: true });
		await choose(
			visit,
			language === "ar" ? "استشارة فيديو" : "Video consultation",
		);
		await visit.time(1).click();
		await visit.person(language === "ar" ? "ليان" : "Layan").click();
		await attach("blood.pdf", "application/pdf");
		await file("blood.pdf").waitFor();

		await attach("notes.txt", "text/plain");
		await page.getByText(/PDF file|ملف PDF/).waitFor();
		app.sandbox.controls.next("imageUpload", { drop: true });
		await attach("broken.pdf", "application/pdf");
		await page.getByText(/internet|بالإنترنت/).waitFor();

		// Another time, and another person.
		await page.keyboard.press("Escape");
		await visit.time(2).click();
		await visit.person(language === "ar" ? "يوسف" : "Yousef").click();
		await file("blood.pdf").waitFor();

		app.sandbox.controls.next("imageUpload", { delay: 1500 });
		await attach("x-ray.pdf", "application/pdf");
		await visit.go.click();
		await expect
			.poll(() => sent("videoprebook").length, { timeout: 6000 })
			.toBe(1);
		expect(sent("videoprebook")[0].curr_medi_att).toMatchObject([
			{ file_nme: "blood.pdf" },
			{ file_nme: "x-ray.pdf" },
		]);
	},
);
