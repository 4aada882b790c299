/*
 * Plays the messaging service's part in a browser: messages come from the sandbox's event stream,
 * the token is derived from the device's id, and deleting it is only recorded. Permission is
 * always given.
 */
import { settings } from "../../settings";
import { device } from "../device";
import { record, sandboxGet } from "../sandbox";
import type { PushMessage } from "./message";

export type { PushMessage };

type Arrival = "message" | "opened";

/**
 * Opened by the first listener and shared by later ones; ending a subscription removes its
 * listener but leaves the stream open.
 */
let stream: EventSource | undefined;

/** The sandbox delivers messages over one event stream, each marked with how it arrives. */
function listen(
	arrival: Arrival,
	handler: (message: PushMessage) => void,
): () => void {
	if (typeof EventSource === "undefined") return () => undefined;
	stream ??= new EventSource(`${settings.sandbox}/push/stream`);
	const source = stream;
	const deliver = (event: MessageEvent<string>) =>
		handler(JSON.parse(event.data));
	source.addEventListener(arrival, deliver);
	return () => source.removeEventListener(arrival, deliver);
}

export const push = {
	requestPermission: async () => true,
	token: async () => `push-${await device.uniqueId()}`,
	deleteToken: async () => record("push", { deleted: await push.token() }),
	onMessage: (handler: (message: PushMessage) => void) =>
		listen("message", handler),
	onOpened: (handler: (message: PushMessage) => void) =>
		listen("opened", handler),
	launching: () => sandboxGet<PushMessage | null>("/push/launching"),
	// Accepts the handler for the sake of the common interface, but never calls it.
	onBackground(_handler: (message: PushMessage) => Promise<void>) {},
};
