import { makeAutoObservable } from "mobx";
import { flowFlags } from "./flow";

export const patients = makeAutoObservable({
	...flowFlags(),
	/** Screens with a patient picker load their list anew when they next gain focus. */
	refreshPatientStatus: false,

	setRefreshPatientStatus(refresh: boolean) {
		this.refreshPatientStatus = refresh;
	},
});
