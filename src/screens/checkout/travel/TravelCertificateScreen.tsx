import { useState } from "react";
import { Platform, ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { AboveKeyboard } from "../../../components/AboveKeyboard";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { HeaderTitle } from "../../../components/LabFlow/HeaderTitle";
import { Loader } from "../../../components/Loader";
import { textStart } from "../../../platform/direction";
import type { RelativeRecord } from "../../../services/account";
import { theme } from "../../../theme/theme";
import { plainDigits } from "../../../utility/digits";
import { validateTravelDetails } from "../../../utility/formChecks/patient";
import { getString } from "../../../utility/language";
import { sameId } from "../../../utility/sameId";
import {
	type PassportField,
	TravelFormDetails,
	type TravelPassportEntry,
} from "./TravelFormDetails";

/** The passports of everyone whose result is certified for travelling. */
export function TravelCertificateScreen({
	patientList,
	selectedRelationIds,
	known = [],
	transperantLoader,
	onBack,
	updateTravelList,
}: {
	patientList: RelativeRecord[];
	selectedRelationIds: string[];
	/** What was typed here before. */
	known?: TravelPassportEntry[];
	/** The booking is on its way. */
	transperantLoader: boolean;
	/** With what has been typed so far. */
	onBack: (list: TravelPassportEntry[]) => void;
	/** Every entry is right. */
	updateTravelList: (list: TravelPassportEntry[]) => void;
}) {
	const [people] = useState(() =>
		patientList.filter(({ rel_id }) =>
			selectedRelationIds.some((id) => sameId(id, rel_id)),
		),
	);
	const [entries, setEntries] = useState<TravelPassportEntry[]>(() =>
		people.map(
			(person) =>
				known.find(({ rel_id }) => sameId(rel_id, person.rel_id)) ?? person,
		),
	);

	function updateFiledValue(field: PassportField, text: string, index: number) {
		const value = plainDigits(text);
		if (value.startsWith(" ")) return;
		setEntries((before) =>
			before.map((entry, at) =>
				at === index ? { ...entry, [field]: value } : entry,
			),
		);
	}

	function goOn() {
		const checked = entries.map((entry) => {
			const { error, fields } = validateTravelDetails(entry);
			return { error, entry: { ...entry, errorMsgs: fields } };
		});
		const list = checked.map(({ entry }) => entry);
		setEntries(list);
		if (!checked.some(({ error }) => error)) updateTravelList(list);
	}

	return (
		<SafeAreaView
			// On Android the header keeps clear of the status bar by itself.
			edges={
				Platform.OS === "android" ? ["bottom", "left", "right"] : undefined
			}
			style={styles.page}
		>
			<HeaderTitle
				hideSteps
				searchEnabled={false}
				backButtonTitleColor={theme.colors.titleBlue}
				title={getString("travel_certificate")}
				disable={transperantLoader}
				onBackPress={() => onBack(entries)}
			/>
			<AboveKeyboard style={styles.frame}>
				<ScrollView
					keyboardShouldPersistTaps="handled"
					showsVerticalScrollIndicator={false}
					contentContainerStyle={styles.content}
				>
					<View style={styles.note}>
						<CText style={styles.text}>{getString("travel_info")}</CText>
					</View>
					<CText accessibilityRole="header" style={styles.heading}>
						{getString("covid_patient")}
					</CText>
					{entries.map((entry, index) => (
						<TravelFormDetails
							key={entry.rel_id}
							item={entry}
							index={index}
							title={`${people[index].fn} ${people[index].ln}`}
							updateFiledValue={updateFiledValue}
						/>
					))}
				</ScrollView>
				<View style={styles.foot}>
					<CommonButton
						// A press that only told what was wrong must not hold up the next one.
						timer={500}
						title={getString("continue")}
						onPress={goOn}
						style={styles.button}
					/>
				</View>
				{transperantLoader && <Loader size="large" style={styles.covering} />}
			</AboveKeyboard>
		</SafeAreaView>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	frame: { flex: 1, backgroundColor: "#F7FAFD" },
	content: { gap: 12, paddingVertical: 16 },
	note: {
		marginHorizontal: 20,
		padding: 14,
		borderRadius: 14,
		backgroundColor: theme.colors.backgroundLightYellow,
	},
	text: {
		fontSize: 13.5,
		lineHeight: 22,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	heading: {
		marginHorizontal: 20,
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	foot: {
		paddingHorizontal: 20,
		paddingVertical: 12,
		backgroundColor: theme.colors.white,
	},
	button: { marginBottom: 0 },
	covering: { backgroundColor: "rgba(255, 255, 255, 0.6)" },
});
