/*
 * Runs `usePatientRecords` in a mounted page with a navigator and the shared stores, and checks
 * that what is shown belongs to the patient who is named. `Page` puts the hook's latest result in
 * `file`, through which the tests choose and reload. Each request lands in `asked` and stays open
 * until the test answers it, so answers can come in any order.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { act } from "react";
import { createRoot, type Root } from "react-dom/client";
import { afterEach, beforeEach, expect, test } from "vitest";
import type { RelativeRecord } from "../../services/account";
import { stores } from "../../stores";
import { StoresContext } from "../../stores/context";
import { PatientRecordsPage } from "./PatientRecordsPage";
import { usePatientRecords } from "./usePatientRecords";

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const { authentication, patients } = stores;
/**
 * Every holder has the `rel_id` "0", so two accounts can be told apart by `uid` but not by the
 * patient's id.
 */
const person = (uid: string) => ({ uid, rel_id: "0", fn: `Holder ${uid}` });
const mother: RelativeRecord = { rel_id: "1", fn: "Mother" };
const son: RelativeRecord = { rel_id: "2", fn: "Son" };

/** What was asked for, in order; each answer comes when the test says so. */
let asked: { of?: string; answer: (text?: string) => Promise<void> }[];
let file: ReturnType<typeof usePatientRecords<string>>;

const Page = observer(() => {
	file = usePatientRecords<string>(
		{ selectedPatient: mother },
		({ rel_id }) =>
			new Promise((resolve) =>
				asked.push({
					of: rel_id,
					// Called without a text, it refuses: the promise still resolves, but with
					// `error` set.
					answer: (response) =>
						act(async () =>
							resolve(
								response === undefined
									? { error: true, message: "Refused" }
									: { error: false, response },
							),
						),
				}),
			),
	);
	return (
		<PatientRecordsPage records={file}>
			{(text) => <p>{text}</p>}
		</PatientRecordsPage>
	);
});

const Stack = createStackNavigator();
let root: Root;
let page: HTMLElement;
const shown = () => page.querySelector("p")?.textContent;
const change = (step: () => void) => act(async () => runInAction(step));

beforeEach(async () => {
	asked = [];
	authentication.setPersonalData(person("1001") as never);
	// With a list already there, the hook does not ask for the family.
	runInAction(() => {
		patients.patientsList = [mother, son];
	});
	page = document.body.appendChild(document.createElement("div"));
	root = createRoot(page);
	await act(async () =>
		root.render(
			<StoresContext value={stores}>
				<NavigationContainer>
					<Stack.Navigator screenOptions={{ headerShown: false }}>
						<Stack.Screen name="Page" component={Page} />
					</Stack.Navigator>
				</NavigationContainer>
			</StoresContext>,
		),
	);
});
// The page goes before the session is reset, so it does not react to that.
afterEach(async () => {
	await act(async () => root.unmount());
	page.remove();
	authentication.resetSession();
});

test("a late answer never stands under the next name, nor what was there before a refusal", async () => {
	await change(() => file.choose(son));
	// The son was asked about second but is answered first; the mother's answer then comes too
	// late.
	await asked[1].answer("Son's");
	await asked[0].answer("Mother's");
	expect(shown()).toBe("Son's");

	await change(() => file.choose(mother));
	expect(shown()).toBeUndefined();
	await asked[2].answer();
	expect(shown()).toBeUndefined();
	expect(page.textContent).toContain("Refused");
	expect(file.content).toBeUndefined();
});

test("what has come stays when it cannot be read again", async () => {
	await asked[0].answer("Mother's");
	// `void` keeps `act` from waiting for a reload that ends only when `asked[1]` is answered
	// below.
	await act(async () => void file.again());
	await asked[1].answer();
	expect(shown()).toBe("Mother's");
});

test("whoever signs in next finds their own file, though the ids are alike", async () => {
	await change(() => file.choose({ ...person("1001"), rel_id: "0" }));
	await asked[1].answer("The first one's");
	await change(() => authentication.setSessionExpired());
	expect(shown()).toBeUndefined();

	await change(() => {
		// Both calls share one action, so the page reacts to them together.
		authentication.setPersonalData(person("1002") as never);
		authentication.resetSession();
	});
	expect(file.patient.fn).toBe("Holder 1002");
	expect(shown()).toBeUndefined();
	// Nothing was asked while the session was over, so the third request is the new holder's.
	await asked[2].answer("The second one's");
	expect(shown()).toBe("The second one's");
});
