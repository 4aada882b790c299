import { ImageAssets } from "../../assets/images";
import { isRTL } from "../../platform/direction";
import type { AppointmentRecord, Localized } from "../../services/appointments";
import { USER_TYPE } from "../../utility/enums";

/** A text, or one that comes in both languages. */
export function localized(value?: string | Localized): string {
	if (typeof value !== "object") return value ?? "";
	return (isRTL ? value.ar : value.en) ?? "";
}

/** Whom an appointment is with. */
export const personName = ({ name, e_info, nme }: AppointmentRecord) =>
	name || e_info?.nme || localized(nme);

/** What a provider does; of a doctor also where. */
export function department(
	{ classification, dept_name = "" }: AppointmentRecord["e_info"] = {},
	utid: string = USER_TYPE.DOCTOR,
) {
	if (utid !== USER_TYPE.DOCTOR) return classification;
	if (classification && dept_name.length > 1)
		return classification + (isRTL ? "  " : " , ") + dept_name;
	return classification || dept_name;
}

/** The picture of an appointment's provider, or that of nobody in particular. */
export const displayCardImage = ({ img, e_info }: AppointmentRecord = {}) => {
	const uri = img?.trim() || e_info?.img;
	return uri ? { uri } : ImageAssets.DefaultUserImg;
};

const referralIcons: Record<string, string> = {
	ST11: "treatmentIcon",
	ST01: "treatmentIcon",
	ST02: "physiorefrealFlow",
	ST03: "nurseRefrealFlow",
	ST04: "labReferralFlow",
	ST041: "covidreficon",
	ST031: "radioreficon",
	ST032: "vitaminreficon",
	ST033: "vaccinereficon",
	ST034: "hemodialysisreficon",
};

/** The icon of what someone is referred to. */
export const getSvgIcon = (prod_id = ""): string | undefined =>
	referralIcons[prod_id];
