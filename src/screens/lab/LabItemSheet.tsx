import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CardButton } from "../../components/CardButton";
import { CModal } from "../../components/CModal";
import { Counter } from "../../components/Counter";
import { CText } from "../../components/CText";
import { ItemPrice } from "../../components/LabFlow/ItemPrice";
import { LabDetails } from "../../components/LabFlow/LabDetails";
import { testCount } from "../../components/LabFlow/PackageModalView";
import { textStart } from "../../platform/direction";
import type { LabPackageOrTest } from "../../services/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { PRODUCT_ID } from "../../utility/enums";
import { getString } from "../../utility/language";
import { isPackage } from "./catalogue";

interface LabItemSheetProps {
	item: LabPackageOrTest;
	/** Its cards tell how many tests it includes, and so does the sheet. */
	wide?: boolean;
	closeModel: () => void;
}

/** Everything about a package or a test, and how many of it are booked. Mounted only while it is open. */
export function LabItemSheet({ item, wide, closeModel }: LabItemSheetProps) {
	const { bookings } = useStores();
	const [count, setCount] = useState(bookings.countOf(item) || 1);
	const forCovid = bookings.productId === PRODUCT_ID.COVID_TEST;

	function updateCount(next: number) {
		bookings.choose(item, next);
		closeModel();
	}
	const { fee } = item;
	const priced = wide ? !forCovid && !item.tsk_id : Boolean(fee);
	return (
		<CModal
			isVisible
			onClose={closeModel}
			onBackButtonPress={closeModel}
			style={styles.frame}
		>
			<ScrollView
				bounces={false}
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.content}
			>
				<View>
					<CText accessibilityRole="header" style={styles.name}>
						{isPackage(item) ? item.pkg_nm : item.tst_nm}
					</CText>
					{wide && item.pkg_id && !forCovid ? (
						<CText style={styles.text}>{testCount(item, true)}</CText>
					) : null}
				</View>
				<View style={styles.row}>
					<Counter
						start={count}
						onChange={(next) => (next ? setCount(next) : updateCount(0))}
					/>
					<View style={styles.middle}>
						{priced && (
							<ItemPrice item={item} count={count} style={styles.price} />
						)}
					</View>
					<CardButton
						tall
						title={getString("select")}
						onPress={() => updateCount(count)}
						style={styles.select}
					/>
				</View>
				<LabDetails item={item} />
			</ScrollView>
		</CModal>
	);
}

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	frame: { marginHorizontal: 15 },
	content: { gap: 16, padding: 20, paddingBottom: 28 },
	name: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: 13,
		lineHeight: 22,
		color: colors.newgray,
		textAlign: textStart,
	},
	/** A small phone shows the button below. */
	row: {
		flexDirection: "row",
		flexWrap: "wrap",
		alignItems: "center",
		gap: 10,
	},
	select: { marginStart: "auto" },
	middle: { flexGrow: 1, alignItems: "center" },
	price: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
	},
});
