import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { connect, signIn } from "../../tests/connect";
import { sandbox } from "../../tests/sandbox";
import { type PermissionStatus, permissions } from "../platform/permissions";
import { get } from "../services/client";
import { EndPoint } from "../utility/constants";
import { getString, loadTranslations } from "../utility/language";
import { getToken, removeToken, storeToken } from "../utility/tokenUtil";
import { stores } from ".";

const { authentication, common, notification, talvo } = stores;

beforeAll(async () => {
	await connect();
	await loadTranslations();
});

beforeEach(() => {
	authentication.resetSession();
	common.setServerStatus(false);
});

const lastRequest = (key: string) =>
	sandbox.controls.requests.findLast((seen) => seen.key === key);

test("a request carries the stored token as it is, and none when none is stored", async () => {
	await storeToken("plain-token");
	await get(EndPoint.staticDATA);
	expect(lastRequest("staticDATA")?.headers.authorization).toBe("plain-token");

	localStorage.removeItem("token");
	await get(EndPoint.staticDATA);
	expect(lastRequest("staticDATA")?.headers.authorization).toBeUndefined();
});

test("where nothing can be written, a session serves until it ends, also a renewed one", async () => {
	vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
		throw new Error("full");
	});
	const sara = { pc: "966", ph: "500000001" };
	await authentication.checkuser(sara);
	await authentication.VerifyCode({ ...sara, code: "1234" });
	await authentication.getRefreshToken();
	expect(await authentication.getProfile()).toMatchObject({ error: false });
	vi.restoreAllMocks();
	await removeToken();
	expect((await authentication.getProfile()).error).toBe(true);
});

test("an address without a server is refused, not sent to wherever the page stands", async () => {
	await expect(get("/pages/about")).rejects.toThrow();
	expect(sandbox.controls.requests).toHaveLength(0);
});

test("a new device introduces itself in Arabic", async () => {
	await talvo.setup();
	expect(talvo.isGettingStarted).toBe(true);
	await authentication.getMasterData();
	expect(lastRequest("staticDATA")?.headers).toMatchObject({
		lang: "1",
		country: "SA",
		hybrid: "true",
		"app-type": "talvoapp",
		did: expect.stringMatching(/./),
	});
	expect(getString("login")).toBe("تسجيل الدخول");
	expect(getString("no such key")).toBe("");
});

test.each([
	[
		"expired",
		{ status: 2000 },
		{ kept: false, expired: true, answered: false },
	],
	[
		"refused",
		{ status: 1001 },
		{ kept: false, expired: false, answered: false },
	],
	["broken", { http: 500 }, { kept: true, expired: false, answered: true }],
	["cut off", { drop: true }, { kept: true, expired: false, answered: true }],
])("a token refresh that is %s", async (_, answer, expected) => {
	await signIn();
	sandbox.controls.next("refreshToken", answer);
	const result = await authentication.getRefreshToken();
	expect(result.error).toBe(true);
	expect({
		kept: Boolean(await getToken()),
		expired: authentication.sessionExpired,
		answered: common.serverStatus,
	}).toEqual(expected);
});

test("a guest who is turned away had no session that could expire", async () => {
	authentication.resetSession();
	await removeToken();
	const answer = await notification.getInappNotificationsV2({ page: 1 });
	expect(answer.error).toBe(true);
	expect(authentication.sessionExpired).toBe(false);
});

test("a renewed token takes the old one's place, and the profile is kept", async () => {
	const old = sandbox.signIn("500000001");
	await storeToken(old);
	expect(await authentication.getRefreshToken()).toMatchObject({
		error: false,
	});
	expect(await getToken()).not.toBe(old);
	expect(await authentication.getProfile()).toMatchObject({ error: false });
	expect(authentication.personalData?.fn).toBe("Sara");
	expect(authentication.insuranceDetails).toMatchObject({
		label: "Sidra Insurance",
	});
});

test.each([
	["", {}, false],
	[" though the server refuses", { status: 1001, message: "No" }, true],
	[" though nothing answers", { drop: true }, true],
])("signing out ends the session on the device%s", async (_, answer, error) => {
	await signIn();
	authentication.setLoggedIn(true);
	sandbox.controls.next("fcmRemove", answer);
	const result = await authentication.logout({ did: "device", type: "app" });
	expect(result.error).toBe(error);
	expect(authentication.loggedIn).toBe(false);
	expect(await getToken()).toBeNull();
});

test("a chosen place goes into the headers, and keeps the zip code it lacks", async () => {
	await talvo.saveLocation({
		currLocationDetails: "شارع العليا",
		geoLat: 24.7,
		geoLng: 46.6,
		zipcode: "12214",
	});
	await talvo.saveLocation({
		currLocationDetails: "Home",
		geoLat: 0,
		geoLng: 46.7,
	});
	await get(EndPoint.staticDATA);
	const headers = lastRequest("staticDATA")?.headers;
	expect(headers).toMatchObject({
		geolat: "24.7",
		geolng: "46.7",
		zipcode: "12214",
	});
	expect(JSON.parse(decodeURIComponent(String(headers?.ud)))).toMatchObject({
		currLocationDetails: "Home",
	});
});

test("whoever allows the location as it is first asked for is found at once", async () => {
	let allow = (_answer: PermissionStatus) => {};
	let asked = false;
	vi.spyOn(permissions, "check").mockResolvedValueOnce("denied");
	vi.spyOn(permissions, "request").mockImplementationOnce(() => {
		asked = true;
		return new Promise((answer) => {
			allow = (status) => {
				asked = false;
				answer(status);
			};
		});
	});
	// Like a phone's: it refuses at once while the system asks.
	vi.stubGlobal("navigator", {
		...navigator,
		geolocation: {
			getCurrentPosition: (found: PositionCallback, failed: () => void) =>
				asked
					? failed()
					: found({
							coords: { latitude: 24.7113, longitude: 46.6745 },
						} as GeolocationPosition),
		},
	});

	const done = talvo.locationSetup();
	await vi.waitFor(() => expect(asked).toBe(true));
	allow("granted");
	await done;
	expect(talvo.getLocation.geoLat).toBe(24.7113);
	await get(EndPoint.staticDATA);
	expect(lastRequest("staticDATA")?.headers.geolat).toBe("24.7113");
});
