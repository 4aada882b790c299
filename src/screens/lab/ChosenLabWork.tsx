import type { NavigationProp } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { FlatList, StyleSheet, Text, View } from "react-native";
import { Counter } from "../../components/Counter";
import { IKON } from "../../components/icons";
import { testCount } from "../../components/LabFlow/PackageModalView";
import { Price } from "../../components/Price";
import { RemoveTestItem } from "../../components/RemoveTestItem";
import type { RouteParams } from "../../navigation/params";
import { textStart } from "../../platform/direction";
import type { LabPackageOrTest } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { costOf } from "../../utility/amounts";
import { getString } from "../../utility/language";
import { useResumedSelection } from "./catalogue";
import { LabPage } from "./LabPage";
import { LabSelectionBar } from "./LabSelectionBar";
import { StartTextView } from "./StartTextView";

interface ChosenLabWorkProps {
	navigation: NavigationProp<RouteParams>;
	/** The older design's cart: signs, included tests, and prices to the cent. */
	cart?: boolean;
}

/** What is chosen so far; it closes with the last of it. */
const ChosenLabWork = observer(function ChosenLabWork({
	navigation,
	cart,
}: ChosenLabWorkProps) {
	const { bookings } = useStores();
	const [removing, setRemoving] = useState<LabPackageOrTest>();
	const chosen: LabPackageOrTest[] = bookings.getSelectedMultiLabList.filter(
		({ count = 0 }) => count > 0,
	);

	const left = useRef(false);
	function navigateBack() {
		// The answer and the empty list would both close a page.
		if (left.current || !navigation.isFocused()) return;
		left.current = true;
		navigation.goBack();
	}
	const closeIfEmpty = () => {
		if (bookings.getTotalSelectedCount <= 0) navigateBack();
	};
	useResumedSelection(closeIfEmpty);

	function update(item: LabPackageOrTest, count: number) {
		bookings.choose(item, count);
		closeIfEmpty();
	}
	return (
		<LabPage
			title={getString("selected_services")}
			searchEnabled={false}
			navigateBack={navigateBack}
		>
			<FlatList
				data={chosen}
				keyExtractor={({ pkg_id, tst_id }) =>
					pkg_id ? `p${pkg_id}` : `t${tst_id}`
				}
				showsVerticalScrollIndicator={false}
				style={styles.ground}
				contentContainerStyle={styles.list}
				renderItem={({ item }) => (
					<SelectedCard
						item={item}
						cart={cart}
						updateSelectedCount={update}
						showRemoveAlert={setRemoving}
					/>
				)}
			/>
			{removing && (
				<RemoveTestItem
					removeItem={(confirmed) => {
						setRemoving(undefined);
						if (confirmed) update(removing, 0);
					}}
				/>
			)}
			<LabSelectionBar
				navigation={navigation}
				isforselectscreen
				onClick={navigateBack}
			/>
		</LabPage>
	);
});

interface SelectedCardProps {
	item: LabPackageOrTest;
	cart?: boolean;
	updateSelectedCount: (item: LabPackageOrTest, count: number) => void;
	showRemoveAlert: (item: LabPackageOrTest) => void;
}

function SelectedCard({
	item,
	cart,
	updateSelectedCount,
	showRemoveAlert,
}: SelectedCardProps) {
	const { pkg_id, count = 0, fee } = item;
	return (
		<View style={styles.card}>
			{cart && (
				<IKON
					name={pkg_id ? "packageIcon" : "testIcon"}
					width={20}
					height={20}
					fill={theme.colors.blue}
				/>
			)}
			<View style={styles.words}>
				<Text allowFontScaling={false} style={styles.name}>
					{pkg_id ? item.pkg_nm : item.tst_nm}
				</Text>
				{cart && pkg_id && (
					<Text allowFontScaling={false} style={styles.text}>
						{testCount(item, true)}
					</Text>
				)}
				{!cart && <StartTextView item={item} count={count} />}
				{cart && fee && (
					<Price
						value={costOf(fee.val, count)}
						currency={fee.tst_price}
						style={styles.amount}
						size={12}
					/>
				)}
			</View>
			<Counter
				of={pkg_id ? item.pkg_nm : item.tst_nm}
				start={count}
				shouldCountUpdate
				showRemoveAlert={() => showRemoveAlert(item)}
				onChange={(next) => updateSelectedCount(item, next)}
			/>
		</View>
	);
}

export const SelectedServicesScreen = ({
	navigation,
}: Pick<ChosenLabWorkProps, "navigation">) => (
	<ChosenLabWork navigation={navigation} />
);
export const MultiSelectedListScreen = ({
	navigation,
}: Pick<ChosenLabWorkProps, "navigation">) => (
	<ChosenLabWork navigation={navigation} cart />
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	ground: { flex: 1, backgroundColor: "#F7FAFD" },
	list: { gap: 10, padding: 15 },
	card: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		paddingHorizontal: 14,
		paddingVertical: 14,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	words: { flex: 1, gap: 4 },
	name: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 13,
		lineHeight: 21,
		color: colors.newgray,
		textAlign: textStart,
	},
	amount: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
	},
});
