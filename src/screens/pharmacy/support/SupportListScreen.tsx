import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../../components/CText";
import { EmptyList } from "../../../components/EmptyList";
import { IKON } from "../../../components/icons";
import { Offered, useOffer } from "../../../components/Offered";
import { openWhatsApp } from "../../../components/openWhatsApp";
import { leaveToTabs } from "../../../navigation/service";
import { useBackPress } from "../../../navigation/useBackPress";
import { isRTL } from "../../../platform/direction";
import type { SupportReason } from "../../../services/pharmacy";
import { useStores } from "../../../stores/context";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";
import { OrderFrame, type OrderPageProps, ofOrder } from "../OrderFrame";
import { line, look } from "../styles";
import { RequestModel } from "./RequestModel";
import { useTicket } from "./useTicket";

const CHAT = 1;

async function chat() {
	if (!(await openWhatsApp("   ")))
		TOAST_REF.ShowToastFunction(getString("app_not_install"), 4000);
}

/** What someone can need help with, before ("PRE") or after ("POST") an order has arrived. */
export const SupportListScreen = ofOrder(function SupportListScreen(
	props: OrderPageProps,
) {
	const { navigation, orderId, params } = props;
	const { pharmacy } = useStores();
	const type = params.type === "POST" ? "POST" : "PRE";
	const offer = useOffer(async () => {
		const result = await pharmacy.getSupportList(type);
		return { ...result, response: result.response ?? [] };
	});
	const ticket = useTicket(props, 2);
	const leave = () => ticket.busy || leaveToTabs(navigation);
	useBackPress(leave);

	function choose(reason: SupportReason) {
		if (reason.id === CHAT) chat();
		else if (type === "POST")
			navigation.navigate("SupportScreen", {
				selectedItem: reason,
				fromNewPresc: params.fromNewPresc === true,
				order_id: orderId,
				drugs: params.drugs,
			});
		else ticket.send({ comment: reason.name, type: reason.id });
	}

	return (
		<OrderFrame title={getString("support")} onBack={leave} busy={ticket.busy}>
			<Offered offer={offer}>
				{(reasons) =>
					reasons.length ? (
						<ScrollView contentContainerStyle={styles.page}>
							<CText
								accessibilityRole="header"
								style={[look.title, styles.title]}
							>
								{getString("select_reason")}
							</CText>
							<View style={styles.box}>
								{reasons.map((reason, at) => (
									<SupportItem
										key={reason.id}
										supportValue={reason}
										showDivider={at < reasons.length - 1}
										selectedItem={choose}
									/>
								))}
							</View>
						</ScrollView>
					) : (
						<EmptyList />
					)
				}
			</Offered>
			<RequestModel {...ticket.confirmation} />
		</OrderFrame>
	);
});

const SupportItem = ({
	supportValue,
	showDivider,
	selectedItem,
}: {
	supportValue: SupportReason;
	showDivider: boolean;
	selectedItem: (reason: SupportReason) => void;
}) => (
	<Pressable
		accessibilityRole="button"
		onPress={() => selectedItem(supportValue)}
		style={({ pressed }) => [
			look.row,
			styles.item,
			showDivider && styles.divided,
			pressed && look.pressed,
		]}
	>
		<View style={look.fill}>
			<CText style={[look.text, look.value]}>{supportValue.name}</CText>
		</View>
		<IKON
			name="right_arrow"
			width={14}
			height={14}
			style={isRTL && look.mirrored}
		/>
	</Pressable>
);

const styles = StyleSheet.create({
	page: { flexGrow: 1, justifyContent: "flex-end", gap: 12, padding: 16 },
	title: { color: theme.colors.blueText },
	box: { borderRadius: 16, borderWidth: 1, borderColor: line },
	item: { minHeight: 56, paddingHorizontal: 16, paddingVertical: 12 },
	divided: { borderBottomWidth: 1, borderColor: line },
});
