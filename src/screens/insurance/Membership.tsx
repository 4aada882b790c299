import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { FieldError } from "../../components/FieldError";
import { RadioRow } from "../../components/RadioRow";
import { textStart } from "../../platform/direction";
import type { MembershipDetails } from "../../services/family";
import { theme } from "../../theme/theme";
import { isolated } from "../../utility/isolated";
import { getString } from "../../utility/language";
import type { MembershipEntry } from "./InsuranceErrorModels";

/** Label and value, two beside one another. */
export const Pairs = ({ pairs }: { pairs: [string, string | undefined][] }) => (
	<View style={styles.pairs}>
		{pairs.map(([label, value]) => (
			<View key={label} style={styles.pair}>
				<CText style={styles.label}>{label}</CText>
				<CText style={styles.value}>{isolated(value ?? "")}</CText>
			</View>
		))}
	</View>
);

/** Whose membership it is, and how far it reaches. */
export const MembershipPairs = ({
	details,
}: {
	details: MembershipDetails;
}) => (
	<Pairs
		pairs={[
			[getString("full_Name"), details.fullName],
			[getString("insurance_company"), details.provider_name],
			[getString("plan_type"), details.memberClass],
			[getString("end_Date"), details.endDate],
			[getString("date_birth"), details.DOB],
			[getString("gender"), details.Gender],
		]}
	/>
);

/** One of several memberships, with what its check has brought. */
export function Membership({
	entry,
	chosen,
	keepsFault = false,
	onPress,
	children,
}: {
	entry: MembershipEntry;
	chosen: boolean;
	/** What was wrong stays while another one is looked at. */
	keepsFault?: boolean;
	onPress: () => void;
	/** In place of whose it is, once it can be used. */
	children?: ReactNode;
}) {
	const details = entry.insuranceDetails;
	const known = children ? entry.isEligible : details?.memberID;
	return (
		<View>
			<View style={[styles.card, chosen && styles.chosen]}>
				<RadioRow
					label={entry.id}
					chosen={chosen}
					onPress={onPress}
					style={styles.line}
					labelStyle={styles.id}
				/>
				{chosen && known && details ? (
					<View style={styles.details}>
						{children ?? (
							<>
								<CText style={styles.heading}>
									{getString("insurance_account_details")}
								</CText>
								<MembershipPairs details={details} />
							</>
						)}
					</View>
				) : null}
			</View>
			{(chosen || keepsFault) && (
				<FieldError text={entry.errorMsg} style={styles.error} />
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	card: {
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.borderGray,
		backgroundColor: theme.colors.white,
	},
	chosen: {
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.newSkyColor,
	},
	line: { minHeight: 52 },
	id: {
		fontSize: theme.fonts.font11_5,
		fontFamily: theme.fontFamily.medium,
	},
	details: {
		paddingVertical: 14,
		borderTopWidth: 1,
		borderColor: theme.colors.blueBorderText,
	},
	heading: {
		marginBottom: 10,
		fontSize: theme.fonts.font11,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	pairs: { flexDirection: "row", flexWrap: "wrap", rowGap: 12 },
	pair: { width: "50%", paddingEnd: 8 },
	label: {
		fontSize: theme.fonts.font10,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	value: {
		fontSize: theme.fonts.font10_5,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	error: {
		marginTop: 6,
		marginBottom: 6,
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
	},
});
