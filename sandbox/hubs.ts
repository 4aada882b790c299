import { endpointPaths } from "../src/utility/endpointPaths.ts";

/** Where the two hubs stand that the router configuration does not name. */
const ownPaths: Record<string, string> = {
	WEIGHT_LOSS_BASE_URL: "weightLoss",
	LAB_CATALOGUE_BASE_URL: "labCatalogue",
};

const keysByPath = new Map<string, string[]>();
for (const [hub, paths] of Object.entries(endpointPaths)) {
	// The socket's address is bare: its client would read a path as something else.
	const base = hub === "socket" ? "" : `/${ownPaths[hub] ?? hub}`;
	for (const [key, path] of Object.entries(paths)) {
		keysByPath.set(base + path, [...(keysByPath.get(base + path) ?? []), key]);
	}
}

/** The endpoint keys that an address answers to; several keys share some. */
export const keysOf = (path: string): string[] => keysByPath.get(path) ?? [];

/** Some calls end with the id of what they are about. */
export function namedIn(path: string): { keys: string[]; id?: string } {
	const keys = keysOf(path);
	const end = path.lastIndexOf("/");
	return keys.length
		? { keys }
		: {
				keys: keysOf(path.slice(0, end)),
				id: decodeURIComponent(path.slice(end + 1)),
			};
}
