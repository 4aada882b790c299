import type { Bilingual } from "../utility/routerConfig";
import { get, post } from "./calls";

/** What a push message or a row of the list wants opened. */
export interface PushPayload {
	type?: string;
	id?: string;
	stid?: string;
	utid?: string;
	messageData?: string;
	read_user_id?: string;
	roomName?: string;
	/** Of a visit that is told of by itself as in the lists, 2 for cancelled; of an in-app record 3 for one ahead, 5 for cancelled. */
	status?: string;
	url?: string;
	link?: string;
	inApp?: boolean;
	rel_id?: string;
	url_type?: string;
	uc_url?: string;
	prod_id?: string;
	apnt_id?: string;
	resch?: boolean;
	cancel?: boolean;
	show_cancel_policy?: boolean;
	prd_id?: string;
	service_type_id?: string;
	prescription_id?: string;
	order_id?: string;
	payment_url?: string;
	hasRate?: boolean;
	serviceTitle?: string;
	/** A row that only closes the list. */
	isseesion?: boolean;
	[field: string]: unknown;
}

export interface NotificationItem {
	tid?: string;
	/** Sent to many people. */
	gc_id?: string;
	/** Sent to this person. */
	uc_id?: string;
	url?: string;
	title?: string | Bilingual;
	message?: string | Bilingual;
	/** UTC. */
	time?: string;
	icon?: string;
	read_status?: boolean;
	payload?: PushPayload;
}

/** The notifications about one appointment. */
export interface NotificationGroup {
	app_id?: string;
	notiflist: NotificationItem[];
}

export interface NotificationPage {
	notification?: { new?: NotificationGroup[]; past?: NotificationGroup[] };
	metadata?: { total_pages?: number };
	/** Shown when the list is empty. */
	image_url?: string;
}

export interface UnreadCount {
	count: number;
	/** Of a page that shows the notifications in the list's place. */
	url: string | null;
	/** Promotional notifications that are still offered. */
	general_ids?: string[];
	[field: string]: unknown;
}

export const NotificationCount = get<{ notification?: UnreadCount }>(
	"getNotificationCount",
);
export const NotificationList = get<NotificationPage, { page: number }>(
	"notificationV2",
	({ page }) => `?page=${page}`,
);
export const ResetCount = get<unknown>("resetCount");
export const UpdateNotificationStatus = post<unknown, { tid?: string }>(
	"updateNotificationStatus",
);
export const saveActivityAPNsToken = post<
	unknown,
	{
		activityToken?: string;
		trackingStatus: string;
		trackingId: string;
		utid: string;
	}
>("saveActivityToken");
