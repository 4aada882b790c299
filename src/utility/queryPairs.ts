/**
 * Every "name=value" that follows a "?" or "&" of an address, wherever it stands;
 * the last of a name counts. Values stay as they are written in the address.
 * Reads each character once: links come from anywhere and may be of any length.
 */
export function queryPairs(address: string): Record<string, string> {
	const next = (signs: string, from: number) => {
		let at = from;
		while (at < address.length && !signs.includes(address[at])) at += 1;
		return at;
	};
	const pairs: [string, string][] = [];
	let at = next("?&", 0);
	while (at < address.length) {
		const equals = next("=#", at + 1);
		let end = equals;
		if (address[equals] === "=" && equals > at + 1) {
			end = next("&#", equals + 1);
			pairs.push([
				address.slice(at + 1, equals),
				address.slice(equals + 1, end),
			]);
		}
		at = next("?&", end);
	}
	return Object.fromEntries(pairs);
}
