import { useIsFocused } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { AppState, StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { MapView } from "../../components/MapView";
import { Sheet } from "../../components/Sheet";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { device } from "../../platform/device";
import type { WebViewHandle } from "../../platform/webview";
import { asDeclared } from "../../services/declared";
import { useStores } from "../../stores/context";
import { ServicesType as Service } from "../../utility/enums";
import { isOperatorUrl } from "../../utility/operator";
import { checkAppNotification } from "../../utility/permissions";
import { getToken } from "../../utility/tokenUtil";
import { locationPart } from "../../utility/webAddress";
import { WelcomeModalView } from "../home/welcome/WelcomeModalView";
import { NotificationPermissionModal } from "../notifications/NotificationPermissionModal";
import { historyHook, readMessage } from "./historyHook";
import { LoadedPage } from "./LoadedPage";
import { pageMessages, type WebBridgeMessage } from "./pageMessages";
import { useMessages } from "./useMessages";

interface Props {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: RouteParams["WebPage"] };
}

/** A page of the operator's inside the app, which it steers by messages. */
export function WebPage({ navigation, route }: Props) {
	// Someone who has just signed in here comes back without an address.
	const kept = useRef(route.params);
	if (route.params?.url) kept.current = route.params;
	const params = kept.current;

	useEffect(() => {
		if (!params?.url) leaveToTabs(navigation);
	}, [params, navigation]);

	if (!params?.url) return null;
	return <Page key={params.url} navigation={navigation} params={params} />;
}

/** Pages need a moment before they listen. */
const PATIENCE = 800;

const Page = observer(function Page({
	navigation,
	params,
}: {
	navigation: Props["navigation"];
	params: RouteParams["WebPage"];
}) {
	const stores = useStores();
	const { authentication, bookings, common, pharmacy, talvo } = stores;
	const focused = useIsFocused();
	const page = useRef<WebViewHandle>(null);
	// Fixed: another address would load the page anew.
	const [uri] = useState(() => {
		const page = `${params.url}&buildVersion=${device.version}`;
		// Whether someone is insured is no stranger's business.
		return isOperatorUrl(page)
			? `${page}&isInsurance=${authentication.personalData?.isInsurance === true}`
			: page;
	});
	const shown = useRef(uri);
	const failed = useRef(false);
	/** Rises with every page that has loaded here: each is to hear the same. */
	const [loads, setLoads] = useState(0);
	const [map, setMap] = useState(false);
	const [askPermission, setAskPermission] = useState(false);
	const [welcome, setWelcome] = useState(common.showWelcomeDialog);
	const [statusBar, setStatusBar] = useState("#FFFFFF");

	const timers = useRef(new Set<ReturnType<typeof setTimeout>>()).current;
	const later = (step: () => void, delay = PATIENCE) => {
		const timer = setTimeout(() => {
			timers.delete(timer);
			step();
		}, delay);
		timers.add(timer);
		return timer;
	};
	useEffect(() => () => timers.forEach(clearTimeout), [timers]);

	const send = (type: string, payload: unknown = {}) =>
		page.current?.postMessage(JSON.stringify({ type, payload }));

	async function checkNotifications(returned = false) {
		const refused =
			(await authentication.validateToken) && !(await checkAppNotification());
		const putOff = returned && common.putOff.includes("notifications");
		setAskPermission(refused && !putOff);
		if (!refused) send("notification", { value: true });
	}

	const messages = useRef<ReturnType<typeof pageMessages>>(undefined);
	messages.current ??= pageMessages(stores, {
		params,
		navigation,
		openMap: () => setMap(true),
		checkNotifications: () => checkNotifications(),
		setStatusBar: (colour) => setStatusBar(colour || "#FFFFFF"),
		showWelcome: () => setWelcome(true),
	});

	const receive = useMessages((text, from) => {
		bookings.setInstuntconsultation_prd_id(null);
		const message = asDeclared<Partial<WebBridgeMessage>>(
			"page",
			readMessage(text),
		);
		// A foreign page can be left, and steers nothing else.
		if (isOperatorUrl(from)) messages.current?.receive(message);
		else if (message.type === "home") leaveToTabs(navigation);
	});

	/** The chosen place, as pages take it. */
	function place() {
		const location = talvo.getLocation;
		return {
			lat: String(location.geoLat ?? ""),
			lng: String(location.geoLng ?? ""),
			addr: location.addressLabel || location.currLocationDetails || "",
		};
	}

	function placeConfirmed() {
		setMap(false);
		if (messages.current?.placeChosen()) return;
		const record = encodeURIComponent(JSON.stringify(talvo.getLocation));
		later(() =>
			send("location", {
				...place(),
				coords: `${locationPart(talvo.getLocation)}&ud=${record}`,
			}),
		);
	}
	function leaveMap() {
		setMap(false);
		messages.current?.mapLeft();
	}

	async function sendToken() {
		if (params.token || !navigation.isFocused()) return;
		const token = await getToken();
		// Asked last: the page may have moved on to someone else's meanwhile.
		if (token && isOperatorUrl(shown.current)) send("token", { token });
	}

	// biome-ignore lint/correctness/useExhaustiveDependencies: at every focus, and when a load has ended
	useEffect(() => {
		if (!focused) return;
		if (bookings.getPreactCart) {
			bookings.setPreactCart(false);
			later(() => {
				const { lat, lng, addr } = place();
				const nurse = bookings.service === Service.NURSE;
				send("mutate", {
					data: nurse
						? bookings.getSelectedTask
						: bookings.getSelectedMultiLabList,
					coord: { lat, lng, addr },
				});
			});
		}
		const timer = later(sendToken);
		return () => clearTimeout(timer);
	}, [focused, loads]);

	// At once, and again with every page that has loaded: the first may reach no one.
	// biome-ignore lint/correctness/useExhaustiveDependencies: these go with the loading alone
	useEffect(() => {
		if (params.isCart)
			authentication.validateToken.then((signedIn) =>
				send("cart", signedIn ? {} : pharmacy.getGuestCart),
			);
		if (params.reOrderItems) send("reorder", params.reOrderItems);
		if (params.isFromReminder)
			send("notification", { value: params.isNotificationPermission });
	}, [loads]);

	// biome-ignore lint/correctness/useExhaustiveDependencies: once, while the page is open
	useEffect(() => {
		if (device.os === "android") later(() => send("clear"), 1000);
		if (!params.isFromReminder) return;
		const listener = AppState.addEventListener("change", (state) => {
			if (state === "active") checkNotifications(true);
		});
		return () => listener.remove();
	}, []);

	// The page has its own way back; only where it did not load, or is not the operator's, does the press lead out.
	useBackPress(() => {
		if (failed.current || !isOperatorUrl(shown.current))
			leaveToTabs(navigation);
	});

	return (
		<SafeAreaView
			edges={["top"]}
			// A phone's status bar has no ground of its own.
			style={[styles.page, { backgroundColor: statusBar }]}
		>
			<LoadedPage
				ref={page}
				uri={uri}
				incognito
				background={background}
				linger={500}
				injectedJavaScript={historyHook}
				onLeave={() => leaveToTabs(navigation)}
				onMessage={receive}
				onNavigate={(address) => {
					shown.current = address;
				}}
				onPhase={(phase) => {
					failed.current = phase === "failed" || phase === "late";
					if (failed.current && params.standIn)
						navigation.replace(params.standIn);
					if (phase === "shown") setLoads((count) => count + 1);
				}}
			/>
			<Sheet visible={map} place="full" closesBy={["back"]} onClose={leaveMap}>
				<MapView
					onLocationConfirm={placeConfirmed}
					onBack={leaveMap}
					onSaveLocationNavigation={() => {
						leaveMap();
						common.navigationScreen = "WebPage";
						navigation.navigate("AuthFlow");
					}}
				/>
			</Sheet>
			<NotificationPermissionModal
				permissionGrant={askPermission}
				onClose={() => {
					common.putOff.push("notifications");
					setAskPermission(false);
				}}
			/>
			{welcome && (
				<WelcomeModalView
					enabledMethod={() => {
						setWelcome(false);
						send("enableLocation");
					}}
				/>
			)}
		</SafeAreaView>
	);
});

const background = "#F1F9FF";

const styles = StyleSheet.create({
	page: { flex: 1 },
});
