/** The pieces of an appointment in one place, for whatever is built outside the app. The app itself imports each from its own file, and so loads no more than it draws. */

export { LocationModal } from "../../components/LocationModal";
export { CommentSection } from "../../components/rating/CommentSection";
export { RatingDoctor } from "../../components/rating/RatingDoctor";
export { RatingFooterButtonView } from "../../components/rating/RatingFooterButtonView";
export { RatingModalView } from "../../components/rating/RatingModalView";
export { RatingView } from "../../components/rating/RatingView";
export { SuccessFeedBackGivenView } from "../../components/rating/SuccessFeedBackGivenView";
export { BookAgain } from "./BookAgain";
export {
	AppoinmentStatusView,
	CancelReSheduleButtons,
	CancelResheduleAlert,
	RefundAlert,
	ResheduleAlert,
} from "./confirmations";
export {
	AppointmentCard,
	ContactNurseLabtech,
} from "./details/AppointmentCard";
export { NurseLabtechAppointmentModal } from "./details/BookedItems";
export { CompletedView } from "./details/DetailsView";
export { MultiLabtechPatientDetailList } from "./details/MultiLabtechPatientDetailList";
export { PatientDetailsView } from "./details/PatientDetailsView";
export {
	AddMoreTestAndPackageButton,
	AppointmentItemHeader,
	AppointmentTask,
	AppointmentText,
	TextNoteView,
} from "./details/pieces";
export { SocialView } from "./details/SocialView";
export { FollowUpView } from "./outcomes/FollowUpView";
export { MedicationTask } from "./outcomes/MedicationTask";
export { Recommendations, TreatmentView } from "./outcomes/Recommendations";
export { TreatmentReferalFlow } from "./outcomes/TreatmentReferalFlow";
export { UpcomingView } from "./UpcomingView";
