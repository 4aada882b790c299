import { useState } from "react";
import { CInput } from "../../components/CInput";
import { FieldSheet } from "../../components/FieldSheet";
import { getString } from "../../utility/language";

/** Asks where a vaccine was given. Its owner mounts it with the question. */
export function VaccineCenterModal({
	showModal,
	dismissModal,
	onAddCenterName,
}: {
	showModal: boolean;
	dismissModal: () => void;
	onAddCenterName: (name: string) => void;
}) {
	const [name, setName] = useState("");
	const [missing, setMissing] = useState(false);
	const title = getString("vccn_cntr");
	return (
		<FieldSheet
			visible={showModal}
			title={title}
			onClose={dismissModal}
			onSave={() => (name ? onAddCenterName(name) : setMissing(true))}
		>
			<CInput
				autoFocus
				accessibilityLabel={title}
				value={name}
				onChangeText={setName}
				errorMessage={
					missing
						? getString("entr_vccn_cntr") ||
							"Please enter name of vaccination center"
						: ""
				}
			/>
		</FieldSheet>
	);
}
