import { Image, ScrollView, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../../assets/images";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { PageView } from "../../../components/PageView";
import type {
	AppointmentPatient,
	AwaitedResult,
	Medication,
	ProviderNote,
} from "../../../services/appointments";
import { isolated } from "../../../utility/isolated";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";
import { MedicationView } from "../outcomes/MedicationTask";
import { PatientPanel, PatientReports, ReportTitle } from "./PatientReports";

interface ResultsScreenProps {
	route: {
		params?: {
			patientDetails?: AppointmentPatient[];
			medication?: Medication[];
			provider?: ProviderNote;
			noReports?: AwaitedResult[];
		};
	};
}

/** What the providers have left after an appointment, and what is still awaited. */
export function AppointmentResultsScreen({
	route: { params = {} },
}: ResultsScreenProps) {
	const { provider, medication } = params;
	const patients = (params.patientDetails ?? []).filter(
		({ attch }) => attch?.length,
	);
	const awaited = params.noReports ?? [];
	const said = provider || medication?.length;
	return (
		<PageView pageTitle={getString("results")} showShadow bgcolor="#F7FAFD">
			<ScrollView
				bounces={false}
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.page}
			>
				{said ? (
					<View style={[cards.card, styles.part]}>
						{provider && <Provider {...provider} />}
						<MedicationView medication={medication} />
					</View>
				) : null}
				{patients.length > 0 && (
					<View style={styles.part}>
						<CText accessibilityRole="header" style={cards.title}>
							{getString("uploaded_report") || "Uploaded results"}
						</CText>
						{patients.map((patient, index) => (
							<PatientReports key={patient.rel_id ?? index} patient={patient} />
						))}
					</View>
				)}
				{awaited.length > 0 && (
					<View style={styles.part}>
						<CText accessibilityRole="header" style={cards.title}>
							{getString("waiting_upload") || "Waiting for upload result"}
						</CText>
						{awaited.map((result, index) => (
							<PatientPanel
								// biome-ignore lint/suspicious/noArrayIndexKey: the results of a visit keep their places
								key={index}
								awaited
								name={result.name}
								relation={result.relation}
								bkd_id={result.bkd_id}
								idLabel={result.referenceid}
							>
								<ReportTitle title={result.title} />
								<CText style={cards.label}>
									{[result.resultby, isolated(result.date_time)]
										.filter(Boolean)
										.join(" ")}
								</CText>
							</PatientPanel>
						))}
					</View>
				)}
				{!said && !patients.length && !awaited.length && (
					<CText style={[cards.label, styles.nothing]}>
						{getString("no_result")}
					</CText>
				)}
			</ScrollView>
		</PageView>
	);
}

const Provider = ({ title, desc, img = "" }: ProviderNote) => (
	<View style={cards.row}>
		<IKON name="consIcon" width={20} height={20} />
		<View style={cards.fill}>
			<CText style={cards.label}>{title}</CText>
			<CText style={cards.value}>{desc}</CText>
		</View>
		<Image
			source={img.length > 2 ? { uri: img } : ImageAssets.DefaultUserImg}
			style={styles.photo}
		/>
	</View>
);

const styles = StyleSheet.create({
	page: { gap: 20, padding: 16, paddingBottom: 32 },
	part: { gap: 12 },
	photo: { width: 40, height: 40, borderRadius: 10 },
	nothing: { marginTop: 40, textAlign: "center" },
});
