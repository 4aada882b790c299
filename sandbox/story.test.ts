import { expect, test } from "vitest";
import {
	MultiPatientAppointments,
	multiPatAppointmentHistory,
} from "../src/services/appointments";
import {
	AddMoreTasks,
	bookLabFollowUp,
	PostPrebookInstunt,
	VaccinePostBookRes,
} from "../src/services/bookings";
import {
	disableChronicQuestions,
	getChronicClinics,
} from "../src/services/chronicCare";
import { GettingPrescriptionList, getLabResults } from "../src/services/family";
import { connect, signIn } from "../tests/connect";
import { sandbox } from "../tests/sandbox";
import { instantOf } from "./care/instant";
import { careOf } from "./care/visits";

const pay = (ref?: string) =>
	fetch(`${sandbox.url}/payment/pay`, {
		method: "POST",
		headers: { "content-type": "application/json" },
		body: JSON.stringify({ ref }),
	});

test("what a doctor right now prescribes is there afterwards, for the one who asked and nobody else", async () => {
	await connect();
	const cards = async () =>
		(await MultiPatientAppointments({ upcomming: true })).data.ongoingOrders
			?.map(({ type_of_booking }) => type_of_booking)
			.filter((kind) => kind === "INSTANT");

	await signIn("500000002");
	const earlier = (await GettingPrescriptionList()).data.data.length;
	const { data } = await PostPrebookInstunt({ pid: "0", reason: "Cough" });
	await pay(data.data.ref_id);
	const request = instantOf(sandbox.world);
	request.turn("confirmed");
	expect(await cards()).toHaveLength(1);
	await signIn();
	expect(await cards()).toEqual([]);

	await signIn("500000002");
	request.turn("completed");
	const [newest, ...others] = (await GettingPrescriptionList()).data.data;
	expect(others).toHaveLength(earlier);
	const value = data.data.bookingid;
	expect(newest.apnt_id).toBe(value);
	const visit = (await multiPatAppointmentHistory({ value })).data.data;
	expect(visit.patientDetails?.[0].prescription_count).toBe(
		newest.medicine_count,
	);
});

test("what is added to a visit for a son is confirmed for him, at its own price", async () => {
	await connect();
	await signIn();
	const visit = careOf(sandbox.world)
		.of(sandbox.world.accounts[0])
		.find(({ provider, status }) => provider.kind === "nurse" && !status);
	const { data } = await AddMoreTasks({
		apnt_id: visit?.apnt_id,
		multi_tasks: [{ rel_id: "101", tasks: ["971"] }],
	});
	const { ref_id } = data.data;
	await pay(ref_id);
	const { details, priceObj } = (await VaccinePostBookRes({ ref_id })).data
		.data;
	const told = JSON.stringify([details, priceObj]);
	expect(told).toMatch(/اللقاح الموسمي|Seasonal vaccine/);
	expect(told).toContain("110.00");
	expect(told).not.toMatch(/سارة|Sara/);
	expect(visit?.people?.map(({ rel_id }) => rel_id)).toEqual(["0", "101"]);
});

test("a lab's result leads where it says: to a doctor, and to its files from the programme", async () => {
	await connect();
	await signIn();
	const results = (await getLabResults({ rel_id: "0" })).data.data;
	const followed = results.filter(({ is_follow_up }) => is_follow_up);
	expect(followed).not.toEqual([]);
	for (const { apnt_id } of followed)
		expect(
			(await bookLabFollowUp({ parent_apnt_id: apnt_id, rel_id: "0" })).data
				.status,
		).toBe(1000);

	await disableChronicQuestions({
		rel_id: "0",
		chronic_id: "1",
		chronic_type_id: "11",
	});
	const { labAppointment = [] } = (await getChronicClinics({ con_id: "1" }))
		.data.data;
	const byFile = labAppointment.filter(
		({ results_avlb, is_lab_ai }) => results_avlb && !is_lab_ai,
	);
	expect(byFile).not.toEqual([]);
	for (const { patientDetails } of byFile)
		expect(patientDetails?.[0].attch).toHaveLength(1);
});

test("after a lab's visit for two, each of them has the results of their own tests", async () => {
	await connect();
	await signIn();
	const visit = careOf(sandbox.world)
		.of(sandbox.world.accounts[0])
		.find(({ people, provider }) => people && provider.kind === "lab");
	const booked = { "0": ["701"], "101": ["702", "703"] };
	Object.assign(visit ?? {}, {
		people: Object.entries(booked).map(([rel_id, tests]) => ({
			rel_id,
			tests,
		})),
	});
	for (const [rel_id, tests] of Object.entries(booked)) {
		const results = (await getLabResults({ rel_id })).data.data;
		const own = results.find(({ apnt_id }) => apnt_id === visit?.apnt_id);
		expect(own?.tst_pkg_info?.tst_incl).toHaveLength(tests.length);
	}
});
