import { StyleSheet, Text } from "react-native";
import { CText } from "../../components/CText";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { isolated } from "../../utility/isolated";

/** The colours of a value: out of its range, or within. */
export const valueColour = (abnormal?: boolean) =>
	abnormal ? "#FFC107" : "#00C19D";

/** Servers send an empty record for none. */
export const isFilled = (record?: object) =>
	Object.keys(record ?? {}).length > 0;

/** "Normal range : 3.5 - 5.1", the value perhaps in the colour of what it says. */
export const LabelledValue = ({
	label,
	value,
	colour,
}: {
	label: string;
	value?: string;
	colour?: string;
}) => (
	<CText style={reportCards.text}>
		{[label, " : "].join("")}
		<Text style={[reportCards.value, colour ? { color: colour } : undefined]}>
			{isolated(value)}
		</Text>
	</CText>
);

/** What the cards of a smart report have in common. */
export const reportCards = StyleSheet.create({
	card: {
		gap: 6,
		padding: 16,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: "#E4EDF5",
		backgroundColor: theme.colors.white,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 10 },
	fill: { flex: 1 },
	touch: { minHeight: 44 },
	pressed: { opacity: 0.6 },
	name: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	value: { fontFamily: theme.fontFamily.medium },
});
