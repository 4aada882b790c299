/**
 * Asks the browser for the position, once or continuously. Both ways accept a fix up to 10 s old
 * and allow 15 s for a new one; a failure rejects the single request, while the watch passes over
 * it silently.
 */
export interface Position {
	latitude: number;
	longitude: number;
}

export function currentPosition(): Promise<Position> {
	return new Promise((resolve, reject) => {
		if (!navigator.geolocation) {
			reject(new Error("No location service"));
			return;
		}
		navigator.geolocation.getCurrentPosition(
			({ coords }) => resolve(coords),
			(failure) => reject(new Error(failure.message)),
			{ enableHighAccuracy: true, timeout: 15_000, maximumAge: 10_000 },
		);
	});
}

/** Tells of every move; returns what ends it. */
export function watchPosition(onMove: (at: Position) => void): () => void {
	// Without a location service no watch starts, and the returned function does nothing.
	const id = navigator.geolocation?.watchPosition(
		({ coords }) => onMove(coords),
		() => undefined,
		{ enableHighAccuracy: true, timeout: 15_000, maximumAge: 10_000 },
	);
	return () => navigator.geolocation?.clearWatch(id);
}
