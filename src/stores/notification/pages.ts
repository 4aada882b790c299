import { openAbove as open } from "../../navigation/service";
import type { PushPayload } from "../../services/notifications";
import { EndPoint } from "../../utility/constants";
import { SERVICE_TYPE_ID, USER_TYPE } from "../../utility/enums";
import { checkAppNotification } from "../../utility/permissions";
import { getToken } from "../../utility/tokenUtil";
import { languagePart, tokenPart } from "../../utility/webAddress";
import { bookings } from "../bookings";
import { talvo } from "../talvo";
import { videoConsultation } from "../videoConsultation";

function openChat(payload: PushPayload) {
	const { id: roomId, stid, utid } = payload;
	const withProvider =
		stid === SERVICE_TYPE_ID.HOME ||
		[USER_TYPE.NURSE, USER_TYPE.LAB].includes(utid as never);
	if (withProvider)
		open("FirebaseChat", { roomId, utid, notificationSCreen: true });
	else if (!EndPoint.webviewEnabled)
		open("Chat", {
			roomId,
			notificationSCreen: true,
			appointmentItem: { ...payload, apnt_id: roomId },
		});
}

async function openReminder({ url = "", rel_id = "" }: PushPayload) {
	if (url.length < 2) return;
	const signedIn = Boolean(await getToken());
	const page = `${url}/?${(await tokenPart(url)).slice(1)}`;
	const isNotificationPermission = !signedIn || (await checkAppNotification());
	// Each message of such a page writes into the booking in front, which would be the one below.
	bookings.resetBookingContext();
	open("WebPage", {
		// Without a session there is no reminder to show.
		url: signedIn
			? `${page}${languagePart(talvo.getLanguage)}&rel_id=${rel_id}`
			: "",
		isFromReminder: true,
		isNotificationPermission,
	});
}

/**
 * What a notification opens, by its `type`: the same whether it is tapped in the tray or in
 * the app's own list. Kinds that are not here point to their page with what else they bring.
 */
const pages: Record<string, (payload: PushPayload) => void | Promise<void>> = {
	chat: openChat,
	missed_call: (payload) => videoConsultation.handleMissedCall(payload),
	kids: (payload) =>
		open("VaccineReport", { relationData: payload, isFromProgram: true }),
	medicine_reminder: openReminder,
};

export const pageOfKind = ({ type = "" }: PushPayload) =>
	Object.hasOwn(pages, type) ? pages[type] : undefined;
