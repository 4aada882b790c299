import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { readTexts } from "../sandbox/texts.ts";
import { visitApp } from "./browser.ts";

const app = visitApp();

interface Watched {
	tracks: MediaStreamTrack[];
}

/** Opens the home and waits until it can be called. */
async function home(language: "ar" | "en") {
	const page = await app.open({ phone: "500000001", language, devices: true });
	await expect.poll(() => app.sandbox.io.sockets.sockets.size).toBe(1);
	await page.getByRole("tab").first().waitFor();
	await page.evaluate(() => {
		const watched = globalThis as unknown as Watched;
		watched.tracks = [];
		const real = navigator.mediaDevices.getUserMedia.bind(
			navigator.mediaDevices,
		);
		navigator.mediaDevices.getUserMedia = async (wanted) => {
			const stream = await real(wanted);
			watched.tracks.push(...stream.getTracks());
			return stream;
		};
	});
	return page;
}

/** The devices whose light is on. */
const lit = (page: Page) =>
	expect.poll(() =>
		page.evaluate(() =>
			(globalThis as unknown as Watched).tracks
				.filter(({ readyState }) => readyState === "live")
				.map(({ kind }) => kind)
				.sort()
				.join(),
		),
	);

const { steer } = app;
const press = (page: Page, name: string) =>
	page.getByRole("button", { name, exact: true }).click();

test("the doctor calls: the camera waits for a press, and its light goes out with the call", async () => {
	const page = await home("ar");
	await steer("call", { roomName: "700101", from: "2101" });
	await page.getByText("مكالمة فيديو واردة").waitFor();
	await lit(page).toBe("");
	await press(page, "قبول");
	const camera = page.getByRole("switch", { name: "الكاميرا" });
	await camera.waitFor();
	await lit(page).toBe("audio");
	await camera.click();
	await lit(page).toBe("audio,video");

	// Small, with the app beneath, and back.
	await press(page, "تصغير المكالمة وفتح المحادثة");
	await press(page, "تكبير المكالمة");
	await press(page, "إنهاء");
	await lit(page).toBe("");
	await page.getByTestId("call").waitFor({ state: "detached" });
	const ends = app.sandbox.controls.requests.filter(
		({ key }) => key === "socketRejectVideoCall",
	);
	expect(ends).toHaveLength(1);
});

test("nobody joins; the patient leaves, and the next call rings and is declined", async () => {
	const page = await home("en");
	await steer("call-manners", { joins: false });
	await steer("call", { roomName: "700101", from: "2101" });
	await press(page, "Accept");
	await page.getByText("Connecting . . .").waitFor();
	await press(page, "End");
	await page.getByRole("tab", { name: "Home" }).waitFor();
	await lit(page).toBe("");

	// Calls are ignored for a moment after one has been answered.
	await page.waitForTimeout(3000);
	await steer("call", { type: "audiocall", roomName: "700102", from: "2104" });
	await press(page, "Decline");
	await page.getByRole("alertdialog").waitFor({ state: "detached" });
	await expect
		.poll(() => app.sandbox.controls.recorded.calls)
		.toMatchObject([{ event: "ACCEPT_CALL" }, { event: "REJECT_CALL" }]);
});

test("without the camera's permission a call is not taken, and the phone says what is missing", async () => {
	const page = await home("en");
	await page.evaluate(() =>
		Object.defineProperty(navigator.permissions, "query", {
			value: async () => ({ state: "denied" }),
		}),
	);
	await steer("call", { roomName: "700101", from: "2101" });
	await press(page, "Accept");
	await page
		.getByRole("button", { name: "Open settings" })
		.click({ trial: true });
	expect(app.sandbox.controls.recorded.calls).toBeUndefined();
	await page.mouse.click(200, 20);
	await press(page, "Decline");
	await page.getByRole("alertdialog").waitFor({ state: "detached" });
});

test("whoever has a sheet open can take the call, ringing in full or small, and finds the sheet again", async () => {
	const page = await home("en");
	const sheet = page.getByText(readTexts().gallery.en, { exact: true });
	await page.evaluate(() =>
		(
			globalThis as never as { navigate(to: string, with_: object): void }
		).navigate("Chat", { roomId: "700101" }),
	);
	await press(page, "Attachments");
	await sheet.waitFor();
	await steer("call", { roomName: "700101", from: "2101" });
	await press(page, "Accept");
	// Small, it leaves the chat to the patient.
	await press(page, "Make the call small and open the chat");
	await sheet.waitFor();
	await page.mouse.click(200, 20);
	await sheet.waitFor({ state: "detached" });
	await press(page, "Make the call large");
	await press(page, "End");

	// Calls are ignored for a moment after one has been answered.
	await page.waitForTimeout(3000);
	await steer("call", { roomName: "700101", from: "2101" });
	await press(page, "Message");
	await press(page, "Attachments");
	await sheet.waitFor();
	await press(page, "Decline");
	await expect
		.poll(() => app.sandbox.controls.recorded.calls)
		.toMatchObject([{ event: "ACCEPT_CALL" }, { event: "REJECT_CALL" }]);
});
