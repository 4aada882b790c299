import { Pressable, StyleSheet, Text, View } from "react-native";
import { IKON } from "../../../components/icons";
import { textStart } from "../../../platform/direction";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";

const initial = (name: string) => name.slice(0, 1).toUpperCase();

/** Whose profile is open. */
export const ViewPatientCard = ({
	fn,
	ln,
	showIcon = false,
	onPress,
}: {
	fn: string;
	ln: string;
	showIcon?: boolean;
	onPress?: () => void;
}) => (
	<View style={styles.card}>
		<View style={styles.initials}>
			<Text allowFontScaling={false} style={styles.letters}>
				{initial(fn) + initial(ln)}
			</Text>
		</View>
		<Text allowFontScaling={false} numberOfLines={1} style={styles.name}>
			{`${fn} ${ln}`}
		</Text>
		{showIcon && (
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("options")}
				hitSlop={13}
				onPress={onPress}
			>
				<IKON name="moreIcon" width={18} height={18} />
			</Pressable>
		)}
	</View>
);

const styles = StyleSheet.create({
	card: {
		flexDirection: "row",
		alignItems: "center",
		gap: 14,
		marginTop: 12,
		paddingHorizontal: 20,
		paddingVertical: 14,
		borderTopLeftRadius: 16,
		borderTopRightRadius: 16,
		backgroundColor: theme.colors.primary,
	},
	initials: {
		width: 40,
		height: 40,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.white,
	},
	letters: {
		fontSize: 14,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.white,
	},
	name: {
		flex: 1,
		fontSize: 20,
		lineHeight: 30,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.white,
		textAlign: textStart,
	},
});
