import { useEffect, useRef, useState } from "react";
import {
	Animated,
	PanResponder,
	Platform,
	Pressable,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { links } from "../../../platform/links";
import { useWindow } from "../../../platform/window";
import type { TrackingDetails } from "../../../services/pharmacy";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { Lines } from "../PrescriptionHead";
import { PriceListCard } from "../PriceListCard";
import { look } from "../styles";

const share =
	Platform.OS === "ios" ? { low: 6.5, high: 1.7 } : { low: 5.5, high: 1.6 };
const PULL = 20;

/** The order's own words, in a card over the bottom of its map. */
export function OrderDetailsModal({
	orderDetails: order,
}: {
	orderDetails: TrackingDetails;
}) {
	const { height } = useWindow();
	const [open, setOpen] = useState(false);
	const raised = useRef(new Animated.Value(0)).current;

	// Once its new content is there: a value that nothing shows any more stands still.
	useEffect(() => {
		const move = Animated.timing(raised, {
			toValue: open ? 1 : 0,
			duration: 450,
			useNativeDriver: false,
		});
		move.start();
		return () => move.stop();
	}, [open, raised]);
	const pull = useRef(
		PanResponder.create({
			onMoveShouldSetPanResponder: (_, { dy }) => Math.abs(dy) > 4,
			onPanResponderRelease: (_, { dy }) => {
				if (dy < -PULL) setOpen(true);
				else if (dy > 0) setOpen(false);
			},
		}),
	).current;

	const panel = {
		height: raised.interpolate({
			inputRange: [0, 1],
			outputRange: [height / share.low, height / share.high],
		}),
	};
	const fold = (
		<Pressable
			accessibilityRole="button"
			aria-expanded={open}
			hitSlop={8}
			onPress={() => setOpen(!open)}
			style={styles.fold}
		>
			<IKON
				name={open ? "BlueDownIcon" : "BlueUpIcon"}
				width={14}
				height={14}
			/>
			<CText style={look.link}>
				{getString(open ? "hide_detail" : "order_details")}
			</CText>
		</Pressable>
	);

	if (open)
		return (
			<View style={[styles.card, styles.white]}>
				<Animated.View style={panel}>
					<View {...pull.panHandlers}>{fold}</View>
					<ScrollView contentContainerStyle={styles.details}>
						<View style={look.card}>
							<CText accessibilityRole="header" style={look.title}>
								{getString("order_details")}
							</CText>
							<Lines rows={order.order_details} />
						</View>
						{order.price_details && (
							<PriceListCard
								priceDetails={order.price_details}
								headerTextColor={theme.colors.blueText}
							/>
						)}
					</ScrollView>
				</Animated.View>
			</View>
		);
	return (
		<View {...pull.panHandlers} style={styles.card}>
			<View style={[look.row, styles.head]}>
				<View style={look.fill}>
					<CText style={styles.text}>{order.header_text}</CText>
					<CText style={[styles.text, styles.strong]}>
						{order.header_sub_text}
					</CText>
				</View>
				{order.mobile_number ? (
					<Pressable
						accessibilityRole="button"
						accessibilityLabel={order.mobile_number}
						onPress={() => links.open(`tel:${order.mobile_number}`)}
						style={({ pressed }) => [styles.call, pressed && look.pressed]}
					>
						<IKON name="Telephone" width={22} height={22} />
					</Pressable>
				) : null}
			</View>
			<Animated.View style={[styles.low, panel]}>
				<CText style={look.text}>{order.estimation?.key}</CText>
				<CText style={styles.estimate}>{order.estimation?.value}</CText>
				{fold}
			</Animated.View>
		</View>
	);
}

const styles = StyleSheet.create({
	card: {
		position: "absolute",
		bottom: 0,
		start: 0,
		end: 0,
		overflow: "hidden",
		borderTopLeftRadius: 24,
		borderTopRightRadius: 24,
		backgroundColor: theme.colors.primary,
	},
	white: { backgroundColor: theme.colors.white },
	head: { paddingVertical: 14, paddingHorizontal: 20 },
	text: { fontSize: 14, lineHeight: 22, color: theme.colors.white },
	strong: { fontSize: 16, lineHeight: 25, fontFamily: theme.fontFamily.bold },
	call: {
		width: 46,
		height: 46,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 14,
		backgroundColor: theme.colors.white,
	},
	low: {
		justifyContent: "center",
		paddingHorizontal: 20,
		backgroundColor: theme.colors.white,
	},
	estimate: {
		fontSize: 22,
		lineHeight: 34,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
	},
	fold: {
		flexDirection: "row",
		alignItems: "center",
		alignSelf: "center",
		gap: 8,
		paddingVertical: 12,
		paddingHorizontal: 20,
	},
	details: { gap: 12, paddingHorizontal: 16, paddingBottom: 32 },
});
