import { observer } from "mobx-react-lite";
import { LocationPermission } from "../../../components/LocationPermission";
import { useStores } from "../../../stores/context";
import { MAP_PROVIDER } from "../../../utility/enums";
import { GoogleOrderMap, MapboxOrderMap, type OrderMapProps } from "./OrderMap";

/** Where an order is, on the map of whichever service the operator has chosen. */
export const InAppMap = observer(function InAppMap({
	coordinates = {},
	pharmacyLocationCoord = [],
	userLocationCoord = [],
}: Partial<OrderMapProps>) {
	const { authentication, talvo } = useStores();
	const OrderMap =
		authentication.mapProvider === MAP_PROVIDER.GOOGLEMAP
			? GoogleOrderMap
			: MapboxOrderMap;
	return (
		<>
			<LocationPermission
				permissionGrant={talvo.showLocationPermissionModal}
				dismissPermission={() => talvo.updateLocationPermissionModal(false)}
			/>
			<OrderMap
				coordinates={coordinates}
				pharmacyLocationCoord={pharmacyLocationCoord}
				userLocationCoord={userLocationCoord}
				onPermission={({ status }) =>
					talvo.updateLocationPermissionModal(status)
				}
			/>
		</>
	);
});
