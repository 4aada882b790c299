import {
	Pressable,
	type StyleProp,
	StyleSheet,
	Text,
	View,
	type ViewStyle,
} from "react-native";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { IKON } from "../icons";

/** Heads a choice of patients. Without `onAdd` nobody can be added there. */
export const PatientHeading = ({
	onAdd,
	style,
}: {
	onAdd?: () => void;
	style?: StyleProp<ViewStyle>;
}) => (
	<View style={[styles.header, style]}>
		<View style={styles.heading}>
			<CText accessibilityRole="header" style={styles.title}>
				{getString("select_patient")}
			</CText>
		</View>
		{onAdd && (
			<Pressable
				accessibilityRole="button"
				hitSlop={6}
				onPress={onAdd}
				style={({ pressed }) => [styles.add, pressed && styles.pressed]}
			>
				<IKON name="addButtonIconWhite" width={20} height={20} />
				<Text allowFontScaling={false} style={styles.addText}>
					{getString("add_patient")}
				</Text>
			</Pressable>
		)}
	</View>
);

const styles = StyleSheet.create({
	header: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		gap: 12,
		minHeight: 44,
	},
	heading: { flexShrink: 1 },
	title: {
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	add: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		minHeight: 36,
		paddingStart: 8,
		paddingEnd: 12,
		borderRadius: 18,
		backgroundColor: theme.colors.primary,
	},
	pressed: { opacity: 0.75 },
	addText: {
		fontSize: theme.fonts.font10_5,
		lineHeight: theme.fontFamily.lineHt18,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.white,
	},
});
