import type { RouteName } from "../../../navigation/names";
import { navigate } from "../../../navigation/service";
import type { AppointmentRecord } from "../../../services/appointments";
import type { Stores } from "../../../stores";
import { type ORDER_STATUS, ServicesType } from "../../../utility/enums";

interface OrderView {
	icon: string;
	/** The screen that goes on with the order. */
	to: RouteName;
	params?: (order: AppointmentRecord) => object;
}

type Status = keyof typeof ORDER_STATUS;

const prescription = ({ prescription_id }: AppointmentRecord) => ({
	pres_id: prescription_id,
});
const prescribed: OrderView = {
	icon: "MedicineIcon",
	to: "PharmacyPrescriptionDetails",
	params: prescription,
};
const requested: OrderView = {
	icon: "StopWatch",
	to: "PharmacyCommonComponent",
};
const underway: OrderView = {
	icon: "BookingDoneCheckIcon",
	to: "TrackingScreen",
};
const delivered: OrderView = { icon: "BookingDoneCheckIcon", to: "Completed" };

/** An order by its state; whatever is not here is still a prescription. */
const views: Partial<Record<Status, OrderView>> = {
	REQUESTED: requested,
	ACKNOWLEDGED: requested,
	ACCEPTED: {
		icon: "BookingDoneCheckIcon",
		to: "Payment",
		params: ({ payment_url, order_id }) => ({
			paymentUrl: payment_url,
			bookingid: order_id,
		}),
	},
	CONFIRMED: underway,
	READY_FOR_DELIVERY: underway,
	AWAITING_FOR_DELIVERY_PARTNER: { icon: "StopWatch", to: "TrackingScreen" },
	AWAITING_FOR_PICKUP: underway,
	PACKED: underway,
	HANDOVER: underway,
	INTRANSIT: { icon: "OutForDelivery", to: "TrackingScreen" },
	COURIER_READY_FOR_DELIVERY: underway,
	COURIER_ASSIGNED: underway,
	COURIER_PICKED_UP: underway,
	COURIER_INTRANSIST: underway,
	COURIER_COMPLETED: underway,
	DELIVERED: delivered,
	COMPLETED: delivered,
	CANCELLED: { icon: "RedCrossCloseIcon", to: "Cancelled" },
	EXPIRED: {
		icon: "ExpiredIcon",
		to: "ViewPrescriptionDetails",
		params: prescription,
	},
};

export const orderView = ({ status }: AppointmentRecord): OrderView =>
	views[status as Status] ?? prescribed;

/** Goes on with an order where it stands; the screens work on the order that is kept here. */
export function openOrder(
	{ bookings, pharmacy }: Stores,
	order: AppointmentRecord,
) {
	bookings.setService(ServicesType.PHARMACY);
	if (order.order_id) pharmacy.setOrderId(order.order_id);
	pharmacy.setIsFromDashboard(true);
	const { to, params } = orderView(order);
	navigate(to, params?.(order) as never);
}
