import type { AppointmentDetailRow } from "./appointments";
import { get, post } from "./calls";

export type OrderId = string;

/** [longitude, latitude], as everywhere in the pharmacy. */
export type Place = [longitude: number, latitude: number];

export interface LabelledValue {
	label?: string;
	value?: string;
}
export interface KeyedValue {
	key?: string;
	value?: string;
}

/** A prescription, and the order that has become of it. */
export interface PharmacyOrder {
	prescription_id?: OrderId;
	/** Not before it has been ordered. */
	order_id?: OrderId;
	/** One of `ORDER_STATUS`. */
	status?: string;
	status_lable?: string;
	payment_url?: string;
	emp_name?: string;
	emp_img?: string;
	ptnt_nm?: string;
	issue_date?: string;
	/** When the visit was, in words. */
	dt_time?: string;
	/** How many medicines, in words. */
	drugs?: string;
}

/** Someone whose prescriptions the list can be narrowed to. */
export interface PatientFilter {
	id: OrderId;
	name?: string;
}

export interface PrescriptionPage {
	data?: PharmacyOrder[];
	filters?: { patients?: PatientFilter[] };
	metaData?: { total_pages?: number };
}

export interface PrescribedDrug {
	drug_nm?: string;
	register_number?: OrderId;
	quantity?: number;
	/** Of one. */
	price?: number | string;
	currency?: string;
	drug_details?: LabelledValue[];
	instructions?: LabelledValue;
	scientific_name?: string;
	/** Only a medicine can be reminded of. */
	is_medicine?: boolean;
	is_reminder?: boolean;
	/** When it is reminded of, in words. */
	rem_lbl?: string;
	rem_val?: string;
	med_id?: OrderId;
	presc_id?: OrderId;
	/** How its reminders repeat. */
	type?: number;
	/** How many of them there are. */
	times?: number;
}

export interface PharmacyPrescription {
	emp_name?: string;
	detailsArray?: LabelledValue[];
	insurance?: { img?: string; insrs_txt?: string };
	drugs?: PrescribedDrug[];
	apnt_id?: string;
	disablePickup?: boolean;
	disableDelivery?: boolean;
	prescription_link?: string;
}

/** A pharmacy that may dispense a prescription. */
export interface PartnerPharmacy {
	/** Its logo. */
	img?: string;
	apnt_id?: string;
	/** The server's own, sent back as it came. */
	ref_id?: string;
	pharm_id?: OrderId;
}

/** One of a prescription's papers. */
export interface PrescriptionPaper {
	med_ttl?: string;
	ins_cvrd_img?: string;
	ins_cvrd_ttl?: string;
	med_count_lbl?: string;
	pres_url?: string;
}

/** What a visit's provider has prescribed, and what has been asked for since. */
export interface PrescriptionDetailRecord {
	detailsArray?: AppointmentDetailRow[];
	is_expired?: boolean;
	pat_obj?: LabelledValue;
	/** The request to a pharmacy. */
	req_obj?: {
		req_ttl?: string;
		req_date?: string;
		req_txt?: string;
		req_img?: string;
		order_id?: OrderId;
		sent_txt?: string;
		req_status?: string;
		type?: string;
		type_lbl?: string;
		ltn_type?: string;
		ltn?: string;
	};
	drugs?: PrescribedDrug[];
	show_report_problem?: boolean;
	pharam_desc?: { icon?: string; desc?: string };
	/** None: it cannot be ordered. */
	list?: PartnerPharmacy[];
	order_label?: string;
	delivery_options?: { id: number; icon?: string; title?: string }[];
	apnt_id?: string;
	drugsInfo?: PrescriptionPaper[];
}

export interface OrderRequest {
	prescription: OrderId;
	products: { register_number?: OrderId; quantity: number }[];
	apnt_id?: string;
	address: {
		coordinates: Place;
		address_line?: string;
		country?: string;
		city?: string;
	};
	mode_of_delivery: string;
}

export interface OrderProgress {
	status?: string;
	/** Seconds that are left for a pharmacy to accept. */
	expireTime?: number;
	status_lable?: string;
	payment_url?: string;
}

/** The last line of a price list is the amount paid. */
export interface PriceLine extends KeyedValue {
	isVat?: boolean;
}

export interface TrackingDetails {
	status?: string;
	mode_of_delivery?: string;
	pharmacy_location?: Place;
	user_location?: Place;
	driver_location?: Place;
	header_text?: string;
	header_sub_text?: string;
	mobile_number?: string;
	estimation?: KeyedValue;
	order_details?: KeyedValue[];
	price_details?: PriceLine[];
	tracking_status?: { number_of_nodes?: number; statuses?: string[] };
	pickup_otp?: string;
}

/** One medicine of an order that has ended. */
export interface DrugLine {
	drugName?: string;
	price?: string | number;
	ordered?: number;
	balance?: string | number;
	total?: string | number;
	registerNumber?: OrderId;
}

interface EndedOrder {
	orderDetails?: KeyedValue[];
	drugDetails?: DrugLine[];
	priceDetails?: PriceLine[];
}

export interface RatingReason {
	/** Shown and sent. */
	key: string;
}

export interface CompletedOrderDetails extends EndedOrder {
	rating_review?: {
		/** Whether it may be rated. */
		status?: boolean;
		/** 0 until it is. */
		rating?: number;
		reasons?: RatingReason[];
	};
	patient_name?: string;
}

export interface CancelledOrderDetails extends EndedOrder {
	expired?: boolean;
	validity?: string;
	reorder?: boolean;
	pres_id?: OrderId;
}

/** What someone needs help with; 1 is a chat, 4 is about missing pieces. */
export interface SupportReason {
	id: number;
	name: string;
}

export interface TicketRequest {
	order_id: OrderId;
	comment: string;
	type: number;
	/** The medicines it is about. */
	ticket_obj?:
		| (OrderId | undefined)[]
		| { missed: number; reg_id?: OrderId; ordered?: number }[];
}

export interface RatingRequest {
	rating: number;
	reasons: string[];
	comment: string;
	order_id: OrderId;
}

export interface WishListItem {
	prd_id: string;
	prd_nm?: string;
	thumbnail?: { url?: string };
	in_stk?: boolean;
	sp_prc?: string | number;
	sp_cur?: string;
}

export interface RefillService {
	id: OrderId;
	img?: string;
	name?: string;
	desc?: string;
	/** By whichever doctor is free; otherwise at a time that is chosen. */
	is_consult_now?: boolean;
}

export interface MedicationRefillInfo {
	img?: string;
	title?: string;
	about?: { title?: string; desc?: string };
	services?: RefillService[];
}

/** What a pharmacy answers to a prescription that was sent to it. */
export interface SentPrescription {
	title?: string;
	order_id?: OrderId;
	desc?: string;
}

const inPath = (id: OrderId) => `/${encodeURIComponent(id)}`;

export const GetPrescritpionOrderList = post<
	PrescriptionPage,
	{
		limit: number;
		page: number;
		filter: { pid?: OrderId };
		type?: "new" | "previous";
	}
>("GetPrescritpionOrderList");
export const GetPrescriptionDetails = get<PharmacyPrescription, OrderId>(
	"GetPrescriptionDetails",
	inPath,
);
export const getPrescriptionDetailsV1 = get<PrescriptionDetailRecord, OrderId>(
	"getPrescriptionDetailsV1",
	inPath,
);
export const CreatOrder = post<{ order_id: OrderId }, OrderRequest>(
	"CreatOrder",
);
export const GetOrderStatus = get<OrderProgress | undefined, OrderId>(
	"GetOrderStatus",
	inPath,
);
export const GetOrderDetails = get<CompletedOrderDetails, OrderId>(
	"GetOrderDetails",
	inPath,
);
export const GetCancelledOrderDetails = get<CancelledOrderDetails, OrderId>(
	"GetCancelledOrderDetails",
	inPath,
);
export const GetTrackingDetails = get<TrackingDetails | undefined, OrderId>(
	"GetTrackingDetails",
	inPath,
);
/** It changes the order, although it reads like a question: it is asked once. */
export const CancelOrder = get<
	{ messsage?: string; message?: string } | undefined,
	OrderId
>("CancelOrder", inPath);
export const GetSupportList = post<SupportReason[], string>(
	"GetSupportList",
	(type) => ({ type }),
);
export const CreateTicket = post<unknown, TicketRequest>("CreateTicket");
export const createReview = post<unknown, RatingRequest>("createReview");
export const submitPharmacyRequest = post<
	{ title?: string; desc?: string },
	{
		apnt_id?: string;
		del_mode: number;
		src: string;
		lat: string;
		lon: string;
		addr?: string;
	}
>("submitPharmacyRequest");
export const createPharmaOrder = post<
	SentPrescription,
	{ apnt_id?: string; ref_id?: string; pharm_id?: OrderId }
>("createPharmaOrder");

export const getPharmaCategories = get<unknown>("getPharmaCategories");
export const getPharmaPriscription = get<unknown>("getPharmaPriscription");
export const getWishList = get<WishListItem[]>("getWishList");
export const getPharmaCartCount = get<unknown, OrderId>(
	"getPharmaCartCount",
	(cartId) => `?crt_id=${cartId}`,
);
export const addTocartWish = post<
	unknown,
	{ prd_id: string; qnty: number; crt_id?: unknown }
>("addToCartWishList");
export const deleteWish = post<
	unknown,
	{ prd_id: string; vrnt_id: string; status: boolean }
>("deleteWish");
export const updateCartItems = post<unknown, object>("updateCartItems");
