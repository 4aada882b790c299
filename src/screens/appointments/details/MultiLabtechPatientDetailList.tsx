import {
	type StyleProp,
	StyleSheet,
	Text,
	View,
	type ViewStyle,
} from "react-native";
import { InstructionsList } from "../../../components/InstructionsList";
import { TextIcon } from "../../../components/TextIcon";
import { isRTL } from "../../../platform/direction";
import type { AppointmentPatient } from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { AppointmentText } from "./pieces";
import { cards } from "./styles";

/** What becomes of one patient's tests; the server counts in texts. */
const READY = "4";
const SPECIAL = "9";

interface PatientCardProps {
	patient: AppointmentPatient;
	isCovidTest?: boolean;
	isForVaccine?: boolean;
	isMulti?: boolean;
	/** Of a single patient's visit. */
	completedApt?: boolean;
	isCancelledAppointment?: boolean;
	viewDetailsPress?: (patient: AppointmentPatient) => void;
	containerStyle?: StyleProp<ViewStyle>;
}

const Fact = ({ title, text }: { title: string; text?: string }) =>
	text ? (
		<AppointmentText lable={`${getString(title)} : `} textValue={text} />
	) : null;

/** One patient of a visit for several: what was done for them, and what came of it. */
export function MultiLabtechPatientDetailCard({
	patient,
	isCovidTest,
	isForVaccine,
	isMulti,
	completedApt,
	isCancelledAppointment,
	viewDetailsPress,
	containerStyle,
}: PatientCardProps) {
	const { name, relation, status, count_label = "" } = patient;
	const { result, color, date, arr } = patient.covid_results ?? {};
	const hasResult = isMulti ? status === READY : completedApt;
	const notStarted = !status || status === "0";
	const byTests = !isCovidTest && !isForVaccine;
	const [test] = patient.packages ?? [];
	const [vaccine] = patient.tasks ?? [];

	return (
		<View style={[styles.card, containerStyle]}>
			<Text allowFontScaling={false} style={cards.value}>
				{relation ? `${name} (${relation})` : name}
			</Text>
			<View style={styles.row}>
				{isMulti && <Fact title="appointment_id" text={patient.bkd_id} />}
				{hasResult && isCovidTest && result ? (
					<TextIcon
						title={result}
						iconName="covidIcon"
						titleStyle={{ color: color || "#8FB466" }}
					/>
				) : null}
			</View>
			{isCovidTest && test && (
				<CovidDetails
					title={test.pkg_name}
					arr={arr}
					isCancelledAppointment={isCancelledAppointment}
				/>
			)}
			{isForVaccine && vaccine && <CovidDetails title={vaccine.name} />}
			{!isCancelledAppointment && (
				<>
					{isCovidTest && hasResult && <Fact title="res_date" text={date} />}
					{isCovidTest && !hasResult && status !== SPECIAL && (
						<Fact title="res_by" text={patient.results_in} />
					)}
					{status === SPECIAL && (
						<Fact title="status" text={patient.status_text} />
					)}
				</>
			)}
			{byTests && count_label.length > 1 && (
				<TestAndPackagesCount
					countlabel={count_label}
					viewDetailsPress={() => viewDetailsPress?.(patient)}
				/>
			)}
			{!isCancelledAppointment && notStarted && byTests && (
				<InstructionsList
					title={getString("Instructions")}
					instructions={patient.instructions}
				/>
			)}
		</View>
	);
}

/** A test or vaccine, and the values that were measured. */
export const CovidDetails = ({
	title,
	arr = [],
	isCancelledAppointment,
}: {
	title?: string;
	arr?: NonNullable<AppointmentPatient["covid_results"]>["arr"];
	isCancelledAppointment?: boolean;
}) => (
	<View>
		<Text allowFontScaling={false} style={cards.label}>
			{title}
		</Text>
		{!isCancelledAppointment &&
			arr.map(({ label, value, result, unit }) => (
				<AppointmentText
					key={label}
					lable={`${label} : `}
					textValue={[value, result, unit]
						.filter((part) => (part ?? "") !== "")
						.join(" ")}
					textStyle={styles.measured}
				/>
			))}
	</View>
);

export const TestAndPackagesCount = ({
	countlabel,
	viewDetailsPress,
}: {
	countlabel: string;
	viewDetailsPress: () => void;
}) => (
	<View style={styles.row}>
		<Text allowFontScaling={false} style={cards.label}>
			{countlabel}
		</Text>
		<Text
			accessibilityRole="button"
			allowFontScaling={false}
			onPress={viewDetailsPress}
			style={[cards.link, styles.link]}
		>
			{getString("viewDetails")}
		</Text>
	</View>
);

export const MultiLabtechPatientDetailList = ({
	patientList = [],
	...look
}: Omit<PatientCardProps, "patient"> & {
	patientList?: AppointmentPatient[];
}) =>
	patientList.map((patient, index) => (
		<MultiLabtechPatientDetailCard
			// biome-ignore lint/suspicious/noArrayIndexKey: the patients of a visit keep their places
			key={index}
			patient={patient}
			{...look}
		/>
	));

const styles = StyleSheet.create({
	card: {
		gap: 8,
		padding: 14,
		borderRadius: 12,
		backgroundColor: theme.colors.newSkyColor,
	},
	row: {
		flexDirection: "row",
		flexWrap: "wrap",
		alignItems: "center",
		justifyContent: "space-between",
		columnGap: 12,
	},
	measured: { fontSize: isRTL ? theme.fonts.font10 : theme.fonts.font10_5 },
	link: { paddingVertical: 8, textDecorationLine: "underline" },
});
