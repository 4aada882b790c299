import { runInAction, toJS } from "mobx";
import type { ProviderRecord, Slot } from "../../services/search";
import type { ServicesType } from "../../utility/enums";
import { infoOf } from "./kinds";
import { type Booking, type BookingState, newBooking } from "./state";

interface ServiceInfo {
	service?: ServicesType;
	serviceId?: string;
	empTypeId?: string | number;
}

export interface KnownProvider extends ServiceInfo {
	employeeId?: string;
	eid?: string;
}

/** What a new booking begins with as the last one had it: the ways in set the service themselves, or go on with the same. */
const handedOn = [
	"_service",
	"_serviceId",
	"_empTypeId",
	"serviceUsed",
	"stepIndex",
	"showMultiSelect",
	"newLabDesign",
	"_multiSlotAvailable",
	"timeSlots",
	"patientInst",
	"isPhysioVideoAdded",

	// What is counted in lists, and where those lists stand.
	"selectedMultiLabList",
	"pacakgeReq",
	"testReq",
	"tasksReq",
	"totalCount",
	"totalSeletcedIDs",
	"testandPckgcnt",
	"selectedTestList",
	"selectedPackageList",
	"isfromSelectedList",
	"preactCart",
	"isFromPreviousPage",
	"mainScreen",

	"newPatientAdded",
	"shareFlag",
	"showBookAgainFlow",
	"bloodPckgid",
	"bloodSubid",
	"donationSuccess",
	"preEmpUserDetail",
	"wellnessCartStore",
	"bookingId",
] as const satisfies (keyof Booking)[];

/** Beginning, changing and ending a booking. */
export function choices(state: BookingState) {
	function setServiceInfo({ service, serviceId, empTypeId }: ServiceInfo) {
		state._service = service;
		state._serviceId = serviceId;
		state._empTypeId = empTypeId;
	}

	function setTooltipHighlight(
		teleConService: boolean,
		homeSer: boolean,
		linkIns: boolean,
		appTab: boolean,
		medFile: boolean,
	) {
		Object.assign(state, {
			teleConService,
			homeSer,
			linkIns,
			appTab,
			medFile,
		});
	}

	return {
		setServiceInfo,
		/** As it is always booked; a product may bring a provider of its own. */
		setKind: (service: ServicesType) => setServiceInfo(infoOf(service)),
		setBookAgainInfo({ employeeId, eid, ...info }: KnownProvider) {
			runInAction(() => {
				setServiceInfo(info);
				state._employeeId = employeeId;
				state._eid = eid;
			});
		},

		/** A tapped time: the provider, the time and its own day go together. */
		chooseSlot(row: ProviderRecord, slot: Slot, day: string) {
			const { cls_id, entity_id, dept_id } = row;
			runInAction(() => {
				state.doctorBio = row;
				state.searchForDate = day;
				state.isFromNextDaySlotClick = day === row.next_date;
				// A time that an operator's page had handed over is no longer wanted; refills are booked by theirs.
				state.newDoctorFlow = state.forPharamacy;
				state.doctorsBioData = {
					...state.doctorsBioData,
					Slot: { ...slot, day },
					selectedSlot: slot.strt_tym,
					selectedSlotId: slot.slt_id,
					cls_id,
					entity_id,
					dept_id,
				};
			});
		},

		get getTooltipHighlight() {
			const { teleConService, homeSer, linkIns, appTab, medFile } = state;
			return { teleConService, homeSer, linkIns, appTab, medFile };
		},
		setTooltipHighlight,
		setTooltipHigh: () =>
			setTooltipHighlight(false, false, false, false, false),

		/** Links are the link dispatcher's business. */
		deepLinkingHandler(_link: { type?: string }) {},

		/**
		 * Every way into a booking starts here, before it makes its own settings. What
		 * was chosen for an earlier one stays with that, but for the fields in `handedOn`.
		 */
		resetBookingContext() {
			const next = newBooking();
			runInAction(() => {
				for (const field of handedOn)
					Object.assign(next, { [field]: toJS(state[field]) });
				Object.assign(next, {
					_clinicId: "",
					_deptId: "",
					instuntconsultation_prd_id: null,
				});
				state.putInFront(next);
				state.refreshRecentList = true;
			});
		},

		/** After a booking, or on the way home. The home runs it late, when the next choice may already be made: it leaves the service, the day and the provider alone. */
		resetData() {
			runInAction(() =>
				Object.assign(state, {
					error: false,
					loading: false,
					selectedPatientDetails: {},
					peopleOf: {},
					papersOf: {},
					travellers: [],
					shareFlag: false,
					trackingIdSource: {},
					totalCount: 0,
					pacakgeReq: {},
					testReq: {},
					selectedMultiLabList: [],
					preEmpUserDetail: {},
				}),
			);
		},
	};
}
