import { useFocusEffect } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useRef, useState } from "react";
import {
	Animated,
	Platform,
	Pressable,
	RefreshControl,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { APIErrorComponent } from "../../../components/APIErrorComponent";
import { CText } from "../../../components/CText";
import type { DateStripHandle } from "../../../components/dates/DateStrip";
import { EmptySearchList } from "../../../components/EmptySearchList";
import { IKON } from "../../../components/icons";
import { SlotChip } from "../../../components/SlotChips";
import type { RouteParams } from "../../../navigation/params";
import { leaveToTabs } from "../../../navigation/service";
import { useBackPress } from "../../../navigation/useBackPress";
import { useNewDay } from "../../../navigation/useNewDay";
import { isRTL } from "../../../platform/direction";
import { useWindow } from "../../../platform/window";
import type { Slot } from "../../../services/search";
import { useStepUntilClosed } from "../../../stores/bookingPages";
import type { Bookings } from "../../../stores/bookings";
import { useStores } from "../../../stores/context";
import { turns } from "../../../stores/flow";
import { theme } from "../../../theme/theme";
import { addDays, gregorian, today } from "../../../utility/calendars";
import { ServicesType } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { continueBooking } from "../../search/continueBooking";
import { withinWindow } from "../../search/results";
import { SearchResultHeader } from "../../search/SearchResultHeader";
import { SearchResultsPlaceholder } from "../../search/SearchResultsPlaceholder";
import { useHidingHeader } from "../../search/useHidingHeader";
import { look } from "../styles";

type Answer = Awaited<ReturnType<Bookings["getMedicalRefilSlots"]>>;

const week = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"];

/** Times at which a doctor can prescribe a medicine again. */
export const PharmacyBrowse = observer(function PharmacyBrowse({
	navigation,
}: {
	navigation: StackNavigationProp<RouteParams>;
}) {
	const stores = useStores();
	const { bookings, common } = stores;
	const [day, setDay] = useState(today);
	const [loading, setLoading] = useState(true);
	const [first, setFirst] = useState(true);
	const [answer, setAnswer] = useState<Answer>({ error: false });
	const [nextTurn] = useState(turns);
	const calendar = useRef<DateStripHandle>(null);
	const choosing = useRef(false);
	const header = useHidingHeader(loading);
	const { width } = useWindow();

	const load = useCallback(async () => {
		const isNewest = nextTurn();
		setLoading(true);
		const found = await bookings.getMedicalRefilSlots();
		if (!isNewest()) return;
		setAnswer(found);
		setLoading(false);
		setFirst(false);
	}, [bookings, nextTurn]);

	const changeDay = useCallback(
		(chosen: string) => {
			bookings._duration = undefined;
			bookings.searchForDate = chosen;
			setDay(chosen);
			load();
		},
		[bookings, load],
	);
	/** The row of days moves along, and reports the day. */
	const goTo = (next: string) =>
		withinWindow(next) &&
		calendar.current?.scrollToNextAvailability(next, true);

	useNewDay(day, goTo);

	useEffect(() => {
		bookings.gender = "A";
		bookings.searchForDate = today();
		load();
	}, [bookings, load]);
	useStepUntilClosed({ countsItself: true });

	useFocusEffect(
		useCallback(() => {
			if (bookings.isFromNextDaySlotClick) {
				bookings.isFromNextDaySlotClick = false;
				bookings.searchForDate = today();
			}
			bookings.refreshPage = false;
			if (!bookings.paymentFailed) return;
			// The chosen time has gone to someone else.
			bookings.paymentFailed = false;
			changeDay(bookings.searchForDate);
		}, [bookings, changeDay]),
	);

	function leave() {
		bookings.refreshPage = true;
		leaveToTabs(navigation);
	}
	useBackPress(leave);

	function setGender(gender: string) {
		bookings.gender = gender;
		common.gender = gender;
		load();
	}

	async function choose(slot: Slot) {
		if (choosing.current || !navigation.isFocused()) return;
		choosing.current = true;
		const { slt_id, strt_tym, end_tym, basic_dur, slot_mul } = slot;
		bookings.setSessionreq({
			slt_id,
			strt_tym,
			end_tym,
			basic_dur,
			slot_mul,
			steps_count: 3,
		});
		bookings.setNewDoctorFlow(true);
		bookings.setforPharamacy(true);
		bookings.setKind(ServicesType.VIDEO_CONSULTATION);
		await continueBooking(stores, navigation, { row: {}, slot, day });
		choosing.current = false;
	}

	const rows = answer.response?.slotsArr ?? [];
	const next = addDays(day, 1);

	return (
		<SafeAreaView
			edges={Platform.OS === "android" ? ["left", "right"] : undefined}
			style={styles.page}
		>
			<View style={look.fill}>
				<Animated.View onLayout={header.onLayout} style={header.style}>
					<SearchResultHeader
						calendar={calendar}
						title={getString("select_date") || "Select Date"}
						saveDate={day}
						showGender
						disableClick={loading}
						loader={first}
						navigateBack={leave}
						onChangeDate={changeDay}
						updateGenderValue={setGender}
					/>
				</Animated.View>
				{loading ? (
					<SearchResultsPlaceholder loader top={header.height + GAP} />
				) : (
					<Animated.ScrollView
						{...header.scroll}
						showsVerticalScrollIndicator={false}
						refreshControl={
							<RefreshControl
								refreshing={false}
								onRefresh={load}
								progressViewOffset={header.height}
							/>
						}
						contentContainerStyle={[
							styles.list,
							{ paddingTop: header.height + GAP },
						]}
					>
						{rows.map((groups, at) => (
							// biome-ignore lint/suspicious/noArrayIndexKey: a new day brings new rows
							<View key={at} style={look.card}>
								{groups.map(({ label, value }) =>
									value?.length ? (
										<View key={label} style={styles.group}>
											<CText style={look.name}>{label}</CText>
											<View style={styles.slots}>
												{value.map((slot) => (
													<SlotChip
														key={slot.slt_id}
														slot={slot}
														selected={false}
														// The server decides about the taken ones.
														alwaysOpen
														onPress={choose}
														style={{ width: width / 4 }}
													/>
												))}
											</View>
										</View>
									) : null,
								)}
								{/* It speaks of the whole day: one part of it may be over, another free. */}
								{!groups.some(({ value }) => value?.length) && (
									<CText style={[look.text, look.centred, styles.group]}>
										{getString("no_slots_available")}
									</CText>
								)}
								<Pressable
									accessibilityRole="button"
									hitSlop={8}
									onPress={() => goTo(next)}
									style={styles.next}
								>
									<Text
										allowFontScaling={false}
										style={[look.link, styles.nextText]}
									>
										{getString("show_nxtday") || "Show Next day"}{" "}
										{getString(week[new Date(`${next}T00:00:00Z`).getUTCDay()])}{" "}
										{gregorian.parts(next).day}
									</Text>
									<IKON
										name="RightPointingBlueArrow"
										width={15}
										height={15}
										style={isRTL && look.mirrored}
									/>
								</Pressable>
							</View>
						))}
						{!rows.length &&
							(answer.error ? (
								<APIErrorComponent
									message={answer.message}
									fetchDataAgain={load}
								/>
							) : (
								<EmptySearchList
									descriptionMessage={{
										headerText: answer.messageBold,
										descriptionText: answer.message,
										image: answer.img,
									}}
									onPress={() => goTo(next)}
								/>
							))}
					</Animated.ScrollView>
				)}
			</View>
		</SafeAreaView>
	);
});

const GAP = 16;

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.purple },
	list: { flexGrow: 1, gap: 12, paddingHorizontal: 15, paddingBottom: 40 },
	group: { gap: 8, marginBottom: 12 },
	slots: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
	next: {
		flexDirection: "row",
		alignItems: "center",
		alignSelf: "center",
		gap: 8,
		minHeight: 40,
	},
	nextText: { textDecorationLine: "underline" },
});
