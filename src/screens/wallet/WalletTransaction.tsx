import type { StackNavigationProp } from "@react-navigation/stack";
import {
	ImageBackground,
	Pressable,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import { Price } from "../../components/Price";
import type { RouteParams } from "../../navigation/params";
import { isRTL, textStart } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { WalletTimeLine } from "./WalletTimeLine";

/** What stands in the account's wallet, and how it came there. */
export function WalletTransaction({
	navigation,
}: {
	navigation: StackNavigationProp<RouteParams>;
}) {
	const { authentication } = useStores();
	const wallet = useOffer(() => authentication.getWalletTranscation());
	return (
		<PageView pageTitle={getString("wallet")} showShadow>
			<Offered offer={wallet}>
				{({ balance, cur, termsAndCon }) => (
					<ScrollView contentContainerStyle={styles.page}>
						<ImageBackground
							source={ImageAssets.AppBagroundImg}
							style={styles.balance}
							imageStyle={[styles.ground, isRTL && styles.mirrored]}
						>
							<IKON name="walletTransIcon" width={60} height={53} />
							<View style={styles.fill}>
								<CText style={styles.label}>{getString("balance")}</CText>
								<Price value={balance} currency={cur} style={styles.amount} />
							</View>
						</ImageBackground>
						{termsAndCon ? (
							<Pressable
								accessibilityRole="button"
								onPress={() =>
									navigation.navigate("WebFiles", {
										webViewDetails: { route: termsAndCon },
									})
								}
								style={({ pressed }) => [
									styles.terms,
									pressed && styles.pressed,
								]}
							>
								<View style={styles.fill}>
									<CText style={styles.termsText}>
										{getString("wallet_terms")}
									</CText>
								</View>
								<IKON
									name="RightPointingArrow"
									width={24}
									height={16}
									style={isRTL && styles.mirrored}
								/>
							</Pressable>
						) : null}
						<WalletTimeLine cur={cur} />
					</ScrollView>
				)}
			</Offered>
		</PageView>
	);
}

const styles = StyleSheet.create({
	page: { gap: 14, padding: 15, paddingBottom: 32 },
	balance: {
		flexDirection: "row",
		alignItems: "center",
		gap: 18,
		height: 140,
		paddingHorizontal: 24,
		borderRadius: 18,
		overflow: "hidden",
	},
	/** Bundled pictures bring a size of their own. */
	ground: { width: "100%", height: "100%", borderRadius: 18 },
	fill: { flex: 1 },
	label: {
		fontSize: 14,
		lineHeight: 22,
		color: theme.colors.white,
		textAlign: textStart,
	},
	amount: {
		fontSize: 28,
		lineHeight: 42,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.white,
		textAlign: textStart,
	},
	terms: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 52,
		paddingHorizontal: 16,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	termsText: {
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	pressed: { opacity: 0.6 },
	mirrored: { transform: [{ scaleX: -1 }] },
});
