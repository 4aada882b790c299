import { isRTL } from "../../platform/direction";
import type {
	ProviderPerson,
	ProviderRecord,
	RatingReview,
} from "../../services/search";
import { ServicesType as Service } from "../../utility/enums";

type ServiceCode = number | undefined;
const among =
	(...services: number[]) =>
	(service: ServiceCode) =>
		services.includes(service ?? -1);

export const isDoctor = among(
	Service.VIDEO_CONSULTATION,
	Service.HOME_VISIT_CONSULTATION,
);
/** A person is booked, not the facility that sends someone. */
export const isPerson = among(
	Service.VIDEO_CONSULTATION,
	Service.HOME_VISIT_CONSULTATION,
	Service.PHYSIOTHERAPIST,
	Service.PHYSIOTHERAPIST_SESSION,
);
const isRatedAsFacility = among(
	Service.PHYSIOTHERAPIST,
	Service.NURSE,
	Service.LAB_TECHNICIAN,
	Service.MULTI_LAB,
	Service.KIDS_VACCINATION,
	Service.PRE_EMPLOYMENT,
);
const isNamedByService = among(
	Service.PHYSIOTHERAPIST,
	Service.NURSE,
	Service.LAB_TECHNICIAN,
	Service.KIDS_VACCINATION,
	Service.PHYSIOTHERAPIST_SESSION,
	Service.NURSE_SESSION,
	Service.BLOOD_DONATION,
	Service.INSURANCE_REFERRAL,
	Service.MULTI_LAB,
);

function subtitleOf({ em, hp }: ProviderRecord, service: ServiceCode) {
	if (isDoctor(service)) return em?.sub_title;
	if (service === Service.COVID_VACCINE || service === Service.PRE_EMPLOYMENT)
		return hp?.enabled_service;
	return isNamedByService(service) ? em?.enabled_service : em?.dept_name;
}

interface ProviderView {
	name?: string;
	img?: string;
	subtitle?: string;
	rating?: RatingReview;
	/** What is told of a person: experience, languages. */
	about?: Pick<ProviderPerson, "general_special" | "exp" | "known_lang">;
}

/** Who a row stands for; which part of it tells that depends on the service. */
export function providerView(
	row: ProviderRecord,
	service: ServiceCode,
): ProviderView {
	const { em, hp } = row;
	if (service === Service.HOME_VISIT_PROVIDER)
		return { name: row.name, img: row.img, subtitle: row.prd_name, about: row };
	const shown = {
		subtitle: subtitleOf(row, service),
		rating: (isRatedAsFacility(service) ? hp : em)?.rating_review,
	};
	return isPerson(service)
		? { ...shown, name: em?.dr_name || em?.nme, img: em?.img, about: em }
		: { ...shown, name: hp?.en_nm, img: hp?.img, about: undefined };
}

/** Between the names of a list. */
export const comma = isRTL ? "، " : ", ";

export const languagesOf = (known?: { ar?: string[]; en?: string[] }) =>
	(isRTL ? known?.ar : known?.en)?.join(comma);

/** "Hospital, city", or whichever of the two is known. */
export const placeOf = ({ hp }: ProviderRecord) =>
	[hp?.en_nm, hp?.cty].filter(Boolean).join(comma);
