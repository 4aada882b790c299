import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { isRTL } from "../../platform/direction";
import { Pulse } from "../../platform/pulse";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface Props {
	title?: string;
	img?: string;
	subTitle: string;
	acceptText: string;
	declineText: string;
}

/** Someone is calling. Calls can be declined; taking one is still to come, and says so. */
export const IncomingCallScreen = observer(function IncomingCallScreen({
	title = "",
	img,
	subTitle,
	acceptText,
	declineText,
}: Props) {
	const { authentication, notification, videoConsultation } = useStores();
	const [asked, setAsked] = useState(false);
	const name =
		(isRTL && videoConsultation.videocallPayload?.docName_ar) || title;

	useEffect(() => notification.notificationClear(), [notification]);

	function decline() {
		videoConsultation.setNewMessageArr([]);
		videoConsultation.declineCall({
			uid: authentication.personalData?.uid,
			notifyOnDecline: true,
		});
	}

	const answer = (
		text: string,
		icon: string,
		colour: string,
		onPress: () => void,
	) => (
		<Pressable
			accessibilityRole="button"
			accessibilityLabel={text}
			onPress={onPress}
			style={styles.answer}
		>
			<View style={[styles.disc, { backgroundColor: colour }]}>
				<IKON name={icon} width={32} height={32} />
			</View>
			<CText style={styles.label}>{text}</CText>
		</Pressable>
	);

	return (
		<View accessibilityViewIsModal role="alertdialog" style={styles.layer}>
			<SafeAreaView style={styles.page}>
				<View style={styles.caller}>
					<Pulse>
						<View style={styles.ring}>
							<ProgressiveImage
								source={img ? { uri: img } : undefined}
								style={styles.photo}
								styleThumb={styles.photo}
							/>
						</View>
					</Pulse>
					<CText accessibilityRole="header" style={styles.name}>
						{name}
					</CText>
					<CText style={styles.subTitle}>{subTitle}</CText>
					{asked && (
						<CText accessibilityLiveRegion="polite" style={styles.note}>
							{getString("call_not_available")}
						</CText>
					)}
				</View>
				<View style={styles.answers}>
					{answer(declineText, "callDisconnectSv", "#EB5545", decline)}
					{answer(acceptText, "callAccept", "#67CE67", () => setAsked(true))}
				</View>
			</SafeAreaView>
		</View>
	);
});

const styles = StyleSheet.create({
	layer: {
		...StyleSheet.absoluteFill,
		zIndex: 150,
		backgroundColor: theme.colors.white,
	},
	page: { flex: 1, justifyContent: "space-between", padding: 24 },
	caller: { flex: 1, alignItems: "center", justifyContent: "center" },
	ring: {
		padding: 6,
		borderWidth: 4,
		borderRadius: 100,
		borderColor: "#2DC46C",
	},
	photo: { width: 150, height: 150, borderRadius: 75 },
	name: {
		marginTop: 24,
		fontSize: 22,
		lineHeight: 34,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	subTitle: {
		fontSize: 15,
		lineHeight: 26,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	note: {
		marginTop: 20,
		paddingHorizontal: 16,
		paddingVertical: 10,
		borderRadius: 12,
		overflow: "hidden",
		fontSize: 14,
		lineHeight: 24,
		color: theme.colors.titleBlue,
		backgroundColor: theme.colors.lightYellow,
		textAlign: "center",
	},
	answers: {
		flexDirection: "row",
		justifyContent: "space-between",
		paddingHorizontal: "8%",
		paddingBottom: 40,
	},
	answer: { alignItems: "center", minWidth: 90 },
	disc: {
		width: 64,
		height: 64,
		borderRadius: 32,
		alignItems: "center",
		justifyContent: "center",
	},
	label: {
		marginTop: 8,
		fontSize: 14,
		lineHeight: 24,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
});
