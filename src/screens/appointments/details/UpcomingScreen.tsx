import { useFocusEffect } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useRef, useState } from "react";
import {
	RefreshControl,
	ScrollView,
	StatusBar,
	StyleSheet,
	View,
} from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { APIErrorComponent } from "../../../components/APIErrorComponent";
import { viewFile } from "../../../components/files/viewFile";
import { Loader } from "../../../components/Loader";
import type { RouteParams } from "../../../navigation/params";
import { leaveToTabs } from "../../../navigation/service";
import { useBackPress } from "../../../navigation/useBackPress";
import type { AppointmentPatient } from "../../../services/appointments";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { RescheduleOrCancelModal } from "../RescheduleOrCancelModal";
import { AddMore } from "./AddMore";
import { AppointmentHeader } from "./AppointmentHeader";
import { AppointmentStatusCard } from "./AppointmentStatusCard";
import {
	NurseLabtechAppointmentModal,
	ViewPackageOrTestDetails,
} from "./BookedItems";
import { MoveInCalendar } from "./MoveInCalendar";
import { NoTrackingView } from "./NoTrackingView";
import { PatientDetails } from "./PatientDetails";
import { SocialView } from "./SocialView";
import { cards } from "./styles";
import { TrackingView } from "./TrackingView";
import { VisitFoot } from "./VisitFoot";
import { createVisit } from "./visit";

interface UpcomingProps {
	navigation: StackNavigationProp<RouteParams>;
	route: { params: RouteParams["UpcomingScreen"] };
}

/** A notification may name another appointment while one is open. */
export function UpcomingScreen({ navigation, route }: UpcomingProps) {
	// Someone who has just signed in comes back without saying which one it was.
	const kept = useRef(route.params);
	if (route.params?.apnt_id) kept.current = route.params;
	const { current: params } = kept;
	return (
		<VisitPage
			key={String(params.apnt_id)}
			navigation={navigation}
			route={{ params }}
		/>
	);
}

/** One appointment that lies ahead or is under way, followed until it is over. */
const VisitPage = observer(function VisitPage({
	navigation,
	route: { params },
}: UpcomingProps) {
	const { apnt_id, isfollowup, tab } = params;
	const stores = useStores();
	const { authentication, bookings, common, socket } = stores;
	const [visit] = useState(() => createVisit(stores, apnt_id));
	const begun = useRef(false);
	const [changing, setChanging] = useState<"move" | "cancel" | "calendar">();
	const [tasksOf, setTasksOf] = useState<{ patient?: AppointmentPatient }>();
	const { record, loading, problem } = visit;

	useFocusEffect(
		useCallback(() => {
			if (begun.current && !bookings.refreshPage) return;
			begun.current = true;
			bookings.refreshPage = false;
			visit.renew();
		}, [bookings, visit]),
	);
	useEffect(() => visit.close, [visit]);

	const { sessionExpired } = authentication;
	useEffect(() => {
		if (!sessionExpired) return;
		begun.current = false;
		visit.forget();
	}, [sessionExpired, visit]);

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
	// It may stand alone, where a phone would close the app.
	useBackPress(leave);

	/** The card of the lock screen leads here whether or not anyone is signed in. */
	function signIn() {
		begun.current = false;
		common.navigationScreen = "UpcomingScreen";
		navigation.navigate("AuthFlow");
	}

	const provider = record?.trackingProvider && {
		...record.trackingProvider,
		uid: record.uid,
		utid: record.utid,
		nme: record.e_info?.nme,
		roomId: record.apnt_id,
	};

	return (
		<SafeAreaView edges={["bottom", "left", "right"]} style={styles.page}>
			<StatusBar
				translucent
				backgroundColor="transparent"
				barStyle="dark-content"
			/>
			<AppointmentHeader
				title={getString("appointment_details")}
				invoice={record?.invoice_url}
				onInvoicePress={(url) => viewFile({ url })}
				onBackPress={leave}
			/>
			{loading ? (
				<View style={cards.fill}>
					<Loader size="large" />
				</View>
			) : problem || !record ? (
				<APIErrorComponent
					message={problem}
					{...(authentication.loggedIn
						? { fetchDataAgain: visit.renew }
						: { action: getString("login"), fetchDataAgain: signIn })}
				/>
			) : (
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
					{tasksOf &&
						(tasksOf.patient ? (
							<ViewPackageOrTestDetails
								modalItem={tasksOf.patient}
								closeModal={() => setTasksOf(undefined)}
							/>
						) : (
							<NurseLabtechAppointmentModal
								utid={record.utid}
								prd_id={record.prd_id}
								ismulti={record.ismulti}
								patientdetail={record.patientDetails?.[0]}
								closeModal={() => setTasksOf(undefined)}
							/>
						))}
				</>
			)}
		</SafeAreaView>
	);
});

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: "#F7FAFD" },
	content: { gap: 12, padding: 16, paddingBottom: 32 },
	visit: { paddingTop: 4, paddingBottom: 4 },
});
