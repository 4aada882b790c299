import { useStores } from "../../stores/context";
import { useCallPermissions } from "./useCallPermissions";

/** Both ringers answer the call in the same way: the one that rang when the button was pressed. */
export function useAnswers() {
	const { authentication, videoConsultation } = useStores();
	const { videocallPayload: call } = videoConsultation;
	const { allowed, notice } = useCallPermissions(call?.type);
	const uid = authentication.personalData?.uid;
	return {
		notice,
		async accept() {
			if (await allowed())
				videoConsultation.acceptCall({ uid, call, notifyOnAccept: true });
		},
		decline: () =>
			videoConsultation.declineCall({ uid, call, notifyOnDecline: true }),
	};
}
