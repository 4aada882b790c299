import type { StackNavigationProp } from "@react-navigation/stack";
import { ScrollView, StyleSheet, View } from "react-native";
import { CardButton } from "../../components/CardButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { textStart } from "../../platform/direction";
import type { AppointmentPatient } from "../../services/appointments";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { openResult } from "../appointments/cardActions";
import { cards } from "../appointments/details/styles";

/** The results of a lab visit for several people: each has their own. */
export const ReportsScreen = ({
	navigation,
	route: { params: { patientDetails = [], apnt_id } = {} },
}: {
	navigation: StackNavigationProp<RouteParams>;
	route: {
		params?: { patientDetails?: AppointmentPatient[]; apnt_id?: string };
	};
}) => (
	<PageView pageTitle={getString("report_1")} showShadow bgWhiteColor>
		<ScrollView
			bounces={false}
			showsVerticalScrollIndicator={false}
			contentContainerStyle={styles.page}
		>
			<View style={styles.card}>
				<CText accessibilityRole="header" style={styles.title}>
					{getString("lb_rslt")}
				</CText>
				{patientDetails.map((patient, index) =>
					patient.attch?.length ? (
						<View
							// biome-ignore lint/suspicious/noArrayIndexKey: the people of a visit keep their places
							key={index}
							style={[
								styles.row,
								index < patientDetails.length - 1 && styles.divided,
							]}
						>
							<View style={cards.sign}>
								<IKON name="reportInfoIcon" width={22} height={22} />
							</View>
							<View style={styles.fill}>
								<CText style={styles.label}>{getString("patient_name")}</CText>
								<CText style={styles.name}>
									{[patient.name, patient.relation && `(${patient.relation})`]
										.filter(Boolean)
										.join(" ")}
								</CText>
							</View>
							<CardButton
								outlined
								title={getString("view_header")}
								onPress={() => openResult(navigation, apnt_id, patient)}
							/>
						</View>
					) : null,
				)}
			</View>
		</ScrollView>
	</PageView>
);

const styles = StyleSheet.create({
	page: { padding: 16 },
	card: {
		padding: 16,
		borderRadius: 16,
		backgroundColor: theme.colors.white,
		boxShadow: "0 4px 14px rgba(0, 32, 75, 0.08)",
	},
	title: {
		marginBottom: 4,
		fontSize: 16,
		lineHeight: 25,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		paddingVertical: 14,
	},
	divided: { borderBottomWidth: 1, borderColor: theme.colors.purple },
	fill: { flex: 1 },
	label: {
		fontSize: 12.5,
		lineHeight: 20,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	name: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
});
