import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { visitApp, wordsOf } from "./browser.ts";
import { chosen, times } from "./times.ts";

const app = visitApp();

test("a favourite doctor is booked from their list; when the time has gone, their others are offered", async () => {
	const page = await app.open({ language: "en", phone: "500000001" });
	const care = careOf(app.sandbox.world);
	const favourites = app.sandbox.world.keep(
		"favourites",
		() => new Set<string>(),
	);
	const [first, second] = care.providers.filter(
		({ kind }) => kind === "doctor",
	);
	for (const { id } of [first, second]) favourites.add(`1001:${id}`);
	const button = (name: string) =>
		page.getByRole("button", { name, exact: true });

	await page.getByRole("tab", { name: "More" }).click();
	await button("My doctors").click();
	await page.getByText(second.name[0]).waitFor();
	await app.look(page, "favourites");
	await button("Favourite").last().click();
	await page.getByText(second.name[0]).waitFor({ state: "detached" });
	expect([...favourites]).toEqual([`1001:${first.id}`]);

	await button("Book an appointment").click();
	await times(page).first().click();
	await page.getByRole("radio", { name: "Layan" }).click();
	const { id } = await chosen(page);
	const [other] = care.visits;
	care.hold({ ...other, account: "1002", slt_id: id, status: 0 });
	await button("Continue").click();
	await page.getByText(/Someone has just booked this time/).waitFor();
	await app.arrivesAt("SearchResults");
	await times(page).first().waitFor();
	expect(
		app.sandbox.controls.requests.findLast(
			({ key }) => key === "getFollowSlots",
		)?.body,
	).toMatchObject({ uid: first.id });

	// The next time, and one more after the payment, are booked with the same doctor.
	for (const step of ["first try", "another time"]) {
		await times(page).first().click();
		await page.getByRole("heading", { name: first.name[0] }).waitFor();
		await page.getByRole("radio", { name: "Layan", checked: true }).waitFor();
		await page.waitForTimeout(2000);
		await button("Continue").click();
		await app.arrivesAt("Payment");
		if (step === "another time") break;
		await page
			.frameLocator("iframe")
			.getByRole("button", { name: "another time" })
			.click();
		await app.arrivesAt("SearchResults");
	}
	const held = care.visits.filter(({ heldUntil }) => heldUntil);
	expect(held.map(({ provider }) => provider.id)).toEqual([first.id, first.id]);
});

test("a favourite doctor is booked also after another booking was begun over their profile", async () => {
	const page = await app.open({ language: "en", phone: "500000001" });
	const { world } = app.sandbox;
	const [doctor] = careOf(world).providers;
	world.keep("favourites", () => new Set<string>()).add(`1001:${doctor.id}`);
	const { button } = wordsOf(page, "en");
	await page.getByRole("tab", { name: "More" }).click();
	await button("My doctors").click();
	await button("Book an appointment").click();
	await times(page).first().waitFor();

	app.sandbox.push("opened", { data: { type: "kids", rel_id: "102" } });
	await button("Book now").click();
	await page.getByText("Does the child have medical insurance?").waitFor();
	await button("Close").click();
	await button("Back").click();
	await times(page).first().click();
	await page.getByRole("radio", { name: "Layan" }).click();
	await button("Continue").click();
	await app.arrivesAt("Payment");
	expect(app.sent("videoprebook")).toMatchObject([{ emp_id: doctor.id }]);
});
