/*
 * Draws a row of chips that scrolls sideways: a button to add, if allowed, then the suggestions
 * the record holds by id, then the answers it holds as text. It keeps nothing itself. Pressing a
 * chip hands the result of `toggled` or `without` to `onChange`, and the chip goes once the owner
 * passes a record that lacks it.
 */
import { Pressable, ScrollView, StyleSheet } from "react-native";
import { textStart } from "../../platform/direction";
import { takeOut } from "../../platform/layer/TouchPause";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import {
	type Group,
	idsIn,
	type MedicalHistoryRecord,
	textsIn,
	toggled,
	without,
} from "../../utility/medicalHistory";
import { sameId } from "../../utility/sameId";
import { CText } from "../CText";
import { IKON } from "../icons";

/**
 * The whole chip is the button that removes it, not just the cross, and its spoken label names
 * both the action and the text.
 */
export const Chip = ({
	text,
	onRemove,
}: {
	text: string;
	onRemove: () => void;
}) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={`${getString("delete")}: ${text}`}
		onPress={() => takeOut(onRemove)}
		style={styles.chip}
	>
		<CText style={styles.text}>{text}</CText>
		<IKON name="CloseIcon" width={14} height={14} />
	</Pressable>
);

/** What someone has answered to one question about their health, and a way to add to it. */
export const AnswerChips = ({
	list,
	group,
	record,
	onChange,
	onAdd,
}: {
	/**
	 * All the suggestions for the question. Those in the record are drawn in the order of this
	 * list, not in that of the record: with ids 1, 2, 3 here and 3, 1 there, the chips are 1 and
	 * 3. An id that this list lacks gets no chip.
	 */
	list: { id: string; name: string }[];
	group: Group;
	record: MedicalHistoryRecord;
	/**
	 * Worked out from the `record` of the current render, and typed texts go by their position in
	 * it, so the owner has to pass the new record back.
	 */
	onChange: (record: MedicalHistoryRecord) => void;
	/** Absent while the answer is no. */
	onAdd?: () => void;
}) => (
	<ScrollView
		horizontal
		// Or an Android turns the page instead.
		nestedScrollEnabled
		showsHorizontalScrollIndicator={false}
		keyboardShouldPersistTaps="handled"
		contentContainerStyle={styles.chips}
	>
		{onAdd && (
			<Pressable
				accessibilityRole="button"
				onPress={onAdd}
				style={[styles.chip, styles.add]}
			>
				<CText style={styles.addText}>{getString("add")}</CText>
			</Pressable>
		)}
		{list
			.filter(({ id }) =>
				idsIn(record, group).some((other) => sameId(other, id)),
			)
			.map(({ id, name }) => (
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
);

const styles = StyleSheet.create({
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
	text: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.titleBlue,
		textAlign: textStart,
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
		color: theme.colors.blueText,
	},
});
