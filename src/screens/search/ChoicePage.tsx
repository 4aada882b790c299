import type { NavigationProp } from "@react-navigation/native";
import type { ReactNode } from "react";
import { StatusBar, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { HeaderTitle } from "../../components/HeaderTitle";
import { Loader } from "../../components/Loader";
import type { RouteParams } from "../../navigation/params";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { leaveChoice, type Offer, useBackPress } from "./choosing";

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
			<StatusBar
				translucent
				backgroundColor="transparent"
				barStyle="dark-content"
			/>
			<HeaderTitle
				leftBtn
				leftOnpress={navigateBack}
				centerText={title}
				ignoreBottomLine
				whiteBackgroundContainer
			/>
			{children}
		</SafeAreaView>
	);
}

/** What there is to choose from, once the server has told it. */
export const Offered = <T,>({
	offer: { loading, answer, message, again },
	children,
}: {
	offer: Offer<T>;
	children: (answer: T) => ReactNode;
}) => (
	<View style={styles.content}>
		{loading ? (
			<Loader size="large" />
		) : answer ? (
			children(answer)
		) : (
			<APIErrorComponent message={message} fetchDataAgain={again} />
		)}
	</View>
);

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	content: { flex: 1 },
});
