import { SuccessFeedBackGivenView } from "../../../components/rating/SuccessFeedBackGivenView";
import { Sheet } from "../../../components/Sheet";

/** Thanks for the rating of an order, in the name that the server gives. */
export const FeedbackThanksModal = ({
	isVisible,
	closeModal,
	patientName,
}: {
	isVisible: boolean;
	closeModal: () => void;
	patientName?: string;
}) => (
	<Sheet visible={isVisible} place="center" onClose={closeModal}>
		<SuccessFeedBackGivenView
			quiet
			name={patientName}
			thanks="feedback"
			navigateToMyAppointments={closeModal}
		/>
	</Sheet>
);
