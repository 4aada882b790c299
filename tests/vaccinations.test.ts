import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { readTexts } from "../sandbox/texts.ts";
import type { RouteName } from "../src/navigation/names.ts";
import { signIn, visitApp } from "./browser.ts";
import { times } from "./times.ts";

const app = visitApp();
const table = readTexts();

type Language = "ar" | "en";

async function visit(language: Language, phone?: string) {
	const page = await app.open({
		language,
		phone,
		insured: true,
		located: true,
	});
	await page.getByRole("tab").first().waitFor();
	const text = (key: string) => table[key]?.[language] ?? key;
	const button = (key: string) =>
		page.getByRole("button", { name: text(key), exact: true }).last();
	const person = (name: string) =>
		page.getByRole("radio", { name, exact: false }).last();
	return {
		page,
		text,
		button,
		person,
		says: (words: string | RegExp) => page.getByText(words).last().waitFor(),
		/** A child's insurance, from the question to the price. */
		async link(insurer: string) {
			await button("yes").click();
			await page.getByText(text("select"), { exact: true }).last().click();
			await page.getByText(insurer, { exact: true }).last().click();
			await button("apply").click();
			await page.getByText(text("new_confirm_insurance")).waitFor();
			await button("yes").click();
		},
	};
}

const go = (page: Page, route: RouteName, params: object = {}) =>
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

test("a child's vaccination: the same child, insured, from the choice to the booking and its record", async () => {
	const { page, text, button, person, says, link } = await visit(
		"ar",
		"500000001",
	);
	await button("التطعيمات").click();
	await button("location_confirm").click();
	await page.getByRole("button", { name: /تطعيمات الأطفال/ }).click();
	await page.getByRole("radio", { name: "حماية الشتاء" }).click();
	await button("continue").click();
	await says(text("please_select_or_add_patient"));

	await person("يوسف").click();
	await link("سدرة للتأمين");
	await says(/سُجل 3 من 6/);
	// For the other child everything is asked anew, and nothing of the first one stays.
	await person("ليان").click();
	await says(text("child_insurance"));
	await page.keyboard.press("Escape");
	await page.getByText(/سُجل 3 من 6/).waitFor({ state: "detached" });
	await page.getByText("مغطى").first().waitFor({ state: "detached" });
	await person("يوسف").click();
	await says(text("new_confirm_insurance"));
	await button("yes").click();
	await says("مغطى");
	await app.look(page, "child-vaccines");

	await button("continue").click();
	await times(page).first().click();
	await app.arrivesAt("CommonPatientDetails");
	await says(/تم استخدام تأمين سدرة/);
	await button("back").click();
	await page.getByText("امرأة", { exact: true }).last().click();
	await expect.poll(() => sent("kidsSlot").length).toBe(2);
	await times(page).first().click();
	await says(/تم استخدام تأمين سدرة/);
	for (const search of sent("kidsSlot"))
		expect(search).toMatchObject({ rel_id: "101", insured: true });
	await button("continue").click();
	await page.frameLocator("iframe").getByText("ادفع الآن").click();
	await app.arrivesAt("NewConfirmation");
	expect(sent("kvsPreBook")).toMatchObject([
		{ rel_id: "101", pid: "101", insured: true, packages: ["KP02"] },
	]);
	const visits = careOf(app.sandbox.world).visits;
	expect(visits.at(-1)).toMatchObject({ rel_id: "101", paid: true });

	await go(page, "VaccineReport", {
		relationData: { rel_id: "101" },
		isFromProgram: true,
	});
	await says(/محجوز يوم/);
});

test("where no insurance is asked for, a child's record does not ask for one either", async () => {
	const care = careOf(app.sandbox.world);
	care.insuredChildrenOnly = false;
	const { page, button, person } = await visit("en", "500000001");
	await button("Vaccinations").click();
	await button("location_confirm").click();
	await page.getByRole("button", { name: /Children’s vaccinations/ }).click();
	await person("Layan").click();
	await page.getByRole("button", { name: /View/ }).last().click();
	await button("book_now").click();
	await times(page).first().click();
	await app.arrivesAt("CommonPatientDetails");
	await button("continue").click();
	await page.frameLocator("iframe").getByText("Pay now").waitFor();
	expect(care.visits.at(-1)).toMatchObject({ rel_id: "102", paid: false });
});

test("a message about a child opens their own record, also after a sign-in, and another one's above it", async () => {
	const { page, text, button, says } = await visit("en");
	const tell = (rel_id: string) =>
		go(page, "VaccineReport", {
			relationData: { rel_id },
			isFromProgram: true,
		});
	await tell("102");
	await signIn(page);
	await says("Layan Al-Otaibi");

	const remind = page.getByRole("switch").last();
	app.sandbox.controls.next("remindKidsVacc", {
		status: 1001,
		message: "Not now",
	});
	await remind.click();
	await says("Not now");
	await expect.poll(() => remind.isChecked()).toBe(false);
	const place = await remind.boundingBox();
	await remind.click();
	await says("We will remind you in time");
	await page.waitForTimeout(300);
	expect(await remind.boundingBox()).toEqual(place);
	await tell("101");
	await says("Yousef Al-Otaibi");
	expect(await page.getByRole("switch").last().isChecked()).toBe(false);
	await page
		.getByRole("button", { name: new RegExp(text("click_here")) })
		.last()
		.click();
	await button("save").click();
	for (const key of ["slct_dt_vccn", "entr_vccn_cntr", "upld_vccn_certificate"])
		await says(text(key));
	await button("back").click();
	await button("back").click();
	await says("Layan Al-Otaibi");
	expect(await page.getByRole("switch").last().isChecked()).toBe(true);
	expect(sent("remindKidsVacc")).toMatchObject([
		{ rel_id: "102" },
		{ rel_id: "102" },
	]);
	expect(sent("addVaccineCertificate")).toEqual([]);
});

test("a certificate survives an ended session and a message about the same child", async () => {
	const { page, text, button, says } = await visit("en", "500000001");
	const report = () =>
		go(page, "VaccineReport", {
			relationData: { rel_id: "101" },
			isFromProgram: true,
		});
	const form = async () => {
		await page
			.getByRole("button", { name: new RegExp(text("click_here")) })
			.last()
			.click();
		return {
			centre: page.getByRole("textbox", { name: text("vccn_cntr") }),
			desc: page.getByRole("textbox", { name: text("desc") }),
		};
	};
	await report();
	const typed = await form();
	await typed.centre.fill("Al Noor");
	await typed.desc.fill("Second dose");
	const chooser = page.waitForEvent("filechooser");
	await button("upload").click();
	await page.getByText(text("gallery"), { exact: true }).last().click();
	await (await chooser).setFiles("src/assets/images/doctor.png");
	const remove = page.getByRole("button", { name: /^Delete/ });
	await remove.waitFor();

	app.sandbox.push("opened", { data: { type: "kids", rel_id: "101" } });
	await app.arrivesAt("VaccineReport");
	await page.waitForTimeout(700);
	await page.keyboard.press("Escape");
	await app.arrivesAt("AddVaccCertificate");
	expect(await typed.centre.inputValue()).toBe("Al Noor");

	await page.getByText(text("select"), { exact: true }).last().click();
	await page.getByRole("dialog").getByRole("button").last().click();
	app.sandbox.world.sessions.clear();
	await button("save").click();
	await says(text("titleSession"));
	await page.waitForTimeout(1100);
	await button("Login").click();
	await signIn(page);
	await says(text("welcome_msg"));
	await report();
	const again = await form();
	expect(await again.centre.inputValue()).toBe("Al Noor");
	expect(await again.desc.inputValue()).toBe("Second dose");
	await remove.waitFor();
	await button("save").click();
	await expect.poll(() => sent("addVaccineCertificate").length).toBe(2);
	const [lost, saved] = sent("addVaccineCertificate");
	expect(saved).toEqual(lost);
});

test("what the operator delivers: without its page there is another try, and only the insured choose", async () => {
	const { page, text, button, says } = await visit("en", "500000001");
	await go(page, "KidsVidizad");
	await page.route(/DCKidsVaccination\.js/, (route) => route.abort(), {
		times: 1,
	});
	await button("continue").click();
	await button("retry").click();
	await page.getByText("Winter protection").last().click();
	await says("110 SAR");
	await button("select").click();
	await page.getByText("Sara Al-Harbi").waitFor();
	await page.getByText(text("select"), { exact: true }).last().click();
	await page.getByText("Sidra Insurance", { exact: true }).last().click();
	await button("link_now").click();
	await button("done").click();
	await page.waitForTimeout(600);
	await button("select").click();
	await button("location_confirm").click();
	await times(page).first().click();
	await app.arrivesAt("CommonPatientDetails");
	expect(sent("kidsSlot")).toMatchObject([
		{ rel_id: "0", insured: true, pkg_id: ["KP02"] },
	]);
	// Whom the vaccine is for is still to be said.
	await page.getByRole("radio", { name: "Yousef" }).waitFor();
	expect(await page.getByRole("radio", { checked: true }).count()).toBe(0);
});

test("a certificate for travelling is booked with the passport, and only when it is asked for", async () => {
	const { page, text, button, says } = await visit("ar", "500000001");
	await button("فحص كورونا").click();
	await button("location_confirm").click();
	await page.getByRole("button", { name: /PCR/ }).first().click();
	await button("select").click();
	await button("continue").click();
	await times(page).first().click();
	await page.getByRole("checkbox", { name: "سارة" }).click();
	await button("continue").click();
	await button("yes").click();
	const passport = page.getByRole("textbox", { name: text("passport_number") });
	await passport.fill("AB١٢");
	await button("continue").click();
	await says(text("please_enter_valid_passport"));
	await button("back").click();
	expect(sent("multiPatientPreBook")).toEqual([]);

	await page.waitForTimeout(2000);
	await button("continue").click();
	await button("yes").click();
	expect(await passport.inputValue()).toBe("AB12");
	await passport.fill("AB123456");
	app.sandbox.controls.next("multiPatientPreBook", {
		status: 1001,
		message: "الخدمة متوقفة",
	});
	await button("continue").click();
	await says("الخدمة متوقفة");
	await page.waitForTimeout(2000);
	await button("continue").click();
	await button("no").click();
	await expect.poll(() => sent("multiPatientPreBook").length).toBe(2);
	const [certified, plain] = sent("multiPatientPreBook").map(
		({ multi_pkg_tst }) => (multi_pkg_tst as object[])[0],
	);
	expect(certified).toMatchObject({
		is_travel: true,
		passport_no: "AB123456",
		passport_dob: "1991-04-18",
	});
	expect(plain).toEqual({ rel_id: "0", is_travel: false, packages: ["771"] });
});
