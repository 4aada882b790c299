import { makeAutoObservable, observableRef, runInAction } from "mobx";
import type { AttachmentEntry } from "../../../services/appointments";
import type { InstantConsultationRecord } from "../../../services/bookings";
import type { Stores } from "../../../stores";
import { type ActionResult, turns } from "../../../stores/flow";
import { type Reason, wordsFor } from "../../../stores/instantWords";
import { voiceNote } from "../../../stores/voiceNote";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";

type Answer = ActionResult<InstantConsultationRecord> & { refused?: boolean };

export const say = (text?: string, place = "top") =>
	TOAST_REF.ShowToastFunction(text || getString("smethngwrng"), 2000, place);

/** One request for a doctor right now, as both of its pages follow it. */
export function createRequest(
	{ appointments, authentication, bookings }: Stores,
	apnt_id: string,
	ask: (body: { apnt_id: string }) => Promise<Answer>,
	/** Another page may lie above, perhaps another booking with reports of its own. */
	isInFront: () => boolean,
) {
	const begin = turns();
	const words = wordsFor(authentication.personalData?.uid, apnt_id);
	let closed = false;

	const request = makeAutoObservable(
		{
			record: undefined as InstantConsultationRecord | undefined,
			/** Why there is nothing to show. */
			problem: "",
			/** Something is being changed. */
			busy: false,
			/** What was written or said and could not be stored stays, also for the next page. */
			words,
			/** Its shared reports were read, or changed, while another page was in front. */
			behind: false,

			/** Quiet once something is shown. What the server refuses comes back as its answer. */
			async load(): Promise<Answer> {
				if (closed) return { error: false };
				const isNewest = begin();
				request.problem = "";
				const answer = await ask({ apnt_id });
				if (closed || !isNewest()) return { error: false };
				if (!answer.error && answer.response) request.keep(answer.response);
				else if (!request.record)
					runInAction(() => {
						request.problem = answer.message || getString("smethngwrng");
					});
				return answer;
			},
			keep(record: InstantConsultationRecord) {
				if (closed) return;
				// What was asked for earlier tells of an earlier time.
				begin();
				request.record = record;
				request.behind = !isInFront();
				if (!request.behind)
					bookings.setmedicalReportList(record.medi_pres_att ?? []);
			},
			/** Said as the list of papers opens, which shares some behind this page. */
			chooseReports() {
				request.behind = true;
			},
			/** Who looks at the page next may be someone else. */
			forget() {
				begin();
				request.record = undefined;
			},
			close() {
				closed = true;
			},

			addFiles: (curr_medi_att: object[]) => add({ curr_medi_att }),
			/** A written note, or the kept voice note; without either the stored one goes. */
			async updateReasons(...reason: Reason) {
				const [skipUpload, isText, text] = reason;
				const kind = isText ? "text" : "note";
				// Each open page of the request tells of a recording that has ended.
				const spoken = isText || skipUpload ? "" : words.note.AudioPath;
				if (spoken && spoken === words.uploading) return;
				if (spoken) words.uploading = spoken;
				const isNewest = words.told[kind]();
				words.unsent[kind] = reason;
				words.sending += 1;
				const stored = await (isText
					? add({ reason: text })
					: skipUpload
						? add({ reason_att: "" })
						: addNote());
				runInAction(() => {
					words.sending -= 1;
					if (spoken) words.uploading = "";
					if (stored && isNewest()) words.unsent[kind] = undefined;
				});
			},
			sendAgain() {
				for (const reason of Object.values(words.unsent))
					if (reason) request.updateReasons(...reason);
			},
			/** A report of the medical file may have no id: then the others are stored in its place. */
			remove: (entry: AttachmentEntry) =>
				entry.id
					? change(() =>
							appointments.DeleteAppointmentAttachment({
								apnt_id,
								img_id: entry.id,
								is_multi_patient: false,
							}),
						)
					: add({
							medi_pres_att: bookings.medicalReportList.filter(
								(other) => other !== entry,
							),
						}),
		},
		{ record: observableRef, words: false },
	);
	words.reload = request.load;

	/** Every change is stored at once, and then the request is read again: by the next page, if that is open by then. */
	async function change(send: () => Promise<ActionResult<unknown>>) {
		request.busy = true;
		const { error, message } = await send();
		// Also after a failure: perhaps only the answer was lost. Another try need not wait for it.
		const reading = words.reload();
		if (!error) await reading;
		else if (!closed) say(message);
		runInAction(() => (request.busy = false));
		return !error;
	}
	const add = (added: object) =>
		change(() =>
			appointments.addreportToappointment({
				apnt_id,
				is_multi_patient: false,
				...added,
			}),
		);

	async function addNote() {
		const { note } = words;
		const { AudioPath } = note;
		request.busy = true;
		const reason_att = await voiceNote.upload(note);
		runInAction(() => (request.busy = false));
		const stored = reason_att !== "" && (await add({ reason_att }));
		// Another one may have been recorded meanwhile.
		if (stored && note.AudioPath === AudioPath)
			runInAction(() => (note.AudioPath = ""));
		return stored;
	}

	return request;
}

export type InstantRequest = ReturnType<typeof createRequest>;

const DAY = 86_400;
const secondsOf = (time = "") => {
	const [hours, minutes, seconds] = time.split(":").map(Number);
	return hours * 3600 + minutes * 60 + seconds;
};

/** Whole seconds that the search lasts; one may begin before midnight and end after it. */
export function windowOf({
	isRequestActive,
	requestStartTime,
	requestEndTime,
}: InstantConsultationRecord): number {
	if (!isRequestActive) return 0;
	const length = secondsOf(requestEndTime) - secondsOf(requestStartTime);
	if (length >= 0) return length;
	return length + DAY < 3600 ? length + DAY : 0;
}
