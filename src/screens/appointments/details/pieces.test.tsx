import { act } from "react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { draw, press, text } from "../../../../tests/drawn";
import { firebase } from "../../../platform/firebase";
import { liveList } from "../../../platform/liveList";
import type { AppointmentRecord } from "../../../services/appointments";
import { stores } from "../../../stores";
import { today } from "../../../utility/calendars";
import { AppointmentCard } from "./AppointmentCard";
import { DetailsView } from "./DetailsView";
import { MoveInCalendar } from "./MoveInCalendar";
import { MultiLabtechPatientDetailCard } from "./MultiLabtechPatientDetailList";
import { PatientDetailsView } from "./PatientDetailsView";
import { AppointmentTask } from "./pieces";

vi.mock("../../../platform/attachments", () => ({ attachments: {} }));
vi.mock("../../../platform/camera", () => ({}));
vi.mock("../../../components/voice/NewRecorderAudio", () => ({
	NewRecorderAudio: () => null,
}));

const tests = [{ name: "Iron" }, { name: "Zinc" }];
const packages = [{ pkg_name: "Check-up" }, { pkg_name: "Heart" }];
const one = [{ name: "Dressing" }];

test.each([
	["1", { tasks: one, tests }, ""],
	["2", { treats: one }, "TreatmentDressing"],
	["3", { tasks: one }, "Chosen services1 serviceChosen services"],
	[
		"3",
		{ tasks: [...one, ...one] },
		"Chosen services2 servicesChosen services",
	],
	["4", { tests, packages }, "Chosen tests2 testsChosen tests"],
	["4", { packages }, "PackageCheck-upView the package"],
	["4", { tests: [] }, ""],
])("what is done, by a provider of kind %s, with %o", (utid, chosen, shown) => {
	draw(<AppointmentTask utid={utid} {...chosen} />);
	expect(text()).toBe(shown);
});

const covid_results = { result: "Negative", date: "20 Dec", arr: [] };

test.each([
	["a result that is not ready", { status: "2" }, {}, "Result by : 21 Dec"],
	["a ready one", { status: "4" }, {}, "NegativeResult of : 20 Dec"],
	[
		"a special state",
		{ status: "9", status_text: "Again" },
		{},
		"Status : Again",
	],
	[
		"a cancelled visit",
		{ status: "4" },
		{ isCancelledAppointment: true },
		"Negative",
	],
])("one of several patients, with %s", (_, patient, look, shown) => {
	draw(
		<MultiLabtechPatientDetailCard
			isMulti
			isCovidTest
			patient={{
				name: "Sara",
				covid_results,
				results_in: "21 Dec",
				...patient,
			}}
			{...look}
		/>,
	);
	expect(text()).toBe(`Sara${shown}`);
});

const record: AppointmentRecord = {
	apnt_id: "7",
	utid: "4",
	status: 1,
	reason: "Tired",
	addr: "Riyadh",
	patientDetails: [{ name: "Sara", relation: "Myself", tests }],
};

test("each kind of visit shows its own parts", () => {
	const parts = (more: AppointmentRecord, upcoming = false) => {
		draw(
			<PatientDetailsView
				appointmentInfo={{ ...record, ...more }}
				upcoming={upcoming}
			/>,
		);
		return ["Sara", "Riyadh", "Tired", "2 tests", "Upload from device"].filter(
			(part) => text().includes(part),
		);
	};
	expect(parts({})).toEqual(["Sara", "Riyadh", "Tired", "2 tests"]);
	expect(parts({}, true)).toEqual([
		"Sara",
		"Tired",
		"2 tests",
		"Upload from device",
	]);
	expect(parts({ ismulti: true })).toEqual(["Riyadh", "Tired"]);
	expect(parts({ ismulti: true, prd_id: "ST044" }, true)).toEqual([
		"Tired",
		"Upload from device",
	]);

	draw(<DetailsView listData={{ ...record, ismulti: true, status: 2 }} />);
	expect(text()).toContain("Sara (Myself)");
	draw(<DetailsView listData={{ ...record, ismulti: true }} />);
	expect(text()).not.toContain("Sara");
});

let added: () => void;
let changed: (event?: Record<string, unknown>) => void;
const stopped = vi.fn();

beforeEach(() => {
	vi.spyOn(liveList, "listen").mockImplementation((_, listener) => {
		added = () => listener.added("1", undefined as never);
		return () => stopped("room");
	});
	vi.spyOn(firebase, "followDocument").mockImplementation((_, __, listener) => {
		changed = listener;
		return () => stopped("event");
	});
});
afterEach(() => {
	vi.restoreAllMocks();
	stopped.mockClear();
});

test("whoever comes to the home can be answered until their visit is over", () => {
	const navigate = vi.fn();
	const card = (more: AppointmentRecord) =>
		draw(
			<AppointmentCard
				listData={{ ...record, status: 0, isShowChatButton: true, ...more }}
				navigation={{ navigate } as never}
				detailsValue="cancelled"
			/>,
		);
	card({ utid: "1" });
	expect(liveList.listen).not.toHaveBeenCalled();
	card({});
	expect(text()).toBe("");
	act(() => added());
	expect(stopped).toHaveBeenCalledWith("room");
	act(() => changed());
	press("Write to the lab technician");
	expect(navigate).toHaveBeenCalledWith(
		"FirebaseChat",
		expect.objectContaining({ roomId: "7" }),
	);
	act(() => changed({ nextEvent: "completed" }));
	expect(text()).toBe("");
	draw(<div />);
	expect(stopped).toHaveBeenCalledWith("event");
});

test.each([
	["from its own first day on", 0, "04-03-2030", "2030-03-04"],
	["from today on, where it names none", 0, undefined, today()],
	[
		"from the first day of its series on, once it is over",
		1,
		"04-03-2030",
		"2030-03-09",
	],
])("a visit is moved %s", async (_, status, reschedule_Date, date) => {
	const selectDate = vi
		.spyOn(stores.bookings, "selectDate")
		.mockResolvedValue({ status: true, error: false, response: [] });
	const record = {
		status,
		reschedule_Date,
		session_obj: { sub_id: "1", con_date: "09-03-2030" },
	};
	await act(async () =>
		draw(
			<MoveInCalendar
				isOpen
				isNext={status > 0}
				record={record}
				onClose={vi.fn()}
				onMoved={vi.fn()}
			/>,
		),
	);
	expect(selectDate.mock.calls.at(-1)?.[0]).toMatchObject({ date });
});
