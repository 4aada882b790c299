import { post } from "./calls";

/** Tells the calling side whether the call was taken. */
export const RespondToVideocall = post<
	unknown,
	{ uid?: string; roomName?: string }
>("respondVideoCall");
