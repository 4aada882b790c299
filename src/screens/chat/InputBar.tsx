import { ActivityIndicator, Pressable, StyleSheet, View } from "react-native";
import { AutogrowInput } from "../../components/AutogrowInput";
import { CText } from "../../components/CText";
import { fieldStyles } from "../../components/fieldStyles";
import { IKON } from "../../components/icons";
import { isRTL, textStart } from "../../platform/direction";
import type { ChatAttachment } from "../../services/chat";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { isPicture } from "./ChatBubble";
import { ChatImages } from "./ChatImages";

interface InputBarProps {
	text: string;
	onChangeText: (text: string) => void;
	onSendPressed: () => void;
	/** Something is on its way that does not show among the messages yet. */
	sending?: boolean;
	/** Uploaded, and waiting to be sent in place of the text. */
	files?: ChatAttachment[];
	onFiles?: (files: ChatAttachment[]) => void;
	/** Without it nothing can be attached. */
	onAttach?: () => void;
}

/** Where a message is written. */
export function InputBar({
	text,
	onChangeText,
	onSendPressed,
	sending,
	files = [],
	onFiles,
	onAttach,
}: InputBarProps) {
	const pictures = files.every(isPicture);
	const attach = (name: string) =>
		onAttach && (
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("achment") || "Attachment"}
				hitSlop={6}
				onPress={onAttach}
				style={styles.clip}
			>
				<IKON name={name} width={20} height={20} />
			</Pressable>
		);

	function content() {
		if (!files.length)
			return (
				<View style={styles.box}>
					<AutogrowInput
						accessibilityLabel={getString("message") || "Message"}
						allowFontScaling={false}
						defaultHeight={46}
						placeholder={isRTL ? "ابدأ استشارتك الآن" : "Write message here..."}
						placeholderTextColor="#666F73"
						value={text}
						onChangeText={onChangeText}
						style={[fieldStyles.typed, styles.field]}
					/>
					{attach("newAttachmentIcon")}
				</View>
			);
		if (pictures)
			return (
				<>
					<View style={styles.pictures}>
						<ChatImages
							data={files.map(({ url }) => url)}
							removeItem={(position) =>
								onFiles?.(files.filter((_, index) => index !== position))
							}
						/>
					</View>
					{attach("attachmentPinIcon")}
				</>
			);
		return (
			<View style={[styles.box, styles.document]}>
				<IKON name="PDFIcon" width={28} height={34} />
				<CText numberOfLines={2} style={styles.name}>
					{files.map(({ file_nme, url }) => file_nme || url).join(", ")}
				</CText>
				<Pressable
					accessibilityRole="button"
					hitSlop={10}
					onPress={() => onFiles?.([])}
				>
					<CText style={styles.cancel}>{getString("cancel")}</CText>
				</Pressable>
			</View>
		);
	}

	return (
		<View style={styles.bar}>
			{content()}
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("send") || "Send"}
				onPress={onSendPressed}
				style={({ pressed }) => [styles.send, pressed && styles.pressed]}
			>
				{sending ? (
					<ActivityIndicator color={theme.colors.white} />
				) : (
					<IKON
						name="ChatSendIcon"
						width={18}
						height={18}
						style={isRTL && styles.mirrored}
					/>
				)}
			</Pressable>
		</View>
	);
}

const styles = StyleSheet.create({
	bar: {
		flexDirection: "row",
		alignItems: "flex-end",
		gap: 10,
		paddingHorizontal: 14,
		paddingVertical: 10,
		borderTopWidth: 1,
		borderColor: "#E9EFF5",
		backgroundColor: theme.colors.white,
	},
	box: {
		flex: 1,
		flexDirection: "row",
		alignItems: "flex-end",
		minHeight: 46,
		borderRadius: 23,
		backgroundColor: theme.colors.searchBarColor,
	},
	field: {
		flex: 1,
		minWidth: 0,
		maxHeight: 120,
		paddingVertical: 11,
		paddingHorizontal: 18,
		fontSize: 15,
		lineHeight: 24,
		textAlignVertical: "top",
	},
	clip: {
		width: 44,
		height: 46,
		alignItems: "center",
		justifyContent: "center",
	},
	pictures: { flex: 1 },
	document: { alignItems: "center", gap: 10, padding: 8, paddingEnd: 16 },
	name: {
		flexShrink: 1,
		fontSize: 13,
		lineHeight: 20,
		color: theme.colors.newtextColor,
		textAlign: textStart,
	},
	cancel: {
		marginStart: "auto",
		fontSize: 13,
		lineHeight: 20,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.red,
	},
	send: {
		width: 46,
		height: 46,
		borderRadius: 23,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.primary,
	},
	pressed: { opacity: 0.7 },
	mirrored: { transform: [{ scaleX: -1 }] },
});
