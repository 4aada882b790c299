import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { RefreshControl, ScrollView, StyleSheet, View } from "react-native";
import type { RouteParams } from "../../../navigation/params";
import { leaveToTabs } from "../../../navigation/service";
import type { AppointmentPatient } from "../../../services/appointments";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { RescheduleOrCancelModal } from "../RescheduleOrCancelModal";
import { AddMore } from "./AddMore";
import { AppointmentStatusCard } from "./AppointmentStatusCard";
import { MoveInCalendar } from "./MoveInCalendar";
import { NoTrackingView } from "./NoTrackingView";
import { PatientDetails } from "./PatientDetails";
import { SocialView } from "./SocialView";
import { cards } from "./styles";
import { TasksSheet } from "./TasksSheet";
import { TrackingView } from "./TrackingView";
import { VisitFoot } from "./VisitFoot";
import {
	byAppointment,
	useVisit,
	VisitFrame,
	type VisitPageProps,
} from "./VisitFrame";

/** One appointment that lies ahead or is under way, followed until it is over. */
const UpcomingVisit = observer(function UpcomingVisit({
	navigation,
	params: { apnt_id, isfollowup, tab },
}: VisitPageProps<RouteParams["UpcomingScreen"]>) {
	const { common, socket } = useStores();
	const visit = useVisit(navigation, apnt_id, "Upcoming");
	const [changing, setChanging] = useState<"move" | "cancel" | "calendar">();
	const [tasksOf, setTasksOf] = useState<{ patient?: AppointmentPatient }>();

	const connection = socket.socket;
	useEffect(() => {
		const update = () => {
			// The list below tells of it as well.
			common.refreshList = true;
			visit.update();
		};
		const moved = (event?: { apnt_id?: unknown }) => {
			if (String(event?.apnt_id) === String(apnt_id)) update();
		};
		connection?.on("TRACKING_EVENT", moved);
		// What happened while the phone was cut off is not told again.
		connection?.io.on("reconnect", update);
		return () => {
			connection?.off("TRACKING_EVENT", moved);
			connection?.io.off("reconnect", update);
		};
	}, [connection, common, visit, apnt_id]);

	function leave() {
		visit.close();
		leaveToTabs(navigation, tab);
	}

	return (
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
							{(record.trackingData?.length ?? 0) > 1 && (
								<TrackingView
									record={record}
									provider={provider}
									onChatPress={() =>
										navigation.navigate("FirebaseChat", {
											doctorDetails: {
												uid: record.uid,
												nme: record.e_info?.nme,
												roomId: record.apnt_id,
											},
										})
									}
								/>
							)}
							{record.noTrackingData && (
								<NoTrackingView noTrackingData={record.noTrackingData} />
							)}
							<SocialView
								appointmentdetails={record}
								onReschedulePress={() => setChanging("calendar")}
								onCancelPress={() => setChanging("cancel")}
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
							onMoved={() => {
								common.refreshList = true;
								leave();
							}}
						/>
						{(changing === "move" || changing === "cancel") && (
							<RescheduleOrCancelModal
								enableModal
								firstStep={changing}
								navigation={navigation}
								appointmentItem={record}
								disableModal={() => setChanging(undefined)}
								onCancelled={() =>
									navigation.isFocused() && leaveToTabs(navigation, tab)
								}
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
	);
});

export const UpcomingScreen = byAppointment(UpcomingVisit);

const styles = StyleSheet.create({
	content: { gap: 12, padding: 16, paddingBottom: 32 },
	visit: { paddingTop: 4, paddingBottom: 4 },
});
