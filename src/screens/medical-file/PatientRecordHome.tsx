import { type NavigationProp, useFocusEffect } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { use, useCallback, useRef, useState } from "react";
import { Image, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { ImageAssets } from "../../assets/images";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { BackArrow } from "../../components/BackArrow";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/Loader";
import { patientName } from "../../components/PatientSelector";
import {
	useAccount,
	usePersonalAnswer,
} from "../../components/records/usePatientRecords";
import { SelectPatientComponent } from "../../components/SelectPatientComponent";
import type { RouteParams } from "../../navigation/params";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { turns } from "../../stores/flow";
import { loadFamily } from "../../stores/loadFamily";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { relationOf } from "../../utility/relationOf";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { WelcomeModalView } from "../home/welcome/WelcomeModalView";
import { MedicalRecordGrid } from "./MedicalRecordGrid";

interface Family {
	/** Whose people they are. */
	account?: string;
	everyone: RelativeRecord[];
	chosen?: RelativeRecord;
	/** Someone was just added, and is shown. */
	isNew?: boolean;
}

/** The medical file laid out as cards: who it is of, and what is kept of them. */
export const PatientRecordHome = observer(function PatientRecordHome({
	navigation,
}: {
	navigation: NavigationProp<RouteParams>;
}) {
	const stores = useStores();
	const { authentication, bookings, common, patients } = stores;
	const account = useAccount();
	const [held, setHeld] = useState<Family>({ everyone: [] });
	const family = held.account === account ? held : { everyone: [] };
	const { everyone, chosen, isNew } = family as Family;
	const records = usePersonalAnswer(chosen, ({ rel_id }) =>
		patients.getMedicalRecords({ rel_id }),
	);
	const [state, setState] = useState<"checking" | "loading" | "idle">(
		"checking",
	);
	const [problem, setProblem] = useState<string>();
	const [welcome, setWelcome] = useState(false);
	const newest = useRef(turns()).current;
	const latest = useRef({ family, again: records.again });
	latest.current = { family, again: records.again };

	const load = useCallback(async () => {
		const isNewest = newest();
		setState("loading");
		const before = latest.current.family as Family;
		const answer = await loadFamily(stores);
		if (!isNewest()) return;
		setState("idle");
		setProblem(answer.error ? (answer.message ?? "") : undefined);
		if (answer.error) return TOAST_REF.ShowToastFunction(answer.message, 2000);

		const people = answer.everyone;
		const added = !authentication.isUserLogout && bookings.newPatientAdded;
		const again = people.find(({ rel_id }) =>
			sameId(rel_id, before.chosen?.rel_id),
		);
		const next = authentication.isUserLogout
			? answer.myself
			: added
				? people.at(-1)
				: (again ?? answer.myself);
		if (added) bookings.newPatientAdded = false;
		authentication.isUserLogout = false;
		setHeld({
			account: authentication.personalData?.uid,
			everyone: people.slice(),
			chosen: next,
			isNew: Boolean(added),
		});
		if (before.chosen && sameId(next?.rel_id, before.chosen.rel_id))
			latest.current.again();
	}, [authentication, bookings, newest, stores]);

	useFocusEffect(
		useCallback(() => {
			let inFront = true;
			(async () => {
				if (await authentication.validateToken) {
					if (common.showWelcomeDialog) setWelcome(true);
					return load();
				}
				if (!inFront) return;
				setHeld({ everyone: [] });
				setState("checking");
				common.navigationScreen = "PatientRecord";
				navigation.navigate("AuthFlow");
			})();
			return () => {
				inFront = false;
			};
		}, [authentication, common, load, navigation]),
	);

	function edit() {
		if (!chosen) return;
		// Told by the id: the relation is a word in some language.
		const isHolder = sameId(
			chosen.rel_id,
			authentication.personalInfoRequestBody()?.rel_id,
		);
		if (isHolder) navigation.navigate("PersonalInformationScreen");
		else
			navigation.navigate("RelativeInformationScreen", {
				familyDetails: chosen,
			});
	}

	const { height } = useWindow();
	const top = use(SafeAreaInsetsContext)?.top ?? 0;
	if (state === "checking")
		return (
			<View style={styles.page}>
				<Loader size="large" />
			</View>
		);
	const loading = state === "loading";
	return (
		<View style={styles.page}>
			<Image
				source={ImageAssets.appointmentBg}
				resizeMode="cover"
				style={[styles.picture, { height: height / 5 }]}
			/>
			<ScrollView
				bounces={false}
				showsVerticalScrollIndicator={false}
				pointerEvents={loading ? "none" : "auto"}
				contentContainerStyle={[styles.content, { paddingTop: top + 36 }]}
			>
				<BackArrow onPress={() => navigation.goBack()} style={styles.back} />
				<View style={[styles.card, styles.people]}>
					<SelectPatientComponent
						relationData={everyone}
						selectedPatient={`${chosen?.fn} ${chosen?.ln}`}
						selectedIndex={everyone.findIndex(({ rel_id }) =>
							sameId(rel_id, chosen?.rel_id),
						)}
						selectedValue={(patient) =>
							setHeld({ ...(family as Family), chosen: patient, isNew: false })
						}
						onPress={() => navigation.navigate("AddNewpatientScreen")}
						isFromAddPatient={isNew}
					/>
				</View>
				{chosen && !loading && (
					<View style={[styles.card, styles.patient]}>
						<IKON name="personal" width={25} height={25} />
						<View style={styles.fill}>
							<CText style={styles.name}>{patientName(chosen)}</CText>
							<CText style={styles.relation}>{relationOf(chosen)}</CText>
						</View>
						<Pressable
							accessibilityRole="button"
							hitSlop={8}
							onPress={edit}
							style={styles.edit}
						>
							<IKON
								name="profileEditIconNewDesign"
								width={15}
								height={15}
								fill={theme.colors.primary}
							/>
							<CText style={styles.link}>
								{getString("edit_details") || "Edit details"}
							</CText>
						</Pressable>
					</View>
				)}
				{problem !== undefined && !chosen && !loading ? (
					<APIErrorComponent message={problem} fetchDataAgain={load} />
				) : loading || records.loading || !chosen ? (
					<View style={styles.wait}>
						<Loader size="large" />
					</View>
				) : records.content ? (
					<MedicalRecordGrid
						recordList={records.content}
						patientList={everyone}
						selectedPatient={chosen}
					/>
				) : (
					<APIErrorComponent
						message={records.message}
						fetchDataAgain={records.again}
					/>
				)}
			</ScrollView>
			{welcome && <WelcomeModalView enabledMethod={() => setWelcome(false)} />}
		</View>
	);
});

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.purple },
	picture: { position: "absolute", top: 0, width: "100%" },
	content: { flexGrow: 1, paddingBottom: 30 },
	card: {
		marginHorizontal: 15,
		borderRadius: 15,
		backgroundColor: theme.colors.white,
	},
	back: {
		marginStart: 15,
		marginBottom: 10,
		borderRadius: 22,
		backgroundColor: theme.colors.white,
	},
	people: { padding: 15 },
	patient: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		marginTop: 14,
		marginBottom: 10,
		padding: 16,
	},
	fill: { flex: 1 },
	name: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	relation: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	edit: { flexDirection: "row", alignItems: "center", gap: 6, minHeight: 44 },
	link: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.blueText,
		textDecorationLine: "underline",
	},
	wait: { height: 300 },
});
