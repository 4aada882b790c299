import type { StackNavigationProp } from "@react-navigation/stack";
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { CartFooter } from "../../components/cart/CartFooter";
import { CartItems } from "../../components/cart/CartItems";
import { CartTotals } from "../../components/cart/CartTotals";
import {
	amount,
	type CartFees,
	type CartItem,
	taxOf,
} from "../../components/cart/cart";
import { PageView } from "../../components/PageView";
import type { RouteParams } from "../../navigation/params";
import { goBackBy } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { type ProviderRecord, selectionOf } from "../../services/search";
import type { Stores } from "../../stores";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { cards } from "./styles";

/** One item of a cart beside the provider's own record of it. */
interface Entry extends CartItem {
	// biome-ignore lint/suspicious/noExplicitAny: tests, packages, vaccines and tasks differ
	record: any;
}

/** What the three carts do not have in common. */
interface CartKind {
	read: (row: ProviderRecord) => { items: Entry[]; fees: CartFees };
	/** The provider's row as the cart has made it; the list behind searches for that. */
	write: (row: ProviderRecord, items: Entry[]) => ProviderRecord;
	heading: (count: number) => string;
	/** What the items' own sum is called. */
	sum: [key: string, fallback: string];
	/** How many of one can be changed. */
	counted?: boolean;
	multiplied?: (row: ProviderRecord) => boolean;
}

const recordsOf = (items: Entry[]) =>
	items.map(({ record, count }) => ({ ...record, count }));

const labCart: CartKind = {
	read(row) {
		const { tests = [], packages = [], hmvFee } = selectionOf(row);
		const entry = (record: Entry["record"]): Entry => {
			const test = record.tst_id !== undefined;
			return {
				record,
				id: test ? `t${record.tst_id}` : `p${record.pkg_id}`,
				name: test ? record.tst_nm : record.pkg_nm,
				icon: test ? "testIcon" : "packageIcon",
				price: amount(
					test ? (record.test_fee ?? record.tst_fee) : record.pkg_fee,
				),
				currency: record.tst_price || record.pkg_price,
				count: amount(record.count),
			};
		};
		return {
			items: [...tests, ...packages].map(entry),
			fees: { visit: amount(hmvFee), tax: taxOf(row) },
		};
	},
	write(row, items) {
		const records = recordsOf(items);
		return {
			...row,
			pak_details: {
				...selectionOf(row),
				tests: records.filter(({ tst_id }) => tst_id !== undefined),
				packages: records.filter(({ tst_id }) => tst_id === undefined),
			},
		};
	},
	heading: () => "yr_pkg_tst",
	sum: ["ttl_tst_amt", "Total Test Amount"],
	counted: true,
	multiplied: (row) => Boolean(selectionOf(row).eid),
};

const vaccineCart: CartKind = {
	read: (row) => ({
		items: (row.taskDetails ?? []).map((record) => ({
			record,
			id: record.id,
			name: record.name,
			image: (record as { iconUrl?: string }).iconUrl,
			price: amount(record.base_fee),
			unpriced: !amount(record.base_fee),
			currency: record.currency,
			count: amount(record.count),
		})),
		fees: { visit: amount(row.hp?.service_fee), tax: taxOf(row) },
	}),
	write: (row, items) => ({ ...row, taskDetails: recordsOf(items) }),
	heading: (count) => (count > 1 ? "selected_tasks" : "selectedTask"),
	sum: ["ttl_tsk_amt", "Total task amount"],
	counted: true,
};

const nurseCart: CartKind = {
	read: ({ taskObj: { list = [], hmvFee, tax, cur } = { list: [] } }) => ({
		items: list.map((record) => ({
			record,
			id: record.id,
			name: record.name,
			price: amount(record.baseFee),
			unpriced: !record.priceLabel,
			currency: cur,
			count: 1,
		})),
		fees: { visit: amount(hmvFee), tax: amount(tax) },
	}),
	write: (row, items) => ({
		...row,
		list: items.map(({ record }) => record),
	}),
	heading: () => "your_selected_task",
	sum: ["ttl_tsk_amt", "Total task amount"],
};

interface CartProps {
	navigation: StackNavigationProp<RouteParams>;
	kind: CartKind;
	row?: ProviderRecord;
	/** The operator's page lies below the providers, and takes what was changed. */
	preact?: boolean;
}

/** What was chosen, as one provider prices it. Each change is the booking's at once. */
function Cart({ navigation, kind, row = {}, preact }: CartProps) {
	const { bookings } = useStores();
	const [{ items: listed, fees }] = useState(() => kind.read(row));
	const [items, setItems] = useState(listed);
	const chosen = items.filter(({ count }) => count > 0);
	const currency = chosen.at(-1)?.currency;
	const byTask = kind === nurseCart;

	// biome-ignore lint/correctness/useExhaustiveDependencies: the booking follows the items alone
	useEffect(() => {
		bookings.refreshPage = true;
		if (chosen.length) {
			bookings.setSelectedSlotDetails(kind.write(row, chosen));
			return;
		}
		if (!byTask) {
			bookings.setSelectedSlotDetails(kind.write(row, []));
			return goBackBy(navigation, 1);
		}
		bookings.setSelectedSlotDetails({});
		toPage(bookings, []);
		goBackBy(navigation, 2);
	}, [items]);

	function change({ id }: CartItem, count: number) {
		const item = items.find((one) => one.id === id);
		if (!item) return;
		setItems(items.map((one) => (one === item ? { ...one, count } : one)));
		if (!byTask) bookings.countSelected(item.record, count);
	}

	function addMore() {
		if (byTask) {
			if (preact) toPage(bookings, chosen);
			else bookings.setTasks(chosen.map(({ id }) => id));
		} else if (preact) {
			// Those that were taken out go along: the page still shows them.
			if (kind === labCart)
				bookings.setSelectedMultiLabList(recordsOf(items), 0);
			bookings.setPreactCart(true);
		}
		goBackBy(navigation, 2);
	}

	const close = () => goBackBy(navigation, 1);
	useBackPress(close);

	return (
		<PageView
			enableCross
			hideSteps
			pageTitle={getString("cart_its") || "Cart Items"}
			bgWhiteColor
			addBackClick
			backClick={close}
		>
			<ScrollView style={styles.body} contentContainerStyle={styles.content}>
				<View style={cards.card}>
					<CText
						accessibilityRole="header"
						style={[cards.title, styles.heading]}
					>
						{[
							getString(kind.heading(chosen.length)),
							`(${chosen.length})`,
						].join(" ")}
					</CText>
					<CartItems
						items={chosen}
						counted={kind.counted}
						multiplied={kind.multiplied?.(row)}
						onChange={change}
					/>
				</View>
			</ScrollView>
			<View style={styles.foot}>
				<CartTotals
					items={chosen}
					fees={fees}
					currency={currency}
					label={getString(kind.sum[0]) || kind.sum[1]}
				/>
				<CartFooter
					isFromNurseCart={byTask}
					onClick={addMore}
					onContinue={close}
				/>
			</View>
		</PageView>
	);
}

/** The operator's page asks for the tasks once it is in front. */
function toPage(bookings: Stores["bookings"], tasks: Entry[]) {
	bookings.setPreactCart(true);
	bookings.setMedicalPresc({});
	bookings.setTasks(tasks.map(({ id }) => id));
}

interface CartPage<Params> {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: Params & { preact?: boolean } };
}

/** Lab tests and packages. */
export const SearchResulteViewCart = ({
	navigation,
	route: { params },
}: CartPage<{ modalItem?: ProviderRecord }>) => (
	<Cart
		navigation={navigation}
		kind={labCart}
		row={params?.modalItem}
		preact={params?.preact}
	/>
);

/** Vaccines and tasks that can be had more than once. */
export const NurseViewCart = ({
	navigation,
	route: { params },
}: CartPage<{ modalItem?: ProviderRecord }>) => (
	<Cart
		navigation={navigation}
		kind={vaccineCart}
		row={params?.modalItem}
		preact={params?.preact}
	/>
);

/** What a nurse does on one visit. */
export const NurseSearchResultViewCart = ({
	navigation,
	route: { params },
}: CartPage<{ modelItem?: ProviderRecord }>) => (
	<Cart
		navigation={navigation}
		kind={nurseCart}
		row={params?.modelItem}
		preact={params?.preact}
	/>
);

const styles = StyleSheet.create({
	body: { flex: 1, backgroundColor: "#F7FAFD" },
	content: { paddingVertical: 14 },
	heading: { marginBottom: 12 },
	foot: {
		borderTopWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
});
