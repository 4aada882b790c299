import { FieldSheet } from "../../components/FieldSheet";
import { usePhoneField } from "../../components/phone/usePhoneField";
import type { RelativeRecord } from "../../services/account";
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
		<FieldSheet
			visible={showPhoneModal}
			title={getString("mobile_number")}
			swipeDistance={swipeThreshold}
			onSave={save}
			onClose={dismissModel}
		>
			{phone.field}
		</FieldSheet>
	);
}
