import { makeAutoObservable, observableRef, runInAction } from "mobx";
import type { AppointmentRecord } from "../../../services/appointments";
import type { Stores } from "../../../stores";
import { LOG_EVENT } from "../../../utility/analytics";
import { getSelectedCountry } from "../../../utility/deviceSettings";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";

async function logView(apnt_id: string, record: AppointmentRecord) {
	LOG_EVENT("event_appointment_Upcoming", {
		apnt_id,
		country: await getSelectedCountry(),
		serviceName: record.service_name,
		status: "Upcoming",
		product_id: record.prd_id,
		product_name: record.e_info?.prod_name,
	});
}

/** One appointment as the server tells it, from the first look until its page closes. */
export function createVisit(
	{ appointments, bookings }: Stores,
	apnt_id: string,
) {
	let asked = 0;
	let answered = 0;
	const handedOver = () => {
		const { trackingIdSource, searchForDate, medicalReportList } = bookings;
		return { trackingIdSource, searchForDate, medicalReportList };
	};
	/** Of a booking below, which goes on once this page has closed. */
	const below = handedOver();
	let own = below;

	const visit = makeAutoObservable(
		{
			record: undefined as AppointmentRecord | undefined,
			loading: true,
			/** Why the appointment cannot be shown. */
			problem: "",
			refreshing: false,

			/** Begins anew, with nothing on the page meanwhile. */
			renew() {
				Object.assign(visit, { loading: true, problem: "" });
				return load();
			},
			refresh() {
				visit.refreshing = true;
				return load();
			},
			/** Something has happened to the appointment. */
			update: () => load(),
			/** Whose appointment it is may not be who looks at the page next. */
			forget() {
				answered = asked + 1;
				Object.assign(visit, { record: undefined, loading: true });
			},
			close() {
				answered = Number.POSITIVE_INFINITY;
				// What has begun from here, or ended, has values of its own.
				const { medicalReportList, trackingIdSource } = handedOver();
				if (
					own !== below &&
					medicalReportList === own.medicalReportList &&
					trackingIdSource === own.trackingIdSource
				)
					runInAction(() => Object.assign(bookings, below));
				own = below;
			},
		},
		{ record: observableRef },
	);

	async function load() {
		asked += 1;
		const turn = asked;
		const { error, message, responce } =
			await appointments.multiPatientAppointmentHistory({ value: apnt_id });
		// The page tells something newer by now, or has closed.
		if (turn < answered) return;
		answered = turn;

		const record = responce?.data as AppointmentRecord | undefined;
		const found = !error && Boolean(record);
		// A lost connection takes nothing away that is known already.
		const lost = !found && (Boolean(responce) || !visit.record);
		runInAction(() => {
			Object.assign(visit, {
				loading: false,
				refreshing: false,
				problem: lost ? message || getString("smethngwrng") : "",
			});
			if (found && record) keep(record);
		});
		// Where the page has nothing else to show, it says so itself.
		if (error && !lost) TOAST_REF.ShowToastFunction(message, 2000);
	}

	function keep(record: AppointmentRecord) {
		visit.record = record;
		bookings.trackingIdSource = record.source ?? {};
		if (record.date) bookings.setSearchDate(record.date);
		bookings.setmedicalReportList(record.medi_pres_att ?? []);
		own = handedOver();
		logView(apnt_id, record);
	}

	return visit;
}

export type Visit = ReturnType<typeof createVisit>;
