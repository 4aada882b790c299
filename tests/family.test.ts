import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import type { RouteName } from "../src/navigation/names.ts";
import { visitApp } from "./browser.ts";
import { times } from "./times.ts";

const app = visitApp();

const words = {
	ar: {
		add: "إضافة",
		relationship: "صلة القرابة",
		identity: "رقم الهوية أو الإقامة",
		birth: "تاريخ الميلاد",
		months: ["مارس", "يوليو", "سبتمبر", "يناير"],
		choose: "اختر",
		blood: "فصيلة الدم",
		phone: "رقم الجوال",
		save: "حفظ",
	},
	en: {
		add: "Add",
		relationship: "Relationship",
		identity: "ID or iqama number",
		birth: "Date of birth",
		months: ["March", "July", "September", "January"],
		choose: "Select",
		blood: "Blood group",
		phone: "Mobile number",
		save: "Save",
	},
};
type Language = keyof typeof words;

async function openFamily(language: Language, route: RouteName, params = {}) {
	const page = await app.open({ language, phone: "500000001" });
	await page.getByRole("tab").first().waitFor();
	await go(page, route, params);
	return { page, ...hands(page, language) };
}

const go = (page: Page, route: RouteName, params = {}) =>
	page.evaluate(
		([name, given]) =>
			(
				globalThis as unknown as {
					navigate(name: string, params: object): void;
				}
			).navigate(name, given),
		[route, params] as const,
	);

function hands(page: Page, language: Language) {
	const word = words[language];
	const press = (name: string | RegExp) =>
		page.getByRole("button", { name }).last().click();
	const field = (name: string) => page.getByRole("textbox", { name }).last();
	const pick = async (list: string, choice: string | RegExp) => {
		await press(list);
		await page.getByRole("radio", { name: choice }).click();
		await page.getByRole("dialog").waitFor({ state: "detached" });
	};
	const born = async (year: number, month: 0 | 1 | 2 | 3, day: number) => {
		await press(word.birth);
		const sheet = page.getByRole("dialog").last();
		for (const part of [year, word.months[month], day]) {
			await sheet.getByText(String(part), { exact: true }).click();
			// The wheels come to rest before the next one is turned.
			await page.waitForTimeout(400);
		}
		await sheet.getByRole("button", { name: word.choose }).click();
		await sheet.waitFor({ state: "detached" });
	};
	const code = async (digits: string) => {
		await page.waitForFunction(
			() => (document.activeElement as HTMLInputElement)?.type === "password",
		);
		await page.keyboard.type(digits, { delay: 30 });
	};
	return { word, press, field, pick, born, code };
}

const family = () =>
	app.sandbox.world.accounts[0].relatives?.map(({ fn }) => fn);
const asked = (key: string) =>
	app.sandbox.controls.requests.filter((seen) => seen.key === key);

test("a child whom the identity service does not know joins by hand, with what was typed", async () => {
	const { page, word, press, field, pick, born, code } = await openFamily(
		"ar",
		"AddNewpatientScreen",
	);
	await pick(word.relationship, "الابنة");
	await field(word.identity).fill("١١٩٩٨٨٧٧٦٦");
	await born(2020, 0, 5);
	await page.getByRole("radio", { name: "أنثى" }).click();
	await pick(word.blood, "A+");
	await press(word.add);
	await press("إدخال البيانات يدوياً");

	await field("الاسم الأول").fill("مها");
	await press(word.add);
	await page.getByText("استخدم الحروف الإنجليزية").waitFor();
	await field("الاسم الأول").fill("Maha ");
	await field("اسم الأب").fill("Faisal");
	await field("اسم العائلة").fill("Al-Otaibi");
	await page.waitForTimeout(2000);
	await page.getByRole("button", { name: word.add }).last().dblclick();

	await code("1111");
	await page.getByText("الرمز غير صحيح").first().waitFor();
	await app.look(page, "family-wrong-code");
	// What a slow server confirms is told, also to whoever wants to go back.
	const answer = app.hold("verifyAddPatientOtp");
	await code("1234");
	await page.keyboard.press("Escape");
	await page.waitForTimeout(500);
	await page.keyboard.press("Escape");
	answer();
	await page.getByText("تمت الإضافة إلى عائلتك").waitFor();
	await page.getByRole("tab", { name: "الرئيسية" }).waitFor();

	expect(asked("addPatientOtp")).toHaveLength(2);
	expect(asked("addPatientOtp")[1].body).toMatchObject({ ph: "500000001" });
	expect(app.sandbox.world.accounts[0].relatives?.at(-1)).toMatchObject({
		fn: "Maha",
		identity: "1199887766",
		dob: "2020-03-05",
		gnd: "F",
	});
});

test("an adult is found by number, confirms with their own phone and chooses a membership", async () => {
	const { page, word, press, field, pick, born, code } = await openFamily(
		"en",
		"AddNewpatientScreen",
	);
	await pick(word.relationship, "Brother");
	await field(word.identity).fill("1023456789");
	await born(1988, 1, 25);
	await page.getByRole("radio", { name: "Male", exact: true }).click();
	await field(word.phone).fill("555000222");
	await pick(word.blood, "O+");
	await press("Insurance");
	await page.getByRole("radio", { name: "Midad" }).click();
	await press(word.save);
	await press(/^Add$/);
	await code("1234");

	await page.getByRole("radio", { name: "70225102" }).click();
	await page.getByText("Khalid Omar Al-Zahrani").waitFor();
	await app.look(page, "family-membership");
	await press("Continue");
	await page.getByText("Added to your family").waitFor();
	expect(app.sandbox.world.accounts[0].relatives?.at(-1)).toMatchObject({
		fn: "Khalid",
		emph: "555000222",
		provider_code: "midad",
	});
});

test("who an insurer does not know stays who the identity service says", async () => {
	const { page, word, press, field, pick, born, code } = await openFamily(
		"ar",
		"AddNewpatientScreen",
	);
	await pick(word.relationship, "الأخت");
	await field(word.identity).fill("2034567890");
	await born(1990, 3, 15);
	await page.getByRole("radio", { name: "أنثى" }).click();
	await field(word.phone).fill("555000222");
	await pick(word.blood, "O+");
	await press("التأمين");
	await page.getByRole("radio", { name: "راسخ" }).click();
	await press(word.save);
	await press(/^إضافة$/);
	await code("1234");
	await press("تعديل البيانات");
	await page.getByRole("dialog").waitFor({ state: "detached" });
	await app.look(page, "family-correct");
	expect(await field(word.identity).isEditable()).toBe(false);
	await press(/^إضافة$/);
	await expect.poll(() => asked("addPatient").length).toBe(1);
	expect(app.sandbox.world.accounts[0].relatives?.at(-1)).toMatchObject({
		fn: "Rania",
		natio: "EG",
	});
});

test("a child whose adding was not answered is found at once, and chosen for the visit", async () => {
	const page = await app.open({ phone: "500000001" });
	const { word, press, field, pick, born, code } = hands(page, "ar");
	await press(/^استشارة فيديو$/);
	await press(/^الطب العام$/);
	await times(page).first().click();
	await press("إضافة مريض");
	await pick(word.relationship, /^الابن$/);
	await field(word.identity).fill("1134567890");
	await born(2018, 2, 5);
	await page.getByRole("radio", { name: "ذكر" }).click();
	await pick(word.blood, "O+");
	app.sandbox.controls.next("verifyAddPatientOtp", { lost: true });
	await press(/^إضافة$/);
	await code("1234");
	await page.getByText("تمت الإضافة إلى عائلتك").waitFor();
	await page.getByRole("radio", { name: /عمر/, checked: true }).waitFor();
});

test("someone's new phone is confirmed with a code, and they can be taken off the account", async () => {
	const mother = { familyDetails: { rel_id: "103" } };
	const { page, word, press, field, code } = await openFamily(
		"ar",
		"RelativeInformationScreen",
		mother,
	);
	await press(word.phone);
	await field(word.phone).fill("555000333");
	await press(/^حفظ$/);
	await press("حفظ التغييرات");
	await code("1234");
	await page.getByText("تم حفظ البيانات").waitFor();
	await page.getByText("بيانات فرد العائلة").waitFor({ state: "detached" });
	expect(app.sandbox.world.accounts[0].relatives?.[2].emph).toBe("555000333");

	await go(page, "RelativeInformationScreen", mother);
	await press("إزالة من العائلة");
	await press("نعم، إزالة");
	await page.getByText("بيانات فرد العائلة").waitFor({ state: "detached" });
	expect(family()).toEqual(["Yousef", "Layan"]);
});

test("corrected details come back to the page and can then be confirmed", async () => {
	app.sandbox.world.accounts[0].relatives?.push({
		rel_id: "900",
		id: "3",
		fn: "Omer",
		sn: "F",
		ln: "Otaibi",
		gnd: "M",
		dob: "2018-09-05",
		natio: "SA",
		identity: "1134567891",
		blood: "A+",
	});
	const { page, word, press, field, pick } = await openFamily(
		"en",
		"RelativeInformationScreen",
		{ familyDetails: { rel_id: "900" } },
	);
	await press("Confirm");
	await page.getByText("We could not verify this identity").waitFor();
	await press("Try again");
	await press("Personal details");
	await field(word.identity).fill("1134567890");
	await press(word.save);
	await page.waitForTimeout(2000);
	await pick(word.blood, "O-");
	await press("Confirm");
	await page.getByText("Confirmed by the national identity service").waitFor();
	await page.getByText("Omar Al-Otaibi").waitFor();
	await app.look(page, "family-confirmed");

	// What was chosen before is still there to be saved.
	await page.keyboard.press("Escape");
	await page.getByText("Omar Al-Otaibi").waitFor({ state: "detached" });
	await app.look(page, "family-confirmed-below");
	await press("Save changes");
	await page.getByText("The details have been saved").waitFor();
	expect(app.sandbox.world.accounts[0].relatives?.at(-1)).toMatchObject({
		fn: "Omar",
		blood: "O-",
		is_yakeen: true,
	});
});

test("a session that ends under the form takes nothing of it away", async () => {
	const { page, word, press, field, pick, code } = await openFamily(
		"ar",
		"AddNewpatientScreen",
	);
	await pick(word.relationship, "الأم");
	await field(word.identity).fill("1023456789");
	app.sandbox.world.sessions.clear();
	await go(page, "RelativeInformationScreen", {
		familyDetails: { rel_id: "101" },
	});
	await press("تسجيل الدخول");
	await page.getByRole("textbox").last().fill("500000001");
	await page.keyboard.press("Enter");
	await code("1234");
	// The greeting may lie above them.
	await page
		.getByRole("tab", { name: "الرئيسية", includeHidden: true })
		.waitFor();
	await go(page, "AddNewpatientScreen");
	await page.getByRole("button", { name: "الأم" }).waitFor();
	expect(await field(word.identity).inputValue()).toBe("1023456789");
});

test("whoever has left another's account is told so, though the answer was lost", async () => {
	const page = await app.open({ language: "ar", phone: "500000001" });
	await page.getByRole("tab").first().waitFor();
	await go(page, "ManageAccounts");
	const { press, code } = hands(page, "ar");
	const leave = page.getByRole("button", {
		name: "مغادرة الحساب",
		disabled: false,
	});
	await leave.first().click();
	await press("إزالتي");
	app.sandbox.controls.next("deletePatient", { lost: true });
	await code("1234");
	await page.getByText("لم تعد ضمن هذا الحساب").waitFor();
	await app.look(page, "account-left");
});
