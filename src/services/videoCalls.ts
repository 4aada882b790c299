import { post } from "./calls";

/** The record of a call, as the socket, a push message or a request of the patient's own brings it. */
export interface CallPayload {
	/** "videocall" or "audiocall". */
	type?: string;
	/** "agora"; anything else is Twilio. */
	provider?: string;
	/** Agora's name for the app. */
	providerId?: string;
	/** What lets this device into the room. */
	token?: string;
	/** The provider's user id. */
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

/** What lets someone into a room. */
export interface RoomAccess {
	token?: string;
	provider?: string;
	providerId?: string;
	virtualBGDoc?: string;
	virtualBGUsr?: string;
}

/** Tells the calling side whether the call was taken. */
export const RespondToVideocall = post<
	unknown,
	{ uid?: string; roomName?: string }
>("respondVideoCall");

export const getAccessToken = post<
	RoomAccess,
	{ username?: string; roomname: string }
>("getAccessToken");

/** Rings at the provider's side; sent again until someone answers. */
export const initiateVideoCall = post<
	unknown,
	{ type: string; uid?: string; doc_id: string; data: CallPayload }
>("socketVideoCall");

/** The end of a call, or that nobody has answered it. */
export const rejectVideoCall = post<
	unknown,
	{ uid?: string; roomName?: string } & (
		| { duration: string }
		| { isMissedCall: true }
	)
>("socketRejectVideoCall");
