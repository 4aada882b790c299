import dayjs from "dayjs";
import type { Profile } from "./account";
import { post } from "./calls";

/** Sign-in with a password, from before codes. The servers still offer it. */

/** Without a digit in front there is no number, which travels as null. */
const whole = (text: string) => Number.parseInt(text, 10);

/** One character is what a cleared field may leave behind. */
const written = (text?: string) => (text && text.length > 1 ? text : undefined);

export const LoginAPI = post<
	Profile,
	{ phoneNumber: string; numberCode: string; password: string }
>("login", ({ phoneNumber, numberCode, password }) => ({
	ph: phoneNumber,
	pc: numberCode,
	pw: password,
}));

export const VerifyLogin = post<
	unknown,
	{
		callingCode: string;
		phoneNumber: string;
		email?: string;
		identity?: string;
		captchaCode?: string;
		captcha?: string;
		insurance?: string;
		identityNumber?: string;
	}
>("verifyOtp", (form) => ({
	phonecode: form.callingCode,
	phonenum: form.phoneNumber,
	email_id: form.email,
	natio: form.identity,
	captcha_code: written(form.captchaCode),
	captcha_value: written(form.captcha),
	...(form.insurance && {
		identity: form.identityNumber,
		provider_code: form.insurance,
	}),
}));

export const SignUpUser = post<
	Profile,
	{
		callingCode: string;
		phoneNumber: string;
		code: string;
		first_name: string;
		last_name: string;
		password: string;
		dateOfBirth: string | Date;
		gender?: string;
		email?: string;
		identityNumber?: string;
		identity?: string;
		insurance?: string;
	}
>("register", (form) => ({
	otp: {
		phonecode: form.callingCode,
		phonenum: form.phoneNumber,
		code: form.code,
	},
	reg: {
		fn: form.first_name.trim(),
		ln: form.last_name.trim(),
		pc: form.callingCode,
		ph: form.phoneNumber,
		pw: form.password.trim(),
		dob: dayjs(form.dateOfBirth).format("YYYY-MM-DD"),
		gnd: form.gender,
		email: form.email?.trim(),
		identity: form.identityNumber,
		natio: form.identity,
		provider_code: form.insurance,
	},
}));

export const ForgotPassword = post<unknown, { number: string; code: string }>(
	"passwordReset",
	({ number, code }) => ({ phonenum: whole(number), phonecode: whole(code) }),
);

export const VerifyUser = post<
	unknown,
	{
		number: string;
		code: string;
		otp: { a: string; b: string; c: string; d: string };
	}
>("passwordResetVerifyOTP", ({ number, code, otp }) => ({
	phonenum: whole(number),
	phonecode: whole(code),
	code: `${otp.a}${otp.b}${otp.c}${otp.d}`,
}));

export const SetPassword = post<unknown, Record<string, unknown>>(
	"ResetPassword",
);

export const ChangePassword = post<unknown, { cPW: string; nPW: string }>(
	"updatePassword",
	({ cPW, nPW }) => ({ op: cPW, np: nPW }),
);
