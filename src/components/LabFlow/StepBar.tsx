import { LinearGradient } from "expo-linear-gradient";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { isRTL } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { IKON } from "../icons";
import { MapView } from "../MapView";
import { Sheet } from "../Sheet";

const STEPS_OF_SIGN_UP = 4;

export interface StepBarProps {
	/** Counted from 1. */
	stepIndex: number;
	isForSignUp?: boolean;
	/** Shows where a home service takes place, and lets people change it. */
	showMap?: boolean;
	onConfirmLocation?: () => void;
}

/** How far a booking has come. */
export const StepBar = observer(function StepBar({
	stepIndex,
	isForSignUp = false,
	showMap = false,
	onConfirmLocation,
}: StepBarProps) {
	const { bookings, talvo } = useStores();
	const [map, setMap] = useState(false);
	const steps = isForSignUp
		? STEPS_OF_SIGN_UP
		: ((bookings.serviceUsed || undefined)?.booking_steps ?? 0);
	if (!(steps > 0)) return null;
	// Some services do not count their payment, which is a page like the others.
	const step = Math.min(stepIndex, steps);

	const { currLocationDetails, addressLabel } = talvo.getLocation;
	const place = currLocationDetails
		? addressLabel || currLocationDetails
		: getString("select_location");
	const closeMap = () => setMap(false);

	return (
		<View style={styles.bar}>
			<View style={styles.line}>
				<Text allowFontScaling={false} style={styles.steps}>
					<Text style={styles.step}>
						{getString("step")} {step}
					</Text>{" "}
					{getString("of")} {steps}
				</Text>
				{showMap && (
					<View style={styles.place}>
						<CText style={styles.from}>
							{getString("sample_collection_from") || "Sample collection from"}
						</CText>
						<Pressable
							accessibilityRole="button"
							hitSlop={{ top: 12, bottom: 12 }}
							onPress={() => setMap(true)}
							style={styles.address}
						>
							<IKON name="locationMarkerIcon" width={20} height={20} />
							<Text
								allowFontScaling={false}
								numberOfLines={1}
								style={styles.addressText}
							>
								{place}
							</Text>
							<IKON name="BlueDropDownDownArrow" width={18} height={18} />
						</Pressable>
					</View>
				)}
			</View>
			<View
				accessibilityRole="progressbar"
				accessibilityValue={{ min: 0, max: steps, now: step }}
				style={styles.track}
			>
				<LinearGradient
					colors={["#2AF598", "#08B3E5"]}
					start={{ x: isRTL ? 1 : 0, y: 0 }}
					end={{ x: isRTL ? 0 : 1, y: 0 }}
					style={{
						height: "100%",
						width: `${(100 / steps) * step}%`,
					}}
				/>
			</View>
			<Sheet visible={map} place="full" closesBy={["back"]} onClose={closeMap}>
				<MapView
					onBack={closeMap}
					onLocationConfirm={() => {
						closeMap();
						onConfirmLocation?.();
					}}
				/>
			</Sheet>
		</View>
	);
});

const styles = StyleSheet.create({
	bar: {
		gap: 8,
		paddingTop: 4,
		paddingHorizontal: theme.pageMargin,
		paddingBottom: 12,
	},
	line: {
		flexDirection: "row",
		alignItems: "flex-end",
		justifyContent: "space-between",
	},
	steps: {
		fontSize: 13,
		lineHeight: 22,
		fontFamily: theme.fontFamily.semiBold,
		color: "#666666",
	},
	step: { fontFamily: theme.fontFamily.bold, color: theme.colors.goodNews },
	place: { alignItems: "flex-end" },
	from: {
		fontSize: theme.fonts.font10,
		fontStyle: "italic",
		fontFamily: theme.fontFamily.light,
		color: theme.colors.ash,
	},
	address: { flexDirection: "row", alignItems: "center", gap: 2 },
	addressText: {
		maxWidth: 100,
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.titleBlue,
		textDecorationLine: "underline",
	},
	track: {
		alignItems: "flex-start",
		height: 4,
		borderRadius: 2,
		overflow: "hidden",
		backgroundColor: "#ccc",
	},
});
