/*
 * Shows the introductory slides in a sideways pager, with dots, a text and a button that follow
 * the current slide. `index` is the one state behind all of these: the button sets it directly, a
 * swipe sets it once scrolling has come to rest. Skipping and pressing the button on the last
 * slide both end in `finish`. The language can be switched here too, which restarts the app.
 */
import type { NavigationProp } from "@react-navigation/native";
import { LinearGradient } from "expo-linear-gradient";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import {
	Platform,
	Pressable,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { CButton } from "../../components/CButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import type { RouteParams } from "../../navigation/params";
import { toHome } from "../../navigation/service";
import { textStart } from "../../platform/direction";
import { fromStart, toOffset } from "../../platform/direction/scroll";
import { windowWidth } from "../../platform/window";
import { useStores } from "../../stores/context";
import { restartApp } from "../../stores/restartApp";
import { theme } from "../../theme/theme";
import { EndPoint } from "../../utility/constants";
import { Language } from "../../utility/enums";
import { slides } from "./slides";

/**
 * Also the highest value that `index` may take. With three slides it is 2, and two window widths
 * of the pager are out of sight.
 */
const last = slides.length - 1;
/** What of the pager lies outside the window. */
const hidden = last * windowWidth;

/** What the pictures need; a lower window shows them smaller. */
const TALL = 500;

/**
 * The outer box has the same size as an inactive dot, so the row does not shift when the active
 * one moves.
 */
const ActivePageIndex = () => (
	<View style={styles.dot}>
		<LinearGradient
			colors={["#2AF598", "#08B3E5"]}
			start={{ x: 0, y: 0 }}
			end={{ x: 1, y: 1 }}
			style={styles.active}
		/>
	</View>
);
const InactivePageIndex = () => <View style={[styles.dot, styles.inactive]} />;

/** Three slides about the app, for a first launch. */
export const Onboarding = observer(function Onboarding({
	navigation,
}: {
	navigation: NavigationProp<RouteParams>;
}) {
	const { talvo } = useStores();
	const [index, setIndex] = useState(0);
	// The pager's height, known only after its first layout. Until then it is 0 and the slides
	// have neither height nor scale.
	const [room, setRoom] = useState(0);
	const pager = useRef<ScrollView>(null);
	const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
	// Any language other than Arabic reads the English texts.
	const side = talvo.getLanguage === Language.Arabic ? "ar" : "en";
	const slide = slides[index];

	// A timer still waiting must not set state after the screen has gone.
	useEffect(() => () => clearTimeout(settling.current), []);

	function finish() {
		// Not waited for, and a failure is ignored: the person moves on in either case.
		talvo.onGettingStartedConfirm().catch(() => undefined);
		if (EndPoint.webviewEnabled) navigation.navigate("WebContainer");
		else toHome(navigation);
	}

	async function switchLanguage() {
		// Waited for, so that the restart begins only after the language has been set.
		await talvo.setLanguage(
			talvo.getLanguage === Language.English
				? Language.Arabic
				: Language.English,
		);
		await restartApp();
	}

	function handleContinue() {
		if (index === last) return finish();
		// Positions are reckoned from the first slide and turned into the pager's own offset by
		// `toOffset`. In a window 400 wide, going on from slide 0 asks for 400 from the start,
		// with 800 hidden for three slides.
		const x = toOffset((index + 1) * windowWidth, hidden);
		pager.current?.scrollTo({ x, animated: true });
		// Set at once, so text, dots and animation change with the press and do not wait for the
		// scrolling to end.
		setIndex(index + 1);
	}

	/** Browsers do not tell when a swipe has come to rest. */
	function onScroll(offset: number) {
		// Each scroll event starts the wait anew, so the page is worked out only after 120 ms
		// without one. This also keeps the button's own animated scroll from setting the slides in
		// between, as long as its events keep coming.
		clearTimeout(settling.current);
		settling.current = setTimeout(() => {
			// At 410 from the start in a window 400 wide, 1.025 rounds to page 1.
			const page = Math.round(fromStart(offset, hidden) / windowWidth);
			// A pull beyond either end could round to a page that does not exist, so the result is
			// held between 0 and `last`.
			setIndex(Math.min(last, Math.max(0, page)));
		}, 120);
	}

	// Each picture shrinks to the height there is: 400 gives a scale of 0.8, while 600 stays at 1,
	// since pictures are never enlarged. Only the current slide's picture is told to animate.
	return (
		<SafeAreaView style={styles.page}>
			<View style={styles.header}>
				<Pressable
					accessibilityRole="button"
					onPress={switchLanguage}
					style={styles.control}
				>
					<IKON name="arEnChangeIcon" width={24} height={24} />
					<CText style={styles.label}>{side === "ar" ? "EN" : "AR"}</CText>
				</Pressable>
				<Pressable
					accessibilityRole="button"
					onPress={finish}
					style={styles.control}
				>
					<CText style={styles.label}>{side === "ar" ? "تخطي" : "Skip"}</CText>
				</Pressable>
			</View>
			<ScrollView
				ref={pager}
				horizontal
				pagingEnabled
				showsHorizontalScrollIndicator={false}
				scrollEventThrottle={16}
				onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
				onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.x)}
				style={styles.pager}
			>
				{slides.map(({ id, Picture }, page) => (
					<View key={id} style={[styles.slide, { height: room }]}>
						<View style={{ transform: [{ scale: Math.min(1, room / TALL) }] }}>
							<Picture shouldAnimate={page === index} />
						</View>
					</View>
				))}
			</ScrollView>
			<View style={styles.foot}>
				<View style={styles.dots}>
					{slides.map(({ id }, page) => (
						<View key={id} style={styles.cell}>
							{page === index ? <ActivePageIndex /> : <InactivePageIndex />}
						</View>
					))}
				</View>
				<CText style={styles.text}>{slide?.text[side]}</CText>
				<CButton title={slide?.button[side] ?? ""} onPress={handleContinue} />
			</View>
		</SafeAreaView>
	);
});

/**
 * A slide must be exactly `windowWidth` wide, because the paging sums count in that unit. The dots
 * are pulled 24 up over the pager, and their half-transparent ground lets the picture show
 * through. The text's `minHeight` of 76 is two lines of 38, so the foot keeps its height between
 * texts of one and two lines.
 */
const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	header: {
		zIndex: 1,
		flexDirection: "row",
		justifyContent: "space-between",
		paddingTop: Platform.OS === "android" ? 40 : 0,
		paddingHorizontal: 8,
		backgroundColor: theme.colors.white,
		boxShadow: "0 2px 6px rgba(172, 169, 187, 0.15)",
	},
	control: {
		minHeight: 48,
		minWidth: 48,
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		paddingHorizontal: 12,
	},
	label: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.bold,
		color: "#706E7C",
	},
	pager: { flex: 1 },
	slide: { width: windowWidth, justifyContent: "center", overflow: "hidden" },
	foot: { paddingHorizontal: 20, paddingBottom: 20 },
	dots: {
		flexDirection: "row",
		justifyContent: "center",
		marginTop: -24,
		paddingVertical: 10,
		backgroundColor: "rgba(255, 255, 255, 0.4)",
	},
	cell: { width: 40, alignItems: "center" },
	dot: { width: 35, height: 5, alignItems: "center", justifyContent: "center" },
	active: { width: "95%", height: "80%", borderRadius: 2 },
	inactive: { borderRadius: 5, backgroundColor: "#D4D4D4" },
	text: {
		minHeight: 76,
		marginTop: 8,
		marginBottom: 12,
		fontSize: 24,
		lineHeight: 38,
		fontFamily: theme.fontFamily.bold,
		color: "#01325E",
		textAlign: textStart,
	},
});
