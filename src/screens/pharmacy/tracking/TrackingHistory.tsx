import { useEffect, useRef } from "react";
import { Animated, StyleSheet, Text, View } from "react-native";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { wantsLessMotion } from "../../../platform/motion";
import type { TrackingDetails } from "../../../services/pharmacy";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { look } from "../styles";

interface TrackingHistoryProps {
	numberOfNodes: number;
	parentNodeSize: number;
	/** Between two nodes. */
	lineWidth: number;
	/** How many steps are done. */
	progressList: number;
	status: TrackingDetails;
}

/** From inside the first node into the last one that is reached. */
const lengthTo = (steps: number, node: number, line: number) =>
	steps < 2 ? 0 : 11 * steps + line * (steps - 1) + (node - 11) * (steps - 2);

/** The steps of an order, over the top of its map. */
export function TrackingHistory({
	numberOfNodes,
	parentNodeSize: size,
	lineWidth,
	progressList: done,
	status: { pickup_otp, tracking_status },
}: TrackingHistoryProps) {
	const length = useRef(new Animated.Value(0)).current;
	const target = lengthTo(done, size, lineWidth);
	useEffect(() => {
		length.setValue(wantsLessMotion() ? target : 0);
		const growth = Animated.timing(length, {
			toValue: target,
			duration: wantsLessMotion() ? 0 : 3500,
			// A width is laid out, which the native driver does not do.
			useNativeDriver: false,
		});
		growth.start();
		return () => growth.stop();
	}, [length, target]);
	const nodes = Array.from({ length: numberOfNodes }, (_, at) => at);
	const texts = tracking_status?.statuses ?? [];

	return (
		<View style={styles.panel}>
			<View style={look.row}>
				<View style={look.fill}>
					<CText accessibilityRole="header" style={look.name}>
						{getString("tracking_history")}
					</CText>
				</View>
				{(pickup_otp ?? "").length > 1 && (
					<Text allowFontScaling={false} selectable style={styles.code}>
						{getString("otp")} : <Text style={styles.digits}>{pickup_otp}</Text>
					</Text>
				)}
			</View>
			<View
				style={[
					styles.bar,
					{ width: numberOfNodes * size + (numberOfNodes - 1) * lineWidth },
				]}
			>
				{nodes.map((node) => (
					<View key={node} style={styles.track}>
						{node > 0 && (
							<View style={[styles.between, { width: lineWidth }]} />
						)}
						<View style={[styles.node, { width: size, height: size }]} />
					</View>
				))}
				<Animated.View
					style={[
						styles.progress,
						{ start: size - 11, top: size / 2 - 1, width: length },
					]}
				/>
				{nodes.map((node) => (
					<View
						key={node}
						accessible
						accessibilityLabel={texts[node]}
						aria-checked={node < done}
						style={[
							styles.inner,
							node < done && styles.reached,
							{
								start: node * (size + lineWidth) + 7.5,
								width: size - 15,
								height: size - 15,
							},
						]}
					>
						{node < done && (
							<IKON name="whiteTickValue" width={10} height={10} />
						)}
					</View>
				))}
			</View>
			<View style={styles.texts}>
				{texts.map((text, at) => (
					<View
						// biome-ignore lint/suspicious/noArrayIndexKey: they stay as the server has listed them
						key={at}
						style={[
							styles.text,
							at === 1 && styles.middle,
							at > 1 && styles.end,
						]}
					>
						<CText style={styles.words}>{text}</CText>
					</View>
				))}
			</View>
		</View>
	);
}

const styles = StyleSheet.create({
	panel: {
		position: "absolute",
		top: 0,
		start: 0,
		end: 0,
		gap: 10,
		paddingVertical: 14,
		paddingHorizontal: 20,
		borderBottomLeftRadius: 20,
		borderBottomRightRadius: 20,
		backgroundColor: theme.colors.white,
		boxShadow: "0 6px 16px rgba(0, 32, 75, 0.12)",
	},
	code: { ...look.link, fontFamily: theme.fontFamily.semiBold },
	digits: { writingDirection: "ltr" },
	bar: { flexDirection: "row", alignSelf: "center", alignItems: "center" },
	track: { flexDirection: "row", alignItems: "center" },
	between: { height: 8, backgroundColor: theme.colors.purple },
	node: { borderRadius: 12, backgroundColor: theme.colors.purple },
	progress: {
		position: "absolute",
		height: 2,
		backgroundColor: theme.colors.primary,
	},
	inner: {
		position: "absolute",
		top: 7.5,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 8,
		backgroundColor: "#C9D6E4",
	},
	reached: { backgroundColor: theme.colors.primary },
	texts: { flexDirection: "row" },
	text: { flex: 1, alignItems: "flex-start" },
	middle: { alignItems: "center" },
	end: { alignItems: "flex-end" },
	words: { fontSize: 12, lineHeight: 19, color: theme.colors.titleBlue },
});
