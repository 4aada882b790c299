import { observer } from "mobx-react-lite";
import { View } from "react-native";
import { AudioPlayer } from "../../components/voice/AudioPlayer";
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
	const { masterData } = useStores().authentication;
	return (
		<View style={cards.card}>
			<AudioPlayer
				title={getString("describe_your_case")}
				guidance={masterData.health_issue_reasons_note}
				symptomReason={state.aboutSymptom}
				aboutSymptom={(text) => {
					state.aboutSymptom = text;
				}}
				storedNote={state.voiceNoteUrl}
				onRemoveStored={() => {
					state.voiceNoteUrl = "";
				}}
			/>
		</View>
	);
});
