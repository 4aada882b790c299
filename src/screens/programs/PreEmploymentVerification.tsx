import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import {
	ImageBackground,
	ScrollView,
	StyleSheet,
	TextInput,
	View,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { leaveSignInRoad, leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { isRTL } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { ServicesType } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { WelcomeModalView } from "../home/welcome/WelcomeModalView";
import { Beside, Card, styles } from "./parts";

/** The shortest code has one more. */
const TOO_SHORT = 3;

/** The voucher with which an employer pays for the check before a new job. */
export const PreEmploymentVerification = observer(
	function PreEmploymentVerification({
		navigation,
	}: {
		navigation: NavigationProp<RouteParams>;
	}) {
		const { bookings, common } = useStores();
		const [code, setCode] = useState("");
		const [longEnough, setLongEnough] = useState(false);
		const [checking, setChecking] = useState(false);
		const [welcome, setWelcome] = useState(common.showWelcomeDialog);

		function leave() {
			bookings.selectedPatientDetails = {};
			bookings.setPreEmpUserDetail({});
			bookings.setService(ServicesType.HOME_VISIT_CONSULTATION);
			if (common.navigationScreen !== "PreEmploymentVerification")
				return leaveToTabs(navigation);
			common.navigationScreen = "";
			leaveSignInRoad(1, navigation);
		}
		useBackPress(leave);

		function type(text: string) {
			setCode(text.trim());
			setLongEnough(text.length > TOO_SHORT);
		}

		async function check() {
			if (checking) return;
			setChecking(true);
			const { error, message, response } = await bookings.preEmpVerifyVoucher({
				code,
			});
			setChecking(false);
			// Whoever has gone on or back meanwhile has no use for it.
			if (!navigation.isFocused()) return;
			if (error || !response?.voucher)
				return TOAST_REF.ShowToastFunction(
					(error && message) || getString("smethngwrng"),
					2000,
					"top",
				);
			// What was said of an earlier try no longer holds.
			TOAST_REF.hide();
			bookings.setPreEmpUserDetail(response.voucher);
			navigation.navigate("PreEmploymentDetail", { voucherDetail: response });
		}

		return (
			<PageView pageTitle="" addBackClick backClick={leave}>
				<AboveKeyboard style={styles.fill}>
					<ScrollView bounces={false} keyboardShouldPersistTaps="handled">
						<ImageBackground
							source={ImageAssets.preemploymentbg}
							resizeMode="cover"
							imageStyle={own.picture}
							style={own.band}
						>
							<CText accessibilityRole="header" style={own.title}>
								{getString("voc_verification")}
							</CText>
							<CText style={own.about}>{getString("voc_description")}</CText>
						</ImageBackground>
						<View style={own.content}>
							<Card title={getString("enter_vcode")}>
								<View style={own.field}>
									<IKON name="voucherIkon" width={25} height={25} />
									<View style={own.divider} />
									<TextInput
										value={code}
										onChangeText={type}
										onSubmitEditing={() => longEnough && check()}
										editable={!checking}
										placeholder="TAL@#ABC123"
										placeholderTextColor={theme.colors.newgray}
										accessibilityLabel={getString("enter_vcode")}
										autoCapitalize="none"
										autoCorrect={false}
										maxLength={20}
										style={own.input}
									/>
									{longEnough && (
										<IKON name="greenTickIcon" width={20} height={20} />
									)}
								</View>
							</Card>
							<View style={[styles.row, own.info]}>
								<IKON name="infoIcon" width={16} height={16} />
								<Beside>{getString("info_text")}</Beside>
							</View>
							<CommonButton
								title={getString("check")}
								disabled={!longEnough}
								loading={checking}
								onPress={check}
							/>
						</View>
					</ScrollView>
				</AboveKeyboard>
				{welcome && (
					<WelcomeModalView enabledMethod={() => setWelcome(false)} />
				)}
			</PageView>
		);
	},
);

const { colors, fontFamily } = theme;

const own = StyleSheet.create({
	picture: { width: "100%", height: "100%" },
	band: { overflow: "hidden", gap: 4, padding: 20, paddingBottom: 64 },
	title: {
		...styles.heading,
		fontSize: 21,
		lineHeight: 33,
		color: colors.white,
	},
	about: { ...styles.text, color: colors.white },
	content: {
		gap: 14,
		marginTop: -44,
		paddingHorizontal: 16,
		paddingBottom: 24,
	},
	field: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		height: 52,
		paddingHorizontal: 12,
		borderWidth: 1,
		borderRadius: 10,
		borderColor: colors.blueBorderText,
	},
	divider: { width: 1, height: 24, backgroundColor: colors.borderGray },
	input: {
		flex: 1,
		minWidth: 0,
		height: 50,
		fontSize: 16,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
		// A code is read from the left in both languages.
		writingDirection: "ltr",
		textAlign: isRTL ? "right" : "left",
	},
	info: {
		padding: 12,
		borderRadius: 12,
		backgroundColor: colors.backgroundGreen,
	},
});
