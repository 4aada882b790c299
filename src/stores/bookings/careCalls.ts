import * as api from "../../services/bookings";
import * as chronic from "../../services/chronicCare";
import type { TrackingSource } from "../../services/search";
import {
	chronicBookAgainDoctor,
	getMedicalRefilSlots,
} from "../../services/search";
import { turns } from "../flow";
import { plain, rows, titled } from "../forms";
import type { BookingState } from "./state";

/** Everything about the doctor of a chronic condition. */
const byDoctor = {
	tells: "message",
	refuses: ({ status }: { status?: number }) => ({ status }),
} as const;

interface RefillDay {
	source?: TrackingSource;
	img?: string;
	messageBold?: string;
	title?: string;
	search_place_holder?: string;
}

/** Chronic conditions, medicines and their reminders, prescriptions, radiology at home. */
export function careCalls(state: BookingState) {
	const flow = rows(state);
	const askForTimes = turns();
	return {
		getChronicQuestions: flow.coded(chronic.getChronicQuestions),
		disableChronicQuestions: flow.coded(chronic.disableChronicQuestions),
		getChronicClinics: flow.coded(chronic.getChronicClinics),
		getDoctorReasons: flow.plain(chronic.getDoctorReasons, byDoctor),
		changeDoctor: flow.plain(chronic.changeDoctor, byDoctor),
		/** Whoever looks after a chronic condition from now on. */
		assignDoctor: flow.plain(chronic.assignDoctor, byDoctor),
		getAssignDoctor: flow.plain(chronic.getAssignDoctor, byDoctor),

		chronicBookAgainDoctor: flow.plain(chronicBookAgainDoctor, byDoctor),

		PrescribedSetReminder: flow.coded(api.PrescribedSetReminder),
		reminderActDeac: flow.coded(chronic.reminderActDeac),
		refillReminder: flow.coded(chronic.refillReminder),
		editReminder: flow.coded(api.editReminder),

		/** Times at which a doctor can renew a prescription. */
		getMedicalRefilSlots() {
			const isNewest = askForTimes();
			const own = state.current;
			return plain(
				state,
				() =>
					getMedicalRefilSlots({
						gnd: state.gender,
						date: state.searchForDate,
					}),
				{
					tells: "message",
					keeps({ source }) {
						// Of the day that was asked for last.
						if (isNewest()) own.trackingIdSource = source;
					},
					adds: (body: RefillDay) => ({
						...titled.adds(body),
						img: body.img,
						messageBold: body.messageBold,
					}),
				},
			);
		},
		getMedicationRefill: flow.plain(api.medicationRefill, { tells: "message" }),
		getTalvoPresc: flow.plain(api.getTalvoPresc, {
			...titled,
			// Someone without papers is told apart from an answer that never came.
			refuses: ({ status }: { status?: number }) => ({ status }),
		}),

		getRadioLogyServiceList: flow.coded(api.getRadioLogyServiceList, {
			adds: ({ title }: { title?: string }) => ({ title }),
			refuses: ({ title }) => ({ title }),
		}),
		getRadioLogyDetails: flow.coded(api.getRadioLogyDetails),
	};
}
