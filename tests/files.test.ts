import { expect, test } from "vitest";
import { readTexts } from "../sandbox/texts.ts";
import { visitApp } from "./browser.ts";

const app = visitApp();
const table = readTexts();

interface InPage {
	navigate(route: string, params: object): void;
}

test("a file that does not come can be asked for again, is shared as a copy, and gives way to the next one", async () => {
	const page = await app.open({ language: "en", phone: "500000001" });
	await page.getByRole("tab").first().waitFor();
	const button = (key: string) =>
		page.getByRole("button", { name: table[key].en, exact: true }).last();
	const open = (file: string) =>
		page.evaluate(
			(url) =>
				(globalThis as never as InPage).navigate("AttachmentViewFile", { url }),
			`${app.sandbox.url}/papers/${file}`,
		);
	const shown = page.locator('img[src*="/papers/"]').last();

	app.sandbox.controls.next("papers", { http: 500 });
	await open("sick-leave.png");
	await button("retry").click();
	await shown.waitFor({ state: "attached" });
	await page.waitForTimeout(2000);
	await app.look(page, "file");
	await button("share").click();
	await expect
		.poll(() => app.sandbox.controls.recorded.share)
		.toMatchObject([
			{ name: expect.stringMatching(/^Report_\d+\.png$/), type: "image/png" },
		]);

	// A notification may name another file while one is open.
	await open("result.PNG");
	await expect.poll(() => shown.getAttribute("src")).toContain("result.PNG");
	await button("back").click();
	await shown.waitFor({ state: "detached" });
});
