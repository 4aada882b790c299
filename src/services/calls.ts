import { EndPoint } from "../utility/constants";
import type { EndpointKey } from "../utility/endpointPaths";
import {
	type Answer,
	get as clientGet,
	post as clientPost,
	RequestFailure,
	type ResponseEnvelope,
} from "./client";

/** The log-in page of a public network, for instance, is no answer of ours: nothing was refused. */
async function answered<T>(
	request: Promise<Answer<ResponseEnvelope<T>>>,
): Promise<Answer<ResponseEnvelope<T>>> {
	const answer = await request;
	if (typeof answer.data !== "object" || !answer.data)
		throw new RequestFailure("http", answer.status);
	return answer;
}

/**
 * A server call is one line: the endpoint's key, what it sends, what comes back.
 *
 *   export const getTotalPatientList = get<RelativeRecord[]>("getTotalPatientList");
 *   export const RemovePatient = post<unknown, OfPatient>("removeRelative");
 */
export function get<T, Sent = void>(
	key: EndpointKey,
	query?: (sent: Sent) => string,
) {
	return (sent: Sent): Promise<Answer<ResponseEnvelope<T>>> =>
		answered(clientGet(EndPoint[key] + (query?.(sent) ?? "")));
}

/** `body` maps what the caller gives to the server's fields, where the two differ. */
export function post<T, Sent = void>(
	key: EndpointKey,
	body?: (sent: Sent) => unknown,
) {
	return (sent: Sent): Promise<Answer<ResponseEnvelope<T>>> =>
		answered(clientPost(EndPoint[key], body ? body(sent) : sent));
}
