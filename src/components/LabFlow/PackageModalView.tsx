import { StyleSheet, Text, View } from "react-native";
import { isRTL, textStart } from "../../platform/direction";
import type { LabPackage } from "../../services/bookings";
import { theme } from "../../theme/theme";
import { costOf } from "../../utility/amounts";
import { getString } from "../../utility/language";
import { CardButton } from "../CardButton";
import { CText } from "../CText";
import { InstructionItemView, InstructionsList } from "../InstructionsList";
import { Price } from "../Price";
import { SwipeWithScrollModal } from "../SwipeWithScrollModal";

interface Discount {
	/** Absent or null without one. */
	discount?: number | string | null;
	totalFee: number | string;
	discountObj: { fee?: number | string; currency?: string };
}

interface PackageImageViewProps {
	modalItem: LabPackage;
	/** Prices in place of the button; they come with `discountValue`. */
	profileImage?: boolean;
	discountValue?: Discount;
	/** Such a package has nothing to count. */
	isForCovid?: boolean;
	selectScreen?: () => void;
}

interface PackageModalViewProps extends PackageImageViewProps {
	modalEnabled: boolean;
	/** Closes it. */
	enabled: () => void;
}

/** How many tests a package includes. */
export const testCount = (
	{ tst_count }: { tst_count?: number },
	bare = false,
) => {
	if (!tst_count) return "";
	const text = isRTL ? `يشمل  ${tst_count} تحليل` : `${tst_count}  test incl`;
	return bare ? text : ` ( ${text} )`;
};

const hasDiscount = ({ discount }: Pick<Discount, "discount">) =>
	(discount ?? null) !== null;

/** What one lab package is. */
export function PackageImageView({
	modalItem,
	profileImage,
	discountValue,
	isForCovid,
	selectScreen,
}: PackageImageViewProps) {
	return (
		<View style={styles.group}>
			<View style={styles.head}>
				<View style={styles.name}>
					<CText accessibilityRole="header" style={styles.title}>
						{modalItem.pkg_nm}
					</CText>
					{!isForCovid && (
						<CText style={styles.text}>{testCount(modalItem)}</CText>
					)}
					{profileImage && discountValue && hasDiscount(discountValue) && (
						<Text allowFontScaling={false} style={styles.badge}>
							{discountValue.discount}% OFF
						</Text>
					)}
				</View>
				{profileImage ? (
					discountValue && <Prices {...discountValue} />
				) : (
					<CardButton
						tall
						title={getString("selectPackage")}
						onPress={() => selectScreen?.()}
					/>
				)}
			</View>
			{modalItem.desc ? (
				<CText style={styles.text}>{modalItem.desc}</CText>
			) : null}
		</View>
	);
}

const Prices = ({ discount, totalFee, discountObj }: Discount) => {
	const price = (value: number | string | undefined, style: object) => (
		<Price
			value={costOf(value)}
			currency={discountObj.currency}
			icon="darkSarIcon"
			style={style}
		/>
	);
	return (
		<View>
			{price(
				totalFee,
				hasDiscount({ discount }) ? styles.full : styles.reduced,
			)}
			{hasDiscount({ discount }) && price(discountObj.fee, styles.reduced)}
		</View>
	);
};

/** All that is told of one lab package. */
export function PackageModalView({
	modalEnabled,
	enabled,
	...shown
}: PackageModalViewProps) {
	const { tst_inst, add_inc_test = [], tst_nm = [] } = shown.modalItem;
	return (
		<SwipeWithScrollModal
			isVisible={modalEnabled}
			onSwipeComplete={enabled}
			onBackdropPress={enabled}
			onBackButtonPress={enabled}
		>
			<View style={styles.content}>
				<PackageImageView {...shown} />
				<InstructionsList
					title={getString("instructions")}
					instructions={tst_inst}
				/>
				<Names
					title={getString(
						add_inc_test.length > 1 ? "extra_tests" : "ext_test",
					)}
					names={add_inc_test}
				/>
				<Names title={getString("testInclude")} names={tst_nm} />
			</View>
		</SwipeWithScrollModal>
	);
}

const Names = ({ title, names }: { title: string; names: string[] }) =>
	names.length ? (
		<View style={styles.group}>
			<CText style={styles.heading}>{title}</CText>
			{names.map((name) => (
				<InstructionItemView key={name} data={name} />
			))}
		</View>
	) : null;

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	content: { gap: 18, paddingBottom: 40 },
	group: { gap: 6 },
	head: { flexDirection: "row", alignItems: "flex-start", gap: 12 },
	name: { flex: 1, gap: 2 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	heading: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 14,
		lineHeight: 23,
		color: colors.newgray,
		textAlign: textStart,
	},
	badge: {
		alignSelf: "flex-start",
		paddingHorizontal: 8,
		borderRadius: 6,
		overflow: "hidden",
		fontSize: 12,
		lineHeight: 22,
		fontFamily: fontFamily.semiBold,
		color: colors.white,
		backgroundColor: "#19A974",
	},
	full: { fontSize: 13, lineHeight: 22, color: colors.red },
	reduced: {
		fontSize: 17,
		lineHeight: 27,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
	},
});
