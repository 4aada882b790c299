import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import {
	ActivityIndicator,
	Pressable,
	ScrollView,
	StyleSheet,
	Text,
	View,
} from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { CommonButton, useSinglePress } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { FailurePage } from "../../components/FailurePage";
import { IKON } from "../../components/icons";
import { SupportContact } from "../../components/SupportContact";
import type { OtherTab, RouteParams } from "../../navigation/params";
import { _goto, _gotowithparams, toHome } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { sharePicture } from "../../platform/share/picture";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { SERVICE_TYPE_ID, ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { leaveBooking } from "../payment/leaveBooking";
import { ConfirmationDetailsCard } from "./ConfirmationDetailsCard";
import { HeaderSection } from "./HeaderSection";
import { PriceCard } from "./PriceCard";
import { useConfirmation } from "./useConfirmation";
import { visitToCalendar } from "./visitToCalendar";

interface ConfirmationProps {
	navigation: StackNavigationProp<RouteParams>;
	route: { params?: RouteParams["NewConfirmation"] };
}

const nextSteps: Record<string, string> = {
	[SERVICE_TYPE_ID.TELEMEDICINE]: "next_on_video",
	[SERVICE_TYPE_ID.HOME]: "next_at_home",
};

/** The end of every booking: what was booked, what it cost, and what comes next. */
export const NewConfirmation = observer(function NewConfirmation({
	navigation,
	route: { params = {} },
}: ConfirmationProps) {
	const stores = useStores();
	const { bookings, familyDoctor } = stores;
	const { phase, record, retry } = useConfirmation(params);
	const picture = useRef<View>(null);
	// Its buttons are the only way on; they leave nothing of the booking behind.
	useBackPress(() => undefined);

	const { service, serviceId = "" } = bookings;
	const subscription = familyDoctor.getFamilyDocBookingStatus;
	const wellness = service === Service.CORPORATE_WELLNESS;
	const shop = service === Service.PHARMA_ECOMMERCE;
	const followUp = Boolean(bookings.getfollowupreq.id);
	const visit = !subscription && !wellness && !shop;

	function home(tab?: OtherTab) {
		leaveBooking(stores);
		toHome(navigation, tab);
	}
	const appointments = () => home("AppointmentScreen");
	function familyDoctors() {
		leaveBooking(stores);
		_goto(navigation, "FamilyDoctor", true);
	}

	/** The way back from there is to the appointments: by then this page may no longer be true. */
	function openVisit(apnt_id: string) {
		leaveBooking(stores);
		_gotowithparams(navigation, "UpcomingScreen", {
			apnt_id,
			tab: "AppointmentScreen",
		});
	}
	const appointmentID = visit ? record.appointmentID : undefined;

	const addToCalendar = useSinglePress(async () => {
		if (!(await visitToCalendar(stores, appointmentID ?? "")))
			TOAST_REF.ShowToastFunction(undefined, 2000);
	});

	if (phase === "loading")
		return (
			<View style={styles.loading}>
				<ActivityIndicator size="large" color={theme.colors.primary} />
			</View>
		);
	if (phase === "failed")
		return (
			<SafeAreaView style={styles.failed}>
				<FailurePage
					picture="sorryIcon"
					title={getString("not_confirmed")}
					lines={[getString("not_confirmed_note")]}
					onRetry={retry}
				>
					<View style={styles.contact}>
						<SupportContact />
					</View>
				</FailurePage>
				<CommonButton
					primary={false}
					title={getString("my_booking")}
					onPress={appointments}
					style={styles.elsewhere}
				/>
			</SafeAreaView>
		);

	const headline = wellness
		? followUp
			? getString("fol_confirm") ||
				"Your follow apoointment is booked succesfully"
			: getString("req_submit")
		: record.pay_notes;
	const next = wellness
		? followUp
			? ""
			: "email_shortly"
		: visit
			? nextSteps[serviceId]
			: "";

	const [title, go]: [string, () => void] = subscription
		? [getString("booknow"), familyDoctors]
		: shop
			? [
					getString("my_orders") || "My orders",
					() => navigation.navigate("CommonWebFile", { url: record.route }),
				]
			: [getString("my_booking"), appointments];

	return (
		<SafeAreaView style={styles.page}>
			<HeaderSection
				showShareIcon={wellness}
				onSharePress={() =>
					sharePicture(picture, "Talvo").catch((failure) =>
						console.warn(failure),
					)
				}
			/>
			<ScrollView
				bounces={false}
				showsVerticalScrollIndicator={false}
				style={styles.fill}
			>
				<View ref={picture} collapsable={false} style={styles.content}>
					<View style={styles.head}>
						<IKON name="confirmationCircleIcon" width={80} height={80} />
						{headline ? (
							<CText accessibilityRole="header" style={styles.headline}>
								{headline}
							</CText>
						) : null}
						{next ? <CText style={styles.next}>{getString(next)}</CText> : null}
					</View>
					{record.details?.length ? (
						<ConfirmationDetailsCard
							detailsItem={record.details}
							onOpen={
								appointmentID ? () => openVisit(appointmentID) : undefined
							}
						/>
					) : null}
					{record.priceObj?.length ? (
						<PriceCard
							pricelist={record.priceObj}
							currency={record.currency}
							note={record.priceTerms}
						/>
					) : null}
				</View>
			</ScrollView>
			<View style={styles.bar}>
				{appointmentID ? (
					<Pressable
						accessibilityRole="button"
						onPress={addToCalendar}
						style={({ pressed }) => [
							styles.calendar,
							pressed && styles.pressed,
						]}
					>
						<IKON name="calendarIcon" width={18} height={18} />
						<Text allowFontScaling={false} style={styles.calendarText}>
							{getString("add_to_calendar")}
						</Text>
					</Pressable>
				) : null}
				{wellness ? (
					<CommonButton
						title={getString("back_home") || "Back Home"}
						onPress={() => home()}
						style={styles.button}
					/>
				) : (
					<>
						<CommonButton
							primary={false}
							title={getString("home")}
							onPress={() => home()}
							style={styles.button}
						/>
						<CommonButton title={title} onPress={go} style={styles.button} />
					</>
				)}
			</View>
		</SafeAreaView>
	);
});

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.purple },
	fill: { flex: 1 },
	loading: {
		flex: 1,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: theme.colors.white,
	},
	failed: { flex: 1, backgroundColor: theme.colors.white },
	contact: { marginTop: 20 },
	elsewhere: { marginTop: -18, marginHorizontal: 20, marginBottom: 20 },
	content: {
		gap: 12,
		paddingBottom: 20,
		backgroundColor: theme.colors.purple,
	},
	head: { alignItems: "center", paddingHorizontal: 28, paddingVertical: 12 },
	headline: {
		marginTop: 12,
		fontSize: 20,
		lineHeight: 31,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	next: {
		marginTop: 4,
		fontSize: 14,
		lineHeight: 24,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	bar: {
		flexDirection: "row",
		flexWrap: "wrap",
		gap: 12,
		paddingHorizontal: 16,
		paddingTop: 12,
		paddingBottom: 16,
		borderTopLeftRadius: 20,
		borderTopRightRadius: 20,
		backgroundColor: theme.colors.white,
	},
	calendar: {
		flexBasis: "100%",
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "center",
		gap: 8,
		height: 44,
		borderRadius: 10,
		backgroundColor: theme.colors.newSkyColor,
	},
	calendarText: {
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.titleBlue,
	},
	pressed: { opacity: 0.75 },
	button: { flex: 1, marginBottom: 0 },
});
