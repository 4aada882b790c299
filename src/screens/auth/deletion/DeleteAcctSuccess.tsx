import { useNavigation } from "@react-navigation/native";
import { useEffect, useRef } from "react";
import { Animated, Easing, Platform, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../../assets/images";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { HeaderTitle } from "../../../components/HeaderTitle";
import { onBack } from "../../../platform/back";
import { useWindow } from "../../../platform/window";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { leaveForHome } from "./leaveForHome";

/** The account is gone. Every way leads home. */
export function DeleteAcctSuccess() {
	const stores = useStores();
	const navigation = useNavigation();
	const { height } = useWindow();
	const risen = useRef(new Animated.Value(0)).current;
	const home = useRef(() => leaveForHome(stores, navigation)).current;

	useEffect(() => onBack(home), [home]);
	useEffect(() => {
		Animated.timing(risen, {
			toValue: 1,
			duration: 1000,
			easing: Easing.in(Easing.ease),
			useNativeDriver: Platform.OS !== "web",
		}).start();
	}, [risen]);

	const translateY = risen.interpolate({
		inputRange: [0, 1],
		outputRange: [height / 2, 0],
	});
	return (
		<View style={styles.page}>
			<HeaderTitle centerText={getString("acc_del")} />
			<View style={styles.middle}>
				<Animated.Image
					source={ImageAssets.acct_deletedImg}
					resizeMode="contain"
					style={[
						styles.picture,
						{ transform: [{ translateY }, { scale: risen }] },
					]}
				/>
				<CText style={styles.text}>{getString("acct_deletd_msg")}</CText>
			</View>
			<CommonButton
				title={getString("home")}
				onPress={home}
				style={styles.home}
			/>
		</View>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, paddingBottom: 20, backgroundColor: theme.colors.white },
	middle: {
		flex: 1,
		alignItems: "center",
		justifyContent: "center",
		paddingHorizontal: 20,
	},
	home: { marginHorizontal: 20 },
	picture: { width: 200, height: 200 },
	text: {
		marginTop: 24,
		fontSize: theme.fonts.font12_5,
		lineHeight: 28,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
