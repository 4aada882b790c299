import type { StackNavigationProp } from "@react-navigation/stack";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs, toHome } from "../../navigation/service";
import { share } from "../../platform/share";
import { storage } from "../../platform/storage";
import { asDeclared } from "../../services/declared";
import { useStores } from "../../stores/context";
import { restartApp } from "../../stores/restartApp";
import { isOperatorUrl } from "../../utility/operator";
import { decodedToken, storeToken } from "../../utility/tokenUtil";
import { ActionPage } from "./ActionPage";
import { readMessage } from "./historyHook";

interface PageAction {
	action: string;
	/** Of whoever has signed in on the page. */
	token: string;
	url: string;
	items: unknown[];
	payload: { shareUrl?: string; file?: string };
}

/** What ends a page's visit. */
const exits = ["home", "dashboard", "pharmacydashboard"];

interface HostProps {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: { url?: string; disableLoader?: boolean } };
}

/**
 * Pages with a flow of their own. They ask for few things, and may have signed someone
 * in: the app then starts again with that session, and goes on where the page says.
 */
export const CommonWebFile = (host: HostProps) => <ActionHost {...host} />;

/** The page of a new product: it can only be paid for, or left. */
export const NewProduct = (host: HostProps) => (
	<ActionHost {...host} forProduct />
);

function ActionHost({
	navigation,
	route,
	forProduct = false,
}: HostProps & { forProduct?: boolean }) {
	const { authentication, bookings } = useStores();
	const { url = "", disableLoader } = route.params ?? {};

	async function startWith(token: string, goto?: Record<string, string>) {
		for (const [key, value] of Object.entries(goto ?? {}))
			await storage.set(key, value);
		await storeToken(decodedToken(token));
		await restartApp();
	}
	async function receive(text: string, from: string) {
		const message = asDeclared<Partial<PageAction>>(
			"pageAction",
			readMessage(text),
		);
		const { action = "", token } = message;
		if (forProduct && !["home", "payment"].includes(action)) return;
		// Anyone's page could sign someone in as a stranger, ask for their money, or end
		// the booking that lies below: it can be left, and has something to share.
		if (!isOperatorUrl(from) && action !== "share") {
			if (exits.includes(action)) leaveToTabs(navigation);
			return;
		}
		const signedIn = await authentication.validateToken;
		switch (action) {
			case "home":
				if (token && (forProduct || !signedIn)) return startWith(token);
				return leaveToTabs(navigation);
			case "payment":
				if (signedIn) {
					// What lies below the page is another booking, and is gone back to.
					bookings.resetBookingContext();
					return navigation.navigate("Payment", { url: message.url });
				}
				if (token)
					return startWith(token, {
						goto: "Payment",
						paymentURL: message.url ?? "",
					});
				return;
			case "dashboard":
				if (token) return startWith(token, { goto: "AppointmentScreen" });
				bookings.setAppointmentListStatus(true);
				return toHome(navigation, "AppointmentScreen");
			case "pharmacydashboard":
				return toHome(navigation, "PharmacyV2");
			case "pharmacyReorder":
				bookings.resetBookingContext();
				return navigation.navigate("WebPage", {
					url: message.url ?? "",
					reOrderItems: message.items,
				});
			case "share":
				share(message.payload?.shareUrl || message.payload?.file || "");
		}
	}

	return (
		<ActionPage
			navigation={navigation}
			url={url}
			disableLoader={disableLoader}
			incognito={!forProduct}
			// Its own address is what the page tells when it moves by itself.
			closesAtStart={(text, address) => forProduct && text === address}
			onMessage={receive}
		/>
	);
}
