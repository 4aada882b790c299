import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Keyboard } from "react-native";
import { Sheet } from "../../../components/Sheet";
import { useWindow } from "../../../platform/window";
import type {
	CancellationChoices,
	CancellationSummary,
	RefundType,
} from "../../../services/appointments";
import { useStores } from "../../../stores/context";
import { PATIENCE } from "../../../stores/flow";
import { useDraft } from "../../../stores/useDraft";
import { after } from "../../../utility/after";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";
import { CancelResheduleAlert } from "../confirmations";
import { PolicyPage } from "./PolicyPage";
import { ReasonPage, WRITTEN } from "./ReasonPage";
import { RefundPage } from "./RefundPage";
import { SummaryPage } from "./SummaryPage";

export interface ChosenReason {
	id: string;
	val?: string;
	/** What was written. */
	reason?: string;
}

interface CancellationFlowProps {
	isVisible: boolean;
	policyData: CancellationChoices;
	appointmentId?: string;
	/** Names whoever the appointment is with. */
	cancel_with?: string;
	/** A choice to go on with. */
	selecteddata?: Partial<ChosenReason>;
	onClose: () => void;
	/** The appointment is cancelled, and the summary has been read. */
	refreshpage: () => void;
	/** Only the answer was lost, perhaps: answers whether it is cancelled all the same. */
	onFailed?: () => Promise<boolean>;
}

interface Told {
	reason?: ChosenReason;
	text: string;
}
const nothing: Told = { text: "" };

type Page = "question" | "reason" | "refund" | "policy" | "success";

const heights: Partial<Record<Page, number>> = {
	reason: 1.4,
	refund: 1.4,
	policy: 2,
};

/** Cancels an appointment: why, where the money goes, and what has come of it. */
export const CancellationFlow = observer(function CancellationFlow({
	isVisible,
	policyData,
	appointmentId,
	cancel_with = "",
	selecteddata = {},
	onClose,
	refreshpage,
	onFailed,
}: CancellationFlowProps) {
	const { appointments } = useStores();
	const { height } = useWindow();
	const [page, setPage] = useState<Page>("reason");
	const [{ reason, text }, setTold] = useDraft<Told>(
		`CancellationFlow ${appointmentId}`,
		() => nothing,
	);
	const [refund, setRefund] = useState<RefundType>();
	const [problem, setProblem] = useState("");
	const [sending, setSending] = useState(false);
	const [summary, setSummary] = useState<CancellationSummary>({});

	const { id, reason: written = "" } = selecteddata;
	useEffect(() => {
		if (!id) return;
		setTold({ reason: { id }, text: written });
		setPage("refund");
	}, [id, written, setTold]);

	/** Whoever opens it anew is asked first. */
	function close() {
		setTold(nothing);
		setRefund(undefined);
		setProblem("");
		setPage("question");
		onClose();
	}

	async function send() {
		if (sending || !reason) return;
		setSending(true);
		const { error, message, response } =
			await appointments.newcancelAppointment({
				apnt_id: appointmentId,
				rsn_id: reason.id,
				payment_type: refund?.id,
				reason: text,
			});
		const cancelled =
			error && (await Promise.race([onFailed?.(), after(PATIENCE, false)]));
		setSending(false);
		if (cancelled) return;
		// The sheet stays, and with it what was chosen and written.
		if (error)
			return TOAST_REF.ShowToastFunction(
				message || getString("smethngwrng"),
				2000,
			);
		setSummary(response ?? {});
		setPage("success");
	}

	function confirmReason() {
		Keyboard.dismiss();
		const missing = reason?.id === WRITTEN && !text.trim();
		setProblem(
			missing ? getString("enter_reason") || "Please Enter Valid Reason" : "",
		);
		if (missing) return;
		const { nonRefundable, refund: choices } = policyData;
		// Nothing to choose means nothing to wait for.
		if (nonRefundable || !choices?.refund_type_list?.length) send();
		else setPage("refund");
	}

	function done() {
		close();
		refreshpage();
	}

	const part = heights[page];
	const over = page === "success";
	return (
		<Sheet
			visible={isVisible}
			place={over ? "center" : "bottom"}
			closesBy={sending || over ? [] : ["backdrop", "back", "swipe"]}
			onClose={close}
			style={part ? { height: height / part } : undefined}
		>
			{page === "question" && (
				<CancelResheduleAlert
					title={getString("cancel_appoint")}
					subtitle={cancel_with}
					nme=""
					modalBtn={(yes) => (yes ? setPage("reason") : close())}
				/>
			)}
			{page === "reason" && (
				<ReasonPage
					{...policyData.reason}
					chosen={reason?.id}
					text={text}
					problem={problem}
					sending={sending}
					onChoose={(next) => {
						setTold({ reason: next, text });
						if (next.id !== WRITTEN) setProblem("");
					}}
					onWrite={(written) => setTold({ reason, text: written })}
					onConfirm={confirmReason}
				/>
			)}
			{page === "refund" && (
				<RefundPage
					{...policyData.refund}
					policy_label={policyData.policy_label}
					chosen={refund?.id}
					sending={sending}
					onChoose={setRefund}
					onPolicyPress={() => setPage("policy")}
					onConfirm={send}
				/>
			)}
			{page === "policy" && (
				<PolicyPage
					policy_list={policyData.policy_list}
					onClose={() => setPage("refund")}
				/>
			)}
			{over && <SummaryPage summary={summary} onDone={done} />}
		</Sheet>
	);
});
