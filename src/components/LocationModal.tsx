import { useEffect, useRef } from "react";
import { useStores } from "../stores/context";
import { MapView } from "./MapView";
import { Sheet } from "./Sheet";

interface LocationModalProps {
	isLocation: boolean;
	onBackClick: () => void;
	/** The place is the app's chosen location by then. */
	onLocationConfirm: () => void;
	locationTitle?: string;
}

/** Asks where a visit shall take place, on a map over the whole screen. */
export function LocationModal({
	isLocation,
	onBackClick,
	onLocationConfirm,
	locationTitle,
}: LocationModalProps) {
	const { bookings } = useStores();
	/** The booking that it asks for: a notification that is read meanwhile may leave another one. */
	const own = useRef(bookings.current);
	useEffect(() => {
		if (isLocation) own.current = bookings.current;
	}, [isLocation, bookings]);
	return (
		<Sheet
			visible={isLocation}
			place="full"
			closesBy={["back"]}
			onClose={onBackClick}
		>
			<MapView
				locationTitle={locationTitle}
				onBack={onBackClick}
				onLocationConfirm={() => {
					bookings.goOnWith(own.current);
					onLocationConfirm();
				}}
			/>
		</Sheet>
	);
}
