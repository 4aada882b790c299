import { dayFirst, readDay } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { CalendarNative } from "../dates/CalendarNative";
import { fieldStyles } from "../fieldStyles";
import { completedYears } from "./birth";

/** A date of birth, in either calendar. */
export const BirthDate = ({
	dob,
	onChange,
	errorMessage,
	locked,
}: {
	dob?: string;
	/** The day as "YYYY-MM-DD", and the completed years since. */
	onChange: (birth: { day: string; age: string }) => void;
	errorMessage?: string;
	locked?: boolean;
}) => (
	<CalendarNative
		headText
		headTxtLabel={getString("date_birth")}
		isForSignUp
		greyCalendarIcon
		showCalendereType
		newValue={dayFirst(readDay(dob) ?? "") || getString("select")}
		errorMessage={errorMessage}
		disabled={locked}
		containerStyle={locked && fieldStyles.readOnly}
		onDateChange={(day) => onChange({ day, age: completedYears(day) })}
	/>
);
