import type { Bookings } from "../../../stores/bookings";
import { getString } from "../../../utility/language";

export type GuideStep = 1 | 2 | 3 | 4 | 5;
export const LAST_STEP = 5;

/** Key of a text, and what stands in for it before the texts are there. */
type Wording = [key: string, english?: string];

interface StepWords {
	title: Wording;
	text: Wording;
	/** For someone whose insurance is linked. */
	insured?: { title?: Wording; text: Wording };
}

const words: Record<GuideStep, StepWords> = {
	1: {
		title: ["tele-consultation_service", "Tele-Consultation Service "],
		text: [
			"book_consultation_with_doctors_in_any_clinic",
			"Book consultation with doctors in any clinic at any time, using either video or audio options, depending on your preference",
		],
		insured: {
			title: ["servicename"],
			text: [
				"take_benefit_of_your_med_ins",
				"Take a benefit of your medical insurance and Book consultation with doctor in any clinic at any time.",
			],
		},
	},
	2: {
		title: ["home_visit_service", "Home visit service"],
		text: [
			"variety_of_services_that_come_to_your_convenience",
			"variety of services that come to your convenience, without waiting at clinic, just select your location our team will serve you",
		],
		insured: {
			text: [
				"ins_covered_home_services",
				"Insurance covered Home visit services administered by a doctor, book your consultation to get insurance approval for reffered service",
			],
		},
	},
	3: {
		title: [
			"link_your_medical_insurance_card",
			"Link your medical insurance card",
		],
		text: [
			"if_you_have_medical_insurance",
			"If you have medical insurance click here to see the list of companies to be linked and get benefit of our services in affordable price or with 0 payment",
		],
		insured: {
			title: ["get_insurance_approval", "Get insurance Approval"],
			text: [
				"you_can_track_your_insurance",
				"You can track your insurance approval status of your home visit service from you insurance details",
			],
		},
	},
	4: {
		title: ["find_your_all_booked_service", "Find your all booked service"],
		text: [
			"once_you_schedule_your_appointment",
			"Once you schedule your appointment you can track it from assigning a healthcare provider to reaching your location at the specific time",
		],
	},
	5: {
		title: ["find_your_reports_and_results", "Find your reports and results"],
		text: [
			"after_appointment_completed_and_you_get_your_service",
			"After appointment completed and you get your service you can find all health related records here",
		],
	},
};

export const wording = ([key, english = ""]: Wording) =>
	getString(key) || english;

export function wordsOf(step: GuideStep, isInsured: boolean) {
	const { title, text, insured } = words[step];
	return {
		name: wording((isInsured && insured?.title) || title),
		text: wording(isInsured && insured ? insured.text : text),
	};
}

/** Highlights one step, or none: then the tour is over. */
export function highlight(bookings: Bookings, step?: GuideStep) {
	const is = (other: GuideStep) => step === other;
	bookings.setTooltipHighlight(is(1), is(2), is(3), is(4), is(5));
}

/** The tab on which a step is shown. */
export const tabOf = (step?: GuideStep) =>
	step === 4 ? "AppointmentListV3" : step === 5 ? "PatientRecord" : "Dashboard";
