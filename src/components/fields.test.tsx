import { act } from "react";
import { beforeEach, expect, test, vi } from "vitest";
import { draw, find, pass, press, text } from "../../tests/drawn";
import { stores } from "../stores";
import { bloodGroup } from "../utility/bloodGroup";
import { CommonButton } from "./CommonButton";
import { CPicker } from "./CPicker";
import { HeaderTitle } from "./LabFlow/HeaderTitle";
import { PatientSelector } from "./PatientSelector";
import { PhoneNumber } from "./phone/PhoneNumber";
import { SelectionListModal } from "./SelectionListModal";

const { authentication, bookings, common, patients, talvo } = stores;

beforeEach(() => {
	act(() => {
		authentication.masterData = {
			enableSteps: true,
			bloodgroup: [
				{ id: "3", name: "B+" },
				{ id: "4", name: "O-" },
			],
			insurance_provide: [
				{ id: "a", name: "Midad" },
				{ id: "b", name: "Rasikh" },
			],
			lifeStyle: [
				{ key: "smok", title: "", list: [{ id: "1", name: "Never" }] },
			],
		};
		patients.patientsList = [
			{ rel_id: "1", fn: "Noura", ln: "Saad" },
			{
				rel_id: "2",
				fn: "Fahad",
				ln: "Saad",
				fn_ar: "فهد",
				ln_ar: "سعد",
				is_yakeen: true,
			},
		];
		common.medicalRefreshPage = false;
		bookings.serviceUsed = "";
	});
});

function type(value: string, field = document.querySelector("input")) {
	const set = Object.getOwnPropertyDescriptor(
		HTMLInputElement.prototype,
		"value",
	)?.set;
	act(() => {
		set?.call(field, value);
		field?.dispatchEvent(new Event("input", { bubbles: true }));
	});
}
const ticked = () =>
	[...document.querySelectorAll("[aria-checked=true]")].map(
		({ textContent }) => textContent,
	);

test("the drop-down field takes a late value, and keeps what people chose", () => {
	const onDone = vi.fn();
	const field = (selectedValue?: { id: number; name: string }) =>
		draw(
			<CPicker
				list={[
					{ id: 1, value: "Female" },
					{ id: 2, value: "Male" },
				]}
				selectedValue={selectedValue}
				onDone={onDone}
			/>,
		);
	field();
	press("Select");
	press("Done");
	expect(onDone).toHaveBeenLastCalledWith(undefined);
	field({ id: 9, name: "A name of more than fifteen letters" });
	expect(text()).toBe("A name of more ..");
	press("A name of more ..");
	press("Male");
	press("Cancel");
	expect(onDone).toHaveBeenCalledTimes(1);
	press("A name of more ..");
	press("Male");
	press("Done");
	expect(onDone).toHaveBeenLastCalledWith({ id: 2, value: "Male" });
	field({ id: 1, name: "Too late" });
	pass(1000);
	expect(text()).toBe("Male");
});

test("an insurance company is found by its name and reported at the tap", () => {
	const onDone = vi.fn();
	draw(
		<CPicker
			showSectionType
			userDetails={{ provider_code: "a" }}
			onDone={onDone}
		/>,
	);
	press("Select");
	expect(ticked()).toEqual([]);
	type("MED");
	expect(text()).not.toContain("Midad");
	type("none of them");
	expect(text()).toContain("Nothing to show here");
	type("");
	press("Midad");
	expect(onDone.mock.calls).toEqual([[{ id: "a", name: "Midad" }]]);
	press("Midad");
	expect(ticked()).toEqual(["Midad"]);
});

test.each([
	["what was chosen", { blood: "3" }, [bloodGroup("B+")]],
	["nothing chosen", { blood: "" }, []],
	["an entry that has gone", { blood: "77" }, []],
])("the blood group at the start: %s", (_, personalData, marked) => {
	draw(
		<SelectionListModal
			showModal
			modelType="blood"
			personalData={personalData}
			updateselectedDetails={() => undefined}
			dismissModel={() => undefined}
		/>,
	);
	expect(ticked()).toEqual(marked);
});

test("a habit is reported by its save button, which waits for a choice", () => {
	const report = vi.fn();
	draw(
		<SelectionListModal
			showModal
			modelType="smok"
			lifeStyleDetails={{ smok: "" }}
			updateselectedDetails={report}
			dismissModel={() => undefined}
		/>,
	);
	press("Save");
	press("Never");
	expect(report).not.toHaveBeenCalled();
	press("Save");
	expect(report.mock.calls).toEqual([[{ id: "1", name: "Never" }, "smok"]]);
});

test.each([
	["nothing is stored", {}, "966", "50XXXXXXX"],
	["the app's country", { stored: "EG" }, "20", "10XXXXXXXX"],
	[
		"a number from before",
		{ stored: "EG", callingCode: "1" },
		"1",
		"20XXXXXXXX",
	],
	["an unknown code", { callingCode: "000" }, "966", "50XXXXXXX"],
])(
	"the phone field starts with a country: %s",
	async (_, given, code, format) => {
		const { stored, callingCode } = given as Record<string, string>;
		if (stored) localStorage.setItem("country", stored);
		const initialValue = vi.fn();
		draw(
			<PhoneNumber
				callingCode={callingCode}
				addDetailPage={callingCode !== undefined}
				initialValue={initialValue}
			/>,
		);
		await act(async () => pass(0));
		expect(initialValue.mock.calls).toEqual([[code]]);
		expect(text()).toContain(`+${code}`);
		expect(document.querySelector("input")?.placeholder).toBe(format);
	},
);

test("the patient on the page changes by a tap, and by the page once its data is old", () => {
	const onUpdatePatient = vi.fn();
	const selector = (selectedPatient?: { rel_id: string; fn: string }) =>
		draw(
			<PatientSelector
				selectedPatient={selectedPatient}
				onUpdatePatient={onUpdatePatient}
			/>,
		);
	selector();
	selector({ rel_id: "1", fn: "Noura" });
	press("Noura");
	expect(ticked()).toEqual(["NSNoura Saad"]);
	// People whose identity was verified have their name in Arabic, too.
	press("فهد سعد");
	expect(onUpdatePatient.mock.calls).toEqual([[patients.patientsList[1]]]);
	selector({ rel_id: "1", fn: "Noura" });
	expect(text()).toBe("فهد سعد");
});

test.each([
	["no step yet", {}, 4, ""],
	["no service yet", { stepIndex: 1 }, 0, ""],
	["a booking", { stepIndex: 2 }, 4, "Step 2 of 4"],
	["more steps than there are", { stepIndex: 5 }, 4, "Step 4 of 4"],
	["a sign-up", { stepIndex: 1, isForSignUp: true }, 0, "Step 1 of 4"],
	["hidden", { stepIndex: 2, hideSteps: true }, 4, ""],
])("the steps below the page header: %s", (_, props, steps, shown) => {
	act(() => {
		bookings.serviceUsed = steps ? { booking_steps: steps } : "";
	});
	draw(<HeaderTitle hidenavigation searchEnabled={false} {...props} />);
	expect(text()).toBe(shown);
});

test("the address under the header follows the chosen place", () => {
	draw(
		<HeaderTitle
			hidenavigation
			searchEnabled={false}
			isForSignUp
			stepIndex={1}
			showMap
		/>,
	);
	expect(find("Choose a place")).toBeTruthy();
	act(() =>
		talvo.setLocation({ currLocationDetails: "Olaya St", addressLabel: "" }),
	);
	expect(find("Olaya St")).toBeTruthy();
	act(() =>
		talvo.setLocation({
			currLocationDetails: "Olaya St",
			addressLabel: "Home",
		}),
	);
	expect(find("Home")).toBeTruthy();
	act(() =>
		talvo.setLocation({ currLocationDetails: "", addressLabel: "Home" }),
	);
	expect(find("Choose a place")).toBeTruthy();
});

test("the search in the page header opens a field, and empties it when it closes", () => {
	const onChangeText = vi.fn();
	draw(<HeaderTitle title="Doctors" onChangeText={onChangeText} />);
	press("Search");
	expect(text()).not.toContain("Doctors");
	type("heart");
	act(() => document.querySelector<HTMLElement>("[aria-label=Back]")?.click());
	expect(onChangeText.mock.calls).toEqual([["heart"], [""]]);
	expect(text()).toContain("Doctors");
});

test("a button takes a double tap once, and hears whoever keeps pressing", () => {
	const run = vi.fn();
	draw(<CommonButton title="Join" onPress={run} />);
	press("Join");
	press("Join");
	expect(run).toHaveBeenCalledTimes(1);
	for (let times = 0; times < 2; times++) {
		pass(1500);
		press("Join");
	}
	expect(run).toHaveBeenCalledTimes(2);
});
