/*
 * Chooses the body of a card by type_of_booking. One table serves both exports: withCards keeps
 * the records that have an entry, and renderCards calls that entry, so a new kind is listed and
 * drawn as soon as it is added there. Referrals, sessions and normal visits report their presses
 * through CardHandlers, while instant and telemedicine cards navigate without them.
 */
import type { ReactNode } from "react";
import { CardButton } from "../../../components/CardButton";
import { navigate } from "../../../navigation/service";
import { getString } from "../../../utility/language";
import { Line } from "../Line";
import { CardBody } from "./cardParts";
import type { OngoingActivity } from "./deckState";
import { InsuranceReferralCard } from "./InsuranceReferralCard";
import { LaboratoryStatus } from "./LaboratoryStatus";
import { OngoingAppointmentCard } from "./OngoingAppointmentCard";

type Handler = (record: OngoingActivity) => void;

/** What the home does when a card is pressed. */
export interface CardHandlers {
	/**
	 * For a press on the referral card itself. onBookNow and onDetailsClicked belong to its
	 * button, which is one or the other.
	 */
	enbaleReferalModal: Handler;
	onBookNow: Handler;
	onDetailsClicked: Handler;
	onSchedulePress: Handler;
	onAppointmentPress: Handler;
}

/**
 * Whatever is not "confirmed" leads to the waiting screen, "retry" included. The same id travels
 * as apnt_id to one screen and as app_id to the other.
 */
function onInstantConsult({ status, apnt_id }: OngoingActivity) {
	if (status === "confirmed") navigate("InstantConfirmation", { apnt_id });
	else navigate("WaitingToAccept", { app_id: apnt_id });
}

/** The body of a card by the kind of its activity. */
const bodies: Record<
	string,
	(record: OngoingActivity, handlers: CardHandlers) => ReactNode
> = {
	// Keys are compared with type_of_booking letter for letter; a renamed key would make its cards
	// vanish from withCards without an error.
	InsuranceReferal: (record, handlers) => (
		<InsuranceReferralCard
			pendingData={record}
			refferalModal={() => handlers.enbaleReferalModal(record)}
			bookNowBtn={() => handlers.onBookNow(record)}
			detailsBtn={() => handlers.onDetailsClicked(record)}
		/>
	),
	// Without onPress the CardBody lays no pressable area, so only the button reacts. If sessn_txt
	// is missing, the dash goes with it and the product name stands alone.
	SESSION: (record, { onSchedulePress }) => (
		<CardBody
			img={record.product_img}
			action={
				<CardButton
					title={getString("schedule_now")}
					onPress={() => onSchedulePress(record)}
				/>
			}
		>
			<Line tone="title">
				{[record.product_name, record.sessn_txt].filter(Boolean).join(" - ")}
			</Line>
			<Line>{record.provider_name as string}</Line>
			<Line tone="good">{record.text as string}</Line>
		</CardBody>
	),
	// The tracking fields are passed one by one because LaboratoryStatus does not look for them in
	// item.
	NORMAL: (record, { onAppointmentPress }) => (
		<LaboratoryStatus
			item={record}
			trackingData={record.trackingData}
			trackingStatus={record.tracking_status}
			noTrackingData={record.noTrackingData}
			onAppointmentPress={() => onAppointmentPress(record)}
		/>
	),
	// Only "retry" colours the last line as bad; a status that is missing or unknown counts as
	// good.
	INSTANT: (record) => (
		<CardBody
			img={record.product_img}
			action={
				<CardButton
					title={getString("view")}
					onPress={() => onInstantConsult(record)}
				/>
			}
		>
			<Line tone="title">{record.product_name as string}</Line>
			<Line tone="news">{record.info_text as string}</Line>
			<Line tone={record.status === "retry" ? "bad" : "good"}>
				{record.text as string}
			</Line>
		</CardBody>
	),
	TELEMEDICINE: (record) => <OngoingAppointmentCard item={record} />,
};

/**
 * A kind without an entry gives undefined, which drops the record in withCards and lets
 * renderCards return undefined instead of throwing.
 */
const bodyOf = ({ type_of_booking }: OngoingActivity) =>
	bodies[type_of_booking ?? ""];

/** What has a card. Orders stand in the strip below, and a kind that the app does not know yet has nothing to show. */
export const withCards = (activities: readonly OngoingActivity[]) =>
	activities.filter(bodyOf);

export const renderCards = (record: OngoingActivity, handlers: CardHandlers) =>
	bodyOf(record)?.(record, handlers);
