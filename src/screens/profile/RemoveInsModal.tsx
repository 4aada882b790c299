/*
 * Asks for confirmation before a family member or an insurance is removed, with the wording chosen
 * by isforProfile. The component keeps no state and removes nothing itself: the caller shows and
 * hides it, does the removal when told to continue, and reports through transParentLoader that it
 * is running.
 */
import { StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/ModalLoader";
import { Sheet } from "../../components/Sheet";
import { textStart } from "../../platform/direction";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

export interface RemoveInsModalProps {
	showModal: boolean;
	/** Someone of the family; otherwise an insurance. */
	isforProfile?: boolean;
	/**
	 * This name, rel_name and verifiedTxt are shown for a family member; for an insurance they are
	 * ignored.
	 */
	name?: string;
	rel_name?: string;
	/** Shown under the name. */
	verifiedTxt?: string;
	/**
	 * Called by the cancel button as well as by the sheet's own ways of closing.
	 */
	closeModal: () => void;
	/**
	 * Pressing the button does not close the sheet, so the caller has to set showModal to false
	 * when the removal is done.
	 */
	onContinuePress: () => void;
	/** The removal is running. */
	transParentLoader?: boolean;
}

/** Asks before someone of the family, or an insurance, is removed. */
export function RemoveInsModal(props: RemoveInsModalProps) {
	const { isforProfile, closeModal } = props;
	// Both lists must keep the order title, question, explanation, as they are taken apart by
	// position. A missing isforProfile picks the insurance texts.
	const [title, question, explanation] = isforProfile
		? [
				getString("remove_patient"),
				getString("sure_remove_patient"),
				getString("remove_desc"),
			]
		: [
				getString("remove_Insurance"),
				getString("are_you_sure_you_want_to_remove_linked_insurance?"),
				getString("you_can_re-link_with_your_insurance_company"),
			];
	// The name line leaves out empty parts before joining, so no stray space or empty brackets
	// appear: a name "Sara" with the relation "Sister" gives "Sara (Sister)", and without a
	// relation just "Sara". The loader sits inside the sheet, next to the content, and follows
	// transParentLoader alone.
	return (
		<Sheet
			visible={props.showModal}
			closesBy={["backdrop", "back"]}
			handle
			onClose={closeModal}
		>
			<View style={styles.content}>
				<CText accessibilityRole="header" style={styles.title}>
					{title}
				</CText>
				{isforProfile && (
					<View style={styles.person}>
						<IKON name="greenInfoIcon" width={36} height={36} />
						<View style={styles.names}>
							<CText style={styles.name}>
								{[props.name, props.rel_name && `(${props.rel_name})`]
									.filter(Boolean)
									.join(" ")}
							</CText>
							{props.verifiedTxt ? (
								<CText style={styles.verified}>{props.verifiedTxt}</CText>
							) : null}
						</View>
					</View>
				)}
				<CText style={styles.question}>{question}</CText>
				<CText style={styles.explanation}>{explanation}</CText>
				<View style={styles.answers}>
					<CommonButton
						primary={false}
						title={getString("cancel")}
						onPress={closeModal}
						style={styles.answer}
					/>
					<CommonButton
						title={getString("yes_remove") || "Yes Remove"}
						onPress={props.onContinuePress}
						style={[styles.answer, styles.remove]}
					/>
				</View>
			</View>
			<Loader loading={props.transParentLoader} />
		</Sheet>
	);
}

/**
 * The names column takes the width left beside the icon, so a long name wraps instead of pushing
 * past the edge. Both answers have flex 1 and share the row equally, and remove changes just the
 * colour of the confirming one.
 */
const styles = StyleSheet.create({
	content: { paddingHorizontal: 20, paddingBottom: 24 },
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	person: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		marginTop: 16,
		padding: 14,
		borderRadius: 12,
		backgroundColor: theme.colors.aliceBlue,
	},
	names: { flex: 1 },
	name: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	verified: {
		fontSize: theme.fonts.font10,
		lineHeight: 20,
		color: theme.colors.goodNews,
		textAlign: textStart,
	},
	question: {
		marginTop: 20,
		fontSize: theme.fonts.font11_5,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	explanation: {
		marginTop: 4,
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	answers: { flexDirection: "row", gap: 12, marginTop: 24 },
	answer: { flex: 1, marginBottom: 0 },
	remove: { backgroundColor: theme.colors.red },
});
