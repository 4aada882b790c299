import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { isRTL, textEnd, textStart } from "../../platform/direction";
import type { CertificateDetailRow } from "../../services/vaccination";
import { theme } from "../../theme/theme";

/** The facts of a certificate; some of them can be chosen. */
export const CertificateRows = ({
	rows = [],
	shownValue = ({ value }) => value,
	onPress,
}: {
	rows?: CertificateDetailRow[];
	shownValue?: (row: CertificateDetailRow, index: number) => ReactNode;
	/** Nothing for a row that stays as it is. */
	onPress?: (
		row: CertificateDetailRow,
		index: number,
	) => (() => void) | undefined;
}) => (
	<View style={styles.box}>
		{rows.map((row, index) => {
			const press = onPress?.(row, index);
			return (
				<Pressable
					// biome-ignore lint/suspicious/noArrayIndexKey: the facts keep their places
					key={index}
					accessibilityRole={press ? "button" : undefined}
					disabled={!press}
					onPress={press}
					style={({ pressed }) => [
						styles.row,
						index > 0 && styles.divided,
						pressed && styles.pressed,
					]}
				>
					<CText style={styles.key}>{row.key}</CText>
					<View style={styles.fill}>
						<CText style={styles.value}>{shownValue(row, index)}</CText>
					</View>
					{press && (
						<IKON
							name="RightPointingBlueArrow"
							width={15}
							height={15}
							style={isRTL && styles.mirrored}
						/>
					)}
				</Pressable>
			);
		})}
	</View>
);

export const certificate = StyleSheet.create({
	page: { gap: 16, padding: 16, paddingBottom: 32 },
	label: {
		marginBottom: 8,
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	field: {
		minHeight: 80,
		padding: 14,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: "#dddddd",
		backgroundColor: theme.colors.white,
		fontSize: 15,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.titleBlue,
	},
});

const styles = StyleSheet.create({
	box: {
		paddingHorizontal: 16,
		borderRadius: 14,
		backgroundColor: theme.colors.white,
	},
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 52,
		paddingVertical: 12,
	},
	divided: { borderTopWidth: 1, borderColor: theme.colors.purple },
	fill: { flex: 1 },
	key: {
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	value: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.black,
		textAlign: textEnd,
	},
	mirrored: { transform: [{ scaleX: -1 }] },
	pressed: { opacity: 0.6 },
});
