import type { Call, Handlers } from "../call.ts";
import { chatsOf } from "../care/chat.ts";
import { minutesNow, timeOf } from "../care/days.ts";
import { careOf } from "../care/visits.ts";
import { ok, Refusal, refuse } from "../reply.ts";

/** The visit whose room it is; nobody reads along in another's. */
function visitOf(call: Call, id: unknown) {
	const visit = careOf(call.world).held(id);
	if (visit && visit.account === call.account.personal.uid) return visit;
	throw new Refusal(
		refuse(1001, call.text("There is no such chat", "هذه المحادثة غير موجودة")),
	);
}

export const chat: Handlers = {
	getMessages(call) {
		const visit = visitOf(call, call.body?.chatroom_id);
		const { provider } = visit;
		return ok({
			messages: chatsOf(call.world).room(visit, call.origin, call.arabic),
			user: {
				id: provider.id,
				name: provider.name[call.arabic ? 1 : 0].replace(/^(Dr\.|د\.) /, ""),
				title: { en: "Dr.", ar: "د." },
				img: `${call.origin}/pictures/${provider.img}.png`,
				medInfo: "",
			},
			isActive: true,
			active_timestamps: Date.now() - 5 * 60_000,
			actionLabels: {
				actionMsgEng: "In an emergency call 997",
				actionMsgArb: "في الحالات الطارئة اتصل على 997",
			},
		});
	},

	sendMessage(call) {
		const { body, origin, arabic, world } = call;
		const visit = visitOf(call, body?.chatroom_id);
		if (!body.body?.length || !body.tempId)
			return refuse(1001, call.text("Nothing was written", "الرسالة فارغة"));
		const chats = chatsOf(world);
		return ok({
			messageDetails: chats.take(
				chats.room(visit, origin, arabic),
				body,
				call.text("Thank you, I am reading it.", "شكراً لك، سأطلع عليها الآن."),
			),
			isActive: true,
			active_timestamps: Date.now(),
		});
	},

	createRoom(call) {
		visitOf(call, call.body?.roomName);
		const now = minutesNow();
		return ok({
			START_TIME: timeOf(Math.max(0, now - 15)),
			END_TIME: timeOf(Math.min(23 * 60 + 59, now + 30)),
			USER_TIMEZONE: "Asia/Riyadh",
			usr_call: true,
		});
	},

	sendFirebaseMessage(call) {
		const { apnt_id } = visitOf(call, call.body?.chatroom_id);
		if (!call.body.body?.trim())
			return refuse(1001, call.text("Nothing was written", "الرسالة فارغة"));
		chatsOf(call.world).add(apnt_id, call.body);
		return ok();
	},
};
