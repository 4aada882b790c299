/*
 * Loads one patient's file and shows it as a card with four tabs. The route names the patient;
 * load fetches the file by rel_id, and the personal, medical and lifestyle tabs get their part of
 * it as a starting value. RecordsTab reads its lists from the shared store instead, which is why
 * they are reset on leaving. Until the file arrives a loader stands in its place, and a failure
 * offers another try.
 */
import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { APIErrorComponent } from "../../../components/APIErrorComponent";
import { HeaderTitle } from "../../../components/LabFlow/HeaderTitle";
import { Loader } from "../../../components/Loader";
import { useAccount } from "../../../components/records/usePatientRecords";
import { TabPages } from "../../../components/TabPages";
import type { RouteParams } from "../../../navigation/params";
import type { RelativeRecord } from "../../../services/account";
import type { PatientFile } from "../../../services/profile";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { emptyHistory } from "../../../utility/medicalHistory";
import { emptyLifestyle, LifeStyleTab } from "./LifeStyleTab";
import { MedicalTab } from "./MedicalTab";
import { PersonalTab } from "./PersonalTab";
import { RecordsTab } from "./RecordsTab";
import { ViewPatientCard } from "./ViewPatientCard";

interface ViewPatientProps {
	navigation: NavigationProp<RouteParams>;
	route: {
		params?: {
			details?: RelativeRecord;
			/** The patient's place in the list that opened this page. */
			position?: number;
			/** The tab to show first. */
			index?: number;
		};
	};
}

/** An answer may leave a part out, or send it without fields. */
const orElse = <T extends object>(
	part: T | null | undefined,
	empty: () => T,
) => (part && Object.keys(part).length ? part : empty());

/** One patient's profile: records, who they are, their past, how they live. */
export const ViewPatient2 = observer(function ViewPatient2({
	navigation,
	route,
}: ViewPatientProps) {
	const { authentication } = useStores();
	const { details, index } = route.params ?? {};
	// Undefined until an answer has come, which is what keeps the loader up.
	const [file, setFile] = useState<PatientFile>();
	const [failed, setFailed] = useState(false);
	// Held apart from the file so that the card shows a new name as soon as PersonalTab reports a
	// save, without loading again.
	const [names, setNames] = useState({
		fn: details?.fn ?? "",
		ln: details?.ln ?? "",
	});
	const rel_id = details?.rel_id;
	const account = useAccount();
	// The setter is left out on purpose of the state: this stays the account that opened the page,
	// to compare with the current one.
	const [owner] = useState(account);

	// Without a rel_id the page fails at once and asks for nothing. With one, an earlier failure
	// is cleared first, so a retry brings back the loader.
	const load = useCallback(async () => {
		setFailed(!rel_id);
		if (!rel_id) return;
		const { error, response } = await authentication.getUserPersonalInfo({
			rel_id,
		});
		setFailed(error);
		// A successful answer without content becomes an empty file; left undefined, it would keep
		// the loader up for good.
		if (!error) setFile(response ?? {});
	}, [authentication, rel_id]);

	useEffect(() => {
		load();
		// Also runs before another patient's file is loaded, when rel_id changes.
		return () => authentication.resetRecordsAndAppointments();
	}, [load, authentication]);

	const pages = () => [
		{
			key: "record",
			title: getString("records"),
			render: () => (
				<RecordsTab details={details} position={route.params?.position} />
			),
		},
		{
			key: "personal",
			title: getString("personal"),
			render: () => (
				<PersonalTab
					personalDetails={file?.personal ?? {}}
					relationId={rel_id}
					sendUpdatedDetails={({ fn = "", ln = "" }) => setNames({ fn, ln })}
				/>
			),
		},
		{
			key: "medical",
			title: getString("medical"),
			render: () => (
				<MedicalTab
					medicalDetails={orElse(file?.medical, emptyHistory)}
					relationId={rel_id}
				/>
			),
		},
		{
			key: "lifestyle",
			title: getString("life_style"),
			// LifeStyleTab pads its page only above and below, so the side margins come from here.
			render: () => (
				<View style={styles.inset}>
					<LifeStyleTab
						lifeStyleDetails={orElse(file?.lifeStyle, emptyLifestyle)}
						relationId={rel_id}
					/>
				</View>
			),
		},
	];

	// The order of the cases matters: a change of account hides everything, and a failure wins
	// over a file loaded earlier.
	return (
		<SafeAreaView style={styles.page}>
			<HeaderTitle
				backButtonTitleColor={theme.colors.titleBlue}
				title={getString("viewpatient")}
				searchEnabled={false}
				onBackPress={() => navigation.goBack()}
			/>
			{/* Whoever signs in over it finds nothing of the last person's. */}
			{account !== owner ? null : failed ? (
				<APIErrorComponent fetchDataAgain={load} />
			) : file ? (
				<>
					<ViewPatientCard {...names} />
					<TabPages pages={pages()} start={index} barStyle={styles.bar} />
				</>
			) : (
				<View style={styles.page}>
					<Loader size="large" />
				</View>
			)}
		</SafeAreaView>
	);
});

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	inset: { flex: 1, marginHorizontal: 20 },
	bar: { borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
});
