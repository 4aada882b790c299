import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useWindow } from "../platform/window";
import { theme } from "../theme/theme";
import { builtInText } from "../utility/builtInTexts";
import { CButton } from "./CButton";
import { CText } from "./CText";
import { IKON } from "./icons";

export interface FailurePageProps {
	picture: "sorryIcon" | "404" | "no_internet_icon";
	title: string;
	lines?: string[];
	children?: ReactNode;
	busy?: boolean;
	onRetry: () => void;
}

/** A page for when nothing else can be shown: what happened, and a way on. Its texts ship with the app. */
export function FailurePage({
	picture,
	title,
	lines = [],
	children,
	busy,
	onRetry,
}: FailurePageProps) {
	const width = Math.min(300, useWindow().width * 0.72);
	return (
		<View style={styles.page}>
			<View style={styles.middle}>
				<IKON name={picture} width={width} height={width * 0.8} />
				<CText accessibilityRole="header" style={styles.title}>
					{title}
				</CText>
				{lines.map((line) => (
					<CText key={line} style={styles.line}>
						{line}
					</CText>
				))}
				{children}
			</View>
			<CButton
				title={builtInText("tryagain")}
				loading={busy}
				onPress={onRetry}
			/>
		</View>
	);
}

const styles = StyleSheet.create({
	page: {
		flex: 1,
		paddingHorizontal: 20,
		paddingBottom: 30,
		backgroundColor: theme.colors.white,
	},
	middle: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
	title: {
		marginTop: 28,
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	line: {
		marginTop: 6,
		marginHorizontal: 20,
		fontSize: 14,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
