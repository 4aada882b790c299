import { makeAutoObservable } from "mobx";
import {
	getBloodProgramService,
	postProgramDetailsData,
} from "../services/bookings";
import { flowFlags } from "./flow";
import { rows } from "./forms";

const state = makeAutoObservable(flowFlags());
const flow = rows(state);

/** The programmes of people who give blood again and again. */
export const bloodDonation = Object.assign(state, {
	getBloodProgram: flow.judged(getBloodProgramService),
	postProgramDetails: flow.judged(postProgramDetailsData),
});
