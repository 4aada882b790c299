import { useFocusEffect } from "@react-navigation/native";
import type { StackScreenProps } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useCallback, useRef, useState } from "react";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { ImageAssets } from "../../assets/images";
import { Busy } from "../../components/Busy";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { FamilyDoctorStrip } from "../../components/dates/FamilyDoctorStrip";
import { HeaderTitle } from "../../components/HeaderTitle";
import { Offered } from "../../components/Offered";
import { RetryNote } from "../../components/RetryNote";
import { Sheet } from "../../components/Sheet";
import { NoSlots, SlotChip } from "../../components/SlotChips";
import type { RouteParams } from "../../navigation/params";
import { leaveToTabs } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { textStart } from "../../platform/direction";
import type { FamilyDoctorSchedule } from "../../services/familyDoctor";
import type { Slot } from "../../services/search";
import { useBookingPage } from "../../stores/bookingPages";
import { useStores } from "../../stores/context";
import { turns } from "../../stores/flow";
import { theme } from "../../theme/theme";
import {
	PRODUCT_ID,
	SERVICE_TYPE_ID,
	ServicesType,
	USER_TYPE,
} from "../../utility/enums";
import { getString } from "../../utility/language";
import { useToday } from "../../utility/useToday";
import { department } from "../appointments/provider";
import { beginBooking } from "../home/productRouter";
import { SubscribePackage } from "./plans";

type Props = StackScreenProps<RouteParams, "FamilyDoctor">;

/** Their doctor, the plan and the times of the chosen day; asked for again at every return. */
function useSchedule() {
	const { familyDoctor } = useStores();
	const turn = useRef(turns()).current;
	const now = useToday();
	const [chosen, setDay] = useState(now);
	// A page that stays open past midnight would offer yesterday.
	const day = [chosen, now].sort()[1];
	const [schedule, setSchedule] = useState<FamilyDoctorSchedule>();
	const [loading, setLoading] = useState(true);
	/** The times that are there are of another day, or outdated. */
	const [failed, setFailed] = useState(false);
	const [message, setMessage] = useState<string>();

	const load = useCallback(async () => {
		const newest = turn();
		setLoading(true);
		const answer = await familyDoctor.getFamilyDoctorSlots({ date: day });
		if (!newest()) return;
		setLoading(false);
		setFailed(answer.error || !answer.response);
		setMessage(answer.message);
		if (!answer.error && answer.response) setSchedule(answer.response);
	}, [familyDoctor, day, turn]);

	useFocusEffect(
		useCallback(() => {
			load();
		}, [load]),
	);
	return { day, setDay, schedule, loading, failed, message, load };
}

/** The home of whoever has a family doctor. */
export const FamilyDoctor = ({ navigation }: Props) => (
	<FamilyDoctorHome navigation={navigation} />
);

const FamilyDoctorHome = observer(function FamilyDoctorHome({
	navigation,
}: Pick<Props, "navigation">) {
	const stores = useStores();
	const { authentication, bookings } = stores;
	// Once: what is typed for a visit stays when its time is chosen anew.
	useBookingPage(() =>
		beginBooking(stores, {
			productId: PRODUCT_ID.VIDEO_CONSULTATION,
			stid: SERVICE_TYPE_ID.TELEMEDICINE,
			utid: USER_TYPE.DOCTOR,
			video: true,
			serviceUsed: {},
		}),
	);
	const { day, setDay, schedule, loading, failed, message, load } =
		useSchedule();
	const [selected, setSelected] = useState<string>();
	const [details, setDetails] = useState(false);

	const leave = () => {
		if (!loading) leaveToTabs(navigation);
	};
	useBackPress(leave);

	function changeDay(next: string) {
		setSelected(undefined);
		setDay(next);
	}

	function setSelectedSlotData(slot: Slot) {
		if (!schedule) return;
		const { stid, hosp_id, doc_id, doc_name, doc_image } = schedule;
		bookings.setServiceInfo({
			service: ServicesType.VIDEO_CONSULTATION,
			serviceId: stid,
			empTypeId: USER_TYPE.DOCTOR,
		});
		const title = departmentOf(schedule);
		bookings.chooseSlot(
			{
				hp: { eid: hosp_id },
				em: {
					uid: doc_id,
					nme: doc_name,
					dr_name: doc_name,
					img: doc_image,
					c1: { img: doc_image },
					sub_title: title,
					enabled_service: title,
				},
			},
			slot,
			day,
		);
		setSelected(slot.strt_tym);
		navigation.navigate("CommonPatientDetails", {
			isFromFamilyDoctor: true,
			isInsuranceApplicable: schedule.insurance_applicable,
		});
	}

	return (
		<View style={styles.page}>
			<HeaderTitle
				leftBtn
				whiteBackgroundContainer
				leftOnpress={leave}
				centerText={getString("family_doctor")}
				rightBtn={schedule && "view_details"}
				rightText={getString("view_details")}
				rightOnPress={() => schedule && setDetails(!details)}
			/>
			<Offered
				offer={{
					loading: loading && !schedule,
					answer: schedule,
					message,
					again: load,
				}}
			>
				{(known) => (
					<ScrollView contentContainerStyle={styles.content}>
						<Doctor schedule={known} />
						<Usage schedule={known} />
						<View style={styles.card}>
							<CText accessibilityRole="header" style={styles.title}>
								{getString("select_slot")}
							</CText>
							<FamilyDoctorStrip
								selectedCalendarDate={day}
								dateChanged={changeDay}
								showCalender={authentication.masterData.showCalender}
							/>
							{failed ? (
								<RetryNote message={message} again={load} />
							) : known.slots?.length ? (
								known.slots.map(({ label, value = [] }) => (
									<View key={label} style={styles.group}>
										<CText style={styles.soft}>{label}</CText>
										<View style={styles.slots}>
											{value.map((slot) => (
												<SlotChip
													key={slot.slt_id ?? slot.strt_tym}
													slot={slot}
													selected={slot.strt_tym === selected}
													onPress={setSelectedSlotData}
													style={styles.slot}
												/>
											))}
										</View>
									</View>
								))
							) : (
								<NoSlots />
							)}
						</View>
					</ScrollView>
				)}
			</Offered>
			{loading && schedule && <Busy />}
			{schedule && (
				<Sheet
					visible={details}
					onClose={() => setDetails(false)}
					style={styles.sheet}
				>
					<ScrollView>
						<SubscribePackage
							packages={schedule.package_info ? [schedule.package_info] : []}
							displayPrice={false}
							headerText={schedule.subscribtion_plan}
						/>
					</ScrollView>
					<CommonButton
						primary={false}
						title={getString("close")}
						onPress={() => setDetails(false)}
					/>
				</Sheet>
			)}
		</View>
	);
});

const departmentOf = ({ doc_class, doc_dept }: FamilyDoctorSchedule) =>
	department({ classification: doc_class, dept_name: doc_dept });

const Doctor = ({ schedule }: { schedule: FamilyDoctorSchedule }) => (
	<View style={styles.doctor}>
		<Image
			source={
				schedule.doc_image
					? { uri: schedule.doc_image }
					: ImageAssets.DefaultUserImg
			}
			style={styles.picture}
		/>
		<CText style={styles.name}>{schedule.doc_name}</CText>
		<CText style={styles.soft}>{departmentOf(schedule)}</CText>
	</View>
);

/** How much of the plan is left. */
const Usage = ({
	schedule: { available, total_available, consulted, note },
}: {
	schedule: FamilyDoctorSchedule;
}) => (
	<View style={styles.usage}>
		<View style={styles.row}>
			<View style={styles.half}>
				<CText style={styles.number}>{available}</CText>
				<CText style={styles.label}>{getString("avail")}</CText>
				<CText style={styles.soft}>{getString("for_family_doc")}</CText>
			</View>
			<View style={styles.line} />
			<View style={styles.half}>
				{Number(total_available) ? (
					<View style={styles.count}>
						<CText style={styles.label}>{total_available}</CText>
						<CText style={styles.soft}>{getString("total")}</CText>
					</View>
				) : null}
				<View style={styles.count}>
					<CText style={styles.label}>{consulted}</CText>
					<CText style={styles.soft}>{getString("consulted")}</CText>
				</View>
			</View>
		</View>
		{note ? <CText style={styles.note}>{note}</CText> : null}
	</View>
);

const { colors, fontFamily } = theme;

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: colors.purple },
	content: { gap: 16, padding: 16, paddingBottom: 40 },
	doctor: { alignItems: "center", gap: 2, paddingTop: 8 },
	picture: { width: 100, height: 100, marginBottom: 10, borderRadius: 28 },
	name: {
		fontSize: 19,
		lineHeight: 30,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: "center",
	},
	soft: {
		fontSize: 13.5,
		lineHeight: 22,
		color: colors.newgray,
		textAlign: textStart,
	},
	usage: {
		gap: 14,
		padding: 16,
		borderRadius: 16,
		backgroundColor: colors.skyBlue,
	},
	row: { flexDirection: "row" },
	half: { flex: 1, justifyContent: "center", gap: 2 },
	line: {
		width: 1,
		marginHorizontal: 16,
		backgroundColor: colors.borderGrayLight,
	},
	number: {
		fontSize: 28,
		lineHeight: 42,
		fontFamily: fontFamily.bold,
		color: colors.blueText,
		textAlign: textStart,
	},
	label: {
		fontSize: 15,
		lineHeight: 24,
		fontFamily: fontFamily.semiBold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	count: { flexDirection: "row", alignItems: "center", gap: 8 },
	note: {
		padding: 10,
		borderRadius: 10,
		overflow: "hidden",
		fontSize: 13.5,
		lineHeight: 22,
		fontFamily: fontFamily.medium,
		color: colors.blueText,
		textAlign: "center",
		backgroundColor: colors.white,
	},
	card: {
		gap: 14,
		padding: 16,
		borderRadius: 16,
		backgroundColor: colors.white,
	},
	title: {
		fontSize: 16.5,
		lineHeight: 27,
		fontFamily: fontFamily.bold,
		color: colors.titleBlue,
		textAlign: textStart,
	},
	group: { gap: 8 },
	slots: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
	/** Three in a row. */
	slot: { width: "31%", flexGrow: 0 },
	sheet: { paddingHorizontal: 16, paddingBottom: 20 },
});
