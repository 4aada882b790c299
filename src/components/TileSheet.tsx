import type { ReactNode } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { theme, vw } from "../theme/theme";
import { CText } from "./CText";
import { IKON } from "./icons";
import { Sheet } from "./Sheet";

/** Asks for one of a few things, which stand as tiles in two columns. */
export const TileSheet = ({
	isVisible,
	title,
	height = 85,
	busy,
	children,
	foot,
	onClose,
}: {
	isVisible: boolean;
	title: string;
	/** The least, in hundredths of the window's width. */
	height?: number;
	/** In place of everything: there is no way out until it has gone. */
	busy?: ReactNode;
	children: ReactNode;
	foot: ReactNode;
	onClose: () => void;
}) => (
	<Sheet
		visible={isVisible}
		closesBy={busy ? [] : undefined}
		onClose={onClose}
		handle={false}
	>
		<View style={[styles.content, { minHeight: (busy ? 50 : height) * vw }]}>
			<IKON name="newSwipeIcon" width={95} height={26} style={styles.handle} />
			{busy || (
				<>
					<CText accessibilityRole="header" style={styles.title}>
						{title}
					</CText>
					<View style={styles.line} />
					<ScrollView
						style={styles.scroll}
						contentContainerStyle={styles.tiles}
						showsVerticalScrollIndicator={false}
					>
						{children}
					</ScrollView>
					{foot}
				</>
			)}
		</View>
	</Sheet>
);

export const Tile = ({
	label,
	chosen,
	onPress,
	children,
}: {
	/** Where the tile shows no words of its own. */
	label?: string;
	/** Absent where a tap does it at once. */
	chosen?: boolean;
	onPress: () => void;
	children?: ReactNode;
}) => (
	<Pressable
		accessibilityRole={chosen === undefined ? "button" : "radio"}
		aria-checked={chosen}
		accessibilityLabel={label}
		onPress={onPress}
		style={({ pressed }) => [
			styles.tile,
			chosen && styles.chosen,
			pressed && styles.pressed,
		]}
	>
		{children}
	</Pressable>
);

const styles = StyleSheet.create({
	content: { flexShrink: 1, paddingHorizontal: 16, paddingBottom: 20 },
	handle: { alignSelf: "center" },
	title: {
		fontSize: 17,
		lineHeight: 27,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	line: { height: 1, marginVertical: 14, backgroundColor: theme.colors.purple },
	scroll: { flexGrow: 1, marginBottom: 20 },
	tiles: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
	tile: {
		flexGrow: 1,
		flexBasis: "40%",
		height: 126,
		alignItems: "center",
		justifyContent: "center",
		gap: 12,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: theme.colors.borderGray,
		backgroundColor: theme.colors.white,
		boxShadow: "0 4px 14px rgba(0, 32, 75, 0.06)",
	},
	chosen: { borderColor: theme.colors.primary },
	pressed: { opacity: 0.6 },
});
