import type { RouteName } from "../navigation/names";
import type { RouteParams } from "../navigation/params";
import { pages } from "../navigation/service";
import { stores } from "../stores";
import { PRODUCT_ID, ServicesType as Service } from "../utility/enums";
import { type RouteEntry, routes } from "./routes";

/*
 * Some bookings can be begun while the page that ends them is still being built. Their
 * ways in close here, before anyone types, chooses or pays, and open by themselves as
 * soon as that page is in the route table. When the last one is, this file can go.
 */

pages.isBuilt = (name) => Boolean((routes[name] as RouteEntry).screen);

const ends: Record<number, RouteName> = {
	[Service.CAREGIVER]: "CaregiverConfirmation",
	[Service.BLOOD_DONATION]: "BloodEnroll",
	[Service.PRE_EMPLOYMENT]: "PreEmploymentConfirmation",
};

/** Where the booking under way will end, if the page that is to open belongs to it. */
function endOf(to: string, params?: object): RouteName | undefined {
	const { bookings, common } = stores;
	if (to === "WebPage") {
		// Nothing comes along on the way back to an open page.
		const { serviceData } = (params ?? {}) as Partial<RouteParams["WebPage"]>;
		const { prd_id } = (serviceData ?? {}) as { prd_id?: string };
		return prd_id === PRODUCT_ID.CAREGIVER
			? ends[Service.CAREGIVER]
			: undefined;
	}
	// A guest would sign in first.
	const step = to === "AuthFlow" ? common.navigationScreen : to;
	if (step !== "CommonPatientDetails") return undefined;
	const resultsAtOnce =
		bookings.getSlectedPatienList.length > 0 && !bookings.isForchronicDisease;
	// Whoever is free ends these, whatever the service.
	if (bookings.instuntconsultation_prd_id || resultsAtOnce) return undefined;
	return ends[bookings.service ?? -1];
}

interface Step {
	name?: string;
	params?: object;
	pop?: boolean;
}

/** The step itself, or in its place the missing end, which says that it is not available yet. */
export function openStep(step: Step): Step {
	const end = step.name && endOf(step.name, step.params);
	if (!end || (routes[end] as RouteEntry).screen) return step;
	return { ...step, name: end, params: undefined };
}
