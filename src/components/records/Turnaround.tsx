/*
 * Draws an icon, a label and a value in one box, or nothing when `of` is absent, so a caller can
 * pass an optional field on without checking it. The texts are shown as they come.
 */
import { StyleSheet, View } from "react-native";
import { textStart } from "../../platform/direction";
import type { TurnaroundInfo } from "../../services/family";
import { theme } from "../../theme/theme";
import { CText } from "../CText";
import { IKON } from "../icons";

/** When results can be expected. */
export const Turnaround = ({ of: tat }: { of?: TurnaroundInfo }) =>
	tat ? (
		<View style={styles.box}>
			<IKON name={tat.watch_icon} width={15} height={15} />
			<CText style={styles.label}>{tat.est_label}</CText>
			<CText style={[styles.label, styles.value]}>{tat.est_value}</CText>
		</View>
	) : null;

/**
 * `value` lies over `label` and changes just font and colour, so size and line height are set once
 * for both.
 */
const styles = StyleSheet.create({
	box: {
		flexDirection: "row",
		flexWrap: "wrap",
		alignItems: "center",
		gap: 8,
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.purple,
	},
	label: {
		fontSize: 13,
		lineHeight: 21,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	value: { fontFamily: theme.fontFamily.semiBold, color: theme.colors.black },
});
