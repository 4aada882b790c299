import type { RelativeRecord } from "../../services/account";
import type {
	MedicalRecord,
	PatientFile,
	WalletTransaction,
} from "../../services/profile";

type Appointments = NonNullable<PatientFile["appointments"]>;

/** What the profile and family screens show, and what they hand to one another. */
export const accountFields = () => ({
	/** Of the patient last opened. */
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
		return this.recordsData?.length ?? 0;
	},
	get appointmentsLength(): number {
		return this.appointmentsData?.length ?? 0;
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
	addRecordToRecordsList(record: MedicalRecord) {
		this.recordsData.push(record);
	},
	editRecordItem(record: MedicalRecord) {
		this.recordsData = this.recordsData.map((other) =>
			other.report_id === record.report_id ? record : other,
		);
	},
	deleteRecordItem(report_id: string) {
		const at = this.recordsData.findLastIndex(
			(record) => record.report_id === report_id,
		);
		if (at >= 0) this.recordsData.splice(at, 1);
	},
	/** Searches in the whole lists that the screen was given, not in what is left of them. */
	filterRecordsAndAppointments(
		text: string,
		appointments: Appointments,
		records: MedicalRecord[],
	) {
		const wanted = text.toUpperCase();
		const names = (...fields: (string | undefined)[]) =>
			fields.some((field) => (field ?? "").toUpperCase().includes(wanted));
		this.recordsData = records.filter((record) =>
			names(record.report_name, record.file_name),
		);
		this.appointmentsData = appointments.filter(({ emp_name }) =>
			names(emp_name),
		);
	},
});
