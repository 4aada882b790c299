import { useEffect, useRef, useState } from "react";
import { Animated, Image, Platform, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CommonButton } from "../../components/CommonButton";
import { Cover } from "../../components/Cover";
import { CText } from "../../components/CText";
import { navigate } from "../../navigation/service";
import { isRTL } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { endSession } from "../../stores/endSession";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

const builtIn: Record<string, string> = isRTL
	? {
			titleSession: "انتهت الجلسة",
			sessionexpired: "انتهت صلاحية الجلسة. الرجاء تسجيل الدخول للمتابعة",
			login: "تسجيل الدخول",
		}
	: {
			titleSession: "Session Expired",
			sessionexpired: "Session Expired. Please login to continue",
			login: "Login",
		};

const text = (key: string) => getString(key) || builtIn[key];

/** The server has ended the session: the only way on is to sign in again. */
export function SessionOutModal({ enabled }: { enabled: boolean }) {
	const stores = useStores();
	const { common } = stores;
	const [leaving, setLeaving] = useState(false);
	const shown = useRef(new Animated.Value(0)).current;

	useEffect(() => {
		common.showWelcomeDialog = false;
		Animated.timing(shown, {
			toValue: 1,
			duration: 1000,
			useNativeDriver: Platform.OS !== "web",
		}).start();
		return () => {
			common.chooseTab();
			common.showWelcomeDialog = false;
		};
	}, [common, shown]);

	async function navigateLogin() {
		setLeaving(true);
		await endSession(stores);
		navigate("AuthFlow", { isFromSession: true });
	}

	if (!enabled) return null;
	return (
		<Cover level="session">
			<Animated.View style={[styles.backdrop, { opacity: shown }]}>
				<View style={styles.card}>
					<Image
						source={ImageAssets.SessionExpiredDefaultImage}
						style={styles.picture}
					/>
					<CText accessibilityRole="header" style={styles.title}>
						{text("titleSession")}
					</CText>
					<CText style={styles.message}>{text("sessionexpired")}</CText>
					<CommonButton
						title={text("login")}
						loading={leaving}
						onPress={navigateLogin}
						style={styles.button}
					/>
				</View>
			</Animated.View>
		</Cover>
	);
}

const styles = StyleSheet.create({
	backdrop: {
		flex: 1,
		justifyContent: "center",
		padding: 20,
		backgroundColor: "rgba(0, 20, 46, 0.55)",
	},
	card: {
		alignItems: "center",
		padding: 24,
		borderRadius: 20,
		backgroundColor: theme.colors.white,
	},
	picture: { width: 150, height: 150 },
	title: {
		marginTop: 12,
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	message: {
		marginTop: 6,
		marginBottom: 24,
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	button: { alignSelf: "stretch" },
});
