/*
 * Shows one referral in a centred sheet, with its details in a scrolling card and the possible
 * next steps below. The rows come from the referral itself; insurance data is added only where
 * is_insurance is set. Both action buttons hand the whole referral back to the parent, which
 * decides where to go. Booking is offered at once for a referral without insurance, but for an
 * insured one only when isAnswered accepts it.
 */
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { Sheet } from "../../../components/Sheet";
import { textStart } from "../../../platform/direction";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import type { OngoingActivity } from "../deck/deckState";
import { isAnswered } from "../deck/InsuranceReferralCard";

interface PendingReferralModalProps {
	/**
	 * The sheet keeps no state of its own: a press only calls back, and it stays until the parent
	 * lowers this flag.
	 */
	modalVisible: boolean;
	referralData: OngoingActivity;
	closeModel: () => void;
	navigateReferralDetails: (referral: OngoingActivity) => void;
	navigateSearchResults: (referral: OngoingActivity) => void;
}

/**
 * All parts are optional, so a detail can arrive incomplete and still be drawn.
 */
interface Detail {
	label?: string;
	value?: string;
	/** Name of an icon before the value. */
	icon?: string;
}

/** An insurance referral with its details, and the ways on from it. */
export function PendingReferralModal({
	modalVisible,
	referralData,
	closeModel,
	navigateReferralDetails,
	navigateSearchResults,
}: PendingReferralModalProps) {
	// The cast tells the compiler which shapes to expect but checks nothing at run time, which is
	// why the uses below allow for missing fields.
	const { referalArray, insuranceDetails, approvalNumber, is_insurance } =
		referralData as {
			referalArray?: Detail[];
			insuranceDetails?: Detail;
			approvalNumber?: Detail;
			is_insurance?: boolean;
		};
	// Details with an empty or missing value are left out and the rest keep their order: values
	// "A", "" and undefined give one row. The label serves as the React key, so the labels in one
	// referral should differ.
	const rows = (referalArray ?? []).filter(({ value }) => value);
	// A heading with an English fallback uses it whenever getString returns an empty text. In the
	// insurance part the chip row is drawn even without details, whereas the approval number needs
	// a value.
	return (
		<Sheet
			visible={modalVisible}
			place="center"
			closesBy={[]}
			frameStyle={styles.frame}
			style={styles.dialog}
		>
			<View style={styles.head}>
				<View style={styles.fill}>
					<CText accessibilityRole="header" style={styles.heading}>
						{getString("pending_referal") || "you have a pending referral"}
					</CText>
				</View>
				<Pressable
					accessibilityRole="button"
					accessibilityLabel={getString("close")}
					hitSlop={10}
					onPress={closeModel}
				>
					<IKON name="CloseIcon" width={24} height={24} />
				</Pressable>
			</View>
			<ScrollView style={styles.card} contentContainerStyle={styles.rows}>
				<CText style={styles.title}>
					{getString("referal_details") || "Referral Details"}
				</CText>
				{rows.map((row) => (
					<Row key={row.label} {...row} />
				))}
				{is_insurance && (
					<>
						<Row {...insuranceDetails} chip />
						{approvalNumber?.value && <Row {...approvalNumber} />}
					</>
				)}
			</ScrollView>
			<View style={styles.buttons}>
				<CommonButton
					primary={false}
					title={getString("more_details")}
					onPress={() => navigateReferralDetails(referralData)}
					style={styles.button}
				/>
				{(isAnswered(referralData) || !is_insurance) && (
					<CommonButton
						title={getString("book_now")}
						onPress={() => navigateSearchResults(referralData)}
						style={styles.button}
					/>
				)}
			</View>
		</Sheet>
	);
}

/**
 * The label takes the free width and the value may shrink, so a long value wraps instead of
 * pushing the label out. `chip` adds the green background. Spreading undefined details is allowed
 * and gives a row with empty texts.
 */
const Row = ({ label, value, icon, chip }: Detail & { chip?: boolean }) => (
	<View style={styles.row}>
		<View style={styles.fill}>
			<CText style={styles.label}>{label}</CText>
		</View>
		<View style={[styles.value, chip && styles.chip]}>
			{icon ? <IKON name={icon} width={15} height={15} /> : null}
			<CText style={styles.valueText}>{value}</CText>
		</View>
	</View>
);

/**
 * Defined below the components that use it, which works because they read it only when they
 * render, after the module has loaded. flexGrow 0 on the card stops the ScrollView from stretching
 * beyond its content, so a short referral gives a short sheet.
 */
const styles = StyleSheet.create({
	frame: { margin: 15 },
	dialog: { padding: 18 },
	fill: { flex: 1 },
	head: { flexDirection: "row", alignItems: "center", gap: 12 },
	heading: {
		fontSize: theme.fonts.font15,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	card: {
		flexGrow: 0,
		marginTop: 14,
		marginBottom: 18,
		borderRadius: 14,
		backgroundColor: theme.colors.aliceBlue,
	},
	rows: { padding: 14, gap: 10 },
	title: {
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 10 },
	label: {
		fontSize: theme.fonts.font11,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	value: {
		flexShrink: 1,
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
	},
	chip: {
		paddingVertical: 3,
		paddingHorizontal: 10,
		borderRadius: 12,
		backgroundColor: theme.colors.lightGreen,
	},
	valueText: {
		fontSize: theme.fonts.font11,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
	buttons: { flexDirection: "row", gap: 10 },
	button: { flex: 1, marginBottom: 0 },
});
