import type { NavigationProp } from "@react-navigation/native";
import { useState } from "react";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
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

/** A page that a link has opened alone leads to the tabs, another one back. */
export function leaveChoice(
	navigation: NavigationProp<RouteParams>,
	common: Stores["common"],
) {
	common.isFromDyamicLink = false;
	leaveToTabs(navigation);
}

/** What is ticked in a list, in the list's own order whatever the order of the taps. */
export function useTicks(ids: string[], several = true) {
	const [ticked, setTicked] = useState<string[]>([]);
	return {
		chosen: ids.filter((id) => ticked.includes(id)),
		tick: (id: string) =>
			setTicked((before) => (several ? toggled(before, id) : [id])),
	};
}

export const toggled = (list: string[], id: string) =>
	list.includes(id) ? list.filter((other) => other !== id) : [...list, id];
