import { expect, test } from "vitest";
import {
	addNoura,
	app,
	held,
	type InPage,
	list,
	sent,
	video,
	visitor,
} from "./checkout.ts";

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

test("a prescription that is still on its way does not go along for another patient", async () => {
	const visit = await visitor();
	const { page, text, button, person, time, go } = visit;
	const nurse = { _service: 3, _serviceId: "ST0", _empTypeId: "3" };
	// An injection asks for one.
	await list(visit, { ...nurse, productId: "ST03", _tasks: ["901"] });
	await time().click();
	await person("Layan").click();
	const store = app.hold("imageUpload");
	await button(text("upload_from")).click();
	const choosing = page.waitForEvent("filechooser");
	await button(text("documnt")).click();
	const file = { name: "layan.pdf", mimeType: "application/pdf" };
	await (await choosing).setFiles({ ...file, buffer: Buffer.from("a file") });
	const busy = page.getByRole("progressbar");
	await busy.waitFor();
	await person("Yousef").click();
	store();
	await busy.waitFor({ state: "detached" });
	await go.click();
	await expect
		.poll(() => sent("prebookAppointment"))
		.toMatchObject([{ pid: "101", curr_medi_att: [] }]);
});

test("papers go to the doctor with the person whose they are, also when somebody who was added is chosen meanwhile", async () => {
	const visit = await visitor();
	const { page, text, button, person, time, go } = visit;
	await list(visit, video);
	await time().click();
	await person("Sara").click();
	await button(text("add_patient")).click();
	await app.arrivesAt("AddNewpatientScreen");
	addNoura({ natio: "SA", identity: "1029384756" });
	await page.evaluate(() => {
		(globalThis as never as InPage).stores.bookings.refreshPage = true;
	});
	app.sandbox.controls.next("patientsDetails", { delay: 1500 });
	await page.keyboard.press("Escape");
	await button(text("choose_from")).click();
	await page.getByRole("checkbox").first().click();
	const noura = { name: "Noura", checked: true, includeHidden: true };
	await page.getByRole("radio", noura).waitFor({ state: "attached" });
	await button(text("select")).click();
	await go.click();
	await expect
		.poll(() => sent("videoprebook"))
		.toMatchObject([{ pid: "104", medi_pres_att: [] }]);
});
