import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CButton } from "../../components/CButton";
import { CInput } from "../../components/CInput";
import { CText } from "../../components/CText";
import { Offered, useOffer } from "../../components/Offered";
import { Sheet } from "../../components/Sheet";
import { SheetTitle } from "../../components/SheetTitle";
import {
	type Answers,
	allAnswered,
	answersTo,
	YesNoQuestions,
} from "../../components/YesNoQuestions";
import type { RelativeRecord } from "../../services/account";
import type { QuestionList } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { plainDigits } from "../../utility/digits";
import { questionnaireValidation } from "../../utility/formChecks";
import { messages } from "../../utility/formChecks/check";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { useFaults } from "../../utility/useFaults";
import { cards } from "./styles";

interface Typed {
	height: string;
	weight: string;
	answers: Answers;
}

interface QuestionnaireProps {
	selectedPatient: RelativeRecord;
	/** By patient, what was answered so far; it outlives the sheet. */
	typed: Map<string, Typed>;
	getQuestionnaireList: () => Promise<{
		error: boolean;
		message?: string;
		response?: QuestionList;
	}>;
	/** With what is known of the patient now. */
	onContinue: (patient: RelativeRecord) => void;
	/** `patient` has answers only when they were `saved`. */
	closeModel: (saved: boolean, patient: RelativeRecord) => void;
}

/** What a provider must know of a patient's health before the visit. Only its own buttons close it. */
export function QuestionnaireScreen(props: QuestionnaireProps) {
	const offer = useOffer(props.getQuestionnaireList);
	/** Saved, and not changed since. */
	const [saved, setSaved] = useState<RelativeRecord>();
	return (
		<Sheet visible closesBy={[]} duration={400} style={styles.sheet}>
			<SheetTitle
				wayLabel="close"
				onClose={() => props.closeModel(Boolean(saved), saved ?? {})}
				style={styles.head}
			/>
			{offer.loading || !offer.answer ? (
				<View style={styles.waiting}>
					<Offered offer={offer}>{() => null}</Offered>
				</View>
			) : (
				<Questions
					list={offer.answer}
					patient={props.selectedPatient}
					typed={props.typed}
					saved={saved}
					onSaved={setSaved}
					onContinue={props.onContinue}
				/>
			)}
		</Sheet>
	);
}

function Questions({
	list: { title, descp, quest = [] },
	patient,
	typed,
	saved,
	onSaved,
	onContinue,
}: Pick<QuestionnaireProps, "typed"> & {
	list: QuestionList;
	patient: RelativeRecord;
	saved?: RelativeRecord;
	onSaved: (patient?: RelativeRecord) => void;
	onContinue: (patient: RelativeRecord) => void;
}) {
	const { bookings } = useStores();
	const { rel_id: id = "" } = patient;
	const [before] = useState(() => typed.get(id));
	const [height, setHeight] = useState(
		before?.height ?? String(patient.hgt ?? ""),
	);
	const [weight, setWeight] = useState(
		before?.weight ?? String(patient.wgt ?? ""),
	);
	const [answers, setAnswers] = useState<Answers>(
		() => before?.answers ?? answersTo(quest, patient.questionnaires),
	);
	useEffect(() => {
		typed.set(id, { height, weight, answers });
	}, [typed, id, height, weight, answers]);
	const [saving, setSaving] = useState(false);
	const { faults, check } = useFaults(() =>
		messages(questionnaireValidation({ height, weight })),
	);

	async function save() {
		if (saving || check()) return;
		setSaving(true);
		const { error, message } = await bookings.saveQuestionnaire({
			height,
			weight,
			rel_id: patient.rel_id,
			questionnaires: answers,
		});
		setSaving(false);
		if (error) TOAST_REF.ShowToastFunction(message, 2000);
		else
			onSaved({
				...patient,
				hgt: height,
				wgt: weight,
				questionnaires: answers,
			});
	}

	const length = getString("feet") || getString("inches");
	const measures = [
		["height", height, setHeight, "yr_height", "Your Height", length],
		["weight", weight, setWeight, "yr_weight", "Your Weight", getString("kg")],
	] as const;

	return (
		<>
			<ScrollView
				keyboardShouldPersistTaps="handled"
				contentContainerStyle={styles.content}
			>
				<View>
					<CText accessibilityRole="header" style={styles.title}>
						{title}
					</CText>
					{descp ? <CText style={cards.text}>{descp}</CText> : null}
				</View>
				{saved ? (
					<>
						<View style={styles.pair}>
							{measures.map(([key, value, , , , unit]) => (
								<View key={key} style={styles.half}>
									<CText style={cards.text}>{getString(key)}</CText>
									<CText style={styles.value}>{[value, unit].join(" ")}</CText>
								</View>
							))}
						</View>
						{quest.map(({ id, name }) => (
							<View key={id} style={styles.answered}>
								<View style={styles.half}>
									<CText style={cards.text}>{name}</CText>
								</View>
								<CText style={styles.value}>
									{getString(answers[id] ? "yes" : "no")}
								</CText>
							</View>
						))}
					</>
				) : (
					<>
						<View style={styles.pair}>
							{measures.map(([key, value, change, label, fallback, unit]) => (
								<View key={key} style={styles.half}>
									<CInput
										label={`${getString(label) || fallback} (${unit})`}
										value={value}
										maxLength={6}
										keyboardType="decimal-pad"
										onChangeText={(text) => change(plainDigits(text))}
										errorMessage={faults[key]}
									/>
								</View>
							))}
						</View>
						<YesNoQuestions
							questions={quest}
							answers={answers}
							onAnswer={setAnswers}
						/>
					</>
				)}
			</ScrollView>
			<View style={[styles.pair, styles.foot]}>
				{saved ? (
					<>
						<CButton
							secondary
							title={getString("edit")}
							onPress={() => onSaved(undefined)}
							style={styles.half}
						/>
						<CButton
							title={getString("continue")}
							onPress={() => onContinue(saved)}
							style={styles.half}
						/>
					</>
				) : (
					<CButton
						title={getString("save")}
						disabled={!allAnswered(quest, answers)}
						loading={saving}
						onPress={save}
						style={styles.half}
					/>
				)}
			</View>
		</>
	);
}

const styles = StyleSheet.create({
	sheet: { maxHeight: "92%" },
	head: { paddingTop: 10 },
	waiting: { height: 300 },
	content: { gap: 22, paddingHorizontal: 20, paddingBottom: 20 },
	title: {
		fontSize: 18,
		lineHeight: 29,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
	},
	pair: { flexDirection: "row", gap: 12 },
	half: { flex: 1 },
	answered: {
		flexDirection: "row",
		gap: 16,
		paddingTop: 14,
		borderTopWidth: 1,
		borderColor: theme.colors.cardBorder,
	},
	value: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 25,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	foot: {
		paddingHorizontal: 20,
		paddingTop: 12,
		paddingBottom: 20,
		borderTopWidth: 1,
		borderColor: theme.colors.cardBorder,
	},
});
