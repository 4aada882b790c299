/*
 * Runs the chat page between patient and doctor, for a live conversation or for reading an old
 * one. One chat object, made when the page opens, holds the messages, the draft and the sending;
 * the page decides when to load it and draws its state. It loads on coming to the front, when a
 * call stops filling the window, after the socket reconnects and on return from the background.
 * Uploaded files join the draft, and a banner offers a call when the chat allows one and no other
 * is running.
 */
import { useFocusEffect } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { reaction } from "mobx";
import { Observer, observer } from "mobx-react-lite";
import { useCallback, useEffect, useState } from "react";
import {
	AppState,
	Keyboard,
	Pressable,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { useUploads } from "../../components/files/useUploads";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/Loader";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import type { RouteParams } from "../../navigation/params";
import { useBackPress } from "../../navigation/useBackPress";
import { useLater } from "../../navigation/useLater";
import type { ChatHistory } from "../../services/chat";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { TalvoLinks } from "../../utility/constants";
import { CallStatus } from "../../utility/enums";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { ChatHeader } from "./ChatHeader";
import { ChatPage, OwnRoom, useRoom } from "./ChatPage";
import {
	type ChatParams,
	createDoctorChat,
	type DoctorChat,
} from "./doctorChat";
import { EllipsisLoader } from "./EllipsisLoader";
import { InputBar } from "./InputBar";
import { MessageList } from "./MessageList";

interface ChatProps {
	navigation: StackNavigationProp<RouteParams>;
	/**
	 * A page opened without params still works: Room then falls back to an empty object.
	 */
	route: { params?: ChatParams };
}

/**
 * Room is a component of its own so that its hooks run beneath OwnRoom.
 */
export const Chat = (props: ChatProps) => (
	<OwnRoom room={props.route.params?.roomId}>
		<Room {...props} />
	</OwnRoom>
);

const Room = observer(function Room({
	navigation,
	route: { params = {} },
}: ChatProps) {
	const stores = useStores();
	const { socket, videoConsultation } = stores;
	// The initialiser runs once per opening, so later changes to params make no second chat. The
	// function handed over is evaluated whenever the chat calls it, and is true while the page is
	// in front and no call fills the window.
	const [chat] = useState(() =>
		createDoctorChat(
			stores,
			params,
			() => navigation.isFocused() && !videoConsultation.fillsWindow,
		),
	);
	const { state, desk, room } = chat;
	const later = useLater();
	const { isHistory } = params;

	// Serves the header, the phone's back button and the timer after a failed load.
	function leave() {
		videoConsultation.isChatEnabled = false;
		// The timer may fire when another page is already in front; without the focus check that
		// page would be closed instead.
		if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
	}
	useBackPress(leave);
	useRoom(room, "isChat");

	// Opening the page clears what the store kept about a new message.
	useEffect(() => {
		Object.assign(videoConsultation, { messageId: "", newMessage: false });
	}, [videoConsultation]);

	// biome-ignore lint/correctness/useExhaustiveDependencies: the chat is the same for as long as the page is open
	const load = useCallback(async () => {
		// Gives back a text when loading failed, and something empty when it went well.
		const problem = await chat.load();
		// Back in front it tries again by itself.
		if (!problem || !navigation.isFocused()) return;
		// The message stays for 2 seconds, but after 1 second the page closes unless the chat is
		// ready. A chat that had loaded before thus stays open when a refresh fails, and so does
		// one that another load completes within that second.
		TOAST_REF.ShowToastFunction(problem, 2000);
		later(1000, () => state.ready || leave());
	}, [chat]);
	// What came while something lay over it is read only now.
	useFocusEffect(
		useCallback(() => {
			// The reaction below fires on a change and not at the start, so the first load is
			// asked for here.
			load();
			// Its disposer is returned, which ends the watching as soon as the page loses focus.
			// When a call begins to fill the window nothing is loaded; when it stops, load runs.
			return reaction(
				() => videoConsultation.fillsWindow,
				(covers) => covers || load(),
			);
		}, [load, videoConsultation]),
	);

	// Read while rendering, so that a new socket in the store runs the effect again: the old one
	// is let go and the chat listens on the new one.
	const connection = socket.socket;
	useEffect(() => {
		const stop = chat.listen(connection);
		// What was said while the phone was cut off is not told again.
		connection?.io.on("reconnect", load);
		// Remembers a stay in the background. Going from active to inactive and back loads
		// nothing, while background, inactive, active does, because inactive keeps the mark that
		// background set.
		let away = false;
		const app = AppState.addEventListener("change", (next) => {
			// Has to come before the next line, which clears the mark on active.
			if (next === "active" && away) load();
			away = next === "background" || (away && next !== "active");
		});
		return () => {
			stop();
			// Taking the listener off needs the very same function that was put on, which is why
			// load is memoised.
			connection?.io.off("reconnect", load);
			app.remove();
		};
	}, [connection, chat, load]);

	const uploads = useUploads({
		outlives: true,
		// New files are put after those in the draft at that moment. The type is what follows the
		// last dot, so "scan.pdf" gives "pdf"; an address without a dot is taken whole, since -1 +
		// 1 starts at 0.
		onAdded: (records) =>
			chat.setFiles([
				...desk.files,
				...records.map(({ file_nme = "", url }) => ({
					file_nme,
					url,
					type: url.slice(url.lastIndexOf(".") + 1),
				})),
			]),
	});

	// The keyboard goes first, so that it does not stand in the way of the sheet.
	function attach() {
		Keyboard.dismiss();
		uploads.open();
	}

	const image = state.user.img;
	// An old chat draws state.taken, a live one state.messages. While not ready, a live chat
	// without messages shows the large loader, but with one message it shows the list with a small
	// loader on top. The input bar stands outside this choice, so it stays in place and keeps its
	// focus when loading ends.
	return (
		<ChatPage>
			<ChatHeader
				image={image}
				title={state.doctorName}
				presence={state.presence}
				resumeVideoButton={
					params.videoCall ||
					// Open already when the call came.
					sameId(videoConsultation.videocallPayload?.roomName, room)
				}
				onBack={leave}
			/>
			{!state.ready && (isHistory || !state.messages.length) ? (
				<View style={styles.rest}>
					<Loader size="large" />
				</View>
			) : isHistory && !state.taken.length ? (
				<View style={styles.rest}>
					<EmptyList msg={getString("no_cht_found")} />
				</View>
			) : (
				<>
					{!isHistory && <CallBanner chat={chat} />}
					<MessageList
						ticks
						messages={isHistory ? state.taken : state.messages}
						onSendAgain={chat.sendAgain}
						top={
							state.ready ? (
								!isHistory && <Notice notice={state.notice} />
							) : (
								// What was written meanwhile shows at once.
								<View style={styles.earlier}>
									<Loader />
								</View>
							)
						}
						bottom={
							state.isTyping && (
								<View style={styles.typing}>
									<ProgressiveImage
										source={image ? { uri: image } : undefined}
										style={styles.face}
									/>
									<EllipsisLoader />
								</View>
							)
						}
					/>
				</>
			)}
			{!isHistory && (
				// What is typed moves nothing else.
				<Observer>
					{() => (
						<InputBar
							text={desk.text}
							onChangeText={chat.type}
							onSendPressed={chat.send}
							files={desk.files}
							onFiles={chat.setFiles}
							onAttach={attach}
						/>
					)}
				</Observer>
			)}
			{uploads.sheets}
			{uploads.busy && <Loader size="large" style={styles.covering} />}
		</ChatPage>
	);
});

/** In the visit's own hours the doctor can be called; one call at a time. */
const CallBanner = observer(function CallBanner({
	chat,
}: {
	chat: DoctorChat;
}) {
	const { videoConsultation } = useStores();
	// Any other status, such as connected, means a call is under way.
	const free = videoConsultation.status === CallStatus.DISCONNECTED;
	// The link setting, the chat's own permission and a free line must all agree; as an observer,
	// the banner comes and goes with the last two.
	if (!TalvoLinks.usrCall || !chat.state.mayCall || !free) return null;
	return (
		<View style={styles.banner}>
			<View style={styles.whom}>
				<CText style={styles.small}>{getString("call_usr_to_doc")}</CText>
				<CText numberOfLines={1} style={styles.doctor}>
					{chat.state.doctorName}
				</CText>
			</View>
			<Pressable
				accessibilityRole="button"
				onPress={() => {
					Keyboard.dismiss();
					// The callee is put together at the press, from what the chat knows by then.
					videoConsultation.callProvider(chat.callee());
				}}
				style={({ pressed }) => [styles.call, pressed && styles.pressed]}
			>
				<IKON name="videoCallbutton" width={18} height={18} />
				<Text allowFontScaling={false} style={styles.callText}>
					{getString("call_doc")}
				</Text>
			</Pressable>
		</View>
	);
});

/**
 * Shows the notice in English and Arabic together, whatever the language of the app.
 */
const Notice = ({ notice }: { notice: ChatHistory["actionLabels"] }) => {
	const { actionMsgEng, actionMsgArb } = notice ?? {};
	// One of the two texts is enough to show the box; with neither, or no notice at all, no empty
	// box remains.
	if (!actionMsgEng && !actionMsgArb) return null;
	return (
		<View style={styles.notice}>
			<CText style={styles.noticeText}>{actionMsgEng}</CText>
			<CText style={styles.noticeText}>{actionMsgArb}</CText>
		</View>
	);
};

/**
 * The covering style leaves the page faintly visible under the loader while files upload. The call
 * button's radius is half its height, which makes its ends round.
 */
const styles = StyleSheet.create({
	earlier: { height: 60 },
	rest: { flex: 1, justifyContent: "center" },
	covering: { backgroundColor: "rgba(255, 255, 255, 0.6)" },
	typing: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		paddingHorizontal: 16,
		paddingVertical: 6,
	},
	face: { width: 32, height: 32, borderRadius: 16 },
	banner: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		paddingHorizontal: 16,
		paddingVertical: 12,
		backgroundColor: theme.colors.skyBlue,
	},
	whom: { flex: 1 },
	small: { fontSize: 12, lineHeight: 19, color: "#4C6780" },
	doctor: {
		fontSize: 15,
		lineHeight: 23,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	call: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		height: 42,
		paddingHorizontal: 16,
		borderRadius: 21,
		backgroundColor: theme.colors.primary,
	},
	pressed: { opacity: 0.7 },
	callText: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.white,
	},
	notice: {
		gap: 4,
		marginHorizontal: 16,
		marginVertical: 8,
		padding: 12,
		borderRadius: 14,
		backgroundColor: theme.colors.backgroundGreen,
	},
	noticeText: {
		fontSize: 13,
		lineHeight: 21,
		color: "#2F6B3A",
		textAlign: "center",
	},
});
