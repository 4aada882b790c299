import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { textStart } from "../../platform/direction";
import type { LabPackageOrTest } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { PRODUCT_ID } from "../../utility/enums";
import { getString } from "../../utility/language";
import { Counter } from "../Counter";
import { CText } from "../CText";
import { type CartItem, cents } from "../cart/cart";
import { InstructionsList } from "../InstructionsList";
import { IKON } from "../icons";
import { Price } from "../Price";
import { extraTitle, TestNames, Turnaround } from "./LabDetails";
import { testCount } from "./PackageModalView";

/** As a provider's row or a booked visit tells it. */
export interface PricedRecord extends LabPackageOrTest {
	/** Of a booked package: its further tests, and those in it. */
	addl_tests_included?: string[];
	tests_included?: string[];
	tests_count?: number;
	instructions?: string[];
}

interface PackageOrTestCarditemProps {
	item: CartItem & { record: PricedRecord };
	/** Booked already: no price and no number, and a package lies open. */
	isFromAppointment?: boolean;
	/** How many is settled. */
	isFromReferal?: boolean;
	updateTestOrPkgCount?: (count: number) => void;
	/** Asks before the last one goes. */
	showRemoveAlert?: () => void;
}

/** A package, a test or a vaccine that unfolds to tell all about it. */
export const PackageOrTestCarditem = observer(function PackageOrTestCarditem({
	item: { name, price, currency, count, icon, record },
	isFromAppointment,
	isFromReferal,
	updateTestOrPkgCount,
	showRemoveAlert,
}: PackageOrTestCarditemProps) {
	const { productId } = useStores().bookings;
	const isPackage = icon === "packageIcon";
	const [unfolded, setUnfolded] = useState(false);
	const open = unfolded || (isFromAppointment && isPackage);
	if (!isFromAppointment && !count) return null;

	const included = Array.isArray(record.tst_nm) ? record.tst_nm : [];
	const { tests_included = [], tests_count = tests_included.length } = record;
	return (
		<View style={styles.card}>
			<View style={styles.row}>
				<Pressable
					accessibilityRole="button"
					aria-expanded={open}
					onPress={() => setUnfolded(!unfolded)}
					style={styles.head}
				>
					<IKON
						name={
							isFromAppointment
								? icon
								: open
									? "darkDropDownUpArrow"
									: "darkDropDownDownArrow"
						}
						width={18}
						height={18}
					/>
					<View style={styles.words}>
						<Text allowFontScaling={false} style={styles.name}>
							{name}
							{isPackage &&
								!isFromAppointment &&
								productId !== PRODUCT_ID.COVID_TEST && (
									<Text allowFontScaling={false} style={styles.text}>
										{testCount(record)}
									</Text>
								)}
						</Text>
						{!isFromAppointment && (
							<Price
								value={cents(price * count)}
								currency={currency}
								style={styles.amount}
							/>
						)}
					</View>
				</Pressable>
				{!isFromAppointment && !isFromReferal && (
					<Counter
						of={name}
						start={count}
						shouldCountUpdate
						showRemoveAlert={showRemoveAlert}
						onChange={updateTestOrPkgCount}
					/>
				)}
			</View>
			<Turnaround text={record.tat_text} />
			{open && (
				<>
					{record.desc ? (
						<CText style={styles.text}>{record.desc}</CText>
					) : null}
					<TestNames
						title={getString("sample")}
						names={record.sample ? [record.sample] : []}
					/>
					{[record.add_inc_test, record.addl_tests_included].map(
						(names, place) => (
							<TestNames
								// biome-ignore lint/suspicious/noArrayIndexKey: two lists, always in this order
								key={place}
								title={extraTitle(names, false)}
								names={names}
							/>
						),
					)}
					<TestNames
						title={`${tests_count} ${getString("testInclude")}`}
						names={tests_included}
					/>
					<TestNames
						title={`${record.tst_count ?? included.length} ${getString("testInclude")}`}
						names={included}
					/>
					<InstructionsList
						title={getString("instructions")}
						instructions={record.tst_inst ?? record.instructions}
					/>
				</>
			)}
		</View>
	);
});

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	card: {
		gap: 12,
		padding: 12,
		borderWidth: 1,
		borderRadius: 16,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 10 },
	head: {
		flex: 1,
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		minHeight: 44,
	},
	words: { flex: 1, gap: 2 },
	name: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 13,
		lineHeight: 22,
		fontFamily: fontFamily.regular,
		color: colors.newgray,
		textAlign: textStart,
	},
	amount: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
	},
});
