import type { RouteProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { PatientRecordsPage } from "../../components/records/PatientRecordsPage";
import { usePatientRecords } from "../../components/records/usePatientRecords";
import type { RouteParams } from "../../navigation/params";
import { navigate } from "../../navigation/service";
import { isRTL, textStart } from "../../platform/direction";
import type { MedicalRecord } from "../../services/profile";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/** The papers that someone has added to their file, by kind. */
export const MedicalReport = observer(function MedicalReports({
	route,
}: {
	route: RouteProp<RouteParams, "MedicalReport">;
}) {
	const { patients } = useStores();
	const records = usePatientRecords(
		route.params,
		({ rel_id }) => patients.getMedicalReport({ rel_id }),
		{ everyFocus: true },
	);
	const { patient } = records;
	const title = getString("mdl_rpt") || "Medical Reports";
	const add = `+ ${getString("add_new_mdl_rpt") || "Add new medical report"}`;
	return (
		<PatientRecordsPage pageTitle={title} records={records}>
			{({ total_rep_count, f_reports = [] }) => (
				<ScrollView
					showsVerticalScrollIndicator={false}
					contentContainerStyle={styles.page}
				>
					<Pressable
						accessibilityRole="button"
						onPress={() =>
							navigate("AddRecords", {
								isFromRecordsTab: true,
								patientDetails: patient,
							})
						}
						style={({ pressed }) => [styles.add, pressed && styles.pressed]}
					>
						<CText style={styles.addText}>{add}</CText>
					</Pressable>
					<View style={styles.head}>
						<View style={styles.fill}>
							<CText accessibilityRole="header" style={styles.title}>
								{title}
							</CText>
						</View>
						<IKON name="medicalReportIcon" width={18} height={14} />
						<CText style={styles.count}>{total_rep_count || ""}</CText>
					</View>
					{f_reports.map(({ grp_name, reports = [] }, index) => (
						// biome-ignore lint/suspicious/noArrayIndexKey: the groups of an answer keep their places
						<View key={index} style={styles.group}>
							<CText accessibilityRole="header" style={styles.name}>
								{grp_name}
							</CText>
							{reports.length ? (
								<ScrollView
									horizontal
									showsHorizontalScrollIndicator={false}
									contentContainerStyle={styles.row}
								>
									{reports.map((item) => (
										<Report
											key={item.report_id}
											item={item}
											onPress={() =>
												navigate("ViewRecordScreen", {
													item,
													personalDetails: patient,
												})
											}
										/>
									))}
								</ScrollView>
							) : (
								<CText style={styles.nothing}>
									{getString("norptyet") || "No reports yet"}
								</CText>
							)}
						</View>
					))}
				</ScrollView>
			)}
		</PatientRecordsPage>
	);
});

const Report = ({
	item: { icon, file_name = "" },
	onPress,
}: {
	item: MedicalRecord;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={file_name}
		onPress={onPress}
		style={({ pressed }) => [styles.report, pressed && styles.pressed]}
	>
		<View style={styles.top}>
			<IKON name={icon ?? ""} width={28} height={28} />
			<IKON
				name="smallRightArrowBlueIcon"
				width={18}
				height={16}
				style={isRTL && styles.mirrored}
			/>
		</View>
		<Text allowFontScaling={false} numberOfLines={1} style={styles.file}>
			{file_name.slice(0, 8)}
		</Text>
	</Pressable>
);

const styles = StyleSheet.create({
	page: { gap: 16, padding: 16, paddingBottom: 30 },
	fill: { flex: 1 },
	pressed: { opacity: 0.6 },
	add: {
		minHeight: 56,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 2,
		borderStyle: "dashed",
		borderRadius: 14,
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.white,
	},
	addText: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
	head: { flexDirection: "row", alignItems: "center", gap: 8, marginTop: 8 },
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	count: { fontSize: 14, lineHeight: 24, color: theme.colors.blueText },
	group: {
		gap: 12,
		padding: 16,
		borderRadius: 16,
		backgroundColor: theme.colors.white,
	},
	name: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	row: { flexGrow: 1, gap: 12 },
	report: {
		gap: 8,
		minWidth: 104,
		padding: 12,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.borderGray,
	},
	top: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		gap: 20,
	},
	mirrored: { transform: [{ scaleX: -1 }] },
	file: {
		fontSize: 13,
		lineHeight: 22,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	nothing: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
