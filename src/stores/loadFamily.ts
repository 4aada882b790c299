import type { RelativeRecord } from "../services/account";
import { getString } from "../utility/language";
import type { Stores } from ".";

interface Family {
	error: boolean;
	message?: string;
	myself: RelativeRecord;
	/** The holder first. */
	everyone: RelativeRecord[];
}

/**
 * The people of the account, the holder first. Neither answer needs the other, so both
 * are asked for at once. A holder who is known will do when the profile does not come.
 */
export async function askFamily(
	{ authentication, patients }: Stores,
	family?: boolean,
) {
	const asked = authentication.getProfile();
	const holder = asked.then(({ error, message, response }) => {
		const known = authentication.personalInfoRequestBody(
			error ? undefined : response,
		);
		if (!known) throw new Error(message || getString("smethngwrng"));
		return known;
	});
	const list = await patients.getPatiensList(holder, family);
	return { profile: await asked, list };
}

/** The holder as the server now has them, and the people of their account. */
export async function loadFamily(stores: Stores): Promise<Family> {
	const { authentication, patients } = stores;
	// Whoever changes someone meanwhile asks for another load.
	patients.setRefreshPatientStatus(false);
	const { profile, list } = await askFamily(stores);
	const failed = [profile, list].find(({ error }) => error);
	if (failed) {
		patients.setRefreshPatientStatus(true);
		return { error: true, message: failed.message, myself: {}, everyone: [] };
	}
	const myself = authentication.personalInfoRequestBody() ?? {};
	return { error: false, myself, everyone: list.response ?? [myself] };
}
