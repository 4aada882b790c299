import type { StackNavigationProp } from "@react-navigation/stack";
import { makeAutoObservable } from "mobx";
import type { RouteParams } from "../../navigation/params";
import type { useLater } from "../../navigation/useLater";
import type { RelativeRecord } from "../../services/account";
import type {
	InsurancePriceRecord,
	ReportAttachment,
	SelectionItem,
} from "../../services/bookings";
import type { Stores } from "../../stores";
import { ServicesType as Service } from "../../utility/enums";
import type { TravelPassportEntry } from "./travel/TravelFormDetails";

export interface CheckoutParams {
	/** The account's own doctor is booked. */
	isFromFamilyDoctor?: boolean;
	/** An insurance may pay for the visit with that doctor. */
	isInsuranceApplicable?: boolean;
}

/** A test, package, task or vaccine, and the people it is for. */
export interface ChosenItem extends SelectionItem {
	/** Of a task or vaccine as a provider lists it. */
	id?: string;
	/** Why the last choice was not taken. */
	errorMsg?: string;
}

/** What the checkout needs of its page. */
export interface CheckoutPage {
	params: CheckoutParams;
	navigation: Pick<
		StackNavigationProp<RouteParams>,
		"navigate" | "dispatch" | "canGoBack" | "goBack" | "isFocused"
	>;
	/** Scrolls to whom the booking is for, or to one of its items. */
	show: (item?: number) => void;
	/** For what may come when another page is in front. */
	later: ReturnType<typeof useLater>;
}

/** Why someone wants to be seen; it stays when the patient changes. */
export const reasonOf = ({
	symptomReason,
	reportAttachments,
}: Stores["bookings"]["selectedPatientDetails"]) => ({
	symptomReason,
	reportAttachments,
});

/** Who it is for, and why; the rest of the booking stands in the store. */
export function checkoutState({ bookings, common }: Stores) {
	/** A file, a list or an insurer may answer late, and another booking be in front by then. */
	const { current: own, service } = bookings;
	const isForVaccine = service === Service.COVID_VACCINE;
	const multiPatient = isForVaccine || service === Service.MULTI_LAB;
	return makeAutoObservable({
		/** The booking's own may change as it is handed on. */
		service,
		isForVaccine,
		multiPatient,
		isForBloodDonation: service === Service.BLOOD_DONATION,
		isForEmployment: service === Service.PRE_EMPLOYMENT,
		/** A referral or a follow-up has fixed the patient before. */
		isfromRefralFlow: false,
		/** Someone has just signed in on the way here. */
		modalEnabled: common.showWelcomeDialog,
		/** Whoever has just signed in chose as a guest, of whom nobody knew whether they pay VAT on tests and tasks. */
		pricedForGuest:
			common.navigationScreen === "CommonPatientDetails" &&
			(multiPatient || service === Service.NURSE),

		patientsList: [] as RelativeRecord[],
		/** The list did not come; asking again is offered while it is empty. */
		listFailed: false,
		newlyAddedPatient: false,
		isPatientNotSelected: false,
		/** Whose identity is asked for, and for which item. */
		identityOf: undefined as
			| { patient: RelativeRecord; item?: number }
			| undefined,

		/** Whose health is asked about, and for which item; or the booking goes on with the answers. */
		questioned: undefined as
			| { patient: RelativeRecord; item?: number; goesOn?: boolean }
			| undefined,

		selectedList: [] as ChosenItem[],
		loaderMultipatient: multiPatient,
		/** They are added to a visit that stands. */
		isfromAppointment: false,
		isModifiedCount: false,
		/** Whoever has an item already, where the product allows each only one. */
		totalSlectedRelationIds: [] as string[],
		/** The item that may be taken out. */
		removing: undefined as number | undefined,

		/** A voice note that the visit has already. */
		voiceNoteUrl: "",
		/** Whose insurance is being settled. */
		insuranceOf: undefined as
			| { patient: RelativeRecord; justAdded?: boolean }
			| undefined,
		/** What the insurance says to this booking, once it is used for it. */
		insured: undefined as InsurancePriceRecord | undefined,
		/** Someone was accepted before: another patient may pay another price. */
		showChange: false,
		get isIsurenceApplied(): boolean {
			return this.insured !== undefined;
		},

		/** Nobody is chosen before their health has been asked about. */
		get asksFirst(): boolean {
			return this.isForBloodDonation || own.showQuestions;
		},

		/** Whose results could be certified for travelling: that is asked before the booking goes out. */
		travelling: undefined as
			| {
					step: "question" | "passports";
					rel_ids: string[];
					/** Among them are those. */
					patients: RelativeRecord[];
			  }
			| undefined,
		/** Ids of those whose certificate is booked along. */
		certified: [] as string[],

		/** From the press until its outcome has been dealt with. */
		busy: false,
		transperantLoader: false,
		/** Booked: what becomes of it is decided there. */
		atPayment: false,

		/** Texts and files live in the booking: they survive a way back and another time. */
		get aboutSymptom(): string {
			return own.selectedPatientDetails.symptomReason ?? "";
		},
		set aboutSymptom(text: string) {
			own.selectedPatientDetails.symptomReason = text;
		},
		get attachmentList(): ReportAttachment[] {
			return own.selectedPatientDetails.reportAttachments ?? [];
		},
		set attachmentList(files: ReportAttachment[]) {
			own.selectedPatientDetails.reportAttachments = files;
		},
		/** A file is on its way: the booking waits for it. */
		get uploading(): string | undefined {
			return own.uploading;
		},
		set uploading(page: string | undefined) {
			own.uploading = page;
		},
		get travellers(): TravelPassportEntry[] {
			return own.travellers;
		},
		set travellers(list: TravelPassportEntry[]) {
			own.travellers = list;
		},
	});
}

export type CheckoutState = ReturnType<typeof checkoutState>;
