import { ScrollView, StyleSheet, View } from "react-native";
import { CardButton } from "../../components/CardButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { patientName } from "../../components/PatientSelector";
import { textStart } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import type {
	ImmunizationTimelinePoint,
	VaccinationHistoryEntry,
} from "../../services/vaccination";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/** Whose vaccines these are, how far they have come, and what is due. */
export const VaccineTimelineContainer = ({
	patient,
	timeline,
	due,
	onBook,
	onCertificate,
}: {
	patient: RelativeRecord;
	timeline: ImmunizationTimelinePoint[];
	due?: VaccinationHistoryEntry;
	onBook: () => void;
	/** Opens the latest one, where there is any. */
	onCertificate?: () => void;
}) => (
	<View style={styles.box}>
		<View style={styles.head}>
			<View style={styles.fill}>
				<CText style={styles.text}>
					{getString("child_immune") || "Your child immunization history"}
				</CText>
				<CText accessibilityRole="header" style={styles.name}>
					{patientName(patient)}
				</CText>
			</View>
			{due && (
				<View style={styles.due}>
					<CText style={styles.vaccine}>{due.sub_title}</CText>
					<CardButton title={getString("book_now")} onPress={onBook} />
				</View>
			)}
		</View>
		<VaccineTimeline points={timeline} />
		{onCertificate && (
			<CardButton
				tall
				outlined
				icon="vccnCertificateIcon"
				title={getString("vccn_certfct") || "Vaccination certificate"}
				onPress={onCertificate}
			/>
		)}
	</View>
);

const VaccineTimeline = ({
	points,
}: {
	points: ImmunizationTimelinePoint[];
}) =>
	points.length ? (
		<ScrollView
			horizontal
			showsHorizontalScrollIndicator={false}
			contentContainerStyle={styles.strip}
		>
			{points.map(({ status, tmln }, index) => (
				// biome-ignore lint/suspicious/noArrayIndexKey: the points keep their places
				<View key={index} style={styles.point}>
					<View style={styles.track}>
						<View style={[styles.line, index === 0 && styles.none]} />
						<View
							style={[
								styles.circle,
								status === "upcoming" && styles.next,
								status === "completed" && styles.given,
							]}
						>
							{status === "completed" && (
								<IKON name="whiteTickValue" width={10} height={10} />
							)}
						</View>
						<View
							style={[styles.line, index === points.length - 1 && styles.none]}
						/>
					</View>
					<CText style={styles.age}>{tmln}</CText>
				</View>
			))}
		</ScrollView>
	) : null;

const styles = StyleSheet.create({
	box: {
		gap: 16,
		padding: 16,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: theme.colors.borderGrayLight,
		backgroundColor: theme.colors.backgroundGreen,
	},
	head: { flexDirection: "row", alignItems: "center", gap: 12 },
	fill: { flex: 1 },
	text: {
		fontSize: 13,
		lineHeight: 21,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	name: {
		fontSize: 17,
		lineHeight: 27,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	due: {
		maxWidth: "50%",
		alignItems: "center",
		gap: 8,
		padding: 12,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: theme.colors.borderGrayLight,
		backgroundColor: theme.colors.white,
	},
	vaccine: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	strip: { flexGrow: 1 },
	point: { flexGrow: 1, minWidth: 78, alignItems: "center", gap: 10 },
	track: {
		alignSelf: "stretch",
		flexDirection: "row",
		alignItems: "center",
	},
	line: { flex: 1, height: 1, backgroundColor: theme.colors.underlineTxtGrey },
	none: { backgroundColor: "transparent" },
	circle: {
		width: 20,
		height: 20,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.labelTxtGrey,
		backgroundColor: theme.colors.white,
	},
	next: { borderWidth: 2, borderColor: theme.colors.newGreen },
	given: {
		borderColor: theme.colors.newGreen,
		backgroundColor: theme.colors.newGreen,
	},
	age: {
		paddingHorizontal: 4,
		fontSize: 12,
		lineHeight: 19,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
