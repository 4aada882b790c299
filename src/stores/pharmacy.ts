import { makeAutoObservable, runInAction } from "mobx";
import { isRTL } from "../platform/direction";
import {
	type AppointmentRecord,
	MultiPatientAppointments,
} from "../services/appointments";
import type { Answer, ResponseEnvelope } from "../services/client";
import type { DrugLine, OrderId, Place } from "../services/pharmacy";
import * as server from "../services/pharmacy";
import { ORDER_STATUS as Order } from "../utility/enums";
import type { Bilingual } from "../utility/routerConfig";
import { sameId } from "../utility/sameId";
import {
	type ActionResult,
	type FlowOptions,
	flowFlags,
	serverFlow,
	turns,
} from "./flow";

export interface OrderEvent {
	body?: {
		status?: string;
		payload?: {
			order_id?: OrderId;
			driver_location?: Place;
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

/** An empty id stands for no order. */
const isSame = (one?: string, other?: string) =>
	Boolean(one) && sameId(one, other);

/** What is known of the order that the open screen follows. None of it may outlast that order. */
const newsOfOrder = () => ({
	orderIdFromSocket: "" as OrderId,
	orderStatus: "",
	statusLable: "",
	paymentUrl: "",
	/** Seconds that a pharmacy had left to accept, when the server last told. */
	expireTime: 0,
	/** The moment at which they are over; none while the server has named no time. */
	expiresAt: undefined as number | undefined,
	driverLocation: undefined as unknown,
});

const emptyCart = (): GuestCart => ({ items: [], priceObj: {} });

/** What the screens keep for one person: the next has neither orders nor a cart. */
const ofPerson = () => ({
	...newsOfOrder(),
	recentOrders: [] as AppointmentRecord[],
	ongoingOrders: [] as AppointmentRecord[],
	/** The order that the open screen follows. */
	orderId: "" as OrderId,
	/** The medicines of the completed order on screen. */
	orderedDrugList: [] as DrugLine[],
	/** How the order that is being made shall be handed over. */
	deliveryMode: "",
	isFromDetailScreen: false,
	/** The way back from the order's page leads to the page below. */
	isFromDashboard: false,
	/** An order has ended a step: the way back from the list leads to the appointments. */
	isFromConfirmScreen: false,
	/** The list of orders loads anew when it is next in front. */
	refreshPage: false,
	/** What a guest has put in the shop's cart; its pages keep it here between visits. */
	guestCart: emptyCart(),
});

/** Every piece of news asks anew. */
const askForOrders = turns();
let prepared: Promise<ActionResult> | undefined;
/** Counts what the live connection told of the followed order. */
let news = 0;

const onTheWay: string[] = [
	Order.COURIER_READY_FOR_DELIVERY,
	Order.COURIER_ASSIGNED,
	Order.COURIER_PICKED_UP,
	Order.COURIER_INTRANSIST,
	Order.PACKED,
];

export const pharmacy = makeAutoObservable({
	...flowFlags(),
	...ofPerson(),

	get getOrderId(): OrderId {
		return this.orderId;
	},
	get getDeliveryType(): string {
		return this.deliveryMode;
	},
	get isRefreshPage(): boolean {
		return this.refreshPage;
	},
	get isFromDetails(): boolean {
		return this.isFromDetailScreen;
	},
	get getIsFromDashboard(): boolean {
		return this.isFromDashboard;
	},
	get isFromConfirm(): boolean {
		return this.isFromConfirmScreen;
	},
	get getOrderedDrugList(): DrugLine[] {
		return this.orderedDrugList;
	},
	get getGuestCart(): GuestCart {
		return this.guestCart;
	},
	get getTrackingOrderStatus(): string {
		return onTheWay.includes(this.orderStatus) ? this.orderStatus : "";
	},

	setGuestCart(cart: GuestCart) {
		this.guestCart = cart;
	},
	/** Another order brings its own state, address to pay at and courier. */
	setOrderId(id: OrderId) {
		if (!sameId(id, this.orderId)) Object.assign(this, newsOfOrder());
		this.orderId = id;
	},
	setDeliveryType(mode: string) {
		this.deliveryMode = mode;
	},
	setIsFromConfirm(from: boolean) {
		this.isFromConfirmScreen = from;
	},
	setIsFromDetails(from: boolean) {
		this.isFromDetailScreen = from;
	},
	setIsFromDashboard(from: boolean) {
		this.isFromDashboard = from;
	},
	setRefreshPage(refresh: boolean) {
		this.refreshPage = refresh;
	},
	setOrderIdFromSocket(id: OrderId) {
		this.orderIdFromSocket = id;
	},
	setOrderedDrugList(drugs: DrugLine[]) {
		this.orderedDrugList = drugs;
	},
	/** A step of an order is done: the list shows it, and its way back leads to the appointments. */
	stepDone() {
		this.isFromConfirmScreen = true;
		this.refreshPage = true;
	},
	forgetOrders() {
		Object.assign(this, ofPerson());
	},

	/** Asks for the home's cards before the home is there. */
	prepareOngoing() {
		prepared = this.getRecentOrdersList({ upcomming: true });
	},
	/** For the home: what was prepared is its answer, once. */
	async loadOngoing(): Promise<ActionResult> {
		const ahead = prepared;
		prepared = undefined;
		const answer = await ahead;
		return answer && !answer.error
			? answer
			: this.getRecentOrdersList({ upcomming: true });
	},
	forgetOngoing() {
		prepared = undefined;
		this.recentOrders = [];
		this.ongoingOrders = [];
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
					this.recentOrders = envelope.data;
					this.ongoingOrders = envelope.ongoingOrders ?? [];
				}
				return { response: envelope.data };
			},
		});
	},

	/** What came over the live connection meanwhile is newer than the answer: then it is asked for again. */
	async getOrderStatus(
		id: OrderId,
	): Promise<ActionResult<server.OrderProgress | undefined>> {
		const known = news;
		const result = await ask(() => server.GetOrderStatus(id));
		if (result.error || !result.response || !isSame(id, this.orderId))
			return result;
		if (known !== news) return this.getOrderStatus(id);
		const { status, expireTime, status_lable, payment_url } = result.response;
		runInAction(() => {
			this.orderStatus = status ?? "";
			this.statusLable = status_lable ?? "";
			this.expireTime = expireTime ?? 0;
			this.expiresAt =
				expireTime === undefined ? undefined : Date.now() + expireTime * 1000;
			if (payment_url) this.paymentUrl = payment_url;
		});
		return result;
	},
	getTrackingDetails(id: OrderId) {
		const known = news;
		return ask(() => server.GetTrackingDetails(id), {
			success: ({ message, data }) => {
				// Where a courier is by now, the live connection knows better.
				if (
					isSame(id, this.orderId) &&
					(known === news || !this.driverLocation)
				)
					this.driverLocation = data?.driver_location;
				return { message, response: data };
			},
		});
	},

	getPrescriptionList: (
		body: Parameters<typeof server.GetPrescritpionOrderList>[0],
	) => ask(() => server.GetPrescritpionOrderList(body)),
	getPrescriptionDetails: ({ id }: { id: OrderId }) =>
		ask(() => server.GetPrescriptionDetails(id)),
	getPrescriptionDetailsV1: ({ id }: { id: OrderId }) =>
		ask(() => server.getPrescriptionDetailsV1(id)),
	/** `tryagain`: no answer came, and the order may stand all the same. */
	creatOrder: (body: server.OrderRequest) =>
		ask(() => server.CreatOrder(body), { failure: { tryagain: true } }),
	getOrderDetails: (id: OrderId) => ask(() => server.GetOrderDetails(id)),
	getCancelledOrderDetails: (id: OrderId) =>
		ask(() => server.GetCancelledOrderDetails(id)),
	cancelOrder: (id: OrderId) => ask(() => server.CancelOrder(id)),
	getSupportList: (type: string) => ask(() => server.GetSupportList(type)),
	createTicket: (body: server.TicketRequest) =>
		ask(() => server.CreateTicket(body)),
	createRatingReview: (body: server.RatingRequest) =>
		ask(() => server.createReview(body), {
			success: ({ message }) => ({ message }),
		}),
	createPharmaOrder: (body: Parameters<typeof server.createPharmaOrder>[0]) =>
		ask(() => server.createPharmaOrder(body)),
	submitPharmacyRequest: (
		body: Parameters<typeof server.submitPharmacyRequest>[0],
	) => ask(() => server.submitPharmacyRequest(body)),
	getPharmacyWishList: () => ask(() => server.getWishList()),
	addToCartWish: (body: Parameters<typeof server.addTocartWish>[0]) =>
		ask(() => server.addTocartWish(body)),
	deleteWish: (body: Parameters<typeof server.deleteWish>[0]) =>
		ask(() => server.deleteWish(body)),

	// For the catalogue that the operator delivers: no screen of the app calls these.
	getPharmaCategories: () => ask(() => server.getPharmaCategories()),
	getPharmacyPriscription: () => ask(() => server.getPharmaPriscription()),
	getPharmaCartCount: (cartId: OrderId) =>
		ask(() => server.getPharmaCartCount(cartId)),
	updateCartItems: (body: object) => ask(() => server.updateCartItems(body)),

	setOrderStatus(event?: OrderEvent) {
		const { body } = event ?? {};
		if (!body) return;
		const { order_id, driver_location, payment_url } = body.payload ?? {};
		if (order_id && isSame(order_id, this.orderId)) {
			news += 1;
			this.orderStatus = body.status ?? "";
			this.orderIdFromSocket = order_id;
			this.driverLocation = driver_location;
			if (body.status === Order.ACCEPTED) this.paymentUrl = payment_url ?? "";
			// Accepted before: the address is known, whether or not it comes again.
			else if (body.status === Order.AWAITING_FOR_PAYMENT && payment_url)
				this.paymentUrl = payment_url;
		}
		const shown = [...this.ongoingOrders, ...this.recentOrders];
		if (shown.some((order) => isSame(order.order_id, order_id)))
			this.getRecentOrdersList({ upcomming: true });
	},

	setTrackingStatus(event?: TrackingEvent) {
		const { apnt_id, trackingData, tracking_status, completed } = event ?? {};
		if (!apnt_id) return;
		this.ongoingOrders = this.ongoingOrders.flatMap((order) => {
			if (!isSame(order.apnt_id, apnt_id)) return [order];
			if (completed) return [];
			return [
				{
					...order,
					trackingData: trackingData ?? order.trackingData,
					tracking_status:
						tracking_status?.[isRTL ? "ar" : "en"] ?? order.tracking_status,
				},
			];
		});
	},
});

/** The envelope alone says how it went. */
function ask<T, R = T>(
	call: () => Promise<Answer<ResponseEnvelope<T>>>,
	options?: FlowOptions<T, R>,
) {
	return serverFlow<T, R>(pharmacy, call, {
		envelopeOnly: true,
		success: ({ message, data }) => ({
			message,
			response: data as unknown as R,
		}),
		...options,
	});
}
