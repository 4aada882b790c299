import { makeAutoObservable } from "mobx";
import type { RelativeRecord } from "../services/account";
import { flowFlags } from "./flow";

export const patients = makeAutoObservable({
	...flowFlags(),
	/** The account's patients, the holder first. */
	patientsList: [] as RelativeRecord[],
	/** Screens with a patient picker load their list anew when they next gain focus. */
	refreshPatientStatus: false,

	get getListOfPatients(): RelativeRecord[] {
		return this.patientsList;
	},

	setRefreshPatientStatus(refresh: boolean) {
		this.refreshPatientStatus = refresh;
	},
});
