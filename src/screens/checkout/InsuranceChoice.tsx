import { observer } from "mobx-react-lite";
import { StyleSheet, Text, View } from "react-native";
import { CustomToggle } from "../../components/CustomToggle";
import { IKON } from "../../components/icons";
import { isRTL } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { InsuranceFlowComponent } from "../insurance/flow/InsuranceFlowComponent";
import type { Checkout } from "./createCheckout";
import { cards } from "./styles";

/** Whether the patient's insurance pays: the switch, what came of it, and the questions in between. */
export const InsuranceChoice = observer(function InsuranceChoice({
	checkout: { insurance, single, state },
}: {
	checkout: Pick<Checkout, "insurance" | "single" | "state">;
}) {
	const { accepted_insurances } = useStores().authentication.masterData;
	const { insured, insuranceOf } = state;
	const insurer = insured?.provider_name ?? "";
	const asked = Boolean(insured || insuranceOf);
	return (
		<>
			{single.offersInsurance && (
				<View style={[cards.card, styles.row]}>
					<View style={styles.fill}>
						<Text allowFontScaling={false} style={cards.strong}>
							{getString("patient_insurance")}
						</Text>
					</View>
					<Text allowFontScaling={false} style={cards.text}>
						{getString(asked ? "yes" : "no")}
					</Text>
					<CustomToggle
						// It keeps a state of its own, which the outcome may overrule.
						key={String(asked)}
						label={getString("patient_insurance")}
						isActive={asked}
						onToggle={single.useInsurance}
					/>
				</View>
			)}
			{insured && (
				<View style={[cards.card, styles.row, styles.applied]}>
					<IKON name="insuranceIcon" width={28} height={28} />
					<View style={styles.fill}>
						<Text allowFontScaling={false} style={cards.strong}>
							{isRTL
								? `تم استخدام تأمين ${insurer} بنجاح `
								: `${insurer} insurance applied successfully `}
						</Text>
					</View>
				</View>
			)}
			{insuranceOf && (
				<InsuranceFlowComponent
					key={insuranceOf.patient.rel_id}
					selectedPatientValue={insuranceOf.patient}
					isFromAddPatient={insuranceOf.justAdded}
					isfromRefralFlow={state.isfromRefralFlow}
					acceptedCompanies={accepted_insurances}
					showChange={state.showChange}
					{...insurance}
				/>
			)}
		</>
	);
});

const styles = StyleSheet.create({
	row: { flexDirection: "row", alignItems: "center", gap: 12 },
	fill: { flex: 1 },
	applied: {
		borderColor: theme.colors.insurance_border,
		backgroundColor: "#F6FDF0",
	},
});
