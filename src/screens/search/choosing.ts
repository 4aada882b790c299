import { type NavigationProp, useFocusEffect } from "@react-navigation/native";
import { useCallback, useRef } from "react";
import type { RouteParams } from "../../navigation/params";
import { _goto, leaveToTabs } from "../../navigation/service";
import { onBack } from "../../platform/back";
import type { Stores } from "../../stores";

/** A page that a link has opened alone leads to the tabs. */
export function leaveChoice(
	navigation: NavigationProp<RouteParams>,
	common: Stores["common"],
) {
	if (!common.isFromDyamicLink) return leaveToTabs(navigation);
	common.isFromDyamicLink = false;
	_goto(navigation, "TabNavigator", true);
}

/** The phone's own back press does what the page's does, while the page is in front. */
export function useBackPress(leave: () => void) {
	const latest = useRef(leave);
	latest.current = leave;
	useFocusEffect(useCallback(() => onBack(() => latest.current()), []));
}
