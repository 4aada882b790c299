import {
	type NavigationProp,
	type RouteProp,
	useIsFocused,
} from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { BackHandler, StyleSheet, View } from "react-native";
import { FailurePage } from "../../components/FailurePage";
import type { RouteParams } from "../../navigation/params";
import { _goto, leaveToTabs } from "../../navigation/service";
import { restart } from "../../platform/restart";
import { WebView, type WebViewHandle } from "../../platform/webview";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { builtInText } from "../../utility/builtInTexts";

interface WebBridgeMessage {
	type?: string;
	payload?: { lang?: string };
}

function readMessage(text: string): WebBridgeMessage {
	try {
		return JSON.parse(text) ?? {};
	} catch {
		return {};
	}
}

interface Props {
	navigation: NavigationProp<RouteParams>;
	route: RouteProp<RouteParams, "WebPage">;
}

/** A page of the operator's inside the app, which it steers by messages. */
export function WebPage({ navigation, route }: Props) {
	const { talvo } = useStores();
	const page = useRef<WebViewHandle>(null);
	const [failed, setFailed] = useState(false);
	const focused = useIsFocused();
	// Someone who has just signed in comes without an address.
	const url = route.params?.url ?? "";

	// The page has its own way back; only where it could not load does the button lead out.
	useEffect(() => {
		if (!focused) return;
		const back = BackHandler.addEventListener(
			"hardwareBackPress",
			() => !failed,
		);
		return () => back.remove();
	}, [focused, failed]);

	useEffect(() => {
		if (!url) leaveToTabs(navigation);
	}, [url, navigation]);

	async function receive(text: string) {
		const { type, payload } = readMessage(text);
		if (type === "skip") {
			await talvo.onGettingStartedConfirm();
			_goto(navigation, "TabNavigator", true);
		}
		if (type === "lang" && payload?.lang) {
			await talvo.setLanguage(payload.lang);
			await restart();
		}
	}

	function retry() {
		setFailed(false);
		page.current?.reload();
	}

	return (
		<View style={styles.page}>
			{failed ? (
				<FailurePage
					picture="sorryIcon"
					title={builtInText("smethngwrng")}
					onRetry={retry}
				/>
			) : (
				<WebView
					ref={page}
					uri={url}
					onMessage={receive}
					onError={() => setFailed(true)}
				/>
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
});
