import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { captchas } from "../sandbox/accounts/captcha.ts";
import { pharmacyOf } from "../sandbox/care/pharmacy.ts";
import { readTexts } from "../sandbox/texts.ts";
import { typeCode, visitApp } from "./browser.ts";

const app = visitApp();
const table = readTexts();

interface InPage {
	navigate(route: string, params?: object): void;
	stores: { common: { navigationScreen: string } };
}

/** What the app asked its servers, oldest first. */
const sent = (key: string) =>
	app.sandbox.controls.requests.filter((request) => request.key === key);

/** Someone at the app. Texts go by their keys: their wording may change. */
async function visitor(language: "ar" | "en", phone?: string) {
	const page = await app.open({ language, phone });
	const text = (key: string) => table[key][language];
	const button = (key: string) =>
		page.getByRole("button", { name: text(key), exact: true }).last();
	const field = (key: string) =>
		page.getByRole("textbox", { name: text(key), exact: true });
	const boxes = page.getByLabel(new RegExp(`^${text("code_digit")} \\d$`));
	const pause = (time: number) => page.waitForTimeout(time);
	await page.getByRole("tab").first().waitFor();

	return {
		page,
		text,
		button,
		field,
		boxes,
		pause,
		go: (route: string) =>
			page.evaluate(
				(name) => (globalThis as unknown as InPage).navigate(name),
				route,
			),
		/** The way on is pressed twice, as impatient people do. */
		async giveNumber(number: string) {
			await field("enter_your_phone_number").fill(number);
			await button("continue").dblclick();
		},
		typeCode: (code: string) => typeCode(page, code),
		async readPicture() {
			await page.getByLabel(text("captcha_picture")).waitFor();
			const pictures = [...captchas(app.sandbox.world).values()];
			await field("enter_captcha").fill(pictures.at(-1) ?? "");
		},
		async pickBirthday(...parts: string[]) {
			await button("date_birth").click();
			const sheet = page.getByRole("dialog").last();
			for (const part of parts) {
				await sheet.getByText(part, { exact: true }).click();
				await pause(400);
			}
			await button("select").click();
		},
	};
}

/** Lets the minutes pass until another code can be asked for. */
async function outwait(page: Page) {
	await page.getByText(/ 04:5\d$/).waitFor();
	await page.clock.runFor(301_000);
}

test.each(["ar", "en"] as const)(
	"a known number signs in and goes on where it was, in %s",
	async (language) => {
		const { page, boxes, ...see } = await visitor(language);
		await page.evaluate(() => {
			const { common } = (globalThis as unknown as InPage).stores;
			common.navigationScreen = "PatientRecord";
		});
		await see.go("AuthFlow");
		await see.giveNumber("500000001");
		await see.typeCode("12");
		await app.look(page, `sign-in-code-${language}`);

		const leadsTo = (box: number) =>
			boxes.nth(box).and(page.locator(":focus")).waitFor();
		await leadsTo(2);
		// A tap on a later box leads to the first empty one, and Backspace to the one before.
		await boxes.last().click();
		await leadsTo(2);
		// What stands in that one is typed over, by another digit or by the same.
		for (const digit of "55") {
			await page.keyboard.press("Backspace");
			await leadsTo(1);
			await page.keyboard.type(digit);
			await leadsTo(2);
		}
		await page.keyboard.type("11");
		await expect.poll(() => sent("VerifyCode").length).toBe(1);
		await expect
			.poll(() =>
				boxes.evaluateAll((inputs) =>
					inputs.map((input) => (input as HTMLInputElement).value).join(""),
				),
			)
			.toBe("");

		// Pasted, or suggested by the phone, and in the digits of an Arabic message.
		const refusal = page.getByText(/^(الرمز غير صحيح|That code is not right)/);
		await refusal.waitFor();
		const answer = app.hold("VerifyCode");
		await boxes.nth(1).fill("١٢٣٤");
		// The word on the last code is gone before this one is answered.
		await refusal.waitFor({ state: "detached" });
		answer();
		await page
			// Whoever has signed in is welcomed above it.
			.getByRole("tab", { selected: true, includeHidden: true })
			.filter({ hasText: /^(الملف الطبي|Medical file)$/ })
			.waitFor();
		expect(sent("checkuser")).toHaveLength(1);
		expect(sent("VerifyCode").map(({ body }) => body)).toEqual([
			{ pc: "966", ph: "500000001", code: "1511" },
			{ pc: "966", ph: "500000001", code: "1234" },
		]);
		const token = await page.evaluate(() => localStorage.getItem("token"));
		expect(token).toMatch(/./);
		expect(page.url()).not.toContain(token);
	},
);

test("another code can be asked for once the first has run out", async () => {
	const { page, ...see } = await visitor("en");
	await page.clock.install();
	await see.go("AuthFlow");
	// As a phone suggests it, or a message has it.
	await see.giveNumber("+966 50 000 0001");
	await outwait(page);
	await see.button("resend_otp").click();
	await page.getByText(/ 04:5\d$/).waitFor();
	expect(sent("checkuser")).toHaveLength(2);
});

test("a registration loses nothing on the way, and links one of several memberships", async () => {
	const { page, text, ...see } = await visitor("ar");
	const identity = see.field("identity_number");
	const leave = async () => {
		await see.pause(500);
		await see.button("back").click();
		await identity.waitFor({ state: "detached" });
		await see.button("close").click();
		await see.pause(500);
	};
	await see.go("AuthFlow");
	await see.giveNumber("555000444");
	await identity.fill("1099999999");
	await leave();
	await see.go("AuthFlow");
	await see.giveNumber("555000222");
	expect(await identity.inputValue()).toBe("");
	await identity.fill("1023456789");
	await see.pickBirthday("1988", "يوليو", "25");
	await see.pause(500);
	await see.button("check").click();
	await page.getByText(text("please_enter_gender")).waitFor();
	await page.getByRole("radio", { name: text("male") }).click();
	expect(await page.getByText(text("please_enter_gender")).count()).toBe(0);

	// Out of the sign-in altogether, and back with the same number.
	await leave();
	await see.go("AuthFlow");
	await see.giveNumber("555000222");
	expect(await identity.inputValue()).toBe("1023456789");
	await see.button("check").click();
	await page.getByText(/الزهراني/).waitFor();
	await see.button("Next").click();

	const email = see.field("emailRegistration");
	await email.fill("khalid@example.com");
	await see.readPicture();
	await page.getByRole("checkbox").click();
	app.sandbox.controls.next("verifyNewUser", { drop: true });
	await see.button("Next").click();
	await expect.poll(() => sent("verifyNewUser").length).toBe(1);
	await see.pause(700);
	await app.look(page, "registration-interrupted");
	expect(await email.inputValue()).toBe("khalid@example.com");
	await see.button("Next").click();

	await see.button("link_now").click();
	await page.getByRole("radio", { name: "مداد التعاونية" }).click();
	await see.button("link").click();
	await see.typeCode("1234");
	await page.getByRole("radio", { name: "70225102" }).click();
	await page.getByText(text("insurance_account_details")).waitFor();
	await app.look(page, "registration-memberships");
	await see.button("continue").click();
	await expect
		.poll(() => sent("updateBupaDetails").map(({ body }) => body))
		.toMatchObject([
			{ mid: "70225102", mode: "verify", prov_code: "midad" },
			{ mid: "70225102", mode: "save" },
		]);
	await page.getByText(/خالد/).first().waitFor();
	expect(sent("registerNewUser")).toHaveLength(1);
});

test("someone whom the identity service does not find registers by hand", async () => {
	const { page, ...see } = await visitor("en");
	await see.go("AuthFlow");
	await see.giveNumber("555000333");
	await see.field("identity_number").fill("1099999999");
	await see.pickBirthday("1990", "March", "3");
	await page.getByRole("radio", { name: "Female" }).click();
	await see.pause(500);
	await see.button("check").click();
	await see.button("try_manual").click();
	await see.pause(900);
	for (const name of ["Mona", "Ali", "Saleh"]) {
		await page.keyboard.type(name);
		await page.keyboard.press("Enter");
	}
	await see.button("Next").click();

	await see.field("emailRegistration").fill("mona@example.com");
	await page.getByLabel(see.text("captcha_picture")).waitFor();
	await see.field("enter_captcha").fill("0000");
	await page.getByRole("checkbox").click();
	await see.button("Next").click();
	await page.getByText(/do not match the picture/).waitFor();
	await see.pause(500);
	await see.readPicture();
	await see.button("Next").click();
	// The account is made, but nobody hears of it: the next code signs in.
	app.sandbox.controls.next("registerNewUser", { lost: true });
	await see.typeCode("1234");
	await page.getByText(see.text("account_made")).waitFor();
	await app.look(page, "registration-unanswered");
	await see.typeCode("1234");
	await page.getByText(/Mona/).waitFor();
	expect(sent("registerNewUser")).toHaveLength(1);
	expect(sent("registerNewUser")[0].body).toMatchObject({
		reg: {
			fn: "Mona",
			sn: "Ali",
			ln: "Saleh",
			natio: "SA",
			identity: "1099999999",
			dob: "1990-03-03",
			is_yakeen: false,
		},
	});
});

test.each([
	["at home", false],
	["on a page that stands alone, as after a payment", true],
])(
	"after a session has ended %s, the next person sees nothing of the last",
	async (_, alone) => {
		const { page, ...see } = await visitor("en", "500000001");
		await page.getByText(/Sara/).first().waitFor();
		const [{ id }] = pharmacyOf(app.sandbox.world).orders;
		if (alone) {
			await page.evaluate(
				(order_id) =>
					(globalThis as unknown as InPage).navigate("OrderSuccessScreen", {
						order_id,
					}),
				id,
			);
			await page.getByText(id).first().waitFor();
			expect(await page.getByRole("tab").count()).toBe(0);
		}
		app.sandbox.world.sessions.clear();
		await see.go("AddressList");
		await see.pause(1200);
		await see.button("login").dblclick();
		await see.giveNumber("500000002");
		await see.typeCode("1234");
		await page
			.getByText(/Faisal/)
			.first()
			.waitFor();
		expect(await page.getByText(/Sara/).count()).toBe(0);
		expect(await page.getByText(id).count()).toBe(0);
		expect(sent("fcmRemove")).toHaveLength(1);
	},
);

test("who closes the sign-in after a session has ended cannot go back to what it showed", async () => {
	const { page, ...see } = await visitor("en", "500000001");
	await see.go("AddressList");
	await page.getByText("Mother's house").first().waitFor();
	app.sandbox.world.sessions.clear();
	await see.go("NotificationV2");
	await see.pause(1200);
	await see.button("login").click();
	await see.field("enter_your_phone_number").waitFor();
	await see.button("close").click();
	await page.getByRole("tab", { name: "Home" }).waitFor();
	expect(await page.getByText("Mother's house").count()).toBe(0);
});

test.each([
	["in steps", "500000001", "DeleteAccountModal"],
	["with one form", "500000002", "DeleteAccount"],
])("an account is deleted %s, with a second code", async (_, phone, route) => {
	const { page, ...see } = await visitor("en", phone);
	await page
		.getByText(/Sara|Faisal/)
		.first()
		.waitFor();
	await page.clock.install();
	await see.go(route);
	const form = route === "DeleteAccount";
	if (form) {
		await page.getByRole("button", { name: see.text("select_reason") }).click();
		await page.getByRole("radio").first().click();
		await see.button("done").click();
		await see.button("continue").click();
	} else {
		await see.button("delete_acct").click();
		await page.getByRole("checkbox").first().click();
		await see.button("confirm").click();
	}
	await outwait(page);
	await see.button("resend_otp").click();
	await see.readPicture();
	await app.look(page, "captcha");
	await see.button("resend_otp").click();
	if (!form) app.sandbox.controls.next("deleteAccount", { lost: true });
	await see.typeCode("1234");
	await see.button(form ? "home" : "done").click();
	await page.getByText(/Guest/).waitFor();
	expect(app.sandbox.world.findAccount("966", phone)).toBeUndefined();
	expect(await page.evaluate(() => localStorage.getItem("token"))).toBeNull();
});
