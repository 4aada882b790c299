import { observer } from "mobx-react-lite";
import { StyleSheet, Text, View } from "react-native";
import { AutogrowInput } from "../../components/AutogrowInput";
import { fieldStyles } from "../../components/fieldStyles";
import { useStores } from "../../stores/context";
import { getString } from "../../utility/language";
import type { CheckoutState } from "./state";
import { cards } from "./styles";

/** Why someone wants to be seen, in their own words. */
export const ReasonNote = observer(function ReasonNote({
	state,
}: {
	state: CheckoutState;
}) {
	const { health_issue_reasons_note: guidance } =
		useStores().authentication.masterData;
	const title = getString("describe_your_case");
	return (
		<View style={cards.card}>
			<Text
				allowFontScaling={false}
				accessibilityRole="header"
				style={cards.title}
			>
				{title} <Text style={cards.text}>{getString("optional")}</Text>
			</Text>
			{guidance ? (
				<Text allowFontScaling={false} style={cards.text}>
					{guidance}
				</Text>
			) : null}
			<AutogrowInput
				accessibilityLabel={title}
				allowFontScaling={false}
				defaultHeight={96}
				placeholder={getString("issue_here") || "Issue here..."}
				value={state.aboutSymptom}
				onChangeText={(text) => {
					state.aboutSymptom = text;
				}}
				style={[fieldStyles.typed, fieldStyles.box, styles.box]}
			/>
		</View>
	);
});

const styles = StyleSheet.create({
	box: {
		marginTop: 10,
		paddingVertical: 10,
		fontSize: 15,
		lineHeight: 24,
		textAlignVertical: "top",
	},
});
