import { expect, test } from "vitest";
import { readTexts } from "../sandbox/texts.ts";
import { signIn, visitApp } from "./browser.ts";

const app = visitApp();
const texts = readTexts();
const text = (key: string) => texts[key].ar;

type Page = Awaited<ReturnType<typeof app.open>>;

async function enter(page: Page, phone?: string) {
	await signIn(page, phone);
	// The greeting.
	await page.getByRole("button", { name: "متابعة" }).last().click();
	await page.getByRole("dialog").waitFor({ state: "detached" });
}

async function atFile() {
	const page = await app.open({ phone: "500000001" });
	const press = (name: string | RegExp) =>
		page
			.getByRole("button", { name, exact: typeof name === "string" })
			.last()
			.click();
	/** Through the header, wherever a page shows someone's records. */
	async function become(from: string, to: string) {
		await press(from);
		const sheet = page.getByRole("dialog");
		await sheet.getByText(to, { exact: true }).last().click();
		await sheet.waitFor({ state: "detached" });
	}
	const back = () => press("رجوع");
	await page.getByRole("tab", { name: "الملف الطبي" }).click();
	await page.getByRole("button", { name: /^الملف الصحي/ }).waitFor();
	return { page, press, become, back };
}

const { sent } = app;

test("a child's file: an allergy and a weight are kept under the child's name, and the way back leads to the child", async () => {
	const { page, press, become, back } = await atFile();
	await become("سارة الحربي", "ليان العتيبي");
	await press(/^الملف الصحي/);
	await page.getByRole("button", { name: "ليان العتيبي" }).last().waitFor();

	const allergies = page.getByRole("radiogroup", {
		name: "هل لديك حساسية من شيء؟",
	});
	await allergies.getByRole("radio", { name: "نعم" }).click();
	await press("إضافة");
	const sheet = page.getByRole("dialog");
	await sheet.getByRole("checkbox", { name: "البنسلين" }).click();
	// What is still in the field counts as well.
	await sheet.getByRole("textbox").fill(" القطط ");
	await sheet.getByRole("button", { name: "حفظ" }).click();
	await sheet.waitFor({ state: "detached" });
	await app.look(page, "medical-health");

	await press(/^الوزن/);
	await sheet.getByRole("textbox").fill("14.5");
	await sheet.getByRole("button", { name: "حفظ" }).click();
	await page.getByText("تم حفظ إجاباتك").waitFor();
	const [profile] = sent("personalDetails").slice(-1);
	expect(profile).toMatchObject({
		type: "medical",
		wgt: "14.5",
		have_allergy: true,
		list_allergy: ["1"],
		other_allergies: ["القطط"],
		have_curr_med: false,
	});
	await back();
	await page.getByRole("button", { name: "ليان العتيبي" }).waitFor();
	const of = sent("getMedicalRecords").slice(-1)[0].rel_id;
	expect(profile.rel_id).toBe(of);
});

test("the right person: no late or refused answer puts anyone's papers under another name", async () => {
	const { page, press, become } = await atFile();
	await press(/^تقارير الحالة/);
	await page.getByText("د. مها الحارثي").first().waitFor();
	app.sandbox.controls.next("getCaseReport", { delay: 2500 });
	await become("سارة الحربي", "يوسف العتيبي");
	expect(await page.getByText("د. مها الحارثي").count()).toBe(0);
	app.sandbox.controls.next("getCaseReport", {
		status: 1001,
		message: "غير متاح الآن",
	});
	await become("يوسف العتيبي", "هدى الحربي");
	await page.getByText("غير متاح الآن").last().waitFor();
	await page.waitForTimeout(3000);
	expect(await page.getByText(text("no_result")).count()).toBe(0);
	await app.look(page, "medical-refused");
	await press(text("retry"));
	await page.getByText("غير متاح الآن").first().waitFor({ state: "detached" });
});

test("habits that are saved late do not close the page of whoever was chosen meanwhile", async () => {
	const { page, press, become } = await atFile();
	await press(/^نمط الحياة/);
	await page.getByRole("button", { name: "سارة الحربي" }).last().waitFor();
	const answer = app.hold("personalDetails");
	await press("حفظ");
	await become("سارة الحربي", "يوسف العتيبي");
	answer();
	await page.getByText("تم حفظ إجاباتك").waitFor();
	await page.waitForTimeout(1000);
	expect(app.screens().at(-1)).toBe("LifeStyle");
	await page.getByRole("button", { name: "يوسف العتيبي" }).last().waitFor();
	await press("حفظ");
	await expect.poll(() => sent("personalDetails").length).toBe(2);
	expect(sent("personalDetails").map(({ rel_id }) => rel_id)).toEqual([
		"0",
		"101",
	]);
});

test("an X-ray is kept once, renamed and deleted, and the file follows", async () => {
	const { page, press, become, back } = await atFile();
	await become("سارة الحربي", "يوسف العتيبي");
	await press(/^التقارير الطبية/);
	await press(/إضافة تقرير طبي/);
	await page.getByRole("radio", { name: "الأشعة" }).click();
	await press("حفظ");
	for (const fault of ["please_select_report", "please_enter_valid_name"])
		await page.getByText(text(fault)).waitFor();
	async function chooseType() {
		await press(/^النوع/);
		await page.getByText("أشعة سينية", { exact: true }).last().click();
		await press(text("done"));
		await page.getByRole("dialog").waitFor({ state: "detached" });
	}
	await chooseType();
	// The form begins anew with its kind, and says so.
	await page.getByRole("radio", { name: "الأشعة" }).click();
	await page.getByText("أشعة سينية").waitFor({ state: "detached" });
	await chooseType();
	await page.getByRole("textbox", { name: "اسم السجل" }).fill(" الركبة ");
	const chooser = page.waitForEvent("filechooser");
	await press(text("upload"));
	await page.getByText("الصور", { exact: true }).last().click();
	await (await chooser).setFiles("src/assets/images/doctor.png");
	await page.getByRole("button", { name: /^حذف/ }).waitFor();
	await page.waitForTimeout(2000);

	const hangUp = app.hold("addPatientReports", { lost: true });
	await press("حفظ");
	await page.waitForTimeout(2200);
	await page.mouse.click(195, 800);
	hangUp();
	await press("الركبة");
	expect(sent("addPatientReports")).toMatchObject([
		{ file_name: "الركبة", type_id: "21", isEdit: 0 },
	]);

	await page.getByRole("textbox", { name: "اسم السجل" }).fill("الركبة اليمنى");
	await app.look(page, "medical-record");
	await press("حفظ");
	await press("الركبة اليمنى");
	await press("حذف");
	await page
		.getByRole("button", { name: "الركبة اليمنى" })
		.waitFor({ state: "detached" });
	await back();
	await page.getByRole("button", { name: "التقارير الطبية 0" }).waitFor();
});

test("whoever signs in after a session has ended finds their own file, and nothing of the last one", async () => {
	const { page, press } = await atFile();
	await press(/^تقارير الحالة/);
	await page.getByText("د. مها الحارثي").first().waitFor();
	await press("سارة الحربي");
	app.sandbox.world.sessions.clear();
	await page.getByRole("dialog").getByText("يوسف العتيبي").last().click();
	await page.getByText("انتهت الجلسة").waitFor();
	expect(await page.getByText(/الحارثي|الحربي|العتيبي/).count()).toBe(0);
	await page.waitForTimeout(1100);
	await press("تسجيل الدخول");
	await enter(page, "500000002");

	await page.getByRole("tab", { name: "الملف الطبي" }).click();
	await page.getByRole("button", { name: "فيصل العتيبي" }).waitFor();
	await page.getByRole("button", { name: "تقارير الحالة 0" }).waitFor();
	expect(await page.getByText(/الحارثي|الحربي/).count()).toBe(0);
});

test("answers that a session's end kept from being saved are there after the sign-in", async () => {
	const { page, press } = await atFile();
	await press(/^الملف الصحي/);
	const injuries = page.getByRole("radiogroup").nth(1);
	const yes = injuries.getByRole("radio", { name: "نعم" });
	expect(await yes.getAttribute("aria-checked")).toBe("false");
	await yes.click();
	app.sandbox.world.sessions.clear();
	await press("حفظ");
	await page.getByText("انتهت الجلسة").waitFor();
	await page.waitForTimeout(1100);
	await press("تسجيل الدخول");
	await enter(page);
	await page.getByRole("tab", { name: "الملف الطبي" }).click();
	await press(/^الملف الصحي/);
	await expect.poll(() => yes.getAttribute("aria-checked")).toBe("true");
});

test("a guest signs in first, and comes back to the file", async () => {
	const page = await app.open();
	await page.getByRole("tab", { name: "الملف الطبي" }).click();
	await enter(page);
	await page.getByRole("button", { name: "تقارير الحالة 11" }).waitFor();
	await app.look(page, "medical-file");
});
