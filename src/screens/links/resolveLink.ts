import type { RouteName } from "../../navigation/names";
import { links } from "../../platform/links";
import type { ProductRecord } from "../../services/account";
import { asDeclared } from "../../services/declared";
import { googleGeocoder, mapboxGeocoder } from "../../services/geocoding";
import type { Stores } from "../../stores";
import { infoOf } from "../../stores/bookings/kinds";
import type { Counts } from "../../stores/bookings/state";
import { after } from "../../utility/after";
import type { DynamicLinkRequest } from "../../utility/dynamicLink";
import {
	GEOCODE_PROVIDER,
	DynamicLinkType as Kind,
	PRODUCT_ID,
	SearchType,
	ServicesType,
} from "../../utility/enums";
import { getString } from "../../utility/language";
import { isOperatorUrl } from "../../utility/operator";
import { TOAST_REF } from "../../utility/toastRef";
import { validateToken } from "../../utility/tokenUtil";
import {
	languagePart,
	locationPart,
	tokenPart,
	withQuery,
} from "../../utility/webAddress";

/** Where a request ends, or that it first needs to know where the person is. */
export type Outcome =
	| {
			to: RouteName;
			params?: object;
			/** Keeps what lies below, so that closing the screen leads back there. */
			above?: boolean;
	  }
	| {
			afterLocation: () => Promise<Outcome>;
			/** Survives a restart while the person chooses a place. */
			keepsRequest?: boolean;
	  };

export const toTabs: Outcome = { to: "TabNavigator" };

type Switch =
	"mulipatient" | "multiselect" | "questionnaires" | "is_for_clinic";
type Counted = "tasks_obj" | "packages_obj" | "tests_obj";
/** What a link or a notification asks for; the latter brings one field more. */
type Request = Omit<DynamicLinkRequest, Switch | Counted> &
	Partial<Record<Switch, boolean>> &
	Partial<Record<Counted, Counts>> & { multiseesion?: string };

const { VIDEO_CONSULTATION, HOME_VISIT_CONSULTATION, PHYSIOTHERAPIST, NURSE } =
	ServicesType;
const LAB = ServicesType.LAB_TECHNICIAN;

/** Values that a push message brings are JSON texts; those of a link are read already. */
const read = (value: unknown) =>
	typeof value === "string" ? (value ? JSON.parse(value) : undefined) : value;

/** A link has only texts, the app's own list also numbers, yes and no. */
const readRequest = (received: DynamicLinkRequest) =>
	asDeclared<Request>("link", {
		...received,
		treatments: read(received.treatments),
		tasks: read(received.tasks),
		tasks_obj: read(received.tasks_obj),
		packages_obj: read(received.packages_obj),
		tests_obj: read(received.tests_obj),
	});

const chosen = (key: "tsk_id" | "pkg_id" | "tst_id", counts: Counts = {}) =>
	Object.entries(counts).map(([id, count]) => ({ [key]: id, count }));

const part = (name: string, value: unknown) =>
	value === undefined || value === "" ? "" : `&${name}=${value}`;
const text = (value: unknown) => value ?? "";

/** Turns a link's request into a place in the app, with the choices it brings already made. */
export async function resolveLink(
	received: DynamicLinkRequest,
	stores: Stores,
): Promise<Outcome> {
	const { authentication, bookings, talvo } = stores;
	const request = readRequest(received);
	const opensPage = [Kind.Offer, Kind.pharmacy, Kind.labPreact].some(
		(kind) => kind === request.link_type,
	);
	// Inside the app it would pass for a page of the app.
	if (opensPage && request.url && !isOperatorUrl(request.url)) {
		await links.open(request.url);
		return toTabs;
	}
	bookings.resetBookingContext();
	const own = bookings.current;
	/** Whoever has gone back, or on, while the servers were asked is at another booking. */
	const isLeft = () => bookings.current !== own;

	switch (request.link_type) {
		case Kind.Offer:
			return { to: "CommonWebFile", params: { url: request.url } };
		case Kind.pharmacy:
			return {
				keepsRequest: true,
				afterLocation: () => pharmacyPage(request, stores),
			};
		case Kind.labPreact:
			return labPage(request, stores);
	}

	const catalogue = await loadCatalogue(stores);
	if (isLeft()) return toTabs;
	const service = Number(request.service_type_id) as ServicesType;
	const product = catalogue && findProduct(catalogue, service, request);
	if (!product) {
		if (catalogue)
			TOAST_REF.ShowToastFunction(getString("no_active_service"), 2000);
		return toTabs;
	}
	bookings.productId = product.prd_id ?? "";
	bookings.setProductName(product.name);
	bookings.setLabNewDesign(Boolean(product.enableNewDesign));
	bookings.setMultiPatientAllow(Boolean(product.pat_multi_select));
	bookings.setMultiSelect(Boolean(product.is_multiselection));
	bookings.setQuestion(product.questionnaires === true);
	bookings.setServiceInfo({
		service: takeChoices(request, service, product, stores),
		serviceId: product.stid,
		empTypeId: product.utid,
	});

	if (service === VIDEO_CONSULTATION) return toVideo(request, product, stores);

	const { lat, lon } = request;
	if (lat && lon) {
		const geocoder =
			authentication.geocodeProvider === GEOCODE_PROVIDER.GOOGLEMAP
				? googleGeocoder
				: mapboxGeocoder;
		const place = await geocoder({ latitude: lat, longitude: lon });
		if (isLeft()) return toTabs;
		if (!place.error) {
			// For this visit alone: the place that somebody chose is there again at the next start.
			talvo.takePlace(place.response);
			return request.link_type === Kind.Doctor
				? toDoctor(request, HOME_VISIT_CONSULTATION, stores)
				: toFlow(request, service, product, stores);
		}
	}
	return {
		afterLocation: () =>
			request.link_type === Kind.Doctor
				? checkReach(request, stores)
				: toFlow(request, service, product, stores),
	};
}

type Catalogue = Stores["authentication"]["serviceData"];

async function loadCatalogue({
	authentication,
}: Stores): Promise<Catalogue | undefined> {
	if (!authentication.serviceData.services_active) {
		const { error } = await authentication.getServiceApi();
		if (error) return undefined;
		const { serviceData } = authentication;
		authentication.setServiceData({
			...serviceData,
			services_active:
				serviceData.services_active ??
				serviceData.healthcare_service?.services ??
				[],
		});
	}
	return authentication.serviceData;
}

function findProduct(
	{ videoConsultation, services_active = [] }: Catalogue,
	service: ServicesType,
	{ productId }: Request,
): ProductRecord | undefined {
	if (service === VIDEO_CONSULTATION) return videoConsultation;
	return services_active
		.flatMap((entry) =>
			entry.is_grouped ? (entry.subProducts ?? []) : [entry],
		)
		.find(({ prd_id }) => prd_id === productId);
}

/** Puts what the link chose into the booking; answers with the service that results. */
function takeChoices(
	request: Request,
	service: ServicesType,
	product: ProductRecord,
	{ authentication, bookings }: Stores,
): ServicesType {
	const isProduct = request.link_type === Kind.Product || !request.link_type;
	if (
		service === VIDEO_CONSULTATION ||
		(service === HOME_VISIT_CONSULTATION && isProduct)
	) {
		const { clinic_id, dept_id } = request;
		if (clinic_id) {
			bookings.setClinicId(clinic_id);
			return service;
		}
		const department = authentication.serviceData.dept?.findLast(
			(entry) => entry.dept_id === dept_id,
		);
		if (department) bookings.specialitySelected = department;
		bookings.setDeptId(dept_id);
		return service;
	}
	if (!isProduct) return service;

	if (service === PHYSIOTHERAPIST) bookings.setTreatments(request.treatments);
	if (service === NURSE) {
		if (!product.enableMultiPatient) {
			bookings.setTasks(request.tasks);
			return service;
		}
		const tasks = request.tasks_obj ?? {};
		bookings.setCovidVaccineResultReq(tasks, 1);
		bookings.setSelectedIds(chosen("tsk_id", tasks));
		return ServicesType.COVID_VACCINE;
	}
	if (service === LAB) {
		const packages = request.packages_obj ?? {};
		const tests = request.tests_obj ?? {};
		bookings.setMultiLabResultReq(packages, tests, 1);
		bookings.setSelectedIds([
			...chosen("pkg_id", packages),
			...chosen("tst_id", tests),
		]);
		return ServicesType.MULTI_LAB;
	}
	return service;
}

/** The catalogue's own record stays as it is, or every later booking would have these steps. */
function begin(
	{ bookings }: Stores,
	product: ProductRecord,
	stepIndex: number,
	booking_steps = product.booking_steps,
) {
	bookings.serviceUsed = { ...product, booking_steps };
	bookings.setStepIndex(stepIndex);
}

const chooseClinicOrDepartment = ({ is_for_clinic }: Request): Outcome => ({
	to: is_for_clinic ? "SelectClinic" : "DepartmentsScreen",
});

function toVideo(
	request: Request,
	product: ProductRecord,
	stores: Stores,
): Outcome {
	if (request.link_type === Kind.service) {
		begin(stores, product, 1, 4);
		return chooseClinicOrDepartment(request);
	}
	begin(stores, product, 0, 3);
	return request.link_type === Kind.Doctor
		? toDoctor(request, VIDEO_CONSULTATION, stores)
		: { to: "SearchResults" };
}

/** The results of a search for one doctor. */
function toDoctor(
	{ uid, eid }: Request,
	service: ServicesType,
	{ bookings }: Stores,
): Outcome {
	bookings.setBookAgainInfo({
		...infoOf(service),
		employeeId: uid,
		eid,
	});
	return {
		to: "SearchResults",
		params: { searchType: SearchType.DOCTOR_BIO },
		above: service !== VIDEO_CONSULTATION,
	};
}

/** Whether the doctor comes to the place that was just chosen. */
async function checkReach(request: Request, stores: Stores): Promise<Outcome> {
	const { geoLat, geoLng } = stores.talvo.getLocation;
	const own = stores.bookings.current;
	const { response } = await stores.bookings.checkDistance({
		origin: { lat: geoLat, lon: geoLng },
		dest: { lat: request.lat, lon: request.lon },
	});
	if (stores.bookings.current !== own) return toTabs;
	if (response?.status === 1000)
		return toDoctor(request, HOME_VISIT_CONSULTATION, stores);
	if (response?.status !== 1001) return toTabs;
	TOAST_REF.ShowToastFunction(response.desc, 4000);
	await after(2000);
	return { afterLocation: () => checkReach(request, stores) };
}

async function toFlow(
	request: Request,
	service: ServicesType,
	product: ProductRecord,
	stores: Stores,
): Promise<Outcome> {
	const { bookings, common } = stores;
	const { multisession_flow, singleSession_flow, prd_id } = product;
	if (request.link_type !== Kind.service) {
		const nurse = service === NURSE && multisession_flow && !singleSession_flow;
		const therapist = service === PHYSIOTHERAPIST && multisession_flow;
		begin(stores, product, 0, nurse || therapist ? 4 : 3);
		if (nurse) bookings.setKind(ServicesType.NURSE_SESSION);
		if (therapist) bookings.setKind(ServicesType.PHYSIOTHERAPIST_SESSION);
		return { to: "SearchResults", above: true };
	}

	begin(stores, product, 1);
	if (service === HOME_VISIT_CONSULTATION)
		return chooseClinicOrDepartment(request);
	if (service === PHYSIOTHERAPIST) return { to: "TreatmentTypeScreen" };

	bookings.productId = prd_id ?? "";
	if (service === NURSE) {
		if (product.enableMultiPatient) return { to: "CovidVaccineScreen" };
		if (product.enableNewDesign || prd_id === PRODUCT_ID.CAREGIVER)
			return { to: "Caregiver" };
		if (!multisession_flow) return { to: "SelectNurseTask" };
		if (!singleSession_flow) bookings.setKind(ServicesType.NURSE_SESSION);
		return { to: "SessionTask" };
	}
	if (service !== LAB) return toTabs;

	if (prd_id === PRODUCT_ID.KIDS_VACCINATION) {
		bookings.setStepIndex(0);
		bookings.setKind(ServicesType.KIDS_VACCINATION);
		if (await validateToken()) return { to: "VaccinationDetails" };
		common.navigationScreen = "VaccinationDetails";
		return { to: "AuthFlow", above: true };
	}
	if (prd_id === PRODUCT_ID.CORPORATE_WELLNESS) {
		const { pkg_id } = request;
		return pkg_id
			? { to: "WellnessDetails", params: { pkg_id }, above: true }
			: { to: "DCCorporateWellness", above: true };
	}
	if (prd_id !== PRODUCT_ID.LAB) return { to: "NewTestOrPackageScreen" };
	if (!product.enableMultiPatient) return { to: "TestTypes" };
	return { to: product.enableNewDesign ? "LabTest" : "MultiLabTech" };
}

/** Where someone lives is for the operator to know, not for whoever made the link. */
const placeFor = (page: string, { getLocation }: Stores["talvo"]) =>
	isOperatorUrl(page) ? locationPart(getLocation) : "";

async function pharmacyPage(
	{ url = "", productId, cat_id }: Request,
	{ talvo }: Stores,
): Promise<Outcome> {
	const page =
		withQuery(url) +
		placeFor(url, talvo) +
		(await tokenPart(url)) +
		languagePart(talvo.getLanguage) +
		`&dynamiclink=true&prd_id=${text(productId)}&id=${text(cat_id)}`;
	return { to: "WebPage", params: { url: page, isPharmacy: true } };
}

async function labPage(
	request: Request,
	{ bookings, talvo }: Stores,
): Promise<Outcome> {
	const { url = "", productId = "", steps, questionnaires } = request;
	const page =
		withQuery(url) +
		placeFor(url, talvo) +
		(await tokenPart(url)) +
		part("pkg_id", request.pkg_id) +
		part("tsk_id", request.tsk_id) +
		languagePart(talvo.getLanguage) +
		`&dynamiclink=true&prd_id=${productId}&current_step=1&total_steps=${text(steps)}` +
		part("uid", request.uid) +
		part("dept_id", request.dep_id) +
		part("preact_multi_session", request.multiseesion);

	bookings.setStepIndex(1);
	bookings.productId = productId;
	bookings.setMultiPatientAllow(request.multiselect !== false);
	bookings.serviceUsed = { booking_steps: Number(steps) || undefined };
	const service = Number(request.service_type_id ?? LAB) as ServicesType;
	const { serviceId: stid, empTypeId: utid } = infoOf(service);
	// What the page sells is paid and confirmed as that, not as what was booked before.
	bookings.setKind(service);
	return {
		to: "WebPage",
		params: {
			url: page,
			serviceData: {
				stid,
				utid,
				prd_id: productId,
				booking_steps: Number(steps) || undefined,
				enableMultiPatient: request.mulipatient,
				pat_multi_select: bookings.getAllowPatient,
				questionnaires: questionnaires !== false,
			} satisfies ProductRecord,
		},
	};
}
