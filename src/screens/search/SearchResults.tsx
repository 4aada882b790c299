import { useFocusEffect, useIsFocused } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import {
	type ComponentType,
	useCallback,
	useEffect,
	useMemo,
	useRef,
	useState,
} from "react";
import { Animated, Platform, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { APIErrorComponent } from "../../components/APIErrorComponent";
import type { DateStripHandle } from "../../components/dates/DateStrip";
import { EmptySearchList } from "../../components/EmptySearchList";
import { Loader as ModalLoader } from "../../components/ModalLoader";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs, toHome } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { useLater } from "../../navigation/useLater";
import {
	categoriesOf,
	type ProviderRecord,
	type Slot,
} from "../../services/search";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { addDays } from "../../utility/calendars";
import { SearchType, ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { useToday } from "../../utility/useToday";
import { InsuranceSearchModal } from "../insurance/InsuranceSearchModal";
import { DoctorReview } from "./DoctorReview";
import { followSlot, planSessions, takeSlot } from "./followSlot";
import { BannerComponent, DoctorUnavailableCard } from "./Notices";
import {
	type CardActions,
	DoctorAndHospitalDetailsCard,
	type ProviderCardProps,
} from "./ProviderCard";
import { type RowSheet, RowSheets } from "./RowSheets";
import { createResults, withinWindow } from "./results";
import { SearchResultHeader } from "./SearchResultHeader";
import { SearchResultsPlaceholder } from "./SearchResultsPlaceholder";
import { SessionModal } from "./SessionModal";
import { useHidingHeader } from "./useHidingHeader";

export interface SearchResultsParams {
	/** How the list was reached; a known doctor's has one row. */
	searchType?: number;
	/** The step after this one ended without a booking. */
	paymentFailed?: boolean;
	/** The operator's page lies below, and takes back what was chosen there. */
	preact?: boolean;
	/** A name to narrow the list by. */
	returnedData?: string;
}

interface SearchResultsProps {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: SearchResultsParams };
	Card?: ComponentType<ProviderCardProps>;
	/** The list is a step of the booking, which its bar counts. */
	ownStep?: boolean;
	/** Pulling the list down asks for the same day again. */
	refreshable?: boolean;
}

/** What is booked can be had more than once, by several people. */
const several = (service?: number) =>
	service === Service.MULTI_LAB || service === Service.COVID_VACCINE;

/** Providers of the service that is being booked, with their free times on one day. */
export const SearchResults = observer(function SearchResults({
	navigation,
	route: { params = {} },
	Card = DoctorAndHospitalDetailsCard,
	ownStep = true,
	refreshable,
}: SearchResultsProps) {
	const stores = useStores();
	const { authentication, bookings, common } = stores;
	const [results] = useState(() => createResults(stores));
	const { answer, listed, loading } = results;
	const searchType = params.searchType ?? SearchType.NORMAL;
	const byVoucher = bookings.service === Service.PRE_EMPLOYMENT;
	const byNurse = bookings.service === Service.NURSE_SESSION;
	const today = useToday();
	const focused = useIsFocused();
	const [resetSlots, setResetSlots] = useState(0);
	const clearMarks = useCallback(() => setResetSlots((count) => count + 1), []);
	const [busy, setBusy] = useState(false);
	/** What a row has opened over the list. */
	const [sheet, setSheet] = useState<RowSheet>();
	const closeSheet = () => setSheet(undefined);
	/** The row whose offer of several visits is open. */
	const [sessionsOf, setSessionsOf] = useState<ProviderRecord>();
	/** Whose own page is open over the list. */
	const [profileOf, setProfileOf] = useState<ProviderRecord>();
	const [asksInsurance, setAsksInsurance] = useState(false);
	const showInsurance = () => setAsksInsurance(true);
	const header = useHidingHeader(loading);
	const calendar = useRef<DateStripHandle>(null);

	/** Through the row of days, which moves there and reports the day. */
	const goTo = (day: string) =>
		calendar.current?.scrollToNextAvailability(day, true);
	const goToFree = (day: string) => withinWindow(day) && goTo(day);

	/** Beginning to wait, it notes whose answer it is: another booking may be in front by then. */
	const asking = useRef(bookings.current);
	const later = useLater();
	const waiting = {
		later,
		setBusy(on: boolean) {
			if (on) asking.current = bookings.current;
			setBusy(on);
		},
		onRefused(taken: boolean) {
			clearMarks();
			if (!taken) return;
			if (navigation.isFocused()) results.load();
			else asking.current.paymentFailed = true;
		},
	};
	const pressing = useRef(false);
	async function choose(row: ProviderRecord, slot: Slot, day: string) {
		// An impatient second tap would change the time under the next page.
		if (pressing.current || !navigation.isFocused()) return;
		pressing.current = true;
		try {
			await followSlot(
				stores,
				navigation,
				{ row, slot, day },
				{
					...waiting,
					ofKnownDoctor: searchType !== SearchType.NORMAL,
					chooseSession: setSessionsOf,
					showInsurance,
				},
			);
		} finally {
			pressing.current = false;
		}
	}

	function resume() {
		const { day } = results;
		if (!results.resume(searchType)) return leave();
		// The row of days goes where the doctor's own page has led.
		if (results.day !== day) goTo(results.day);
	}
	/** Other numbers of what is chosen have other prices, and perhaps other providers. */
	function recount(row: ProviderRecord) {
		closeSheet();
		bookings.doctorBio = row;
		bookings.refreshPage = true;
		resume();
	}
	function closeProfile() {
		setProfileOf(undefined);
		if (navigation.isFocused()) resume();
	}

	function leave() {
		bookings.setMedicalPresc({});
		bookings.setFollowUp({});
		bookings.setInsurancePopup(false);
		bookings.setselectedReferalList([]);
		bookings.setisForChangeDoctor(false);
		bookings.setRebookAppId("");
		bookings.setisForchronicDisease(false);
		bookings.setchronicReq({});
		bookings.setIsFORInsurnceReferal(false);
		const counted = several(bookings.service);
		if (params.preact && navigation.canGoBack()) {
			bookings.returnCart();
			navigation.goBack();
		} else if (common.isFromDyamicLink) {
			common.isFromDyamicLink = false;
			leaveToTabs(navigation);
		} else if (counted && navigation.canGoBack()) {
			bookings.resetList();
			bookings.refreshPage = true;
			navigation.goBack();
		} else if (common.isFromFindOtherDoctor) {
			common.isFromFindOtherDoctor = false;
			toHome(navigation, "AppointmentScreen");
		} else if (navigation.canGoBack()) navigation.goBack();
		else toHome(navigation);
	}

	// The cards keep these for as long as they live.
	const { preact } = params;
	/** What was chosen on the operator's page is changed in a cart of its own. */
	function openCart(row: ProviderRecord) {
		const { service } = bookings;
		if (service === Service.MULTI_LAB)
			navigation.navigate("SearchResulteViewCart", { modalItem: row, preact });
		else if (service === Service.COVID_VACCINE)
			navigation.navigate("NurseViewCart", { modalItem: row, preact });
		else
			navigation.navigate("NurseSearchResultViewCart", {
				modelItem: row,
				preact,
			});
	}
	const openCounts = (row: ProviderRecord) =>
		bookings.getNewPop ? openCart(row) : setSheet({ of: "counts", row });
	const current = {
		choose,
		resume,
		goToFree,
		searchType,
		openCart,
		openCounts,
	};
	const latest = useRef(current);
	latest.current = current;
	const actions = useMemo<CardActions>(
		() => ({
			onPress: (...chosen) => latest.current.choose(...chosen),
			onNextDate: () => latest.current.goToFree(addDays(results.day, 1)),
			showRatings: (row) =>
				navigation.navigate("AddRatingsAndReviews", { clickedItem: row }),
			doctorReview: (row) => {
				bookings.doctorBio = row;
				setProfileOf(row);
			},
			packegeScreen: (row) => {
				if (categoriesOf(row).length) setSheet({ of: "package", row });
			},
			includedTests: (row) => setSheet({ of: "included", row }),
			insuranceReferralpopup: (row) => setSheet({ of: "referral", row }),
			insuranceNursepopup: (row) => setSheet({ of: "referral", row }),
			testOrTaskPopup: (row) =>
				bookings.getNewPop
					? latest.current.openCart(row)
					: setSheet({ of: "details", row }),
			multiLabPackageScreen: (row) => latest.current.openCounts(row),
			enableNursePopUp: (row) => latest.current.openCounts(row),
		}),
		[navigation, results, bookings],
	);

	useEffect(() => {
		const steps = ownStep ? 1 : 0;
		const own = bookings.current;
		own.stepIndex += steps;
		results.begin(latest.current.searchType);
		return () => {
			results.end();
			Object.assign(own, {
				selectedPatientInfo: {},
				isreferalTravelNeeded: false,
				doctorBio: undefined,
				_deptId: "",
				bloodSubid: "",
				isForChangeDoctor: false,
				stepIndex: own.stepIndex - steps,
			});
			// It ends with these results, also when a booking has led out of them.
			common.isFromFindOtherDoctor = false;
		};
	}, [bookings, common, results, ownStep]);

	useFocusEffect(
		useCallback(() => {
			clearMarks();
			latest.current.resume();
		}, [clearMarks]),
	);
	useBackPress(leave);

	useEffect(() => {
		if (!params.paymentFailed) return;
		navigation.setParams({ paymentFailed: undefined });
		results.load();
	}, [params.paymentFailed, navigation, results]);

	useEffect(() => {
		if (params.returnedData) results.setText(params.returnedData);
	}, [params.returnedData, results]);

	// A list that stays open past midnight would offer yesterday.
	const inFront = focused && !profileOf;
	// biome-ignore lint/correctness/useExhaustiveDependencies: only a new day, or coming back on one, matters
	useEffect(() => {
		if (inFront && results.day < today) goTo(today);
	}, [inFront, today]);

	// What a link has asked for is there; one to a doctor leads on to their own page.
	const linked = common.isFromDyamicLink && !loading && !results.failed;
	useEffect(() => {
		if (!linked) return;
		const timer = setTimeout(() => {
			common.isFromDyamicLink = false;
			const [doctor] = results.listed;
			// Whoever has chosen a time by then is further on.
			if (!doctor || !navigation.isFocused()) return;
			if (latest.current.searchType === SearchType.DOCTOR_BIO)
				actions.doctorReview?.(doctor);
			else if (several(bookings.service)) latest.current.openCounts(doctor);
		}, 1000);
		return () => clearTimeout(timer);
	}, [linked, common, actions, results, navigation, bookings]);

	const openNameSearch = () =>
		navigation.navigate("DoctorPredictiveSearch", {
			dataArray: results.rows.map(({ em }) => ({
				classification: em?.sub_title,
				img: em?.img,
				nme: em?.nme,
			})),
			onSelectDoctor: (name: string) => results.setText(name),
		});
	const openFilter = () =>
		navigation.navigate("DoctorFilterScreen", {
			initialFilters: results.filters,
			filterData: results.filterSections,
			onApply: results.setFilters,
		});

	return (
		<SafeAreaView
			edges={Platform.OS === "android" ? ["left", "right"] : undefined}
			style={styles.page}
		>
			<View style={styles.frame}>
				{/* First, as it is read; it lies above the list. */}
				<Animated.View onLayout={header.onLayout} style={header.style}>
					<SearchResultHeader
						calendar={calendar}
						title={answer.title || bookings.getClinicName}
						genderTitle={answer.genderTitle}
						matchedDoctorsFlag={answer.matchedDoctorflag}
						searchType={results.searchType}
						saveDate={results.day}
						disableClick={loading}
						loader={results.fullLoad}
						altDoctor={results.otherDoctors}
						departmentsList={answer.departments}
						slotList={answer.slotDuration}
						filterList={results.filterSections}
						Filterindicator={results.filterCount}
						noResultFlag={!listed.length}
						doctorDep={results.unavailable?.cdesc}
						navigateBack={leave}
						onChangeDate={results.changeDate}
						onSelectDept={results.setDepartment}
						updateGenderValue={results.setGender}
						updateSlotFilter={results.setDuration}
						onconfirmLocation={results.search}
						onLocationConfirm={results.changePlace}
						{...(byVoucher && {
							searchText: results.text,
							onChangeText: results.setText,
						})}
						navigateSearch={openNameSearch}
						onFilterPress={openFilter}
					/>
				</Animated.View>
				{loading ? (
					<SearchResultsPlaceholder loader top={header.height + GAP} />
				) : (
					<Animated.FlatList
						data={listed}
						keyExtractor={(_, index) => String(index)}
						renderItem={({ item }) => (
							<Card
								listData={item}
								day={results.day}
								isRatingEnabled={authentication.masterData.is_rating === true}
								resetSlotSelection={resetSlots}
								actions={actions}
							/>
						)}
						ListHeaderComponent={
							answer.isInsuranceApplicable && answer.insuranceNote ? (
								<BannerComponent
									iconName="insuranceNew"
									descriptionMessage={answer.insuranceNote}
								/>
							) : null
						}
						ListEmptyComponent={
							results.failed ? (
								<View style={styles.failure}>
									<APIErrorComponent fetchDataAgain={results.search} />
								</View>
							) : results.unavailable?.name && !results.otherDoctors ? (
								<DoctorUnavailableCard
									data={results.unavailable}
									findOtherDoctors={results.findOtherDoctors}
								/>
							) : (
								<EmptySearchList
									descriptionMessage={{
										headerText: answer.messageBold ?? undefined,
										descriptionText: answer.message,
										image: answer.img ?? undefined,
									}}
									avblDate={Boolean(answer.avlb_date)}
									onPress={() => goToFree(results.nextFreeDay)}
								/>
							)
						}
						contentContainerStyle={[
							styles.list,
							{ paddingTop: header.height + GAP },
						]}
						{...((refreshable || byVoucher) && {
							refreshing: false,
							onRefresh: results.search,
							progressViewOffset: header.height,
						})}
						showsVerticalScrollIndicator={false}
						initialNumToRender={4}
						maxToRenderPerBatch={2}
						windowSize={5}
						{...header.scroll}
					/>
				)}
			</View>
			<ModalLoader loading={busy} />
			{profileOf && (
				<DoctorReview
					navigation={navigation}
					selectedDoctor={profileOf}
					selectedDate={results.day}
					serviceList={results.rows[0]}
					isfromlink={results.ofKnownDoctor}
					showAssignDoctor={bookings.isForChangeDoctor}
					modalFalse={closeProfile}
					noDoctor={(message) => {
						closeProfile();
						setTimeout(() => TOAST_REF.ShowToastFunction(message, 2000), 200);
					}}
					popUpselectedDate={results.follow}
					callInsurnacePrebook={() => takeSlot(stores, navigation, waiting)}
					showInsurance={showInsurance}
				/>
			)}
			<InsuranceSearchModal
				showModel={asksInsurance}
				closeModel={() => {
					setAsksInsurance(false);
					clearMarks();
				}}
				payByCash={() => {
					setAsksInsurance(false);
					navigation.navigate("CommonPatientDetails");
				}}
				refreshScreen={() => {
					setAsksInsurance(false);
					clearMarks();
					results.load();
				}}
			/>
			{sheet && (
				<RowSheets
					sheet={sheet}
					onClose={closeSheet}
					onCounted={recount}
					onItemsChosen={(ids) => {
						closeSheet();
						bookings.setselectedReferalList(ids);
						results.search();
					}}
				/>
			)}
			<SessionModal
				isVisible={Boolean(sessionsOf)}
				source={(byNurse ? sessionsOf?.visit : sessionsOf?.sessions) ?? []}
				btnTitle={getString(byNurse ? "confirm_visit" : "book_now")}
				onResetSlotSelection={clearMarks}
				onClose={() => setSessionsOf(undefined)}
				onDone={(session) => {
					setSessionsOf(undefined);
					planSessions(stores, navigation, session);
				}}
			/>
		</SafeAreaView>
	);
});

const GAP = 14;

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	frame: { flex: 1, overflow: "hidden", backgroundColor: "#F7FAFD" },
	list: { paddingBottom: 40 },
	failure: { height: 300 },
});
