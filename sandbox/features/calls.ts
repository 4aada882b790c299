import type { Handlers } from "../call.ts";
import { callsOf } from "../care/calls.ts";
import { ok, refuse } from "../reply.ts";

export const calls: Handlers = {
	/** The doctor's side hears whether the call was taken. */
	respondVideoCall: ({ account, body, text }) =>
		account && body?.roomName
			? ok()
			: refuse(1001, text("No call given", "لم تحدد المكالمة")),

	getAccessToken({ account, body, text, world }) {
		if (!account || !body?.username || !body?.roomname)
			return refuse(1001, text("No call given", "لم تحدد المكالمة"));
		const calls = callsOf(world);
		return ok({
			token: calls.token(String(body.roomname)),
			provider: calls.manners.service,
			providerId: "sandbox",
			virtualBGDoc: "false",
			virtualBGUsr: "false",
		});
	},

	socketVideoCall({ account, body, text, world }) {
		const { uid, doc_id, data } = body ?? {};
		if (uid !== account.personal.uid || !doc_id || !data?.roomName)
			return refuse(1001, text("No call given", "لم تحدد المكالمة"));
		callsOf(world).ringing(String(data.roomName));
		return ok();
	},

	socketRejectVideoCall({ account, body, text, world }) {
		if (!account || !body?.roomName)
			return refuse(1001, text("No call given", "لم تحدد المكالمة"));
		callsOf(world).close(String(body.roomName));
		return ok();
	},
};
