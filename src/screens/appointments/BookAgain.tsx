import type { StackNavigationProp } from "@react-navigation/stack";
import { useState } from "react";
import { CardButton } from "../../components/CardButton";
import { LocationModal } from "../../components/LocationModal";
import type { RouteParams } from "../../navigation/params";
import type { AppointmentRecord } from "../../services/appointments";
import { useStores } from "../../stores/context";
import { LOG_EVENT } from "../../utility/analytics";
import {
	SERVICE_TYPE_ID,
	SearchType,
	ServicesType,
	USER_TYPE,
} from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { loadCatalogue } from "../home/catalogue";
import {
	beginBooking,
	type Choice,
	findCatalogueProduct,
} from "../home/productRouter";
import { ServiceRoad } from "../home/ServiceRoad";
import { isWithinReach } from "../search/reach";

interface BookAgainProps {
	appointmentdetails: AppointmentRecord;
	navigation: StackNavigationProp<RouteParams>;
	/** On the card of a list. */
	isfromAppointmentList?: boolean;
	/** On the page of a completed visit. */
	isforcompletedetails?: boolean;
	/** Told while the server looks whether the doctor comes to the place. */
	showLoader?: (busy: boolean) => void;
}

/** Books the same doctor, or the same service, once more. */
export function BookAgain({
	appointmentdetails: item,
	navigation,
	isfromAppointmentList,
	isforcompletedetails,
	showLoader,
}: BookAgainProps) {
	const stores = useStores();
	const { bookings, common } = stores;
	const [isLocation, setIsLocation] = useState(false);
	const [again, setAgain] = useState<Choice>();
	const productId = item.prod_id || item.prd_id;
	const { stid, utid, uid, eid, apnt_id } = item;
	const isVideo = stid === SERVICE_TYPE_ID.TELEMEDICINE;
	const sameDoctor = {
		service: isVideo
			? ServicesType.VIDEO_CONSULTATION
			: ServicesType.HOME_VISIT_CONSULTATION,
		serviceId: stid,
		empTypeId: utid,
		employeeId: uid,
		eid,
	};

	const openResults = (searchType: number) =>
		navigation.navigate("SearchResults", { searchType });

	/** Opens the service as if it had been tapped on the home, over whatever lies below. */
	async function bookService() {
		const { error, message } = await loadCatalogue(stores);
		const product = findCatalogueProduct(stores, productId);
		if (product) setAgain({ product });
		else
			TOAST_REF.ShowToastFunction(
				error ? message : getString("no_active_service"),
				3000,
			);
	}

	function press() {
		if (utid !== USER_TYPE.DOCTOR) return bookService();
		common.chooseTab();
		beginBooking(stores, {
			productId,
			name: item.prod_name,
			stid,
			utid,
			video: isVideo,
		});
		bookings.serviceUsed = { ...sameDoctor, booking_steps: 3 };
		bookings.setStepIndex(0);
		if (!isVideo) return setIsLocation(true);
		bookings.setRebookAppId(apnt_id ?? "");
		bookings.setBookAgainInfo(sameDoctor);
		LOG_EVENT("event_appointment_BookAgain", sameDoctor);
		openResults(SearchType.BOOK_AGAIN);
	}

	async function onLocationConfirm() {
		common.SetIsLocationUpdate(false);
		setIsLocation(false);
		bookings.setKind(
			item.drNewFlow
				? ServicesType.HOME_VISIT_PROVIDER
				: ServicesType.HOME_VISIT_CONSULTATION,
		);
		bookings.setDeptId(item.dept_id);
		if (item.drNewFlow) return openResults(SearchType.NORMAL);

		showLoader?.(true);
		const near = await isWithinReach(stores, item);
		showLoader?.(false);
		if (!near || !navigation.isFocused()) return;
		bookings.setBookAgainInfo(sameDoctor);
		openResults(SearchType.BOOK_AGAIN);
	}

	const onDetails = !isfromAppointmentList && isforcompletedetails;
	const filled = isfromAppointmentList || (onDetails && isVideo);
	return (
		<>
			<CardButton
				tall
				outlined={!filled}
				icon={filled ? "reBookIkon" : undefined}
				title={
					onDetails && isVideo
						? getString("rebook_doctor") || "Rebook doctor"
						: getString("re_book")
				}
				onPress={press}
			/>
			{again && <ServiceRoad choice={again} />}
			{isLocation && (
				<LocationModal
					isLocation
					onBackClick={() => setIsLocation(false)}
					onLocationConfirm={onLocationConfirm}
				/>
			)}
		</>
	);
}
