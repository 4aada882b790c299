import { isRTL } from "../../platform/direction";
import type {
	ProviderPerson,
	ProviderRecord,
	RatingReview,
} from "../../services/search";
import { ServicesType as Service } from "../../utility/enums";
import { lookOf } from "./kinds";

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
	service?: Service,
): ProviderView {
	const { em, hp } = row;
	if (service === Service.HOME_VISIT_PROVIDER)
		return { name: row.name, img: row.img, subtitle: row.prd_name, about: row };
	const { person, subtitle, asFacility } = lookOf(service);
	const shown = {
		subtitle: subtitle ? subtitle(row) : em?.dept_name,
		rating: (asFacility ? hp : em)?.rating_review,
	};
	return person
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
