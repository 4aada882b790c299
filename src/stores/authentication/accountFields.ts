import type { RelativeRecord } from "../../services/account";
import type {
	MedicalRecord,
	PatientFile,
	WalletTransaction,
} from "../../services/profile";
import { sameId } from "../../utility/sameId";
import { contains } from "../../utility/typedText";

type Appointments = NonNullable<PatientFile["appointments"]>;

/** What the profile and family screens show, and what they hand to one another. */
export const accountFields = () => ({
	/** Whole, of the patient last opened; a search only hides what it does not find. */
	recordsData: [] as MedicalRecord[],
	appointmentsData: [] as Appointments,
	walletTranscationList: [] as WalletTransaction[],

	/** The person being edited, or linked to an insurance. */
	modifyUserDetails: {} as Partial<RelativeRecord>,
	/** Details were changed during an insurance check, which then runs again. */
	isModified: false,
	selectedProvider: {} as { id?: string; name?: string; image?: string },
	/** The insurance screen reloads when it next gains focus. */
	refreshPage: false,
	/** The appointment whose cancellation was left open. */
	isfromCancel: {} as { id?: string; [field: string]: unknown },

	get getModifyDetails(): Partial<RelativeRecord> {
		return this.modifyUserDetails;
	},
	get getisModified(): boolean {
		return this.isModified;
	},
	get getSelectedProvider(): { id?: string; name?: string; image?: string } {
		return this.selectedProvider;
	},
	get getRefershpage(): boolean {
		return this.refreshPage;
	},
	get getIsfromCancel(): { id?: string; [field: string]: unknown } {
		return this.isfromCancel;
	},

	get recordsLength(): number {
		return this.recordsData.length;
	},
	get appointmentsLength(): number {
		return this.appointmentsData.length;
	},

	setModifydetails(record: Partial<RelativeRecord>) {
		this.modifyUserDetails = record;
	},
	setIsmodified(changed: boolean) {
		this.isModified = changed;
	},
	setSelectedProvider(provider: { id?: string; name?: string }) {
		this.selectedProvider = provider;
	},
	setRefreshPage(refresh: boolean) {
		this.refreshPage = refresh;
	},
	setIsFromCancel(appointment: { id?: string; [field: string]: unknown }) {
		this.isfromCancel = appointment;
	},

	resetRecordsAndAppointments() {
		this.recordsData = [];
		this.appointmentsData = [];
	},
	/** Leaves what a search finds in the whole lists. */
	filterRecordsAndAppointments(
		text: string,
		appointments: Appointments,
		records: MedicalRecord[],
	) {
		const found = (name?: string) => !text || contains(name, text);
		this.appointmentsData = appointments.filter(({ emp_name }) =>
			found(emp_name),
		);
		this.recordsData = records.filter(
			({ report_name, file_name }) => found(report_name) || found(file_name),
		);
	},
	addRecordToRecordsList(record: MedicalRecord) {
		this.recordsData.push(record);
	},
	editRecordItem(record: MedicalRecord) {
		this.recordsData = this.recordsData.map((other) =>
			sameId(other.report_id, record.report_id) ? record : other,
		);
	},
	deleteRecordItem(report_id: string) {
		this.recordsData = this.recordsData.filter(
			(record) => !sameId(record.report_id, report_id),
		);
	},
});
