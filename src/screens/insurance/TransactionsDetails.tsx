import { FlatList, Image, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { Price } from "../../components/Price";
import type { InsuranceHistoryRecord } from "../../services/profile";
import { theme } from "../../theme/theme";
import { Nothing } from "./insuranceParts";
import { insuranceStyles as shared } from "./styles";

/** What was paid, visit by visit. */
export const TransactionsDetails = ({
	response: { transactions = [] },
}: {
	response: InsuranceHistoryRecord;
}) => (
	<FlatList
		data={transactions}
		keyExtractor={({ apnt_id }, index) => `${apnt_id}-${index}`}
		showsVerticalScrollIndicator={false}
		contentContainerStyle={shared.list}
		ListEmptyComponent={Nothing}
		renderItem={({ item }) => (
			<View style={[shared.card, styles.paid]}>
				<View style={shared.line}>
					<Image
						source={{ uri: item.serv_icon }}
						resizeMode="contain"
						style={styles.icon}
					/>
					<View style={shared.fill}>
						<CText style={shared.strong}>{item.serv_name}</CText>
					</View>
					<Price
						value={item.amt_paid}
						currency={item.currency}
						style={styles.amount}
					/>
				</View>
				<View style={[shared.line, styles.under]}>
					<View style={shared.fill}>
						<CText style={shared.text}>{item.apnt_id}</CText>
					</View>
					<CText style={shared.text}>{item.date_time_txt}</CText>
				</View>
				{item.doc_desc ? (
					<View style={styles.under}>
						<CText style={shared.text}>{item.doc_desc}</CText>
					</View>
				) : null}
			</View>
		)}
	/>
);

const styles = StyleSheet.create({
	paid: { gap: 4, paddingVertical: 12 },
	icon: { width: 20, height: 23 },
	under: { marginStart: 30 },
	amount: { fontSize: theme.fonts.font12, color: theme.colors.blueText },
});
