import {
	type NavigationProp,
	type RouteProp,
	useIsFocused,
} from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useRef } from "react";
import { StatusBar, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { NewTalvoSplash } from "../../components/NewTalvoSplash";
import { liveactivityHandler } from "../../navigation/liveActivity";
import type { RouteParams } from "../../navigation/params";
import { replaceRoute } from "../../navigation/service";
import { isRTL } from "../../platform/direction";
import { links } from "../../platform/links";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { EndPoint, TalvoConfig } from "../../utility/constants";
import { setInitialSetup } from "../../utility/deviceSettings";
import { Language } from "../../utility/enums";
import { loadTranslations } from "../../utility/language";
import { prepareHome } from "../home/catalogue";
import { type StartResult, start } from "./startSequence";

const redirecting = isRTL
	? "يرجى الانتظار حتى نعيد توجيهك إلى صفحة الدفع"
	: "Please Wait\n while we redirect you to payment..";

/** The card of the lock screen names its appointment. */
const isOfCard = (url: string) => /[?&]trackingId=./.test(url);

interface Props {
	navigation: NavigationProp<RouteParams>;
	route: RouteProp<RouteParams, "SplashScreen">;
}

/** Shows the mark while the app gets ready, then makes way. */
export const SplashScreen = observer(function SplashScreen({
	navigation,
	route,
}: Props) {
	const stores = useStores();
	const { authentication, common, notification, talvo } = stores;
	const focused = useIsFocused();
	const started = useRef<StartResult>(undefined);

	function toHome() {
		if (talvo.isGettingStarted) {
			common.setNationalityBanner(false);
			if (!EndPoint.onboardingPage) return navigation.navigate("Onboarding");
			const language = talvo.getLanguage === Language.English ? "en" : "ar";
			return navigation.navigate("WebPage", {
				url: `${EndPoint.onboardingPage}?&lang=${language}&v=v2`,
				standIn: "Onboarding",
			});
		}
		setInitialSetup().catch(() => undefined);
		if (EndPoint.webviewEnabled) return navigation.navigate("WebContainer");
		replaceRoute(route.key, "TabNavigator");
	}

	const checkInitialURL = () =>
		liveactivityHandler({ url: links.launching(isOfCard) });

	// A splash that is seen again has nowhere else to go: it leaves once more, or starts anew.
	// biome-ignore lint/correctness/useExhaustiveDependencies: one run for each time it is in front
	useEffect(() => {
		if (!focused) return;
		let left = false;
		let timer: ReturnType<typeof setTimeout>;

		async function run() {
			const again = started.current === "ready";
			const result = again
				? "ready"
				: await start(stores).catch(() => "failed" as const);
			started.current = result;
			// The tabs are drawn under the notice of the ended session.
			if (result === "expired") await loadTranslations();
			if (left) return;
			if (result !== "ready") {
				common.setNationalityBanner(false);
				navigation.navigate(
					result === "expired" ? "TabNavigator" : "ErrorPage",
				);
				return;
			}
			if (!EndPoint.webviewEnabled) prepareHome(stores).catch(() => undefined);
			timer = setTimeout(
				async () => {
					await loadTranslations();
					if (left) return;
					// No page of ours can be used without its words.
					if (authentication.languageError && !EndPoint.webviewEnabled) {
						common.setNationalityBanner(false);
						return navigation.navigate("ErrorPage");
					}
					toHome();
					// A notification that launched the app opens above the tabs.
					if (authentication.loggedIn) notification.setFirebaseNotification();
					checkInitialURL();
				},
				again ? 0 : 2000,
			);
		}

		run();
		return () => {
			left = true;
			clearTimeout(timer);
		};
	}, [focused]);

	useEffect(
		() => () => {
			common.isPayment = false;
		},
		[common],
	);

	return (
		<View style={styles.page}>
			{/* It may stay below a white page, on which light signs cannot be seen. */}
			{focused && TalvoConfig.nationalDay && (
				<StatusBar barStyle="light-content" />
			)}
			{common.isPayment ? (
				<CText style={styles.text}>{redirecting}</CText>
			) : (
				<NewTalvoSplash />
			)}
		</View>
	);
});

const styles = StyleSheet.create({
	page: {
		flex: 1,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.white,
	},
	text: { lineHeight: 26, textAlign: "center", color: theme.colors.titleBlue },
});
