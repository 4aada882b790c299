/** Where null says something else than a missing field: such a product opens another page. */
const MEANS_SOMETHING = "prct";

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
		} else withoutNulls(value);
	}
	return received;
}
