import { FlatList, Pressable, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { navigate } from "../../navigation/service";
import { isRTL } from "../../platform/direction";
import type {
	ApprovalEntry,
	InsuranceHistoryRecord,
} from "../../services/profile";
import { theme } from "../../theme/theme";
import { Nothing } from "./insuranceParts";
import { insuranceStyles as shared } from "./styles";

/** Of a claim's state, by the insurer's code: the words, and what is behind them. */
const colours: Record<number, [text: string, behind: string]> = {
	0: ["#8A6100", "#FFF9ED"],
	1: [theme.colors.red, "#FFEBEB"],
	2: ["#1E7D2C", "#EEFFEC"],
	3: ["#00765F", "#E5F8F4"],
	4: ["#2B5FC4", "#EEF4FF"],
	5: ["#706E7C", "#F7F7F7"],
};

/** One thing that the insurer was asked to approve; it leads to its referral. */
export const Approval = ({ item }: { item: ApprovalEntry }) => {
	const [color, backgroundColor] =
		colours[item.insStatusCode as number] ?? colours[0];
	return (
		<Pressable
			accessibilityRole="button"
			onPress={() =>
				navigate("ReferralDetailsScreen", {
					referral_id: item.referral_id,
					data: item,
				})
			}
			style={({ pressed }) => [
				shared.card,
				styles.claim,
				pressed && styles.pressed,
			]}
		>
			<View style={[shared.chip, styles.chip, { backgroundColor }]}>
				<IKON name={item.insIcon ?? ""} width={16} height={16} />
				<CText style={[shared.chipText, { color }]}>{item.status}</CText>
			</View>
			<CText style={[shared.strong, styles.title]}>{item.title}</CText>
			{item.data?.map(({ key, value }) => (
				<View key={key} style={shared.line}>
					<CText style={shared.text}>{key}</CText>
					<View style={shared.fill}>
						<CText style={[shared.text, styles.value]}>{value}</CText>
					</View>
				</View>
			))}
			<IKON
				name="right_arrow_blue"
				width={16}
				height={16}
				style={[styles.arrow, isRTL && styles.turned]}
			/>
		</Pressable>
	);
};

/** What the insurer was asked to approve. */
export const ClaimDetails = ({
	response: { referrals = [] },
}: {
	response: InsuranceHistoryRecord;
}) => (
	<FlatList
		data={referrals}
		keyExtractor={({ referral_id }, index) => String(referral_id ?? index)}
		showsVerticalScrollIndicator={false}
		contentContainerStyle={shared.list}
		ListEmptyComponent={Nothing}
		renderItem={({ item }) => <Approval item={item} />}
	/>
);

const styles = StyleSheet.create({
	claim: { gap: 4, paddingVertical: 14 },
	pressed: { opacity: 0.7 },
	chip: { flexDirection: "row", gap: 6, alignSelf: "flex-start" },
	title: { color: theme.colors.blueText },
	value: { color: theme.colors.titleBlue },
	arrow: { alignSelf: "flex-end" },
	turned: { transform: [{ rotate: "180deg" }] },
});
