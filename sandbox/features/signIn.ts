import { newCaptcha, passes } from "../accounts/captcha.ts";
import { sendCode, takeCode } from "../accounts/codes.ts";
import { linkInsurance } from "../accounts/memberships.ts";
import { need, needNumber, profileOf } from "../accounts/people.ts";
import { type Citizen, findCitizen, namesOf } from "../accounts/registry.ts";
import type { Call, Handlers } from "../call.ts";
import { ok, Refusal, refuse } from "../reply.ts";
import type { Account } from "../world.ts";

export function needCaptcha(call: Call) {
	if (passes(call)) return;
	throw new Refusal(
		refuse(
			1001,
			call.text(
				"The characters do not match the picture. Please try the new one.",
				"الأحرف لا تطابق الصورة. حاول مع الصورة الجديدة.",
			),
		),
	);
}

export const personOf = (call: Call, citizen: Citizen) => ({
	first_name: citizen.name[0],
	sn: citizen.name[1],
	last_name: citizen.name[2],
	first_name_ar: citizen.arabic[0],
	second_name_ar: citizen.arabic[1],
	last_name_ar: citizen.arabic[2],
	identity: citizen.identity,
	dob: citizen.dob,
	gender: citizen.gender,
	natio_id: citizen.natio_id,
	natio_name: profileOf(call, {
		personal: { uid: "", pc: "", ph: "", natio: citizen.natio_id },
	}).personal.natio_name,
	age: profileOf(call, {
		personal: { uid: "", pc: "", ph: "", dob: citizen.dob },
	}).personal.age,
});

const taken = (call: Call) =>
	refuse(
		1004,
		call.text(
			"This mobile number already has an account. Sign in instead.",
			"رقم الجوال مسجل من قبل. سجل الدخول به.",
		),
	);

/** Signing in with a number and a code, and making an account. The code is always 1234. */
export const signIn: Handlers = {
	reCaptcha: async ({ world }) => ok(await newCaptcha(world)),

	checkuser(call) {
		const { pc, ph, captcha } = call.body ?? {};
		needNumber(call, pc, ph);
		if (captcha !== undefined) needCaptcha(call);
		if (!call.world.findAccount(pc, ph))
			return refuse(
				1002,
				call.text(
					"This number has no account yet",
					"لا يوجد حساب بهذا الرقم بعد",
				),
			);
		return ok({}, { message: sendCode(call, pc, ph) });
	},

	VerifyCode(call) {
		const { pc, ph, code } = call.body ?? {};
		need(call, call.body, "pc", "ph", "code");
		takeCode(call, pc, ph, code);
		const account = call.world.findAccount(pc, ph);
		if (!account)
			return refuse(
				1002,
				call.text(
					"This number has no account yet",
					"لا يوجد حساب بهذا الرقم بعد",
				),
			);
		return ok(profileOf(call, account), { token: call.world.signIn(account) });
	},

	yakkenuser(call) {
		const { IDENTITY, DOB } = call.body ?? {};
		need(call, call.body, "IDENTITY", "DOB");
		const citizen = findCitizen(call, IDENTITY, DOB);
		const known = call.world.accounts.some(
			({ personal }) => personal.identity === citizen.identity,
		);
		if (known)
			return refuse(
				1003,
				call.text(
					"Sign in with the mobile number of that account.",
					"سجل الدخول برقم الجوال المرتبط بذلك الحساب.",
				),
				{
					title: call.text(
						"This identity number already has an account",
						"رقم الهوية مرتبط بحساب آخر",
					),
					tryagain: false,
				},
			);
		return ok(personOf(call, citizen));
	},

	verifyNewUser(call) {
		const { pc, ph, email } = call.body ?? {};
		need(call, call.body, "pc", "ph", "email", "captcha", "captcha_code");
		needNumber(call, pc, ph);
		needCaptcha(call);
		if (call.world.findAccount(pc, ph)) return taken(call);
		if (call.world.accounts.some(({ personal }) => personal.email === email))
			return refuse(
				1001,
				call.text(
					"This email address belongs to another account",
					"البريد الإلكتروني مستخدم في حساب آخر",
				),
			);
		return ok({}, { message: sendCode(call, pc, ph) });
	},

	registerNewUser(call) {
		const { otp, reg } = call.body ?? {};
		need(call, otp, "pc", "ph", "email", "code");
		need(call, reg, "pc", "ph", "fn", "ln", "gnd", "identity", "dob", "email");
		if (call.world.findAccount(reg.pc, reg.ph)) return taken(call);
		// Who was looked up is kept as the service knows them, whatever came back.
		const citizen = reg.is_yakeen
			? findCitizen(call, reg.identity, reg.dob)
			: undefined;
		takeCode(call, otp.pc, otp.ph, otp.code);

		const insurance = reg.provider_code
			? linkInsurance(call, reg.identity, reg.provider_code)
			: undefined;
		const linked = insurance?.status === "SUCCESS";
		const account: Account = {
			personal: {
				uid: String(1001 + call.world.accounts.length),
				rel_id: "0",
				fn: reg.fn,
				sn: reg.sn,
				ln: reg.ln,
				gnd: reg.gnd,
				dob: reg.dob,
				natio: reg.natio,
				identity: reg.identity,
				...(citizen && namesOf(citizen)),
				email: reg.email,
				pc: String(reg.pc),
				ph: String(reg.ph),
				img: "",
				is_yakeen: Boolean(citizen),
				isInsurance: linked,
				provider_code: linked ? reg.provider_code : "",
				c_date: new Date().toISOString().slice(0, 10),
			},
			insurance,
		};
		call.world.accounts.push(account);
		return ok(profileOf(call, account), { token: call.world.signIn(account) });
	},

	sendOtp(call) {
		const { pc, ph, is_from_register } = call.body ?? {};
		needNumber(call, pc, ph);
		if (is_from_register && call.world.findAccount(pc, ph)) return taken(call);
		return ok({}, { message: sendCode(call, pc, ph) });
	},

	/** Completes a change of number that the profile asked for. */
	verifyOtpForEdit(call) {
		const { account, body } = call;
		need(call, body, "pc", "ph", "code");
		if (call.world.findAccount(body.pc, body.ph)) return taken(call);
		takeCode(call, body.pc, body.ph, body.code);
		Object.assign(account.personal, {
			pc: String(body.pc),
			ph: String(body.ph),
		});
		return ok(
			{},
			{
				message: call.text(
					"Your mobile number has been changed",
					"تم تغيير رقم جوالك",
				),
			},
		);
	},
};
