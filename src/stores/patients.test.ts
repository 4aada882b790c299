import { beforeAll, beforeEach, expect, test } from "vitest";
import { connect, signIn } from "../../tests/connect";
import { sandbox } from "../../tests/sandbox";
import { stores } from ".";
import { endSession } from "./endSession";
import { askFamily, loadFamily } from "./loadFamily";

const { authentication, patients } = stores;

beforeAll(connect);

beforeEach(async () => {
	authentication.resetSession();
	await patients.resetPatientList();
	patients.setSelectedPatientStore({});
	await signIn();
});

const sent = (key: string) =>
	sandbox.controls.requests.findLast((seen) => seen.key === key)
		?.body as Record<string, unknown>;
const names = () => patients.getListOfPatients.map(({ fn }) => fn);

const son = {
	rel_id: "101",
	relation: "3",
	fn: "Yousef",
	ln: "Al-Otaibi",
	gnd: "M",
	isEdit: 1,
} as const;

test("the holder goes first in the list that screens share", async () => {
	const { response: profile } = await authentication.getProfile();
	const myself = authentication.personalInfoRequestBody(profile);
	const { response } = await patients.getPatiensList(myself);
	expect(names()).toEqual(["Sara", "Yousef", "Layan", "Huda"]);
	expect(patients.getListOfPatients[0]).toMatchObject({
		id: "1001",
		rel_name: "Myself",
	});
	expect(response).toBe(patients.getListOfPatients);

	sandbox.controls.next("patientsDetails", { status: 1001, message: "No" });
	expect(await patients.getPatiensList()).toMatchObject({
		error: true,
		message: "No",
		response: { status: 1001 },
	});
	expect(names()).toHaveLength(4);
});

test("a change shows in the list and in the open medical file, and asks lists to load", async () => {
	await patients.getPatiensList();
	patients.setSelectedPatientStore(patients.getListOfPatients[0]);
	patients.setRefreshPatientStatus(false);
	patients.replacePatient({ rel_id: "101", fn: "Joseph" });
	expect(names()).toEqual(["Joseph", "Layan", "Huda"]);
	expect(patients.getSelectedPatientStore.fn).toBe("Joseph");
	expect(patients.getRefreshPatientStatus).toBe(true);

	patients.forgetPatient("102");
	expect(patients.getSelectedPatientStore.fn).toBe("Joseph");
	patients.forgetPatient("101");
	expect(patients.getSelectedPatientStore).toEqual({});
	expect(names()).toEqual(["Huda"]);
});

test("a date of birth travels year first, and not at all when there is none", async () => {
	const saved = await patients.addPatient({ ...son, dob: "05-03-2012" });
	expect(saved).toMatchObject({ error: false, data: { status: 1000 } });
	expect(sent("addPatient").dob).toBe("2012-03-05");
	await patients.addPatient({ ...son, dob: "" });
	expect(sent("addPatient")).not.toHaveProperty("dob");
});

test("a new number of an adult is no refusal, but nothing is stored until its code comes", async () => {
	const mother = { rel_id: "103", relation: "2", gnd: "F", isEdit: 1 } as const;
	const phone = { empc: "966", emph: "555000333", dob: "30-06-1963" };
	const asked = await patients.addPatient({ ...mother, ...phone });
	expect(asked).toMatchObject({ error: false, data: { status: 1005 } });
	await patients.getPatiensList();
	expect(patients.getListOfPatients[2].emph).toBe("500000013");

	const taken = { ...mother, ...phone, emph: "500000002" };
	expect(await patients.addPatient(taken)).toMatchObject({
		error: true,
		desc: expect.stringMatching(/./),
	});
});

test("an insurer's own explanation is told apart from a refusal", async () => {
	const check = { mid: "1", rel_id: "103", mode: "verify" } as const;
	const person = { identity: "1006543210", prov_code: "sidra" };
	const refused = await patients.updateBupaDetails({ ...check, ...person });
	expect(refused).toMatchObject({ error: true, message: expect.any(String) });
	expect(refused.data).toBeUndefined();

	sandbox.controls.next("updateBupaDetails", {
		status: 1002,
		message: "",
		data: { message: "Expired in May" },
	});
	expect(await patients.updateBupaDetails({ ...check, ...person })).toEqual({
		error: true,
		message: "Expired in May",
		data: { message: "Expired in May" },
	});
});

test("a record names its type only where its category has types", async () => {
	const form = {
		selectedType: { id: "11" },
		selectedTypeFileName: "Blood",
		selectedPatientDetails: { rel_id: "101" },
	};
	const body = (type?: unknown[]) =>
		patients.addRecordsRequestBody({
			...form,
			selectedReportItem: { id: "1", type },
		});
	expect((await body([{ id: "11" }])).type_id).toBe("11");
	expect((await body([])).type_id).toBe("");
	expect(await body()).toEqual({
		isEdit: 0,
		type_id: "",
		rel_id: "101",
		category_id: "1",
		file_name: "Blood",
		files: [],
	});
});

test("the profile and the people are asked for at once, and neither is lost when the other fails", async () => {
	sandbox.controls.next("profile", { delay: 300 });
	const loading = loadFamily(stores);
	await expect
		.poll(() => sandbox.controls.requests.map(({ key }) => key))
		.toEqual(expect.arrayContaining(["profile", "patientsDetails"]));
	expect(names()).toEqual([]);
	expect((await loading).everyone.map(({ fn }) => fn)).toEqual([
		"Sara",
		"Yousef",
		"Layan",
		"Huda",
	]);

	sandbox.controls.next("profile", { http: 500 });
	expect((await askFamily(stores)).list.response?.[0].fn).toBe("Sara");
	sandbox.controls.next("profile", { http: 500 });
	expect(await loadFamily(stores)).toMatchObject({ error: true });
});

test("people who came for one account are never listed for whoever signs in next", async () => {
	sandbox.controls.next("profile", { delay: 1500 });
	const late = askFamily(stores);
	await expect
		.poll(() => sandbox.controls.requests.map(({ key }) => key))
		.toEqual(expect.arrayContaining(["profile", "patientsDetails"]));
	await new Promise((done) => setTimeout(done, 300));
	await endSession(stores);
	const next = { pc: "966", ph: "500000002" };
	await authentication.checkuser(next);
	await authentication.VerifyCode({ ...next, code: "1234" });
	expect((await late).list.error).toBe(true);
	expect(names()).toEqual([]);
});
