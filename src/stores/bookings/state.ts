import { makeAutoObservable, observableRef } from "mobx";
import type {
	DepartmentRecord,
	ProductRecord,
	RelativeRecord,
} from "../../services/account";
import type {
	BookingPatient,
	BookingRequest,
	ReportAttachment,
	SelectionItem,
	SharedReport,
} from "../../services/bookings";
import type { LocationRecord } from "../../services/geocoding";
import type { VoucherDetail, WellnessPackage } from "../../services/programs";
import type {
	ProviderRecord,
	SessionChoice,
	Slot,
	TrackingSource,
} from "../../services/search";
import { today } from "../../utility/calendars";
import type { ServicesType } from "../../utility/enums";
import { common, newNote } from "../common";
import { flowFlags } from "../flow";
import { type Placed, talvo } from "../talvo";

/** What the patient step gathers. */
export interface PatientChoice {
	patientData?: BookingPatient;
	patientName?: string;
	rel_id?: string;
	/** "Myself" for the account holder; anything else is a relative. */
	relation?: string;
	patientIndex?: number;
	symptomReason?: string;
	/** Address of the uploaded voice note. */
	audioUrl?: string;
	reportAttachments?: ReportAttachment[];
	passport_no?: string;
	passport_fname?: string;
	passport_lname?: string;
	passport_dob?: string;
}

/** Details of the chosen provider, with the slot that was tapped. */
export interface ChosenSlot extends ProviderRecord {
	/** With the day it was listed under, which the lists' own day may leave. */
	Slot?: Slot & { day?: string };
	selectedSlot?: string;
	selectedSlotId?: string | number;
	uid?: string;
	eid?: string;
}

export interface ChronicContext {
	condition_id?: string;
	condition_type_id?: string;
	cdm_lab_parent_id?: string;
	read_result?: unknown;
	clinicIds?: unknown;
	emp?: string;
}

export type Counts = Record<string, number>;

type Service = string | number | undefined;

const noPapers: SharedReport[] = [];

/** One booking, as far as its pages have come. */
const booking = () => ({
	/** The account that it was made in: whoever signs in next gets none of it. */
	owner: undefined as string | undefined,
	/** What was recorded for it. */
	note: newNote(),
	/** Where someone shall come to: at first what was chosen last. `talvo.getLocation` is that of the booking in front. */
	place: (talvo.hasChosenLocation ? talvo.getLocation : undefined) as
		| LocationRecord
		| undefined,
	partOf: undefined as Placed | undefined,

	// What is being booked.
	_service: undefined as ServicesType | undefined,
	_serviceId: undefined as string | undefined,
	_empTypeId: undefined as Service,
	productId: "",
	productName: undefined as string | undefined,
	/** Holds at least `booking_steps`; assign a copy, never write into the catalogue's record. */
	serviceUsed: "" as ProductRecord | "",
	stepIndex: 0,
	showMultiSelect: true,
	allowMultiplePatient: true,
	showQuestions: false,
	newLabDesign: false,
	_multiSlotAvailable: undefined as boolean | undefined,
	weightLoss: false,
	forPharamacy: false,

	// The day and the filters.
	searchForDate: today(),
	gender: "A",
	_deptId: undefined as string | undefined,
	_clinicId: undefined as string | undefined,
	clinicName: "",
	specialitySelected: undefined as DepartmentRecord | undefined,
	_duration: undefined as string | number | undefined,
	symptomStore: {} as { cli_ids?: unknown; [field: string]: unknown },
	isFromNextDaySlotClick: false,

	// The provider and the slot.
	doctorsBioData: {} as ChosenSlot,
	doctorBio: undefined as ProviderRecord | undefined,
	_employeeId: undefined as string | undefined,
	_eid: undefined as string | undefined,
	/** Comes with the search and goes back with the booking. */
	trackingIdSource: {} as TrackingSource | undefined,
	showInsurnacePopup: false as boolean | undefined,
	medicalPresc: {} as { title?: string },
	timeSlots: undefined as unknown,
	patientInst: undefined as ProviderRecord | undefined,

	// Tests, packages, tasks, treatments.
	_tests: undefined as unknown[] | undefined,
	_packages: undefined as unknown[] | undefined,
	isPackage: undefined as boolean | undefined,
	prebookTests: undefined as unknown[] | undefined,
	_tasks: undefined as string[] | undefined,
	_treatments: undefined as string[] | undefined,
	/** What the chosen treatments are called, which no later answer tells. */
	treatmentNames: [] as string[],
	careGiverTask: {} as Record<string, unknown>,
	isPhysioVideoAdded: false,
	previousAppointentId: "",
	/** Cancelling its payment must not release the visit that the items are added to. */
	isAddmore: false,
	selectedMultiLabList: [] as SelectionItem[],
	pacakgeReq: {} as Counts,
	testReq: {} as Counts,
	tasksReq: {} as Counts,
	totalCount: 0,
	totalSeletcedIDs: [] as SelectionItem[],
	testandPckgcnt: 0,
	selectedTestList: [] as SelectionItem[],
	selectedPackageList: [] as SelectionItem[],
	isfromSelectedList: false,
	preactCart: false,
	showNewPop: false,
	isFromPreviousPage: false,
	mainScreen: true,

	// Who it is for.
	selectedPatientDetails: { reportAttachments: [] } as PatientChoice,
	/** Who was chosen last, also while nobody is. */
	accepted: undefined as string | undefined,
	selectedPatientInfo: {} as BookingPatient,
	/** Offered by the patient step in place of the whole family. */
	selectedPatientList: [] as BookingPatient[],
	selectedLabtechPatientList: [] as BookingPatient[],
	/** Of several items: the people given to each, by the item's kind and id. */
	peopleOf: {} as Record<string, string[]>,
	newPatientAdded: false,
	shareFlag: false,
	/** Which of its pages has a file on its way that is still wanted; it may have closed since. */
	uploading: undefined as string | undefined,
	/** Whoever travels with their result, as their passports name them. */
	travellers: [] as RelativeRecord[],
	/** Papers of earlier visits that the provider shall see, by the person whose they are. */
	papersOf: {} as Record<string, SharedReport[]>,
	/** Nobody's papers go along for another; they are still there when their owner is chosen again. */
	get medicalReportList(): SharedReport[] {
		return this.papersOf[this.selectedPatientDetails.rel_id ?? ""] ?? noPapers;
	},
	set medicalReportList(papers) {
		this.papersOf[this.selectedPatientDetails.rel_id ?? ""] = papers;
	},

	// Insurance referrals, insurance.
	isForInsuranceReferal: false,
	refferalId: "",
	_referalAppId: "",
	selectedReferalList: [] as unknown[],
	isreferalTravelNeeded: false,
	isInsuranceCovered: false,
	categoryid: undefined as string | undefined,
	isInsurance: false,
	/** Children are vaccinated on insurance only, unless the server asks for none. */
	insuranceOptional: false,

	// Chronic care.
	isForchronicDisease: false,
	chronicReq: {} as ChronicContext,
	isForChangeDoctor: false,
	newLabFollowup: false,

	// Follow-ups and booking again.
	followupreq: {} as { id?: string; [field: string]: unknown },
	rebookAppId: "",
	labAppId: "",
	showBookAgainFlow: false,

	// Bookings that begin with the slot; sessions.
	newDoctorFlow: false,
	sessionPrebookreq: {} as BookingRequest,
	sessionRequest: {} as BookingRequest,
	/** How many visits were chosen, and what they cost together. */
	sessionPlan: undefined as SessionChoice | undefined,

	// Instant consultation, consultation before another booking.
	instuntconsultation_prd_id: "" as string | null,
	fromLabflow: "",
	consultDoctor: false,
	consultPatient: {} as { rel_id?: string; isInsurance?: boolean },
	consultType: "4",

	// Blood donation, pre-employment, corporate wellness.
	bloodPckgid: "",
	bloodSubid: "",
	donationSuccess: {} as Record<string, unknown>,
	/** The voucher that pays for a check before an employment, and whom it is for. */
	preEmpUserDetail: {} as NonNullable<VoucherDetail["voucher"]>,
	wellnessCartStore: [] as WellnessPackage[],
	/** What a company has written so far in its request for these. */
	wellnessRequest: {} as Record<string, string>,

	/** What is being paid and confirmed is a subscription to a family doctor. */
	subscribing: false,
	subscriptionId: "",

	bookingId: undefined as string | undefined,
	/** The slot was taken meanwhile: the results load again. */
	paymentFailed: false,
});

export type Booking = ReturnType<typeof booking>;

export const newBooking = (): Booking => makeAutoObservable(booking());

/** What has nothing to do with any one booking. */
const around = () => ({
	...flowFlags(),

	/** The booking in progress. Every page of one puts its own here when it comes to the front. */
	current: newBooking(),
	/** What was recorded for it comes along, and the place that was chosen for it. */
	putInFront(booking: Booking) {
		this.current = booking;
		common.note = booking.note;
		talvo.putInFront(booking);
	},
	/** Back to a booking that another one, or the end of the session, has come over. */
	goOnWith(booking: Booking) {
		this.putInFront(booking);
		if (booking.place) talvo.takePlace(booking.place);
		this.resetError();
	},
	/** For whatever ends late: runs a step on the booking that it belongs to, whichever is in front by then. */
	inBooking<T>(booking: Booking, step: () => T): T {
		const front = this.current;
		if (booking === front) return step();
		this.putInFront(booking);
		try {
			return step();
		} finally {
			// The step may have begun another one.
			if (this.current === booking) this.putInFront(front);
		}
	},

	// The guide on the home highlights one of these at a time.
	teleConService: false,
	homeSer: false,
	linkIns: false,
	appTab: false,
	medFile: false,

	// Lists to load again when they next gain focus.
	refreshPage: false,
	refreshAppointmentList: true,
	refreshRecentList: true,
});

type Fields = ReturnType<typeof around> & Booking;

/** Other names under which the fields are read. They are the operator's interface to delivered
 * components; new code reads the field itself, unless that begins with an underscore. */
const readers = {
	service: "_service",
	serviceId: "_serviceId",
	empTypeId: "_empTypeId",
	tests: "_tests",
	packages: "_packages",
	getSelectedTask: "_tasks",
	getEmployeeId: "_employeeId",
	getClinicId: "_clinicId",
	getClinicName: "clinicName",
	getSearchForDate: "searchForDate",
	getStepIndex: "stepIndex",
	getproductName: "productName",
	getMultiSelect: "showMultiSelect",
	getAllowPatient: "allowMultiplePatient",
	showQuestionsModal: "showQuestions",
	getNewLabDesign: "newLabDesign",
	isForweightLoss: "weightLoss",
	getforPharamacy: "forPharamacy",
	getselectedItem: "doctorBio",
	getInsurancePopup: "showInsurnacePopup",
	getMedicalPresc: "medicalPresc",
	getSymptomStore: "symptomStore",
	getSelectedPatient: "selectedPatientInfo",
	getSlectedPatienList: "selectedPatientList",
	getSelectedLabtechPatientList: "selectedLabtechPatientList",
	getMedicalReportList: "medicalReportList",
	getCareGiverTask: "careGiverTask",
	getinsuranceReferalFlow: "isForInsuranceReferal",
	getReferalid: "refferalId",
	getInsuranceCovered: "isInsuranceCovered",
	getCategoryid: "categoryid",
	getChronicReq: "chronicReq",
	getLabFollowup: "newLabFollowup",
	getfollowupreq: "followupreq",
	getlabAppId: "labAppId",
	getNewDoctorFlow: "newDoctorFlow",
	getSessionReq: "sessionPrebookreq",
	isForConsult: "consultDoctor",
	getConsultPatient: "consultPatient",
	getBloodSubId: "bloodSubid",
	getDontaionSucess: "donationSuccess",
	getPreEmpUserDetail: "preEmpUserDetail",
	getWellnessCartStore: "wellnessCartStore",
	getAppointmentListStatus: "refreshAppointmentList",
	getrefreshRecentList: "refreshRecentList",
	getSelectedMultiLabList: "selectedMultiLabList",
	getSelectedIDs: "totalSeletcedIDs",
	getTotalSelectedCount: "totalCount",
	getTestandPackageCount: "testandPckgcnt",
	getPreactCart: "preactCart",
	getNewPop: "showNewPop",
	isMainScreen: "mainScreen",
	getIsFromPreviousPage: "isFromPreviousPage",
} as const satisfies Record<string, keyof Fields>;

/** Each sets one field, for the same components: new code assigns to the field. */
const setters = {
	setService: "_service",
	setServiceId: "_serviceId",
	setDeptId: "_deptId",
	setClinicId: "_clinicId",
	setClinicName: "clinicName",
	setReferalAppId: "_referalAppId",
	setMultiSlotAvailability: "_multiSlotAvailable",
	setSearchDate: "searchForDate",
	setTreatments: "_treatments",
	setTasks: "_tasks",
	setPackages: "_packages",
	setTests: "_tests",
	setSelectedSlotDetails: "doctorBio",
	setLabAppId: "labAppId",
	setRebookAppId: "rebookAppId",
	isClickedFromNextDaySlots: "isFromNextDaySlotClick",
	setPreEmpUserDetail: "preEmpUserDetail",
	setIsFromPreviousPage: "isFromPreviousPage",
	setSelectedLabtechPatientList: "selectedLabtechPatientList",
	setStepIndex: "stepIndex",
	setProductName: "productName",
	setQuestion: "showQuestions",
	setLabNewDesign: "newLabDesign",
	setMultiPatientAllow: "allowMultiplePatient",
	setMultiSelect: "showMultiSelect",
	setWeightLoss: "weightLoss",
	setforPharamacy: "forPharamacy",
	setNewLabFollowup: "newLabFollowup",
	setisForchronicDisease: "isForchronicDisease",
	setisForChangeDoctor: "isForChangeDoctor",
	setchronicReq: "chronicReq",
	setmedicalReportList: "medicalReportList",
	setselectedReferalList: "selectedReferalList",
	setselectedPateintList: "selectedPatientList",
	selectedPatientData: "selectedPatientInfo",
	setFromLabFlow: "fromLabflow",
	setFollowUp: "followupreq",
	setSymptomStore: "symptomStore",
	setWellnessCartStore: "wellnessCartStore",
	setCategoryId: "categoryid",
	setInsurancePopup: "showInsurnacePopup",
	setInsuranceCovered: "isInsuranceCovered",
	setrefreshRecentList: "refreshRecentList",
	setAppointmentListStatus: "refreshAppointmentList",
	setSessionreq: "sessionPrebookreq",
	setSessionRequest: "sessionRequest",
	setNewDoctorFlow: "newDoctorFlow",
	setMedicalPresc: "medicalPresc",
	setNewPop: "showNewPop",
	setPreactCart: "preactCart",
	setMainScreen: "mainScreen",
	setConsultPatient: "consultPatient",
	setConsultDoctor: "consultDoctor",
	setConsultType: "consultType",
	setIsFORInsurnceReferal: "isForInsuranceReferal",
	setRefferalId: "refferalId",
	setisInsurance: "isInsurance",
	setDonationSuccess: "donationSuccess",
	setBloodPckgId: "bloodPckgid",
	setBloodSubId: "bloodSubid",
	setCareGiverTask: "careGiverTask",
	setInstuntconsultation_prd_id: "instuntconsultation_prd_id",
	setSelectedIds: "totalSeletcedIDs",
} as const satisfies Record<string, keyof Fields>;

type Readers = {
	readonly [Name in keyof typeof readers]: Fields[(typeof readers)[Name]];
};
type Setters = {
	[Name in keyof typeof setters]: (
		value: Fields[(typeof setters)[Name]],
	) => void;
};

export type BookingState = Fields & Readers & Setters;

/** Adds capabilities to a store; their getters stay getters. */
export function extend<T extends object, C extends object[]>(
	store: T,
	...capabilities: C
) {
	for (const capability of capabilities)
		Object.defineProperties(
			store,
			Object.getOwnPropertyDescriptors(capability),
		);
	return store as T & Sum<C>;
}

type Sum<C extends object[]> = C extends [
	infer First,
	...infer Rest extends object[],
]
	? First & Sum<Rest>
	: unknown;

export function createBookingState(): BookingState {
	const state = makeAutoObservable(around(), {
		current: observableRef,
	}) as BookingState;
	talvo.putInFront(state.current);
	for (const field of Object.keys(booking()) as (keyof Booking)[])
		Object.defineProperty(state, field, {
			get: () => state.current[field],
			set: (value) => Object.assign(state.current, { [field]: value }),
		});
	for (const [name, field] of Object.entries(readers))
		Object.defineProperty(state, name, { get: () => state[field] });
	for (const [name, field] of Object.entries(setters))
		Object.assign(state, {
			[name]: (value: unknown) => Object.assign(state, { [field]: value }),
		});
	return state;
}
