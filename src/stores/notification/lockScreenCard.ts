import { LiveActivity } from "../../platform/liveActivity";
import { saveActivityAPNsToken } from "../../services/notifications";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";

interface LockScreenCard {
	trackingStatus: string;
	title: string;
	upcomingTitle?: string;
	trackingId: string;
	utid: string;
	serviceTitle: string;
	/** Asks for a rating in place of following a visit. */
	isRating?: boolean;
	/** Three texts, by their places on the card. */
	lines: [string, string, string];
}

/** Puts a card on the lock screen, and tells the servers how to reach it. */
export function showLockScreenCard(card: LockScreenCard) {
	const { trackingStatus, trackingId, utid, isRating = false } = card;
	LiveActivity.startActivity(
		trackingStatus,
		card.title,
		card.upcomingTitle ?? "",
		trackingId,
		utid,
		card.serviceTitle,
		isRating,
		...card.lines,
		(error, activityToken) => {
			if (error)
				TOAST_REF.ShowToastFunction(
					getString("livetracking_warning") ||
						"Live Activities permission is not available, go to settings and enable Live Activities permission",
					2000,
				);
			else
				saveActivityAPNsToken({
					activityToken,
					trackingStatus,
					trackingId,
					utid,
				}).catch(() => undefined);
		},
	);
}
