import type { ReactNode } from "react";
import {
	KeyboardAvoidingView,
	Platform,
	Pressable,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { DragHandle } from "../../../components/DragHandle";
import { IKON } from "../../../components/icons";
import { isRTL, textStart } from "../../../platform/direction";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";

export interface DeletionPageProps {
	/** A cross closes the page, an arrow goes one step back. */
	icon: "CloseIcon" | "mapBackBlackIcon";
	onLeave: () => void;
	heading: string;
	text: string;
	onCancel: () => void;
	confirm: string;
	onConfirm: () => void;
	children?: ReactNode;
}

/** A step on the way to deleting the account, with the way out beside the way on. */
export const DeletionPage = (props: DeletionPageProps) => (
	<KeyboardAvoidingView
		behavior={Platform.OS === "ios" ? "padding" : undefined}
		style={styles.fill}
	>
		<View style={styles.head}>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("back")}
				onPress={props.onLeave}
				style={styles.side}
			>
				<IKON
					name={props.icon}
					width={20}
					height={20}
					style={isRTL && styles.turned}
				/>
			</Pressable>
			<View style={styles.fill}>
				<CText style={styles.title}>{getString("delete_acct")}</CText>
			</View>
			<View style={styles.side} />
		</View>
		<ScrollView
			keyboardShouldPersistTaps="handled"
			contentContainerStyle={styles.content}
		>
			<CText accessibilityRole="header" style={styles.heading}>
				{props.heading}
			</CText>
			<CText style={styles.text}>{props.text}</CText>
			{props.children}
		</ScrollView>
		<View style={styles.bar}>
			<CommonButton
				primary={false}
				title={getString("cancel")}
				timer={700}
				onPress={props.onCancel}
				style={styles.button}
			/>
			<CommonButton
				title={props.confirm}
				timer={700}
				onPress={props.onConfirm}
				style={[styles.button, styles.red]}
			/>
		</View>
	</KeyboardAvoidingView>
);

export const DeletionCard = ({ children }: { children: ReactNode }) => (
	<View style={styles.card}>
		<DragHandle />
		{children}
	</View>
);

const styles = StyleSheet.create({
	card: {
		flex: 1,
		overflow: "hidden",
		borderTopLeftRadius: 20,
		borderTopRightRadius: 20,
		backgroundColor: theme.colors.white,
	},
	fill: { flex: 1 },
	head: { flexDirection: "row", alignItems: "center", paddingHorizontal: 8 },
	side: {
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	turned: { transform: [{ scaleX: -1 }] },
	title: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	content: { padding: 20 },
	heading: {
		fontSize: theme.fonts.font16,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		marginTop: 8,
		fontSize: theme.fonts.font11_5,
		lineHeight: 26,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	bar: {
		flexDirection: "row",
		gap: 12,
		paddingTop: 12,
		paddingHorizontal: 20,
		paddingBottom: 20,
		borderTopWidth: 1,
		borderColor: theme.colors.borderColor,
	},
	button: { flex: 1, marginBottom: 0 },
	red: { backgroundColor: "#DD282B" },
});
