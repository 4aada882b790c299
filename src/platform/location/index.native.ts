import * as Location from "expo-location";

export interface Position {
	latitude: number;
	longitude: number;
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
