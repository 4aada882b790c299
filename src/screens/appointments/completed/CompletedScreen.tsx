import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { FileChoice } from "../../../components/files/FileActionRow";
import { createFileActions } from "../../../components/files/fileActions";
import { Loader } from "../../../components/Loader";
import { RatingView } from "../../../components/rating/RatingView";
import { leaveToTabs } from "../../../navigation/service";
import { device } from "../../../platform/device";
import { askForReview } from "../../../platform/review";
import type {
	AppointmentPatient,
	AppointmentRecord,
} from "../../../services/appointments";
import { useStores } from "../../../stores/context";
import { useDraft } from "../../../stores/useDraft";
import { LOG_EVENT } from "../../../utility/analytics";
import { PRODUCT_ID } from "../../../utility/enums";
import { bookingActions } from "../cardBookings";
import { AppointmentStatusCard } from "../details/AppointmentStatusCard";
import { MoveInCalendar } from "../details/MoveInCalendar";
import { PatientDetails } from "../details/PatientDetails";
import { PatientNoteCard } from "../details/PatientNoteCard";
import { SocialView } from "../details/SocialView";
import { cards } from "../details/styles";
import { TasksSheet } from "../details/TasksSheet";
import { TrackingView } from "../details/TrackingView";
import {
	byAppointment,
	useVisit,
	VisitFrame,
	type VisitPageProps,
} from "../details/VisitFrame";
import { hasReport, MedicationTask } from "../outcomes/MedicationTask";
import { Recommendations } from "../outcomes/Recommendations";
import { useReferralRoad } from "../useReferralRoad";
import { BloodDonationCard } from "./BloodDonationCard";
import { FeedbackAndReport } from "./FeedbackAndReport";
import { RatingSheet } from "./RatingSheet";
import { Results } from "./Results";
import { createRating, type UnsentRating } from "./rating";
import { useReferrals } from "./useReferrals";
import { VisitBookings } from "./VisitBookings";

/** What a doctor has found, for the sheet of the recommendations. */
function reportOf({ ismulti, prd_id, utid, ...record }: AppointmentRecord) {
	const report = {
		medication: record.medication,
		attachments: record.patientDetails?.[0]?.attachments,
	};
	if (ismulti || prd_id === PRODUCT_ID.COVID_TEST || !hasReport(report))
		return null;
	return <MedicationTask {...report} utid={utid} />;
}

/** One appointment that is over: what came of it, how it was, and what can follow. */
const CompletedVisit = observer(function CompletedVisit({
	navigation,
	params: { apnt_id },
}: VisitPageProps) {
	const stores = useStores();
	const { authentication, bookings } = stores;
	const [actions] = useState(createFileActions);
	const { road, place } = useReferralRoad(navigation);
	const bookReferral = useReferrals(road);
	const asked = useRef(false);
	const [unsent] = useDraft<UnsentRating>(
		`CompletedScreen ${apnt_id}`,
		() => ({}),
	);
	const [rating] = useState(() => createRating(stores, unsent));
	const visit = useVisit(navigation, apnt_id, "Completed", (record) => {
		rating.look(record);
		const { hasAppStoreRating, hasPlayStoreRating } = record;
		if (device.os === "ios" ? hasAppStoreRating : hasPlayStoreRating)
			askForReview();
		// Once: whoever comes back from there wants to see the visit.
		if (record.assigndoctor_pop && !asked.current && navigation.isFocused()) {
			asked.current = true;
			navigation.navigate("AssignDoctorScreen", { apnt_id: record.apnt_id });
		}
	});
	const [calendar, setCalendar] = useState<"next" | "move">();
	const [tasksOf, setTasksOf] = useState<{ patient?: AppointmentPatient }>();
	const leave = () => leaveToTabs(navigation);

	function tell(record: AppointmentRecord, isFeedback: boolean) {
		bookings.serviceUsed = {};
		navigation.navigate("ReportFeedbackScreen", {
			apnt_id: record.apnt_id,
			type: isFeedback ? "isforFedback" : "isforReport",
		});
	}

	function openFollowUp(f_apnt_id = "") {
		const followUp = { apnt_id: f_apnt_id, isfollowup: true };
		LOG_EVENT("event_appointment_Followup", followUp);
		navigation.navigate("UpcomingScreen", followUp);
	}

	return (
		<>
			<VisitFrame
				visit={visit}
				navigation={navigation}
				name="CompletedScreen"
				onLeave={leave}
			>
				{(record) => {
					const [patient = {}] = record.patientDetails ?? [];
					const { masterData } = authentication;
					const { rating_review } = record;
					return (
						<>
							<ScrollView
								showsVerticalScrollIndicator={false}
								contentContainerStyle={styles.content}
							>
								<View style={[cards.card, styles.visit]}>
									<AppointmentStatusCard apnt_detail={record} />
									<PatientDetails
										record={record}
										onTasksPress={(chosen) => setTasksOf({ patient: chosen })}
									/>
								</View>
								{record.results_avlb && (
									<Results
										record={record}
										actions={actions}
										navigation={navigation}
									/>
								)}
								<PatientNoteCard
									appointmentInfo={record}
									reportAttachmentData={record.durg_history}
								/>
								{(record.trackingData?.length ?? 0) > 1 && (
									<TrackingView record={record} />
								)}
								<Recommendations
									{...patient}
									utid={record.utid}
									renderModalContent={() => reportOf(record)}
									navigatePrescription={() => {
										const { prescriptionDetails } = patient;
										if (prescriptionDetails)
											navigation.navigate("MedicinePrescriptionDetails", {
												pres_id: prescriptionDetails.prescription_id,
												fromAppnt: true,
											});
									}}
									moveToViewDetails={(referral) =>
										bookReferral(record, referral)
									}
									folowUpMethod={openFollowUp}
								/>
								{record.blood_case_report && (
									<BloodDonationCard
										bloodcasereport={record.blood_case_report}
										actions={actions}
									/>
								)}
								<SocialView
									appointmentdetails={record}
									onReschedulePress={() => setCalendar("move")}
								/>
								<FeedbackAndReport
									mshowFeedback={masterData.showFeedback}
									showProblem={masterData.showProblem}
									showFeedback={record.Showfeedback}
									showReport={record.Showreportaproblem}
									onClick={(isFeedback) => tell(record, isFeedback)}
								/>
								{rating_review?.status && (
									<RatingView
										isRated={Boolean(rating_review.rating || rating.given)}
										rating={rating_review.rating || rating.given}
										onRatingPress={rating.show}
									/>
								)}
							</ScrollView>
							<VisitBookings
								record={record}
								navigation={navigation}
								bookings={bookingActions(stores, road, { grouped: true })}
								onNextSession={() => setCalendar("next")}
							/>
							<MoveInCalendar
								record={record}
								isOpen={Boolean(calendar)}
								isNext={calendar === "next"}
								onClose={() => setCalendar(undefined)}
								onMoved={leave}
							/>
							{tasksOf && (
								<TasksSheet
									record={record}
									patient={tasksOf.patient}
									onClose={() => setTasksOf(undefined)}
								/>
							)}
							<FileChoice actions={actions} />
							{place}
							{actions.busy && <Loader size="large" />}
						</>
					);
				}}
			</VisitFrame>
			{visit.record && <RatingSheet record={visit.record} rating={rating} />}
		</>
	);
});

export const CompletedScreen = byAppointment(CompletedVisit);

const styles = StyleSheet.create({
	content: { gap: 12, padding: 16, paddingBottom: 32 },
	visit: { paddingTop: 4, paddingBottom: 4 },
});
