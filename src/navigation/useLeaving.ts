import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect, useRef } from "react";

/** Runs a step when another page covers the one around; outside of pages never. */
export function useLeaving(step: () => void) {
	const navigation = useContext(NavigationContext);
	const latest = useRef(step);
	latest.current = step;
	useEffect(
		() => navigation?.addListener("blur", () => latest.current()),
		[navigation],
	);
}
