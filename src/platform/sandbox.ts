import { settings } from "../settings";

/** How the browser side of a platform facility reaches the outside service's stand-in. */
export async function sandboxGet<T>(path: string): Promise<T> {
	const answer = await fetch(settings.sandbox + path);
	if (!answer.ok) throw new Error(`The service answered ${answer.status}`);
	return answer.json();
}

/**
 * Keeps what a service would have received, for tests to read; a loss is no one's
 * concern. A beacon costs the start less than a request, and a closing page sends it.
 */
export function record(service: string, entry: unknown): void {
	navigator.sendBeacon(
		`${settings.sandbox}/recorded/${service}`,
		JSON.stringify(entry),
	);
}
