import { useEffect, useState } from "react";
import { firebase } from "../../../platform/firebase";
import { liveList } from "../../../platform/liveList";
import type { AppointmentRecord } from "../../../services/appointments";
import { USER_TYPE } from "../../../utility/enums";

/** Whether the nurse or lab technician of a visit can be written to: they have written first, and are not done yet. */
export function useProviderChat({ apnt_id, utid, status }: AppointmentRecord) {
	const [open, setOpen] = useState(false);
	const comes =
		status === 0 && (utid === USER_TYPE.NURSE || utid === USER_TYPE.LAB);
	useEffect(() => {
		if (!comes || !apnt_id) return;
		let stopDocument: (() => void) | undefined;
		let stopRoom: (() => void) | undefined;
		let left = false;
		const visit = apnt_id;
		function roomIsThere() {
			if (stopDocument || left) return;
			stopRoom?.();
			stopDocument = firebase.followDocument("Events", visit, (event) =>
				setOpen(event?.nextEvent !== "completed"),
			);
		}
		stopRoom = liveList.listen(`ProviderChatMessages/${apnt_id}`, {
			added: roomIsThere,
			ready: () => undefined,
			failed: () => undefined,
		});
		// What was there already may have been told before there was a way to stop.
		if (stopDocument) stopRoom();
		return () => {
			left = true;
			stopRoom?.();
			stopDocument?.();
			setOpen(false);
		};
	}, [apnt_id, comes]);
	return open;
}
