import type { StackNavigationProp } from "@react-navigation/stack";
import { useEffect, useRef } from "react";
import {
	Animated,
	Easing,
	Image,
	Platform,
	Pressable,
	StyleSheet,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import type { RouteParams } from "../../navigation/params";
import { _gotowithparams } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { useLater } from "../../navigation/useLater";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { leaveOrder } from "./leaveOrder";
import { type OrderPageProps, ofOrder } from "./OrderFrame";

/** Says that something went well, and goes on by itself or with a tap. */
function SuccessMoment({
	lines: [first, second],
	navigation,
	onDone,
}: {
	lines: [string, string];
	navigation: StackNavigationProp<RouteParams>;
	onDone: () => void;
}) {
	const stores = useStores();
	const shown = useRef(new Animated.Value(0)).current;
	const done = useRef(false);
	const later = useLater();
	function goOn() {
		if (done.current) return;
		done.current = true;
		onDone();
	}
	const latest = useRef(goOn);
	latest.current = goOn;
	useBackPress(() => {
		done.current = true;
		leaveOrder(stores, navigation);
	});
	useEffect(() => {
		later(3000, () => latest.current());
		const zoom = Animated.timing(shown, {
			toValue: 1,
			duration: 500,
			easing: Easing.in(Easing.ease),
			useNativeDriver: Platform.OS !== "web",
		});
		zoom.start();
		return () => zoom.stop();
	}, [later, shown]);
	const translateY = shown.interpolate({
		inputRange: [0, 1],
		outputRange: [160, 0],
	});

	return (
		<Pressable accessibilityRole="button" onPress={goOn} style={styles.page}>
			<Animated.View
				style={{
					opacity: shown,
					transform: [{ translateY }, { scale: shown }],
				}}
			>
				<Image
					source={ImageAssets.ConfirmScreenImg}
					resizeMode="contain"
					style={styles.picture}
				/>
			</Animated.View>
			<CText style={styles.line}>{getString(first)}</CText>
			<CText accessibilityRole="header" style={[styles.line, styles.title]}>
				{getString(second)}
			</CText>
		</Pressable>
	);
}

/** An order is paid for. */
export const OrderSuccessScreen = ofOrder(function OrderSuccessScreen({
	orderId,
	navigation,
}: OrderPageProps) {
	const { pharmacy } = useStores();
	return (
		<SuccessMoment
			lines={["your_payment", "successfull"]}
			navigation={navigation}
			onDone={() => {
				pharmacy.stepDone();
				_gotowithparams(navigation, "TrackingScreen", { order_id: orderId });
			}}
		/>
	);
});

/** An order has arrived. */
export const OrderDeliverySuccess = ofOrder(function OrderDeliverySuccess({
	orderId,
	navigation,
}: OrderPageProps) {
	return (
		<SuccessMoment
			lines={["order_delivery", "successfull"]}
			navigation={navigation}
			onDone={() =>
				navigation.replace("Completed", {
					order_id: orderId,
					isFromTracking: true,
				})
			}
		/>
	);
});

const styles = StyleSheet.create({
	page: {
		flex: 1,
		alignItems: "center",
		justifyContent: "center",
		padding: 32,
		backgroundColor: theme.colors.white,
	},
	picture: { width: 240, height: 160, marginBottom: 28 },
	line: {
		fontSize: 16,
		lineHeight: 26,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	title: { fontSize: 22, lineHeight: 34, fontFamily: theme.fontFamily.bold },
});
