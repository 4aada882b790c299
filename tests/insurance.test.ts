import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { readTexts } from "../sandbox/texts.ts";
import type { stores as Stores } from "../src/stores";
import { visitApp, wordsOf } from "./browser.ts";
import { times } from "./times.ts";

const app = visitApp();
const table = readTexts();
type InPage = {
	stores: typeof Stores;
	navigate: (route: string, params?: object) => void;
};

/** Someone signed in who begins a video consultation, before a lab booking if asked. */
async function patient(language: "ar" | "en", consults = false) {
	const page = await app.open({ language, phone: "500000001", insured: true });
	await page.getByRole("tab").first().waitFor();
	await expect
		.poll(() =>
			page.evaluate(() => {
				const { stores } = globalThis as never as InPage;
				return stores.authentication.personalData?.fn;
			}),
		)
		.toBe("Sara");
	const { text, button } = wordsOf(page, language);
	const insurer = async (name: string) => {
		await page.getByText(text("select"), { exact: true }).last().click();
		await page.getByText(name, { exact: true }).last().click();
	};
	await page.evaluate((before) => {
		const { stores, navigate } = globalThis as never as InPage;
		const { authentication, bookings } = stores;
		bookings.setServiceInfo({ service: 0, serviceId: "ST1", empTypeId: "1" });
		bookings.productId = "ST11";
		bookings.setStepIndex(1);
		if (before) {
			bookings.setConsultDoctor(true);
			bookings.setConsultPatient(authentication.personalData ?? {});
		}
		navigate("SelectClinic");
	}, consults);
	await button(/(General medicine|الطب العام)$/).click();
	await times(page).first().waitFor();
	return { page, text, button, insurer };
}
const held = () =>
	careOf(app.sandbox.world).visits.filter(({ heldUntil }) => heldUntil);

test("who links an insurance while booking pays their share: on the page, in the payment and in what is stored", async () => {
	const { page, text, button, insurer } = await patient("ar");
	await times(page).first().click();
	await page.getByRole("radio", { name: "سارة" }).click();
	await button(text("yes")).click();
	await insurer("سدرة للتأمين");
	// An answer that is lost says nothing against the insurance.
	app.sandbox.controls.next("insurancePrice", { drop: true });
	await button(text("apply")).click();
	await button(text("retry")).waitFor();
	await app.look(page, "insurance-price-lost");
	await button(text("retry")).click();
	await page.getByText(text("new_confirm_insurance")).waitFor();
	await app.look(page, "insurance-price");
	await button(text("yes")).click();
	await page.getByText("تم استخدام تأمين سدرة للتأمين بنجاح").waitFor();
	await button(text("continue")).click();
	await expect.poll(() => held().length).toBe(1);
	const [{ price, provider, request }] = held();
	expect(price).toBe(Math.round(provider.fee / 5));
	expect(request).toMatchObject({ insured: true, pid: "0" });
	await page
		.frameLocator("iframe")
		.getByText(price.toFixed(2))
		.first()
		.waitFor();
});

test("before a lab booking the list asks once: linked it shows other prices, and whoever declines pays in full", async () => {
	const { page, text, button, insurer } = await patient("en", true);
	await times(page).first().click();
	await button(text("link_insurnce")).click();
	await insurer("Midad Cooperative");
	await button(text("link_insurnce")).click();
	await page.getByText(text("other_insurance")).waitFor();
	await button(text("yes")).click();
	await insurer("Sidra Insurance");
	await button(text("save")).click();
	await button(text("done")).click();
	await page.getByText(text("covered")).first().waitFor();
	await times(page).first().click();
	await page.getByText(text("new_confirm_insurance")).waitFor();
	await button(text("no")).click();
	await button(text("continue")).waitFor();
	const told = await page.locator("body").innerText();
	await button(text("continue")).click();
	await expect.poll(() => held().length).toBe(1);
	const [{ price, provider }] = held();
	expect(price).toBe(provider.fee);
	expect(told.split(text("total")).at(-1)?.trim()).toMatch(
		new RegExp(`^${price}\\b`),
	);
});

test("who pays in cash before a lab booking is not asked about insurance again", async () => {
	const { page, text, button } = await patient("en", true);
	await times(page).first().click();
	await button(text("pay_by_cash")).click();
	await expect
		.poll(() =>
			page.getByRole("radio", { name: "Sara" }).getAttribute("aria-checked"),
		)
		.toBe("true");
	expect(await page.getByText(text("link_patient_insurance")).count()).toBe(0);
});

test("approvals stand under the name they belong to, and a removal takes only that insurance", async () => {
	const { page, text, button } = await patient("en");
	const [{ personal, relatives = [] }] = app.sandbox.world.accounts;
	Object.assign(personal, { isInsurance: true, provider_code: "sidra" });
	const family = relatives.map((one) => ({ ...one }));
	const [son, , mother] = family;
	await page.evaluate(
		(params) =>
			(globalThis as never as InPage).navigate("InsuranceApproval", params),
		{ patientList: family, selectedPatient: mother },
	);
	await page.getByText("#40117755").waitFor();
	await app.look(page, "insurance-approvals");
	const asked = () =>
		app.sandbox.controls.requests.filter(
			({ key }) => key === "getInsuranceApprovalStatus",
		).length;
	const before = asked();
	// What is done with a referral on its own page shows here.
	await page.evaluate(() =>
		(globalThis as never as InPage).stores.bookings.updateReferralStatus({
			ref_id: "5501",
		}),
	);
	await expect.poll(asked).toBe(before + 1);

	// The son's answer is quicker than the one that the mother's page still waits for.
	app.sandbox.controls.next("getInsuranceApprovalStatus", { delay: 900 });
	const choose = async (from: string, to: string) => {
		await button(from).click();
		await page.getByRole("radio", { name: to }).click();
	};
	await choose("Huda Al-Harbi", "Yousef Al-Otaibi");
	await choose("Yousef Al-Otaibi", "Huda Al-Harbi");
	await page.getByText("#40117755").waitFor();
	await page.waitForTimeout(1000);
	await page.getByText("#40117755").waitFor();
	expect(son.isInsurance).toBeFalsy();

	await button(text("details")).click();
	await button(text("more")).click();
	await button(text("remove_Insurance")).click();
	await button(text("yes_remove")).click();
	await page.getByText(text("no_ins_linked")).waitFor();
	expect(relatives[2].isInsurance).toBe(false);
	expect(personal).toMatchObject({
		isInsurance: true,
		provider_code: "sidra",
	});

	// A page that could not load says so, and offers no link.
	app.sandbox.controls.next("getInsuranceApprovalStatus", { http: 500 });
	await choose("Huda Al-Harbi", "Yousef Al-Otaibi");
	await button(text("retry")).waitFor();
	expect(await page.getByText(text("no_ins_linked")).count()).toBe(0);
});

test("a referral's patient links an insurance with a corrected name, and the holder stays who they were", async () => {
	const { page, text, button, insurer } = await patient("en");
	const [{ personal, relatives = [] }] = app.sandbox.world.accounts;
	const mother = relatives[2];
	Object.assign(mother, { isInsurance: false, provider_code: "" });
	await page.evaluate(
		(person) => {
			const { stores } = globalThis as never as InPage;
			stores.bookings.selectedPatientInfo = person;
		},
		{ ...mother, rel_name: "Mother" },
	);
	await times(page).first().click();
	await page.getByRole("switch").click();
	const name = page.getByRole("textbox", { name: text("first_name") });
	await name.fill("Hudaa");
	await insurer("Sidra Insurance");
	await button(text("apply")).click();
	await page.getByText(text("new_confirm_insurance")).waitFor();
	await button(text("yes")).click();
	await page.getByText("Sidra Insurance insurance applied").waitFor();
	await app.look(page, "insurance-referral");
	expect(mother).toMatchObject({ fn: "Hudaa", provider_code: "sidra" });
	expect(personal).toMatchObject({ fn: "Sara", dob: "1991-04-18" });
	expect(personal.isInsurance).toBeFalsy();
});

test("a linked insurance shows what it covers, and is gone once removed", async () => {
	const page = await app.open({ phone: "500000001" });
	const { button } = wordsOf(page, "ar");
	await page.getByText("اربط تأمينك الطبي").last().click();
	await button("ربط التأمين").click();
	await page.getByRole("radio", { name: "سدرة للتأمين" }).click();
	await button("ربط").click();
	await page.getByText("ما الذي يشمله التأمين").waitFor();
	await app.look(page, "insurance-linked");

	// A list that did not come is no empty list.
	app.sandbox.controls.next("insurnaceHistory", { http: 500 });
	await page.getByRole("tab", { name: "المدفوعات" }).click();
	await button("حاول مرة أخرى").click();
	await page.getByText("د. خالد المطيري").last().waitFor();

	await button("المزيد").click();
	await button("إزالة التأمين").click();
	await page.getByText("هل تريد إزالة هذا التأمين؟").waitFor();
	await button("نعم، إزالة").click();
	await page.getByText("تمت إزالة التأمين").waitFor();
	await page.getByText("اربط تأمينك الطبي").last().click();
	await button("ربط التأمين").waitFor();
	const [{ personal }] = app.sandbox.world.accounts;
	expect(personal).toMatchObject({ fn: "Sara", isInsurance: false });
});

test("a relative's page keeps what was typed while their insurer changes, and its save leaves the new one", async () => {
	const { page, text, button } = await patient("en");
	const mother = app.sandbox.world.accounts[0].relatives?.[2];
	Object.assign(mother ?? {}, { provider_code: "midad" });
	await page.evaluate(() =>
		(globalThis as never as InPage).navigate("RelativeInformationScreen", {
			familyDetails: { rel_id: "103" },
		}),
	);
	await button(/^Blood/).click();
	await page.getByRole("radio", { name: "O+" }).click();
	await button(/^Insurance company/).click();
	await button(text("more")).click();
	await button(text("link_other_insurance")).click();
	await page.getByRole("radio", { name: "Sidra Insurance" }).click();
	await button(text("update_link")).click();
	await page.getByText("#40117755").waitFor();
	await button(text("close")).click();
	await page.getByText("#40117755").waitFor({ state: "detached" });
	await button(/^Insurance company.*Sidra/).waitFor();
	await button(text("save_chng")).click();
	await expect.poll(() => mother?.blood).toBe("O+");
	expect(mother).toMatchObject({ isInsurance: true, provider_code: "sidra" });
});

test("an insurance that has run out is linked again from the home, which then opens it", async () => {
	const page = await app.open({ language: "en", phone: "500000003" });
	const button = (key: string) =>
		page.getByRole("button", { name: table[key].en, exact: true }).last();
	await page.getByText(table.relink_your_insurance.en).last().click();
	await button("link_now").click();
	await page.getByRole("radio", { name: "Sidra Insurance" }).click();
	await button("update_link").click();
	await page.getByText("#40119900").waitFor();
	await button("close").click();
	await page.getByText(table.insurance_linked.en).last().click();
	await page.getByText("#40119900").waitFor();
});

test("details that an insurer does not know are corrected, and the membership is looked for again", async () => {
	const page = await app.open({ phone: "500000002" });
	const { button } = wordsOf(page, "ar");
	await page.getByText("اربط تأمينك الطبي").last().click();
	await button("ربط التأمين").click();
	await page.getByRole("radio", { name: "مداد التعاونية" }).click();
	await button("ربط").click();
	await button("تعديل البيانات").click();
	const fields = ["first_name", "middle_name", "last_name"].map((key) =>
		page.getByRole("textbox", { name: table[key].ar, exact: true }),
	);
	for (const [at, name] of ["Khalid", "", "Al Zahrani"].entries())
		await fields[at].fill(name);
	await page
		.getByRole("textbox", { name: table.identity_number.ar })
		.fill("1023456789");
	await button("التالي").click();
	await page.getByText(table.mN_letterCount_validation.ar).waitFor();
	await fields[1].fill("Omar");
	await page.waitForTimeout(2000);
	await button("التالي").click();
	await page.getByText("وجدنا أكثر من عضوية", { exact: false }).waitFor();
	expect(app.sent("personalDetails").at(-1)).toMatchObject({
		fn: "Khalid",
		sn: "Omar",
		identity: "1023456789",
		provider_code: "midad",
	});
});

test("whoever has no insurance yet links one from their page, and what was typed there stays", async () => {
	const { page, text, button } = await patient("en");
	const son = app.sandbox.world.accounts[0].relatives?.[2];
	Object.assign(son ?? {}, { isInsurance: false, provider_code: "" });
	await page.evaluate(() =>
		(globalThis as never as InPage).navigate("RelativeInformationScreen", {
			familyDetails: { rel_id: "103" },
		}),
	);
	await button(/^Blood/).click();
	await page.getByRole("radio", { name: "AB-" }).click();
	await button(/^Insurance company/).click();
	await page.getByRole("radio", { name: "Sidra Insurance" }).click();
	const answer = app.hold("personalDetails");
	await button(text("link")).click();

	// The wait can be closed; the insurer that was asked still answers, and no other is asked.
	await page.keyboard.press("Escape");
	await page.getByRole("radio", { name: "Midad Cooperative" }).click();
	await button(text("link")).click();
	answer();
	await page.getByText("#40117755").waitFor();
	expect(app.sent("personalDetails")).toHaveLength(1);

	await button(text("close")).click();
	await button(/^Insurance company.*Sidra/).waitFor();
	await button(text("save_chng")).click();
	await expect.poll(() => son?.blood).toBe("AB-");
	expect(son).toMatchObject({ isInsurance: true, provider_code: "sidra" });
});

test("a referral that names no more than its patient still knows their insurance", async () => {
	const { page, text, button } = await patient("en");
	await page.evaluate(() => {
		const { stores } = globalThis as never as InPage;
		stores.bookings.selectedPatientInfo = { rel_id: "103", fn: "Huda" };
	});
	await times(page).first().click();
	await page.getByRole("switch").click();
	await button(text("yes")).click();
	await page.getByText("Sidra Insurance insurance applied").waitFor();
});
