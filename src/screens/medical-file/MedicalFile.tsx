import { type NavigationProp, useFocusEffect } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { BackArrow } from "../../components/BackArrow";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/Loader";
import { PatientChip, patientName } from "../../components/PatientSelector";
import { PatientFilterModal } from "../../components/person/PatientFilterModal";
import { usePersonalAnswer } from "../../components/records/usePatientRecords";
import type { RouteParams } from "../../navigation/params";
import { navigate } from "../../navigation/service";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import { useStores } from "../../stores/context";
import { turns } from "../../stores/flow";
import { loadFamily } from "../../stores/loadFamily";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { WelcomeModalView } from "../home/welcome/WelcomeModalView";
import { MedicalRecordGrid } from "./MedicalRecordGrid";
import { openRecords } from "./openRecords";

/** The health records of everyone in the account, one person at a time. */
export const MedicalFile = observer(function MedicalFile({
	navigation,
}: {
	navigation: NavigationProp<RouteParams>;
}) {
	const stores = useStores();
	const { authentication, common, patients } = stores;
	const selected = patients.getSelectedPatientStore;
	const known = selected.rel_id !== undefined && selected.rel_id !== "";
	const records = usePersonalAnswer(known ? selected : undefined, (patient) =>
		patients.getMedicalRecords({ rel_id: patient.rel_id }),
	);
	const [family, setFamily] = useState<{
		state: "checking" | "loading" | "there" | "failed";
		message?: string;
	}>({ state: "checking" });
	const [welcome, setWelcome] = useState(false);
	const [choosing, setChoosing] = useState(false);
	const newest = useRef(turns()).current;
	const narrow = useWindow().width < 360;
	const inFront = useRef(false);

	const loadPatients = useCallback(async () => {
		const isNewest = newest();
		setFamily({ state: "loading" });
		const { error, message, myself, everyone } = await loadFamily(stores);
		if (!isNewest()) return;
		if (error) {
			TOAST_REF.ShowToastFunction(message, 2000);
			return setFamily({ state: "failed", message });
		}
		setFamily({ state: "there" });
		patients.setSelectedPatientStore(myself);
		if (!common.isFromHomeSearch || !inFront.current) return;
		common.isFromHomeSearch = false;
		openRecords(
			common.medicalID,
			{ patientList: everyone, selectedPatient: myself },
			common.vacc_reps,
		);
	}, [stores, common, newest, patients]);

	const latest = useRef(records.again);
	latest.current = records.again;
	const shown = useRef(false);
	useFocusEffect(
		useCallback(() => {
			inFront.current = true;
			let asksToSignIn = false;
			async function startAfresh() {
				newest();
				patients.setSelectedPatientStore({});
				setFamily({ state: "checking" });
				if (await authentication.validateToken) {
					if (common.showWelcomeDialog) setWelcome(true);
					return loadPatients();
				}
				if (!inFront.current) return;
				common.navigationScreen = "PatientRecord";
				// The sign-in opens once this screen has left; in one step with that, it would never learn that it did.
				asksToSignIn = true;
				navigation.goBack();
			}
			const { rel_id } = patients.getSelectedPatientStore;
			const keeps = !common.getMedicalRefreshPage && rel_id !== undefined;
			if (!keeps) startAfresh();
			else {
				setFamily({ state: "there" });
				// What opens with the page asks by itself.
				if (shown.current) latest.current();
			}
			shown.current = true;
			return () => {
				inFront.current = false;
				if (asksToSignIn) navigate("AuthFlow");
			};
		}, [authentication, common, loadPatients, navigation, newest, patients]),
	);

	function content() {
		if (!known && family.state === "failed")
			return (
				<APIErrorComponent
					message={family.message}
					fetchDataAgain={loadPatients}
				/>
			);
		if (!records.subject || (records.loading && !records.content))
			return <Loader size="large" />;
		if (!records.content)
			return (
				<APIErrorComponent
					message={records.message}
					fetchDataAgain={records.again}
				/>
			);
		return (
			<ScrollView showsVerticalScrollIndicator={false}>
				<MedicalRecordGrid
					recordList={records.content}
					patientList={patients.getListOfPatients.slice()}
					selectedPatient={selected}
				/>
			</ScrollView>
		);
	}

	if (family.state === "checking")
		return (
			<View style={styles.page}>
				<Loader size="large" />
			</View>
		);
	const busy = family.state === "loading" || records.loading;
	return (
		<SafeAreaView edges={["top", "left", "right"]} style={styles.page}>
			<View style={styles.head}>
				{/* Above the tabs it is a page like any other. */}
				{navigation.getState()?.type === "stack" && (
					<BackArrow onPress={() => navigation.goBack()} style={styles.back} />
				)}
				<View style={styles.fill}>
					<CText
						accessibilityRole="header"
						style={[styles.title, narrow && styles.smallTitle]}
					>
						{getString("patient_record") || "Patient Record"}
					</CText>
				</View>
				<PatientChip
					name={known ? patientName(selected) : getString("select_patient")}
					onPress={() => busy || setChoosing(true)}
					arrow={!narrow}
					style={[styles.chip, narrow && styles.smallChip]}
					nameStyle={styles.name}
				/>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("add_patient")}
					onPress={() => navigate("AddNewpatientScreen")}
					style={styles.add}
				>
					<IKON name="addPatientBlueIcon" width={20} height={20} />
				</Pressable>
			</View>
			<View style={styles.content}>{content()}</View>
			{choosing && (
				<PatientFilterModal
					showModel
					isForMedicalFile
					selectedPatinent={selected}
					updateFilter={(patient) => {
						setChoosing(false);
						patients.setSelectedPatientStore(patient);
					}}
					dismissModel={() => setChoosing(false)}
				/>
			)}
			{welcome && <WelcomeModalView enabledMethod={() => setWelcome(false)} />}
		</SafeAreaView>
	);
});

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	head: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		paddingVertical: 12,
		paddingHorizontal: 16,
	},
	/** Its sign stands where other pages have it; the room around it can be touched, too. */
	back: { marginHorizontal: -13 },
	fill: { flex: 1 },
	title: {
		fontSize: 20,
		lineHeight: 32,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	smallTitle: { fontSize: 16, lineHeight: 24 },
	chip: { width: 124, height: 42 },
	smallChip: { width: 96 },
	name: { flex: 1, fontSize: 12.5 },
	add: {
		width: 42,
		height: 42,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 21,
		borderColor: theme.colors.borderGray,
	},
	content: { flex: 1, backgroundColor: theme.colors.purple },
});
