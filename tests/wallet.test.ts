import { expect, test } from "vitest";
import { readTexts } from "../sandbox/texts.ts";
import { visitApp } from "./browser.ts";

const app = visitApp();
const table = readTexts();

interface InPage {
	navigate(route: string): void;
}

async function visitor(language: "ar" | "en", phone = "500000001") {
	const page = await app.open({ language, phone });
	await page.getByRole("tab").first().waitFor();
	const text = (key: string) => table[key][language];
	return {
		page,
		text,
		open: (route: string) =>
			page.evaluate(
				(name) => (globalThis as never as InPage).navigate(name),
				route,
			),
		button: (key: string) =>
			page.getByRole("button", { name: text(key), exact: true }).last(),
		field: (key: string) => page.getByLabel(text(key), { exact: true }).last(),
		cards: page.getByText(/^\W*(\*{4} ){3}\d{4}\W*$/),
	};
}
const saved = () =>
	app.sandbox.controls.requests.filter(({ key }) => key === "saveCardDetails");

test.each(["ar", "en"] as const)(
	"%s: a card is declined, added once and removed",
	async (language) => {
		const { page, text, open, button, field, cards } = await visitor(language);
		await open("SaveCardDetailes");
		await cards.waitFor();
		await button("AddCard").click();
		await field("NameOntheCard").fill("Sara Al Harbi");
		await field("CardNumber").pressSequentially(
			language === "ar" ? "٤٠٠٠٠٠٠٠٠٠٠٠٠٠٠٢" : "4000000000000002",
		);
		// Each full field hands on to the next.
		await page.keyboard.type("0930123");
		await button("save").click();
		await page.getByText(/declined|رفض البنك/).waitFor();
		expect(await field("CardNumber").inputValue()).toBe("4000 0000 0000 0002");
		await app.look(page, `card-declined-${language}`);

		await field("CardNumber").fill("4111111111111111");
		await page.waitForTimeout(2000);
		// Whoever goes back from a slow save would miss the card in the list, and add it again.
		const answer = app.hold("saveCardDetails");
		await button("save").dblclick();
		await page.keyboard.press("Escape");
		answer();
		await expect.poll(() => cards.count()).toBe(2);
		expect(saved()).toHaveLength(2);
		expect(saved()[0].body).toBeUndefined();

		const remove = page.getByRole("button", {
			name: new RegExp(`^${text("RemoveCard")}`),
		});
		app.sandbox.controls.next("deleteSavedCard", { http: 500 });
		await remove.first().click();
		await expect.poll(() => cards.count()).toBe(2);
		await remove.first().click();
		await expect.poll(() => cards.allInnerTexts()).toHaveLength(1);
		expect(await cards.innerText()).toContain("1111");
	},
);

test("a card is kept once, and gone when removed, also where the answers were lost", async () => {
	const { page, text, open, button, field, cards } = await visitor("en");
	await open("SaveCardDetailes");
	await cards.waitFor();
	await button("AddCard").click();
	await field("NameOntheCard").fill("Sara Al Harbi");
	await field("CardNumber").pressSequentially("4111111111111111");
	await page.keyboard.type("0930123");
	app.sandbox.controls.next("saveCardDetails", { lost: true });
	// Nobody can tell yet whether it was kept: another press must not keep it again.
	app.sandbox.controls.next("getSavedCardlist", { http: 500, times: 2 });
	for (let press = 0; press < 2; press += 1) {
		await button("save").click();
		await page.waitForTimeout(2100);
	}
	await button("save").click();
	await expect.poll(() => cards.count()).toBe(2);
	expect(saved()).toHaveLength(1);

	app.sandbox.controls.next("deleteSavedCard", { lost: true });
	await page
		.getByRole("button", { name: new RegExp(`^${text("RemoveCard")}`) })
		.first()
		.click();
	await expect.poll(() => cards.allInnerTexts()).toHaveLength(1);
	expect(await cards.innerText()).toContain("1111");
});

test("a wallet tells what is in it, or that it could not be read", async () => {
	const { page, text, open, button } = await visitor("en");
	app.sandbox.controls.next("getWalletList", { http: 500 });
	await open("WalletTransaction");
	await button("retry").click();
	await page.getByLabel("150 Saudi riyals").waitFor();
	await page.getByLabel("+115 Saudi riyals").waitFor();
	await button("wallet_terms").click();
	await page.frameLocator("iframe").getByText("Terms").first().waitFor();
	await button("close").click();
	await page.locator("iframe").waitFor({ state: "detached" });

	const empty = await visitor("en", "500000002");
	await empty.open("WalletTransaction");
	await empty.page.getByText(text("no_transaction")).waitFor();
});

test("what is written to customer care stays until it has been sent", async () => {
	const { page, text, open, button, field } = await visitor("ar");
	await open("ContactUs");
	await field("e-mail").fill("sara@example.com");
	await field("mobile_number").fill("+٩٦٦ ٥٠ ١٢٣ ٤٥٦٧");
	const comment = field("write_comment_label");
	await comment.fill("أين تقريري؟");
	const messenger = page.waitForEvent("popup");
	await page.getByRole("link", { name: text("contact_whtsapp") }).click();
	await (await messenger).close();
	app.sandbox.controls.next("sendMail", { drop: true });
	await button("send").click();
	await page.getByText(/لا يوجد اتصال/).waitFor();
	expect(await comment.inputValue()).toBe("أين تقريري؟");

	// The button takes a double tap for one.
	await page.waitForTimeout(400);
	await button("send").click();
	await button("close").click();
	expect(await comment.inputValue()).toBe("");
	expect(
		app.sandbox.controls.requests.findLast(({ key }) => key === "sendMail")
			?.body,
	).toEqual({
		comment: "أين تقريري؟",
		email: "sara@example.com",
		ph: "966501234567",
	});
});
