/*
 * Plays signing in, registering and changes to the family through the real store and a sandbox
 * server, checking answers, the stored token and the personal data. Each test starts signed out;
 * those of the family sign in themselves. Steps inside a test depend on their order, because
 * codes, captchas and sessions are state on the server: a code works only after it was asked for,
 * and 1234 is the one accepted here.
 */
import { beforeAll, beforeEach, describe, expect, test } from "vitest";
import { captchas } from "../../../sandbox/accounts/captcha";
import { connect, signIn } from "../../../tests/connect";
import { sandbox } from "../../../tests/sandbox";
import { getToken } from "../../utility/tokenUtil";
import { stores } from "..";

const { authentication } = stores;
const sara = { pc: "966", ph: "500000001" };
const noura = { IDENTITY: "1012345678", DOB: "1995-03-12" };
const newcomer = { pc: "966", ph: "555000111", email: "noura@example.com" };

beforeAll(connect);

// Personal data is cleared as well as the session, so that a name found later can only come from
// the sign-in under test.
beforeEach(() => {
	authentication.resetSession();
	authentication.setPersonalData(undefined);
});

/**
 * The names cross over: the answer's `captcha_code` identifies the picture and is sent back as
 * `captcha`, while the `captcha_code` sent is the solution, looked up in the sandbox's world. Each
 * call fetches a new picture.
 */
async function solvedCaptcha() {
	const { response } = await authentication.getCaptcha();
	const captcha = response?.captcha_code ?? "";
	return { captcha, captcha_code: captchas(sandbox.world).get(captcha) };
}

/**
 * The number appears in both halves: `otp` proves it with the code, and `reg` describes the person
 * to create.
 */
const registration = (code: string) => ({
	otp: { ...newcomer, code },
	reg: {
		...newcomer,
		fn: "Noura",
		ln: "Al-Qahtani",
		gnd: "F",
		natio: "SA",
		identity: noura.IDENTITY,
		dob: noura.DOB,
		is_yakeen: true,
		provider_code: "sidra",
	},
});

test("a known number signs in with the code that was sent, and with no other", async () => {
	// Even the right code is refused while `checkuser` has not yet asked for one.
	expect(
		await authentication.VerifyCode({ ...sara, code: "1234" }),
	).toMatchObject({ error: true, status: 1001 });
	expect(await authentication.checkuser(sara)).toMatchObject({
		error: false,
		status: 1000,
		message: expect.stringMatching(/./),
	});
	const wrong = await authentication.VerifyCode({ ...sara, code: "9999" });
	expect(wrong).toMatchObject({ error: true, status: 1001 });
	// A refused code must not leave a token behind.
	expect(await getToken()).toBeFalsy();

	// The same code is still good after the wrong try, so a typing error does not force a new
	// request.
	const right = await authentication.VerifyCode({ ...sara, code: "1234" });
	expect(right).toMatchObject({ error: false, status: 1000 });
	expect(await getToken()).toMatch(/./);
	expect(authentication.personalData?.fn).toBe("Sara");
	expect((await authentication.getProfile()).error).toBe(false);
});

test("an unknown number is told apart from a failed request", async () => {
	const unknown = await authentication.checkuser(newcomer);
	expect(unknown).toMatchObject({ error: true, status: 1002 });
	sandbox.controls.next("checkuser", { drop: true });
	const failed = await authentication.checkuser(newcomer);
	expect(failed).toMatchObject({ error: true, message: expect.any(String) });
	// Both cases have `error` set, so the status is what separates them: 1002 sends someone on to
	// register, while a lost connection has no status at all.
	expect(failed.status).toBeUndefined();
	expect(authentication.loading).toBe(false);
});

test("someone new registers: identity, captcha, code, session", async () => {
	// The identity number exists but the birth date is not the one on record, 1995-03-12, so the
	// lookup refuses and marks the attempt as repeatable.
	const stranger = await authentication.yakkenuser({
		...noura,
		DOB: "1990-01-01",
	});
	expect(stranger).toMatchObject({
		error: true,
		tryagain: true,
		desc: expect.stringMatching(/./),
	});
	const { response: person } = await authentication.yakkenuser(noura);
	expect(person).toMatchObject({ first_name: "Noura", gender: "F" });

	const captcha = await solvedCaptcha();
	// The wrong solution is written after the spread so that it replaces the right one; the
	// picture's own id stays valid.
	const misread = { ...newcomer, ...captcha, captcha_code: "0000" };
	expect((await authentication.verifyNewUser(misread)).error).toBe(true);
	// A picture counts for one try.
	expect(
		(await authentication.verifyNewUser({ ...newcomer, ...captcha })).error,
	).toBe(true);
	// A fresh picture is needed, since the misread try above spent the first one even for its
	// right solution.
	const sent = await authentication.verifyNewUser({
		...newcomer,
		...(await solvedCaptcha()),
	});
	expect(sent.error).toBe(false);

	// The wrong code must create no session, and the same registration must still go through with
	// the right one afterwards.
	const refused = await authentication.registerNewUser(registration("1111"));
	expect(refused.error).toBe(true);
	expect(await getToken()).toBeFalsy();
	const done = await authentication.registerNewUser(registration("1234"));
	expect(done.response).toMatchObject({
		personal: { ph: newcomer.ph, is_yakeen: true },
		insurance: { status: "SUCCESS" },
	});
	expect(await getToken()).toMatch(/./);
	// The number that gave 1002 as unknown now counts as known.
	expect((await authentication.checkuser(newcomer)).status).toBe(1000);
});

test("a taken number cannot be registered", async () => {
	// The captcha is solved properly, which leaves the taken number as the reason for the refusal.
	const answer = await authentication.verifyNewUser({
		...sara,
		email: "new@example.com",
		...(await solvedCaptcha()),
	});
	expect(answer.error).toBe(true);
});

describe("the family", () => {
	const khalid = {
		...{ pc: "966", ph: "555000222" },
		identity: "1023456789",
		dob: "1988-07-25",
		relation: "7",
		gnd: "M",
		provider_code: "midad",
	};

	test("gains someone with a code, and an insurance that needs a choice", async () => {
		await signIn();
		const asked = await authentication.addPatientOtp(khalid);
		expect(asked).toMatchObject({
			error: false,
			status: 1000,
			response: { first_name: "Khalid" },
		});
		// The phone is given a second time as `empc` and `emph`, next to the `pc` and `ph` that
		// come with the spread.
		const record = {
			...khalid,
			empc: khalid.pc,
			emph: khalid.ph,
			is_yakeen: true,
			isEdit: 0,
		};
		expect(
			(await authentication.verifyAddPatientOtp({ ...record, code: "0000" }))
				.error,
		).toBe(true);
		const added = await authentication.verifyAddPatientOtp({
			...record,
			code: "1234",
		});
		// Two memberships come back, so the insurance cannot be settled without someone choosing
		// between them.
		expect(added.response?.insurance?.data?.membership_ids).toHaveLength(2);
		const details = await authentication.getRelativeDetails({
			rel_id: added.response?.id,
		});
		expect(details.response).toMatchObject({ fn: "Khalid", id: "7" });
		// Adding the same person twice is refused. Here 1002 does not mean an unknown number as it
		// does for `checkuser`: statuses are to be read per call.
		expect(await authentication.addPatientOtp(khalid)).toMatchObject({
			error: true,
			status: 1002,
		});
	});

	test("can be left by someone whom another account lists", async () => {
		await signIn();
		const held = (await authentication.getUserAccounts()).response?.list?.[0];
		const account = {
			rel_id: held?.relative_id ?? "",
			pc: held?.phone_code,
			ph: held?.phone_no,
		};
		// `checkPatient` comes before the deletion, which is then confirmed with the code.
		expect((await authentication.checkPatient(account)).error).toBe(false);
		expect(
			(await authentication.deletePatient({ ...account, code: "1234" })).error,
		).toBe(false);
		// The first entry was the only one, and the list comes back empty rather than missing.
		expect((await authentication.getUserAccounts()).response?.list).toEqual([]);
	});

	test("is shown to nobody whose session has expired", async () => {
		await signIn();
		// Sessions end on the server alone, so the app still holds its token and learns of the
		// expiry from the next answer, status 2000, which also raises `sessionExpired`.
		sandbox.world.sessions.clear();
		const answer = await authentication.getRelativeDetails({ rel_id: "101" });
		expect(answer).toMatchObject({ error: true, status: 2000 });
		expect(authentication.sessionExpired).toBe(true);
	});
});
