import { useEffect } from "react";
import { Platform, StatusBar, StyleSheet, View } from "react-native";
import {
	initialWindowMetrics,
	SafeAreaProvider,
	useSafeAreaInsets,
} from "react-native-safe-area-context";
import { RootScreen } from "./app/root/RootScreen";
import { AppErrorBoundary } from "./components/AppErrorBoundary";
import { ExceptionHandler } from "./components/ExceptionHandler";
import { env } from "./env";
import { attribution } from "./platform/attribution";
import { DirectionRoot } from "./platform/direction/DirectionRoot";
import { firebase } from "./platform/firebase";
import { followMotion } from "./platform/motion";
import { notifications } from "./platform/notifications";
import { settings } from "./settings";
import { stores } from "./stores";
import { StoresContext } from "./stores/context";
import { LOG_CURRENTSCREEN, LOG_EVENT } from "./utility/analytics";
import { Environment } from "./utility/enums";

// Server-delivered components report through these.
Object.assign(globalThis, { LOG_EVENT, LOG_CURRENTSCREEN });
// In the browser, where the app is developed, the console and tests open any page in any state.
if (Platform.OS === "web") Object.assign(globalThis, { stores });

function RootLayout({ rootScreen }: { rootScreen: React.ReactElement }) {
	const { bottom } = useSafeAreaInsets();
	const paddingBottom = Platform.OS === "android" ? bottom : 0;
	return (
		<View style={[styles.fill, { paddingBottom }]}>
			{/* Measures what is left, so that no page leaves the same room again. */}
			<SafeAreaProvider>{rootScreen}</SafeAreaProvider>
		</View>
	);
}

export function App() {
	useEffect(() => {
		const production = env.env === Environment.Production;
		firebase.collectCrashes(production).catch(() => undefined);
		firebase.collectAnalytics(production).catch(() => undefined);
		notifications.prepare().catch(() => undefined);
		attribution.start({
			android: settings.KOCHAVA_ANDROID,
			ios: settings.KOCHAVA_IOS,
		});
		return followMotion();
	}, []);

	return (
		<DirectionRoot>
			<AppErrorBoundary FallbackComponent={ExceptionHandler}>
				<StatusBar barStyle="dark-content" />
				<SafeAreaProvider initialMetrics={initialWindowMetrics}>
					<StoresContext value={stores}>
						<RootLayout rootScreen={<RootScreen />} />
					</StoresContext>
				</SafeAreaProvider>
			</AppErrorBoundary>
		</DirectionRoot>
	);
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
