/*
 * Loads the tracking record of one order and draws it as a map, a progress line and a details
 * panel. useTracking holds the state: useFresh makes it ask when the page comes to the front or
 * news may have been missed, and a telling status from the socket makes it ask again. A record
 * that says completed starts a wait, after which the success page replaces this one. Once a record
 * is there, a failed reload leaves it on screen and speaks through a toast.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { View } from "react-native";
import { APIErrorComponent } from "../../../components/APIErrorComponent";
import { Loader } from "../../../components/Loader";
import { useBackPress } from "../../../navigation/useBackPress";
import { useLater } from "../../../navigation/useLater";
import { useWindow } from "../../../platform/window";
import type { TrackingDetails } from "../../../services/pharmacy";
import { useStores } from "../../../stores/context";
import { turns } from "../../../stores/flow";
import { ORDER_STATUS as Order } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { sameId } from "../../../utility/sameId";
import { TOAST_REF } from "../../../utility/toastRef";
import { leaveOrder } from "../leaveOrder";
import { OrderFrame, type OrderPageProps, ofOrder } from "../OrderFrame";
import { look } from "../styles";
import { useFresh } from "../useFresh";
import { InAppMap } from "./InAppMap";
import { OrderDetailsModal } from "./OrderDetailsModal";
import { TrackingHistory } from "./TrackingHistory";

/** News that changes more than where the courier is. */
const telling: string[] = [
	Order.COURIER_COMPLETED,
	Order.COMPLETED,
	Order.COURIER_ASSIGNED,
	Order.DELIVERED,
	Order.PACKED,
	Order.AWAITING_FOR_PICKUP,
];
const UNTIL_DONE = 5000;

/** The order's record, as new as the server's news of it. */
function useTracking({ orderId, navigation }: OrderPageProps) {
	const { pharmacy } = useStores();
	const [loading, setLoading] = useState(true);
	const [record, setRecord] = useState<TrackingDetails>();
	const [failure, setFailure] = useState<string>();
	// React calls turns for the first render and keeps the function it returns, so all loads of
	// this page draw from one sequence.
	const [nextTurn] = useState(turns);
	const later = useLater();
	const leaving = useRef(false);

	async function load() {
		const isNewest = nextTurn();
		pharmacy.setOrderId(orderId);
		const { error, message, response } =
			await pharmacy.getTrackingDetails(orderId);
		// An answer overtaken by a later load is dropped whole. The loading flag stays as it is,
		// because the later load clears it.
		if (!isNewest()) return;
		setLoading(false);
		setFailure(error ? message : undefined);
		if (error) {
			// Without a map, the page itself says it.
			if (record) TOAST_REF.ShowToastFunction(message || undefined, 2000);
			return;
		}
		// An answer without error or content keeps the former record.
		if (!response) return;
		setRecord(response);
		// Reloads during the wait still renew the record, but the mark keeps them from starting a
		// second move to the success page.
		if (response.status !== Order.COMPLETED || leaving.current) return;
		leaving.current = true;
		later(UNTIL_DONE, () =>
			navigation.replace("OrderDeliverySuccess", { order_id: orderId }),
		);
	}
	const focused = useFresh(load);
	const latest = useRef(load);
	latest.current = load;

	const { orderStatus, orderIdFromSocket } = pharmacy;
	// Empty unless the news is for this order, is telling, and the page is in front. PACKED
	// followed by COURIER_ASSIGNED asks twice; PACKED repeated asks once, as the effect sees no
	// change.
	const told =
		focused &&
		sameId(orderIdFromSocket, orderId) &&
		telling.includes(orderStatus)
			? orderStatus
			: "";
	useEffect(() => {
		if (told) latest.current();
	}, [told]);

	return {
		loading,
		record,
		failure,
		// Puts the loader in place of the error view. load does not do this itself, so a refresh
		// in the background leaves the map standing.
		retry() {
			setLoading(true);
			load();
		},
	};
}

/** A paid order on its way. */
export const TrackingScreen = ofOrder(
	observer(function TrackingScreen(props: OrderPageProps) {
		const { navigation, orderId, params } = props;
		const stores = useStores();
		const { width } = useWindow();
		const { loading, record, failure, retry } = useTracking(props);
		const fromNewPresc = params.fromNewPresc === true;

		// leaveOrder receives true or undefined, not false.
		const leave = () =>
			leaveOrder(stores, navigation, fromNewPresc || undefined);
		useBackPress(leave);

		return (
			<OrderFrame
				title={getString("your_req")}
				onBack={leave}
				onHelp={() =>
					navigation.navigate("SupportListScreen", {
						type: "PRE",
						fromNewPresc,
						order_id: orderId,
					})
				}
			>
				{loading ? (
					<Loader size="large" />
				) : record ? (
					<View style={look.fill}>
						<InAppMap
							coordinates={record}
							pharmacyLocationCoord={record.pharmacy_location ?? []}
							userLocationCoord={record.user_location ?? []}
						/>
						<TrackingHistory
							numberOfNodes={3}
							parentNodeSize={40}
							lineWidth={width / 3.5}
							progressList={record.tracking_status?.number_of_nodes ?? 0}
							status={record}
						/>
						<OrderDetailsModal orderDetails={record} />
					</View>
				) : (
					<APIErrorComponent message={failure} fetchDataAgain={retry} />
				)}
			</OrderFrame>
		);
	}),
);
