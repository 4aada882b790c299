import { useRef, useState } from "react";
import { goBackBy, toHome } from "../../../navigation/service";
import type { TicketRequest } from "../../../services/pharmacy";
import { useStores } from "../../../stores/context";
import { TOAST_REF } from "../../../utility/toastRef";
import type { OrderPageProps } from "../OrderFrame";

/** Sends a request for help with an order, once, and goes on from its confirmation. */
export function useTicket(
	{ orderId, navigation, params }: OrderPageProps,
	/** Screens from here down to the one below the order. */
	steps: number,
) {
	const { pharmacy } = useStores();
	const [busy, setBusy] = useState(false);
	const [sent, setSent] = useState(false);
	const sending = useRef(false);
	const fromNewPresc = params.fromNewPresc === true;

	async function send(ticket: Omit<TicketRequest, "order_id">) {
		if (sending.current) return;
		sending.current = true;
		setBusy(true);
		const { error, message } = await pharmacy.createTicket({
			order_id: orderId,
			...ticket,
		});
		sending.current = false;
		setBusy(false);
		if (error) TOAST_REF.ShowToastFunction(message || undefined, 2000);
		else setSent(true);
	}
	function dismiss() {
		setSent(false);
		pharmacy.stepDone();
		if (fromNewPresc) goBackBy(navigation, steps);
	}

	return {
		busy,
		send,
		confirmation: {
			showModel: sent,
			fromNewPresc,
			goToHome() {
				setSent(false);
				toHome(navigation);
			},
			goToList: dismiss,
			dismissModel: dismiss,
		},
	};
}
