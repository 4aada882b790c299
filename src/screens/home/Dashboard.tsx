import {
	CommonActions,
	type NavigationProp,
	StackActions,
	useFocusEffect,
} from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useRef, useState } from "react";
import {
	Animated,
	AppState,
	BackHandler,
	Platform,
	type ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CText } from "../../components/CText";
import { Loader } from "../../components/Loader";
import { NetworkConnection } from "../../components/NetworkConnection";
import type { RouteParams } from "../../navigation/params";
import { onBack } from "../../platform/back";
import { wantsLessMotion } from "../../platform/motion";
import { windowHeight } from "../../platform/window";
import type { ProductRecord } from "../../services/account";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { TalvoConfig } from "../../utility/constants";
import { CallStatus, PRODUCT_ID } from "../../utility/enums";
import { getString } from "../../utility/language";
import { CorporateWellnessSer } from "./CorporateWellnessSer";
import { createDashboard } from "./createDashboard";
import {
	DashboardHeader,
	INSURANCE_COMPONENT_POSITION,
	useBlind,
} from "./DashboardHeader";
import { DashboardLoader } from "./DashboardLoader";
import { UserGuide } from "./guide/UserGuide";
import { HomeDialogs } from "./HomeDialogs";
import { LocationChip } from "./LocationChip";
import { NotificationBar } from "./NotificationBar";
import {
	BelowDeck,
	OngoingActivities,
	PendingReferrals,
	RecentOrders,
} from "./PendingWork";
import { ServiceQuestions } from "./ServiceQuestions";
import { ServicesGrid } from "./ServicesGrid";
import { sectionTitle } from "./styles";
import { VideoConsultationCard } from "./VideoConsultationCard";

interface DashboardProps {
	navigation: NavigationProp<RouteParams>;
	route: { params?: { dlParams?: unknown } };
}

/** The first tab: every booking, every page of the operator's and every visit under way starts here. */
export const Dashboard = observer(function Dashboard({
	navigation,
	route,
}: DashboardProps) {
	const stores = useStores();
	const { authentication, bookings, common, videoConsultation } = stores;
	const [home] = useState(() =>
		createDashboard(stores, {
			isFocused: () => navigation.isFocused(),
			open: ({ to, params }) =>
				navigation.dispatch(CommonActions.navigate(to, params)),
			replaceTabs: () =>
				navigation.getParent()?.dispatch(StackActions.replace("TabNavigator")),
		}),
	);
	const page = useRef<ScrollView>(null);
	const ScrollY = useRef(new Animated.Value(0)).current;
	const down = useBlind();
	const opensLink = Boolean(route.params?.dlParams);

	useEffect(() => {
		if (authentication.languageError) {
			navigation.navigate("ErrorPage");
			return;
		}
		const unmount = home.mount();
		const state = AppState.addEventListener("change", (now) => {
			if (now === "active" && navigation.isFocused())
				home.permissionValidation();
		});
		return () => {
			unmount();
			state.remove();
		};
	}, [home, authentication, navigation]);

	useFocusEffect(
		useCallback(() => {
			if (authentication.languageError) return;
			page.current?.scrollTo({ y: 0, animated: true });
			home.focus(opensLink);
			return onBack(() => {
				const { CONNECTING, CONNECTED } = CallStatus;
				const status = videoConsultation.callStatus;
				if (home.isLocation) home.onLocationBack();
				else if (
					!home.isCovered &&
					status !== CONNECTING &&
					status !== CONNECTED
				)
					BackHandler.exitApp();
			});
		}, [home, authentication, videoConsultation, opensLink]),
	);

	const scrollTo = useCallback(
		(y: number) => page.current?.scrollTo({ y, animated: !wantsLessMotion() }),
		[],
	);
	const pressService = useCallback(
		(service: ProductRecord) =>
			home.serviceOnpress(
				service,
				service.prd_id === PRODUCT_ID.VIDEO_CONSULTATION,
			),
		[home],
	);

	const {
		videoConsultation: video,
		services_active,
		corporateWellness,
	} = authentication.serviceData;
	return (
		<View style={styles.page}>
			<View style={[styles.backdrop, { backgroundColor: headerColor() }]} />
			{home.loader ? (
				<View style={styles.content}>
					<DashboardLoader down={down} />
				</View>
			) : (
				<Animated.ScrollView
					ref={page}
					scrollEnabled={home.scrollEnabled}
					showsVerticalScrollIndicator={false}
					scrollEventThrottle={16}
					onScroll={Animated.event(
						[{ nativeEvent: { contentOffset: { y: ScrollY } } }],
						{ useNativeDriver: Platform.OS !== "web" },
					)}
					contentContainerStyle={styles.content}
				>
					<DashboardHeader
						isLoggedIn={home.isLoggedin}
						modalEnabled={home.modalEnabled}
						down={down}
					/>
					<OngoingActivities home={home} />
					<BelowDeck home={home} style={styles.services}>
						{video && (
							<UserGuide order={1} isVisible={bookings.teleConService}>
								<VideoConsultationCard
									service={video}
									onPress={() => home.serviceOnpress(video, true)}
								/>
							</UserGuide>
						)}
						{services_active ? (
							<UserGuide
								order={2}
								isVisible={bookings.homeSer}
								scrollTo={scrollTo}
								childrenWrapperStyle={styles.highlighted}
							>
								<View style={styles.heading}>
									<View style={styles.title}>
										<CText
											accessibilityRole="header"
											numberOfLines={1}
											style={sectionTitle}
										>
											{getString("home_services")}
										</CText>
									</View>
									<LocationChip onPress={home.enableLocation} />
								</View>
								<ServicesGrid
									services={services_active}
									serviceOnpress={pressService}
								/>
							</UserGuide>
						) : (
							<APIErrorComponent fetchDataAgain={home.tryAgain} />
						)}
						<PendingReferrals home={home} />
						{corporateWellness && (
							<CorporateWellnessSer
								corporateWellness={corporateWellness}
								pressService={pressService}
							/>
						)}
						<RecentOrders home={home} />
					</BelowDeck>
				</Animated.ScrollView>
			)}
			<TopBand ScrollY={ScrollY} />
			{!TalvoConfig.enablePopUp && home.isLoggedin && home.showSnackBar && (
				<NotificationBar onClose={home.hideNotificationBar} />
			)}
			{home.transparentLoader && <Loader size="large" />}
			<NetworkConnection />
			<ServiceQuestions home={home} />
			<HomeDialogs home={home} />
			{common.reLoaderFromPayment && (
				<Loader size="large" style={styles.cover} />
			)}
		</View>
	);
});

const headerColor = () =>
	TalvoConfig.nationalDay ? theme.colors.nationalTheme : theme.colors.primary;

/** Keeps the clock and the battery readable while the page runs below them. */
function TopBand({ ScrollY }: { ScrollY: Animated.Value }) {
	const along = <T extends number | string>(
		from: [number, T],
		to: [number, T],
	) =>
		ScrollY.interpolate({
			inputRange: [from[0], to[0]],
			outputRange: [from[1], to[1]] as number[] | string[],
			extrapolate: "clamp",
		});
	return (
		<Animated.View
			style={[
				styles.band,
				{
					opacity: along([0, 0], [60, 1]),
					backgroundColor: along(
						[100, headerColor()],
						[200, theme.colors.white],
					),
				},
			]}
		/>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	/** Seen where the page is pulled down beyond its start. */
	backdrop: {
		position: "absolute",
		top: 0,
		start: 0,
		end: 0,
		height: windowHeight / 2,
	},
	content: { flexGrow: 1, backgroundColor: theme.colors.white },
	services: { flexGrow: 1, paddingTop: 16 + INSURANCE_COMPONENT_POSITION },
	heading: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		marginTop: 24,
		marginHorizontal: 15,
	},
	title: { flex: 1 },
	highlighted: { borderRadius: 20, backgroundColor: theme.colors.white },
	band: {
		position: "absolute",
		top: 0,
		start: 0,
		end: 0,
		height: 44,
		pointerEvents: "none",
	},
	cover: { backgroundColor: theme.colors.white, zIndex: 100 },
});
