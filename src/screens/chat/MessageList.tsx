import { type ReactNode, useEffect, useMemo, useRef } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import type { ChatMessage } from "../../services/chat";
import { ChatBubble } from "./ChatBubble";
import { keyOf } from "./messages";

interface MessageListProps {
	messages: ChatMessage[];
	ticks?: boolean;
	onSendAgain?: (message: ChatMessage) => void;
	/** Above the first message. */
	top?: ReactNode;
	/** Below the last one. */
	bottom?: ReactNode;
}

/**
 * The messages, of which only those around the screen are drawn. The list stands on its
 * end: it opens there, and new messages come into view unless someone reads further up.
 */
export function MessageList({
	messages,
	ticks,
	onSendAgain,
	top,
	bottom,
}: MessageListProps) {
	const list = useRef<FlatList<ChatMessage>>(null);
	const newestFirst = useMemo(() => [...messages].reverse(), [messages]);

	// Whoever has just written wants to see it.
	const last = messages.at(-1);
	const written =
		last?.sender_type === 0 && !last.message_id ? last.tempId : undefined;
	useEffect(() => {
		if (written) list.current?.scrollToOffset({ offset: 0, animated: true });
	}, [written]);

	return (
		<FlatList
			ref={list}
			inverted
			data={newestFirst}
			keyExtractor={(message, index) =>
				keyOf(message) ?? `${message.timestamps} ${index}`
			}
			renderItem={({ item }) => (
				<ChatBubble message={item} ticks={ticks} onSendAgain={onSendAgain} />
			)}
			initialNumToRender={8}
			maxToRenderPerBatch={4}
			windowSize={7}
			maintainVisibleContentPosition={{
				minIndexForVisible: 0,
				autoscrollToTopThreshold: 80,
			}}
			keyboardDismissMode="interactive"
			keyboardShouldPersistTaps="handled"
			ListFooterComponent={<View>{top}</View>}
			ListHeaderComponent={<View>{bottom}</View>}
			contentContainerStyle={styles.content}
			style={styles.list}
		/>
	);
}

const styles = StyleSheet.create({
	list: { flex: 1 },
	content: { flexGrow: 1, justifyContent: "flex-end", paddingVertical: 10 },
});
