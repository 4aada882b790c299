import { useRoute } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { RefreshControl, ScrollView, StyleSheet, View } from "react-native";
import { Loader } from "../../../components/Loader";
import type { RouteParams } from "../../../navigation/params";
import { leaveToTabs, replaceRoute } from "../../../navigation/service";
import type {
	AppointmentPatient,
	CancellationChoices,
} from "../../../services/appointments";
import { changed } from "../../../services/changes";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";
import { CancellationFlow } from "../cancellation/CancellationFlow";
import { RescheduleOrCancelModal } from "../RescheduleOrCancelModal";
import { AddMore } from "./AddMore";
import { AppointmentStatusCard } from "./AppointmentStatusCard";
import { MoveInCalendar } from "./MoveInCalendar";
import { NoTrackingView } from "./NoTrackingView";
import { PatientDetails } from "./PatientDetails";
import { PatientNoteCard } from "./PatientNoteCard";
import { SocialView } from "./SocialView";
import { cards } from "./styles";
import { TasksSheet } from "./TasksSheet";
import { TrackingView } from "./TrackingView";
import { useVisitFiles } from "./useVisitFiles";
import { VisitFoot } from "./VisitFoot";
import {
	byAppointment,
	useVisit,
	VisitFrame,
	type VisitPageProps,
} from "./VisitFrame";

const CANCELLED = 2;

/** One appointment that lies ahead or is under way, followed until it is over. */
const UpcomingVisit = observer(function UpcomingVisit({
	navigation,
	params: { apnt_id, isfollowup, tab },
}: VisitPageProps<RouteParams["UpcomingScreen"]>) {
	const { appointments, socket } = useStores();
	const route = useRoute();
	const visit = useVisit(navigation, apnt_id, "Upcoming");
	const [changing, setChanging] = useState<"move" | "calendar">();
	const [cancelling, setCancelling] = useState<CancellationChoices>();
	const [asking, setAsking] = useState(false);
	const files = useVisitFiles(visit, navigation);
	const [tasksOf, setTasksOf] = useState<{ patient?: AppointmentPatient }>();

	const connection = socket.socket;
	useEffect(() => {
		const update = () => changed("visits");
		const moved = (event?: { apnt_id?: string }) => {
			if (event?.apnt_id === apnt_id) update();
		};
		connection?.on("TRACKING_EVENT", moved);
		// What happened while the phone was cut off is not told again.
		connection?.io.on("reconnect", update);
		return () => {
			connection?.off("TRACKING_EVENT", moved);
			connection?.io.off("reconnect", update);
		};
	}, [connection, apnt_id]);

	function leave() {
		visit.close();
		leaveToTabs(navigation, tab);
	}

	/** What can be chosen depends on the time that is left. */
	async function askToCancel() {
		if (asking) return;
		setAsking(true);
		const { error, message, response } = await appointments.getReasonDetails({
			apnt_id,
		});
		setAsking(false);
		if (error || !response)
			TOAST_REF.ShowToastFunction(message || getString("smethngwrng"), 2000);
		else setCancelling(response);
	}
	const showCancelled = () =>
		replaceRoute(route.key, "CancelledScreen", { apnt_id, tab });
	async function onNotCancelled() {
		await visit.update();
		const cancelled = visit.record?.status === CANCELLED;
		if (cancelled) showCancelled();
		return cancelled;
	}

	return (
		<>
			<VisitFrame
				visit={visit}
				navigation={navigation}
				name="UpcomingScreen"
				onLeave={leave}
			>
				{(record) => {
					const provider = record.trackingProvider && {
						...record.trackingProvider,
						uid: record.uid,
						utid: record.utid,
						nme: record.e_info?.nme,
						roomId: record.apnt_id,
					};
					return (
						<>
							<ScrollView
								showsVerticalScrollIndicator={false}
								contentContainerStyle={styles.content}
								refreshControl={
									<RefreshControl
										refreshing={visit.refreshing}
										onRefresh={visit.refresh}
										colors={[theme.colors.primary]}
										tintColor={theme.colors.primary}
									/>
								}
							>
								<View style={[cards.card, styles.visit]}>
									<AppointmentStatusCard apnt_detail={record} />
									<PatientDetails
										record={record}
										onTasksPress={(patient) => setTasksOf({ patient })}
									>
										<AddMore record={record} navigation={navigation} />
									</PatientDetails>
								</View>
								<PatientNoteCard
									{...files.note}
									upcoming
									appointmentInfo={record}
								/>
								{(record.trackingData?.length ?? 0) > 1 && (
									<TrackingView record={record} provider={provider} />
								)}
								{record.noTrackingData && (
									<NoTrackingView noTrackingData={record.noTrackingData} />
								)}
								<SocialView
									appointmentdetails={record}
									onReschedulePress={() => setChanging("calendar")}
									onCancelPress={askToCancel}
								/>
							</ScrollView>
							<VisitFoot
								record={record}
								provider={provider}
								canMove={!isfollowup}
								onTurn={visit.update}
								onMovePress={() => setChanging("move")}
								onChatPress={() =>
									navigation.navigate("Chat", {
										doctorDetails: { uid: record.uid, nme: record.e_info?.nme },
										roomId: record.apnt_id,
										appointmentItem: record,
									})
								}
							/>
							<MoveInCalendar
								record={record}
								isOpen={changing === "calendar"}
								onClose={() => setChanging(undefined)}
								onMoved={leave}
							/>
							{changing === "move" && (
								<RescheduleOrCancelModal
									enableModal
									firstStep="move"
									navigation={navigation}
									appointmentItem={record}
									disableModal={() => setChanging(undefined)}
									onCancelled={showCancelled}
								/>
							)}
							{tasksOf && (
								<TasksSheet
									record={record}
									patient={tasksOf.patient}
									onClose={() => setTasksOf(undefined)}
								/>
							)}
						</>
					);
				}}
			</VisitFrame>
			{files.sheets}
			{cancelling && (
				<CancellationFlow
					isVisible
					policyData={cancelling}
					appointmentId={apnt_id}
					cancel_with={visit.record?.cancel_with}
					onClose={() => setCancelling(undefined)}
					refreshpage={showCancelled}
					onFailed={onNotCancelled}
				/>
			)}
			{(asking || files.busy) && <Loader size="large" style={styles.busy} />}
		</>
	);
});

export const UpcomingScreen = byAppointment(UpcomingVisit);

const styles = StyleSheet.create({
	busy: { backgroundColor: "#FFFFFF99" },
	content: { gap: 12, padding: 16, paddingBottom: 32 },
	visit: { paddingTop: 4, paddingBottom: 4 },
});
