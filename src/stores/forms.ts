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

export interface PlainResult<T> extends ActionResult<T> {
	/** The server's own, from the flows that tell it; no answer has none. */
	status?: number;
}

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

export interface FlaggedResult<T> {
	/** Whether it went well; 1001 where that is an answer of its own. */
	status: boolean | number;
	error: boolean;
	unanswered?: boolean;
	message?: string;
	response?: T;
}

/** What each form answers with. */
interface Results<T> {
	plain: PlainResult<T>;
	judged: PlainResult<T>;
	coded: CodedResult<T>;
	flagged: FlaggedResult<T>;
}
type Name = keyof Results<unknown>;

/** What is a form's own, beside `message` and `response`. */
interface Form {
	envelopeOnly?: boolean;
	success?: (body: Body) => Record<string, unknown>;
	refusal: (body: Body) => Record<string, unknown>;
	failure?: Record<string, unknown>;
	/** Unless the call has its own. */
	tells?: "desc" | "message";
}

type InForm<Of extends Name> = <T, Added = unknown>(
	store: FlowFlags,
	call: Call<T>,
	options?: Options<Added>,
) => Promise<With<Results<T>[Of], Added>>;

const form =
	<Of extends Name>({
		envelopeOnly,
		success,
		refusal,
		failure,
		tells: first,
	}: Form): InForm<Of> =>
	<T, Added>(
		store: FlowFlags,
		call: Call<T>,
		{
			adds,
			always,
			accept,
			keeps,
			refuses,
			tells = first,
		}: Options<Added> = {},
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
		}) as Promise<With<Results<T>[Of], Added>>;

/** Judged by the envelope alone. */
export const plain = form<"plain">({
	envelopeOnly: true,
	refusal: ({ data }) => ({ response: data }),
});

/** The same, with the status by which pages tell refusals apart. */
export const judged = form<"judged">({
	envelopeOnly: true,
	success: ({ status }) => ({ status }),
	refusal: ({ status }) => ({ status }),
	tells: "message",
});

/** Tells the server's status, which screens branch on. */
export const coded = form<"coded">({
	success: ({ status, data }) => ({ status, data }),
	refusal: ({ status }) => ({ status }),
	failure: { status: UNANSWERED },
	tells: "message",
});

/** Tells only whether it went well. */
export const flagged = form<"flagged">({
	success: ({ status }) => ({ status: status === 1000 || status }),
	refusal: () => ({ status: false }),
	failure: { status: false },
	tells: "message",
});

type Api<Sent extends unknown[], T> = (
	...sent: Sent
) => Promise<Answer<ResponseEnvelope<T>>>;

/** Most calls pass on what they are given: such a flow is one row, its call and its form. */
export function rows(store: FlowFlags) {
	const row =
		<Of extends Name>(inForm: InForm<Of>) =>
		<Sent extends unknown[], T, Added = unknown>(
			api: Api<Sent, T>,
			options?: Options<Added>,
		) =>
		(...sent: Sent) =>
			inForm(store, () => api(...sent), options);
	return {
		plain: row(plain),
		judged: row(judged),
		coded: row(coded),
		flagged: row(flagged),
	};
}
