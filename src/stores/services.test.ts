/*
 * Runs the shared services against the sandbox server: uploading pictures, registering a push
 * token and finding the device's place. Uploads are tried both through the service and through the
 * common store, which turns the outcome into an `error` flag. The device's geolocation is replaced
 * by a stub, since the test environment has to decide what it reports.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { connect, signIn } from "../../tests/connect";
import { sandbox } from "../../tests/sandbox";
import { getLocation } from "../services/deviceLocation";
import { UploadImage, updateFCM } from "../services/shared";
import { stores } from ".";

const { common } = stores;

beforeAll(connect);

// Puts the real `navigator` back, so that a stubbed position does not leak into the next test.
afterEach(() => vi.unstubAllGlobals());

const photo = (name: string) => `${sandbox.url}/pictures/${name}.png`;
const picked = { uri: photo("woman-1"), type: "image/png", name: "me.png" };

test("uploaded files can be read where the answer says they are", async () => {
	const { data } = await UploadImage(picked);
	expect(data).toMatchObject({
		status: "success",
		data: [{ filename: "me.png" }],
	});
	// Fetching the returned address proves that the file was stored; its type and its size in
	// bytes must match the picture that was sent.
	const stored = await fetch(data.data?.[0].url ?? "");
	expect(stored.headers.get("content-type")).toBe("image/png");
	expect((await stored.arrayBuffer()).byteLength).toBe(
		(await (await fetch(picked.uri)).arrayBuffer()).byteLength,
	);
});

test("several files keep their order; those the app made are named by their path", async () => {
	// These entries carry only a `path`, so the expected file name is its last segment:
	// ".../man-1.png" gives "man-1.png".
	const made = [{ path: photo("man-1") }, { path: photo("man-2") }];
	const { data } = await UploadImage(made);
	expect(data.data?.map(({ filename }) => filename)).toEqual([
		"man-1.png",
		"man-2.png",
	]);
	expect(await common.uploadImage(made)).toMatchObject({
		error: false,
		responseUrl: expect.stringContaining("/uploads/"),
	});
	// A refusal at the HTTP level must come back as a result, not as an exception, and must
	// release the `loading` flag.
	sandbox.controls.next("imageUpload", { http: 413 });
	expect((await common.uploadImage(picked)).error).toBe(true);
	expect(common.loading).toBe(false);
});

test("a push token is registered for someone who is signed in", async () => {
	const registration = { app_type: "app", did: "d", fcmt: "t" } as const;
	expect((await updateFCM(registration)).data.status).toBe(1001);
	// No request was recorded, so the 1001 above was answered without asking the server.
	expect(sandbox.controls.requests).toEqual([]);
	await signIn();
	expect((await updateFCM(registration)).data.status).toBe(1000);
});

test("the device's place comes with its address, or says why it does not", async () => {
	const place = { latitude: 24.7, longitude: 46.68 };
	const found = (
		answer: (
			done: (fix: unknown) => void,
			failed: (why: Error) => void,
		) => void,
	) =>
		vi.stubGlobal("navigator", { geolocation: { getCurrentPosition: answer } });
	found((done) => done({ coords: place }));
	expect(await getLocation()).toMatchObject({
		countryCode: "SA",
		geoLat: place.latitude,
		locationHeaderObject: {
			lat: place.latitude,
			state: "Riyadh Province",
			country_name: "Saudi Arabia",
		},
	});
	// A failed position resolves to an error object; callers of `getLocation` must look at `error`
	// and not count on a rejection.
	found((_, failed) => failed(new Error("No signal")));
	expect(await getLocation()).toEqual({ error: true, message: "No signal" });
});
