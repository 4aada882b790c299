/*
 * Ties each route name of the main stack to an entry that says which component it shows, how it is
 * presented, what makes two openings the same page and whether it belongs to a booking. Small
 * builders make the entries, while `of` and `step` copy an entry and add one field, so they can be
 * nested. The table holds functions instead of components and styles, so a screen or style is
 * looked up only when its function is called. The closing `satisfies` checks the keys against
 * RouteName and the values against RouteEntry, yet keeps the table's own inferred type for whoever
 * imports it.
 */
import type { StackNavigationOptions } from "@react-navigation/stack";
import type { ComponentType } from "react";
import {
	DCKidsVaccination,
	KidsVaccinationDetail,
} from "../dc-components/kids-vaccination/screens";
import type { RouteName } from "../navigation/names";
import {
	AppointmentListV3,
	AppointmentListV4,
} from "../screens/appointments/AppointmentListV3";
import { ChangeAppointmentStatus } from "../screens/appointments/ChangeAppointmentStatus";
import { CancelledScreen } from "../screens/appointments/cancellation/CancelledScreen";
import { AppointmentResultsScreen } from "../screens/appointments/completed/AppointmentResultsScreen";
import { CompletedScreen } from "../screens/appointments/completed/CompletedScreen";
import { ReportFeedbackScreen } from "../screens/appointments/completed/ReportFeedbackScreen";
import { LocationTrack } from "../screens/appointments/details/LocationTrack";
import { UpcomingScreen } from "../screens/appointments/details/UpcomingScreen";
import { FollowupSelectSlot } from "../screens/appointments/FollowupSelectSlot";
import { NewConfirmationInstunt } from "../screens/appointments/instant/NewConfirmationInstunt";
import { WaitingToAccept } from "../screens/appointments/instant/WaitingToAccept";
import { SelectPrescriptionModal } from "../screens/appointments/SelectPrescriptionModal";
import { AuthFlow } from "../screens/auth/AuthFlow";
import { CaptchaScreen } from "../screens/auth/CaptchaScreen";
import { DeleteAccount } from "../screens/auth/deletion/DeleteAccount";
import { DeleteAccountModal } from "../screens/auth/deletion/DeleteAccountModal";
import { DeleteAccSuccesModal } from "../screens/auth/deletion/DeleteAccSuccesModal";
import { DeleteAcctSuccess } from "../screens/auth/deletion/DeleteAcctSuccess";
import { DeleteReasonsModal } from "../screens/auth/deletion/DeleteReasonsModal";
import { EmailCapchaForm } from "../screens/auth/EmailCapchaForm";
import { OtpVerification } from "../screens/auth/OtpVerification";
import {
	OtpVerificationV2,
	RegisterOtpVerify,
} from "../screens/auth/OtpVerificationV2";
import { Registration } from "../screens/auth/Registration";
import { YakeenVerifiedDetailScreen } from "../screens/auth/YakeenVerifiedDetailScreen";
import { Chat } from "../screens/chat/Chat";
import { FireBaseChat } from "../screens/chat/FireBaseChat";
import {
	NurseSearchResultViewCart,
	NurseViewCart,
	SearchResulteViewCart,
} from "../screens/checkout/Carts";
import { CommonPatientDetails } from "../screens/checkout/CommonPatientDetails";
import { NewConfirmation } from "../screens/checkout/NewConfirmation";
import { AssignDoctorScreen } from "../screens/chronic-care/AssignDoctorScreen";
import { ChangeDoctorScreen } from "../screens/chronic-care/ChangeDoctorScreen";
import { ChronicAppointments } from "../screens/chronic-care/ChronicAppointments";
import { ChronicQuessionarieScreen } from "../screens/chronic-care/ChronicQuessionarieScreen";
import { LiveActivityPage } from "../screens/developer/LiveActivityPage";
import {
	AddNewpatientScreen,
	ManualAddPatient,
} from "../screens/family/AddRelative";
import {
	RelativeYakeenModal,
	YakeenDetailsModal,
} from "../screens/family/identityPages";
import { ViewPatient2 } from "../screens/family/profile/ViewPatient2";
import { RelativeInformationScreen } from "../screens/family/RelativeInformationScreen";
import { DoctorListScreen } from "../screens/family-doctor/DoctorListScreen";
import { FamilyDoctor } from "../screens/family-doctor/FamilyDoctor";
import { InsuranceEligibility } from "../screens/family-doctor/InsuranceEligibility";
import { InsuranceSubscriptionDetails } from "../screens/family-doctor/InsuranceSubscriptionDetails";
import { SubscribeDoctor } from "../screens/family-doctor/SubscribeDoctor";
import { DoctorPredictiveSearch } from "../screens/home/find/DoctorPredictiveSearch";
import { HomePredictiveSearch } from "../screens/home/find/HomePredictiveSearch";
import { PredictiveSearch } from "../screens/home/find/PredictiveSearch";
import { Caregiver } from "../screens/home-care/Caregiver";
import { CaregiverConfirmation } from "../screens/home-care/CaregiverConfirmation";
import { CaregiverTaskDetails } from "../screens/home-care/CaregiverTaskDetails";
import { CovidVaccineScreen } from "../screens/home-care/CovidVaccineScreen";
import { NurseMultiPatient } from "../screens/home-care/NurseMultiPatient";
import { NurseSessionDetails } from "../screens/home-care/NurseSessionDetails";
import { SessionPatientDetails } from "../screens/home-care/SessionPatientDetails";
import { SessionTask } from "../screens/home-care/SessionTask";
import { VaccinationList } from "../screens/home-care/VaccinationList";
import { InsuranceApproval } from "../screens/insurance/InsuranceApproval";
import { InsuranceSelectionPage } from "../screens/insurance/InsuranceSelectionPage";
import { InsuranceTranscationDetails } from "../screens/insurance/InsuranceTranscationDetails";
import {
	InsuranceMoreDetails,
	LinkInsuranceDetails,
} from "../screens/insurance/LinkedInsurance";
import {
	LinkMedicalInsurance,
	MedicalInsurance,
} from "../screens/insurance/LinkMedicalInsurance";
import {
	MultiSelectedListScreen,
	SelectedServicesScreen,
} from "../screens/lab/ChosenLabWork";
import { LabPackageScreen, LabTestScreen } from "../screens/lab/LabLists";
import { LabTest } from "../screens/lab/LabTest";
import {
	MultiLabTech,
	NewTestOrPackageScreen,
} from "../screens/lab/MultiLabTech";
import { RadioLogyDetails, RadioLogyService } from "../screens/lab/Radiology";
import { SearchLabTest } from "../screens/lab/SearchLabTest";
import { TestTypes } from "../screens/lab/TestTypes";
import { DynamicHandler } from "../screens/links/DynamicHandler";
import { AddressList } from "../screens/location/AddressList";
import { AddRecords } from "../screens/medical-file/AddRecords";
import { CaseReport, SickLeave } from "../screens/medical-file/Documents";
import { HealthReport } from "../screens/medical-file/HealthReport";
import { LifeStyle } from "../screens/medical-file/LifeStyle";
import { MedicalFile } from "../screens/medical-file/MedicalFile";
import { MedicalReport } from "../screens/medical-file/MedicalReport";
import { MyReports } from "../screens/medical-file/MyReports";
import { PatientRecordHome } from "../screens/medical-file/PatientRecordHome";
import { ViewRecordScreen } from "../screens/medical-file/ViewRecordScreen";
import { NotificationV2 } from "../screens/notifications/NotificationV2";
import { Onboarding } from "../screens/onboarding/Onboarding";
import { Payment } from "../screens/payment/Payment";
import { PaymentFailedScreen } from "../screens/payment/PaymentFailedScreen";
import { Cancelled } from "../screens/pharmacy/Cancelled";
import { Completed } from "../screens/pharmacy/Completed";
import { PrescriptionOrders } from "../screens/pharmacy/orders/PrescriptionOrders";
import { PharmacyCommonComponent } from "../screens/pharmacy/PharmacyCommonComponent";
import { PharmacyPrescriptionDetails } from "../screens/pharmacy/PharmacyPrescriptionDetails";
import { PrescriptionSentScreen } from "../screens/pharmacy/PrescriptionSentScreen";
import { MedicinePrescriptionDetails } from "../screens/pharmacy/prescriptions/MedicinePrescriptionDetails";
import { MedicinePrescriptions } from "../screens/pharmacy/prescriptions/MedicinePrescriptions";
import { Presciption } from "../screens/pharmacy/prescriptions/Presciption";
import { PresciptionDetails } from "../screens/pharmacy/prescriptions/PresciptionDetails";
import { MedicationRefill } from "../screens/pharmacy/refill/MedicationRefill";
import { PharmacyBrowse } from "../screens/pharmacy/refill/PharmacyBrowse";
import {
	OrderDeliverySuccess,
	OrderSuccessScreen,
} from "../screens/pharmacy/SuccessMoment";
import { SupportListScreen } from "../screens/pharmacy/support/SupportListScreen";
import { SupportScreen } from "../screens/pharmacy/support/SupportScreen";
import { InAppMap } from "../screens/pharmacy/tracking/InAppMap";
import { TrackingScreen } from "../screens/pharmacy/tracking/TrackingScreen";
import { ViewPrescriptionDetails } from "../screens/pharmacy/ViewPrescriptionDetails";
import { Wishlist } from "../screens/pharmacy/Wishlist";
import {
	EditInfoForm,
	RelativeEditForm,
} from "../screens/profile/EditInfoForm";
import { ManageAccounts } from "../screens/profile/ManageAccounts";
import { ModifyDetailsScreen } from "../screens/profile/ModifyDetailsScreen";
import { PersonalInformationScreen } from "../screens/profile/PersonalInformationScreen";
import { NewProfileScreen } from "../screens/profile/tab/NewProfileScreen";
import { UpdateNumberModal } from "../screens/profile/UpdateNumberModal";
import {
	BloodDonation,
	BloodDonationDetails,
} from "../screens/programs/BloodDonation";
import { BloodDonationProgramDetail } from "../screens/programs/BloodDonationProgramDetail";
import { BloodEnroll } from "../screens/programs/BloodEnroll";
import {
	FollowUpService,
	SelectedTests,
} from "../screens/programs/FollowUpService";
import {
	BloodDonationProgram,
	MyProgramDetails,
} from "../screens/programs/MyPrograms";
import { PreEmploymentConfirmation } from "../screens/programs/PreEmploymentConfirmation";
import { PreEmploymentDetail } from "../screens/programs/PreEmploymentDetail";
import { PreEmploymentVerification } from "../screens/programs/PreEmploymentVerification";
import { DCSymptoms, SymptomDetails } from "../screens/programs/Symptoms";
import {
	ConsultationScreen,
	EligibilityDetail,
} from "../screens/programs/WeightLoss";
import { WeightLossProgram } from "../screens/programs/WeightLossProgram";
import {
	DCCorporateWellness,
	WellnessCart,
	WellnessDetails,
} from "../screens/programs/Wellness";
import { Wellnesspackages } from "../screens/programs/Wellnesspackages";
import {
	CorporateConfirmation,
	WellnessRequestForm,
} from "../screens/programs/WellnessRequestForm";
import { ReferalFlow } from "../screens/referrals/ReferalFlow";
import { ReferralDetailsScreen } from "../screens/referrals/ReferralDetailsScreen";
import { LabAi } from "../screens/results/LabAi";
import { LabResults } from "../screens/results/LabResults";
import { LabResultsDetails } from "../screens/results/LabResultsDetails";
import { ReportsScreen } from "../screens/results/ReportsScreen";
import { ResultGraph } from "../screens/results/ResultGraph";
import { AddRatingsAndReviews } from "../screens/search/AddRatingsAndReviews";
import { DepartmentsScreen } from "../screens/search/DepartmentsScreen";
import { DoctorFilterScreen } from "../screens/search/DoctorFilterScreen";
import { DoctorVisit } from "../screens/search/DoctorVisit";
import { MyDoctor } from "../screens/search/MyDoctor";
import { SearchResults } from "../screens/search/SearchResults";
import { SelectClinic } from "../screens/search/SelectClinic";
import { SelectNurseTask } from "../screens/search/SelectNurseTask";
import { TreatmentTypeScreen } from "../screens/search/TreatmentTypeScreen";
import { DashboardSessionModal } from "../screens/sessions/DashboardSessionModal";
import { AppUpdateScreen } from "../screens/start/AppUpdateScreen";
import { ErrorPage } from "../screens/start/ErrorPage";
import { SplashScreen } from "../screens/start/SplashScreen";
import { ContactUs } from "../screens/support/ContactUs";
import { Faq } from "../screens/support/Faq";
import { AddVaccCertificate } from "../screens/vaccination/AddVaccCertificate";
import { EditVaccineCertificate } from "../screens/vaccination/EditVaccineCertificate";
import { KidsVidizad } from "../screens/vaccination/KidsVidizad";
import { MedicalVaccination } from "../screens/vaccination/MedicalVaccination";
import { VaccCertificateDetails } from "../screens/vaccination/VaccCertificateDetails";
import { VaccinationDetails } from "../screens/vaccination/VaccinationDetails";
import { VaccineReport } from "../screens/vaccination/VaccineReport";
import { AddCardDetales } from "../screens/wallet/AddCardDetales";
import { SaveCardDetailes } from "../screens/wallet/SaveCardDetailes";
import { WalletTransaction } from "../screens/wallet/WalletTransaction";
import { AttachmentViewFile } from "../screens/web/AttachmentViewFile";
import { AttachmentViewModal } from "../screens/web/AttachmentViewModal";
import { CommonWebFile, NewProduct } from "../screens/web/CommonWebFile";
import { WebContainer } from "../screens/web/WebContainer";
import { WebFiles } from "../screens/web/WebFiles";
import { WebPage } from "../screens/web/WebPage";
import { WebViewFile } from "../screens/web/WebViewFile";
import {
	hostPresentationModalStyle,
	mainhostPresentationModalStyle,
	presentationModalStyle,
	presentationModalStyleWithoutGesture,
	presentationModalWithTextStyle,
} from "../theme/presentation";
import { TabNavigator } from "./TabNavigator";

// biome-ignore lint/suspicious/noExplicitAny: each screen states its own properties
type Screen = () => ComponentType<any>;

/**
 * All four fields are optional, so a row states only what differs from a plain page, and whoever
 * reads the table must cope with each one missing. `getId` has to give equal strings for openings
 * that should share a page and different strings for those that should not; undefined means that
 * the opening names nothing in particular. A new route needs its name in RouteName and a row in
 * the table below, or the `satisfies` check there fails.
 */
export interface RouteEntry {
	/** Runs when the route is first opened; a route without one shows the "not available yet" page. */
	screen?: Screen;
	/**
	 * How the page comes on screen. It is a function, so the theme's style is read when it is
	 * called and not while the table is being built. Rows made by `card`, `orderCard` and
	 * `childCard` leave it out and so take whatever the navigator applies by default.
	 */
	options?: () => StackNavigationOptions;
	/** What the page is about: another thing is another page, which comes above. */
	getId?: (opened: { params?: object }) => string | undefined;
	/** A page of the booking that it was opened in, which goes on whenever the page is in front. */
	ofBooking?: boolean;
}

/**
 * The plain row: no options and no id. Called with nothing, as for QuestionnaireScreen or
 * PackageScreen, it still gives a valid entry whose `screen` is undefined, which keeps the name
 * known to the table while it has no page of its own. The Test route does the same outside
 * development, where `__DEV__` is false.
 */
const card = (screen?: Screen): RouteEntry => ({ screen });
/**
 * Like `card`, but with a presentation of its own. The component comes in as a function, so the
 * imported name is not read here; that matters if a screen's module imports this table in a
 * circle, because the name may not be initialised yet while the rows are being built.
 */
const sheet = (screen?: Screen): RouteEntry => ({
	screen,
	// Gives back the imported style object itself and no copy, so every row made by `sheet` shares
	// it. A change made to that object for one page would show on all the others; a page that
	// needs something different wants its own options function.
	options: () => presentationModalStyle,
});
/**
 * Used for Registration and the two insurance detail pages, InsuranceTranscationDetails and
 * InsuranceMoreDetails. To move a page between this look and that of `sheet`, swap the builder in
 * its row; the route name and the component stay as they are.
 */
const textSheet = (screen?: Screen): RouteEntry => ({
	screen,
	// Read at the time of the call, like the other styles, so the theme module needs to be ready
	// only when a route's options are asked for.
	options: () => presentationModalWithTextStyle,
});
/**
 * Only PrescriptionSentScreen is made with this. It has a separate style object, so a change to
 * the look of that page leaves the many rows of `sheet` untouched, and the other way round.
 */
const fixedSheet = (screen?: Screen): RouteEntry => ({
	screen,
	// The one difference from `sheet`; `screen` is passed through in the same way, and no id is
	// set.
	options: () => presentationModalStyleWithoutGesture,
});
/**
 * The presentation belongs to the route and not to the component. SearchResults is opened through
 * `host` under its own name, but SelectLab shows the same component through `card` and so gets
 * none of these options. Check both rows when the look of that page is to change.
 */
const host = (screen?: Screen): RouteEntry => ({
	screen,
	// Shared by the rows of `host`, among them TabNavigator and the appointment pages.
	// CommonPatientDetails takes a different style and therefore does not use this builder.
	options: () => hostPresentationModalStyle,
});
/** Of whatever this parameter names. */
const of = (name: string, entry: RouteEntry): RouteEntry => ({
	...entry,
	// Stands after the spread, so it replaces any `getId` that the entry already had, while
	// `screen`, `options` and `ofBooking` are kept. That is why `of("apnt_id", host(...))` still
	// comes with the style of `host`. The entry passed in is not changed; a new object is
	// returned.
	getId({ params }) {
		// `params` is typed as a bare object, hence the cast before a key can be looked up by
		// name. A page may be opened with no parameters at all, and the optional chaining then
		// gives undefined instead of throwing. Only the top level is searched, so an id inside a
		// nested object needs a `getId` of its own, as `childCard` and FirebaseChat have.
		const id = (params as Record<string, unknown> | undefined)?.[name];
		// Ids may come as numbers from one caller and as text from another. With "apnt_id", both
		// 42 and "42" become "42" and so count as the same appointment, while 43 becomes "43",
		// another page. The test is against undefined and not for truthiness, so an id of 0 still
		// counts and gives "0".
		return id === undefined ? undefined : String(id);
	},
});
const cardOf = (name: string, screen: Screen) => of(name, card(screen));
/** Of one order or prescription. */
const orderCard = (screen?: Screen): RouteEntry => ({
	screen,
	// Two parameter names can identify these pages, which is more than `of` can look up, so the
	// builder has its own `getId`. Pages that differ only in other parameters still count as the
	// same one.
	getId({ params }) {
		// The empty object stands in when the route was opened without parameters; destructuring
		// undefined would throw. Both values are then undefined and the page has no id.
		const { order_id, pres_id } = (params ?? {}) as Record<string, unknown>;
		// The order goes before the prescription: `{ order_id: 7, pres_id: 9 }` gives 7, and `{
		// pres_id: 9 }` alone gives 9. With `??` only null and undefined fall through to the
		// prescription, so an order id of 0 would still be used, which `||` would skip.
		const id = order_id ?? pres_id;
		// Turned into text so that 7 and "7" name the same page. The check for undefined must come
		// first, because `String(undefined)` is the text "undefined", and all pages opened without
		// an id would then share it as if it were a real one.
		return id === undefined ? undefined : String(id);
	},
});
/** Of one child's vaccinations. */
const childCard = (screen?: Screen): RouteEntry => ({
	screen,
	// Serves VaccineReport, whose callers may name the child directly or hand over the whole
	// relation. Both ways must lead to the same id, or one child could have two pages.
	getId({ params }) {
		// The cast only tells the compiler what to expect and checks nothing at run time. The ids
		// are left as `unknown`, which forces the conversion to text further down.
		const { relationID, relationData } = (params ?? {}) as {
			relationID?: unknown;
			/**
			 * Optional at both levels: the relation may be missing, and so may the id inside it.
			 */
			relationData?: { rel_id?: unknown };
		};
		// The direct id wins. `{ relationID: 5, relationData: { rel_id: 12 } }` gives 5; without
		// `relationID` the same parameters give 12; with neither, the result is undefined. The
		// `?.` is needed because a caller that passes only the direct id, or nothing, brings no
		// relation object.
		const id = relationID ?? relationData?.rel_id;
		// A child without an id gives undefined and not a made-up text, so the opening is treated
		// as one that names nobody. Number and text forms of the same id come out equal here too.
		return id === undefined ? undefined : String(id);
	},
});
/** Of a booking that has begun before. Whoever begins one by themselves needs nothing of the kind. */
const step = (entry: RouteEntry): RouteEntry => ({ ...entry, ofBooking: true });
/** What each route of the main stack shows, and how it comes. */
export const routes = {
	// App shell, navigation and notifications
	SplashScreen: card(() => SplashScreen),
	Onboarding: card(() => Onboarding),
	ErrorPage: card(() => ErrorPage),
	// One at a time: it is told of what waits, and nobody stays there.
	DynamicHandler: { screen: () => DynamicHandler, getId: () => "one" },
	WebContainer: card(() => WebContainer),
	NotificationV2: card(() => NotificationV2),
	AppUpdateScreen: card(() => AppUpdateScreen),
	TabNavigator: host(() => TabNavigator),

	// Sign-in, registration and account deletion
	AuthFlow: sheet(() => AuthFlow),
	OtpVerification: card(() => OtpVerification),
	OtpVerificationV2: sheet(() => OtpVerificationV2),
	CaptchaScreen: card(() => CaptchaScreen),
	Registration: textSheet(() => Registration),
	RegisterOtpVerify: sheet(() => RegisterOtpVerify),
	YakeenVerifiedDetailScreen: sheet(() => YakeenVerifiedDetailScreen),
	EmailCapchaForm: sheet(() => EmailCapchaForm),
	DeleteAccount: card(() => DeleteAccount),
	DeleteAccountModal: sheet(() => DeleteAccountModal),
	DeleteReasonsModal: sheet(() => DeleteReasonsModal),
	DeleteAccSuccesModal: card(() => DeleteAccSuccesModal),
	DeleteAcctSuccess: card(() => DeleteAcctSuccess),

	// Family members and patients
	ViewPatient2: card(() => ViewPatient2),
	AddNewpatientScreen: step(card(() => AddNewpatientScreen)),
	ManualAddPatient: step(card(() => ManualAddPatient)),
	RelativeInformationScreen: host(() => RelativeInformationScreen),
	RelativeEditForm: sheet(() => RelativeEditForm),
	RelativeYakeenModal: sheet(() => RelativeYakeenModal),

	// Locations, addresses and maps
	AddressList: sheet(() => AddressList),

	// Booking state and schedules
	DashboardSessionModal: card(() => DashboardSessionModal),

	// Provider search
	SearchResults: step(host(() => SearchResults)),
	DepartmentsScreen: step(card(() => DepartmentsScreen)),
	MyDoctor: card(() => MyDoctor),
	SelectNurseTask: step(card(() => SelectNurseTask)),
	TreatmentTypeScreen: step(card(() => TreatmentTypeScreen)),
	SelectClinic: step(card(() => SelectClinic)),
	AddRatingsAndReviews: card(() => AddRatingsAndReviews),
	DoctorVisit: card(() => DoctorVisit),
	DoctorFilterScreen: card(() => DoctorFilterScreen),

	// Booking checkout
	CommonPatientDetails: step({
		// Written out by hand because none of the builders sets this style. `step` around it adds
		// `ofBooking` and keeps both fields, just as it does for an entry that comes from a
		// builder.
		screen: () => CommonPatientDetails,
		// No other row uses this style. If a second page comes to need it, a builder beside `host`
		// would save repeating the object.
		options: () => mainhostPresentationModalStyle,
	}),
	QuestionnaireScreen: card(),
	NewConfirmation: step(card(() => NewConfirmation)),
	NurseMultiPatient: step(card(() => NurseMultiPatient)),
	SearchResulteViewCart: step(card(() => SearchResulteViewCart)),
	NurseViewCart: step(card(() => NurseViewCart)),
	NurseSearchResultViewCart: step(card(() => NurseSearchResultViewCart)),

	// Payment, web pages and support
	Payment: step(card(() => Payment)),
	PaymentFailedScreen: card(() => PaymentFailedScreen),
	SaveCardDetailes: card(() => SaveCardDetailes),
	AddCardDetales: card(() => AddCardDetales),
	WalletTransaction: card(() => WalletTransaction),
	WebPage: step(card(() => WebPage)),
	CommonWebFile: card(() => CommonWebFile),
	WebFiles: card(() => WebFiles),
	NewProduct: card(() => NewProduct),
	WebViewFile: card(() => WebViewFile),
	AttachmentViewFile: card(() => AttachmentViewFile),
	AttachmentViewModal: sheet(() => AttachmentViewModal),
	ContactUs: card(() => ContactUs),
	Faq: card(() => Faq),

	// Appointment lists and cards
	AppointmentListV3: card(() => AppointmentListV3),
	AppointmentListV4: card(() => AppointmentListV4),
	ChangeAppointmentStatus: card(() => ChangeAppointmentStatus),

	// Home and tabs
	PredictiveSearch: step(card(() => PredictiveSearch)),
	DoctorPredictiveSearch: card(() => DoctorPredictiveSearch),
	HomePredictiveSearch: card(() => HomePredictiveSearch),

	// Appointment details
	UpcomingScreen: of(
		"apnt_id",
		host(() => UpcomingScreen),
	),
	CompletedScreen: of(
		"apnt_id",
		host(() => CompletedScreen),
	),
	CancelledScreen: cardOf("apnt_id", () => CancelledScreen),
	AppointmentResultsScreen: card(() => AppointmentResultsScreen),
	ReportFeedbackScreen: card(() => ReportFeedbackScreen),
	SelectPrescriptionModal: step(sheet(() => SelectPrescriptionModal)),

	// Video and instant consultation
	WaitingToAccept: host(() => WaitingToAccept),
	InstantConfirmation: card(() => NewConfirmationInstunt),

	// Chat and voice notes
	Chat: cardOf("roomId", () => Chat),
	FirebaseChat: {
		// The route is spelled FirebaseChat and the component FireBaseChat. Navigation goes by the
		// key, which has to match RouteName, so renaming the component does not touch the route,
		// but renaming the key does.
		screen: () => FireBaseChat,
		// The room may stand in either of two places, so `cardOf("roomId", ...)`, which is enough
		// for the Chat route above, would miss the nested one. Another room is another page; the
		// same room opened again keeps its id, whichever way it was passed.
		getId({ params }) {
			// Without parameters the empty object takes over, so the lookup below ends in
			// undefined and does not throw.
			const { roomId, doctorDetails } = (params ?? {}) as {
				roomId?: string;
				/**
				 * The doctor's details may come without a room, in which case the one at the top
				 * level is used.
				 */
				doctorDetails?: { roomId?: string };
			};
			// Here the nested value goes first, the reverse of `childCard`. `{ roomId: "a",
			// doctorDetails: { roomId: "b" } }` gives "b", while `{ roomId: "a", doctorDetails: {}
			// }` gives "a". Swapping the two would change which page is found when a caller passes
			// both and they differ. There is no `String` call because the cast already declares
			// both as text, so callers must pass text for the ids to compare equal.
			return doctorDetails?.roomId ?? roomId;
		},
	},

	// Referrals, follow-ups and provider tracking
	ReferalFlow: card(() => ReferalFlow),
	ReferralDetailsScreen: card(() => ReferralDetailsScreen),
	FollowupSelectSlot: card(() => FollowupSelectSlot),
	LocationTrack: card(() => LocationTrack),
	Test: __DEV__ ? card(() => LiveActivityPage) : card(),

	// Medical file and health profile
	MedicalFile: card(() => MedicalFile),
	patientRecord: card(() => PatientRecordHome),
	MyReports: card(() => MyReports),
	AddRecords: card(() => AddRecords),
	ViewRecordScreen: card(() => ViewRecordScreen),
	HealthReport: card(() => HealthReport),
	CaseReport: card(() => CaseReport),
	SickLeave: card(() => SickLeave),
	LifeStyle: card(() => LifeStyle),
	MedicalReport: card(() => MedicalReport),

	// Lab results, prescriptions and vaccination records
	LabResults: card(() => LabResults),
	LabResultsDetails: card(() => LabResultsDetails),
	LabAi: host(() => LabAi),
	ResultGraph: host(() => ResultGraph),
	Presciption: card(() => Presciption),
	PresciptionDetails: card(() => PresciptionDetails),
	MedicinePrescriptions: card(() => MedicinePrescriptions),
	MedicinePrescriptionDetails: orderCard(() => MedicinePrescriptionDetails),
	ReportsScreen: card(() => ReportsScreen),
	MedicalVaccination: card(() => MedicalVaccination),
	VaccCertificateDetails: card(() => VaccCertificateDetails),
	EditVaccineCertificate: card(() => EditVaccineCertificate),

	// Insurance
	MedicalInsurance: sheet(() => MedicalInsurance),
	InsuranceSelectionPage: sheet(() => InsuranceSelectionPage),
	LinkMedicalInsurance: sheet(() => LinkMedicalInsurance),
	LinkInsuranceDetails: sheet(() => LinkInsuranceDetails),
	InsuranceApproval: host(() => InsuranceApproval),
	InsuranceTranscationDetails: textSheet(() => InsuranceTranscationDetails),
	InsuranceMoreDetails: textSheet(() => InsuranceMoreDetails),

	// Lab tests, packages and radiology
	LabTest: step(card(() => LabTest)),
	LabTestScreen: step(card(() => LabTestScreen)),
	LabPackageScreen: step(card(() => LabPackageScreen)),
	SearchLabTest: step(card(() => SearchLabTest)),
	SelectLab: step(card(() => SearchResults)),
	SelectedServicesScreen: step(card(() => SelectedServicesScreen)),
	PackageScreen: card(),
	TestScreen: card(),
	TestTypes: step(card(() => TestTypes)),
	NewTestOrPackageScreen: step(card(() => NewTestOrPackageScreen)),
	MultiLabTech: step(card(() => MultiLabTech)),
	MultiPackageScreen: card(),
	MultiTestScreen: card(),
	MultiSelectedListScreen: step(card(() => MultiSelectedListScreen)),
	RadioLogyService: step(card(() => RadioLogyService)),
	RadioLogyDetails: step(card(() => RadioLogyDetails)),

	// Pharmacy
	PharmacyPrescriptionDetails: orderCard(() => PharmacyPrescriptionDetails),
	ViewPrescriptionDetails: orderCard(() => ViewPrescriptionDetails),
	PharmacyCommonComponent: orderCard(() => PharmacyCommonComponent),
	PrescriptionOrders: card(() => PrescriptionOrders),
	PrescriptionSentScreen: fixedSheet(() => PrescriptionSentScreen),
	OrderSuccessScreen: card(() => OrderSuccessScreen),
	TrackingScreen: orderCard(() => TrackingScreen),
	InAppMap: card(() => InAppMap),
	OrderDeliverySuccess: orderCard(() => OrderDeliverySuccess),
	Completed: orderCard(() => Completed),
	Cancelled: orderCard(() => Cancelled),
	SupportListScreen: orderCard(() => SupportListScreen),
	SupportScreen: orderCard(() => SupportScreen),
	MedicationRefill: card(() => MedicationRefill),
	PharmacyBrowse: step(card(() => PharmacyBrowse)),
	Wishlist: card(() => Wishlist),

	// Profile and personal information
	NewProfileScreen: card(() => NewProfileScreen),
	PersonalInformationScreen: host(() => PersonalInformationScreen),
	EditInfoForm: sheet(() => EditInfoForm),
	YakeenDetailsModal: sheet(() => YakeenDetailsModal),
	ModifyDetailsScreen: sheet(() => ModifyDetailsScreen),
	UpdateNumberModal: sheet(() => UpdateNumberModal),
	ManageAccounts: card(() => ManageAccounts),

	// Family doctor and chronic care
	FamilyDoctor: card(() => FamilyDoctor),
	SubscribeDoctor: card(() => SubscribeDoctor),
	DoctorListScreen: card(() => DoctorListScreen),
	InsuranceSubscriptionDetails: card(() => InsuranceSubscriptionDetails),
	InsuranceEligibility: card(() => InsuranceEligibility),
	ChronicQuessionarieScreen: host(() => ChronicQuessionarieScreen),
	ChronicAppointments: host(() => ChronicAppointments),
	ChangeDoctorScreen: sheet(() => ChangeDoctorScreen),
	AssignDoctorScreen: sheet(() => AssignDoctorScreen),

	// Home-care services and vaccinations
	Caregiver: step(card(() => Caregiver)),
	CaregiverTaskDetails: step(card(() => CaregiverTaskDetails)),
	CaregiverConfirmation: step(card(() => CaregiverConfirmation)),
	SessionPatientDetails: card(() => SessionPatientDetails),
	SessionTask: step(card(() => SessionTask)),
	NurseSessionDetails: step(card(() => NurseSessionDetails)),
	VaccineReport: childCard(() => VaccineReport),
	AddVaccCertificate: card(() => AddVaccCertificate),
	VaccinationList: card(() => VaccinationList),
	VaccinationDetails: step(card(() => VaccinationDetails)),
	DCKidsVaccination: step(card(() => DCKidsVaccination)),
	KidsVaccinationDetail: card(() => KidsVaccinationDetail),
	KidsVidizad: step(sheet(() => KidsVidizad)),
	CovidVaccineScreen: step(card(() => CovidVaccineScreen)),

	// Health programs
	BloodDonation: step(card(() => BloodDonation)),
	BloodDonationProgram: card(() => BloodDonationProgram),
	BloodDonationProgramDetail: cardOf("subId", () => BloodDonationProgramDetail),
	BloodDonationDetails: step(card(() => BloodDonationDetails)),
	BloodDonationQuestionnare: card(),
	BloodEnroll: step(card(() => BloodEnroll)),
	MyProgramDetails: cardOf("sub_id", () => MyProgramDetails),
	AppointmentModal: card(),
	Wellnesspackages: card(() => Wellnesspackages),
	WellnessRequestForm: step(card(() => WellnessRequestForm)),
	DCCorporateWellness: step(card(() => DCCorporateWellness)),
	WellnessDetails: step(cardOf("pkg_id", () => WellnessDetails)),
	WellnessCart: step(card(() => WellnessCart)),
	CorporateConfirmation: step(card(() => CorporateConfirmation)),
	PreEmploymentVerification: step(card(() => PreEmploymentVerification)),
	PreEmploymentDetail: step(card(() => PreEmploymentDetail)),
	PreEmploymentConfirmation: step(card(() => PreEmploymentConfirmation)),
	ConsultationScreen: step(card(() => ConsultationScreen)),
	EligibilityDetail: step(card(() => EligibilityDetail)),
	FollowUpService: step(card(() => FollowUpService)),
	SelectedTests: step(card(() => SelectedTests)),
	WeightLossProgram: card(() => WeightLossProgram),
	DCSymptoms: step(card(() => DCSymptoms)),
	SymptomDetails: step(cardOf("id", () => SymptomDetails)),
} satisfies Record<RouteName, RouteEntry>;
