import { observer } from "mobx-react-lite";
import { Pressable, StyleSheet, Text } from "react-native";
import { IKON } from "../../components/icons";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/** Where the services of the home come to. Without `onPress` it only shows the place. */
export const LocationChip = observer(function LocationChip({
	onPress,
}: {
	onPress?: () => void;
}) {
	const { talvo } = useStores();
	const { currLocationDetails, addressLabel } = talvo.getLocation;
	const place = currLocationDetails
		? addressLabel || currLocationDetails
		: getString("select_location");
	return (
		<Pressable
			accessibilityRole="button"
			disabled={!onPress}
			hitSlop={{ top: 6, bottom: 6 }}
			onPress={onPress}
			style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
		>
			<IKON
				name="greenLocationIcon"
				width={14}
				height={14}
				style={styles.sign}
			/>
			<Text
				allowFontScaling={false}
				numberOfLines={1}
				style={[styles.place, Boolean(addressLabel) && styles.label]}
			>
				{place}
			</Text>
			<IKON
				name="darkDropDownDownArrow"
				width={12}
				height={12}
				style={styles.sign}
			/>
		</Pressable>
	);
});

const styles = StyleSheet.create({
	chip: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		height: 32,
		maxWidth: 170,
		paddingHorizontal: 10,
		borderRadius: 16,
		backgroundColor: theme.colors.newSkyColor,
	},
	pressed: { opacity: 0.6 },
	sign: { flexShrink: 0 },
	place: {
		flexShrink: 1,
		fontSize: theme.fonts.font10_5,
		lineHeight: theme.fontFamily.lineHt18,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.titleBlue,
		textDecorationLine: "underline",
	},
	label: { fontFamily: theme.fontFamily.bold },
});
