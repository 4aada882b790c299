import { StyleSheet, Text, View } from "react-native";
import { textStart } from "../platform/direction";
import { theme } from "../theme/theme";
import { CText } from "./CText";

/** A line after a dot. */
export const InstructionItemView = ({ data }: { data?: string }) =>
	data ? (
		<View style={styles.line}>
			<View style={styles.dot} />
			<Text allowFontScaling={false} style={styles.text}>
				{data}
			</Text>
		</View>
	) : null;

/** How to prepare for a visit. */
export const InstructionsList = ({
	title,
	instructions = [],
}: {
	title: string;
	instructions?: string[];
}) =>
	instructions.length ? (
		<View style={styles.box}>
			<CText style={styles.title}>{title}</CText>
			{instructions.map((line) => (
				<InstructionItemView key={line} data={line} />
			))}
		</View>
	) : null;

const styles = StyleSheet.create({
	box: {
		gap: 4,
		padding: 14,
		borderRadius: 12,
		backgroundColor: theme.colors.lightYellow,
	},
	title: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	line: { flexShrink: 1, flexDirection: "row", gap: 8 },
	dot: {
		width: 5,
		height: 5,
		marginTop: 9,
		borderRadius: 3,
		backgroundColor: theme.colors.primary,
	},
	text: {
		flexShrink: 1,
		fontSize: 14,
		lineHeight: 23,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.txtGrey,
		textAlign: textStart,
	},
});
