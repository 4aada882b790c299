import { useFocusEffect } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { Fragment, type ReactNode, useCallback, useEffect } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { EmptyList } from "../../components/EmptyList";
import { useAccount } from "../../components/records/usePatientRecords";
import { useAwake } from "../../platform/awake";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/**
 * A notification may name another room while one is open, and someone else may sign in
 * over it: neither finds what the last one has left.
 */
export const OwnRoom = observer(function OwnRoom({
	room,
	children,
}: {
	room: unknown;
	children: ReactNode;
}) {
	const account = useAccount();
	if (!account)
		return (
			// The notice that leads to the sign-in waits until a call has ended.
			<View style={styles.page}>
				<EmptyList msg={getString("sessionexpired")} />
			</View>
		);
	return <Fragment key={`${account} ${room}`}>{children}</Fragment>;
});

/** The page of a chat: above the keyboard, and awake. */
export function ChatPage({ children }: { children: ReactNode }) {
	const { videoConsultation } = useStores();
	useAwake();
	useEffect(() => {
		const tell = (open: boolean) => () =>
			videoConsultation.setEnableKeybaord(open);
		const listeners = [
			Keyboard.addListener("keyboardDidShow", tell(true)),
			Keyboard.addListener("keyboardDidHide", tell(false)),
		];
		return () => {
			for (const listener of listeners) listener.remove();
		};
	}, [videoConsultation]);
	return (
		<SafeAreaView style={styles.page}>
			<AboveKeyboard style={styles.frame}>{children}</AboveKeyboard>
		</SafeAreaView>
	);
}

/**
 * A push message for the room in front belongs to the chat. Both chats have one place
 * to say so: each says it when it comes to the front, and takes back only its own when
 * it closes or another page covers it, as nobody reads what arrives then.
 */
export function useRoom(room: string, kind: "isChat" | "isFirebaseChat") {
	const { notification } = useStores();
	useFocusEffect(
		useCallback(() => {
			Object.assign(notification, {
				roomId: room,
				isChat: kind === "isChat",
				isFirebaseChat: kind === "isFirebaseChat",
			});
			return () => {
				if (notification.roomId === room && notification[kind])
					Object.assign(notification, { roomId: null, [kind]: false });
			};
		}, [notification, room, kind]),
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	frame: { flex: 1, backgroundColor: "#F7FAFD" },
});
