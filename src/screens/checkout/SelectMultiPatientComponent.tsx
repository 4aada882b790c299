import { type StyleProp, View, type ViewStyle } from "react-native";
import { FieldError } from "../../components/FieldError";
import { PatientChips } from "../../components/person/PatientChips";
import type { RelativeRecord } from "../../services/account";
import type { ChosenItem } from "./state";
import { cards } from "./styles";

export interface SelectMultiPatientProps {
	relationData: readonly RelativeRecord[];
	item: ChosenItem;
	isFromAddPatient?: boolean;
	containerStyle?: StyleProp<ViewStyle>;
	updateSelectedPatient: (patient: RelativeRecord, item: ChosenItem) => void;
}

/** Whom one of several items is for. The owner keeps the choice. */
export function SelectMultiPatientComponent({
	relationData,
	item,
	isFromAddPatient,
	containerStyle,
	updateSelectedPatient,
}: SelectMultiPatientProps) {
	const { selectedRIds = [], errorMsg } = item;
	return (
		<View style={containerStyle}>
			<PatientChips
				several
				patients={relationData}
				isSelected={({ rel_id = "" }) => selectedRIds.includes(rel_id)}
				onPress={(patient) => updateSelectedPatient(patient, item)}
				toNewest={isFromAddPatient}
			/>
			<FieldError text={errorMsg} style={cards.error} />
		</View>
	);
}

export default SelectMultiPatientComponent;
