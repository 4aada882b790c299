import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import {
	InstructionItemView,
	InstructionsList,
} from "../../components/InstructionsList";
import { Price } from "../../components/Price";
import { SwipeWithScrollModal } from "../../components/SwipeWithScrollModal";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import { categoriesOf, type ProviderRecord } from "../../services/search";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { costOf } from "../../utility/amounts";
import { ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";

interface TestOrTaskModalViewProps {
	/** The row, which repeats what was chosen before the search. */
	modalItem: ProviderRecord;
	selectedCurrency?: string;
	modalEnable: boolean;
	/** Asked to close. */
	enabled: () => void;
}

interface Entry {
	title?: string;
	lines: { text?: string; price?: number | string }[];
}

function entriesOf(row: ProviderRecord, lab: boolean): Entry[] {
	if (lab)
		return categoriesOf(row).map(({ catgoryname, testdetails = [] }) => ({
			title: catgoryname,
			lines: testdetails.map(({ tst_nm, TEST_FEE }) => ({
				text: tst_nm,
				price: TEST_FEE,
			})),
		}));
	return (row.testDetails ?? []).map(({ tsk_nm, inclusions = [] }) => ({
		title: tsk_nm,
		lines: inclusions.map((text) => ({ text })),
	}));
}

const cents = (amount?: number | string) =>
	amount === undefined ? undefined : costOf(amount);

/** What a nurse or lab will come for, as the chosen provider would do it. */
export const TestOrTaskModalView = observer(function TestOrTaskModalView({
	modalItem: row,
	selectedCurrency,
	modalEnable,
	enabled: close,
}: TestOrTaskModalViewProps) {
	const { service } = useStores().bookings;
	const { height } = useWindow();
	const lab = service === Service.LAB_TECHNICIAN;
	const entries = entriesOf(row, lab);
	if (!entries.length) return null;

	const several = entries.length > 1;
	const title = lab
		? getString(several ? "selected_tests" : "selectedTest")
		: getString(several ? "selected_tasks" : "selectedTask");
	const price = (value?: number | string, style?: object) => (
		<Price
			value={value}
			currency={selectedCurrency}
			icon="darkSarIcon"
			style={style}
			size={14}
		/>
	);
	const sum = (key: string, value?: number | string, style?: object) =>
		value !== undefined &&
		value !== null && (
			<View style={styles.line}>
				<CText style={[styles.text, style]}>{getString(key)}</CText>
				{price(value, style)}
			</View>
		);

	return (
		<SwipeWithScrollModal
			isVisible={modalEnable}
			onSwipeComplete={close}
			onBackdropPress={close}
			onBackButtonPress={close}
			containerStyle={{ height: "auto", maxHeight: height / 1.3 }}
		>
			<View style={styles.content}>
				<CText accessibilityRole="header" style={styles.title}>
					{title}
				</CText>
				<InstructionsList
					title={getString("instructions")}
					instructions={row.tst_inst}
				/>
				{entries.map((entry) => (
					<View key={entry.title} style={styles.entry}>
						<CText style={styles.heading}>{entry.title}</CText>
						{entry.lines.map((line) => (
							<View key={line.text} style={styles.line}>
								<InstructionItemView data={line.text} />
								{line.price !== undefined && price(line.price)}
							</View>
						))}
					</View>
				))}
				{lab && (
					<View style={styles.sums}>
						{sum("home_visit_fee", cents(row.hp?.fee))}
						{sum("discount", row.discount ?? undefined)}
						<View style={styles.divider} />
						{sum("total", cents(row.hp?.totalfee), styles.total)}
					</View>
				)}
			</View>
		</SwipeWithScrollModal>
	);
});

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	content: { gap: 16, paddingBottom: 40 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
	},
	heading: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
	},
	entry: { gap: 4 },
	line: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		gap: 12,
	},
	text: {
		flexShrink: 1,
		fontSize: 14,
		lineHeight: 23,
		fontFamily: fontFamily.regular,
		color: colors.txtGrey,
		textAlign: textStart,
	},
	sums: { gap: 8 },
	divider: {
		borderTopWidth: 1,
		borderStyle: "dashed",
		borderColor: colors.borderGray,
	},
	total: { fontFamily: fontFamily.bold, color: colors.titleBlue },
});
