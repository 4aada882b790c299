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
export const LocationModal = ({
	isLocation,
	onBackClick,
	onLocationConfirm,
	locationTitle,
}: LocationModalProps) => (
	<Sheet
		visible={isLocation}
		place="full"
		closesBy={["back"]}
		onClose={onBackClick}
	>
		<MapView
			locationTitle={locationTitle}
			onBack={onBackClick}
			onLocationConfirm={onLocationConfirm}
		/>
	</Sheet>
);
