/*
 * Draws one entry of a conversation: a text bubble, a group of pictures and documents, or a line
 * for an event such as a call. The kind of message decides which, and a message that yields
 * neither text nor a usable file draws nothing. Time and ticks are built once as a foot and placed
 * under either form. Sending again is left to the parent, which gets the whole message back.
 */
import { memo } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { CText } from "../../components/CText";
import { copyText } from "../../components/copyText";
import { viewFile } from "../../components/files/viewFile";
import { IKON } from "../../components/icons";
import { textEnd, textStart } from "../../platform/direction";
import type { ChatAttachment, ChatMessage } from "../../services/chat";
import { theme } from "../../theme/theme";
import { shownType } from "../../utility/fileTypes";
import { getString } from "../../utility/language";
import { ChatImages } from "./ChatImages";
import { getSentTime } from "./times";

interface ChatBubbleProps {
	message: ChatMessage;
	/** Whether the patient learns what became of a message. */
	ticks?: boolean;
	/** For one that has not got through. */
	onSendAgain?: (message: ChatMessage) => void;
}

/** What became of a message: its sign, what it is called, and its colour on the bubble. */
const ticksOf: Record<string, [icon: string, label: string, fill: string]> = {
	delivered: ["deliveredIcon", "msg_delivered", "rgba(255, 255, 255, 0.75)"],
	read: ["readMessageIcon", "msg_read", "#B9FFC1"],
};
/**
 * For any status the table above lacks, a missing one included, so a message is not shown as
 * delivered or read without word of it.
 */
const sent: (typeof ticksOf)[string] = [
	"sentIcon",
	"msg_sent",
	"rgba(255, 255, 255, 0.75)",
];

/**
 * Goes by the address and not by the type or name sent along with the file.
 */
export const isPicture = ({ url }: ChatAttachment) =>
	shownType(url).startsWith("image/");

/** What comes from the other side may be anything: only addresses of the web are opened, the rest is no file. */
const filesOf = ({ msg_type, body }: ChatMessage): ChatAttachment[] =>
	msg_type === "attachment"
		? [body].flat().flatMap((one) => {
				// A body may be one address, one file or a list of either; flat brings them all to
				// a list, and a bare address becomes a file without a name.
				const file = typeof one === "string" ? { url: one } : one;
				// An empty entry, a file without an address or one with another scheme gives an
				// empty list, which flatMap drops. Three entries of which one is null thus give
				// two files at most.
				return file && /^https?:\/\//i.test(file.url ?? "") ? [file] : [];
			})
		: [];

/** One message: the patient's own at the end of the line, the other side's where lines begin. */
export const ChatBubble = memo(function ChatBubble({
	message,
	ticks,
	onSendAgain,
}: ChatBubbleProps) {
	// The bubble is memoised and does not observe the message, so a new status shows only when it
	// arrives as a new message object.
	const { msg_type, body, sender_type, status, unsent } = message;
	// Events end here and never become a bubble; one without a call_log leaves no trace in the
	// list.
	if (msg_type === "event")
		return message.call_log ? <Calllog data={message} /> : null;
	// Everything not sent by 1 stands on the patient's side, but ticks further down are kept for
	// sender 0.
	const own = sender_type !== 1;
	const time = getSentTime(message.created_at || message.timestamps);
	const files = filesOf(message);
	const pictures = files.filter(isPicture);
	// Text needs the type "text" and files need "attachment", so a message never has both, and the
	// choice between bubble and files below loses nothing.
	const text = msg_type === "text" && typeof body === "string" ? body : "";
	// An unknown type, an empty text or an attachment without a usable address ends here, before
	// an empty bubble is drawn.
	if (!text && !files.length) return null;

	const [icon, label, fill] = ticksOf[status ?? ""] ?? sent;
	// Under files there is no coloured bubble, so the time keeps its grey and the sign gets no
	// fill of its own. A message that was not sent shows no ticks, as the line for sending again
	// tells enough.
	const foot = (
		<View style={styles.foot}>
			<Text
				allowFontScaling={false}
				style={[styles.time, own && text ? styles.ownTime : null]}
			>
				{time}
			</Text>
			{ticks && sender_type === 0 && !unsent && (
				<View accessible accessibilityLabel={getString(label)}>
					<IKON
						name={icon}
						width={16}
						height={16}
						fill={text ? fill : undefined}
					/>
				</View>
			)}
		</View>
	);
	// Pictures are gathered into one block, and documents follow in their order. From picture,
	// document, picture come a block of two and then one document, whose key is 1, its place in
	// the full list.
	return (
		<View style={[styles.row, own && styles.own]}>
			{text ? (
				<Pressable
					onLongPress={() => copyText(text, "Message Copied To Clipboard")}
					style={[styles.bubble, own ? styles.ownBubble : styles.otherBubble]}
				>
					<CText style={[styles.text, own && styles.ownText]}>{text}</CText>
					{foot}
				</Pressable>
			) : (
				<View style={[styles.files, own && styles.own]}>
					{pictures.length > 0 && (
						<ChatImages data={pictures.map(({ url }) => url)} />
					)}
					{files.map(
						(file, index) =>
							!isPicture(file) && (
								// biome-ignore lint/suspicious/noArrayIndexKey: one file may be sent twice
								<Document key={index} file={file} />
							),
					)}
					{foot}
				</View>
			)}
			{unsent && (
				<Pressable
					accessibilityRole="button"
					hitSlop={8}
					onPress={() => onSendAgain?.(message)}
				>
					<CText style={styles.unsent}>{getString("msg_not_sent")}</CText>
				</Pressable>
			)}
		</View>
	);
});

/**
 * Without a name the file shows the last part of its address, after the final slash, while a
 * screen reader hears the general word for viewing. The address is there for certain, since
 * filesOf lets no file through without one.
 */
const Document = ({ file }: { file: ChatAttachment }) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={file.file_nme || getString("view")}
		onPress={() =>
			viewFile({ attachment: { name: file.file_nme, url: file.url } })
		}
		style={({ pressed }) => [styles.document, pressed && styles.pressed]}
	>
		<IKON name="PDFIcon" width={30} height={36} />
		<CText numberOfLines={2} style={styles.name}>
			{file.file_nme || file.url.slice(file.url.lastIndexOf("/") + 1)}
		</CText>
	</Pressable>
);

/** What happened between the messages: a call, and how long it was. */
export const Calllog = ({ data }: { data: ChatMessage }) => (
	<View style={styles.event}>
		<View style={styles.rule} />
		<View style={styles.happened}>
			<Text allowFontScaling={false} style={styles.eventText}>
				{data.body === "CALL_END" ? (
					<>
						{getString("duration_note")}{" "}
						{/* An Arabic line would turn the parts round. */}
						<Text
							style={styles.duration}
						>{`\u2066${data.call_log}\u2069`}</Text>
					</>
				) : (
					data.call_log
				)}
			</Text>
			<Text allowFontScaling={false} style={styles.time}>
				{getSentTime(data.created_at || data.timestamps)}
			</Text>
		</View>
		<View style={styles.rule} />
	</View>
);

/**
 * Shared by bubbles and documents, so that both look of one kind.
 */
const CORNER = 18;

/**
 * The radius of 4 replaces the common 18 at one lower corner: at the end for the patient's own
 * bubble, at the start for the other's. Start and end follow the direction of writing, so the
 * bubbles mirror by themselves in Arabic. The own styles have to come after the common ones in
 * each list, because the later entry wins.
 */
const styles = StyleSheet.create({
	row: { paddingHorizontal: 16, paddingVertical: 5, alignItems: "flex-start" },
	own: { alignItems: "flex-end" },
	bubble: {
		maxWidth: "78%",
		minWidth: 84,
		paddingTop: 9,
		paddingBottom: 6,
		paddingHorizontal: 14,
		borderRadius: CORNER,
	},
	otherBubble: {
		borderWidth: 1,
		borderColor: "#E9EFF5",
		borderBottomStartRadius: 4,
		backgroundColor: theme.colors.white,
	},
	ownBubble: {
		borderBottomEndRadius: 4,
		backgroundColor: theme.colors.primary,
	},
	text: {
		fontSize: 15,
		lineHeight: 23,
		color: theme.colors.newtextColor,
		textAlign: textStart,
	},
	ownText: { color: theme.colors.white },
	foot: {
		flexDirection: "row",
		alignItems: "center",
		alignSelf: "flex-end",
		gap: 4,
	},
	time: {
		fontSize: 11,
		lineHeight: 17,
		fontFamily: theme.fontFamily.regular,
		color: "#666F73",
		textAlign: textEnd,
	},
	ownTime: { color: "rgba(255, 255, 255, 0.85)" },
	files: { gap: 6, maxWidth: "78%" },
	document: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		width: 230,
		padding: 12,
		borderRadius: CORNER,
		borderWidth: 1,
		borderColor: "#E9EFF5",
		backgroundColor: theme.colors.white,
	},
	pressed: { opacity: 0.6 },
	name: {
		width: 164,
		fontSize: 13,
		lineHeight: 20,
		color: theme.colors.newtextColor,
		textAlign: textStart,
	},
	unsent: {
		marginTop: 2,
		fontSize: 12,
		lineHeight: 19,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.red,
	},
	event: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		paddingHorizontal: 20,
		paddingVertical: 12,
	},
	rule: { flex: 1, height: 1, backgroundColor: "#E1E7EE" },
	happened: { alignItems: "center" },
	eventText: {
		fontSize: 12,
		lineHeight: 19,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.darkBoldGray,
	},
	duration: {
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
	},
});
