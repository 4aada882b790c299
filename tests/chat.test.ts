import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { careOf } from "../sandbox/care/visits.ts";
import { readTexts } from "../sandbox/texts.ts";
import { visitApp } from "./browser.ts";

const app = visitApp();
const table = readTexts();

async function chat(language: "ar" | "en") {
	const page = await app.open({ phone: "500000001", language });
	await page.getByRole("tab").first().waitFor();
	const [account] = app.sandbox.world.accounts;
	const [room, other] = careOf(app.sandbox.world)
		.of(account)
		.map(({ apnt_id }) => apnt_id);
	const text = (key: string) => table[key][language];
	const button = (key: string) =>
		page.getByRole("button", { name: text(key), exact: true }).last();
	return {
		page,
		room,
		other,
		text,
		button,
		field: page.getByRole("textbox", { name: text("message") }).last(),
		async open(name: string, params: object) {
			await page.evaluate(
				([route, given]) =>
					(
						globalThis as never as {
							navigate(to: unknown, with_: unknown): void;
						}
					).navigate(route, given),
				[name, params],
			);
		},
	};
}

const { steer } = app;
const taken = (page: Page, file: { name: string; mimeType: string }[]) =>
	page.waitForEvent("filechooser").then((chooser) =>
		chooser.setFiles(
			file.map((one) => ({
				...one,
				buffer: Buffer.from(
					"iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==",
					"base64",
				),
			})),
		),
	);
interface Read {
	event: string;
	messages: { body: unknown }[];
}

const picture = (name: string) => ({ name, mimeType: "image/png" });

test.each(["ar", "en"] as const)(
	"%s: photos go to the doctor, who answers; what was typed waits meanwhile",
	async (language) => {
		await steer("chat", { after: 250 });
		const { page, room, text, button, field, open } = await chat(language);
		await open("Chat", { roomId: room });
		await field.fill("Half a thought");
		await button("achment").click();
		const files = taken(page, [picture("one.png"), picture("two.png")]);
		await page.getByText(text("gallery"), { exact: true }).click();
		await files;
		await field.waitFor({ state: "detached" });
		await button("send").click();
		expect(await field.inputValue()).toBe("Half a thought");
		await page.getByLabel(text("msg_read")).last().waitFor();
		await expect.poll(() => page.getByText(/reading it|سأطلع/).count()).toBe(1);
		const sent = app.sandbox.controls.requests.findLast(
			({ key }) => key === "sendMessage",
		);
		expect(sent?.body).toMatchObject({
			msg_type: "attachment",
			file_type: "png",
			body: [{ file_nme: "one.png" }, { file_nme: "two.png" }],
		});
		await app.look(page, `chat-${language}`);
	},
);

test("a notification opens the other visit's chat; each keeps its own words, and the phone stays quiet about the one in front", async () => {
	const { page, room, other, text, field, button, open } = await chat("en");
	await open("Chat", { roomId: room });
	await field.fill("For the first");
	await steer("push", {
		arrival: "opened",
		message: { data: { type: "chat", id: other, utid: "1" } },
	});
	await expect.poll(() => field.inputValue()).toBe("");
	// A reading is a text, too, whatever a server makes of its digits.
	await field.fill("120");
	await button("send").click();
	await page.getByLabel(text("msg_read")).last().waitFor();
	await page.getByText("120", { exact: true }).waitFor();
	await steer("chat", { room: other, text: "Are you there?" });
	await page.getByText("Are you there?", { exact: true }).waitFor();
	expect(await page.getByText("Are you there?").count()).toBe(1);

	await open("Chat", { roomId: room });
	await expect.poll(() => field.inputValue()).toBe("For the first");
	expect(await page.getByText("120", { exact: true }).count()).toBe(0);
	const rooms = app.sandbox.controls.requests
		.filter(({ key }) => key === "sendMessage")
		.map(({ body }) => (body as { chatroom_id: string }).chatroom_id);
	expect(rooms).toEqual([other]);
});

test("what arrives while something lies over the chat is read only once the patient is back", async () => {
	const { page, room, other, field, button, open } = await chat("en");
	const read = () =>
		((app.sandbox.controls.recorded.chat ?? []) as Read[])
			.filter(({ event }) => event === "MARK_READ_MESSAGES")
			.flatMap(({ messages }) => messages.map(({ body }) => body));
	const tap = (data: object) =>
		steer("push", { arrival: "opened", message: { data } });
	const news = "Please come to the hospital now";
	const typed = () => expect.poll(() => field.inputValue());
	await open("Chat", { roomId: room });
	await field.fill("Half a thought");

	// Another chat, and the way back from it.
	await tap({ type: "chat", id: other, utid: "1" });
	await typed().toBe("");
	await button("back").click();
	await typed().toBe("Half a thought");

	await tap({ type: "appointment", id: other, status: "0" });
	await app.arrivesAt("UpcomingScreen");
	await steer("chat", { room, text: news });
	await page.waitForTimeout(1000);
	expect(read()).not.toContain(news);
	await page.keyboard.press("Escape");
	await app.arrivesAt("Chat");
	await expect.poll(read).toContain(news);
});

test("a chat that cannot be loaded says why and closes, also when a second try was the one that failed", async () => {
	const { page, room, open } = await chat("en");
	app.sandbox.controls.next("getMessages", { delay: 4000 });
	app.sandbox.controls.next("getMessages", { status: 1001, message: "Busy" });
	await open("Chat", { roomId: room });
	await app.arrivesAt("Chat");
	for (const socket of app.sandbox.io.sockets.sockets.values())
		socket.conn.close();
	await page.getByText("Busy", { exact: true }).waitFor();
	await page.getByRole("tab").first().waitFor();
	await app.arrivesAt("Dashboard");
});

test("someone on the way is written to over the live list, also after a refusal", async () => {
	const { page, room, field, button, open } = await chat("ar");
	await open("FirebaseChat", { roomId: room });
	await field.fill("الباب الأيمن");
	app.sandbox.controls.next("sendFirebaseMessage", { status: 1001 });
	await button("send").click();
	await expect
		.poll(
			() =>
				app.sandbox.controls.requests.filter(
					({ key }) => key === "sendFirebaseMessage",
				).length,
		)
		.toBe(1);
	await expect.poll(() => field.inputValue()).toBe("الباب الأيمن");
	await button("send").click();
	await page.getByText("الباب الأيمن").waitFor();
	expect(await field.inputValue()).toBe("");
});
