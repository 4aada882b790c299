import { expect, test } from "vitest";
import { pharmacyOf } from "../sandbox/care/pharmacy.ts";
import { signIn } from "./browser.ts";
import {
	app,
	bookAgain,
	care,
	choose,
	held,
	hosted,
	type InPage,
	lab,
	list,
	sent,
	slotIn,
	video,
	visitor,
} from "./checkout.ts";
import { day } from "./times.ts";

test("a guest signs in on the way and goes on with the time that was tapped", async () => {
	const visit = await visitor({ language: "ar", phone: "" });
	const { page, person, text } = visit;
	await list(visit, { ...lab, _packages: ["751"], isPackage: true });
	await visit.time(1).click();
	const slot = await slotIn(page);
	// This lab comes to Huda at that hour already, for something else.
	const [id, , hour] = slot.split("-");
	const [known] = care().of(app.sandbox.world.accounts[0]);
	care().visits.push({
		...known,
		apnt_id: "90",
		ref_id: "R90",
		rel_id: "103",
		status: 0,
		provider: care().find(id) ?? known.provider,
		date: day(0).date,
		slt_tym: `${hour.slice(0, 2)}:${hour.slice(2)}`,
	});
	await signIn(visit.page);
	await page.getByText(text("welcome_msg")).waitFor();
	await page.getByRole("dialog").getByRole("button").click();
	await person("هدى").click();
	app.sandbox.controls.next("prebookAppointment", { drop: true });
	await visit.go.click();
	await expect.poll(() => sent("prebookAppointment").length).toBe(1);
	await page.waitForTimeout(2100);
	await visit.go.click();
	await expect
		.poll(() => held())
		.toMatchObject([{ rel_id: "103", slt_id: slot }]);
	expect(sent("prebookAppointment")[1]).toMatchObject({
		packages: ["751"],
		pid: "103",
		relative: true,
		lat: "24.69",
	});
	await page.frameLocator("iframe").locator("#pay").click();
	await page.getByText("تم حجز موعدك").waitFor();
	await page.getByText(/هدى/).waitFor();
});

test("whoever signs in on the way reads no total that lacks their VAT", async () => {
	const visit = await visitor({ phone: "" });
	const { page, text } = visit;
	app.sandbox.world.accounts[0].personal.natio = "EG";
	const chosen = { testReq: { 701: 1 }, pacakgeReq: {}, totalCount: 1 };
	await list(visit, { ...lab, _service: 5, ...chosen });
	await visit.time().click();
	await signIn(visit.page);
	await page.getByText(text("welcome_msg")).waitFor();
	await page.getByRole("dialog").getByRole("button").click();
	await page.getByText(text("price_before_paying")).waitFor();

	// The list they come back to is now theirs.
	await page.keyboard.press("Escape");
	await page.getByText("138", { exact: true }).waitFor();
	await visit.time().click();
	await page.getByText(text("total"), { exact: true }).last().waitFor();
	expect(await page.getByText(text("price_before_paying")).count()).toBe(0);
});

test("a doctor booked again from a notification gets pages of their own; below, the first booking waits", async () => {
	const visit = await visitor();
	const { page, button, go, note, person, time } = visit;
	await choose(visit, "Video consultation");
	await time(1).click();
	await person("Layan").click();
	await note.fill("Fever since Monday");

	await bookAgain(visit);
	await app.arrivesAt("CommonPatientDetails");
	expect(await note.last().inputValue()).toBe("");
	// The session ends over both; each is still itself after the sign-in.
	await person("Sara").last().click();
	await page.waitForTimeout(1000);
	app.sandbox.world.sessions.clear();
	await go.click();
	await button("Login").click();
	await signIn(visit.page);
	await app.arrivesAt("CommonPatientDetails");
	await page.getByRole("heading", { name: "Maha" }).last().waitFor();
	for (const below of ["CompletedScreen", "CommonPatientDetails"])
		await app.backTo(page, below);
	expect(await note.inputValue()).toBe("Fever since Monday");
	await go.click();
	await expect.poll(() => held().length).toBe(1);
	const [{ provider, ...booked }] = held();
	expect(booked).toMatchObject({ rel_id: "102", reason: "Fever since Monday" });
	expect(provider.name[0]).toContain("Layla");
});

test("neither an order that arrives, a child's vaccine that is not booked, nor what is paid on a web page costs the half-made booking below", async () => {
	const visit = await visitor();
	const { page, button, note, person, text, time } = visit;
	const pharmacy = pharmacyOf(app.sandbox.world);
	const [order] = pharmacy.orders;
	Object.assign(order, { status: "COURIER_ASSIGNED", driver: order.place });
	await choose(visit, "Video consultation");
	await time(1).click();
	await person("Sara").click();
	await note.fill("Fever since Monday");
	const isThere = async () => {
		await app.arrivesAt("CommonPatientDetails");
		expect(await note.inputValue()).toBe("Fever since Monday");
	};

	const { id: order_id, status } = order;
	app.sandbox.push("opened", { data: { type: "in_app", order_id, status } });
	await app.arrivesAt("TrackingScreen");
	pharmacy.change(order, { status: "COMPLETED" });
	await app.arrivesAt("Completed");
	await page.getByText(order_id).waitFor();
	await page.keyboard.press("Escape");
	await isThere();

	app.sandbox.push("opened", { data: { type: "kids", rel_id: "102" } });
	await button(text("book_now")).click();
	await button(text("no")).click();
	await button(text("i_undestand")).click();
	await isThere();

	await page.evaluate((url) => {
		const { navigate } = globalThis as never as InPage;
		navigate("CommonWebFile", { url });
	}, `${app.sandbox.url}/pages/bridge?lang=en`);
	await page.getByRole("progressbar").waitFor({ state: "detached" });
	await hosted(page).getByRole("button", { name: "action payment" }).click();
	await page
		.frameLocator("iframe >> nth=-1")
		.getByRole("button", { name: /^(Cancel|إلغاء)$/ })
		.click();
	await isThere();
});

test("a booking made over the payment of another has a payment of its own; below, the first can still be paid", async () => {
	const visit = await visitor();
	const { page, button, go, note, person, time } = visit;
	await list(visit, { ...lab, _packages: ["751"], isPackage: true });
	await time(1).click();
	await person("Layan").click();
	await go.click();
	await hosted(page).locator("#pay").waitFor();

	await bookAgain(visit);
	await person("Sara").last().click();
	await note.last().fill("Headache");
	await page.waitForTimeout(2000);
	await go.click();
	await app.arrivesAt("Payment");
	const paying = page.frameLocator("iframe >> nth=-1");
	await paying.getByRole("button", { name: "declined card" }).click();
	await button("Try again").click();
	await app.arrivesAt("CommonPatientDetails");
	expect(await note.last().inputValue()).toBe("Headache");

	for (const below of ["SearchResults", "CompletedScreen", "Payment"]) {
		await page.waitForTimeout(700);
		await page.keyboard.press("Escape");
		await app.arrivesAt(below);
	}
	await hosted(page).locator("#pay").click();
	await page.getByText("Your appointment is booked").waitFor();
	expect(care().visits.filter(({ charges }) => charges)).toMatchObject([
		{ rel_id: "102", prd_id: "ST04", paid: true },
	]);
});

test("a slow booking is paid once its page is back, and a second one that is given up leads to the first", async () => {
	const visit = await visitor();
	const { page, button, go, person, time } = visit;
	await choose(visit, "Video consultation");
	await time(1).click();
	await person("Layan").click();
	app.sandbox.controls.next("videoprebook", { delay: 3000 });
	await go.click();
	await expect.poll(() => sent("videoprebook").length).toBe(1);
	app.sandbox.push("opened", { data: { type: "chat", id: "700101" } });
	await app.arrivesAt("Chat");
	await page.waitForTimeout(4000);
	expect(app.screens().at(-1)).toBe("Chat");
	await page.keyboard.press("Escape");
	await app.arrivesAt("Payment");

	await bookAgain(visit);
	await person("Sara").last().click();
	await page.waitForTimeout(2000);
	await go.click();
	await expect.poll(() => held().length).toBe(2);
	await page.locator("iframe >> nth=1").waitFor();
	await page.keyboard.press("Escape");
	await button("Leave").click();
	await expect.poll(() => held()).toMatchObject([{ rel_id: "102" }]);
	await hosted(page).locator("#pay").click();
	await page.getByText("Your appointment is booked").waitFor();
	expect(held()).toEqual([]);
});

test("a time that someone else took leads back to the others; what was typed is still there", async () => {
	const visit = await visitor();
	const { page, note, person, go } = visit;
	await list(visit, video);
	// At the first one Sara has a visit of her own.
	await visit.time(1).click();
	await person("Sara").click();
	await note.fill("Headache");
	const [other] = care().visits;
	const slt_id = await slotIn(page);
	care().hold({ ...other, account: "1002", slt_id, status: 0 });
	await go.click();
	await page.getByText(/Someone has just booked this time/).waitFor();
	await app.look(page, "checkout-taken");
	// Back in the list, which no longer has it.
	await note.waitFor({ state: "detached" });
	await visit.time().click();
	expect(await note.inputValue()).toBe("Headache");
	await page.getByRole("radio", { name: "Sara", checked: true }).waitFor();
	await go.click();
	await expect.poll(() => held().length).toBe(2);
	expect(held()[1]).toMatchObject({ rel_id: "0", reason: "Headache" });
	expect(held()[1].slt_id).not.toBe(slt_id);
});

test.each([
	["a declined card", "declined card"],
	["a cancelled payment", "Cancel"],
])(
	"%s leads back to the booking, and its time can be had again",
	async (_, way) => {
		const visit = await visitor();
		const { page, note, person, go, button } = visit;
		await list(visit, video);
		await visit.time().click();
		await person("Layan").click();
		await note.fill("Fever");
		const slot = await slotIn(page);
		await go.click();
		await hosted(page).getByRole("button", { name: way }).click();
		if (way === "Cancel") {
			await note.waitFor({ state: "detached" });
			await visit.time().click();
		} else {
			await page.getByText("The payment did not go through").waitFor();
			await app.look(page, "payment-declined");
			await button("Try again").click();
			// Whether it was paid for all the same, nobody can tell: that holds up no one for long.
			app.hold("multiPatientMyAppointments", { times: 9 });
		}
		await page.getByRole("radio", { name: "Layan", checked: true }).waitFor();
		expect(await note.inputValue()).toBe("Fever");
		expect(await slotIn(page)).toBe(slot);
		// The button takes no second press right after the first.
		await page.waitForTimeout(2000);
		await go.click();
		await hosted(page).locator("#pay").click();
		await page.getByText("Your appointment is booked").waitFor();
		expect(care().visits.filter(({ slt_id }) => slt_id === slot)).toMatchObject(
			[{ paid: true, charges: 1, rel_id: "102", reason: "Fever" }],
		);
	},
);

test.each([
	["a payment page", { bookingid: "1", ref_id: "R1" }, { ref_id: "R1" }],
	["anything else", undefined, {}],
])(
	"a booking that comes without %s is looked up, not taken for paid or lost",
	async (_, data, asked) => {
		const visit = await visitor();
		const { page, person, go } = visit;
		await list(visit, video);
		await visit.time().click();
		await person("Sara").click();
		app.sandbox.controls.next("videoprebook", { status: 1000, data });
		await go.click();
		await page.getByText("We could not confirm your booking yet").waitFor();
		expect(sent("videopostbook")).toMatchObject([asked]);
	},
);

test("a session that ends under the page comes back to it, with everything in place", async () => {
	const visit = await visitor();
	const { page, note, person, go, button } = visit;
	await list(visit, video);
	await visit.time(1).click();
	await person("Yousef").click();
	await note.fill("Cough since Monday");
	// Any address that can be read stands for a recording.
	await page.evaluate(() =>
		(globalThis as never as InPage).stores.common.setAudioPath(location.href),
	);
	app.sandbox.world.sessions.clear();
	await go.click();
	await button("Login").click();
	await signIn(visit.page);
	await person("Yousef").waitFor();
	expect(await note.inputValue()).toBe("Cough since Monday");
	await button("Play").waitFor();
	await expect
		.poll(() => person("Yousef").getAttribute("aria-checked"))
		.toBe("true");
	await page.waitForTimeout(500);
	await app.look(page, "checkout-resumed");
	const dialog = page.getByRole("dialog").getByRole("button");
	if (await dialog.count()) await dialog.click();
	await go.click();
	await expect
		.poll(() => held())
		.toMatchObject([{ rel_id: "101", reason: "Cough since Monday" }]);
	const [first, second] = sent("videoprebook");
	expect(second).toEqual({
		...first,
		reason_att: expect.stringMatching(/^http.+aac$/),
	});
});

test.each([false, true])(
	"what was paid for as the session ended is confirmed once its owner has signed in again; given up meanwhile: %s",
	async (givenUp) => {
		const visit = await visitor();
		const { page, person, go, button } = visit;
		await list(visit, video);
		await visit.time(1).click();
		await person("Layan").click();
		await go.click();
		await hosted(page).locator("#pay").waitFor();
		app.sandbox.world.sessions.clear();
		if (givenUp) {
			// The card was charged, and the page has not come to tell.
			await fetch(`${app.sandbox.url}/payment/pay`, {
				method: "POST",
				headers: { "content-type": "application/json" },
				body: JSON.stringify({ ref: held()[0].ref_id }),
			});
			await page.keyboard.press("Escape");
			await button("Leave").click();
		} else await hosted(page).locator("#pay").click();
		await button("Login").click();
		await signIn(visit.page);
		await page.getByText("Your appointment is booked").waitFor();
		expect(care().visits.filter(({ charges }) => charges)).toHaveLength(1);
	},
);

test("a server that refuses or is away costs nothing but another press", async () => {
	const visit = await visitor();
	const { page, note, person, go } = visit;
	const { next } = app.sandbox.controls;
	next.call(app.sandbox.controls, "patientsDetails", { drop: true });
	await list(visit, video);
	// At the first one Sara has a visit with this doctor already.
	await visit.time(1).click();
	await page.getByRole("button", { name: "Try again" }).click();
	await person("Sara").click();
	await note.fill("Sore throat");
	// She sees the same doctor at that hour already, today and another day: two other visits.
	const [id, , hour] = (await slotIn(page)).split("-");
	const provider = care().find(id) ?? care().visits[0].provider;
	for (const ahead of [0, 5])
		care().visits.push({
			...care().visits[0],
			apnt_id: `9${ahead}`,
			ref_id: `R9${ahead}`,
			provider,
			date: day(ahead).date,
			slt_tym: `${hour.slice(0, 2)}:${hour.slice(2)}`,
		});
	await app.steer("socket", { event: "ITC_EVENT", payload: {} });
	await page.waitForFunction(() =>
		(globalThis as never as InPage).stores.pharmacy.recentOrders.some(
			({ apnt_id }) => apnt_id === "90",
		),
	);
	next.call(app.sandbox.controls, "videoprebook", {
		status: 1001,
		message: "The clinic is closed",
	});
	next.call(app.sandbox.controls, "videoprebook", { drop: true });
	await go.click();
	await page.getByText("The clinic is closed").waitFor();
	await page.waitForTimeout(2100);
	await go.click();
	await expect.poll(() => sent("videoprebook").length).toBe(2);
	await page.waitForTimeout(2100);
	await go.click();
	await expect
		.poll(() => held())
		.toMatchObject([{ rel_id: "0", reason: "Sore throat" }]);
});

test.each([
	["not that someone took its time", false],
	["also when they have chosen another time since", true],
])(
	"whoever was booked without an answer is shown their visit at the next try, %s",
	async (_, another) => {
		const visit = await visitor();
		const { page, person, go } = visit;
		await list(visit, video);
		await page.evaluate(() =>
			(globalThis as never as InPage).navigate("SearchResults", {
				returnedData: "Wafa",
			}),
		);
		await page.getByText("Dr. Wafa Al-Amri").waitFor();
		await visit.time().click();
		await person("Sara").click();
		app.sandbox.controls.next("videoprebook", { lost: true });
		app.sandbox.controls.next("multiPatientMyAppointments", { drop: true });
		await go.click();
		await page.getByText("Please check your internet connection").waitFor();
		await page.waitForTimeout(2100);
		if (another) {
			await page.keyboard.press("Escape");
			await app.arrivesAt("SearchResults");
			await visit.time(2).click();
			await person("Sara").click();
		}
		await go.click();
		await page.getByText("Appointment number").waitFor();
		await page.getByText("Dr. Wafa Al-Amri").waitFor();
		expect(sent("videoprebook")).toHaveLength(1);
	},
);

test.each(["the same time", "another time"])(
	"whoever was charged, though the payment page says that it failed, is shown their visit when they try again: %s",
	async (time) => {
		const visit = await visitor();
		const { page, person, go, button } = visit;
		await list(visit, video);
		await visit.time().click();
		await person("Layan").click();
		await go.click();
		app.sandbox.controls.next("/payment/pay", { lost: true });
		await hosted(page).locator("#pay").click();
		await button("Try again").click();
		// The home's cards may know of the visit by now.
		await page.evaluate(() =>
			(globalThis as never as InPage).stores.pharmacy.getRecentOrdersList({
				upcomming: true,
			}),
		);
		if (time === "another time") {
			await button(visit.text("back")).click();
			await visit.time(1).click();
			await person("Layan").click();
		}
		await go.click();
		await page.getByText("Appointment number").waitFor();
		expect(sent("videoprebook")).toHaveLength(1);
		expect(care().visits.filter(({ charges }) => charges)).toMatchObject([
			{ charges: 1, rel_id: "102" },
		]);
	},
);
