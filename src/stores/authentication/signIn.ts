import type { Profile } from "../../services/account";
import type { ResponseEnvelope } from "../../services/client";
import * as server from "../../services/signIn";
import { serverFlow } from "../flow";
import type { AuthState } from "./state";

type Body = ResponseEnvelope<unknown>;

/** Stands for a refusal that names no status. */
const NO_STATUS = 1009;

const numbered = ({ status }: Body) => ({ status: status ?? NO_STATUS });
const titled = ({ title }: Body) => ({ desc: title });

const answered = <T>({ status, data }: ResponseEnvelope<T>) => ({
	status,
	response: data,
});
const told = <T>({ message, data }: ResponseEnvelope<T>) => ({
	message,
	response: data,
});
const whole = (body: Body) => ({ message: body.message, data: body });

/** The steps of the family screens: the answer's status goes on to them either way. */
const step = {
	envelopeOnly: true,
	success: <T>({ message, data, status }: ResponseEnvelope<T>) => ({
		message,
		response: data,
		status,
	}),
	refusal: ({ status }: Body) => ({ status }),
};

/** Signing in with a code, registering, and what else a code confirms. */
export function signIn(
	state: AuthState,
	installSession: (body: ResponseEnvelope<Profile>) => Promise<void>,
) {
	return {
		checkuser: (number: Parameters<typeof server.checkuser>[0]) =>
			serverFlow(state, () => server.checkuser(number), {
				success: ({ status, message }) => ({
					status,
					message,
					response: message,
				}),
				refusal: numbered,
			}),

		VerifyCode: (code: Parameters<typeof server.VerifyCode>[0]) =>
			serverFlow(state, () => server.VerifyCode(code), {
				async success(body) {
					await installSession(body);
					return answered(body);
				},
				refusal: numbered,
			}),

		yakkenuser: (person: Parameters<typeof server.yakkenuser>[0]) =>
			serverFlow(state, () => server.yakkenuser(person), {
				success: answered,
				refusal: (body) => ({
					...numbered(body),
					...titled(body),
					tryagain: body.tryagain,
				}),
			}),

		yakkenVerify: (person: Parameters<typeof server.yakkenVerify>[0]) =>
			serverFlow(state, () => server.yakkenVerify(person), {
				success: answered,
				refusal: (body) => ({ ...numbered(body), ...titled(body) }),
			}),

		verifyNewUser: (details: Parameters<typeof server.verifyNewUser>[0]) =>
			serverFlow(state, () => server.verifyNewUser(details), {
				envelopeOnly: true,
				success: (body) => ({ message: body.message, response: body as Body }),
			}),

		registerNewUser: (details: Parameters<typeof server.registerNewUser>[0]) =>
			serverFlow(state, () => server.registerNewUser(details), {
				async success(body) {
					await installSession(body);
					return told(body);
				},
				refusal: ({ desc }) => ({ desc }),
			}),

		getCaptcha: () =>
			serverFlow(state, () => server.GetCaptcha(), {
				envelopeOnly: true,
				success: told,
			}),

		sendOtp: (number: Parameters<typeof server.sendOtp>[0]) =>
			serverFlow(state, () => server.sendOtp(number), { success: whole }),

		verifyOtp: (code: Parameters<typeof server.verifyOtp>[0]) =>
			serverFlow(state, () => server.verifyOtp(code), { success: whole }),

		addPatientOtp: (person: Parameters<typeof server.addPatientOtp>[0]) =>
			serverFlow(state, () => server.addPatientOtp(person), {
				...step,
				refusal: (body) => ({
					status: body.status,
					...titled(body),
					tryagain: body.tryagain,
				}),
			}),

		verifyAddPatientOtp: (
			person: Parameters<typeof server.verifyAddPatientOtp>[0],
		) => serverFlow(state, () => server.verifyAddPatientOtp(person), step),

		checkPatient: (held: Parameters<typeof server.checkPatient>[0]) =>
			serverFlow(state, () => server.checkPatient(held), step),

		deletePatient: (held: Parameters<typeof server.deletePatient>[0]) =>
			serverFlow(state, () => server.deletePatient(held), step),
	};
}
