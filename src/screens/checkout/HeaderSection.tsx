import { useNavigation } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { Platform, Pressable, StyleSheet, Text, View } from "react-native";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import type { RouteParams } from "../../navigation/params";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface HeaderSectionProps {
	/** Hides the share control; callers know it by this name. */
	showShareIcon?: boolean;
	onSharePress?: () => void;
	/** Runs before the contact form opens. */
	resetStore?: () => void;
}

/** The head of a confirmation, which has no way back. */
export function HeaderSection({
	showShareIcon,
	onSharePress,
	resetStore,
}: HeaderSectionProps) {
	const navigation = useNavigation<StackNavigationProp<RouteParams>>();
	function contact() {
		resetStore?.();
		navigation.navigate("ContactUs");
	}
	return (
		<View style={styles.row}>
			<View style={styles.fill}>
				<CText accessibilityRole="header" style={styles.title}>
					{getString("confirmation")}
				</CText>
			</View>
			{!showShareIcon && (
				<Pressable
					accessibilityRole="button"
					onPress={onSharePress}
					style={styles.control}
				>
					<IKON name="shareIcon" width={18} height={18} />
					<Text allowFontScaling={false} style={styles.label}>
						{getString("share")}
					</Text>
				</Pressable>
			)}
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("contact_us")}
				onPress={contact}
				style={styles.control}
			>
				<IKON name="headSetIcon" width={19} height={19} />
			</Pressable>
		</View>
	);
}

const styles = StyleSheet.create({
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		marginTop: Platform.OS === "android" ? 50 : 0,
		paddingHorizontal: 16,
		paddingVertical: 8,
	},
	fill: { flex: 1 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	control: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 6,
		minWidth: 44,
		height: 44,
		paddingHorizontal: 12,
		borderRadius: 22,
		backgroundColor: theme.colors.white,
	},
	label: {
		fontSize: 13,
		lineHeight: 20,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
});
