import { navigationRef } from "../../navigation/service";
import type { Stores } from "../../stores";

/** Of the page on top, whatever is open inside it. */
const pageInFront = () => {
	const { routes = [], index = 0 } = navigationRef.getRootState() ?? {};
	return routes[index]?.key;
};

let stop = () => {};

/**
 * The way back from a page that a link has opened leads to the tabs. Pages that are
 * opened from it lead back to it, like any others.
 */
export function leadsToTabs(common: Stores["common"]) {
	stop();
	common.isFromDyamicLink = true;
	let linked: string | undefined;
	stop = navigationRef.addListener("state", () => {
		const page = pageInFront();
		linked ??= page;
		if (page === linked) return;
		stop();
		common.isFromDyamicLink = false;
	});
}
