import { useEffect, useRef, useState } from "react";

/** A pause in typing of this length starts the search. */
const PAUSE = 500;

/** "nothing": the server knows of no match. "failed": it could not be asked. */
type Outcome<Hit> = Hit[] | "nothing" | "failed";

/**
 * What is typed, and what a server finds for it. Only the answer to the text that
 * stands in the field is kept, however late the others come.
 */
export function useTypedSearch<Hit>(
	search: (query: string) => Promise<Outcome<Hit>>,
) {
	const [query, setQuery] = useState("");
	const [tries, setTries] = useState(0);
	const [isLoading, setLoading] = useState(false);
	/** Of the last answer; it stays until the next one is there. */
	const [outcome, setOutcome] = useState<Outcome<Hit>>([]);
	const latest = useRef(search);
	latest.current = search;

	// biome-ignore lint/correctness/useExhaustiveDependencies: each further try asks again
	useEffect(() => {
		setLoading(Boolean(query));
		if (!query) return setOutcome([]);
		let isCurrent = true;
		const timer = setTimeout(async () => {
			const found = await latest.current(query);
			if (!isCurrent) return;
			setOutcome(found);
			setLoading(false);
		}, PAUSE);
		return () => {
			isCurrent = false;
			clearTimeout(timer);
		};
	}, [query, tries]);

	return {
		query,
		setQuery,
		isLoading,
		hits: query && Array.isArray(outcome) ? outcome : [],
		isNothing: outcome === "nothing",
		hasFailed: outcome === "failed",
		retry: () => setTries((count) => count + 1),
	};
}
