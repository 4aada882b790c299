/*
 * Adds, removes and picks the files of a visit, and gives the page what it needs to show them.
 * Requests that add or remove go through change, which holds busy and tells of failures, so add
 * and remove go on only with a good answer and then write it into the visit. Reports from the
 * medical file live in the bookings store instead, and the visit has to be told when that list
 * changes on its behalf.
 */
import type { StackNavigationProp } from "@react-navigation/stack";
import { useState } from "react";
import type { AttachmentRecord } from "../../../components/files/useUploads";
import { useUploads } from "../../../components/files/useUploads";
import type { RouteParams } from "../../../navigation/params";
import type { AttachmentEntry } from "../../../services/appointments";
import { useStores } from "../../../stores/context";
import { LOG_EVENT } from "../../../utility/analytics";
import { getString } from "../../../utility/language";
import { sameId } from "../../../utility/sameId";
import { TOAST_REF } from "../../../utility/toastRef";
import { addressedTo } from "../reports";
import type { Visit } from "./visit";

/**
 * An empty message falls back to the general one too, not just a missing one.
 */
const say = (text?: string) =>
	TOAST_REF.ShowToastFunction(text || getString("smethngwrng"), 2000);

/** The files of a visit that lies ahead: its own, and those that come out of the medical file. */
export function useVisitFiles(
	visit: Visit,
	navigation: StackNavigationProp<RouteParams>,
) {
	const { appointments, bookings } = useStores();
	const [busy, setBusy] = useState(false);
	const record = visit.record ?? {};
	const { patientDetails = [] } = record;
	const uploads = useUploads({ onAdded: add, outlives: true });

	/** Busy while the server is asked; whatever it says in the end is shown. */
	async function change<Answer extends { error: boolean; message?: string }>(
		ask: () => Promise<Answer>,
	): Promise<Answer | undefined> {
		setBusy(true);
		const answer = await ask();
		setBusy(false);
		if (!answer.error) return answer;
		say(answer.message);
		// Only the answer may have been lost.
		visit.update();
		return undefined;
	}

	async function add(curr_medi_att: AttachmentRecord[]) {
		const answer = await change(() =>
			appointments.addreportToappointment({
				...addressedTo(record),
				curr_medi_att,
			}),
		);
		// The failure has already been told by change, which has also had the visit read again.
		if (!answer) return;
		visit.change({ durg_history: answer.responce?.data ?? [] });
		LOG_EVENT("event_upcoming_add_report", {
			apnt_id: record.apnt_id,
			filename: curr_medi_att[0]?.file_nme,
		});
	}

	async function remove(entry: AttachmentEntry, fromMedicalFile: boolean) {
		// A second removal during the first would start from a list that still holds the first
		// file.
		if (busy) return;
		// Compared by identity, so the entry must be the very object in the list; any other, such
		// as a file of the visit itself, leaves the list whole.
		const others = bookings.medicalReportList.filter(
			(other) => other !== entry,
		);
		const { id } = entry;
		// Taken before the server is asked, since another booking may be the current one by the
		// time it answers.
		const own = bookings.current;
		// Without a number nothing says which one goes: the others are stored in its place.
		const answer = await change<{ error: boolean; message?: string }>(() =>
			id
				? appointments.DeleteAppointmentAttachment({
						...addressedTo(record),
						img_id: id,
					})
				: appointments.addreportToappointment({
						...addressedTo(record),
						medi_pres_att: others,
					}),
		);
		if (!answer) return;
		if (fromMedicalFile)
			bookings.inBooking(own, () => {
				// Set before claimReports, which notes the present list as the visit's own. In the
				// other order close would find a list it does not know, and would not give the
				// booking below its values back.
				bookings.setmedicalReportList(others);
				visit.claimReports();
			});
		// Starts from visit.record as it is now: the record read at render may have been replaced
		// during the request.
		if (id)
			visit.change({
				durg_history: visit.record?.durg_history?.filter(
					(file) => !sameId(file.id, id),
				),
			});
		if (answer.message) say(answer.message);
	}

	function pick() {
		// Said before the list opens, so that the first handOver on the way back keeps what was
		// shared instead of laying an older record over it.
		visit.chooseReports();
		navigation.navigate("SelectPrescriptionModal", {
			selectedPatient: patientDetails[0],
			isfromDetailsPage: true,
			upcomingData: record,
		});
	}

	return {
		busy: busy || uploads.busy,
		sheets: uploads.sheets,
		note: {
			reportAttachmentData: record.durg_history,
			medicalreportList: bookings.getMedicalReportList,
			relationId: patientDetails.map(({ rel_id }) => rel_id),
			uploadReport: uploads.open,
			uploadFromTalvo: pick,
			deleteAttachment: remove,
		},
	};
}
