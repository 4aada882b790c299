import { isObservableProp, runInAction } from "mobx";
import type { ProviderRecord, Slot } from "../../services/search";
import { today } from "../../utility/calendars";
import { common } from "../common";
import type { BookingState } from "./state";

interface ServiceInfo {
	service?: number;
	serviceId?: string;
	empTypeId?: string | number;
}

export interface KnownProvider extends ServiceInfo {
	employeeId?: string;
	eid?: string;
}

/** Lists that are out of date stay so, whichever booking is put back. */
const toLoadAgain = new Set([
	"refreshPage",
	"refreshAppointmentList",
	"refreshRecentList",
]);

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
		 * Every way into a booking starts here, before it makes its own settings:
		 * nothing of an earlier booking may reach the next one.
		 */
		resetBookingContext() {
			runInAction(() =>
				Object.assign(state, {
					// First: whoever watches it still finds the booking that ends here.
					begun: state.begun + 1,
					isForInsuranceReferal: false,
					isInsuranceCovered: false,
					isInsurance: false,
					isreferalTravelNeeded: false,
					refferalId: "",
					_referalAppId: "",
					selectedReferalList: [],
					categoryid: undefined,

					weightLoss: false,
					forPharamacy: false,
					isForchronicDisease: false,
					isForChangeDoctor: false,
					newLabFollowup: false,
					chronicReq: {},
					symptomStore: {},

					followupreq: {},
					rebookAppId: "",
					labAppId: "",
					fromLabflow: "",
					instuntconsultation_prd_id: null,
					consultDoctor: false,
					consultPatient: {},
					consultType: "4",

					newDoctorFlow: false,
					sessionPrebookreq: {},
					sessionRequest: {},
					sessionPlan: undefined,
					careGiverTask: {},
					showNewPop: false,
					showQuestions: false,
					showInsurnacePopup: false,
					medicalPresc: {},
					paymentFailed: false,
					isAddmore: false,
					previousAppointentId: "",

					searchForDate: today(),
					isFromNextDaySlotClick: false,
					_duration: undefined,
					gender: "A",
					_clinicId: "",
					clinicName: "",
					_deptId: "",

					_employeeId: undefined,
					_eid: undefined,
					doctorBio: undefined,
					doctorsBioData: {},
					_tasks: undefined,
					_treatments: undefined,
					treatmentNames: [],
					_tests: undefined,
					_packages: undefined,
					prebookTests: undefined,
					isPackage: undefined,

					selectedPatientDetails: { reportAttachments: [] },
					selectedPatientInfo: {},
					selectedPatientList: [],
					selectedLabtechPatientList: [],
					medicalReportList: [],

					refreshRecentList: true,
				}),
			);
			// What was recorded for one visit is nobody's business at the next.
			common.setAudioPath("");
			common.isAudioRecording = false;
		},

		/** The booking as it stands; what this returns puts it back after another one, or the end of the session, has come over it. */
		keepContext() {
			const kept = Object.fromEntries(
				Object.entries(state).filter(
					([field]) =>
						isObservableProp(state, field) && !toLoadAgain.has(field),
				),
			);
			const { AudioPath } = common;
			return () =>
				runInAction(() => {
					Object.assign(state, kept);
					state.resetError();
					common.setAudioPath(AudioPath);
				});
		},

		/** After a booking, or on the way home. The home runs it late, when the next choice may already be made: it leaves the service, the day and the provider alone. */
		resetData() {
			runInAction(() =>
				Object.assign(state, {
					error: false,
					loading: false,
					selectedPatientDetails: {},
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
