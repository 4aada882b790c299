import { isObservableProp, runInAction } from "mobx";
import { beforeAll, beforeEach, expect, test } from "vitest";
import { connect, signIn } from "../../tests/connect";
import { sandbox } from "../../tests/sandbox";
import { notifications } from "../platform/notifications";
import { clientEvents, get } from "../services/client";
import { EndPoint } from "../utility/constants";
import { getToken } from "../utility/tokenUtil";
import { stores } from ".";
import { endSession } from "./endSession";

const { authentication, talvo } = stores;
const all = Object.entries(stores) as unknown as [
	string,
	Record<string, unknown>,
][];

beforeAll(connect);
beforeEach(async () => {
	authentication.resetSession();
	await signIn();
	await authentication.getProfile();
});

/** The app's and the device's own, the same for everyone; anything else that a store keeps is someone's. */
const impersonal = new Set(
	`firebaseStore
	talvo._country talvo._language talvo._location talvo.geocodeProvider talvo.permissions
	authentication.masterData authentication.serviceData authentication.timestamp authentication.profileLabel
	authentication.productId authentication.webLink authentication.webLinkHeader authentication.dynamicLink
	bookings._service bookings._serviceId bookings._empTypeId bookings._multiSlotAvailable bookings.productId
	bookings.productName bookings.serviceUsed bookings.specialitySelected bookings.timeSlots
	appointments.twilioVideo appointments.videoCallData
	common.navigationScreen common.appoitmentTab common.appState common.timeHeaderName common.gender
	common.selectedCurrency common.selectedCountry common.location_message common.putOff
	socket.socket socket.socketId socket.navigation notification.socket videoConsultation.socket`.split(
		/\s+/,
	),
);

const MARK = "someone's own";

/** What a store keeps; the fields of a booking stand in its record. */
const fieldsOf = (store: Record<string, unknown>): string[] =>
	Object.entries(store).flatMap(([field, held]) =>
		!isObservableProp(store, field) || field === "message"
			? []
			: store === stores.bookings && field === "current"
				? fieldsOf(held as Record<string, unknown>)
				: [field],
	);

test.each([
	["leaves", () => endSession(stores, { leaving: true })],
	[
		"was signed out by the server",
		() => {
			clientEvents.sessionExpired();
			return endSession(stores);
		},
	],
])("nothing stays in the app of someone who %s", async (_, end) => {
	const marked: [string, Record<string, unknown>, string][] = [];
	runInAction(() => {
		for (const [name, store] of all)
			for (const field of fieldsOf(store)) {
				const held = store[field];
				const path = `${name}.${field}`;
				if (impersonal.has(name) || impersonal.has(path)) continue;
				if (typeof held === "string") store[field] = MARK;
				else if (Array.isArray(held)) store[field] = [{ of: MARK }];
				else if (held === undefined || typeof held === "object")
					store[field] = { of: MARK };
				else continue;
				marked.push([path, store, field]);
			}
	});
	expect(marked.length).toBeGreaterThan(60);
	for (const key of ["from_notificiation", "paymentURL", "image"])
		localStorage.setItem(key, MARK);

	await notifications.show({ title: "Results", message: MARK, data: {} });
	await stores.socket.initiateSocketConnection("1");
	const connections = () => sandbox.io.sockets.sockets.size;
	await expect.poll(connections).toBe(1);

	await end();
	await expect.poll(connections).toBe(0);
	expect(document.body.textContent).not.toContain(MARK);
	const left = marked.filter(([, store, field]) =>
		JSON.stringify(store[field] ?? "").includes(MARK),
	);
	expect(left.map(([path]) => path)).toEqual([]);
	expect(JSON.stringify({ ...localStorage })).not.toContain(MARK);
	expect(await getToken()).toBeNull();
});

test("an answer that comes after the session has ended is nobody's", async () => {
	sandbox.controls.next("profile", { delay: 300 });
	sandbox.controls.next("refreshToken", { delay: 300 });
	const late = [authentication.getProfile(), authentication.getRefreshToken()];
	await expect.poll(() => sandbox.controls.requests.length).toBeGreaterThan(2);
	await endSession(stores);
	for (const { error } of await Promise.all(late)) expect(error).toBe(true);
	expect(authentication.personalData).toBeUndefined();
	expect(await getToken()).toBeNull();
	expect(authentication.sessionExpired).toBe(false);
});

async function signInByCode(ph: string) {
	await authentication.checkuser({ pc: "966", ph });
	await authentication.VerifyCode({ pc: "966", ph, code: "1234" });
}

test("a chosen place is its owner's alone, who goes on there after signing in again", async () => {
	const home = {
		loc_id: "7",
		addressLabel: "Home",
		currLocationDetails: "12 Tahlia Street",
		geoLat: 21.5,
		geoLng: 39.2,
		zipcode: "21432",
	};
	const known = async () => {
		await get(EndPoint.staticDATA);
		const { headers } = sandbox.controls.requests.at(-1) ?? {};
		return JSON.stringify([
			talvo.getLocation,
			{ ...localStorage },
			decodeURIComponent(String(headers?.ud)),
			headers?.geolat,
			headers?.zipcode,
		]);
	};
	const everywhere = /Tahlia|21\.5|21432/;

	talvo.saveLocation(home);
	expect(await known()).toMatch(everywhere);
	await endSession(stores);
	expect(await known()).not.toMatch(everywhere);
	await signInByCode("500000001");
	expect(talvo.getLocation).toEqual(home);

	await endSession(stores);
	await signInByCode("500000002");
	expect(await known()).not.toMatch(everywhere);

	talvo.saveLocation(home);
	await endSession(stores, { leaving: true });
	await signInByCode("500000002");
	expect(await known()).not.toMatch(everywhere);
});

test("a guest's place stays theirs when they sign in, and when the app starts again", async () => {
	await endSession(stores);
	const office = { currLocationDetails: "King Fahd Road", geoLat: 24.7 };
	talvo.saveLocation(office);
	await signInByCode("500000001");
	expect(talvo.getLocation).toEqual(office);

	talvo.setLocation({});
	await talvo.locationSetup();
	expect(talvo.getLocation).toEqual(office);
});

test("cards that were asked for ahead are the home's answer, once, and never the next person's", async () => {
	const { pharmacy } = stores;
	const asked = () =>
		sandbox.controls.requests.filter(
			({ key }) => key === "multiPatientMyAppointments",
		).length;
	pharmacy.prepareOngoing();
	await pharmacy.loadOngoing();
	expect(pharmacy.ongoingOrders).not.toEqual([]);
	expect(asked()).toBe(1);
	await pharmacy.loadOngoing();
	expect(asked()).toBe(2);

	pharmacy.ongoingOrders = [];
	pharmacy.prepareOngoing();
	await expect.poll(() => pharmacy.ongoingOrders).not.toEqual([]);
	await endSession(stores);
	await signIn();
	await pharmacy.loadOngoing();
	expect(asked()).toBe(4);
	expect(pharmacy.ongoingOrders).not.toEqual([]);
});
