import { LinearGradient } from "expo-linear-gradient";
import { observer } from "mobx-react-lite";
import { type ReactNode, useContext, useEffect, useRef } from "react";
import {
	Animated,
	Easing,
	Image,
	Platform,
	Pressable,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { ImageAssets } from "../../assets/images";
import { TalvoIcon } from "../../components/icons";
import { navigate } from "../../navigation/service";
import { isRTL, textStart } from "../../platform/direction";
import { wantsLessMotion } from "../../platform/motion";
import { windowWidth } from "../../platform/window";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { TalvoConfig } from "../../utility/constants";
import { getString } from "../../utility/language";
import { tokenPart } from "../../utility/webAddress";
import { firstName } from "./firstName";
import { UserGuide } from "./guide/UserGuide";
import { HeaderInsuranceCard } from "./HeaderInsuranceCard";
import { withAccount } from "./productRouter";

/** How far the insurance card hangs below the header. */
export const INSURANCE_COMPONENT_POSITION = 30;

interface DashboardHeaderProps {
	isLoggedIn: boolean;
	/** The welcome dialog says hello itself. */
	modalEnabled: boolean;
	/** Where the colour behind it is. */
	down: Animated.Value;
}

/** The greeting, and what is always at hand: the search, the notifications, help, the insurance. */
export const DashboardHeader = observer(function DashboardHeader({
	isLoggedIn,
	modalEnabled,
	down,
}: DashboardHeaderProps) {
	const stores = useStores();
	const { authentication, bookings, common, notification } = stores;
	const { personalData = {}, serviceData } = authentication;
	const { count = 0, url } = notification.dashboardNotifObj;
	const name = (isLoggedIn && firstName(personalData)) || getString("guest");

	function search() {
		bookings.serviceUsed = { ...serviceData.videoConsultation };
		navigate("HomePredictiveSearch");
	}

	async function openNotifications() {
		if (!url || url.length < 2) {
			const { to } = await withAccount(stores, { to: "NotificationV2" });
			return navigate(to as "NotificationV2");
		}
		const token = (await tokenPart(url)) || "&token=";
		navigate("CommonWebFile", { url: url + token });
	}

	async function insuranceflow() {
		authentication.IsFromYakeenNewUser = false;
		if (!(await authentication.validateToken)) {
			common.navigationScreen = "dashboard";
			return navigate("AuthFlow");
		}
		authentication.setModifydetails(personalData);
		const linked =
			personalData.fn && personalData.isInsurance && !personalData.is_expiry;
		navigate(linked ? "InsuranceTranscationDetails" : "LinkMedicalInsurance", {
			personalDetails: personalData,
		});
	}

	return (
		<HeaderFrame
			down={down}
			card={
				<UserGuide
					order={3}
					isVisible={bookings.linkIns}
					childrenWrapperStyle={styles.insuranceCopy}
				>
					<HeaderInsuranceCard insuranceflow={insuranceflow} />
				</UserGuide>
			}
		>
			<View style={styles.row}>
				<Text
					allowFontScaling={false}
					numberOfLines={1}
					style={[styles.greeting, styles.name]}
				>
					{!modalEnabled && (
						<>
							<Text
								style={styles.hello}
							>{`${getString("hi")}${isRTL ? "،" : ","} `}</Text>
							{name}
						</>
					)}
				</Text>
				<HeaderAction
					icon="whiteSearchIcon"
					size={[20, 23]}
					label={getString("home_search")}
					onPress={search}
				/>
				<HeaderAction
					icon="NotificationIcon"
					size={[28, 28]}
					label={getString("notifications")}
					onPress={openNotifications}
					count={count}
				/>
				<HeaderAction
					icon="SupportIcon"
					size={[20, 22]}
					label={getString("contact_us")}
					onPress={() => navigate("ContactUs")}
				/>
			</View>
		</HeaderFrame>
	);
});

/** The ground of the header, which is there before what it says. */
export function HeaderFrame({
	down,
	card,
	children,
}: {
	down: Animated.Value;
	/** Hangs over its lower edge. */
	card: ReactNode;
	children: ReactNode;
}) {
	const top = useContext(SafeAreaInsetsContext)?.top ?? 0;
	return (
		<View
			style={[
				styles.header,
				{ paddingTop: top + 14 },
				TalvoConfig.nationalDay && styles.taller,
			]}
		>
			<Backdrop down={down} />
			{children}
			<View style={styles.insurance}>{card}</View>
		</View>
	);
}

/** The colour behind the header comes down like a blind; on national days it stands still, with its picture. */
export function useBlind() {
	const raised = TalvoConfig.nationalDay || wantsLessMotion() ? 0 : -139;
	const down = useRef(new Animated.Value(raised)).current;
	useEffect(() => {
		Animated.timing(down, {
			toValue: 0,
			duration: 900,
			easing: Easing.out(Easing.exp),
			useNativeDriver: Platform.OS !== "web",
		}).start();
	}, [down]);
	return down;
}

function Backdrop({ down }: { down: Animated.Value }) {
	const { nationalDay } = TalvoConfig;
	return (
		<View style={styles.clip}>
			<Animated.View
				style={[
					styles.backdrop,
					nationalDay && styles.national,
					{ transform: [{ translateY: down }] },
				]}
			/>
			{nationalDay && (
				<View style={styles.banner}>
					<Image
						source={ImageAssets.nationalanimate}
						resizeMode="cover"
						style={styles.skyline}
					/>
					{/* The picture grows out of the colour above it. */}
					<LinearGradient
						colors={[
							theme.colors.nationalTheme,
							`${theme.colors.nationalTheme}00`,
						]}
						style={styles.dawn}
					/>
				</View>
			)}
		</View>
	);
}

interface HeaderActionProps {
	icon: string;
	size: [width: number, height: number];
	label: string;
	onPress: () => void;
	count?: number;
}

const HeaderAction = ({
	icon,
	size: [width, height],
	label,
	onPress,
	count = 0,
}: HeaderActionProps) => (
	<Pressable
		accessibilityRole="button"
		accessibilityLabel={
			count > 0
				? `${label}${isRTL ? "،" : ","} ${count} ${getString("notifications_new")}`
				: label
		}
		onPress={onPress}
		style={({ pressed }) => [styles.action, pressed && styles.pressed]}
	>
		<TalvoIcon name={icon} width={width} height={height} />
		{count > 0 && (
			<View style={styles.badge}>
				<Text allowFontScaling={false} style={styles.count}>
					{count}
				</Text>
			</View>
		)}
	</Pressable>
);

const corners = { borderBottomStartRadius: 30, borderBottomEndRadius: 30 };

/** The card keeps its whole text on narrow phones. */
const side = windowWidth < 360 ? 20 : 40;

const styles = StyleSheet.create({
	header: { paddingBottom: 46, zIndex: 1 },
	taller: { paddingBottom: 66 },
	clip: { ...StyleSheet.absoluteFill, ...corners, overflow: "hidden" },
	backdrop: {
		...StyleSheet.absoluteFill,
		...corners,
		backgroundColor: theme.colors.primary,
	},
	national: { backgroundColor: theme.colors.nationalTheme },
	banner: {
		position: "absolute",
		bottom: 2,
		width: windowWidth,
		height: 66,
	},
	skyline: { width: "100%", height: "100%" },
	dawn: { position: "absolute", top: 0, start: 0, end: 0, height: 40 },
	row: {
		flexDirection: "row",
		alignItems: "center",
		paddingStart: 20,
		paddingEnd: 12,
	},
	greeting: { flex: 1, textAlign: textStart },
	name: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.white,
	},
	hello: { fontFamily: theme.fontFamily.bold },
	action: {
		width: 42,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	pressed: { opacity: 0.6 },
	badge: {
		position: "absolute",
		top: 5,
		end: 3,
		minWidth: 16,
		height: 14,
		paddingHorizontal: 3,
		borderRadius: 6,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.newsecondary,
	},
	count: {
		fontSize: 10,
		lineHeight: 14,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
	},
	insuranceCopy: { borderRadius: 40, backgroundColor: theme.colors.white },
	insurance: {
		position: "absolute",
		start: side,
		end: side,
		bottom: -INSURANCE_COMPONENT_POSITION,
		borderRadius: 40,
		backgroundColor: theme.colors.white,
		boxShadow: "0 6px 18px rgba(0, 32, 75, 0.12)",
	},
});
