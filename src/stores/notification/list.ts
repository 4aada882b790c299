import { runInAction } from "mobx";
import { storage } from "../../platform/storage";
import {
	NotificationCount,
	type NotificationItem,
	NotificationList,
	type NotificationPage,
	ResetCount,
	type UnreadCount,
	UpdateNotificationStatus,
} from "../../services/notifications";
import { getString } from "../../utility/language";
import { type ActionResult, serverFlow } from "../flow";
import {
	type NotificationSections,
	type NotificationState,
	noNotifications,
} from "./state";

/** Promotional notifications that this person has opened and that are still offered. */
const OPENED = "PromotionalNotifIds";

export async function keepOpenedPromotion(tid?: string) {
	if (tid === undefined) return;
	const opened = (await storage.readJson<string[]>(OPENED)) ?? [];
	if (!opened.includes(tid)) await storage.setJson(OPENED, [...opened, tid]);
}

/** The list of notifications and the count of those unread. */
export function notificationList(state: NotificationState) {
	/** An answer that an earlier reload asked for must not mix with the present list. */
	let reload = 0;

	/** The server does not know which promotional notifications were opened here. */
	async function countUnread(record: UnreadCount) {
		const offered = record.general_ids ?? [];
		const opened = (await storage.readJson<string[]>(OPENED)) ?? [];
		const unseen = offered.filter((id) => !opened.includes(id));
		runInAction(() => {
			state.dashboardNotifObj = {
				...record,
				count: (record.count ?? 0) + unseen.length,
			};
		});
		await storage.setJson(
			OPENED,
			offered.filter((id) => opened.includes(id)),
		);
	}

	const plain = (call: typeof ResetCount) =>
		serverFlow(state, () => call(), {
			success: ({ message }) => ({ message }),
		});

	return {
		getNotificationCount: () =>
			serverFlow(state, () => NotificationCount(), {
				success({ message, data }) {
					if (data?.notification)
						countUnread(data.notification).catch(() => undefined);
					else state.dashboardNotifObj = noNotifications;
					return { message };
				},
			}),

		resetNotification: () => plain(ResetCount),
		updateNotificationStatus: ({ tid }: Pick<NotificationItem, "tid">) =>
			plain(() => UpdateNotificationStatus({ tid })),

		async getInappNotificationsV2({ page }: { page: number }) {
			if (page === 1) reload += 1;
			const asked = reload;
			const result = await serverFlow(state, () => NotificationList({ page }), {
				success({ message, data }) {
					if (asked !== reload) return {};
					const { new: recent = [], past = [] } = data?.notification ?? {};
					const held: NotificationSections | [] =
						page === 1 ? { new: [], past: [] } : state.inappNotification;
					if (!("new" in held)) throw new Error(getString("smethngwrng"));
					state.inappNotification = {
						new: [...held.new, ...recent],
						past: [...held.past, ...past],
					};
					return { message, response: data };
				},
				refusal: (body) => ({ response: body as NotificationPage }),
			});
			const outdated = asked !== reload;
			if (result.error && !outdated)
				runInAction(() => (state.inappNotification = []));
			return { ...(result as ActionResult<NotificationPage>), outdated };
		},
		clearInappNotifications() {
			runInAction(() => (state.inappNotification = []));
		},

		/** A live notification goes to the front of its appointment's group. */
		setInappNotification(item?: NotificationItem) {
			const held = state.inappNotification;
			const id = item?.payload?.apnt_id;
			if (!item || !id || !("new" in held)) return;
			const put = (groups: NotificationSections["new"]) =>
				groups.map((group) =>
					group.app_id === id
						? { ...group, notiflist: [item, ...group.notiflist] }
						: group,
				);
			runInAction(() => {
				state.inappNotification = { new: put(held.new), past: put(held.past) };
			});
		},
	};
}
