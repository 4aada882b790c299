import { runInAction } from "mobx";
import { openAbove } from "../../navigation/service";
import { device } from "../../platform/device";
import { links } from "../../platform/links";
import { storage } from "../../platform/storage";
import type { PushPayload } from "../../services/notifications";
import { getString } from "../../utility/language";
import { LINK_BROUGHT } from "../../utility/tokenUtil";
import { type Open, openOrder } from "../pharmacyOrder";
import { openInApp } from "./inappSteps";
import { showLockScreenCard } from "./lockScreenCard";
import { pageOfKind } from "./pages";
import type { NotificationState } from "./state";

const open = openAbove as Open;

/** The dispatcher looks for the request here when it comes to the front. */
export async function handToDispatcher(record: PushPayload) {
	await storage.setJson(LINK_BROUGHT, record);
	// It may be open already, with an earlier request.
	open("DynamicHandler", { asked: Date.now() });
}

const visits: Record<string, "UpcomingScreen" | "CancelledScreen"> = {
	"0": "UpcomingScreen",
	"2": "CancelledScreen",
};

/** Asks for a rating on the lock screen. */
function askForRating(record: PushPayload) {
	if (!record.hasRate || device.os !== "ios") return;
	showLockScreenCard({
		trackingStatus: "1",
		title: record.serviceTitle ?? "",
		trackingId: record.apnt_id ?? "",
		utid: record.utid ?? "",
		serviceTitle: "",
		isRating: true,
		lines: [getString("rate_service"), "", getString("rate_now")],
	});
}

/** Where a tapped notification leads. */
export function notificationTaps(state: NotificationState) {
	/** The message that launched the app is told again at every start: each is taken once. */
	const handOver =
		(guard: string) =>
		async (payload: PushPayload, messageId = "", isInitial = false) => {
			if (isInitial) {
				if (messageId && (await storage.get(guard)) === messageId) return;
				await storage.set(guard, messageId).catch(() => undefined);
			}
			await handToDispatcher(payload);
		};
	const callDynamicLink = handOver("messageId");
	const callInappNotification = handOver("inappNotifId");

	/** The call itself comes over the socket. */
	async function videoCallNotification(
		_payload: PushPayload,
		messageId = "",
		isInitial = false,
	) {
		if (isInitial && messageId.length > 1)
			await storage.set("CallPayloadId", messageId);
	}

	async function openPointed(
		payload: PushPayload,
		messageId?: string,
		isInitial?: boolean,
	) {
		const done = await openInApp(payload, {
			url: payload.url,
			visitIsOpen: payload.type === "appointment",
			dispatch: (record) => callInappNotification(record, messageId, isInitial),
		});
		if (done) askForRating(payload);
	}

	return {
		callDynamicLink,
		callInappNotification,
		videoCallNotification,
		navigateTo: (order: PushPayload) =>
			openOrder(order, { fromDashboard: true, open }),

		async onNotificationClick(
			payload: PushPayload | undefined,
			messageId?: string,
			isInitial = false,
		) {
			runInAction(() => (state.notificationClick = true));
			if (!payload) return;
			const { id, url, link } = payload;
			switch (payload.type) {
				case "videocall":
					return videoCallNotification(payload, messageId, isInitial);
				case "dynamic_link":
					return callDynamicLink(payload, messageId, isInitial);
				case "offer":
				case "event":
				case "campaign":
					if (url) open("CommonWebFile", { url });
					else if (link && payload.inApp) open("CommonWebFile", { url: link });
					else if (link) await links.open(link);
					return;
				case "appointment":
					open(visits[payload.status ?? ""] ?? "CompletedScreen", {
						apnt_id: id,
					});
					return openPointed(payload, messageId, isInitial);
				case "in_app":
					return openPointed(payload, messageId, isInitial);
				default:
					return pageOfKind(payload)?.(payload);
			}
		},
	};
}
