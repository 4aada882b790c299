import type { NavigationProp } from "@react-navigation/native";
import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { IKON } from "../../components/icons";
import type { OtherTab, RouteParams } from "../../navigation/params";
import { toHome } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { sharePicture } from "../../platform/share/picture";
import type { PreEmploymentBooking } from "../../services/programs";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { ServicesType } from "../../utility/enums";
import { getString } from "../../utility/language";
import { HeaderSection } from "../checkout/HeaderSection";
import { leaveBooking } from "../payment/leaveBooking";
import { Beside, Card, Picture, styles } from "./parts";

interface PreEmploymentConfirmationProps {
	navigation: NavigationProp<RouteParams>;
	route: { params?: { response?: PreEmploymentBooking } };
}

/** The visit that a voucher has paid for. Its buttons are the only way on. */
export function PreEmploymentConfirmation({
	navigation,
	route: { params },
}: PreEmploymentConfirmationProps) {
	const stores = useStores();
	const picture = useRef<View>(null);
	useBackPress(() => undefined);
	const { title, slot, apnt_id, hspDet, patientDet, location } =
		params?.response ?? {};

	function home(tab?: OtherTab) {
		leaveBooking(stores);
		stores.bookings.setService(ServicesType.HOME_VISIT_CONSULTATION);
		toHome(navigation, tab);
	}

	return (
		<SafeAreaView style={own.page}>
			<HeaderSection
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
				<View ref={picture} collapsable={false} style={own.content}>
					<View style={own.head}>
						<IKON name="confirmationCircleIcon" width={80} height={80} />
						<CText accessibilityRole="header" style={own.title}>
							{[
								getString("appointment_booked"),
								getString("successfully"),
							].join(" ")}
						</CText>
						{title ? <CText style={own.centred}>{title}</CText> : null}
						<CText style={own.slot}>{slot}</CText>
					</View>
					<Card>
						<View style={styles.row}>
							<Picture uri={hspDet?.img} size={50} />
							<View style={styles.fill}>
								<CText style={styles.cardTitle}>{hspDet?.name}</CText>
								<CText style={styles.text}>{hspDet?.srvc_name}</CText>
							</View>
						</View>
						<View style={styles.rule} />
						<Line label={getString("booking_Id")} value={apnt_id} />
						<View style={styles.rule} />
						<CText accessibilityRole="header" style={styles.cardTitle}>
							{getString("patient_details")}
						</CText>
						<Line label={getString("schedule_for")} value={patientDet?.name} />
						<View style={styles.rule} />
						<View style={styles.row}>
							<IKON name="locationIcon" width={24} height={24} />
							<Beside>{location?.addr}</Beside>
						</View>
					</Card>
				</View>
				<View style={[styles.row, own.invoice]}>
					<IKON name="invoiceIcon" width={20} height={20} />
					<Beside>{getString("your_invoice_shared")}</Beside>
				</View>
			</ScrollView>
			<View style={own.bar}>
				<CommonButton
					primary={false}
					title={getString("home")}
					onPress={() => home()}
					style={own.button}
				/>
				<CommonButton
					title={getString("my_booking")}
					onPress={() => home("AppointmentScreen")}
					style={own.button}
				/>
			</View>
		</SafeAreaView>
	);
}

const Line = ({ label, value }: { label: string; value?: string }) =>
	value ? (
		<View style={styles.row}>
			<Beside>{label}</Beside>
			<CText style={own.value}>{value}</CText>
		</View>
	) : null;

const { colors, fontFamily } = theme;

const own = StyleSheet.create({
	page: { flex: 1, backgroundColor: colors.purple },
	content: { gap: 16, padding: 16, backgroundColor: colors.purple },
	head: { alignItems: "center", paddingHorizontal: 12 },
	title: {
		marginTop: 12,
		fontSize: 20,
		lineHeight: 31,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: "center",
	},
	centred: { ...styles.text, textAlign: "center" },
	slot: {
		marginTop: 4,
		fontSize: 15,
		lineHeight: 25,
		fontFamily: fontFamily.semiBold,
		color: colors.blueText,
		textAlign: "center",
	},
	value: { ...styles.text, ...styles.strong },
	invoice: {
		marginHorizontal: 16,
		marginBottom: 20,
		padding: 14,
		borderRadius: 16,
		backgroundColor: colors.white,
	},
	bar: {
		flexDirection: "row",
		gap: 12,
		paddingHorizontal: 16,
		paddingTop: 12,
		paddingBottom: 16,
		borderTopLeftRadius: 20,
		borderTopRightRadius: 20,
		backgroundColor: colors.white,
	},
	button: { flex: 1, marginBottom: 0 },
});
