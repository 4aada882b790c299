import { makeAutoObservable } from "mobx";
import { isRTL } from "../platform/direction";
import {
	type AppointmentRecord,
	MultiPatientAppointments,
} from "../services/appointments";
import type { ResponseEnvelope } from "../services/client";
import type { Bilingual } from "../utility/routerConfig";
import { flowFlags, serverFlow, turns } from "./flow";

export interface OrderEvent {
	body?: {
		status?: string;
		payload?: {
			order_id?: string;
			driver_location?: unknown;
			payment_url?: string;
		};
	};
}

export interface TrackingEvent {
	apnt_id?: string;
	trackingData?: AppointmentRecord["trackingData"];
	tracking_status?: Bilingual;
	completed?: boolean;
}

export interface GuestCart {
	cartId?: unknown;
	items?: unknown;
	priceObj?: unknown;
}

/** Every piece of news asks anew. */
const askForOrders = turns();

export const pharmacy = makeAutoObservable({
	...flowFlags(),
	recentOrders: [] as AppointmentRecord[],
	ongoingOrders: [] as AppointmentRecord[],
	/** The order that the open screen follows. */
	orderId: "",
	orderIdFromSocket: "",
	orderStatus: "",
	driverLocation: undefined as unknown,
	paymentUrl: "",
	isFromDetailScreen: false,
	isFromDashboard: false,
	/** What a guest has put in the shop's cart; its pages keep it here between visits. */
	guestCart: {} as GuestCart,

	get getGuestCart(): GuestCart {
		return this.guestCart;
	},
	setGuestCart(cart: GuestCart) {
		this.guestCart = cart;
	},
	setOrderId(id: string) {
		this.orderId = id;
	},
	setIsFromDetails(from: boolean) {
		this.isFromDetailScreen = from;
	},
	setIsFromDashboard(from: boolean) {
		this.isFromDashboard = from;
	},

	getRecentOrdersList(body: { upcomming: boolean }) {
		const isNewest = askForOrders();
		return serverFlow(this, () => MultiPatientAppointments(body), {
			success: (
				envelope: ResponseEnvelope<AppointmentRecord[]> & {
					ongoingOrders?: AppointmentRecord[];
				},
			) => {
				if (isNewest()) {
					this.recentOrders = envelope.data ?? [];
					this.ongoingOrders = envelope.ongoingOrders ?? [];
				}
				return { response: envelope.data };
			},
		});
	},

	setOrderStatus({ body }: OrderEvent) {
		if (!body) return;
		const {
			order_id = "",
			driver_location,
			payment_url = "",
		} = body.payload ?? {};
		if (order_id && order_id === this.orderId) {
			this.orderStatus = body.status ?? "";
			this.orderIdFromSocket = order_id;
			this.driverLocation = driver_location;
			if (body.status === "ACCEPTED") this.paymentUrl = payment_url;
		}
		if (this.ongoingOrders.some((order) => order.order_id === order_id)) {
			this.getRecentOrdersList({ upcomming: true });
		}
	},

	setTrackingStatus({
		apnt_id,
		trackingData,
		tracking_status,
		completed,
	}: TrackingEvent) {
		if (!apnt_id) return;
		this.ongoingOrders = this.ongoingOrders.flatMap((order) => {
			if (order.apnt_id !== apnt_id) return [order];
			if (completed) return [];
			return [
				{
					...order,
					trackingData,
					tracking_status: tracking_status?.[isRTL ? "ar" : "en"],
				},
			];
		});
	},
});
