import { useNavigation } from "@react-navigation/native";
import { type ReactNode, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { leaveToTabs } from "../navigation/service";
import { theme } from "../theme/theme";
import { AboveKeyboard } from "./AboveKeyboard";
import { CText } from "./CText";
import { DragHandle } from "./DragHandle";
import { SheetTitle } from "./SheetTitle";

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
	/** Takes the title's place, and leaves it a line of its own. */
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
	const [scrolled, setScrolled] = useState(false);
	return (
		<View style={styles.card}>
			<DragHandle />
			<View style={[styles.head, scrolled && styles.above]}>
				<SheetTitle
					title={title}
					head={head}
					way={back}
					wayLabel="close"
					onClose={leave}
				/>
				{head && title ? (
					<CText accessibilityRole="header" style={styles.title}>
						{title}
					</CText>
				) : null}
			</View>
			<AboveKeyboard style={styles.fill}>
				<ScrollView
					keyboardShouldPersistTaps="handled"
					showsVerticalScrollIndicator={false}
					scrollEventThrottle={50}
					onScroll={({ nativeEvent }) =>
						setScrolled(nativeEvent.contentOffset.y > 4)
					}
					contentContainerStyle={styles.content}
				>
					{children}
				</ScrollView>
				{foot && <View style={styles.foot}>{foot}</View>}
			</AboveKeyboard>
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
	head: { zIndex: 1, backgroundColor: theme.colors.white },
	title: {
		marginTop: 12,
		marginBottom: 4,
		fontSize: theme.fonts.font16,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	/** What has been scrolled away lies under it. */
	above: { boxShadow: "0 10px 10px -10px rgba(0, 32, 75, 0.25)" },
	fill: { flex: 1 },
	content: { gap: 18, padding: 20, paddingBottom: 32 },
	foot: { paddingTop: 12, paddingHorizontal: 20, paddingBottom: 20 },
});
