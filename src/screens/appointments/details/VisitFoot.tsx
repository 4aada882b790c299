import { useNavigation } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useEffect, useRef } from "react";
import { StyleSheet, Text, View } from "react-native";
import { CardButton } from "../../../components/CardButton";
import { useSlotClock } from "../../../components/NewCountDown";
import type { RouteParams } from "../../../navigation/params";
import type {
	AppointmentRecord,
	TrackingProvider,
} from "../../../services/appointments";
import { useStores } from "../../../stores/context";
import { PRODUCT_ID, SERVICE_TYPE_ID, USER_TYPE } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";
import { CancelReSheduleButtons } from "../confirmations";
import { UpcomingView } from "../UpcomingView";
import { cards } from "./styles";

interface VisitFootProps {
	record: AppointmentRecord;
	provider?: TrackingProvider;
	canMove: boolean;
	onMovePress: () => void;
	onChatPress: () => void;
	/** The hour before the visit begins, or the visit does: other things can be done now. */
	onTurn: () => void;
}

/** What can be done now, always in reach. */
export const VisitFoot = observer(function VisitFoot({
	record,
	provider,
	canMove,
	onMovePress,
	onChatPress,
	onTurn,
}: VisitFootProps) {
	const navigation = useNavigation<StackNavigationProp<RouteParams>>();
	const { timestamp } = useStores().authentication;
	const { phase } = useSlotClock(record, timestamp);
	const known = useRef(phase);
	useEffect(() => {
		if (known.current === phase) return;
		known.current = phase;
		onTurn();
	}, [phase, onTurn]);

	const isJoined =
		record.status === 0 &&
		record.stid === SERVICE_TYPE_ID.TELEMEDICINE &&
		record.utid === USER_TYPE.DOCTOR &&
		!record.isReschedule &&
		(phase === "last hour" || phase === "open");
	const isMoved = canMove && record.isReschedule === true;
	if (!isJoined && !isMoved && !record.results_avlb && !provider) return null;

	function showResults() {
		const { apnt_id, patientDetails, medication } = record;
		if (record.prd_id === PRODUCT_ID.LAB && record.is_lab_ai)
			navigation.navigate("ReportsScreen", { patientDetails, apnt_id });
		else
			navigation.navigate("AppointmentResultsScreen", {
				patientDetails,
				medication,
				noReports: record.reports_Unavalb,
				provider: record.providerInfo,
			});
	}

	function showWay() {
		const { user_Lat, user_Lon, driver_Lat, driver_Lon } = provider ?? {};
		if ([user_Lat, user_Lon, driver_Lat, driver_Lon].every(Number))
			navigation.navigate("LocationTrack", { data: provider });
		else
			TOAST_REF.ShowToastFunction(
				getString("missing_coord") || "Coordinates missing",
				2000,
			);
	}

	return (
		<View style={cards.foot}>
			{isJoined && phase === "last hour" && (
				<Text allowFontScaling={false} style={styles.hint}>
					{getString("join_opens_here")}
				</Text>
			)}
			{isJoined && (
				<View style={styles.row}>
					<UpcomingView
						listData={record}
						timestamp={timestamp}
						onChatPress={onChatPress}
					/>
				</View>
			)}
			{isMoved && (
				<CancelReSheduleButtons
					isCancel={false}
					isReschedule
					reschdulePress={onMovePress}
				/>
			)}
			{record.results_avlb ? (
				<CardButton
					tall
					icon="openEyeIcon"
					title={getString("view_result")}
					onPress={showResults}
				/>
			) : (
				provider && (
					<CardButton
						tall
						icon="mapIcon"
						title={getString("view_map")}
						onPress={showWay}
					/>
				)
			)}
		</View>
	);
});

const styles = StyleSheet.create({
	row: { flexDirection: "row" },
	hint: { ...cards.label, textAlign: "center" },
});
