import { makeAutoObservable } from "mobx";
import {
	type BookingRequest,
	getBloodProgramService,
	postProgramDetailsData,
} from "../services/bookings";
import { flowFlags, serverFlow } from "./flow";

/** The programmes of people who give blood again and again. */
export const bloodDonation = makeAutoObservable({
	...flowFlags(),

	getBloodProgram(body: BookingRequest) {
		return serverFlow(this, () => getBloodProgramService(body), {
			envelopeOnly: true,
			success: ({ message, data, status }) => ({
				message,
				response: data,
				status,
			}),
			refusal: ({ status }) => ({ status }),
		});
	},
	postProgramDetails(body: { sub_id: string }) {
		return serverFlow(this, () => postProgramDetailsData(body), {
			envelopeOnly: true,
			success: ({ message, data }) => ({ message, response: data }),
		});
	},
});
