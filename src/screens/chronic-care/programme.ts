import type { NavigationProp } from "@react-navigation/native";
import type { RouteParams } from "../../navigation/params";
import type { RelativeRecord } from "../../services/account";
import type { Stores } from "../../stores";
import { PRODUCT_ID, SERVICE_TYPE_ID, USER_TYPE } from "../../utility/enums";
import { followCondition } from "../appointments/cardBookings";
import { beginBooking } from "../home/productRouter";

type Id = string;

/** Of a route that a condition is opened with. */
export interface ConditionOf {
	condition?: Id;
	Type?: Id;
}

interface Wanted extends ConditionOf {
	patient?: RelativeRecord;
	/** Their own doctor's times; otherwise those of the clinics. */
	doctor?: string;
	clinicIds?: Id[];
	/** Whom they have now, which the server takes into account. */
	emp?: string;
	/** The lab visit that it follows. */
	labVisit?: string;
	/** Someone else shall look after the condition. */
	replacing?: boolean;
}

/** Looks for a doctor on video for someone in the programme; nothing of an earlier booking is left. */
export function findDoctor(
	stores: Stores,
	navigation: Pick<NavigationProp<RouteParams>, "navigate">,
	wanted: Wanted,
) {
	const { bookings } = stores;
	const { patient, doctor, clinicIds = [], emp } = wanted;
	beginBooking(stores, {
		productId: PRODUCT_ID.VIDEO_CONSULTATION,
		stid: SERVICE_TYPE_ID.TELEMEDICINE,
		utid: USER_TYPE.DOCTOR,
		video: true,
	});
	bookings.setStepIndex(0);
	bookings.setselectedPateintList(patient?.fn ? [patient] : []);
	const searchType = followCondition(
		bookings,
		doctor,
		{
			...(!doctor && emp && { emp }),
			condition_id: wanted.condition,
			condition_type_id: wanted.Type,
			...(wanted.labVisit && { cdm_lab_parent_id: wanted.labVisit }),
		},
		clinicIds,
	);
	bookings.setisForChangeDoctor(wanted.replacing ?? false);
	navigation.navigate(
		"SearchResults",
		searchType === undefined ? undefined : { searchType },
	);
}
