import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { isRTL, textStart } from "../../platform/direction";
import {
	windowHeight as height,
	windowWidth as width,
} from "../../platform/window";
import type { SavedLocation } from "../../services/addresses";
import { theme } from "../../theme/theme";
import { isolated } from "../../utility/isolated";
import { getString } from "../../utility/language";

export { height, width };

export interface AddressListCardProps {
	item?: SavedLocation;
	/** Of the chosen location. */
	loc_id?: string;
	onEditPress: () => void;
	removeAddressfromList: (loc_id: string) => void;
}

export function AddressListCard({
	item,
	loc_id,
	onEditPress,
	removeAddressfromList,
}: AddressListCardProps) {
	if (!item) return null;
	const selected = item.loc_id === loc_id;
	return (
		<View style={[styles.card, selected && styles.selected]}>
			<CText fontFamily={theme.fontFamily.semiBold} style={styles.label}>
				{isolated(item.label)}
			</CText>
			<View style={styles.row}>
				<View style={styles.text}>
					<CText style={styles.address}>{isolated(item.add)}</CText>
				</View>
				{selected && <IKON name="bluetickIcon" width={18} height={18} />}
			</View>
			<View style={styles.row}>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={`${getString("edit")} ${item.label}`}
					onPress={onEditPress}
					style={styles.tool}
				>
					<IKON
						name="newediticon"
						width={20}
						height={20}
						style={isRTL && styles.mirrored}
					/>
				</Pressable>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={`${getString("delete")} ${item.label}`}
					onPress={() => removeAddressfromList(item.loc_id)}
					style={styles.tool}
				>
					<IKON name="deleteIcon" width={18} height={18} />
				</Pressable>
			</View>
		</View>
	);
}

const styles = StyleSheet.create({
	card: {
		alignItems: "flex-start",
		padding: 16,
		paddingBottom: 6,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.borderColor,
		backgroundColor: theme.colors.white,
		boxShadow: "0 2px 8px rgba(0, 32, 75, 0.06)",
	},
	selected: { backgroundColor: "#F1F9FF", borderColor: theme.colors.primary },
	label: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		color: theme.colors.blueText,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 5 },
	text: { flex: 1, alignItems: "flex-start" },
	address: {
		fontSize: theme.fonts.font11,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	tool: {
		width: 40,
		height: 40,
		marginStart: -10,
		marginEnd: 10,
		alignItems: "center",
		justifyContent: "center",
	},
	mirrored: { transform: [{ scaleX: -1 }] },
});
