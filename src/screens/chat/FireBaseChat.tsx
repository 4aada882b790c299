import type { StackNavigationProp } from "@react-navigation/stack";
import { Observer, observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { HeaderTitle } from "../../components/HeaderTitle";
import { Loader } from "../../components/Loader";
import type { RouteParams } from "../../navigation/params";
import { useBackPress } from "../../navigation/useBackPress";
import { useStores } from "../../stores/context";
import { CallStatus } from "../../utility/enums";
import { getString } from "../../utility/language";
import { ChatPage, OwnRoom, useRoom } from "./ChatPage";
import { InputBar } from "./InputBar";
import { MessageList } from "./MessageList";
import { ProfileCard } from "./ProfileCard";
import { createProviderChat, type ProviderChatParams } from "./providerChat";

interface FireBaseChatProps {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: ProviderChatParams };
}

export function FireBaseChat(props: FireBaseChatProps) {
	const { doctorDetails, roomId } = props.route.params ?? {};
	return (
		<OwnRoom room={doctorDetails?.roomId ?? roomId}>
			<Room {...props} />
		</OwnRoom>
	);
}

const Room = observer(function Room({
	navigation,
	route: { params = {} },
}: FireBaseChatProps) {
	const stores = useStores();
	const { notification, videoConsultation } = stores;
	const [chat] = useState(() => createProviderChat(stores, params));
	const { state, desk, room } = chat;
	const [tries, setTries] = useState(0);

	function leave() {
		const { callStatus } = videoConsultation;
		if (
			callStatus === CallStatus.CONNECTING ||
			callStatus === CallStatus.CONNECTED
		)
			return;
		videoConsultation.isChatEnabled = false;
		if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
	}
	useBackPress(leave);
	useRoom(room, "isFirebaseChat");

	useEffect(() => {
		notification.notificationClear();
		chat.readPartner();
	}, [notification, chat]);
	// biome-ignore lint/correctness/useExhaustiveDependencies: each try listens anew
	useEffect(() => chat.follow(), [chat, tries]);

	return (
		<ChatPage>
			<HeaderTitle
				leftBtn
				ischat
				leftOnpress={leave}
				centerText={getString("chat")}
			/>
			{state.status === "loading" && <Loader size="large" />}
			{state.status === "failed" && (
				<APIErrorComponent fetchDataAgain={() => setTries(tries + 1)} />
			)}
			{state.status === "ready" && (
				<>
					<MessageList
						messages={state.messages}
						top={<ProfileCard user={state.user} />}
					/>
					<Observer>
						{() => (
							<InputBar
								text={desk.text}
								onChangeText={chat.type}
								onSendPressed={chat.send}
								sending={state.sending > 0}
							/>
						)}
					</Observer>
				</>
			)}
		</ChatPage>
	);
});
