/*
 * Answers the app's service calls from the sandbox: documents and remote values are asked for one
 * at a time, a followed document arrives over an event stream, and events and errors are recorded.
 * The two switches for collecting live in this module, start switched on and are looked at on each
 * call, so a change counts from the next event or error on.
 */
import { settings } from "../../settings";
import { record, sandboxGet } from "../sandbox";

let collecting = { analytics: true, crashes: true };
let inAppMessages = true;

/** The sandbox stands in for the services and keeps what they would have received. */
export const firebase = {
	readDocument: (
		collection: string,
		name: string,
	): Promise<Record<string, unknown> | undefined> =>
		sandboxGet(`/firebase/documents/${collection}/${name}`),
	followDocument(
		collection: string,
		name: string,
		changed: (fields?: Record<string, unknown>) => void,
	): () => void {
		const line = new EventSource(
			`${settings.sandbox}/live-documents/${collection}/${name}`,
		);
		// A message of null reaches the listener as undefined, its sign that there is no document.
		line.onmessage = ({ data }) => changed(JSON.parse(data) ?? undefined);
		return () => line.close();
	},
	async remoteValue(name: string): Promise<string> {
		return (
			await sandboxGet<{ value: string }>(`/firebase/remote-config/${name}`)
		).value;
	},
	async logEvent(name: string, fields: Record<string, unknown>) {
		if (collecting.analytics) record("analytics", { name, fields });
	},
	async collectAnalytics(on: boolean) {
		collecting = { ...collecting, analytics: on };
	},
	async collectCrashes(on: boolean) {
		collecting = { ...collecting, crashes: on };
	},
	recordError(error: Error) {
		if (collecting.crashes)
			record("crashes", { message: error.message, stack: error.stack });
	},
	async allowInAppMessages(on: boolean) {
		inAppMessages = on;
	},
	inAppMessagesAllowed: () => inAppMessages,
};
