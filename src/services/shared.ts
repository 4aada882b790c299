import { getToken } from "../utility/tokenUtil";
import { post } from "./calls";
import {
	type Answer,
	type ResponseEnvelope,
	setHeaders as setHeader,
} from "./client";

export interface PushRegistration {
	app_type: "app";
	did: string;
	fcmt: string;
}

const saveFCM = post<unknown, PushRegistration>("saveFCM");

/** Without a session, a device id or a push token there is nothing to register. */
export async function updateFCM(
	registration: PushRegistration,
): Promise<Answer<ResponseEnvelope<unknown>>> {
	if (!(await getToken()) || !registration.did || !registration.fcmt) {
		return { status: 200, data: { status: 1001, data: undefined } };
	}
	return saveFCM(registration);
}

export const setSingleHeader = setHeader;

export function setHeaders(
	pairs: { key: string; value: string | number | boolean }[],
) {
	for (const { key, value } of pairs) setHeader(key, value);
}
