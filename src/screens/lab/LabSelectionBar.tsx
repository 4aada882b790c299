import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Pressable, StyleSheet, Text } from "react-native";
import { LocationModal } from "../../components/LocationModal";
import type { RouteParams } from "../../navigation/params";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { NextBar } from "../search/NextBar";
import { continueLabBooking, logLabChoice } from "./continueLabBooking";

interface LabSelectionBarProps {
	navigation: NavigationProp<RouteParams>;
	/** The press on what is chosen; without it only the way on is offered. */
	onClick?: () => void;
	/** On the review of the choice, from which more can be added. */
	isforselectscreen?: boolean;
	/** The older designs tell what was chosen. */
	logged?: boolean;
}

/** How much lab work is chosen, and the way on. */
export const LabSelectionBar = observer(function LabSelectionBar({
	navigation,
	onClick,
	isforselectscreen = false,
	logged,
}: LabSelectionBarProps) {
	const stores = useStores();
	const [asking, setAsking] = useState(false);
	const total = stores.bookings.getTotalSelectedCount;

	function goOn() {
		if (logged) logLabChoice(stores);
		continueLabBooking(stores, navigation, () => setAsking(true));
	}
	return (
		<>
			<NextBar
				title={getString("continue")}
				disabled={total <= 0}
				onPress={goOn}
			>
				{onClick && (
					<Pressable
						accessibilityRole="button"
						disabled={total <= 0}
						onPress={() => {
							if (logged) logLabChoice(stores, false);
							onClick();
						}}
						style={({ pressed }) => [styles.chosen, pressed && styles.pressed]}
					>
						{!isforselectscreen && (
							<Text allowFontScaling={false} style={styles.count}>
								{total}
							</Text>
						)}
						<Text
							allowFontScaling={false}
							numberOfLines={1}
							style={styles.label}
						>
							{getString(
								isforselectscreen
									? "addmore"
									: total < 2
										? "selected_item"
										: "selected_items",
							)}
						</Text>
					</Pressable>
				)}
			</NextBar>
			<LocationModal
				isLocation={asking}
				onBackClick={() => setAsking(false)}
				onLocationConfirm={() => {
					setAsking(false);
					navigation.navigate("SearchResults");
				}}
			/>
		</>
	);
});

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	chosen: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		height: 48,
		paddingHorizontal: 12,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: colors.primary,
	},
	pressed: { opacity: 0.6 },
	count: {
		minWidth: 26,
		paddingHorizontal: 6,
		borderRadius: 13,
		overflow: "hidden",
		fontSize: 14,
		lineHeight: 26,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: "center",
		backgroundColor: colors.green,
	},
	label: {
		flexShrink: 1,
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
	},
});
