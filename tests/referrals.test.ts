import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { careOf, type Visit } from "../sandbox/care/visits.ts";
import { button, visitApp } from "./browser.ts";
import { times } from "./times.ts";

const app = visitApp();
const SARA = "500000001";

const { steer } = app;
const bodiesOf = (key: string) =>
	app.sandbox.controls.requests
		.filter((request) => request.key === key)
		.map(({ body }) => body as Record<string, unknown>);

function visits() {
	const { accounts } = app.sandbox.world;
	const account = accounts.find(({ personal }) => personal.ph === SARA);
	return account ? careOf(app.sandbox.world).of(account) : [];
}
function visitOf(fits: (visit: Visit) => boolean): Visit {
	const visit = visits().find(fits);
	if (!visit) throw new Error("Sara has no such visit");
	return visit;
}

const go = (page: Page, name: string, params: object) =>
	page.evaluate(
		([route, given]) =>
			(
				globalThis as never as { navigate: (...to: unknown[]) => void }
			).navigate(route, given),
		[name, params] as const,
	);

async function open(language: "ar" | "en") {
	const page = await app.open({ language, phone: SARA });
	await page.context().grantPermissions(["geolocation"]);
	await page
		.context()
		.setGeolocation({ latitude: 24.7136, longitude: 46.6753 });
	return page;
}

test("of a partly approved referral only what was chosen is booked, at its price", async () => {
	const page = await open("ar");
	await page.getByRole("tab", { name: "المواعيد" }).click();
	await page.getByRole("button", { name: "احجز الآن" }).nth(2).click();
	await page.getByText("5503", { exact: true }).waitFor();
	await app.look(page, "referral");
	await button(page, "احجز الآن").click();
	await button(page, "اختر تمارين الظهر").click();
	await button(page, "اختر العلاج الكهربائي").click();
	// The insurance pays for the one, the patient for the other.
	await page.locator("[aria-live=polite]").getByText("90.00").waitFor();
	await app.look(page, "referral-items");
	await button(page, "متابعة").click();
	await button(page, "تأكيد الموقع").click();
	await app.arrivesAt("SearchResults");
	await times(page).first().click();
	await expect
		.poll(() => bodiesOf("referalphysiopreBook").at(-1))
		.toMatchObject({ referral_id: "5503", selectedItems: ["61", "63"] });
	const isIt = ({ request }: Visit) => request?.referral_id === "5503";
	await page.frameLocator("iframe").locator("#pay").click();
	await page.getByText("تم حجز موعدك").waitFor();
	const held = visitOf(isIt);
	expect(held.rel_id).toBe("0");
	expect(held.items.map(([en]) => en).sort()).toEqual([
		"Back exercises",
		"Electrotherapy",
	]);
	// The insurance pays for the exercises.
	expect(held.price).toBe(held.provider.fee + 90);
});

test("a cancellation that is refused changes nothing; the next one takes the referral off the lists", async () => {
	const page = await open("en");
	await page.getByRole("tab", { name: "Appointments" }).click();
	await page.getByRole("button", { name: "Book now" }).nth(2).click();
	app.sandbox.controls.next("cancelReferral", {
		status: 1001,
		message: "Please try later",
	});
	const cancel = async () => {
		await button(page, "Cancel referral").click();
		await button(page, "Yes, cancel").click();
	};
	await cancel();
	await page.getByText("Please try later").waitFor();
	await page.getByText("5503", { exact: true }).waitFor();
	await cancel();
	await page.getByText("Your referral has been cancelled").waitFor();
	await app.arrivesAt("AppointmentListV3");
	await expect
		.poll(() => page.getByRole("button", { name: "Book now" }).count())
		.toBe(2);
	expect(bodiesOf("cancelReferral")).toEqual([
		{ ref_id: "5503", rejected: false },
		{ ref_id: "5503", rejected: false },
	]);
});

test("the nurse is followed on the map, and called from there", async () => {
	const visit = visitOf(
		({ provider, status }) => provider.kind === "nurse" && status === 0,
	);
	const page = await open("en");
	await app.arrivesAt("Dashboard");
	await steer("track", { apnt_id: visit.apnt_id, stage: 1 });
	await go(page, "UpcomingScreen", { apnt_id: visit.apnt_id });
	await button(page, "Follow on the map").click();
	await page.getByText("On the way to you").waitFor();
	const minutes = page.getByText(/^\d+$/).first();
	await expect.poll(() => minutes.textContent()).not.toBe("0");
	await app.look(page, "provider-on-the-way");
	await steer("socket", { event: "RELOCATED", payload: { lat: "x" } });
	await button(page, "Call the provider").click();
	await expect
		.poll(() => bodiesOf("socketVideoCall").at(-1))
		.toMatchObject({ type: "audiocall", doc_id: visit.provider.id });
});

test("what a doctor prescribed is looked for once it is known where", async () => {
	const page = await app.open({ language: "ar", phone: SARA });
	await app.arrivesAt("Dashboard");
	await go(page, "ReferalFlow", {
		req: { apnt_id: "700001", utid: "4", prod_id: "ST04" },
		patientdata: { rel_id: "0", fn: "Sara" },
	});
	await page.getByText("الفحص الشامل").waitFor();
	await button(page, "احجز الآن").click();
	await page.context().grantPermissions(["geolocation"]);
	await page
		.context()
		.setGeolocation({ latitude: 24.7136, longitude: 46.6753 });
	await button(page, "موقعي الحالي").click();
	await page
		.getByText("ابحث عن مكان أو استخدم موقعك الحالي")
		.waitFor({ state: "detached" });
	await button(page, "تأكيد الموقع").click();
	await times(page).first().waitFor();
	expect(bodiesOf("multiLabResults").at(-1)).toMatchObject({
		packages_obj: { 751: 1 },
		tests_obj: { 707: 1, 708: 1 },
	});
});

test("a child's referral that was booked without an answer is not booked once more", async () => {
	const page = await open("ar");
	await page.getByRole("tab", { name: "المواعيد" }).click();
	await page.getByRole("button", { name: "احجز الآن" }).nth(2).click();
	await button(page, "احجز الآن").click();
	await button(page, "اختر تمارين الظهر").click();
	await button(page, "متابعة").click();
	await button(page, "تأكيد الموقع").click();
	await app.arrivesAt("SearchResults");
	app.sandbox.controls.next("referalphysiopreBook", { lost: true });
	app.sandbox.controls.next("multiPatientMyAppointments", { drop: true });
	await times(page).first().click();
	await page.getByText("لا يوجد اتصال بالإنترنت").waitFor();
	// Their insurance pays for everything, which only the servers know, as they know the child.
	for (const visit of careOf(app.sandbox.world).visits)
		if (visit.heldUntil)
			Object.assign(visit, { heldUntil: undefined, paid: true, rel_id: "101" });
	await times(page).nth(1).click();
	await app.arrivesAt("UpcomingScreen");
	expect(bodiesOf("referalphysiopreBook")).toHaveLength(1);
});
