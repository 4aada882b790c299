import { observer } from "mobx-react-lite";
import { useState } from "react";
import {
	Keyboard,
	Pressable,
	ScrollView,
	StyleSheet,
	TextInput,
	View,
} from "react-native";
import { Busy } from "../../../components/Busy";
import { CButton } from "../../../components/CButton";
import { CheckRow } from "../../../components/CheckBox";
import { CText } from "../../../components/CText";
import { fieldStyles } from "../../../components/fieldStyles";
import { IKON } from "../../../components/icons";
import { sameId } from "../../../components/lists/ChoiceSheet";
import { RadioRow } from "../../../components/RadioRow";
import { Sheet } from "../../../components/Sheet";
import { textStart } from "../../../platform/direction";
import { useWindow } from "../../../platform/window";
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
	SHORTEST,
	textsIn,
	toggled,
	without,
} from "./medicalHistory";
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
	const [questions] = useState(() =>
		(masterData.medical ?? []).slice(0, groups.length),
	);
	const [record, setRecord] = useState(medicalDetails);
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
			<AddSheet
				visible={open !== undefined}
				question={questions[open ?? 0]}
				group={groups[open ?? 0]}
				record={record}
				onChange={setRecord}
				onClose={() => setOpen(undefined)}
			/>
			{saving && <Busy />}
		</View>
	);
});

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
	const yes = Boolean(record[group.answer]);
	const answers = [
		[true, getString("yes")],
		[false, getString("no")],
	] as const;
	const chosen = question.list.filter(({ id }) =>
		idsIn(record, group).some((other) => sameId(other, id)),
	);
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
			<ScrollView
				horizontal
				showsHorizontalScrollIndicator={false}
				keyboardShouldPersistTaps="handled"
				contentContainerStyle={styles.chips}
			>
				{yes && (
					<Pressable
						accessibilityRole="button"
						onPress={onAdd}
						style={[styles.chip, styles.add]}
					>
						<CText style={styles.addText}>{getString("add")}</CText>
					</Pressable>
				)}
				{chosen.map(({ id, name }) => (
					<Chip
						key={`suggested ${id}`}
						text={name}
						onRemove={() => onChange(toggled(record, group, id))}
					/>
				))}
				{textsIn(record, group).map((text, index) => (
					<Chip
						// biome-ignore lint/suspicious/noArrayIndexKey: the same text may stand there twice
						key={`typed ${index}`}
						text={text}
						onRemove={() => onChange(without(record, group, index))}
					/>
				))}
			</ScrollView>
		</View>
	);
}

const Chip = ({ text, onRemove }: { text: string; onRemove: () => void }) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={`${getString("delete")}: ${text}`}
		onPress={onRemove}
		style={styles.chip}
	>
		<CText style={styles.text}>{text}</CText>
		<IKON name="CloseIcon" width={14} height={14} />
	</Pressable>
);

/** Suggestions to tick, and room for anything else. Every change counts at once. */
function AddSheet({
	visible,
	question,
	group,
	record,
	onChange,
	onClose,
}: GroupProps & { visible: boolean; onClose: () => void }) {
	const { height } = useWindow();
	const [text, setText] = useState("");

	function add() {
		if (text.trim().length < SHORTEST) return;
		onChange(added(record, group, text));
		setText("");
		Keyboard.dismiss();
	}

	return (
		<Sheet
			visible={visible}
			onClose={onClose}
			style={{ height: Math.max(420, height / 2) }}
		>
			<View style={styles.sheetHead}>
				<CText accessibilityRole="header" style={styles.heading}>
					{group.title()}
				</CText>
				<Pressable
					accessibilityRole="button"
					onPress={onClose}
					style={styles.done}
				>
					<CText style={styles.addText}>{getString("done")}</CText>
				</Pressable>
			</View>
			<View style={[fieldStyles.box, styles.input]}>
				<TextInput
					accessibilityLabel={group.title()}
					allowFontScaling={false}
					value={text}
					onChangeText={setText}
					onSubmitEditing={add}
					style={[fieldStyles.typed, styles.typed]}
				/>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("add")}
					hitSlop={12}
					onPress={add}
				>
					<IKON name="AddBtnIcon" width={17} height={17} />
				</Pressable>
			</View>
			<CText style={styles.suggestion}>{getString("suggestion")}</CText>
			<ScrollView
				keyboardShouldPersistTaps="handled"
				contentContainerStyle={styles.rows}
			>
				{textsIn(record, group).map((entry, index) => (
					<CheckRow
						// biome-ignore lint/suspicious/noArrayIndexKey: the same text may stand there twice
						key={`typed ${index}`}
						label={entry}
						isState
						onPress={() => onChange(without(record, group, index))}
					/>
				))}
				{question?.list.map(({ id, name }) => (
					<CheckRow
						key={`suggested ${id}`}
						label={name}
						isState={idsIn(record, group).some((other) => sameId(other, id))}
						onPress={() => onChange(toggled(record, group, id))}
					/>
				))}
			</ScrollView>
		</Sheet>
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
	chips: { gap: 8, flexGrow: 1 },
	chip: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		minHeight: 40,
		marginTop: 10,
		paddingHorizontal: 14,
		borderRadius: 20,
		backgroundColor: theme.colors.newSkyColor,
	},
	add: {
		borderWidth: 1,
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.white,
	},
	addText: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.primary,
	},
	sheetHead: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		marginHorizontal: 20,
	},
	done: { minHeight: 44, justifyContent: "center" },
	input: {
		flexDirection: "row",
		alignItems: "center",
		marginTop: 4,
		marginHorizontal: 20,
	},
	typed: {
		flex: 1,
		minWidth: 0,
		height: 48,
		lineHeight: undefined,
		outlineWidth: 0,
	},
	suggestion: {
		marginTop: 16,
		marginHorizontal: 20,
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	rows: { paddingHorizontal: 20, paddingBottom: 20 },
});
