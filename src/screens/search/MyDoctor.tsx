import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CText } from "../../components/CText";
import { EmptyList } from "../../components/EmptyList";
import { IKON } from "../../components/icons";
import { Offered, useOffer } from "../../components/Offered";
import { PageView } from "../../components/PageView";
import { ProgressiveImage } from "../../components/ProgressiveImage";
import { countedYears } from "../../components/person/birth";
import type { RouteParams } from "../../navigation/params";
import { isRTL, textStart } from "../../platform/direction";
import { takeOut } from "../../platform/layer/TouchPause";
import type { ProviderRecord } from "../../services/search";
import { infoOf } from "../../stores/bookings/kinds";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { LOG_EVENT } from "../../utility/analytics";
import { today } from "../../utility/calendars";
import { PRODUCT_ID, ServicesType } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { DoctorReview } from "./DoctorReview";

/** The doctors that the user has marked, to see again on video. */
export const MyDoctor = observer(function MyDoctor({
	navigation,
}: {
	navigation: StackNavigationProp<RouteParams>;
}) {
	const { bookings, more } = useStores();
	const offer = useOffer(() => more.getFavDoctor());
	const [profileOf, setProfileOf] = useState<ProviderRecord>();
	const removing = useRef(false);
	// Those that are there stay in sight while the list is asked for again.
	const known = offer.answer || more.myFavDoctor.length > 0;
	const datas = known ? more.myFavDoctor : undefined;

	async function removeFavDoctor({ em }: ProviderRecord) {
		if (removing.current) return;
		removing.current = true;
		LOG_EVENT("event_remove_fav_doc", { user_id: em?.uid, favourite: false });
		const { error, message } = await bookings.addFavorite({
			uid: em?.uid,
			favourite: false,
		});
		TOAST_REF.ShowToastFunction(message, 2000, "bottom", !error);
		if (!error) more.forgetFavDoctor(em?.uid);
		await more.getFavDoctor();
		removing.current = false;
	}

	function showProfileDetails(row: ProviderRecord) {
		const doctor = {
			...infoOf(ServicesType.VIDEO_CONSULTATION),
			employeeId: row.em?.uid,
			eid: row.hp?.eid,
		};
		bookings.resetBookingContext();
		bookings.setBookAgainInfo(doctor);
		bookings.serviceUsed = { ...doctor, booking_steps: 2 };
		bookings.productId = PRODUCT_ID.VIDEO_CONSULTATION;
		bookings.setStepIndex(0);
		setProfileOf(row);
	}

	return (
		<PageView pageTitle={getString("my_Doctor")} showShadow>
			<Offered
				offer={{ ...offer, loading: offer.loading && !datas, answer: datas }}
			>
				{(doctors) => (
					<ScrollView contentContainerStyle={styles.list}>
						{doctors.map((row) => (
							<MenuItem
								key={row.em?.uid}
								item={row}
								removeFavDoc={() => takeOut(() => removeFavDoctor(row))}
								onShowProfile={() => showProfileDetails(row)}
							/>
						))}
						{!doctors.length && <EmptyList msg={getString("nofavdocfound")} />}
					</ScrollView>
				)}
			</Offered>
			{profileOf && (
				<DoctorReview
					navigation={navigation}
					selectedDoctor={profileOf}
					selectedDate={today()}
					modalFalse={() => setProfileOf(undefined)}
					noDoctor={(message) => {
						setProfileOf(undefined);
						TOAST_REF.ShowToastFunction(message, 2000);
					}}
					popUpselectedDate={() => undefined}
				/>
			)}
		</PageView>
	);
});

interface MenuItemProps {
	item: ProviderRecord;
	removeFavDoc: () => void;
	onShowProfile: () => void;
}

const MenuItem = ({
	item: { em = {} },
	removeFavDoc,
	onShowProfile,
}: MenuItemProps) => {
	const facts = [
		["doctorIcon", `${getString("general_spl")} :`, em.general_special],
		["expIcon", getString("experience"), em.exp && countedYears(em.exp)],
	] as const;
	return (
		<View style={styles.card}>
			<View style={styles.row}>
				<ProgressiveImage
					source={em.img ? { uri: em.img } : undefined}
					style={styles.portrait}
				/>
				<View style={styles.fill}>
					<View style={styles.row}>
						<CText allowFontScaling={false} style={styles.name}>
							{[em.title, em.nme].filter(Boolean).join(" ")}
						</CText>
						<Pressable
							accessibilityRole="button"
							hitSlop={12}
							onPress={onShowProfile}
							style={styles.link}
						>
							<CText style={styles.linkText}>{getString("show_profile")}</CText>
							<IKON
								name="RightPointingArrow"
								width={10}
								height={10}
								style={isRTL && styles.mirrored}
							/>
						</Pressable>
					</View>
					<CText style={styles.text}>{em.sub_title}</CText>
				</View>
			</View>
			<View style={styles.divider} />
			{facts.map(
				([icon, label, value]) =>
					value && (
						<View key={icon} style={styles.row}>
							<IKON name={icon} width={18} height={18} />
							<View style={styles.fill}>
								<CText style={styles.text}>{[label, value].join(" ")}</CText>
							</View>
						</View>
					),
			)}
			<View style={styles.actions}>
				<Pressable
					accessibilityRole="button"
					onPress={removeFavDoc}
					style={styles.action}
				>
					<IKON name="MedicalHeartIcon" width={20} height={20} />
					<CText style={styles.linkText}>
						{getString("favorite") || "Favorite"}
					</CText>
				</Pressable>
				<Pressable
					accessibilityRole="button"
					onPress={onShowProfile}
					style={[styles.action, styles.book]}
				>
					<IKON name="calendarfilledIcon" width={20} height={20} />
					<CText style={styles.bookText}>
						{getString("book_an_Appointment")}
					</CText>
				</Pressable>
			</View>
		</View>
	);
};

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	list: { flexGrow: 1, gap: 12, padding: 15, paddingBottom: 32 },
	card: {
		gap: 10,
		padding: 16,
		borderRadius: 16,
		borderWidth: 1,
		borderColor: colors.cardBorder,
		backgroundColor: colors.white,
	},
	row: { flexDirection: "row", alignItems: "center", gap: 10 },
	fill: { flex: 1 },
	portrait: { width: 50, height: 50, borderRadius: 12, overflow: "hidden" },
	name: {
		flex: 1,
		fontSize: 16,
		lineHeight: 25,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	link: { flexDirection: "row", alignItems: "center", gap: 4 },
	linkText: {
		fontSize: 13,
		lineHeight: 21,
		fontFamily: fontFamily.medium,
		color: colors.titleBlue,
	},
	mirrored: { transform: [{ scaleX: -1 }] },
	text: {
		fontSize: 13,
		lineHeight: 21,
		color: colors.newgray,
		textAlign: textStart,
	},
	divider: { height: 1, backgroundColor: colors.cardBorder },
	actions: { flexDirection: "row", gap: 12, marginTop: 4 },
	action: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 6,
		minHeight: 44,
		paddingHorizontal: 14,
		borderRadius: 10,
		borderWidth: 1,
		borderColor: colors.cardBorder,
	},
	book: {
		flex: 1,
		borderColor: colors.primary,
		backgroundColor: colors.primary,
	},
	bookText: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: fontFamily.medium,
		color: colors.white,
	},
});
