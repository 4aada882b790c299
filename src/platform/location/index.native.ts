import * as Location from "expo-location";

export interface Position {
	latitude: number;
	longitude: number;
}

/** Tells of every move of 10 m or more; returns what ends it. */
export function watchPosition(onMove: (at: Position) => void): () => void {
	const watch = Location.watchPositionAsync(
		{ accuracy: Location.Accuracy.High, distanceInterval: 10 },
		({ coords }) => onMove(coords),
	);
	watch.catch(() => undefined);
	return () => {
		watch.then(
			(subscription) => subscription.remove(),
			() => undefined,
		);
	};
}

/** A cached fix of up to 10 s will do; without one the phone has 15 s to find itself. */
export async function currentPosition(): Promise<Position> {
	const kept = await Location.getLastKnownPositionAsync({ maxAge: 10_000 });
	if (kept) return kept.coords;
	let timer: ReturnType<typeof setTimeout> | undefined;
	const late = new Promise<never>((_, reject) => {
		timer = setTimeout(
			() => reject(new Error("Location request timed out")),
			15_000,
		);
	});
	try {
		const fix = Location.getCurrentPositionAsync({
			accuracy: Location.Accuracy.High,
		});
		return (await Promise.race([fix, late])).coords;
	} finally {
		clearTimeout(timer);
	}
}
