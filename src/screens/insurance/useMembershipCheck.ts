import { useRef, useState } from "react";
import type { InsuranceCheck } from "../../services/signIn";
import { useStores } from "../../stores/context";
import { TOAST_REF } from "../../utility/toastRef";
import type { InsuranceFailure, InsuranceView } from "./InsuranceErrorModels";

import { checkMembership } from "./link";

export interface InsuredPerson {
	rel_id?: string;
	identity?: string;
	/** The insurer. */
	prov_code?: string;
}

/**
 * The state behind `InsuranceErrorModels`. Spread `sheet` into it; `report` opens it
 * for an answer that could not link the insurance and says whether it did.
 */
export function useMembershipCheck(
	person: InsuredPerson,
	/** A membership was linked. */
	saved: (insurance: object) => void,
) {
	const stores = useStores();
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
		const list = failure ?? {};
		// The insurer may answer with another id than the one it listed.
		const row = list.membership_ids?.find(
			({ id, insuranceDetails }) =>
				id === mid || insuranceDetails?.memberID === mid,
		);
		setBusy(true);
		const outcome = await checkMembership(
			stores,
			{ ...latest.current.person, mid, mode },
			row?.id ?? mid,
			list,
		);
		setBusy(false);
		if (outcome.kind === "linked") latest.current.saved(outcome.details);
		else if (outcome.kind === "checked") setFailure(outcome.failure);
		else TOAST_REF.ShowToastFunction(outcome.failure.message, 4000);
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
