import { makeAutoObservable, observableRef, runInAction } from "mobx";
import type { Socket as Connection } from "socket.io-client";
import { navigate } from "../navigation/service";
import { device } from "../platform/device";
import { RespondToVideocall } from "../services/videoCalls";
import { CallStatus } from "../utility/enums";
import { getToken } from "../utility/tokenUtil";

/** The record of a call, as the socket or a push message brings it. */
export interface CallPayload {
	/** "videocall" or "audiocall". */
	type?: string;
	provider?: string;
	doc_id?: string;
	docName?: string;
	docName_ar?: string;
	docProfile?: string;
	/** The appointment, which is also the call's room. */
	roomName?: string;
	/** The socket of the calling side. */
	sid?: string;
	[field: string]: unknown;
}

/** How long calls are ignored after one was answered or ended. */
const QUIET = 3000;

/** The one call that there can be at a time. Sheets and notices give way to it. */
export const videoConsultation = makeAutoObservable(
	{
		callStatus: CallStatus.DISCONNECTED as number,
		videocallPayload: undefined as CallPayload | undefined,
		socket: undefined as Connection | undefined,
		showModals: true,
		/** The room of the accepted call; chat messages for it belong to the call. */
		messageId: "",
		newMessage: false,
		/** One entry for each lot of chat messages that came during the call. */
		newMessageArr: [] as unknown[][],
		enableMiniRinger: false,
		blockBuffer: false,

		get status(): number {
			return this.callStatus;
		},
		get showModal(): boolean {
			return this.showModals;
		},
		get docName(): string | undefined {
			return this.videocallPayload?.docName;
		},
		get docProfile(): string | undefined {
			return this.videocallPayload?.docProfile;
		},
		get callInProgress(): boolean {
			return (
				this.callStatus === CallStatus.RINGING ||
				this.callStatus === CallStatus.CONNECTING ||
				this.callStatus === CallStatus.CONNECTED
			);
		},
		get getEnableMiniRinger(): boolean {
			return this.enableMiniRinger;
		},

		/** Handed over at every connection; the same one may come again. */
		videocallEventListner({ socket }: { socket: Connection }) {
			this.socket = socket;
			socket.off("VIDEO_CALL", callArrived).on("VIDEO_CALL", callArrived);
			socket.off("CALL_REJECTED", callEnded).on("CALL_REJECTED", callEnded);
		},

		/** A call that rings already is not replaced by another. */
		setVideocallPayload(record: CallPayload) {
			this.showModals = false;
			if (this.callStatus === CallStatus.RINGING) return;
			this.videocallPayload = record;
			if (this.callStatus !== CallStatus.USERCALL)
				this.callStatus = CallStatus.RINGING;
		},

		async declineCall({
			uid,
			notifyOnDecline = false,
		}: {
			uid?: string;
			notifyOnDecline?: boolean;
		}) {
			const { roomName, sid } = this.videocallPayload ?? {};
			const { socket } = this;
			this.setBlockBuffer();
			this.resetCallState();
			if (!socket) return;
			const [did, headerToken] = await Promise.all([
				device.uniqueId(),
				getToken(),
			]);
			socket.emit(
				"REJECT_CALL",
				JSON.stringify({ did, headerToken, dsid: sid, roomName }),
			);
			if (notifyOnDecline)
				await RespondToVideocall({ uid, roomName }).catch(() => undefined);
		},

		setBlockBuffer() {
			this.blockBuffer = true;
			setTimeout(() => runInAction(() => (this.blockBuffer = false)), QUIET);
		},

		resetCallState() {
			this.callStatus = CallStatus.DISCONNECTED;
			this.newMessage = false;
			this.messageId = "";
			this.showModals = true;
		},

		setEnableMiniRinger(small: boolean) {
			this.enableMiniRinger = small;
		},
		setNewChatLable() {
			this.newMessage = true;
		},
		setNewMessageArr(messages: unknown[]) {
			this.newMessageArr = messages.length
				? [...this.newMessageArr, messages]
				: [];
		},

		/** The appointment of a call that was missed, unless there is a call now. */
		handleMissedCall({ roomName }: CallPayload) {
			if (this.callInProgress || !roomName) return;
			navigate("UpcomingScreen", {
				apnt_id: roomName,
				notificationKey: true,
				key: "Upcoming",
			});
		},
	},
	{ socket: observableRef, videocallPayload: observableRef },
);

function callArrived(record: CallPayload) {
	if (!videoConsultation.blockBuffer)
		videoConsultation.setVideocallPayload(record);
}

function callEnded() {
	videoConsultation.setBlockBuffer();
	videoConsultation.setEnableMiniRinger(false);
	videoConsultation.setNewMessageArr([]);
	videoConsultation.resetCallState();
}
