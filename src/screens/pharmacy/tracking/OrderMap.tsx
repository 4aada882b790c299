import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { Loader } from "../../../components/Loader";
import { LocationMarker } from "../../../components/LocationMarker";
import {
	ArrivalBubble,
	OnTip,
} from "../../../components/tracking/ArrivalBubble";
import { useRoutes } from "../../../components/tracking/useRoutes";
import {
	MapCanvas,
	type MapHandle,
	type MapMarker,
	type Point,
} from "../../../platform/maps";
import { useWindow } from "../../../platform/window";
import type { Place, TrackingDetails } from "../../../services/pharmacy";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import {
	DELIVERY_MODE,
	MAP_PROVIDER,
	ORDER_STATUS,
} from "../../../utility/enums";
import { getString } from "../../../utility/language";
import {
	convertMinsToTime,
	type Duration,
	secondsToTime,
} from "../../../utility/travelTime";
import { legsOf } from "./legs";
import { MapModal } from "./MapModal";
import { outsideDirections, pointOf } from "./places";
import { useOwnPosition } from "./useOwnPosition";

export interface OrderMapProps {
	coordinates: TrackingDetails;
	pharmacyLocationCoord: Place | [];
	userLocationCoord: Place | [];
	onPermission: (asked: { status: boolean }) => void;
}

/** What the two map services show differently. */
interface Look {
	provider: string;
	line: number;
	addressIcon: number;
	/** An order that is fetched shows its address and courier as well. */
	showsAll: boolean;
	arrival: (seconds: number) => Duration;
	/** The first view of a courier's order has the pharmacy in it. */
	fitsPharmacy: boolean;
	padding: (height: number) => number;
}

/** The courier has been there, wherever they were last seen. */
const arrived: (string | undefined)[] = [
	ORDER_STATUS.COURIER_COMPLETED,
	ORDER_STATUS.DELIVERED,
	ORDER_STATUS.COMPLETED,
];

const CLOSE = 12;
const RIYADH: Point = { latitude: 24.7136, longitude: 46.6753 };
const all = (points: (Point | undefined)[]) =>
	points.every(Boolean) ? (points as Point[]) : undefined;

const OrderMap = observer(function OrderMap({
	look,
	coordinates,
	onPermission,
	...given
}: OrderMapProps & { look: Look }) {
	const { pharmacy: store } = useStores();
	const { height } = useWindow();
	const map = useRef<MapHandle>(null);
	const [ready, setReady] = useState(false);
	const [asks, setAsks] = useState(false);
	const [directed, setDirected] = useState(false);
	// An order stays where it is; only its courier moves.
	const [{ pickup, pharmacy, address }] = useState(() => ({
		pickup: coordinates.mode_of_delivery === DELIVERY_MODE.PICKUP,
		pharmacy: pointOf(given.pharmacyLocationCoord),
		address: pointOf(given.userLocationCoord),
	}));
	const driver = pointOf(store.driverLocation);
	const { position: own, start } = useOwnPosition(pickup, () =>
		onPermission({ status: true }),
	);
	const legs = legsOf({ pickup, pharmacy, address, driver, own, directed });
	const routes = useRoutes(legs, look.provider);

	const showAll = (points?: Point[]) =>
		points && map.current?.fit(points, look.padding(height));

	function open() {
		setReady(true);
		if (pickup) {
			if (pharmacy) map.current?.moveTo(pharmacy, CLOSE);
			return;
		}
		const seen = driver
			? [address, driver, ...(look.fitsPharmacy ? [pharmacy] : [])]
			: [address, pharmacy];
		const points = all(seen);
		if (points) showAll(points);
		else if (address) map.current?.moveTo(address, CLOSE);
	}

	async function askForWay() {
		if (await start()) setAsks(true);
	}
	function showWay() {
		setDirected(true);
		setAsks(false);
		showAll(all([pharmacy, own]));
	}

	const others = look.showsAll || !pickup;
	const marker = (
		id: string,
		at: Point | undefined | false,
		content: MapMarker["content"],
		onPress?: () => void,
	): MapMarker[] => (at ? [{ id, at, content, onPress }] : []);
	const markers = [
		...marker(
			"pharmacy",
			pharmacy,
			<IKON name="pharmacyHomeDesign" width={35} height={35} />,
		),
		...marker(
			"user",
			others && address,
			<IKON
				name="LocationIcon"
				width={look.addressIcon}
				height={look.addressIcon}
			/>,
		),
		...marker("driver", others && driver, <LocationMarker />),
		...marker(
			"arrivalBubble",
			others && !arrived.includes(coordinates.status) && driver,
			<ArrivalBubble
				arrival={look.arrival(routes.ahead?.duration ?? 0)}
				note={coordinates.header_sub_text}
			/>,
		),
		...marker("userPickUp", pickup && directed && own, <LocationMarker />),
		...marker(
			"directions",
			pickup && !directed && pharmacy,
			<DirectionLabel />,
			askForWay,
		),
	];

	return (
		<View style={styles.fill}>
			<MapCanvas
				ref={map}
				provider={look.provider}
				center={pharmacy ?? address ?? driver ?? RIYADH}
				zoom={CLOSE}
				markers={markers}
				lines={legs.flatMap(({ id, color }) => {
					const route = routes[id];
					return route
						? [{ id, color, width: look.line, points: route.line }]
						: [];
				})}
				onReady={open}
			/>
			{!ready && <Loader size="large" color="white" style={styles.loading} />}
			{pharmacy && (
				<MapModal
					showModal={asks}
					closeModal={() => setAsks(false)}
					url={outsideDirections(pharmacy)}
					onclickInApp={showWay}
				/>
			)}
		</View>
	);
});

const DirectionLabel = () => (
	<OnTip height={34} color={theme.colors.primary}>
		<View style={styles.label}>
			<CText style={styles.labelText}>{getString("get_direction")}</CText>
		</View>
	</OnTip>
);

const looks: Record<"mapbox" | "google", Look> = {
	mapbox: {
		provider: MAP_PROVIDER.MAPBOX,
		line: 5,
		addressIcon: 35,
		showsAll: true,
		arrival: secondsToTime,
		fitsPharmacy: false,
		padding: () => 150,
	},
	google: {
		provider: MAP_PROVIDER.GOOGLEMAP,
		line: 4,
		addressIcon: 40,
		showsAll: false,
		arrival: (seconds) => convertMinsToTime(seconds / 60),
		fitsPharmacy: true,
		padding: (height) => height / 6,
	},
};

export const MapboxOrderMap = (props: OrderMapProps) => (
	<OrderMap look={looks.mapbox} {...props} />
);
export const GoogleOrderMap = (props: OrderMapProps) => (
	<OrderMap look={looks.google} {...props} />
);

const styles = StyleSheet.create({
	fill: { flex: 1 },
	loading: { backgroundColor: "rgba(0, 0, 0, 0.5)" },
	label: {
		height: 34,
		justifyContent: "center",
		paddingHorizontal: 14,
		borderRadius: 17,
		backgroundColor: theme.colors.primary,
	},
	labelText: {
		fontSize: 13,
		lineHeight: 20,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.white,
	},
});
