/*
 * Builds the password actions on the shared sign-in state. An action hands its server call to
 * `serverFlow` along with functions that shape the result of a success or a refusal. Signing in
 * and signing up install the session on the way, while `forgotPassword` leaves a `uid` in the
 * state.
 */
import type { Profile } from "../../services/account";
import type { ResponseEnvelope } from "../../services/client";
import * as server from "../../services/password";
import { serverFlow } from "../flow";
import type { AuthState } from "./state";

type Body = ResponseEnvelope<unknown>;

/** Shown as the server's `desc`; the store keeps its `message`. */
const described = ({ desc, message }: Body) => ({
	message: desc,
	kept: message,
});
const answered = (body: Body) => ({ response: body });
const data = (body: Body) => ({ data: body });

/** Signing in with a password, from before codes. */
export function password(
	state: AuthState,
	installSession: (body: ResponseEnvelope<Profile>) => Promise<void>,
) {
	// Awaits `installSession` before it builds the result, so the caller never has the profile
	// ahead of its session. If the installation rejects, no success result is built.
	const signedIn = async (body: ResponseEnvelope<Profile>) => {
		await installSession(body);
		return { response: body.data };
	};

	return {
		postLogin: (form: Parameters<typeof server.LoginAPI>[0]) =>
			serverFlow(state, () => server.LoginAPI(form), {
				success: signedIn,
				refusal: described,
			}),

		postOtpVerify: (form: Parameters<typeof server.VerifyLogin>[0]) =>
			serverFlow(state, () => server.VerifyLogin(form), {
				// Here `response` is the message text, not the data, and no session is installed.
				success: ({ message }) => ({ response: message }),
				refusal: described,
			}),

		RegisterVerfy: (form: Parameters<typeof server.SignUpUser>[0]) =>
			serverFlow(state, () => server.SignUpUser(form), {
				success: signedIn,
				refusal: ({ desc }) => ({ desc }),
			}),

		forgotPassword: (form: Parameters<typeof server.ForgotPassword>[0]) =>
			serverFlow(state, () => server.ForgotPassword(form), {
				success(body: Body & { uid?: string }) {
					// Overwrites the earlier value even when the answer has no `uid`, which leaves
					// undefined.
					state.uid = body.uid;
					return answered(body);
				},
				refusal: described,
			}),

		postVerify: (form: Parameters<typeof server.VerifyUser>[0]) =>
			serverFlow(state, () => server.VerifyUser(form), {
				envelopeOnly: true,
				success: answered,
				// Keeps `desc`, where `described` would keep `message`.
				refusal: (body) => ({ response: body, kept: body.desc }),
			}),

		setPassword: (form: Parameters<typeof server.SetPassword>[0]) =>
			serverFlow(state, () => server.SetPassword(form), {
				envelopeOnly: true,
				success: answered,
				refusal: answered,
			}),

		changePassword: (form: Parameters<typeof server.ChangePassword>[0]) =>
			serverFlow(state, () => server.ChangePassword(form), {
				envelopeOnly: true,
				// The text is found twice: as `message` and within `data`, which is the whole
				// body.
				success: (body) => ({ message: body.message, ...data(body) }),
				refusal: data,
			}),
	};
}
