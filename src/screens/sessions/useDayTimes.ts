import { useEffect, useState } from "react";
import type { SessionRecord } from "../../services/programs";
import type { Slot } from "../../services/search";
import { useStores } from "../../stores/context";
import type { Day } from "../../utility/calendars";
import { USER_TYPE } from "../../utility/enums";
import { TOAST_REF } from "../../utility/toastRef";

/** An appointment that is moved: its id, its kind of provider, whether it is by video. */
export interface MovedVisit {
	appId?: string;
	utid?: string;
	isfortele?: boolean;
}

export interface DayTimes {
	slots: Slot[];
	/** In place of the times of a day that has none. */
	none?: { messageBold?: string; img?: string; message?: string };
	/** No answer came, which is another thing than a day without times. */
	failed?: boolean;
}

const nextVisit = (
	day: Day,
	{ sub_id, utid, eid, gnd, emp_id }: SessionRecord,
) =>
	!sub_id
		? {}
		: utid === USER_TYPE.NURSE
			? { date: day, eid, gnd, sub_id }
			: { date: day, emp_id, sub_id };

/** The times on a day of the next visit of a series, or of one that is moved; nothing while they are asked for. */
export function useDayTimes(
	day: Day,
	session: SessionRecord = {},
	moved?: MovedVisit,
) {
	const { bookings } = useStores();
	const [times, setTimes] = useState<DayTimes>();
	const [asked, setAsked] = useState(0);

	// biome-ignore lint/correctness/useExhaustiveDependencies: a sheet stays with what it was opened for
	useEffect(() => {
		let isCurrent = true;
		setTimes(undefined);
		const answer = moved
			? bookings.selectDate(
					{ date: day, apnt_id: moved.appId },
					moved.utid,
					true,
					moved.isfortele,
				)
			: bookings.selectDate(nextVisit(day, session), session.utid);
		answer.then(({ error, message, response, messageBold, img }) => {
			if (!isCurrent) return;
			if (error) TOAST_REF.ShowToastFunction(message, 2000, "top");
			const slots = Array.isArray(response) ? response : [];
			setTimes({
				slots: slots
					.filter(Boolean)
					.map((slot) => ({ ...slot, available: slot.available !== false })),
				none: messageBold ? { messageBold, img, message } : undefined,
				failed: error,
			});
		});
		return () => {
			isCurrent = false;
		};
	}, [day, asked]);

	return { times, again: () => setAsked((count) => count + 1) };
}
