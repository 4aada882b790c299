/*
 * Supplies the building blocks of the profile menu: a card that stacks entries with dividing
 * lines, a row with picture, name and end piece, and an arrow for rows that lead on. They hold no
 * state, and the caller decides what a row does and shows at its end.
 */
import type { ReactNode } from "react";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { isRTL, textStart } from "../../../platform/direction";
import { theme } from "../../../theme/theme";

/** Entries that belong together, with a line between each two. */
export const MenuCard = ({ children }: { children: ReactNode[] }) => (
	<View style={styles.card}>
		{children.map((entry, at) => (
			// biome-ignore lint/suspicious/noArrayIndexKey: the server names them no other way
			<View key={at} style={at > 0 && styles.divided}>
				{entry}
			</View>
		))}
	</View>
);

/**
 * The picture points right, so it is turned by 180 degrees where the layout runs from right to
 * left and "onward" is to the left.
 */
export const Arrow = () => (
	<IKON
		name="RightPointingBlueArrow"
		width={16}
		height={16}
		style={isRTL && styles.turned}
	/>
);

/** One entry: its picture, its name, and what it says at the end. */
export function MenuRow({
	icon,
	name,
	end,
	expanded,
	onPress,
}: {
	/**
	 * Address of the picture. Without one the name moves to the start of the row.
	 */
	icon?: string;
	name?: string;
	/**
	 * Sits after the name, at the far end: an arrow, a value, a badge or a switch.
	 */
	end?: ReactNode;
	/** Of a row that opens more under itself. */
	expanded?: boolean;
	/**
	 * Decides what the row is: with it a button, without it a plain view, which suits a row whose
	 * end piece takes the taps itself.
	 */
	onPress?: () => void;
}) {
	// Built once for both forms, so that a row looks the same whether or not it can be pressed.
	const content = (
		<>
			{icon ? (
				<Image
					source={{ uri: icon }}
					resizeMode="contain"
					style={styles.icon}
				/>
			) : null}
			<View style={styles.name}>
				<CText style={styles.text}>{name}</CText>
			</View>
			{end}
		</>
	);
	return onPress ? (
		<Pressable
			accessibilityRole="button"
			aria-expanded={expanded}
			onPress={onPress}
			style={({ pressed }) => [styles.row, pressed && styles.pressed]}
		>
			{content}
		</Pressable>
	) : (
		<View style={styles.row}>{content}</View>
	);
}

/**
 * The line is the upper border of each entry but the first: three entries get two lines, and the
 * card's own border closes the rest.
 */
const styles = StyleSheet.create({
	card: {
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: theme.colors.borderGray,
		backgroundColor: theme.colors.white,
	},
	divided: { borderTopWidth: 1, borderColor: theme.colors.borderColor },
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 56,
		paddingVertical: 8,
	},
	pressed: { opacity: 0.6 },
	icon: { width: 24, height: 24 },
	name: { flex: 1 },
	text: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	turned: { transform: [{ rotate: "180deg" }] },
});
