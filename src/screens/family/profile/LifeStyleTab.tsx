/*
 * Asks how someone lives, one picker to a question, and saves the answers as the "lifeStyle"
 * section. Questions come from the master data and are tied to habits by position alone: the first
 * answers "smok", the second "alco". Choices stay in local state until Save hands them to
 * useSection.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Busy } from "../../../components/Busy";
import { CButton } from "../../../components/CButton";
import { CPicker } from "../../../components/CPicker";
import { useStores } from "../../../stores/context";
import { getString } from "../../../utility/language";
import { sameId } from "../../../utility/sameId";
import { useSection } from "./useSection";

/** In the order of the server's questions. */
const habits = ["smok", "alco", "acti", "food", "occu"] as const;

/** For each habit the id of the chosen option; empty when unanswered. Other fields travel along. */
export type LifestyleRecord = Record<string, string | undefined>;

export const emptyLifestyle = (): LifestyleRecord =>
	Object.fromEntries(habits.map((habit) => [habit, ""]));

/** How someone lives. */
export const LifeStyleTab = observer(function LifeStyle({
	lifeStyleDetails,
	relationId,
}: {
	lifeStyleDetails: LifestyleRecord;
	relationId?: string;
}) {
	const { masterData } = useStores().authentication;
	// Taken once, on the first draw, so the questions keep their places while the page is open. A
	// sixth question would have no habit to be stored under, hence the cut.
	const [questions] = useState(() =>
		(masterData.lifeStyle ?? []).slice(0, habits.length),
	);
	const [answers, setAnswers] = useState(lifeStyleDetails);
	const { save, saving } = useSection("lifeStyle", relationId);

	// The chosen habit is spread last, so it wins over the copied answer: choose(1, "4") sets
	// "alco" to "4" and keeps "smok". Without an id the habit becomes undefined.
	function choose(at: number, id?: string) {
		setAnswers((before) => ({
			...Object.fromEntries(habits.map((habit) => [habit, before[habit]])),
			[habits[at]]: id,
		}));
	}

	return (
		<View style={styles.fill}>
			<ScrollView
				keyboardShouldPersistTaps="handled"
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.page}
			>
				{questions.map(({ title, list }, at) => (
					<CPicker
						key={title}
						label={title}
						list={list}
						selectedValue={list.findLast(({ id }) =>
							sameId(id, answers[habits[at]]),
						)}
						placeholder={getString("select")}
						showfulltext
						onDone={(option) => choose(at, option && String(option.id))}
					/>
				))}
				<CButton title={getString("save")} onPress={() => save(answers)} />
			</ScrollView>
			{saving && <Busy />}
		</View>
	);
});

const styles = StyleSheet.create({
	fill: { flex: 1 },
	page: { gap: 20, paddingVertical: 20 },
});
