import type { StackNavigationProp } from "@react-navigation/stack";
import type { RouteParams } from "../../../navigation/params";
import type { AppointmentRecord } from "../../../services/appointments";
import type { Stores } from "../../../stores";
import { PRODUCT_ID, SERVICE_TYPE_ID, USER_TYPE } from "../../../utility/enums";
import { getString } from "../../../utility/language";
import { tokenPart, withQuery } from "../../../utility/webAddress";
import type { Destination } from "../../home/productRouter";

/** What can still be added to a visit by a nurse or a lab; nothing where it cannot be booked here. */
export function addMoreTitle({
	is_moreTestPkg,
	utid,
	prd_id,
	preact_url,
	addmore_mweb_url,
}: AppointmentRecord): string {
	const byNurse = utid === USER_TYPE.NURSE;
	const bookable =
		preact_url || addmore_mweb_url || byNurse || utid === USER_TYPE.LAB;
	if (!is_moreTestPkg || !bookable) return "";
	if (byNurse) return getString("add_more_vaccine");
	return getString(
		prd_id === PRODUCT_ID.COVID_TEST ? "add_more_test" : "add_more_testpkg",
	);
}

/** The patients of the visit with what is booked for each, so that it is not offered again. */
function bookedFor({
	utid,
	patientDetails = [],
	voice_note,
	reason,
}: AppointmentRecord) {
	const note = { voice_note, reason };
	if (utid === USER_TYPE.LAB)
		return patientDetails.map(({ packages, tests, rel_id, bkd_id }) => ({
			packagesIds: packages?.map(({ pkg_id }) => pkg_id) ?? [],
			testsIds: tests?.map(({ id }) => id) ?? [],
			rel_id,
			bkd_id,
			...note,
		}));
	if (utid === USER_TYPE.NURSE)
		return patientDetails.map(({ tasks, rel_id, bkd_id }) => ({
			taskIds: tasks?.map(({ id }) => id) ?? [],
			rel_id,
			bkd_id,
			...note,
		}));
	return [];
}

/** Books more into an appointment; "vaccine" asks for the sheet over its page that comes first. */
export async function addMore(
	{ bookings }: Stores,
	navigation: StackNavigationProp<RouteParams>,
	record: AppointmentRecord,
) {
	const { apnt_id = "", utid, prd_id = "", eid, enableNewDesign } = record;
	bookings.resetBookingContext();
	bookings.previousAppointentId = apnt_id;
	bookings.setSelectedLabtechPatientList(bookedFor(record));
	bookings.productId = prd_id;
	bookings.setMultiPatientAllow(Boolean(record.pat_multi_select));
	bookings.setQuestion(Boolean(record.questionnaires));
	bookings.setLabNewDesign(Boolean(enableNewDesign));
	// The page shows what was added once it is back in front.
	bookings.refreshPage = true;

	const next = await destination();
	if (next === "vaccine") return next;
	if (next && navigation.isFocused())
		navigation.navigate(next.to as "Chat", next.params as RouteParams["Chat"]);

	async function destination(): Promise<Destination | "vaccine" | undefined> {
		const { preact_url, addmore_mweb_url, pat_multi_select } = record;
		if (preact_url) {
			const session = await tokenPart(preact_url);
			if (!session) return undefined;
			begin({ booking_steps: 3 });
			return {
				to: "WebPage",
				params: {
					url: `${withQuery(preact_url)}&eid=${eid ?? ""}${session}`,
					serviceData: {
						stid: SERVICE_TYPE_ID.HOME,
						utid,
						prd_id,
						enableMultiPatient: true,
						pat_multi_select,
						questionnaires: Boolean(record.questionnaires),
					},
				},
			};
		}
		if (addmore_mweb_url) {
			const session = await tokenPart(addmore_mweb_url);
			return {
				to: "CommonWebFile",
				params: { url: withQuery(addmore_mweb_url) + session },
			};
		}
		if (prd_id === PRODUCT_ID.NURSE_VACCINE) {
			bookings.serviceUsed = { booking_steps: 2 };
			bookings.setStepIndex(0);
			return "vaccine";
		}
		if (utid === USER_TYPE.NURSE) {
			begin({ utid, booking_steps: 3 });
			return {
				to: enableNewDesign ? "NurseMultiPatient" : "CovidVaccineScreen",
				params: { isFromAppointment: true, request: { eid, prd_id } },
			};
		}
		begin({ utid, booking_steps: 3 });
		if (prd_id !== PRODUCT_ID.LAB)
			return {
				to: "NewTestOrPackageScreen",
				params: { isFromAppointment: true, request: { eid, prd_id } },
			};
		bookings.setNewPop(false);
		return enableNewDesign
			? { to: "LabTest", params: { isFromAppointment: true, eid } }
			: {
					to: "MultiLabTech",
					params: { isFromAppointment: true, request: { eid } },
				};
	}

	function begin(service: { utid?: string; booking_steps: number }) {
		bookings.serviceUsed = service;
		bookings.setStepIndex(1);
	}
}
