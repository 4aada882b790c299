import { observer } from "mobx-react-lite";
import { Image, StyleSheet, Text, View } from "react-native";
import { Counter } from "../../components/Counter";
import { IKON } from "../../components/icons";
import { Price } from "../../components/Price";
import type { RelativeRecord } from "../../services/account";
import { theme } from "../../theme/theme";
import { costOf } from "../../utility/amounts";
import { getString } from "../../utility/language";
import { SelectMultiPatientComponent } from "./SelectMultiPatientComponent";
import { countOf, isPackage, unitPrice } from "./severalPatients";
import type { ChosenItem } from "./state";
import { cards } from "./styles";

export interface MultiPatientAndTestProps {
	item: ChosenItem;
	index: number;
	patientsList: readonly RelativeRecord[];
	/** The items are added to a visit that stands: they come as they were chosen, not as a provider lists them. */
	isfromAppointment?: boolean;
	isForVaccine?: boolean;
	isForVitamin?: boolean;
	isFromAddPatient?: boolean;
	/** How long the results take. */
	showTAT?: boolean;
	/** In place of a step from one to none. */
	showRemoveAlert: (index: number) => void;
	updateSelectedCount: (index: number, count: number) => void;
	updateSelectedPatient: (
		patient: RelativeRecord,
		item: ChosenItem,
		index: number,
	) => void;
}

/** The fields that name an item and its currency, by where it comes from. */
function wordsOf(
	item: ChosenItem,
	added = false,
	vaccine = false,
): { name?: unknown; currency?: unknown } {
	const { tst_price } = (added ? item.fee : item) as { tst_price?: unknown };
	if (vaccine)
		return added
			? { name: item.tsk_nm, currency: tst_price }
			: { name: item.name, currency: item.currency };
	return {
		name: isPackage(item) ? item.pkg_nm : item.tst_nm,
		currency: tst_price,
	};
}

/** One of several chosen items: its price, how many of it, and for whom. */
export const MultiPatientAndTestScreen = observer(
	function MultiPatientAndTestScreen({
		item,
		index,
		isfromAppointment,
		isForVaccine,
		isForVitamin,
		...props
	}: MultiPatientAndTestProps) {
		const count = countOf(item);
		if (!(count > 0)) return null;
		const { name, currency } = wordsOf(
			{ ...item, fee: item.fee ?? {} },
			isfromAppointment,
			isForVaccine,
		);
		const each = unitPrice(item);
		const iconUrl = String(item.iconUrl ?? "");
		const icon =
			(isForVitamin && "nurseTasksIkon") ||
			(isForVaccine && "covidVaccine") ||
			(isPackage(item) ? "packageIcon" : "testIcon");
		return (
			<View style={[cards.card, styles.card]}>
				<View style={styles.row}>
					{iconUrl.length > 1 ? (
						<Image
							source={{ uri: iconUrl }}
							resizeMode="contain"
							style={styles.picture}
						/>
					) : (
						<IKON
							name={icon}
							width={20}
							height={20}
							fill={theme.colors.primary}
						/>
					)}
					<Text
						allowFontScaling={false}
						numberOfLines={2}
						style={[cards.title, styles.name]}
					>
						{String(name ?? "")}
					</Text>
					{each !== undefined && (
						<Price
							value={costOf(each, count)}
							currency={currency ? String(currency) : undefined}
							style={styles.price}
						/>
					)}
				</View>
				<View style={styles.row}>
					<Text allowFontScaling={false} style={[cards.text, styles.name]}>
						{getString("choose_patient")}
					</Text>
					<Counter
						of={name ? String(name) : undefined}
						start={count}
						min={0}
						max={10}
						shouldCountUpdate
						showRemoveAlert={() => props.showRemoveAlert(index)}
						onChange={(next) => props.updateSelectedCount(index, next)}
					/>
				</View>
				<SelectMultiPatientComponent
					relationData={props.patientsList}
					item={item}
					isFromAddPatient={props.isFromAddPatient}
					updateSelectedPatient={(patient) =>
						props.updateSelectedPatient(patient, item, index)
					}
				/>
				{props.showTAT && item.tat_text ? (
					<View style={styles.row}>
						<IKON name="tatIcon" width={14} height={14} />
						<Text allowFontScaling={false} style={[cards.text, styles.name]}>
							{String(item.tat_text)}
						</Text>
					</View>
				) : null}
			</View>
		);
	},
);

export default MultiPatientAndTestScreen;

const styles = StyleSheet.create({
	card: { gap: 12 },
	row: { flexDirection: "row", alignItems: "center", gap: 10 },
	picture: { width: 22, height: 22 },
	name: { flex: 1 },
	price: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
});
