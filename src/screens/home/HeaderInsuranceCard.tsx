import { observer } from "mobx-react-lite";
import { useEffect, useRef } from "react";
import {
	Animated,
	Easing,
	Image,
	Platform,
	Pressable,
	StyleSheet,
	View,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { TalvoIcon } from "../../components/icons";
import { isRTL } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

const LOGO_HEIGHT = 35;

/** Leads to linking an insurance, or to the one that is linked. */
export const HeaderInsuranceCard = observer(function HeaderInsuranceCard({
	insuranceflow,
}: {
	insuranceflow: () => void;
}) {
	const { authentication } = useStores();
	const {
		personalData,
		getinsuranceDetails: linked,
		masterData,
	} = authentication;
	const insured =
		authentication.loggedIn &&
		Boolean(personalData?.fn && personalData.isInsurance);

	const logos =
		insured && linked.img && !linked.is_expiry
			? [linked.img]
			: (masterData.insuranceIconList ?? []);
	const label = insured
		? getString(linked.is_expiry ? "relink_your_insurance" : "insurance_linked")
		: getString("link_medical") || "Link Your Medical Insurance";

	const column = useRef(new Animated.Value(0)).current;
	const count = logos.length;
	// biome-ignore lint/correctness/useExhaustiveDependencies: a new profile shows them all again
	useEffect(() => {
		column.setValue(0);
		const run = Animated.sequence(
			Array.from({ length: count }, (_, index) =>
				Animated.timing(column, {
					toValue: -LOGO_HEIGHT * index,
					duration: 180,
					easing: Easing.linear,
					useNativeDriver: Platform.OS !== "web",
				}),
			),
		);
		run.start();
		return () => run.stop();
	}, [column, count, personalData]);

	return (
		<Pressable
			accessibilityRole="button"
			onPress={insuranceflow}
			style={({ pressed }) => [styles.row, pressed && styles.pressed]}
		>
			<View style={styles.window}>
				<Animated.View style={{ transform: [{ translateY: column }] }}>
					{(count ? logos : [undefined]).map((logo) => (
						<Image
							key={logo ?? "none"}
							source={logo ? { uri: logo } : ImageAssets.DefaultInsuranceImage}
							resizeMode="contain"
							style={styles.logo}
						/>
					))}
				</Animated.View>
			</View>
			<View style={styles.words}>
				<CText numberOfLines={1} style={styles.label}>
					{label}
				</CText>
			</View>
			<TalvoIcon
				name="gradientRightArrowIcon"
				width={10}
				height={19}
				style={isRTL && styles.mirrored}
			/>
		</Pressable>
	);
});

const styles = StyleSheet.create({
	row: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		height: 60,
		paddingHorizontal: 20,
	},
	pressed: { opacity: 0.7 },
	window: { width: 32, height: 36, overflow: "hidden" },
	logo: { width: 32, height: LOGO_HEIGHT, borderRadius: 8 },
	words: { flex: 1 },
	label: {
		fontSize: theme.fonts.font11_5,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
	},
	mirrored: { transform: [{ scaleX: -1 }] },
});
