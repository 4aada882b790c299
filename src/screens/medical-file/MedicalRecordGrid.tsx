import { Image, Pressable, StyleSheet, View } from "react-native";
import { useSinglePress } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { Grid } from "../../components/Grid";
import { NoRecords } from "../../components/records/NoRecords";
import { textStart } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import type { MedicalRecordTile } from "../../services/family";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { openTile } from "./openRecords";

/** What is kept of one patient, and how much of each kind. */
export function MedicalRecordGrid({
	recordList,
	patientList,
	selectedPatient,
}: {
	recordList: MedicalRecordTile[];
	patientList: RelativeRecord[];
	selectedPatient: RelativeRecord;
}) {
	const stores = useStores();
	if (!recordList.length) return <NoRecords />;
	return (
		<View style={styles.grid}>
			<Grid columns={3}>
				{recordList.map((tile) => (
					<Tile
						key={tile.id}
						tile={tile}
						onPress={() =>
							openTile(stores, tile, { patientList, selectedPatient })
						}
					/>
				))}
			</Grid>
		</View>
	);
}

function Tile({
	tile: { icon, count, text },
	onPress,
}: {
	tile: MedicalRecordTile;
	onPress: () => void;
}) {
	const press = useSinglePress(onPress, 1000);
	return (
		<View style={styles.cell}>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={[text, count]
					.filter((one) => one != null)
					.join(" ")}
				onPress={press}
				style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
			>
				<View style={styles.top}>
					{icon ? (
						<Image
							source={{ uri: icon }}
							resizeMode="contain"
							style={styles.picture}
						/>
					) : (
						<View />
					)}
					<CText style={styles.count}>{count}</CText>
				</View>
				<CText numberOfLines={2} style={styles.text}>
					{text}
				</CText>
			</Pressable>
		</View>
	);
}

const styles = StyleSheet.create({
	grid: { padding: 11 },
	cell: { flex: 1, padding: 5 },
	tile: {
		flex: 1,
		gap: 10,
		minHeight: 104,
		padding: 12,
		borderRadius: 16,
		backgroundColor: theme.colors.white,
	},
	pressed: { opacity: 0.7 },
	top: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
	},
	picture: { width: 24, height: 24 },
	count: {
		fontSize: 16,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
	},
	text: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 21,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
});
