import { Pressable, StyleSheet, View } from "react-native";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CText } from "./CText";
import { IKON } from "./icons";

/** The head of a sheet: its title, and a cross before it. */
export const SheetTitle = ({
	title,
	onClose,
}: {
	title: string;
	onClose?: () => void;
}) => (
	<View style={styles.row}>
		<Pressable
			accessibilityRole="button"
			accessibilityLabel={getString("cancel")}
			onPress={onClose}
			style={styles.side}
		>
			<IKON name="searchcross" width={18} height={18} />
		</Pressable>
		<View style={styles.middle}>
			<CText accessibilityRole="header" style={styles.title}>
				{title}
			</CText>
		</View>
		<View style={styles.side} />
	</View>
);

const styles = StyleSheet.create({
	row: {
		flexDirection: "row",
		alignItems: "center",
		paddingHorizontal: 8,
		paddingBottom: 8,
	},
	side: {
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	middle: { flex: 1 },
	title: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
