import { useEffect } from "react";
import { MAP_PROVIDER } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { MapView, type MapViewProps } from ".";

interface LocationPickerProps
	extends Pick<MapViewProps, "onBack" | "onLocationConfirm"> {
	/** Whoever followed a link is told why a map opens. */
	isfromLink?: boolean;
}

/** A place picked on Google's map, whichever map the operator has chosen for the rest. */
export function LocationPicker({ isfromLink, ...host }: LocationPickerProps) {
	useEffect(() => {
		if (isfromLink)
			TOAST_REF.ShowToastFunction(getString("please_choose_location"), 4000);
	}, [isfromLink]);
	return <MapView {...host} provider={MAP_PROVIDER.GOOGLEMAP} />;
}
