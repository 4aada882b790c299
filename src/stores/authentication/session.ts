import { runInAction } from "mobx";
import {
	FcmTokenRemove,
	GetProfile,
	type Profile,
	RefreshToken,
} from "../../services/account";
import {
	removeToken as dropHeader,
	type ResponseEnvelope,
	setToken,
} from "../../services/client";
import { after } from "../../utility/after";
import {
	forgetWaiting,
	removeProfileImage,
	removeToken,
	storeToken,
} from "../../utility/tokenUtil";
import { type ActionResult, flowFlags, serverFlow } from "../flow";
import { UNANSWERED } from "../forms";
import { outdatePushToken, retirePushToken } from "./pushToken";
import { type AuthState, guestLabel, profileLabel } from "./state";

export interface DeviceBody {
	did: string;
	type: "app";
}

const thrown = { response: { status: UNANSWERED } as unknown };

/** An answer without a token leaves the present one as it is. */
export async function keepToken(token?: string) {
	if (!token) return;
	setToken(token);
	await storeToken(token);
}

/** What ends with the session in other stores; the registry fills it. */
export const sessionEnd = {
	forget: () => {},
};

export function session(state: AuthState) {
	/** Each step has its own guard: one that fails must not keep the others from ending the session. */
	async function clearLogout() {
		runInAction(() => (state.modifyUserDetails = {}));
		await Promise.allSettled([
			removeToken(),
			removeProfileImage(),
			forgetWaiting(),
			outdatePushToken(),
		]);
		dropHeader();
		try {
			sessionEnd.forget();
		} finally {
			// The next sign-in registers a fresh one.
			retirePushToken();
		}
	}

	return {
		clearLogout,

		getRefreshToken: () =>
			serverFlow(state, () => RefreshToken(), {
				async success(body): Promise<{ response: unknown }> {
					await keepToken(body.token);
					return { response: body };
				},
				refusal(body) {
					removeToken().catch(() => undefined);
					return { response: body };
				},
				failure: thrown,
			}),

		getProfile: () =>
			serverFlow<Profile, unknown>(state, () => GetProfile(), {
				success({ data }) {
					state.userProfile = data;
					state.updateAuthData(data);
					return { response: data };
				},
				refusal: (body) => ({ response: body }),
				failure: thrown,
			}) as Promise<ActionResult<Profile>>,

		/** Takes over a completed sign-in or registration. */
		async installSession({ data, token }: ResponseEnvelope<Profile>) {
			await keepToken(token);
			runInAction(() => {
				state.updateAuthData(data);
				state.profileLabel = profileLabel();
			});
		},

		LogOutRemoveFcmToken: (body: DeviceBody) =>
			serverFlow(state, () => FcmTokenRemove(body), {
				envelopeOnly: true,
				success: ({ message }) => ({ message, response: message }),
			}),

		/** The session on this device ends whatever the server answers. */
		async logout(body: DeviceBody): Promise<ActionResult> {
			runInAction(() => {
				state.profileImage = "";
				state.loggedIn = false;
				state.profileLabel = guestLabel();
				state.isUserLogout = true;
			});
			// Whoever wants to sign in again must not wait for a server that is slow
			// to forget them, nor may its late answer disturb that.
			const result = await Promise.race([
				serverFlow(flowFlags(), () => FcmTokenRemove(body), {
					envelopeOnly: true,
					success: ({ message }) => ({ message, response: message as unknown }),
				}),
				after(3000, { error: true }),
			]);
			await clearLogout();
			return result;
		},
	};
}
