import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { HeaderTitle } from "../../components/HeaderTitle";
import { IKON } from "../../components/icons";
import { Loader } from "../../components/Loader";
import { RetryNote } from "../../components/RetryNote";
import { SlotChip } from "../../components/SlotChips";
import type { RouteParams } from "../../navigation/params";
import { useBackPress } from "../../navigation/useBackPress";
import { useLater } from "../../navigation/useLater";
import { useNewDay } from "../../navigation/useNewDay";
import { isRTL, textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import type { Slot, SlotGroup } from "../../services/search";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import { LOG_EVENT } from "../../utility/analytics";
import { addDays, today } from "../../utility/calendars";
import { convertDateFormat, weekday } from "../../utility/dates";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { mover } from "../sessions/timeOf";
import { localized } from "./provider";

/** Screens that a change of time leads back to; the page of the old time is none. */
const lists = ["TabNavigator", "AppointmentListV3", "AppointmentListV4"];

const SEEK_DAYS = 14;

const isFree = (groups: SlotGroup[]) =>
	groups.some(({ value }) => value.some(({ available }) => available));
/** Taken times alone are no choice; parts of the day without any are shown all the same. */
const nothingFree = (groups: SlotGroup[]) =>
	!isFree(groups) &&
	(!groups.length || groups.some(({ value }) => value.length > 0));

/** Another day and time for the appointment that the store holds. */
export const FollowupSelectSlot = observer(function FollowupSelectSlot({
	navigation,
}: {
	navigation: StackNavigationProp<RouteParams>;
}) {
	const stores = useStores();
	const { appointments, bookings } = stores;
	const [moveOnce] = useState(() => mover(stores));
	const later = useLater();
	const [appointment] = useState(appointments.appointmentDocDetails);
	const { apnt_id = "", stid, utid, uid, eid, e_info, nme } = appointment;
	const [day, setDay] = useState(() => bookings.searchForDate || today());
	useNewDay(day, setDay);
	/** None before the first answer. */
	const [groups, setGroups] = useState<SlotGroup[]>();
	const [slot, setSlot] = useState<Slot>();
	const [busy, setBusy] = useState(true);
	/** Why the day's times did not come; another try asks for the same day. */
	const [problem, setProblem] = useState("");
	const [tries, setTries] = useState(0);
	const asked = useRef("");
	/** How many more days may pass by in search of a free time. */
	const seeking = useRef(0);
	/** The pages below tell the old time: nobody goes back to them while it changes. */
	const moving = useRef(false);
	useBackPress(() => moving.current || navigation.goBack());
	/** Three times in a row. */
	const slotWidth = Math.floor((useWindow().width - 2 * PADDING - 2 * GAP) / 3);

	useEffect(() => {
		const turn = `${day} ${tries}`;
		asked.current = turn;
		setSlot(undefined);
		setBusy(true);
		appointments
			.appointmnetslotAvailble({ apnt_id, date: day, stid, utid, uid, eid })
			.then(({ error, message, responce }) => {
				if (asked.current !== turn) return;
				const slots = Object.values(responce?.data?.slots ?? []);
				if (!error && seeking.current && !isFree(slots)) {
					seeking.current -= 1;
					setDay(addDays(day, 1));
					return;
				}
				seeking.current = 0;
				setBusy(false);
				setGroups(slots);
				setProblem(error ? message || getString("smethngwrng") : "");
				if (error) TOAST_REF.ShowToastFunction(message, 2000);
			});
	}, [appointments, day, tries, apnt_id, stid, utid, uid, eid]);

	async function confirm() {
		if (!slot) return;
		const { strt_tym, end_tym } = slot;
		const change = { apnt_id, date: day, strt_tym, end_tym };
		setBusy(true);
		moving.current = true;
		LOG_EVENT("event_appointment_Reschdule", change);
		const { error, message } = await moveOnce(change, () =>
			appointments.appointmentReschedule(change),
		);
		const text = message || (error ? "" : getString("visit_moved"));
		if (text) TOAST_REF.ShowToastFunction(text, 2000);
		if (!error) return later(1000, leave);
		later(0, () => {
			moving.current = false;
			setBusy(false);
		});
	}

	const below = () => navigation.getState().routes.at(-2)?.name ?? "";
	const leave = () => navigation.pop(lists.includes(below()) ? 1 : 2);

	const isEmpty = groups && nothingFree(groups);
	function findFree() {
		seeking.current = SEEK_DAYS;
		setDay(addDays(day, 1));
	}

	const step = (to: "Left" | "Right", by: number, label: string) => (
		<Pressable
			accessibilityRole="button"
			accessibilityLabel={label}
			disabled={by < 0 && day <= today()}
			onPress={() => setDay(addDays(day, by))}
			style={({ pressed }) => [
				styles.arrow,
				(pressed || (by < 0 && day <= today())) && styles.faint,
			]}
		>
			<IKON name={`${to}PointingArrow`} width={18} height={16} />
		</Pressable>
	);

	return (
		<View style={styles.page}>
			<HeaderTitle
				leftBtn
				leftOnpress={() => navigation.goBack()}
				centerText={e_info?.nme || localized(nme)}
			/>
			<View style={styles.days}>
				{step(isRTL ? "Right" : "Left", -1, getString("previous_day"))}
				<CText style={styles.day}>
					{[
						day === today() ? getString("today") : weekday(day),
						convertDateFormat(day),
					].join(isRTL ? "، " : ", ")}
				</CText>
				{step(isRTL ? "Left" : "Right", 1, getString("next_day"))}
			</View>
			<ScrollView style={styles.fill} contentContainerStyle={styles.groups}>
				{problem ? (
					<View style={styles.problem}>
						<RetryNote message={problem} again={() => setTries(tries + 1)} />
					</View>
				) : null}
				{groups && !problem && (
					<CText style={isEmpty ? styles.none : styles.title}>
						{getString(isEmpty ? "no_slots_available" : "select_slot")}
					</CText>
				)}
				{isEmpty && !problem && (
					<CommonButton
						primary={false}
						title={getString("check_next_availablitity")}
						onPress={findFree}
					/>
				)}
				{(isEmpty ? [] : groups)?.map(({ label, value }) => (
					<View key={label}>
						<CText style={styles.label}>{label}</CText>
						<View style={styles.slots}>
							{value.map((one) => (
								<SlotChip
									key={one.slt_id}
									slot={one}
									selected={one.strt_tym === slot?.strt_tym}
									onPress={setSlot}
									style={{ width: slotWidth }}
								/>
							))}
						</View>
					</View>
				))}
			</ScrollView>
			<View style={styles.foot}>
				<CommonButton
					title={getString("confirm")}
					disabled={!slot}
					onPress={confirm}
				/>
			</View>
			{busy && <Loader size="large" style={styles.busy} />}
		</View>
	);
});

const PADDING = 20;
const GAP = 8;

const styles = StyleSheet.create({
	page: { flex: 1, backgroundColor: theme.colors.white },
	fill: { flex: 1 },
	days: {
		flexDirection: "row",
		alignItems: "center",
		justifyContent: "space-between",
		margin: 20,
		padding: 4,
		borderRadius: 14,
		backgroundColor: theme.colors.newSkyColor,
	},
	arrow: {
		width: 48,
		height: 44,
		alignItems: "center",
		justifyContent: "center",
	},
	faint: { opacity: 0.3 },
	day: {
		fontSize: 16,
		lineHeight: 26,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.titleBlue,
		textAlign: "center",
	},
	groups: { gap: 16, paddingHorizontal: PADDING, paddingBottom: 24 },
	title: {
		fontSize: 18,
		lineHeight: 28,
		fontFamily: theme.fontFamily.bold,
		color: theme.colors.titleBlue,
		textAlign: textStart,
	},
	problem: { marginTop: 80 },
	none: {
		marginTop: 80,
		fontSize: 16,
		lineHeight: 26,
		color: theme.colors.newgray,
		textAlign: "center",
	},
	label: {
		marginBottom: 8,
		fontSize: 14,
		lineHeight: 22,
		fontFamily: theme.fontFamily.medium,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	slots: { flexDirection: "row", flexWrap: "wrap", gap: GAP },
	foot: {
		paddingTop: 12,
		paddingHorizontal: 20,
		paddingBottom: 20,
		borderTopWidth: 1,
		borderColor: theme.colors.borderColor,
	},
	busy: { backgroundColor: "rgba(0, 20, 46, 0.2)" },
});
