import { expect, test } from "vitest";
import { button, typeCode, visitApp } from "./browser.ts";

const app = visitApp();

async function atProfile(phone = "500000001") {
	const page = await app.open({ phone });
	const press = (name: string | RegExp) => button(page, name).click();
	const choose = (text: string) =>
		page.getByText(text, { exact: true }).last().click();
	const code = () => typeCode(page);
	await page.getByRole("tab").last().click();
	await page.getByText("تسجيل الخروج").waitFor();
	return { page, press, choose, code };
}

const sara = () => app.sandbox.world.accounts[0].personal;
const saved = (key: string) =>
	app.sandbox.controls.requests.filter((seen) => seen.key === key);

test("signing out leaves nothing of a person to whoever holds the phone next, however slow the server", async () => {
	const { page, press, choose, code } = await atProfile();
	await choose("أفراد العائلة");
	await page.getByText(/هدى/).last().waitFor();

	await choose("تسجيل الخروج");
	await press("لا");
	await page.getByRole("dialog").waitFor({ state: "detached" });
	await choose("تسجيل الخروج");
	app.sandbox.controls.next("fcmRemove", { delay: 30_000 });
	await press("نعم");
	const number = page.getByRole("textbox", { name: "أدخل رقم جوالك" });
	await number.waitFor();
	const kept = await page.evaluate(() => JSON.stringify({ ...localStorage }));
	for (const trace of ["token", "500000001", "Sara", "سارة", "هدى"])
		expect(kept).not.toContain(trace);

	// Someone else signs in, and comes back to the same tab.
	await number.fill("500000002");
	app.sandbox.controls.next("getMoreSectionMenu", { delay: 2000 });
	await press("متابعة");
	await code();
	await app.arrivesAt("Profile");
	expect(await page.getByText(/سارة|هدى/).count()).toBe(0);
	await page.getByText("فيصل العتيبي").last().waitFor();
	await press("متابعة");
	await page.getByRole("dialog").waitFor({ state: "detached" });
	await choose("أفراد العائلة");
	await page.getByText("(الزوجة)").waitFor();
	expect(await page.getByText(/هدى/).count()).toBe(0);
});

test("whoever registered by hand corrects a name, and no gender is made up for them", async () => {
	Object.assign(sara(), { is_yakeen: false, gnd: "" });
	const { page, press, choose } = await atProfile();
	await choose("Sara Ahmed Al-Harbi");
	await app.arrivesAt("PersonalInformationScreen");
	await choose("Sara Ahmed Al-Harbi");
	const name = page.getByRole("textbox", { name: /الاسم الأول/ });
	await name.fill("سارة");
	await press("حفظ");
	await page.getByText("استخدم الحروف الإنجليزية").waitFor();
	await name.fill("Sarah");
	await page.waitForTimeout(2000);
	await press("حفظ");
	await name.waitFor({ state: "detached" });

	// Refused once, nothing that was typed is lost.
	app.sandbox.controls.next("personalDetails", { status: 1001 });
	await press("حفظ التغييرات");
	await page.waitForTimeout(2200);
	await press("حفظ التغييرات");
	await page.getByText("تسجيل الخروج").last().waitFor();
	await page.getByText("Sarah Ahmed Al-Harbi").last().waitFor();
	expect(sara()).toMatchObject({ fn: "Sarah", gnd: "", ph: "500000001" });
});

test("a corrected identity number outlives the next save, and a refused insurer is not asked again by each", async () => {
	Object.assign(sara(), {
		is_yakeen: false,
		isInsurance: false,
		provider_code: "",
		identity: "1098765430",
	});
	app.sandbox.world.accounts[0].insurance = { status: "ERROR" };
	const { page, press, choose } = await atProfile();
	const field = page.getByRole("textbox", { name: "رقم الهوية أو الإقامة" });
	const link = async () => {
		await press(/^شركة التأمين/);
		await page.getByRole("radio", { name: /سدرة/ }).click();
		await press("ربط");
		await press("تعديل البيانات");
	};
	const save = async (blood: string) => {
		await press(/^فصيلة الدم/);
		await page.getByRole("radio", { name: blood }).click();
		await press("حفظ التغييرات");
		await page.getByText("تم حفظ بياناتك").waitFor();
		expect(sara().blood).toBe(blood);
	};
	await choose("Sara Ahmed Al-Harbi");
	await link();
	await field.waitFor();
	for (const screen of [
		"InsuranceSelectionPage",
		"PersonalInformationScreen",
	]) {
		await page.keyboard.press("Escape");
		await app.arrivesAt(screen);
	}
	await save("A-");

	await choose("Sara Ahmed Al-Harbi");
	await link();
	await field.fill("1098765432");
	await press("التالي");
	await app.arrivesAt("InsuranceTranscationDetails");
	await press("إغلاق");
	await app.arrivesAt("PersonalInformationScreen");
	await save("AB-");
	expect(sara()).toMatchObject({ identity: "1098765432", isInsurance: true });
});

test("a number changes only with its code, and an abandoned change disturbs nothing that comes after", async () => {
	const { page, press, choose, code } = await atProfile();
	const askFor = async (number: string) => {
		await page.getByRole("textbox", { name: "رقم الجوال" }).fill(number);
		await press("حفظ");
	};
	const toNumber = async () => {
		await choose("سارة الحربي");
		await page
			.getByRole("button", { name: /رقم الجوال/ })
			.last()
			.click();
	};
	await toNumber();
	await askFor("500000002");
	await page.getByText("هذا الرقم مستخدم بالفعل").waitFor();
	await press("تحقق");
	await page.getByRole("dialog").waitFor({ state: "detached" });
	await askFor("00966 555-123-123");
	await app.arrivesAt("OtpVerificationV2");
	for (const screen of [
		"UpdateNumberModal",
		"PersonalInformationScreen",
		"Profile",
	]) {
		await page.keyboard.press("Escape");
		await app.arrivesAt(screen);
	}
	expect(sara().ph).toBe("500000001");

	// The next code is for leaving the account of someone else.
	await choose("الحسابات المرتبطة بي");
	await press("مغادرة الحساب");
	await press("إزالتي");
	await app.arrivesAt("OtpVerificationV2");
	await code();
	await page.getByText("لم تعد ضمن هذا الحساب").waitFor();
	expect(app.sandbox.world.accounts[1].relatives).toEqual([]);
	expect(sara().ph).toBe("500000001");
	await press("رجوع");

	await page.getByRole("tab").last().click();
	await toNumber();
	await press(/966$/);
	await press("الإمارات العربية المتحدة");
	// As people write it. The sign-in takes no zero: whoever had it in their number would never get in again.
	await askFor("0501234567");
	await app.arrivesAt("OtpVerificationV2");
	app.sandbox.controls.next("verifyOtpForEdit", { lost: true });
	await code();
	await page.getByText("+971 501234567").last().waitFor();
	expect(sara()).toMatchObject({ pc: "971", ph: "501234567" });
});

test("a photo that could not be saved gives way to the old one", async () => {
	const { page, press, choose } = await atProfile();
	const photo = page
		.getByRole("button", { name: "تغيير الصورة" })
		.locator("img");
	const pick = async (picture: string) => {
		await press("تغيير الصورة");
		const chooser = page.waitForEvent("filechooser");
		await choose("الصور");
		await (await chooser).setFiles(`src/assets/images/${picture}.png`);
	};
	await pick("doctor");
	await page.getByText("تم حفظ صورتك").waitFor();
	await expect.poll(() => photo.getAttribute("src")).toBe(sara().img);

	app.sandbox.controls.next("personalDetails", { status: 1001 });
	await pick("pharmacy");
	await expect.poll(() => saved("personalDetails").length).toBe(2);
	await expect.poll(() => photo.getAttribute("src")).toBe(sara().img);
});

test("the other language starts the app the other way round, still signed in", async () => {
	const { page } = await atProfile();
	await page.getByRole("radio", { name: "English" }).click();
	await page.getByText("Home services").waitFor();
	expect(await page.evaluate(() => document.documentElement.dir)).toBe("ltr");
	await page.getByRole("tab").last().click();
	await page.getByText("Sara Ahmed Al-Harbi").waitFor();
});
