/*
 * Draws a referral with its two texts, the state of the insurance and a single button below. The
 * record alone decides what is seen: its status code and insurance flag choose the button, its
 * icon fields the picture. No state is kept here, and each press is handed to the caller's
 * function without arguments, so the caller must already know which record it belongs to.
 */
import { Image, StyleSheet, View } from "react-native";
import { CardButton } from "../../../components/CardButton";
import { IKON } from "../../../components/icons";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { Line } from "../Line";
import { CardArea } from "./cardParts";
import type { OngoingActivity } from "./deckState";

interface InsuranceReferralCardProps {
	pendingData: OngoingActivity;
	/**
	 * Runs for a press on the card itself, outside the button.
	 */
	refferalModal: () => void;
	bookNowBtn: () => void;
	detailsBtn: () => void;
}

/** The insurance has answered, wholly or in part: the referral can be booked. */
export const isAnswered = ({ insStatusCode }: OngoingActivity) =>
	insStatusCode === 2 || insStatusCode === 3;

/** A referral that the insurance pays for. */
export function InsuranceReferralCard({
	pendingData,
	refferalModal,
	bookNowBtn,
	detailsBtn,
}: InsuranceReferralCardProps) {
	// A text of one character or none counts as absent. A longer icon wins over labelicon, and
	// without either no picture is drawn.
	const { icon = "", labelicon = "" } = pendingData;
	// Only a strict false lifts the wait for an answer. Status 1 with is_insurance false offers
	// booking, while status 1 with the flag true or missing offers the details.
	const isBookable =
		isAnswered(pendingData) || pendingData.is_insurance === false;
	return (
		<View style={styles.card}>
			<CardArea
				label={[pendingData.title, pendingData.desc].join(" ")}
				onPress={refferalModal}
			/>
			<View style={styles.texts}>
				<Line tone="title">{pendingData.title as string}</Line>
				<Line>{pendingData.desc as string}</Line>
				<View style={styles.insurance}>
					<Line>{pendingData.insuranceLabel as string}</Line>
					{icon.length > 1 ? (
						<IKON name={icon} width={18} height={18} />
					) : (
						labelicon.length > 1 && (
							<Image source={{ uri: labelicon }} style={styles.picture} />
						)
					)}
					<Line tone="strong">
						{pendingData.insuranceStatusLabel as string}
					</Line>
				</View>
			</View>
			<View style={styles.button}>
				{isBookable ? (
					<CardButton title={getString("book_now")} onPress={bookNowBtn} />
				) : (
					<CardButton
						outlined
						title={getString("details")}
						onPress={detailsBtn}
					/>
				)}
			</View>
		</View>
	);
}

/**
 * The texts let a press fall through to the CardArea beneath them. The button row does so too,
 * except on the button itself, which "box-none" keeps pressable.
 */
const styles = StyleSheet.create({
	card: { flex: 1, justifyContent: "center" },
	texts: { pointerEvents: "none" },
	insurance: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		marginVertical: 2,
	},
	picture: {
		width: 20,
		height: 20,
		borderRadius: 4,
		backgroundColor: theme.colors.grey,
	},
	button: { flexDirection: "row", marginTop: 6, pointerEvents: "box-none" },
});
