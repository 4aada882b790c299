import { useEffect, useState } from "react";
import { AppState } from "react-native";
import { today } from "./calendars";

/** The local day. A screen that stays open past midnight, or wakes up on another day, is drawn again. */
export function useToday(): string {
	const [day, setDay] = useState(today);

	// biome-ignore lint/correctness/useExhaustiveDependencies: each day has its own midnight
	useEffect(() => {
		const check = () => setDay(today());
		const midnight = new Date();
		midnight.setHours(24, 0, 1, 0);
		const timer = setTimeout(check, midnight.getTime() - Date.now());
		const subscription = AppState.addEventListener("change", check);
		return () => {
			clearTimeout(timer);
			subscription.remove();
		};
	}, [day]);

	return day;
}
