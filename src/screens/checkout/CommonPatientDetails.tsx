import { useFocusEffect } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useRef, useState } from "react";
import { Platform, ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { BloodDonationQuestionnare } from "../../components/BloodDonationQuestionnare";
import { FieldError } from "../../components/FieldError";
import { HeaderTitle } from "../../components/LabFlow/HeaderTitle";
import { Loader } from "../../components/Loader";
import { initials, patientName } from "../../components/PatientSelector";
import { PatientHeading } from "../../components/person/PatientHeading";
import { RemoveTestItem } from "../../components/RemoveTestItem";
import { SelectPatientComponent } from "../../components/SelectPatientComponent";
import type { RouteParams } from "../../navigation/params";
import { useBackPress } from "../../navigation/useBackPress";
import { useLater } from "../../navigation/useLater";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { PRODUCT_ID, ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { WelcomeModalView } from "../home/welcome/WelcomeModalView";
import { AttachmentsView, takesFiles } from "./AttachmentsView";
import { ChosenPatient } from "./ChosenPatient";
import { ContinueBar } from "./ContinueBar";
import { createCheckout } from "./createCheckout";
import { IdentitySheet } from "./IdentitySheet";
import { InsuranceChoice } from "./InsuranceChoice";
import { MultiPatientAndTestScreen } from "./MultiPatientAndTestScreen";
import { PreEmploymentPatientView } from "./PreEmploymentPatientView";
import { QuestionnaireScreen } from "./QuestionnaireScreen";
import { ReasonNote } from "./ReasonNote";
import type { CheckoutParams } from "./state";
import { cards } from "./styles";
import { TravelCertificate } from "./travel/TravelCertificate";
import { VisitSummary } from "./VisitSummary";

interface CheckoutProps {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: CheckoutParams };
}

const PEOPLE = -1;

const titles: Record<number, string> = {
	[Service.PHYSIOTHERAPIST_SESSION]: "physio_title",
	[Service.NURSE_SESSION]: "nurse_title",
};

/** The last step before the payment: whom the visit is for, and why. */
export const CommonPatientDetails = observer(function CommonPatientDetails({
	navigation,
	route: { params = {} },
}: CheckoutProps) {
	const { authentication, bookings } = useStores();
	const checkout = useCheckout(navigation, params);
	const { state, single, several, page, items } = checkout;
	/** Health questions that were answered and not saved yet. */
	const [answered] = useState(() => new Map());
	const { productId } = bookings;
	const { patientData, patientName: acceptedName } =
		bookings.selectedPatientDetails;
	const patients = state.patientsList.slice();
	const waiting = state.multiPatient && state.loaderMultipatient;

	function patientSection() {
		if (state.isfromRefralFlow) {
			const [patient = {}] = patients;
			return (
				<ChosenPatient
					name={patientName(patient)}
					initials={initials(patient)}
					lines={[patient.rel_name]}
				/>
			);
		}
		if (state.isForEmployment) return <PreEmploymentPatientView />;
		if (state.multiPatient) return <>{severalItems()}</>;
		return (
			<View
				onLayout={({ nativeEvent }) => {
					items.current[PEOPLE] = nativeEvent.layout.y;
				}}
			>
				{state.listFailed && !patients.length ? (
					<View style={cards.card}>
						<APIErrorComponent fetchDataAgain={checkout.load} />
					</View>
				) : (
					<SelectPatientComponent
						relationData={patients}
						selectedPatient={acceptedName}
						selectedIndex={patientData && single.selectedPatientIndex}
						selectedValue={single.onPatientSelected}
						onPress={checkout.addpatientFn}
						isFromAddPatient={state.newlyAddedPatient}
						showNote={single.showNote}
						isforChronic={single.isforChronic}
						PatientContainer={[cards.card, styles.picker]}
					/>
				)}
				{state.isPatientNotSelected && (
					<FieldError
						text={getString("please_select_or_add_patient")}
						style={[cards.error, styles.missing]}
					/>
				)}
			</View>
		);
	}

	const severalItems = () => (
		<>
			<PatientHeading onAdd={checkout.addpatientFn} style={styles.heading} />
			{state.selectedList.map((item, index) => (
				<View
					// biome-ignore lint/suspicious/noArrayIndexKey: the list keeps its order, and its items have no id in common
					key={index}
					onLayout={({ nativeEvent }) => {
						items.current[index] = nativeEvent.layout.y;
					}}
				>
					<MultiPatientAndTestScreen
						item={item}
						index={index}
						patientsList={patients}
						isfromAppointment={state.isfromAppointment}
						isForVaccine={state.isForVaccine}
						isForVitamin={productId === PRODUCT_ID.VITAMINS}
						isFromAddPatient={state.newlyAddedPatient}
						showTAT={authentication.masterData.showTAT}
						showRemoveAlert={(at) => {
							state.removing = at;
						}}
						updateSelectedCount={several.updateSelectedCount}
						updateSelectedPatient={(patient, _item, at) =>
							several.updateSelectedPatient(patient, at)
						}
					/>
				</View>
			))}
		</>
	);

	return (
		<SafeAreaView
			// On Android the header keeps clear of the status bar by itself.
			edges={
				Platform.OS === "android" ? ["bottom", "left", "right"] : undefined
			}
			style={styles.page}
		>
			<HeaderTitle
				backButtonTitleColor={theme.colors.titleBlue}
				title={getString(
					state.multiPatient
						? "add_details"
						: (titles[state.service ?? -1] ?? "patient_details"),
				)}
				stepIndex={bookings.getStepIndex}
				searchEnabled={false}
				disable={state.transperantLoader}
				onBackPress={checkout.handleBack}
			/>
			<AboveKeyboard style={styles.frame}>
				<ScrollView
					ref={page}
					keyboardShouldPersistTaps="handled"
					showsVerticalScrollIndicator={false}
					contentContainerStyle={styles.content}
				>
					<VisitSummary />
					{waiting ? (
						<View style={styles.waiting}>
							<Loader size="large" />
						</View>
					) : (
						<>
							{patientSection()}
							<InsuranceChoice checkout={checkout} />
							<ReasonNote state={state} />
							{takesFiles(state) && <AttachmentsView state={state} />}
						</>
					)}
				</ScrollView>
				{!waiting && <ContinueBar checkout={checkout} />}
				{state.transperantLoader && (
					<Loader size="large" style={styles.covering} />
				)}
			</AboveKeyboard>
			{state.modalEnabled && (
				<WelcomeModalView
					enabledMethod={() => {
						state.modalEnabled = false;
					}}
				/>
			)}
			{state.identityOf && (
				<IdentitySheet
					key={state.identityOf.patient.rel_id}
					patient={state.identityOf.patient}
					onSubmit={checkout.onNationIdSubmit}
					onClose={() => {
						state.identityOf = undefined;
					}}
				/>
			)}
			{state.questioned &&
				(state.isForBloodDonation ? (
					<BloodDonationQuestionnare
						selectedPatient={state.questioned.patient}
						onContinue={checkout.qustionerNavigate}
						closeModel={checkout.updatePatientData}
					/>
				) : (
					<QuestionnaireScreen
						selectedPatient={state.questioned.patient}
						typed={answered}
						getQuestionnaireList={checkout.getQuestionnaireList}
						onContinue={checkout.qustionerNavigate}
						closeModel={checkout.updatePatientData}
					/>
				))}
			<TravelCertificate checkout={checkout} />
			{state.removing !== undefined && (
				<RemoveTestItem
					removeItem={several.removeItem}
					isForVitamin={productId === PRODUCT_ID.VITAMINS}
					isForVaccine={state.isForVaccine}
				/>
			)}
		</SafeAreaView>
	);
});

/** The checkout as long as its page lives, told of everything that happens to the page. */
function useCheckout(
	navigation: CheckoutProps["navigation"],
	params: CheckoutParams,
) {
	const stores = useStores();
	const page = useRef<ScrollView>(null);
	/** How far down each item stands, and the choice of one person for everything. */
	const items = useRef<Record<number, number>>({});
	const later = useLater();
	const [checkout] = useState(() =>
		createCheckout(stores, {
			params,
			navigation,
			later,
			show: (item = PEOPLE) =>
				page.current?.scrollTo({ y: items.current[item], animated: true }),
		}),
	);

	useEffect(() => checkout.open(), [checkout]);
	useBackPress(checkout.handleBack);

	const seen = useRef(false);
	useFocusEffect(
		useCallback(() => {
			if (seen.current) checkout.returned();
			seen.current = true;
		}, [checkout]),
	);

	const { sessionExpired } = stores.authentication;
	const ended = useRef(false);
	useEffect(() => {
		if (sessionExpired) checkout.sessionEnded();
		else if (ended.current) checkout.signInAgain();
		ended.current = sessionExpired;
	}, [sessionExpired, checkout]);

	return { ...checkout, page, items };
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	frame: { flex: 1, backgroundColor: "#F7FAFD" },
	content: { gap: 12, paddingTop: 14, paddingBottom: 24 },
	waiting: { height: 200 },
	covering: { backgroundColor: "rgba(255, 255, 255, 0.6)" },
	/** The row of people passes through the card's edges as it scrolls. */
	picker: { paddingTop: 10, paddingHorizontal: 0 },
	missing: { marginHorizontal: 20 },
	heading: { marginHorizontal: 20 },
});
