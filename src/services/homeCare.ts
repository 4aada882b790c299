import type { EndpointKey } from "../utility/endpointPaths";
import type { BookingRequest } from "./bookings";
import { post } from "./calls";
import type { Slot } from "./search";

const send = <T = unknown>(key: EndpointKey) => post<T, BookingRequest>(key);

// Caregivers

export interface CaregiverPackage {
	code: string;
	name?: string;
	desc?: string;
	/** How long it can be had, and for which hours, as the server words it. */
	days?: string;
	hours?: string;
	img?: string;
}
export interface CaregiverOffer {
	static?: { how?: { title?: string; content?: string } };
	packages?: CaregiverPackage[];
}
export interface CaregiverDuration {
	week?: string;
	hours?: string;
	price_text?: string;
	price?: number;
	currency?: string;
	/** The server's own number of this price. */
	price_index?: number;
}
export interface CaregiverDetails extends CaregiverPackage {
	includes?: string[];
	durations?: CaregiverDuration[];
}

export const getCareGiverList = post<CaregiverOffer>("careGiverList");
export const getCareGiverDetails = send<CaregiverDetails>("careGiverDetails");
export const getCareGiverPatientDetails = send("careGiverPatientDetails");

// Visits in a series

export interface SessionTaskItem {
	tsk_id: string;
	tsk_nm?: string;
	desc?: string;
	starting_price?: string;
	inclusions?: string[];
}

/** One visit of a series: without a start it has no time yet. */
export interface SeriesSession {
	sesn_id?: string;
	/** Which visit it is. */
	timng_lbl?: string;
	date?: string;
	strt_tym?: string;
	end_tym?: string;
	slct_slt_id?: Slot["slt_id"];
	/** The times of `date`. */
	slot?: Slot[];
}
export interface SessionSeriesDetails {
	sessn_count_lbl?: string;
	shw_all_slts?: boolean;
	visit_title?: string;
	actv_sesn?: SeriesSession;
	upcmg_sesn?: SeriesSession[];
}

export const nurseSesnTaskList = send<SessionTaskItem[]>("nurseSesnTaskList");
export const getSeries = (body: BookingRequest, physiotherapy?: boolean) =>
	send<SessionSeriesDetails>(
		physiotherapy ? "physioSessionDetails" : "sessionDetail",
	)(body);
