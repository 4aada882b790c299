/*
 * Lists notifications in two sections and fetches further pages as the end is reached. The records
 * live in the notification store, while this screen keeps only the paging position and what to
 * show while loading, when empty or after a failure. Each time the screen gains focus, or the app
 * becomes active while it has focus, the list is cleared and read again from page 1. Leaving goes
 * through `leave`, which first resets the unread count on the server.
 */
import { type NavigationProp, useIsFocused } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { AppState, FlatList, Image, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { CText } from "../../components/CText";
import { Loader } from "../../components/Loader";
import { NextPage } from "../../components/lists/NextPage";
import { PageView } from "../../components/PageView";
import { RetryNote } from "../../components/RetryNote";
import type { RouteParams } from "../../navigation/params";
import { onBack } from "../../platform/back";
import { textStart } from "../../platform/direction";
import type { NotificationGroup } from "../../services/notifications";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { NotificationListItem } from "./NotificationListItem";

/**
 * A string is a section's heading, a group is a card of notifications. The list tells them apart
 * by `typeof`.
 */
type Row = string | NotificationGroup;

/** What has been sent to this person, the new before the past. */
export const NotificationV2 = observer(function NotificationV2({
	navigation,
}: {
	navigation: NavigationProp<RouteParams>;
}) {
	const { notification } = useStores();
	const focused = useIsFocused();
	// The page last asked for and how many there are. A ref, because a change here needs no new
	// drawing and must be readable at once.
	const pages = useRef({ last: 0, total: 0 });
	const [loading, setLoading] = useState(true);
	const [loadingMore, setLoadingMore] = useState(false);
	const [emptyImage, setEmptyImage] = useState("");
	const [message, setMessage] = useState("");
	const [failed, setFailed] = useState(false);

	async function load(page: number) {
		pages.current.last = page;
		const result = await notification.getInappNotificationsV2({ page });
		// An outdated answer changes nothing, not even the loading flags, which belong to the
		// request that replaced it.
		if (result.outdated) return;
		setLoading(false);
		setLoadingMore(false);
		setMessage(result.message ?? "");
		setFailed(result.error);
		if (result.error) {
			// With a total of 0 `loadMore` finds nothing left to ask for, so reaching the end does
			// not repeat a failing request. Only a reload starts the paging again.
			pages.current = { last: 1, total: 0 };
			TOAST_REF.ShowToastFunction(result.message, 2000);
			return;
		}
		pages.current.total = result.response?.metadata?.total_pages ?? 0;
		setEmptyImage(result.response?.image_url ?? "");
	}

	function reload() {
		notification.clearInappNotifications();
		setLoading(true);
		load(1);
	}

	function loadMore() {
		const { last, total } = pages.current;
		// With 3 pages in all and page 2 loaded, page 3 is asked for; after that 3 >= 3 stops it.
		// While one request is running no other page is started.
		if (loading || loadingMore || last >= total) return;
		setLoadingMore(true);
		load(last + 1);
	}

	// Remembers that one reset has failed, for as long as the screen is mounted: the first refusal
	// keeps the person here with the reason, the next one lets them go.
	const refused = useRef(false);

	async function leave() {
		// With nothing counted there is nothing to reset, and the screen closes without a request.
		if (notification.dashboardNotifObj.count > 0) {
			const { error, message: reason } = await notification.resetNotification();
			// Whoever presses again wants to leave, also while the server does not answer.
			if (error && !refused.current) {
				refused.current = true;
				TOAST_REF.ShowToastFunction(reason, 2000);
				return;
			}
		}
		// Something may have been opened from here meanwhile.
		if (navigation.isFocused()) navigation.goBack();
	}

	// What was opened from here may have changed the list.
	// biome-ignore lint/correctness/useExhaustiveDependencies: one load for each time it is in front
	useEffect(() => {
		// Without focus there is neither a load nor a listener, as the cleanup has already removed
		// both listeners.
		if (!focused) return;
		reload();
		// This `leave` stays the one from the render in which focus changed. That works because it
		// reads the store and a ref, not state, which would be out of date here.
		const endBack = onBack(leave);
		const state = AppState.addEventListener("change", (next) => {
			if (next === "active") reload();
		});
		return () => {
			endBack();
			state.remove();
		};
	}, [focused]);

	const held = notification.inappNotification;
	// An empty section gives no rows, so its heading does not appear either. With both empty the
	// list has no rows and shows its empty view.
	const section = (title: string, groups: NotificationGroup[]): Row[] =>
		groups.length ? [title, ...groups] : [];
	const rows: Row[] =
		"new" in held
			? [
					...section(getString("notification_new") || "NEW", held.new),
					...section(getString("notification_past") || "PAST", held.past),
				]
			: [];

	// While loading, the loader takes the list's place, so after a reload a new list is mounted
	// and starts at the top.
	return (
		<PageView
			pageTitle={getString("notification_title")}
			enableCross
			addBackClick
			backClick={leave}
		>
			{loading ? (
				<Loader size="large" />
			) : (
				<FlatList
					data={rows}
					keyExtractor={(row, index) =>
						typeof row === "string" ? row : `${row.app_id}-${index}`
					}
					onEndReached={loadMore}
					onEndReachedThreshold={0.1}
					contentContainerStyle={styles.list}
					renderItem={({ item }) =>
						typeof item === "string" ? (
							<CText accessibilityRole="header" style={styles.section}>
								{item}
							</CText>
						) : (
							<View style={styles.group}>
								{item.notiflist.map((notifItem, index) => (
									<NotificationListItem
										key={notifItem.tid ?? index}
										notifItem={notifItem}
										lastIndex={index === item.notiflist.length - 1}
										navigation={navigation}
									/>
								))}
							</View>
						)
					}
					ListEmptyComponent={
						<View style={styles.empty}>
							<Image
								source={
									emptyImage
										? { uri: emptyImage }
										: ImageAssets.no_notificationImg
								}
								resizeMode="contain"
								style={styles.picture}
							/>
							{failed ? (
								<RetryNote message={message} again={reload} />
							) : (
								<CText style={styles.message}>
									{message || getString("no_result")}
								</CText>
							)}
						</View>
					}
					ListFooterComponent={<NextPage loading={loadingMore} />}
				/>
			)}
		</PageView>
	);
});

/**
 * `flexGrow` lets the content fill the window, which the empty view needs to stand in its middle.
 * `overflow` cuts the rows to the card's round corners.
 */
const styles = StyleSheet.create({
	list: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 24 },
	section: {
		marginTop: 20,
		marginBottom: 8,
		fontSize: 13,
		lineHeight: 22,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	group: {
		marginBottom: 12,
		borderRadius: 16,
		overflow: "hidden",
		backgroundColor: theme.colors.white,
	},
	empty: { flex: 1, alignItems: "center", justifyContent: "center" },
	picture: { width: 220, height: 220 },
	message: {
		marginTop: 12,
		fontSize: 15,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
