import { StyleSheet, Text, View } from "react-native";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { cards } from "./styles";

/** Someone whom this booking is for in any case. */
export const ChosenPatient = ({
	name,
	initials,
	lines,
}: {
	name: string;
	initials?: string;
	lines: (string | undefined)[];
}) => (
	<View style={cards.card}>
		<Text
			allowFontScaling={false}
			accessibilityRole="header"
			style={cards.text}
		>
			{getString("selected_patient")}
		</Text>
		<View style={styles.row}>
			{initials ? (
				<View style={styles.badge}>
					<Text allowFontScaling={false} style={styles.initials}>
						{initials}
					</Text>
				</View>
			) : null}
			<View style={styles.who}>
				{name ? (
					<Text allowFontScaling={false} style={cards.title}>
						{name}
					</Text>
				) : null}
				{lines.map(
					(line) =>
						line && (
							<Text key={line} allowFontScaling={false} style={cards.text}>
								{line}
							</Text>
						),
				)}
			</View>
		</View>
	</View>
);

const styles = StyleSheet.create({
	row: { flexDirection: "row", alignItems: "center", gap: 12, marginTop: 6 },
	badge: {
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 22,
		backgroundColor: theme.colors.newSkyColor,
	},
	initials: {
		fontSize: 15,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
	},
	who: { flex: 1 },
});
