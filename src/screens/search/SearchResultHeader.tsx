import { observer } from "mobx-react-lite";
import { type Ref, useEffect, useRef, useState } from "react";
import { Animated, Image, Platform, StyleSheet, View } from "react-native";
import { AnimatedLoader } from "../../components/AnimatedLoader";
import { CText } from "../../components/CText";
import {
	DateStrip,
	type DateStripHandle,
} from "../../components/dates/DateStrip";
import { IKON } from "../../components/icons";
import { HeaderTitle } from "../../components/LabFlow/HeaderTitle";
import { LabTechGenderTabView } from "../../components/LabTechGenderTabView";
import { LocationHeader } from "../../components/LocationHeader";
import type {
	Department,
	FilterSection,
	SlotDurations,
} from "../../services/search";
import type { Bookings } from "../../stores/bookings";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { SearchType, ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { DoctorFilter, Filter, SlotFilter } from "./Filters";
import { lookOf } from "./kinds";
import { useLowScreen } from "./useLowScreen";

export interface SearchResultHeaderProps {
	/** In place of the service's own title. */
	title?: string;
	searchType?: number;
	/** A whole new list is loading: what narrows it is not offered yet. */
	loader?: boolean;
	disableClick?: boolean;
	/** The day that is marked. */
	saveDate?: string;
	slotList?: SlotDurations;
	showGender?: boolean;
	genderTitle?: string;
	departmentsList?: Department[];
	filterList?: FilterSection[];
	Filterindicator?: number;
	/** Others are being looked for in place of a doctor without free times. */
	altDoctor?: boolean;
	matchedDoctorsFlag?: boolean;
	noResultFlag?: boolean;
	doctorDep?: string;
	/** The list is narrowed by a name that is typed here. */
	searchText?: string;
	onChangeText?: (text: string) => void;
	/** Moves the row of days. */
	calendar?: Ref<DateStripHandle>;

	navigateBack?: () => void;
	onChangeDate?: (day: string) => void;
	updateSlotFilter?: (duration: string) => void;
	onSelectDept?: (department: Department) => void;
	updateGenderValue?: (gender: string) => void;
	onFilterPress?: () => void;
	navigateSearch?: () => void;
	/** Another place was chosen in the row below the days, or in the step bar. */
	onLocationConfirm?: () => void;
	onconfirmLocation?: () => void;
}

function titleOf(bookings: Bookings, searchType?: number): string {
	const { service, specialitySelected: speciality } = bookings;
	if (service !== Service.VIDEO_CONSULTATION)
		return getString(lookOf(service).title ?? "");
	if (searchType === SearchType.NORMAL) {
		if (bookings.getClinicId) return getString("eclinic");
		const own = speciality?.desc || speciality?.dept_name;
		if (own) return own;
	}
	return getString("select_doctor");
}

/** What stands above a list of providers: where the booking has come to, the days, and what narrows the list. */
export const SearchResultHeader = observer(function SearchResultHeader({
	searchType = SearchType.NORMAL,
	loader = false,
	departmentsList = [],
	slotList,
	...props
}: SearchResultHeaderProps) {
	const { bookings } = useStores();
	const { service } = bookings;
	const onVideo = service === Service.VIDEO_CONSULTATION;
	const { place, gender } = lookOf(service);
	const showsPlace = place && searchType !== SearchType.FAVOURIT_DOCTOR;
	const low = useLowScreen();

	return (
		<View style={[styles.header, low && styles.lowHeader]}>
			<HeaderTitle
				backButtonTitleColor={theme.colors.titleBlue}
				title={props.title || titleOf(bookings, searchType)}
				onBackPress={props.navigateBack}
				searchEnabled={Boolean(props.onChangeText)}
				searchText={props.searchText}
				onChangeText={props.onChangeText}
				stepIndex={bookings.getStepIndex}
				// The row below tells the place, too.
				showMap={!onVideo && !showsPlace}
				onConfirmLocation={props.onconfirmLocation}
			/>
			<DateStrip
				ref={props.calendar}
				selectedCalendarDate={props.saveDate}
				showCalender
				dateChanged={props.onChangeDate}
				low={low}
				containerStyle={styles.days}
			/>
			{onVideo && (
				<DoctorFilter
					filterList={props.filterList}
					Filterindicator={props.Filterindicator}
					disableClick={props.disableClick}
					navigateSearch={props.navigateSearch}
					onFilterPress={props.onFilterPress}
				/>
			)}
			{(slotList?.list?.length ?? 0) > 1 && (
				<SlotFilter
					slotList={slotList}
					selectedSlot={props.updateSlotFilter}
					bare={low}
				/>
			)}
			{showsPlace && !loader && (
				<View style={styles.place}>
					<View style={styles.fill}>
						<LocationHeader onLocationConfirm={props.onLocationConfirm} />
					</View>
					{service === Service.HOME_VISIT_CONSULTATION &&
						departmentsList.length > 0 && (
							<View style={styles.department}>
								<Filter
									filterData={departmentsList}
									selectedDept={bookings._deptId}
									onSelectDept={(department) => {
										bookings.setDeptId(department.dept_id);
										props.onSelectDept?.(department);
									}}
								/>
							</View>
						)}
				</View>
			)}
			{(gender || props.showGender) && !loader && (
				<View>
					{props.genderTitle ? (
						<CText style={styles.genderTitle}>{props.genderTitle}</CText>
					) : null}
					<LabTechGenderTabView
						selectedGenderValue={bookings.gender}
						nurses={gender === "nurse"}
						disable={props.disableClick}
						updateGenderValue={props.updateGenderValue}
					/>
				</View>
			)}
			<Banners {...props} loader={loader} />
		</View>
	);
});

type BannersProps = Pick<
	SearchResultHeaderProps,
	"altDoctor" | "matchedDoctorsFlag" | "noResultFlag" | "doctorDep"
> & { loader: boolean };

const SHOWN = 1000;

/** How a search by symptoms, or for another doctor, is getting on. */
const Banners = observer(function Banners({
	loader,
	altDoctor,
	matchedDoctorsFlag,
	noResultFlag,
	doctorDep,
}: BannersProps) {
	const { showAnimatedLoader, doctype_text } = useStores().bookings
		.getSymptomStore as {
		showAnimatedLoader?: boolean;
		doctype_text?: { ttl?: string; img?: string };
	};
	const [succeeded, setSucceeded] = useState(false);
	const opacity = useRef(new Animated.Value(0)).current;
	const wasLoading = useRef(loader);
	useEffect(() => {
		const ended = wasLoading.current && !loader;
		wasLoading.current = loader;
		if (!ended) return;
		setSucceeded(true);
		const fade = (toValue: number) =>
			Animated.timing(opacity, {
				toValue,
				duration: SHOWN,
				useNativeDriver: Platform.OS !== "web",
			});
		const passing = Animated.sequence([
			fade(1),
			Animated.delay(SHOWN),
			fade(0),
		]);
		passing.start(({ finished }) => finished && setSucceeded(false));
	}, [loader, opacity]);

	if (loader) {
		if (!showAnimatedLoader && !altDoctor) return null;
		return (
			<View style={styles.banner}>
				<AnimatedLoader size={55} />
				<CText style={styles.bannerTitle}>
					{altDoctor
						? getString("looking_avl_dctr") || "Looking for Available Doctors.."
						: getString("find_doctor_symptoms") ||
							"Finding a doctor based on symptoms"}
				</CText>
				{altDoctor && (
					<CText style={styles.bannerText}>
						{getString("best_match") || "we are finding the best match for you"}
					</CText>
				)}
			</View>
		);
	}
	const allMatch = succeeded && showAnimatedLoader && matchedDoctorsFlag;
	const allAvailable = succeeded && altDoctor && !noResultFlag;
	return (
		<>
			{(allMatch || allAvailable) && (
				<Animated.View style={[styles.banner, { opacity }]}>
					<IKON name="confirmationCircleIcon" width={60} height={60} />
					<CText style={styles.bannerTitle}>
						{allAvailable
							? getString("all_avl_doctor") || "All Available Doctor"
							: getString("all_matched_docs") || "All matched doctors"}
					</CText>
					{allAvailable && doctorDep ? (
						<CText style={styles.bannerText}>{doctorDep}</CText>
					) : null}
				</Animated.View>
			)}
			{doctype_text?.ttl && !noResultFlag ? (
				<View style={styles.type}>
					<View style={styles.typeIcon}>
						{doctype_text.img ? (
							<Image source={{ uri: doctype_text.img }} style={styles.image} />
						) : null}
					</View>
					<CText style={styles.typeText}>{doctype_text.ttl}</CText>
				</View>
			) : null}
		</>
	);
});

const styles = StyleSheet.create({
	header: {
		gap: 10,
		paddingBottom: 12,
		backgroundColor: theme.colors.white,
		shadowColor: "#5B7C99",
		shadowOffset: { width: 0, height: 4 },
		shadowOpacity: 0.08,
		shadowRadius: 8,
		elevation: 4,
	},
	lowHeader: { gap: 6, paddingBottom: 8 },
	days: { marginBottom: 0, marginHorizontal: 12 },
	place: { flexDirection: "row", alignItems: "center" },
	fill: { flex: 1 },
	department: { marginEnd: 15 },
	genderTitle: {
		marginHorizontal: 15,
		marginBottom: 6,
		fontSize: 13,
		lineHeight: 21,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
	banner: { alignItems: "center", gap: 4, paddingHorizontal: 20 },
	bannerTitle: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	bannerText: {
		fontSize: 13,
		lineHeight: 21,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	type: {
		flexDirection: "row",
		alignItems: "center",
		gap: 10,
		marginHorizontal: 15,
		padding: 10,
		borderWidth: 1,
		borderRadius: 12,
		borderColor: theme.colors.cardBorder,
	},
	typeIcon: {
		width: 36,
		height: 36,
		alignItems: "center",
		justifyContent: "center",
		borderRadius: 18,
		backgroundColor: theme.colors.skyBlue,
	},
	image: { width: 20, height: 20 },
	typeText: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.blueText,
	},
});
