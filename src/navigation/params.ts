import type {
	PersonalData,
	ProductRecord,
	RelativeRecord,
} from "../services/account";
import type { TrackingProvider } from "../services/appointments";
import type { BookingPatient, ConfirmationRecord } from "../services/bookings";
import type { ApprovalsAnswer } from "../services/family";
import type { InsuranceCardRecord, MedicalRecord } from "../services/profile";
import type { PhoneNumber, VerifiedIdentity } from "../services/signIn";
import type { RouteName } from "./names";

/** A tab besides the home, as a new tab bar knows it. */
export type OtherTab =
	"AppointmentScreen" | "PatientRecord" | "PharmacyV2" | "Profile";

interface CodeScreen {
	/** The entry under which someone stands in another's account, which they leave. */
	fromManageAccount?: PhoneNumber & { rel_id: string };
	/** The insurer that someone new has chosen. */
	providerCode?: string;
}
interface InsuranceRoad {
	/** An introduction or the person's page lies below, and closes as well. */
	isfromLink?: boolean;
	/** The medical file began this, and reloads. */
	isfromMedical?: boolean;
	[field: string]: unknown;
}
/** Whose account is deleted; the one that is signed in unless given. */
type Deletion = { personalData?: PersonalData } | undefined;

/** The account holder's, unless someone else is named. */
type RecordsOf =
	| { patientList?: RelativeRecord[]; selectedPatient?: RelativeRecord }
	| undefined;

/** What each screen is given, by the name of its route. A route that is not here takes any record, or none. */
interface KnownParams {
	TabNavigator: { screen?: string } | undefined;
	ErrorPage: undefined;
	SplashScreen: undefined;
	AuthFlow: { isFromSession?: boolean } | undefined;
	OtpVerificationV2: CodeScreen | undefined;
	RegisterOtpVerify: CodeScreen | undefined;
	CaptchaScreen: PhoneNumber & { isForLogin?: boolean };
	YakeenVerifiedDetailScreen: { verifiedDatials: VerifiedIdentity };
	LinkMedicalInsurance: InsuranceRoad | undefined;
	InsuranceSelectionPage: InsuranceRoad | undefined;
	/** So many screens close with it; one unless given. */
	InsuranceTranscationDetails:
		| {
				popUpCount?: number;
				/** Closed without a removal, it leaves the page below with what was typed there. */
				keepsBelow?: boolean;
				[field: string]: unknown;
		  }
		| undefined;
	LinkInsuranceDetails:
		| { insuranceDet?: InsuranceCardRecord; popUpCount?: number }
		| undefined;
	InsuranceMoreDetails:
		| {
				insuranceData?: ApprovalsAnswer["insuranceDetails"];
				popUpCount?: number;
		  }
		| undefined;
	InsuranceApproval: RecordsOf;
	CaseReport: RecordsOf;
	SickLeave: RecordsOf;
	MedicalReport: RecordsOf;
	HealthReport: RecordsOf;
	LifeStyle: RecordsOf;
	AddRecords: {
		/** Whose record it will be. */
		patientDetails?: RelativeRecord;
		isFromRecordsTab?: boolean;
		selectedPatientPosition?: number;
	};
	ViewRecordScreen: { item: MedicalRecord; personalDetails?: RelativeRecord };
	/** `data` is the entry of the list that led there. */
	ReferralDetailsScreen: { referral_id?: string; data?: object };
	ReferalFlow: {
		/** The consultation, the kind of provider, and the product. */
		req: { apnt_id?: string; utid?: string; prod_id?: string };
		patientdata?: BookingPatient;
		/** The operator's own page books it. */
		url?: string;
	};
	/** With the appointment's own fields beside those of its provider. */
	LocationTrack: { data?: TrackingProvider };
	DeleteAccount: Deletion;
	DeleteAccountModal: Deletion;
	DeleteReasonsModal: Deletion;
	/** Of a booking with `paymentUrl`; else the page at `url`, which leads on by itself. */
	Payment:
		| {
				paymentUrl?: string;
				bookingid?: string;
				ref_id?: string;
				/** Of the web shop. */
				isPharmacy?: boolean;
				/** `bookingid` is a prescription's order. */
				isOrder?: boolean;
				/** What lies below has nothing to do with it. */
				alone?: boolean;
				url?: string;
		  }
		| undefined;
	PaymentFailedScreen:
		| {
				alone?: boolean;
				/** The payment to open anew, where nothing below leads to it. */
				again?: RouteParams["Payment"];
		  }
		| undefined;
	/** A session's next visit brings what it is confirmed with. */
	NewConfirmation:
		| (Pick<ConfirmationRecord, "pay_notes" | "details"> & {
				isMultiSession?: boolean;
		  })
		| undefined;
	WebPage: {
		url: string;
		/** Takes the place of a page that does not come. */
		standIn?: "Onboarding";
		/** What the page books, or as much of it as is known. */
		serviceData?: ProductRecord;
		[field: string]: unknown;
	};
	/** While a doctor is looked for, and once one has accepted; the event's other fields come along. */
	WaitingToAccept: { app_id?: string };
	InstantConfirmation: { apnt_id?: string; [field: string]: unknown };
	UpcomingScreen: {
		apnt_id: string;
		/** Opened from the visit that it follows; it keeps its time. */
		isfollowup?: boolean;
		notificationKey?: boolean;
		key?: string;
		/** Where the way back ends when the page stands alone; the home unless given. */
		tab?: OtherTab;
	};
}

type AnyParams = Record<string, unknown> | undefined;

export type RouteParams = {
	[Name in RouteName]: Name extends keyof KnownParams
		? KnownParams[Name]
		: AnyParams;
};
