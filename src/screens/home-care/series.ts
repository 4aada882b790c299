import type { SeriesSession } from "../../services/homeCare";
import type { Slot } from "../../services/search";
import type { Stores } from "../../stores";
import { ServicesType, USER_TYPE } from "../../utility/enums";

/** A visit of a series as it stands on the page. */
export interface PlannedSession extends SeriesSession {
	/** What is wrong with it, under its card until a time is chosen. */
	errorMsg?: string;
}

/** What the search has handed over: the provider, the plan, and the time that was tapped. */
export interface SeriesRequest {
	eid?: string;
	emp_id?: string;
	sesn_id?: string;
	[field: string]: unknown;
}

/**
 * Two visits cannot begin at once. In a series of several, nor can the time be taken
 * that the visit itself has already.
 */
export const clashes = (
	sessions: PlannedSession[],
	day: string,
	{ strt_tym }: Slot,
) =>
	sessions.length > 1 &&
	sessions.some(
		(session) => session.date === day && session.strt_tym === strt_tym,
	);

export const withoutTime = (
	session: PlannedSession,
	day = session.date,
	slot = session.slot,
): PlannedSession => ({
	...session,
	date: day,
	slot,
	strt_tym: "",
	end_tym: "",
	slct_slt_id: "",
});

export const withTime = (
	{ errorMsg: _, ...session }: PlannedSession,
	date: string,
	{ slt_id, strt_tym, end_tym }: Slot,
): PlannedSession => ({
	...session,
	date,
	slct_slt_id: slt_id,
	strt_tym,
	end_tym,
});

/** The sessions from which one has lost its time to someone else since it was chosen. */
export const without = (
	sessions: PlannedSession[],
	free: Map<string, Slot[]>,
	errorMsg: string,
) =>
	sessions.map((session) => {
		const slot = free.get(session.date ?? "");
		if (!slot || !session.strt_tym) return session;
		const stands = slot.some(
			({ strt_tym, available }) =>
				available !== false && strt_tym === session.strt_tym,
		);
		return stands
			? { ...session, slot }
			: { ...withoutTime(session, session.date, slot), errorMsg };
	});

/** The free times of the chosen provider on a day; nothing when no answer came. */
export async function askDay(
	{ bookings, talvo }: Stores,
	{ eid, emp_id }: SeriesRequest,
	date: string,
): Promise<{ slots?: Slot[]; message?: string }> {
	const { lat, lng: lon } = talvo.coordinates;
	const physiotherapy =
		bookings.service === ServicesType.PHYSIOTHERAPIST_SESSION;
	const { error, message, response } = await bookings.selectDate(
		physiotherapy
			? { date, emp_id, lat, lon }
			: { date, eid, gnd: bookings.gender, lat, lon },
		physiotherapy ? USER_TYPE.PHYSIO : USER_TYPE.NURSE,
	);
	if (error) return { message };
	// A day without times may come without a list.
	return { slots: response ?? [] };
}

/** The booking of the visits, as the servers take it. */
export const seriesRequest = (
	{ bookings, talvo }: Stores,
	{ eid, emp_id, sesn_id }: SeriesRequest,
	sessions: PlannedSession[],
) => ({
	...talvo.seriesPlace,
	sessions: sessions.map(({ date, strt_tym, end_tym }) => ({
		date,
		strt_tym,
		end_tym,
	})),
	...(bookings.service === ServicesType.PHYSIOTHERAPIST_SESSION
		? { emp_id, sess_id: sesn_id }
		: {
				eid,
				gnd: bookings.gender,
				sess_num: sesn_id,
				tasks: bookings.getSelectedTask,
			}),
});
