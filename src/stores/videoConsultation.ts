import { makeAutoObservable } from "mobx";
import { CallStatus } from "../utility/enums";

/** The record of a call, as the socket or a push message brings it. */
export interface CallPayload {
	type?: string;
	provider?: string;
	docName?: string;
	docName_ar?: string;
	docProfile?: string;
	roomName?: string;
	[field: string]: unknown;
}

/** Whether someone is calling: sheets and notices give way to a call. */
export const videoConsultation = makeAutoObservable({
	callStatus: CallStatus.DISCONNECTED as number,
	videocallPayload: undefined as CallPayload | undefined,

	get status() {
		return this.callStatus;
	},
	get showModal() {
		return this.videocallPayload === undefined;
	},
	get callInProgress(): boolean {
		return (
			this.callStatus === CallStatus.RINGING ||
			this.callStatus === CallStatus.CONNECTING ||
			this.callStatus === CallStatus.CONNECTED
		);
	},
});
