/*
 * Follows a list over an event stream of its own for each listener, with every entry's key and
 * value sent as JSON.
 */
import { settings } from "../../settings";
import type { LiveListener } from "./list";

/** The sandbox stands in for the service. */
export const liveList = {
	listen<T>(path: string, { added, ready, failed }: LiveListener<T>) {
		const line = new EventSource(`${settings.sandbox}/live/${path}`);
		line.addEventListener("child", ({ data }) => {
			const { key, value } = JSON.parse(data);
			added(key, value);
		});
		line.addEventListener("ready", ready);
		// The browser reconnects a dropped stream by itself, so failed can be called more than
		// once.
		line.onerror = failed;
		return () => line.close();
	},
	now: () => Date.now(),
};
