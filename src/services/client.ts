import axios, { AxiosError, type AxiosRequestConfig } from "axios";
import { device } from "../platform/device";
import { builtInText } from "../utility/builtInTexts";
import { setClock } from "../utility/clock";
import { EndPoint } from "../utility/constants";
import { isOperatorUrl } from "../utility/operator";
import { getToken } from "../utility/tokenUtil";

/** The body of every answer of the operator's servers. */
export interface ResponseEnvelope<T = unknown> {
	status?: number;
	message?: string;
	desc?: string;
	title?: string;
	tryagain?: boolean;
	data: T;
	token?: string;
	messageBold?: string;
	img?: string;
	/** Of a list that comes in pages. */
	metadata?: { total_pages?: number };
}

/** An answer as it came: the HTTP status and the parsed body. */
export interface Answer<Body = ResponseEnvelope> {
	status: number;
	data: Body;
}

/** Why a request brought no usable answer. Its message can be shown to the user as it is. */
export class RequestFailure extends Error {
	constructor(
		readonly code: "timeout" | "offline" | "http" | "address" | "outdated",
		readonly httpStatus?: number,
	) {
		super(
			code === "offline"
				? builtInText("chckinternetconnection")
				: builtInText("smethngwrng"),
		);
		this.name = "RequestFailure";
	}
}

/** What the stores want to know of the traffic; the store registry fills them. */
export const clientEvents = {
	sessionExpired: () => {},
	requestFailed: (_timedOut: boolean) => {},
};

const http = axios.create();
const defaults = http.defaults.headers.common;

/** Whether the last request to end found no server at all. */
let unreached = false;
export const isOutOfReach = () => unreached;

/** Counts the sessions of this run, and remembers in which one a request went out, and when. */
let session = 0;
const sentIn = new WeakMap<object, { own: number; at: number }>();

/** For answers that wait for one another: the check it returns fails once the session has changed. */
export function keepToSession() {
	const own = session;
	return () => {
		if (own !== session) throw new RequestFailure("outdated");
	};
}

http.interceptors.request.use(async (request) => {
	if (!/^https?:\/\//.test(request.url ?? ""))
		throw new RequestFailure("address");
	const current = session;
	// An address may come from an answer or a component, too.
	const token = isOperatorUrl(request.url) ? await getToken() : null;
	if (token && current === session) {
		sentIn.set(request.headers, { own: current, at: Date.now() });
		request.headers.set("Authorization", token);
		setToken(token);
	} else {
		request.headers.delete("Authorization");
	}
	return request;
});

http.interceptors.response.use(
	(answer) => {
		unreached = false;
		const asked = sentIn.get(answer.config.headers);
		// Other answers may have been kept on their way, or come from elsewhere.
		if (asked && answer.config.method === "post")
			setClock(answer.headers.date, asked.at);
		// What one person asked for must not reach the next.
		if (asked && asked.own !== session) throw new RequestFailure("outdated");
		// A late answer to the last person's request says nothing of this session, and a guest has none.
		const sent = answer.config.headers.get("Authorization");
		const current = sent && sent === defaults.Authorization;
		if (
			Number(answer.data?.status) === 2000 &&
			current &&
			!EndPoint.webviewEnabled
		)
			clientEvents.sessionExpired();
		return answer;
	},
	(error: unknown) => {
		const failure = toFailure(error);
		unreached = failure instanceof RequestFailure && failure.code === "offline";
		clientEvents.requestFailed(
			failure instanceof RequestFailure
				? failure.code === "timeout"
				: String(failure).includes("timeout"),
		);
		throw failure;
	},
);

function toFailure(error: unknown): unknown {
	if (!(error instanceof AxiosError)) return error;
	if (
		error.code === AxiosError.ECONNABORTED ||
		error.code === AxiosError.ETIMEDOUT
	) {
		return new RequestFailure("timeout");
	}
	return error.response
		? new RequestFailure("http", error.response.status)
		: new RequestFailure("offline");
}

export const get = <Body = ResponseEnvelope>(
	url: string,
	config?: AxiosRequestConfig,
): Promise<Answer<Body>> => http.get(url, config);

export const post = <Body = ResponseEnvelope>(
	url: string,
	body?: unknown,
	config?: AxiosRequestConfig,
): Promise<Answer<Body>> => http.post(url, body, config);

export function setToken(token: string) {
	if (token) defaults.Authorization = token;
}

export function removeToken() {
	session += 1;
	delete defaults.Authorization;
}

export function setLanguage(value: number) {
	defaults.lang = String(value);
}

/** Also names the platform, which every request carries. Without a value the header goes. */
export function setHeaders(name: string, value?: string | number | boolean) {
	if (value === undefined) delete defaults[name];
	else defaults[name] = String(value);
	defaults.platform = device.os;
}

export function setDefaultTimeout() {
	http.defaults.timeout = 60_000;
}
