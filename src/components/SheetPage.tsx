import { useNavigation } from "@react-navigation/native";
import type { ReactNode } from "react";
import {
	KeyboardAvoidingView,
	Platform,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { theme } from "../theme/theme";
import { BackArrow } from "./BackArrow";
import { CText } from "./CText";
import { DragHandle } from "./DragHandle";

/** The frame of a screen that slides up over another: its title, and a way back. */
export function SheetPage({
	title,
	foot,
	children,
}: {
	title: string;
	/** Stays at the bottom while the rest scrolls. */
	foot?: ReactNode;
	children?: ReactNode;
}) {
	const navigation = useNavigation();
	return (
		<View style={styles.card}>
			<DragHandle />
			<View style={styles.head}>
				<BackArrow onPress={() => navigation.goBack()} />
				<View style={styles.middle}>
					<CText accessibilityRole="header" style={styles.title}>
						{title}
					</CText>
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
	middle: { flex: 1 },
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	side: { width: 44 },
	fill: { flex: 1 },
	content: { gap: 18, padding: 20, paddingBottom: 32 },
	foot: { paddingTop: 12, paddingHorizontal: 20, paddingBottom: 20 },
});
