import type { NavigationProp } from "@react-navigation/native";
import type { RouteParams } from "../../navigation/params";
import { _goto, navigationRef } from "../../navigation/service";
import type { useLater } from "../../navigation/useLater";
import type { Stores } from "../../stores";
import type { PrebookResult } from "../../stores/bookings/preBooking";
import { LOG_EVENT } from "../../utility/analytics";
import { SERVICE_TYPE_ID, ServicesType as Service } from "../../utility/enums";
import { TOAST_REF } from "../../utility/toastRef";
import { bookOnce } from "./bookOnce";

const TAKEN = 1003;
const NOTHING_TO_PAY = 1008;

/**
 * Blood donations and insurance referrals know their patient already: the chosen time
 * is taken at once, and the payment page follows. Tells what became of it.
 */
export async function bookAtOnce(
	stores: Stores,
	navigation: Pick<NavigationProp<RouteParams>, "navigate">,
	later: ReturnType<typeof useLater>,
): Promise<"booked" | "taken" | "refused"> {
	const { authentication, bookings, talvo } = stores;
	const { current: own, service } = bookings;
	const donation = service === Service.BLOOD_DONATION;
	const onVideo = service === Service.VIDEO_CONSULTATION;
	const { geoLat, geoLng, currLocationDetails } = talvo.getLocation;
	const place = {
		lat: String(geoLat ?? "0.0"),
		lng: String(geoLng ?? "0.0"),
		currLocationDetails: onVideo ? "0.0" : currLocationDetails,
	};
	const result = await bookOnce(stores, own, () =>
		donation
			? bookings.preBookBdpAppointemnt(place)
			: bookings.preBookAppointment(place),
	);
	if ("found" in result) {
		later(0, result.found);
		return "booked";
	}
	const byReference = service === Service.HOME_VISIT_PROVIDER;
	const booked = result.status || result.dataStatus === NOTHING_TO_PAY;
	if (!booked) {
		const taken = result.dataStatus === TAKEN;
		// The dialog over the page says that the session is over.
		if (!authentication.sessionExpired)
			TOAST_REF.ShowToastFunction(result.message ?? "", 2000);
		return taken ? "taken" : "refused";
	}

	// Someone may be at another page by now, which keeps its place until they come back.
	later(0, () => {
		if (result.dataStatus === NOTHING_TO_PAY) {
			// The insurance pays for everything: it is booked already.
			bookings.bookingId =
				byReference || onVideo ? result.ref_id : result.bookingid;
			return _goto(navigationRef, "NewConfirmation", true);
		}
		pay(result);
	});
	return "booked";

	function pay({ paymentLink: paymentUrl, bookingid, ref_id }: PrebookResult) {
		if (donation)
			return navigation.navigate("Payment", { paymentUrl, bookingid });
		bookings.setInsuranceCovered(false);
		LOG_EVENT("event_patient_details", {
			service_type_id: onVideo
				? SERVICE_TYPE_ID.TELEMEDICINE
				: SERVICE_TYPE_ID.HOME,
			emp_type_id: service,
			referal_id: bookings.getReferalid,
			insuranceReferal: true,
		});
		navigation.navigate("Payment", {
			paymentUrl,
			bookingid: byReference ? ref_id : bookingid,
			ref_id,
		});
	}
}
