import { post } from "./calls";

/** One appointment or order, as lists, cards and detail screens read it. */
export interface AppointmentRecord {
	apnt_id?: string;
	order_id?: string;
	status?: number | string;
	trackingData?: unknown;
	tracking_status?: string;
	[field: string]: unknown;
}

export const MultiPatientAppointments = post<
	AppointmentRecord[],
	{ upcomming: boolean }
>("multiPatientMyAppointments");
