import {
	type NavigationProp,
	type RouteProp,
	useFocusEffect,
	useNavigation,
} from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useRef, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { PatientRecordsPage } from "../../components/records/PatientRecordsPage";
import { usePatientRecords } from "../../components/records/usePatientRecords";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useChanges } from "../../navigation/useChanges";
import { textStart } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import type { ApprovalsAnswer } from "../../services/family";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { Approval } from "./ClaimDetails";
import { Insurance } from "./Insurance";
import { InsuranceCard } from "./InsuranceCard";

/** What the insurer of one patient was asked to approve, under their insurance. */
export const InsuranceApproval = observer(function InsuranceApproval({
	route: { params },
}: {
	route: RouteProp<RouteParams, "InsuranceApproval">;
}) {
	const { authentication, common, patients } = useStores();
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	/** Grows with each change of an insurance: a card from before it may be gone. */
	const [changes, setChanges] = useState(0);
	const records = usePatientRecords(
		params,
		({ rel_id }) => patients.getInsuranceApprovalStatus({ rel_id }),
		{ about: String(changes) },
	);
	const { patient } = records;

	useChanges(["family"], () => setChanges((before) => before + 1));
	// A referral has been cancelled, or its approval asked for again.
	useChanges(["visits"], records.again);
	const seen = useRef(false);
	useFocusEffect(
		useCallback(() => {
			const returned = seen.current;
			seen.current = true;
			if (!returned) patients.ismodified = false;
			if (!returned || !patients.ismodified) return;
			patients.ismodified = false;
			common.setMedicalRefreshPage(true);
			leaveToTabs(navigation);
		}, [common, navigation, patients]),
	);

	function content({ insuranceDetails, referrals }: ApprovalsAnswer) {
		const { insurance, isInsurance } = insuranceDetails ?? {};
		return (
			<FlatList
				data={referrals ?? []}
				keyExtractor={({ referral_id }, index) => `${referral_id}-${index}`}
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.list}
				ListHeaderComponent={
					<View style={styles.head}>
						{isInsurance && insurance ? (
							<InsuranceCard
								card={insurance}
								open={false}
								onToggle={() => {
									authentication.setModifydetails({ ...patient, ...known() });
									navigation.navigate("InsuranceMoreDetails", {
										insuranceData: insuranceDetails,
									});
								}}
							/>
						) : (
							<Insurance
								isfromMedical
								patientInfo={{ ...patient, ...known() }}
							/>
						)}
						<CText accessibilityRole="header" style={styles.title}>
							{getString("ins_apvl_list") || "Insurance Aprroval List"}
						</CText>
					</View>
				}
				ListEmptyComponent={
					<CText style={styles.nothing}>
						{getString("no_approval_yet") || "No approval yet"}
					</CText>
				}
				renderItem={({ item }) => (
					<View style={styles.row}>
						<Approval item={item} />
					</View>
				)}
			/>
		);

		/** The person as the server has just described them, without the insurance itself. */
		function known(): RelativeRecord {
			const {
				insurance: _card,
				moreDetails: _rows,
				...person
			} = insuranceDetails ?? {};
			return { ...person, rel_id: patient.rel_id };
		}
	}

	return (
		<PatientRecordsPage
			bgWhiteColor
			showShadow
			pageTitle={getString("approval_status")}
			records={records}
		>
			{content}
		</PatientRecordsPage>
	);
});

const styles = StyleSheet.create({
	list: { gap: 14, paddingTop: 12, paddingBottom: 30 },
	head: { gap: 18 },
	title: {
		marginHorizontal: 18,
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	row: { marginHorizontal: 18 },
	nothing: {
		marginTop: 40,
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
