import { getString } from "../../utility/language";
import { CommonButton } from "../CommonButton";

/** Sends a rating, once there is one. */
export const RatingFooterButtonView = ({
	commentSectionEnable,
	selectedRating,
	submitRating,
}: {
	commentSectionEnable: boolean;
	/** Where stars are not asked for, only the comment counts. */
	selectedRating?: number;
	submitRating: () => void;
}) => (
	<CommonButton
		title={getString("submit")}
		disabled={!commentSectionEnable || selectedRating === 0}
		onPress={submitRating}
		containerStyle={{ marginTop: 20 }}
	/>
);
