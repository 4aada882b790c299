import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { readTexts } from "../sandbox/texts.ts";
import { visitApp } from "./browser.ts";
import { times } from "./times.ts";

const app = visitApp();
const table = readTexts();

interface InPage {
	navigate(route: string, params?: object): void;
}

/** What says which record it is, and what holds others; nothing else that can be left out comes. */
const needed =
	`token personal id name apnt_id rel_id prd_id stid utid uid slt_id
	type_of_booking status date slt_tym strt_tym video e_info em con
	ongoingOrders services_active videoConsultation dept dept_name desc slotsArr slots available hp eid fee`.split(
		/\s+/,
	);

test.each(["ar", "en"] as const)(
	"a server that says null for all it can leave out stops nobody, in %s",
	async (language) => {
		app.sandbox.controls.nullsExcept = needed;
		const page = await app.open({ language, phone: "500000001" });
		const failures: string[] = [];
		page.on("pageerror", ({ message }) => failures.push(message));
		const look = (name: string) => app.look(page, `nulls-${name}-${language}`);
		const go = (route: string, params?: object) =>
			page.evaluate(
				([name, given]) =>
					(globalThis as never as InPage).navigate(name, given),
				[route, params] as const,
			);
		const button = (name: string | RegExp) =>
			page.getByRole("button", { name }).last();

		// The cards of what is going on, each with its place in the stack.
		await button(/^(Mark as seen|تمت المشاهدة)/).waitFor();
		await look("home");

		await page.getByRole("tab").nth(1).click();
		await button(/Layla|ليلى/).waitFor();
		await look("appointments");

		const { visits } = careOf(app.sandbox.world);
		const pages = ["UpcomingScreen", "CompletedScreen", "CancelledScreen"];
		for (const [status, name] of pages.entries()) {
			const visit = visits.find((one) => one.status === status);
			await go(name, { apnt_id: visit?.apnt_id });
			await app.arrivesAt(name);
			await button(table.showdetails[language]).click();
			await button(table.hide_appointment_details[language]).waitFor();
			await look(name);
		}

		await go("TabNavigator", { screen: "Dashboard" });
		await button(/^(Video consultation|استشارة فيديو)/).click();
		await button(/(General medicine|الطب العام)$/).click();
		await times(page).first().click();
		await page.getByRole("radio").nth(1).click();
		await look("patients");
		expect(failures).toEqual([]);
	},
);
