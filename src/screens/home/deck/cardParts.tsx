import type { ReactNode } from "react";
import {
	Image,
	Pressable,
	StyleSheet,
	Text,
	type TextStyle,
	View,
} from "react-native";
import { pictureOr } from "../../../components/ProgressiveImage";
import { textStart } from "../../../platform/direction";
import { theme } from "../../../theme/theme";

interface CardBodyProps {
	img?: unknown;
	onPress?: () => void;
	/** A button under the texts. */
	action?: ReactNode;
	children: ReactNode;
}

/** The inside of a card: who or what it is about, and beside that the lines. */
export const CardBody = ({ img, onPress, action, children }: CardBodyProps) => (
	<Pressable
		accessibilityRole={onPress ? "button" : undefined}
		disabled={!onPress}
		onPress={onPress}
		style={({ pressed }) => [styles.body, pressed && styles.pressed]}
	>
		<View style={styles.field}>
			<Image
				source={pictureOr({ uri: img as string })}
				style={styles.picture}
				resizeMode="contain"
			/>
		</View>
		<View style={styles.lines}>
			{children}
			{action && <View style={styles.action}>{action}</View>}
		</View>
	</Pressable>
);

const tones = {
	title: {
		fontFamily: theme.fontFamily.semiBold,
		fontSize: theme.fonts.font12,
		color: theme.colors.titleBlue,
	},
	plain: { color: theme.colors.newgray },
	strong: {
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
	news: { fontFamily: theme.fontFamily.medium, color: theme.colors.primary },
	good: { fontFamily: theme.fontFamily.medium, color: "#1E9E5A" },
	bad: { fontFamily: theme.fontFamily.medium, color: theme.colors.red },
} satisfies Record<string, TextStyle>;

/** A line of a card; a long one is cut at its end. */
export const Line = ({
	tone = "plain",
	children,
}: {
	tone?: keyof typeof tones;
	children: ReactNode;
}) =>
	children ? (
		<Text
			allowFontScaling={false}
			numberOfLines={1}
			style={[styles.line, tones[tone]]}
		>
			{children}
		</Text>
	) : null;

const styles = StyleSheet.create({
	body: { flex: 1, flexDirection: "row", alignItems: "center", gap: 12 },
	pressed: { opacity: 0.6 },
	picture: { width: 34, height: 34 },
	field: {
		width: 46,
		height: 46,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 12,
		backgroundColor: theme.colors.newSkyColor,
	},
	lines: { flex: 1, alignSelf: "stretch", justifyContent: "center" },
	action: { flexDirection: "row", marginTop: 8 },
	line: {
		fontSize: theme.fonts.font11,
		lineHeight: theme.fontFamily.lineHt20,
		fontFamily: theme.fontFamily.regular,
		textAlign: textStart,
	},
});
