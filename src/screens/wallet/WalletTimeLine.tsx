import { observer } from "mobx-react-lite";
import { StyleSheet, Text, View } from "react-native";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { Price } from "../../components/Price";
import { textStart } from "../../platform/direction";
import type { WalletTransaction } from "../../services/profile";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

/** The wallet's transactions, one below the other on a line. */
export const WalletTimeLine = observer(function WalletTimeLine({
	cur,
}: {
	cur?: string;
}) {
	const { walletTranscationList: list } = useStores().authentication;
	return (
		<View>
			<CText accessibilityRole="header" style={styles.heading}>
				{getString("wallet_history")}
			</CText>
			{list.length === 0 && (
				<View style={styles.empty}>
					<IKON name="noappointments" width={80} height={80} />
					<CText style={styles.emptyText}>{getString("no_transaction")}</CText>
				</View>
			)}
			{list.map((entry, index) => (
				<Entry
					// biome-ignore lint/suspicious/noArrayIndexKey: a booking and its refund share their ids
					key={index}
					entry={entry}
					cur={cur}
					isLast={index === list.length - 1}
				/>
			))}
		</View>
	);
});

const Entry = ({
	entry,
	cur,
	isLast,
}: {
	entry: WalletTransaction;
	cur?: string;
	isLast: boolean;
}) => (
	<View style={styles.entry}>
		{!isLast && <View style={styles.line} />}
		<View style={styles.date}>
			<Text allowFontScaling={false} style={styles.day}>
				{entry.cd}
			</Text>
			{[entry.cmy, entry.ct].map((text) => (
				<Text
					key={text}
					allowFontScaling={false}
					numberOfLines={1}
					style={styles.month}
				>
					{text}
				</Text>
			))}
		</View>
		<View style={styles.card}>
			<Text allowFontScaling={false} style={styles.type}>
				{entry.ttype}
			</Text>
			<Price
				value={entry.amount}
				currency={cur}
				style={[styles.amount, { color: entry.color }]}
			/>
			<Fact label="trans_id" value={entry.tid} />
			{/* What was paid does not expire. */}
			<Fact
				label="expiry_date"
				value={entry.ed && `${entry.ed} ${entry.emy ?? ""}`}
			/>
		</View>
	</View>
);

const Fact = ({ label, value }: { label: string; value?: string | number }) =>
	value ? (
		<Text allowFontScaling={false} style={styles.fact}>
			{`${getString(label)} : ${value}`}
		</Text>
	) : null;

const styles = StyleSheet.create({
	heading: {
		marginVertical: 8,
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	empty: { alignItems: "center", gap: 16, marginTop: 60 },
	emptyText: { fontSize: 15, color: theme.colors.newgray },
	entry: { flexDirection: "row", gap: 12, paddingBottom: 14 },
	line: {
		position: "absolute",
		top: 0,
		bottom: 0,
		start: 40,
		width: 1,
		backgroundColor: "#BCE9E2",
	},
	date: {
		width: 80,
		height: 80,
		alignItems: "center",
		justifyContent: "center",
		padding: 4,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: "#BCE9E2",
		backgroundColor: theme.colors.white,
	},
	day: {
		fontSize: 20,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
	},
	month: {
		fontSize: 11.5,
		lineHeight: 18,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
	},
	card: {
		flex: 1,
		padding: 14,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	type: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.goodNews,
		textAlign: textStart,
	},
	amount: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		textAlign: textStart,
	},
	fact: {
		fontSize: 12.5,
		lineHeight: 20,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
});
