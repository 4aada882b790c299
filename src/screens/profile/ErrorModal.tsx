/*
 * Shows a sheet with the caller's title and text after a failed identity lookup, and offers the
 * ways on. The sheet keeps no state: visibility and the outcome of each button belong to the
 * caller.
 */
import { CommonButton } from "../../components/CommonButton";
import { Sheet } from "../../components/Sheet";
import { SheetNotice } from "../../components/SheetNotice";
import { SheetTitle } from "../../components/SheetTitle";
import { getString } from "../../utility/language";

export interface ErrorModalProps {
	showErrorModal: boolean;
	/** A known person is checked; otherwise the details can also be typed. */
	isYakeenVerify?: boolean;
	/** Read for a known person only. */
	showTryAgain?: boolean;
	title?: string;
	desc?: string;
	tryagain: () => void;
	tryManually?: () => void;
	dismissModel: () => void;
}

/** The identity service did not confirm someone. */
export function ErrorModal(props: ErrorModalProps) {
	// An unknown person gets both buttons. A known one gets at most the retry, drawn as primary,
	// and without showTryAgain no button at all, which leaves closing the sheet.
	const { isYakeenVerify, dismissModel } = props;
	return (
		<Sheet visible={props.showErrorModal} onClose={dismissModel}>
			<SheetTitle
				title={
					getString("fetching_personal_information") ||
					"Fetching personal information"
				}
				onClose={dismissModel}
			/>
			<SheetNotice title={props.title} text={props.desc}>
				{(!isYakeenVerify || props.showTryAgain) && (
					<CommonButton
						primary={isYakeenVerify === true}
						title={getString("try_again") || "Try Again"}
						onPress={props.tryagain}
						style={sized}
					/>
				)}
				{!isYakeenVerify && (
					<CommonButton
						title={getString("try_manual") || "Try manually"}
						onPress={props.tryManually}
						style={sized}
					/>
				)}
			</SheetNotice>
		</Sheet>
	);
}

/**
 * Stands below the component that uses it, which works because it is read at render, after the
 * module has run.
 */
const sized = { marginBottom: 0 };
