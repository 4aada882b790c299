import type { NavigationProp } from "@react-navigation/native";
import { useRef } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import { Price } from "../../components/Price";
import type { RouteParams } from "../../navigation/params";
import { isRTL, textStart } from "../../platform/direction";
import type {
	CaregiverDetails,
	CaregiverDuration,
} from "../../services/homeCare";
import { useStepUntilClosed } from "../../stores/bookingPages";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { ServicesType } from "../../utility/enums";
import { getString } from "../../utility/language";
import { withAccount } from "../home/productRouter";
import { CareCard, care } from "./CareCard";

interface CaregiverTaskDetailsProps {
	navigation: NavigationProp<RouteParams>;
	route: { params?: { package_code?: string } };
}

const lengthOf = ({ week, hours }: CaregiverDuration) =>
	[week, hours].filter(Boolean).join(" - ");

/** What one package covers, and for how long it can be had. */
export function CaregiverTaskDetails({
	navigation,
	route: { params },
}: CaregiverTaskDetailsProps) {
	const stores = useStores();
	const { bookings } = stores;
	const offer = useOffer(() =>
		bookings.careGiverDetails({ package_code: params?.package_code }),
	);
	useStepUntilClosed();

	const leaving = useRef(false);
	async function choose(
		{ code }: CaregiverDetails,
		duration: CaregiverDuration,
	) {
		if (leaving.current || !navigation.isFocused()) return;
		leaving.current = true;
		bookings.setService(ServicesType.CAREGIVER);
		bookings.setCareGiverTask({
			pack_price: duration.price,
			pkg_code: code,
			price_index: duration.price_index,
		});
		bookings.sessionPlan = {
			title: lengthOf(duration),
			ttl_prc: duration.price?.toString(),
		};
		const { to } = await withAccount(stores, { to: "CommonPatientDetails" });
		leaving.current = false;
		navigation.navigate(to as "CommonPatientDetails");
	}

	return (
		<PageView pageTitle={getString("details")}>
			<Offered offer={offer}>
				{(details) => (
					<ScrollView
						showsVerticalScrollIndicator={false}
						contentContainerStyle={care.page}
					>
						<CareCard item={details}>
							{details.includes?.length ? (
								<View style={styles.includes}>
									<CText style={care.title}>{getString("includes")}</CText>
									{details.includes.map((line) => (
										<View key={line} style={styles.included}>
											<View style={styles.tick}>
												<IKON name="whiteTickValue" width={10} height={10} />
											</View>
											<View style={styles.fill}>
												<CText style={care.text}>{line}</CText>
											</View>
										</View>
									))}
								</View>
							) : null}
						</CareCard>
						<CText accessibilityRole="header" style={care.heading}>
							{getString("select_duration")}
						</CText>
						{details.durations?.map((duration) => (
							<Pressable
								key={`${duration.price_index} ${duration.week}`}
								accessibilityRole="button"
								onPress={() => choose(details, duration)}
								style={({ pressed }) => [
									care.card,
									styles.duration,
									pressed && styles.pressed,
								]}
							>
								<CText style={[care.title, styles.week]}>
									{lengthOf(duration)}
								</CText>
								<View style={styles.price}>
									<IKON name="priceTag" width={25} height={25} />
									<CText style={care.text}>{duration.price_text}</CText>
									<View style={styles.fill}>
										<Price
											value={duration.price}
											currency={duration.currency}
											style={styles.amount}
											size={15}
										/>
									</View>
									<View style={styles.arrow}>
										<IKON
											name="InsuranceArrow"
											width={20}
											height={20}
											stroke={colors.white}
											style={isRTL && styles.mirrored}
										/>
									</View>
								</View>
							</Pressable>
						))}
					</ScrollView>
				)}
			</Offered>
		</PageView>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	fill: { flex: 1, alignItems: "flex-start" },
	includes: {
		gap: 10,
		padding: 16,
		borderTopWidth: 1,
		borderColor: colors.cardBorder,
	},
	included: { flexDirection: "row", alignItems: "center", gap: 10 },
	tick: {
		width: 20,
		height: 20,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 10,
		backgroundColor: colors.green,
	},
	duration: { gap: 10, padding: 12 },
	week: { paddingHorizontal: 4 },
	price: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		paddingStart: 12,
		borderRadius: 12,
		overflow: "hidden",
		backgroundColor: colors.aliceBlue,
	},
	amount: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	arrow: {
		width: 48,
		height: 48,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: colors.primary,
	},
	mirrored: { transform: [{ scaleX: -1 }] },
	pressed: { opacity: 0.7 },
});
