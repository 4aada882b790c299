import { StyleSheet, View } from "react-native";
import { CInput } from "../../../components/CInput";
import { CText } from "../../../components/CText";
import { CalendarNative } from "../../../components/dates/CalendarNative";
import type { RelativeRecord } from "../../../services/account";
import { dayFirst } from "../../../utility/calendars";
import { getString } from "../../../utility/language";
import { relationOf } from "../../../utility/relationOf";
import { cards } from "../styles";

export type PassportField = "fn" | "ln" | "dob" | "passportnumber";

/** Someone as their passport names them. */
export interface TravelPassportEntry extends RelativeRecord {
	passportnumber?: string;
	/** What is wrong with each field; set as the form is sent. */
	errorMsgs?: Partial<Record<PassportField, string>>;
}

/** The passport of one traveller. */
export function TravelFormDetails({
	item,
	index,
	title,
	updateFiledValue,
}: {
	item: TravelPassportEntry;
	index: number;
	title: string;
	updateFiledValue: (
		field: PassportField,
		value: string,
		index: number,
	) => void;
}) {
	const { dob, errorMsgs = {}, fn, ln, passportnumber } = item;
	const set = (field: PassportField) => (value: string) =>
		updateFiledValue(field, value, index);
	const relation = relationOf(item);
	return (
		<View style={[cards.card, styles.card]}>
			<CText style={cards.title}>
				{relation ? `${title} (${relation}) ` : title}
			</CText>
			<View style={styles.row}>
				<View style={styles.half}>
					<CInput
						label={getString("first_name")}
						maxLength={50}
						value={fn}
						errorMessage={errorMsgs.fn}
						onChangeText={set("fn")}
					/>
				</View>
				<View style={styles.half}>
					<CInput
						label={getString("last_name")}
						maxLength={50}
						value={ln}
						errorMessage={errorMsgs.ln}
						onChangeText={set("ln")}
					/>
				</View>
			</View>
			<View style={styles.row}>
				<View style={styles.half}>
					<CalendarNative
						headText
						newValue={(dob && dayFirst(dob)) || getString("select")}
						showCalendereType
						errorMessage={errorMsgs.dob}
						onDateChange={set("dob")}
					/>
				</View>
				<View style={styles.half}>
					<CInput
						label={getString("passport_number")}
						autoCapitalize="characters"
						value={passportnumber}
						errorMessage={errorMsgs.passportnumber}
						onChangeText={set("passportnumber")}
					/>
				</View>
			</View>
		</View>
	);
}

const styles = StyleSheet.create({
	card: { gap: 12 },
	row: { flexDirection: "row", alignItems: "flex-start", gap: 12 },
	half: { flex: 1 },
});
