import type { ProviderRecord } from "../../services/search";
import { ServicesType as Service, USER_TYPE } from "../../utility/enums";
import type { CardActions } from "./ProviderCard";

type Link = [key: string, action: keyof CardActions];

interface Look {
	/** Above the list, with what narrows it; a nurse's gender has words of its own. */
	title?: string;
	place?: boolean;
	gender?: boolean | "nurse";
	/** Who is booked; without it, the facility that sends someone. */
	person?: "doctor" | "physiotherapist";
	/** What stands under the name, in place of the department. */
	subtitle?: (row: ProviderRecord) => string | undefined;
	/** The kind of provider that is rated, and whether as a facility. */
	rated?: string;
	asFacility?: boolean;
	/** What the price is for; a facility words it itself. */
	visit?: string;
	/** To what was chosen before the search; packages and referrals may have links of their own. */
	link?: Link;
	packageLink?: Link;
	referralLink?: Link;
}

const byPerson = ({ em }: ProviderRecord) => em?.enabled_service;
const byFacility = ({ hp }: ProviderRecord) => hp?.enabled_service;

const doctor: Look = {
	person: "doctor",
	subtitle: ({ em }) => em?.sub_title,
	rated: USER_TYPE.DOCTOR,
};
const physiotherapist: Look = {
	title: "select_physiotherapist",
	place: true,
	person: "physiotherapist",
	subtitle: byPerson,
	visit: "hv",
};
const nurse: Look = {
	title: "selectcenter",
	gender: true,
	subtitle: byPerson,
	link: ["viewtaskdetails", "testOrTaskPopup"],
};
const lab: Look = {
	title: "selctlab",
	gender: true,
	subtitle: byPerson,
	rated: USER_TYPE.LAB,
	asFacility: true,
};
const tasksOfReferral: Link = ["viewtaskdetails", "insuranceNursepopup"];

/** How each kind of service looks where its providers are listed. */
const looks: Record<Service, Look> = {
	[Service.VIDEO_CONSULTATION]: { ...doctor, visit: "video_consultation" },
	[Service.HOME_VISIT_CONSULTATION]: {
		...doctor,
		title: "doctor_visit",
		place: true,
		visit: "doctor_visit",
	},
	[Service.HOME_VISIT_PROVIDER]: {
		title: "slct_dt",
		gender: true,
		visit: "doctor_visit",
	},
	[Service.PHYSIOTHERAPIST]: {
		...physiotherapist,
		rated: USER_TYPE.PHYSIO,
		asFacility: true,
		referralLink: tasksOfReferral,
	},
	[Service.PHYSIOTHERAPIST_SESSION]: physiotherapist,
	[Service.NURSE]: {
		...nurse,
		gender: "nurse",
		rated: USER_TYPE.NURSE,
		asFacility: true,
		referralLink: tasksOfReferral,
	},
	[Service.NURSE_SESSION]: nurse,
	[Service.COVID_VACCINE]: {
		...nurse,
		subtitle: byFacility,
		gender: "nurse",
		rated: USER_TYPE.NURSE,
		link: ["view_selected_details", "enableNursePopUp"],
	},
	[Service.LAB_TECHNICIAN]: {
		...lab,
		link: ["viewTestdetails", "testOrTaskPopup"],
		packageLink: ["viewpackdetails", "packegeScreen"],
		referralLink: ["view_selected_details", "insuranceReferralpopup"],
	},
	[Service.MULTI_LAB]: {
		...lab,
		link: ["view_selected_details", "multiLabPackageScreen"],
	},
	[Service.KIDS_VACCINATION]: {
		...lab,
		title: "selectcenter",
		link: ["view_selected_details", "testOrTaskPopup"],
	},
	[Service.PRE_EMPLOYMENT]: {
		...lab,
		subtitle: byFacility,
		place: true,
		link: ["view_incldetails", "includedTests"],
	},
	[Service.BLOOD_DONATION]: {
		subtitle: byPerson,
		title: "service_provider",
		place: true,
		gender: true,
	},
	[Service.INSURANCE_REFERRAL]: {
		subtitle: byPerson,
		title: "selectcenter",
		place: true,
		gender: true,
	},
	// Nobody is listed for them.
	[Service.CAREGIVER]: {},
	[Service.CORPORATE_WELLNESS]: {},
	[Service.INSTUNTCONSULTSTION]: {},
	[Service.PHARMACY]: {},
	[Service.PHARMA_ECOMMERCE]: {},
};

export const lookOf = (service?: Service): Look =>
	looks[service as Service] ?? {};
