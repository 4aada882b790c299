import { LinearGradient } from "expo-linear-gradient";
import { observer } from "mobx-react-lite";
import { useContext, useEffect, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { useLater } from "../../navigation/useLater";
import type { SavedLocation } from "../../services/addresses";
import type { LocationRecord } from "../../services/geocoding";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { MAP_PROVIDER } from "../../utility/enums";
import { getString } from "../../utility/language";
import { BackSign } from "../BackSign";
import { CText } from "../CText";
import { pageTitle } from "../HeaderTitle";
import { LocationPermission } from "../LocationPermission";
import { GoogleMapView, MapboxView } from "./PlaceMap";

export interface MapViewProps {
	/** A place was confirmed; it is the app's chosen location by then. */
	onLocationConfirm?: () => void;
	onBack?: () => void;
	/** The saved address that is being edited; a record without fields is none. */
	fromProfileAddressList?: Partial<SavedLocation>;
	/** Opened to add a saved address. */
	isLocationFromProfileAddButton?: boolean;
	/** An address was added or changed for the list that asked for it; given the server's words. */
	onEditLocation?: (message?: string) => void;
	/** A guest wants to save an address or see the saved ones: the owner leads to the sign-in. */
	onSaveLocationNavigation?: () => void;
	locationTitle?: string;
	/** Whose map it is; the one that the operator has chosen unless given. */
	provider?: string;
}

/** Where the place for a service is picked on a map. Stands in a full-screen sheet of its owner's. */
export const MapView = observer(function MapView({
	onLocationConfirm,
	onBack,
	onEditLocation,
	onSaveLocationNavigation,
	provider,
	...passed
}: MapViewProps) {
	const { authentication, talvo } = useStores();
	const later = useLater();
	const insets = useContext(SafeAreaInsetsContext);
	const [mapLoaded, setMapLoaded] = useState(false);
	const { locationTitle = "" } = passed;

	// However the map closes, the next one must not begin in the address form.
	useEffect(() => () => talvo.saveLocationInput(false), [talvo]);

	function locationConfirm(location: LocationRecord) {
		// Its address may have taken a while: the place is this page's, and what follows opens over it only.
		later(0, () => {
			talvo.saveLocation(location);
			onLocationConfirm?.();
		});
	}

	const google =
		(provider ?? authentication.mapProvider) === MAP_PROVIDER.GOOGLEMAP;
	const PlaceMap = google ? GoogleMapView : MapboxView;
	return (
		<View style={styles.fill}>
			<PlaceMap
				{...passed}
				top={(insets?.top ?? 0) + 56}
				geocodeProvider={provider ?? authentication.onDragGeoProvider}
				locationConfirm={locationConfirm}
				editLocation={(message) => onEditLocation?.(message)}
				saveLocationNavigation={() => onSaveLocationNavigation?.()}
				onPermission={({ status }) =>
					talvo.updateLocationPermissionModal(status)
				}
				onLoadFinsh={() => setMapLoaded(true)}
			/>
			<LinearGradient
				pointerEvents="box-none"
				colors={["rgba(255,255,255,0.96)", "rgba(255,255,255,0)"]}
				locations={[0.45, 1]}
				style={[styles.head, { paddingTop: (insets?.top ?? 0) + 8 }]}
			>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("back")}
					hitSlop={10}
					onPress={() => mapLoaded && onBack?.()}
					style={styles.back}
				>
					<BackSign />
				</Pressable>
				<CText
					accessibilityRole="header"
					numberOfLines={1}
					style={styles.title}
				>
					{locationTitle.length > 1 ? locationTitle : getString("location")}
				</CText>
			</LinearGradient>
			<LocationPermission
				permissionGrant={talvo.showLocationPermissionModal}
				dismissPermission={() => talvo.updateLocationPermissionModal(false)}
			/>
		</View>
	);
});

export default MapView;

const styles = StyleSheet.create({
	fill: { flex: 1, backgroundColor: theme.colors.bgone },
	head: {
		position: "absolute",
		top: 0,
		start: 0,
		end: 0,
		flexDirection: "row",
		alignItems: "center",
		paddingHorizontal: theme.pageMargin,
		paddingBottom: 24,
	},
	// In the place that it has on the pages around the map.
	back: { minHeight: 44, justifyContent: "center", paddingEnd: 10 },
	title: pageTitle,
});
