import { useState } from "react";
import type { SectionUpdate } from "../../../services/profile";
import { useStores } from "../../../stores/context";
import { TOAST_REF } from "../../../utility/toastRef";

/** Saves one section of a patient's profile and tells how that went. What was typed stays either way. */
export function useSection(type: SectionUpdate["type"], rel_id?: string) {
	const { authentication } = useStores();
	const [saving, setSaving] = useState(false);

	async function save(fields: Record<string, unknown>): Promise<boolean> {
		setSaving(true);
		const { error, message } = await authentication.upDatePersonalDetails({
			...fields,
			rel_id,
			type,
		});
		setSaving(false);
		TOAST_REF.ShowToastFunction(message, 2000, "bottom", !error);
		return !error;
	}
	return { save, saving };
}
