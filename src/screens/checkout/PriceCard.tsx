import { StyleSheet, Text, View } from "react-native";
import { IKON } from "../../components/icons";
import { Price } from "../../components/Price";
import type { PriceLine } from "../../services/bookings";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { cards } from "./styles";

interface PriceCardProps {
	pricelist: PriceLine[];
	note?: string;
	currency?: string;
}

/** A line without its amount says nothing. */
const isAmount = (value?: unknown) => value !== undefined && value !== "";

/** What a booking costs, and how that adds up. The last line is the total. */
export function PriceCard({ pricelist, note, currency }: PriceCardProps) {
	const last = pricelist.at(-1);
	const total = isAmount(last?.value) ? last : undefined;
	const lines = pricelist.slice(0, -1).filter(({ value }) => isAmount(value));
	if (!total && !lines.length) return null;
	return (
		<View style={cards.card}>
			<Text
				accessibilityRole="header"
				allowFontScaling={false}
				style={cards.title}
			>
				{getString("price_break_up")}
			</Text>
			<View style={styles.rule} />
			{lines.map((line) =>
				Array.isArray(line.value) ? (
					<View key={line.name} style={styles.group}>
						<Text allowFontScaling={false} style={cards.strong}>
							{line.name}
						</Text>
						{line.title_name ? (
							<Text allowFontScaling={false} style={cards.text}>
								{line.title_name}
							</Text>
						) : null}
						{line.value
							.filter(({ value }) => isAmount(value))
							.map(({ name, value, count = 1 }) => (
								<Line
									key={name}
									name={count > 1 ? `${count} x ${name}` : name}
									value={value}
									currency={currency}
								/>
							))}
					</View>
				) : (
					<Line
						key={line.name}
						name={line.name}
						value={line.value}
						currency={currency}
					/>
				),
			)}
			{total && lines.length > 0 && <View style={styles.rule} />}
			{total && (
				<Line
					total
					name={total.name}
					value={String(total.value)}
					currency={currency}
				/>
			)}
			{note ? (
				<View style={styles.note}>
					<IKON name="infoCircleFilledIcon" width={20} height={20} />
					<Text allowFontScaling={false} style={[cards.text, styles.noteText]}>
						{note}
					</Text>
				</View>
			) : null}
		</View>
	);
}

const Line = ({
	name,
	value,
	currency,
	total,
}: {
	name: string;
	value: string;
	currency?: string;
	total?: boolean;
}) => (
	<View style={styles.line}>
		<Text
			allowFontScaling={false}
			style={[cards.text, styles.name, total && styles.total]}
		>
			{name}
		</Text>
		<Price
			value={value}
			currency={currency}
			icon={total ? "sarIcon" : "darkSarIcon"}
			style={total ? styles.total : cards.strong}
			size={total ? 16 : 14}
		/>
	</View>
);

const styles = StyleSheet.create({
	rule: {
		height: 1,
		marginVertical: 10,
		backgroundColor: theme.colors.cardBorder,
	},
	group: { marginBottom: 4 },
	line: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 30,
	},
	name: { flex: 1 },
	total: {
		fontSize: 16,
		lineHeight: 25,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.blueText,
	},
	note: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		marginTop: 12,
		padding: 10,
		borderRadius: 10,
		backgroundColor: theme.colors.newSkyColor,
	},
	noteText: { flex: 1, fontSize: 12, lineHeight: 19 },
});
