import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useContext, useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { CommonButton } from "../../components/CommonButton";
import { DateStrip } from "../../components/dates/DateStrip";
import { Glyph } from "../../components/Glyph";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/Loader";
import { Price } from "../../components/Price";
import { Sheet } from "../../components/Sheet";
import { NoSlots, SlotRow } from "../../components/SlotChips";
import { Toast } from "../../components/Toast";
import type { RouteParams } from "../../navigation/params";
import { useLater } from "../../navigation/useLater";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import type { ProviderPerson, Slot } from "../../services/search";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { convertDateFormat } from "../../utility/dates";
import { ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF, type ToastHandle } from "../../utility/toastRef";
import { CoveredBadge } from "./Badges";
import { continueBooking } from "./continueBooking";
import { About, DoctorHead, RoundButton } from "./DoctorHead";
import { lookOf } from "./kinds";
import { createProfile, type Profile, type ProfileOpening } from "./profile";

export interface DoctorReviewProps extends ProfileOpening {
	navigation: StackNavigationProp<RouteParams>;
	/** Someone in chronic care is choosing their doctor. */
	showAssignDoctor?: boolean;
	/** The profile has closed. */
	modalFalse: () => void;
	/** A time on this day was chosen; the booking goes on by itself. */
	popUpselectedDate: (date: string) => void;
	/** Books a chosen time of an insurance referral in place of the usual way on. */
	callInsurnacePrebook?: (date: string) => void;
	showInsurance?: () => void;
}

/** Of the page behind, which stays in sight above the profile. */
const ABOVE = 40;

/** Everything about one doctor, over the list that they stand in. */
export const DoctorReview = observer(function DoctorReview(
	props: DoctorReviewProps,
) {
	const stores = useStores();
	const { bookings } = stores;
	const { navigation, modalFalse } = props;
	const [profile] = useState(() => createProfile(stores, props));
	const { row } = profile;
	const { height } = useWindow();
	const insets = useContext(SafeAreaInsetsContext);
	const toast = useRef<ToastHandle>(null);
	const say = (text?: string) => toast.current?.ShowToastFunction(text, 2000);
	const [assigning, setAssigning] = useState(false);
	const later = useLater();

	useEffect(() => {
		profile.open();
	}, [profile]);

	function choose(slot: Slot, day = profile.day) {
		if (!row || !profile.hide(modalFalse)) return;
		profile.selectedSlot = slot.slt_id;
		if (bookings.getinsuranceReferalFlow && props.callInsurnacePrebook) {
			bookings.chooseSlot(row, slot, day);
			props.callInsurnacePrebook(day);
			return;
		}
		props.popUpselectedDate(day);
		continueBooking(
			stores,
			navigation,
			{ row, slot, day },
			props.showInsurance,
		);
	}

	function close() {
		if (assigning) return;
		profile.hide(() => {
			bookings.setSearchDate(props.selectedDate);
			modalFalse();
		});
	}
	/** Out of a day that takes too long to load. */
	function leaveLoad() {
		if (profile.loading) profile.hide(modalFalse);
	}

	const showRatings = () =>
		profile.hide(() => {
			modalFalse();
			navigation.navigate("AddRatingsAndReviews", { clickedItem: row });
		});

	async function assignDoctor() {
		// A second answer would close two more pages.
		if (assigning) return;
		setAssigning(true);
		const { error, message } = await bookings.assignDoctor({
			emp_id: row?.em?.uid,
		});
		if (error) {
			setAssigning(false);
			TOAST_REF.ShowToastFunction(message, 2000, "top");
			return;
		}
		later(0, () => {
			bookings.setKind(Service.VIDEO_CONSULTATION);
			bookings.refreshPage = true;
			bookings.setisForChangeDoctor(false);
			navigation.pop(2);
			setTimeout(
				() => TOAST_REF.ShowToastFunction(message, 2000, "bottom", true),
				1000,
			);
		});
	}

	return (
		<Sheet
			visible={profile.visible}
			closesBy={["backdrop", "back"]}
			onClose={(path) => (path === "back" ? close() : leaveLoad())}
			onHidden={profile.hidden}
			avoidKeyboard={false}
			style={[
				styles.sheet,
				{ height: height - Math.max(ABOVE, insets?.top ?? 0) },
			]}
		>
			<ScrollView
				showsVerticalScrollIndicator={false}
				contentContainerStyle={styles.content}
			>
				{row?.em && (
					<>
						<Who
							profile={profile}
							doctor={row.em}
							say={say}
							showRatings={showRatings}
							assignDoctor={props.showAssignDoctor ? assignDoctor : undefined}
						/>
						<Times profile={profile} onPress={choose} />
						<About
							doctor={row.em}
							viewAllRating={profile.viewAllRating}
							showRatings={showRatings}
						/>
					</>
				)}
			</ScrollView>
			{(profile.loading || assigning) && (
				<Loader size="large" style={row ? styles.veil : styles.blank} />
			)}
			<View style={styles.close}>
				<RoundButton label={getString("close")} onPress={close}>
					<Glyph name="close" size={16} color={theme.colors.titleBlue} />
				</RoundButton>
			</View>
			<Toast onRef={(shown) => (toast.current = shown)} />
		</Sheet>
	);
});

interface WhoProps {
	profile: Profile;
	doctor: ProviderPerson;
	say: (text?: string) => void;
	showRatings: () => void;
	assignDoctor?: () => void;
}

const Who = observer(function Who({
	profile,
	doctor,
	say,
	showRatings,
	assignDoctor,
}: WhoProps) {
	const { bookings } = useStores();
	const favours =
		profile.signedIn && bookings.service !== Service.PHYSIOTHERAPIST;

	async function favour() {
		const message = await profile.addRemoveFavourite();
		if (message) say(`${message}.`);
	}

	return (
		<DoctorHead
			img={doctor.c1?.img}
			name={doctor.dr_name || doctor.nme}
			lines={[
				doctor.sub_title,
				doctor.exp && `${getString("experience")} ${doctor.exp}`,
			]}
			rating={doctor.rating_review}
			showRatings={showRatings}
			share_link={doctor.share_link}
			heart={profile.heart}
			favour={favours ? favour : undefined}
			say={say}
		>
			{assignDoctor && (
				<CommonButton
					title={getString("assign_as_doc") || "Assign As Doctor"}
					onPress={assignDoctor}
					containerStyle={styles.assign}
				/>
			)}
		</DoctorHead>
	);
});

interface TimesProps {
	profile: Profile;
	onPress: (slot: Slot, day?: string) => void;
}

const Times = observer(function Times({ profile, onPress }: TimesProps) {
	const { bookings } = useStores();
	const { service, getinsuranceReferalFlow: referral } = bookings;
	const { row, settling } = profile;
	if (!row) return null;
	const { slots = [], nextday_slots = [], discounted_price, covered } = row;
	const fee = discounted_price?.fee;
	const priced = fee && Number(fee) !== 0;
	const none = !slots.length && !nextday_slots.length;
	return (
		<View style={[styles.card, styles.times]}>
			{/* The row of days reaches three months ahead without naming them. */}
			<Text allowFontScaling={false} style={styles.date}>
				{convertDateFormat(profile.day)}
			</Text>
			<DateStrip
				selectedCalendarDate={profile.day}
				dateChanged={profile.changeDate}
				autoScroll={settling}
				resetAutoscroll={profile.settled}
				containerStyle={styles.days}
			/>
			{!profile.message && (
				<View style={styles.visit}>
					{service === Service.VIDEO_CONSULTATION && (
						<IKON name="newVideoIcon" width={18} height={18} />
					)}
					<Text allowFontScaling={false} style={styles.visitText}>
						{getString(lookOf(service).visit ?? "incl_visit_fee")}{" "}
						{service === Service.VIDEO_CONSULTATION ? row.slot_duration : ""}
					</Text>
					{covered && <CoveredBadge />}
					{priced ? (
						<Price value={fee} currency={row.currency} style={styles.price} />
					) : (
						referral && covered && <CoveredBadge />
					)}
				</View>
			)}
			{none ? (
				!settling && (
					<View style={styles.none}>
						<NoSlots />
					</View>
				)
			) : (
				<SlotRow
					key={profile.loads}
					slots={slots}
					nextSlots={nextday_slots}
					nextDate={row.next_date}
					nextLabel={row.calendar_date_formatted}
					selected={profile.selectedSlot}
					onPress={onPress}
					padding={16}
				/>
			)}
			{settling && <Loader size="large" style={styles.veil} />}
		</View>
	);
});

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	sheet: { backgroundColor: "#F1F7FB" },
	content: { gap: 12, padding: 12, paddingBottom: 40 },
	blank: { backgroundColor: colors.white },
	veil: { backgroundColor: "rgba(255, 255, 255, 0.7)" },
	close: { position: "absolute", top: 24, end: 24, zIndex: 11 },
	card: {
		overflow: "hidden",
		borderRadius: 18,
		backgroundColor: colors.white,
	},

	assign: { marginBottom: 0 },

	times: { paddingBottom: 16 },
	date: {
		paddingTop: 14,
		paddingHorizontal: 16,
		fontSize: 15,
		lineHeight: 25,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	days: { marginTop: 8, marginHorizontal: 13 },
	visit: {
		flexDirection: "row",
		alignItems: "center",
		gap: 8,
		paddingHorizontal: 16,
		paddingBottom: 12,
	},
	visitText: {
		flex: 1,
		fontSize: 14,
		lineHeight: 23,
		fontFamily: fontFamily.medium,
		color: colors.txtGrey,
		textAlign: textStart,
	},
	price: {
		fontSize: 17,
		lineHeight: 26,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
	},
	none: { marginHorizontal: 16 },
});
