import { useState } from "react";
import { useLater } from "../../navigation/useLater";
import { useStores } from "../../stores/context";
import { LOG_EVENT } from "../../utility/analytics";
import { TOAST_REF } from "../../utility/toastRef";
import { RemoveInsModal } from "../profile/RemoveInsModal";
import { keepInsured } from "./link";

/** Takes one person's insurance away, once they have said so. `sheet` asks for that. */
export function useRemoval(
	/** Whose it is. Without anyone nothing is removed: the server would take the account holder's. */
	rel_id: string | undefined,
	/** Closes the page that has shown it. */
	leave: () => void,
) {
	const stores = useStores();
	const [asks, setAsks] = useState(false);
	const [removing, setRemoving] = useState(false);
	const later = useLater();
	const known = rel_id !== undefined && rel_id !== "";

	async function remove() {
		if (!known || removing) return;
		const { authentication, patients } = stores;
		setRemoving(true);
		for (const event of ["event_my_records", "patient_deleteInsu"])
			LOG_EVENT(event, { user_id: authentication.personalData?.uid });
		const { error, message } = await patients.deleteInsuranceDetails({
			rel_id,
		});
		setRemoving(false);
		setAsks(false);
		if (error) {
			TOAST_REF.ShowToastFunction(message, 2000);
			// The home tells of the holder's own without asking for it.
			return authentication.getProfile();
		}
		keepInsured(
			stores,
			{
				rel_id,
				isInsurance: false,
				is_expiry: false,
				provider_code: "",
				provider_name: "",
			},
			{},
		);
		// Not whatever else has come over that page.
		later(0, leave);
		// It stands on the page below.
		setTimeout(
			() => TOAST_REF.ShowToastFunction(message, 2000, "bottom", true),
			1000,
		);
	}

	return {
		ask: known ? () => setAsks(true) : undefined,
		sheet: (
			<RemoveInsModal
				showModal={asks}
				closeModal={() => setAsks(false)}
				onContinuePress={remove}
				transParentLoader={removing}
			/>
		),
	};
}
