import {
	type NavigationProp,
	useNavigation,
	useRoute,
} from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { type ReactNode, useContext, useState } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { type Edge, SafeAreaView } from "react-native-safe-area-context";
import type { RouteParams } from "../navigation/params";
import { leaveSignInRoad, leaveToTabs, toHome } from "../navigation/service";
import type { Stores } from "../stores";
import { InBooking } from "../stores/bookingPages";
import { useStores } from "../stores/context";
import { theme } from "../theme/theme";
import { HeaderTitle, type HeaderTitleProps } from "./LabFlow/HeaderTitle";

export interface PageViewProps
	extends Pick<
		HeaderTitleProps,
		| "hideSteps"
		| "stepIndex"
		| "patientList"
		| "selectedPatient"
		| "onUpdatePatient"
		| "enableCross"
		| "CrossIcon"
		| "hidenavigation"
		| "showIkon"
		| "backButtonIconColor"
		| "showMap"
		| "onConfirmLocation"
		| "enableShareHeader"
		| "onShareAction"
	> {
	children?: ReactNode;
	/** The route's name unless given. */
	pageTitle?: string;
	enableSearch?: boolean;
	searchPlaceholder?: string;
	onSearchInputChange?: (text: string) => void;
	showShadow?: boolean;
	/** With `addBackClick` the back button does this and nothing else. */
	addBackClick?: boolean;
	backClick?: () => void;
	bgcolor?: string;
	bgWhiteColor?: boolean;
}

type Navigation = NavigationProp<RouteParams>;

/** Back from a page of a flow. One that a link has opened leads to what it came over; chronic care ends in the tabs, however deep it is. */
export function navigateBack(navigation: Navigation, common: Stores["common"]) {
	if (common.isFromDyamicLink) {
		common.isFromDyamicLink = false;
		leaveToTabs(navigation);
	} else if (common.isFromChronicPage) {
		common.isFromChronicPage = false;
		toHome(navigation);
	} else if (common.navigationScreen === "chronic") {
		common.navigationScreen = "";
		leaveSignInRoad(common.isFromSignUp ? 4 : 2, navigation);
	} else if (navigation.canGoBack()) {
		navigation.goBack();
	} else {
		toHome(navigation);
	}
}

/** On Android the header keeps clear of the status bar by itself. */
const headerEdges: Edge[] =
	Platform.OS === "android" ? ["left", "right"] : ["top", "left", "right"];

/** The frame of most screens: the page header, with the steps of the booking that the page is one of, and the content below it. */
export const PageView = observer(function PageView({
	children,
	pageTitle,
	enableSearch = false,
	searchPlaceholder = "Search",
	onSearchInputChange,
	showShadow = false,
	addBackClick = false,
	backClick,
	bgcolor,
	bgWhiteColor = false,
	...header
}: PageViewProps) {
	const { common, bookings } = useStores();
	const ofBooking = useContext(InBooking);
	const navigation = useNavigation<Navigation>();
	const route = useRoute();
	const [searchText, setSearchText] = useState("");

	return (
		<View style={styles.page}>
			<SafeAreaView
				edges={headerEdges}
				style={[
					styles.header,
					{ backgroundColor: bgcolor ?? theme.colors.white },
					showShadow && styles.shadow,
				]}
			>
				<HeaderTitle
					backButtonTitleColor={theme.colors.titleBlue}
					stepIndex={ofBooking ? bookings.getStepIndex : 0}
					{...header}
					title={pageTitle ?? route.name}
					searchEnabled={enableSearch}
					placeholderText={searchPlaceholder}
					searchText={searchText}
					onChangeText={(text) => {
						setSearchText(text);
						onSearchInputChange?.(text);
					}}
					onBackPress={() =>
						addBackClick ? backClick?.() : navigateBack(navigation, common)
					}
				/>
			</SafeAreaView>
			<SafeAreaView
				edges={["bottom", "left", "right"]}
				style={[
					styles.content,
					{
						backgroundColor:
							bgcolor ??
							(bgWhiteColor ? theme.colors.white : theme.colors.purple),
					},
				]}
			>
				{children}
			</SafeAreaView>
		</View>
	);
});

export default PageView;

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	header: { zIndex: 1 },
	shadow: {
		shadowColor: "rgba(172, 169, 187, 1)",
		shadowOffset: { width: 0, height: 4 },
		shadowOpacity: 0.12,
		shadowRadius: 4,
		elevation: 25,
	},
	content: { flex: 1, marginTop: Platform.OS === "ios" ? 10 : 0 },
});
