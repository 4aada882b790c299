/*
 * Assembles the single authentication store: every part closes over the same `state`.
 */
import { account } from "./account";
import { masterData } from "./masterData";
import { password } from "./password";
import { ratings } from "./ratings";
import { session } from "./session";
import { signIn } from "./signIn";
import { createAuthState } from "./state";

function createAuthentication() {
	const state = createAuthState();
	const own = session(state);
	// Methods are added to `state` itself, not to a copy, so what the parts write is what users of
	// the store see.
	return Object.assign(state, {
		...own,
		...masterData(state),
		...signIn(state, own.installSession),
		...password(state, own.installSession),
		...account(state),
		...ratings(state),
	});
}

export const authentication = createAuthentication();
export type Authentication = typeof authentication;
