import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useRef } from "react";
import { onBack } from "../platform/back";

/** The phone's own back press does what the page's does, while the page is in front. */
export function useBackPress(leave: () => void) {
	const latest = useRef(leave);
	latest.current = leave;
	useFocusEffect(useCallback(() => onBack(() => latest.current()), []));
}
