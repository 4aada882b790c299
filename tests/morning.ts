/**
 * The tests begin at ten in the morning in Riyadh, whatever the time: late in the
 * evening the sandbox's providers have no times left, and at midnight the day changes.
 */
const HOUR = 3_600_000;
const riyadh = new Date(Date.now() + 3 * HOUR);

/** Milliseconds from the machine's clock to the tests' one. */
export const later = riyadh.setUTCHours(10, 0, 0, 0) - 3 * HOUR - Date.now();

/** Sets the clock of this process, or of a page when run in one. */
export function setClock(ahead: number) {
	const Real = Date;
	const tick = Real.now;
	const now = () => tick() + ahead;
	// Its own property, so that a test can put another in its place.
	Real.now = now;
	globalThis.Date = new Proxy(Real, {
		construct: (target, given, made) =>
			Reflect.construct(target, given.length ? given : [now()], made),
		apply: () => new Real(now()).toString(),
	});
}

setClock(later);
