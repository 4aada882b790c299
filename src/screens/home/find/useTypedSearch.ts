import { useEffect, useRef, useState } from "react";

/** A pause in typing of this length starts the search. */
const PAUSE = 500;

/**
 * What is typed, and what a server finds for it. Only the answer to the text that
 * stands in the field is kept, however late the others come.
 */
export function useTypedSearch<Hit>(
	search: (query: string) => Promise<Hit[] | undefined>,
) {
	const [query, setQuery] = useState("");
	/** Undefined while nothing has been found out about the text. */
	const [found, setFound] = useState<{ query: string; hits?: Hit[] }>();
	const latest = useRef(search);
	latest.current = search;

	useEffect(() => {
		if (!query) return setFound(undefined);
		let isCurrent = true;
		const timer = setTimeout(async () => {
			const hits = await latest.current(query).catch(() => undefined);
			if (isCurrent) setFound({ query, hits });
		}, PAUSE);
		return () => {
			isCurrent = false;
			clearTimeout(timer);
		};
	}, [query]);

	return {
		query,
		setQuery,
		/** The list of the last answer stays until the next one is there. */
		hits: query ? (found?.hits ?? []) : [],
		isLoading: Boolean(query) && found?.query !== query,
		hasFailed: Boolean(query) && Boolean(found) && !found?.hits,
	};
}
