import { makeAutoObservable } from "mobx";
import { PackagePostbook } from "../services/bookings";
import { flowFlags, serverFlow } from "./flow";

/** The subscription to a doctor who looks after a family. */
export const familyDoctor = makeAutoObservable({
	...flowFlags(),
	/** What is being paid and confirmed is a subscription, whatever was booked before. */
	familyDocBookingStatus: false,
	subscription_id: "",

	get getFamilyDocBookingStatus(): boolean {
		return this.familyDocBookingStatus;
	},
	setFamilyDocBookingStatus(subscribing: boolean) {
		this.familyDocBookingStatus = subscribing;
	},
	setSubscriptionId(id: string) {
		this.subscription_id = id;
	},

	packagePostbook(subscription: { sub_id: string }) {
		return serverFlow(this, () => PackagePostbook(subscription), {
			envelopeOnly: true,
			success: ({ message, data }) => ({ message, response: data }),
		});
	},
});
