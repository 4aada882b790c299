/*
 * Starts the app: settles the text direction, reads the configuration and then draws the navigator
 * with the layers that lie over its pages. The phase decides what is on screen. Only read moves
 * it, and the effects hang on it, so links, app state and the banner's timer are attended to only
 * while it is running. After a failure, the retry button or a returning network calls read again.
 */
import { NavigationContainer } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useRef, useState } from "react";
import { AppState, StyleSheet, View } from "react-native";
import { EnvironmentTitle } from "../../components/EnvironmentTitle";
import { FailurePage } from "../../components/FailurePage";
import { NewTalvoSplash } from "../../components/NewTalvoSplash";
import { Toast } from "../../components/Toast";
import { env } from "../../env";
import {
	currentRoute,
	isReadyRef,
	navigationRef,
} from "../../navigation/service";
import { isRTL, settleDirection } from "../../platform/direction";
import { firebase } from "../../platform/firebase";
import { LayerHost } from "../../platform/layer";
import { pauseTouch, TouchPause } from "../../platform/layer/TouchPause";
import { network } from "../../platform/network";
import { pressWatch } from "../../platform/screenReader";
import { splash } from "../../platform/splash";
import { SessionOutModal } from "../../screens/auth/SessionOutModal";
import { CallLayer } from "../../screens/calls/CallLayer";
import { useStores } from "../../stores/context";
import { LOG_CURRENTSCREEN } from "../../utility/analytics";
import { builtInText } from "../../utility/builtInTexts";
import { registerToast } from "../../utility/toastRef";
import { MainStackNavigator } from "../MainStackNavigator";
import { readConfiguration } from "./configuration";
import { DataConnectivity } from "./DataConnectivity";
import { listenToLinks } from "./links";
import { NationalityAnimation } from "./NationalityAnimation";

/**
 * From reading the phase goes to running or failed, and from failed back to reading.
 */
type Phase = "reading" | "failed" | "running";

/** Nothing is drawn, and no server is asked, before the router configuration is there. */
export const RootScreen = observer(function RootScreen() {
	const {
		authentication,
		common,
		firebaseStore,
		notification,
		videoConsultation,
	} = useStores();
	const [phase, setPhase] = useState<Phase>("reading");
	// Set at the first failure and not cleared again, so a later attempt keeps the failure page,
	// marked busy, instead of going back to the splash.
	const [tried, setTried] = useState(false);
	const [slow, setSlow] = useState(false);
	const [nationalDay, setNationalDay] = useState(false);
	const routeNameRef = useRef<string>(undefined);
	const pageRef = useRef<string>(undefined);

	const read = useCallback(async () => {
		setPhase("reading");
		try {
			// A truthy answer ends the attempt with the phase still at reading: no configuration
			// is read and no failure is shown.
			if (await settleDirection()) return;
			const services = await readConfiguration();
			// The store is filled before the phase changes, because the navigator mounts on
			// running and must find the configuration in place.
			firebaseStore.setRouterConfig(services);
			// Only a real true counts; a missing value or the string "true" brings no banner.
			setNationalDay(services.NATIONAL_DAY === true);
			setPhase("running");
		} catch {
			setTried(true);
			setPhase("failed");
		}
	}, [firebaseStore]);

	useEffect(() => {
		read();
	}, [read]);

	// Whichever page follows, it is there to be seen.
	useEffect(() => {
		if (phase !== "reading") return splash.hide();
		// If the first read takes 250 ms, the timer is cleared and the drawn splash never appears.
		// If it takes 700 ms, the splash shows from 400 ms on.
		const timer = setTimeout(() => setSlow(true), 400);
		return () => clearTimeout(timer);
	}, [phase]);

	// A network that comes back is reason enough to try again.
	useEffect(() => {
		if (phase !== "failed") return;
		// Without this flag, a first report of "connected" would start a read at once, and a read
		// that keeps failing would go round in a loop. Reports of on, off, on lead to one read, at
		// the third.
		let wasOffline = false;
		return network.subscribe((connected) => {
			if (connected && wasOffline) read();
			wasOffline = !connected;
		});
	}, [phase, read]);

	useEffect(() => {
		if (phase !== "running") return;
		firebase.allowInAppMessages(false).catch(() => undefined);
		const closeBanner = () => common.setNationalityBanner(false);
		const stopLinks = listenToLinks(authentication);
		// The new state is not looked at, so leaving the app starts the five seconds just as
		// returning does.
		const state = AppState.addEventListener("change", () =>
			setTimeout(closeBanner, 5000),
		);
		// After ten seconds the banner leaves the tree even if the app state has not changed.
		const end = setTimeout(() => {
			closeBanner();
			setNationalDay(false);
		}, 10_000);
		return () => {
			notification.unsubscribeMessagingHandler();
			stopLinks();
			state.remove();
			clearTimeout(end);
		};
	}, [phase, authentication, common, notification]);

	// Hooks have to stay above this point: the early returns below would otherwise change their
	// number between renders.
	if (phase !== "running") {
		// The first read is short, and a phone's own splash covers it. After a
		// restart of the app there is none, and a slow line would leave a white page.
		if (!tried)
			return slow ? (
				<View style={styles.start}>
					<NewTalvoSplash />
				</View>
			) : null;
		return (
			<FailurePage
				picture="sorryIcon"
				title={builtInText("smethngwrng")}
				lines={[builtInText("chckinternetconnection")]}
				busy={phase === "reading"}
				onRetry={read}
			/>
		);
	}

	function routeChanged() {
		const name = currentRoute();
		// A change of parameters alone keeps the name and logs nothing.
		if (name !== routeNameRef.current) LOG_CURRENTSCREEN(name);
		routeNameRef.current = name;
		// The tabs stay where they are while their pages change.
		const page = navigationRef.getRootState()?.routes.at(-1)?.key;
		// The key tells two pages apart even when they share a name, so opening a second page of
		// the same route pauses touch although no new name is logged.
		if (page !== pageRef.current) pauseTouch();
		pageRef.current = page;
	}

	// A false showModal is taken as a call in progress. With an expired session and no network
	// during a call, neither SessionOutModal nor the offline page is drawn; when showModal turns
	// true, both conditions are met. Changing the meaning of that flag therefore affects both.
	return (
		<View {...pressWatch} style={styles.fill}>
			<NavigationContainer
				ref={navigationRef}
				direction={isRTL ? "rtl" : "ltr"}
				documentTitle={{ formatter: () => "Talvo" }}
				onReady={() => {
					isReadyRef.current = true;
					routeNameRef.current = currentRoute();
				}}
				onStateChange={routeChanged}
			>
				<MainStackNavigator />
			</NavigationContainer>
			<LayerHost />
			<CallLayer />
			{/* It waits until a call has ended: the doctor is still there. */}
			{authentication.sessionExpired && videoConsultation.showModal && (
				<SessionOutModal enabled />
			)}
			<DataConnectivity ringing={!videoConsultation.showModal} />
			<TouchPause />
			<Toast onRef={registerToast} />
			{env._DEV_ && <EnvironmentTitle environmentName={env.env} />}
			{nationalDay && <NationalityAnimation />}
		</View>
	);
});

const styles = StyleSheet.create({
	fill: { flex: 1 },
	start: { flex: 1, alignItems: "center", justifyContent: "center" },
});
