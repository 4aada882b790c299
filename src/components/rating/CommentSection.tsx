import { StyleSheet, View } from "react-native";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { AutogrowInput } from "../AutogrowInput";
import { CText } from "../CText";
import { FieldError } from "../FieldError";
import { fieldStyles } from "../fieldStyles";

/** What people want to say of a service in their own words. */
export const CommentSection = ({
	title = "leave_feedback",
	hint = "review_here",
	written,
	maxHeight = 120,
	onChangeText,
	errorMsg,
}: {
	/** Key of what stands above it. */
	title?: string;
	/** Key of what an empty field says; none for what is no review. */
	hint?: string;
	/** What it begins with. */
	written?: string;
	maxHeight?: number;
	onChangeText: (text: string) => void;
	errorMsg?: string;
}) => (
	<View style={styles.section}>
		<CText accessibilityRole="header" style={styles.title}>
			{getString(title)}
		</CText>
		<AutogrowInput
			accessibilityLabel={getString(title)}
			defaultValue={written}
			allowFontScaling={false}
			defaultHeight={90}
			returnKeyType="next"
			placeholder={hint && getString(hint)}
			onChangeText={onChangeText}
			style={[fieldStyles.typed, fieldStyles.box, styles.box, { maxHeight }]}
		/>
		<FieldError text={errorMsg} />
	</View>
);

const styles = StyleSheet.create({
	section: { marginTop: 20 },
	title: {
		marginBottom: 8,
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	box: {
		paddingVertical: 10,
		fontSize: 15,
		lineHeight: 24,
		textAlignVertical: "top",
	},
});
