import { expect, test } from "vitest";
import { visitApp } from "./browser.ts";

const app = visitApp();

const reminder = {
	notification: { title: "Your appointment is near", body: "Today at 10:00" },
	data: { type: "appointment", status: "0", id: "7" },
};

test.each(["message", "opened", "launching"] as const)(
	"a notification that arrives as “%s” leads to its appointment",
	async (arrival) => {
		const message = { messageId: `test-${arrival}`, ...reminder };
		if (arrival === "launching") app.sandbox.push(arrival, message);
		const page = await app.open({ language: "en", phone: "500000001" });
		if (arrival !== "launching") {
			await app.arrivesAt("Dashboard");
			// Push messages are set up as the home opens.
			await expect
				.poll(async () => {
					if (app.screens().at(-1) === "UpcomingScreen") return true;
					app.sandbox.push(arrival, message);
					return page.locator("[data-notice]").count();
				})
				.toBeTruthy();
		}
		if (arrival === "message")
			await page.locator("[data-notice]").first().click();
		await app.arrivesAt("UpcomingScreen");
	},
);

test.each([
	["a doctor", "service_type_id=0&uid=2101&eid=1", "SearchResults"],
	["a service", "service_type_id=0", "DepartmentsScreen"],
	[
		"tests at a place",
		"service_type_id=4&lat=24.7&lon=46.68&tests_obj=%7B%7D",
		"SearchResults",
	],
	[
		"a product that is not offered",
		"service_type_id=3&product_id=ST999",
		"Dashboard",
	],
	[
		"nothing that can be read",
		"service_type_id=4&tests_obj=%7Bbad",
		"Dashboard",
	],
])("a link to %s ends on the right screen", async (_, query, screen) => {
	const page = await app.open({ language: "en", phone: "500000001" });
	await page.goto(`${app.sandbox.url}/?${query}`);
	await expect.poll(app.screens).toContain("DynamicHandler");
	await app.arrivesAt(screen);
});

test("a link is followed at once, also over the page of another one", async () => {
	const page = await app.open({ language: "en", phone: "500000001" });
	await app.arrivesAt("Dashboard");
	for (const [query, screen] of [
		["service_type_id=0", "DepartmentsScreen"],
		["service_type_id=0&uid=2101&eid=1", "SearchResults"],
	]) {
		await page.evaluate(
			(detail) => dispatchEvent(new CustomEvent("link", { detail })),
			`talvo://open?${query}`,
		);
		await expect.poll(app.screens).toContain(screen);
	}
});

test("a link takes neither the session nor the place to a stranger", async () => {
	const page = await app.open({ language: "en", phone: "500000001" });
	const asked: string[] = [];
	await page.context().route(/^https:/, (route) => {
		asked.push(route.request().url());
		return route.fulfill({ contentType: "text/html", body: "A page" });
	});
	for (const kind of ["offer", "pharmacy", "lab"]) {
		// It has a browser of its own, which says whose it is.
		const beside = page.context().waitForEvent("page");
		await page.goto(
			`${app.sandbox.url}/?tolink=stranger.example&route=${kind}&linktype=${kind}&steps=3&product_id=ST04`,
		);
		await (await beside).getByText("A page").waitFor();
		await app.arrivesAt("Dashboard");
	}
	expect(asked).toHaveLength(3);
	expect(asked.join()).toContain("stranger.example/lab");
	expect(asked.join()).not.toMatch(/token|lat=|isInsurance/);
});

test("a page that signs someone in goes on where it says, not where the launch link led", async () => {
	const page = await app.open({ language: "en" });
	const message = {
		action: "dashboard",
		token: app.sandbox.signIn("500000001"),
	};
	await page.route(/^https:/, (route) =>
		route.fulfill({
			contentType: "text/html",
			body: `<script>setTimeout(() => parent.postMessage('${JSON.stringify(message)}', "*"), 500)</script>`,
		}),
	);
	const { hostname } = new URL(app.sandbox.url);
	await page.goto(
		`${app.sandbox.url}/?tolink=${hostname}&route=offer&linktype=offer`,
	);
	await app.arrivesAt("AppointmentListV3");
	await page.waitForTimeout(1500);
	expect(app.screens().at(-1)).toBe("AppointmentListV3");
	expect(app.screens().filter((name) => name === "CommonWebFile")).toHaveLength(
		1,
	);
});

test("as one web page, the app is signed in and out by that page", async () => {
	Object.assign(app.sandbox.controls.configuration, { webviewEnabled: true });
	const page = await app.open();
	const web = page.frameLocator("iframe");
	const token = () => page.evaluate(() => localStorage.getItem("token"));
	await web.getByRole("button", { name: "تسجيل الدخول" }).click();
	await expect.poll(token).toBeTruthy();
	await expect
		.poll(() => app.sandbox.io.sockets.sockets.size)
		.toBeGreaterThan(0);
	await web.getByRole("button", { name: "تسجيل الخروج" }).click();
	await expect.poll(token).toBeNull();
	await expect.poll(() => app.sandbox.io.sockets.sockets.size).toBe(0);
});

test.each([
	["without an onboarding page", () => ""],
	["while that page is down", () => "http://localhost:1/"],
])("%s the app shows its own slides", async (_, address) => {
	Object.assign(app.sandbox.controls.configuration, {
		onboardingPage: address(),
	});
	const page = await app.open({ language: "en", firstLaunch: true });
	const next = page.getByRole("button", { name: "Next" });
	await next.click();
	await page.getByText("Choose clinic").waitFor();
	await next.click();
	await page.getByRole("button", { name: "Get started" }).click();
	await page.getByRole("tab", { name: "Home" }).waitFor();
});

test("the notifications can be left while the server refuses to count them as seen", async () => {
	const page = await app.open({ language: "en", phone: "500000001" });
	app.sandbox.controls.next("resetCount", { http: 500, times: 0 });
	await page.getByRole("button", { name: /^Notifications/ }).click();
	await app.arrivesAt("NotificationV2");
	const close = page.getByRole("button", { name: "Close" });
	await close.click();
	await page.getByText("Something went wrong").waitFor();
	await close.click();
	await close.waitFor({ state: "detached" });
});
