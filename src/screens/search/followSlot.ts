import type { NavigationProp } from "@react-navigation/native";
import type { RouteParams } from "../../navigation/params";
import type { useLater } from "../../navigation/useLater";
import type { ProviderRecord, SessionChoice } from "../../services/search";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";
import { ServicesType as Service } from "../../utility/enums";
import { bookAtOnce } from "./bookAtOnce";
import { type ChosenTime, continueBooking } from "./continueBooking";

type Navigation = Pick<NavigationProp<RouteParams>, "navigate">;

interface Waiting {
	later: ReturnType<typeof useLater>;
	setBusy: (busy: boolean) => void;
	/** The time could not be had; it was taken by someone else, or refused. */
	onRefused: (taken: boolean) => void;
}

interface ListPage extends Waiting {
	/** A certain doctor was asked for. */
	ofKnownDoctor: boolean;
	/** Several visits are planned at once: how many comes first. */
	chooseSession: (row: ProviderRecord) => void;
	/** A consultation's patient may link their insurance first. */
	showInsurance: () => void;
}

/** Books the chosen time while the page waits. */
export async function takeSlot(
	stores: Stores,
	navigation: Navigation,
	page: Waiting,
) {
	page.setBusy(true);
	const outcome = await bookAtOnce(stores, navigation, page.later);
	page.setBusy(false);
	if (outcome !== "booked") page.onRefused(outcome === "taken");
}

function logChoice(
	{ bookings }: Stores,
	{ row: { em, hp }, slot, day }: ChosenTime,
	ofKnownDoctor: boolean,
) {
	if (ofKnownDoctor)
		LOG_EVENT("Book_Again_Slot_Event", {
			service_name: (bookings.serviceUsed || undefined)?.name,
			search_date: day,
			user_id: em?.uid,
			employee_id: hp?.eid,
			employee_name: em?.nme,
			selected_slot_id: slot.slt_id,
			selected_slot_time: slot.strt_tym,
			hospital_name: hp?.en_nm,
			hospital_city: hp?.cty,
		});
	LOG_EVENT("event_select_doctor", {
		slot_id: slot.slt_id,
		doctor_information: em,
		hospital_information: hp,
	});
}

/** From a time that was tapped in a list to the next step, which depends on the service. */
export async function followSlot(
	stores: Stores,
	navigation: Navigation,
	chosen: ChosenTime,
	page: ListPage,
) {
	const { bookings } = stores;
	const { service } = bookings;
	if (
		service === Service.NURSE_SESSION ||
		service === Service.PHYSIOTHERAPIST_SESSION
	) {
		bookings.chooseSlot(chosen.row, chosen.slot, chosen.day);
		page.chooseSession(chosen.row);
	} else if (
		service === Service.BLOOD_DONATION ||
		bookings.getinsuranceReferalFlow
	) {
		bookings.chooseSlot(chosen.row, chosen.slot, chosen.day);
		await takeSlot(stores, navigation, page);
	} else {
		await continueBooking(stores, navigation, chosen, page.showInsurance);
		logChoice(stores, chosen, page.ofKnownDoctor);
	}
}

/** On to the plan of the visits, with the number of them chosen. */
export function planSessions(
	{ bookings, talvo }: Stores,
	navigation: Navigation,
	session: SessionChoice,
) {
	const { doctorBio: row, doctorsBioData, gender } = bookings;
	const { geoLat = 0, geoLng = 0 } = talvo.getLocation;
	bookings.sessionPlan = session;
	navigation.navigate("NurseSessionDetails", {
		req: {
			...(bookings.service === Service.NURSE_SESSION
				? { eid: row?.hp?.eid, gnd: gender }
				: { emp_id: row?.em?.uid }),
			sesn_id: session.sesn_id,
			strt_tym: doctorsBioData.Slot?.strt_tym,
			end_tym: doctorsBioData.Slot?.end_tym,
			date: doctorsBioData.Slot?.day,
			lat: String(geoLat),
			lon: String(geoLng),
		},
	});
}
