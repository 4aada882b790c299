import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { CText } from "../../components/CText";
import { textStart } from "../../platform/direction";
import { Picture } from "../../platform/picture";
import type { FilterChip } from "../../services/bookings";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface KeyBodyFunctionProps {
	data: FilterChip[];
	/** Leads to the tests for it. */
	choose: (item: FilterChip) => void;
}

/** What of the body can be checked. */
export const KeyBodyFunction = ({ data, choose }: KeyBodyFunctionProps) =>
	data.length ? (
		<View style={styles.box}>
			<CText accessibilityRole="header" style={styles.title}>
				{getString("test_for_key")}
			</CText>
			<ScrollView
				horizontal
				showsHorizontalScrollIndicator={false}
				contentContainerStyle={styles.row}
			>
				{data.map((item) => (
					<Pressable
						key={item.id}
						accessibilityRole="button"
						onPress={() => choose(item)}
						style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
					>
						{item.img ? (
							<Picture uri={item.img} style={styles.picture} />
						) : null}
						<Text
							allowFontScaling={false}
							numberOfLines={2}
							style={styles.name}
						>
							{item.name}
						</Text>
					</Pressable>
				))}
			</ScrollView>
		</View>
	) : null;

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	box: {
		gap: 12,
		paddingVertical: 14,
		borderRadius: 16,
		backgroundColor: colors.white,
	},
	title: {
		paddingHorizontal: 14,
		fontSize: 16,
		lineHeight: 25,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	row: { gap: 10, paddingHorizontal: 14 },
	tile: {
		width: 96,
		minHeight: 96,
		alignItems: "center",
		justifyContent: "center",
		gap: 6,
		padding: 8,
		borderRadius: 14,
		backgroundColor: colors.aliceBlue,
	},
	pressed: { opacity: 0.6 },
	picture: { width: 34, height: 34 },
	name: {
		fontSize: 12.5,
		lineHeight: 19,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
		textAlign: "center",
	},
});
