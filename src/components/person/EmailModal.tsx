import { useState } from "react";
import { plainDigits } from "../../utility/digits";
import { fieldFault, type PersonField } from "../../utility/formChecks";
import { getString } from "../../utility/language";
import { useFaults } from "../../utility/useFaults";
import { CInput, type CInputProps } from "../CInput";
import { FieldSheet } from "../FieldSheet";

const inLatin: CInputProps = { autoCapitalize: "none" };
const number = (key: string, fallback: string): CInputProps => ({
	keyboardType: "numeric",
	placeholder: getString(key) || fallback,
});

const looks: Record<PersonField, () => [title: string, input?: CInputProps]> = {
	fn: () => [getString("first_name")],
	sn: () => [getString("middle_name")],
	ln: () => [getString("last_name")],
	email: () => [
		getString("emailID"),
		{ ...inLatin, inputMode: "email", textContentType: "emailAddress" },
	],
	identity: () => [getString("identity_number"), inLatin],
	height: () => [
		getString("height"),
		number("etr_hgt_in_cm_oly", "Enter height in cm only"),
	],
	weight: () => [
		getString("weight"),
		number("etr_wgt_in_kg_oly", "Enter weight in kg only"),
	],
};

/** One field of someone's record. Mounted only while it is shown; its owner keeps the text and closes it. */
export function EmailModal({
	showEmailModal,
	modelType,
	personalData,
	updateselectedDetails,
	dismissModel,
	swipeThreshold,
}: {
	showEmailModal: boolean;
	modelType: PersonField;
	personalData: { [Field in PersonField]?: string | number };
	/** Receives a text that can be right. */
	updateselectedDetails: (modelType: PersonField, text: string) => void;
	dismissModel: () => void;
	swipeThreshold?: number;
}) {
	const [text, setText] = useState(String(personalData[modelType] ?? ""));
	const { faults, check } = useFaults(() => ({
		text: fieldFault(modelType, text),
	}));
	const [title, input] = looks[modelType]();
	return (
		<FieldSheet
			visible={showEmailModal}
			title={title}
			swipeDistance={swipeThreshold}
			onSave={() => check() || updateselectedDetails(modelType, text)}
			onClose={dismissModel}
		>
			<CInput
				autoFocus
				accessibilityLabel={title}
				value={text}
				onChangeText={(typed) => setText(plainDigits(typed))}
				errorMessage={faults.text}
				{...input}
			/>
		</FieldSheet>
	);
}
