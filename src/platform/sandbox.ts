import { settings } from "../settings";

/** How the browser side of a platform facility reaches the outside service's stand-in. */
export async function sandboxGet<T>(path: string): Promise<T> {
	const answer = await fetch(settings.sandbox + path);
	if (!answer.ok) throw new Error(`The service answered ${answer.status}`);
	return answer.json();
}

/** When the last one was sent. */
let sent = 0;

/**
 * Keeps what a service would have received, for tests to read; a loss is no one's
 * concern. A beacon costs the start less than a request, and a closing page sends it;
 * since they can overtake each other, each tells its time, which no set clock changes.
 */
export function record(service: string, entry: unknown): void {
	sent = Math.max(sent + 1, performance.timeOrigin + performance.now());
	navigator.sendBeacon(
		`${settings.sandbox}/recorded/${service}/${sent}`,
		JSON.stringify(entry),
	);
}
