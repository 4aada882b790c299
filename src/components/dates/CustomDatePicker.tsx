import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import {
	addYears,
	dayFirst,
	gregorian,
	readDay,
	today,
	within,
} from "../../utility/calendars";
import { getString } from "../../utility/language";
import { CommonButton } from "../CommonButton";
import { CText } from "../CText";
import { Sheet } from "../Sheet";
import { DayWheels } from "./DayWheels";
import { HCalendar } from "./HCalendar";

export interface CustomDatePickerProps {
	enabled: boolean;
	/** The day to open on; now when it is missing or no date. */
	date?: Date | string;
	minDate?: Date | string;
	maxDate?: Date | string;
	/** Offers the Hijri calendar beside the Gregorian one. */
	showCalendereType?: boolean;
	/** Dismissed without a choice. */
	disablePicker: () => void;
	/** The chosen Gregorian day, "YYYY-MM-DD". The owner closes the sheet. */
	onDateChange: (day: string) => void;
}

/** The sheet in which a day is picked, in either calendar. */
export function CustomDatePicker(props: CustomDatePickerProps) {
	return (
		<Sheet visible={props.enabled} onClose={props.disablePicker}>
			{props.enabled && <Choice {...props} />}
		</Sheet>
	);
}

function Choice({
	date,
	minDate,
	maxDate,
	showCalendereType,
	onDateChange,
}: CustomDatePickerProps) {
	const min = readDay(minDate) ?? addYears(today(), -150);
	const max = readDay(maxDate) ?? today();
	const [day, setDay] = useState(within(readDay(date) ?? today(), min, max));
	const [isHijriSelected, setHijriSelected] = useState(false);

	return (
		<View style={styles.content}>
			<CText accessibilityRole="header" style={styles.title}>
				{getString("Select_dob")}
			</CText>
			{showCalendereType && (
				<View accessibilityRole="tablist" style={styles.switch}>
					{[false, true].map((isHijri) => {
						const selected = isHijri === isHijriSelected;
						return (
							<Pressable
								key={String(isHijri)}
								accessibilityRole="tab"
								accessibilityState={{ selected }}
								onPress={() => setHijriSelected(isHijri)}
								style={[styles.half, selected && styles.selected]}
							>
								<Text
									allowFontScaling={false}
									style={[styles.type, selected && styles.selectedType]}
								>
									{getString(isHijri ? "hijri" : "gergorian")}
								</Text>
							</Pressable>
						);
					})}
				</View>
			)}
			{isHijriSelected ? (
				<HCalendar
					selectedDate={dayFirst(day)}
					onDateChange={(text) => setDay((last) => readDay(text) ?? last)}
				/>
			) : (
				<DayWheels
					calendar={gregorian}
					day={day}
					min={min}
					max={max}
					onChange={setDay}
				/>
			)}
			<CommonButton
				title={getString("select")}
				onPress={() => onDateChange(day)}
				containerStyle={styles.button}
			/>
		</View>
	);
}

const styles = StyleSheet.create({
	content: { paddingHorizontal: 20, paddingBottom: 20 },
	title: {
		marginBottom: 16,
		fontSize: theme.fonts.font12,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	switch: {
		flexDirection: "row",
		marginBottom: 12,
		padding: 4,
		borderRadius: 12,
		backgroundColor: theme.colors.purple,
	},
	half: {
		flex: 1,
		minHeight: 40,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 9,
	},
	selected: { backgroundColor: theme.colors.white },
	type: {
		fontSize: theme.fonts.font11,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
	},
	selectedType: {
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
	},
	button: { marginTop: 16 },
});
