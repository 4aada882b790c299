import { expect, test } from "vitest";
import { captchas } from "../sandbox/accounts/captcha.ts";
import { careOf } from "../sandbox/care/visits.ts";
import { signIn, type Visit, visitApp, wordsOf } from "./browser.ts";
import { times } from "./times.ts";

const app = visitApp();

const { sent } = app;
const visits = () => careOf(app.sandbox.world).visits;

async function visitor({ language = "ar", phone = "500000001" }: Visit = {}) {
	const page = await app.open({ language, phone, located: true });
	const { text, button } = wordsOf(page, language);
	const settled = () => page.waitForTimeout(700);
	return {
		page,
		text,
		button,
		settled,
		/** Where something has asked a guest to. */
		async enter(greeted = true) {
			await signIn(page);
			if (!greeted) return;
			await page.getByText(text("welcome_msg")).waitFor();
			await page.getByRole("dialog").getByRole("button").click();
		},
		open: (name: string, params = {}) =>
			page.evaluate(
				([route, given]) =>
					(
						globalThis as never as {
							navigate: (to: unknown, params: unknown) => void;
						}
					).navigate(route, given),
				[name, params] as const,
			),
	};
}

test("blood is given only by someone who was asked and may, with the package and the time of the page", async () => {
	const { page, text, button, settled, enter } = await visitor({ phone: "" });
	const step = () =>
		page.evaluate(
			() =>
				(
					globalThis as never as {
						stores: typeof import("../src/stores").stores;
					}
				).stores.bookings.getStepIndex,
		);
	await button("التبرع بالدم").click();
	await button(text("location_confirm")).click();
	await button(text("whole_donation")).click();
	await button(text("donate_now")).waitFor();
	await app.look(page, "donation-details");
	expect(await step()).toBe(2);
	await button(text("donate_now")).dblclick();
	await enter();

	const answer = async (key: "yes" | "no") => {
		const options = page.getByRole("radio", { name: text(key), exact: true });
		await options.first().waitFor();
		for (const option of await options.all()) await option.click();
		await app.look(page, "donor-questions");
		await button(text("done")).click();
		await button(text("ok")).click();
		await settled();
	};
	await page.getByRole("radio", { name: "ليان" }).click();
	await answer("yes");
	await button(text("continue")).click();
	await settled();
	expect(app.screens()).not.toContain("BloodEnroll");

	await page.getByRole("radio", { name: "سارة" }).first().click();
	await answer("no");
	expect(await step()).toBe(3);
	await button(text("continue")).click();
	await page.getByRole("radio", { name: /^مرتان/ }).click();
	await app.look(page, "donation-programs");
	await button(text("enroll_now")).click();
	await times(page).first().waitFor();
	await app.look(page, "donation-times");

	// A session that ends here leads back to the donor, who is still chosen.
	app.sandbox.world.sessions.clear();
	await times(page).first().click();
	await button(text("login")).click();
	await enter(false);
	await button(text("continue")).waitFor();
	await settled();
	expect(await step()).toBe(3);
	await button(text("continue")).click();
	await page.getByRole("radio", { name: /^مرتان/ }).click();
	await button(text("enroll_now")).click();
	await times(page).first().click();
	await app.arrivesAt("Payment");
	await settled();
	const [booked] = visits().filter(({ heldUntil }) => heldUntil);
	expect(booked).toMatchObject({ rel_id: "0", prd_id: "ST044", price: 75 });
	await page.frameLocator("iframe").locator("#pay").click();
	await app.arrivesAt("NewConfirmation");
	await button(text("my_booking")).waitFor();
	expect(booked.paid).toBe(true);
	await app.look(page, "donation-booked");
});

test("an employer's voucher: a wrong code stays to be mended, the right one books once", async () => {
	const { page, text, button, settled, enter } = await visitor({
		phone: "",
	});
	await button("فحص ما قبل التوظيف").click();
	await button(text("location_confirm")).click();
	await enter();
	const code = page.getByRole("textbox", { name: text("enter_vcode") });
	await code.fill("TLV-2062");
	await app.look(page, "voucher-code");
	await button(text("check")).click();
	await page.getByText("هذه القسيمة غير صالحة").waitFor();
	expect(await code.inputValue()).toBe("TLV-2062");
	await page.waitForTimeout(2000);
	await code.fill("TLV-2026");
	await button(text("check")).click();
	await button(text("booknow")).waitFor();
	await app.look(page, "voucher-details");

	// The phone's way back, and forward again: the voucher is still there.
	await settled();
	await page.keyboard.press("Escape");
	await code.waitFor();
	await page.waitForTimeout(2000);
	await button(text("check")).click();
	await button(text("booknow")).click();
	await times(page).first().click();
	await app.arrivesAt("CommonPatientDetails");
	await settled();
	await app.look(page, "voucher-patient");
	// The sign-in lies below the voucher: the way back ends at the labs all the same.
	await page.keyboard.press("Escape");
	await app.arrivesAt("SelectLab");
	await times(page).first().click();
	await app.arrivesAt("CommonPatientDetails");
	await settled();
	await button(text("continue")).click();
	await app.arrivesAt("PreEmploymentConfirmation");
	await settled();
	await app.look(page, "voucher-booked");
	await page.keyboard.press("Escape");
	await button(text("home")).click();
	await button("فحص ما قبل التوظيف").waitFor();
	expect(visits().filter(({ prd_id }) => prd_id === "ST042")).toHaveLength(1);
	const left = await page.evaluate(
		() =>
			(
				globalThis as never as {
					stores: typeof import("../src/stores").stores;
				}
			).stores.bookings.preEmpUserDetail,
	);
	expect(left).toEqual({});
});

test("a voucher's check whose booking was not answered is shown at the next try", async () => {
	const { page, text, button, settled } = await visitor({ language: "en" });
	await button("Pre-employment check").click();
	await button(text("location_confirm")).click();
	await page
		.getByRole("textbox", { name: text("enter_vcode") })
		.fill("TLV-2026");
	await button(text("check")).click();
	await button(text("booknow")).click();
	await times(page).first().click();
	await app.arrivesAt("CommonPatientDetails");
	await settled();
	app.sandbox.controls.next("preEmpBook", { lost: true });
	await button(text("continue")).click();
	await page.getByText("Appointment number").waitFor();
	expect(sent("preEmpBook")).toHaveLength(1);
});

test("from what hurts to its doctors: what was read before does not choose them", async () => {
	const { page, text, button, settled } = await visitor({
		language: "en",
		phone: "500000002",
	});
	await button("Video consultation").click();
	await button(text("find_doctors_by_symptoms")).click();
	await button("Skin").click();
	await app.look(page, "symptoms");
	await button("Skin rash").click();
	await button(text("find_doctor")).waitFor();
	await app.look(page, "symptom");
	await button(text("find_doctor")).click();
	await times(page).first().waitFor();
	const asked = () => sent("doctorDetails").at(-1)?.cli_ids;
	expect(asked()).toEqual(["14"]);

	await settled();
	await page.keyboard.press("Escape");
	await settled();
	await page.keyboard.press("Escape");
	await button("All").click();
	await button("Headache").click();
	await button(text("find_doctor")).click();
	await times(page).first().waitFor();
	await app.look(page, "symptom-doctors");
	expect(asked()).toEqual(["11"]);
});

test("a company's request: the packages of its cart, once, and a wrong captcha loses nothing", async () => {
	const { page, text, button, settled, open } = await visitor({
		language: "en",
	});
	await button("Corporate wellness").click();
	await button(/^Health day/).waitFor();
	await app.look(page, "wellness");
	await button(/^Health day/).click();
	await button(text("select")).click();
	await button(text("add_mor")).click();
	await settled();
	await button(/^Doctor on call/).click();
	await button(text("select")).click();
	await settled();
	await button(`${text("remove")} Health day`).click();
	await app.look(page, "wellness-cart");
	await button(text("continue")).click();

	const fill = (key: string, value: string) =>
		page.getByRole("textbox", { name: text(key) }).fill(value);
	await fill("your_name", "Sara Harbi");
	await page.getByRole("textbox", { name: text("mobile") }).fill("500000001");
	await fill("emailRegistration", "sara@najd.com");
	await fill("company_name", "Najd Trading");
	await fill("no_employes", "١٢٠");
	await fill("cmpny_city", "Riyadh");
	// A look at the cart costs nothing that was written.
	await button(text("back")).click();
	await page.waitForTimeout(2000);
	await button(text("continue")).click();
	await settled();
	const captcha = page.getByRole("textbox").last();
	await captcha.fill("0000");
	await app.look(page, "wellness-form");
	await button(text("submit")).click();
	await page.getByText("The text does not match the picture").waitFor();
	await settled();
	await captcha.fill([...captchas(app.sandbox.world).values()].at(-1) ?? "");
	const answer = app.hold("wellnessRequest");
	await button(text("submit")).dblclick();
	// Nobody leaves it on its way, and what comes above it does not hide its outcome.
	await page.keyboard.press("Escape");
	await button(text("back")).click();
	expect(app.screens().at(-1)).toBe("WellnessRequestForm");
	await open("ContactUs");
	await app.arrivesAt("ContactUs");
	answer();
	await page.waitForTimeout(500);
	expect(app.screens().at(-1)).toBe("ContactUs");
	await page.keyboard.press("Escape");
	await app.arrivesAt("CorporateConfirmation");
	await settled();
	await app.look(page, "wellness-sent");
	expect(sent("wellnessRequest").slice(1)).toMatchObject([
		{
			pkgs: [9],
			pc: "966",
			ph: "500000001",
			comp_name: "Najd Trading",
			emp_cnt: "120",
		},
	]);
	await button(text("back_home")).click();
	await button("Corporate wellness").click();
	await button(/^Health day/).waitFor();
	expect(await page.getByText(text("view_cart")).count()).toBe(0);

	// Whoever came from the home by a link goes back there, by the phone's own way as well.
	await page.keyboard.press("Escape");
	await settled();
	await page.evaluate(() => {
		const { stores } = globalThis as never as {
			stores: typeof import("../src/stores").stores;
		};
		stores.common.isFromDyamicLink = true;
	});
	await open("WellnessDetails", { pkg_id: "7" });
	await button(text("select")).click();
	await page.keyboard.press("Escape");
	await button(text("selected")).waitFor();
	await settled();
	await page.keyboard.press("Escape");
	await button("Corporate wellness").waitFor();
});

test("losing weight: a package that another place does not have is not exchanged without a word", async () => {
	const { page, text, button, settled } = await visitor({ language: "en" });
	await button("Weight loss").click();
	const confirm = button(text("location_confirm"));
	const after = button("I have begun already");
	await confirm.or(after).first().waitFor();
	if (await confirm.count()) await confirm.click();
	await after.click();
	await button(/^Energy and vitamins/).waitFor();
	await app.look(page, "weight-services");
	await button(/^Energy and vitamins/).click();
	const go = button(text("continue"));
	await go.waitFor();
	await settled();
	await button("Energy and vitamins").click();
	await app.look(page, "weight-package");

	const move = async (latitude: number) => {
		await page.evaluate((geoLat) => {
			const { talvo } = (
				globalThis as never as {
					stores: typeof import("../src/stores").stores;
				}
			).stores;
			talvo.saveLocation({ ...talvo.getLocation, geoLat } as never);
		}, latitude);
		await page.getByText(text("selected_location")).last().click();
		await confirm.click();
		await settled();
	};
	await move(21.5);
	await page.getByText(text("not_offered_here")).waitFor();
	app.sandbox.controls.next("getFollowUpServiceDetails", { http: 500 });
	await move(24.7136);
	const retry = button(text("retry"));
	await retry.waitFor();
	expect(await go.isDisabled()).toBe(true);
	await app.look(page, "weight-unknown");
	await retry.click();
	await settled();
	expect(await go.isDisabled()).toBe(false);
	await move(21.5);
	await page.getByText(text("not_offered_here")).waitFor();
	expect(await go.isDisabled()).toBe(true);
	await app.look(page, "weight-elsewhere");
	await move(24.7136);
	await go.click();
	await times(page).first().waitFor();
	const asked = app.sandbox.controls.requests
		.map(({ body }) => body as Record<string, unknown> | undefined)
		.filter((body) => body?.ispackage);
	expect(asked.at(-1)).toMatchObject({ tests: ["755"], prd_id: "ST04" });

	// The page below is for the place that was chosen since.
	await page.keyboard.press("Escape");
	await app.arrivesAt("SelectedTests");
	await settled();
	await move(21.5);
	await page.getByText(text("not_offered_here")).waitFor();
	await page.keyboard.press("Escape");
	await app.arrivesAt("FollowUpService");
	await button(/^Energy and vitamins/).waitFor({ state: "detached" });
});

test("programmes tell their true state after a reload: a session planned, a donation scheduled", async () => {
	const { page, text, button, settled, ...visit } = await visitor({
		language: "en",
	});
	const open = async (name: string, params: object) => {
		await page.reload();
		await button("Blood donation").waitFor();
		await visit.open(name, params);
	};
	const series = { sub_id: "7701", headerTitle: "Physiotherapy" };
	await open("MyProgramDetails", series);
	const plan = page.getByRole("button", {
		name: text("schedule_now"),
		disabled: false,
	});
	await plan.click();
	await times(page).first().click();
	await app.look(page, "program-plan");
	// As after a consultation: nobody joins this visit from their phone.
	await page.evaluate(() =>
		(
			globalThis as never as { stores: typeof import("../src/stores").stores }
		).stores.bookings.setServiceId("ST1"),
	);
	await button(text("confirm")).click();
	await app.arrivesAt("NewConfirmation");
	await page.getByText("Your appointment is booked").waitFor();
	expect(await page.getByText(text("next_on_video")).count()).toBe(0);
	await open("MyProgramDetails", series);
	await page.getByText("Session 2").waitFor();
	const [session] = visits().filter(
		({ request }) => request?.sub_id === "7701",
	);
	await page.getByText(session.apnt_id).waitFor();
	expect(await plan.count()).toBe(0);

	// Whoever comes back to the list sees it all the time, and then as it is now.
	await open("BloodDonationProgram", { rel_id: "0" });
	const program = button(/Physio/);
	await program.click();
	await page.getByText("Session 2").waitFor();
	await settled();
	const { length } = sent("getNewMyProgramList");
	app.sandbox.controls.next("getNewMyProgramList", { delay: 1500 });
	await page.keyboard.press("Escape");
	await settled();
	expect(await program.isVisible()).toBe(true);
	expect(sent("getNewMyProgramList")).toHaveLength(length + 1);

	const donations = { subId: "8801" };
	await open("BloodDonationProgramDetail", donations);
	await button(text("schdul_sessn")).click();
	const no = page.getByRole("radio", { name: text("no"), exact: true });
	await no.first().waitFor();
	for (const option of await no.all()) await option.click();
	await button(text("done")).click();
	await button(text("ok")).click();
	await button(text("location_confirm")).click();
	await times(page).first().click();
	await app.arrivesAt("NewConfirmation");
	await settled();
	await open("BloodDonationProgramDetail", donations);
	await page.getByText("Upcoming", { exact: true }).waitFor();
	await app.look(page, "program-donations");
	expect(await button(text("schdul_sessn")).isDisabled()).toBe(true);
});
