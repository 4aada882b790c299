import { makeAutoObservable } from "mobx";
import type { ResponseEnvelope } from "../services/client";
import * as api from "../services/familyDoctor";
import { bookings } from "./bookings";
import { flowFlags } from "./flow";
import { rows, whole } from "./forms";

/** The subscription to a doctor who looks after a family. */
const state = makeAutoObservable({
	...flowFlags(),

	// Of the booking in front: another one may be made while this is being paid.
	get isFamilyDocBookingActive(): boolean {
		return bookings.current.subscribing;
	},
	set isFamilyDocBookingActive(subscribing: boolean) {
		bookings.current.subscribing = subscribing;
	},
	get getFamilyDocBookingStatus(): boolean {
		return this.isFamilyDocBookingActive;
	},
	setFamilyDocBookingStatus(subscribing: boolean) {
		this.isFamilyDocBookingActive = subscribing;
	},
	get subscription_id(): string {
		return bookings.current.subscriptionId;
	},
	set subscription_id(id: string) {
		bookings.current.subscriptionId = id;
	},
	setSubscriptionId(id: string) {
		this.subscription_id = id;
	},
});

const flow = rows(state);

export const familyDoctor = Object.assign(state, {
	/** The plans, a page at a time. */
	getFamilyDoctorPackages: flow.judged(api.getFamilyDoctorPackageList, {
		adds: ({ metadata }: ResponseEnvelope) => ({ metadata }),
	}),
	/** The doctors of a plan; the answer as a whole, with how many pages there are. */
	getFamilyDoctorList: flow.judged(api.getFamilyDoctorList, {
		adds: whole<ResponseEnvelope<api.FamilyDoctorEntry[]>>,
	}),
	getFamilyDoctorSlots: flow.judged(api.getFamilyDoctorSlots),
	bookPackageSubscription: flow.judged(api.bookPackageSubscriptionService),
	packagePostbook: flow.judged(api.packagePostbookService),
	getFamilyDoctorInsuranceList: flow.judged(api.getFDoctorInsuranceList),
	getFamilyDoctorBio: flow.judged(api.getFamilyDoctorBioService),
});
