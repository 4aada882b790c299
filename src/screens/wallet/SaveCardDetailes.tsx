import { useFocusEffect } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useCallback, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/Loader";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { isRTL, textStart } from "../../platform/direction";
import type { SavedCard } from "../../services/cards";
import { useStores } from "../../stores/context";
import { turns } from "../../stores/flow";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { SavedCardsList } from "./SavedCardsList";

const showToast = (text?: string) => TOAST_REF.ShowToastFunction(text, 4000);

/** The payment cards that the account keeps. */
export function SaveCardDetailes({
	navigation,
}: {
	navigation: StackNavigationProp<RouteParams>;
}) {
	const { more } = useStores();
	const [savedCardList, setSavedCardList] = useState<SavedCard[]>();
	const [loader, showLoader] = useState(true);
	const [ask] = useState(turns);

	const getSavedCardsList = useCallback(async () => {
		const isNewest = ask();
		showLoader(true);
		const { error, message, response } = await more.getSavedCardsList();
		if (!isNewest()) return;
		if (error) showToast(message);
		else setSavedCardList(response ?? []);
		showLoader(false);
	}, [ask, more]);
	useFocusEffect(
		useCallback(() => {
			getSavedCardsList();
		}, [getSavedCardsList]),
	);

	return (
		<PageView pageTitle={getString("SavedCards")} showShadow>
			<ScrollView contentContainerStyle={styles.page}>
				<Pressable
					accessibilityRole="button"
					onPress={() => navigation.navigate("AddCardDetales")}
					style={({ pressed }) => [styles.add, pressed && styles.pressed]}
				>
					<IKON name="saveCardIcon" width={30} height={30} />
					<View style={styles.fill}>
						<CText style={styles.addText}>{getString("AddCard")}</CText>
					</View>
					<IKON
						name="rigntArrowCircleIcon"
						width={30}
						height={30}
						style={isRTL && styles.mirrored}
					/>
				</Pressable>
				{loader ? (
					<View style={styles.waiting}>
						<Loader size="large" />
					</View>
				) : !savedCardList ? (
					<APIErrorComponent fetchDataAgain={getSavedCardsList} />
				) : savedCardList.length ? (
					<SavedCardsList
						savedCardList={savedCardList}
						showToast={showToast}
						showLoader={showLoader}
						getSavedCardsList={getSavedCardsList}
					/>
				) : (
					<EmptyList msg={getString("Nocardsfound")} />
				)}
			</ScrollView>
		</PageView>
	);
}

const styles = StyleSheet.create({
	page: { flexGrow: 1, gap: 12, padding: 15, paddingBottom: 32 },
	add: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 56,
		paddingHorizontal: 14,
		borderWidth: 1,
		borderRadius: 14,
		borderColor: theme.colors.primary,
		backgroundColor: theme.colors.white,
	},
	fill: { flex: 1 },
	addText: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	pressed: { opacity: 0.6 },
	mirrored: { transform: [{ scaleX: -1 }] },
	waiting: { height: 260 },
});
