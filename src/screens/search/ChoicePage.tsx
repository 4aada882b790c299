import type { NavigationProp } from "@react-navigation/native";
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { AboveKeyboard } from "../../components/AboveKeyboard";
import { HeaderTitle } from "../../components/HeaderTitle";
import type { RouteParams } from "../../navigation/params";
import { useBackPress } from "../../navigation/useBackPress";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { leaveChoice } from "./choosing";

/** A page on which something is chosen before the providers are searched. */
export function ChoicePage({
	navigation,
	title,
	children,
}: {
	navigation: NavigationProp<RouteParams>;
	title: string;
	children: ReactNode;
}) {
	const { common } = useStores();
	const navigateBack = () => leaveChoice(navigation, common);
	useBackPress(navigateBack);
	return (
		<SafeAreaView edges={["bottom", "left", "right"]} style={styles.page}>
			<HeaderTitle
				leftBtn
				leftOnpress={navigateBack}
				centerText={title}
				ignoreBottomLine
				whiteBackgroundContainer
			/>
			<AboveKeyboard style={styles.content}>{children}</AboveKeyboard>
		</SafeAreaView>
	);
}

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	content: { flex: 1 },
});
