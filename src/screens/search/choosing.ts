import { type NavigationProp, useFocusEffect } from "@react-navigation/native";
import { useCallback, useRef } from "react";
import type { RouteParams } from "../../navigation/params";
import { _goto, leaveToTabs } from "../../navigation/service";
import { onBack } from "../../platform/back";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";

/** A department was chosen, before a list of doctors or in it. */
export function logDepartment(
	{ bookings, talvo }: Pick<Stores, "bookings" | "talvo">,
	department_id: string,
	department_name?: string,
) {
	const used = bookings.serviceUsed || undefined;
	const { geoLat, geoLng } = talvo.getLocation;
	for (const event of ["event_search_service", "department_select"])
		LOG_EVENT(event, {
			service_id: used?.stid,
			service_name: used?.name,
			department_name,
			department_id,
			latitude: geoLat,
			longitude: geoLng,
		});
}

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
