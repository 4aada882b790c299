import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { theme } from "../../theme/theme";
import { gregorian, readDay, today, within } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { Sheet } from "../Sheet";
import { DayWheels } from "./DayWheels";

export interface DatePickerModalProps {
	enabled: boolean;
	/** The day to open on; today when it is missing or no date. */
	date?: string;
	minDate: string;
	maxDate: string;
	onDateChange: (day: string) => void;
	/** Asked to close, also after a choice. */
	disablePicker: () => void;
}

/** A day for a search: chosen on wheels, taken over with Confirm. */
export function DatePickerModal(props: DatePickerModalProps) {
	return (
		<Sheet
			visible={props.enabled}
			closesBy={["backdrop", "back"]}
			onClose={props.disablePicker}
		>
			{props.enabled && <Choice {...props} />}
		</Sheet>
	);
}

function Choice({
	date,
	minDate,
	maxDate,
	onDateChange,
	disablePicker,
}: DatePickerModalProps) {
	const [day, setDay] = useState(
		within(readDay(date) ?? today(), minDate, maxDate),
	);
	function confirm() {
		onDateChange(day);
		disablePicker();
	}
	return (
		<View>
			<View style={styles.header}>
				{(
					[
						["cancel", disablePicker, styles.cancel],
						["confirm", confirm, styles.confirm],
					] as const
				).map(([key, onPress, style]) => (
					<Pressable
						key={key}
						accessibilityRole="button"
						onPress={onPress}
						style={styles.button}
					>
						<CText allowFontScaling={false} style={[styles.text, style]}>
							{getString(key)}
						</CText>
					</Pressable>
				))}
			</View>
			<DayWheels
				calendar={gregorian}
				day={day}
				min={minDate}
				max={maxDate}
				onChange={setDay}
			/>
		</View>
	);
}

const styles = StyleSheet.create({
	header: {
		flexDirection: "row",
		justifyContent: "space-between",
		paddingHorizontal: 8,
		marginBottom: 8,
		borderBottomWidth: StyleSheet.hairlineWidth,
		borderBottomColor: theme.colors.borderGray,
	},
	button: { minHeight: 48, paddingHorizontal: 12, justifyContent: "center" },
	text: { fontSize: 16 },
	cancel: { color: theme.colors.newgray },
	confirm: {
		color: theme.colors.blueText,
		fontFamily: theme.fontFamily.semiBold,
	},
});
