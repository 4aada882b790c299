import type { BottomTabBarProps } from "@react-navigation/bottom-tabs";
import { TabActions } from "@react-navigation/native";
import { LinearGradient } from "expo-linear-gradient";
import { memo, useEffect, useRef, useState } from "react";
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
import { storage } from "../platform/storage";
import { Drawing } from "../platform/svg";
import { windowWidth } from "../platform/window";
import { TabGuide } from "../screens/home/guide/TabGuide";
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

/** Tabs that another flow may ask for through the common store's `navigationScreen`. */
const asked: Record<string, TabName> = {
	AppointmentScreen: "AppointmentListV3",
	PatientRecord: "PatientRecord",
	Profile: "Profile",
	PharmacyV2: "PharmacyV2",
};

/** The tabs of the home, with a bump that slides along the top edge to the current one. */
export function TabBar({ state, descriptors, navigation }: BottomTabBarProps) {
	const { bookings, common, patients } = useStores();
	const tabWidth = windowWidth / state.routes.length;
	const offset = useRef(new Animated.Value(0)).current;
	const [showsDot, setShowsDot] = useState(false);

	useEffect(() => {
		Animated.timing(offset, {
			toValue: state.index * tabWidth * (isRTL ? -1 : 1),
			duration: 100,
			useNativeDriver: Platform.OS !== "web",
		}).start();
	}, [offset, state.index, tabWidth]);

	/** The screens fetch fresh data when they gain focus, and no booking is in progress. */
	function startAfresh() {
		common.refreshList = true;
		common.setMedicalRefreshPage(true);
		patients.setRefreshPatientStatus(true);
		patients.setSelectedPatientStore({});
		bookings.setWeightLoss(false);
		bookings.serviceUsed = {};
		bookings.setrefreshRecentList(true);
	}

	function press(key: string, name: string, focused: boolean) {
		const event = navigation.emit({
			type: "tabPress",
			target: key,
			canPreventDefault: true,
		});
		if (focused || event.defaultPrevented) return;
		startAfresh();
		if (name === "PharmacyV2") setShowsDot(false);
		navigation.navigate(name);
	}

	// biome-ignore lint/correctness/useExhaustiveDependencies: a new bar opens the tab that was asked for, once
	useEffect(() => {
		showDotOnce(setShowsDot);
		startAfresh();
		bookings.setClinicName("");
		bookings.setFollowUp({});
		bookings.setselectedPateintList([]);
		bookings.setInstuntconsultation_prd_id(null);
		// Unlike "navigate", this leaves above the tabs what the home has just opened there.
		const tab = asked[common.navigationScreen];
		if (state.routes.some(({ name }) => name === tab))
			navigation.dispatch(TabActions.jumpTo(tab));
	}, []);

	return (
		<View style={styles.bar}>
			<LinearGradient
				colors={["rgba(255, 255, 255, 0)", theme.colors.white]}
				locations={[0, 0.6]}
				style={styles.fade}
			/>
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
						aria-selected={focused}
						style={styles.tab}
						onPress={() => press(key, name, focused)}
						onLongPress={() =>
							navigation.emit({ type: "tabLongPress", target: key })
						}
					>
						<TabGuide tab={name}>
							{(isHighlighted) => (
								<TabSign
									name={name as TabName}
									title={descriptors[key].options.title}
									focused={focused}
									plain={isHighlighted}
								/>
							)}
						</TabGuide>
						{showsDot && name === "PharmacyV2" && (
							<View style={styles.firstRun} />
						)}
					</Pressable>
				);
			})}
		</View>
	);
}

/** Someone who has never opened the app before is shown that there is a pharmacy. */
async function showDotOnce(show: (shown: boolean) => void) {
	try {
		if (await storage.get("DotIcon")) return;
		await storage.set("DotIcon", "true");
		show(true);
	} catch (failure) {
		console.log("Error checking icon status", failure);
	}
}

interface TabSignProps {
	name: TabName;
	title?: string;
	focused: boolean;
	/** While the tour points it out. */
	plain: boolean;
}

const TabSign = memo(({ name, title, focused, plain }: TabSignProps) => (
	<View style={styles.sign}>
		<IKON
			name={icons[name][focused && !plain ? 1 : 0]}
			width={23}
			height={23}
			{...(focused && plain && { stroke: theme.colors.primary })}
		/>
		<Text
			allowFontScaling={false}
			numberOfLines={1}
			style={[styles.label, focused && styles.current]}
		>
			{title}
		</Text>
	</View>
));

const quarter = BUMP.width / 4;
const curve = `M0 ${BUMP.height}C${quarter} ${BUMP.height} ${quarter} 0 ${2 * quarter} 0S${3 * quarter} ${BUMP.height} ${4 * quarter} ${BUMP.height}`;
const bumpShape = `<path fill="#fff" d="${curve}z"/><path fill="none" stroke="#DFE5EB" stroke-width="0.8" d="${curve}"/>`;

const styles = StyleSheet.create({
	bar: {
		flexDirection: "row",
		height: 80,
		backgroundColor: theme.colors.white,
		boxShadow: "0 -3px 12px rgba(0, 32, 75, 0.08)",
	},
	/** What scrolls behind the bar has faded where the bump begins, which would bite into words. */
	fade: {
		position: "absolute",
		start: 0,
		end: 0,
		top: -2 * BUMP.height,
		height: 2 * BUMP.height,
		pointerEvents: "none",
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
	tab: { flex: 1, alignItems: "center", paddingTop: 16 },
	sign: { alignItems: "center", gap: 6 },
	firstRun: {
		position: "absolute",
		top: 5,
		width: 8,
		height: 8,
		borderRadius: 4,
		marginStart: 14,
		backgroundColor: theme.colors.newsecondary,
	},
	label: {
		fontSize: theme.fonts.font9_8,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.baseGrey,
	},
	current: { color: theme.colors.blueText },
});
