import { liveactivityHandler } from "../../navigation/liveActivity";
import { navigationRef, openAbove } from "../../navigation/service";
import { links } from "../../platform/links";
import { storage } from "../../platform/storage";
import type { Authentication } from "../../stores/authentication";
import { storeNav } from "../../utility/tokenUtil";

/** A link of ours carries a request; the card of the lock screen only a tracking id. */
const carriesRequest = (url: string) =>
	/[?&](tolink|uid|service_type_id)=/.test(url);

/** Hands the link that launched the app to the dashboard, unless only the language has changed. */
async function checkAppLoad(
	authentication: Authentication,
	url: string | null,
) {
	const restartedFor = await storage.get("is_restart");
	if (restartedFor) await storage.remove("is_restart");
	if (url && restartedFor === "language") return;
	authentication.setDynamicLink(url ?? "");
}

export function listenToLinks(authentication: Authentication): () => void {
	checkAppLoad(authentication, links.launching(carriesRequest)).catch(
		() => undefined,
	);
	return links.subscribe(async (url) => {
		liveactivityHandler({ url });
		if (!carriesRequest(url)) return;
		// A home that has not opened yet finds it there.
		await storeNav(url);
		const open = navigationRef.getRootState()?.routes.map(({ name }) => name);
		// Until then all stands on the splash. A page that a link has opened stands alone.
		if (open?.includes("TabNavigator") || !open?.includes("SplashScreen"))
			openAbove("DynamicHandler", { asked: Date.now() });
	});
}
