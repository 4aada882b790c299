import { SuccessFeedBackGivenView } from "../../../components/rating/SuccessFeedBackGivenView";
import { Sheet } from "../../../components/Sheet";

/** Thanks whoever has rated an order. */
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
