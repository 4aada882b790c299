import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useState } from "react";
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { CardPlaceholder } from "../../components/CardPlaceholder";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { initials, patientName } from "../../components/PatientSelector";
import type { RouteParams } from "../../navigation/params";
import { useChanges } from "../../navigation/useChanges";
import { textStart } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";

const LONGEST = 16;
const SHOWN = 13;

/** The account's patients as cards that open their profiles. `navigation` is that of the page around it. */
export const PatientList = observer(function PatientList({
	navigation,
}: {
	navigation: NavigationProp<RouteParams>;
}) {
	const { authentication, patients } = useStores();
	const [list, setList] = useState<readonly RelativeRecord[]>([]);

	const load = useCallback(async () => {
		if (!(await authentication.validateToken)) return;
		const { error, message, response } = await patients.getTotalPatientList();
		if (!error) return setList(response ?? []);
		// The next visit tries again.
		patients.setRefreshPatientStatus(true);
		TOAST_REF.ShowToastFunction(message, 2000);
	}, [authentication, patients]);

	useChanges(["family"], load);
	useEffect(() => {
		load();
		return navigation.addListener("focus", () => {
			if (!patients.getRefreshPatientStatus) return;
			patients.setRefreshPatientStatus(false);
			load();
		});
	}, [navigation, patients, load]);

	return (
		<ScrollView
			horizontal
			showsHorizontalScrollIndicator={false}
			contentContainerStyle={styles.row}
		>
			{list.length === 0 && <CardPlaceholder />}
			{list.map((patient, position) => (
				<Pressable
					key={String(patient.rel_id ?? position)}
					accessibilityRole="button"
					onPress={() =>
						navigation.navigate("ViewPatient2", { details: patient, position })
					}
					style={({ pressed }) => [styles.card, pressed && styles.pressed]}
				>
					<View style={styles.head}>
						<View style={styles.initials}>
							<Text allowFontScaling={false} style={styles.letters}>
								{initials(patient)}
							</Text>
						</View>
						<View style={styles.names}>
							<CText numberOfLines={1} style={styles.name}>
								{shortName(patientName(patient))}
							</CText>
							<CText numberOfLines={1} style={styles.relation}>
								{patient.rel_name || patient.id}
							</CText>
						</View>
					</View>
					<View style={styles.counts}>
						<Count
							icon="mytalvoFile"
							text={`${patient.files_count ?? 0} ${getString("files")}`}
						/>
						<Count
							icon="mytalvoCalender"
							text={`${patient.apnt_count ?? 0} ${getString("appointments")}`}
						/>
					</View>
				</Pressable>
			))}
		</ScrollView>
	);
});

const shortName = (name: string) =>
	name.length > LONGEST ? `${name.slice(0, SHOWN)}...` : name;

const Count = ({ icon, text }: { icon: string; text: string }) => (
	<View style={styles.count}>
		<IKON name={icon} width={20} height={20} />
		<CText style={styles.relation}>{text}</CText>
	</View>
);

const styles = StyleSheet.create({
	row: { flexGrow: 1, gap: 12, paddingHorizontal: 20, paddingVertical: 6 },
	card: {
		width: 250,
		padding: 14,
		gap: 14,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: theme.colors.borderGray,
		backgroundColor: theme.colors.white,
	},
	pressed: { opacity: 0.75 },
	head: { flexDirection: "row", alignItems: "center", gap: 12 },
	initials: {
		width: 40,
		height: 40,
		alignItems: "center",
		justifyContent: "center",
		borderWidth: 1,
		borderRadius: 10,
		borderColor: theme.colors.primary,
	},
	letters: {
		fontSize: 14,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
	names: { flex: 1 },
	name: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	relation: {
		fontSize: theme.fonts.font10,
		lineHeight: 20,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	counts: { flexDirection: "row", justifyContent: "space-between" },
	count: { flexDirection: "row", alignItems: "center", gap: 6 },
});
