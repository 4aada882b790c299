import { Image, Pressable, ScrollView, StyleSheet, Text } from "react-native";
import { IKON } from "../../components/icons";
import type { FilterChip } from "../../services/bookings";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface LabFilterChipsProps {
	filterList?: FilterChip[];
	/** The id of the one that is on. */
	chosen?: string;
	selectedItem: (id?: string) => void;
	/** A chip of its own shows everything again; without it another press on the chosen one does. */
	withAll?: boolean;
}

/** What a list of lab work can be narrowed by. */
export const LabFilterChips = ({
	filterList = [],
	chosen,
	selectedItem,
	withAll,
}: LabFilterChipsProps) =>
	filterList.length ? (
		<ScrollView
			horizontal
			showsHorizontalScrollIndicator={false}
			style={styles.row}
			contentContainerStyle={styles.chips}
		>
			{withAll && (
				<Pressable
					accessibilityRole="radio"
					accessibilityLabel={getString("all")}
					aria-checked={chosen === undefined}
					onPress={() => selectedItem()}
					style={[styles.chip, chosen === undefined && styles.current]}
				>
					<IKON name="allDetails" width={20} height={20} />
				</Pressable>
			)}
			{filterList.map(({ id, name, img = "" }) => {
				const current = id === chosen;
				return (
					<Pressable
						key={id}
						accessibilityRole="radio"
						aria-checked={current}
						onPress={() => selectedItem(current && !withAll ? undefined : id)}
						style={[styles.chip, current && styles.current]}
					>
						{img.length > 1 && (
							<Image source={{ uri: img }} style={styles.image} />
						)}
						<Text
							allowFontScaling={false}
							style={[styles.text, current && styles.currentText]}
						>
							{name}
						</Text>
					</Pressable>
				);
			})}
		</ScrollView>
	) : null;

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	row: { flexGrow: 0, flexShrink: 0 },
	chips: { gap: 8, paddingHorizontal: 15, paddingVertical: 12 },
	chip: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		minWidth: 44,
		height: 40,
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 20,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	current: { borderColor: colors.blue, backgroundColor: colors.aliceBlue },
	image: { width: 20, height: 20 },
	text: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.medium,
		color: colors.newgray,
	},
	currentText: { color: colors.blueText },
});
