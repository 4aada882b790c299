import type { NavigationProp } from "@react-navigation/native";
import { Pressable, StyleSheet, View } from "react-native";
import { CheckBox } from "../../components/CheckBox";
import { CRadioButton } from "../../components/CRadioButton";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { IKON } from "../../components/icons";
import { Price } from "../../components/Price";
import type { RouteParams } from "../../navigation/params";
import { isRTL, textStart } from "../../platform/direction";
import type { RelativeRecord } from "../../services/account";
import type {
	KidsVaccinePackage,
	VaccinatedChild,
	VaccinationHistoryData,
} from "../../services/vaccination";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface VaccinelistProps {
	list: KidsVaccinePackage[];
	/** Ids of the chosen packages. */
	selectedTask: string[];
	multiSelect: boolean;
	onTaskSelect: (pkg_id: string) => void;
	vaccinationHistoryData?: VaccinationHistoryData;
	selectedPatientValue?: RelativeRecord;
	insuranceApplied: boolean;
	/** Insurances are asked about. */
	enableInsurance: boolean;
	navigation: Pick<NavigationProp<RouteParams>, "navigate">;
}

/** What the child has had so far, and the packages of vaccines to choose from. */
export const Vaccinelist = ({
	list,
	selectedTask,
	multiSelect,
	onTaskSelect,
	vaccinationHistoryData,
	selectedPatientValue,
	insuranceApplied,
	enableInsurance,
	navigation,
}: VaccinelistProps) => (
	<View style={styles.list}>
		{vaccinationHistoryData?.patient && (
			<HistoryCard
				child={vaccinationHistoryData.patient}
				onPress={() =>
					navigation.navigate("VaccineReport", {
						relationID: selectedPatientValue?.rel_id,
						selectedPatientValue,
						insuranceApplied,
						enableInsurance,
					})
				}
			/>
		)}
		{list.map((item) => (
			<PackageCard
				key={item.pkg_id}
				item={item}
				chosen={selectedTask.includes(item.pkg_id)}
				multiSelect={multiSelect}
				onPress={() => onTaskSelect(item.pkg_id)}
			/>
		))}
		{!list.length && <EmptyList msg={getString("no_result")} />}
	</View>
);

const HistoryCard = ({
	child: { age, count_label, name, view_log },
	onPress,
}: {
	child: VaccinatedChild;
	onPress: () => void;
}) => (
	<View style={[styles.card, styles.history]}>
		<View style={styles.fill}>
			<CText style={styles.text}>{count_label}</CText>
			<CText style={styles.title}>{name}</CText>
		</View>
		<Pressable
			accessibilityRole="button"
			onPress={onPress}
			style={({ pressed }) => [styles.report, pressed && styles.pressed]}
		>
			{age ? <CText style={styles.age}>{age}</CText> : null}
			<View style={styles.line} />
			<View style={styles.row}>
				<CText style={styles.link}>{view_log}</CText>
				<IKON
					name="RightPointingBlueArrow"
					width={12}
					height={12}
					style={isRTL && styles.mirrored}
				/>
			</View>
		</Pressable>
	</View>
);

const included = (text: string) => `${getString("includes")} : ${text}`;

/** It is open as long as it is chosen: one touch does both. */
const PackageCard = ({
	item: {
		desc,
		inclusions,
		pkg_nm,
		starting_label,
		starting_label_price,
		starting_price,
	},
	chosen,
	multiSelect,
	onPress,
}: {
	item: KidsVaccinePackage;
	chosen: boolean;
	multiSelect: boolean;
	onPress: () => void;
}) => (
	<Pressable
		// The mark speaks for the card.
		accessible={false}
		tabIndex={-1}
		onPress={onPress}
		style={({ pressed }) => [
			styles.card,
			chosen && styles.chosen,
			pressed && styles.pressed,
		]}
	>
		<View style={styles.row}>
			<IKON
				name={chosen ? "blueDropDownUpArrow" : "BlueDropDownDownArrow"}
				width={15}
				height={15}
			/>
			<View style={styles.fill}>
				<CText style={styles.title}>{pkg_nm}</CText>
			</View>
			{multiSelect ? (
				<CheckBox isState={chosen} label={pkg_nm} onPress={onPress} />
			) : (
				<CRadioButton
					newUi={chosen}
					isState={chosen}
					style={styles.ring}
					label={pkg_nm}
					onPress={onPress}
				/>
			)}
		</View>
		{chosen && desc ? <CText style={styles.text}>{desc}</CText> : null}
		{chosen && inclusions ? (
			<View style={styles.inclusions}>
				<CText style={styles.text}>{included(inclusions)}</CText>
			</View>
		) : null}
		{starting_price ? (
			<View style={styles.row}>
				<IKON name="pricetag" width={15} height={15} />
				<CText style={styles.text}>{starting_label}</CText>
				<Price value={starting_label_price} style={styles.price} />
			</View>
		) : null}
	</Pressable>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	list: { gap: 12, paddingHorizontal: 16 },
	fill: { flex: 1 },
	row: { flexDirection: "row", alignItems: "center", gap: 10 },
	card: {
		gap: 10,
		padding: 16,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.white,
		backgroundColor: colors.white,
	},
	chosen: { borderColor: colors.primary },
	pressed: { opacity: 0.7 },
	history: {
		flexDirection: "row",
		alignItems: "center",
		backgroundColor: colors.backgroundGreen,
	},
	title: {
		fontSize: 15.5,
		lineHeight: 25,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
		textAlign: textStart,
	},
	report: {
		minWidth: 104,
		gap: 6,
		padding: 10,
		borderRadius: 12,
		backgroundColor: colors.white,
	},
	age: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
		textAlign: "center",
	},
	line: { height: 1, backgroundColor: "#E8E7E7" },
	link: { fontSize: 13, lineHeight: 21, color: colors.blueText },
	mirrored: { transform: [{ scaleX: -1 }] },
	ring: {
		marginStart: 0,
		marginEnd: 0,
		borderWidth: 1.5,
		borderColor: colors.border,
	},
	inclusions: {
		padding: 12,
		borderRadius: 10,
		backgroundColor: colors.purple,
	},
	price: { fontFamily: fontFamily.bold, color: colors.blueText },
});
