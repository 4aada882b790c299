import { DateStrip, type DateStripProps } from "./DateStrip";

interface FamilyDoctorStripProps
	extends Pick<
		DateStripProps,
		| "selectedCalendarDate"
		| "dateChanged"
		| "showCalender"
		| "maxdate"
		| "containerStyle"
	> {
	/** In a dialog: it moves to its day by itself once the dialog has settled, and has no wheels. */
	isPopup?: boolean;
	scrollOff?: () => void;
}

/** The days on which the family doctor can be seen. */
export const FamilyDoctorStrip = ({
	isPopup,
	scrollOff,
	showCalender,
	...strip
}: FamilyDoctorStripProps) => (
	<DateStrip
		{...strip}
		plainTitle
		keepsChoice
		showCalender={!isPopup && showCalender}
		autoScroll={isPopup}
		resetAutoscroll={scrollOff}
	/>
);
