import type { RelativeRecord } from "../../services/account";
import type { Stores } from "../../stores";

interface Family {
	error: boolean;
	message?: string;
	myself: RelativeRecord;
	/** The holder first. */
	everyone: RelativeRecord[];
}

/** The holder as the server now has them, and the people of their account. */
export async function loadFamily({
	authentication,
	patients,
}: Stores): Promise<Family> {
	const failed = ({ message }: { message?: string }) => ({
		error: true,
		message,
		myself: {},
		everyone: [],
	});
	const profile = await authentication.getProfile();
	if (profile.error) return failed(profile);
	const myself = authentication.personalInfoRequestBody() ?? {};
	patients.setRefreshPatientStatus(false);
	const list = await patients.getPatiensList(myself);
	if (list.error) return failed(list);
	return { error: false, myself, everyone: list.response ?? [myself] };
}
