import { useEffect, useRef, useState } from "react";
import { type Position, watchPosition } from "../../../platform/location";
import { devicePosition } from "../../../services/geocoding";
import { useStores } from "../../../stores/context";
import { checkLocationPermission } from "../../../utility/permissions";
import { useFresh } from "../useFresh";

/** Follows the user's own position, where it is of use. For observers. */
export function useOwnPosition(wanted: boolean, onRefused: () => void) {
	const { talvo } = useStores();
	const [position, setPosition] = useState<Position>();
	const watch = useRef<() => void>(undefined);
	const open = useRef(true);

	/** False when the location may not be read. */
	async function start(): Promise<boolean> {
		const permission = await checkLocationPermission();
		if (!open.current) return false;
		if (permission?.status === false) {
			onRefused();
			return false;
		}
		if (talvo.showLocationPermissionModal)
			talvo.updateLocationPermissionModal(false);
		devicePosition().then(
			(at) => open.current && setPosition(at),
			() => undefined,
		);
		watch.current?.();
		watch.current = watchPosition(setPosition);
		return true;
	}

	useFresh(() => {
		if (wanted) start();
	});
	useEffect(() => {
		open.current = true;
		return () => {
			open.current = false;
			watch.current?.();
			// Other maps hang their sheet on the same flag.
			talvo.updateLocationPermissionModal(false);
		};
	}, [talvo]);

	return { position, start };
}
