/*
 * Holds the menu for a linked insurance, the notice for an expired one and the line for an empty
 * side. All are driven by props: presses go straight to the caller's callbacks, and whether the
 * menu is open is the caller's to keep. `Entry` is the row that the menu repeats, and the styles
 * stay private to these parts.
 */
import { Image, Pressable, StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Sheet } from "../../components/Sheet";
import { textStart } from "../../platform/direction";
import type { InsuranceHistoryRecord } from "../../services/profile";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/**
 * `danger` colours the text alone; the icon does not follow it, so the caller has to pass one that
 * matches.
 */
const Entry = ({
	icon,
	text,
	danger,
	onPress,
}: {
	icon: string;
	text: string;
	danger?: boolean;
	onPress: () => void;
}) => (
	<Pressable
		accessibilityRole="button"
		onPress={onPress}
		style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
	>
		<IKON name={icon} width={20} height={20} />
		<CText style={[styles.entryText, danger && styles.danger]}>{text}</CText>
	</Pressable>
);

/** What can be done with a linked insurance. */
export const InsuranceMenu = ({
	visible,
	onClose,
	onLink,
	onRemove,
}: {
	/**
	 * The menu cannot shut itself. A press on an entry calls `onLink` or `onRemove` but not
	 * `onClose`, so a caller that wants it gone afterwards has to turn this to false there.
	 */
	visible: boolean;
	onClose: () => void;
	onLink: () => void;
	/** Absent where the operator lets nobody remove it. */
	onRemove?: () => void;
}) => (
	<Sheet
		visible={visible}
		closesBy={["backdrop", "back", "swipe"]}
		handle
		onClose={onClose}
	>
		<View style={styles.menu}>
			<Entry
				icon="newediticon"
				text={getString("link_other_insurance") || "Link with other insurance"}
				onPress={onLink}
			/>
			{onRemove && (
				<Entry
					danger
					icon="deleteRedIcon"
					text={getString("remove_Insurance")}
					onPress={onRemove}
				/>
			)}
		</View>
	</Sheet>
);

/** In place of what an insurance would cover, had it not run out. */
export const ExpiryNotice = ({
	notice: { img, message, desc },
	onRelink,
}: {
	/**
	 * Taken apart in the parameter list, which would throw on undefined; the caller checks for the
	 * notice before rendering this.
	 */
	notice: NonNullable<InsuranceHistoryRecord["exp_Obj"]>;
	/**
	 * Its button reads "Re Link" when the language files give an empty text for "re_link".
	 */
	onRelink: () => void;
}) => (
	<View style={styles.notice}>
		<Image source={{ uri: img }} resizeMode="contain" style={styles.sign} />
		<CText style={styles.message}>{message}</CText>
		<CText style={styles.note}>{desc}</CText>
		<CommonButton
			title={getString("re_link") || "Re Link"}
			onPress={onRelink}
			style={styles.relink}
		/>
	</View>
);

/** A side of the insurance that has nothing to show. */
export const Nothing = () => (
	<CText style={styles.nothing}>{getString("no_result")}</CText>
);

/**
 * `pressed` and `danger` come after the base style in their arrays, so they override it; placed
 * before, `danger` would lose to the colour in `entryText`.
 */
const styles = StyleSheet.create({
	menu: { paddingHorizontal: 20, paddingBottom: 24 },
	entry: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 52,
	},
	pressed: { opacity: 0.6 },
	entryText: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	danger: { color: "#DD282B" },
	notice: { alignItems: "center", gap: 8, padding: 24 },
	sign: { width: 50, height: 50 },
	message: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	note: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	relink: { alignSelf: "stretch", marginTop: 12 },
	nothing: {
		marginTop: 60,
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
