import { useEffect, useMemo, useRef, useState } from "react";
import { ActivityIndicator, StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { FailurePage } from "../../components/FailurePage";
import { device } from "../../platform/device";
import { WebView, type WebViewHandle } from "../../platform/webview";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { builtInText } from "../../utility/builtInTexts";
import { EndPoint } from "../../utility/constants";
import { isOperatorUrl } from "../../utility/operator";
import { tokenPart } from "../../utility/webAddress";
import { LOGOUT, webSession } from "./webSession";

/** The whole app as one page of the operator's. */
export function WebContainer() {
	const stores = useStores();
	const page = useRef<WebViewHandle>(null);
	const [address, setAddress] = useState("");
	const [isOwn, setIsOwn] = useState(true);
	const [failed, setFailed] = useState(false);

	const session = useMemo(
		() =>
			webSession(stores, () =>
				// The page holds the message in a variable of that name.
				page.current?.injectJavaScript(
					`window.postMessage(${LOGOUT}, "*"); true;`,
				),
			),
		[stores],
	);

	useEffect(() => {
		const { webviewUrl } = EndPoint;
		tokenPart(webviewUrl)
			.catch(() => "")
			.then((token) => setAddress(webviewUrl + token));
		return session.end;
	}, [session]);

	if (failed)
		return (
			<FailurePage
				picture="sorryIcon"
				title={builtInText("smethngwrng")}
				onRetry={() => setFailed(false)}
			/>
		);
	return (
		<SafeAreaView style={styles.page}>
			{address ? (
				<AboveKeyboard enabled={device.os === "android"} style={styles.page}>
					<WebView
						ref={page}
						uri={address}
						incognito
						trusted={isOwn}
						onNavigate={(url) => setIsOwn(isOperatorUrl(url))}
						onMessage={(text, from) => {
							if (isOperatorUrl(from)) session.receive(text);
						}}
						onError={() => setFailed(true)}
					/>
				</AboveKeyboard>
			) : (
				<ActivityIndicator size="large" color="#2552F2" style={styles.page} />
			)}
		</SafeAreaView>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
});
