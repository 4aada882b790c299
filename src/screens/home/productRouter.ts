import type { RouteName } from "../../navigation/names";
import type { ProductRecord } from "../../services/account";
import type { SearchHit } from "../../services/search";
import type { Stores } from "../../stores";
import { LOG_EVENT } from "../../utility/analytics";
import {
	ANALYTICS_EVENT,
	PRODUCT_ID,
	ServicesType,
	USER_TYPE,
} from "../../utility/enums";
import { getToken } from "../../utility/tokenUtil";
import {
	languagePart,
	locationPart,
	tokenPart,
} from "../../utility/webAddress";

/** A service that was tapped on the home or found by its search. */
export interface Choice {
	product: ProductRecord;
	/** The package, test or task of it that the search has found. */
	hit?: SearchHit;
	/** It was chosen on the page of its group. */
	inGroup?: boolean;
	/** A vaccination by a nurse: the dialog that asks for whom has been answered. */
	vaccineChosen?: boolean;
}

export interface Destination {
	to: RouteName;
	params?: object;
}

/** Products of a group are found, the group itself is not. */
export function findCatalogueProduct(
	{ authentication }: Stores,
	prd_id?: string,
): ProductRecord | undefined {
	return authentication.serviceData.services_active
		?.flatMap<ProductRecord>((entry) =>
			entry.is_grouped ? (entry.subProducts ?? []) : entry,
		)
		.find((product) => product.prd_id === prd_id);
}

const isGrouped = ({ authentication }: Stores, prd_id?: string) =>
	authentication.serviceData.services_active?.some(
		({ is_grouped, subProducts }) =>
			is_grouped && subProducts?.some((product) => product.prd_id === prd_id),
	);

/** A service was tapped, or one of a group. */
export function logService(
	{ talvo }: Stores,
	{ utid, name, stid }: ProductRecord,
) {
	LOG_EVENT("event_dashboard_service", {
		service_id: utid,
		service_name: name,
		service_type: stid,
		location: talvo.getLocation.currLocationDetails,
	});
}

export const logSelected = ({ service_name_en }: ProductRecord) =>
	LOG_EVENT(
		"Service_Selected",
		{ service_name: service_name_en },
		undefined,
		ANALYTICS_EVENT.CLEVERTAP,
	);

/** The kind of provider, which is also the number of the service that is booked. */
export const providerKind = (utid: string | number = USER_TYPE.LAB) =>
	Number.parseInt(String(utid), 10) as ServicesType;

interface Beginning {
	productId?: string;
	name?: string;
	stid?: string;
	utid?: string | number;
	video?: boolean;
	/** What the step bar of the booking shows. */
	serviceUsed?: ProductRecord;
}

/** Every choice begins here: nothing of an earlier booking reaches this one. */
export function beginBooking(
	{ authentication, bookings, common }: Stores,
	{ productId = "", name, stid, utid, video, serviceUsed }: Beginning,
) {
	bookings.resetBookingContext();
	authentication.setAuthDetails({});
	common.isFromDyamicLink = false;
	bookings.setProductName(name);
	bookings.setServiceInfo({
		service: video ? ServicesType.VIDEO_CONSULTATION : providerKind(utid),
		serviceId: stid,
		empTypeId: String(utid ?? USER_TYPE.LAB),
	});
	bookings.productId = productId;
	if (serviceUsed) bookings.serviceUsed = serviceUsed;
}

/**
 * Whether a service first asks where to come. Nothing is answered for a
 * provider that the app does not know: such a product opens nothing.
 */
export function needsLocation(
	{ authentication }: Stores,
	product: Pick<ProductRecord, "prd_id" | "utid" | "url" | "enableNewDesign">,
): boolean | undefined {
	const kind = providerKind(product.utid);
	if (product.prd_id === PRODUCT_ID.BLOOD_DONATION) return true;
	// Its dialog comes first, and the place after that.
	if (product.prd_id === PRODUCT_ID.NURSE_VACCINE) return false;
	if (!(kind > 0)) return undefined;
	switch (kind) {
		case ServicesType.HOME_VISIT_CONSULTATION:
			return !product.url;
		case ServicesType.NURSE:
		case ServicesType.LAB_TECHNICIAN:
			return (
				!authentication.masterData.serviceMapSelection ||
				(kind === ServicesType.NURSE && product.enableNewDesign === true)
			);
		default:
			return true;
	}
}

const genders: Record<string, string> = { M: "Male", F: "Female", A: "Any" };

/** The operator's own page of a product: one that books it, or a plain one. */
export async function productPage(
	{ bookings, talvo }: Stores,
	{ product, hit }: Choice,
	{
		url = "",
		video,
		plain,
	}: { url?: string; video?: boolean; plain?: boolean },
): Promise<Destination> {
	// The address of a package, test or task has a query already.
	const part = Boolean((hit?.id ?? "").trim());
	const session = await tokenPart(url);
	const address = [
		url,
		part ? "" : "?",
		video ? "" : `&gnd=${genders[bookings.gender] ?? ""}`,
		session,
		locationPart(talvo.getLocation),
	].join("");
	if (plain) return { to: "CommonWebFile", params: { url: address } };

	const { prd_id = "", booking_steps, urlParams } = product;
	bookings.serviceUsed = { booking_steps };
	bookings.setStepIndex(1);
	return {
		to: "WebPage",
		params: {
			url: [
				address,
				`&prd_id=${prd_id}&booking_steps=${booking_steps ?? ""}`,
				languagePart(talvo.getLanguage),
				part ? "&home_search=true&is_instant=true" : (urlParams ?? ""),
			].join(""),
			...(session && { token: await getToken() }),
			serviceData: product,
		},
	};
}

/**
 * The screen on which a chosen product is booked, with the booking set up for it.
 * "vaccine" asks for the dialog that comes first; nothing means that nothing opens.
 */
export async function productRoute(
	stores: Stores,
	choice: Choice,
): Promise<Destination | "vaccine" | undefined> {
	const { bookings } = stores;
	const { product, hit } = choice;
	const { prd_id, prct } = product;
	bookings.setMultiPatientAllow(Boolean(product.pat_multi_select));
	bookings.setLabNewDesign(Boolean(product.enableNewDesign));
	bookings.setQuestion(
		hit ? Boolean(product.questionnaires) : product.questionnaires === true,
	);
	bookings.productId = prd_id ?? "";
	bookings.setIsFORInsurnceReferal(false);

	const url = hit ? hit.url : product.url;
	if (url)
		return productPage(stores, choice, {
			url,
			plain: !hit && prct !== undefined && !prct,
		});
	if (prd_id === PRODUCT_ID.BLOOD_DONATION) return step(1, "BloodDonation");
	if (prd_id === PRODUCT_ID.WEIGHT_LOSS) return { to: "ConsultationScreen" };
	if (product.is_grouped)
		return {
			to: "VaccinationList",
			params: { subProducts: product.subProducts, noMap: product.noMap },
		};

	switch (bookings.service) {
		case ServicesType.NURSE:
			return nurse();
		case ServicesType.LAB_TECHNICIAN:
			return lab();
		case ServicesType.HOME_VISIT_CONSULTATION:
			bookings.setClinicId("");
			return step(0, "SearchResults");
		case ServicesType.PHYSIOTHERAPIST:
			return physiotherapist();
		default:
			return undefined;
	}

	function step(index: number, to: RouteName, params?: object): Destination {
		bookings.setStepIndex(index);
		return { to, params };
	}

	function nurse(): Destination | "vaccine" | undefined {
		bookings.setStepIndex(1);
		bookings.setMultiSelect(Boolean(product.is_multiselection));
		if (product.tasks) {
			bookings.setTasks(product.tasks as string[]);
			return step(0, "SearchResults");
		}
		if (prd_id === PRODUCT_ID.CAREGIVER) return { to: "Caregiver" };
		if (prd_id === PRODUCT_ID.NURSE_VACCINE) return vaccination();
		const params =
			choice.inGroup || isGrouped(stores, prd_id)
				? { is_grouped: true }
				: undefined;
		if (product.enableMultiPatient)
			return {
				to: product.enableNewDesign
					? "NurseMultiPatient"
					: "CovidVaccineScreen",
				params,
			};
		if (product.multisession_flow) {
			if (!product.singleSession_flow)
				bookings.setKind(ServicesType.NURSE_SESSION);
			return { to: "SessionTask" };
		}
		if (params) return { to: "SelectNurseTask", params };
		return hit?.id
			? { to: "RadioLogyDetails", params: { tsk_id: hit.id } }
			: { to: "RadioLogyService" };
	}

	function vaccination(): Destination | "vaccine" | undefined {
		bookings.serviceUsed = { booking_steps: 3 };
		bookings.setStepIndex(0);
		if (!choice.vaccineChosen) return "vaccine";
		bookings.setKind(ServicesType.COVID_VACCINE);
		return { to: "SearchResults" };
	}

	async function lab(): Promise<Destination> {
		bookings.setMultiSelect(Boolean(product.is_multiselection));
		bookings.setStepIndex(1);
		const { enableMultiPatient, enableNewDesign } = product;
		switch (prd_id) {
			case PRODUCT_ID.PRE_EMPLOYMENT:
				return withAccount(stores, { to: "PreEmploymentVerification" });
			case PRODUCT_ID.KIDS_VACCINATION:
				bookings.setKind(ServicesType.KIDS_VACCINATION);
				if (choice.inGroup)
					return withAccount(stores, step(0, "VaccinationDetails"));
				return hit?.id
					? {
							to: "KidsVaccinationDetail",
							params: { req: { pkg_id: hit.id } },
						}
					: { to: "KidsVidizad" };
			case PRODUCT_ID.LAB:
				bookings.setNewPop(false);
				if (!enableMultiPatient) return { to: "TestTypes" };
				return { to: enableNewDesign ? "LabTest" : "MultiLabTech" };
			default:
				return {
					to: "NewTestOrPackageScreen",
					params: { enableMultiPatient },
				};
		}
	}

	function physiotherapist(): Destination {
		const treatments = product.treatments as string[] | undefined;
		if (product.multisession_flow)
			bookings.setKind(ServicesType.PHYSIOTHERAPIST_SESSION);
		else if (!treatments) return step(1, "TreatmentTypeScreen");
		bookings.setTreatments(treatments);
		return step(0, "SearchResults");
	}
}

/** Guests sign in first; `marker` tells the sign-in where to go on. */
export async function withAccount(
	{ authentication, common }: Stores,
	destination: Destination,
	marker: string = destination.to,
): Promise<Destination> {
	if (await authentication.validateToken) return destination;
	common.navigationScreen = marker;
	return { to: "AuthFlow" };
}
