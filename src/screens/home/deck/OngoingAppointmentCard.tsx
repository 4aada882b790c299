/*
 * Draws an appointment whose last line and button follow the clock. The phase from useSlotClock
 * leads to one of three looks: day and time, a countdown, or a button into the chat. Pressing the
 * card opens the appointment instead. canJoin does not use that phase: it judges a record by its
 * status or by hideAndShowChatButton, so it also works outside a component.
 */
import { observer } from "mobx-react-lite";
import { CardButton } from "../../../components/CardButton";
import { NewCountDown, useSlotClock } from "../../../components/NewCountDown";
import { navigate } from "../../../navigation/service";
import { isRTL } from "../../../platform/direction";
import { useStores } from "../../../stores/context";
import { addDays, today } from "../../../utility/calendars";
import { convertDateFormat, convertTimeFormat } from "../../../utility/dates";
import { SERVICE_TYPE_ID } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { hideAndShowChatButton } from "../../../utility/slotClock";
import { Line } from "../Line";
import { CardBody } from "./cardParts";
import type { OngoingActivity } from "./deckState";

/**
 * Looks at the service type, which is a field apart from type_of_booking; canJoin wants both to
 * agree.
 */
const isVideo = ({ stid }: OngoingActivity) =>
	stid === SERVICE_TYPE_ID.TELEMEDICINE;

/** Whether a doctor waits for the patient. */
export const canJoin = (item: OngoingActivity, extraTime?: number) =>
	item.type_of_booking === "INSTANT"
		? item.status === "confirmed"
		: item.type_of_booking === "TELEMEDICINE" &&
			isVideo(item) &&
			hideAndShowChatButton(item, extraTime);

/** "Tomorrow, 10:30 am" */
function whenText({ date, slt_tym }: OngoingActivity) {
	// With either part missing the line stays empty instead of showing half a date.
	if (!date || !slt_tym) return "";
	// The keys are date strings as today() and addDays() write them, so date must have the same
	// form to match. If today is 2026-12-22, then 2026-12-23 reads as tomorrow and 2026-12-24 is
	// formatted.
	const near: Record<string, string> = {
		[today()]: getString("today"),
		[addDays(today(), 1)]: getString("tomorrow"),
	};
	return [
		near[date] || convertDateFormat(date),
		convertTimeFormat(slt_tym),
	].join(isRTL ? "، " : ", ");
}

/** A consultation by video: counted down in its last hour, joined once it has begun. */
export const OngoingAppointmentCard = observer(function OngoingAppointmentCard({
	item,
}: {
	item: OngoingActivity;
}) {
	const { authentication } = useStores();
	// The timestamp is read while drawing, so that observer can redraw the card when it changes.
	const { phase, seconds } = useSlotClock(item, authentication.timestamp);
	const isJoined = isVideo(item) && phase === "open";
	// Stricter than joining: a rescheduled visit, or one whose status is not the number 0, keeps
	// its day and time during the last hour.
	const isCounted =
		isVideo(item) &&
		phase === "last hour" &&
		!item.isReschedule &&
		item.status === 0;

	function openAppointment() {
		navigate("UpcomingScreen", { apnt_id: item.apnt_id ?? "" });
	}

	function openChat() {
		// The appointment's id serves as the id of the room.
		navigate("Chat", {
			doctorDetails: { uid: item.uid, nme: item.name },
			roomId: item.apnt_id,
			appointmentItem: item,
		});
	}

	return (
		<CardBody
			img={item.product_icon}
			label={[item.service_name, item.dr_name].join(" ")}
			onPress={openAppointment}
			action={
				isJoined && (
					<CardButton title={item.chat_label ?? ""} onPress={openChat} />
				)
			}
		>
			<Line tone="title">{item.service_name}</Line>
			<Line>{item.dr_name as string}</Line>
			{isCounted ? (
				<NewCountDown seconds={seconds} />
			) : (
				!isJoined && <Line tone="news">{whenText(item)}</Line>
			)}
		</CardBody>
	);
});
