import { makeAutoObservable, observableRef } from "mobx";
import type { Socket as Connection } from "socket.io-client";
import type { CallPayload } from "../../services/videoCalls";
import { CallStatus } from "../../utility/enums";
import { twoDigits } from "../../utility/twoDigits";

/** Whom the patient calls. */
export interface Callee {
	type: "videocall" | "audiocall";
	/** The appointment, or what the tracked visit calls its room. */
	roomName: string;
	/** The provider's user id. */
	doc_id: string;
	name: string;
	photo?: string;
	/** The line under the name; false leaves it out. */
	subTitle?: string | false;
}

/** What there is while nobody calls. Whatever ends a call leads back here. */
export const noCall = () => ({
	callStatus: CallStatus.DISCONNECTED as number,
	/** Whole seconds since this side has been in the room. */
	timer: 0,
	/** What nobody has asked for, such as a greeting, waits until a call has ended. */
	showModals: true,
	/** While the patient's own call rings out. */
	callee: undefined as Callee | undefined,

	// True while it is off.
	mute: false,
	video: false,
	audio: false,
	/** The camera was turned round. */
	camera: false,
	whiteVirtualBGEnabled: false,
	blurVirtualBGEnabled: false,
	isDefaultBackgroundActive: false,

	/** Who else is in the room. */
	peerIds: [] as string[],
	/** The other side's picture has stopped. */
	isPaused: false,
	/** The line is being mended. */
	isBroken: false,
	/** The patient's own picture is the large one. */
	isLocal: false,
	isThumbnailView: false,
	enableMiniRinger: false,

	/** The room of the accepted call; chat messages for it belong to the call. */
	messageId: "",
	newMessage: false,
	/** One entry for each lot of chat messages that came during the call. */
	newMessageArr: [] as unknown[][],
	/** The chat was opened from the call, and is still open. */
	isChatEnabled: false,
});

/** The one call that there can be at a time. */
export const createCallState = () =>
	makeAutoObservable(
		{
			...noCall(),
			/** Of the call there is, or of the last one. */
			videocallPayload: undefined as CallPayload | undefined,
			socket: undefined as Connection | undefined,
			/** Calls are ignored for a moment after one was answered or ended. */
			blockBuffer: false,
			/** A long call has ended: a good moment to ask what they think of the app. */
			rateUs: false,
			/** Each change of it brings the call back to its full size, or makes it small. */
			resumeVideoFlag: false,
			isKeyboardOpen: false,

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
			/** Nothing else can be seen: a call that is small leaves the rest of the app in sight. */
			get fillsWindow(): boolean {
				switch (this.callStatus) {
					case CallStatus.DISCONNECTED:
						return false;
					case CallStatus.RINGING:
						return !this.enableMiniRinger;
					case CallStatus.CONNECTED:
						return !this.isThumbnailView;
					default:
						return true;
				}
			},
			/** "1 : 02 : 05"; a day is followed by 0 again. */
			get callDuration(): string {
				const minutes = Math.floor(this.timer / 60);
				return [
					Math.floor(minutes / 60) % 24,
					twoDigits(minutes % 60),
					twoDigits(this.timer % 60),
				].join(" : ");
			},
			get getEnableMiniRinger(): boolean {
				return this.enableMiniRinger;
			},
			get getResumeVideoFlag(): boolean {
				return this.resumeVideoFlag;
			},
			get getNewMessageArr(): unknown[][] {
				return this.newMessageArr;
			},
		},
		{
			socket: observableRef,
			videocallPayload: observableRef,
			callee: observableRef,
		},
	);

export type CallState = ReturnType<typeof createCallState>;
