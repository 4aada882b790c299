import { useRef, useState } from "react";
import { useAccount } from "../../components/records/usePatientRecords";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { sameId } from "../../utility/sameId";

/**
 * Whom an insurance page was opened for, as they are now. The store may go on to
 * someone else while pages lie above; and since ids of patients are an account's own,
 * it is nobody once another one has signed in.
 */
export function useInsuredPerson(): () => Partial<RelativeRecord> {
	const { authentication } = useStores();
	const account = useAccount();
	const [owner] = useState(account);
	const kept = useRef(authentication.getModifyDetails);
	return () => {
		if (owner && account !== owner) return {};
		const newest = authentication.getModifyDetails;
		if (sameId(newest.rel_id, kept.current.rel_id)) kept.current = newest;
		return kept.current;
	};
}
