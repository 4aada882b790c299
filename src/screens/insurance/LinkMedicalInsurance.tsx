import {
	type NavigationProp,
	type RouteProp,
	useNavigation,
} from "@react-navigation/native";
import { useEffect, useState } from "react";
import {
	Image,
	ImageBackground,
	ScrollView,
	StyleSheet,
	View,
} from "react-native";
import { ImageAssets } from "../../assets/images";
import { AnimatedLoader } from "../../components/AnimatedLoader";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { DragHandle } from "../../components/DragHandle";
import { IKON } from "../../components/icons";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { textStart } from "../../platform/direction";
import type { InsuranceIntroContent } from "../../services/profile";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";

/** What linking an insurance is good for, and the choice to go on without one. */
export function LinkMedicalInsurance({
	route,
}: {
	route: RouteProp<RouteParams, "LinkMedicalInsurance">;
}) {
	const { authentication } = useStores();
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	const [content, setContent] = useState<InsuranceIntroContent>();

	useEffect(() => {
		authentication.getMedicalInsurance().then((result) => {
			if (result.error) TOAST_REF.ShowToastFunction(result.message, 2000);
			setContent((!result.error && result.response) || {});
		});
	}, [authentication]);

	function payByCash() {
		if (authentication.IsFromYakeenNewUser)
			navigation.navigate("RegisterOtpVerify");
		else leaveToTabs(navigation);
	}

	return (
		<Introduction
			content={content}
			linkNow={getString("link_now")}
			later={getString("pay_by_cash")}
			onLink={() =>
				navigation.navigate("InsuranceSelectionPage", {
					isfromLink: true,
					isfromMedical: route.params?.isfromMedical,
				})
			}
			onLater={payByCash}
		/>
	);
}

const fixed: IntroductionContent = {
	title: "Link your medical insurance",
	description: [
		{
			name: "isuranceCompaniesIkon",
			text: "Many different insurance companies",
		},
		{ name: "medicalInsLinkIcon", text: "One click medical insurance link " },
		{ name: "coPayIcon", text: "Affordable co-pay price services" },
		{ name: "familyIcon", text: "Coverage for you and your family" },
	],
	license: { number: "Licensed by the Ministry of Health" },
};

/** The same without the server: the profile's menu can name it. */
export function MedicalInsurance() {
	const { authentication } = useStores();
	const navigation = useNavigation<NavigationProp<RouteParams>>();
	return (
		<Introduction
			content={fixed}
			linkNow="Link Now"
			later="Link Later"
			onLink={() =>
				navigation.navigate("InsuranceSelectionPage", { isfromLink: true })
			}
			// Only someone who is registering has been sent a code.
			onLater={() =>
				authentication.IsFromYakeenNewUser
					? navigation.navigate("RegisterOtpVerify")
					: leaveToTabs(navigation)
			}
		/>
	);
}

interface IntroductionContent
	extends Omit<InsuranceIntroContent, "description"> {
	/** Pictures of the server, or icons by their names. */
	description?: { icon?: string; name?: string; text: string }[];
}

/** What a linked insurance is good for; nothing but a wait until that is known. */
const Introduction = ({
	content,
	linkNow,
	later,
	onLink,
	onLater,
}: {
	content?: IntroductionContent;
	linkNow: string;
	later: string;
	onLink: () => void;
	onLater: () => void;
}) => (
	<View style={styles.card}>
		<ImageBackground source={ImageAssets.insbg} style={styles.top}>
			<DragHandle />
		</ImageBackground>
		<ScrollView contentContainerStyle={styles.content}>
			<IKON name="insuranceNew" width={80} height={80} />
			{content ? (
				<>
					<CText accessibilityRole="header" style={styles.title}>
						{content.title}
					</CText>
					<View style={styles.benefits}>
						{content.description?.map(({ icon, name, text }) => (
							<View key={text} style={styles.benefit}>
								<View style={styles.tile}>
									{name ? (
										<IKON name={name} width={40} height={40} />
									) : (
										<Image
											source={{ uri: icon }}
											resizeMode="contain"
											style={styles.icon}
										/>
									)}
								</View>
								<View style={styles.fill}>
									<CText style={styles.text}>{text}</CText>
								</View>
							</View>
						))}
					</View>
					{content.license && (
						<View style={styles.license}>
							{content.license.text ? (
								<View style={styles.pill}>
									<IKON name="greenCheck" width={16} height={16} />
									<CText style={styles.licensed}>{content.license.text}</CText>
								</View>
							) : (
								<IKON name="licenseIkon" width={93} height={22} />
							)}
							<IKON name="ministryOfHealthIcon" width={40} height={42} />
							<CText style={styles.note}>{content.license.number}</CText>
						</View>
					)}
				</>
			) : (
				<AnimatedLoader size={100} />
			)}
		</ScrollView>
		{content && (
			<View style={styles.foot}>
				<CommonButton
					title={linkNow}
					timer={700}
					onPress={onLink}
					style={styles.button}
				/>
				<CommonButton
					primary={false}
					title={later}
					timer={700}
					onPress={onLater}
					style={styles.button}
				/>
				{content.message && (
					<CText style={styles.note}>{content.message.text}</CText>
				)}
			</View>
		)}
	</View>
);

const styles = StyleSheet.create({
	card: {
		flex: 1,
		overflow: "hidden",
		borderTopLeftRadius: 20,
		borderTopRightRadius: 20,
		backgroundColor: theme.colors.white,
	},
	top: { position: "absolute", start: 0, end: 0, height: 180 },
	content: { alignItems: "center", paddingTop: 50, paddingBottom: 20 },
	fill: { flex: 1 },
	title: {
		marginTop: 12,
		marginHorizontal: 20,
		fontSize: theme.fonts.font16,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	benefits: { alignSelf: "stretch", gap: 14, margin: 24 },
	benefit: { flexDirection: "row", alignItems: "center", gap: 14 },
	tile: {
		width: 48,
		height: 48,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 12,
		backgroundColor: theme.colors.newSkyColor,
	},
	icon: { width: 28, height: 28 },
	text: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	license: { alignItems: "center", gap: 8 },
	pill: {
		flexDirection: "row",
		alignItems: "center",
		gap: 6,
		paddingVertical: 4,
		paddingHorizontal: 12,
		borderRadius: 20,
		backgroundColor: theme.colors.goodNews,
	},
	licensed: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.white,
	},
	foot: { gap: 12, paddingHorizontal: 20, paddingBottom: 20 },
	button: { marginBottom: 0 },
	note: {
		fontSize: theme.fonts.font10,
		lineHeight: 20,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
