import type { RouteName } from "../navigation/names";
import { navigate } from "../navigation/service";
import type { OrderId } from "../services/pharmacy";
import { type ORDER_STATUS, ServicesType } from "../utility/enums";
import { bookings } from "./bookings";
import { pharmacy } from "./pharmacy";

/** An order as lists, cards and messages name it. */
export interface KnownOrder {
	status?: unknown;
	order_id?: OrderId;
	prescription_id?: OrderId;
	payment_url?: string;
}

export type Open = (name: RouteName, params?: object) => void;

interface OrderView {
	icon: string;
	/** Key of what the button says that goes on with it. */
	label: string;
	to: RouteName;
}

type Status = keyof typeof ORDER_STATUS;

const prescribed: OrderView = {
	icon: "MedicineIcon",
	label: "order_now",
	to: "PharmacyPrescriptionDetails",
};
const requested: OrderView = {
	icon: "StopWatch",
	label: "view_now",
	to: "PharmacyCommonComponent",
};
const underway: OrderView = {
	icon: "BookingDoneCheckIcon",
	label: "view_now",
	to: "TrackingScreen",
};
const delivered: OrderView = {
	icon: "BookingDoneCheckIcon",
	label: "view_order",
	to: "Completed",
};

const accepted: OrderView = { ...underway, to: "Payment" };

/** An order by its state; whatever is not here is still a prescription. */
const views: Partial<Record<Status, OrderView>> = {
	REQUESTED: requested,
	ACKNOWLEDGED: requested,
	ACCEPTED: accepted,
	AWAITING_FOR_PAYMENT: accepted,
	CONFIRMED: underway,
	READY_FOR_DELIVERY: underway,
	AWAITING_FOR_DELIVERY_PARTNER: { ...underway, icon: "StopWatch" },
	AWAITING_FOR_PICKUP: underway,
	PACKED: underway,
	HANDOVER: underway,
	INTRANSIT: { ...underway, icon: "OutForDelivery" },
	COURIER_READY_FOR_DELIVERY: underway,
	COURIER_ASSIGNED: underway,
	COURIER_PICKED_UP: underway,
	COURIER_INTRANSIST: underway,
	COURIER_COMPLETED: underway,
	DELIVERED: delivered,
	COMPLETED: delivered,
	CANCELLED: {
		icon: "RedCrossCloseIcon",
		label: "view_order",
		to: "Cancelled",
	},
	EXPIRED: {
		icon: "ExpiredIcon",
		label: "view_prescription",
		to: "ViewPrescriptionDetails",
	},
};

export const orderView = (status: unknown): OrderView =>
	views[status as Status] ?? prescribed;

/** An address of a single character is none. */
export const canBePaid = (address = "") => address.length > 1;

/** Pays for an order. Which one it is goes along: other pages may come over this one. */
export function payOrder(
	order_id: OrderId | undefined,
	paymentUrl: string,
	{ alone, open = navigate as Open }: { alone?: boolean; open?: Open } = {},
) {
	bookings.resetBookingContext();
	bookings.setService(ServicesType.PHARMACY);
	open("Payment", { paymentUrl, bookingid: order_id, isOrder: true, alone });
}

/** Opens a pharmacy order where its state belongs. */
export function openOrder(
	order: KnownOrder,
	{
		fromDashboard,
		open = navigate as Open,
	}: {
		/** The way back leads to the page below, not to the home. */
		fromDashboard: boolean;
		open?: Open;
	},
) {
	const { order_id, prescription_id, payment_url } = order;
	bookings.resetBookingContext();
	bookings.setService(ServicesType.PHARMACY);
	if (order_id) pharmacy.setOrderId(order_id);
	pharmacy.setIsFromDetails(false);
	pharmacy.setIsFromDashboard(fromDashboard);
	bookings.serviceUsed = { booking_steps: 0 };

	const { to } = orderView(order.status);
	if (to === "Payment") {
		if (payment_url && canBePaid(payment_url))
			payOrder(order_id, payment_url, { alone: fromDashboard, open });
		// That page asks for the address.
		else open("PharmacyCommonComponent", { order_id });
	} else if (to.endsWith("PrescriptionDetails"))
		open(to, { pres_id: prescription_id });
	else open(to, { order_id });
}
