import { StyleSheet, View } from "react-native";
import { theme } from "../theme/theme";
import { getString } from "../utility/language";
import { CButton } from "./CButton";
import { CText } from "./CText";
import { ModalView } from "./ModalView";

export interface RemoveTestItemProps {
	enabled?: boolean;
	/** True for yes; closing the sheet is a no. */
	removeItem: (confirmed: boolean) => void;
	isForVitamin?: boolean;
	isForVaccine?: boolean;
	isForDrug?: boolean;
}

/** Asks before something is taken out of a selection. Mounted only while the question stands. */
export function RemoveTestItem({
	removeItem,
	isForVitamin,
	isForVaccine,
	isForDrug,
}: RemoveTestItemProps) {
	const title =
		(isForVitamin && "remove_task") ||
		(isForVaccine && "vaccine_remove_msg") ||
		(isForDrug && "remove_drug") ||
		"remove_msg";
	return (
		<ModalView closeModal={() => removeItem(false)}>
			<View style={styles.content}>
				<CText accessibilityRole="header" style={styles.title}>
					{getString(title)}
				</CText>
				<CText style={styles.message}>{getString("remove_dis")}</CText>
				<View style={styles.answers}>
					<CButton
						secondary
						title={getString("no")}
						onPress={() => removeItem(false)}
						style={styles.answer}
						textStyle={[styles.label, styles.no]}
					/>
					<CButton
						title={getString("yes")}
						onPress={() => removeItem(true)}
						style={styles.answer}
						textStyle={styles.label}
					/>
				</View>
			</View>
		</ModalView>
	);
}

const styles = StyleSheet.create({
	content: { paddingHorizontal: 20, paddingBottom: 30 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
	},
	message: {
		marginTop: 6,
		fontSize: theme.fonts.font14,
		lineHeight: 24,
		color: theme.colors.placeValue,
	},
	answers: { flexDirection: "row", gap: 20, marginTop: 24 },
	answer: { flex: 1 },
	label: {
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.medium,
	},
	no: { color: theme.colors.blueText },
});
