/*
 * Drives the shared `authentication` store against a sandbox server and checks both what a flow
 * returns and what it leaves in the store. A fresh sign-in and a cleared error come before each
 * test, yet the store is one object for all of them. The sandbox's controls work in two
 * directions: `requests` shows what was sent, and `next` dictates the coming answer for a named
 * call.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { connect, signIn } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import { stores } from "..";

const { authentication } = stores;

beforeAll(connect);

beforeEach(async () => {
	await signIn();
	authentication.resetError();
});

/**
 * Searches from the end, so after two submissions of the same form it gives the second body. It is
 * undefined when no such request went out.
 */
const lastBody = (key: string) =>
	sandbox.controls.requests.findLast((seen) => seen.key === key)?.body;

/**
 * Only the fields that each submission has; phone, `dob` and `marr` are added per test so that
 * leaving them out can be checked too.
 */
const form = { firstName: "Sara", lastName: "Al-Harbi", gnd: "F", rel_id: "0" };

test("a new mobile number counts once its code has come back", async () => {
	const taken = await authentication.personalDetails({
		...form,
		phoneCode: "966",
		phoneNumber: "500000002",
	});
	// 1004 is an accepted status, so `error` stays false and a caller has to look at `status`. It
	// shows up twice because the whole answer is handed over as `data`.
	expect(taken).toMatchObject({
		error: false,
		status: 1004,
		data: { status: 1004 },
	});

	// `verifyOtp` takes the number as `pc` and `ph`, while the form calls the same values
	// `phoneCode` and `phoneNumber`.
	const moved = { pc: "966", ph: "555123123" };
	const asked = await authentication.personalDetails({
		...form,
		phoneCode: moved.pc,
		phoneNumber: moved.ph,
	});
	expect(asked).toMatchObject({ error: false, status: 1005 });
	// Until the code is confirmed, the profile must still carry the old number.
	expect((await authentication.getProfile()).response?.personal.ph).toBe(
		"500000001",
	);
	// The wrong code goes first: the right one working afterwards shows that a failed try does not
	// use up the pending change.
	expect(
		(await authentication.verifyOtp({ ...moved, code: "4321" })).error,
	).toBe(true);
	expect(
		(await authentication.verifyOtp({ ...moved, code: "1234" })).error,
	).toBe(false);
	expect((await authentication.getProfile()).response?.personal.ph).toBe(
		moved.ph,
	);
});

test("what a form does not ask stays as it is on the server", async () => {
	await authentication.personalDetails({ ...form, dob: "18-04-1991" });
	// `toEqual` and not `toMatchObject`, because a phone or `marr` sent along unasked must fail
	// the test. The date also turns from 18-04-1991 into 1991-04-18.
	expect(lastBody("personalDetails")).toEqual({
		type: "personal",
		fn: "Sara",
		ln: "Al-Harbi",
		gnd: "F",
		rel_id: "0",
		dob: "1991-04-18",
	});
	// An empty date differs from a missing one: it is sent as an empty string. The choice `single`
	// travels as false.
	await authentication.personalDetails({ ...form, dob: "", marr: "single" });
	expect(lastBody("personalDetails")).toMatchObject({ dob: "", marr: false });
});

test("a medical record is added, renamed and deleted", async () => {
	const body = {
		type_id: "11",
		rel_id: "101",
		category_id: "LabResultIcon",
		files: [{ url: "x" }],
	};
	// The record is created by a plain request outside the store, so it has to bring its own
	// authorization header.
	const added = await fetch(`${sandbox.url}/patientHub/v5/patient/addReport`, {
		method: "POST",
		headers: {
			"content-type": "application/json",
			authorization: sandbox.signIn("500000001"),
		},
		body: JSON.stringify({ ...body, isEdit: 0, file_name: "May" }),
	});
	const report_id = String((await added.json()).data.report_id);
	await authentication.getUserPersonalInfo({ rel_id: "101" });
	expect(authentication.recordsData).toMatchObject([
		{ report_id, file_name: "May", type_name: "تحليل دم" },
	]);
	const edited = await authentication.editRecordDetails({
		...body,
		report_id,
		isEdit: 1,
		file_name: "June",
	});
	expect(edited.error).toBe(false);
	expect((await authentication.deleteRecordDetails({ report_id })).error).toBe(
		false,
	);
	// Deleting the same id again has to be refused, which proves that the first deletion reached
	// the server.
	expect((await authentication.deleteRecordDetails({ report_id })).error).toBe(
		true,
	);
	// Deleting on the server does not touch `recordsData`, so the file is loaded again before the
	// list is counted.
	await authentication.getUserPersonalInfo({ rel_id: "101" });
	expect(authentication.recordsData).toHaveLength(0);
});

test("a deleted account can no longer sign in", async () => {
	const sara = { pc: "966", ph: "500000001" };
	const reasons = await authentication.getReasons();
	const reason_ids = [reasons.response?.[0].id ?? ""];
	await authentication.checkuser(sara);
	const wrong = await authentication.deleteAccount({ reason_ids, otp: "0000" });
	expect(wrong.error).toBe(true);
	const right = await authentication.deleteAccount({ reason_ids, otp: "1234" });
	expect(right.error).toBe(false);
	// 1002 is the answer for a number that no account has. The wrong code before must have left
	// the account in place, or the second deletion could not have succeeded.
	expect((await authentication.checkuser(sara)).status).toBe(1002);
});

// Each stands for the flows that are made like it.
const flows = {
	// Each key is the sandbox's name for the call, which `next` needs, and may differ from the
	// method's name: `sendMail` stands for `contactUs`.
	getWalletList: () => authentication.getWalletTranscation(),
	getMoreSectionMenu: () => authentication.getMoreSectionMenu(),
	getReasons: () => authentication.getReasons(),
	getUserPersonalInfo: () =>
		authentication.getUserPersonalInfo({ rel_id: "0" }),
	sendMail: () =>
		authentication.contactUs({ comment: "Hi", email: "a@b.sa", ph: "966" }),
	userData: () => authentication.getUserData({ rel_id: "0" }),
	reCaptcha: () => authentication.getCaptcha(),
};

test.each(Object.entries(flows))(
	"%s tells success, refusal and failure apart",
	async (key, run) => {
		expect(await run()).toMatchObject({ error: false });
		expect(authentication.error).toBe(false);

		// Only the coming answer for this key is replaced, so every case has to set its own before
		// it runs.
		sandbox.controls.next(key, { status: 1001, message: "Not today" });
		expect(await run()).toMatchObject({ error: true, message: "Not today" });
		expect(authentication.message).toBe("Not today");

		// A server error and a lost connection must look alike to the caller: an error, a text
		// other than the earlier refusal's, and no loading state left on.
		for (const answer of [{ http: 500 }, { drop: true }]) {
			sandbox.controls.next(key, answer);
			const failed = await run();
			expect(failed).toMatchObject({ error: true });
			expect(failed.message).not.toBe("Not today");
			expect(authentication.loading).toBe(false);
		}
	},
);

test("a refused wallet keeps the transactions that were shown", async () => {
	await authentication.getWalletTranscation();
	const shown = authentication.walletTranscationList.length;
	sandbox.controls.next("getWalletList", { status: 1001 });
	await authentication.getWalletTranscation();
	// Without this the length check below would also hold for a list that was empty from the
	// start.
	expect(shown).toBeGreaterThan(0);
	expect(authentication.walletTranscationList).toHaveLength(shown);
});

test("a changed or deleted record is so in the list", () => {
	const record = (report_id: string, report_name: string) => ({
		report_id,
		report_name,
	});
	authentication.recordsData = [record("1", "Old"), record("2", "Other")];
	authentication.editRecordItem(record("1", "New"));
	// An unknown id must remove nothing. The list goes from 1 Old and 2 Other to 1 New and 2
	// Other, stays so here, and ends as 1 New.
	authentication.deleteRecordItem("none");
	authentication.deleteRecordItem("2");
	expect(authentication.recordsData).toEqual([record("1", "New")]);
});

test("the holder comes first among the patients, also when the profile did not load", async () => {
	const { response } = await authentication.getProfile();
	const holder = authentication.personalInfoRequestBody(response);
	expect(holder).toMatchObject({ id: "1001", rel_name: "Myself", fn: "Sara" });
	// A profile without `personal` falls back to the store's `personalData`, which describes the
	// same person.
	expect(authentication.personalInfoRequestBody({})).toEqual(holder);
	// With neither source left the result is undefined, not a patient row with empty fields.
	authentication.setPersonalData(undefined);
	expect(authentication.personalInfoRequestBody({})).toBeUndefined();
});
