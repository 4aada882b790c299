import { makeAutoObservable } from "mobx";
import { flowFlags } from "./flow";

/** Unread notifications, and the device side of push messages. */
export const notification = makeAutoObservable({
	...flowFlags(),
	dashboardNotifObj: {
		count: 0,
		url: null as string | null,
		general_ids: [] as string[],
	},
	unsubscribeMessaging: () => {},

	unsubscribeMessagingHandler() {
		this.unsubscribeMessaging();
	},
	setInappNotifCount(up: boolean) {
		this.dashboardNotifObj.count = Math.max(
			0,
			this.dashboardNotifObj.count + (up ? 1 : -1),
		);
	},
	clearCount() {
		this.dashboardNotifObj.count = 0;
	},
});
