import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CardButton } from "../../../components/CardButton";
import { CommonButton } from "../../../components/CommonButton";
import type { RouteParams } from "../../../navigation/params";
import type {
	AppointmentPatient,
	AppointmentRecord,
} from "../../../services/appointments";
import { useStores } from "../../../stores/context";
import { LOG_EVENT } from "../../../utility/analytics";
import { SERVICE_TYPE_ID, USER_TYPE } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { UpcomingView } from "../UpcomingView";
import { AddMore } from "./AddMore";
import { AppointmentDetailRows } from "./AppointmentDetailRows";
import { CompletedView } from "./DetailsView";
import { AppointmentText } from "./pieces";
import { useProviderChat } from "./useProviderChat";

interface ChatHistoryRequest {
	doctorDetails: Record<string, unknown>;
	roomId?: string;
	isHistory: true;
}

interface AppointmentCardProps {
	listData: AppointmentRecord;
	navigation: StackNavigationProp<RouteParams>;
	/** "upcoming", "completed", or any other text for the bare facts. */
	detailsValue: string;
	appointmentTask?: () => void;
	viewDetails?: (patient: AppointmentPatient) => void;
	navigateToChatHistry?: (chat: ChatHistoryRequest) => void;
}

const contacts: Record<string, string> = {
	[USER_TYPE.NURSE]: "contact_nurse",
	[USER_TYPE.LAB]: "contact_labtech",
};

/** The head of one appointment's page: its facts, and what can be done now. */
export const AppointmentCard = observer(function AppointmentCard({
	listData: record,
	navigation,
	detailsValue,
	navigateToChatHistry,
	...details
}: AppointmentCardProps) {
	const stores = useStores();
	const [viewTab, setViewTab] = useState(false);
	const canWrite = useProviderChat(record);
	const { apnt_id, utid = "", uid, e_info, apnt_detils = [] } = record;
	const doctorOnVideo =
		utid === USER_TYPE.DOCTOR && record.stid === SERVICE_TYPE_ID.TELEMEDICINE;

	const showChat = () => {
		LOG_EVENT("event_chat_history", {
			doctor_details: record.em,
			room_id: apnt_id,
			isHistory: true,
		});
		navigateToChatHistry?.({
			doctorDetails: { uid, ...e_info },
			roomId: apnt_id,
			isHistory: true,
		});
	};

	return (
		<View>
			<AppointmentDetailRows apnt_detail={record} />
			<View style={styles.content}>
				{record.isShowChatButton && contacts[utid] && (
					<ContactNurseLabtech
						title={getString(contacts[utid])}
						isShowChatButton={canWrite}
						buttonPress={() =>
							navigation.navigate("FirebaseChat", {
								doctorDetails: { uid, nme: e_info?.nme },
								roomId: apnt_id,
							})
						}
					/>
				)}
				{apnt_detils.map(({ key, value = "" }, index) => (
					<AppointmentText
						// biome-ignore lint/suspicious/noArrayIndexKey: the lines of a record keep their places
						key={index}
						lable={key}
						textValue={value}
					/>
				))}
				{detailsValue === "completed" && doctorOnVideo && (
					<ChatHistory navigateToChatHistry={() => showChat} />
				)}
				{detailsValue === "upcoming" &&
					!record.is_moreTestPkg &&
					record.status === 0 &&
					doctorOnVideo && (
						<UpcomingView
							listData={record}
							timestamp={stores.authentication.timestamp}
							onChatPress={() =>
								navigation.navigate("Chat", {
									doctorDetails: { uid, nme: e_info?.nme },
									roomId: apnt_id,
									appointmentItem: record,
								})
							}
						/>
					)}
				{detailsValue === "upcoming" && (
					<AddMore record={record} navigation={navigation} />
				)}
				{detailsValue === "completed" && (
					<CompletedView
						{...details}
						listData={record}
						viewTab={viewTab}
						toggleDetails={() => setViewTab(!viewTab)}
					/>
				)}
			</View>
		</View>
	);
});

/** What was written in a consultation. It is given what makes the press, anew at each drawing. */
export const ChatHistory = ({
	navigateToChatHistry,
}: {
	navigateToChatHistry: () => () => void;
}) => (
	<CardButton
		tall
		outlined
		icon="newchatIcon"
		title={getString("chatHistry")}
		onPress={navigateToChatHistry()}
	/>
);

/** Writes to whoever comes to the home. */
export const ContactNurseLabtech = ({
	title,
	buttonPress,
	isShowChatButton,
}: {
	title: string;
	buttonPress: () => void;
	isShowChatButton: boolean;
}) =>
	isShowChatButton ? (
		<CommonButton primary={false} title={title} onPress={buttonPress} />
	) : null;

const styles = StyleSheet.create({
	content: { gap: 10, paddingTop: 12 },
});
