import { observer } from "mobx-react-lite";
import { CardButton } from "../../../components/CardButton";
import { NewCountDown, useSlotClock } from "../../../components/NewCountDown";
import { navigate } from "../../../navigation/service";
import { useStores } from "../../../stores/context";
import { SERVICE_TYPE_ID } from "../../../utility/enums";
import { Line } from "../Line";
import { CardBody } from "./cardParts";
import type { OngoingActivity } from "./deckState";

/** A consultation by video: counted down in its last hour, joined once it has begun. */
export const OngoingAppointmentCard = observer(function OngoingAppointmentCard({
	item,
}: {
	item: OngoingActivity;
}) {
	const { authentication, common } = useStores();
	const { phase, seconds } = useSlotClock(item, authentication.timestamp);
	const isVideo = item.stid === SERVICE_TYPE_ID.TELEMEDICINE;
	const isJoined = isVideo && phase === "open";
	const isCounted =
		isVideo &&
		phase === "last hour" &&
		!item.isReschedule &&
		Number(item.status) === 0;

	function openAppointment() {
		common.refreshList = true;
		navigate("UpcomingScreen", { apnt_id: item.apnt_id ?? "" });
	}

	function openChat() {
		common.refreshList = true;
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
			{isCounted && <NewCountDown seconds={seconds} />}
		</CardBody>
	);
});
