import type { StackNavigationProp } from "@react-navigation/stack";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CardButton } from "../../../components/CardButton";
import { Loader } from "../../../components/Loader";
import type { RouteParams } from "../../../navigation/params";
import type { AppointmentRecord } from "../../../services/appointments";
import { LOG_EVENT } from "../../../utility/analytics";
import { SERVICE_TYPE_ID, USER_TYPE } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { BookAgain } from "../BookAgain";
import type { bookingActions } from "../cardBookings";
import { ChatHistory } from "../details/AppointmentCard";
import { cards } from "../details/styles";

interface VisitBookingsProps {
	record: AppointmentRecord;
	navigation: StackNavigationProp<RouteParams>;
	bookings: ReturnType<typeof bookingActions>;
	/** Chooses a time for the next visit of the series. */
	onNextSession: () => void;
}

/** What can follow a visit that is over, always in reach. */
export function VisitBookings({
	record,
	navigation,
	bookings,
	onNextSession,
}: VisitBookingsProps) {
	const [looking, setLooking] = useState(false);
	const { apnt_id, em, read_result } = record;
	const hasChat =
		record.utid === USER_TYPE.DOCTOR &&
		record.stid === SERVICE_TYPE_ID.TELEMEDICINE &&
		record.show_history;
	const hasReview = Boolean(read_result && Object.keys(read_result).length);

	function showChat() {
		LOG_EVENT("event_chat_history", {
			doctor_details: em,
			room_id: apnt_id,
			isHistory: true,
		});
		navigation.navigate("Chat", {
			doctorDetails: em ?? {},
			roomId: apnt_id,
			isHistory: true,
		});
	}

	const buttons = [
		hasChat && <ChatHistory key="chat" navigateToChatHistry={() => showChat} />,
		record.showBookagain && (
			<BookAgain
				key="again"
				appointmentdetails={record}
				navigation={navigation}
				isforcompletedetails
				showLoader={setLooking}
			/>
		),
		record.resultwithdoctor && (
			<CardButton
				key="read"
				tall
				title={record.rd_rslt_lbl ?? ""}
				onPress={() => bookings.readresultdoctor(record)}
			/>
		),
		record.is_follow_up && (
			<CardButton
				key="follow-up"
				tall
				title={record.follow_up_lbl ?? ""}
				onPress={() => bookings.BookfollowUp(record)}
			/>
		),
		hasReview && (
			<CardButton
				key="review"
				tall
				outlined
				title={getString("read_result")}
				onPress={() => bookings.readResult(record)}
			/>
		),
		record.next_session === true && (
			<CardButton
				key="next"
				tall
				icon="sessionIcon"
				title={getString("next_ssn")}
				onPress={onNextSession}
			/>
		),
	].filter(Boolean);

	return (
		<>
			{buttons.length > 0 && (
				<View style={[cards.foot, styles.buttons]}>
					{buttons.map((button, index) => (
						// biome-ignore lint/suspicious/noArrayIndexKey: each keeps its own key inside
						<View key={index} style={styles.cell}>
							{button}
						</View>
					))}
				</View>
			)}
			{looking && <Loader size="large" />}
		</>
	);
}

const styles = StyleSheet.create({
	buttons: { flexDirection: "row", flexWrap: "wrap" },
	cell: { flexGrow: 1 },
});
