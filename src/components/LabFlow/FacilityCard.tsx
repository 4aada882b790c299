import { StyleSheet, View } from "react-native";
import { textStart } from "../../platform/direction";
import type { VisitFacility } from "../../services/bookings";
import { theme } from "../../theme/theme";
import { CText } from "../CText";
import { ProgressiveImage } from "../ProgressiveImage";

interface FacilityCardProps {
	hp?: VisitFacility;
	/** What it does, in place of its own words for it. */
	title?: string;
}

/** Whose offers a list holds, when they are for a visit that stands. */
export const FacilityCard = ({ hp, title }: FacilityCardProps) =>
	hp?.hsp_name ? (
		<View style={styles.card}>
			<ProgressiveImage
				source={hp.hsp_img ? { uri: hp.hsp_img } : undefined}
				style={styles.picture}
			/>
			<View style={styles.words}>
				<CText style={styles.name}>{hp.hsp_name}</CText>
				<CText style={styles.text}>
					{[title || hp.service_type, hp.service_name]
						.filter(Boolean)
						.join(" - ")}
				</CText>
			</View>
		</View>
	) : null;

const styles = StyleSheet.create({
	card: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		padding: 12,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	picture: { width: 45, height: 45, borderRadius: 12, overflow: "hidden" },
	words: { flex: 1 },
	name: {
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
});
