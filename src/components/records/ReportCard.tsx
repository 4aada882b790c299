/*
 * Draws the head of a document as a card: picture and name, a row for each entry of `apnt_info`, a
 * line with date and time, then whatever the caller puts below. `ReportCard` hands each entry to
 * `ReportFact`, which is exported and can also stand alone. All rows share one `onDetails`, which
 * is not told which row was pressed.
 */
import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { textStart } from "../../platform/direction";
import type { LabAppointmentInfoRow, ReportHead } from "../../services/family";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { IKON } from "../icons";
import { ProgressiveImage } from "../ProgressiveImage";
import { RowIcon } from "../RowIcon";

/** Who wrote a document, what it is about and when; what can be done with it comes below. */
export const ReportCard = ({
	record: { img, name, apnt_info = [], label_date, time },
	onDetails,
	children,
}: {
	/**
	 * A missing `apnt_info` is read as an empty list, so the card then has no fact rows. The line
	 * with date and time appears as soon as one of the two is there.
	 */
	record: ReportHead;
	/** Shows what a row only counts. */
	onDetails?: () => void;
	children?: ReactNode;
}) => (
	<View style={styles.card}>
		<View style={styles.row}>
			<ProgressiveImage
				source={{ uri: img }}
				resizeMode="contain"
				style={styles.picture}
				containerStyle={styles.picture}
			/>
			<View style={styles.fill}>
				<CText style={styles.name}>{name}</CText>
			</View>
		</View>
		{apnt_info.map((row, index) => (
			// biome-ignore lint/suspicious/noArrayIndexKey: the rows of a document keep their places
			<ReportFact key={index} row={row} onDetails={onDetails} />
		))}
		{(label_date || time) && (
			<View style={styles.when}>
				<IKON name="grayCalenderBtnIcon" width={16} height={16} />
				<CText style={styles.label}>{label_date}</CText>
				<IKON name="grayclockIkon" width={16} height={16} />
				<CText style={styles.label}>{time}</CText>
			</View>
		)}
		{children}
	</View>
);

/** One fact: what it is, and below it what is to be said of it. */
export function ReportFact({
	row: { icon_name, icon, key, value, tm_value, tst_pkg_count },
	onDetails,
}: {
	/**
	 * Label, text and count are each left out when empty, while the row and its `RowIcon` stay.
	 */
	row: LabAppointmentInfoRow;
	/**
	 * The link stands beside a count only: a row without `tst_pkg_count` offers no details even
	 * when this is given.
	 */
	onDetails?: () => void;
}) {
	// Joins what is there with one space: "A" and "B" give "A B", while "B" alone gives "B" with
	// no space before it. With neither, the string is empty and its line is not drawn.
	const said = [value, tm_value].filter(Boolean).join(" ");
	return (
		<View style={styles.row}>
			<RowIcon name={icon_name} picture={icon} />
			<View style={styles.fill}>
				{key ? <CText style={styles.label}>{key}</CText> : null}
				{said ? <CText style={styles.value}>{said}</CText> : null}
				{tst_pkg_count ? (
					<View style={styles.count}>
						<CText style={styles.value}>
							{["(", tst_pkg_count, ")"].join("")}
						</CText>
						{onDetails && (
							<Pressable
								accessibilityRole="button"
								hitSlop={12}
								onPress={onDetails}
							>
								<CText style={[styles.value, styles.link]}>
									{getString("view_details")}
								</CText>
							</Pressable>
						)}
					</View>
				) : null}
			</View>
		</View>
	);
}

/**
 * `fill` takes the width that the icon or picture leaves, so a long text wraps within its row.
 */
const styles = StyleSheet.create({
	card: {
		gap: 14,
		padding: 16,
		borderRadius: 16,
		backgroundColor: theme.colors.white,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 12 },
	picture: { width: 45, height: 50, borderRadius: 10 },
	name: {
		fontSize: theme.fonts.font12,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	fill: { flex: 1 },
	label: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	value: {
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.black,
		textAlign: textStart,
	},
	count: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
	link: {
		color: theme.colors.blueText,
		textDecorationLine: "underline",
	},
	when: { flexDirection: "row", alignItems: "center", gap: 8 },
});
