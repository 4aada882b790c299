import type { StackNavigationProp } from "@react-navigation/stack";
import { Alert } from "react-native";
import type { RouteParams } from "../../navigation/params";
import { ActionPage } from "./ActionPage";

/** A page to read, such as the terms of the wallet. */
export const WebFiles = ({
	navigation,
	route: { params },
}: {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: { webViewDetails?: { route?: string } } };
}) => (
	<ActionPage
		navigation={navigation}
		url={params?.webViewDetails?.route ?? ""}
		incognito={false}
		plain
		closesAtStart={() => true}
		onMessage={(_, from) => {
			if (from.includes("signin")) Alert.alert("Signin");
		}}
	/>
);
