import { Pressable, StyleSheet, View } from "react-native";
import { textStart } from "../platform/direction";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CText } from "./CText";

export interface AskedQuestion {
	id: string;
	name: string;
	desc?: string;
}

/** By question; one without an entry has not been answered. */
export type Answers = Record<string, boolean>;

export const allAnswered = (questions: AskedQuestion[], answers: Answers) =>
	questions.length > 0 && questions.every(({ id }) => id in answers);

/** Of the questions that are asked now, and of no others. */
export const answersTo = (
	questions: AskedQuestion[],
	known: Record<string, unknown> = {},
): Answers =>
	Object.fromEntries(
		questions
			.filter(({ id }) => id in known)
			.map(({ id }) => [id, known[id] === true]),
	);

const options = [
	["yes", true],
	["no", false],
] as const;

/** Questions that a yes or a no answers, one under the other. */
export const YesNoQuestions = ({
	questions,
	answers,
	onAnswer,
}: {
	questions: AskedQuestion[];
	answers: Answers;
	onAnswer: (answers: Answers) => void;
}) =>
	questions.map(({ id, name, desc }) => (
		<View
			key={id}
			accessibilityRole="radiogroup"
			accessibilityLabel={name}
			style={styles.question}
		>
			<CText style={styles.name}>{name}</CText>
			{desc ? <CText style={styles.text}>{desc}</CText> : null}
			<View style={styles.options}>
				{options.map(([text, value]) => {
					const chosen = answers[id] === value;
					return (
						<Pressable
							key={text}
							accessibilityRole="radio"
							accessibilityState={{ checked: chosen }}
							aria-checked={chosen}
							onPress={() => onAnswer({ ...answers, [id]: value })}
							style={[styles.option, chosen && styles.chosen]}
						>
							<CText style={[styles.label, chosen && styles.chosenLabel]}>
								{getString(text)}
							</CText>
						</Pressable>
					);
				})}
			</View>
		</View>
	));

const styles = StyleSheet.create({
	question: { gap: 8 },
	name: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 25,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 13,
		lineHeight: 21,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	options: { flexDirection: "row", gap: 12 },
	option: {
		flex: 1,
		minHeight: 46,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 10,
		borderWidth: 1,
		borderColor: "#F2F5F8",
		backgroundColor: "#F2F5F8",
	},
	chosen: { borderColor: theme.colors.primary, backgroundColor: "#EEF0FD" },
	label: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		color: theme.colors.newgray,
	},
	chosenLabel: {
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
});
