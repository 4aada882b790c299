import { StyleSheet, Text } from "react-native";
import { CText } from "../../components/CText";
import { theme } from "../../theme/theme";
import { isolated } from "../../utility/isolated";
import { cards } from "../appointments/details/styles";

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

/** What the cards of results have in common. */
export const reportCards = StyleSheet.create({
	card: { ...cards.card, gap: 6 },
	row: { ...cards.row, gap: 10 },
	fill: cards.fill,
	pressed: cards.pressed,
	name: cards.value,
	text: { ...cards.label, fontSize: 14, lineHeight: 22 },
	touch: { minHeight: 44 },
	value: { fontFamily: theme.fontFamily.medium },
});
