import { type ReactNode, useContext, useRef, useState } from "react";
import {
	Animated,
	Image,
	Platform,
	Pressable,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { ImageAssets } from "../../assets/images";
import { BackArrow } from "../../components/BackArrow";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { TabStrip } from "../../components/TabPages";
import { textStart } from "../../platform/direction";
import type {
	FamilyPlanPackage,
	FamilyPlanPage,
} from "../../services/familyDoctor";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface SubscribePackageProps {
	packages: FamilyPlanPackage[];
	headerText?: string;
	/** Without it a card only tells what is in the plan. */
	displayPrice?: boolean;
	onSelect?: (plan: FamilyPlanPackage) => void;
	onEndReached?: () => void;
	reachedToEnd?: boolean;
	/** So many plans come at once; with fewer there are no others. */
	fetchLimit?: number;
	ListFooterComponent?: ReactNode;
}

/** Plans, one card each. */
export const SubscribePackage = ({
	packages,
	headerText,
	displayPrice = true,
	onSelect,
	onEndReached,
	reachedToEnd,
	fetchLimit,
	ListFooterComponent,
}: SubscribePackageProps) => (
	<View style={styles.plans}>
		{headerText ? (
			<CText accessibilityRole="header" style={styles.title}>
				{headerText}
			</CText>
		) : null}
		{packages.map((plan, index) => (
			<View key={plan.package_id ?? index} style={styles.plan}>
				<CText style={styles.planName}>{plan.package_name}</CText>
				<Benefits texts={plan.description} />
				{displayPrice && (
					<View style={styles.price}>
						<View style={styles.fill}>
							{plan.actual_price ? (
								<CText style={styles.before}>{plan.actual_price}</CText>
							) : null}
							<View style={styles.now}>
								<CText style={styles.amount}>{plan.discounted_price}</CText>
								<CText style={styles.monthly}>{plan.fee_per_month}</CText>
							</View>
						</View>
						<CommonButton
							title={getString("select")}
							onPress={() => onSelect?.(plan)}
							style={styles.select}
						/>
					</View>
				)}
			</View>
		))}
		{ListFooterComponent}
		{fetchLimit !== undefined &&
			packages.length >= fetchLimit &&
			!reachedToEnd && (
				<Pressable
					accessibilityRole="button"
					hitSlop={10}
					onPress={onEndReached}
					style={styles.more}
				>
					<CText style={styles.link}>{getString("view_more")}</CText>
				</Pressable>
			)}
	</View>
);

export const Benefits = ({ texts = [] }: { texts?: string[] }) =>
	texts.map((text) => (
		<View key={text} style={styles.line}>
			<IKON name="subscribeBenifitIcon" width={20} height={20} />
			<Text allowFontScaling={false} style={styles.text}>
				{text}
			</Text>
		</View>
	));

interface FamilyDoctorBgViewProps {
	navigation: { goBack: () => void };
	children: ReactNode;
	isPlanExpired?: boolean;
	/** It is not asked to subscribe, but whether an insurance pays. */
	isInsured?: boolean;
	tenure?: string | number;
}

/** The frame of the plans' pages: a band that stays while the page moves up over it. */
export function FamilyDoctorBgView({
	navigation,
	children,
	isPlanExpired,
	isInsured,
	tenure,
}: FamilyDoctorBgViewProps) {
	const y = useRef(new Animated.Value(0)).current;
	const insets = useContext(SafeAreaInsetsContext);
	const scale = y.interpolate({
		inputRange: [-400, 0],
		outputRange: [2, 1],
		extrapolateLeft: "extend",
		extrapolateRight: "clamp",
	});
	return (
		<Animated.ScrollView
			showsVerticalScrollIndicator={false}
			scrollEventThrottle={16}
			onScroll={Animated.event([{ nativeEvent: { contentOffset: { y } } }], {
				useNativeDriver: Platform.OS !== "web",
			})}
			style={styles.page}
		>
			<Animated.View
				style={[
					isPlanExpired ? styles.expired : styles.band,
					!isPlanExpired && { paddingTop: (insets?.top ?? 0) + 12 },
					{ transform: [{ translateY: y }, { scale }] },
				]}
			>
				{isPlanExpired ? (
					<CText style={styles.expiredText}>{getString("plan_expired")}</CText>
				) : (
					<>
						<BackArrow onPress={() => navigation.goBack()} />
						<View style={styles.bandWords}>
							<View style={styles.fill}>
								<CText style={styles.lead}>
									{isInsured ? "" : getString("subscribe")}
								</CText>
								<CText accessibilityRole="header" style={styles.product}>
									{getString("family_doctor")}
								</CText>
								<Text allowFontScaling={false} style={styles.lead}>
									{`${getString("for")} `}
									<Text style={styles.tenure}>
										{[tenure, getString("year")].filter(Boolean).join(" ")}
									</Text>
								</Text>
							</View>
							<Image
								source={ImageAssets.subscribe_bg}
								resizeMode="contain"
								style={styles.family}
							/>
						</View>
					</>
				)}
			</Animated.View>
			<View style={styles.over}>{children}</View>
		</Animated.ScrollView>
	);
}

/** What a plan is good for. */
export const FamilyDoctorSubscriptionAdvantages = ({
	headerText,
	advantages = [],
}: {
	headerText?: string;
	advantages?: FamilyPlanPage["advantages"];
}) => (
	<View style={styles.card}>
		{headerText ? <CText style={styles.intro}>{headerText}</CText> : null}
		<CText accessibilityRole="header" style={styles.planName}>
			{getString("advantages")}
		</CText>
		{advantages.map(({ image, desc }) => (
			<View key={desc} style={styles.line}>
				<Image
					source={image ? { uri: image } : ImageAssets.Attplaceholder}
					style={styles.advantage}
				/>
				<Text allowFontScaling={false} style={styles.text}>
					{desc}
				</Text>
			</View>
		))}
	</View>
);

/** How a plan works, and its terms. */
export function SubscriptionDescription({
	howItWorks = [],
	termsAndConditions = [],
}: {
	howItWorks?: FamilyPlanPage["free_consul"];
	termsAndConditions?: FamilyPlanPage["terms"];
}) {
	const [index, setIndex] = useState(0);
	const tabs = ["how_it _works", "terms_and_conditions"];
	return (
		<View style={styles.card}>
			<TabStrip
				light
				index={index}
				onPress={setIndex}
				tabs={tabs.map((key) => ({ key, title: getString(key) }))}
			/>
			{(index ? termsAndConditions : howItWorks).map(({ desc }) => (
				<View key={desc} style={styles.line}>
					<View style={styles.dot}>
						<IKON name="dotIcon" width={8} height={8} />
					</View>
					<Text allowFontScaling={false} style={styles.text}>
						{desc}
					</Text>
				</View>
			))}
		</View>
	);
}

const { colors, fontFamily } = theme;

export const styles = StyleSheet.create({
	fill: { flex: 1 },
	page: { flex: 1, backgroundColor: colors.purple },
	band: { paddingBottom: 40, backgroundColor: colors.lightPurple },
	bandWords: {
		flexDirection: "row",
		alignItems: "center",
		paddingHorizontal: 20,
	},
	lead: {
		fontSize: 17,
		lineHeight: 28,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	product: {
		fontSize: 27,
		lineHeight: 42,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	tenure: { fontFamily: fontFamily.bold, color: colors.blueText },
	family: { width: 150, height: 150 },
	expired: { height: 90, paddingTop: 20, backgroundColor: "#ffeded" },
	expiredText: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: fontFamily.semiBold,
		color: colors.red,
		textAlign: "center",
	},
	/** Hides the band, and its way back with it, as it moves up. */
	over: {
		gap: 16,
		marginTop: -24,
		padding: 16,
		paddingTop: 20,
		paddingBottom: 50,
		borderTopLeftRadius: 24,
		borderTopRightRadius: 24,
		backgroundColor: colors.purple,
	},
	card: {
		gap: 12,
		minHeight: 100,
		padding: 18,
		borderRadius: 16,
		backgroundColor: colors.white,
	},
	plans: {
		gap: 14,
		padding: 18,
		borderRadius: 16,
		backgroundColor: colors.white,
	},
	title: {
		fontSize: 18,
		lineHeight: 29,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	intro: {
		fontSize: 15,
		lineHeight: 25,
		color: colors.txtGrey,
		textAlign: textStart,
	},
	plan: {
		gap: 10,
		padding: 16,
		borderRadius: 14,
		backgroundColor: colors.purple,
	},
	planName: {
		fontSize: 16.5,
		lineHeight: 27,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
		textAlign: textStart,
	},
	line: { flexDirection: "row", gap: 10 },
	text: {
		flex: 1,
		fontSize: 14.5,
		lineHeight: 24,
		fontFamily: fontFamily.regular,
		color: colors.txtGrey,
		textAlign: textStart,
	},
	advantage: { width: 30, height: 30, borderRadius: 8 },
	dot: { height: 24, justifyContent: "center" },
	price: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		marginTop: 4,
		padding: 14,
		borderRadius: 12,
		backgroundColor: colors.white,
	},
	before: {
		fontSize: 13.5,
		lineHeight: 21,
		color: colors.newgray,
		textAlign: textStart,
		textDecorationLine: "line-through",
	},
	now: {
		flexDirection: "row",
		flexWrap: "wrap",
		alignItems: "baseline",
		gap: 6,
	},
	amount: {
		fontSize: 20,
		lineHeight: 31,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
	},
	monthly: { fontSize: 12.5, lineHeight: 20, color: colors.newgray },
	select: { minWidth: 96, marginBottom: 0 },
	more: { alignSelf: "flex-end" },
	link: {
		fontSize: 14.5,
		lineHeight: 24,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
		textDecorationLine: "underline",
	},
});
