import { Pressable, StyleSheet, View } from "react-native";
import { CardButton } from "../../../components/CardButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import type { PrescribedDrug } from "../../../services/pharmacy";
import { isolated, labelled } from "../../../utility/isolated";
import { getString } from "../../../utility/language";
import { look } from "../styles";
import { foldIcon } from "./parts";

/** A prescribed medicine, how it is taken, and when one is reminded of it. */
export function Medicine({
	medicine,
	open = false,
	onFold,
	onRemind,
}: {
	medicine: PrescribedDrug;
	open?: boolean;
	onFold: () => void;
	onRemind: () => void;
}) {
	const { drug_details = [], is_medicine, is_reminder } = medicine;
	const { rem_lbl, rem_val } = medicine;
	return (
		<View style={look.card}>
			<Pressable
				accessibilityRole="button"
				aria-expanded={open}
				onPress={onFold}
				style={({ pressed }) => [
					look.row,
					styles.head,
					pressed && look.pressed,
				]}
			>
				<View style={look.fill}>
					<CText style={look.name}>{medicine.scientific_name}</CText>
				</View>
				<IKON name={foldIcon(open)} width={18} height={18} />
			</Pressable>
			<View style={look.divider} />
			{open &&
				drug_details.map(({ label, value }, index) => (
					// biome-ignore lint/suspicious/noArrayIndexKey: the facts keep their places
					<View key={index} style={look.row}>
						<View style={look.fill}>
							<CText style={look.text}>{label}</CText>
						</View>
						<View style={styles.value}>
							<CText style={[look.text, look.value]}>{isolated(value)}</CText>
						</View>
					</View>
				))}
			{is_medicine && !is_reminder && (
				<CardButton
					outlined
					tall
					icon="bellIcon"
					title={getString("set_reminder") || "Set Reminder"}
					onPress={onRemind}
					style={styles.button}
				/>
			)}
			{rem_lbl && rem_val ? (
				<View style={look.row}>
					<IKON name="bellIcon" width={18} height={18} />
					<View style={look.fill}>
						<CText style={[look.text, look.value]}>
							{labelled(rem_lbl, rem_val)}
						</CText>
					</View>
				</View>
			) : null}
		</View>
	);
}

const styles = StyleSheet.create({
	head: { minHeight: 44 },
	value: { flex: 1.4 },
	button: { alignSelf: "flex-start", marginTop: 4 },
});
