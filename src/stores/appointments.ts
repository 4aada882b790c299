import { makeAutoObservable } from "mobx";
import type {
	AppointmentPage,
	AppointmentRecord,
} from "../services/appointments";
import * as api from "../services/appointments";
import type { Answer, ResponseEnvelope } from "../services/client";
import { getPredictivesearch } from "../services/search";
import { twoDigits } from "../utility/twoDigits";
import {
	type ActionResult,
	type FlowFlags,
	flowFlags,
	serverFlow,
	turns,
} from "./flow";
import { UNANSWERED } from "./forms";

type Body = Record<string, unknown>;
type Call<T> = () => Promise<Answer<ResponseEnvelope<T>>>;

/** The calls differ in which of the server's two texts they tell, and in the name of what they answer with. */
interface Form {
	/** What a refusal tells. */
	refused?: "desc" | "message";
	/** What a success tells. */
	told?: "desc" | "message";
	/** `response` is the answer's data; `responce` is the whole answer. */
	gives?: "response" | "responce";
	/** A refusal answers with it too. */
	always?: boolean;
}

interface Result<T> extends ActionResult<T> {
	responce?: ResponseEnvelope<T>;
}

const whole: Form = { gives: "responce" };
const details: Form = { gives: "responce", refused: "desc", always: true };
const data: Form = { gives: "response", always: true };
const spoken: Form = { told: "desc", refused: "desc" };

/** One call, told in its own form. */
function ask<T>(
	store: FlowFlags,
	call: Call<T>,
	{ refused = "message", told = "message", gives, always }: Form = {},
): Promise<Result<T>> {
	const content = (body: ResponseEnvelope<T>) =>
		gives === "response" ? { response: body.data } : gives && { [gives]: body };
	const text = (
		{ desc, message }: ResponseEnvelope<T>,
		first: "desc" | "message",
	) => (first === "desc" ? desc || message : message || desc);
	return serverFlow<T, T>(store, call, {
		envelopeOnly: true,
		success: (body) => ({ message: text(body, told), ...content(body) }),
		refusal: (body) => ({
			message: text(body, refused),
			...(always && content(body)),
		}),
	}) as Promise<Result<T>>;
}

/** The whole answer under the name that others give its data. */
async function askWhole<T>(store: FlowFlags, call: Call<T>) {
	const { responce, ...result } = await ask(store, call, whole);
	return { ...result, response: responce };
}

const askForList = turns();

/** Keeps the list that comes. */
function keepList(
	store: FlowFlags & { appointmentList: AppointmentRecord[] },
	call: Call<AppointmentRecord[]>,
) {
	const isNewest = askForList();
	return serverFlow(store, call, {
		envelopeOnly: true,
		success: ({ message, data }) => {
			if (isNewest()) store.appointmentList = data;
			return { message, response: data };
		},
		refusal: ({ status, desc, message }) => ({
			status,
			message: desc || message,
		}),
		failure: { status: UNANSWERED },
	});
}

const noCall = {
	inVideo: false,
	isMinimized: false,
	isRinging: false,
	data: {} as Body,
	isAudio: true,
	isMic: true,
	/** Seconds of call time. */
	timer: 0,
	timerValue: "0 : 00 : 00",
	isCameraSwitch: false,
	isRemoteParticipant: true,
	tracksObj: {} as Body,
	videoTracks: {} as { participant?: { sid?: string } },
};

/** A mounted view of a video room. */
interface VideoView {
	flipCamera(): void;
	setLocalAudioEnabled(on: boolean): void;
	setLocalVideoEnabled(on: boolean): void;
	setRemoteAudioPlayback(playback: {
		participantSid?: string;
		enabled: boolean;
	}): void;
}

/** Appointments as the screens ask for them, and the one that is being moved. */
export const appointments = makeAutoObservable({
	...flowFlags(),
	appointmentList: [] as AppointmentRecord[],
	activeAppointments: [] as AppointmentRecord[],
	/** Chosen for another time or a follow-up; the slot screen reads it. */
	appointmentDocDetails: {} as AppointmentRecord,

	// The operator's interface names a call here, from this field to `videoCallData`, and below from
	// `rejectCall` on. No page uses it: the calls of the app are in `stores/videoConsultation`.
	twilioVideo: undefined as VideoView | undefined,
	participantAdded: false,
	videoCallData: { ...noCall, isVideo: true },

	reset() {
		this.error = false;
		this.message = undefined;
		this.appointmentList = [];
	},
	/** Nothing of one person's may be there for the next. */
	clearLists() {
		this.appointmentList = [];
		this.activeAppointments = [];
	},

	/** A page of the list; the grouped list has rows of rows. */
	getAppointmentsList(body: api.ListRequest, grouped = false) {
		type Page = AppointmentPage<AppointmentRecord | AppointmentRecord[]>;
		const call = () =>
			api.GetAppointmentsList(body, grouped) as Promise<Answer<Page>>;
		return serverFlow(this, call, {
			envelopeOnly: true,
			success: ({ message, data, metaData, filter }: Page) => ({
				message,
				response: data,
				metaData,
				filter,
			}),
			refusal: ({ status, message, desc }) => ({
				status,
				message: message || desc,
			}),
			failure: { status: UNANSWERED },
		}) as Promise<
			ActionResult<Page["data"]> & Pick<Page, "metaData" | "filter">
		>;
	},
	getAppointments(body: Body) {
		return keepList(this, () => api.MyAppointments(body));
	},
	getAppointmentScreenDetails() {
		return keepList(this, () => api.MyAppointmentsNewDesign());
	},
	getMultiPatientAppointments(
		body: Parameters<typeof api.MultiPatientAppointments>[0],
	) {
		return keepList(this, () => api.MultiPatientAppointments(body));
	},
	getUpCommingAppointments(body: Body) {
		return ask(this, () => api.MyAppointments(body), { gives: "response" });
	},

	appointmentHistory(request: { value?: string }) {
		return ask(this, () => api.AppointmentHistory(request), details);
	},
	multiPatientAppointmentHistory(request: { value?: string }) {
		return ask(this, () => api.multiPatAppointmentHistory(request), details);
	},

	cancelPolicy(apnt_id: string) {
		return ask(this, () => api.CancelPolicy({ apnt_id }), whole);
	},
	cancelAppointment(apnt_id: string, resch_cancel: boolean) {
		return ask(this, () => api.cancelAppointment({ apnt_id, resch_cancel }), {
			...details,
			told: "desc",
		});
	},
	getReasonDetails(body: { apnt_id?: string }) {
		return ask(this, () => api.GetReasonDetails(body), { gives: "response" });
	},
	newcancelAppointment(body: Parameters<typeof api.NewCancelAppointment>[0]) {
		return ask(this, () => api.NewCancelAppointment(body), data);
	},
	appointmnetslotAvailble(body: Body) {
		return ask(this, () => api.slotAvailble(body), whole);
	},
	appointmentReschedule(body: Body) {
		return ask(this, () => api.updateSchedule(body), whole);
	},

	appointmentFileShare(body: Body) {
		return ask(this, () => api.AppointmentFileShare(body), whole);
	},
	addreportToappointment(body: Body) {
		return ask(this, () => api.addreportToappointment(body), whole);
	},
	DeleteAppointmentAttachment(body: Body) {
		return ask(this, () => api.deleteAppointmentAttachment(body), spoken);
	},
	gettreatmentReferel(body: Body) {
		return askWhole(this, () => api.gettreatmentReferel(body));
	},
	getFeedbackDetail(body: Body) {
		return ask(this, () => api.GetFeedbackDetails(body));
	},
	getReportProblemDetail(body: Body) {
		return ask(this, () => api.GetReportProblemDetails(body), spoken);
	},

	getPredictivesearch(body: { query: string }) {
		return ask(this, () => getPredictivesearch(body), data);
	},
	getLabAPiList(body: Parameters<typeof api.getLabApiList>[0]) {
		return ask(this, () => api.getLabApiList(body), data);
	},
	getLabApiGraph(body: Parameters<typeof api.getLabApiGraph>[0]) {
		return ask(this, () => api.getLabApiGraph(body), data);
	},

	// For delivered components only, see `twilioVideo`.
	rejectCall() {
		Object.assign(this.videoCallData, noCall);
	},
	acceptCall() {
		Object.assign(this.videoCallData, { inVideo: true, isRinging: false });
	},
	onVideoCall(payload: Body) {
		Object.assign(this.videoCallData, { isRinging: true, data: payload });
	},
	switchParticipant() {
		const call = this.videoCallData;
		call.isRemoteParticipant = !call.isRemoteParticipant;
	},
	setVideoTracks(tracks: { participant?: { sid?: string } }) {
		this.videoCallData.videoTracks = tracks;
	},
	getTime(seconds: number) {
		const call = this.videoCallData;
		call.timer += seconds;
		const minutes = Math.floor(call.timer / 60);
		call.timerValue = `${Math.floor(minutes / 60)} : ${twoDigits(minutes % 60)} : ${twoDigits(call.timer % 60)}`;
	},
	switchCamera() {
		this.twilioVideo?.flipCamera();
	},
	micToggle() {
		this.twilioVideo?.setLocalAudioEnabled(this.videoCallData.isMic);
	},
	toggleVideo() {
		this.twilioVideo?.setLocalVideoEnabled(this.videoCallData.isVideo);
	},
	toggleAudio() {
		const { videoTracks, isAudio } = this.videoCallData;
		this.twilioVideo?.setRemoteAudioPlayback({
			participantSid: videoTracks.participant?.sid,
			enabled: isAudio,
		});
	},
	createAccessToken(body: Body) {
		return askWhole(this, () => api.createAccessToken(body));
	},
});
