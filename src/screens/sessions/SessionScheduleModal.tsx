import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { CommonButton } from "../../components/CommonButton";
import { CText } from "../../components/CText";
import { Sheet } from "../../components/Sheet";
import { navigate } from "../../navigation/service";
import { textStart } from "../../platform/direction";
import { useWindow } from "../../platform/window";
import type { ConfirmationRecord } from "../../services/bookings";
import type { Slot } from "../../services/search";
import { useStores } from "../../stores/context";
import { theme } from "../../theme/theme";
import type { Day } from "../../utility/calendars";
import { convertDateFormat, convertTimeFormat } from "../../utility/dates";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import {
	SessionSlotCalendar,
	type SessionSlotCalendarProps,
} from "./SessionSlotCalendar";
import { bookNext, mover } from "./timeOf";

interface SessionScheduleModalProps
	extends Omit<SessionSlotCalendarProps, "onBackPress" | "onTime" | "onDate"> {
	isVisible: boolean;
	onclose: () => void;
	/** Receives what the server tells of an appointment that was moved. */
	rescheduleData?: (data: unknown) => void;
}

/** Picks day and time of the next visit of a series, or of an appointment that is moved. */
export const SessionScheduleModal = observer(function SessionScheduleModal({
	isVisible,
	onclose,
	rescheduleData,
	...calendar
}: SessionScheduleModalProps) {
	const stores = useStores();
	const { bookings } = stores;
	const [moveOnce] = useState(() => mover(stores));
	const { height } = useWindow();
	const [slot, setSlot] = useState<Slot>();
	const [date, setDate] = useState<Day | "">("");
	const [busy, setBusy] = useState(false);
	const { isReschedule, appId, utid, isfortele, empDetail = {} } = calendar;

	async function move({ strt_tym, end_tym, slt_id }: Slot) {
		const change = { apnt_id: appId, date, strt_tym, end_tym, slt_id };
		const result = await moveOnce(change, () =>
			bookings.rescheduleBook(change, utid, isfortele),
		);
		if (!result.error)
			rescheduleData?.(
				"found" in result
					? {
							text: getString("visit_moved"),
							date: `${convertDateFormat(date)} ${convertTimeFormat(strt_tym)}`,
							img: empDetail.img,
							name: empDetail.name,
							desg: empDetail.dsgn || empDetail.prod_name,
						}
					: result.response,
			);
		return result;
	}

	async function book(chosen: Slot) {
		const result = await bookNext(stores, empDetail, chosen, date as Day);
		if ("found" in result) {
			const { apnt_id = "" } = result.found;
			navigate("UpcomingScreen", { apnt_id });
		} else if (!result.error) {
			const { details, pay_notes } = (result.response ??
				{}) as ConfirmationRecord;
			// Its confirmation must not speak of whatever was booked before.
			bookings.resetBookingContext();
			bookings.setServiceInfo({});
			navigate("NewConfirmation", { isMultiSession: true, details, pay_notes });
		}
		return result;
	}

	async function confirm() {
		if (busy || !slot) return;
		setBusy(true);
		const { error, message } = await (isReschedule ? move : book)(slot);
		setBusy(false);
		if (error) TOAST_REF.ShowToastFunction(message, 2000, "top");
		onclose();
	}

	/** Closed before the answer, a visit would be booked without a word. */
	const close = () => !busy && onclose();
	return (
		<Sheet
			visible={isVisible}
			closesBy={["backdrop", "back"]}
			onClose={close}
			style={{ height: height / 1.2 }}
		>
			<SessionSlotCalendar
				{...calendar}
				onBackPress={close}
				onTime={setSlot}
				onDate={setDate}
			/>
			<View style={styles.footer}>
				<View style={styles.fill}>
					{slot && (
						<>
							<CText style={styles.time}>
								{convertTimeFormat(slot.strt_tym)}
							</CText>
							<CText style={styles.date}>{convertDateFormat(date)}</CText>
						</>
					)}
				</View>
				<CommonButton
					title={getString("confirm")}
					disabled={!slot}
					onPress={confirm}
					style={styles.button}
				/>
			</View>
			{busy && (
				<View style={styles.busy}>
					<ActivityIndicator size="large" color={theme.colors.primary} />
				</View>
			)}
		</Sheet>
	);
});

const styles = StyleSheet.create({
	fill: { flex: 1 },
	footer: {
		flexDirection: "row",
		alignItems: "center",
		gap: 12,
		minHeight: 76,
		paddingHorizontal: 16,
		borderTopWidth: 1,
		borderColor: theme.colors.borderGray,
	},
	time: {
		fontSize: theme.fonts.font12,
		fontFamily: theme.fontFamily.semiBold,
		color: theme.colors.blueText,
		textAlign: textStart,
	},
	date: {
		fontSize: theme.fonts.font11,
		color: theme.colors.newgray,
		textAlign: textStart,
	},
	button: { minWidth: 150, marginBottom: 0 },
	busy: {
		...StyleSheet.absoluteFill,
		alignItems: "center",
		justifyContent: "center",
		backgroundColor: "rgba(255, 255, 255, 0.6)",
	},
});
