import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { CButton } from "../../components/CButton";
import { CInput } from "../../components/CInput";
import { CText } from "../../components/CText";
import { NationalityPicker } from "../../components/NationalityPicker";
import { Sheet } from "../../components/Sheet";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { plainDigits } from "../../utility/digits";
import { updateNationalIdValidation } from "../../utility/formChecks";
import { messages } from "../../utility/formChecks/check";
import { getString } from "../../utility/language";
import { useFaults } from "../../utility/useFaults";
import type { IdentityForm } from "./createCheckout";
import { cards } from "./styles";

interface IdentitySheetProps {
	patient: RelativeRecord;
	onSubmit: (form: IdentityForm) => Promise<void>;
	onClose: () => void;
}

/** Asks for what a provider must know of a person. Mounted anew for each: nothing of the one before is left. */
export const IdentitySheet = observer(function IdentitySheet({
	patient,
	onSubmit,
	onClose,
}: IdentitySheetProps) {
	const { masterData } = useStores().authentication;
	const [form, setForm] = useState<IdentityForm>({ email: patient.email });
	const { faults, check } = useFaults(() =>
		messages(updateNationalIdValidation({ ...form })),
	);
	const [saving, setSaving] = useState(false);
	const holder = patient.rel_name === "Myself";
	const change = (typed: IdentityForm) => setForm({ ...form, ...typed });

	async function submit() {
		if (saving || check()) return;
		setSaving(true);
		await onSubmit(form);
		setSaving(false);
	}

	return (
		<Sheet visible onClose={() => !saving && onClose()} duration={400}>
			<ScrollView
				keyboardShouldPersistTaps="handled"
				contentContainerStyle={styles.content}
			>
				<CText accessibilityRole="header" style={[cards.title, styles.title]}>
					{getString(holder ? "update_profileInfo" : "update_patientInfo")}
				</CText>
				<CText style={cards.text}>{getString("identity_why")}</CText>
				<CInput
					disabled
					label={getString("selected_patient")}
					value={[patient.fn, patient.ln].filter(Boolean).join(" ")}
				/>
				{holder && (
					<CInput
						label={getString("emailRegistration")}
						value={form.email}
						keyboardType="email-address"
						autoCapitalize="none"
						onChangeText={(email) => change({ email })}
						errorMessage={faults.email}
					/>
				)}
				<NationalityPicker
					label={getString("nationality")}
					placeholder={getString("select")}
					list={masterData.nationality ?? []}
					onDone={({ id }) => change({ identity: String(id) })}
					errorMessage={faults.identity}
				/>
				<CInput
					label={getString("identity_number")}
					value={form.identityNumber}
					autoCapitalize="characters"
					onChangeText={(text) => change({ identityNumber: plainDigits(text) })}
					errorMessage={faults.identityNumber}
				/>
				<CButton
					title={getString("submit")}
					loading={saving}
					onPress={submit}
				/>
			</ScrollView>
		</Sheet>
	);
});

const styles = StyleSheet.create({
	content: { gap: 14, paddingHorizontal: 20, paddingBottom: 28 },
	title: { fontSize: 18, lineHeight: 28 },
});
