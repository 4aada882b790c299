import { makeAutoObservable } from "mobx";
import type { ConfirmationRecord } from "../services/bookings";
import type { ResponseEnvelope } from "../services/client";
import * as api from "../services/familyDoctor";
import { bookings } from "./bookings";
import { type ActionResult, flowFlags, serverFlow, told } from "./flow";

/** Every call is judged by its envelope and answers with its data. */
const judged = { envelopeOnly: true } as const;

/** The subscription to a doctor who looks after a family. */
export const familyDoctor = makeAutoObservable({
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

	/** The plans, a page at a time. */
	getFamilyDoctorPackages(
		...sent: Parameters<typeof api.getFamilyDoctorPackageList>
	) {
		return serverFlow(this, () => api.getFamilyDoctorPackageList(...sent), {
			...judged,
			success: (body) => ({ ...told(body), metadata: body.metadata }),
		}) as Promise<
			ActionResult<api.FamilyPlanPage> & Pick<ResponseEnvelope, "metadata">
		>;
	},
	/** The doctors of a plan; the answer as a whole, with how many pages there are. */
	getFamilyDoctorList(...sent: Parameters<typeof api.getFamilyDoctorList>) {
		return serverFlow(this, () => api.getFamilyDoctorList(...sent), {
			...judged,
			success: (body) => ({ message: body.message, response: body }),
		}) as Promise<ActionResult<ResponseEnvelope<api.FamilyDoctorEntry[]>>>;
	},
	getFamilyDoctorSlots(...sent: Parameters<typeof api.getFamilyDoctorSlots>) {
		return serverFlow(this, () => api.getFamilyDoctorSlots(...sent), {
			...judged,
			success: told,
		});
	},
	bookPackageSubscription(
		...sent: Parameters<typeof api.bookPackageSubscriptionService>
	) {
		return serverFlow(this, () => api.bookPackageSubscriptionService(...sent), {
			...judged,
			success: told,
		});
	},
	/** A refusal tells the server's status, so that it is told apart from no answer. */
	packagePostbook(subscription: { sub_id: string }) {
		return serverFlow(this, () => api.packagePostbookService(subscription), {
			...judged,
			success: told,
			refusal: ({ status }) => ({ status }),
		}) as Promise<ActionResult<ConfirmationRecord> & { status?: number }>;
	},
	getFamilyDoctorInsuranceList() {
		return serverFlow(this, () => api.getFDoctorInsuranceList(), {
			...judged,
			success: told,
		});
	},
	getFamilyDoctorBio(
		...sent: Parameters<typeof api.getFamilyDoctorBioService>
	) {
		return serverFlow(this, () => api.getFamilyDoctorBioService(...sent), {
			...judged,
			success: told,
		});
	},
});
