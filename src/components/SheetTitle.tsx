import type { ReactNode } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	View,
	type ViewStyle,
} from "react-native";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { BackArrow } from "./BackArrow";
import { CText } from "./CText";
import { IKON } from "./icons";

/** The head of a sheet: its title, and before it the way out. */
export const SheetTitle = ({
	title,
	head,
	way = "cross",
	wayLabel = "cancel",
	onClose,
	end = <View style={styles.side} />,
	style,
}: {
	title?: string;
	/** In the title's place. */
	head?: ReactNode;
	/** A cross closes what an arrow goes back in. */
	way?: "arrow" | "cross";
	/** The key of the cross's name. */
	wayLabel?: "cancel" | "close";
	onClose?: () => void;
	/** Across from the way out. */
	end?: ReactNode;
	style?: StyleProp<ViewStyle>;
}) => (
	<View style={[styles.row, style]}>
		{way === "arrow" ? (
			<BackArrow onPress={() => onClose?.()} />
		) : (
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString(wayLabel)}
				onPress={onClose}
				style={styles.side}
			>
				<IKON name="CloseIcon" width={20} height={20} />
			</Pressable>
		)}
		<View style={styles.middle}>
			{head ??
				(title ? (
					<CText accessibilityRole="header" style={styles.title}>
						{title}
					</CText>
				) : null)}
		</View>
		{end}
	</View>
);

const styles = StyleSheet.create({
	row: { flexDirection: "row", alignItems: "center", paddingHorizontal: 8 },
	side: {
		width: 44,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	middle: { flex: 1, alignItems: "center" },
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
