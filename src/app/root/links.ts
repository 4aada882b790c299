import { liveactivityHandler } from "../../navigation/liveActivity";
import { links } from "../../platform/links";
import { restart } from "../../platform/restart";
import { storage } from "../../platform/storage";
import type { Authentication } from "../../stores/authentication";
import { storeNav } from "../../utility/tokenUtil";

/** The launching address that was handled since the app last started. */
let handled = "";

/** A link of ours carries a request; the card of the lock screen only a tracking id. */
const carriesRequest = (url: string) =>
	/[?&](tolink|uid|service_type_id)=/.test(url);

/** Hands the link that launched the app to the dashboard, unless it is only the restart's echo. */
export async function checkAppLoad(
	authentication: Authentication,
	url: string | null,
) {
	const restartedFor = await storage.get("is_restart");
	if (restartedFor) await storage.remove("is_restart");
	if (!url || url === handled) {
		authentication.setDynamicLink("");
		return;
	}
	if (restartedFor === "language") return;
	authentication.setDynamicLink(url);
	handled = url;
}

export function listenToLinks(authentication: Authentication): () => void {
	links
		.launching()
		.then((url) =>
			checkAppLoad(authentication, url && carriesRequest(url) ? url : null),
		)
		.catch(() => undefined);
	return links.subscribe(async (url) => {
		liveactivityHandler({ url });
		if (!carriesRequest(url)) return;
		// The app starts over, and the dashboard takes the link up from there.
		await storeNav(url);
		await restart();
	});
}
