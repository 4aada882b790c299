import { useCallback, useEffect, useRef, useState } from "react";
import type {
	FamilyPlanPackage,
	FamilyPlanPage,
} from "../../services/familyDoctor";
import { useStores } from "../../stores/context";
import { TOAST_REF } from "../../utility/toastRef";

/** The plans that have been loaded so far, and the texts of the page that came last. */
export function usePlans(limit: number) {
	const { familyDoctor } = useStores();
	const [page, setPage] = useState<FamilyPlanPage>();
	const [plans, setPlans] = useState<FamilyPlanPackage[]>([]);
	const [loading, setLoading] = useState(true);
	const [message, setMessage] = useState<string>();
	const [reachedToEnd, setReachedToEnd] = useState(false);
	const reached = useRef({ page: 0, total: 1, asking: false }).current;

	const load = useCallback(async () => {
		if (reached.asking || reached.page >= reached.total) return;
		reached.asking = true;
		setLoading(true);
		const next = reached.page + 1;
		const { error, message, response, metadata } =
			await familyDoctor.getFamilyDoctorPackages({ page: next, limit });
		reached.asking = false;
		setLoading(false);
		if (error || !response) {
			setMessage(message);
			if (reached.page) TOAST_REF.ShowToastFunction(message, 3000, "center");
			return;
		}
		reached.page = next;
		reached.total = metadata?.total_pages ?? next;
		setReachedToEnd(reached.total <= next);
		setPlans((before) => [...before, ...(response.packagesList ?? [])]);
		setPage(response);
	}, [familyDoctor, limit, reached]);

	useEffect(() => {
		load();
	}, [load]);

	return {
		offer: { loading: loading && !page, answer: page, message, again: load },
		page,
		plans,
		more: load,
		loadingMore: loading && page !== undefined,
		reachedToEnd,
	};
}
