import type { Locator, Page } from "playwright-core";
import { expect, test } from "vitest";
import { readTexts } from "../sandbox/texts.ts";
import type { RouteName } from "../src/navigation/names.ts";
import { visitApp } from "./browser.ts";

const app = visitApp();
const table = readTexts();

type Language = "ar" | "en";

async function visit(language: Language, route: RouteName, params = {}) {
	const page = await app.open({ language, phone: "500000001" });
	await page.getByRole("tab").first().waitFor();
	await go(page, route, params);
	const text = (key: string) => table[key]?.[language] ?? key;
	return {
		page,
		text,
		button: (key: string) =>
			page.getByRole("button", { name: text(key), exact: true }),
		says: (words: string | RegExp) => page.getByText(words).last().waitFor(),
	};
}

const go = (page: Page, route: RouteName, params: object) =>
	page.evaluate(
		([name, given]) =>
			(
				globalThis as unknown as {
					navigate(name: string, params: object): void;
				}
			).navigate(name, given),
		[route, params] as const,
	);

const { sent } = app;

test("a result is understood: what is out of its range, and how it has moved", async () => {
	const { page, text, button, says } = await visit("ar", "LabResults");
	await button("view_details").first().click();
	await says("الفحص الأساسي");
	await button("close").click();

	// The one without a page of the operator's.
	await page
		.getByRole("button", { name: new RegExp(`^${text("view")},`) })
		.nth(1)
		.click();
	await says("فيتامين د");
	await says("البوتاسيوم");
	await page
		.getByRole("switch", { name: table.abnormal_markers?.ar ?? "missing" })
		.click();
	await page.getByText("البوتاسيوم").waitFor({ state: "detached" });
	await page.getByRole("tab", { name: text("Analysis & Insights") }).click();
	await says("باختصار");
	await page.getByRole("tab", { name: text("Indicators") }).click();
	await says("البوتاسيوم");
	await app.look(page, "lab-report");
	await button("share").click();
	await page.waitForTimeout(2600);
	await app.look(page, "lab-report-paper");
	await button("close").click();
	await app.arrivesAt("LabAi");

	app.sandbox.controls.next("getLabApiGraph", { status: 1001, message: "لا" });
	await page.getByRole("button", { name: /فيتامين د/ }).click();
	await button("retry").last().click();
	// The newest of seven is in sight.
	const newest = page.locator("svg circle").last();
	await newest.waitFor();
	await page.waitForTimeout(700);
	const { x = 0 } = (await newest.boundingBox()) ?? {};
	expect(x).toBeGreaterThan(195);
	expect(x).toBeLessThan(390);
	await app.look(page, "lab-history");
});

test("nobody's results stand under another name", async () => {
	const { page, button, says } = await visit("ar", "LabResults");
	const card = page.getByText("مختبرات دقيق الطبية").first();
	await card.waitFor();
	const choose = async (from: RegExp, name: RegExp) => {
		await page.getByRole("button", { name: from }).last().click();
		await page.getByText(name).last().click();
	};
	app.sandbox.controls.next("getLabResults", { delay: 2500 });
	await choose(/سارة/, /يوسف/);
	app.sandbox.controls.next("getLabResults", {
		status: 1001,
		message: "الخدمة متوقفة",
	});
	await choose(/يوسف/, /ليان/);
	await says("الخدمة متوقفة");
	await page.waitForTimeout(2600);
	expect(await page.getByText("صورة الدم").count()).toBe(0);
	expect(await card.count()).toBe(0);
	await button("retry").click();
	await says(table.no_result?.ar ?? "");
});

test("the prescription that is opened is the one that is ordered, and once", async () => {
	const { page, text, button, says } = await visit(
		"ar",
		"MedicinePrescriptions",
	);
	const shown = (id: string) => page.getByText(id, { exact: false }).last();
	await shown("61004").waitFor();
	await go(page, "MedicinePrescriptionDetails", { pres_id: "61003" });
	await button("اطلب الأدوية").click();
	const pharmacies = page.getByRole("button", {
		name: new RegExp(text("select_pharmacy")),
	});
	await pharmacies.last().click();
	await says(/لا تستقبل الطلبات حالياً/);
	expect(sent("createPharmaOrder")).toHaveLength(1);

	await button("اطلب الأدوية").click();
	await pharmacies.first().dblclick();
	await app.arrivesAt("PrescriptionSentScreen");
	expect(sent("createPharmaOrder").slice(1)).toMatchObject([
		{ ref_id: "PR-61003", pharm_id: "9001" },
	]);
	await button("pres_cription").click();
	await app.arrivesAt("MedicinePrescriptions");

	await page
		.getByRole("button", { name: /./ })
		.filter({ hasText: "ديسمبر" })
		.first()
		.click();
	await app.arrivesAt("MedicinePrescriptionDetails");
	await page.getByText("61003").waitFor({ state: "detached" });

	// Back by the phone's own key, its page tells what has become of it.
	await go(page, "MedicinePrescriptionDetails", { pres_id: "61006" });
	await button("اطلب الأدوية").click();
	app.sandbox.controls.next("getPrescriptionDetailsV1", { drop: true });
	await pharmacies.first().click();
	await app.arrivesAt("PrescriptionSentScreen");
	await page.keyboard.press("Escape");
	await app.arrivesAt("MedicinePrescriptionDetails");
	await says("لدى الصيدلية");
	expect(await button("اطلب الأدوية").count()).toBe(0);
});

test("whoever sent a prescription without an answer sees that the pharmacy has it", async () => {
	const { page, text, button, says } = await visit(
		"ar",
		"MedicinePrescriptionDetails",
		{ pres_id: "61003" },
	);
	app.sandbox.controls.next("createPharmaOrder", { lost: true });
	await button("اطلب الأدوية").click();
	await page
		.getByRole("button", { name: new RegExp(text("select_pharmacy")) })
		.first()
		.click();
	await says("لا يوجد اتصال بالإنترنت");
	await says("لدى الصيدلية");
});

test("medicines come home, and on time", async () => {
	const { page, text, button, says } = await visit(
		"ar",
		"MedicinePrescriptionDetails",
		{ pres_id: "61002" },
	);
	await button("set_reminder").first().click();
	const set = button("set");
	await says(text("Set_Start_Day"));
	await set.click();
	await says(text("rem_time"));
	await set.click();
	await button("done").click();
	await says(new RegExp(text("sec_time")));
	await button(`${text("rem_time")}, ${text("sec_time")}`).click();
	// As early as the first.
	await set.click();
	await says(text("diff_time"));
	await page.getByLabel("ساعة").getByText("11", { exact: true }).click();
	await page.waitForTimeout(800);
	await set.click();
	await app.look(page, "reminder");
	// It is set, and nobody sets it twice, though the answer is lost.
	app.sandbox.controls.next("PrescribedSetReminder", { lost: true });
	await button("done").dblclick();
	await expect.poll(() => sent("PrescribedSetReminder")).not.toHaveLength(0);
	await page.getByRole("dialog").waitFor({ state: "detached" });
	await says(text("done"));
	await app.look(page, "reminder-set");
	await says(/11:\d\d/);
	const [body, ...more] = sent("PrescribedSetReminder");
	expect(more).toHaveLength(0);
	expect(Object.values(body?.med_schedule ?? {})).toEqual([
		[expect.stringMatching(/^10:/), expect.stringMatching(/^11:/)],
	]);

	await page.context().grantPermissions(["geolocation"]);
	await page
		.context()
		.setGeolocation({ latitude: 24.7136, longitude: 46.6753 });
	await button("اطلب الأدوية").click();
	await page.getByRole("radio", { name: "توصيل إلى المنزل" }).click();
	await button("continue").click();
	await button("use_current_location").click();
	await says(/شارع حائل/);
	await button("share_location").dblclick();
	await says("تم إرسال وصفتك");
	await app.look(page, "prescription-sent");
	expect(sent("submitPharmacyRequest")).toEqual([
		expect.objectContaining({ del_mode: 1, src: "Talvo", lat: "24.7136" }),
	]);
	await button("home").click();
	await app.arrivesAt("Dashboard");
});

test("a reminder that was set unheard is not set for another time as well", async () => {
	const { page, text, button, says } = await visit(
		"en",
		"MedicinePrescriptionDetails",
		{ pres_id: "61002" },
	);
	const offers = button("set_reminder");
	await offers.first().waitFor();
	const count = await offers.count();
	async function remind(part: Locator) {
		await offers.first().click();
		await says(text("Set_Start_Day"));
		await button("set").click();
		await says(text("rem_time"));
		await button("set").click();
		await button(`${text("rem_time")}, ${text("sec_time")}`).click();
		await part.click();
		await page.waitForTimeout(800);
		await button("set").click();
		await button("done").click();
	}
	app.sandbox.controls.next("PrescribedSetReminder", { lost: true });
	// After the look before it, neither the sheet nor the page hears what has become of it.
	for (const answer of [{ delay: 1 }, { http: 500, times: 2 }])
		app.sandbox.controls.next("getPrescriptionDetailsV1", answer);
	await remind(page.getByText("PM", { exact: true }).last());
	await says("Please check your internet connection");
	await page.keyboard.press("Escape");
	await page.getByRole("dialog").waitFor({ state: "detached" });
	await remind(page.getByLabel("Hour").getByText("11", { exact: true }));
	await says(/has a reminder already/);
	await expect.poll(() => offers.count()).toBe(count - 1);
	expect(sent("PrescribedSetReminder")).toHaveLength(1);
});

test("of two medicines with one number, each has a reminder of its own", async () => {
	const drug = { register_number: "7", type: 1, times: 1, is_medicine: true };
	const drugs = [
		{ ...drug, med_id: "1", is_reminder: true },
		{ ...drug, med_id: "2" },
	];
	app.sandbox.controls.next("getPrescriptionDetailsV1", {
		status: 1000,
		data: { drugs },
		times: 0,
	});
	const { button } = await visit("en", "MedicinePrescriptionDetails", {
		pres_id: "61002",
	});
	await button("set_reminder").click();
	await button("set").click();
	await button("set").click();
	await button("done").click();
	await expect
		.poll(() => sent("PrescribedSetReminder"))
		.toMatchObject([{ med_id: "2" }]);
});

test("a vaccine from elsewhere gets its certificate, once", async () => {
	const { page, text, button, says } = await visit("ar", "MedicalVaccination", {
		selectedPatient: { rel_id: "101", fn: "يوسف", ln: "العتيبي" },
		vacc_reps: [{ prd_id: "ST043", nme: "الأطفال" }],
	});
	await page
		.getByRole("button", { name: new RegExp(text("click_here")) })
		.click();
	await button("save").click();
	await says(text("entr_vccn_cntr"));
	await page.getByRole("button", { name: /مركز التطعيم/ }).click();
	await page
		.getByRole("textbox", { name: text("vccn_cntr") })
		.fill("مركز الحي");
	await button("save").last().click();
	await page.getByRole("button", { name: /التاريخ/ }).click();
	await button("select").click();
	await button("save").click();
	await says(text("upld_vccn_certificate"));
	const chooser = page.waitForEvent("filechooser");
	await button("upload").click();
	await button("documnt").click();
	await (await chooser).setFiles({
		name: "certificate.pdf",
		mimeType: "application/pdf",
		buffer: Buffer.from("a file"),
	});
	await page.getByLabel("certificate.pdf", { exact: true }).waitFor();
	await app.look(page, "certificate");
	await button("save").dblclick();
	await app.arrivesAt("MedicalVaccination");
	await page.getByRole("button", { name: new RegExp(text("edit")) }).waitFor();
	expect(sent("addVaccineCertificate")).toMatchObject([
		{ rel_id: "101", vac_id: "KV02", vac_center: "مركز الحي" },
	]);
	await app.look(page, "vaccinations");
});

test("a page of prescriptions that did not come is asked for again, and none is left out", async () => {
	const page1 = Array.from({ length: 10 }, (_, at) => ({
		prescription_id: `A${at}`,
		emp_name: "د. مها",
	}));
	const metaData = { total_pages: 2 };
	const next = (answer: object) =>
		app.sandbox.controls.next("GetPrescritpionOrderList", answer);
	next({ status: 1000, data: { data: page1, metaData } });
	next({ status: 1001, message: "الخدمة متوقفة" });
	next({
		status: 1000,
		data: { data: [{ prescription_id: "B1", emp_name: "د. ريم" }], metaData },
	});
	const { page, says } = await visit("ar", "MedicinePrescriptions");
	await page.getByText("A0").waitFor();
	await page.mouse.move(200, 500);
	await page.mouse.wheel(0, 3000);
	await says("الخدمة متوقفة");
	await page.mouse.wheel(0, -1500);
	await page.waitForTimeout(500);
	await page.mouse.wheel(0, 3000);
	await says("B1");

	// One of them goes to a pharmacy: the list tells it where someone has read on to.
	const last = page.getByText("B1");
	const place = await last.boundingBox();
	next({ status: 1000, data: { data: page1, metaData } });
	next({
		status: 1000,
		data: { data: [{ prescription_id: "B1", emp_name: "د. هند" }], metaData },
	});
	await page.evaluate(() =>
		(
			globalThis as unknown as {
				stores: typeof import("../src/stores").stores;
			}
		).stores.pharmacy.submitPharmacyRequest({
			apnt_id: "700101",
			del_mode: 0,
			src: "Talvo",
			lat: "24.7",
			lon: "46.7",
		}),
	);
	await says("د. هند");
	expect(await last.boundingBox()).toEqual(place);
	expect(sent("GetPrescritpionOrderList").map((body) => body.page)).toEqual([
		1, 2, 2, 1, 2,
	]);
});

test("a doctor is asked about a result once, though the answer was lost", async () => {
	const { button, page } = await visit("ar", "LabResults");
	await button("متابعة مجانية").first().click();
	await app.arrivesAt("CommonPatientDetails");
	await page.getByRole("radio").first().click();
	app.sandbox.controls.next("instLabfollowUp", { lost: true });
	await button("متابعة").click();
	await app.arrivesAt("WaitingToAccept");
	expect(sent("instLabfollowUp")).toHaveLength(1);
});
