/*
 * Starts, updates and ends the visit card, and changes the app's icon. A start turns the
 * positional arguments into the card's content, shows it and waits for its push token before it
 * calls done. Updates and ends go to every instance that the shared factory lists, so no card has
 * to be remembered here.
 */
import {
	getAppIconName,
	setAlternateAppIcon,
	supportsAlternateIcons,
} from "expo-alternate-app-icons";
import {
	createLiveActivity,
	type LiveActivityFactory,
	type LiveActivity as LiveCard,
} from "expo-widgets";
import { isRTL } from "../direction";
import type { Done, LiveActivityModule } from "./activity";
import { type VisitCardContent, visitCard } from "./visitCard";

let factory: LiveActivityFactory<VisitCardContent> | undefined;
const cards = () => {
	factory ??= createLiveActivity("VisitCard", visitCard);
	return factory;
};

/** The system hands out the token a moment after the card has appeared. */
function pushToken(card: LiveCard<VisitCardContent>): Promise<string> {
	return new Promise((resolve, reject) => {
		const subscription = card.addPushTokenListener(({ pushToken }) =>
			take(pushToken),
		);
		// The token comes from the listener or from the direct question, whichever is first. The
		// listener is there before the question is asked, and an answer without a token leaves the
		// wait open.
		function take(token: string | null) {
			if (!token) return;
			subscription.remove();
			resolve(token);
		}
		card.getPushToken().then(take, reject);
	});
}

const content = (given: readonly unknown[]): VisitCardContent => {
	const [trackingStatus, title, nextTitle, trackingId, utid, heading] =
		given as string[];
	const stage = { trackingStatus, title, nextTitle, trackingId, utid };
	// A boolean at index 6 marks the long form, whose lines stand at indexes 7 to 9. The shorter
	// forms give a single line: the provider's name at index 6, or an empty text.
	const full = typeof given[6] === "boolean";
	return {
		...stage,
		heading: heading ?? "",
		isRating: full && Boolean(given[6]),
		lines: (full ? given.slice(7, 10) : [given[6] ?? ""]) as string[],
		rtl: isRTL,
	};
};

export const LiveActivity: LiveActivityModule = {
	startActivity(...given) {
		const done = given.at(-1) as Done;
		// Being async, it turns anything thrown while the card is built or started into a
		// rejection, which done then hears of.
		const start = async () => {
			const card = content(given.slice(0, -1));
			return pushToken(
				cards().start(
					card,
					`talvo://visit?trackingId=${encodeURIComponent(card.trackingId)}`,
				),
			);
		};
		start().then(
			(token) => done(null, token),
			(error) => done(error),
		);
	},
	updateActivity(...given) {
		const card = content(given);
		for (const shown of cards().getInstances())
			shown.update(card).catch(() => undefined);
	},
	endActivity() {
		for (const shown of cards().getInstances())
			shown.end("immediate").catch(() => undefined);
	},
};

/**
 * "PrimaryIcon" is the one that the app came with. Every change makes the system
 * tell the user, so the icon that is there already stays as it is.
 */
export async function changeIcon(name: string): Promise<unknown> {
	const wanted = name === "PrimaryIcon" ? null : name;
	if (!supportsAlternateIcons || getAppIconName() === wanted) return wanted;
	return setAlternateAppIcon(wanted);
}
