import { EndPoint } from "../utility/constants";
import type { EndpointKey } from "../utility/endpointPaths";
import { ended } from "./changes";
import {
	type Answer,
	get as clientGet,
	post as clientPost,
	RequestFailure,
	type ResponseEnvelope,
} from "./client";
import { asDeclared } from "./declared";

/** The log-in page of a public network, for instance, is no answer of ours: nothing was refused. */
async function answered<Body extends ResponseEnvelope>(
	key: EndpointKey,
	request: Promise<Answer<Body>>,
): Promise<Answer<Body>> {
	const answer = await request;
	if (typeof answer.data !== "object" || !answer.data)
		throw new RequestFailure("http", answer.status);
	return { ...answer, data: asDeclared<Body>(key, answer.data) };
}

/**
 * A server call is one line: the endpoint's key, what it sends, what comes back. The answer is
 * what these types say, whatever the server takes for a text or a number. Where something stands
 * beside its `data`, a third type is that of the whole answer.
 *
 *   export const getTotalPatientList = get<RelativeRecord[]>("getTotalPatientList");
 *   export const RemovePatient = post<unknown, OfPatient>("removeRelative");
 */
export function get<T, Sent = void, Body = ResponseEnvelope<T>>(
	key: EndpointKey,
	query?: (sent: Sent) => string,
) {
	return (sent: Sent): Promise<Answer<Body & ResponseEnvelope<T>>> =>
		answered(key, clientGet(EndPoint[key] + (query?.(sent) ?? "")));
}

/** `body` maps what the caller gives to the server's fields, where the two differ. */
export function post<T, Sent = void, Body = ResponseEnvelope<T>>(
	key: EndpointKey,
	body?: (sent: Sent) => unknown,
) {
	return (sent: Sent): Promise<Answer<Body & ResponseEnvelope<T>>> =>
		answered<Body & ResponseEnvelope<T>>(
			key,
			clientPost(EndPoint[key], body ? body(sent) : sent),
		).finally(() => ended(key));
}
