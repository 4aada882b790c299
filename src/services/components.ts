import type { AxiosRequestConfig } from "axios";
import { TalvoConfig } from "../utility/constants";
import { type Answer, get } from "./client";

/** The source text of a component, as the hub delivered it. */
export interface RemoteSource extends Answer<string> {
	headers?: Record<string, unknown>;
}

/** Asks the operator's component hub; what the caller gives goes before the usual fields. */
export const buildRequestForUri = ({
	url = "",
	...request
}: AxiosRequestConfig): Promise<RemoteSource> =>
	get<string>(url, {
		headers: { DCCID: TalvoConfig.DC_KEY },
		responseType: "text",
		// The signature is over the text exactly as it came.
		transformResponse: (text) => text,
		...request,
	});
