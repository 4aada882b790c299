import { useState } from "react";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { TOAST_REF } from "../../utility/toastRef";
import { Loader } from "../ModalLoader";
import { type ListEntry, SelectionListModal } from "../SelectionListModal";

/** Someone's blood group: a choice is saved at once, and the sheet stays open until it is. */
export function BloodGroupModal({
	showModal,
	personalData,
	updateBlood,
	dismissModel,
}: {
	showModal: boolean;
	personalData: RelativeRecord;
	/** The server has it. */
	updateBlood: (group: ListEntry) => void;
	dismissModel: () => void;
}) {
	const { authentication } = useStores();
	const [saving, setSaving] = useState(false);

	async function save(group: ListEntry) {
		setSaving(true);
		const { fn, ln, rel_id } = personalData;
		const { error, message } = await authentication.upDatePersonalDetails({
			type: "personal",
			fn,
			ln,
			rel_id,
			blood: group.id,
		});
		setSaving(false);
		if (error) return TOAST_REF.ShowToastFunction(message, 2000, "top");
		updateBlood(group);
		dismissModel();
	}

	if (!showModal) return null;
	return (
		<>
			<SelectionListModal
				showModal
				modelType="blood"
				personalData={personalData}
				updateselectedDetails={save}
				dismissModel={dismissModel}
			/>
			<Loader loading={saving} />
		</>
	);
}
