import type { StackNavigationProp } from "@react-navigation/stack";
import { useState } from "react";
import { ScrollView, StatusBar, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { HeaderTitle } from "../../components/HeaderTitle";
import { IKON } from "../../components/icons";
import { SupportContact } from "../../components/SupportContact";
import type { RouteParams } from "../../navigation/params";
import { _goto } from "../../navigation/service";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { builtInText } from "../../utility/builtInTexts";
import { getString } from "../../utility/language";
import { useBackPress } from "../search/choosing";
import { leaveBooking } from "./leaveBooking";

/** The payment did not go through, and nothing is booked. */
export function PaymentFailedScreen({
	navigation,
}: {
	navigation: StackNavigationProp<RouteParams>;
}) {
	const stores = useStores();
	function home() {
		leaveBooking(stores);
		_goto(navigation, "TabNavigator", true);
	}
	useBackPress(home);
	/** The page that the payment was opened from, unless that is the home itself. */
	const [canTryAgain] = useState(() => {
		const below = navigation.getState().routes.at(-2)?.name;
		return below !== undefined && below !== "TabNavigator";
	});

	return (
		<SafeAreaView edges={["bottom", "left", "right"]} style={styles.page}>
			<StatusBar
				translucent
				backgroundColor="transparent"
				barStyle="dark-content"
			/>
			<HeaderTitle
				leftBtn
				leftOnpress={home}
				centerText={getString("payment")}
				ignoreBottomLine
			/>
			<ScrollView contentContainerStyle={styles.middle}>
				<IKON name="payment_failed_icon" width={189} height={190} />
				<CText accessibilityRole="header" style={styles.title}>
					{getString("paymntFailed")}
				</CText>
				<CText style={styles.message}>
					{getString("payment_fail_message")}
				</CText>
				<View style={styles.contact}>
					<CText style={styles.query}>
						{getString("query") || builtInText("query")}
					</CText>
					<SupportContact />
				</View>
			</ScrollView>
			<View style={styles.ways}>
				{canTryAgain && (
					<CommonButton
						title={getString("try_again")}
						onPress={() => navigation.goBack()}
						style={styles.way}
					/>
				)}
				<CommonButton
					primary={!canTryAgain}
					title={getString("back_to_home") || builtInText("back_to_home")}
					onPress={home}
					style={styles.way}
				/>
			</View>
		</SafeAreaView>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	middle: {
		flexGrow: 1,
		alignItems: "center",
		justifyContent: "center",
		paddingHorizontal: 32,
	},
	title: {
		marginTop: 24,
		fontSize: 20,
		lineHeight: 31,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	message: {
		marginTop: 6,
		fontSize: 14,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	contact: { marginTop: 28 },
	query: {
		fontSize: 14,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	ways: { gap: 12, paddingHorizontal: 20, paddingBottom: 20 },
	way: { marginBottom: 0 },
});
