/*
 * Ties a map, a search box and the address panel to one choice object, which holds the place under
 * the fixed pin. Moving the map lifts and drops the pin, and the choice then looks up the address;
 * a place from the search, the list or the device goes the other way and moves the map. Confirming
 * waits until the choice has settled before the owner gets a place. The two exported views run the
 * same component with different engine settings. The choice is made once per mount and must be
 * closed on unmount.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import {
	AppState,
	Keyboard,
	type LayoutChangeEvent,
	Pressable,
	StyleSheet,
	View,
} from "react-native";
import { MapCanvas, type MapHandle } from "../../platform/maps";
import type { SavedLocation } from "../../services/addresses";
import type { LocationRecord } from "../../services/geocoding";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { MAP_PROVIDER } from "../../utility/enums";
import { getString } from "../../utility/language";
import type { ToastHandle } from "../../utility/toastRef";
import { Glyph } from "../Glyph";
import { IKON } from "../icons";
import { Toast } from "../Toast";
import { AddressPanel } from "./AddressPanel";
import { choosePlace, pointOf, selectionOf } from "./choice";
import { PlaceSearchBox } from "./PlaceSearchBox";
import { PanelPlace } from "./panelParts";

export interface PlaceMapProps {
	geocodeProvider: string;
	locationConfirm: (location: LocationRecord) => void;
	editLocation: (message?: string) => void;
	saveLocationNavigation: () => void;
	onPermission: (wanted: { status: boolean }) => void;
	onLoadFinsh: () => void;
	locationTitle?: string;
	fromProfileAddressList?: Partial<SavedLocation>;
	isLocationFromProfileAddButton?: boolean;
	/** Where the room under the title begins. */
	top: number;
}

/** What differs between the two map services. */
interface Engine {
	provider: string;
	/** The search box and the panel take touches after this time, the back button at the latest after the other. */
	touchAfter: number;
	/**
	 * The latest moment at which the map is reported as loaded; the canvas may report it earlier
	 * through onReady, so onLoadFinsh can be called twice.
	 */
	loadedAfter: number;
	/** Zoom level while no place is known. */
	far: number;
	/**
	 * Decides whether a chosen place takes its other fields from the geocoder's answer or only
	 * fills its gaps from it.
	 */
	geocoderLeads: boolean;
}

const mapbox: Engine = {
	provider: MAP_PROVIDER.MAPBOX,
	touchAfter: 2500,
	loadedAfter: 1500,
	far: 8,
	geocoderLeads: false,
};
const google: Engine = {
	provider: MAP_PROVIDER.GOOGLEMAP,
	touchAfter: 1000,
	loadedAfter: 800,
	far: 5,
	geocoderLeads: true,
};
/** Close enough to tell one house from the next. */
const NEAR = 16;
const RIYADH = { latitude: 24.7132926, longitude: 46.675827 };
/** The panel's round corners lie over the map. */
const CORNER = 20;

export const MapboxView = (props: PlaceMapProps) => (
	<PlaceMap {...props} engine={mapbox} />
);
export const GoogleMapView = (props: PlaceMapProps) => (
	<PlaceMap {...props} engine={google} />
);

/**
 * An empty object counts as no address, so a caller may pass {} and the map still opens in its
 * ordinary state.
 */
const isSaved = (address?: Partial<SavedLocation>): address is SavedLocation =>
	Boolean(address && Object.keys(address).length);

/** A map that moves under a fixed pin, a search box over it, and the place under the pin in the panel below. */
const PlaceMap = observer(function PlaceMap({
	engine,
	...props
}: PlaceMapProps & { engine: Engine }) {
	const { talvo } = useStores();
	const map = useRef<MapHandle>(null);
	const toast = useRef<ToastHandle>(null);
	// The choice, the timers and the app state listener are created once and would keep the props
	// of the first render; through this ref they reach the current callbacks and geocoder.
	const latest = useRef(props);
	latest.current = props;
	const edited = isSaved(props.fromProfileAddressList)
		? props.fromProfileAddressList
		: undefined;

	// The initializer keeps one choice for the life of the map; a new one on a later render would
	// lose the pin and the searches under way.
	const [choice] = useState(() => {
		// A pin left behind for the sign-in goes before the app's chosen location. It is read
		// here, during the first render, because the effect below clears it. A record without
		// address text is not used as a starting place.
		const known = talvo.leftPin ?? talvo.getLocation;
		return choosePlace({
			place: edited
				? selectionOf(edited)
				: known.currLocationDetails
					? known
					: undefined,
			geocoder: () => latest.current.geocodeProvider,
			geocoderLeads: engine.geocoderLeads,
			moveMap: (to) => map.current?.moveTo(to, NEAR),
		});
	});
	// Fixed at the first render, so later changes of the place reach the map through moveTo and
	// not through new starting values.
	const [start] = useState(() =>
		choice.place
			? { center: pointOf(choice.place), zoom: NEAR }
			: { center: RIYADH, zoom: engine.far },
	);
	const [touchable, setTouchable] = useState(false);
	const [confirming, setConfirming] = useState(false);
	const [searching, setSearching] = useState(false);
	const [keyboard, setKeyboard] = useState(false);
	// Height of the view the map opened with. Until it is measured 290 is assumed, which puts the
	// map's lower edge at 290 - 20 = 270; a measured 340 gives 320, so the panel covers the last
	// 20 of the map.
	const [panelHeight, setPanelHeight] = useState<number>();

	const say = (key: string) =>
		toast.current?.ShowToastFunction(getString(key), 2000, "middle");

	// goToDevice answers undefined both on success and when a newer action overtook it, so neither
	// case shows a message.
	async function currentLocation() {
		const obstacle = await choice.goToDevice();
		if (obstacle === "permission")
			latest.current.onPermission({ status: true });
		if (obstacle === "error") say("device_not_found");
	}

	function leaveToSignIn() {
		// The address is empty while the pin moves or its lookup has failed; then nothing is left
		// behind, as the stored place would not match the pin.
		if (choice.address) talvo.leftPin = choice.place;
		latest.current.saveLocationNavigation();
	}

	// Four outcomes: without a place, or with unfinished typing, a message; after a failed lookup,
	// another try; after a move during the wait, nothing; otherwise the place goes to the owner.
	async function continueLocation() {
		if (!choice.place || choice.typing) {
			say("set_your_location");
			return;
		}
		// This press only repeats the lookup. The user sees the address first and confirms with a
		// further press.
		if (choice.lost) {
			choice.readAddress();
			return;
		}
		setConfirming(true);
		// The wait covers a lookup under way and, for a chosen place, up to two seconds for its
		// details. Undefined means that the pin was moved or its address is unknown, so nothing is
		// confirmed.
		const place = await choice.settled();
		setConfirming(false);
		if (place) latest.current.locationConfirm(place);
	}

	// biome-ignore lint/correctness/useExhaustiveDependencies: once, when the map opens
	useEffect(() => {
		// The initializer above has already used it; clearing it here keeps a later map from
		// starting at the same pin.
		talvo.leftPin = undefined;
		// The edited address is already the starting place; taking it again asks the geocoder for
		// the details it lacks. Its label is left out of the place.
		if (edited)
			choice.take({ ...selectionOf(edited), addressLabel: undefined });
		const timers = [
			setTimeout(() => setTouchable(true), engine.touchAfter),
			setTimeout(() => latest.current.onLoadFinsh(), engine.loadedAfter),
		];
		const subscriptions = [
			Keyboard.addListener("keyboardDidShow", () => setKeyboard(true)),
			Keyboard.addListener("keyboardDidHide", () => setKeyboard(false)),
			// Someone who has just allowed the location in the system settings comes back to a filled map.
			AppState.addEventListener("change", (state) => {
				// Coming back to the app fires this too, so the check for a place keeps a pin the
				// user has already set from jumping to the device.
				if (state === "active" && !choice.place) currentLocation();
			}),
		];
		return () => {
			// Closing makes the choice ignore answers still on their way and resolves a waiting
			// confirmation with undefined, so a closed map confirms nothing.
			choice.close();
			for (const timer of timers) clearTimeout(timer);
			for (const subscription of subscriptions) subscription?.remove();
		};
	}, []);

	return (
		<View style={styles.fill}>
			<View style={[styles.map, { bottom: (panelHeight ?? 290) - CORNER }]}>
				<MapCanvas
					ref={map}
					provider={engine.provider}
					{...start}
					onReady={() => latest.current.onLoadFinsh()}
					onPress={() => Keyboard.dismiss()}
					onMoving={() => {
						Keyboard.dismiss();
						// From here on the address counts as unknown, so search box and panel
						// never show the old text over a new point; dropped starts the lookup.
						choice.lifted();
					}}
					onMoved={(center) => choice.dropped(center)}
				/>
				{choice.place && (
					<View pointerEvents="none" style={styles.middle}>
						<View style={styles.disc} />
						<IKON
							name="markerImage"
							width={22}
							height={36}
							style={[styles.pin, choice.looking && styles.lifted]}
						/>
					</View>
				)}
			</View>
			<View
				pointerEvents="box-none"
				style={[styles.search, { top: props.top }]}
			>
				<PlaceSearchBox
					disabled={!touchable}
					value={choice.address}
					typing={choice.typing}
					inputFocus={setSearching}
					editingSearch={(typing) => choice.setTyping(typing)}
					onLocationSelect={(selection) => choice.take(selection)}
				/>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("use_current_location")}
					onPress={currentLocation}
					style={({ pressed }) => [styles.locate, pressed && styles.pressed]}
				>
					<Glyph name="my-location" size={22} />
				</Pressable>
			</View>
			<PanelPlace minHeight={panelHeight} hidden={keyboard && searching}>
				<AddressPanel
					choice={choice}
					disabled={!touchable}
					confirming={confirming}
					locationTitle={props.locationTitle}
					edited={edited}
					isLocationFromProfileAddButton={props.isLocationFromProfileAddButton}
					continueLocation={continueLocation}
					currentLocation={currentLocation}
					editSaveLocation={props.editLocation}
					saveLocationNavigation={leaveToSignIn}
					onFirstLayout={({ nativeEvent }: LayoutChangeEvent) =>
						setPanelHeight(Math.round(nativeEvent.layout.height))
					}
				/>
			</PanelPlace>
			<Toast onRef={(shown) => (toast.current = shown)} position="middle" />
		</View>
	);
});

/**
 * The offsets centre the shapes on the map's middle: the disc of 50 is shifted by 25 both ways,
 * and the pin of 22 by 36 by 11 to the left and 35 up, so its lower end stands on the point.
 */
const styles = StyleSheet.create({
	fill: { flex: 1 },
	map: { position: "absolute", top: 0, start: 0, end: 0 },
	/** No size of its own: everything in it is placed from the point that counts. */
	middle: { position: "absolute", top: "50%", left: "50%" },
	disc: {
		position: "absolute",
		top: -25,
		left: -25,
		width: 50,
		height: 50,
		borderRadius: 25,
		backgroundColor: "rgba(152, 190, 242, 0.4)",
	},
	pin: { position: "absolute", top: -35, left: -11 },
	lifted: { transform: [{ translateY: -8 }] },
	search: {
		position: "absolute",
		start: 16,
		end: 16,
		flexDirection: "row",
		alignItems: "flex-start",
		gap: 10,
	},
	locate: {
		width: 45,
		height: 45,
		borderRadius: 10,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.white,
		boxShadow: "0 3px 10px rgba(0, 32, 75, 0.16)",
	},
	pressed: { opacity: 0.75 },
});
