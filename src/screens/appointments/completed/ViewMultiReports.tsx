import { ScrollView, StyleSheet } from "react-native";
import { CModal } from "../../../components/CModal";
import { CText } from "../../../components/CText";
import { useWindow } from "../../../platform/window";
import type { AppointmentPatient } from "../../../services/appointments";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";
import { PatientReports } from "./PatientReports";

interface ViewMultiReportsProps {
	modalVisible: boolean;
	onCloseModal: () => void;
	patientDetail: AppointmentPatient;
}

/** The reports that were uploaded for one patient of a visit. */
export function ViewMultiReports({
	modalVisible,
	onCloseModal,
	patientDetail,
}: ViewMultiReportsProps) {
	const { height } = useWindow();
	return (
		<CModal isVisible={modalVisible} onClose={onCloseModal}>
			<ScrollView
				showsVerticalScrollIndicator={false}
				style={{ maxHeight: height / 1.7 }}
				contentContainerStyle={styles.content}
			>
				<CText accessibilityRole="header" style={cards.title}>
					{getString("uploaded_report")}
				</CText>
				{patientDetail.attch?.length ? (
					<PatientReports patient={patientDetail} onOpen={onCloseModal} />
				) : (
					<CText style={cards.label}>{getString("no_result")}</CText>
				)}
			</ScrollView>
		</CModal>
	);
}

const styles = StyleSheet.create({
	content: { gap: 16, padding: 16, paddingBottom: 24 },
});
