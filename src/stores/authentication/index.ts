import { masterData } from "./masterData";
import { ratings } from "./ratings";
import { session } from "./session";
import { createAuthState } from "./state";

function createAuthentication() {
	const state = createAuthState();
	return Object.assign(
		state,
		session(state),
		masterData(state),
		ratings(state),
	);
}

export const authentication = createAuthentication();
export type Authentication = typeof authentication;
