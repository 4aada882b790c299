/*
 * Prints the call store's `callDuration` in a colour and size the caller may set. The digits run
 * left to right in both directions of layout, while the alignment follows the language.
 */
import { observer } from "mobx-react-lite";
import { CText } from "../../components/CText";
import { textStart } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";

/** On its own, because it changes every second. */
export const CallDurationText = observer(function CallDurationText({
	changeTextColor = "black",
	changeFontSize = 13,
}: {
	changeTextColor?: string;
	changeFontSize?: number;
}) {
	// Reading the duration in here keeps its changes from redrawing the parent.
	const { videoConsultation } = useStores();
	return (
		<CText
			style={{
				color: changeTextColor,
				fontSize: changeFontSize,
				fontFamily: theme.fontFamily.medium,
				textAlign: textStart,
				writingDirection: "ltr",
			}}
		>
			{videoConsultation.callDuration}
		</CText>
	);
});
