/** Where null says something else than a missing field: such a product opens another page. */
const MEANS_SOMETHING = "prct";
/**
 * Texts that some servers send as numbers. An account holder who is 0 would read as nobody, a
 * visit of kind 1 could not be joined, and a phone's text fields show no number at all.
 */
const TEXTS = ["rel_id", "utid", "identity", "pc", "ph", "empc", "emph"];

/**
 * Many servers send null for "none", where others leave the field out. Whatever comes
 * from outside passes here once, so that the app knows only the latter. Changes what it is given.
 */
export function withoutNulls<T>(received: T): T {
	if (typeof received !== "object" || !received) return received;
	if (Array.isArray(received)) {
		if (received.includes(null))
			received.splice(0, Infinity, ...received.filter((one) => one !== null));
		received.forEach(withoutNulls);
		return received;
	}
	const fields = received as Record<string, unknown>;
	for (const name of Object.keys(fields)) {
		const value = fields[name];
		if (value === null) {
			if (name !== MEANS_SOMETHING) delete fields[name];
		} else if (typeof value === "number") {
			if (TEXTS.includes(name)) fields[name] = String(value);
		} else withoutNulls(value);
	}
	return received;
}
