import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { IKON } from "../../../components/icons";
import { LocationMarker } from "../../../components/LocationMarker";
import { PageView } from "../../../components/PageView";
import { useAccount } from "../../../components/records/usePatientRecords";
import { ArrivalBubble } from "../../../components/tracking/ArrivalBubble";
import { useRoutes } from "../../../components/tracking/useRoutes";
import type { RouteParams } from "../../../navigation/params";
import {
	MapCanvas,
	type MapHandle,
	type MapMarker,
	type Point,
} from "../../../platform/maps";
import { useWindow } from "../../../platform/window";
import type { TrackingProvider } from "../../../services/appointments";
import { useStores } from "../../../stores/context";
import { MAP_PROVIDER } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { sameId } from "../../../utility/sameId";
import { convertMinsToTime } from "../../../utility/travelTime";
import { positionOf, useMilestone } from "./position";
import { TrackingBottomCard } from "./TrackingBottomCard";

const RIYADH: Point = { latitude: 24.7136, longitude: 46.6753 };
const CLOSE = 12;

/** Follows on the map who is on the way to a visit. */
export const LocationTrack = observer(function LocationTrack({
	route: { params },
}: {
	route: { params: RouteParams["LocationTrack"] };
}) {
	// Where someone lives is nobody else's business.
	const account = useAccount();
	const { data = {} } = params;
	return (
		<PageView pageTitle={getString("track_map")} bgWhiteColor>
			{account && (
				<View key={`${account} ${data.roomId}`} style={styles.fill}>
					<ProviderMap provider={data} />
					<TrackingBottomCard trackingDetails={data} />
				</View>
			)}
		</PageView>
	);
});

const ProviderMap = observer(function ProviderMap({
	provider,
}: {
	provider: TrackingProvider;
}) {
	const { appointments, bookings, socket } = useStores();
	const { height } = useWindow();
	const map = useRef<MapHandle>(null);
	/** Whoever has moved the map wants to look there. */
	const moved = useRef(false);
	const [ready, setReady] = useState(false);
	const [patient] = useState(() =>
		positionOf(provider.user_Lat, provider.user_Lon),
	);
	const [driver, setDriver] = useState(() =>
		positionOf(provider.driver_Lat, provider.driver_Lon),
	);
	const [reached, setReached] = useState(Boolean(provider.reachedLocation));
	const coming = reached ? undefined : driver;

	useEffect(() => {
		bookings.refreshPage = true;
	}, [bookings]);

	const { roomId } = provider;
	const connection = socket.socket;
	useEffect(() => {
		const relocated = (event?: { lat?: unknown; lon?: unknown }) => {
			const at = positionOf(event?.lat, event?.lon);
			if (at) setDriver(at);
		};
		// It tells that the visit has moved on, not whether they are at the door.
		const moved = async (event?: { apnt_id?: string }) => {
			if (!sameId(event?.apnt_id, roomId)) return;
			const { responce } = await appointments.multiPatientAppointmentHistory({
				value: roomId,
			});
			if (responce?.data?.trackingProvider?.reachedLocation) setReached(true);
		};
		connection?.on("RELOCATED", relocated);
		connection?.on("TRACKING_EVENT", moved);
		return () => {
			connection?.off("RELOCATED", relocated);
			connection?.off("TRACKING_EVENT", moved);
		};
	}, [connection, appointments, roomId]);

	const milestone = useMilestone(coming);
	const { way } = useRoutes(
		milestone && patient
			? [{ id: "way", from: milestone, to: patient, color: "#1983FA" }]
			: [],
		MAP_PROVIDER.GOOGLEMAP,
		() => patient && !moved.current && map.current?.moveTo(patient),
	);
	const line = way?.line;
	const padding = height / 7;
	useEffect(() => {
		if (ready && line && !moved.current) map.current?.fit(line, padding);
	}, [ready, line, padding]);

	const markers: MapMarker[] = [];
	if (patient)
		markers.push({
			id: "user",
			at: patient,
			content: <IKON name="mapIconRed" width={40} height={40} />,
		});
	if (coming)
		markers.push(
			{ id: "driver", at: coming, content: <LocationMarker /> },
			{
				id: "buble",
				at: coming,
				content: (
					<ArrivalBubble
						arrival={convertMinsToTime((way?.duration ?? 0) / 60)}
						note={provider.track_name}
					/>
				),
			},
		);

	return (
		<MapCanvas
			ref={map}
			provider={MAP_PROVIDER.GOOGLEMAP}
			center={patient ?? RIYADH}
			zoom={CLOSE}
			markers={markers}
			lines={
				line && coming
					? [{ id: "way", points: line, color: "#1983FA", width: 4 }]
					: []
			}
			onReady={() => setReady(true)}
			onMoving={() => {
				moved.current = true;
			}}
			style={styles.fill}
		/>
	);
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
