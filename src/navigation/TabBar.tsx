import type { BottomTabBarProps } from "@react-navigation/bottom-tabs";
import { useEffect, useRef } from "react";
import {
	Animated,
	Platform,
	Pressable,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { IKON } from "../components/icons";
import { isRTL } from "../platform/direction";
import { Drawing } from "../platform/svg";
import { windowWidth } from "../platform/window";
import { useStores } from "../stores/context";
import { theme } from "../theme/theme";

export type TabName =
	| "Dashboard"
	| "AppointmentListV3"
	| "PatientRecord"
	| "PharmacyV2"
	| "Profile";

const icons: Record<TabName, [plain: string, active: string]> = {
	Dashboard: ["homeServiceIcon", "activeHomeIcon"],
	AppointmentListV3: ["appntTabIcon", "activeAppntIcon"],
	PatientRecord: ["medicalTabIcon", "activeMedIcon"],
	PharmacyV2: ["PharmaIcon", "activePharmaIcon"],
	Profile: ["tabMoreIcon", "activeTabMoreIcon"],
};

const BUMP = { width: 62, height: 13 };

/** The tabs of the home, with a bump that slides along the top edge to the current one. */
export function TabBar({ state, descriptors, navigation }: BottomTabBarProps) {
	const { common, patients } = useStores();
	const tabWidth = windowWidth / state.routes.length;
	const offset = useRef(new Animated.Value(0)).current;

	useEffect(() => {
		Animated.timing(offset, {
			toValue: state.index * tabWidth * (isRTL ? -1 : 1),
			duration: 100,
			useNativeDriver: Platform.OS !== "web",
		}).start();
	}, [offset, state.index, tabWidth]);

	function press(key: string, name: string, focused: boolean) {
		const event = navigation.emit({
			type: "tabPress",
			target: key,
			canPreventDefault: true,
		});
		if (focused || event.defaultPrevented) return;
		// The screens fetch fresh data when they gain focus.
		common.refreshList = true;
		patients.setRefreshPatientStatus(true);
		common.setMedicalRefreshPage(true);
		navigation.navigate(name);
	}

	return (
		<View style={styles.bar}>
			<Animated.View
				style={[
					styles.indicator,
					{ width: tabWidth, transform: [{ translateX: offset }] },
				]}
			>
				<Drawing
					viewBox={`0 0 ${BUMP.width} ${BUMP.height}`}
					{...BUMP}
					svg={bumpShape}
				/>
				<View style={styles.dot} />
			</Animated.View>
			{state.routes.map(({ key, name }, index) => {
				const focused = index === state.index;
				return (
					<Pressable
						key={key}
						accessibilityRole="tab"
						accessibilityState={{ selected: focused }}
						style={styles.tab}
						onPress={() => press(key, name, focused)}
						onLongPress={() =>
							navigation.emit({ type: "tabLongPress", target: key })
						}
					>
						<IKON
							name={icons[name as TabName][focused ? 1 : 0]}
							width={23}
							height={23}
						/>
						<Text
							allowFontScaling={false}
							numberOfLines={1}
							style={[styles.label, focused && styles.current]}
						>
							{descriptors[key].options.title}
						</Text>
					</Pressable>
				);
			})}
		</View>
	);
}

const quarter = BUMP.width / 4;
const bumpShape = `<path fill="#fff" d="M0 ${BUMP.height}C${quarter} ${BUMP.height} ${quarter} 0 ${2 * quarter} 0S${3 * quarter} ${BUMP.height} ${4 * quarter} ${BUMP.height}z"/>`;

const styles = StyleSheet.create({
	bar: {
		flexDirection: "row",
		height: 80,
		backgroundColor: theme.colors.white,
		boxShadow: "0 -3px 12px rgba(0, 32, 75, 0.08)",
	},
	indicator: {
		position: "absolute",
		start: 0,
		top: 1 - BUMP.height,
		alignItems: "center",
	},
	dot: {
		position: "absolute",
		bottom: 0,
		width: 7,
		height: 7,
		borderRadius: 4,
		backgroundColor: theme.colors.primary,
	},
	tab: { flex: 1, alignItems: "center", paddingTop: 16, gap: 6 },
	label: {
		fontSize: theme.fonts.font10,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.baseGrey,
	},
	current: { color: theme.colors.primary },
});
