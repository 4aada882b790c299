import type { StackNavigationProp } from "@react-navigation/stack";
import { Pressable, StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import type { ViewedFile } from "../../components/files/viewFile";
import { HeaderTitle } from "../../components/HeaderTitle";
import { IKON } from "../../components/icons";
import type { RouteParams } from "../../navigation/params";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { ShownFile } from "./ShownFile";
import { useShownFile } from "./useShownFile";

interface ViewerProps {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: ViewedFile };
}

/** A report, a result or an attachment, with a way to share it. A notification may name another file while one is open. */
export function AttachmentViewFile({
	navigation,
	route: { params = {} },
}: ViewerProps) {
	const url = params.attachment?.url || params.url || "";
	return <Viewer key={url} url={url} navigation={navigation} />;
}

function Viewer({
	navigation,
	url,
}: Pick<ViewerProps, "navigation"> & { url: string }) {
	const { type, covered, share, leave } = useShownFile(navigation, url);
	return (
		<SafeAreaView edges={["bottom", "left", "right"]} style={styles.page}>
			<HeaderTitle leftBtn leftOnpress={leave} ignoreBottomLine />
			<ShownFile url={url} type={type} covered={covered} />
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("share")}
				disabled={covered}
				onPress={share}
				style={({ pressed }) => [styles.bar, pressed && styles.pressed]}
			>
				<IKON
					name="SvgShareIcon"
					width={28}
					height={28}
					fill={theme.colors.primary}
				/>
			</Pressable>
		</SafeAreaView>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	bar: {
		height: 50,
		alignItems: "center",
		justifyContent: "center",
		borderTopWidth: 1,
		borderColor: theme.colors.borderGray,
	},
	pressed: { opacity: 0.6 },
});
