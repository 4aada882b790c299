import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CText } from "../../components/CText";
import { FieldError } from "../../components/FieldError";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/Loader";
import { LocationModal } from "../../components/LocationModal";
import { navigateBack, PageView } from "../../components/PageView";
import { SelectPatientComponent } from "../../components/SelectPatientComponent";
import type { RouteParams } from "../../navigation/params";
import { useBackPress } from "../../navigation/useBackPress";
import { useLater } from "../../navigation/useLater";
import { isRTL, textStart } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TermsConsentText } from "../auth/TermsConsentText";
import { recordPatientSelectevent } from "../checkout/events";
import { WelcomeModalView } from "../home/welcome/WelcomeModalView";
import { InsuranceFlowComponent } from "../insurance/flow/InsuranceFlowComponent";
import { leaveToBelow } from "../payment/leaveBooking";
import { NextBar } from "../search/NextBar";
import { createVaccineChoice } from "./createVaccineChoice";
import { Vaccinelist } from "./Vaccinelist";

interface PageProps {
	navigation: StackNavigationProp<RouteParams>;
}

/** Whoever signs in next chooses among their own family. */
export const VaccinationDetails = observer(function VaccinationDetails({
	navigation,
}: PageProps) {
	const { personalData } = useStores().authentication;
	return <Choice key={personalData?.uid} navigation={navigation} />;
});

/** For which child, on whose insurance, and which vaccines. */
const Choice = observer(function Choice({ navigation }: PageProps) {
	const stores = useStores();
	const { authentication, bookings, common } = stores;
	const [page] = useState(() => createVaccineChoice(stores));
	const { state } = page;
	const { asked, insurer, patient } = state;
	const [welcome, setWelcome] = useState(common.showWelcomeDialog);
	const [map, setMap] = useState(false);
	const later = useLater();

	useBackPress(() => navigateBack(navigation, common));

	useEffect(() => {
		const own = bookings.current;
		own.stepIndex += 1;
		page.load();
		return () => {
			own.stepIndex -= 1;
			own.selectedPatientDetails = {};
			own.isInsurance = false;
		};
	}, [bookings, page]);

	const seen = useRef(false);
	useEffect(
		() =>
			navigation.addListener("focus", () => {
				// Raised before this page was opened, it is about another one.
				if (seen.current && bookings.refreshPage) page.takeNewest();
				else if (seen.current) page.refresh();
				seen.current = true;
				bookings.refreshPage = false;
			}),
		[bookings, navigation, page],
	);

	function search() {
		if (!page.begin()) return;
		recordPatientSelectevent(stores, state.patient, 0);
		navigation.navigate("SearchResults");
	}
	function goOn() {
		if (!patient) state.missing = true;
		else if (authentication.masterData.serviceMapSelection) setMap(true);
		else search();
	}

	return (
		<PageView pageTitle={getString("kids_vacc")}>
			{state.loading ? (
				<Loader size="large" />
			) : state.failure ? (
				<APIErrorComponent
					message={state.failure.message}
					fetchDataAgain={page.load}
				/>
			) : (
				<>
					<ScrollView
						showsVerticalScrollIndicator={false}
						contentContainerStyle={styles.page}
					>
						<View>
							<SelectPatientComponent
								relationData={state.patients}
								selectedPatient={patient && `${patient.fn} ${patient.ln}`}
								selectedIndex={state.patients.findIndex((one) =>
									sameId(one.rel_id, patient?.rel_id),
								)}
								selectedValue={page.choose}
								onPress={() => navigation.navigate("AddNewpatientScreen")}
								isFromAddPatient={state.newlyAdded}
								PatientContainer={styles.people}
							/>
							{state.missing && (
								<FieldError
									text={getString("please_select_or_add_patient")}
									style={styles.missing}
								/>
							)}
						</View>
						{state.insurance && patient && (
							<InsuranceStatus
								insurer={insurer}
								linked={Boolean(patient.isInsurance)}
							/>
						)}
						<Vaccinelist
							list={state.packages}
							selectedTask={state.chosen}
							multiSelect={page.severalPackages}
							onTaskSelect={page.tick}
							vaccinationHistoryData={state.history}
							selectedPatientValue={patient}
							insuranceApplied={insurer !== undefined}
							enableInsurance={state.insurance}
							navigation={navigation}
						/>
					</ScrollView>
					<NextBar
						// A press that only told what was missing must not hold up the next one.
						key={patient?.rel_id}
						above={
							<TermsConsentText
								style={styles.consent}
								loginlabelStyle={styles.terms}
							/>
						}
						title={getString("continue")}
						disabled={!state.chosen.length}
						onPress={goOn}
					/>
					{(state.waiting || state.historyLoading) && (
						<Loader size="large" style={styles.covering} />
					)}
				</>
			)}
			{asked && (
				<InsuranceFlowComponent
					key={asked.patient.rel_id}
					selectedPatientValue={asked.patient}
					isFromAddPatient={asked.justAdded}
					acceptedCompanies={authentication.masterData.accepted_insurances}
					isforChild
					showLoader={(on) => {
						state.waiting = on;
					}}
					insuranceApplied={page.insuranceApplied}
					insuranceNotApplied={page.insuranceNotApplied}
					onCloseMethod={page.closeInsurance}
					gotohome={() => {
						common.navigationScreen = "";
						leaveToBelow(stores, navigation);
					}}
				/>
			)}
			<LocationModal
				isLocation={map}
				onBackClick={() => setMap(false)}
				onLocationConfirm={() => {
					setMap(false);
					later(600, search);
				}}
			/>
			{welcome && <WelcomeModalView enabledMethod={() => setWelcome(false)} />}
		</PageView>
	);
});

/** What came of the question who pays. */
const InsuranceStatus = ({
	insurer,
	linked,
}: {
	/** Nothing when no insurance is used. */
	insurer?: string;
	/** The patient has one that does not pay for this. */
	linked: boolean;
}) => {
	const applied = insurer !== undefined;
	const text = applied
		? isRTL
			? `تم استخدام تأمين  ${insurer} بنجاح `
			: `${insurer} insurance successfully applied `
		: linked
			? getString("insurance_notapplied") || "Insurance not applied"
			: getString("insurance_notlinked") || "Not linked insurance";
	return (
		<View style={[styles.status, applied ? styles.applied : styles.refused]}>
			<IKON
				name={applied ? "insuranceNew" : "InsuranceErrorIcon"}
				width={18}
				height={18}
			/>
			<View style={styles.fill}>
				<CText style={styles.text}>{text}</CText>
			</View>
		</View>
	);
};

const styles = StyleSheet.create({
	fill: { flex: 1 },
	page: { gap: 14, paddingBottom: 28 },
	people: {
		paddingBottom: 14,
		backgroundColor: theme.colors.white,
	},
	missing: { marginTop: 8, marginHorizontal: 20 },
	status: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		marginHorizontal: 16,
		padding: 12,
		borderWidth: 1,
		borderRadius: 12,
	},
	applied: {
		borderColor: theme.colors.insurance_border,
		backgroundColor: "#F6FDF0",
	},
	refused: { borderColor: "#F6D5D5", backgroundColor: "#FFF5F5" },
	text: {
		fontSize: 13.5,
		lineHeight: 22,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	consent: { marginTop: -4, marginBottom: 8, marginHorizontal: 0 },
	terms: { fontSize: 12, lineHeight: 28, textAlign: "center" },
	covering: { backgroundColor: "rgba(255, 255, 255, 0.6)" },
});
