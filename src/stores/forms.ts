import type { Answer, ResponseEnvelope } from "../services/client";
import { type ActionResult, type FlowFlags, serverFlow } from "./flow";

type Call<T> = () => Promise<Answer<ResponseEnvelope<T>>>;

// biome-ignore lint/suspicious/noExplicitAny: fields beside `data` differ by call
type Body = any;

export interface Options<Added = unknown> {
	/** Fields of a success besides the form's own, or in their place. */
	adds?: (body: Body) => Added;
	/** Fields of a success and of a refusal. */
	always?: (body: Body) => Record<string, unknown>;
	/** Statuses besides 1000 that are answers too; the result tells which. */
	accept?: number[];
	/** Runs with a success, before the result is made. */
	keeps?: (body: Body) => void;
	/** Fields of a refusal besides the form's own, or in their place. */
	refuses?: (body: Body) => Record<string, unknown>;
	/** What a refusal tells the user first: the server sends both, with different words. */
	tells?: "desc" | "message";
}

/** Screens show these texts as they are, so the other one stands in for one that is missing. */
export const textOf = (
	{ desc, message }: Body,
	first: "desc" | "message" = "desc",
) => (first === "desc" ? desc || message : message || desc);

/** What a flow answers with: the form's fields, and those that its call adds. */
type With<Form, Added> = Omit<Form, keyof Added> & Partial<Added>;

/** "Nothing to pay" is a refusal by its status, and a booking by its ids. */
export const withIds = ({ data }: Body) => ({ response: data });

/** The whole answer, for calls whose fields stand beside `data`. */
export const whole = <B = ResponseEnvelope>(body: B) => ({ response: body });
/** Lists that bring the words of their page. */
export const titled = {
	tells: "message",
	adds: ({ title, search_place_holder }: TitledBody) => ({
		title,
		placeholder: search_place_holder,
	}),
} as const;
interface TitledBody {
	title?: string;
	search_place_holder?: string;
}

/** What is a form's own, beside `message` and `response`. */
interface Form {
	envelopeOnly?: boolean;
	success?: (body: Body) => Record<string, unknown>;
	refusal: (body: Body) => Record<string, unknown>;
	failure?: Record<string, unknown>;
}

const inForm = <T, Added>(
	store: FlowFlags,
	call: Call<T>,
	{ envelopeOnly, success, refusal, failure }: Form,
	{ adds, always, accept, keeps, refuses, tells }: Options<Added>,
) =>
	serverFlow<T, T>(store, call, {
		envelopeOnly,
		accept,
		success(body) {
			keeps?.(body);
			return {
				message: body.message,
				response: body.data,
				...success?.(body),
				...always?.(body),
				...adds?.(body),
			};
		},
		refusal: (body) => ({
			message: textOf(body, tells),
			...refusal(body),
			...always?.(body),
			...refuses?.(body),
		}),
		failure,
	});

export interface PlainResult<T> extends ActionResult<T> {
	/** The server's own, from the flows that tell it; no answer has none. */
	status?: number;
}

/** Judged by the envelope alone. */
export const plain = <T, Added = unknown>(
	store: FlowFlags,
	call: Call<T>,
	options: Options<Added> = {},
) =>
	inForm(
		store,
		call,
		{ envelopeOnly: true, refusal: ({ data }) => ({ response: data }) },
		options,
	) as Promise<With<PlainResult<T>, Added>>;

/** The same, with the status by which pages tell refusals apart. */
export const judged = <T, Added = unknown>(
	store: FlowFlags,
	call: Call<T>,
	options: Options<Added> = {},
) =>
	inForm(
		store,
		call,
		{
			envelopeOnly: true,
			success: ({ status }) => ({ status }),
			refusal: ({ status }) => ({ status }),
		},
		{ tells: "message", ...options },
	) as Promise<With<PlainResult<T>, Added>>;

/** Stands for a server's status where no answer came. */
export const UNANSWERED = 3000;

export interface CodedResult<T> {
	/** 1000 after a success, else the server's own, or `UNANSWERED`. */
	status: number;
	error: boolean;
	unanswered?: boolean;
	message?: string;
	/** The same under both names: pages read one or the other. */
	data?: T;
	response?: T;
}

/** Tells the server's status, which screens branch on. */
export const coded = <T, Added = unknown>(
	store: FlowFlags,
	call: Call<T>,
	options: Options<Added> = {},
) =>
	inForm(
		store,
		call,
		{
			success: ({ status, data }) => ({ status, data }),
			refusal: ({ status }) => ({ status }),
			failure: { status: UNANSWERED },
		},
		{ tells: "message", ...options },
	) as Promise<With<CodedResult<T>, Added>>;

export interface FlaggedResult<T> {
	/** Whether it went well; 1001 where that is an answer of its own. */
	status: boolean | number;
	error: boolean;
	unanswered?: boolean;
	message?: string;
	response?: T;
}

/** Tells only whether it went well. */
export const flagged = <T, Added = unknown>(
	store: FlowFlags,
	call: Call<T>,
	options: Options<Added> = {},
) =>
	inForm(
		store,
		call,
		{
			success: ({ status }) => ({ status: status === 1000 || status }),
			refusal: () => ({ status: false }),
			failure: { status: false },
		},
		{ tells: "message", ...options },
	) as Promise<With<FlaggedResult<T>, Added>>;

type Api<Sent extends unknown[], T> = (
	...sent: Sent
) => Promise<Answer<ResponseEnvelope<T>>>;

/** Most calls pass on what they are given: such a flow is one row, its call and its form. */
export const rows = (store: FlowFlags) => ({
	plain:
		<Sent extends unknown[], T, Added = unknown>(
			api: Api<Sent, T>,
			options?: Options<Added>,
		) =>
		(...sent: Sent) =>
			plain(store, () => api(...sent), options),
	judged:
		<Sent extends unknown[], T, Added = unknown>(
			api: Api<Sent, T>,
			options?: Options<Added>,
		) =>
		(...sent: Sent) =>
			judged(store, () => api(...sent), options),
	coded:
		<Sent extends unknown[], T, Added = unknown>(
			api: Api<Sent, T>,
			options?: Options<Added>,
		) =>
		(...sent: Sent) =>
			coded(store, () => api(...sent), options),
	flagged:
		<Sent extends unknown[], T, Added = unknown>(
			api: Api<Sent, T>,
			options?: Options<Added>,
		) =>
		(...sent: Sent) =>
			flagged(store, () => api(...sent), options),
});
