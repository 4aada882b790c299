/** A pause, or a value that comes by itself: in a race it ends the wait for a facility that may never answer. */
export const after = <T = void>(milliseconds: number, value?: T) =>
	new Promise<T>((done) => setTimeout(done, milliseconds, value));
