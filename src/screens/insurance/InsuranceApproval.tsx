import {
	type NavigationProp,
	type RouteProp,
	useFocusEffect,
	useNavigation,
} from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useRef, useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CText } from "../../components/CText";
import { Loader } from "../../components/Loader";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { textStart } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import type { ApprovalsAnswer } from "../../services/family";
import { useStores } from "../../stores/context";
import { turns } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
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
	const family = params?.patientList ?? patients.patientsList;
	const [patient, setPatient] = useState<RelativeRecord>(
		() =>
			params?.selectedPatient ?? authentication.personalInfoRequestBody() ?? {},
	);
	const { rel_id } = patient;
	/** Nothing while it loads. */
	const [answer, setAnswer] = useState<ApprovalsAnswer | { failed?: string }>();
	const newest = useRef(turns()).current;

	const load = useCallback(async () => {
		const isNewest = newest();
		setAnswer(undefined);
		const { error, message, response } =
			await patients.getInsuranceApprovalStatus({ rel_id });
		// Nobody's card may stand under someone else's name.
		if (!isNewest()) return;
		if (error) TOAST_REF.ShowToastFunction(message, 2000, "top");
		setAnswer(error || !response ? { failed: message ?? "" } : response);
	}, [newest, patients, rel_id]);

	useEffect(() => {
		load();
	}, [load]);

	// The header's list shows the store's family, which nobody may have asked for yet.
	useEffect(() => {
		if (!patients.patientsList.length)
			patients.getPatiensList(authentication.personalInfoRequestBody());
	}, [authentication, patients]);

	const latest = useRef(load);
	latest.current = load;
	const seen = useRef(false);
	useFocusEffect(
		useCallback(() => {
			const returned = seen.current;
			seen.current = true;
			if (!returned) patients.ismodified = false;
			const changed = authentication.getRefershpage;
			authentication.setRefreshPage(false);
			if (!returned) return;
			if (changed) latest.current();
			if (!patients.ismodified) return;
			patients.ismodified = false;
			common.setMedicalRefreshPage(true);
			leaveToTabs(navigation);
		}, [authentication, common, navigation, patients]),
	);

	function content() {
		if (!answer) return <Loader size="large" />;
		if ("failed" in answer)
			return (
				<APIErrorComponent message={answer.failed} fetchDataAgain={load} />
			);
		const { insuranceDetails, referrals } = answer as ApprovalsAnswer;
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
			return { ...person, rel_id };
		}
	}

	return (
		<PageView
			hideSteps
			bgWhiteColor
			showShadow
			pageTitle={getString("approval_status")}
			patientList={family.slice()}
			selectedPatient={patient}
			onUpdatePatient={(chosen) => {
				patients.setSelectedPatientStore(chosen);
				setPatient(chosen);
			}}
		>
			<View style={styles.page}>{content()}</View>
		</PageView>
	);
});

const styles = StyleSheet.create({
	page: { flex: 1 },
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
