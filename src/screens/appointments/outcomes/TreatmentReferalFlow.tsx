import { Image, StyleSheet, Text, View } from "react-native";
import { IKON } from "../../../components/icons";
import type { ServiceReferral } from "../../../services/appointments";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { cards } from "../details/styles";
import { getSvgIcon } from "../provider";
import { OutcomeButton } from "./OutcomeRow";

interface TreatmentReferalFlowProps {
	referel?: ServiceReferral[];
	moveToViewDetails: (referral: ServiceReferral) => void;
}

function Picture({ img, type = "", prod_id }: ServiceReferral) {
	if (img) return <Image source={{ uri: img }} style={styles.picture} />;
	const toDoctor = type === "doctor" || type === "department";
	const name = toDoctor ? "treatmentIcon" : getSvgIcon(prod_id);
	return name ? <IKON name={name} width={40} height={40} /> : null;
}

/** To which other services a doctor has sent someone; each is booked from here. */
export const TreatmentReferalFlow = ({
	referel = [],
	moveToViewDetails,
}: TreatmentReferalFlowProps) =>
	referel.map((referral, index) => (
		// biome-ignore lint/suspicious/noArrayIndexKey: the referrals of a visit keep their places
		<View key={index} style={styles.card}>
			<View style={cards.row}>
				<Picture {...referral} />
				<View style={cards.fill}>
					<Text allowFontScaling={false} style={cards.value}>
						{referral.title}
					</Text>
					<Text allowFontScaling={false} style={cards.label}>
						{referral.name}
					</Text>
				</View>
			</View>
			<View style={cards.row}>
				<Text allowFontScaling={false} style={[cards.label, cards.fill]}>
					<Text style={styles.count}>{referral.count}</Text>
					{referral.dis ? ` ${referral.dis} ` : null}
				</Text>
				{referral.booked ? (
					<View style={styles.booked}>
						<IKON name="BookingDoneCheckIcon" width={18} height={18} />
						<Text allowFontScaling={false} style={styles.bookedText}>
							{getString("booking_done")}
						</Text>
					</View>
				) : (
					<OutcomeButton
						title={getString("booknow")}
						onPress={() => moveToViewDetails(referral)}
					/>
				)}
			</View>
		</View>
	));

const styles = StyleSheet.create({
	card: {
		gap: 10,
		marginTop: 12,
		padding: 14,
		borderRadius: 12,
		backgroundColor: theme.colors.newSkyColor,
	},
	picture: { width: 40, height: 40, borderRadius: 12 },
	count: {
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	booked: { flexDirection: "row", alignItems: "center", gap: 6 },
	bookedText: { ...cards.label, color: theme.colors.goodNews },
});
