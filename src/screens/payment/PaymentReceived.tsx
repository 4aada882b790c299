import type { StackNavigationProp } from "@react-navigation/stack";
import type { RouteParams } from "../../navigation/params";
import { toHome } from "../../navigation/service";
import { useBackPress } from "../../navigation/useBackPress";
import { isRTL } from "../../platform/direction";
import { useStores } from "../../stores/context";
import { getString } from "../../utility/language";
import { leaveBooking } from "./leaveBooking";
import { OutcomePage } from "./OutcomePage";

const texts = isRTL
	? {
			title: "استلمنا دفعتك",
			note: "شكراً لك، لا حاجة للدفع مرة أخرى. تجد حجوزاتك في صفحة المواعيد.",
		}
	: {
			title: "We have received your payment",
			note: "Thank you. There is no need to pay again. You find what you have booked in your appointments.",
		};

/** Ends a payment whose own last page is not built yet. */
export function PaymentReceived({
	navigation,
}: {
	navigation: StackNavigationProp<RouteParams>;
}) {
	const stores = useStores();
	function leave(tab?: "AppointmentScreen") {
		leaveBooking(stores);
		toHome(navigation, tab);
	}
	useBackPress(() => leave());
	return (
		<OutcomePage
			icon="confirmationCircleIcon"
			size={110}
			title={texts.title}
			message={texts.note}
			onBack={() => leave()}
			ways={[
				{
					title: getString("my_booking"),
					go: () => leave("AppointmentScreen"),
				},
				{ title: getString("home"), go: () => leave() },
			]}
		/>
	);
}
