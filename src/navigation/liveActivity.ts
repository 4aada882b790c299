import { openAbove } from "./service";

/** The pairs of an address's query, cut plainly: nothing is decoded. */
function getParams(address: string): Record<string, string | undefined> {
	const query = address.split("?")[1] ?? "";
	return Object.fromEntries(
		query.split("&").map((pair) => {
			const [key, value] = pair.split("=");
			return [key, value];
		}),
	);
}

/** An address that opens the app from the lock screen's card leads to its appointment. */
export function liveactivityHandler({ url }: { url?: string | null }) {
	const { trackingId } = getParams(url ?? "");
	if (trackingId) {
		openAbove("UpcomingScreen", {
			apnt_id: trackingId,
			notificationKey: true,
			key: "Upcoming",
		});
	}
}
