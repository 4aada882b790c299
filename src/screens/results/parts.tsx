import {
	type StyleProp,
	StyleSheet,
	Text,
	type TextStyle,
	View,
} from "react-native";
import { CText } from "../../components/CText";
import { theme } from "../../theme/theme";
import { isolated } from "../../utility/isolated";
import { cards } from "../appointments/details/styles";

/** The colour of a value, out of its range or within, and a tone of it that can be read. */
export const valueColours = (abnormal?: boolean) =>
	abnormal
		? { mark: "#FFC107", letters: "#8A5A00" }
		: { mark: "#00C19D", letters: theme.colors.goodNews };
export type ValueColours = ReturnType<typeof valueColours>;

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

/** What a lab has measured, on a tint of the colour of what it says. */
export const MeasuredValue = ({
	value,
	colours: { mark, letters },
	style,
}: {
	value?: string;
	colours: ValueColours;
	style?: StyleProp<TextStyle>;
}) => (
	<View style={[styles.tint, { backgroundColor: `${mark}26` }]}>
		<CText style={[reportCards.name, style, { color: letters }]}>
			{isolated(value)}
		</CText>
	</View>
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

const styles = StyleSheet.create({
	tint: { paddingHorizontal: 8, paddingVertical: 1, borderRadius: 8 },
});
