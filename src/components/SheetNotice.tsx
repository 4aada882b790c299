import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../assets/images";
import { theme } from "../theme/theme";
import { CText } from "./CText";

/** What went wrong, in the words of the server, and the ways on below it. */
export const SheetNotice = ({
	title,
	text,
	children,
}: {
	title?: string;
	text?: string;
	children?: ReactNode;
}) => (
	<View style={styles.notice}>
		<Image
			source={ImageAssets.ErrorIcon}
			resizeMode="contain"
			style={styles.picture}
		/>
		{title ? <CText style={styles.title}>{title}</CText> : null}
		{text ? <CText style={styles.text}>{text}</CText> : null}
		<View style={styles.ways}>{children}</View>
	</View>
);

const styles = StyleSheet.create({
	notice: { paddingHorizontal: 20, paddingBottom: 24 },
	picture: { width: 80, height: 80, alignSelf: "center" },
	title: {
		marginTop: 12,
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	text: {
		marginTop: 6,
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	ways: { gap: 12, marginTop: 24 },
});
