import { useRef, useState } from "react";
import type { MembershipDetails } from "../../services/family";
import type { InsuranceCheck } from "../../services/signIn";
import { useStores } from "../../stores/context";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import type {
	InsuranceFailure,
	InsuranceView,
	MembershipEntry,
} from "./InsuranceErrorModels";

export interface InsuredPerson {
	rel_id?: string;
	identity?: string;
	/** The insurer. */
	prov_code?: string;
}

/** A membership with what its check has brought. */
export const checkedEntry = (
	id: string,
	{
		error,
		message,
		data,
	}: { error: boolean; message?: string; data?: unknown },
): MembershipEntry =>
	error
		? {
				id,
				errorMsg: message || getString("smethngwrng"),
				isEligible: false,
			}
		: {
				id,
				errorMsg: "",
				isEligible: true,
				insuranceDetails: (data as { data: MembershipDetails }).data,
			};

/**
 * The state behind `InsuranceErrorModels`. Spread `sheet` into it; `report` opens it
 * for an answer that could not link the insurance and says whether it did.
 */
export function useMembershipCheck(
	person: InsuredPerson,
	/** A membership was linked. */
	saved: (insurance: object) => void,
) {
	const { patients } = useStores();
	const [view, setView] = useState<InsuranceView>();
	const [failure, setFailure] = useState<InsuranceFailure>();
	const [busy, setBusy] = useState(false);
	const latest = useRef({ person, saved });
	latest.current = { person, saved };

	function report(check?: InsuranceCheck): boolean {
		if (check?.status !== "ERROR") return false;
		setFailure(check.data);
		const several = (check.data?.membership_ids?.length ?? 0) > 1;
		setView(several ? "membership" : "notLinked");
		return true;
	}

	async function updateApi(mid: string, mode: "verify" | "save") {
		setBusy(true);
		const { error, message, data } = await patients.updateBupaDetails({
			...latest.current.person,
			mid,
			mode,
		});
		setBusy(false);
		if (error && data) return TOAST_REF.ShowToastFunction(message, 4000);
		if (!error && mode === "save")
			return latest.current.saved((data as { data: object }).data);
		setFailure((before) => ({
			...before,
			membership_ids: before?.membership_ids?.map((entry) =>
				// The insurer may answer with another id than the one it listed.
				entry.id === mid || entry.insuranceDetails?.memberID === mid
					? checkedEntry(entry.id, { error, message, data })
					: entry,
			),
		}));
	}

	return {
		view,
		report,
		show: setView,
		close: () => setView(undefined),
		sheet: {
			enableModel: view !== undefined,
			showView: view ?? ("" as const),
			failedData: failure,
			showLodaer: busy,
			updateApi,
		},
	};
}
