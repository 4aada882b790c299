import { expect, test } from "vitest";
import { visitApp } from "./browser.ts";

const app = visitApp();

test.each([
	["ar", "rtl", ["الرئيسية", "المواعيد", "الملف الطبي", "الصيدلية", "المزيد"]],
	["en", "ltr", ["Home", "Appointments", "Medical file", "Pharmacy", "More"]],
] as const)(
	"opens on the tabs in %s, %s",
	async (language, direction, titles) => {
		const page = await app.open({ language });
		const tabs = page.getByRole("tab");
		await tabs.first().waitFor();
		expect(await tabs.allInnerTexts()).toEqual(titles);
		expect(await page.evaluate(() => document.documentElement.dir)).toBe(
			direction,
		);

		const [first, last] = [
			await tabs.first().boundingBox(),
			await tabs.last().boundingBox(),
		];
		expect((first?.x ?? 0) > (last?.x ?? 0)).toBe(direction === "rtl");
		await app.look(page, `tabs-${language}`);
	},
);

test("the first launch can change its language, and still follows the link it came from, once", async () => {
	const page = await app.open({ firstLaunch: true });
	await page.goto(`${app.sandbox.url}/?service_type_id=0`);
	const onboarding = page.frameLocator("iframe");
	const press = async (name: string) => {
		await onboarding.getByRole("button", { name }).waitFor();
		// Until it is uncovered the page takes no touches.
		await page.getByRole("progressbar").waitFor({ state: "detached" });
		await onboarding.getByRole("button", { name }).click();
	};
	await press("English");
	await press("Start");
	await app.arrivesAt("DepartmentsScreen");

	await page.reload();
	await page.getByRole("tab", { name: "Home" }).waitFor();
	await app.arrivesAt("Dashboard");
	expect(await page.locator("iframe").count()).toBe(0);
});

test.each([
	["cannot be read", { http: 500 }],
	["names no services", { status: 1000 }],
	["never comes", { drop: true }],
])("a configuration that %s is read again on request", async (_, answer) => {
	app.sandbox.controls.next("config", answer);
	const page = await app.open({ language: "en" });
	const again = page.getByRole("button", { name: "Try again" });
	await again.waitFor();
	await app.look(page, "no-configuration");
	await again.click();
	await page.getByRole("tab", { name: "Home" }).waitFor();
});

test.each([
	["master data that is refused", "staticDATA", { status: 1001 }, undefined],
	["master data that fails", "staticDATA", { http: 503 }, undefined],
	["a profile that fails", "profile", { http: 500 }, "500000001"],
	["a token that is not renewed", "refreshToken", { drop: true }, "500000001"],
	["texts that are refused", "getLangTranslation", { status: 1001 }, undefined],
	[
		"a table without texts",
		"getLangTranslation",
		{ status: 1000, data: {} },
		"500000001",
	],
])(
	"%s leads to the error page, which starts the app again",
	async (_, key, answer, phone) => {
		app.sandbox.controls.next(key, answer);
		const page = await app.open({ language: "en", phone });
		const again = page.getByRole("button", { name: "Try again" });
		await again.waitFor();
		await page.getByText("care@talvo.example").waitFor();
		await app.look(page, `error-page-${key}`);
		await again.click();
		await page.getByRole("tab", { name: "Home" }).waitFor();
	},
);

test("a version that must be installed stays in front, whatever launched the app", async () => {
	const page = await app.open();
	app.sandbox.controls.next("staticDATA", {
		status: 1000,
		data: { versionnumber_android: "99.0.0", forceupdate_android: true },
	});
	await page.goto(`${app.sandbox.url}/?service_type_id=0`);
	await page.getByRole("button", { name: "حدّث الآن" }).waitFor();
	await page.waitForTimeout(1500);
	expect(app.screens().at(-1)).toBe("AppUpdateScreen");
	await app.look(page, "update");
});

test("slow servers only make the start longer", async () => {
	app.sandbox.controls.next("getLangTranslation", { delay: 4000 });
	const page = await app.open();
	await page.getByRole("tab", { name: "الرئيسية" }).waitFor();
});

test("an expired session ends in its notice, over the tabs, and at sign-in", async () => {
	const page = await app.open({ phone: "500000001" });
	await page.getByRole("tab").first().waitFor();
	app.sandbox.world.sessions.clear();
	await page.reload();
	await page.getByText("انتهت الجلسة").waitFor();
	// Seen, though not read out.
	await page.getByRole("tab", { includeHidden: true }).first().waitFor();
	await page.waitForTimeout(1100);
	await app.look(page, "session-expired");
	await page.getByRole("button", { name: "تسجيل الدخول" }).click();
	await page.getByText("انتهت الجلسة").waitFor({ state: "detached" });
	expect(await page.evaluate(() => localStorage.getItem("token"))).toBeNull();
});

test("going offline covers the app until the network is back", async () => {
	const page = await app.open({ language: "en" });
	await page.getByRole("tab").first().waitFor();
	await page.context().setOffline(true);
	await page.getByText("No Connection").waitFor();
	await app.look(page, "offline");
	await page.context().setOffline(false);
	await page.getByText("No Connection").waitFor({ state: "detached" });
});

test("a wide window shows a phone's width", async () => {
	const page = await app.open();
	await page.setViewportSize({ width: 1280, height: 900 });
	await page.reload();
	await page.getByRole("tab").first().waitFor();
	const width = await page
		.getByRole("tab")
		.first()
		.evaluate((tab) => tab.clientWidth * 5);
	expect(width).toBeLessThanOrEqual(430);
	await app.look(page, "wide");
});
