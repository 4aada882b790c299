import type { PersonalData, Profile, RelativeRecord } from "./account";
import { get, post } from "./calls";

/** A mobile number: calling code without "+", and the national number. */
export interface PhoneNumber {
	pc?: string;
	ph?: string;
}

/** A picture to read, and the server's name for it. */
export interface CaptchaRecord {
	image: string;
	captcha_code: string;
}

/** What the user read in the picture, and which picture it was. */
export interface CaptchaAnswer {
	captcha_code?: string;
	captcha?: string;
}

/** A person as the national identity service knows them. */
export interface VerifiedIdentity {
	first_name?: string;
	last_name?: string;
	first_name_ar?: string;
	second_name_ar?: string;
	last_name_ar?: string;
	sn?: string;
	natio_id?: string;
	natio_name?: string;
	identity?: string;
	dob?: string;
	age?: number | string;
	gender?: string;
}

export interface Registration {
	otp: PhoneNumber & { email?: string; code: string };
	reg: PersonalData;
}

/** Whether an insurer confirmed someone; several memberships leave the choice to the user. */
export interface InsuranceCheck {
	status: "SUCCESS" | "ERROR";
	data?: {
		label?: string;
		message?: string;
		number?: string;
		memberID?: string;
		is_expiry?: boolean;
		membership_ids?: { id: string }[];
	};
}

/** A new or changed member of the family, with what came of linking an insurance. */
export type SavedMember = RelativeRecord & {
	relation?: string;
	insurance?: InsuranceCheck;
};

export const checkuser = post<unknown, PhoneNumber & CaptchaAnswer>(
	"checkuser",
);
export const GetCaptcha = get<CaptchaRecord>("reCaptcha");
export const VerifyCode = post<Profile, PhoneNumber & { code: string }>(
	"VerifyCode",
);
export const yakkenuser = post<
	VerifiedIdentity,
	{ IDENTITY: string; DOB: string }
>("yakkenuser");
export const verifyNewUser = post<
	unknown,
	PhoneNumber & CaptchaAnswer & { email?: string; resend?: boolean }
>("verifyNewUser");
export const registerNewUser = post<Profile, Registration>("registerNewUser");
export const sendOtp = post<
	unknown,
	PhoneNumber & { is_from_register?: boolean }
>("sendOtp");
export const verifyOtp = post<unknown, PhoneNumber & { code: string }>(
	"verifyOtpForEdit",
);

export const yakkenVerify = post<
	VerifiedIdentity,
	{ identity?: string; dob?: string; rel_id?: string }
>("yakkenVerify");
export const addPatientOtp = post<
	VerifiedIdentity,
	PhoneNumber & {
		identity?: string;
		relation: string;
		gnd: string;
		dob: string;
		provider_code?: string;
	}
>("addPatientOtp");
export const verifyAddPatientOtp = post<
	SavedMember,
	{ code: string; [field: string]: unknown }
>("verifyAddPatientOtp");

type HeldAccount = PhoneNumber & { rel_id: string };
export const checkPatient = post<unknown, HeldAccount>("checkPatient");
export const deletePatient = post<unknown, HeldAccount & { code: string }>(
	"deletePatient",
);
