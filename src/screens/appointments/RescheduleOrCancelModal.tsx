import type { StackNavigationProp } from "@react-navigation/stack";
import { observer } from "mobx-react-lite";
import { useCallback, useEffect, useRef, useState } from "react";
import { ScrollView } from "react-native";
import { Sheet } from "../../components/Sheet";
import type { RouteParams } from "../../navigation/params";
import type {
	AppointmentRecord,
	CancellationRule,
} from "../../services/appointments";
import { useStores } from "../../stores/context";
import { today } from "../../utility/calendars";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import {
	CancelResheduleAlert,
	RefundAlert,
	ResheduleAlert,
} from "./confirmations";
import { personName } from "./provider";
import { ResheduleOrCancelView } from "./ResheduleOrCancelView";

type Step = "choose" | "move" | "cancel" | "policy";

interface ChangeSheetProps {
	navigation: StackNavigationProp<RouteParams>;
	enableModal: boolean;
	disableModal: () => void;
	appointmentItem: AppointmentRecord;
	/** Where the sheet begins; it asks what to do unless told. */
	firstStep?: Step;
	displayDoctorDetail?: boolean;
	/** Runs once the server has cancelled it. */
	onCancelled?: () => void;
}

/** Moves or cancels an appointment, after asking. */
export const RescheduleOrCancelModal = observer(
	function RescheduleOrCancelModal({
		navigation,
		enableModal,
		disableModal,
		appointmentItem: item,
		firstStep = "choose",
		displayDoctorDetail,
		onCancelled,
	}: ChangeSheetProps) {
		const { appointments, bookings } = useStores();
		const [step, setStep] = useState(firstStep);
		const [busy, setBusy] = useState(false);
		const [policy, setPolicy] = useState<{
			of?: string;
			rules: CancellationRule[];
		}>({ rules: [] });
		const { apnt_id = "", show_cancel_policy } = item;
		const shown = useRef(apnt_id);
		shown.current = apnt_id;

		const loadPolicy = useCallback(async () => {
			const { error, message, responce } =
				await appointments.cancelPolicy(apnt_id);
			// Someone may be looking at another appointment by now.
			if (shown.current !== apnt_id) return;
			if (error) TOAST_REF.ShowToastFunction(message, 2000);
			else setPolicy({ of: apnt_id, rules: responce?.data ?? [] });
		}, [appointments, apnt_id]);

		useEffect(() => {
			if (enableModal) setStep(firstStep);
		}, [enableModal, firstStep]);
		useEffect(() => {
			if (enableModal && step === "cancel" && show_cancel_policy) loadPolicy();
		}, [enableModal, step, show_cancel_policy, loadPolicy]);

		function move() {
			const day = [item.tz_date || item.date || "", today()].sort()[1];
			appointments.appointmentDocDetails = item;
			bookings.setSearchDate(day);
			disableModal();
			navigation.navigate("FollowupSelectSlot");
		}

		async function cancel() {
			setBusy(true);
			const { error, message } = await appointments.cancelAppointment(
				apnt_id,
				true,
			);
			setBusy(false);
			if (shown.current === apnt_id) disableModal();
			TOAST_REF.ShowToastFunction(message, 2000);
			if (!error) onCancelled?.();
		}

		const nme = personName(item);
		const rules = policy.of === apnt_id ? policy.rules : [];
		return (
			<Sheet visible={enableModal} onClose={disableModal}>
				<ScrollView bounces={false}>
					{step === "choose" && (
						<ResheduleOrCancelView
							appointmentInfo={item}
							showCancel={item.isCancel}
							displayDoctorDetail={displayDoctorDetail}
							onResheduleButtonPress={() => setStep("move")}
							onCancelButtonPress={() => setStep("cancel")}
							onCloseButtonPress={disableModal}
						/>
					)}
					{step === "move" && (
						<ResheduleAlert
							nme={nme}
							modalBtn={(yes) => (yes ? move() : disableModal())}
						/>
					)}
					{step === "cancel" && (
						<CancelResheduleAlert
							title={getString("cancel_appoinment")}
							subtitle={getString("cancel_app_with")}
							nme={nme}
							shouldShowCancellationPolicy={show_cancel_policy}
							cancelPress={() => setStep("policy")}
							rules={rules}
							yesLoader={busy}
							modalBtn={(yes) => {
								if (yes) cancel();
								// A late no would seem to be heard.
								else if (!busy) disableModal();
							}}
						/>
					)}
					{step === "policy" && (
						<RefundAlert
							policyData={rules}
							closePress={() => setStep("cancel")}
						/>
					)}
				</ScrollView>
			</Sheet>
		);
	},
);
