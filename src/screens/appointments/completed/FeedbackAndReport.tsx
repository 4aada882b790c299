import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";

interface FeedbackAndReportProps {
	/** What the app offers at all. */
	mshowFeedback?: boolean;
	showProblem?: boolean;
	/** What this visit still takes. */
	showFeedback?: boolean;
	showReport?: boolean;
	/** With true for feedback, with false for a problem. */
	onClick: (isFeedback: boolean) => void;
}

/** Ways to tell the operator what was good, and what was not. */
export const FeedbackAndReport = ({
	mshowFeedback,
	showProblem,
	showFeedback,
	showReport,
	onClick,
}: FeedbackAndReportProps) => (
	<>
		{mshowFeedback && (
			<Row
				icon="feedBackIKON"
				title={getString("provide_feedback")}
				text={getString("feedback_description")}
				active={showFeedback}
				onPress={() => onClick(true)}
			/>
		)}
		{showProblem && (
			<Row
				icon="reportProblemIKON"
				title={getString("rprt_problem")}
				text={getString("problem_description")}
				active={showReport}
				onPress={() => onClick(false)}
			/>
		)}
	</>
);

const Row = ({
	icon,
	title,
	text,
	active = false,
	onPress,
}: {
	icon: string;
	title: string;
	text: string;
	active?: boolean;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="button"
		accessibilityState={{ disabled: !active }}
		disabled={!active}
		onPress={onPress}
		style={({ pressed }) => [
			cards.card,
			cards.row,
			(pressed || !active) && styles.faint,
		]}
	>
		<IKON name={icon} width={35} height={35} />
		<View style={cards.fill}>
			<CText style={cards.value}>{title}</CText>
			<CText style={cards.label}>{text}</CText>
		</View>
	</Pressable>
);

const styles = StyleSheet.create({ faint: { opacity: 0.6 } });
