import { useIsFocused } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { Loader } from "../../components/Loader";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { LoadedPage } from "../web/LoadedPage";
import { CancelQuestion } from "./CancelQuestion";
import { leaveToBelow } from "./leaveBooking";
import { isOwnPage } from "./outcome";
import { usePayment } from "./usePayment";

interface PaymentProps {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: RouteParams["Payment"] };
}

const unreachable = () => ({
	picture: "no_internet_icon" as const,
	title: getString("payment_unreachable"),
	lines: [getString("payment_unreachable_note")],
});

/** The operator's payment page: of a booking, or as a page that leads on by itself. */
export function Payment({ navigation, route: { params = {} } }: PaymentProps) {
	// A booking whose answer named neither page nor id is one all the same.
	return "paymentUrl" in params ? (
		// Another booking to pay is another page, with an outcome of its own.
		<BookingPayment
			key={params.paymentUrl ?? params.bookingid}
			navigation={navigation}
			params={params}
		/>
	) : (
		<PaymentPage navigation={navigation} url={params.url ?? ""} />
	);
}

const BookingPayment = observer(function BookingPayment({
	navigation,
	params,
}: {
	navigation: PaymentProps["navigation"];
	params: NonNullable<RouteParams["Payment"]>;
}) {
	const payment = usePayment(navigation, params);
	const [step] = useState(useStores().bookings.getStepIndex + 1);
	useBackPress(payment.back);

	return (
		<PageView
			pageTitle={getString("payment_details")}
			stepIndex={step}
			showShadow={params.isPharmacy}
			bgWhiteColor
			addBackClick
			backClick={payment.back}
		>
			{payment.phase === "leaving" ? (
				<Loader size="large" />
			) : (
				<LoadedPage
					key={payment.attempt}
					uri={payment.address}
					incognito
					applePay
					failure={unreachable()}
					onNavigate={payment.follow}
				/>
			)}
			<CancelQuestion
				visible={payment.phase === "asking"}
				onStay={payment.stay}
				onCancel={payment.cancel}
			/>
		</PageView>
	);
});

/** A payment that a web page has handed over. It tells by its address when it is through. */
const PaymentPage = observer(function PaymentPage({
	navigation,
	url,
}: {
	navigation: PaymentProps["navigation"];
	url: string;
}) {
	const stores = useStores();
	const focused = useIsFocused();
	const [address, setAddress] = useState(url);
	const through = isOwnPage(address, url) && /home|my-talvo/.test(address);
	useBackPress(() => leaveToTabs(navigation));

	useEffect(() => {
		if (!focused || (url && !through)) return;
		Object.assign(stores.common, {
			reLoaderFromPayment: false,
			isPayment: false,
		});
		leaveToBelow(stores, navigation);
	}, [focused, through, url, stores, navigation]);

	return (
		<SafeAreaView style={styles.page}>
			<LoadedPage
				uri={url}
				incognito
				applePay
				failure={unreachable()}
				onLeave={() => leaveToTabs(navigation)}
				onNavigate={setAddress}
			/>
		</SafeAreaView>
	);
});

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
});
