import { NotAvailable } from "../screens/start/NotAvailable";

export interface MapViewProps {
	/** A place was confirmed; it is the app's chosen location by then. */
	onLocationConfirm: () => void;
	onBack: () => void;
	locationTitle?: string;
}

/** Where the place for a service is picked on a map. */
export const MapView = ({ onBack }: MapViewProps) => (
	<NotAvailable onBack={onBack} />
);

export default MapView;
