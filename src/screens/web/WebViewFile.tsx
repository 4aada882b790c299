import type { StackNavigationProp } from "@react-navigation/stack";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { useStores } from "../../stores/context";
import { builtInText } from "../../utility/builtInTexts";
import { getString } from "../../utility/language";
import { LoadedPage } from "./LoadedPage";

/** A legal page, as it was chosen in the store. */
export function WebViewFile({
	navigation,
}: {
	navigation: StackNavigationProp<RouteParams>;
}) {
	const { webLink, webLinkHeader } = useStores().authentication;
	const leave = () => leaveToTabs(navigation);
	useBackPress(leave);
	return (
		<PageView
			pageTitle={getString(webLinkHeader)}
			bgWhiteColor
			addBackClick
			backClick={leave}
		>
			{webLink ? (
				<LoadedPage uri={webLink} />
			) : (
				<APIErrorComponent
					message={builtInText("pgdoesntexist")}
					action={getString("close")}
					fetchDataAgain={leave}
				/>
			)}
		</PageView>
	);
}
