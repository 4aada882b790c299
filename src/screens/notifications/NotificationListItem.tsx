/*
 * Draws one notification as a row that can be pressed: an icon on a rail at the side, then title,
 * age and message. A press first does the bookkeeping its ids call for, then hands the payload and
 * address to `openInApp`. Failures along the way are swallowed, so a press never ends in an
 * unhandled rejection.
 */
import type { NavigationProp } from "@react-navigation/native";
import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import type { RouteParams } from "../../navigation/params";
import { isRTL, textStart } from "../../platform/direction";
import { Picture } from "../../platform/picture";
import type { NotificationItem } from "../../services/notifications";
import { useStores } from "../../stores/context";
import { openInApp } from "../../stores/notification/inappSteps";
import { keepOpenedPromotion } from "../../stores/notification/list";
import { handToDispatcher } from "../../stores/notification/taps";
import { theme } from "../../theme/theme";
import { timeAgo } from "../../utility/timeAgo";

/** What was written in one language alone is better than nothing. */
function inLanguage(text: NotificationItem["title"]) {
	// Plain text is shown as it is, and a missing one becomes empty. Null also counts as an object
	// here, hence the `?.` on the next line.
	if (typeof text !== "object") return text ?? "";
	// The layout direction decides which language comes first. With a right-to-left layout and
	// only `en` filled in, the English text is shown.
	const [own, other] = isRTL ? [text?.ar, text?.en] : [text?.en, text?.ar];
	return own || other || "";
}

interface Props {
	notifItem: NotificationItem;
	/** The last of its group ends the line that joins them. */
	lastIndex: boolean;
	navigation: NavigationProp<RouteParams>;
}

export function NotificationListItem({
	notifItem,
	lastIndex,
	navigation,
}: Props) {
	const { notification } = useStores();
	const { tid, gc_id, uc_id, icon, read_status, payload = {} } = notifItem;

	async function openIt() {
		// Not waited for: opening must not depend on whether this could be kept.
		if (gc_id) keepOpenedPromotion(tid).catch(() => undefined);
		// The status is updated before anything opens, and the count is touched only once the
		// server has accepted it. A refusal does not stop the opening.
		if (uc_id && tid) {
			const { error } = await notification.updateNotificationStatus({ tid });
			if (!error) notification.setInappNotifCount(false);
			// Whoever has gone on meanwhile is busy with something else.
			if (!navigation.isFocused()) return;
		}
		await openInApp(payload, {
			url: notifItem.url,
			dispatch: handToDispatcher,
			close: () => navigation.goBack(),
		});
	}

	return (
		<Pressable
			accessibilityRole="button"
			onPress={() => openIt().catch(() => undefined)}
			style={({ pressed }) => [styles.row, pressed && styles.pressed]}
		>
			<View style={styles.rail}>
				<View style={styles.disc}>
					{icon?.trim() ? <Picture uri={icon} style={styles.icon} /> : null}
				</View>
				{!lastIndex && <View style={styles.line} />}
			</View>
			<View style={[styles.body, lastIndex && styles.last]}>
				<View style={styles.head}>
					<View style={[styles.dot, !read_status && styles.unread]} />
					<View style={styles.fill}>
						<CText style={styles.title}>{inLanguage(notifItem.title)}</CText>
					</View>
					<CText numberOfLines={1} style={styles.time}>
						{timeAgo(notifItem.time)}
					</CText>
				</View>
				<CText style={styles.message}>{inLanguage(notifItem.message)}</CText>
			</View>
		</Pressable>
	);
}

/**
 * Some sizes depend on each other. The message starts at 18, the dot's 10 plus the gap of 8, to
 * stand under the title. The dot's middle, 7 + 5, is half the title's line height of 24. The
 * joining line runs 10 into the next row's top padding of 16, which leaves the same 6 before the
 * next disc as after its own.
 */
const styles = StyleSheet.create({
	row: { flexDirection: "row", gap: 12, paddingHorizontal: 16 },
	pressed: { opacity: 0.6 },
	fill: { flex: 1 },
	rail: { width: 36, alignItems: "center", paddingTop: 16 },
	disc: {
		width: 36,
		height: 36,
		borderRadius: 18,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.newSkyColor,
	},
	icon: { width: 20, height: 20 },
	line: {
		flex: 1,
		width: 1,
		marginTop: 6,
		marginBottom: -10,
		backgroundColor: theme.colors.borderGray,
	},
	body: { flex: 1, paddingTop: 16, paddingBottom: 4 },
	last: { paddingBottom: 16 },
	head: { flexDirection: "row", alignItems: "flex-start", gap: 8 },
	dot: { width: 10, height: 10, marginTop: 7, borderRadius: 5 },
	unread: { backgroundColor: theme.colors.newGreen },
	title: {
		fontSize: 14,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	time: { fontSize: 12, lineHeight: 24, color: theme.colors.newgray },
	message: {
		marginStart: 18,
		fontSize: 13,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
