import { StyleSheet, View } from "react-native";
import { AutogrowInput } from "../../../components/AutogrowInput";
import { CText } from "../../../components/CText";
import { FieldError } from "../../../components/FieldError";
import { fieldStyles } from "../../../components/fieldStyles";
import type { CancellationChoices } from "../../../services/appointments";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";
import { CancellationStep, Choice } from "./CancellationStep";

/** The reason that someone puts in their own words. */
export const WRITTEN = "MCR11";

interface ReasonPageProps extends NonNullable<CancellationChoices["reason"]> {
	chosen?: string;
	text: string;
	problem: string;
	sending: boolean;
	onChoose: (reason: { id: string; val: string }) => void;
	onWrite: (text: string) => void;
	onConfirm: () => void;
}

/** Why an appointment is cancelled. */
export function ReasonPage({
	reason_label,
	reason_list = [],
	chosen,
	text,
	problem,
	sending,
	onChoose,
	onWrite,
	onConfirm,
}: ReasonPageProps) {
	const hint = getString("tell_us") || "tell us about the reason";
	return (
		<CancellationStep
			title={reason_label}
			ready={Boolean(chosen)}
			sending={sending}
			showsEnd={chosen === WRITTEN}
			onConfirm={onConfirm}
		>
			{reason_list.map((reason) => (
				<Choice
					key={reason.id}
					chosen={reason.id === chosen}
					disabled={sending}
					onPress={() => onChoose(reason)}
				>
					<CText style={cards.value}>{reason.val}</CText>
				</Choice>
			))}
			{chosen === WRITTEN && (
				<View>
					<AutogrowInput
						autoFocus
						accessibilityLabel={hint}
						allowFontScaling={false}
						defaultHeight={80}
						editable={!sending}
						placeholder={hint}
						value={text}
						onChangeText={(next) => {
							if (!next.startsWith(" ")) onWrite(next);
						}}
						style={[fieldStyles.typed, fieldStyles.box, styles.box]}
					/>
					<FieldError text={problem} />
				</View>
			)}
		</CancellationStep>
	);
}

const styles = StyleSheet.create({
	box: { maxHeight: 220, paddingVertical: 10, textAlignVertical: "top" },
});
