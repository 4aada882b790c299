import { ScrollView, StyleSheet, View } from "react-native";
import { theme } from "../../theme/theme";
import { CModal } from "../CModal";
import { IKON } from "../icons";
import { Loader } from "../Loader";
import { CommentSection } from "./CommentSection";
import { RatingDoctor, type RatingDoctorProps } from "./RatingDoctor";
import { RatingFooterButtonView } from "./RatingFooterButtonView";
import { SuccessFeedBackGivenView } from "./SuccessFeedBackGivenView";

interface RatingContentProps extends RatingDoctorProps {
	/** The rating has been sent. */
	feedbackGiven: boolean;
	/** It is on its way. */
	loading?: boolean;
	/** Of whoever is thanked. */
	name?: string;
	/** The comment can be given; without it nothing can be sent. */
	commentSectionEnable: boolean;
	/** What the comment begins with. */
	comment?: string;
	onChangeText: (text: string) => void;
	errorMsg?: string;
	submitRating: () => void;
	navigateToMyAppointments: () => void;
}

/** The sheet in which a service is rated. Its owner keeps every value, and sends them. */
export const RatingModalView = ({
	selectService,
	closeModal,
	...content
}: RatingContentProps & {
	selectService: boolean;
	closeModal: () => void;
}) => (
	<CModal
		isVisible={selectService}
		onClose={closeModal}
		onBackdropPress={closeModal}
		onBackButtonPress={closeModal}
		style={styles.frame}
	>
		<RatingModalContent {...content} />
	</CModal>
);

const RatingModalContent = ({
	feedbackGiven,
	loading,
	name,
	navigateToMyAppointments,
	...form
}: RatingContentProps) => (
	<View style={styles.panel}>
		{feedbackGiven ? (
			<SuccessFeedBackGivenView
				name={name}
				navigateToMyAppointments={navigateToMyAppointments}
			/>
		) : (
			<RatingDoctorMainView {...form} />
		)}
		{loading && <Loader size="large" style={styles.busy} />}
	</View>
);

const RatingDoctorMainView = ({
	commentSectionEnable,
	comment,
	onChangeText,
	errorMsg,
	submitRating,
	...rated
}: Omit<
	RatingContentProps,
	"feedbackGiven" | "loading" | "name" | "navigateToMyAppointments"
>) => (
	<ScrollView
		showsVerticalScrollIndicator={false}
		keyboardShouldPersistTaps="handled"
		contentContainerStyle={styles.form}
	>
		<View style={styles.handle}>
			<IKON name="ShipToLocationSwipeIcon" width={60} height={12} />
		</View>
		<RatingDoctor {...rated} />
		{commentSectionEnable && (
			<CommentSection
				written={comment}
				onChangeText={onChangeText}
				errorMsg={errorMsg}
			/>
		)}
		<RatingFooterButtonView
			selectedRating={rated.selectedRating}
			commentSectionEnable={commentSectionEnable}
			submitRating={submitRating}
		/>
	</ScrollView>
);

const styles = StyleSheet.create({
	// The dialog's lower corners lie below the edge of the screen.
	frame: { justifyContent: "flex-end", margin: 0, marginBottom: -20 },
	panel: {
		flexShrink: 1,
		borderTopLeftRadius: 24,
		borderTopRightRadius: 24,
		backgroundColor: theme.colors.white,
	},
	form: { paddingHorizontal: 20, paddingBottom: 75 },
	handle: { alignItems: "center", paddingVertical: 14 },
	busy: { backgroundColor: "rgba(255, 255, 255, 0.7)" },
});
