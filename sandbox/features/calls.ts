import type { Handlers } from "../call.ts";
import { ok, refuse } from "../reply.ts";

export const calls: Handlers = {
	/** The doctor's side hears whether the call was taken. */
	respondVideoCall: ({ account, body, text }) =>
		account && body?.roomName
			? ok()
			: refuse(1001, text("No call given", "لم تحدد المكالمة")),
};
