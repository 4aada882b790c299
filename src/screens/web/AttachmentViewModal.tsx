import type { StackNavigationProp } from "@react-navigation/stack";
import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { DragHandle } from "../../components/DragHandle";
import { IKON } from "../../components/icons";
import { SheetTitle } from "../../components/SheetTitle";
import type { RouteParams } from "../../navigation/params";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { ShownFile } from "./ShownFile";
import { useShownFile } from "./useShownFile";

/** A file over the page that it explains. */
export function AttachmentViewModal({
	navigation,
	route: { params: { url = "" } = {} },
}: {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: { url?: string } };
}) {
	const { type, covered, leave, share } = useShownFile(navigation, url);
	return (
		<View style={styles.card}>
			<DragHandle />
			<SheetTitle
				title={getString("pdf_document")}
				wayLabel="close"
				onClose={leave}
				end={
					<Pressable
						accessibilityRole="button"
						disabled={covered}
						onPress={share}
						style={({ pressed }) => [
							styles.share,
							(covered || pressed) && styles.faint,
						]}
					>
						<IKON name="shareVector" width={16} height={16} />
						<CText style={styles.shareText}>{getString("share")}</CText>
					</Pressable>
				}
			/>
			<ShownFile url={url} type={type} covered={covered} />
		</View>
	);
}

const styles = StyleSheet.create({
	card: {
		flex: 1,
		overflow: "hidden",
		borderTopLeftRadius: 20,
		borderTopRightRadius: 20,
		backgroundColor: theme.colors.white,
	},
	share: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		minHeight: 44,
		paddingHorizontal: 12,
	},
	shareText: {
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
	faint: { opacity: 0.6 },
});
