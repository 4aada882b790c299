import { openAbove } from "../../navigation/service";
import type { PushPayload } from "../../services/notifications";
import { PRODUCT_ID, ServicesType } from "../../utility/enums";
import { languagePart, withSession } from "../../utility/webAddress";
import { bookings } from "../bookings";
import { type Open, openOrder } from "../pharmacyOrder";
import { talvo } from "../talvo";
import { pageOfKind } from "./pages";

const open = openAbove as Open;

const isAddress = (text?: string): text is string => (text?.length ?? 0) > 1;

const ownPage = async (url: string) =>
	(await withSession(url)) + languagePart(talvo.getLanguage);

interface Ways {
	/** The page that the record points to. */
	url?: string;
	/** Hands a link request to the dispatcher. */
	dispatch: (record: PushPayload) => Promise<void>;
	/** For a record that only ends the list it stands in. */
	close?: () => void;
	/** The record's appointment is on screen by now. */
	visitIsOpen?: boolean;
}

/**
 * Opens what an in-app notification points to, whether it was tapped in the tray
 * or in the list. False when its appointment has nothing to show, or waits for a
 * payment: then it is too early to ask for a rating.
 */
export async function openInApp(
	record: PushPayload,
	{ url, dispatch, close, visitIsOpen }: Ways,
): Promise<boolean> {
	const page = pageOfKind(record);
	if (page) {
		await page(record);
		return true;
	}
	const { url_type, uc_url, apnt_id, prd_id } = record;
	if (url_type === "payment") {
		// What lies below may be another booking: this one ends and is confirmed by itself.
		bookings.resetBookingContext();
		// Nothing tells whether it is at home or on video.
		bookings.setServiceInfo({
			service:
				record.prod_id === PRODUCT_ID.CAREGIVER
					? ServicesType.CAREGIVER
					: (Number(record.utid) as ServicesType),
		});
		// Given up, its time is released under that name.
		bookings.productId = record.prod_id ?? prd_id ?? "";
		open("Payment", { paymentUrl: uc_url, bookingid: apnt_id, alone: true });
		return false;
	}
	if (isAddress(url)) {
		open("CommonWebFile", { url: await ownPage(url) });
	} else if (isAddress(uc_url)) {
		if (url_type === "file")
			open("AttachmentViewFile", { attachment: { name: "", url: uc_url } });
		if (url_type === "page")
			open("CommonWebFile", { url: await ownPage(uc_url) });
	} else if (apnt_id) {
		if (visitIsOpen) return true;
		const { status } = record;
		const visit = { apnt_id, notificationKey: true };
		if (!status) {
			if (prd_id === PRODUCT_ID.KIDS_VACCINATION) {
				open("VaccineReport", { relationData: record, isFromProgram: true });
				return true;
			}
			if (record.isseesion) close?.();
			return false;
		}
		if (status === "3" && (record.resch || record.cancel))
			open("ChangeAppointmentStatus", record);
		else if (status === "3")
			open("UpcomingScreen", { ...visit, key: "Upcoming" });
		else open(status === "5" ? "CancelledScreen" : "CompletedScreen", visit);
	} else if (record.service_type_id !== undefined) {
		await dispatch(record);
	} else if ((record.prescription_id || record.order_id) && record.status) {
		openOrder(record, { fromDashboard: true, open });
	}
	return true;
}
