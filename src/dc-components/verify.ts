import { ed25519 } from "@noble/curves/ed25519.js";
import { hexToBytes, utf8ToBytes } from "@noble/hashes/utils.js";
import type { RemoteSource } from "../services/components";
import { settings } from "../settings";

const SIGNATURE = "x-component-signature";

/** Whether a source comes unaltered from the operator. Without a key or a signature nothing is proved. */
export function isGenuine(
	{ status, headers, data }: RemoteSource,
	key = settings.COMPONENT_KEY,
): boolean {
	const signature = headers?.[SIGNATURE];
	if (status !== 200 || !key || typeof signature !== "string") return false;
	try {
		return ed25519.verify(
			hexToBytes(signature),
			utf8ToBytes(data),
			hexToBytes(key),
		);
	} catch {
		return false;
	}
}
