import { expect, test } from "vitest";
import { minutesOf, timeOf } from "../sandbox/care/days.ts";
import { changes } from "../sandbox/care/products.ts";
import {
	app,
	care,
	choose,
	clock,
	held,
	hosted,
	type InPage,
	lab,
	list,
	onlyLayla,
	sent,
	video,
	visitor,
} from "./checkout.ts";
import { pick, times } from "./times.ts";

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
	const talk = async (aside = 0) => {
		await record.hover();
		const { x, y } = (await record.boundingBox()) ?? { x: 0, y: 0 };
		await page.mouse.down();
		// Only what is heard counts, and a slow phone opens its microphone late.
		await page.getByText(/^-00:[12]/).waitFor();
		await page.mouse.move(x + 24 - aside, y + 24, { steps: 4 });
		await page.mouse.up();
	};
	await talk(95);
	await record.waitFor();
	await talk();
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

test("two tests for one person are both booked", async () => {
	const visit = await visitor();
	await list(visit, {
		...lab,
		_service: 5,
		testReq: { 701: 1, 702: 1 },
		pacakgeReq: {},
		totalCount: 2,
	});
	await visit.time().click();
	const sara = visit.page.getByRole("checkbox", { name: "Sara" });
	for (const item of [0, 1]) await sara.nth(item).click();
	await visit.go.click();
	await expect
		.poll(() => sent("multiPatientPreBook"))
		.toMatchObject([
			{ multi_pkg_tst: [{ rel_id: "0", tests: ["701", "702"] }] },
		]);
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

		// Another time, while a file is on its way, and another person.
		const store = app.hold("imageUpload");
		await attach("ecg.pdf", "application/pdf");
		await page.getByRole("progressbar").first().waitFor();
		await page.keyboard.press("Escape");
		await visit.time().click();
		await visit.person(language === "ar" ? "يوسف" : "Yousef").click();
		store();
		await file("blood.pdf").waitFor();
		await file("ecg.pdf").waitFor();

		app.sandbox.controls.next("imageUpload", { delay: 1500 });
		await attach("x-ray.pdf", "application/pdf");
		await visit.go.click();
		await expect.poll(() => sent("videoprebook").length).toBe(1);
		expect(sent("videoprebook")[0].curr_medi_att).toMatchObject([
			{ file_nme: "blood.pdf" },
			{ file_nme: "ecg.pdf" },
			{ file_nme: "x-ray.pdf" },
		]);
	},
);
