import { stores } from "../src/stores";
import { storeToken } from "../src/utility/tokenUtil";
import { sandbox } from "./sandbox.ts";

/** The stores learn the addresses of the servers, as they do when the app starts. */
export async function connect() {
	const answer = await fetch(
		`${sandbox.url}/firebase/documents/Config/talvo_app`,
	);
	stores.firebaseStore.setRouterConfig((await answer.json()).services);
}

/** The device holds a session of this person: Sara, unless another number is given. */
export const signIn = (phone = "500000001") =>
	storeToken(sandbox.signIn(phone));
