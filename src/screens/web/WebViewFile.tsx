import type { StackNavigationProp } from "@react-navigation/stack";
import { useState } from "react";
import { FailurePage } from "../../components/FailurePage";
import { Loader } from "../../components/Loader";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { WebView } from "../../platform/webview";
import { useStores } from "../../stores/context";
import { builtInText } from "../../utility/builtInTexts";
import { getString } from "../../utility/language";
import { useBackPress } from "../search/choosing";

/** A legal page, as it was chosen in the store. */
export function WebViewFile({
	navigation,
}: {
	navigation: StackNavigationProp<RouteParams>;
}) {
	const { webLink, webLinkHeader } = useStores().authentication;
	const [phase, setPhase] = useState<"loading" | "shown" | "failed">("loading");
	const leave = () => leaveToTabs(navigation);
	useBackPress(leave);

	return (
		<PageView
			pageTitle={getString(webLinkHeader)}
			hideSteps
			bgWhiteColor
			addBackClick
			backClick={leave}
		>
			{phase === "failed" ? (
				<FailurePage
					picture="sorryIcon"
					title={builtInText("smethngwrng")}
					onRetry={() => setPhase("loading")}
				/>
			) : (
				<>
					<WebView
						uri={webLink}
						onLoad={() => setPhase("shown")}
						onError={() => setPhase("failed")}
					/>
					{phase === "loading" && <Loader size="large" />}
				</>
			)}
		</PageView>
	);
}
