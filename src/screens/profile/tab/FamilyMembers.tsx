/*
 * Shows a menu row that folds out into the list of family members, each with a small menu of
 * actions. Whether the list is open is local state, so it starts folded on each mount. The two
 * callbacks travel untouched from the list to each member, whose menu closes itself before it
 * calls one with that member's record.
 */
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { CText } from "../../../components/CText";
import { IKON, TalvoIcon } from "../../../components/icons";
import { PopOver } from "../../../components/PopOver";
import { isRTL, textStart } from "../../../platform/direction";
import type { RelativeRecord } from "../../../services/account";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { MenuRow } from "./MenuCard";

interface FamilyMembersProps {
	icon?: string;
	name?: string;
	/**
	 * May be empty; the unfolded row then shows a line of text instead. Each rel_id must be
	 * unique, as it is the React key.
	 */
	members: RelativeRecord[];
	onDetails: (member: RelativeRecord) => void;
	/**
	 * Only reachable for members whose isUnlink is set.
	 */
	onRemove: (member: RelativeRecord) => void;
}

/** The family, folded up until someone asks for it. */
export function FamilyMembers({
	icon,
	name,
	members,
	...choices
}: FamilyMembersProps) {
	// Folded means not rendered: the members are unmounted, and with them any menu that was open.
	const [open, setOpen] = useState(false);
	return (
		<>
			<MenuRow
				icon={icon}
				name={name}
				expanded={open}
				onPress={() => setOpen(!open)}
				end={
					<IKON
						name={open ? "primaryArrowDownDownIcon" : "primaryArrowDownIcon"}
						width={16}
						height={16}
					/>
				}
			/>
			{open && members.length === 0 && (
				<CText style={styles.none}>
					{getString("no_patient") || "No patient Data"}
				</CText>
			)}
			{open &&
				members.map((member) => (
					<Member key={member.rel_id} member={member} {...choices} />
				))}
		</>
	);
}

/**
 * One relative: the name with the relation behind it, and the menu with what can be done.
 */
function Member({
	member,
	onDetails,
	onRemove,
}: { member: RelativeRecord } & Pick<
	FamilyMembersProps,
	"onDetails" | "onRemove"
>) {
	const { fn, ln, fn_ar, ln_ar, is_yakeen, rel_name, isUnlink } = member;
	// The Arabic name needs three things: a right-to-left layout, a set is_yakeen, and at least
	// one Arabic part. Otherwise the plain fn and ln are used.
	const arabic = isRTL && is_yakeen && (fn_ar || ln_ar);
	// The two spellings are not mixed. With fn_ar "سارة" and no ln_ar the name is just "سارة",
	// without the Latin ln. Dropping empty parts before the join also avoids a stray blank at
	// either end.
	const name = (arabic ? [fn_ar, ln_ar] : [fn, ln]).filter(Boolean).join(" ");
	// Built even when rel_name is missing; the check in the markup then keeps "(undefined)" off
	// the screen.
	const relation = ` (${rel_name})`;
	return (
		<View style={styles.member}>
			<View style={styles.words}>
				<CText style={styles.name}>
					{name}
					{rel_name ? <Text style={styles.relation}>{relation}</Text> : null}
				</CText>
			</View>
			<PopOver
				label={`${getString("options")}: ${name}`}
				button={<TalvoIcon name="dotsIcon" width={18} height={18} />}
				buttonStyle={styles.dots}
				style={styles.menu}
			>
				{({ close }) => {
					// Wraps a callback for a menu entry. The menu closes first, so it does not
					// stay open over the screen or dialog that the callback brings up.
					const chosen = (choose: typeof onDetails) => () => {
						close();
						choose(member);
					};
					// Removal is offered below the details, with a dividing line that belongs to
					// the second entry. Without that entry no loose line remains.
					return (
						<>
							<Pressable
								accessibilityRole="button"
								onPress={chosen(onDetails)}
								style={styles.choice}
							>
								<IKON name="eyeIcon" width={18} height={18} />
								<CText style={styles.choiceText}>
									{getString("patient_details")}
								</CText>
							</Pressable>
							{isUnlink && (
								<Pressable
									accessibilityRole="button"
									onPress={chosen(onRemove)}
									style={[styles.choice, styles.divided]}
								>
									<IKON name="deleteIcon" width={18} height={18} />
									<CText style={[styles.choiceText, styles.red]}>
										{getString("remove_patient")}
									</CText>
								</Pressable>
							)}
						</>
					);
				}}
			</PopOver>
		</View>
	);
}

/**
 * The words take all the free width, which pushes the dots to the far end of the row. The dots are
 * a narrow icon in a box of 36 by 44, so that a finger can hit them.
 */
const styles = StyleSheet.create({
	none: {
		paddingBottom: 16,
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	member: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		minHeight: 52,
		borderTopWidth: 1,
		borderColor: theme.colors.borderColor,
	},
	words: { flex: 1 },
	name: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	relation: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 24,
		color: theme.colors.newgray,
	},
	dots: {
		width: 36,
		height: 44,
		alignItems: "flex-end",
		justifyContent: "center",
	},
	menu: {
		minWidth: 190,
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.borderGray,
		backgroundColor: theme.colors.white,
		boxShadow: "0 6px 20px rgba(0, 32, 75, 0.16)",
		overflow: "visible",
	},
	choice: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		minHeight: 48,
	},
	divided: { borderTopWidth: 1, borderColor: theme.colors.borderColor },
	choiceText: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.titleBlue,
	},
	red: { color: theme.colors.red },
});
