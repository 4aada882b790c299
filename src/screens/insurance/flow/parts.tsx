/*
 * Draws the small pieces that a step of an insurance flow is put together from: a heading, a note,
 * a person, an amount to pay, service prices and a question with its buttons. The components keep
 * no state. Data comes in as props, and the way back out is a press in `Ways`, which calls the
 * function paired with the button's text. `yesOr` builds two such pairs for a yes-or-no question,
 * ready to be spread into `Ways`. Notes, labels and questions without text are left out rather
 * than drawn empty.
 */
import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import { CommonButton } from "../../../components/CommonButton";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { Price } from "../../../components/Price";
import { isRTL, textStart } from "../../../platform/direction";
import type { InsurancePriceRecord } from "../../../services/bookings";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";

/** A button's text as a question. */
export const asked = (text: string) => `${text.trim()}${isRTL ? "؟" : "?"}`;

/**
 * The icon is drawn in any case; an undefined or empty title leaves it standing alone, with no
 * header for a screen reader.
 */
export const TitleRow = ({
	title,
	icon = "insuranceNew",
}: {
	title?: string;
	icon?: string;
}) => (
	<View style={styles.titleRow}>
		<IKON name={icon} width={26} height={28} />
		{title ? (
			<View style={styles.fill}>
				<CText accessibilityRole="header" style={styles.title}>
					{title}
				</CText>
			</View>
		) : null}
	</View>
);

/** A refusal is red, everything else worth knowing yellow. */
export const NoteBox = ({ text, red }: { text?: string; red?: boolean }) =>
	text ? (
		<View style={[styles.note, red && styles.redNote]}>
			<IKON
				name={red ? "errorInfo" : "yellowInfoIcon"}
				width={20}
				height={20}
			/>
			<View style={styles.fill}>
				<CText style={[styles.text, red && styles.red]}>{text}</CText>
			</View>
		</View>
	) : null;

/** Whom it is about. */
export const Who = ({
	name,
	relation,
	label,
}: {
	name: string;
	/**
	 * Goes in brackets after the name: "Sara" with "Daughter" reads "Sara (Daughter)". Undefined
	 * or empty gives "Sara" without brackets.
	 */
	relation?: string;
	label?: string;
}) => (
	<View style={styles.who}>
		{label ? <CText style={styles.small}>{label}</CText> : null}
		<CText style={styles.name}>
			{relation ? `${name} (${relation})` : name}
		</CText>
	</View>
);

/** What is left to pay. */
export const PayLine = ({
	price: { pay_amount, currency },
}: {
	/**
	 * Nothing is worked out here: `pay_amount` is shown as the record gives it, so any deduction
	 * must have been made before.
	 */
	price: InsurancePriceRecord;
}) => (
	<View style={styles.pay}>
		<CText style={styles.text}>{getString("pay_only")}</CText>
		<Price
			value={pay_amount}
			currency={currency}
			style={styles.amount}
			size={14}
		/>
	</View>
);

/** The services that an insurance pays for, and what is left of their prices. */
export const ServicePrices = ({
	services = [],
}: {
	/**
	 * Undefined counts as an empty list and draws nothing. React tells services apart by `title`
	 * and price rows by `label`, so titles must differ within the list and labels within one
	 * service. A row without a currency shows its value as plain text instead of through `Price`.
	 */
	services: InsurancePriceRecord["provider_info"];
}) => (
	<>
		{services.map(({ image, title, price = [] }) => (
			<View key={title} style={styles.service}>
				<View style={styles.titleRow}>
					{image ? <Logo uri={image} /> : null}
					<View style={styles.fill}>
						<CText style={styles.name}>{title}</CText>
					</View>
				</View>
				{price.map(({ label, value, currency }) => (
					<View key={label} style={styles.priceRow}>
						<View style={styles.fill}>
							<CText style={styles.small}>{label}</CText>
						</View>
						{currency ? (
							<Price value={value} currency={currency} style={styles.text} />
						) : (
							<CText style={styles.text}>{value}</CText>
						)}
					</View>
				))}
			</View>
		))}
	</>
);

/**
 * Declared below `ServicePrices`, which works because the name is looked up only on rendering,
 * after the module has loaded. "contain" fits the whole picture into the fixed box without
 * distorting it.
 */
const Logo = ({ uri }: { uri: string }) => (
	<Image source={{ uri }} resizeMode="contain" style={styles.logo} />
);

/**
 * Read by position in `Ways`: [0] is the button's title, [1] what its press calls.
 */
type Way = [text: string, onPress: () => void];

/** A question, and two ways on. The second is the one that leads further. */
export const Ways = ({
	question,
	first,
	second,
	children,
}: {
	question?: string;
	/**
	 * When left out, no button is drawn for it, and `flex: 1` in `styles.answer` lets the second
	 * one claim the whole row.
	 */
	first?: Way;
	second: Way;
	children?: ReactNode;
}) => (
	<View style={styles.ways}>
		{question ? <CText style={styles.question}>{question}</CText> : null}
		{children}
		<View style={styles.answers}>
			{first && (
				<CommonButton
					primary={false}
					title={first[0]}
					onPress={first[1]}
					style={styles.answer}
				/>
			)}
			<CommonButton
				title={second[0]}
				onPress={second[1]}
				style={styles.answer}
			/>
		</View>
	</View>
);

/**
 * The refusal comes first in the arguments as in the result: `yesOr(close, next)` puts `close` on
 * the first button and `next` on the second. Swapping them still compiles, since both are plain
 * callbacks. The words are looked up at each call.
 */
export const yesOr = (
	no: () => void,
	yes: () => void,
): { first: Way; second: Way } => ({
	first: [getString("no"), no],
	second: [getString("yes"), yes],
});

/**
 * In a style array the later entry wins, so `redNote` and `red` state only the colour they replace
 * in `note` and `text`. `textStart` is read once, when this module loads.
 */
export const styles = StyleSheet.create({
	fill: { flex: 1 },
	titleRow: { flexDirection: "row", alignItems: "center", gap: 12 },
	title: {
		fontSize: theme.fonts.font13,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	text: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 24,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	small: {
		fontSize: theme.fonts.font10_5,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	name: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	note: {
		flexDirection: "row",
		gap: 10,
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.lightYellow,
	},
	redNote: { backgroundColor: theme.colors.lightRed },
	red: { color: theme.colors.red },
	who: {
		padding: 12,
		borderRadius: 12,
		backgroundColor: theme.colors.purple,
	},
	pay: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
	},
	amount: {
		fontSize: 20,
		lineHeight: 30,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
	},
	service: { gap: 4, paddingVertical: 8 },
	priceRow: { flexDirection: "row", alignItems: "center", gap: 10 },
	logo: { width: 35, height: 26 },
	ways: { gap: 14, marginTop: 4 },
	question: {
		fontSize: theme.fonts.font11_5,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	answers: { flexDirection: "row", gap: 12 },
	answer: { flex: 1, marginBottom: 0 },
});
