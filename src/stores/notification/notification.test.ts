import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { connect, signIn } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import { navigationRef } from "../../navigation/service";
import { storage } from "../../platform/storage";
import type { PushPayload } from "../../services/notifications";
import { CallStatus } from "../../utility/enums";
import { stores } from "..";
import { openInApp } from "./inappSteps";

const { bookings, notification, videoConsultation } = stores;

/** What was opened, in order. */
let opened: [name: string, params: unknown][] = [];

beforeAll(async () => {
	await connect();
	vi.spyOn(navigationRef, "isReady").mockReturnValue(true);
	vi.spyOn(navigationRef, "dispatch").mockImplementation((action) => {
		const { name, params } = (
			action as unknown as { payload: { name: string; params: unknown } }
		).payload;
		opened.push([name, params]);
	});
});

beforeEach(async () => {
	opened = [];
	videoConsultation.resetCallState();
	await signIn();
});

const visit = { apnt_id: "7", notificationKey: true };

test.each<[string, PushPayload, string, object?]>([
	["a chat with a doctor", { type: "chat", id: "7", utid: "1" }, "Chat"],
	["a chat with a nurse", { type: "chat", id: "7", utid: "3" }, "FirebaseChat"],
	["a home visit’s chat", { type: "chat", stid: "ST0" }, "FirebaseChat"],
	["a missed call", { type: "missed_call", roomName: "7" }, "UpcomingScreen"],
	[
		"a cancelled visit, once",
		{
			type: "appointment",
			status: "2",
			id: "7",
			apnt_id: "7",
			service_type_id: "1",
		},
		"CancelledScreen",
		{ apnt_id: "7" },
	],
	[
		"a visit in an unknown state",
		{ type: "appointment", status: "9", id: "7" },
		"CompletedScreen",
	],
	[
		"a visit that can be moved",
		{ type: "in_app", apnt_id: "7", status: "3", cancel: true },
		"ChangeAppointmentStatus",
	],
	[
		"a visit to come",
		{ type: "in_app", apnt_id: "7", status: "3" },
		"UpcomingScreen",
		{ ...visit, key: "Upcoming" },
	],
	[
		"a link of an offer",
		{ type: "offer", link: "https://x.example", inApp: true },
		"CommonWebFile",
		{ url: "https://x.example" },
	],
	[
		"an order under way",
		{ type: "in_app", order_id: "5", status: "HANDOVER" },
		"TrackingScreen",
	],
	[
		"an order without medicines",
		{ type: "in_app", order_id: "5", prescription_id: "6", status: "NOMED" },
		"PharmacyPrescriptionDetails",
		{ pres_id: "6" },
	],
])("a tap on %s opens its screen", async (_, payload, screen, params) => {
	await notification.onNotificationClick(payload, "m1");
	expect(opened.map(([name]) => name)).toEqual([screen]);
	if (params) expect(opened[0]?.[1]).toEqual(params);
});

test.each<PushPayload>([
	{ type: "chat", id: "7", utid: "1" },
	{ type: "missed_call", roomName: "7" },
	{ type: "kids", rel_id: "102" },
])("$type opens the same from the tray and from the list", async (payload) => {
	await notification.onNotificationClick(payload, "m1");
	await openInApp(payload, { dispatch: async () => {} });
	expect(opened).toHaveLength(2);
	expect(opened[1]).toEqual(opened[0]);
});

test.each<[string, PushPayload]>([
	["without an address", { type: "offer" }],
	["about a visit in no state", { type: "in_app", apnt_id: "7" }],
	["about a call", { type: "videocall" }],
	["of a new kind", { type: "surprise" }],
])("a notification %s opens nothing", async (_, payload) => {
	await notification.onNotificationClick(payload, "m1");
	expect(opened).toEqual([]);
});

test("only the operator’s own pages are told the session", async () => {
	const openPage = async (url: string) => {
		await notification.onNotificationClick({ type: "in_app", url }, "m1");
		return (opened.at(-1)?.[1] as { url?: string } | undefined)?.url;
	};
	expect(await openPage(`${sandbox.url}/pages/offer?a=1`)).toMatch(
		/\?a=1&token=\w+&lang=ar$/,
	);
	for (const stranger of [
		"https://evil.example/?a=1",
		`https://evil.example/?next=${sandbox.url}`,
		"https://localhost.evil.example",
	])
		expect(await openPage(stranger)).not.toContain("token");
});

test("a payment is for its own visit, whatever booking lies below", async () => {
	bookings.setServiceInfo({ service: 0, serviceId: "ST1" });
	bookings.setInstuntconsultation_prd_id("ST11");
	bookings.setIsFORInsurnceReferal(true);
	await notification.onNotificationClick({
		type: "in_app",
		url_type: "payment",
		prod_id: "ST035",
		utid: "3",
		uc_url: "https://pay.example",
		apnt_id: "7",
	});
	expect(bookings).toMatchObject({
		service: 8,
		serviceId: undefined,
		productId: "ST035",
		instuntconsultation_prd_id: null,
		getinsuranceReferalFlow: false,
	});
	const paid = { paymentUrl: "https://pay.example", bookingid: "7" };
	expect(opened).toMatchObject([["Payment", paid]]);
});

test("the link that launched the app is followed once, one that is tapped every time", async () => {
	const link = { type: "dynamic_link", service_type_id: "0" };
	for (const isInitial of [true, true, false, false])
		await notification.onNotificationClick(link, "m7", isInitial);
	expect(opened.map(([name]) => name)).toEqual(Array(3).fill("DynamicHandler"));
	expect(await storage.readJson("from_notificiation")).toEqual(link);
});

test("offers count as unread until they are opened on this device", async () => {
	const answer = { count: 2, url: null, general_ids: [11, 12, 13] };
	await storage.setJson("PromotionalNotifIds", ["12", "40"]);
	sandbox.controls.next("getNotificationCount", {
		status: 1000,
		data: { notification: answer },
	});
	await notification.getNotificationCount();
	await vi.waitFor(() => expect(notification.dashboardNotifObj.count).toBe(4));
	await vi.waitFor(async () =>
		expect(await storage.readJson("PromotionalNotifIds")).toEqual(["12"]),
	);
});

test("pages follow each other; a reload drops the page that was still on its way", async () => {
	const first = await notification.getInappNotificationsV2({ page: 1 });
	expect(first.response?.metadata?.total_pages).toBeGreaterThan(1);
	const groups = () => {
		const held = notification.inappNotification;
		return "new" in held ? held.past.length : -1;
	};
	const onePage = groups();

	sandbox.controls.next("notificationV2", { delay: 150 });
	const late = notification.getInappNotificationsV2({ page: 2 });
	await new Promise((done) => setTimeout(done, 50));
	await notification.getInappNotificationsV2({ page: 1 });
	expect((await late).outdated).toBe(true);
	expect(groups()).toBe(onePage);

	await notification.getInappNotificationsV2({ page: 2 });
	expect(groups()).toBeGreaterThan(onePage);

	sandbox.controls.next("notificationV2", { status: 1001 });
	await notification.getInappNotificationsV2({ page: 3 });
	expect(notification.inappNotification).toEqual([]);
	expect((await notification.getInappNotificationsV2({ page: 4 })).error).toBe(
		true,
	);
});

test("a call that rings is not replaced, and none rings right after a refusal", async () => {
	const { socket } = stores;
	await socket.initiateSocketConnection("1001");
	await vi.waitFor(() => expect(socket.socketId).toBeTruthy());
	const refused = vi.fn();
	sandbox.io.sockets.sockets.forEach((side) => {
		side.on("REJECT_CALL", refused);
	});
	const ring = async (docName: string) => {
		sandbox.io.emit("VIDEO_CALL", { docName, roomName: "7" });
		sandbox.io.emit("ITC_EVENT", { apnt_id: docName });
		await vi.waitFor(() =>
			expect(socket.instuntConsultation.apnt_id).toBe(docName),
		);
	};
	await ring("Hind");
	await ring("Omar");
	expect(videoConsultation.docName).toBe("Hind");
	expect(videoConsultation.showModal).toBe(false);

	await videoConsultation.declineCall({ uid: "1001", notifyOnDecline: true });
	expect(videoConsultation.showModal).toBe(true);
	await vi.waitFor(() => expect(refused).toHaveBeenCalledOnce());
	expect(
		sandbox.controls.requests.find(({ key }) => key === "respondVideoCall")
			?.body,
	).toEqual({ uid: "1001", roomName: "7" });
	await ring("Salem");
	expect(videoConsultation.callStatus).toBe(CallStatus.DISCONNECTED);
	socket.socket?.disconnect();
});
