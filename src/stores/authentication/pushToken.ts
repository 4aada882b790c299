import { push } from "../../platform/push";
import { storage } from "../../platform/storage";
import { after } from "../../utility/after";

const DUE = "stopsMessages";

/** Where nothing can be written, this run of the app still knows. */
let due = false;
let running: Promise<unknown> | undefined;

async function retire() {
	if (!due && !(await storage.get(DUE))) return;
	await push.deleteToken();
	due = false;
	await storage.remove(DUE);
}

/** Whoever has left must get no more messages on this phone, not even after a restart. */
export function outdatePushToken() {
	due = true;
	return storage.set(DUE, "yes");
}

/**
 * Deletes an outdated push token. That needs the network: until it has worked, every
 * start and every registration tries again. One that came first would be lost with it.
 */
export function retirePushToken(): Promise<unknown> {
	running ??= retire()
		.catch(() => undefined)
		.finally(() => {
			running = undefined;
		});
	return Promise.race([running, after(10_000)]);
}
