import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { AutogrowInput } from "../AutogrowInput";
import { fieldStyles } from "../fieldStyles";
import { TalvoIcon } from "../icons";

/** The reason in words. Written and left, it rests until it is pressed again. */
export function ReasonText({
	label,
	text,
	onChange,
	onLeave,
}: {
	label: string;
	text: string;
	onChange: (text: string) => void;
	onLeave: () => void;
}) {
	const [editing, setEditing] = useState(false);
	const resting = !editing && text.trim() !== "";
	return (
		<View style={styles.all}>
			<AutogrowInput
				accessibilityLabel={label}
				allowFontScaling={false}
				defaultHeight={50}
				placeholder={getString("issue_here") || "Issue here..."}
				value={text}
				onChangeText={onChange}
				onFocus={() => setEditing(true)}
				onBlur={() => {
					setEditing(false);
					onLeave();
				}}
				style={[
					fieldStyles.typed,
					fieldStyles.box,
					styles.box,
					resting && styles.resting,
				]}
			/>
			{resting && (
				<View pointerEvents="none" style={styles.pencil}>
					<TalvoIcon name="editableIcon" width={15} height={15} />
				</View>
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	all: { flexGrow: 1, flexShrink: 1 },
	box: {
		maxHeight: 150,
		paddingVertical: 12,
		paddingStart: 18,
		paddingEnd: 40,
		borderRadius: 25,
		fontSize: 15,
		lineHeight: 24,
		textAlignVertical: "top",
	},
	resting: {
		borderColor: theme.colors.skyBlue,
		backgroundColor: theme.colors.skyBlue,
	},
	pencil: { position: "absolute", end: 16, top: 18 },
});
