import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { BackSign } from "../../components/BackSign";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { textStart } from "../../platform/direction";
import type { Presence } from "../../services/chat";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { CallStatus } from "../../utility/enums";
import { getString } from "../../utility/language";
import { lastSeen } from "./times";

interface ChatHeaderProps {
	image?: string;
	title: string;
	presence: Presence;
	/** The chat was opened from a call, which is still there. */
	resumeVideoButton?: boolean;
	onBack: () => void;
}

/** Who is written to, and whether they are there. */
export const ChatHeader = observer(function ChatHeader({
	image,
	title,
	presence: { isActive, active_timestamps },
	resumeVideoButton,
	onBack,
}: ChatHeaderProps) {
	const { videoConsultation } = useStores();
	const { callStatus } = videoConsultation;
	const onCall =
		callStatus === CallStatus.CONNECTED || callStatus === CallStatus.CONNECTING;
	return (
		<View style={styles.bar}>
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={getString("back")}
				hitSlop={10}
				onPress={onBack}
				style={styles.back}
			>
				<BackSign />
			</Pressable>
			<View>
				<ProgressiveImage
					source={image ? { uri: image } : undefined}
					style={styles.picture}
				/>
				<View style={[styles.dot, isActive && styles.there]} />
			</View>
			<View style={styles.names}>
				<CText accessibilityRole="header" numberOfLines={1} style={styles.name}>
					{title}
				</CText>
				{isActive ? (
					<CText style={[styles.seen, styles.online]}>
						{getString("online") || "Online"}
					</CText>
				) : (
					<LastSeen activeTimestamp={active_timestamps} />
				)}
			</View>
			{resumeVideoButton && onCall && (
				<Pressable
					accessibilityRole="button"
					onPress={() =>
						videoConsultation.setResumeVideoFlag(
							!videoConsultation.getResumeVideoFlag,
						)
					}
					style={styles.resume}
				>
					<IKON name="resumeVideoCallIcon" width={18} height={18} />
					<CText style={styles.resumeText}>
						{getString("resume") || "Resume"}
					</CText>
				</Pressable>
			)}
		</View>
	);
});

const MINUTE = 60_000;

export function LastSeen({
	activeTimestamp,
}: {
	activeTimestamp?: string | number;
}) {
	const [, tick] = useState(0);
	useEffect(() => {
		const timer = setInterval(() => tick((count) => count + 1), MINUTE);
		return () => clearInterval(timer);
	}, []);
	return (
		<CText numberOfLines={1} style={styles.seen}>
			{lastSeen(activeTimestamp)}
		</CText>
	);
}

const styles = StyleSheet.create({
	bar: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 64,
		paddingHorizontal: 14,
		borderBottomWidth: 1,
		borderColor: "#E9EFF5",
		backgroundColor: theme.colors.white,
	},
	back: { padding: 6 },
	picture: { width: 42, height: 42, borderRadius: 21 },
	dot: {
		position: "absolute",
		end: 0,
		bottom: 0,
		width: 12,
		height: 12,
		borderRadius: 6,
		borderWidth: 2,
		borderColor: theme.colors.white,
		backgroundColor: "#CECCCF",
	},
	there: { backgroundColor: theme.colors.green },
	names: { flex: 1 },
	name: {
		fontSize: 16,
		lineHeight: 25,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	seen: {
		fontSize: 12,
		lineHeight: 19,
		color: "#706E7C",
		textAlign: textStart,
	},
	online: { color: theme.colors.goodNews },
	resume: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		height: 36,
		paddingHorizontal: 12,
		borderRadius: 18,
		borderWidth: 1,
		borderColor: theme.colors.primary,
	},
	resumeText: {
		fontSize: 13,
		lineHeight: 20,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
});
