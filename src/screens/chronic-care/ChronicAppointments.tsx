import { useFocusEffect } from "@react-navigation/native";
import type { StackScreenProps } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { type ReactNode, useCallback, useRef, useState } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { Busy } from "../../components/Busy";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { TalvoIcon } from "../../components/icons";
import { Offered } from "../../components/Offered";
import { navigateBack, PageView } from "../../components/PageView";
import { useAccount } from "../../components/records/usePatientRecords";
import { MedicationReminderModal } from "../../components/reminders/MedicationReminderModal";
import type { RouteParams } from "../../navigation/params";
import { useBackPress } from "../../navigation/useBackPress";
import { useChanges } from "../../navigation/useChanges";
import { useLater } from "../../navigation/useLater";
import { textStart } from "../../platform/direction";
import type {
	ChronicConsultationRecord,
	ChronicLabAppointmentRecord,
	ChronicMedicationRecord,
	ChronicPageRecord,
} from "../../services/chronicCare";
import { useStores } from "../../stores/context";
import { heard, turns } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { openingActions } from "../appointments/cardActions";
import { WelcomeModalView } from "../home/welcome/WelcomeModalView";
import { ChronicReminderCard } from "./ChronicReminderCard";
import { Clinics, ConditionCard } from "./ConditionCard";
import {
	MedicationRefillModal,
	PrescribedMedicineSheet,
	RefillReminderSheet,
} from "./MedicineSheets";
import { type ConditionOf, findDoctor } from "./programme";
import { ChronicAppointmentCard, ChronicConsulationsCard } from "./rows";

type Props = StackScreenProps<RouteParams, "ChronicAppointments">;

/** What the programme knows of someone's condition; asked for again at every return. */
function useProgramme({ condition, Type }: ConditionOf) {
	const { bookings } = useStores();
	const turn = useRef(turns()).current;
	const [loading, setLoading] = useState(true);
	const [message, setMessage] = useState<string>();
	const [record, setRecord] = useState<ChronicPageRecord>();
	/** Its lists of visits fold again with each answer. */
	const [answers, setAnswers] = useState(0);
	/** Once it has been hidden it stays so while the page is open. */
	const hidden = useRef(false);
	/** Nothing is shown yet, or what is shown no longer holds, since something was changed. */
	const outdated = useRef(true);

	const load = useCallback(async () => {
		const newest = turn();
		const {
			error,
			message: text,
			response,
		} = await bookings.getChronicClinics({
			con_id: condition,
			con_type_id: Type,
		});
		if (!newest()) return;
		setLoading(false);
		if (error || !response) {
			setMessage(text);
			if (outdated.current) setRecord(undefined);
			else TOAST_REF.ShowToastFunction(text, 2000, "top");
			return;
		}
		outdated.current = false;
		hidden.current ||= response.hide_medication_reminder === true;
		setRecord(response);
		setAnswers((count) => count + 1);
	}, [bookings, condition, Type, turn]);
	const loadChanged = useCallback(() => {
		outdated.current = true;
		return load();
	}, [load]);

	useFocusEffect(
		useCallback(() => {
			const changed = bookings.refreshPage;
			bookings.refreshPage = false;
			if (changed) loadChanged();
			else load();
		}, [load, loadChanged, bookings]),
	);

	useChanges(["prescriptions"], loadChanged);

	return {
		offer: {
			loading: loading && !record,
			answer: record,
			message,
			again() {
				setLoading(true);
				load();
			},
		},
		record,
		answers,
		hidden,
		loadChanged,
		/** Whether a medicine has its times by now. */
		async isReminded(at: number) {
			const now = heard(
				await bookings.getChronicClinics({
					con_id: condition,
					con_type_id: Type,
				}),
			);
			const medicine = now?.my_medication_refills?.[at];
			return medicine?.edit_details?.options ? true : undefined;
		},
		/** Not every medicine has an id of its own, so its place counts. */
		change(at: number, medicine: ChronicMedicationRecord) {
			setRecord(
				(before) =>
					before && {
						...before,
						my_medication_refills: before.my_medication_refills?.map(
							(one, index) => (index === at ? medicine : one),
						),
					},
			);
		},
	};
}

type SheetName = "schedule" | "refill" | "details" | "counts";
interface Opened {
	name: SheetName;
	medicine: ChronicMedicationRecord;
	at: number;
	/** A sheet begins anew each time it opens. */
	time: number;
	visible: boolean;
}
const CLOSING = 300;

const pageTitle = () =>
	getString("chronic_disease") || "Chronic Disease Management";

/** Everything about a lasting condition: its doctor, clinics, visits, results and medicines. */
export const ChronicAppointments = observer(function ChronicAppointments({
	navigation,
	route: { params },
}: Props) {
	const account = useAccount();
	const [first] = useState(account);
	// What is known of someone goes with their session, and so does the condition that was asked for.
	return account ? (
		<Programme
			key={account}
			navigation={navigation}
			given={account === first ? params : undefined}
		/>
	) : (
		<PageView pageTitle={pageTitle()} />
	);
});

function Programme({
	navigation,
	given = {},
}: Pick<Props, "navigation"> & { given?: ConditionOf }) {
	const stores = useStores();
	const { authentication, bookings, common } = stores;
	const profile = authentication.getProfileData;
	// A sign-in that brings someone back here does so without them.
	const [of] = useState({
		condition: given.condition ?? profile?.cnd_id,
		Type: given.Type ?? profile?.cnd_type_id,
	});
	const {
		offer,
		record = {},
		answers,
		hidden,
		loadChanged,
		isReminded,
		change,
	} = useProgramme(of);
	const [welcome, setWelcome] = useState(() => common.showWelcomeDialog);
	const [showAll, setShowAll] = useState(false);
	const [busy, setBusy] = useState(false);
	const [sheet, setSheet] = useState<Opened>();
	const later = useLater();

	useBackPress(() => navigateBack(navigation, common));

	const { patient_obj: patient, ass_doctor, eclinics_resp } = record;
	const clinicIds = (eclinics_resp ?? []).map(({ clinicId }) => clinicId);
	const emp = ass_doctor?.emp_id || undefined;

	const bookInClinic = (clinicId: string) =>
		findDoctor(stores, navigation, {
			...of,
			patient,
			emp,
			clinicIds: [clinicId],
		});
	const bookWithDoctor = (visit?: ChronicLabAppointmentRecord) =>
		findDoctor(stores, navigation, {
			...of,
			patient,
			doctor: emp,
			clinicIds,
			labVisit: visit?.apnt_id,
		});

	const changeDoctor = () =>
		navigation.navigate("ChangeDoctorScreen", {
			emp_id: emp,
			clinicsData: eclinics_resp,
			condition_id: of.condition,
			condition_type_id: of.Type,
			selectPatient: patient,
		});

	const { onAppointmentPress, viewResult } = openingActions(navigation);
	function openVisit({ apnt_id, status }: ChronicConsultationRecord) {
		if ([0, 1, 2].includes(status ?? -1))
			onAppointmentPress({ apnt_id, status });
	}

	const open = (
		name: SheetName,
		medicine: ChronicMedicationRecord,
		at: number,
	) =>
		setSheet((before) => ({
			name,
			medicine,
			at,
			time: (before?.time ?? 0) + 1,
			visible: true,
		}));
	const close = () =>
		setSheet((before) => before && { ...before, visible: false });
	/** One sheet has gone before the next one comes. */
	function closeThen(step: () => void) {
		close();
		later(CLOSING, step);
	}

	async function reminderactdeac({
		reminder_id,
		isActive,
	}: ChronicMedicationRecord) {
		if (busy) return;
		setBusy(true);
		const { error, message } = await bookings.reminderActDeac({
			rem_id: reminder_id,
			is_Active: isActive,
		});
		if (error) TOAST_REF.ShowToastFunction(message, 2000, "top");
		else TOAST_REF.ShowToastFunction(message, 2000, "bottom", true);
		// Also after a failure: perhaps only the answer was lost.
		await loadChanged();
		setBusy(false);
	}

	return (
		<PageView pageTitle={pageTitle()}>
			<Offered offer={offer}>
				{({
					note,
					cnd_nm,
					My_cansaltation = [],
					labAppointment = [],
					my_medication_refills = [],
				}) => (
					<>
						<ScrollView
							showsVerticalScrollIndicator={false}
							contentContainerStyle={styles.content}
						>
							{note ? (
								<View style={styles.note}>
									<TalvoIcon name="noteIcon" width={22} height={22} />
									<Text allowFontScaling={false} style={styles.noteText}>
										{note}
									</Text>
								</View>
							) : null}
							{(cnd_nm || emp) && (
								<ConditionCard
									name={cnd_nm}
									doctor={emp ? ass_doctor : undefined}
									onChangeDoctor={changeDoctor}
								/>
							)}
							{eclinics_resp && (
								<Section
									title={
										getString("clinic_based") ||
										"Clinics based on your conditions"
									}
								>
									<Clinics clinics={eclinics_resp} onPress={bookInClinic} />
								</Section>
							)}
							<Section
								title={getString("my_consultaions") || "My consulations"}
								none={
									!My_cansaltation.length &&
									(getString("no_appointment") ||
										"No appointments have been made yet")
								}
							>
								<ChronicConsulationsCard
									key={answers}
									consulationList={My_cansaltation}
									navigateappointmentdetails={openVisit}
								/>
							</Section>
							<Section
								title={getString("lab_appointments") || "My Lab Appointments"}
								none={
									!labAppointment.length &&
									(getString("no_appointment") ||
										"No appointments have been made yet")
								}
							>
								<ChronicAppointmentCard
									key={answers}
									appointmentList={labAppointment}
									navigateappointmentdetails={openVisit}
									viewResult={({ rel_id, ...visit }) =>
										viewResult({ ...visit, patientList: [{ rel_id }] })
									}
									readresultdoctor={bookWithDoctor}
									BookfollowUp={bookWithDoctor}
								/>
							</Section>
							{!hidden.current && (
								<Section
									title={
										getString("med_refills") || "My Medications and Refills"
									}
									none={
										!my_medication_refills.length &&
										(getString("no_medications") || "No medications yet")
									}
								>
									<ChronicReminderCard
										reminderList={my_medication_refills}
										showAll={showAll}
										setShowAll={setShowAll}
										onReminderPress={(one, at) => open("schedule", one, at)}
										onRefillMedication={(one, at) => open("refill", one, at)}
										onPrescriptionDetails={(one, at) =>
											open("details", one, at)
										}
										reminderactdeac={reminderactdeac}
									/>
								</Section>
							)}
						</ScrollView>
						<View style={styles.foot}>
							<CommonButton
								title={getString("book_appt") || "Book Appointment"}
								onPress={() => bookWithDoctor()}
								style={styles.book}
							/>
						</View>
						{busy && <Busy />}
					</>
				)}
			</Offered>
			{sheet && sheetOf(sheet)}
			{welcome && <WelcomeModalView enabledMethod={() => setWelcome(false)} />}
		</PageView>
	);

	/** Whichever sheet was opened last, also while it goes down. */
	function sheetOf({ name, medicine, at, time, visible }: Opened) {
		const shown = { isVisible: visible, onClose: close };
		const own = { ...shown, prescriptionDetails: medicine };
		if (name === "schedule")
			return (
				visible && (
					<MedicationReminderModal
						key={time}
						isVisible
						prescribedMedication={medicine}
						isSet={() => isReminded(at)}
						onClose={close}
						showMessage={(text) =>
							TOAST_REF.ShowToastFunction(text, 5000, "bottom", true)
						}
					/>
				)
			);
		if (name === "refill")
			return (
				<MedicationRefillModal
					key={time}
					{...shown}
					bookConsultation={() => {
						close();
						bookWithDoctor();
					}}
				/>
			);
		if (name === "details")
			return (
				<PrescribedMedicineSheet
					key={time}
					{...own}
					navigatepillsModal={() =>
						closeThen(() => open("counts", medicine, at))
					}
					updatepillsReminder={() =>
						change(at, {
							...medicine,
							notify_pills: 0,
							pills_left: 0,
							isRefill: false,
						})
					}
				/>
			);
		return (
			<RefillReminderSheet
				key={time}
				{...own}
				onSucessclose={(pills_left, notify_pills) => {
					const saved = {
						...medicine,
						pills_left,
						notify_pills,
						isRefill: true,
					};
					change(at, saved);
					closeThen(() => open("details", saved, at));
				}}
			/>
		);
	}
}

/** One part of the page, or a word that there is nothing in it yet. */
const Section = ({
	title,
	none,
	children,
}: {
	title: string;
	none?: string | false;
	children: ReactNode;
}) => (
	<View style={styles.section}>
		<CText accessibilityRole="header" style={styles.title}>
			{title}
		</CText>
		{none ? <CText style={styles.none}>{none}</CText> : children}
	</View>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	content: { gap: 20, padding: 16, paddingBottom: 32 },
	note: {
		flexDirection: "row",
		gap: 12,
		padding: 14,
		borderRadius: 14,
		backgroundColor: colors.backgroundLightYellow,
	},
	noteText: {
		flex: 1,
		fontSize: 14,
		lineHeight: 23,
		fontFamily: fontFamily.regular,
		color: colors.txtGrey,
		textAlign: textStart,
	},
	section: { gap: 10 },
	title: {
		fontSize: 17,
		lineHeight: 27,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	none: {
		padding: 16,
		borderRadius: 14,
		overflow: "hidden",
		fontSize: 14,
		lineHeight: 22,
		color: colors.newgray,
		textAlign: "center",
		backgroundColor: colors.white,
	},
	foot: {
		paddingTop: 12,
		paddingHorizontal: 16,
		paddingBottom: 16,
		backgroundColor: colors.white,
	},
	book: { marginBottom: 0 },
});
