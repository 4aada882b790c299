import type { NavigationProp } from "@react-navigation/native";
import type { RouteParams } from "../../navigation/params";
import type { Clinic, SymptomCard } from "../../services/search";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";
import {
	PRODUCT_ID,
	SERVICE_TYPE_ID,
	ServicesType as Service,
	USER_TYPE,
} from "../../utility/enums";
import { getString } from "../../utility/language";
import { getToken } from "../../utility/tokenUtil";
import { tokenPart } from "../../utility/webAddress";

const VIDEO = PRODUCT_ID.VIDEO_CONSULTATION;

/** From a clinic to what books it: its doctors, its own web page, a doctor right now, or the guide through symptoms. */
export async function chooseClinic(
	{ bookings, common, socket }: Stores,
	navigation: Pick<NavigationProp<RouteParams>, "navigate">,
	clinic: Partial<Clinic> & SymptomCard,
) {
	const { id, name = "", url } = clinic;
	bookings.setClinicName(name);
	bookings.setforPharamacy(false);
	// Of a time that another clinic's own page had handed over.
	bookings.setNewDoctorFlow(false);
	const used = bookings.serviceUsed || {};

	if (url) {
		bookings.productId = VIDEO;
		const { booking_steps } = used;
		const session = await tokenPart(url);
		navigation.navigate("WebPage", {
			url: `${url}&prd_id=${VIDEO}&booking_steps=${booking_steps}${session}`,
			serviceData: {
				stid: SERVICE_TYPE_ID.TELEMEDICINE,
				utid: USER_TYPE.DOCTOR,
				prd_id: VIDEO,
				booking_steps,
			},
		});
		return;
	}

	socket.instuntConsultation = {};
	bookings.setClinicId(id);
	LOG_EVENT("event_search_service", {
		service_id: bookings.serviceId,
		service_name: getString(
			bookings.service === Service.VIDEO_CONSULTATION
				? "video_consultation"
				: "hv",
		),
		clinic_id: id,
		clinic_name: name,
	});
	bookings.refreshPage = false;

	const begin = (booking_steps: number, stepIndex: number) => {
		bookings.serviceUsed = { ...used, booking_steps };
		bookings.setStepIndex(stepIndex);
	};
	if (clinic.is_consult_now) {
		bookings.setInstuntconsultation_prd_id(VIDEO);
		begin(3, 1);
		if (await getToken()) return navigation.navigate("CommonPatientDetails");
		common.navigationScreen = "CommonPatientDetails";
		return navigation.navigate("AuthFlow");
	}
	bookings.setInstuntconsultation_prd_id(null);
	if (clinic.is_symptom) {
		// The guide finds the clinics; its card is none.
		bookings.setClinicId("");
		begin(5, 2);
		bookings.setClinicName(getString("doctors_for_you") || "Doctors For You");
		bookings.setSymptomStore({ showAnimatedLoader: true });
		return navigation.navigate("DCSymptoms");
	}
	begin(4, 1);
	navigation.navigate("SearchResults");
}
