import { beforeEach, expect, test } from "vitest";
import type { AppointmentRecord } from "../../services/appointments";
import { stores } from "../../stores";
import type { Destination } from "../home/productRouter";
import { bookingActions } from "./cardBookings";
import { addMore } from "./details/addMoreRoad";

const { bookings } = stores;
let opened: Destination[];

const actions = (grouped = false) =>
	bookingActions(
		stores,
		{
			isFocused: () => true,
			open: (destination) => opened.push(destination),
			later: (step) => step(),
			askForLocation: (then) => then(),
			setLooking: () => {},
		},
		{ grouped },
	);

beforeEach(() => {
	opened = [];
	// Left over from a booking that was given up.
	Object.assign(bookings, {
		refferalId: "1",
		isForInsuranceReferal: true,
		weightLoss: true,
		rebookAppId: "2",
	});
});

const video: AppointmentRecord = {
	apnt_id: "7",
	utid: "1",
	uid: "2109",
	eid: "31",
	fn: "Sara",
	ln: "Al-Harbi",
	patientList: [{ rel_id: "0" }],
};
const lab = { ...video, utid: "4", uid: "2421" };
const sameDoctor = { to: "SearchResults", params: { searchType: 1 } };
const ownDoctor = { to: "SearchResults", params: { searchType: 3 } };
const anyDoctor = { to: "SearchResults", params: undefined };

test.each<
	[
		string,
		"BookfollowUp" | "readresultdoctor" | "readResult",
		AppointmentRecord,
		object,
		object,
		boolean?,
	]
>([
	[
		"a follow-up is with the same doctor, for the same person",
		"BookfollowUp",
		video,
		sameDoctor,
		{
			_employeeId: "2109",
			followupreq: { id: "7" },
			selectedPatientInfo: { fn: "Sara" },
			serviceUsed: { booking_steps: 2 },
		},
	],
	[
		"after a lab visit a doctor follows up at once",
		"BookfollowUp",
		lab,
		{ to: "CommonPatientDetails" },
		{ service: 14, productId: "ST11", selectedPatientList: [{ rel_id: "0" }] },
	],
	[
		"a chronic condition is followed by its own doctor",
		"BookfollowUp",
		{ ...lab, cdm: true, cdm_doctor: "2113" },
		ownDoctor,
		{
			_employeeId: "2113",
			isForchronicDisease: true,
			chronicReq: { cdm_lab_parent_id: "7" },
		},
	],
	[
		"one without a doctor by its clinics",
		"readresultdoctor",
		{ ...lab, cdm: true, eclinic_ids: ["3"] },
		anyDoctor,
		{ _employeeId: undefined, chronicReq: { clinicIds: ["3"] } },
	],
	[
		"a lab visit that belongs to a condition goes back to who asked for it, not to the lab",
		"readresultdoctor",
		{ ...lab, parent_readresult: "5", referred_doc: "2113" },
		ownDoctor,
		{
			_employeeId: "2113",
			newLabFollowup: true,
			chronicReq: { cdm_lab_parent_id: "5", read_result: true },
		},
		true,
	],
	[
		"results are read by a doctor of any clinic",
		"readresultdoctor",
		lab,
		{ to: "SelectClinic" },
		{ labAppId: "7", service: 0, stepIndex: 1 },
	],
	[
		"the results of a diet by its own clinic",
		"readResult",
		{ ...lab, read_result: { stid: "ST1", clid: "9", prd_id: "ST12" } },
		anyDoctor,
		{ _clinicId: "9", productId: "ST12", weightLoss: true },
	],
])("%s", (_, action, record, destination, booking, grouped) => {
	actions(grouped)[action](record);
	expect(opened).toEqual([destination]);
	expect(bookings).toMatchObject({
		refferalId: "",
		isForInsuranceReferal: false,
		rebookAppId: "",
		weightLoss: false,
		...booking,
	});
});

test.each<[string, AppointmentRecord, string, object]>([
	[
		"tests of a lab",
		{ utid: "4", prd_id: "ST04", enableNewDesign: true },
		"LabTest",
		{ packagesIds: ["12"], testsIds: [] },
	],
	[
		"tests for a virus",
		{ utid: "4", prd_id: "ST041" },
		"NewTestOrPackageScreen",
		{ packagesIds: ["12"] },
	],
	[
		"vaccines of a nurse",
		{ utid: "3", prd_id: "ST033" },
		"CovidVaccineScreen",
		{ taskIds: ["4"] },
	],
])("%s are added to the visit", async (_, visit, to, booked) => {
	const record: AppointmentRecord = {
		...visit,
		apnt_id: "7",
		eid: "41",
		patientDetails: [
			{
				rel_id: "2",
				bkd_id: "70",
				packages: [{ pkg_id: "12" }],
				tasks: [{ id: "4" }],
			},
		],
	};
	const navigation = {
		isFocused: () => true,
		navigate: (name: string) => opened.push({ to: name as "Chat" }),
	};
	await addMore(stores, navigation as never, record);
	expect(opened).toEqual([{ to }]);
	expect(bookings).toMatchObject({
		previousAppointentId: "7",
		refreshPage: true,
		selectedLabtechPatientList: [{ rel_id: "2", bkd_id: "70", ...booked }],
	});
});
