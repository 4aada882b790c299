import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { FlatList, StyleSheet } from "react-native";
import { EmptyList } from "../../components/EmptyList";
import { PackageModalView } from "../../components/LabFlow/PackageModalView";
import { useLater } from "../../navigation/useLater";
import type { LabPackage } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { PRODUCT_ID } from "../../utility/enums";
import { getString } from "../../utility/language";
import { LabFilterChips } from "./LabFilterChips";
import { PackageCard } from "./PackageCard";

interface PackageScreenProps {
	packageList: LabPackage[];
	/** What the packages can be narrowed by. */
	packageHeaderList: string[];
	selectScreen: (chosen: LabPackage) => void;
}

/** Lab packages, of which one is chosen. */
export const PackageScreen = observer(function PackageScreen({
	packageList,
	packageHeaderList,
	selectScreen,
}: PackageScreenProps) {
	const isForCovid = useStores().bookings.productId === PRODUCT_ID.COVID_TEST;
	const [tag, setTag] = useState<string>();
	const [modalItem, setModalItem] = useState<LabPackage>();
	const [modalEnabled, setModalEnabled] = useState(false);
	const later = useLater();
	const leaving = useRef(false);

	function open(item: LabPackage) {
		if (leaving.current) return;
		setModalItem(item);
		setModalEnabled(true);
	}
	/** The sheet has gone by the time the next page comes. */
	function choose(item: LabPackage) {
		leaving.current = true;
		setModalEnabled(false);
		later(500, () => {
			leaving.current = false;
			selectScreen(item);
		});
	}

	return (
		<>
			<LabFilterChips
				withAll
				filterList={packageHeaderList.map((id) => ({ id, name: id }))}
				chosen={tag}
				selectedItem={setTag}
			/>
			<FlatList
				// Another selection begins at its top.
				key={tag ?? ""}
				data={packageList.filter(({ tag_nm }) => !tag || tag_nm?.includes(tag))}
				keyExtractor={({ pkg_id }) => pkg_id}
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.list}
				renderItem={({ item }) => (
					<PackageCard wide single item={item} updateCount={() => open(item)} />
				)}
				ListEmptyComponent={<EmptyList msg={getString("no_result")} />}
			/>
			{modalItem && (
				<PackageModalView
					modalItem={modalItem}
					modalEnabled={modalEnabled}
					isForCovid={isForCovid}
					enabled={() => setModalEnabled(false)}
					selectScreen={() => choose(modalItem)}
				/>
			)}
		</>
	);
});

const styles = StyleSheet.create({
	list: { gap: 12, paddingHorizontal: 15, paddingBottom: 40 },
});
