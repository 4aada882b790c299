import { makeAutoObservable } from "mobx";
import type { RelativeRecord } from "../services/account";
import {
	type Answer,
	keepToSession,
	type ResponseEnvelope,
} from "../services/client";
import * as server from "../services/family";
import type { SavedMember } from "../services/signIn";
import { sameId, samePerson } from "../utility/sameId";
import { CODE_SENT } from "./authentication/account";
import { type ActionResult, flowFlags, serverFlow, told, turns } from "./flow";
import { rows } from "./forms";

/** The form of the screen that adds a medical record. */
interface RecordForm {
	selectedReportItem?: { id?: string; type?: unknown[] };
	selectedType?: { id?: string };
	selectedTypeFileName?: string;
	selectedPatientDetails?: RelativeRecord;
	attachmentList?: unknown[];
}

/** The insurer's own explanation comes in the answer's data. */
const EXPLAINED = 1002;

const state = makeAutoObservable({
	...flowFlags(),
	/** The account's patients, the holder first. */
	patientsList: [] as RelativeRecord[],
	/** The last page that was loaded or searched. */
	recordsList: [] as server.ReportsRecord[],
	prescriptionList: [] as server.PrescriptionRecord[],
	/** Lists of patients load anew when they next gain focus. */
	refreshPatientList: true,
	/** Whose medical file is open; an empty record for nobody's. */
	selectedPatientStore: {} as RelativeRecord,
	/** The patient's details changed while an insurance was being linked. */
	ismodified: false,

	get getRefreshPatientStatus(): boolean {
		return this.refreshPatientList;
	},
	get getSelectedPatientStore(): RelativeRecord {
		return this.selectedPatientStore;
	},
	/** The list itself: screens replace an entry that they have changed. */
	get getListOfPatients(): RelativeRecord[] {
		return this.patientsList;
	},

	setRefreshPatientStatus(refresh: boolean) {
		this.refreshPatientList = refresh;
	},
	setSelectedPatientStore(patient: RelativeRecord) {
		this.selectedPatientStore = patient;
	},
	async resetPatientList() {
		this.patientsList = [];
	},

	/** Someone was changed on the server: everything that shows them follows. */
	replacePatient(changed: RelativeRecord) {
		if (samePerson(changed, this.selectedPatientStore))
			this.selectedPatientStore = changed;
		this.patientsList.forEach((patient, at) => {
			if (samePerson(changed, patient)) this.patientsList[at] = changed;
		});
		this.refreshPatientList = true;
	},
	/** Someone left the family: no list offers them any longer. */
	forgetPatient(rel_id?: string) {
		this.patientsList = this.patientsList.filter(
			(patient) => !sameId(rel_id, patient.rel_id),
		);
		if (sameId(rel_id, this.selectedPatientStore.rel_id))
			this.selectedPatientStore = {};
		this.refreshPatientList = true;
	},
});

const described = ({ desc }: ResponseEnvelope<unknown>) => ({ desc });
const whole = <T>(body: ResponseEnvelope<T>) => ({
	desc: body.desc,
	message: body.message,
	data: body,
});

/** A change to the family: the screens read the answer's own status and what it brought. */
type Change<T> = ActionResult & { data?: ResponseEnvelope<T> };

const flow = rows(state);

/** Each field's own: a search and a page are answers for the same list. */
const asked = { recordsList: turns(), prescriptionList: turns() };

/** Asks for a list and keeps what came. */
const list =
	<Field extends "recordsList" | "prescriptionList", Sent>(
		field: Field,
		call: (
			sent: Sent,
		) => Promise<Answer<ResponseEnvelope<(typeof state)[Field]>>>,
	) =>
	(sent: Sent) => {
		const isNewest = asked[field]();
		return serverFlow(state, () => call(sent), {
			envelopeOnly: true,
			success(body) {
				if (isNewest()) state[field] = body.data ?? [];
				return told(body);
			},
		});
	};

/** The very list that the store keeps, so that a screen's changes to it show everywhere. */
function keepPatients(
	{ message, data }: ResponseEnvelope<RelativeRecord[]>,
	myself?: RelativeRecord,
) {
	state.patientsList = [...(myself ? [myself] : []), ...data];
	return { message, response: state.patientsList };
}
const refusedList = (body: ResponseEnvelope<RelativeRecord[]>) => ({
	response: body as never,
});

/** The people an account books for, and what is known of each. */
export const patients = Object.assign(state, {
	/** `myself` is the holder's entry (`personalInfoRequestBody`), which may be on its way; it goes first. */
	getPatiensList(
		myself?: RelativeRecord | Promise<RelativeRecord>,
		family?: boolean,
	) {
		let first: RelativeRecord | undefined;
		const ask = async () => {
			const checkSession = keepToSession();
			const [answer, holder] = await Promise.all([
				server.GettingPatientsList(family),
				myself,
			]);
			// One of them may have come before someone else signed in, the other after.
			checkSession();
			first = holder;
			return answer;
		};
		return serverFlow(state, ask, {
			envelopeOnly: true,
			success: (body) => keepPatients(body, first),
			refusal: refusedList,
		});
	},
	getTotalPatientList: () =>
		serverFlow(state, () => server.getTotalPatientList(), {
			envelopeOnly: true,
			success: (body) => keepPatients(body),
			refusal: refusedList,
		}),

	addPatient: (form: server.PatientForm) =>
		serverFlow(state, () => server.addPatient(form), {
			envelopeOnly: true,
			accept: [CODE_SENT],
			success: whole,
			refusal: described,
		}) as Promise<Change<SavedMember>>,
	removePatient: (patient: { rel_id?: string }) =>
		serverFlow(state, () => server.RemovePatient(patient), {
			envelopeOnly: true,
			success: whole,
			refusal: whole,
		}) as Promise<Change<unknown>>,
	updateBupaDetails: (check: server.MembershipCheck) =>
		serverFlow(state, () => server.updateBupaDetails(check), {
			envelopeOnly: true,
			success: whole,
			refusal: ({ status, desc, data }): Record<string, unknown> =>
				status === EXPLAINED ? { message: data?.message, data } : { desc },
		}),

	getRecordsList: list("recordsList", server.GettingRecordsList),
	getSearchRecordsList: list("recordsList", server.GetSearchRecordsList),
	getPrescriptionList: list("prescriptionList", server.GettingPrescriptionList),

	/** What the server needs to keep a medical record. */
	async addRecordsRequestBody(form: RecordForm): Promise<server.RecordUpload> {
		const category = form.selectedReportItem;
		return {
			isEdit: 0,
			type_id: (category?.type?.length && form.selectedType?.id) || "",
			rel_id: form.selectedPatientDetails?.rel_id,
			category_id: category?.id,
			file_name: form.selectedTypeFileName,
			files: form.attachmentList ?? [],
		};
	},
	AddPatientReports: (record: server.RecordUpload) =>
		serverFlow(state, () => server.addPatientReports(record), {
			envelopeOnly: true,
			success: ({ message, data }): Record<string, unknown> => ({
				message,
				data,
			}),
		}),

	getInsuranceDetails: flow.judged(server.GettinginsuranceDetails),
	deleteInsuranceDetails: flow.judged(server.DeleteinsuranceDetails),
	updateInsuranceDetails: flow.judged(server.UpdateinsuranceDetails),
	getInsuranceApprovalStatus: flow.judged(server.getInsuranceApprovalStatus),

	getSickLeave: flow.judged(server.getSickLeave),
	getLabResults: flow.judged(server.getLabResults),
	getCaseReport: flow.judged(server.getCaseReport),
	getMedicalRecords: flow.judged(server.getMedicalRecords),
	getMedicalReport: flow.judged(server.getMedicalReport),
	getHealthReport: flow.judged(server.getHealthReport),
	getHealthReportUpdate: (
		profile: Parameters<typeof server.getHealthReportUpdate>[0],
	) =>
		serverFlow(state, () => server.getHealthReportUpdate(profile), {
			envelopeOnly: true,
			success: (body) => ({ ...told(body), ...described(body) }),
		}),
});
