import type { Answer, ResponseEnvelope } from "../../services/client";
import { type FlowFlags, serverFlow } from "../flow";

type Call<T> = () => Promise<Answer<ResponseEnvelope<T>>>;

// biome-ignore lint/suspicious/noExplicitAny: fields beside `data` differ by call
type Body = any;

interface Options {
	/** Fields of a success besides the form's own. */
	adds?: (body: Body) => Record<string, unknown>;
	/** Fields of a success and of a refusal. */
	always?: (body: Body) => Record<string, unknown>;
	/** Statuses besides 1000 that are answers too; the result tells which. */
	accept?: number[];
	/** Runs with a success, before the result is made. */
	keeps?: (body: Body) => void;
	/** What a refusal tells the user first: the server sends both, with different words. */
	tells?: "desc" | "message";
}

/** Screens show these texts as they are, so the other one stands in for one that is missing. */
export const textOf = (
	{ desc, message }: Body,
	first: "desc" | "message" = "desc",
) => (first === "desc" ? desc || message : message || desc);

export interface PlainResult<T> {
	error: boolean;
	message?: string;
	response?: T;
}

/** Judged by the envelope alone. */
export const plain = <T>(
	store: FlowFlags,
	call: Call<T>,
	{ adds, always, keeps, tells }: Options = {},
) =>
	serverFlow<T, T>(store, call, {
		envelopeOnly: true,
		success(body) {
			keeps?.(body);
			return {
				message: body.message,
				response: body.data,
				...always?.(body),
				...adds?.(body),
			};
		},
		refusal: (body) => ({
			message: textOf(body, tells),
			response: body.data,
			...always?.(body),
		}),
	});

export interface CodedResult<T> {
	/** 1000 after a success, else the server's own; 3000 when no answer came. */
	status: number;
	error: boolean;
	message?: string;
	data?: T;
	response?: T;
}

/** Tells the server's status, which screens branch on. */
export const coded = <T>(
	store: FlowFlags,
	call: Call<T>,
	{ adds, always, accept, keeps, tells = "message" }: Options = {},
) =>
	serverFlow<T, T>(store, call, {
		accept,
		success(body) {
			keeps?.(body);
			return {
				status: body.status,
				data: body.data,
				...always?.(body),
				...adds?.(body),
			};
		},
		refusal: (body) => ({
			status: body.status,
			message: textOf(body, tells),
			...always?.(body),
		}),
		failure: { status: 3000 },
	}) as Promise<CodedResult<T>>;

export interface FlaggedResult<T> {
	/** Whether it went well; 1001 where that is an answer of its own. */
	status: boolean | number;
	error: boolean;
	message?: string;
	response?: T;
}

/** Tells only whether it went well. */
export const flagged = <T>(
	store: FlowFlags,
	call: Call<T>,
	{ adds, always, accept, keeps, tells = "message" }: Options = {},
) =>
	serverFlow<T, T>(store, call, {
		accept,
		success(body) {
			keeps?.(body);
			return {
				status: body.status === 1000 || body.status,
				message: body.message,
				response: body.data,
				...always?.(body),
				...adds?.(body),
			};
		},
		refusal: (body) => ({
			status: false,
			message: textOf(body, tells),
			...always?.(body),
		}),
		failure: { status: false },
	}) as Promise<FlaggedResult<T>>;
