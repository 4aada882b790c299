import { isRTL } from "../platform/direction";
import { DynamicLinkType } from "./enums";
import { queryPairs } from "./queryPairs";

/** What a link asks the app to open; `link_type` says which members it has. */
export interface DynamicLinkRequest {
	link_type?: (typeof DynamicLinkType)[keyof typeof DynamicLinkType];
	/** Says why there is nothing to open. */
	message?: string;
	url?: string;
	productId?: string;
	cat_id?: string;
	service_type_id?: string;
	mulipatient?: string;
	multiselect?: string;
	questionnaires?: string;
	pkg_id?: string;
	tsk_id?: string;
	eid?: string;
	dep_id?: string;
	steps?: string;
	uid?: string;
	route?: string;
	lat?: string;
	lon?: string;
	dept_id?: string;
	is_for_clinic?: string;
	clinic_id?: string;
	treatments?: string[];
	tasks?: string[];
	tasks_obj?: Record<string, unknown>;
	packages_obj?: Record<string, unknown>;
	tests_obj?: Record<string, unknown>;
}

const byServiceType: Record<number, string> = {
	0: "ST11",
	1: "ST01",
	2: "ST02",
	3: "ST03",
};

/** Names whose presence makes the link one for a product rather than a whole service. */
const productNames = [
	"dept_id",
	"treatments",
	"tasks",
	"tasks_obj",
	"packages_obj",
	"tests_obj",
	"clinic_id",
];

const record = (value?: string): Record<string, unknown> =>
	value ? JSON.parse(decodeURIComponent(value)) : {};

type Pairs = Partial<Record<string, string>>;

function webPage(pairs: Pairs): DynamicLinkRequest {
	const { tolink, route = "", linktype, type = "", product_id } = pairs;
	const page = `https://${tolink}`;
	if (linktype === DynamicLinkType.Offer)
		return {
			link_type: linktype,
			url: `${page}/${route}?type=${type}&lang=${isRTL ? "ar" : "en"}`,
		};
	if (linktype === DynamicLinkType.pharmacy)
		return {
			link_type: linktype,
			url: `${page}/${route}?`,
			productId: product_id,
			cat_id: pairs.cat_id,
		};
	return {
		link_type: DynamicLinkType.labPreact,
		url: route ? `${page}/${route}?` : `${page}?`,
		service_type_id: pairs.service_type_id,
		productId: product_id,
		mulipatient: pairs.mulipatient,
		multiselect: pairs.multiselect,
		questionnaires: pairs.questionnaires,
		pkg_id: pairs.pkg_id,
		tsk_id: pairs.tsk_id,
		eid: pairs.eid,
		dep_id: pairs.dep_id,
		steps: pairs.steps,
		uid: pairs.uid,
		route: pairs.route,
	};
}

function service(pairs: Pairs): DynamicLinkRequest {
	const { product_id, service_type_id } = pairs;
	return {
		link_type: productNames.some((name) => pairs[name])
			? DynamicLinkType.Product
			: DynamicLinkType.service,
		productId: product_id || (byServiceType[Number(service_type_id)] ?? "ST04"),
		dept_id: pairs.dept_id,
		is_for_clinic: pairs.is_for_clinic,
		clinic_id: pairs.clinic_id,
		service_type_id,
		treatments: pairs.treatments?.split(","),
		tasks: pairs.tasks?.split(","),
		tasks_obj: record(pairs.tasks_obj),
		packages_obj: record(pairs.packages_obj),
		tests_obj: record(pairs.tests_obj),
		pkg_id: pairs.pkg_id,
		lat: pairs.lat,
		lon: pairs.lon,
	};
}

/** Reads what a link asks for. Nothing is opened or sent here, and nothing in the link is trusted. */
export async function readDynamicLink(
	address?: string | null,
): Promise<DynamicLinkRequest> {
	if (!address) return { message: "Not from dynamic link" };
	const found = Object.entries(queryPairs(address));
	if (!found.length) throw new Error("to to dashboard");
	const pairs: Pairs = Object.fromEntries(found.filter(([, value]) => value));

	if (pairs.tolink) return webPage(pairs);
	if (pairs.uid)
		return {
			link_type: DynamicLinkType.Doctor,
			uid: pairs.uid,
			eid: pairs.eid,
			service_type_id: pairs.service_type_id,
			lat: pairs.lat,
			lon: pairs.lon,
			productId: Number(pairs.service_type_id) === 1 ? "ST01" : "ST11",
		};
	if (pairs.service_type_id) return service(pairs);
	throw new Error("Recieved unknown dynamic link");
}
