import { type ReactNode, useState } from "react";
import {
	Keyboard,
	Pressable,
	ScrollView,
	StyleSheet,
	TextInput,
	View,
} from "react-native";
import { textStart } from "../platform/direction";
import { useWindow } from "../platform/window";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { SHORTEST } from "../utility/medicalHistory";
import { CheckRow } from "./CheckBox";
import { CommonButton } from "./CommonButton";
import { CText } from "./CText";
import { fieldStyles } from "./fieldStyles";
import { IKON } from "./icons";
import { Sheet } from "./Sheet";

export interface TickRow {
	key: string;
	name?: string;
	ticked: boolean;
	onPress: () => void;
	/** Right under it. */
	below?: ReactNode;
}

/** Entries to tick, and room for what is not among them. */
export function TickSheet({
	visible,
	title,
	placeholder = title,
	rows,
	onAdd,
	caption,
	canSave = true,
	onSave,
	onClose,
}: {
	visible: boolean;
	title: string;
	placeholder?: string;
	rows: TickRow[];
	/** Without it nobody can add words of their own. */
	onAdd?: (text: string) => void;
	/** Above the rows. */
	caption?: string;
	canSave?: boolean;
	/** Without it every tick counts at once. What is still in the field is added first, either way. */
	onSave?: () => void;
	/** Left in any other way. */
	onClose: () => void;
}) {
	const { height } = useWindow();
	const [text, setText] = useState("");

	function add() {
		const own = text.trim();
		if (own.length < SHORTEST) return;
		onAdd?.(own);
		setText("");
		Keyboard.dismiss();
	}
	/** Where nothing has to be saved, nothing can be given up: not what is still in the field, either. */
	function leave() {
		if (!onSave) add();
		onClose();
	}

	return (
		<Sheet
			visible={visible}
			onClose={leave}
			style={{ height: Math.max(440, height / 1.6) }}
		>
			<View style={styles.head}>
				<View style={styles.fill}>
					<CText accessibilityRole="header" style={styles.title}>
						{title}
					</CText>
				</View>
				{!onSave && (
					<Pressable
						accessibilityRole="button"
						onPress={leave}
						style={styles.done}
					>
						<CText style={styles.doneText}>{getString("done")}</CText>
					</Pressable>
				)}
			</View>
			{onAdd && (
				<View style={[fieldStyles.box, styles.field]}>
					<TextInput
						accessibilityLabel={placeholder || title}
						allowFontScaling={false}
						placeholder={placeholder}
						placeholderTextColor={fieldStyles.placeholder.color}
						value={text}
						onChangeText={setText}
						onSubmitEditing={onSave ? undefined : add}
						style={[fieldStyles.typed, styles.typed]}
					/>
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={getString("add")}
						hitSlop={14}
						onPress={add}
					>
						<IKON name="AddBtnIcon" width={17} height={17} />
					</Pressable>
				</View>
			)}
			{caption ? <CText style={styles.caption}>{caption}</CText> : null}
			<ScrollView
				keyboardShouldPersistTaps="handled"
				style={styles.fill}
				contentContainerStyle={styles.rows}
			>
				{rows.map(({ key, name, ticked, onPress, below }) => (
					<View key={key}>
						<CheckRow
							label={name}
							isState={ticked}
							onPress={onPress}
							style={[styles.row, ticked && styles.ticked]}
						/>
						{below}
					</View>
				))}
			</ScrollView>
			{onSave && (
				<CommonButton
					title={getString("save")}
					disabled={!canSave}
					timer={500}
					onPress={() => {
						add();
						onSave();
					}}
					style={styles.save}
				/>
			)}
		</Sheet>
	);
}

const styles = StyleSheet.create({
	head: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		marginHorizontal: 20,
	},
	done: { minHeight: 44, justifyContent: "center" },
	doneText: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
	caption: {
		marginTop: 16,
		marginHorizontal: 20,
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	field: {
		flexDirection: "row",
		alignItems: "center",
		marginTop: 12,
		marginHorizontal: 20,
	},
	typed: {
		flex: 1,
		minWidth: 0,
		height: 48,
		lineHeight: undefined,
		outlineWidth: 0,
	},
	fill: { flex: 1 },
	rows: { gap: 8, padding: 20, paddingTop: 14 },
	row: {
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: "transparent",
		backgroundColor: theme.colors.grey,
	},
	ticked: {
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.purple,
	},
	save: { marginHorizontal: 20, marginTop: 8, marginBottom: 20 },
});
