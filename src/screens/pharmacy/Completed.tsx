import { useEffect, useState } from "react";
import { ScrollView } from "react-native";
import { Offered, useOffer } from "../../components/Offered";
import { RatingView } from "../../components/rating/RatingView";
import { leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { useLater } from "../../navigation/useLater";
import type { RatingRequest } from "../../services/pharmacy";
import { useStores } from "../../stores/context";
import { heard, once } from "../../stores/flow";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { DrugDetails, OrderDetails } from "./EndedOrder";
import { leaveOrder } from "./leaveOrder";
import { OrderFrame, type OrderPageProps, ofOrder } from "./OrderFrame";
import { PriceListCard } from "./PriceListCard";
import { FeedbackThanksModal } from "./rating/FeedbackThanksModal";
import { OrderRatingModal } from "./rating/OrderRatingModal";
import { look } from "./styles";

const MOST = 5;

/** An order that has arrived: what it was, its rating, and help with it. */
export const Completed = ofOrder(function Completed({
	orderId,
	navigation,
	params,
}: OrderPageProps) {
	const stores = useStores();
	const { pharmacy } = stores;
	const [shows, setShows] = useState<"rating" | "thanks">();
	const [sending, setSending] = useState(false);
	const [rateOnce] = useState(() => once());
	const later = useLater();
	const offer = useOffer(async () => {
		// A form for this order must not list what another one held.
		pharmacy.setOrderedDrugList([]);
		return pharmacy.getOrderDetails(orderId);
	});
	const { answer } = offer;
	useEffect(() => {
		if (answer) pharmacy.setOrderedDrugList(answer.drugDetails ?? []);
	}, [answer, pharmacy]);

	const leave = () =>
		params.isFromTracking === true
			? leaveOrder(stores, navigation)
			: leaveToTabs(navigation);
	useBackPress(leave);

	async function rate(given: Omit<RatingRequest, "order_id">) {
		if (sending) return;
		setSending(true);
		const { error, message } = await rateOnce(
			() => pharmacy.createRatingReview({ ...given, order_id: orderId }),
			isRated,
			given,
		);
		setSending(false);
		// The sheet stays, and with it what has been given.
		if (error) return TOAST_REF.ShowToastFunction(message || undefined, 2000);
		setShows(undefined);
		later(500, () => setShows("thanks"));
	}
	async function isRated() {
		const order = heard(await pharmacy.getOrderDetails(orderId));
		return order?.rating_review?.rating ? true : undefined;
	}

	return (
		<OrderFrame
			title={getString("completed")}
			onBack={leave}
			onHelp={() =>
				navigation.navigate("SupportListScreen", {
					type: "POST",
					fromNewPresc: params.fromNewPresc === true,
					order_id: orderId,
					drugs: answer?.drugDetails,
				})
			}
		>
			<Offered offer={offer}>
				{({
					orderDetails,
					drugDetails,
					priceDetails,
					rating_review,
					patient_name,
				}) => (
					<>
						<ScrollView
							showsVerticalScrollIndicator={false}
							contentContainerStyle={look.scroll}
						>
							{orderDetails && (
								<OrderDetails
									details={orderDetails}
									medCount={drugDetails?.length}
								/>
							)}
							{drugDetails?.map((drug, at) => (
								// biome-ignore lint/suspicious/noArrayIndexKey: two medicines may share a number
								<DrugDetails key={at} item={drug} />
							))}
							{priceDetails && <PriceListCard priceDetails={priceDetails} />}
							{rating_review?.status && (
								<RatingView
									isRated={Boolean(rating_review.rating)}
									rating={rating_review.rating}
									onRatingPress={() => setShows("rating")}
								/>
							)}
						</ScrollView>
						<OrderRatingModal
							orderId={orderId}
							isVisible={shows === "rating"}
							reasons={rating_review?.reasons ?? []}
							ratingGiven={MOST}
							busy={sending}
							closeModal={() => sending || setShows(undefined)}
							submitRating={rate}
						/>
						<FeedbackThanksModal
							isVisible={shows === "thanks"}
							patientName={patient_name}
							closeModal={() => {
								setShows(undefined);
								offer.again();
							}}
						/>
					</>
				)}
			</Offered>
		</OrderFrame>
	);
});
