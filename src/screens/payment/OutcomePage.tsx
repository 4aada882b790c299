import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { HeaderTitle } from "../../components/HeaderTitle";
import { IKON } from "../../components/icons";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface OutcomePageProps {
	icon: string;
	size?: number;
	title: string;
	message: string;
	/** The first one stands out. */
	ways: { title: string; go: () => void }[];
	onBack: () => void;
	children?: ReactNode;
}

/** What became of a payment, and where to go from there. */
export const OutcomePage = ({
	icon,
	size = 190,
	title,
	message,
	ways,
	onBack,
	children,
}: OutcomePageProps) => (
	<SafeAreaView edges={["bottom", "left", "right"]} style={styles.page}>
		<HeaderTitle
			leftBtn
			leftOnpress={onBack}
			centerText={getString("payment")}
			ignoreBottomLine
		/>
		<ScrollView contentContainerStyle={styles.middle}>
			<IKON name={icon} width={size} height={size} />
			<CText accessibilityRole="header" style={styles.title}>
				{title}
			</CText>
			<CText style={styles.message}>{message}</CText>
			{children}
		</ScrollView>
		<View style={styles.ways}>
			{ways.map((way, index) => (
				<CommonButton
					key={way.title}
					primary={index === 0}
					title={way.title}
					onPress={way.go}
					style={styles.way}
				/>
			))}
		</View>
	</SafeAreaView>
);

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	middle: {
		flexGrow: 1,
		alignItems: "center",
		justifyContent: "center",
		paddingHorizontal: 32,
	},
	title: {
		marginTop: 24,
		fontSize: 20,
		lineHeight: 31,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	message: {
		marginTop: 6,
		fontSize: 14,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	ways: { gap: 12, paddingHorizontal: 20, paddingBottom: 20 },
	way: { marginBottom: 0 },
});
