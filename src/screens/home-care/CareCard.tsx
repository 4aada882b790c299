import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import type { CaregiverPackage } from "../../services/homeCare";
import { theme } from "../../theme/theme";

interface CareCardProps {
	item: CaregiverPackage;
	/** Under the words. */
	children?: ReactNode;
	onPress?: () => void;
}

/** What a caregiver does, with its picture in the corner. */
export function CareCard({ item, children, onPress }: CareCardProps) {
	const size = useWindow().width / 4;
	const content = (
		<>
			<View style={styles.row}>
				<View style={styles.words}>
					<CText style={styles.name}>{item.name}</CText>
					{item.desc ? <CText style={styles.text}>{item.desc}</CText> : null}
					{[item.days, item.hours].map((line) =>
						line ? (
							<CText key={line} style={styles.line}>
								{line}
							</CText>
						) : null,
					)}
				</View>
				{item.img ? (
					<ProgressiveImage
						source={{ uri: item.img }}
						containerStyle={styles.corner}
						style={{ width: size, height: size }}
					/>
				) : null}
			</View>
			{children}
		</>
	);
	return onPress ? (
		<Pressable
			accessibilityRole="button"
			onPress={onPress}
			style={({ pressed }) => [care.card, pressed && styles.pressed]}
		>
			{content}
		</Pressable>
	) : (
		<View style={care.card}>{content}</View>
	);
}

const { colors, fontFamily } = theme;

/** What the pages of home care share. */
export const care = StyleSheet.create({
	page: { gap: 12, padding: 15, paddingBottom: 32 },
	card: {
		overflow: "hidden",
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	heading: {
		marginTop: 8,
		fontSize: 17,
		lineHeight: 27,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	title: {
		fontSize: 15.5,
		lineHeight: 25,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 13.5,
		lineHeight: 22,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
		textAlign: textStart,
	},
});

const styles = StyleSheet.create({
	pressed: { opacity: 0.7 },
	row: { flexDirection: "row", minHeight: 96 },
	words: { flex: 1, gap: 3, padding: 16 },
	name: { ...StyleSheet.flatten(care.title), fontFamily: fontFamily.bold },
	text: StyleSheet.flatten(care.text),
	line: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
		textAlign: textStart,
	},
	corner: {
		alignSelf: "flex-end",
		borderTopStartRadius: 16,
		overflow: "hidden",
	},
});
