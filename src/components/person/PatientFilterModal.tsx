import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import type { RelativeRecord } from "../../services/account";
import { changesOf } from "../../services/changes";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { relationOf } from "../../utility/relationOf";
import { sameId } from "../../utility/sameId";
import { CardButton } from "../CardButton";
import { CText } from "../CText";
import { Loader } from "../Loader";
import { ChoiceSheet } from "../lists/ChoiceSheet";
import { EVERYONE, PatientBadge, patientName } from "../PatientSelector";

interface PatientFilterProps {
	showModel: boolean;
	/** There is always someone whose file is open: nobody stands for all, and nothing resets. */
	isForMedicalFile?: boolean;
	selectedPatinent?: RelativeRecord;
	updateFilter: (patient: RelativeRecord) => void;
	resetFilter?: () => void;
	dismissModel: () => void;
	swipeThreshold?: number;
}

/** Whose records a list shows. */
export const PatientFilterModal = observer(function PatientFilterModal({
	showModel,
	isForMedicalFile,
	selectedPatinent,
	updateFilter,
	resetFilter,
	dismissModel,
	swipeThreshold,
}: PatientFilterProps) {
	const { patients } = useStores();
	const { height } = useWindow();
	const people = patients.getListOfPatients;
	const [loading, setLoading] = useState(!people.length);

	// The family may have grown since the list was loaded.
	const seen = useRef(0);
	useEffect(() => {
		const { getListOfPatients: known, getRefreshPatientStatus: isOld } =
			patients;
		const changes = changesOf(["family"]);
		const changed = seen.current !== changes;
		seen.current = changes;
		if (showModel && (isOld || changed || !known.length))
			patients.getTotalPatientList().finally(() => setLoading(false));
	}, [patients, showModel]);

	const everyone = { rel_id: EVERYONE, fn: getString("all"), ln: "" };
	return (
		<ChoiceSheet
			visible={showModel}
			height={height / 1.3}
			swipeDistance={swipeThreshold}
			onClose={dismissModel}
			head={
				<View style={styles.head}>
					<View style={styles.fill}>
						<CText accessibilityRole="header" style={styles.title}>
							{getString("filter_by_patient")}
						</CText>
					</View>
					{!isForMedicalFile && resetFilter && (
						<CardButton
							tall
							outlined
							title={getString("reset")}
							onPress={resetFilter}
						/>
					)}
				</View>
			}
			entries={
				isForMedicalFile || !people.length
					? people.slice()
					: [...people, everyone]
			}
			nameOf={(patient) => patientName(patient)}
			noteOf={relationOf}
			isMarked={({ rel_id }) => sameId(rel_id, selectedPatinent?.rel_id)}
			onPress={updateFilter}
			lead={PatientBadge}
			foot={loading && <Loader size="large" />}
		/>
	);
});

export default PatientFilterModal;

const styles = StyleSheet.create({
	head: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 44,
		marginHorizontal: 20,
		marginBottom: 14,
	},
	fill: { flex: 1 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
});
