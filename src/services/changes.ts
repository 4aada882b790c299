import { observable, runInAction } from "mobx";
import type { EndpointKey } from "../utility/endpointPaths";

export type Thing =
	"visits" | "family" | "orders" | "prescriptions" | "vaccinations";

/** What each call changes on the servers. Whoever tells of it asks anew afterwards. */
const things: Partial<Record<EndpointKey, Thing[]>> = {
	updateSchedule: ["visits"],
	rescheduleBook: ["visits"],
	labRescheduleBook: ["visits"],
	teleRescheduleBook: ["visits"],
	modalSlotSel: ["visits"],
	modalSessionSel: ["visits"],
	doctorSessionSlotBook: ["visits"],
	cancelAppointment: ["visits"],
	cancelReq: ["visits"],
	cancelReferral: ["visits"],
	referralStatus: ["visits"],
	addRatingDetails: ["visits"],
	followUp: ["visits"],
	addMoreTasks: ["visits"],
	addMoreTestsPackage: ["visits"],

	addPatient: ["family"],
	removeRelative: ["family"],
	verifyAddPatientOtp: ["family"],
	personalDetails: ["family"],
	updatePersonalDetails: ["family"],
	verifyOtpForEdit: ["family"],
	yakkenVerify: ["family"],
	updateinsuranceDetails: ["family"],
	updateBupaDetails: ["family"],
	deleteinsuranceDetails: ["family"],

	CreatOrder: ["orders", "prescriptions"],
	CancelOrder: ["orders", "prescriptions"],
	createPharmaOrder: ["orders", "prescriptions"],
	submitPharmacyRequest: ["orders", "prescriptions"],
	PrescribedSetReminder: ["prescriptions"],

	addVaccineCertificate: ["vaccinations"],
	remindKidsVacc: ["vaccinations"],
};

const counts = observable.map<Thing, number>();

/** What has been changed some other way: by a page of the operator, by news from the socket. */
export const changed = (...what: Thing[]) =>
	runInAction(() => {
		for (const thing of what) counts.set(thing, changesOf([thing]) + 1);
	});

export const changesOf = (what: readonly Thing[]) =>
	what.reduce((sum, thing) => sum + (counts.get(thing) ?? 0), 0);

/** Yes, no and silence alike: of silence, perhaps only the answer was lost. */
export const ended = (key: EndpointKey) => changed(...(things[key] ?? []));
