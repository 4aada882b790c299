/*
 * Draws one vaccine as a card, with its title and state badge above a line and the possible action
 * below it. Everything that varies hangs on the status text of the entry: the badge's colours and
 * icon, the link's wording, and whether a booking button or a reminder switch appears. The card
 * keeps no state and leaves both navigation and reminders to its parent.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { CardButton } from "../../components/CardButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { textStart } from "../../platform/direction";
import type { VaccinationHistoryEntry } from "../../services/vaccination";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { ReminderToggle } from "./ReminderToggle";

/**
 * The green look of a completed vaccine, which also serves any status that the table below does
 * not know. It has no icon of its own.
 */
const given = {
	ground: theme.colors.backgroundGreen,
	ink: theme.colors.goodNews,
};
/** What the badge of a vaccine looks like; those that lie ahead have none. */
const badges: Record<string, { ground: string; ink: string; icon?: string }> = {
	completed: { ...given, icon: "compleatedIcon" },
	upcoming: {
		ground: theme.colors.skyBlue,
		ink: theme.colors.blueText,
		icon: "uppcommingIcon",
	},
	unmarked: { ground: "#FFF7EC", ink: "#8A5A00", icon: "unMarkedIcon" },
};
/**
 * These two get no badge. They have no entry in the table either, so without this list they would
 * be drawn in the green of a completed vaccine.
 */
const ahead = ["future", "scheduled"];

/** One vaccine: what has become of it, and what can be done about it. */
export function KidVaccineListCard({
	item,
	onNavigate,
	onRemind,
}: {
	item: VaccinationHistoryEntry;
	/**
	 * Called by the booking button and by the link alike. The parent decides from the entry where
	 * it leads.
	 */
	onNavigate: () => void;
	onRemind: (active: boolean) => Promise<boolean>;
}) {
	// A missing status becomes an empty string, which matches none of the cases: the card then has
	// a green badge without an icon and no action.
	const { status = "", isEditFrmTalvo } = item;
	const badge = badges[status] ?? given;
	const completed = status === "completed";
	// Holds the wording, and through it also whether there is a link at all. A completed vaccine
	// reads "edit" or "view_certificate" by its flag, an unmarked one "click_here", and any other
	// status gives false, which draws nothing.
	const link = completed
		? getString(isEditFrmTalvo ? "edit" : "view_certificate")
		: status === "unmarked" && getString("click_here");
	// The icon test keeps the fallback badge from asking for a picture it does not have. In the
	// foot, the date joins the text only for a scheduled vaccine. For the others that part is
	// false and is filtered out, so neither the word "false" nor a stray space shows up.
	return (
		<View style={styles.card}>
			<View style={styles.row}>
				<View style={styles.fill}>
					<CText style={styles.title}>{item.title}</CText>
					{completed && <CText style={styles.text}>{item.txt}</CText>}
				</View>
				{!ahead.includes(status) && (
					<View style={[styles.badge, { backgroundColor: badge.ground }]}>
						{"icon" in badge && (
							<IKON name={badge.icon} width={15} height={15} />
						)}
						<CText style={[styles.state, { color: badge.ink }]}>
							{item.status_label}
						</CText>
					</View>
				)}
			</View>
			<View style={styles.line} />
			<View style={[styles.row, styles.foot]}>
				<View style={styles.fill}>
					<CText style={styles.text}>
						{[item.suTxt, status === "scheduled" && item.date]
							.filter(Boolean)
							.join(" ")}
					</CText>
				</View>
				{status === "upcoming" && (
					<CardButton title={getString("book_now")} onPress={onNavigate} />
				)}
				{link && (
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={`${link}, ${item.title ?? ""}`}
						hitSlop={8}
						onPress={onNavigate}
						style={({ pressed }) => [styles.link, pressed && styles.pressed]}
					>
						{completed && isEditFrmTalvo && (
							<IKON name="newEditIcon" width={30} height={30} />
						)}
						<CText style={styles.linkText}>{link}</CText>
					</Pressable>
				)}
				{status === "future" && (
					<>
						<CText style={styles.text}>{item.rmd_me}</CText>
						<ReminderToggle entry={item} onRemind={onRemind} />
					</>
				)}
			</View>
		</View>
	);
}

/**
 * The minimum height of the foot keeps cards without a button or link from looking cut short next
 * to those that have one. The filling column takes the spare width and pushes the badge or the
 * action to the end of its row.
 */
const styles = StyleSheet.create({
	card: {
		gap: 12,
		padding: 16,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: theme.colors.borderGrayLight,
		backgroundColor: theme.colors.white,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 10 },
	foot: { minHeight: 36 },
	fill: { flex: 1 },
	title: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 13,
		lineHeight: 21,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	badge: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		paddingHorizontal: 10,
		paddingVertical: 5,
		borderRadius: 7,
	},
	state: {
		fontSize: 12.5,
		lineHeight: 20,
		fontFamily: theme.fontFamily.semiBold,
	},
	line: { height: 1, backgroundColor: theme.colors.purple },
	link: { flexDirection: "row", alignItems: "center", gap: 4 },
	linkText: {
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.blueText,
		textDecorationLine: "underline",
	},
	pressed: { opacity: 0.6 },
});
