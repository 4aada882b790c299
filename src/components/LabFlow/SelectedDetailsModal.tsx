import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { textStart } from "../../platform/direction";
import { type ProviderRecord, selectionOf } from "../../services/search";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { CText } from "../CText";
import { amount, type CartItem, cartSums, cents, taxOf } from "../cart/cart";
import { Price } from "../Price";
import { RemoveTestItem } from "../RemoveTestItem";
import { SwipeWithScrollModal } from "../SwipeWithScrollModal";
import {
	PackageOrTestCarditem,
	type PricedRecord,
} from "./PackageOrTestCarditem";

interface Priced extends CartItem {
	record: PricedRecord;
}

/** What the sheets for lab work and for vaccines do not have in common. */
interface Kind {
	/** Each with its headings, for one and for several. */
	groups: (row: ProviderRecord) => {
		heading: [one: string, several: string];
		items: Priced[];
	}[];
	/** The provider's row with what is chosen now. */
	write: (row: ProviderRecord, items: Priced[][]) => ProviderRecord;
	/** Told even when there is nothing to tell. */
	plain?: boolean;
}

const counted = (items: Priced[] = []) =>
	items.map(({ record, count }) => ({ ...record, count }));

const labWork: Kind = {
	groups: (row) => [
		{
			heading: ["selectedPack", "selected_packages"],
			items: (selectionOf(row).packages ?? []).map((record) => ({
				record,
				id: `p${record.pkg_id}`,
				name: record.pkg_nm,
				icon: "packageIcon",
				price: amount(record.pkg_base_fee),
				currency: record.tst_price as string,
				count: amount(record.count),
			})),
		},
		{
			heading: ["selectedTest", "selected_tests"],
			items: (selectionOf(row).tests ?? []).map((record) => ({
				record,
				id: `t${record.tst_id}`,
				name: record.tst_nm as string,
				icon: "testIcon",
				price: amount(record.tst_base_fee),
				currency: record.tst_price as string,
				count: amount(record.count),
			})),
		},
	],
	write: (row, [packages, tests]) => ({
		...row,
		pak_details: {
			...selectionOf(row),
			packages: counted(packages),
			tests: counted(tests),
		},
	}),
};

const vaccines: Kind = {
	plain: true,
	groups: ({ taskDetails = [] }) => [
		{
			heading: ["selected_vaccine", "selected_vaccines"],
			items: taskDetails.map((record) => ({
				record,
				id: record.id,
				name: record.name,
				price: amount(record.base_fee),
				currency: record.currency,
				count: amount(record.count),
			})),
		},
	],
	write: (row, [items]) => ({
		...row,
		taskDetails: counted(items) as ProviderRecord["taskDetails"],
	}),
};

interface SelectedDetailsProps {
	modalItem: ProviderRecord;
	/** The sheet has closed: the row as it is chosen now. */
	dismissModal: (row: ProviderRecord) => void;
	/** The numbers stand: whom it is for is settled. */
	isFromReferal?: boolean;
}

/** What is chosen, at one provider's prices, and how many of each. Mounted only while it is open. */
function SelectedDetails({
	modalItem: row,
	dismissModal,
	isFromReferal,
	kind,
}: SelectedDetailsProps & { kind: Kind }) {
	const { bookings } = useStores();
	const [groups, setGroups] = useState(() => kind.groups(row));
	const [removing, setRemoving] = useState<Priced>();
	const visit = row.hp?.service_fee;
	const all = groups.flatMap(({ items }) => items);
	const { due, vat } = cartSums(all, {
		visit: amount(visit),
		tax: taxOf(row),
	});
	const currency = row.discounted_price?.currency;

	const close = (now = groups) =>
		dismissModal(
			kind.write(
				row,
				now.map(({ items }) => items),
			),
		);
	function update({ id, record }: Priced, count: number) {
		const now = groups.map((group) => ({
			...group,
			items: group.items.map((item) =>
				item.id === id ? { ...item, count } : item,
			),
		}));
		setGroups(now);
		bookings.countSelected(record, count);
		if (!now.some(({ items }) => items.some((item) => item.count))) close(now);
	}

	const line = (
		text: string,
		value: string | number | undefined,
		of = currency,
		strong = false,
	) => (
		<View key={text} style={styles.line}>
			<Text
				allowFontScaling={false}
				style={[styles.text, strong && styles.strong]}
			>
				{text}
			</Text>
			<Price
				value={value}
				currency={of}
				icon={strong ? "sarIcon" : "darkSarIcon"}
				style={strong ? styles.due : styles.text}
			/>
		</View>
	);
	return (
		<>
			<SwipeWithScrollModal
				isVisible
				onSwipeComplete={() => close()}
				onBackdropPress={() => close()}
				onBackButtonPress={() => close()}
			>
				<View style={styles.content}>
					<CText accessibilityRole="header" style={styles.title}>
						{getString("selected_details")}
					</CText>
					<View style={styles.sums}>
						{groups.map(({ heading: [one, several], items }) =>
							kind.plain || items.some(({ count }) => count) ? (
								<View key={one}>
									<CText style={styles.heading}>
										{getString(items.length > 1 ? several : one)}
									</CText>
									{items
										.filter(({ count }) => count)
										.map(({ name = "", count, price, currency: own }) =>
											line(
												count > 1 ? `${count} x ${name}` : name,
												cents(price * count),
												own,
											),
										)}
								</View>
							) : null,
						)}
						{kind.plain
							? line(getString("home_visit_fee"), visit ?? 0)
							: amount(visit) > 0 &&
								line(getString("home_visit_fee"), cents(amount(visit)))}
						{vat > 0 && line(`${getString("vat")} (+)`, cents(vat))}
						<View style={styles.divider} />
						{line(getString("amount_pay"), cents(due), currency, true)}
					</View>
					{all.map((item) => (
						<PackageOrTestCarditem
							key={item.id}
							item={item}
							isFromReferal={isFromReferal}
							updateTestOrPkgCount={(count) => update(item, count)}
							showRemoveAlert={() => setRemoving(item)}
						/>
					))}
				</View>
			</SwipeWithScrollModal>
			{removing && (
				<RemoveTestItem
					isForVaccine={kind === vaccines}
					removeItem={(confirmed) => {
						setRemoving(undefined);
						if (confirmed) update(removing, 0);
					}}
				/>
			)}
		</>
	);
}

/** Packages and tests at one lab. */
export const SelectedDetailsModal = (props: SelectedDetailsProps) => (
	<SelectedDetails {...props} kind={labWork} />
);
/** Vaccines that one provider gives. */
export const VaccineDetialsModalView = (
	props: Omit<SelectedDetailsProps, "isFromReferal">,
) => <SelectedDetails {...props} kind={vaccines} />;

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	content: { gap: 12, paddingBottom: 40 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	sums: {
		gap: 8,
		padding: 14,
		borderRadius: 16,
		backgroundColor: colors.aliceBlue,
	},
	heading: {
		fontSize: 14,
		lineHeight: 23,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	line: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		gap: 10,
	},
	text: {
		flexShrink: 1,
		fontSize: 14,
		lineHeight: 23,
		fontFamily: fontFamily.regular,
		color: colors.txtGrey,
		textAlign: textStart,
	},
	strong: { fontFamily: fontFamily.semiBold, color: colors.titleBlue },
	due: {
		fontSize: 17,
		lineHeight: 27,
		fontFamily: fontFamily.bold,
		color: colors.blueText,
	},
	divider: { height: 1, backgroundColor: "#DCE8F2" },
});
