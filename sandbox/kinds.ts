/**
 * The answer of a server that does not care for kinds: 7 is "7" and "7" is 7, no is 0 and yes
 * is 1, and a list of nothing is {}.
 */
export function otherKinds(value: unknown): unknown {
	if (typeof value === "number") return String(value);
	if (typeof value === "string")
		return value && String(Number(value)) === value ? Number(value) : value;
	if (typeof value === "boolean") return Number(value);
	if (!value || typeof value !== "object") return value;
	if (Array.isArray(value)) return value.length ? value.map(otherKinds) : {};
	return Object.fromEntries(
		Object.entries(value).map(([name, one]) => [name, otherKinds(one)]),
	);
}
