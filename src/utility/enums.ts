/**
 * Codes that the server, push messages and device storage share with the app.
 * The spellings are theirs.
 */

/**
 * What a booking flow books. `stores/bookings/kinds.ts` says for each how it is booked, and
 * `screens/search/kinds.ts` how it looks where its providers are listed.
 */
export const ServicesType = {
	VIDEO_CONSULTATION: 0,
	HOME_VISIT_CONSULTATION: 1,
	PHYSIOTHERAPIST: 2,
	NURSE: 3,
	LAB_TECHNICIAN: 4,
	MULTI_LAB: 5,
	COVID_VACCINE: 6,
	PHARMACY: 7,
	CAREGIVER: 8,
	PRE_EMPLOYMENT: 9,
	CORPORATE_WELLNESS: 10,
	BLOOD_DONATION: 11,
	NURSE_SESSION: 12,
	PHYSIOTHERAPIST_SESSION: 13,
	INSTUNTCONSULTSTION: 14,
	KIDS_VACCINATION: 15,
	INSURANCE_REFERRAL: 16,
	HOME_VISIT_PROVIDER: 17,
	PHARMA_ECOMMERCE: 18,
} as const;
export type ServicesType = (typeof ServicesType)[keyof typeof ServicesType];

/** `stid`: at home or on video. */
export const SERVICE_TYPE_ID = {
	HOME: "ST0",
	TELEMEDICINE: "ST1",
} as const;

/** `utid`: the kind of provider. */
export const USER_TYPE = {
	DOCTOR: "1",
	PHYSIO: "2",
	NURSE: "3",
	LAB: "4",
} as const;

/** How the search results were reached. */
export const SearchType = {
	NORMAL: 0,
	BOOK_AGAIN: 1,
	FOLLOW_UP: 2,
	FAVOURIT_DOCTOR: 3,
	DOCTOR_BIO: 4,
} as const;

/** `USERCALL` marks a call that the patient starts. */
export const CallStatus = {
	DISCONNECTED: 0,
	RINGING: 1,
	CONNECTING: 2,
	CONNECTED: 3,
	ON_HOLD: 4,
	USERCALL: 5,
} as const;

export const CallType = {
	VIDEO: 0,
	AUDIO: "audiocall",
} as const;

const callEngines = { AGORA: "agora", TWILIO: "twilio" } as const;
export const VIDEO_CALL_PROVIDER = callEngines;
export const VOICE_CALL_PROVIDER = callEngines;

/** A pharmacy order, as the server and its live events name its state. */
export const ORDER_STATUS = {
	CREATED: "CREATED",
	REQUESTED: "REQUESTED",
	ACKNOWLEDGED: "ACKNOWLEDGED",
	ACCEPTED: "ACCEPTED",
	AWAITING_FOR_PAYMENT: "AWAITING_FOR_PAYMENT",
	CONFIRMED: "CONFIRMED",
	READY_FOR_DELIVERY: "READY_FOR_DELIVERY",
	AWAITING_FOR_DELIVERY_PARTNER: "AWAITING_FOR_DELIVERY_PARTNER",
	AWAITING_FOR_PICKUP: "AWAITING_FOR_PICKUP",
	INTRANSIT: "INTRANSIT",
	DELIVERED: "DELIVERED",
	COMPLETED: "COMPLETED",
	NOPHARM: "NOPHARM",
	NOMED: "NOMED",
	NOFLEET: "NOFLEET",
	EXPIRED: "EXPIRED",
	CANCELLED: "CANCELLED",
	COURIER_READY_FOR_DELIVERY: "COURIER_READY_FOR_DELIVERY",
	COURIER_ASSIGNED: "COURIER_ASSIGNED",
	COURIER_PICKED_UP: "COURIER_PICKED_UP",
	COURIER_INTRANSIST: "COURIER_INTRANSIST",
	COURIER_COMPLETED: "COURIER_COMPLETED",
	PACKED: "PACKED",
	HANDOVER: "HANDOVER",
	NOORDER: "NOORDER",
} as const;

export const DELIVERY_MODE = {
	PICKUP: "PICKUP",
	DELIVERY: "DELIVERY",
} as const;

/** `link_type` of a parsed link. */
export const DynamicLinkType = {
	Product: "product",
	Doctor: "doctor",
	Promotion: "promotions",
	Offer: "offer",
	service: "service",
	labPreact: "labPreact",
	pharmacy: "pharmacy",
} as const;

export const FIRRemoteConfigParameters = {
	PROFILE_IDENTITY: "profile_identity",
	MY_TALVO_PAGE_DATA: "my_talvo_page_data",
	RATE_US: "rate_us",
	CLINICS: "clinics",
	INSURANCE_NOTES: "insurance_notes",
	MASTER_CONFIG: "master_config",
} as const;

/** Test for `English` only: any other stored value, and none, means Arabic. */
export const Language = {
	Arabic: "ar",
	English: "en",
} as const;

export const RatingType = {
	HIDE_MY_NAME: 1,
	DONT_PUBLISH: 2,
} as const;

export const DonorEligiblity = {
	REQUEST: 0,
	YES: 1,
	NO: 2,
} as const;

const mapServices = { MAPBOX: "mapbox", GOOGLEMAP: "googlemap" } as const;
export const GEOCODE_PROVIDER = mapServices;
export const MAP_PROVIDER = mapServices;

export const VIRTUAL_BG_IMAGES = {
	BLACK: "/black_bg.jpg",
	STATIC: "/static_bg.jpg",
	WHITE: "/white_bg.jpg",
} as const;

export const AppIconName = {
	PrimaryIcon: "PrimaryIcon",
	NationalDayIcon: "NationalDayIcon",
	NewYearIcon: "NewYearIcon",
} as const;

export const Environment = {
	Prelive: "prelive",
	UAT: "uat",
	Production: "production",
} as const;

/** Only `CLEVERTAP` changes where an event goes. */
export const ANALYTICS_EVENT = {
	ADJUST: 0,
	CLEVERTAP: 1,
	FIREBASE: 2,
	UXCAM: 3,
} as const;

export const APP_TRACKING_STATUS = {
	NOT_ASKED: 0,
	USER_RESTRICTED: 1,
	IDFA_ACCESS_DENIED: 2,
	AUTHORIZED: 3,
	NOT_AVAILABLE: 4,
} as const;

export const ThumbnailDirection = {
	Same: 0,
	Change: 1,
} as const;

/** The product behind each bookable service (`prd_id`). */
export const PRODUCT_ID = {
	VIDEO_CONSULTATION: "ST11",
	HOME_VISIT: "ST01",
	PHYSIOTHERAPY: "ST02",
	NURSE: "ST03",
	LAB: "ST04",
	RADIOLOGY: "ST031",
	VITAMINS: "ST032",
	VACCINE: "ST033",
	HEMODIALYSIS: "ST034",
	CAREGIVER: "ST035",
	NURSE_VACCINE: "ST037",
	COVID_TEST: "ST041",
	PRE_EMPLOYMENT: "ST042",
	KIDS_VACCINATION: "ST043",
	BLOOD_DONATION: "ST044",
	CORPORATE_WELLNESS: "ST045",
	WEIGHT_LOSS: "ST12",
	CHRONIC_CARE: "ST111",
} as const;
