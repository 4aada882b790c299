import { useEffect, useState } from "react";
import {
	Pressable,
	type StyleProp,
	StyleSheet,
	type TextStyle,
	View,
	type ViewStyle,
} from "react-native";
import { useAnnounced } from "../../platform/screenReader/useAnnounced";
import { windowWidth } from "../../platform/window";
import {
	addDays,
	addYears,
	readDay,
	shownDay,
	today,
} from "../../utility/calendars";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { fieldStyles } from "../fieldStyles";
import { IKON } from "../icons";
import { CustomDatePicker } from "./CustomDatePicker";

export interface CalendarNativeProps {
	/** The caller's date, day first, or its prompt. */
	newValue?: string;
	/** Receives the Gregorian day as "YYYY-MM-DD". */
	onDateChange: (day: string) => void;
	showCalendereType?: boolean;
	/** Days from today on, instead of past ones. */
	maxdate?: boolean;
	headText?: boolean;
	headTxtLabel?: string;
	labelColor?: string;
	headTextStyle?: StyleProp<TextStyle>;
	/** The icon stands before the text. */
	isForSignUp?: boolean;
	greyCalendarIcon?: boolean;
	/** Half as wide as the form. */
	registerScreen?: boolean;
	searchScreen?: boolean;
	containerStyle?: StyleProp<ViewStyle>;
	containerStyle1?: StyleProp<ViewStyle>;
	containerStyle2?: StyleProp<ViewStyle>;
	labelStyle?: StyleProp<TextStyle>;
	errorMessage?: string;
	errorStyle?: StyleProp<TextStyle>;
	disabled?: boolean;
	fromCalendarStrip?: boolean;
	selectedDate?: string;
	/** Asks once more for the caller's date; `valueChage` lets the caller lower the flag. */
	valueDate?: boolean;
	valueChage?: () => void;
}

/** A form's date field. Whichever calendar is used, the caller gets one Gregorian day. */
export function CalendarNative(props: CalendarNativeProps) {
	const { newValue, maxdate, isForSignUp, searchScreen, valueDate } = props;
	const [showpicker, setShowpicker] = useState(false);
	const [picked, setPicked] = useState<string>();
	const chosenDate =
		(props.fromCalendarStrip && readDay(props.selectedDate)) ||
		readDay(newValue) ||
		picked;

	const { valueChage } = props;
	useEffect(() => {
		if (valueDate === true) valueChage?.();
	}, [valueDate, valueChage]);

	useAnnounced(props.errorMessage);

	const future = maxdate === true;
	const icon = isForSignUp
		? props.greyCalendarIcon
			? "grayCalenderBtnIcon"
			: "calendarBlue"
		: future
			? "calendarBlue"
			: "CalenderBtnIcon";
	const size =
		(searchScreen ? props.containerStyle2 : props.containerStyle1) ??
		(props.registerScreen && { width: windowWidth / 2 - 37 });
	const drawnIcon = (
		<IKON name={icon} width={future ? 25 : 20} height={future ? 35 : 18} />
	);

	return (
		<View>
			{props.headText && (
				<CText
					style={[
						props.headTextStyle ?? fieldStyles.label,
						{ color: props.labelColor ?? fieldStyles.label.color },
					]}
				>
					{props.headTxtLabel ?? getString("date_of_birth")}
				</CText>
			)}
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={props.headTxtLabel}
				disabled={props.disabled}
				onPress={() => setShowpicker(true)}
				style={[
					fieldStyles.box,
					styles.box,
					Boolean(props.errorMessage) && fieldStyles.wrong,
					size,
					props.containerStyle,
				]}
			>
				{isForSignUp && drawnIcon}
				<View style={styles.value}>
					<CText
						numberOfLines={1}
						style={[
							fieldStyles.text,
							!readDay(newValue) && fieldStyles.placeholder,
							props.labelStyle,
						]}
					>
						{shownDay(newValue) || newValue || "PLEASE SELECT DATE"}
					</CText>
				</View>
				{!isForSignUp && drawnIcon}
			</Pressable>
			<CText
				accessibilityLiveRegion="polite"
				style={[fieldStyles.error, props.errorStyle]}
			>
				{props.errorMessage ?? ""}
			</CText>
			{showpicker && (
				<CustomDatePicker
					enabled
					date={chosenDate}
					minDate={future ? today() : addYears(today(), -150)}
					maxDate={future ? addDays(today(), 94) : today()}
					showCalendereType={props.showCalendereType}
					disablePicker={() => setShowpicker(false)}
					onDateChange={(day) => {
						setPicked(day);
						setShowpicker(false);
						props.onDateChange(day);
					}}
				/>
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	box: { flexDirection: "row", alignItems: "center", gap: 10 },
	value: { flex: 1 },
});
