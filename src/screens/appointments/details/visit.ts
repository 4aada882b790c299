import { makeAutoObservable, observableRef, runInAction } from "mobx";
import type { AppointmentRecord } from "../../../services/appointments";
import type { Stores } from "../../../stores";
import { LOG_EVENT } from "../../../utility/analytics";
import { getSelectedCountry } from "../../../utility/deviceSettings";
import { getString } from "../../../utility/language";
import { TOAST_REF } from "../../../utility/toastRef";

export type VisitState = "Upcoming" | "Completed" | "Cancelled";

async function logView(
	state: VisitState,
	apnt_id: string,
	record: AppointmentRecord,
) {
	LOG_EVENT(`event_appointment_${state}`, {
		apnt_id,
		country: await getSelectedCountry(),
		serviceName: record.service_name,
		status: state,
		product_id: record.prd_id,
		product_name: record.e_info?.prod_name,
	});
}

interface VisitPage {
	state?: VisitState;
	/** Nothing is handed to the bookings while another page, perhaps another booking, lies above. */
	isInFront?: () => boolean;
	/** After each load. */
	onRecord?: (record: AppointmentRecord) => void;
}

/** One appointment as the server tells it, from the first look until its page closes. */
export function createVisit(
	{ appointments, bookings }: Stores,
	apnt_id: string,
	{ state = "Upcoming", isInFront = () => true, onRecord }: VisitPage = {},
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
	let unshared: AppointmentRecord | undefined;
	/** The list of papers lies above, and shares some: what is read meanwhile may be older. */
	let choosing = false;

	const visit = makeAutoObservable(
		{
			record: undefined as AppointmentRecord | undefined,
			loading: true,
			/** Why the appointment cannot be shown. */
			problem: "",
			refreshing: false,
			/** Nothing has been asked yet, or what was known is no longer anybody's to see. */
			forgotten: true,

			/** Begins anew, with nothing on the page meanwhile. */
			renew() {
				Object.assign(visit, { loading: true, problem: "", forgotten: false });
				return load();
			},
			refresh() {
				visit.refreshing = true;
				return load();
			},
			/** Something has happened to the appointment. */
			update: () => load(),
			/** Other pages go on with its day, its shared reports and its source. */
			handOver() {
				if (choosing && isInFront()) {
					choosing = false;
					visit.claimReports();
					load();
				}
				if (!unshared || !isInFront()) return;
				const { source, date, medi_pres_att } = unshared;
				unshared = undefined;
				bookings.trackingIdSource = source ?? {};
				if (date) bookings.setSearchDate(date);
				bookings.setmedicalReportList(medi_pres_att ?? []);
				own = handedOver();
			},
			/** Said as the list of papers opens: on the way back, what it has shared stands. */
			chooseReports() {
				choosing = true;
			},
			/** The list of shared reports has been changed for this visit. */
			claimReports() {
				unshared = undefined;
				own = handedOver();
			},
			/** What the server has told of a change; the rest stays. */
			change(more: Partial<AppointmentRecord>) {
				if (visit.record) visit.record = { ...visit.record, ...more };
			},
			/** Whose appointment it is may not be who looks at the page next. */
			forget() {
				answered = asked + 1;
				Object.assign(visit, {
					record: undefined,
					loading: true,
					forgotten: true,
				});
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
		// A lost connection takes nothing away from the page.
		const lost =
			!found && (Boolean(responce) || !visit.record || visit.loading);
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
		if (state === "Upcoming") unshared = record;
		visit.handOver();
		logView(state, apnt_id, record);
		onRecord?.(record);
	}

	return visit;
}

export type Visit = ReturnType<typeof createVisit>;
