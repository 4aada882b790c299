import { ScrollView, Text, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { Offered, useOffer } from "../../components/Offered";
import { leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { useStores } from "../../stores/context";
import { getString } from "../../utility/language";
import { DrugDetails, OrderDetails } from "./EndedOrder";
import { OrderFrame, type OrderPageProps, ofOrder } from "./OrderFrame";
import { PriceListCard } from "./PriceListCard";
import { look } from "./styles";

/** An order that was cancelled, and the way to order the same again. */
export const Cancelled = ofOrder(function Cancelled({
	orderId,
	navigation,
}: OrderPageProps) {
	const { pharmacy } = useStores();
	const offer = useOffer(() => pharmacy.getCancelledOrderDetails(orderId));
	const leave = () => leaveToTabs(navigation);
	useBackPress(leave);

	return (
		<OrderFrame
			title={getString("cancelled")}
			onBack={leave}
			onHelp={() =>
				navigation.navigate("SupportListScreen", {
					type: "PRE",
					order_id: orderId,
				})
			}
		>
			<Offered offer={offer}>
				{({ drugDetails, priceDetails, expired, validity, ...order }) => (
					<>
						<ScrollView
							showsVerticalScrollIndicator={false}
							contentContainerStyle={look.scroll}
						>
							<OrderDetails
								details={order.orderDetails}
								medCount={drugDetails?.length}
							/>
							{drugDetails?.map((drug, at) => (
								// biome-ignore lint/suspicious/noArrayIndexKey: two medicines may share a number
								<DrugDetails key={at} item={drug} />
							))}
							{priceDetails && <PriceListCard priceDetails={priceDetails} />}
							<Text allowFontScaling={false} style={look.text}>
								{!expired && <>{getString("order_valid_upto")} : </>}
								<Text style={!expired && look.value}>{validity}</Text>
							</Text>
						</ScrollView>
						{order.reorder && !expired && (
							<View style={look.foot}>
								<CommonButton
									primary={false}
									title={getString("re_order")}
									onPress={() =>
										navigation.navigate("PharmacyPrescriptionDetails", {
											pres_id: order.pres_id,
										})
									}
									style={{ marginBottom: 0 }}
								/>
							</View>
						)}
					</>
				)}
			</Offered>
		</OrderFrame>
	);
});
