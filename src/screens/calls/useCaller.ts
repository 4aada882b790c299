import { isRTL } from "../../platform/direction";
import { useStores } from "../../stores/context";

/** Who is on the other side; an outgoing record knows one name only. */
export function useCaller() {
	const { videoConsultation } = useStores();
	const { docName = "", docName_ar } = videoConsultation.videocallPayload ?? {};
	const { docProfile } = videoConsultation;
	return {
		name: (isRTL && docName_ar) || docName,
		photo: docProfile ? { uri: docProfile } : undefined,
	};
}
