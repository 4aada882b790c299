import { type NavigationProp, useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useRef, useState } from "react";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs, toHome } from "../../navigation/service";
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
	toHome(navigation);
}

/** The phone's own back press does what the page's does, while the page is in front. */
export function useBackPress(leave: () => void) {
	const latest = useRef(leave);
	latest.current = leave;
	useFocusEffect(useCallback(() => onBack(() => latest.current()), []));
}

export interface Offer<T> {
	loading: boolean;
	/** Absent when the server has refused or has not answered. */
	answer?: T;
	message?: string;
	again: () => void;
}

/** What a page offers, asked for as it opens; a failure can be asked again. */
export function useOffer<T>(
	ask: () => Promise<{ error: boolean; message?: string; response?: T }>,
): Offer<T> {
	const [asked, setAsked] = useState<Omit<Offer<T>, "again">>({
		loading: true,
	});
	const first = useRef(ask).current;
	const again = useCallback(async () => {
		setAsked({ loading: true });
		const { error, message, response } = await first();
		setAsked({
			loading: false,
			answer: error ? undefined : response,
			message,
		});
	}, [first]);
	useEffect(() => {
		again();
	}, [again]);
	return { ...asked, again };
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
