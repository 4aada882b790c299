import { isOpen, openAbove } from "../../navigation/service";
import { isRTL } from "../../platform/direction";
import type { CallState } from "./state";

/** Writing to each other while it rings, and during the call. */
export function callChat(state: CallState) {
	/** The call becomes small, or large again; the first time its chat opens beneath. */
	function onChat() {
		const { roomName } = state.videocallPayload ?? {};
		state.isThumbnailView = !state.isThumbnailView;
		state.newMessage = false;
		state.newMessageArr = [];
		if (state.isChatEnabled) return;
		state.isChatEnabled = true;
		// A chat that is open knows more of the doctor than the call does.
		if (!isOpen("Chat", { roomId: roomName }))
			openAbove("Chat", { roomId: roomName, videoCall: true });
	}

	return {
		onChat,
		onChatFromRinger() {
			const { roomName, doc_id, docName, docName_ar } =
				state.videocallPayload ?? {};
			openAbove("Chat", {
				roomId: roomName,
				doctorDetails: {
					uid: doc_id,
					nme: (isRTL && docName_ar) || docName,
				},
				appointmentItem: { uid: doc_id, apnt_id: roomName },
			});
		},

		setNewChatLable() {
			state.newMessage = true;
		},
		/** An empty list forgets all of them. */
		setNewMessageArr(messages: unknown[]) {
			state.newMessageArr = messages.length
				? [...state.newMessageArr, messages]
				: [];
		},
		setEnableKeybaord(open: boolean) {
			state.isKeyboardOpen = open;
		},
		setResumeVideoFlag(flag: boolean) {
			if (flag === state.resumeVideoFlag) return;
			state.resumeVideoFlag = flag;
			if (state.callInProgress) onChat();
		},
		setEnableMiniRinger(small: boolean) {
			state.enableMiniRinger = small;
		},
	};
}
