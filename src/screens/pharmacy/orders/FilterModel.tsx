import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { CPicker } from "../../../components/CPicker";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { Sheet } from "../../../components/Sheet";
import type { PatientFilter } from "../../../services/pharmacy";
import { getString } from "../../../utility/language";
import { sameId } from "../../../utility/sameId";
import { look } from "../styles";

interface FilterModelProps {
	patients: PatientFilter[];
	selected?: PatientFilter;
	showModel: boolean;
	onClear: () => void;
	onApply: (patient: PatientFilter) => void;
	onDismiss: () => void;
}

/** Narrows the list to one patient. */
export const FilterModel = ({ showModel, ...form }: FilterModelProps) => (
	<Sheet visible={showModel} onClose={form.onDismiss}>
		<Form key={String(showModel)} {...form} />
	</Sheet>
);

function Form({
	patients,
	selected,
	onClear,
	onApply,
}: Omit<FilterModelProps, "showModel">) {
	const [chosen, setChosen] = useState(selected);
	const [missing, setMissing] = useState(false);
	const options = patients.map(({ id, name }) => ({ id, name }));

	function apply() {
		setMissing(!chosen);
		if (chosen) onApply(chosen);
	}

	return (
		<View style={styles.content}>
			<View style={look.row}>
				<IKON name="filterBtn" width={28} height={28} style={styles.sign} />
				<CText accessibilityRole="header" style={look.title}>
					{getString("filters")}
				</CText>
			</View>
			<CPicker
				list={options}
				label={getString("new_patient")}
				placeholder={getString("select")}
				selectedValue={options.find(({ id }) => sameId(id, chosen?.id))}
				errorMessage={missing ? getString("please_select") : ""}
				onDone={(option) =>
					setChosen(patients.find(({ id }) => sameId(option?.id, id)))
				}
			/>
			<View style={look.buttons}>
				<CommonButton
					primary={false}
					title={getString("clear")}
					onPress={onClear}
					style={look.button}
				/>
				<CommonButton
					title={getString("apply")}
					// A correction may follow at once.
					timer={1}
					onPress={apply}
					style={look.button}
				/>
			</View>
		</View>
	);
}

const styles = StyleSheet.create({
	// Its drawing fills the upper half.
	sign: { marginTop: 8 },
	content: { gap: 20, paddingHorizontal: 20, paddingBottom: 24 },
});
