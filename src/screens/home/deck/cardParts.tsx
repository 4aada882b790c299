import type { ReactNode } from "react";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { pictureOr } from "../../../components/ProgressiveImage";
import { theme } from "../../../theme/theme";

interface CardAreaProps {
	/** For those who hear what they would press. */
	label: string;
	onPress: () => void;
}

/** Makes a card pressable. It lies under the texts: a button cannot hold another one. */
export const CardArea = ({ label, onPress }: CardAreaProps) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={label}
		onPress={onPress}
		style={({ pressed }) => [styles.area, pressed && styles.touched]}
	/>
);

interface CardBodyProps extends Partial<CardAreaProps> {
	img?: unknown;
	/** A button under the texts. */
	action?: ReactNode;
	children: ReactNode;
}

/** The inside of a card: who or what it is about, and beside that the lines. */
export const CardBody = ({
	img,
	label = "",
	onPress,
	action,
	children,
}: CardBodyProps) => (
	<View style={styles.body}>
		{onPress && <CardArea label={label} onPress={onPress} />}
		<View style={styles.field}>
			<Image
				source={pictureOr({ uri: img as string })}
				style={styles.picture}
				resizeMode="contain"
			/>
		</View>
		<View style={styles.lines}>
			<View style={styles.texts}>{children}</View>
			{action && <View style={styles.action}>{action}</View>}
		</View>
	</View>
);

const styles = StyleSheet.create({
	body: { flex: 1, flexDirection: "row", alignItems: "center", gap: 12 },
	picture: { width: 34, height: 34 },
	field: {
		pointerEvents: "none",
		width: 46,
		height: 46,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 12,
		backgroundColor: theme.colors.newSkyColor,
	},
	lines: {
		flex: 1,
		alignSelf: "stretch",
		justifyContent: "center",
		pointerEvents: "box-none",
	},
	texts: { pointerEvents: "none" },
	action: { flexDirection: "row", marginTop: 8, pointerEvents: "box-none" },
	area: {
		position: "absolute",
		top: -8,
		bottom: -8,
		start: -8,
		end: -8,
		borderRadius: 14,
	},
	touched: { backgroundColor: theme.colors.aliceBlue },
});
