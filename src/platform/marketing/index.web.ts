/*
 * Answers the marketing calls in a browser by recording each under one service name, where tests
 * can read what would have been sent.
 */
import type { PushMessage } from "../push/message";
import { record } from "../sandbox";
import type { MarketingUser } from "./user";

export const marketing = {
	track: (name: string, fields: Record<string, unknown>) =>
		record("marketing", { name, fields }),
	login: (user: MarketingUser) => record("marketing", { login: user }),
	logout: () => record("marketing", { logout: true }),
	messageReceived: (message: PushMessage) =>
		record("marketing", { message: message.messageId }),
};
