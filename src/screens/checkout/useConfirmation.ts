import { useCallback, useEffect, useState } from "react";
import type { RouteParams } from "../../navigation/params";
import { device } from "../../platform/device";
import { network } from "../../platform/network";
import type { ConfirmationRecord } from "../../services/bookings";
import type { Stores } from "../../stores";
import type { Booking } from "../../stores/bookings/state";
import { confirmBooking } from "../../stores/confirmBooking";
import { useStores } from "../../stores/context";
import { showLockScreenCard } from "../../stores/notification/lockScreenCard";
import { LOG_EVENT } from "../../utility/analytics";
import { ANALYTICS_EVENT, ServicesType as Service } from "../../utility/enums";
import { getString } from "../../utility/language";
import { TOAST_REF } from "../../utility/toastRef";
import { getActivityPayload } from "../../utility/trackingStages";

function recordCleverTapEvent(
	{ authentication }: Stores,
	{ bookingId }: Booking,
	{ eventObj }: ConfirmationRecord,
) {
	for (const [index, entry] of (eventObj ?? []).entries())
		LOG_EVENT(
			index ? "Booking_Confirmed_Additional" : "Booking_Confirmed",
			{
				user_id: authentication.personalData?.uid,
				booking_id: bookingId,
				...entry,
			},
			undefined,
			ANALYTICS_EVENT.CLEVERTAP,
		);
}

const getEventRequestBody = (record: ConfirmationRecord) => ({
	hospital_info: record.hp,
	address: record.address,
	appointmentID: record.appointmentID,
	date: record.date,
	time: record.time,
	pay_notes: record.pay_notes,
	name: record.name,
	amount_paid: record.priceObj?.at(-1)?.value,
	doctor_info: record.em,
	service_name: record.service_name,
	services: record.services,
	reason_attachment: record.reson_att,
	reason: record.reson,
});

/** An iPhone's lock screen follows whoever comes to the patient. */
function followProvider(
	record: ConfirmationRecord,
	service: number | undefined,
) {
	const { live_tracking, appointmentID = "" } = record;
	const utid = record.utid ?? "";
	const visits =
		["2", "3", "4"].includes(utid) ||
		(utid === "1" && service !== Service.VIDEO_CONSULTATION);
	if (device.os !== "ios" || !live_tracking || !visits) return;
	const payload = getActivityPayload(1, utid, appointmentID);
	showLockScreenCard({
		...payload,
		title: record.trackingTitle || payload.trackingTitle,
		serviceTitle: record.service_title || getString("provider_tracking"),
		lines: [
			appointmentID,
			utid === "2" ? "" : getString("assigning_activity"),
			"",
		],
	});
}

/** Nothing that only accompanies a booking may make it look as if it had failed. */
function aside(step: () => void) {
	try {
		step();
	} catch {
		// The booking stands.
	}
}

/** What the servers say of the booking that has just been made. */
export function useConfirmation({
	isMultiSession,
	pay_notes,
	details,
}: NonNullable<RouteParams["NewConfirmation"]>) {
	const stores = useStores();
	const [phase, setPhase] = useState<"loading" | "shown" | "failed">("loading");
	const [record, setRecord] = useState<ConfirmationRecord>({});

	/** Asked for again by itself it may lie under another booking. */
	const [own] = useState(() => stores.bookings.current);

	const load = useCallback(async () => {
		setPhase("loading");
		own.showQuestions = false;
		const {
			_service: service,
			isForInsuranceReferal: referred,
			subscribing,
		} = own;
		const answer = await stores.bookings.inBooking(own, () =>
			confirmBooking(stores),
		);
		if (answer.error) {
			TOAST_REF.ShowToastFunction(answer.message, 2000);
			return setPhase("failed");
		}
		const confirmed = answer.record ?? {};
		setRecord(confirmed);
		setPhase("shown");
		aside(() => recordCleverTapEvent(stores, own, confirmed));
		if (subscribing) return;
		if (referred)
			aside(() =>
				LOG_EVENT("event_confirmation_screen", getEventRequestBody(confirmed)),
			);
		else aside(() => followProvider(confirmed, service));
	}, [own, stores]);

	// biome-ignore lint/correctness/useExhaustiveDependencies: one booking, one confirmation
	useEffect(() => {
		const { bookings } = stores;
		if (isMultiSession) {
			setRecord({ pay_notes, details });
			const timer = setTimeout(() => setPhase("shown"), 1000);
			return () => clearTimeout(timer);
		}
		bookings.setLabAppId("");
		if (bookings.service === Service.CORPORATE_WELLNESS)
			return setPhase("shown");
		load();
	}, []);

	// Paid for, and then the connection was lost: it is asked for again by itself.
	useEffect(() => {
		if (phase !== "failed") return;
		let lost = false;
		return network.subscribe((connected) => {
			if (!connected) lost = true;
			else if (lost) load();
		});
	}, [phase, load]);

	return { phase, record, retry: load };
}
