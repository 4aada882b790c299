import { useFocusEffect } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useCallback, useMemo, useRef, useState } from "react";
import { FlatList, RefreshControl, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import { NextPage } from "../../components/lists/NextPage";
import type { RouteParams } from "../../navigation/params";
import { navigate } from "../../navigation/service";
import { useChanges } from "../../navigation/useChanges";
import { textStart } from "../../platform/direction";
import type { AppointmentRecord } from "../../services/appointments";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { readDay } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { secondsToSlot, slotPhase } from "../../utility/slotClock";
import { WelcomeModalView } from "../home/welcome/WelcomeModalView";
import { SessionScheduleModal } from "../sessions/SessionScheduleModal";
import { AppointmentCardV3, AppointmentCardV4 } from "./AppointmentCardV3";
import { AppointmentPlaceHolder } from "./AppointmentPlaceHolder";
import { type CardActions, openingActions } from "./cardActions";
import { bookingActions } from "./cardBookings";
import { ListHeader } from "./ListHeader";
import { createAppointmentList, type Row } from "./list";
import { RescheduleOrCancelModal } from "./RescheduleOrCancelModal";
import { useReferralRoad } from "./useReferralRoad";

/** What a stretch of the list has in common. */
const sections: Record<number, () => string> = {
	0: () => getString("upcoming_visits"),
	1: () => getString("past_visits"),
	2: () => getString("past_visits"),
	3: () => getString("referred_visits"),
};
/** A visit that nobody has closed is past all the same, once it can no longer be joined. */
const isOver = (item: AppointmentRecord, extraTime?: number) =>
	item.status === 0 &&
	secondsToSlot(item) < 0 &&
	slotPhase(item, extraTime) === "closed";

interface AppointmentListProps {
	navigation: StackNavigationProp<RouteParams>;
}

export const AppointmentListV3 = ({ navigation }: AppointmentListProps) => (
	<AppointmentList navigation={navigation} />
);

/** The same with what belongs together in one box: a visit, its results, what follows from them. */
export const AppointmentListV4 = ({ navigation }: AppointmentListProps) => (
	<AppointmentList grouped navigation={navigation} />
);

/** Every appointment of the account and its family. */
const AppointmentList = observer(function AppointmentList({
	navigation,
	grouped = false,
}: AppointmentListProps & { grouped?: boolean }) {
	const stores = useStores();
	const { authentication, bookings, common } = stores;
	const [list] = useState(() => createAppointmentList(stores, grouped));
	const begun = useRef(false);
	const [welcome, setWelcome] = useState(common.showWelcomeDialog);
	const [changed, setChanged] = useState<AppointmentRecord>({});
	const [changing, setChanging] = useState(false);
	const [series, setSeries] = useState<AppointmentRecord>();

	useFocusEffect(
		useCallback(() => {
			let inFront = true;
			let asksToSignIn = false;
			async function show() {
				if (!(await authentication.validateToken)) {
					list.clear();
					if (!inFront) return;
					common.navigationScreen = "AppointmentListV3";
					// The sign-in opens once this screen has left; in one step with that, it would never learn that it did.
					asksToSignIn = true;
					navigation.goBack();
				} else if (inFront && (common.refreshList || !begun.current)) {
					begun.current = true;
					common.refreshList = false;
					if (common.showWelcomeDialog) setWelcome(true);
					list.begin();
				}
			}
			bookings.resetBookingContext();
			show();
			return () => {
				inFront = false;
				if (asksToSignIn) navigate("AuthFlow");
			};
		}, [authentication, bookings, common, list, navigation]),
	);

	useChanges(
		["visits"],
		// It may be about to begin anew.
		(back) => (back && common.refreshList) || list.update(),
	);

	const { road, place } = useReferralRoad(navigation);
	const actions = useMemo<CardActions>(
		() => ({
			...openingActions(navigation),
			...bookingActions(stores, road, { grouped }),
			onRescheduleItemPress(item) {
				setChanged(item);
				setChanging(true);
			},
			scheduleSession: setSeries,
		}),
		[stores, navigation, road, grouped],
	);

	const { rows, loading } = list;
	const Card = grouped ? AppointmentCardV4 : AppointmentCardV3;
	const { timestamp } = authentication;
	const nextKey = grouped
		? undefined
		: rows.find(
				({ items: [item] }) =>
					item.status === 0 && slotPhase(item, timestamp) !== "closed",
			)?.key;
	const sectionOf = (item: AppointmentRecord) =>
		sections[isOver(item, timestamp) ? 1 : Number(item.status)]?.() ?? "";

	function headingOf({ key, items: [item] }: Row, index: number) {
		// A group may hold what is past and what is to come.
		if (grouped) return "";
		if (key === nextKey) return getString("next_visit");
		const before = rows[index - 1];
		return before &&
			before.key !== nextKey &&
			sectionOf(before.items[0]) === sectionOf(item)
			? ""
			: sectionOf(item);
	}

	return (
		<SafeAreaView edges={["top", "left", "right"]} style={styles.page}>
			<ListHeader list={list} />
			<View style={styles.body}>
				{loading ? (
					<AppointmentPlaceHolder loader placeholderCount={5} />
				) : list.failed ? (
					<APIErrorComponent fetchDataAgain={list.renew} />
				) : (
					<FlatList
						data={rows}
						keyExtractor={({ key }) => key}
						renderItem={({ item: row, index }) => {
							const heading = headingOf(row, index);
							return (
								<>
									{heading ? (
										<CText accessibilityRole="header" style={styles.heading}>
											{heading}
										</CText>
									) : null}
									<View style={grouped && styles.group}>
										{row.items.map((item, at) => (
											<Card
												// biome-ignore lint/suspicious/noArrayIndexKey: a visit and its referral may share an id, and a changed group is drawn anew
												key={at}
												item={item}
												showLine={at < row.items.length - 1}
												isNext={row.key === nextKey}
												timestamp={timestamp}
												actions={actions}
												navigation={navigation}
											/>
										))}
									</View>
								</>
							);
						}}
						refreshControl={
							<RefreshControl
								refreshing={list.refreshing}
								onRefresh={list.refresh}
								colors={[theme.colors.primary]}
								tintColor={theme.colors.primary}
							/>
						}
						onEndReached={list.more}
						onEndReachedThreshold={0.2}
						ListEmptyComponent={
							<View style={styles.empty}>
								<IKON name="noappointments" width={80} height={80} />
								<CText style={styles.emptyText}>
									{getString("no_appointments")}
								</CText>
							</View>
						}
						ListFooterComponent={<NextPage loading={list.loadingMore} />}
						showsVerticalScrollIndicator={false}
						initialNumToRender={5}
						maxToRenderPerBatch={2}
						windowSize={5}
						contentContainerStyle={styles.list}
					/>
				)}
			</View>
			<RescheduleOrCancelModal
				displayDoctorDetail
				navigation={navigation}
				appointmentItem={changed}
				enableModal={changing}
				disableModal={() => setChanging(false)}
			/>
			{series && (
				<SessionScheduleModal
					isVisible
					empDetail={series}
					bookFromDate={readDay(series.con_date)}
					onclose={() => setSeries(undefined)}
				/>
			)}
			{welcome && <WelcomeModalView enabledMethod={() => setWelcome(false)} />}
			{place}
		</SafeAreaView>
	);
});

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	body: { flex: 1, backgroundColor: "#F7FAFD" },
	list: { flexGrow: 1, paddingTop: 6, paddingBottom: 32 },
	group: {
		marginHorizontal: 15,
		marginBottom: 12,
		paddingHorizontal: 16,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: theme.colors.cardBorder,
		backgroundColor: theme.colors.white,
	},
	heading: {
		marginTop: 12,
		marginBottom: 8,
		marginHorizontal: 20,
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	empty: { alignItems: "center", marginTop: 120, gap: 20 },
	emptyText: {
		fontSize: 16,
		lineHeight: 26,
		color: theme.colors.newgray,
		textAlign: "center",
	},
});
