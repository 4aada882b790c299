import type { NavigationProp, ParamListBase } from "@react-navigation/native";
import { StyleSheet, View } from "react-native";
import { CButton } from "../../components/CButton";
import { CText } from "../../components/CText";
import { TalvoIcon } from "../../components/icons";
import { leaveToTabs } from "../../navigation/service";
import { isRTL } from "../../platform/direction";
import { theme } from "../../theme/theme";

const texts = isRTL
	? { title: "قريباً في تالفو", note: "هذه الصفحة غير متاحة بعد.", back: "رجوع" }
	: {
			title: "Coming to Talvo soon",
			note: "This page is not available yet.",
			back: "Back",
		};

/** What a route shows that has no page of its own. */
export function NotAvailable({
	navigation,
	onBack = () => navigation && leaveToTabs(navigation),
}: {
	navigation?: NavigationProp<ParamListBase>;
	/** For a piece of a screen, which its owner closes. */
	onBack?: () => void;
}) {
	const inTabs = navigation?.getState()?.type === "tab";
	return (
		<View style={styles.page}>
			<TalvoIcon name="talvoIcon" width={72} height={70} />
			<CText accessibilityRole="header" style={styles.title}>
				{texts.title}
			</CText>
			<CText style={styles.note}>{texts.note}</CText>
			{!inTabs && (
				<CButton title={texts.back} style={styles.button} onPress={onBack} />
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	page: {
		flex: 1,
		alignItems: "center",
		justifyContent: "center",
		padding: 30,
		backgroundColor: theme.colors.white,
	},
	title: {
		marginTop: 24,
		fontSize: theme.fonts.font15,
		lineHeight: 30,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	note: {
		marginTop: 6,
		fontSize: theme.fonts.font11,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	button: { marginTop: 24 },
});
