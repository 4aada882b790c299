import { ScrollView, StyleSheet } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { usePhoneField } from "../../components/phone/usePhoneField";
import { Sheet } from "../../components/Sheet";
import type { RelativeRecord } from "../../services/account";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

export interface PhoneNumberModalProps {
	showPhoneModal: boolean;
	personalData: RelativeRecord;
	/** A number that can be called; its owner saves it. */
	updateValues: (code: string, number: string) => void;
	dismissModel: () => void;
	swipeThreshold?: number;
}

/** The phone of someone in the family. Mounted only while it is shown. */
export function PhoneNumberModal({
	showPhoneModal,
	personalData,
	updateValues,
	dismissModel,
	swipeThreshold,
}: PhoneNumberModalProps) {
	const phone = usePhoneField({
		pc: personalData.empc,
		ph: personalData.emph,
	});
	function save() {
		const number = phone.read();
		if (number) updateValues(number.pc, number.ph);
	}

	return (
		<Sheet
			visible={showPhoneModal}
			swipeDistance={swipeThreshold}
			onClose={dismissModel}
		>
			<ScrollView
				keyboardShouldPersistTaps="handled"
				contentContainerStyle={styles.content}
			>
				<CText accessibilityRole="header" style={styles.title}>
					{getString("mobile_number")}
				</CText>
				{phone.field}
				<CommonButton title={getString("save")} timer={500} onPress={save} />
			</ScrollView>
		</Sheet>
	);
}

const styles = StyleSheet.create({
	content: { gap: 18, paddingHorizontal: 20, paddingBottom: 24 },
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
