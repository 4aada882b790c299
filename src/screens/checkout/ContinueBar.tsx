import { observer } from "mobx-react-lite";
import { StyleSheet, Text, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { Price } from "../../components/Price";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { costOf } from "../../utility/amounts";
import { ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TermsConsentText } from "../auth/TermsConsentText";
import type { Checkout } from "./createCheckout";
import { cards } from "./styles";
import { visitOf } from "./visit";

/** What it costs, and the way on. */
export const ContinueBar = observer(function ContinueBar({
	checkout: { several, state, onContinuePressed },
}: {
	checkout: Pick<Checkout, "several" | "state" | "onContinuePressed">;
}) {
	const stores = useStores();
	const { service, selectedPatientDetails } = stores.bookings;
	const { price, currency, sum, pricedLater } = visitOf(stores, state);
	const total =
		price === undefined
			? undefined
			: price + (state.multiPatient ? several.priceChange : 0);
	const given = state.selectedList.map(({ selectedRIds }) => selectedRIds);
	return (
		<View style={styles.foot}>
			{pricedLater && total === undefined && (
				<Text allowFontScaling={false} style={[cards.text, styles.later]}>
					{getString("price_before_paying")}
				</Text>
			)}
			<TermsConsentText style={styles.consent} loginlabelStyle={styles.terms} />
			<View style={styles.bar}>
				{(sum || total !== undefined) && (
					<View style={styles.price}>
						<Text allowFontScaling={false} style={cards.text}>
							{getString("total")}
						</Text>
						{sum ? (
							<Text allowFontScaling={false} style={styles.figure}>
								{sum}
							</Text>
						) : total && total > 0 ? (
							<Price
								// Beside each patient's tests, whose prices have their cents.
								value={
									state.multiPatient ? costOf(total) : Number(total.toFixed(2))
								}
								currency={currency}
								style={styles.figure}
							/>
						) : (
							<Text allowFontScaling={false} style={styles.figure}>
								{getString("no_charge")}
							</Text>
						)}
					</View>
				)}
				<CommonButton
					// A press that only told what was missing must not hold up the next one.
					key={[selectedPatientDetails.rel_id, ...given].join()}
					timer={2000}
					title={getString(
						service === Service.CAREGIVER ? "send_req" : "continue",
					)}
					onPress={onContinuePressed}
					style={styles.button}
				/>
			</View>
		</View>
	);
});

const styles = StyleSheet.create({
	foot: {
		gap: 8,
		paddingHorizontal: theme.pageMargin,
		paddingTop: 8,
		paddingBottom: 12,
		borderTopWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	consent: { marginTop: 0, marginHorizontal: 0 },
	later: { textAlign: "center" },
	terms: { fontSize: 12, lineHeight: 28, textAlign: "center" },
	bar: { flexDirection: "row", alignItems: "center", gap: 16 },
	price: { minWidth: 96 },
	figure: {
		fontSize: 19,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
	},
	button: { flex: 1, marginBottom: 0 },
});
