import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useRef, useState } from "react";
import {
	Image,
	type ImageSourcePropType,
	Pressable,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { Loader } from "../../components/Loader";
import { Timer } from "../../components/Timer";
import { goBackBy, leaveToTabs, toHome } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { useLater } from "../../navigation/useLater";
import { useAwake } from "../../platform/awake";
import { useStores } from "../../stores/context";
import { canBePaid, orderView, payOrder } from "../../stores/pharmacyOrder";
import { theme } from "../../theme/theme";
import { ORDER_STATUS as Order } from "../../utility/enums";
import { getString } from "../../utility/language";
import { sameId } from "../../utility/sameId";
import { TOAST_REF } from "../../utility/toastRef";
import { OrderFrame, type OrderPageProps, ofOrder } from "./OrderFrame";
import { look } from "./styles";
import { useFresh } from "./useFresh";

const waiting: string[] = [Order.REQUESTED, Order.ACKNOWLEDGED];
/** What this page leads to when the order is further than it shows. */
const further = ["TrackingScreen", "Completed", "Cancelled"];

const UNTIL_PAYMENT = 3000;
const UNTIL_LEFT = 1000;

/** Follows an order from its request until it can be paid for, or cannot be had. */
function useWaiting({ orderId, navigation }: OrderPageProps) {
	const { pharmacy } = useStores();
	const later = useLater();
	const [phase, setPhase] = useState<"asking" | "known" | "failed">("asking");
	const [failure, setFailure] = useState<string>();
	/** From the press until the page has gone, or the server has refused. */
	const [cancelling, setCancelling] = useState(false);
	/** The moment at which nobody had accepted; news that comes later wins. */
	const [over, setOver] = useState<number>();
	const rounds = useRef(0);

	const { orderStatus, paymentUrl, expiresAt } = pharmacy;
	const own = sameId(pharmacy.orderId, orderId);
	const ended =
		waiting.includes(orderStatus) && over !== undefined && over === expiresAt;
	const status = ended ? Order.NOPHARM : orderStatus;
	const next = orderView(status).to;
	const accepted = next === "Payment";
	const payable = accepted && canBePaid(paymentUrl);

	async function ask() {
		rounds.current += 1;
		const round = rounds.current;
		setPhase("asking");
		pharmacy.setOrderId(orderId);
		pharmacy.setOrderIdFromSocket("");
		const { error, message } = await pharmacy.getOrderStatus(orderId);
		if (round !== rounds.current) return;
		setFailure(message);
		setPhase(error ? "failed" : "known");
	}
	const focused = useFresh(ask);

	// Paid on another device, on its way or cancelled: another page tells that.
	const elsewhere = phase === "known" && further.includes(next);
	const moved = elsewhere && own && !cancelling;
	useEffect(() => {
		if (focused && moved)
			navigation.replace(next as "TrackingScreen", { order_id: orderId });
	}, [focused, moved, next, navigation, orderId]);

	function pay() {
		if (!payable || cancelling) return;
		pharmacy.setIsFromDashboard(false);
		payOrder(orderId, paymentUrl);
	}
	const payNow = useRef(pay);
	payNow.current = pay;
	const due = focused && own && payable && phase === "known" && !cancelling;
	useEffect(() => {
		if (!due) return;
		const timer = setTimeout(() => payNow.current(), UNTIL_PAYMENT);
		return () => clearTimeout(timer);
	}, [due]);

	/** To the list if the order was opened from it, else past the prescription that it was made from. */
	function toOrders() {
		pharmacy.stepDone();
		const { routes } = navigation.getState();
		if (routes.some(({ name }) => name === "PrescriptionOrders"))
			return navigation.popTo("PrescriptionOrders");
		const made = routes.at(-2)?.name === "PharmacyPrescriptionDetails";
		goBackBy(navigation, made ? 2 : 1);
	}

	async function cancel() {
		if (cancelling) return;
		setCancelling(true);
		const { error, message, response } = await pharmacy.cancelOrder(orderId);
		if (error) {
			setCancelling(false);
			TOAST_REF.ShowToastFunction(message || undefined, 2000);
			return ask();
		}
		const told = response?.messsage || response?.message || message;
		if (told) TOAST_REF.ShowToastFunction(told, 2000);
		later(UNTIL_LEFT, toOrders);
	}

	// What was so before the answer holds nobody: on a dead line that can take a minute.
	const bound = phase === "known" && (waiting.includes(status) || payable);
	return {
		phase,
		failure,
		status,
		expiresAt,
		cancelling,
		elsewhere,
		canGoBack: !bound && !cancelling,
		isWaiting: waiting.includes(status),
		accepted,
		payable,
		ask,
		pay,
		cancel,
		toOrders,
		timeIsUp: () => setOver(expiresAt),
		home: () => toHome(navigation),
		back() {
			if (bound || cancelling) return;
			pharmacy.stepDone();
			leaveToTabs(navigation);
		},
	};
}

const outcomes: Record<string, [picture: ImageSourcePropType, text: string]> = {
	[Order.NOMED]: [ImageAssets.medicine, "med_not_available"],
	[Order.NOFLEET]: [ImageAssets.scooter, "driver_not_available"],
};

/** An order that a pharmacy has still to accept. */
export const PharmacyCommonComponent = ofOrder(
	observer(function PharmacyCommonComponent(props: OrderPageProps) {
		const order = useWaiting(props);
		const { phase, status, cancelling } = order;
		useBackPress(order.back);
		useAwake();
		const known = phase === "known";
		return (
			<OrderFrame
				title={getString("your_req")}
				onBack={order.canGoBack ? order.back : undefined}
				busy={cancelling}
			>
				{order.elsewhere ? null : phase === "asking" ? (
					<Loader size="large" />
				) : phase === "failed" ? (
					<APIErrorComponent
						message={order.failure}
						fetchDataAgain={order.ask}
					/>
				) : order.isWaiting ? (
					<Waiting expiresAt={order.expiresAt} onEnd={order.timeIsUp} />
				) : order.accepted ? (
					<Outcome
						picture={ImageAssets.pharmacyImg}
						onPress={order.payable ? order.pay : undefined}
					>
						<CText style={styles.text}>{getString("your_req")}</CText>
						<CText accessibilityRole="header" style={styles.accepted}>
							{getString("pharm_accptd")}
						</CText>
					</Outcome>
				) : (
					<Outcome picture={outcomes[status]?.[0] ?? ImageAssets.pharmacyImg}>
						<CText accessibilityRole="header" style={styles.title}>
							{getString(outcomes[status]?.[1] ?? "pharm_not_available")}
						</CText>
					</Outcome>
				)}
				{phase !== "asking" && !order.payable && !order.elsewhere && (
					<View style={look.foot}>
						<View style={look.buttons}>
							<CommonButton
								primary={order.isWaiting}
								title={getString("home")}
								onPress={order.home}
								style={look.button}
							/>
							{known && !order.accepted && (
								<CommonButton
									primary={!order.isWaiting}
									title={getString(order.isWaiting ? "cancel_req" : "presc")}
									onPress={order.isWaiting ? order.cancel : order.toOrders}
									style={look.button}
								/>
							)}
						</View>
					</View>
				)}
			</OrderFrame>
		);
	}),
);

function Waiting({
	expiresAt,
	onEnd,
}: {
	/** Without it nobody knows how long it may take. */
	expiresAt?: number;
	onEnd: () => void;
}) {
	const left = expiresAt
		? Math.max(0, Math.round((expiresAt - Date.now()) / 1000))
		: 0;
	return (
		<ScrollView contentContainerStyle={styles.middle}>
			<CText style={styles.text}>{getString("pharm_check")}</CText>
			<CText accessibilityRole="header" style={styles.title}>
				{getString("med_availability")}
			</CText>
			<Image source={ImageAssets.clock_animatied} style={styles.clock} />
			{expiresAt !== undefined && (
				<Timer
					key={expiresAt}
					initialMinute={Math.floor(left / 60)}
					initialSeconds={left % 60}
					callback={onEnd}
					textStyle={styles.count}
				/>
			)}
			<CText style={styles.text}>{getString("waiting_for_pharm")}</CText>
			<Image
				source={ImageAssets.background}
				resizeMode="contain"
				style={styles.street}
			/>
		</ScrollView>
	);
}

const Outcome = ({
	picture,
	onPress,
	children,
}: {
	picture: ImageSourcePropType;
	onPress?: () => void;
	children: ReactNode;
}) => (
	<Pressable
		accessibilityRole={onPress ? "button" : undefined}
		disabled={!onPress}
		onPress={onPress}
		style={styles.middle}
	>
		<Image source={picture} resizeMode="contain" style={styles.picture} />
		{children}
	</Pressable>
);

const styles = StyleSheet.create({
	middle: {
		flexGrow: 1,
		alignItems: "center",
		justifyContent: "center",
		paddingHorizontal: 32,
	},
	text: {
		fontSize: 15,
		lineHeight: 25,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	title: {
		marginTop: 4,
		fontSize: 20,
		lineHeight: 32,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	accepted: {
		marginTop: 4,
		fontSize: 22,
		lineHeight: 34,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.goodNews,
		textAlign: "center",
	},
	clock: { width: 120, height: 120, marginTop: 28 },
	count: {
		marginVertical: 12,
		fontSize: 28,
		color: theme.colors.blueText,
	},
	street: { width: "100%", height: 140, marginTop: 28 },
	picture: { width: 220, height: 180, marginBottom: 24 },
});
