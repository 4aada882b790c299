import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { AboveKeyboard } from "../../../components/AboveKeyboard";
import { CommonButton } from "../../../components/CommonButton";
import { Counter } from "../../../components/Counter";
import { CText } from "../../../components/CText";
import { IKON } from "../../../components/icons";
import { CommentSection } from "../../../components/rating/CommentSection";
import { leaveToTabs } from "../../../navigation/service";
import { useBackPress } from "../../../navigation/useBackPress";
import { pauseTouch } from "../../../platform/layer/TouchPause";
import type { DrugLine, SupportReason } from "../../../services/pharmacy";
import { useStores } from "../../../stores/context";
import { useDraft } from "../../../stores/useDraft";
import { theme } from "../../../theme/theme";
import { getString } from "../../../utility/language";
import { OrderFrame, type OrderPageProps, ofOrder } from "../OrderFrame";
import { look } from "../styles";
import { RequestModel } from "./RequestModel";
import { concerned, MISSING } from "./refund";
import { useTicket } from "./useTicket";

/** Names the medicines of an order that something is wrong with. */
const Support = observer(function SupportScreen(props: OrderPageProps) {
	const { orderId, navigation, params } = props;
	const { pharmacy } = useStores();
	const reason = (params.selectedItem ?? { id: 0, name: "" }) as SupportReason;
	// Its own for as long as it is open: another order may be looked at over it.
	const [drugs] = useState(
		() =>
			(params.drugs as DrugLine[] | undefined) ??
			pharmacy.getOrderedDrugList.slice(),
	);
	const [{ counts, comment }, setTyped] = useDraft(
		`SupportScreen ${orderId} ${reason.id}`,
		() => ({ counts: drugs.map(() => 0), comment: "" }),
	);
	const ticket = useTicket(props, 3);
	const leave = () => ticket.busy || leaveToTabs(navigation);
	useBackPress(leave);

	return (
		<OrderFrame title={getString("support")} onBack={leave} busy={ticket.busy}>
			<AboveKeyboard style={look.fill}>
				<ScrollView
					keyboardShouldPersistTaps="handled"
					contentContainerStyle={look.scroll}
				>
					<CText accessibilityRole="header" style={look.title}>
						{reason.name}
					</CText>
					<CText style={look.text}>{getString("drug_refund_dis")}</CText>
					<CText style={[look.name, styles.caption]}>
						{getString("select_drug")}
					</CText>
					{drugs.map((drug, at) => (
						<DrugItem
							// biome-ignore lint/suspicious/noArrayIndexKey: two medicines may share a number
							key={at}
							item={drug}
							count={counts[at]}
							drugType={reason.id === MISSING}
							updateCount={(count) =>
								setTyped({ counts: counts.with(at, count), comment })
							}
						/>
					))}
					<CommentSection
						title="add_your_comment"
						hint=""
						maxHeight={200}
						written={comment}
						onChangeText={(text) => setTyped({ counts, comment: text })}
					/>
				</ScrollView>
				<View style={look.foot}>
					<CommonButton
						title={getString("submit_req")}
						disabled={!counts.some(Boolean)}
						onPress={() =>
							ticket.send({
								comment,
								type: reason.id,
								ticket_obj: concerned(drugs, counts, reason.id),
							})
						}
						style={{ marginBottom: 0 }}
					/>
				</View>
			</AboveKeyboard>
			<RequestModel {...ticket.confirmation} />
		</OrderFrame>
	);
});

export const SupportScreen = ofOrder(Support);

interface DrugItemProps {
	item: DrugLine;
	count: number;
	/** Asks how many, not only whether. */
	drugType: boolean;
	updateCount: (count: number) => void;
}

const DrugItem = ({ item, count, drugType, updateCount }: DrugItemProps) =>
	drugType ? (
		<View style={[look.card, look.row]}>
			<View style={look.fill}>
				<CText style={look.name}>{item.drugName}</CText>
				<CText style={look.text}>
					{[getString("ordered"), item.ordered].join(" : ")}
				</CText>
			</View>
			{count ? (
				<Counter
					of={item.drugName}
					start={count}
					min={0}
					max={item.ordered}
					onChange={updateCount}
				/>
			) : (
				<Pressable
					accessibilityRole="button"
					disabled={!item.ordered}
					hitSlop={12}
					onPress={() => {
						pauseTouch();
						updateCount(1);
					}}
				>
					<CText style={look.link}>{getString("select")}</CText>
				</Pressable>
			)}
		</View>
	) : (
		<Pressable
			accessibilityRole="checkbox"
			aria-checked={count > 0}
			onPress={() => updateCount(count ? 0 : 1)}
			style={[look.card, look.row]}
		>
			<View style={[styles.box, count > 0 && styles.ticked]}>
				{count > 0 && <IKON name="whiteTickValue" width={13} height={13} />}
			</View>
			<View style={look.fill}>
				<CText style={look.name}>{item.drugName}</CText>
			</View>
		</Pressable>
	);

const styles = StyleSheet.create({
	caption: { marginTop: 8 },
	box: {
		width: 25,
		height: 25,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 6,
		borderWidth: 1.5,
		borderColor: theme.colors.greenStrip,
	},
	ticked: { backgroundColor: theme.colors.greenStrip },
});
