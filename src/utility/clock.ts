/** What the phone's clock lacks, which someone may have set by hand. */
let behind = 0;

/** Servers' clocks differ a little among themselves, and tell whole seconds. */
const SLACK = 5000;

/** The moment by the servers' clock, which the times of visits follow. */
export const serverNow = () => Date.now() + behind;

/** An answer tells when it was written, which was at some moment since its request was `sent`. */
export function setClock(written: unknown, sent: number) {
	const from = Date.parse(String(written));
	const now = Date.now();
	const until = from + Math.max(0, now - sent);
	const shown = now + behind;
	// What may be right stays, or a countdown would stumble with every answer.
	if (shown < from - SLACK || shown > until + SLACK)
		behind = (from + until) / 2 - now;
}
