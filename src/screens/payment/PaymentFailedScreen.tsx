import type { StackNavigationProp } from "@react-navigation/stack";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { SupportContact } from "../../components/SupportContact";
import type { RouteParams } from "../../navigation/params";
import { toHome } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { builtInText } from "../../utility/builtInTexts";
import { getString } from "../../utility/language";
import { leaveBooking, leaveToBelow } from "./leaveBooking";
import { OutcomePage } from "./OutcomePage";

/** The payment did not go through, and nothing is booked. */
export function PaymentFailedScreen({
	navigation,
	route: { params },
}: {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: RouteParams["PaymentFailedScreen"] };
}) {
	const stores = useStores();
	function home() {
		leaveBooking(stores);
		toHome(navigation);
	}
	const back = () => leaveToBelow(stores, navigation);
	useBackPress(back);
	/** The page that the payment was opened from, unless that is the home itself. */
	const [canTryAgain] = useState(() => {
		const below = navigation.getState().routes.at(-2)?.name;
		return !params?.alone && below !== undefined && below !== "TabNavigator";
	});

	const again = params?.again;

	return (
		<OutcomePage
			icon="payment_failed_icon"
			title={getString("paymntFailed")}
			message={getString("payment_fail_message")}
			onBack={back}
			ways={[
				...(canTryAgain || again
					? [
							{
								title: getString("try_again"),
								go: () =>
									again
										? navigation.replace("Payment", again)
										: navigation.goBack(),
							},
						]
					: []),
				{
					title: getString("back_to_home") || builtInText("back_to_home"),
					go: home,
				},
			]}
		>
			<View style={styles.contact}>
				<CText style={styles.query}>
					{getString("query") || builtInText("query")}
				</CText>
				<SupportContact />
			</View>
		</OutcomePage>
	);
}

const styles = StyleSheet.create({
	contact: { marginTop: 28 },
	query: {
		fontSize: 14,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
