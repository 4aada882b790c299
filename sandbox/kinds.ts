const STRAY = { slt_id: "stray", end_tym: "23:59", available: true };

/**
 * The answer of a server that does not care for kinds: 7 is "7" and "7" is 7, no is 0 and yes
 * is 1, and a list of nothing is {}. Among the times of a day is one that lacks its start.
 */
export function otherKinds(value: unknown): unknown {
	if (typeof value === "number") return String(value);
	if (typeof value === "string")
		return value && String(Number(value)) === value ? Number(value) : value;
	if (typeof value === "boolean") return Number(value);
	if (!value || typeof value !== "object") return value;
	if (Array.isArray(value)) {
		const all = value.at(-1)?.slt_id ? [...value, STRAY] : value;
		return all.length ? all.map(otherKinds) : {};
	}
	return Object.fromEntries(
		Object.entries(value).map(([name, one]) => [name, otherKinds(one)]),
	);
}
