import {
	type StyleProp,
	StyleSheet,
	Text,
	View,
	type ViewStyle,
} from "react-native";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CText } from "./CText";
import { IKON } from "./icons";

export interface ViewHeaderProps {
	/** The key of the title's text. */
	headerTitle: string;
	iconName: string;
	count?: number;
	iconWidth?: number;
	iconHeight?: number;
	containerStyle?: StyleProp<ViewStyle>;
}

/** Heads a section, and says how many entries it has. */
export const ViewHeader = ({
	headerTitle,
	iconName,
	count,
	iconWidth = 15,
	iconHeight = 18,
	containerStyle,
}: ViewHeaderProps) => (
	<View style={[styles.row, containerStyle]}>
		<CText accessibilityRole="header" style={styles.title}>
			{getString(headerTitle)}
		</CText>
		<View style={styles.end}>
			<IKON name={iconName} width={iconWidth} height={iconHeight} />
			<Text allowFontScaling={false} style={styles.count}>
				{count}
			</Text>
		</View>
	</View>
);

const styles = StyleSheet.create({
	row: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
	},
	title: { fontSize: 16, lineHeight: 26, color: theme.colors.black },
	end: { flexDirection: "row", alignItems: "center", gap: 6 },
	count: {
		fontSize: 14,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
		textAlign: "center",
	},
});
