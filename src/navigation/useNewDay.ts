import { useEffect, useRef } from "react";
import { useToday } from "../utility/useToday";
import { useInFront } from "./useInFront";

/** For a page with the times of one day: open past midnight, it would offer yesterday. */
export function useNewDay(day: string, goTo: (today: string) => void) {
	const today = useToday();
	const inFront = useInFront();
	const latest = useRef({ day, goTo });
	latest.current = { day, goTo };
	useEffect(() => {
		if (inFront && latest.current.day < today) latest.current.goTo(today);
	}, [inFront, today]);
}
