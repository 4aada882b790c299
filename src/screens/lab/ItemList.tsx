import {
	type ReactElement,
	useCallback,
	useDeferredValue,
	useMemo,
	useState,
} from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { EmptyList } from "../../components/EmptyList";
import type { FilterChip, LabPackageOrTest } from "../../services/bookings";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { isPackage, narrowed, type useNarrowing } from "./catalogue";
import { LabFilterChips } from "./LabFilterChips";
import { LabItemSheet } from "./LabItemSheet";
import { PackageCard } from "./PackageCard";
import { TestCard } from "./TestCard";

interface ItemListProps {
	items?: LabPackageOrTest[];
	chips?: FilterChip[];
	by: ReturnType<typeof useNarrowing>;
	/** The older design: wide packages, tests that unfold, and a chip for everything. */
	wide?: boolean;
	/** Told by itself as the list comes up. */
	opened?: LabPackageOrTest;
	header?: ReactElement;
}

const keyOf = ({ pkg_id, tsk_id, tst_id }: LabPackageOrTest) =>
	pkg_id ? `p${pkg_id}` : tsk_id ? `v${tsk_id}` : `t${tst_id}`;

/** Packages, or single tests, to choose from. */
export function ItemList({
	items = [],
	chips,
	by: { chip, setChip, text: typed },
	wide,
	opened,
	header,
}: ItemListProps) {
	const [shown, setShown] = useState(opened);
	// The letter that was typed shows first; the list follows as there is time.
	const text = useDeferredValue(typed);
	const packages = Boolean(items[0] && isPackage(items[0]));
	const columns = packages && !wide ? 2 : 1;
	const listed = useMemo(
		() => narrowed(items, chip, text),
		[items, chip, text],
	);
	const renderItem = useCallback(
		({ item, index }: { item: LabPackageOrTest; index: number }) =>
			isPackage(item) ? (
				<>
					<PackageCard item={item} wide={wide} updateCount={setShown} />
					{/* The last one of an odd number keeps its width. */}
					{columns > 1 && index === listed.length - 1 && index % 2 === 0 && (
						<View style={styles.fill} />
					)}
				</>
			) : (
				<TestCard item={item} selectTest={wide ? undefined : setShown} />
			),
		[wide, columns, listed.length],
	);
	return (
		<View style={styles.ground}>
			<LabFilterChips
				filterList={chips}
				chosen={chip}
				selectedItem={setChip}
				withAll={wide}
			/>
			<FlatList
				// Another selection begins at its top, with as few cards as fill the page.
				key={`${columns} ${chip} ${text}`}
				data={listed}
				numColumns={columns}
				columnWrapperStyle={columns > 1 && styles.columns}
				keyExtractor={keyOf}
				keyboardShouldPersistTaps="handled"
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.list}
				initialNumToRender={columns > 1 ? 4 : 7}
				maxToRenderPerBatch={4}
				windowSize={5}
				renderItem={renderItem}
				ListHeaderComponent={header}
				ListEmptyComponent={<EmptyList msg={getString("no_result")} />}
			/>
			{shown && (
				<LabItemSheet
					item={shown}
					wide={wide}
					closeModel={() => setShown(undefined)}
				/>
			)}
		</View>
	);
}

const styles = StyleSheet.create({
	ground: { flex: 1, backgroundColor: "#F7FAFD" },
	/** A card takes its padding before the rest of the row is shared. */
	fill: { flex: 1, paddingHorizontal: 13 },
	columns: { gap: 10 },
	list: {
		gap: 10,
		paddingHorizontal: 15,
		paddingTop: 12,
		paddingBottom: 24,
		backgroundColor: theme.colors.transparent,
	},
});
