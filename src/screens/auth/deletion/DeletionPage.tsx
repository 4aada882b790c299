/*
 * Lays out one step of account deletion as a sheet: a heading and an explanation, then whatever
 * the caller nests, with a cancel and a confirm button side by side at the foot. It keeps no
 * state; each button only calls back, so the owner decides where it leads.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { SheetPage } from "../../../components/SheetPage";
import { textStart } from "../../../platform/direction";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";

/**
 * Whatever the component does not pick out by name, such as `back` and `overlay`, goes to
 * SheetPage through `...page`. A prop added here reaches it the same way.
 */
export interface DeletionPageProps {
	back: "arrow" | "cross";
	heading: string;
	text: string;
	onCancel: () => void;
	confirm: string;
	onConfirm: () => void;
	overlay?: ReactNode;
	children?: ReactNode;
}

/** A step on the way to deleting the account, with the way out beside the way on. */
export const DeletionPage = ({
	heading,
	text,
	onCancel,
	confirm,
	onConfirm,
	children,
	...page
}: DeletionPageProps) => (
	<SheetPage
		{...page}
		title={getString("delete_acct")}
		foot={
			<View style={styles.buttons}>
				<CommonButton
					primary={false}
					title={getString("cancel")}
					timer={700}
					onPress={onCancel}
					style={styles.button}
				/>
				<CommonButton
					title={confirm}
					timer={700}
					onPress={onConfirm}
					style={[styles.button, styles.red]}
				/>
			</View>
		}
	>
		<View>
			<CText accessibilityRole="header" style={styles.heading}>
				{heading}
			</CText>
			<CText style={styles.text}>{text}</CText>
		</View>
		{children}
	</SheetPage>
);

/**
 * Both buttons have `flex: 1`, so they share the row equally, less the gap of 12.
 */
const styles = StyleSheet.create({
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
	buttons: { flexDirection: "row", gap: 12 },
	button: { flex: 1, marginBottom: 0 },
	red: { backgroundColor: "#DD282B" },
});
