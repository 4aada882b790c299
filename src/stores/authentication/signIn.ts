/*
 * Builds the actions for signing in with a code, registering and confirming by code. Most pass
 * their server call to `serverFlow` with small functions that shape the answer; the patient
 * actions are made by `flow.judged` from the service function itself. `VerifyCode` and
 * `registerNewUser` also install the session that came with the answer.
 */
import type { Profile } from "../../services/account";
import type { ResponseEnvelope } from "../../services/client";
import * as server from "../../services/signIn";
import { serverFlow, told } from "../flow";
import { rows } from "../forms";
import type { AuthState } from "./state";

type Body = ResponseEnvelope<unknown>;

/** Stands for a refusal that names no status. */
const NO_STATUS = 1009;

/**
 * A refusal with status 1003 gives 1003 and one without a status gives 1009, so the caller has a
 * number to compare.
 */
const numbered = ({ status }: Body) => ({ status: status ?? NO_STATUS });
const titled = ({ title }: Body) => ({ desc: title });

const answered = <T>({ status, data }: ResponseEnvelope<T>) => ({
	status,
	response: data,
});
/**
 * `data` is the complete body here, whereas `answered` passes on only the `data` inside it.
 */
const whole = (body: Body) => ({ message: body.message, data: body });

/** Signing in with a code, registering, and what else a code confirms. */
export function signIn(
	state: AuthState,
	installSession: (body: ResponseEnvelope<Profile>) => Promise<void>,
) {
	const flow = rows(state);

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
					// Must finish first: whoever receives the result may go straight on as the
					// signed-in person.
					await installSession(body);
					return answered(body);
				},
				refusal: numbered,
			}),

		yakkenuser: (person: Parameters<typeof server.yakkenuser>[0]) =>
			serverFlow(state, () => server.yakkenuser(person), {
				success: answered,
				// The spread parts have different keys, `status` and `desc`, so neither overwrites
				// the other.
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
				// Screens get the whole envelope as `response`, not just its `data`.
				success: (body) => ({ message: body.message, response: body as Body }),
				refusal: numbered,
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

		addPatientOtp: flow.judged(server.addPatientOtp, {
			refuses: (body) => ({ ...titled(body), tryagain: body.tryagain }),
		}),
		verifyAddPatientOtp: flow.judged(server.verifyAddPatientOtp),
		checkPatient: flow.judged(server.checkPatient),
		deletePatient: flow.judged(server.deletePatient),
	};
}
