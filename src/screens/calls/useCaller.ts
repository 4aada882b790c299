import { isRTL } from "../../platform/direction";
import { useStores } from "../../stores/context";

const text = (value: unknown) => (typeof value === "string" ? value : "");

/** Who is on the other side; an outgoing record knows one name only. A call lies above every page: whatever it brings must not end them. */
export function useCaller() {
	const { videoConsultation } = useStores();
	const { docName, docName_ar } = videoConsultation.videocallPayload ?? {};
	const { docProfile } = videoConsultation;
	return {
		name: (isRTL && text(docName_ar)) || text(docName),
		photo: docProfile ? { uri: docProfile } : undefined,
	};
}
