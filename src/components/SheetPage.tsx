import { useNavigation } from "@react-navigation/native";
import type { ReactNode } from "react";
import {
	KeyboardAvoidingView,
	Platform,
	Pressable,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { leaveToTabs } from "../navigation/service";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { BackArrow } from "./BackArrow";
import { CText } from "./CText";
import { DragHandle } from "./DragHandle";
import { IKON } from "./icons";

/** The frame of a screen that slides up over another: its title, and a way back. */
export function SheetPage({
	title,
	head,
	back = "arrow",
	foot,
	overlay,
	children,
}: {
	title?: string;
	/** In the title's place. */
	head?: ReactNode;
	/** A cross closes what an arrow goes back in. */
	back?: "arrow" | "cross";
	/** Stays at the bottom while the rest scrolls. */
	foot?: ReactNode;
	/** Sheets and waits of the page. */
	overlay?: ReactNode;
	children?: ReactNode;
}) {
	const navigation = useNavigation();
	const leave = () => leaveToTabs(navigation);
	return (
		<View style={styles.card}>
			<DragHandle />
			<View style={styles.head}>
				{back === "arrow" && <BackArrow onPress={leave} />}
				{back === "cross" && (
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={getString("close")}
						onPress={leave}
						style={styles.side}
					>
						<IKON name="CloseIcon" width={20} height={20} />
					</Pressable>
				)}
				<View style={styles.middle}>
					{head ?? (
						<CText accessibilityRole="header" style={styles.title}>
							{title}
						</CText>
					)}
				</View>
				<View style={styles.side} />
			</View>
			<KeyboardAvoidingView
				behavior={Platform.OS === "ios" ? "padding" : undefined}
				style={styles.fill}
			>
				<ScrollView
					keyboardShouldPersistTaps="handled"
					showsVerticalScrollIndicator={false}
					contentContainerStyle={styles.content}
				>
					{children}
				</ScrollView>
				{foot && <View style={styles.foot}>{foot}</View>}
			</KeyboardAvoidingView>
			{overlay}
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
	head: { flexDirection: "row", alignItems: "center", paddingHorizontal: 8 },
	middle: { flex: 1, alignItems: "center" },
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	side: {
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	fill: { flex: 1 },
	content: { gap: 18, padding: 20, paddingBottom: 32 },
	foot: { paddingTop: 12, paddingHorizontal: 20, paddingBottom: 20 },
});
