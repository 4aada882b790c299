import type { StackNavigationProp } from "@react-navigation/stack";
import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { DragHandle } from "../../components/DragHandle";
import { IKON } from "../../components/icons";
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
	const { type, covered, share } = useShownFile(navigation, url);
	return (
		<View style={styles.card}>
			<DragHandle />
			{!covered && (
				<View style={styles.head}>
					<CText accessibilityRole="header" style={styles.title}>
						{getString("pdf_document")}
					</CText>
					<Pressable
						accessibilityRole="button"
						onPress={share}
						style={({ pressed }) => [styles.share, pressed && styles.pressed]}
					>
						<IKON name="shareVector" width={16} height={16} />
						<CText style={styles.shareText}>{getString("share")}</CText>
					</Pressable>
				</View>
			)}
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
	head: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		paddingHorizontal: 20,
	},
	title: {
		fontSize: theme.fonts.font14,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	share: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		minHeight: 44,
	},
	shareText: {
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.primary,
	},
	pressed: { opacity: 0.6 },
});
