/*
 * Edits a patient's medical history: a yes or no to each question, chips for what has been added,
 * and a sheet for adding more. One record in MedicalTab's state holds it all. The question boxes
 * and the sheet receive that record and hand back a whole new one, built by the medicalHistory
 * helpers. Nothing is sent until Save passes the record to useSection.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Busy } from "../../../components/Busy";
import { CButton } from "../../../components/CButton";
import { CText } from "../../../components/CText";
import { fieldStyles } from "../../../components/fieldStyles";
import { RadioRow } from "../../../components/RadioRow";
import { AnswerChips } from "../../../components/records/AnswerChips";
import { TickSheet } from "../../../components/TickSheet";
import { textStart } from "../../../platform/direction";
import type { MasterData } from "../../../services/account";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import {
	added,
	answered,
	type Group,
	groups,
	idsIn,
	type MedicalHistoryRecord,
	textsIn,
	toggled,
	without,
} from "../../../utility/medicalHistory";
import { sameId } from "../../../utility/sameId";
import { useSection } from "./useSection";

type Question = NonNullable<MasterData["medical"]>[number];

/** What a doctor should know of someone's past. */
export const MedicalTab = observer(function Medical({
	medicalDetails,
	relationId,
}: {
	medicalDetails: MedicalHistoryRecord;
	relationId?: string;
}) {
	const { masterData } = useStores().authentication;
	// Questions and groups are paired by index, so the list is fixed on the first draw and cut
	// where the groups end. A question beyond them would have no group to store its answer.
	const [questions] = useState(() =>
		(masterData.medical ?? []).slice(0, groups.length),
	);
	// The prop gives only the starting value; a later change of it does not replace what has been
	// edited.
	const [record, setRecord] = useState(medicalDetails);
	// The index of the question whose sheet is open. The first question has index 0, so test
	// against undefined, not for truth.
	const [open, setOpen] = useState<number>();
	const { save, saving } = useSection("medical", relationId);

	return (
		<View style={styles.fill}>
			<ScrollView
				keyboardShouldPersistTaps="handled"
				contentContainerStyle={styles.page}
			>
				{questions.map((question, index) => (
					<QuestionBox
						key={question.subtext}
						question={question}
						group={groups[index]}
						record={record}
						onChange={setRecord}
						onAdd={() => setOpen(index)}
					/>
				))}
				<CButton title={getString("save")} onPress={() => save(record)} />
			</ScrollView>
			{open !== undefined && (
				<AddSheet
					question={questions[open]}
					group={groups[open]}
					record={record}
					onChange={setRecord}
					onClose={() => setOpen(undefined)}
				/>
			)}
			{saving && <Busy />}
		</View>
	);
});

/**
 * What a question's box and its sheet share. onChange takes the complete next record, worked out
 * from the one last drawn, so two calls before a redraw would keep only the second.
 */
interface GroupProps {
	question: Question;
	group: Group;
	record: MedicalHistoryRecord;
	onChange: (record: MedicalHistoryRecord) => void;
}

function QuestionBox({
	question,
	group,
	record,
	onChange,
	onAdd,
}: GroupProps & { onAdd: () => void }) {
	// A question not yet answered counts as no: "No" is shown as chosen and no onAdd is passed to
	// the chips.
	const yes = Boolean(record[group.answer]);
	const answers = [
		[true, getString("yes")],
		[false, getString("no")],
	] as const;
	return (
		<View>
			<CText accessibilityRole="header" style={styles.heading}>
				{question.subtext}
			</CText>
			<View style={[fieldStyles.box, styles.question]}>
				<CText style={styles.text}>{question.title}</CText>
				<View style={styles.answers}>
					{answers.map(([value, label]) => (
						<RadioRow
							key={label}
							label={label}
							chosen={yes === value}
							onPress={() => onChange(answered(record, group, value))}
						/>
					))}
				</View>
			</View>
			<AnswerChips
				list={question.list}
				group={group}
				record={record}
				onChange={onChange}
				onAdd={yes ? onAdd : undefined}
			/>
		</View>
	);
}

/** Suggestions to tick, and room for anything else. Every change counts at once. */
function AddSheet({
	question,
	group,
	record,
	onChange,
	onClose,
}: GroupProps & { onClose: () => void }) {
	// Mounted only while a question is open, so visible is constant, and closing removes the sheet
	// together with its state.
	return (
		<TickSheet
			visible
			title={group.title()}
			placeholder=""
			caption={getString("suggestion")}
			onAdd={(text) => onChange(added(record, group, text))}
			onClose={onClose}
			rows={[
				...textsIn(record, group).map((name, index) => ({
					key: `typed ${index}`,
					name,
					ticked: true,
					// The index is the place within textsIn, so the rows must keep that order. The
					// "typed" and "suggested" prefixes keep the two kinds of key apart.
					onPress: () => onChange(without(record, group, index)),
				})),
				...question.list.map(({ id, name }) => ({
					key: `suggested ${id}`,
					name,
					ticked: idsIn(record, group).some((other) => sameId(other, id)),
					// Suggestions are stored by id, typed texts by their wording, which is why a
					// tick here is looked up in idsIn.
					onPress: () => onChange(toggled(record, group, id)),
				})),
			]}
		/>
	);
}

const styles = StyleSheet.create({
	fill: { flex: 1 },
	page: { gap: 20, padding: 20, paddingBottom: 32 },
	heading: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	question: { marginTop: 6, paddingVertical: 12, gap: 6 },
	text: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	answers: { flexDirection: "row", gap: 28 },
});
