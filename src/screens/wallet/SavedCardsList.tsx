import { Pressable, StyleSheet, Text, View } from "react-native";
import { textStart } from "../../platform/direction";
import { takeOut } from "../../platform/layer/TouchPause";
import { Picture } from "../../platform/picture";
import type { SavedCard } from "../../services/cards";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";

interface SavedCardsListProps {
	savedCardList: SavedCard[];
	showToast: (text?: string) => void;
	showLoader: (shown: boolean) => void;
	getSavedCardsList: () => Promise<void>;
}

const validity = ({ expiryMonth, expiryYear }: SavedCard) =>
	expiryMonth &&
	expiryYear &&
	`${expiryMonth.padStart(2, "0")}/${expiryYear.slice(-2)}`;

export function SavedCardsList({
	savedCardList,
	showToast,
	showLoader,
	getSavedCardsList,
}: SavedCardsListProps) {
	const { more } = useStores();

	async function remove({ cId }: SavedCard) {
		showLoader(true);
		const { message } = await more.deleteSavedCard({ cId });
		showToast(message);
		// Also after a failure: perhaps only the answer was lost.
		await getSavedCardsList();
	}

	return savedCardList.map((card) => (
		<View key={card.cId} style={styles.card}>
			<View style={styles.row}>
				<Fact label="CardNumber" value={card.cardNo} />
				{card.cardImg ? (
					<Picture uri={card.cardImg} style={styles.brand} />
				) : null}
			</View>
			<View style={styles.row}>
				<Fact label="NameOnCard" value={card.cardName} />
				<Fact label="validity" value={validity(card)} />
			</View>
			<Fact label="bank_name" value={card.bank} />
			<Pressable
				accessibilityRole="button"
				accessibilityLabel={`${getString("RemoveCard")} ${card.cardNo ?? ""}`}
				onPress={() => takeOut(() => remove(card))}
				style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
			>
				<Text allowFontScaling={false} style={styles.removeText}>
					{getString("RemoveCard")}
				</Text>
			</Pressable>
		</View>
	));
}

const Fact = ({ label, value }: { label: string; value?: string }) => (
	<View style={styles.fact}>
		<Text allowFontScaling={false} style={styles.label}>
			{getString(label)}
		</Text>
		<Text allowFontScaling={false} style={styles.value}>
			{/* Groups of a number keep their order in an Arabic line. */}
			{value && `\u2066${value}\u2069`}
		</Text>
	</View>
);

const styles = StyleSheet.create({
	card: {
		gap: 12,
		padding: 16,
		paddingBottom: 6,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	row: { flexDirection: "row", justifyContent: "space-between", gap: 12 },
	brand: { width: 60, height: 30 },
	fact: { flexShrink: 1 },
	label: {
		fontSize: 12.5,
		lineHeight: 20,
		fontFamily: theme.fontFamily.regular,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	value: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	remove: { alignSelf: "flex-start", minHeight: 44, justifyContent: "center" },
	removeText: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.red,
		textDecorationLine: "underline",
	},
	pressed: { opacity: 0.6 },
});
