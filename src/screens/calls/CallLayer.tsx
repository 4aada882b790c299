/*
 * Maps the call store's `status` to the page that belongs to it, so a page changes by changing the
 * store, not by navigating.
 */
import { observer } from "mobx-react-lite";
import { CallSeat } from "../../platform/calls";
import { useStores } from "../../stores/context";
import { CallStatus, CallType } from "../../utility/enums";
import { IncomingCallScreen } from "./IncomingCallScreen";
import { MiniRinger } from "./MiniRinger";
import { OutgoingCallScreen } from "./OutgoingCallScreen";
import { VideoCallView } from "./VideoCallView";
import { VoiceCallView } from "./VoiceCallView";

/** The call there is, above every screen; the store alone decides what shows. */
export const CallLayer = observer(function CallLayer() {
	const { videoConsultation: call } = useStores();
	switch (call.status) {
		case CallStatus.RINGING:
			return call.getEnableMiniRinger ? <MiniRinger /> : <IncomingCallScreen />;
		case CallStatus.USERCALL:
			return <OutgoingCallScreen />;
		case CallStatus.CONNECTING:
		case CallStatus.CONNECTED:
			// Connecting and connected share this branch, so `CallSeat` and the view stay mounted
			// when one turns into the other. Anything but an audio call gets the video view.
			return (
				<>
					<CallSeat />
					{call.videocallPayload?.type === CallType.AUDIO ? (
						<VoiceCallView />
					) : (
						<VideoCallView />
					)}
				</>
			);
		default:
			// Any other status, such as that of no call, draws nothing.
			return null;
	}
});
