import type { StackNavigationProp } from "@react-navigation/stack";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { FileActionRow } from "../../../components/files/FileActionRow";
import type { FileActions } from "../../../components/files/fileActions";
import { IKON } from "../../../components/icons";
import type { RouteParams } from "../../../navigation/params";
import type {
	AppointmentPatient,
	AppointmentRecord,
} from "../../../services/appointments";
import { PRODUCT_ID } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { openResult } from "../cardActions";
import { cards } from "../details/styles";
import { OutcomeRow } from "../outcomes/OutcomeRow";
import { nameWithRelation } from "./PatientReports";
import { ViewMultiReports } from "./ViewMultiReports";

interface ResultsProps {
	record: AppointmentRecord;
	actions: FileActions;
	navigation: StackNavigationProp<RouteParams>;
}

/** What was found at a visit, patient by patient. */
export function Results({ record, actions, navigation }: ResultsProps) {
	const [shown, setShown] = useState<AppointmentPatient>();
	const patients = (record.patientDetails ?? []).filter(
		({ attch }) => attch?.length,
	);
	const explained = record.prd_id === PRODUCT_ID.LAB && record.is_lab_ai;
	return (
		<View style={[cards.card, styles.card]}>
			<CText accessibilityRole="header" style={cards.title}>
				{record.rpt_ttl || getString("results")}
			</CText>
			{patients.map((patient, index) =>
				explained ? (
					<OutcomeRow
						key={patient.rel_id ?? index}
						icon="reportInfoIcon"
						title={nameWithRelation(patient)}
						lines={[getString("patient_name")]}
						onView={() => openResult(navigation, record.apnt_id, patient)}
					/>
				) : (
					<View key={patient.rel_id ?? index} style={styles.report}>
						<View style={cards.row}>
							<View style={styles.chip}>
								<IKON
									name="reportInfoIcon"
									width={18}
									height={18}
									fill="#1F9D55"
								/>
							</View>
							<View style={cards.fill}>
								<CText style={cards.label}>
									{getString("rprt") || "Report"}
								</CText>
								<CText style={cards.value}>{nameWithRelation(patient)}</CText>
							</View>
						</View>
						<FileActionRow
							actions={actions}
							urls={patient.dwnld_urls}
							onView={() => setShown(patient)}
							about={nameWithRelation(patient)}
						/>
					</View>
				),
			)}
			{shown && (
				<ViewMultiReports
					modalVisible
					patientDetail={shown}
					onCloseModal={() => setShown(undefined)}
				/>
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	card: { gap: 12 },
	report: {
		gap: 12,
		padding: 12,
		borderRadius: 14,
		backgroundColor: "#ECFFEA",
	},
	chip: {
		width: 34,
		height: 34,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 10,
		backgroundColor: "#4FE7654D",
	},
});
