import { useIsFocused } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useEffect, useRef } from "react";
import { StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import type { WebViewHandle } from "../../platform/webview";
import { theme } from "../../theme/theme";
import { historyHook } from "./historyHook";
import { LoadedPage } from "./LoadedPage";
import { useMessages } from "./useMessages";

/** What follows the host in an address, up to its query. */
const pathOf = (address: string) =>
	address.replace(/^[a-z]+:\/\/[^/?]*\/?/i, "").split("?")[0];

interface ActionPageProps {
	navigation: StackNavigationProp<RouteParams>;
	url: string;
	/** A message of the page, and the address it came from. */
	onMessage?: (text: string, from: string) => void;
	disableLoader?: boolean;
	plain?: boolean;
	/** Its cookies end with it. */
	incognito?: boolean;
	/** Which messages end the visit, once the page has come back to where it began. */
	closesAtStart?: (text: string, from: string) => boolean;
}

/** A web page over the whole screen. Back goes back in it, and out from where it began. */
export function ActionPage({
	navigation,
	url,
	onMessage,
	disableLoader,
	plain,
	incognito = true,
	closesAtStart,
}: ActionPageProps) {
	const focused = useIsFocused();
	const page = useRef<WebViewHandle>(null);
	const address = useRef(url);
	const failed = useRef(false);
	const wasDeeper = useRef(false);

	useEffect(() => {
		if (focused && !url) leaveToTabs(navigation);
	}, [focused, url, navigation]);

	const isDeeper = () => pathOf(address.current) !== pathOf(url);
	useBackPress(() => {
		if (isDeeper() && !failed.current) page.current?.goBack();
		else leaveToTabs(navigation);
	});

	const receive = useMessages((text, from) => {
		const isBack = wasDeeper.current && !isDeeper();
		if (isBack && closesAtStart?.(text, from)) leaveToTabs(navigation);
		else onMessage?.(text, from);
	});
	function moveTo(now: string) {
		if (now) address.current = now;
		if (isDeeper()) wasDeeper.current = true;
	}

	return (
		<SafeAreaView edges={["top"]} style={styles.page}>
			<LoadedPage
				ref={page}
				uri={url}
				incognito={incognito}
				disableLoader={disableLoader}
				plain={plain}
				onLeave={() => leaveToTabs(navigation)}
				injectedJavaScript={historyHook}
				onMessage={(text, from) => {
					moveTo(from);
					receive(text, from);
				}}
				onNavigate={moveTo}
				onPhase={(phase) => {
					failed.current = phase === "failed";
				}}
			/>
		</SafeAreaView>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
});
