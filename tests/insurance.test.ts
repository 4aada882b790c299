import { expect, test } from "vitest";
import { visitApp } from "./browser.ts";

const app = visitApp();

test("a linked insurance shows what it covers, and is gone once removed", async () => {
	const page = await app.open({ phone: "500000001" });
	const button = (name: string) =>
		page.getByRole("button", { name, exact: true }).last();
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
